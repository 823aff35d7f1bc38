/*
 * Builds a panel for each row of the FirstRecharge sheet and takes one button through three
 * states: go and buy, fetch the present, everything fetched. The state isn't kept here but read
 * afresh from the FirstCharge record, both when the button is drawn and when it is tapped. onLoad
 * makes the panels, and UpdateUI passes each redraw on to them, after Show as well as after
 * UpdateFirstRecRedPoint.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { Button, Layout, Prefab, Puppet } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { claimFirstCharge } from '@game/deeds/claims';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods } from '../common/flyGoods';
import { UIBase } from '../common/UIBase';
import { GoToRecharge } from '../common/windowShortcuts';
import type { UIFirstRecGiftItem } from './UIFirstRecGiftItem';

/** The presents that follow the first purchase of yuanbao, one on each of three days. */
export class UIFirstRecGiftDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  /** Leads to the shop, then fetches the present of the day. */
  m_button!: ActionButton;
  m_itemContainer!: Layout;
  m_itemPrefab!: Prefab<UIFirstRecGiftItem>;
  /** The hero among the presents sits in the box and plays. */
  m_hero!: Puppet;

  private days: UIFirstRecGiftItem[] = [];

  private get record() {
    return GameDataManager.Instance.GetDataByType(SaveDataType.FirstCharge);
  }

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_button.onClick(this.OnClickButton, this);
    EventDispacher.Instance.Register(GEvent.UpdateFirstRecRedPoint, () => this.UpdateUI(), this);
    // A missing sheet counts as one without rows, so the dialog still loads, with no panels.
    const rows = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.FirstRecharge) ?? {});
    // Object.entries lists whole-number keys in ascending order. The index becomes the day counted
    // from 0, which the panel later compares with SubReceive.
    this.days = rows.map(([id], index) => {
      const day = this.m_itemPrefab.make();
      this.m_itemContainer.node.addChild(day.node);
      day.Init(id, index);
      return day;
    });
    this.m_itemContainer.layoutNow();
    // Only the first reward of each row is searched, and the first hero found supplies the puppet.
    const guest = rows.find(([, row]) => row.Reward1Type === ItemGoodsType.Hero)?.[1].Reward1ID;
    const hero = guest && ConfigManager.Instance.GetConfigByType(ConfigType.Hero, guest);
    if (hero) this.m_hero.path = `Actors/${hero.Model}`;
    DataStatisticsManager.Instance.AfEvent('首充', 'act_topup_reward_open');
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { IsRecharge, IsReceive } = this.record;
    this.m_button.kind = IsRecharge ? 'claim' : 'buy';
    // Without a purchase the text is the one for recharging, whatever IsReceive says.
    this.m_button.text = t(!IsRecharge ? 'Extra.recharge' : IsReceive ? 'limitGift.received' : 'Extra.get');
    this.m_button.poor = IsRecharge && IsReceive;
    for (const day of this.days) day.UpdateUI();
  }

  OnClickButton(): void {
    this.PlayClickAudio();
    const { IsRecharge, IsReceive, SubReceive } = this.record;
    if (!IsRecharge) {
      // Nothing can be claimed before a purchase: an app build leads on to the recharge, any other
      // just closes the dialog.
      if (AppUtils.isAppBuild()) GoToRecharge();
      else this.RemoveSelf();
      return;
    }
    if (IsReceive) {
      UIManager.Instance.ShowTips(t('shop.receiveFinish'));
      return;
    }
    const goods = claimFirstCharge();
    if (!goods) return;
    flyGoods(this.m_button.node, ...goods);
    // SubReceive was taken out of the record before the claim, so a change made by the claim
    // doesn't shift the number: 0 is reported as day1.
    DataStatisticsManager.Instance.AfEvent('首充', `act_topup_reward_day${SubReceive + 1}`, '', false, true);
  }
}
