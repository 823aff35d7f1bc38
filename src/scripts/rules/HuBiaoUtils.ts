import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';

/** The escort road and what it pays. */
export class HuBiaoUtils {
  static readonly InitLevelID = 34001;
  static readonly MaxLevelID = 34400;

  /** Hero tokens in a minute, from every stage before the given one. */
  static CalculateTotalHangUpReward(levelID: number): number {
    const stages = ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE1HuBiao) ?? {};
    let reward = 0;
    for (let id = HuBiaoUtils.InitLevelID; id < levelID; id++) reward += stages[id]?.NormalReward ?? 0;
    return reward;
  }

  /** Hero tokens in a minute that every player gets, even without escorts. */
  static CalculateBasicProduce(): number {
    return ConfigManager.Instance.GetSettingConfigValueByID('BasicProduce1');
  }
}
