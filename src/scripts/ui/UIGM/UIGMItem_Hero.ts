import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { EditBox } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIHeroState } from '@game/rules/heroes';
import { addGoodsFrom } from './addGoodsFrom';
import { UIGMItem } from './UIGMItem';

/** Gives heroes. */
export class UIGMItem_Hero extends UIGMItem {
  m_idField!: EditBox;
  m_countField!: EditBox;
  m_addBtn!: ActionButton;
  m_addAllBtn!: ActionButton;

  override onLoad(): void {
    this.m_addBtn.onClick(this.OnClickUnlockHero, this);
    this.m_addAllBtn.onClick(this.OnClickAddAllHeros, this);
  }

  OnClickUnlockHero(): void {
    addGoodsFrom(this.m_idField, this.m_countField, ConfigType.Hero, ItemGoodsType.Hero);
  }

  /** Gives a copy of each hero; heroes whom the player doesn't have yet join him. */
  OnClickAddAllHeros(): void {
    const game = GameDataManager.Instance;
    const heroes = [UIHeroState.Activated, UIHeroState.Lock].flatMap((state) =>
      game.HeroData.GetHeroIDListByState(state),
    );
    for (const id of heroes) game.AddItem(ItemGoodsType.Hero, 1, id);
    UIManager.Instance.ShowTips('所有英雄个数已加一');
  }
}
