import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import type { StageChapterRow, StageRow } from '@content/rows/jianghu';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ActorUtils } from '@game/GameData/ActorUtils';
import type { CarriedFighters, Trouble } from '@game/GameData/CarriedFighters';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { Gauntlet } from '@game/GameData/Items/Gauntlet';
import { challengeRow, isGateOpen } from '@game/GameData/Items/SaveData_Challenge';
import { worthInFight } from '@game/GameData/lineups';
import { FightMode } from '@game/rules/FightMode';
import { ChallengeType } from '@game/rules/FightUtils';
import { UIHeroState } from '@game/rules/heroes';
import { chapterPrizes, type Prize, stagePrizes } from './prizes';
import { type Goods, give, pay } from './purse';

/** The share of his health that the doctor's ointment gives back to a hero. */
const OINTMENT = 0.5;

/** One of the gauntlets: the journey through the Wulin, or the challenge of a school. */
export interface Course {
  readonly mode: FightMode.WulinDuplicate | FightMode.Challenge;
  /** The school whose challenge it is. */
  readonly type: ChallengeType;
}

/** The journey through the Wulin. */
export const WULIN: Course = { mode: FightMode.WulinDuplicate, type: ChallengeType.None };
export const challengeOf = (type: ChallengeType): Course => ({ mode: FightMode.Challenge, type });

const config = () => ConfigManager.Instance;
const setting = (name: 'PVE2Revivelimit' | 'PVE5Revivelimit' | 'JiangHuBuffLimit' | 'PVE5Clearancelimit') =>
  config().GetSettingConfigValueByID(name);
const isWulin = ({ mode }: Course) => mode === FightMode.WulinDuplicate;

/** The record of the gauntlet, with the help of the day. */
export function recordOf(course: Course): Gauntlet {
  const { DuplicateData, ChallengeData } = GameDataManager.Instance;
  return isWulin(course) ? DuplicateData : ChallengeData;
}

/** The health of all fighters of the gauntlet. */
export function fightersOf(course: Course): CarriedFighters {
  const { DuplicateData, ChallengeData } = GameDataManager.Instance;
  return isWulin(course) ? DuplicateData.fighters : ChallengeData.fightersOf(course.type);
}

/** Notes that the player has opened the gauntlet, and ends the hints at it. */
export function discover(course: Course): void {
  const record = recordOf(course);
  if (record.IsFirstOpen) return;
  record.IsFirstOpen = true;
  record.SaveData();
  EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
}

// Chapters and stages

/** The next chapter. */
export function chapterIdOf(course: Course): number {
  const { DuplicateData, ChallengeData } = GameDataManager.Instance;
  return isWulin(course) ? DuplicateData.WulinChapterID : ChallengeData.GetChallengeChapterIDByType(course.type);
}

/** The stages of that chapter that are won. */
export function stagesWon(course: Course): number {
  const { DuplicateData, ChallengeData } = GameDataManager.Instance;
  const won = isWulin(course) ? DuplicateData.WulinLevel : ChallengeData.GetChallengeLevelByType(course.type);
  const chapter = chapterRow(course, chapterIdOf(course));
  // A game may have been saved when chapters were longer: of such a one the last stage is left.
  return chapter ? Math.min(won, chapter.EndID - chapter.StartID) : won;
}

/** Null after the last chapter of the course, as the next row may belong to another school. */
export function chapterRow(course: Course, chapterID: number): StageChapterRow | null {
  const { StartID = 0, EndID = 0 } = challengeRow(course.type) ?? {};
  if (!isWulin(course) && (chapterID < StartID || chapterID > EndID)) return null;
  const sheet = isWulin(course) ? ConfigType.Chapter2WuLin : ConfigType.Chapter3TiaoZhan;
  return config().GetConfigSheetByType(sheet)?.[chapterID] ?? null;
}

/** Whether the last chapter is done: after it nothing begins anew. */
export const isAtEnd = (course: Course): boolean => !chapterRow(course, chapterIdOf(course));

/** All chapters of the course, in their order. */
export function chaptersOf(course: Course): number[] {
  if (isWulin(course)) return Object.keys(config().GetConfigSheetByType(ConfigType.Chapter2WuLin) ?? {}).map(Number);
  const { StartID, EndID } = challengeRow(course.type) ?? { StartID: 1, EndID: 0 };
  return Array.from({ length: EndID - StartID + 1 }, (_, index) => StartID + index);
}

export const stageRow = (course: Course, stageID: number): StageRow | null =>
  config().GetConfigByType(isWulin(course) ? ConfigType.PVE2WuLin : ConfigType.PVE5TiaoZhan, stageID);

/** The number that a chapter has within its course. */
export function chapterNumberOf(course: Course, chapterID = chapterIdOf(course)): number {
  const first = isWulin(course)
    ? Number(Object.keys(config().GetConfigSheetByType(ConfigType.Chapter2WuLin) ?? {})[0] ?? chapterID)
    : (challengeRow(course.type)?.StartID ?? chapterID);
  return chapterID - first + 1;
}

/** Why the player can't begin another chapter today, as the name of a text; undefined when he can. */
export function whyNoEntry(course: Course): 'jianghu.noOpenTime' | 'jianghu.chapterLimit' | undefined {
  if (isWulin(course)) return undefined;
  // The challenge may have closed while its window was open.
  if (!isGateOpen(course.type)) return 'jianghu.noOpenTime';
  const finished = GameDataManager.Instance.ChallengeData.GetChallengeTimes(course.type);
  return finished < setting('PVE5Clearancelimit') ? undefined : 'jianghu.chapterLimit';
}
export const mayEnter = (course: Course): boolean => !whyNoEntry(course);

/** The rewards of a stage. */
export interface StageWon {
  prizes: Prize[];
  /** The prizes for the whole chapter, if this was its last stage. */
  chapterPrizes: Prize[];
  isChapterOver: boolean;
}

/** Wins the next stage: gives the player all its prizes and opens the one after it. */
export function winStage(course: Course): StageWon {
  const chapter = chapterRow(course, chapterIdOf(course));
  const stageID = (chapter?.StartID ?? 0) + stagesWon(course);
  const stage = stageRow(course, stageID);
  const isChapterOver = !chapter || stageID >= chapter.EndID;
  const won: StageWon = {
    prizes: stage ? stagePrizes(stage) : [],
    chapterPrizes: chapter && isChapterOver ? chapterPrizes(chapter) : [],
    isChapterOver,
  };
  if (isChapterOver) finishChapter(course);
  else finishStage(course);
  give(...won.prizes, ...won.chapterPrizes);
  return won;
}

function finishStage(course: Course): void {
  const { DuplicateData, ChallengeData } = GameDataManager.Instance;
  fightersOf(course).enemies = {};
  if (isWulin(course)) DuplicateData.WulinLevel += 1;
  else ChallengeData.SetChallengeLevelByType(stagesWon(course) + 1, course.type);
  recordOf(course).SaveData();
}

function finishChapter(course: Course): void {
  const { DuplicateData, ChallengeData } = GameDataManager.Instance;
  if (!isWulin(course)) {
    ChallengeData.FinishChapter(course.type);
    return;
  }
  DuplicateData.WulinChapterID += 1;
  DuplicateData.ResetWulinData();
}

// Heroes who may fight

/** The fight power that every hero needs for a chapter of the journey. */
export const powerAskedBy = (chapterID: number): number =>
  config().GetConfigByType(ConfigType.Chapter2WuLin, chapterID)?.ChapterRestrict ?? Number.POSITIVE_INFINITY;

/** Whether a hero is allowed in the gauntlet, apart from his health. */
export function mayJoin(course: Course, heroID: string): boolean {
  if (!isWulin(course)) return config().GetConfigByType(ConfigType.Hero, heroID)?.JobType === Number(course.type);
  const { HeroData } = GameDataManager.Instance;
  const power = ActorUtils.CalculateHeroFightPower(HeroData.GetHeroLevelByID(heroID), HeroData.GetHeroStarByID(heroID));
  return Math.ceil(power) >= powerAskedBy(chapterIdOf(course));
}

/** The heroes who can fight there now, the best first. Lost health makes a hero weaker. */
export function fittest(course: Course): string[] {
  const strengthOf = (heroID: string) => fightersOf(course).healthShare(heroID) * worthInFight(heroID);
  return GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated)
    .filter((heroID) => mayJoin(course, heroID) && !hasFallen(course, heroID))
    .sort((one, other) => strengthOf(other) - strengthOf(one));
}

export const hasFallen = (course: Course, heroID: string): boolean => fightersOf(course).heroes[heroID]?.IsDie ?? false;

// Help between the stages

const prices = () => String(config().GetSettingConfigValueByID('ResurrectionPrice')).split(';').map(Number);

function revivesOfDay(course: Course): number {
  if (AppUtils.isAppOrTestBuild()) {
    return Math.min(config().GetSettingConfigValueByID('ResurrectionTimes'), prices().length);
  }
  return GameDataManager.Instance.ShopData.GetVipValueByType(
    isWulin(course) ? VIPItemType.WulinRevives : VIPItemType.ChallengeRevives,
  );
}

/** Why a fallen hero can't be revived, as the name of a text; undefined when he can. */
export function whyNoRevive(course: Course, heroID: string): 'jianghu.noRevive' | 'jianghu.dieHero' | undefined {
  if (recordOf(course).PaidRevives >= revivesOfDay(course)) return 'jianghu.noRevive';
  const times = fightersOf(course).heroes[heroID]?.ReviveTimes ?? 0;
  return times >= setting(isWulin(course) ? 'PVE2Revivelimit' : 'PVE5Revivelimit') ? 'jianghu.dieHero' : undefined;
}

/** The price of the next revival in the app; on other hosts it costs a video. */
export const revivePrice = (course: Course): Goods => ({
  kind: ItemGoodsType.yuanbao,
  amount: prices()[Math.min(recordOf(course).PaidRevives, prices().length - 1)],
});

/** Revives a fallen hero in full health: for the price, or for a video. */
export function reviveHero(course: Course, heroID: string, price?: Goods): boolean {
  if (!hasFallen(course, heroID) || whyNoRevive(course, heroID) || (price && !pay(price))) return false;
  const fighters = fightersOf(course);
  fighters.revive(heroID);
  // In the challenges only the doctor's revivals count towards the hero's limit.
  if (isWulin(course)) fighters.heroes[heroID].ReviveTimes += 1;
  const record = recordOf(course);
  record.PaidRevives += 1;
  record.SaveData();
  return true;
}

/** The share of his health below which a hero counts as badly hurt. */
const BADLY_HURT = 0.5;

/** What a hero needs the travelling doctor for. */
export function troubleOf(course: Course, heroID: string): Trouble | undefined {
  if (hasFallen(course, heroID)) return 'fallen';
  return fightersOf(course).healthShare(heroID) < BADLY_HURT ? 'hurt' : undefined;
}

/** The heroes whom the travelling doctor can still help today. */
export function patientsOf(course: Course): string[] {
  const fighters = fightersOf(course);
  const hurt = fighters.wounded.filter((heroID) => troubleOf(course, heroID));
  return [...(canReviveFallen(course) ? fighters.fallen : []), ...(canHeal(course) ? hurt : [])];
}

/**
 * Whether the travelling doctor comes by after a stage: when he can help with a trouble for which he was not yet offered,
 * and didn't come after the stage before.
 */
export function doctorComes(course: Course): boolean {
  const record = recordOf(course);
  const { heroes } = fightersOf(course);
  const patients = patientsOf(course);
  const isNeeded = patients.some((heroID) => heroes[heroID].DoctorFor !== troubleOf(course, heroID));
  record.IsDoctorAway = isNeeded && !record.IsDoctorAway;
  if (!record.IsDoctorAway) return false;
  for (const heroID of patients) heroes[heroID].DoctorFor = troubleOf(course, heroID);
  record.SaveData();
  return true;
}

export const canHeal = (course: Course): boolean => recordOf(course).RestoresHpTimes < setting('JiangHuBuffLimit');
export const canReviveFallen = (course: Course): boolean => recordOf(course).ReviveTimes < setting('JiangHuBuffLimit');

/** The doctor's ointment: all heroes on the field regain half of their health. False when none of them is hurt. */
export function healTeam(course: Course): boolean {
  const fighters = fightersOf(course);
  if (!fighters.wounded.length || !canHeal(course)) return false;
  fighters.heal(OINTMENT);
  const record = recordOf(course);
  record.RestoresHpTimes += 1;
  record.SaveData();
  return true;
}

/** The doctor's pill: revives one of the fallen. False when there is none. */
export function reviveFallen(course: Course): boolean {
  if (!canReviveFallen(course)) return false;
  const hero = fightersOf(course).reviveFallen();
  if (!hero) return false;
  if (!isWulin(course)) hero.ReviveTimes += 1;
  const record = recordOf(course);
  record.ReviveTimes += 1;
  record.SaveData();
  return true;
}
