/*
 * Fills the panel of one day from its row in the sheet, then marks how far the player has come.
 * Init does the fixed part: title, hero and goods. UpdateUI does the changing part by comparing
 * the index with SubReceive, and the dialog calls it again on each of its own updates. It relies
 * on the index and on the visibility of the hero, so Init sets both before it calls UpdateUI.
 */
import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { FirstRechargeRow } from '@content/rows';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { showGoods } from '../common/goodsLooks';
import { UIUtils } from '../common/UIUtils';
import type { UIHeroItem } from '../UIHero/UIHeroItem';
import { hoursIn } from './giftPacks';

const DAYS = ['sign.one', 'sign.two', 'sign.three'];

/** What one of the days after the first purchase brings. */
export class UIFirstRecGiftItem extends Component {
  m_titleLabel!: Label;
  m_heroItem!: UIHeroItem;
  readonly m_goods: GoodsTile[] = [];
  /** The day on offer is lit. */
  m_litNode!: Node;
  m_content!: Node;
  m_receivedNode!: Node;

  private index = 0;

  Init(rowID: string, index: number): void {
    this.index = index;
    // Days beyond the named ones show a plain number: index 3 gives 4.
    this.m_titleLabel.text = t('Extra.dayIndex', { num: DAYS[index] ? t(DAYS[index]) : index + 1 });
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.FirstRecharge, rowID);
    if (row) this.showGifts(row);
    this.UpdateUI();
  }

  private showGifts(row: FirstRechargeRow): void {
    // A slot with an empty id or count drops out, so a row may bring two gifts, one or none.
    const gifts = [
      { kind: row.Reward1Type, id: row.Reward1ID, count: row.Reward1Num },
      { kind: row.Reward2Type, id: row.Reward2ID, count: row.Reward2Num },
    ].filter(({ id, count }) => id && count);
    const hero = gifts.find(({ kind }) => kind === ItemGoodsType.Hero);
    this.m_heroItem.node.active = hero !== undefined;
    if (hero) this.m_heroItem.Init({ ItemID: hero.id, IsNoGray: true, IsShowInitData: true });
    // Compares the objects themselves, so only the hero already shown above is left out.
    const goods = gifts.filter((gift) => gift !== hero);
    this.m_goods.forEach((tile, place) => {
      const gift = goods[place];
      // Tiles beyond the last gift are hidden. With a hero and one other gift, only the first tile
      // stays.
      tile.node.active = gift !== undefined;
      if (!gift) return;
      // Below a hero there is room for a small tile.
      if (hero) tile.node.scale = 0.66;
      if (hero) tile.node.y = -140;
      const hours = hoursIn({ id: gift.id, count: Number(gift.count) });
      // A gift for which hoursIn gives a number is labelled in hours, any other by its count, such
      // as x5.
      showGoods(tile, gift.id, hours === undefined ? `x${gift.count}` : t('sign.hour', { num: hours }));
    });
  }

  UpdateUI(): void {
    const { SubReceive } = GameDataManager.Instance.GetDataByType(SaveDataType.FirstCharge);
    // With SubReceive at 1, index 0 is received, index 1 is lit and index 2 is neither.
    const isReceived = this.index < SubReceive;
    this.m_litNode.active = this.index === SubReceive;
    this.m_receivedNode.active = isReceived;
    if (this.m_heroItem.node.active) this.m_heroItem.promise(!isReceived);
    UIUtils.SetSpriteStates(this.m_content, isReceived, true);
  }
}
