import { ConfigType } from '@content/ConfigType';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';

/** Features that a publisher can switch off in the tables. */
export enum SwitchID {
  None,
  AddQQGroup,
  WatchAD,
  Share,
  Welfare,
  Rank,
  InviteGift,
  Banner,
  Inter,
  HT,
  NativeAD,
  BannerTips,
  Side_Setting,
  Side_Sign,
  Side_GM,
  Side_Rank,
  Max,
}

/** Tells which features are switched on: all that the tables don't switch off. */
export class SwitchManager extends BaseManager {
  private readonly m_data: Record<string, unknown> = {};

  static get Instance(): SwitchManager {
    return BaseManager.single(SwitchManager);
  }

  /** Reads the switches of the tables. */
  override Init(): void {
    const rows = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Switch) ?? {};
    for (let id = SwitchID.None + 1; id < SwitchID.Max; id++) {
      const row = rows[SwitchID[id]];
      if (row) this.m_data[SwitchID[id]] = row.Value;
    }
    console.log('========>开关管理器初始化完成', JSON.stringify(this.m_data));
  }

  IsOpenModuleByKey(id: SwitchID): boolean {
    const value = this.m_data[SwitchID[id]] ?? 1;
    return value === 1 || value === '1';
  }
}
