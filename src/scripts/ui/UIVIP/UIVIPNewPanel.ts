/*
 * Shows the gift that can be bought at the level in view and the hero who comes with it. The base
 * window asks for milestones and calls showLevel when the carousel moves or the VIP data change.
 * showLevel leaves the presents in cells, where the touch tips look them up later. The button's
 * look and the purchase both follow whyNoGift.
 */
import type { ActionButton, Amount, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { VipRow } from '@content/rows';
import type { Label, Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { buyVipGift, giftOfLevel, VipObstacle, whyNoGift } from '@game/deeds/vip';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods } from '../common/flyGoods';
import { tellWhenTouched } from '../common/TouchTip';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { HeroUtils } from '../UIHero/HeroUtils';
import { copyWords } from '../UIHero/promisedHeroes';
import type { UIHeroFace } from '../UIHero/UIHeroFace';
import { type GiftCell, hoursIn, itemIn, showGiftCell } from '../UIShop/giftPacks';
import { type Milestone, VipWindow } from './VipWindow';

/** The gift is worth so many times its price. */
export const WORTH = 10;

/** The VIP levels of the app, which follow the score that purchases bring. */
export class UIVIPNewPanel extends VipWindow {
  m_giftNode!: Node;
  m_noRewardLabel!: Label;
  readonly m_gifts: GoodsTile[] = [];
  m_buyBtn!: ActionButton;
  m_oldPrice!: Amount;
  m_discountNode!: Node;
  /** Says what a present is while a finger lies on it. */
  m_tipNode!: Node;
  m_tipLabel!: Label;
  m_heroLine!: Node;
  m_heroFace!: UIHeroFace;
  m_heroLabel!: Label;
  /** Beside the hero: says whether he is new to the player, or another copy. */
  m_newLabel!: Label;

  private cells: GiftCell[] = [];

  override onLoad(): void {
    super.onLoad();
    this.m_buyBtn.onClick(this.OnClickBuyBtn, this);
    this.m_gifts.forEach(({ node }, index) => {
      const hide = () => {
        this.m_tipNode.active = false;
      };
      // The handler is tied to the index and not to a present, because the tiles stay while the
      // cells change with the level.
      tellWhenTouched(node, () => this.showTip(index), hide);
    });
  }

  protected override milestones({ VipIntegral }: VipRow): Milestone[] {
    // The score is the single way here, so just the first bar is filled: 50 points of 200 fill a
    // quarter of it.
    return [{ reached: this.shop.VIPScore, needed: VipIntegral }];
  }

  protected override showLevel(vipID: number, row: VipRow): void {
    this.showGift(vipID);
    this.m_heroLine.active = Boolean(row.RewardID);
    // Only a level above the player's own still promises its hero.
    if (row.RewardID) this.showGuest(row.RewardID, vipID > this.shop.VipID);
  }

  private showGuest(heroID: number, isPromised: boolean): void {
    const config = ConfigManager.Instance;
    this.m_heroFace.Init({ ItemID: heroID, IsNoGray: true, IsShowInitData: true });
    const quality = HeroUtils.GetQualityNameByType(config.GetConfigByType(ConfigType.Hero, heroID)!.Quality);
    const name = config.GetConfigNameByType(ConfigType.Hero, heroID, 'Name');
    const copy = isPromised ? copyWords(heroID) : '';
    // An empty copy stands for two cases, a level already reached and a hero of whom copyWords has
    // nothing to say. Both get the words for a new hero.
    this.m_newLabel.text = copy ? '+1' : t('caption.newHero');
    this.m_heroLabel.text = copy ? t('shop.heroAgain', { name, copy }) : t('shop.heroDesc', { quality, name });
  }

  private showGift(vipID: number): void {
    const gift = giftOfLevel(vipID);
    this.m_giftNode.active = gift !== null;
    this.m_noRewardLabel.node.active = gift === null;
    if (!gift) return;
    this.cells = gift.presents;
    this.m_gifts.forEach((tile, index) => {
      // There can be fewer presents than tiles: with 3 presents, the tiles from index 3 on are
      // hidden and keep their old content.
      tile.node.active = index < this.cells.length;
      if (this.cells[index]) showGiftCell(tile, this.cells[index]);
    });
    const obstacle = whyNoGift(vipID);
    const isTaken = obstacle === VipObstacle.Taken;
    // The old price is computed and not read from a sheet: a gift for 30 shows 300.
    this.m_oldPrice.text = String(Number(gift.price.amount) * WORTH);
    this.m_oldPrice.node.active = this.m_discountNode.active = !isTaken;
    this.m_buyBtn.text = t(isTaken ? 'Extra.bought' : 'Extra.buy');
    this.m_buyBtn.setPrice(isTaken ? '' : String(gift.price.amount), 'main:ico_ingot_01');
    // Any obstacle makes the button poor, not just the price. OnClickBuyBtn tells the player which
    // one it is.
    this.m_buyBtn.poor = obstacle !== VipObstacle.None;
  }

  private showTip(index: number): void {
    const cell = this.cells[index];
    if (!cell) return;
    const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, itemIn(cell.id), 'Name');
    // Goods that are measured in hours are told with one decimal, 2 hours as 2.0, and the others
    // by their count.
    const hours = hoursIn(cell);
    this.m_tipLabel.text =
      hours === undefined ? `${name} x${cell.count}` : t('Extra.produce', { num: hours.toFixed(1), name });
    this.m_tipNode.x = this.m_gifts[index].node.x;
    this.m_tipNode.active = true;
  }

  OnClickBuyBtn(): void {
    this.PlayClickAudio();
    // Asked before the purchase, since the tip at the end has to tell what the tap met and not
    // what is true after buying.
    const obstacle = whyNoGift(this.vipID);
    // This case leaves at once, so the table of texts below needs only the other three outcomes.
    if (obstacle === VipObstacle.TooDear) {
      ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
      return;
    }
    const goods = buyVipGift(this.vipID);
    if (goods) flyGoods(this.m_buyBtn.node, ...goods);
    const texts = {
      [VipObstacle.None]: 'Extra.buySuccess',
      [VipObstacle.TooLow]: 'Extra.enoughVipLevel',
      [VipObstacle.Taken]: 'shop.receiveFinish',
    };
    UIManager.Instance.ShowTips(t(texts[obstacle]));
  }
}
