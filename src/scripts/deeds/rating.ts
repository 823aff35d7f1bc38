import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { give } from './purse';

/** Yuanbao for whoever goes and rates the game. */
export const thanksForRating = (): number => ConfigManager.Instance.GetSettingConfigValueByID('EvaluateReward');

/** The player was willing. He is thanked once. */
export function rateGame(): void {
  const { RoleData } = GameDataManager.Instance;
  if (RoleData.GetIsRemark()) return;
  RoleData.SetIsRemark(true);
  give({ kind: ItemGoodsType.yuanbao, amount: thanksForRating() });
}
