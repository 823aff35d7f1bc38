import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { type Stored, storedCount, storedEntries, storedMap, storedNumber, storedText } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { ChallengeType } from '@game/rules/FightUtils';
import { CarriedFighters } from '../CarriedFighters';
import { Gauntlet } from './Gauntlet';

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
  private m_challengePoint = 0;
  private tracks = new Map<ChallengeType, Track>();
  /** A time on the day for which the tracks hold. */
  private trackDay = 0;
  private shelves: Record<string, ShelfEntry> = {};
  /** When the shop was filled. */
  private shopSince = 0;
  /** When the shop was filled, as last announced to listeners. */
  private toldShop = 0;

  override ReadData(): void {
    super.ReadData();
    const stored = this.m_saveData;
    this.m_challengePoint = storedCount(stored.ChallengePoint);
    const [heroes, enemies] = [storedMap(stored.ChallengeHeros), storedMap(stored.ChallengeEnemys)];
    const count = (map: unknown, type: ChallengeType) => storedCount(storedMap(map)[type]);
    for (const type of CHALLENGES) {
      const fighters = new CarriedFighters();
      fighters.read(heroes[type], enemies[type]);
      this.tracks.set(type, {
        chapterID: count(stored.ChallengeChapterID, type),
        level: count(stored.ChallengeLevel, type),
        times: count(stored.ChallengeTimes, type),
        fighters,
      });
    }
    this.trackDay = storedNumber(storedMap(stored.ChallengeInitTimer)[ChallengeType.Internal]) || clock.now();
    this.readHelp(stored, 'ChallengeADReviveTime', 'ChallengeInitReviveTimer');
    this.shelves = Object.fromEntries(
      storedEntries(stored.ShopDataList).map(([id, shelf]) => [id, readShelf(id, shelf)]),
    );
    this.shopSince = storedNumber(stored.InitShopTimer);
    this.OnNewDay();
    this.toldShop = this.shopSince;
  }

  protected override PackData(body: Stored): void {
    const byType = (value: (track: Track) => unknown) =>
      Object.fromEntries([...this.tracks].map(([type, track]) => [type, value(track)]));
    body.ChallengePoint = this.m_challengePoint;
    body.ChallengeHeros = byType(({ fighters }) => fighters.heroes);
    body.ChallengeEnemys = byType(({ fighters }) => fighters.enemies);
    body.ChallengeChapterID = byType(({ chapterID }) => chapterID);
    body.ChallengeLevel = byType(({ level }) => level);
    body.ChallengeTimes = byType(({ times }) => times);
    body.ChallengeInitTimer = byType(() => this.trackDay);
    this.packHelp(body, 'ChallengeADReviveTime', 'ChallengeInitReviveTimer');
    body.IsInitShop = this.shopSince > 0;
    body.InitShopTimer = this.shopSince;
    body.ShopDataList = this.shelves;
  }

  /** Heals all fighters and renews the day's chapters; progress stays. */
  protected override beginDay(): void {
    this.fillShop();
    if (TimeUtils.IsSameDayTimestamp(clock.now(), this.trackDay)) return;
    this.trackDay = clock.now();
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
    return this.track(type).chapterID || (challengeRow(type)?.StartID ?? 0);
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
    this.shelves[id] ??= readShelf(String(id), { ItemGoods: drawGoods(id) });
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

const readShelf = (id: string, stored: Stored): ShelfEntry => ({
  ItemID: storedText(stored.ItemID, id),
  TotalRecieveTimes: storedCount(stored.TotalRecieveTimes),
  LastBuyTime: storedNumber(stored.LastBuyTime),
  ItemGoods: storedText(stored.ItemGoods, ''),
});

/** The row of a challenge: they are numbered like the schools. */
export const challengeRow = (type: ChallengeType) =>
  ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE5TiaoZhanFuBen)?.[challengeID(type)] ?? null;
const challengeID = (type: ChallengeType): number => 3800 + type;
