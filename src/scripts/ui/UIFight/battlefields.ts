import { ConfigType } from '@content/ConfigType';
import type { Particles } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { BattleManager } from '@game/Fight/BattleManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { FightMode } from '@game/rules/FightMode';

/** Where fights take place, and what drifts through the air there. */
interface Battlefield {
  /** "Textures/fight/…" */
  picture: string;
  /** Shown where the picture is missing. */
  ground: string;
  air: Partial<Particles>;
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

/** The season of the chapter decides, but at home it is spring again. Duels of the arena are always held in the yard. */
export function battlefieldOfNow(): Battlefield {
  const levels = LevelManager.Instance;
  const chapter = ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, levels.GetCurrentChapterID());
  const isArena = BattleManager.Instance.FightMode === FightMode.Arena;
  const isHome = levels.SaveDataChapters.IsInLastTown();
  return battlefields[isArena || isHome ? 'spring' : (chapter?.ChapterWorldRes ?? '')] ?? battlefields.spring;
}
