import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { type Stored, storedCount, storedMap, storedNumber, storedRecords, storedText } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { ChallengeType } from '@game/rules/FightUtils';
import { CarriedFighters } from '../CarriedFighters';
import { saved, savedTogether } from '../saved';
import { Gauntlet, stagesBetween, storedBeginning } from './Gauntlet';

export const CHALLENGES = [ChallengeType.Internal, ChallengeType.External, ChallengeType.Posion] as const;

/** The player's progress in one of the challenges. */
interface Track {
  /** The chapter that comes next; 0 for the first. */
  chapterID: number;
  /** The number of its stages that are won. */
  level: number;
  /** Chapters finished today. */
  times: number;
  readonly fighters: CarriedFighters;
}

/** Reads a track, whose parts are stored in a map each. */
const readTrack = ([heroes, enemies, chapterID, level, times]: unknown[]): Track => ({
  fighters: new CarriedFighters(heroes, enemies),
  chapterID: storedCount(chapterID),
  level: storedCount(level),
  times: storedCount(times),
});

const byType = (tracks: ReadonlyMap<ChallengeType, Track>, partOf: (track: Track) => unknown) =>
  Object.fromEntries([...tracks].map(([type, track]) => [type, partOf(track)]));

/** A shelf of the challenge shop: its goods, and how often they were bought. */
export interface ShelfEntry {
  ItemID: string;
  TotalRecieveTimes: number;
  LastBuyTime: number;
  /** The pack on the shelf until the shop is filled again. */
  ItemGoods: string;
}

const shopMinutes = () => ConfigManager.Instance.GetSettingConfigValueByID('ShopResetTime');

/** The challenges of the three schools, and the shop for the points that they bring. */
export class SaveData_Challenge extends Gauntlet {
  PaidRevives = saved('ChallengeADReviveTime', storedCount);

  private m_challengePoint = saved('ChallengePoint', storedCount);
  private tracks = savedTogether(
    ['ChallengeHeros', 'ChallengeEnemys', 'ChallengeChapterID', 'ChallengeLevel', 'ChallengeTimes'],
    (...found) =>
      new Map<ChallengeType, Track>(
        CHALLENGES.map((type) => [type, readTrack(found.map((part) => storedMap(part)[type]))]),
      ),
    (tracks) => [
      byType(tracks, ({ fighters }) => fighters.heroes),
      byType(tracks, ({ fighters }) => fighters.enemies),
      byType(tracks, ({ chapterID }) => chapterID),
      byType(tracks, ({ level }) => level),
      byType(tracks, ({ times }) => times),
    ],
  );
  /** A time on the day for which the tracks hold. */
  private trackDay = saved(
    'ChallengeInitTimer',
    (found) => storedBeginning(storedMap(found)[ChallengeType.Internal]),
    (day) => byType(this.tracks, () => day),
  );
  protected helpDay = saved('ChallengeInitReviveTimer', storedBeginning);
  private shelves = saved('ShopDataList', (found) => storedRecords(found, readShelf));
  /** When the shop was filled. */
  private shopSince = saved('InitShopTimer', storedNumber);
  /** When the shop was filled, as last announced to listeners. */
  private toldShop = 0;

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
    this.toldShop = this.shopSince;
  }

  protected override PackData(body: Stored): void {
    body.IsInitShop = this.shopSince > 0;
  }

  /** Heals all fighters and renews the day's chapters; progress stays. */
  protected override beginDay(): void {
    this.fillShop();
    if (TimeUtils.IsToday(this.trackDay)) return;
    this.trackDay = TimeUtils.MarkOfToday();
    for (const track of this.tracks.values()) {
      track.fighters.clear();
      track.times = 0;
    }
    this.SaveData();
  }

  override OnUpdateSecond(): void {
    this.fillShop();
    const isNews = this.shopSince !== this.toldShop;
    this.toldShop = this.shopSince;
    EventDispacher.Instance.Dispach(GEvent.UpdateChallengeShopCD, isNews ? 0 : this.ShopUpdateCD);
  }

  get ChallengePoint(): number {
    return this.m_challengePoint;
  }
  set ChallengePoint(newValue: number) {
    if (newValue === this.m_challengePoint || !(newValue >= 0)) return;
    const addValue = newValue - this.m_challengePoint;
    this.m_challengePoint = newValue;
    EventDispacher.Instance.Dispach(GEvent.UpdateChallengePoint, { newValue, addValue });
    this.SaveData();
  }

  // The three challenges

  fightersOf(type: ChallengeType): CarriedFighters {
    return this.track(type).fighters;
  }

  /** The next chapter; after the last one its id leads to no row. */
  GetChallengeChapterIDByType(type: ChallengeType): number {
    return Math.max(this.track(type).chapterID, challengeRow(type)?.StartID ?? 0);
  }

  /** Its number, counted from 1. */
  GetChallengeChapterIndexByType(type: ChallengeType): number {
    return this.GetChallengeChapterIDByType(type) - (challengeRow(type)?.StartID ?? 0) + 1;
  }

  GetChallengeLevelByType(type: ChallengeType): number {
    return this.track(type).level;
  }
  SetChallengeLevelByType(level: number, type: ChallengeType): void {
    this.track(type).level = level;
    this.SaveData();
  }

  GetChallengeTimes(type: ChallengeType): number {
    return this.track(type).times;
  }

  /** Notes that a chapter is done and opens the next, with everybody in full health. */
  FinishChapter(type: ChallengeType): void {
    const track = this.track(type);
    track.chapterID = this.GetChallengeChapterIDByType(type) + 1;
    track.level = 0;
    track.times += 1;
    track.fighters.clear();
    this.SaveData();
  }

  /** The stages that are left in the challenges that are open today. */
  get StagesOfDay(): number {
    const chapters = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter3TiaoZhan);
    const left = CHALLENGES.filter(isGateOpen).map((type) => {
      const next = this.GetChallengeChapterIDByType(type);
      return Math.max(stagesBetween(chapters, next, challengeRow(type)?.EndID ?? 0) - this.track(type).level, 0);
    });
    return left.reduce((sum, stages) => sum + stages, 0);
  }

  /** For testers: the day's chapters can be played again. */
  ResetChallengeTimes(): void {
    for (const track of this.tracks.values()) track.times = 0;
    this.SaveData();
  }

  private track(type: ChallengeType): Track {
    const track = this.tracks.get(type);
    if (!track) throw new Error(`there is no challenge ${ChallengeType[type]}`);
    return track;
  }

  // The shop

  /** Seconds until other goods lie there. */
  get ShopUpdateCD(): number {
    return Math.ceil((TimeUtils.NextReset(clock.now(), shopMinutes()) - clock.now()) / 1000);
  }

  /** The shelves in their order. */
  GetShopData(): ShelfEntry[] {
    return Object.keys(shelfSheet()).map((id) => this.FindShopItem(id));
  }

  FindShopItem(id: string | number): ShelfEntry {
    this.shelves[id] ??= readShelf(String(id), {});
    return this.shelves[id];
  }

  CountPurchase(id: string | number): void {
    const shelf = this.FindShopItem(id);
    shelf.TotalRecieveTimes += 1;
    shelf.LastBuyTime = clock.now();
    this.SaveData();
  }

  /** Renews the goods of the shop when it is time. */
  private fillShop(): void {
    const minutes = shopMinutes();
    if (TimeUtils.NextReset(this.shopSince, minutes) === TimeUtils.NextReset(clock.now(), minutes)) return;
    this.shopSince = clock.now();
    this.shelves = {};
    for (const id of Object.keys(shelfSheet())) this.FindShopItem(id);
    this.SaveData();
  }
}

const shelfSheet = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.ShopTiaoZhan) ?? {};

const drawGoods = (id: string | number): string => StringUtils.StringToRandom(shelfSheet()[id]?.ItemPool) ?? '';

/** Goods that the shelf no longer has make way for others: their price would be that of something else. */
function readShelf(id: string, stored: Stored): ShelfEntry {
  const ItemGoods = storedText(stored.ItemGoods);
  const pool = StringUtils.StringToStringArray(shelfSheet()[id]?.ItemPool) ?? [];
  return {
    ItemID: storedText(stored.ItemID, id),
    TotalRecieveTimes: storedCount(stored.TotalRecieveTimes),
    LastBuyTime: storedNumber(stored.LastBuyTime),
    ItemGoods: pool.length && !pool.includes(ItemGoods) ? drawGoods(id) : ItemGoods,
  };
}

/** The row of a challenge: they are numbered like the schools. */
export const challengeRow = (type: ChallengeType) =>
  ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE5TiaoZhanFuBen)?.[challengeID(type)] ?? null;
const challengeID = (type: ChallengeType): number => 3800 + type;

/** Weekdays on which a challenge is open, from 0 for Sunday, by `OpenTime` of its row. On Sundays all are. */
const OPEN_DAYS: Record<number, readonly number[]> = { 1: [2, 5, 0], 2: [1, 4, 0], 3: [3, 6, 0] };

export const openDaysOf = (type: ChallengeType): readonly number[] =>
  OPEN_DAYS[challengeRow(type)?.OpenTime ?? 0] ?? [];
export const isGateOpen = (type: ChallengeType): boolean => openDaysOf(type).includes(new Date(clock.now()).getDay());
