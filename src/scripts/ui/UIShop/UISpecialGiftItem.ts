/*
 * Fills one reward of a gift pack: the picture and name come from the item that itemIn finds for
 * the cell, the amount is written in hours of income where hoursIn gives them and as a count
 * otherwise. Being sold out swaps the steam for the lid.
 */
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { type GiftCell, hoursIn, itemIn } from './giftPacks';

/** One present of a pack, in its steamer. */
export class UISpecialGiftItem extends Component {
  m_icon!: Sprite;
  m_nameLabel!: Label;
  m_numLabel!: Label;
  /** Lies on what is sold out. */
  m_lidNode!: Node;
  m_steamNode!: Node;

  Init(cell: GiftCell, isSoldOut: boolean): void {
    const itemID = itemIn(cell.id);
    const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID);
    if (item) this.m_icon.picture = `${item.IconAtlas}:${item.IconPath1}`;
    this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, itemID, 'Name');
    const hours = hoursIn(cell);
    // For a token item with a count of 120, hoursIn returns 2, so hours are written after the X.
    this.m_numLabel.text = `X${hours === undefined ? StringUtils.NumberFormatter(cell.count, 0) : t('sign.hour', { num: hours })}`;
    this.m_lidNode.active = isSoldOut;
    this.m_steamNode.active = !isSoldOut;
  }
}
