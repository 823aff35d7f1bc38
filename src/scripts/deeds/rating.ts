import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { give } from './purse';

/** Yuanbao for rating the game. */
export const thanksForRating = (): number => ConfigManager.Instance.GetSettingConfigValueByID('EvaluateReward');

/** Pays the player, once, for rating the game. */
export function rateGame(): void {
  const { RoleData } = GameDataManager.Instance;
  if (RoleData.GetIsRemark()) return;
  RoleData.SetIsRemark(true);
  give({ kind: ItemGoodsType.yuanbao, amount: thanksForRating() });
}
