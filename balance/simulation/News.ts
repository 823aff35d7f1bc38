/** What a player meets for the first time: the reason to look in again tomorrow. */
import { ConfigType } from '@content/ConfigType';
import type { Optional } from '@content/rows/cells';
import { foes, heroes as people, type SceneStory, scenes, towns } from '@content/story';
import { openedByTask, openedByTown } from '@content/tables/unlocks';
import { chapterNumberOf, WULIN } from '@game/deeds/gauntlet';
import { isOpen } from '@game/deeds/jianghu';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { seatedIn } from '@game/GameData/lineups';
import { escortRecord, heroes, isClaimed, openBuildings, own, placeOf, sheet, town } from './hands';

export const NEWS = ['town', 'scene', 'feature', 'site', 'house', 'foe', 'trick', 'hero', 'badge', 'guest'] as const;
type Met = readonly [kind: (typeof NEWS)[number], name: string];

const nameOf = (id: number | string): string =>
  [...people, ...foes].find((one) => one.id === Number(id))?.name[2] ?? String(id);

/** Towns, what was told there, and houses of a kind that no town before had. */
function onTheRoad(): Met[] {
  const here = town().Index;
  const open = openBuildings();
  const isTold = (scene: SceneStory) =>
    scene.town === here
      ? scene.starts === 'LevelStart' || open.some(({ ItemID }) => Number(ItemID) === scene.building)
      : scene.town < here;
  return [
    ...towns.slice(0, here).map((one): Met => ['town', one.town[2]]),
    ...scenes.filter(isTold).map(({ id }): Met => ['scene', String(id)]),
    ...open.map((house): Met => ['house', sheet(ConfigType.Building)[placeOf(house).BuildingID].ResPath]),
  ];
}

function openSoFar(): Met[] {
  const byTown = Object.entries(openedByTown).filter(([, when]) => when <= town().Index);
  const byTask = Object.entries(openedByTask).filter(([, task]) => isClaimed(task));
  const sites = Object.entries(sheet(ConfigType.PVE4GuMuTanSuo)).filter(([, one]) => one.UnlockLevel <= town().Index);
  return [...[...byTask, ...byTown].map(([name]): Met => ['feature', name]), ...sites.map(([id]): Met => ['site', id])];
}

/** Whoever stood in the way, and what he has learned. */
function foesSoFar(): Met[] {
  const stage = sheet(ConfigType.PVE1HuBiao)[escortRecord().LevelID - 1];
  const guards = [
    ...openBuildings().flatMap((house) => seatedIn(placeOf(house), 'Monster', 'Monstet')),
    ...(stage ? seatedIn(stage) : []),
  ];
  return guards.flatMap(({ ItemID }): Met[] => {
    const { trick = '' } = foes.find(({ id }) => id === Number(ItemID)) ?? {};
    return [
      ['foe', nameOf(ItemID)],
      ['trick', trick],
    ];
  });
}

const RANKS_OF_A_BADGE = 5;

/** Heroes who joined, badges of the arena, and guests of the Wulin journey whose shards are complete. */
function wonSoFar(): Met[] {
  const rank = isOpen('arena') ? own().GetDataByType(SaveDataType.Arena).ArenaRank % 1000 : 0;
  const badge = Math.floor((rank - 1) / RANKS_OF_A_BADGE);
  const guests = Object.values(sheet(ConfigType.Chapter2WuLin)).map((chapter) => chapter.ChapterReward2Type);
  const isWon = (guest: Optional, chapter: number) =>
    chapter < chapterNumberOf(WULIN) - 1 && guest !== guests[chapter + 1];
  return [
    ...heroes().map(({ HeroID }): Met => ['hero', nameOf(HeroID)]),
    ...(badge > 0 ? [['badge', String(badge)] as const] : []),
    ...guests.filter(isWon).map((guest): Met => ['guest', String(guest)]),
  ];
}

export class News {
  /** By day, from 1. */
  readonly days = new Map<number, Met[]>();
  private readonly known = new Set<string>();

  /** Writes down what was not there when the player last looked. */
  look(day: number): void {
    const page = this.days.get(day) ?? [];
    this.days.set(day, page);
    for (const met of [...onTheRoad(), ...openSoFar(), ...foesSoFar(), ...wonSoFar()]) {
      if (this.known.has(met.join())) continue;
      this.known.add(met.join());
      page.push(met);
    }
  }

  /** Day by day, how many new things there were of each kind. */
  table(): { day: number; counts: number[] }[] {
    return [...this.days].map(([day, page]) => ({
      day,
      counts: NEWS.map((kind) => page.filter(([one]) => one === kind).length),
    }));
  }
}
