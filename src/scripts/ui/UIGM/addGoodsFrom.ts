import type { ConfigType } from '@content/ConfigType';
import type { ItemGoodsType } from '@content/kinds/goods';
import type { EditBox } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { numberIn } from './UIGMItem';

/** Gives the player the item and the amount that two fields name, when there is such an item. */
export function addGoodsFrom(
  idField: EditBox,
  countField: EditBox,
  sheet: ConfigType.Hero | ConfigType.Item,
  kind: ItemGoodsType,
): void {
  const id = numberIn(idField);
  const count = numberIn(countField);
  const exists = id > 0 && ConfigManager.Instance.GetConfigByType(sheet, id) !== null;
  if (exists && count > 0) GameDataManager.Instance.AddItem(kind, count, id);
  UIManager.Instance.ShowTips(exists && count > 0 ? `增加道具:${id}` : '增加道具，检查id区间和数量');
}
