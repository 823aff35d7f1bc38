import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { EditBox } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { UIManager } from '@game/Managers/UIManager';
import { addGoodsFrom } from './addGoodsFrom';
import { numberIn, UIGMItem } from './UIGMItem';

/** Gives currencies and items. */
export class UIGMItem_Props extends UIGMItem {
  m_coinField!: EditBox;
  m_coinBtn!: ActionButton;
  m_tokenField!: EditBox;
  m_tokenBtn!: ActionButton;
  m_yuanbaoField!: EditBox;
  m_yuanbaoBtn!: ActionButton;
  m_challengePointField!: EditBox;
  m_challengePointBtn!: ActionButton;
  m_itemField!: EditBox;
  m_itemCountField!: EditBox;
  m_itemBtn!: ActionButton;

  override onLoad(): void {
    const { Coin, token, yuanbao, ChallengePoint } = ItemGoodsType;
    this.m_coinBtn.onClick(() => this.add(Coin, this.m_coinField, '增加金币:'));
    this.m_tokenBtn.onClick(() => this.add(token, this.m_tokenField, '增加英雄令:'));
    this.m_yuanbaoBtn.onClick(() => this.add(yuanbao, this.m_yuanbaoField, '增加元宝:'));
    this.m_challengePointBtn.onClick(() => this.add(ChallengePoint, this.m_challengePointField, '增加挑战积分:'));
    this.m_itemBtn.onClick(() =>
      addGoodsFrom(this.m_itemField, this.m_itemCountField, ConfigType.Item, ItemGoodsType.Item),
    );
  }

  private add(kind: ItemGoodsType, field: EditBox, praise: string): void {
    const amount = numberIn(field);
    if (!amount) return;
    GameDataManager.Instance.AddItem(kind, amount);
    UIManager.Instance.ShowTips(praise + amount);
  }
}
