import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import { EnumAudio } from '@content/kinds/sounds';
import type { Label, Node, Puppet } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { findsOf, prospectsOf, stateOf, timeFor } from '@game/deeds/exploring';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { doesWork } from '@game/rules/privileges';
import type { BigNumber } from 'bignumber.js';
import { BannerBelow } from '../common/BannerBelow';
import { showGoods } from '../common/goodsLooks';
import { PopDialog } from '../common/PopDialog';
import { figureOf } from '../UIHero/HeroHead';
import { lineOf, residentOf } from './siteLooks';
import { watchForHome } from './watchForHome';
import { welcomeBack } from './welcomeBack';

export interface ExploreRewardData {
  exploreID: string;
  /** The team is back, and its finds are to be taken. */
  isFinish?: boolean;
}

/** What may be found needs two figures, "8.6T" or "17T": a range has little room on its tile. */
const shown = (amount: BigNumber) => StringUtils.NumberFormatter(amount.dp(0), 1).replace(/^(\d{2,})\.\d+/, '$1');

/** What may be found at a site, and once its team is back what it has brought. */
export class UIExploreRewardDialog extends PopDialog<ExploreRewardData> {
  m_titleLabel!: Label;
  m_heading!: Label;
  /** As many as can ever come together; what is not needed hides. */
  readonly m_tiles: GoodsTile[] = [];

  /** Seen until the team is back: whose shards there may be, and how long the expedition takes. */
  m_noExploreNode!: Node;
  /** The inhabitant of the chamber, with what he says. */
  m_hostNode!: Node;
  m_resident!: Puppet;
  m_lineLabel!: Label;
  readonly m_shards: GoodsTile[] = [];
  m_shardsLabel!: Label;
  m_exploreTimeNode!: Node;
  m_exploring!: Label;
  m_exploreTimeLabel!: Label;
  m_adBtn!: ActionButton;

  /** Seen when the team is back: the heroes round their chest. */
  m_exploreFinishNode!: Node;
  readonly m_team: Puppet[] = [];
  m_receiveBtn!: ActionButton;

  private m_exploreID = '';
  private m_isFinish = false;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_adBtn.onClick(this.OnClickAdBtn, this);
    this.m_receiveBtn.onClick(this.OnClickReceiveBtn, this);
    EventDispacher.Instance.Register(GEvent.UpdateExploreCD, this.FollowTeam, this);
    EventDispacher.Instance.Register(GEvent.UpdateExploreQueue, this.FollowTeam, this);
  }

  override Show(data?: ExploreRewardData): void {
    super.Show(data);
    if (!data) return;
    this.m_exploreID = data.exploreID;
    this.RefreshUI(data.isFinish ?? false);
  }

  RefreshUI(isFinish: boolean): void {
    this.m_isFinish = isFinish;
    const isOut = stateOf(this.m_exploreID) === ExploreItemState.Exploring;
    this.m_titleLabel.text = t(isFinish ? 'jianghu.exploreFinish' : 'jianghu.rewardPreview');
    this.m_heading.text = t(isFinish ? 'Extra.youEarn' : 'Extra.reward');
    this.m_closeBtn.node.active = this.m_noExploreNode.active = this.m_hostNode.active = !isFinish;
    this.m_exploreFinishNode.active = this.m_receiveBtn.node.active = isFinish;
    this.m_adBtn.node.active = isOut && doesWork(VIPItemType.ExploreADs);
    this.m_exploreTimeNode.x = this.m_adBtn.node.active ? -142 : 0;
    this.m_exploring.text = t(isOut ? 'Extra.exploring' : 'Extra.exploreTime');
    this.ShowTime();
    if (isFinish) this.ShowFinds();
    else this.ShowProspects();
  }

  private ShowFinds(): void {
    const team = GameDataManager.Instance.ExploreData.GetExploreHeroIDsByID(this.m_exploreID);
    this.m_team.forEach((hero, place) => {
      hero.node.active = place in team;
      if (place in team) hero.path = figureOf(team[place]);
    });
    this.ShowGoods(findsOf(this.m_exploreID).map(({ id, amount }) => [id, `x${StringUtils.NumberFormatter(amount)}`]));
  }

  private ShowProspects(): void {
    this.m_resident.path = residentOf(this.m_exploreID);
    this.m_lineLabel.text = lineOf(this.m_exploreID);
    const prospects = prospectsOf(this.m_exploreID);
    const range = ({ least, most }: (typeof prospects)[number]) => [...new Set([shown(least), shown(most)])].join('~');
    this.ShowGoods(prospects.flatMap((prospect) => (prospect.id ? [[prospect.id, range(prospect)]] : [])));
    const shards = prospects.find(({ id }) => !id);
    this.m_shardsLabel.text = shards ? `x ${range(shards)}` : '';
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.PVE4GuMuTanSuo, this.m_exploreID);
    const kinds = String(row?.HeroRewardType).split(';');
    this.m_shards.forEach((tile, place) => {
      if (kinds[place]) showGoods(tile, kinds[place], '');
    });
  }

  private ShowGoods(goods: [itemID: number, count: string][]): void {
    this.m_tiles.forEach((tile, place) => {
      const entry = goods[place];
      tile.node.active = entry !== undefined;
      if (entry) showGoods(tile, ...entry);
    });
  }

  /** How long the team still takes or, before it sets out, the usual time. */
  private ShowTime(): void {
    const expedition = GameDataManager.Instance.ExploreData.GetExploreDataByID(this.m_exploreID);
    const seconds = expedition?.ExploreCD || timeFor(this.m_exploreID, []);
    this.m_exploreTimeLabel.text = TimeUtils.SecToTimeFormat(seconds, true);
  }

  /** When the team comes back while the window is open, its finds are shown at once. */
  private FollowTeam(): void {
    if (this.m_isFinish || this.IsClosing) return;
    if (stateOf(this.m_exploreID) === ExploreItemState.Receive) this.RefreshUI(true);
    else this.ShowTime();
  }

  OnClickAdBtn(): void {
    this.PlayClickAudio();
    watchForHome(this.m_exploreID);
  }

  OnClickReceiveBtn(): void {
    this.PlayClickAudio();
    this.m_receiveBtn.interactable = false;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_YuanBao);
    welcomeBack(this.m_exploreID, this.m_receiveBtn.node);
    this.RemoveSelf();
  }

  /** The finds are not left lying about. */
  override OnClickClose(): void {
    if (!this.m_isFinish && !ADManager.Instance.IsWatchAd) super.OnClickClose();
  }
}
