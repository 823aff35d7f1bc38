import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { type Goods, give } from './purse';

const setting = (name: 'VDRewardlim' | 'VDShareReward' | 'RankInvitedMax' | 'InviteFriedReward') =>
  ConfigManager.Instance.GetSettingConfigValueByID(name);
const yuanbao = (amount: number): Goods => ({ kind: ItemGoodsType.yuanbao, amount });

/** Whether shared films still pay today. */
export const doFilmsPay = (): boolean =>
  GameDataManager.Instance.GetDataByType(SaveDataType.RecordScreen).RecordNum < setting('VDRewardlim');

/** Pays for a shared film. Null when no more are paid today. */
export function payForFilm(): Goods | null {
  if (!doFilmsPay()) return null;
  const reward = yuanbao(setting('VDShareReward'));
  give(reward);
  GameDataManager.Instance.GetDataByType(SaveDataType.RecordScreen).RecordNum += 1;
  return reward;
}

/** Pays for an invited friend. Null when no more are paid today. */
export function payForInvitation(): Goods | null {
  const record = GameDataManager.Instance.GetDataByType(SaveDataType.AD);
  if (record.GetADDailyCntByType(ADSaveType.Share) >= setting('RankInvitedMax')) return null;
  const reward = yuanbao(setting('InviteFriedReward'));
  give(reward);
  record.SetADComplete(ADSaveType.Share);
  return reward;
}
