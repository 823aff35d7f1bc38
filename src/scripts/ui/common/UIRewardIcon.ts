/*
 * Turns an item ID and an amount into a small picture and a text that begins with `x`. The item's
 * type, read from the item table, picks the picture from a short map.
 */
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { Component, type Label, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { AtlasManager, AtlasType } from '@game/Managers/AtlasManager';
import type { BigNumber } from 'bignumber.js';

const MONEY_ICONS: Partial<Record<ItemGoodsType, string>> = {
  [ItemGoodsType.Coin]: 'ico_pocke_coin',
  [ItemGoodsType.token]: 'ico_pocke_token',
  [ItemGoodsType.yuanbao]: 'ico_ingot_02',
};

/** An amount of coins, tokens or yuanbao that can be won. Other goods show their amount alone. */
export class UIRewardIcon extends Component {
  m_rewardIcon!: Sprite;
  m_rewardNumLabel!: Label;

  Init({ ItemID, ItemNum }: { ItemID: string | number; ItemNum: BigNumber.Value }): void {
    const kind = ConfigManager.Instance.GetConfigByType(ConfigType.Item, ItemID)?.Type as ItemGoodsType | undefined;
    // An item without a row has no type, and most types have no entry here; `frame` is then
    // undefined and the sprite is set to null, so an icon used again doesn't keep its previous
    // picture.
    const frame = kind && MONEY_ICONS[kind];
    this.m_rewardIcon.frame = frame ? AtlasManager.Instance.GetSpriteFrameByAtlasType(frame, AtlasType.main) : null;
    this.m_rewardNumLabel.text = `x${StringUtils.NumberFormatter(ItemNum)}`;
  }
}
