import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import type { VipRow } from '@content/rows';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { hasVideos } from '@game/Common/miniGame';
import { isStored, type Stored, storedCount, storedMap, storedRecords } from '@game/Common/stored';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

type VipID = string | number;

const vipRow = (id: VipID): VipRow | null => ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip)?.[id] ?? null;
const claimed = (list: unknown): Record<string, true> =>
  Object.fromEntries(
    Object.entries(storedMap(list))
      .filter(([, isClaimed]) => isClaimed)
      .map(([id]) => [id, true]),
  );

/**
 * The player's VIP level, which never falls, and its rewards. In the app it depends on the score of purchases;
 * mini-game hosts sell nothing, and there it depends on days, tasks and, where there are any, videos.
 */
export abstract class VipLadder extends BaseData {
  readonly InitVipID = 76001;

  /** The player's level, a row of `Vip`. */
  VipID = saved('VipID', (found) => storedCount(found) || this.InitVipID);
  VIPScore = saved('VIPScore', storedCount);
  /** Days on which the game was started. */
  TotalLoginNum = saved('LoginNum', (found) => storedCount(found) || 1);
  TotalTaskNum = saved('TaskNum', storedCount);
  TotalWatchADNum = saved('WatchADNum', storedCount);
  /** The level from which the player has risen since his last celebration. */
  RisenFrom: number | undefined;
  /** Heroes that came with VIP levels and were not shown yet. */
  VIPHeroRewardList: string[] = [];

  private levelRewards = saved('LevelRewardList', claimed);
  /** Claimed today. */
  private dailyRewards = saved('ReveiveDailyRewardList', claimed);
  private gifts = saved('VIPPrivilegeList', (found) => storedRecords(found, (_, gift): Stored => gift));

  override Init(type: number): void {
    super.Init(type);
    const events = EventDispacher.Instance;
    events.Register(
      GEvent.WatchAD,
      () => {
        this.TotalWatchADNum += 1;
        this.countedOn();
      },
      this,
    );
    events.Register(
      GEvent.UpdateChapterMainProgress,
      () => {
        this.TotalTaskNum += 1;
        this.countedOn();
      },
      this,
    );
  }

  /** Counts a new day on which the player has come. */
  protected beginVipDay(): void {
    this.dailyRewards = {};
    this.TotalLoginNum += 1;
    // A level may bring a hero, and the heroes are read after the shop.
    GameDataManager.Instance.WhenRead(() => this.CheckVipUp());
  }

  private countedOn(): void {
    this.SaveData();
    this.CheckVipUp();
  }

  // The level

  get MaxVipID(): number {
    return this.levels().at(-1) ?? this.InitVipID;
  }

  get VipLevel(): number {
    return vipRow(this.VipID)?.Level ?? 0;
  }

  AddVIPScore(score: number): void {
    this.VIPScore += score;
    this.SaveData();
    this.CheckVipUp();
    EventDispacher.Instance.Dispach(GEvent.UpdateVIPScore);
  }

  /** Raises the level as far as the player has earned it; on mini-game hosts by one at a time. */
  CheckVipUp(): void {
    const lastVipID = this.VipID;
    if (AppUtils.isAppOrTestBuild()) {
      while (this.climb((next) => this.VIPScore >= next.VipIntegral)) this.welcomeHero();
      if (this.VipID > lastVipID) EventDispacher.Instance.Dispach(GEvent.VipUp, { vipID: this.VipID, lastVipID });
      return;
    }
    const hasEarned = ({ LoginNum, TaskNum, ADNum }: VipRow) =>
      this.TotalLoginNum >= LoginNum && this.TotalTaskNum >= TaskNum && (this.TotalWatchADNum >= ADNum || !hasVideos());
    if (this.climb(hasEarned)) EventDispacher.Instance.Dispach(GEvent.VipUp, { vipID: this.VipID });
  }

  private climb(hasEarned: (next: VipRow) => boolean): boolean {
    const next = this.VipID < this.MaxVipID ? vipRow(this.VipID + 1) : null;
    if (!next || !hasEarned(next)) return false;
    this.RisenFrom ??= this.VipID;
    this.VipID += 1;
    this.SaveData();
    return true;
  }

  private welcomeHero(): void {
    const { RewardID, RewardNum } = vipRow(this.VipID)!;
    if (!RewardID) return;
    GameDataManager.Instance.HeroData.AddHero(RewardID, Number(RewardNum));
    this.VIPHeroRewardList.push(String(RewardID));
  }

  /** For testers: reaches everything that the next level of a mini-game host needs. */
  UpVipLevel(): void {
    const next = this.VipID < this.MaxVipID ? vipRow(this.VipID + 1) : null;
    if (!next) return;
    this.TotalLoginNum = next.LoginNum;
    this.TotalTaskNum = next.TaskNum;
    this.TotalWatchADNum = next.ADNum;
    this.CheckVipUp();
  }

  // Privileges

  /** The value of a privilege at the player's VIP level. */
  GetVipValueByType(type: VIPItemType): number {
    if (type === VIPItemType.None || type === VIPItemType.Max) return 0;
    return vipRow(this.VipID)?.[`PValue${type}`] ?? 0;
  }

  /** The lowest level at which a privilege has that value; 0 when there is none. */
  FindVipIDMeetsValue(type: VIPItemType, value: number): number {
    if (type === VIPItemType.None || type === VIPItemType.Max) return 0;
    const found = this.levels().find((id) => vipRow(id)![`PValue${type}`] >= value);
    return found ?? 0;
  }

  private levels(): number[] {
    const ids = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip) ?? {});
    return ids.map(Number).sort((one, other) => one - other);
  }

  // Rewards that a level gives once, daily, and for yuanbao

  IsRecieveLevelReward(id: VipID): boolean {
    return this.levelRewards[id] ?? false;
  }
  RecieveLevelReward(id: VipID): void {
    this.levelRewards[id] = true;
    this.SaveData();
  }

  IsReceiveDailyRewardByID(id: VipID): boolean {
    return this.dailyRewards[id] ?? false;
  }
  RecieveDailyRewardByID(id: VipID): void {
    this.dailyRewards[id] = true;
    this.SaveData();
  }

  IsReceiveVIPPrivilegeGift(id: VipID): boolean {
    return isStored(this.gifts[id]) && this.gifts[id].IsReceiveGift === true;
  }
  ReceiveVIPPrivilegeGift(id: VipID): void {
    this.gifts[id] = { ...this.gifts[id], IsReceiveGift: true };
    this.SaveData();
  }

  /** Whether a hero of a reached level can be claimed; in the app they come by themselves. */
  CheckIsReward(): boolean {
    return this.waits((id, { RewardID }) => Number(RewardID) > 0 && !this.IsRecieveLevelReward(id));
  }
  /** Whether today's yuanbao of a reached level can be claimed; the app has none. */
  CheckIsDailyReward(): boolean {
    return this.waits((id, { DailyDiamondNum }) => DailyDiamondNum > 0 && !this.IsReceiveDailyRewardByID(id));
  }
  private waits(isOwed: (id: number, row: VipRow) => boolean): boolean {
    if (AppUtils.isAppOrTestBuild()) return false;
    return this.levels().some((id) => id <= this.VipID && isOwed(id, vipRow(id)!));
  }
}
