import { ItemGoodsType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import {
  type Button,
  call,
  type Label,
  moveTo,
  type Node,
  type Prefab,
  type RichText,
  rotateTo,
  run,
  sequence,
  together,
  wait,
} from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { videoSign } from '@game/Common/videoSign';
import { presentOf } from '@game/deeds/presents';
import { canPay } from '@game/deeds/purse';
import { DrawKind, drawCard, nextDraw } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { TreasurySlot } from '@game/GameData/Items/SaveData_Treasury';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods } from '../common/flyGoods';
import { UIBase } from '../common/UIBase';
import { type UITreasuryItem, wordsOf } from './UITreasuryItem';

/** Laps of the light before it looks for its card. */
const LAPS = 4;
/** Seconds on each card while it races, and how much longer on each one when it looks for its card. */
const RACE = 0.04;
const SLOWER = 0.03;
/** Where the price stands on the button. */
const BESIDE_INGOT = 18;
/** Seconds in which the card that was won blinks. */
const BLINK = 0.9;
/** At midnight the cards leave to the left and come back from the right, the last one first. */
const LEAVING = { seconds: 0.25, after: 0.05, way: 700, angle: 45 };

/** The day's board of ten cards. A light runs round and stops on what has been drawn already. */
export class UITreasury extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_content!: Node;
  m_itemPrefab!: Prefab<UITreasuryItem>;
  /** Where the cards lie, clockwise. */
  m_points: readonly { x: number; y: number }[] = [];
  m_drawBtn!: Button;
  m_startLabel!: Label;
  m_priceLabel!: Label;
  m_videoSign!: Node;
  /** Says that the number beside it is a price. */
  m_ingot!: Node;
  m_btnCdNode!: Node;
  m_cdLabel!: Label;
  m_RichText!: RichText;
  m_refreshTimeLabel!: Label;
  m_getTimeLabel!: Label;
  /** Half of the bulbs shine at a time. */
  m_bulbs: { even: Node; odd: Node } | undefined;

  private readonly cards: UITreasuryItem[] = [];

  private get board() {
    return GameDataManager.Instance.TreasuryData;
  }

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.OnClickMask(() => this.OnClickCloseBtn());
    this.m_drawBtn.onClick(this.OnClickDraw, this);
    this.m_RichText.text = t('treasury.richText');
    const events = EventDispacher.Instance;
    events.Register(GEvent.UpdateTreasury, this.turnPage, this);
    events.Register(GEvent.UpdateTreasuryCD, this.UpdateUI, this);
    this.schedule(() => this.swapBulbs(), 0.5);
  }

  override onDestroy(): void {
    // The board may turn its page from here on.
    this.board.isDrawing = false;
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.RefreshItem();
  }

  /** Lays out the cards of the day. */
  RefreshItem(): void {
    if (this.board.isDrawing) return;
    this.board.GetTreasuryList().forEach((slot, place) => {
      if (!this.cards[place]) {
        const card = this.m_itemPrefab.make();
        card.node.position = this.m_points[place] ?? { x: 0, y: 0 };
        this.m_content.addChild(card.node);
        this.cards.push(card);
      }
      this.cards[place].Init(slot);
    });
    this.UpdateUI();
  }

  private turnPage(): void {
    if (this.board.isDrawing) return;
    this.cards.forEach((card, place) => {
      const { x, y } = this.m_points[place] ?? { x: 0, y: 0 };
      const { seconds, after, way, angle } = LEAVING;
      const comeBack = () => {
        const slot = this.board.GetTreasuryList()[place];
        if (slot) card.Init(slot);
        card.node.x = x + way;
      };
      card.node.stopActions();
      run(
        card.node,
        sequence(
          wait(after * (this.cards.length - place)),
          together(moveTo(seconds, x - way, y), rotateTo(seconds, angle)),
          call(comeBack),
          together(moveTo(seconds, x, y), rotateTo(seconds, 0)),
        ),
      );
    });
    this.UpdateUI();
  }

  override UpdateUI(): void {
    this.m_refreshTimeLabel.text = TimeUtils.SecToTimeFormat(this.board.UpdateTimer, true);
    if (this.board.isDrawing) return;
    const { kind, price } = nextDraw();
    const rest = this.board.GetcdTime();
    const left = this.cards.length - this.board.GetDrawTime();
    this.m_getTimeLabel.text = `${left}/${this.cards.length}`;
    const hasWay = kind !== DrawKind.None && (kind !== DrawKind.Video || hasVideos());
    const canDraw = hasWay && rest <= 0;
    this.m_drawBtn.node.active = canDraw;
    this.m_btnCdNode.active = !canDraw;
    this.m_RichText.node.active = rest > 0;
    this.m_cdLabel.text = !hasWay ? t('treasury.tomorrowCome') : TimeUtils.SecToTimeFormat(rest);
    // The sign speaks for itself, in every language.
    const isVideo = kind === DrawKind.Video && videoSign() !== '';
    this.m_videoSign.active = isVideo;
    this.m_startLabel.text = t('treasury.start');
    const isPaid = kind === DrawKind.Yuanbao;
    this.m_ingot.active = isPaid;
    this.m_priceLabel.node.x = isPaid ? BESIDE_INGOT : 0;
    this.m_priceLabel.text = isPaid ? String(price) : isVideo ? '' : t('limitGift.freeGet');
  }

  OnClickDraw(): void {
    if (ADManager.Instance.IsWatchAd || this.board.isDrawing) return;
    this.PlayClickAudio();
    const { kind, price } = nextDraw();
    if (kind === DrawKind.Video) {
      const onClose = (isWatched: boolean) => {
        if (isWatched) this.draw(true);
      };
      ADManager.Instance.ShowVideo(AdType.Treasury, null, onClose, () => {});
      return;
    }
    if (kind === DrawKind.Yuanbao && !canPay({ kind: ItemGoodsType.yuanbao, amount: price })) {
      UIManager.Instance.ShowTips(t('common.yuanbaoNotEnough'));
      return;
    }
    if (kind === DrawKind.Yuanbao) {
      DataStatisticsManager.Instance.AfEvent('元宝消耗点', 'act_cost_draw', String(price));
    }
    this.draw();
  }

  /** The card is won at once; the light only finds it. */
  private draw(hasWatched = false): void {
    // A closed window has nothing to show, but a watched video still pays its card.
    if (this.isValid) this.board.isDrawing = true;
    const won = drawCard(hasWatched);
    if (!this.isValid) return;
    if (!won) {
      this.board.isDrawing = false;
      this.UpdateUI();
      return;
    }
    this.m_drawBtn.node.active = false;
    const open = this.board
      .GetTreasuryList()
      .filter(({ isDraw, index }) => !isDraw || index === won.index)
      .map(({ index }) => index);
    const steps = open.length > 1 ? LAPS * open.length + open.indexOf(won.index) : 0;
    this.light(open, 0, steps, won);
  }

  private light(open: readonly number[], step: number, last: number, won: TreasurySlot): void {
    for (const card of this.cards) card.SetLight(false);
    const card = this.cards[open[step % open.length]];
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Shop_Turntable_Step);
    if (step >= last) {
      card?.Blink();
      this.scheduleOnce(() => this.finish(won), BLINK);
      return;
    }
    card?.SetLight(true);
    const slow = Math.max(step + 1 - LAPS * open.length, 0);
    this.scheduleOnce(() => this.light(open, step + 1, last, won), RACE + SLOWER * slow);
  }

  private finish(won: TreasurySlot): void {
    const card = this.cards[won.index];
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Shop_Turntable);
    card.SetLight(false);
    card.SetIconGray(true);
    const present = presentOf(won.rewardId, won.num);
    if (present) flyGoods(card.node, present);
    UIManager.Instance.ShowTips(t('sign.signReward', wordsOf(won)));
    this.board.isDrawing = false;
    this.UpdateUI();
  }

  /** The window stays open while the light runs. */
  OnClickCloseBtn(): void {
    if (!ADManager.Instance.IsWatchAd && !this.board.isDrawing) this.OnClickClose();
  }

  private swapBulbs(): void {
    if (!this.m_bulbs) return;
    const { even, odd } = this.m_bulbs;
    [even.opacity, odd.opacity] = even.opacity > odd.opacity ? [0, 255] : [255, 0];
  }
}
