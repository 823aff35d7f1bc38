import { ConfigType } from '@content/ConfigType';
import { Node, type Particles, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { chapterIdOf, chaptersOf } from '@game/deeds/gauntlet';
import { BattleManager } from '@game/Fight/BattleManager';
import { FightLogic_Gauntlet } from '@game/Fight/FightLogic/FightLogic_Gauntlet';
import { FightLogic_Occupy } from '@game/Fight/FightLogic/FightLogic_Occupy';
import { LevelManager } from '@game/Managers/LevelManager';
import { FightMode } from '@game/rules/FightMode';
import { houseOn } from '@game/rules/houses';

/** Where fights take place, and what drifts through the air there. */
interface Battlefield {
  /** "Textures/fight/…" */
  picture: string;
  /** Shown where the picture is missing. */
  ground: string;
  air: Partial<Particles>;
}

/** Something that stands at the back of the field, with its feet at a point of it. */
interface Sight {
  picture: string;
  x: number;
  y: number;
  /** Its height on the field. */
  height: number;
  isMirrored?: boolean;
}

/** The line where scenery ends and the fighters' ground begins. */
const BACK = 838;

export function showSight(parent: Node, { picture, x, y, height, isMirrored }: Sight): void {
  const node = new Node('sight');
  const sprite = node.addComponent(Sprite);
  const fit = () => {
    const scale = height / (node.height || height);
    node.setScale(isMirrored ? -scale : scale, scale);
    node.setPosition(x, y + height / 2);
  };
  node.on('resized', fit, sprite);
  parent.addChild(node);
  sprite.picture = picture;
  fit();
}

const falling = { rate: 1.2, limit: 12, spreadX: 800, spreadY: 200, endScale: 1 } as const;

const battlefields: Record<string, Battlefield> = {
  spring: {
    picture: 'yard',
    ground: '#e0d5ba',
    air: { ...falling, picture: 'fight:petal', life: [6, 9], speed: [60, 110], direction: [235, 290] },
  },
  summer: {
    picture: 'grove',
    ground: '#b4c07a',
    air: { ...falling, picture: 'fight:leaf', life: [6, 9], speed: [70, 120], direction: [240, 300] },
  },
  autumn: {
    picture: 'dusk',
    ground: '#a27a6a',
    air: { ...falling, picture: 'fight:ember', life: [4, 7], speed: [20, 50], direction: [60, 120], spreadY: 900 },
  },
  winter: {
    picture: 'pass',
    ground: '#e2eaec',
    air: { ...falling, picture: 'fight:flake', life: [7, 10], speed: [70, 120], direction: [245, 295] },
  },
};

const { spring, autumn, winter } = battlefields;
battlefields.road_spring = { ...spring, picture: 'road_spring', ground: '#e3cf9f' };
battlefields.road_autumn = { ...autumn, picture: 'road_autumn', ground: '#d9b58a' };
battlefields.road_winter = { ...winter, picture: 'road_winter', ground: '#dcd9d0' };

/** The landscapes of a gauntlet's chapters, as their scrolls show them. */
const LANDSCAPES = ['summer', 'autumn', 'winter', 'spring'];
/** Seasons whose field has an open middle: there any house can stand. */
const OPEN: Record<string, string> = { spring: 'road_spring', autumn: 'road_autumn', winter: 'road_winter' };

function sightsOfNow(): Sight[] {
  const rules = BattleManager.Instance.GetFightLogic();
  if (rules instanceof FightLogic_Occupy) {
    const house = houseOn(rules.LevelBuildingID);
    if (house) return [{ picture: ResUtils.GetTerritoryBuildPath(house.ResPath), x: 375, y: BACK - 20, height: 350 }];
  }
  if (BattleManager.Instance.FightMode === FightMode.Hubiao)
    return [
      { picture: 'Textures/jianghu/escort_cart', x: 420, y: BACK - 10, height: 190 },
      { picture: 'Textures/jianghu/escort_buffalo', x: 250, y: BACK - 14, height: 120, isMirrored: true },
    ];
  if (BattleManager.Instance.FightMode === FightMode.Arena)
    return [
      { picture: 'Map/MapCommon/drum', x: 150, y: BACK - 30, height: 170 },
      { picture: 'Map/MapCommon/drum', x: 600, y: BACK - 30, height: 170, isMirrored: true },
    ];
  return [];
}

/**
 * A house is fought for in front of its door, an escort on the road, a stage of a gauntlet in the landscape of its
 * chapter. Duels of the arena are always held in the yard.
 */
export function battlefieldOfNow(): Battlefield & { sights: Sight[] } {
  const levels = LevelManager.Instance;
  const battle = BattleManager.Instance;
  const rules = battle.GetFightLogic();
  const chapter = ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, levels.GetCurrentChapterID());
  const isHome = levels.SaveDataChapters.IsInLastTown();
  let season = isHome ? 'spring' : (chapter?.ChapterWorldRes ?? '');
  if (battle.FightMode === FightMode.Arena) season = 'spring';
  else if (rules instanceof FightLogic_Gauntlet) season = LANDSCAPES[numberOf(rules) % LANDSCAPES.length];
  else season = OPEN[season] ?? season;
  return { ...(battlefields[season] ?? battlefields.spring), sights: sightsOfNow() };
}

/** The number of the chapter in its course, counted from 0. */
const numberOf = ({ course }: FightLogic_Gauntlet): number =>
  Math.max(0, chaptersOf(course).indexOf(chapterIdOf(course)));
