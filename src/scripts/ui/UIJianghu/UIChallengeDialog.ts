/*
 * Shows the gates of the secret realm and leads on to its rules and its shop. Each showing first
 * lets the challenge data deal with a new day and then draws the gates; a day that begins later
 * draws them again through an event. The way to the shop removes this dialog, so it hands the shop
 * a callback for coming back.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { challengeOf, discover } from '@game/deeds/gauntlet';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { ChallengeType } from '@game/rules/FightUtils';
import { UIBase } from '../common/UIBase';
import type { UIChallengeItem } from './UIChallengeItem';

/** The three gates of the secret realm, and the way to its shop. */
export class UIChallengeDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_helpBtn!: Button;
  m_challengeShopBtn!: ActionButton;
  readonly m_items: UIChallengeItem[] = [];

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_helpBtn.onClick(this.OnClickHelpBtn, this);
    this.m_challengeShopBtn.onClick(this.OnClickShopBtn, this);
    EventDispacher.Instance.Register(GEvent.NewDay, this.showGates, this);
  }

  override Show(): void {
    super.Show();
    // Has to come before the gates are drawn, so that they don't show the state of the day before.
    GameDataManager.Instance.ChallengeData.OnNewDay();
    discover(challengeOf(ChallengeType.Internal));
    this.showGates();
  }

  private showGates(): void {
    // Each gate works out afresh whether it is open, so this can be repeated at will.
    for (const item of this.m_items) item.Init();
  }

  OnClickHelpBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIChallengeRuleDialog);
  }

  OnClickShopBtn(): void {
    this.PlayClickAudio();
    // The shop runs this after its own closing, since this dialog is gone by then.
    const closeCB = () => void UIManager.Instance.ShowWindow(WindowID.UIChallengeDialog);
    UIManager.Instance.ShowWindow(WindowID.UIChallengeShopDialog, { closeCB });
    DataStatisticsManager.Instance.OpenChallengeDialog('4');
    this.RemoveSelf();
  }
}
