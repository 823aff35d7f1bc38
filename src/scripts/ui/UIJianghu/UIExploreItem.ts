/*
 * Draws one exploration site according to its state and passes the player's touches on to the
 * windows and deeds that belong to it. onSetData fills in what depends on the site alone, then
 * UpdateUI switches the parts that depend on the state. Two events keep the row current: the queue
 * event redraws it, while the countdown event mostly changes just the time. The row holds no
 * progress of its own; state, team and time are read afresh from the game data.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, Puppet, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import { WindowID } from '@game/Common/UIEnums';
import { stateOf } from '@game/deeds/exploring';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { doesWork } from '@game/rules/privileges';
import { showGoods } from '../common/goodsLooks';
import { ListViewItem } from '../common/ListViewItem';
import { figureOf, type HeroHead } from '../UIHero/HeroHead';
import { chamberOf, residentOf } from './siteLooks';
import { watchForHome } from './watchForHome';
import { welcomeBack } from './welcomeBack';

export interface SiteOfHill {
  exploreID: string;
}

/** A chamber of the hill: closed, inviting, with a team on its way, or with what a team has brought. */
export class UIExploreItem extends ListViewItem<SiteOfHill> {
  /** How far the turf hangs over the first chamber. */
  static readonly BelowTurf = 24;

  m_picture!: Sprite;
  m_titleLabel!: Label;
  m_lockNode!: Node;
  m_unlockLabel!: Label;
  /** The eyes in the dark of a locked chamber, by turns left and right. */
  m_eyes!: Node;

  m_exploreBtn!: ActionButton;
  m_resident!: Puppet;
  /** Whose shards may be found there; a touch tells more. */
  m_rewardIconContent!: Button;
  readonly m_rewardIcons: GoodsTile[] = [];
  m_showRewardBtn!: Button;

  m_exploringNode!: Node;
  m_timeNode!: Node;
  m_timeLabel!: Label;
  m_adBtn!: ActionButton;
  /** The first hero of the team, on the way. */
  m_walker!: Puppet;
  readonly m_heads: HeroHead[] = [];

  m_receiveNode!: Node;
  m_receiveBtn!: ActionButton;
  readonly m_happy: Puppet[] = [];

  /**
   * The state drawn last. The countdown compares it with the current one to learn whether the
   * whole row must be redrawn.
   */
  private m_state = ExploreItemState.None;

  override onLoad(): void {
    this.m_exploreBtn.onClick(this.OnClickExploreBtn, this);
    this.m_adBtn.onClick(this.OnClickADBtn, this);
    this.m_receiveBtn.onClick(this.OnClickReceiveBtn, this);
    this.m_rewardIconContent.onClick(() => this.OpenRewards());
    this.m_showRewardBtn.onClick(() => this.OpenRewards());
    this.m_receiveBtn.redPoint.active = true;
    const canHurry = doesWork(VIPItemType.ExploreADs);
    this.m_adBtn.node.active = canHurry;
    // Without the hurry button the time moves to the height of the explore button, so that no gap
    // is left. This is settled once, when the row loads.
    if (!canHurry) this.m_timeNode.y = this.m_exploreBtn.node.y;
    // The event passes its own name first and the site second, so the arrow hands on just the
    // site.
    EventDispacher.Instance.Register(GEvent.UpdateExploreCD, (_event, site) => this.OnEvent_Countdown(site), this);
    EventDispacher.Instance.Register(GEvent.UpdateExploreQueue, this.UpdateUI, this);
  }

  override onSetData(data: SiteOfHill, index: number): void {
    super.onSetData(data, index);
    const config = ConfigManager.Instance;
    const row = config.GetConfigByType(ConfigType.PVE4GuMuTanSuo, data.exploreID);
    this.m_picture.picture = chamberOf(data.exploreID);
    this.m_titleLabel.text = config.GetConfigNameByType(ConfigType.PVE4GuMuTanSuo, data.exploreID, 'Name');
    this.m_unlockLabel.text = t('jianghu.exploreUnlockLevel', { level: row?.UnlockLevel });
    // Even rows keep the scale 1 and odd rows get -1, which mirrors the eyes. It is set for both
    // cases because a row may be given data again with another index.
    this.m_eyes.setScale(index % 2 ? -1 : 1, 1);
    // The shard kinds stand in one text, parted by semicolons: "11;12" gives the first tile 11 and
    // the second 12. The empty count leaves the tiles without a number.
    const shards = String(row?.HeroRewardType).split(';');
    this.m_rewardIcons.forEach((icon, place) => {
      if (shards[place]) showGoods(icon, shards[place], '');
    });
    this.UpdateUI();
  }

  UpdateUI(): void {
    // The events are registered on load, so one may arrive before the row has been given its site.
    if (!this.data) return;
    const { exploreID } = this.data;
    this.m_state = stateOf(exploreID);
    // True when the current state is among those named; parts that are seen in two states, such as
    // the rewards, name both.
    const is = (...states: ExploreItemState[]) => states.includes(this.m_state);
    const { Lock, Unlock, Exploring, Receive } = ExploreItemState;
    this.m_lockNode.active = is(Lock);
    this.m_exploreBtn.node.active = this.m_resident.node.active = is(Unlock);
    this.m_rewardIconContent.node.active = this.m_showRewardBtn.node.active = is(Unlock, Exploring);
    this.m_exploringNode.active = is(Exploring);
    this.m_receiveNode.active = is(Receive);

    const { ExploreData } = GameDataManager.Instance;
    // The button still tells why nobody can go.
    this.m_exploreBtn.kind = ExploreData.SpareQueueNum ? 'main' : 'off';
    // The inhabitant is given his figure only while the site is open and no team is there, since
    // he is hidden in the other states.
    if (is(Unlock)) this.m_resident.path = residentOf(exploreID);
    const team = ExploreData.GetExploreHeroIDsByID(exploreID);
    if (is(Exploring)) {
      this.ShowTime();
      // An empty team leaves the walker's figure as it is, because there is no first hero to ask
      // for.
      if (team.length) this.m_walker.path = figureOf(team[0]);
      // Heads beyond the end of the team are shown with undefined: with three heroes the fourth
      // head gets no hero.
      for (const [place, head] of this.m_heads.entries()) head.Show(team[place]);
    }
    if (is(Receive)) {
      this.m_happy.forEach((hero, place) => {
        // The test asks whether the index exists in the team. For two heroes places 0 and 1 are
        // true and place 2 is false, so the third figure hides.
        hero.node.active = place in team;
        if (place in team) hero.path = figureOf(team[place]);
      });
    }
  }

  /**
   * Needs the row's data to be set; both callers have made sure of that. A site without an
   * expedition counts as 0 seconds left.
   */
  private ShowTime(): void {
    const left = GameDataManager.Instance.ExploreData.GetExploreDataByID(this.data!.exploreID)?.ExploreCD ?? 0;
    this.m_timeLabel.text = TimeUtils.SecToTimeFormat(left, true);
  }

  private OnEvent_Countdown(site: string): void {
    // Every row hears the countdown of every site and leaves out those that aren't its own. A row
    // without data matches no site, so it stops here too.
    if (site !== this.data?.exploreID) return;
    this.ShowTime();
    // As long as the state stays the same, a tick costs just the new text. When it changes, say
    // from Exploring to Receive, the row is redrawn with other parts and figures.
    if (stateOf(site) !== this.m_state) this.UpdateUI();
  }

  OnClickExploreBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const { SpareQueueNum, AllQueueNum: num } = GameDataManager.Instance.ExploreData;
    // With no team to spare the touch ends in a tip that names the number of all teams, and the
    // dispatch window stays shut.
    if (!SpareQueueNum) UIManager.Instance.ShowTips(t('jianghu.enoughExploreNum', { num }));
    else if (this.data) {
      UIManager.Instance.ShowWindow(WindowID.UIDispatchExploerDialog, { exploreID: this.data.exploreID });
    }
  }

  OnClickADBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (this.data) watchForHome(this.data.exploreID);
  }

  OnClickReceiveBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (this.data) welcomeBack(this.data.exploreID, this.m_receiveBtn.node);
  }

  /**
   * Serves both the shard icons and the button beside them. The window gets just the site, without
   * isFinish, so it opens as a preview of the finds.
   */
  private OpenRewards(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (!this.data) return;
    UIManager.Instance.ShowWindow(WindowID.UIExploreRewardDialog, { exploreID: this.data.exploreID });
  }
}
