import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';

const STAGES_OF_TOWN = 10;

/** The escort road and what it pays. */
export class HuBiaoUtils {
  static readonly InitLevelID = 34001;

  /** The last stage of the road. */
  static get MaxLevelID(): number {
    const stages = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE1HuBiao) ?? {});
    return Number(stages.at(-1) ?? HuBiaoUtils.InitLevelID);
  }

  /** The town outside which a stage lies, by its id: ten stages lead on to the next one. */
  static TownOfStage(levelID: number): number {
    const towns = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Level) ?? {});
    return Number(towns[Math.floor((levelID - HuBiaoUtils.InitLevelID) / STAGES_OF_TOWN)]);
  }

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
