import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { EditBox } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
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
    this.m_coinBtn.onClick(this.OnClickAddGoldBtn, this);
    this.m_tokenBtn.onClick(this.OnClickAddYuanbaoBtn, this);
    this.m_yuanbaoBtn.onClick(this.OnClickAddDiamondBtn, this);
    this.m_challengePointBtn.onClick(this.OnClickAddChallengPointBtn, this);
    this.m_itemBtn.onClick(this.OnClickAddPropsBtn, this);
  }

  OnClickAddGoldBtn(): void {
    this.add(ItemGoodsType.Coin, this.m_coinField, '增加金币:');
  }

  OnClickAddYuanbaoBtn(): void {
    this.add(ItemGoodsType.token, this.m_tokenField, '增加英雄令:');
  }

  OnClickAddDiamondBtn(): void {
    this.add(ItemGoodsType.yuanbao, this.m_yuanbaoField, '增加元宝:');
  }

  OnClickAddChallengPointBtn(): void {
    this.add(ItemGoodsType.ChallengePoint, this.m_challengePointField, '增加挑战积分:');
  }

  OnClickAddPropsBtn(): void {
    addGoodsFrom(this.m_itemField, this.m_itemCountField, ConfigType.Item, ItemGoodsType.Item);
  }

  private add(kind: ItemGoodsType, field: EditBox, praise: string): void {
    const amount = numberIn(field);
    if (!amount) return;
    GameDataManager.Instance.AddItem(kind, amount);
    UIManager.Instance.ShowTips(praise + amount);
  }
}
