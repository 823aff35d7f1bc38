/*
 * Lets the player choose how many heroes to call with one kind of shard, then makes the calls.
 * Show works out the upper limit and starts with it chosen. The buttons that alter the number go
 * through choose, which keeps it within the limit and redraws all that depends on it. Using the
 * shards either opens the reward window and removes this dialog, or shows a tip and leaves it
 * open.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label, ProgressBar } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { callHeroes, callsLeft, helpingShards, MOST_CALLS, shardsForOne } from '@game/deeds/recruits';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import type { UIBackpackItem } from '../UIBackpack/UIBackpackItem';
import { HeroUtils } from './HeroUtils';

const LEAP = 5;

/** Puts the shards of heroes together. The player says how many heroes he calls. */
export class UIFragmentsInfoDialog extends PopDialog<{ ItemID: string | number }> {
  m_item!: UIBackpackItem;
  m_nameLabel!: Label;
  m_qualityLabel!: Label;
  m_desLabel!: Label;
  m_progress!: ProgressBar;
  m_progressLabel!: Label;
  m_addBtn!: Button;
  m_reduceBtn!: Button;
  m_minBtn!: ActionButton;
  m_maxBtn!: ActionButton;
  m_useBtn!: ActionButton;

  private m_ItemID: string | number = '';
  private m_MaxExchangeTimes = 0;
  private m_ExchangeTimes = 0;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_addBtn.onClick(this.OnClickAddBtn, this);
    this.m_reduceBtn.onClick(() => this.choose(this.m_ExchangeTimes - 1));
    // Goes back by five rather than straight to the lowest number; choose stops it at zero, so
    // from 3 it lands on 0.
    this.m_minBtn.onClick(() => this.choose(this.m_ExchangeTimes - LEAP));
    this.m_maxBtn.onClick(() => this.choose(this.m_MaxExchangeTimes));
    this.m_useBtn.onClick(this.OnClickUseBtn, this);
  }

  override Show(data?: { ItemID: string | number }): void {
    if (data) {
      this.m_ItemID = data.ItemID;
      // The item and the limit must be set before choose runs below, since it reads both.
      this.m_MaxExchangeTimes = callsLeft(data.ItemID);
      const config = ConfigManager.Instance;
      const quality = config.GetConfigByType(ConfigType.Item, data.ItemID)?.Quality ?? 0;
      this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Item, data.ItemID, 'Name');
      this.m_qualityLabel.text = HeroUtils.GetQualityNameByType(quality) ?? '';
      this.choose(this.m_MaxExchangeTimes);
    }
    super.Show(data);
  }

  private choose(times: number): void {
    const most = this.m_MaxExchangeTimes;
    // Keeps the number between 0 and the limit, so callers may pass any step: with a limit of 12,
    // a wish for 13 becomes 12 and one for -1 becomes 0.
    this.m_ExchangeTimes = Math.min(Math.max(times, 0), most);
    // A limit of 0 would mean dividing by zero; the bar is empty instead, the label turns red and
    // the button is off.
    this.m_progress.progress = most ? this.m_ExchangeTimes / most : 0;
    this.m_progressLabel.text = `${this.m_ExchangeTimes}/${most}`;
    this.m_progressLabel.color = most ? '#fffdf5' : '#ff7a66';
    this.m_useBtn.kind = this.m_ExchangeTimes ? 'main' : 'off';
    this.m_item.Init({ ItemID: this.m_ItemID, showCost: this.m_ExchangeTimes });
    this.m_desLabel.text = this.describe();
  }

  /** What a call costs; when it takes other shards too, which ones. */
  private describe(): string {
    const textOf = (id: string | number, column: 'Name' | 'Describle') =>
      ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, id, column);
    // The answer depends on the chosen number, so the text is written anew at each choice. When
    // other shards help, their amount and name replace the usual price and description.
    const help = helpingShards(this.m_ItemID, this.m_ExchangeTimes);
    if (help) return t('hero.helpingShards', { num: help.amount, name: textOf(help.id, 'Name') });
    return t('hero.cost', { num: shardsForOne(this.m_ItemID) }) + textOf(this.m_ItemID, 'Describle');
  }

  OnClickAddBtn(): void {
    // The tip belongs to the general cap MOST_CALLS. If the player's own limit is lower, choose
    // simply holds the number there: at 3 of 3 another press leaves 3.
    if (this.m_ExchangeTimes >= MOST_CALLS) UIManager.Instance.ShowTips(t('hero.maxAddTimes', { num: MOST_CALLS }));
    else this.choose(this.m_ExchangeTimes + 1);
  }

  OnClickUseBtn(): void {
    const heroes = callHeroes(this.m_ItemID, this.m_ExchangeTimes);
    // An empty list means that nobody was called; the dialog stays open with the chosen number
    // unchanged.
    if (!heroes.length) {
      UIManager.Instance.ShowTips(t('hero.notEnoughFragments'));
      return;
    }
    UIManager.Instance.ShowWindow(WindowID.UIFragmentsRewardDialog, heroes);
    this.RemoveSelf();
  }
}
