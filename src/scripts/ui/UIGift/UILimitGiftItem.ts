/*
 * Shows one of two timed gift packs, luck or elite, which can be had for a video or, once
 * secondsUntilFree has dropped below zero, for nothing. Init sets the picture, the text and the
 * rewards once; from then on each play-time event runs UpdateTime, which refreshes the time, the
 * buttons and the box from the saved record, and removes the window when the offer is over. Both
 * buttons end in receive, which claims the pack, lets the goods fly and removes the window.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { Component, type Label, type Layout, type Node, type Puppet, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import type { Goods } from '@game/deeds/purse';
import { claimWelcomePack, secondsUntilFree, welcomeGoods } from '@game/deeds/welcomePacks';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { flyGoods } from '../common/flyGoods';
import { showGoods } from '../common/goodsLooks';
import { tellWhenTouched } from '../common/TouchTip';
import type { UIHeroFace } from '../UIHero/UIHeroFace';
import type { UILimitGift } from './UILimitGift';

/**
 * The keys are the ids that Init accepts. The place names the video of a pack, and also stands for
 * the pack in the statistics when it is taken free.
 */
const LOOKS = {
  [LimitGiftType.Luck]: {
    ground: 'bg_luckygift_01',
    words: 'limitGift.luckyDesc',
    place: AdType.TimeLimitPack_LuckPack,
  },
  [LimitGiftType.Elite]: {
    ground: 'bg_elitegift_01',
    words: 'limitGift.emliteDesc',
    place: AdType.TimeLimitPack_ElitePack,
  },
};

/** The texts have the lines of a narrower card. Chinese and Japanese ones go on without a blank. */
const withoutBreaks = (text: string): string =>
  text.replace(/([\u3000-\u9fff\uff00-\uffef])\n/g, '$1').replace(/ *\n */g, ' ');

/** A welcome pack: a box with a hero in it, what else is there, and how it can be had. */
export class UILimitGiftItem extends Component {
  m_bg!: Sprite;
  m_descLabel!: Label;
  m_timeLabel!: Label;
  m_adBtn!: ActionButton;
  m_freeBtn!: ActionButton;
  m_rewards!: Layout;
  /** A place shows a hero or goods; a plus leads to the next one. */
  readonly m_heroPlaces: Node[] = [];
  /**
   * A face, its place and its tile share one index: CreateRewards walks through the faces and
   * finds the others by it.
   */
  readonly m_heroes: UIHeroFace[] = [];
  readonly m_goods: GoodsTile[] = [];
  /**
   * One shorter than the places, since the first place has no plus before it: m_plus[0] belongs to
   * the second.
   */
  readonly m_plus: Node[] = [];
  /** The hero stands in the open box, or lifts the lid of the shut one to see how long it will be. */
  m_hero!: Puppet;
  m_open!: Node;
  /**
   * Never shown together with m_open; once the pack is taken, neither is.
   */
  m_shut!: Node;
  m_peeping!: Puppet;

  private id: keyof typeof LOOKS = LimitGiftType.Luck;
  private window!: UILimitGift;

  private get record() {
    return GameDataManager.Instance.GetDataByType(SaveDataType.LimitGift);
  }
  /**
   * At exactly 0 seconds the pack still costs a video.
   */
  private get isFree(): boolean {
    return secondsUntilFree(this.id) < 0;
  }

  /**
   * UpdateTime needs the window, so Init has to run before the first event arrives.
   */
  override onLoad(): void {
    this.m_adBtn.onClick(this.OnClickAdBtn, this);
    this.m_freeBtn.onClick(this.OnClickFreeBtn, this);
    EventDispacher.Instance.Register(GEvent.UpdateOnlinePlayTime, this.UpdateTime, this);
  }

  /**
   * UpdateTime comes last, as it may already remove the window when no time is left.
   */
  Init({ id }: { id: keyof typeof LOOKS }, window: UILimitGift): void {
    this.id = id;
    this.window = window;
    this.m_bg.picture = ResUtils.GetGiftPath(LOOKS[id].ground);
    this.m_descLabel.text = withoutBreaks(t(LOOKS[id].words));
    this.CreateRewards();
    this.UpdateTime();
  }

  /**
   * Walks through the places, not the goods, so an empty place hides both its face and its tile.
   * With a hero and one item, place 0 shows the face, place 1 the tile and m_plus[0] is on; a
   * third place stays empty and m_plus[1] goes off.
   */
  private CreateRewards(): void {
    const goods = welcomeGoods(this.id);
    this.m_heroes.forEach((face, place) => {
      const gift = goods[place];
      const isHero = gift?.kind === ItemGoodsType.Hero;
      this.m_heroPlaces[place].active = isHero;
      this.m_goods[place].node.active = Boolean(gift) && !isHero;
      if (place) this.m_plus[place - 1].active = Boolean(gift);
      if (isHero) this.showHero(face, gift.id ?? 0);
      else if (gift) this.showGoods(this.m_goods[place], gift);
    });
    // Has to follow the loop, which settles what is active in the row.
    this.m_rewards.layoutNow();
  }

  /**
   * Both puppets get the same model, so the hero stays the same when the box opens. With two
   * heroes in a pack the later one would stay in the box.
   */
  private showHero(face: UIHeroFace, id: string | number): void {
    face.Init({ ItemID: id, IsNoGray: true, IsShowInitData: true });
    face.promise(!this.record.IsRecieveByType(this.id));
    const hero = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, id);
    if (hero) this.m_hero.path = this.m_peeping.path = `Actors/${hero.Model}`;
  }

  private showGoods(tile: GoodsTile, { id = 0, amount }: Goods): void {
    const count = `x${StringUtils.NumberFormatter(amount, 0)}`;
    showGoods(tile, id, count);
    const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, id, 'Name');
    const tell = () => this.window.ShowTip(`${name} ${count}`, tile.node);
    tellWhenTouched(tile.node, tell, () => this.window.HideTip());
  }

  /** Called each second. The offer doesn't end during a video that the player began in time. */
  private UpdateTime(): void {
    const { record, id } = this;
    const rest = record.LimitGiftLastTime;
    // A video puts the end off. If it was watched, receive removes the window; if not, the next
    // event does, once IsWatchAd is off again.
    if (rest <= 0 && !ADManager.Instance.IsWatchAd) {
      this.window.RemoveSelf();
      return;
    }
    // Only an elite pack that isn't free yet counts down to its free moment. With 300 seconds
    // until then and five hours of offer left, the label speaks of the 300 seconds; in the other
    // cases it tells the five hours.
    const waits = id === LimitGiftType.Elite && !this.isFree;
    const [time, what] = waits ? ['onlineTime', 'onlineTime2'] : ['luckyTime', 'luckyTime2'];
    const num = waits
      ? TimeUtils.SecToTimeFormatCh(secondsUntilFree(id))
      : TimeUtils.SecToTimeFormatCh(rest, true, true);
    this.m_timeLabel.text = `${t(`limitGift.${time}`, { num })} ${t(`limitGift.${what}`).trim()}`;
    this.UpdateBtn();
  }

  /**
   * A taken pack shows the free button, dead and with the text for received. One that is free
   * shows it alive with a red dot, and one that isn't shows the video button instead.
   */
  private UpdateBtn(): void {
    const isTaken = this.record.IsRecieveByType(this.id);
    const { isFree } = this;
    this.m_adBtn.node.active = !isTaken && !isFree;
    this.m_freeBtn.node.active = isTaken || isFree;
    this.m_freeBtn.interactable = !isTaken;
    this.m_freeBtn.redPoint.active = !isTaken && isFree;
    this.m_freeBtn.text = t(isTaken ? 'limitGift.received' : 'limitGift.freeGet');
    this.m_timeLabel.node.active = !isTaken;
    // The luck pack is never shut, whatever isFree says.
    const isShut = this.id === LimitGiftType.Elite && !isFree;
    this.m_shut.active = !isTaken && isShut;
    this.m_open.active = !isTaken && !isShut;
  }

  private OnClickAdBtn(): void {
    this.window.PlayClickAudio();
    if (ADManager.Instance.IsWatchAd || this.window.IsClosing) return;
    // Off before ShowVideo, because its callbacks may come at once and giveUp must have the last
    // word. After a watched video it stays off, as the window goes.
    this.m_adBtn.interactable = false;
    const giveUp = () => {
      // The card may be gone by the time the video ends; the toast doesn't need it.
      if (this.isValid) this.m_adBtn.interactable = true;
      if (miniGame()?.toastsLostVideos) AppPlatformManager.Instance.showToast(t('ad.noVideoAD'));
    };
    const onClose = (isWatched: boolean) => (isWatched ? this.receive(true) : giveUp());
    ADManager.Instance.ShowVideo(LOOKS[this.id].place, null, onClose, giveUp);
  }

  private OnClickFreeBtn(): void {
    this.window.PlayClickAudio();
    if (ADManager.Instance.IsWatchAd || this.window.IsClosing) return;
    // Only this way reports the pack here; the other one hands its place to ShowVideo.
    DataStatisticsManager.Instance.BuyShopItemByType(LOOKS[this.id].place, ItemGoodsType.None);
    this.receive(false);
  }

  /** A lesson may have closed the window while the video ran. */
  private receive(hasWatched: boolean): void {
    // Claimed before the window is looked at, so that a watched video pays even when the card has
    // gone meanwhile.
    const goods = claimWelcomePack(this.id, hasWatched);
    // On the way to the next VIP level a video counts twice here.
    if (hasWatched) EventDispacher.Instance.Dispach(GEvent.WatchAD);
    if (!this.isValid || this.window.IsClosing) return;
    // A claim without goods skips the flight but still removes the window.
    if (goods) flyGoods(this.m_adBtn.node, ...goods);
    this.window.RemoveSelf();
  }
}
