import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ChessType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import {
  type Button,
  call,
  clock,
  jumpTo,
  type Label,
  type Node,
  type Puppet,
  rotateTo,
  run,
  type Sprite,
  sequence,
  wait,
} from '@engine';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { cellAfter, type Landing, lookAtBoard, takeDice, throwDice } from '@game/deeds/chess';
import { EffectType } from '@game/effects/EffectType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods } from '../common/flyGoods';
import { UIBase } from '../common/UIBase';
import type { UIJumpingChessItem } from './UIJumpingChessItem';

/** The pointer swings so far to both sides, and so fast: in degrees, and in degrees a second. */
const SWING = 115;
const PACE = 100;
/** How high the piece jumps. */
const LEAP = 46;
/** How far the piece's feet stand below the middle of a stake's top. */
const FEET = 10;
/** Seconds before the same place shows another video. */
const VIDEO_REST = 60;

/** Stakes in a pond, once round. The player's piece hops from one to the next and takes what it finds there. */
export class UIJumpingChessDialog extends UIBase {
  override UIType = UIType.Normal;

  m_closeBtn!: Button;
  m_infoBtn!: Button;
  /** The stakes by their cells, the first one at 0. */
  readonly m_cells: UIJumpingChessItem[] = [];
  m_piece!: Node;
  /** Where coins burst from under its feet. */
  m_coins!: Node;
  m_angler!: Puppet;
  m_pointer!: Node;
  m_diceBtn!: Button;
  /** What lies in the middle of the dial: a die, or a video that brings more. */
  m_dice!: Node;
  m_video!: Node;
  m_diceLabel!: Label;
  m_hintLabel!: Label;
  m_videoBtn!: ActionButton;
  m_videosLabel!: Label;
  m_waitLabel!: Label;
  /** The die that rolls over the water, and its face when it has come to rest. */
  m_rolling!: Puppet;
  m_face!: Sprite;

  private isMoving = false;
  private speed = -PACE;
  /** The cell on which the piece is seen. */
  private cell = 1;

  private get board() {
    return GameDataManager.Instance.JumpingChess;
  }

  override onLoad(): void {
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.m_infoBtn.onClick(this.OnClickInfoBtn, this);
    this.m_diceBtn.onClick(this.OnClickDiceBtn, this);
    this.m_videoBtn.onClick(this.OnClickDiceBtn, this);
    if (GameDataManager.Instance.ShopData.IsActiveMonthCard(MonthCard.WithoutVideos)) {
      ADManager.Instance.WatchADLastTimeList[AdType.GetJumpDice] = 0;
    }
    this.schedule(() => this.UpdateUI(), 1);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    UIManager.Instance.HideWindow(WindowID.UIBottomBar);
    if (this.isMoving) return;
    lookAtBoard().forEach((reward, place) => void this.m_cells[place].Init(reward));
    this.stand(this.board.LastIndex);
    this.m_videoBtn.text = t('Extra.buyChess');
    this.setNodeActive();
  }

  /** However the window goes, the pages can be reached again. */
  override OnClose(): void {
    this.setMoving(false);
    UIManager.Instance.FindWindow(WindowID.UIBottomBar)?.SetActive(true);
  }

  override OnUpdate(seconds: number): void {
    if (this.isMoving || this.board.FreeTime <= 0) return;
    const angle = this.m_pointer.angle + this.speed * seconds;
    if (Math.abs(angle) >= SWING) this.speed = -Math.sign(angle) * PACE;
    this.m_pointer.angle = Math.min(Math.max(angle, -SWING), SWING);
  }

  /** Each second: midnight brings dice, and rests end. */
  override UpdateUI(): void {
    const { FreeTime } = this.board;
    const isOld = this.m_diceLabel.text !== (FreeTime > 0 ? `x${FreeTime}` : '');
    if (isOld && !this.isMoving) this.setNodeActive();
    else this.UpdateWait();
  }

  /** Shows whether there are dice, or a video that brings some. `hidden` ones have not been reached yet. */
  setNodeActive(hidden = 0): void {
    const dice = this.board.FreeTime - hidden;
    const hasDice = dice > 0 || this.isMoving;
    this.m_diceLabel.text = hasDice ? `x${dice}` : '';
    this.m_dice.active = hasDice || !hasVideos();
    this.m_hintLabel.node.active = hasDice;
    this.m_video.active = this.m_videoBtn.node.active = !hasDice && hasVideos();
    this.m_videosLabel.node.active = !hasDice;
    this.m_videosLabel.text = hasVideos()
      ? t('jianghu.remainTimes', { num: this.board.ADTime })
      : t('treasury.tomorrowCome');
    this.m_videoBtn.kind = this.board.ADTime > 0 ? 'video' : 'off';
    if (!hasDice) run(this.m_pointer, rotateTo(0.3, 0));
    this.UpdateWait();
  }

  /** How long the next video can't be had yet. */
  UpdateWait(): void {
    const last = ADManager.Instance.WatchADLastTimeList[AdType.GetJumpDice] ?? 0;
    const rest = VIDEO_REST - Math.ceil((clock.now() - last) / 1000);
    this.m_waitLabel.node.active = this.m_videoBtn.node.active && rest > 0 && rest <= VIDEO_REST;
    this.m_waitLabel.text = TimeUtils.SecToTimeFormat(rest, true);
  }

  OnClickDiceBtn(): void {
    if (ADManager.Instance.IsWatchAd || this.isMoving) return;
    this.PlayClickAudio();
    this.setMoving(true);
    const thrown = throwDice(this.m_pointer.angle);
    if (!thrown) {
      this.setMoving(false);
      this.askForDice();
      return;
    }
    const { number, landings } = thrown;
    this.setNodeActive(diceIn(landings));
    UIManager.Instance.ShowTips(t('jianghu.move1', { num: number }));
    this.m_rolling.node.active = true;
    this.m_rolling.onFinished = () => {
      this.m_rolling.node.active = false;
      this.m_face.picture = `JumpingChess:s${number}`;
      this.m_face.node.active = true;
      this.scheduleOnce(() => {
        this.m_face.node.active = false;
        this.follow(landings);
      }, 1);
    };
    this.m_rolling.play('animation');
  }

  private askForDice(): void {
    if (!hasVideos()) {
      UIManager.Instance.ShowTips(t('treasury.tomorrowCome'));
      return;
    }
    if (this.board.ADTime <= 0) {
      UIManager.Instance.ShowTips(t('ad.adLimit'));
      return;
    }
    const onClose = (isWatched: boolean) => {
      // A watched video pays its dice, also when the window is gone.
      if (isWatched) takeDice();
      if (!this.isValid) return;
      this.setNodeActive();
      if (isWatched) this.m_angler.play('attack');
    };
    ADManager.Instance.ShowVideo(AdType.GetJumpDice, null, onClose, () => {});
  }

  // The piece

  /** The prize is paid before the piece moves, but the purse shows it only when the piece has arrived. */
  private setMoving(isMoving: boolean): void {
    this.isMoving = isMoving;
    const purse = UIManager.Instance.FindWindow(WindowID.UITopBar);
    if (purse) purse.IsHeld = isMoving;
  }

  private stand(cell: number): void {
    this.m_cells[this.cell - 1].isTaken = false;
    this.cell = cell;
    this.m_cells[cell - 1].isTaken = true;
    const { x, y } = this.m_cells[cell - 1].node;
    this.m_piece.setPosition(x, y - FEET);
    this.m_piece.zIndex = this.m_cells[cell - 1].node.zIndex;
  }

  /** Hops from cell to cell to where the piece has come down, and on from there. */
  private follow([next, ...later]: readonly Landing[]): void {
    this.hop(next.steps, () => this.land(next, later));
  }

  private hop(steps: number, onDone: () => void): void {
    if (!steps) {
      onDone();
      return;
    }
    const way = Math.sign(steps);
    this.m_cells[this.cell - 1].isTaken = false;
    this.cell = cellAfter(this.cell, way);
    const stake = this.m_cells[this.cell - 1];
    const { x, y, zIndex } = stake.node;
    this.m_piece.zIndex = Math.max(this.m_piece.zIndex, zIndex);
    const arrive = () => {
      this.m_piece.zIndex = zIndex;
      stake.isTaken = true;
      stake.Dip();
      AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Shop_Turntable_Step);
    };
    const goOn = () => this.hop(steps - way, onDone);
    run(this.m_piece, sequence(jumpTo(0.3, x, y - FEET, LEAP), call(arrive), wait(0.1), call(goOn)));
  }

  /** The piece has come down. What it found is the player's already. */
  private land({ found, next, prize }: Landing, later: readonly Landing[]): void {
    this.m_cells[this.cell - 1].Init(next);
    if (found.Type === ChessType.Step && later.length) {
      this.m_angler.play(Number(found.itemNum) > 0 ? 'attack' : 'win');
      this.scheduleOnce(() => this.goFurther(later), 0.5);
      return;
    }
    this.setMoving(false);
    this.setNodeActive();
    if (found.Type === ChessType.Normal && prize) {
      this.m_coins.setPosition(this.m_piece.x, this.m_piece.y);
      EffectManager.Instance.CreateEffectAndDestroy(EffectType.CoinBoom, this.m_coins, { x: 0, y: 0 });
      AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_Coin);
      const coins = StringUtils.NumberFormatter(prize.amount);
      UIManager.Instance.ShowTips(t('jianghu.recieveCoins', { coins }));
    } else if (prize) {
      const fly = () => {
        const dialog = UIManager.Instance.FindWindow(WindowID.UIRewardDialog);
        if (dialog) flyGoods(dialog.ReceiveBtn, prize);
      };
      this.showReward(prize.id!, prize.amount.toString(), fly);
    } else if (found.Type === ChessType.Dice) this.showReward(found.itemID, found.itemNum);
  }

  private goFurther(later: readonly Landing[]): void {
    const { steps } = later[0];
    const text = steps > 0 ? t('jianghu.move1', { num: steps }) : t('jianghu.move2', { num: -steps });
    UIManager.Instance.ShowTips(text);
    this.follow(later);
  }

  private showReward(itemID: string | number, num: string, receiveCb?: () => void): void {
    const data = { rewardData: [{ itemID, num }], title: t('reward.rewardItem'), receiveCb, isBrief: true };
    UIManager.Instance.ShowWindow(WindowID.UIRewardDialog, data);
  }

  OnClickInfoBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIChessExplainDialog);
  }

  OnClickCloseBtn(): void {
    if (ADManager.Instance.IsWatchAd) return;
    if (this.isMoving) UIManager.Instance.ShowTips(t('jianghu.cantLeave'));
    else this.OnClickClose();
  }
}

/** Dice that the piece finds on its way. */
const diceIn = (landings: readonly Landing[]): number =>
  landings.reduce((sum, { found }) => sum + (found.Type === ChessType.Dice ? Number(found.itemNum) : 0), 0);
