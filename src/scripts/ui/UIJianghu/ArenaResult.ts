/*
 * Holds what the arena's result dialogs share, while a subclass chooses the prizes and hands them
 * to showPrizes. Showing the dialog also posts the score. The button and a tap on the mask take
 * the same way out, through OnClickConfirm, so neither can skip a step of it.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { UIMainBtnType } from '@content/kinds/story';
import type { Label } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import type { Prize } from '@game/deeds/prizes';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { showGoods } from '../common/goodsLooks';
import { UIBase } from '../common/UIBase';
import type { ResultPeople } from '../UIFight/ResultPeople';
import type { ArenaStanding } from './ArenaStanding';

/** How a challenge in the arena ended. The way on leads back to the other rivals. */
export abstract class ArenaResult<Data> extends UIBase<Data> {
  override UIType = UIType.Dialog;

  m_people!: ResultPeople;
  m_ribbonLabel!: Label;
  m_standing!: ArenaStanding;
  readonly m_items: GoodsTile[] = [];
  m_confirmBtn!: ActionButton;

  override onLoad(): void {
    this.m_confirmBtn.onClick(this.OnClickConfirm, this);
    this.OnClickMask(() => this.OnClickConfirm());
  }

  override Show(data: Data): void {
    super.Show(data);
    LevelManager.Instance.PostUploadScoreMessage();
  }

  /**
   * The tiles set the limit. With three tiles and two prizes the third tile is hidden, and prizes
   * beyond the last tile aren't shown.
   */
  protected showPrizes(prizes: readonly Prize[]): void {
    this.m_items.forEach((tile, index) => {
      const prize = prizes[index];
      tile.node.active = prize !== undefined;
      if (prize) showGoods(tile, prize.id, `+${StringUtils.NumberFormatter(prize.amount)}`);
    });
  }

  OnClickConfirm(): void {
    this.PlayClickAudio();
    EventDispacher.Instance.Dispach(GEvent.Guide_FightResult);
    // The arena dialog opens in the callback and not right after the call, so it waits until
    // EnterMain calls back.
    GameManager.Instance.EnterMain(UIMainBtnType.JiangHu, () => UIManager.Instance.ShowWindow(WindowID.UIArenaDialog));
  }
}
