import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedCounts, storedRecords, storedText } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** A team that was sent to a site: on its way, back with its finds, or unpacked. */
export interface Expedition {
  /** When the team has set out; 0 once it is back. */
  ExploreTimer: number;
  /** Seconds that are left. */
  ExploreCD: number;
  /** Seconds of the whole way. */
  ExploreAllCD: number;
  /** The player has taken the finds. */
  IsReceive: boolean;
  /** Shards of heroes, by item. */
  HeroFragmentData: Record<string, number>;
  /** Everything else, by pack. */
  rewardList: Record<string, number>;
}

/** A hero who has been sent out at least once. */
interface Scout {
  IsExploreing: boolean;
  /** The site that the hero explores. */
  ExploreID: string | null;
}

const TEAMS = ['SearchTeam1', 'SearchTeam2', 'SearchTeam3', 'SearchTeam4', 'SearchTeam5'] as const;

const isOnTheWay = ({ ExploreCD }: Expedition): boolean => ExploreCD > 0;
const isBack = (expedition: Expedition): boolean => !isOnTheWay(expedition) && !expedition.IsReceive;

/** The teams that explore the old tombs, and who is with them. */
export class SaveData_Explore extends BaseData {
  private m_exploreList = saved('ExploreList', (found) => storedRecords(found, readExpedition));
  private m_exploreHeros = saved('ExploreHero', (found) =>
    storedRecords(found, (_, { IsExploreing, ExploreID }): Scout => {
      const siteID = IsExploreing ? storedText(ExploreID) : '';
      // Heroes are free again once the finds are taken.
      const isOut = siteID in this.m_exploreList && !this.m_exploreList[siteID].IsReceive;
      return { IsExploreing: isOut, ExploreID: isOut ? siteID : null };
    }),
  );
  /** Teams that a video has brought home today. */
  private m_exploreADNum = saved('ExploreADNum', storedCount);
  private m_exploreADTimer = saved('ExploreADTimer', (found) => storedCount(found, clock.now()));

  override ReadData(): void {
    super.ReadData();
    this.callBackFromNowhere();
    this.OnNewDay();
    for (const expedition of Object.values(this.m_exploreList)) this.walkOn(expedition);
  }

  /** Teams whose site is gone from the tables are back with their finds, and wait at another where nobody is. */
  private callBackFromNowhere(): void {
    const sites = ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE4GuMuTanSuo) ?? {};
    for (const [siteID, expedition] of Object.entries(this.m_exploreList)) {
      const gate = Object.keys(sites).find((id) => this.m_exploreList[id]?.IsReceive ?? true);
      if (siteID in sites || expedition.IsReceive || !gate) continue;
      delete this.m_exploreList[siteID];
      this.m_exploreList[gate] = expedition;
      for (const heroID of this.GetExploreHeroIDsByID(siteID)) this.m_exploreHeros[heroID].ExploreID = gate;
      this.arrive(expedition);
    }
  }

  protected override PackData(body: Stored): void {
    body.DuilieNum = this.CurrDuilieNum;
  }

  override OnNewDay(): void {
    if (!TimeUtils.IsToday(this.m_exploreADTimer)) this.ReSetAD();
  }

  override OnUpdateSecond(): void {
    const events = EventDispacher.Instance;
    for (const [siteID, expedition] of Object.entries(this.m_exploreList)) {
      if (!isOnTheWay(expedition)) continue;
      this.walkOn(expedition);
      events.Dispach(GEvent.UpdateExploreCD, siteID);
      if (isBack(expedition)) events.Dispach(GEvent.UpdateRedPoints);
    }
  }

  get ExploreList(): Readonly<Record<string, Expedition>> {
    return this.m_exploreList;
  }
  get ExploreHeros(): Readonly<Record<string, Scout>> {
    return this.m_exploreHeros;
  }
  get ExploreADNum(): number {
    return this.m_exploreADNum;
  }

  /** Teams whose finds the player has not taken yet. */
  get CurrDuilieNum(): number {
    return Object.values(this.m_exploreList).filter(({ IsReceive }) => !IsReceive).length;
  }

  /** Teams that the player can send out at the same time. */
  get AllQueueNum(): number {
    const config = ConfigManager.Instance;
    const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    const town = config.GetConfigByType(ConfigType.Level, LevelID)?.Index ?? 0;
    return TEAMS.filter((team) => town >= config.GetSettingConfigValueByID(team)).length;
  }
  get SpareQueueNum(): number {
    return Math.max(this.AllQueueNum - this.CurrDuilieNum, 0);
  }

  GetExploreDataByID(siteID: string): Readonly<Expedition> | null {
    return this.m_exploreList[siteID] ?? null;
  }
  GetExploreHeroDataByID(heroID: string): Readonly<Scout> | null {
    return this.m_exploreHeros[heroID] ?? null;
  }
  GetExploreHeroIDsByID(siteID: string): string[] {
    return Object.keys(this.m_exploreHeros).filter((heroID) => this.m_exploreHeros[heroID].ExploreID === siteID);
  }

  /** Teams that are back and wait for the player. */
  GetExploreRewardNum(): number {
    return Object.values(this.m_exploreList).filter(isBack).length;
  }

  /** Sends a team out. Its finds are decided now. */
  SetExploreByID(
    siteID: string,
    seconds: number,
    heroIDs: readonly string[],
    HeroFragmentData: Record<string, number>,
    rewardList: Record<string, number>,
  ): void {
    this.m_exploreList[siteID] = {
      ExploreTimer: clock.now(),
      ExploreCD: seconds,
      ExploreAllCD: seconds,
      IsReceive: false,
      HeroFragmentData,
      rewardList,
    };
    for (const heroID of heroIDs) this.m_exploreHeros[heroID] = { IsExploreing: true, ExploreID: siteID };
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** Brings a team home at once. */
  SetExploreComplete(siteID: string): void {
    const expedition = this.m_exploreList[siteID];
    if (!expedition) return;
    this.arrive(expedition);
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** Marks the finds as taken; the team's heroes are free again. */
  SetExploreReceive(siteID: string): void {
    const expedition = this.m_exploreList[siteID];
    if (!expedition) return;
    Object.assign(expedition, { IsReceive: true, HeroFragmentData: {}, rewardList: {} });
    this.arrive(expedition);
    for (const heroID of this.GetExploreHeroIDsByID(siteID)) {
      this.m_exploreHeros[heroID] = { IsExploreing: false, ExploreID: null };
    }
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** Counts a team that a video has brought home. */
  SetADNum(): void {
    this.m_exploreADNum += 1;
    this.SaveData();
  }
  ReSetAD(): void {
    this.m_exploreADNum = 0;
    this.m_exploreADTimer = TimeUtils.MarkOfToday();
    this.SaveData();
  }

  /** The time left is calculated from the clock, so that it goes on while the game is closed. */
  private walkOn(expedition: Expedition): void {
    const { ExploreTimer, ExploreCD, ExploreAllCD } = expedition;
    if (!isOnTheWay(expedition)) return;
    const left = ExploreAllCD - Math.floor((clock.now() - ExploreTimer) / 1000);
    if (left <= 0) this.arrive(expedition);
    else if (left <= ExploreCD) expedition.ExploreCD = left;
    else {
      // The clock was set back: the team keeps the part of the way that it has done.
      expedition.ExploreTimer = clock.now() - 1000 * (ExploreAllCD - ExploreCD);
      this.SaveData();
    }
  }

  private arrive(expedition: Expedition): void {
    expedition.ExploreTimer = expedition.ExploreCD = expedition.ExploreAllCD = 0;
    this.SaveData();
  }
}

function readExpedition(_siteID: string, stored: Stored): Expedition {
  const ExploreAllCD = storedCount(stored.ExploreAllCD);
  return {
    ExploreTimer: storedCount(stored.ExploreTimer),
    ExploreCD: storedCount(stored.ExploreCD, 0, ExploreAllCD),
    ExploreAllCD,
    IsReceive: Boolean(stored.IsReceive),
    HeroFragmentData: storedCounts(stored.HeroFragmentData),
    rewardList: storedCounts(stored.rewardList),
  };
}
