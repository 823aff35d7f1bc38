import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { hasVideos } from '@game/Common/miniGame';
import { StringUtils } from '@game/Common/StringUtils';
import { storedCount, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';
import { MonthCard } from './SaveData_Shop';

/** Whether the silver egg after so many of the day costs a video. */
export const costsVideo = (smashed: number): boolean =>
  ['1', '2'].includes(
    StringUtils.GetStringArrayByIndex(ConfigManager.Instance.GetSettingConfigValueByID('SilverEggCost'), smashed) ?? '',
  );

/** How many eggs were smashed today, and when the last ones were. */
export class SaveData_SmashEgg extends BaseData {
  SmashGoldLastTime = saved('SmashGoldLastTime', storedNumber);
  SmashSilverLastTime = saved('SmashSilverLastTime', storedNumber);
  SmashGoldTimes = saved('SmashGoldTimes', storedCount);
  SmashSilverTimes = saved('SmashSilverTimes', storedCount);
  /** A time on the day for which the counts hold. */
  LastSaveTime = saved('LastSaveTime', storedNumber);

  /** When the silver egg was smashed after which listeners were last told that the next one is there. */
  private m_toldEgg = 0;

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  override OnNewDay(): void {
    if (TimeUtils.IsToday(this.LastSaveTime)) return;
    this.LastSaveTime = TimeUtils.MarkOfToday();
    this.ResetDailyData();
  }

  ResetDailyData(): void {
    this.SmashGoldTimes = 0;
    this.SmashSilverTimes = 0;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateSmashGoldTimes);
    EventDispacher.Instance.Dispach(GEvent.UpdateSmashSilverTimes);
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** Whether the next silver egg today needs a wait. The card that replaces videos spares the player that, too. */
  IsSmashSilverCdOpen(): boolean {
    const rests = ConfigManager.Instance.GetSettingConfigValueByID('SilverCDOpen');
    const follows = StringUtils.GetStringArrayByIndex(rests, this.SmashSilverTimes - 1) === '1';
    return follows && !GameDataManager.Instance.ShopData.IsActiveMonthCard(MonthCard.WithoutVideos);
  }

  /** Seconds until the next silver egg. */
  get SmashSilverCd(): number {
    return this.IsSmashSilverCdOpen() ? restSince(this.SmashSilverLastTime, 'SilverCD') : 0;
  }

  /** Seconds until the next golden egg. */
  get SmashGoldCd(): number {
    return restSince(this.SmashGoldLastTime, 'GoldEggCD');
  }

  get GoldTimesLeft(): number {
    return Math.max(ConfigManager.Instance.GetSettingConfigValueByID('GoldEggTime') - this.SmashGoldTimes, 0);
  }

  /** Without videos the first egg that costs one ends the day. */
  get SilverTimesLeft(): number {
    const most = ConfigManager.Instance.GetSettingConfigValueByID('SilverEggTime');
    let egg = this.SmashSilverTimes;
    while (egg < most && (hasVideos() || !costsVideo(egg))) egg++;
    return egg - this.SmashSilverTimes;
  }

  /** Eggs that can still be smashed today. */
  GetTotalRemainNum(): number {
    return this.GoldTimesLeft + this.SilverTimesLeft;
  }

  override OnUpdateSecond(): void {
    if (this.m_toldEgg === this.SmashSilverLastTime || this.SmashSilverCd > 0) return;
    this.m_toldEgg = this.SmashSilverLastTime;
    EventDispacher.Instance.Dispach(GEvent.SilverCooldownEnd);
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }
}

/** Whole seconds until an egg is ready again. After the clock was set back it is ready at once. */
function restSince(begin: number, length: 'SilverCD' | 'GoldEggCD'): number {
  const passed = (clock.now() - begin) / 1000;
  return passed < 0 ? 0 : Math.ceil(Math.max(ConfigManager.Instance.GetSettingConfigValueByID(length) - passed, 0));
}
