import { ConfigType } from '@content/ConfigType';
import type { Particles } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { challengeOf, chapterNumberOf, WULIN } from '@game/deeds/gauntlet';
import { LevelManager } from '@game/Managers/LevelManager';
import { FightMode } from '@game/rules/FightMode';
import type { ChallengeType } from '@game/rules/FightUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { houseOn } from '@game/rules/houses';

/** What a fight is about, as far as its place depends on it. Every fight gets this when it begins. */
export interface Occasion {
  /** The town, or the stage of a road. */
  levelID?: number;
  levelBuildingID?: number;
  chapterID?: number;
  challengeType?: ChallengeType;
}

/** Something that stands behind the fighters: the middle of its lower edge, from the middle of the field. */
export interface Sight {
  picture: string;
  x: number;
  y: number;
}

/** Where a fight takes place, and what drifts through the air there. */
export interface Battlefield {
  picture: string;
  /** Shown where the picture is missing. */
  ground: string;
  air: Partial<Particles>;
  /** The colour of the hour, with which the picture is multiplied. */
  light: string;
  sights: readonly Sight[];
}

/** What is fought for stands where the way ends. */
const ON_ITS_PLOT = { x: 0, y: 54 };

const falling = { rate: 1.2, limit: 12, spreadX: 800, spreadY: 200, endScale: 1 } as const;

/** The air of each season. */
const seasons: Record<string, Pick<Battlefield, 'ground' | 'air'>> = {
  spring: {
    ground: '#e0d5ba',
    air: { ...falling, picture: 'fight:petal', life: [6, 9], speed: [60, 110], direction: [235, 290] },
  },
  summer: {
    ground: '#b4c07a',
    air: { ...falling, picture: 'fight:leaf', life: [6, 9], speed: [70, 120], direction: [240, 300] },
  },
  autumn: {
    ground: '#a27a6a',
    air: { ...falling, picture: 'fight:ember', life: [4, 7], speed: [20, 50], direction: [60, 120], spreadY: 900 },
  },
  winter: {
    ground: '#e2eaec',
    air: { ...falling, picture: 'fight:flake', life: [7, 10], speed: [70, 120], direction: [245, 295] },
  },
};

/** The landscapes through which a gauntlet leads, chapter after chapter, and their seasons. */
const landscapes = { grove: 'summer', dusk: 'autumn', pass: 'winter', yard: 'spring' };
type Landscape = keyof typeof landscapes;

/** The landscape of a gauntlet's chapter: the scroll of chapters shows it, and its fights take place there. */
export function landscapeOf(chapterNumber: number): Landscape {
  const names = Object.keys(landscapes) as Landscape[];
  return names[(chapterNumber - 1) % names.length];
}

/** Whoever passes a landscape again comes at another hour: by day, in the evening, at night, in the early morning. */
const hours = ['#ffffff', '#ffd2b4', '#b4b9e2', '#f6e3e8'];

type Land = Omit<Battlefield, 'sights'>;
const painted = (scene: string, season: string, light = hours[0]): Land => ({
  ...(seasons[season] ?? seasons.spring),
  light,
  picture: `Textures/fight/${scene}`,
});

/** Each chapter has one season, but at home, where the road ends, it is spring again. */
function seasonIn(levelID: number): string {
  const config = ConfigManager.Instance;
  const isHome = !config.GetConfigSheetByType(ConfigType.Level)?.[levelID + 1];
  const chapters = Object.values(config.GetConfigSheetByType(ConfigType.Chapter) ?? {});
  const chapter = chapters.find(({ StartID, EndID }) => StartID <= levelID && levelID <= EndID);
  return isHome || !chapter ? 'spring' : chapter.ChapterWorldRes;
}

/** The open land before a town. */
const landBefore = (levelID: number): Land =>
  painted(ConfigManager.Instance.GetConfigByType(ConfigType.Level, levelID)?.MapBgRes ?? 'yard', seasonIn(levelID));

/**
 * A fight is where its story is: a house is fought for before its door, an escort on the road outside the town that it
 * has reached, a stage of a gauntlet in the landscape of its chapter. Duels of the arena are always held in the same
 * yard, in the season of the player's town.
 */
export function battlefieldOf(mode: FightMode, occasion: Occasion = {}): Battlefield {
  const { levelID = 0, levelBuildingID = 0, chapterID, challengeType = 0 } = occasion;
  switch (mode) {
    case FightMode.Occupy: {
      const house = houseOn(levelBuildingID);
      const sights = house ? [{ picture: `Textures/fight/${house.ResPath}`, ...ON_ITS_PLOT }] : [];
      return { ...landBefore(levelID), sights };
    }
    case FightMode.Hubiao:
      return {
        ...landBefore(HuBiaoUtils.TownOfStage(levelID)),
        sights: [{ picture: 'Textures/fight/caravan', ...ON_ITS_PLOT }],
      };
    case FightMode.WulinDuplicate:
    case FightMode.Challenge: {
      const course = mode === FightMode.Challenge ? challengeOf(challengeType) : WULIN;
      const chapter = chapterNumberOf(course, chapterID);
      const landscape = landscapeOf(chapter);
      const passed = Math.floor((chapter - 1) / Object.keys(landscapes).length);
      return { ...painted(landscape, landscapes[landscape], hours[passed % hours.length]), sights: [] };
    }
    default: {
      const season = seasonIn(LevelManager.Instance.LevelID);
      return { ...painted(`arena_${season}`, season), sights: [] };
    }
  }
}
