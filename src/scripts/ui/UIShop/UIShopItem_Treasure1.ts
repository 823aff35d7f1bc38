/*
 * Runs one chest of heroes with two ways to open it: a draw for a video, limited by a number of
 * claims and a rest between them, and a draw of one or ten paid with keys or yuanbao. Init binds
 * the chest and its texts, and UpdateUI redraws the counters and both kinds of button from saved
 * data. Each successful draw ends in show, which opens the reward window and refreshes the chest.
 * Events about the rest, the VIP level and the purse redraw it in between.
 */
import type { ActionButton, ChoiceSwitch, PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType, TreasureType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, RichText, Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { WindowID } from '@game/Common/UIEnums';
import { type ChestOffer, chestPrice, chests, openChest, priceFactorOfTen } from '@game/deeds/draws';
import { claimsLeft, claimsOfDay, isOffered, whyNotNow } from '@game/deeds/offers';
import { canPay, type Goods, held } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { revealWhenTouched } from '../common/TouchTip';
import { timesOfDay } from '../common/timesOfDay';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { HeroUtils } from '../UIHero/HeroUtils';
import { isWaiting } from './shopNews';
import { UIShopItemBase } from './UIShopItemBase';

/** What belongs to each kind of chest: its ribbon, its key, its videos and its names in reports. */
const KINDS = {
  [TreasureType.Gold]: {
    ribbon: 'ribbon_cinnabar',
    key: 'main:ico_key_silvery_01',
    draw: AdType.Shop_GoldChestDraw,
    hurry: AdType.Shop_GoldChestAccelerator,
    event: 'act_goldenbox',
    cost: 'act_cost_goldenbox',
  },
  [TreasureType.Supreme]: {
    ribbon: 'ribbon_plum',
    key: 'main:ico_key_gold_01',
    draw: AdType.Shop_ExtremeChestDraw,
    hurry: AdType.Shop_ExtremeChestAccelerator,
    event: 'act_advancedbox',
    cost: 'act_cost_luxurybox',
  },
} as const;

/** A chest of heroes: for a video, for keys or for yuanbao, one draw or ten. */
export class UIShopItem_Treasure1 extends UIShopItemBase<{ ItemID: ChestOffer }> {
  m_icon!: Sprite;
  m_ribbon!: PartPicture;
  m_nameLabel!: Label;
  m_lastMustGetRichText!: RichText;
  m_lastTimesLabel!: Label;
  m_dailyTimesLabel!: Label;
  /** One draw or ten. */
  m_drawSwitch!: ChoiceSwitch;
  /** A free draw; while the chest rests it tells for how long, or offers to make that shorter. */
  m_adBtn!: ActionButton;
  m_diamondBtn!: ActionButton;
  m_tokenBtn!: ActionButton;
  m_zhekouNode!: Node;
  m_zhekouLabel!: Label;
  m_explainBtn!: Button;
  m_tipsNode!: Node;
  m_rareHeroProbLabel!: Label;
  m_epicHeroProbLabel!: Label;
  m_legendHeroProbLabel!: Label;

  ItemID: ChestOffer = Offer.GoldChest;
  m_TreasureType = TreasureType.Gold;

  /** The lesson about recruiting points at it. */
  get TokenBtn(): Node {
    return this.m_tokenBtn.node;
  }

  private get row() {
    return ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, this.ItemID)!;
  }
  /**
   * The cast narrows the type only for the compiler. A chest of another type finds no entry, and
   * Init would fail when it reads the ribbon.
   */
  private get kind() {
    return KINDS[this.m_TreasureType as TreasureType.Gold | TreasureType.Supreme];
  }
  /**
   * The first position of the switch means one draw and the other means ten. Price, payment and
   * reports all take the number from here.
   */
  private get count(): number {
    return this.m_drawSwitch.index === 0 ? 1 : 10;
  }
  private get restLeft(): number {
    return GameDataManager.Instance.ShopData.GetItemLastCD(this.ItemID);
  }

  override onLoad(): void {
    this.m_adBtn.onClick(this.OnClickADBtn, this);
    this.m_diamondBtn.onClick(this.OnClickPaidBtn, this);
    this.m_tokenBtn.onClick(this.OnClickPaidBtn, this);
    this.m_drawSwitch.onSwitch(this.OnClickDrawSwitch, this);
    revealWhenTouched(this.m_explainBtn.node, this.m_tipsNode);
  }

  override Init({ ItemID }: { ItemID: ChestOffer }): void {
    this.ItemID = ItemID;
    this.listen();
    const { row } = this;
    // Must be set before the ribbon, because kind looks up its entry by this type.
    this.m_TreasureType = Number(row.TreasureType);
    this.m_icon.picture = `Textures/shop/${row.GoodsIcon}`;
    this.m_ribbon.setPart(this.kind.ribbon);
    this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.ShopItem, ItemID, 'GoodsName');
    const isFreeToo = isOffered(ItemID);
    this.m_lastTimesLabel.node.active = this.m_dailyTimesLabel.node.active = isFreeToo;
    if (!isFreeToo) this.m_diamondBtn.node.x = this.m_tokenBtn.node.x = 0;
    this.m_explainBtn.node.active = AppUtils.isAppBuild();
    // The chances stand in the order rare, epic, legend. A missing list or a list that is too
    // short shows 0 for what it lacks.
    const chances = StringUtils.StringToStringArray(row.Probability) ?? [];
    const labels = [this.m_rareHeroProbLabel, this.m_epicHeroProbLabel, this.m_legendHeroProbLabel];
    (['rare', 'epic', 'legend'] as const).forEach((quality, index) => {
      labels[index].text = t(`shop.${quality}HeroProb`, { num: chances[index] ?? 0 });
    });
    this.UpdateUI();
  }

  private listen(): void {
    const events = EventDispacher.Instance;
    events.Register(
      GEvent.UpdateShopItem,
      (_event, { ItemID, ColdTime }) => {
        if (ItemID !== String(this.ItemID)) return;
        // The end of the rest changes the whole state of the video button, so everything is
        // redrawn. While the rest lasts only the clock moves, and a chest without claims left
        // shows no clock at all.
        if (ColdTime <= 0) this.UpdateUI();
        else if (claimsLeft(this.ItemID) > 0) this.showRest(ColdTime);
      },
      this,
    );
    events.Register(GEvent.VipUp, () => this.UpdateUI(), this);
    events.Register(GEvent.UpdateDiamond, () => this.UpdateUI(), this);
  }

  override UpdateUI(): void {
    const quality = HeroUtils.GetQualityNameByType(chests[this.ItemID].promised) ?? '';
    const left = claimsLeft(this.ItemID);
    this.m_lastMustGetRichText.text = t('Extra.lastMustGet', {
      num: GameDataManager.Instance.ShopData.GetLastMustNum(this.ItemID),
      name: t('caption.heroOfQuality', { quality }),
    });
    this.m_lastTimesLabel.text = t('shop.title_lastNum', { num: left });
    this.m_dailyTimesLabel.text = timesOfDay(claimsOfDay(this.ItemID));
    this.initBtn1(left);
    this.initBtn2();
  }

  /** The button for a draw by video. */
  private initBtn1(left: number): void {
    const button = this.m_adBtn;
    // Without claims left the rest counts as 0, since waiting would not bring a draw.
    const rest = left > 0 ? this.restLeft : 0;
    const canHurry = rest > 0 && !AppUtils.isAppOrTestBuild();
    // With 2 claims left the button works at rest 0. At a rest of 600 seconds it is off in app and
    // test builds, while elsewhere it stays on and offers to shorten the wait. With 0 claims left
    // it is off everywhere.
    button.interactable = left > 0 && (rest === 0 || canHurry);
    button.redPoint.active = isWaiting(this.ItemID);
    button.iconPicture = rest > 0 && !canHurry ? 'main:clock' : 'main:video';
    button.text = canHurry ? t('shop.quickCD', { num: this.row.ADReduceCDTime }) : t('Extra.free');
    // Clears a countdown left from an earlier state. It has to come before showRest, which may
    // write the time into this same place.
    button.setPrice('');
    if (rest > 0) this.showRest(rest);
  }

  /**
   * App and test builds put the time in place of the button's text. Elsewhere the text already
   * offers to shorten the rest, so the time goes where a price would stand.
   */
  private showRest(seconds: number): void {
    const time = TimeUtils.SecToTimeFormat(seconds, true);
    if (AppUtils.isAppOrTestBuild()) this.m_adBtn.text = time;
    else this.m_adBtn.setPrice(time, 'main:clock');
  }

  /** The button for draws by keys or yuanbao. */
  private initBtn2(): void {
    // The kind of price decides which of the two pay buttons is seen; whatever is not yuanbao is
    // treated as a key. Both get their price text, but one is always hidden.
    const price = chestPrice(this.ItemID, this.count);
    const isKey = price.kind !== ItemGoodsType.yuanbao;
    this.m_tokenBtn.node.active = isKey;
    this.m_diamondBtn.node.active = !isKey;
    this.m_tokenBtn.setPrice(`${StringUtils.NumberFormatter(held(price))}/${price.amount}`, this.kind.key);
    this.m_diamondBtn.setPrice(String(price.amount), 'main:ico_ingot_01');
    this.m_diamondBtn.poor = !canPay(price);
    // A factor of 0.9 gives 10, shown as -10%. Rounding is needed because 1 - 0.9 is not exactly
    // 0.1 in floating point. A factor of 1 gives 0, which hides the badge.
    const saved = Math.round(100 * (1 - priceFactorOfTen()));
    this.m_zhekouNode.active = !isKey && this.count > 1 && saved > 0;
    this.m_zhekouLabel.text = `-${saved}%`;
  }

  OnClickADBtn(): void {
    // The point goes out with the tap itself, whatever comes of it. The next UpdateUI sets it
    // again from isWaiting.
    this.m_adBtn.redPoint.active = false;
    if (!this.mayTake()) return;
    // An empty answer means that the chest can be drawn now; otherwise it is the key of the text
    // to tell. Only the cold time has a way out, a second kind of video that shortens it, and app
    // and test builds just tell the reason there too.
    const reason = whyNotNow(this.ItemID);
    if (!reason) this.watch(this.kind.draw, () => this.show(openChest(this.ItemID)!));
    else if (reason === 'common.coldTime' && !AppUtils.isAppOrTestBuild())
      this.watch(this.kind.hurry, () => this.hurry());
    else this.tell(reason);
  }

  private hurry(): void {
    // Turns the hours of the config into seconds: 2 becomes 7200. The button shows the number as
    // it stands in the config.
    GameDataManager.Instance.ShopData.ReduceCD(this.ItemID, 3600 * Number(this.row.ADReduceCDTime));
    this.tell('shop.quickSuccess');
    // The panel may be gone by the time the video ends. The rest is shortened all the same, and
    // only the redraw is left out.
    if (this.isValid) this.UpdateUI();
  }

  OnClickPaidBtn(): void {
    if (!this.mayTake()) return;
    const { count } = this;
    // The price is worked out once, before the draw. Payment, report and sound use this same
    // value, so they all speak of the same deal.
    const price = chestPrice(this.ItemID, count);
    const heroes = openChest(this.ItemID, count, price);
    // No heroes means that the price was not paid. The player is then sent to the window for
    // missing yuanbao, and nothing is reported or shown.
    if (!heroes) {
      ShowWindowItemNotEnough(ItemGoodsType.yuanbao, () => this.isValid && this.UpdateUI());
      return;
    }
    this.report(price, count);
    if (price.kind === ItemGoodsType.yuanbao) AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_YuanBao);
    this.show(heroes);
    // Only draws by key send this event, and they send it after show has asked for the reward
    // window.
    if (price.kind !== ItemGoodsType.yuanbao) EventDispacher.Instance.Dispach(GEvent.Guide_ReveiveShopBox);
  }

  private report({ kind, amount }: Goods, count: number): void {
    const statistics = DataStatisticsManager.Instance;
    // The type of the draw video names the chest here, even though this draw was paid for. Keys
    // end the report after this call; ten draws for yuanbao from the gold chest go on to send
    // act_goldenbox_10_draw and then the amount spent.
    statistics.BuyShopItemByType(this.kind.draw, kind, count === 1);
    if (kind !== ItemGoodsType.yuanbao) return;
    statistics.AfEvent('宝箱商店', `${this.kind.event}_${count}_draw`, '', true);
    statistics.AfEvent('元宝消耗点', this.kind.cost, String(amount));
  }

  /** Opens the window that shows the heroes one by one. They are the player's already. */
  private show(heroes: NonNullable<ReturnType<typeof openChest>>): void {
    DataStatisticsManager.Instance.OpenVIPChest(this.m_TreasureType);
    // Whether it was a draw of ten is read from the number of heroes, so video draws and paid
    // draws can share this method.
    const data = { RewardItems: heroes, IsDrawTen: heroes.length > 1, TreasureType: this.m_TreasureType };
    UIManager.Instance.ShowWindow(WindowID.UIGetRewardDialog, data);
    if (this.isValid) this.UpdateUI();
  }

  OnClickDrawSwitch(): void {
    // While a lesson is playing the number of draws stays as it is.
    if (NewGuideManager.Instance.IsPlaying || !this.mayTake()) return;
    // Turns 0 into 1 and 1 into 0. Only the paid buttons depend on the number of draws, so the
    // video button is left alone.
    this.m_drawSwitch.index = 1 - this.m_drawSwitch.index;
    this.initBtn2();
  }
}
