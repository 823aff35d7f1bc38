/*
 * Lets the player put together a team for one expedition and sends it off. The chosen IDs live in
 * m_team alone: taps on rows and the quick selection replace that array and then call UpdateUI,
 * which brings the gains, the time, the meeting place and the rows in line with it. The quality
 * filter only decides what is listed and leaves the team as it is. Show must set the expedition
 * first, since the number of places and the time depend on it.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { HeroQuality, HeroSearchAttribute } from '@content/kinds/heroes';
import type { Button, Label, Prefab, ScrollView } from '@engine';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { placesAt, scouts, sendTeam, talentsOf, timeFor } from '@game/deeds/exploring';
import { UIManager } from '@game/Managers/UIManager';
import { ListView } from '../common/ListView';
import { UIBase } from '../common/UIBase';
import { MeetingPlace } from './MeetingPlace';
import type { ScoutOfList, UIDispatchExploerItem } from './UIDispatchExploerItem';
import { welcomeNext } from './welcomeBack';

/** By which quality the list can be narrowed. */
export const FILTERS = [HeroQuality.None, HeroQuality.Rare, HeroQuality.Epic, HeroQuality.Legend];
/**
 * None means no filter here and so reads as "All"; the others build their key from the enum's
 * name, as Epic gives hero.Epic.
 */
export const filterName = (quality: HeroQuality): string =>
  t(quality === HeroQuality.None ? 'hero.All' : `hero.${HeroQuality[quality]}`);

export interface DispatchData {
  exploreID: string;
  /** Those who are just back from there, and may go again. */
  team?: readonly string[];
}

/** Here the player chooses the team for an expedition. Chosen heroes run up to the mouth of the cave. */
export class UIDispatchExploerDialog extends UIBase<DispatchData> {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  readonly m_meeting = new MeetingPlace();
  m_scrollView!: ScrollView;
  m_exploerItemPrefab!: Prefab<UIDispatchExploerItem>;

  m_selectTypeBtn!: Button;
  m_selectNameLabel!: Label;
  /** The other filters; a touch beside them puts them away. */
  m_selectNode!: Button;
  /**
   * In the same order as FILTERS, for the index alone links a button to its quality.
   */
  readonly m_filters: Button[] = [];

  m_exploerNumLabel!: Label;
  m_timeLabel!: Label;
  m_silverCoinIncomeLabel!: Amount;
  m_heroFragmentsLabel!: Amount;
  m_yuanbaoIncomeLabel!: Amount;
  m_tokenIncomeLabel!: Amount;

  m_oneKeySelectBtn!: ActionButton;
  m_confirmDispatchBtn!: ActionButton;

  private readonly m_listView = new ListView<ScoutOfList, UIDispatchExploerItem>();
  private m_exploreID = '';
  private m_selectTarget = HeroQuality.None;
  /** In the order in which they were chosen. */
  private m_team: string[] = [];

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_selectTypeBtn.onClick(this.OnClickSelectTypeBtn, this);
    this.m_selectNode.onClick(this.OnClickSelectClose, this);
    this.m_filters.forEach((button, index) => {
      button.onClick(() => {
        this.PlayClickAudio();
        this.Filter(FILTERS[index]);
      });
    });
    this.m_oneKeySelectBtn.onClick(this.OnClickOnekeySelectBtn, this);
    this.m_confirmDispatchBtn.onClick(this.OnClickConfirmDispatchBtn, this);
    this.m_listView.InitData({ scrollview: this.m_scrollView, item_tpl: this.m_exploerItemPrefab, gap_y: 8 });
  }

  override Show(data?: DispatchData): void {
    super.Show(data);
    if (!data) return;
    this.m_exploreID = data.exploreID;
    this.m_meeting.Open(placesAt(data.exploreID));
    this.m_team = [...(data.team ?? [])];
    // Comes before the team is filled, which draws on the filtered list: a filter left from before
    // would narrow the choice.
    this.Filter(HeroQuality.None);
    // Most players send the best free heroes: so these are chosen from the start.
    this.fillTeam();
  }

  private get listed(): ReturnType<typeof scouts> {
    return scouts(this.m_selectTarget);
  }

  /** Filters the list. Heroes of the team stay in it, also when the list no longer shows them. */
  Filter(quality: HeroQuality): void {
    this.m_selectTarget = quality;
    this.m_selectNode.node.active = false;
    this.m_selectNameLabel.text = filterName(quality);
    this.m_listView.set_data(
      this.listed.map((scout) => ({
        ...scout,
        // Both functions look at m_team when they are called, so after a change of the team the
        // rows need only a reload and no new data.
        isChosen: () => this.m_team.includes(scout.heroID),
        choose: () => this.Choose(scout.heroID),
      })),
    );
    this.ShowCount();
  }

  private Choose(heroID: string): void {
    const places = placesAt(this.m_exploreID);
    // A hero already chosen is taken out, even when the team is full. With 2 places and the team
    // A, B, a tap on C only brings the tip; after a tap on A, C fits in and the team is B, C.
    if (this.m_team.includes(heroID)) this.m_team = this.m_team.filter((id) => id !== heroID);
    else if (this.m_team.length < places) this.m_team = [...this.m_team, heroID];
    else UIManager.Instance.ShowTips(t('jianghu.exceedExploreNum', { num: places }));
    this.UpdateUI();
  }

  /**
   * Has to follow each change of m_team, or the figures and check marks would still show the
   * former team.
   */
  override UpdateUI(): void {
    const talents = talentsOf(this.m_team);
    const gain = (label: Amount, kind: HeroSearchAttribute, most = Number.POSITIVE_INFINITY) => {
      // Only the text is capped, not the talent: 130 with a cap of 100 reads +100%. A talent of 0
      // reads +0% and is dimmed.
      label.text = `+${Math.min(talents[kind], most)}%`;
      label.node.opacity = talents[kind] ? 255 : 130;
    };
    gain(this.m_silverCoinIncomeLabel, HeroSearchAttribute.SilverCoin);
    // Shown as 100% at most; what a team has beyond that still brings more shards.
    gain(this.m_heroFragmentsLabel, HeroSearchAttribute.HeroFragmentObb, 100);
    gain(this.m_yuanbaoIncomeLabel, HeroSearchAttribute.Yuanbao);
    gain(this.m_tokenIncomeLabel, HeroSearchAttribute.Token);
    this.m_timeLabel.text = TimeUtils.SecToTimeFormat(timeFor(this.m_exploreID, this.m_team), true);
    this.m_confirmDispatchBtn.kind = this.m_team.length ? 'main' : 'off';
    this.m_meeting.Gather(this.m_team);
    this.m_listView.reload_allItems();
    this.ShowCount();
  }

  private ShowCount(): void {
    // The second number counts the heroes listed under the filter, not the places of the team. The
    // first counts the whole team, including those the filter hides.
    this.m_exploerNumLabel.text = `${t('Extra.selected').trimEnd()} ${this.m_team.length}/${this.listed.length}`;
  }

  OnClickSelectTypeBtn(): void {
    this.PlayClickAudio();
    this.m_selectNode.node.active = true;
    // Stacks the filters downwards from the button and leaves out the current one, which takes up
    // no room. With the button at 200, heights of 40 and the second filter current, the others
    // stand at 160, 120 and 80.
    let y = this.m_selectTypeBtn.node.y;
    for (const [index, { node }] of this.m_filters.entries()) {
      node.active = FILTERS[index] !== this.m_selectTarget;
      if (node.active) y -= node.height;
      node.y = y;
    }
  }

  OnClickSelectClose(): void {
    this.m_selectNode.node.active = false;
  }

  /** Fills the team with the best heroes of the list. */
  OnClickOnekeySelectBtn(): void {
    this.PlayClickAudio();
    this.fillTeam();
  }

  private fillTeam(): void {
    // Those already chosen keep their places, and only the rest are filled, from the front of the
    // list. With 5 places and 2 chosen, the first 3 free heroes join; with a full team the slice
    // is empty and nobody does.
    const free = this.listed.filter(({ heroID, isAway }) => !isAway && !this.m_team.includes(heroID));
    const places = placesAt(this.m_exploreID) - this.m_team.length;
    this.m_team = [...this.m_team, ...free.slice(0, places).map(({ heroID }) => heroID)];
    this.UpdateUI();
  }

  OnClickConfirmDispatchBtn(): void {
    this.PlayClickAudio();
    if (!this.m_team.length) {
      UIManager.Instance.ShowTips(t('jianghu.noExploer'));
      return;
    }
    // Switched off before the team is sent, so that a second tap while the dialog closes can't
    // send it again.
    this.m_confirmDispatchBtn.interactable = false;
    sendTeam(this.m_exploreID, this.m_team);
    this.RemoveSelf();
    // Only a dialog opened with a team that had just come back goes on to welcomeNext; any other
    // dispatch ends here.
    if (this.ShowData?.team) welcomeNext(this.m_confirmDispatchBtn.node);
  }
}
