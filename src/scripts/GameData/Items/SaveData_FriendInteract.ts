import { clock } from '@engine';
import { isStored, type Stored, storedCount, storedMap } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { BaseData } from './BaseData';

/** The counters that are renewed every day, and those that never are. Both are stored under these names. */
const DAILY = ['dailyRankInviteTimes', 'DailyPresentGold', 'DailyInviteFriends', 'DailyShareCount'] as const;
const TOTAL = ['TotalPresentGold', 'TotalInviteFriends'] as const;

/** What the player did for his friends, and the friends who came by his invitation. */
export class SaveData_FriendInteract extends BaseData {
  /** Rewards taken today for sharing the ranking. */
  dailyRankInviteTimes = 0;
  DailyPresentGold = 0;
  DailyInviteFriends = 0;
  DailyShareCount = 0;
  TotalPresentGold = 0;
  TotalInviteFriends = 0;

  /** Invited players by the day on which they were credited. */
  private receiveRecords: Record<string, number> = {};
  private totalReceived = 0;

  override ReadData(): void {
    super.ReadData();
    const stored = this.m_saveData.InviteRewardData;
    if (!isStored(stored)) return;
    const isToday = TimeUtils.IsSameDayTimestamp(storedCount(stored.date), clock.now());
    for (const counter of DAILY) this[counter] = isToday ? storedCount(stored[counter]) : 0;
    for (const counter of TOTAL) this[counter] = storedCount(stored[counter]);
    this.receiveRecords = storedMap(stored.receiveRecords);
    this.totalReceived = Object.values(this.receiveRecords).reduce((sum, count) => sum + storedCount(count), 0);
  }

  protected override PackData(body: Stored): void {
    const counters = Object.fromEntries([...DAILY, ...TOTAL].map((counter) => [counter, this[counter]]));
    const { receiveRecords } = this;
    body.InviteRewardData = { ...storedMap(body.InviteRewardData), ...counters, date: clock.now(), receiveRecords };
  }

  override OnNewDay(): void {
    for (const counter of DAILY) this[counter] = 0;
  }

  override Clear(): void {
    super.Clear();
    this.receiveRecords = {};
    this.totalReceived = 0;
  }

  get TodayRecvInviteNewCount(): number {
    return storedCount(this.receiveRecords[clock.date().toDateString()]);
  }

  get TotalRecvInviteNewCount(): number {
    return this.totalReceived;
  }

  AddRecvInviteNewCount(count: number): void {
    this.receiveRecords[clock.date().toDateString()] = this.TodayRecvInviteNewCount + count;
    this.totalReceived += count;
  }
}
