/*
 * Shows the exploration sites as a scrolling list, with a count of teams above it. Show turns the
 * site IDs into list data and hands them to the ListView, whose UIExploreItem rows draw themselves
 * and follow their own events. The dialog itself only keeps the count up to date.
 */
import type { Button, Label, Prefab, ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { sites, stateOf } from '@game/deeds/exploring';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { ListView } from '../common/ListView';
import { UIBase } from '../common/UIBase';
import { type SiteOfHill, UIExploreItem } from './UIExploreItem';

/** The hill of the old tombs, cut open: each site is a chamber, where the team that explores it can be seen. */
export class UIExploreDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_scrollView!: ScrollView;
  m_itemPrefab!: Prefab<UIExploreItem>;
  m_duilieLabel!: Label;

  private readonly m_listView = new ListView<SiteOfHill, UIExploreItem>();

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_listView.InitData({
      scrollview: this.m_scrollView,
      item_tpl: this.m_itemPrefab,
      padding_top: UIExploreItem.BelowTurf,
      padding_bottom: UIExploreItem.BelowTurf,
    });
    EventDispacher.Instance.Register(GEvent.UpdateExploreQueue, this.ShowTeams, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    const all = sites();
    this.m_listView.set_data(all.map((exploreID) => ({ exploreID })));
    // The list begins at the first team that is back.
    const back = all.findIndex((site) => stateOf(site) === ExploreItemState.Receive);
    // With none back the index is -1, and the first two places need no scrolling. A team at index
    // 4 scrolls to 3, which leaves one chamber before it.
    if (back > 1) this.m_listView.scroll_to(back - 1);
    // Sets the count at once, as the registered event speaks only when the queue changes.
    this.ShowTeams();
  }

  private ShowTeams(): void {
    const { CurrDuilieNum: num1, AllQueueNum: num2 } = GameDataManager.Instance.ExploreData;
    this.m_duilieLabel.text = t('jianghu.spareQueue2', { num1, num2 });
  }
}
