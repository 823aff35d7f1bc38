/*
 * Fills a popup with one item's name, description, quality and amount. `onLoad` ties both ways of
 * closing to `RemoveSelf`; `Show` is given only the item's ID and looks up the rest in the item
 * table and the player's data. It reads them once per call, so an open window doesn't follow later
 * changes.
 */
import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { HeroUtils } from '../UIHero/HeroUtils';
import { BannerBelow } from './BannerBelow';
import { showGoods } from './goodsLooks';
import { UIBase } from './UIBase';

/** Tells what an item of the backpack is good for. */
export class UIResourceInfoDialog extends UIBase<{ ItemID: string | number }> {
  override UIType = UIType.Dialog;

  m_nameLabel!: Label;
  m_qualityLabel!: Label;
  m_descLabel!: Label;
  m_tile!: GoodsTile;
  m_closeBtn!: Button;

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.RemoveSelf, this);
    this.OnClickMask(() => this.RemoveSelf());
  }

  override Show(data?: { ItemID: string | number }): void {
    super.Show(data);
    // The base class has been told of the showing even without data; this method then leaves the
    // labels and the tile as they were.
    if (!data) return;
    const { ItemID } = data;
    const config = ConfigManager.Instance;
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Item, ItemID, 'Name');
    this.m_descLabel.text = config.GetConfigNameByType(ConfigType.Item, ItemID, 'Describle');
    // An item without a row or without a quality counts as quality 0, and a quality that has no
    // name leaves the label empty.
    const quality = config.GetConfigByType(ConfigType.Item, ItemID)?.Quality ?? 0;
    this.m_qualityLabel.text = HeroUtils.GetQualityNameByType(quality) ?? '';
    showGoods(this.m_tile, ItemID, StringUtils.NumberFormatter(GameDataManager.Instance.GetItemNum(ItemID)));
  }
}
