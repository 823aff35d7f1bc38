/*
 * Shows one ware of the challenge shop and buys it. Init stores the ID, and InitUI looks up the
 * ware behind it on each redraw, so the price and the number left are current. Heroes and other
 * goods use different parts of the card, of which one is hidden. The shop dialog can block buying
 * through a flag that the next redraw lifts.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality } from '@content/kinds/heroes';
import { EnumAudio } from '@content/kinds/sounds';
import { Component, type Label, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { buyWare, wareOn } from '@game/deeds/challengeShop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods } from '../common/flyGoods';
import { UIUtils } from '../common/UIUtils';
import type { UIHeroFace } from '../UIHero/UIHeroFace';

/** The card on which goods of a quality lie. */
const GROUNDS: Record<HeroQuality, number> = {
  [HeroQuality.None]: 1,
  [HeroQuality.Normal]: 1,
  [HeroQuality.Good]: 2,
  [HeroQuality.Rare]: 2,
  [HeroQuality.Epic]: 3,
  [HeroQuality.Legend]: 4,
  [HeroQuality.Myth]: 4,
};

/** Something that the toad sells. */
export class UIChallengeShopItem extends Component {
  m_ground!: Sprite;
  m_nameLabel!: Label;
  m_iconSpr!: Sprite;
  m_heroContent!: UIHeroFace;
  m_itemNumLabel!: Label;
  m_limitLabel!: Label;
  m_buyBtn!: ActionButton;

  /**
   * The shop dialog clears this just before the wares change. A click then still makes its sound
   * but buys nothing.
   */
  IsClick = true;

  private m_itemID = '';

  override onLoad(): void {
    // Throttled, so that a quick double tap doesn't buy twice.
    this.m_buyBtn.onClick(UIUtils.Throttle(() => this.OnClickBuyBtn(), 400));
  }

  Init(itemID: string): void {
    this.m_itemID = itemID;
    this.InitUI();
  }

  InitUI(): void {
    this.IsClick = true;
    const ware = wareOn(this.m_itemID);
    const config = ConfigManager.Instance;
    const pack = ware && config.GetConfigByType(ConfigType.ItemGoods, ware.pack);
    // Without the ware or its pack there is nothing to draw, and the card stays as it is.
    if (!ware || !pack) return;
    const { goods, left, price } = ware;
    const isHero = goods.kind === ItemGoodsType.Hero;
    // Heroes have their quality in another sheet than items, so the sheet must fit the kind of
    // goods. A quality without a ground of its own gets ground 1.
    const sheet = isHero ? ConfigType.Hero : ConfigType.Item;
    const quality = config.GetConfigByType(sheet, pack.ItemID)?.Quality as HeroQuality;
    this.m_ground.picture = `Textures/jianghu/ware_${GROUNDS[quality] ?? 1}`;
    this.m_ground.grey = !left;
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.ItemGoods, ware.pack, 'Name');
    this.m_itemNumLabel.text = StringUtils.NumberFormatter(goods.amount);
    this.m_limitLabel.text = t('jianghu.limitBuy', { num: left });
    this.m_iconSpr.node.active = !isHero;
    this.m_heroContent.node.active = isHero;
    if (isHero) {
      this.m_heroContent.Init({ ItemID: pack.ItemID, IsNoGray: true, IsShowInitData: true });
      this.m_heroContent.promise(left > 0);
    } else {
      this.m_iconSpr.picture = `${pack.IconAtlas}:${pack.IconPath1}`;
      this.m_iconSpr.grey = !left;
    }
    this.m_buyBtn.setPrice(String(price), 'main:shield');
    this.m_buyBtn.kind = left ? 'second' : 'off';
    // Sold out outweighs too dear: with none left the button is off and never marked poor. With 2
    // left, a price of 50 and 30 points, it is 'second' and poor.
    this.m_buyBtn.poor = left > 0 && GameDataManager.Instance.ChallengeData.ChallengePoint < price;
  }

  OnClickBuyBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (!this.IsClick) return;
    // The answer is either one of two refusals in words or the goods themselves, so the last
    // branch may pass it straight on to flyGoods.
    const bought = buyWare(this.m_itemID);
    if (bought === 'too dear') UIManager.Instance.ShowTips(t('jianghu.noEnoughpoint'));
    else if (bought === 'sold out') UIManager.Instance.ShowTips(t('jianghu.limitBuyTimes'));
    else flyGoods(this.m_buyBtn.node, bought);
  }
}
