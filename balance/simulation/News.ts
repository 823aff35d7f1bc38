/** What a player meets for the first time: the reason to look in again tomorrow. */
import { ConfigType } from '@content/ConfigType';
import { modes } from '@content/economy/modes';
import type { Optional } from '@content/rows/cells';
import { foes, heroes as people, type SceneStory, scenes, towns } from '@content/story';
import { shardOf } from '@content/tables/items';
import { openedByTask, openedByTown } from '@content/tables/unlocks';
import { ConfigManager } from '@game/Common/ConfigManager';
import { challengeOf, chapterNumberOf, WULIN } from '@game/deeds/gauntlet';
import { isOpen } from '@game/deeds/jianghu';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { CHALLENGES } from '@game/GameData/Items/SaveData_Challenge';
import { seatedIn } from '@game/GameData/lineups';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import { ChallengeType } from '@game/rules/FightUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { escortRecord, heroes, isClaimed, openBuildings, own, placeOf, sheet, town } from './hands';

export const NEWS = [
  'town',
  'scene',
  'feature',
  'site',
  'house',
  'victory',
  'foe',
  'trick',
  'road',
  'hero',
  'rank',
  'badge',
  'chapter',
  'guest',
  'gate',
  'end',
] as const;

export interface Met {
  kind: (typeof NEWS)[number];
  /** In English. Scenes are named after who speaks first, so several may have the same name. */
  name: string;
  id?: string | number;
}

const ENGLISH = 2;
const STAGES_OF_STRETCH = 10;
const nameOf = (id: number | string): string =>
  [...people, ...foes].find((one) => one.id === Number(id))?.name[ENGLISH] ?? String(id);
const whoseShardsAre = (shard: Optional) => nameOf(people.find(({ id }) => shardOf(id) === Number(shard))?.id ?? shard);
const written = (type: ConfigType.Building | ConfigType.PVE4GuMuTanSuo | ConfigType.PVPRank, id: string | number) =>
  String(ConfigManager.Instance.GetConfigNameByType(type, id, 'Name', 'en'));

/** Towns, what was told there, and houses of a kind that no town before had. */
function onTheRoad(): Met[] {
  const here = town().Index;
  const open = openBuildings();
  const isTold = (scene: SceneStory) =>
    scene.town === here
      ? scene.starts === 'LevelStart' || open.some(({ ItemID }) => Number(ItemID) === scene.building)
      : scene.town < here;
  return [
    ...towns.slice(0, here).map((one): Met => ({ kind: 'town', name: one.town[ENGLISH] })),
    ...scenes.filter(isTold).map(({ id, lines }): Met => ({ kind: 'scene', name: lines[0].name[ENGLISH], id })),
    ...open.map((house): Met => ({ kind: 'house', name: written(ConfigType.Building, placeOf(house).BuildingID) })),
  ];
}

function openSoFar(): Met[] {
  const byTown = Object.entries(openedByTown).filter(([, when]) => when <= town().Index);
  const byTask = Object.entries(openedByTask).filter(([, task]) => isClaimed(task));
  const sites = Object.entries(sheet(ConfigType.PVE4GuMuTanSuo)).filter(([, one]) => one.UnlockLevel <= town().Index);
  return [
    ...[...byTask, ...byTown].map(([name]): Met => ({ kind: 'feature', name })),
    ...sites.map(([id]): Met => ({ kind: 'site', name: written(ConfigType.PVE4GuMuTanSuo, id) })),
  ];
}

/** Guards and robbers whom the player has met, with their tricks. */
function foesSoFar(): Met[] {
  const stage = sheet(ConfigType.PVE1HuBiao)[escortRecord().LevelID - 1];
  const guards = [
    ...openBuildings().flatMap((house) => seatedIn(placeOf(house), 'Monster', 'Monstet')),
    ...(stage ? seatedIn(stage) : []),
  ];
  return guards.flatMap(({ ItemID }): Met[] => {
    const { trick } = foes.find(({ id }) => id === Number(ItemID)) ?? {};
    return [{ kind: 'foe', name: nameOf(ItemID) }, ...(trick ? [{ kind: 'trick', name: trick } as const] : [])];
  });
}

/** Heroes who joined, ranks of the arena, and guests of the Wulin journey whose shards are complete. */
function wonSoFar(): Met[] {
  const { ArenaRankStart } = ArenaUtils;
  // The first rank is no news: all players begin there.
  const rank = isOpen('arena') ? own().GetDataByType(SaveDataType.Arena).ArenaRank : ArenaRankStart;
  const badge = sheet(ConfigType.PVPRank)[rank].Icon;
  const guests = Object.values(sheet(ConfigType.Chapter2WuLin)).map((chapter) => chapter.ChapterReward2Type);
  const finished = isOpen('wulin') ? chapterNumberOf(WULIN) - 1 : 0;
  const isWon = (guest: Optional, chapter: number) => chapter < finished && guest !== guests[chapter + 1];
  return [
    ...heroes().map(({ HeroID }): Met => ({ kind: 'hero', name: nameOf(HeroID) })),
    ...(rank > ArenaRankStart ? [{ kind: 'rank', name: written(ConfigType.PVPRank, rank) } as const] : []),
    ...(rank > ArenaRankStart ? [{ kind: 'badge', name: badge } as const] : []),
    ...(finished ? [{ kind: 'chapter', name: String(finished) } as const] : []),
    ...guests.filter(isWon).map((guest): Met => ({ kind: 'guest', name: whoseShardsAre(guest) })),
  ];
}

/** Every tenth stage of the escort road begins another stretch, with robbers of its own. */
function escortsSoFar(): Met[] {
  const stretch = Math.floor((escortRecord().LevelID - HuBiaoUtils.InitLevelID) / STAGES_OF_STRETCH);
  return towns.slice(1, stretch + 1).map((one) => ({ kind: 'road', name: one.town[ENGLISH] }));
}

/** Every other chapter behind the gate of a school pays a key. */
const gatesSoFar = (): Met[] =>
  CHALLENGES.flatMap((school) => {
    const keys = Math.floor((chapterNumberOf(challengeOf(school)) - 1) / modes.challenge.keyEach);
    return keys > 0 ? { kind: 'gate', name: `${ChallengeType[school]} ${keys * modes.challenge.keyEach}` } : [];
  });

export class News {
  /** By day, from 1. */
  readonly days = new Map<number, Met[]>();
  private readonly known = new Set<string>();
  /** What has happened since the last look, of which no trace is left. */
  private readonly moments: Met[] = [];

  /** A house was won from its guards. */
  winHouse(house: ItemModel_Building): void {
    const name = written(ConfigType.Building, placeOf(house).BuildingID);
    this.moments.push({ kind: 'victory', name, id: house.ItemID });
  }

  /** Writes down what was not there when the player last looked. */
  look(day: number, hasArrived = false): void {
    const page = this.days.get(day) ?? [];
    this.days.set(day, page);
    const end: Met[] = hasArrived ? [{ kind: 'end', name: 'the last scene, and its fireworks' }] : [];
    for (const met of [
      ...onTheRoad(),
      ...openSoFar(),
      ...foesSoFar(),
      ...wonSoFar(),
      ...escortsSoFar(),
      ...gatesSoFar(),
      ...this.moments.splice(0),
      ...end,
    ]) {
      const name = `${met.kind} ${met.id ?? met.name}`;
      if (this.known.has(name)) continue;
      this.known.add(name);
      page.push(met);
    }
  }
}

/** In the first week a day brings at least two things, and in the second one. */
const FIRST_WEEK = 7;
const FIRST_WEEKS = 14;
/** Later a quiet day does no harm, but so many of them in a row do. */
const DULL = 3;

/** One more of what comes every day is no news. */
const ROUTINE: readonly Met['kind'][] = ['road', 'rank', 'gate'];

/** The days on which a player meets nothing that he has not seen before. */
export const quietDays = ({ days }: News, until: number): number[] =>
  Array.from({ length: until }, (_, index) => index + 1).filter((day) =>
    (days.get(day) ?? []).every(({ kind }) => ROUTINE.includes(kind)),
  );

/** The days that bring too little, up to the end of the road. */
export function poorDays(news: News, until: number): number[] {
  const end = [...news.days].find(([, page]) => page.some(({ kind }) => kind === 'end'))?.[0] ?? until;
  const quiet = new Set(quietDays(news, until));
  return Array.from({ length: Math.min(end, until) }, (_, index) => index + 1).filter((day) => {
    if (day <= FIRST_WEEK && (news.days.get(day)?.length ?? 0) < 2) return true;
    const since = day <= FIRST_WEEKS ? day : day - DULL + 1;
    return Array.from({ length: day - since + 1 }, (_, index) => since + index).every((one) => quiet.has(one));
  });
}
