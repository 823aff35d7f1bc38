/*
 * Shows the player's standing in the arena above his rivals, and lets him call other rivals, gain
 * challenges by a video and look at the rank rewards. The numbers live in the arena's save data,
 * and the drawing methods read them anew whenever they run. Show draws everything; after that, two
 * events redraw the rivals with their buttons, or the reward chest. Clicks leave the rules to
 * functions such as callRivals and addChallenges and turn their answers into tips.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { type Button, forever, type Label, type Node, rotateTo, run, type Sprite, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { addChallenges, callRivals, canAddChallenges, rivalsPrice } from '@game/deeds/arena';
import { canPay } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { SaveData_Arena } from '@game/GameData/Items/SaveData_Arena';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { prepareFight } from '@game/Managers/fightWindows';
import { UIManager } from '@game/Managers/UIManager';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import { FightMode } from '@game/rules/FightMode';
import { doesWork } from '@game/rules/privileges';
import { UIBase } from '../common/UIBase';
import { battlefieldOf } from '../UIFight/battlefields';
import { ArenaStanding } from './ArenaStanding';
import type { UIArenaChallengeItem } from './UIArenaChallengeItem';

/** The arena: the player's rank stands on the stage like a prize, and below it wait his rivals. */
export class UIArenaDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_infoBtn!: Button;
  m_rankRewardBtn!: Button;
  m_rewardPoint!: Node;
  readonly m_standing = new ArenaStanding();
  /** One for each rank of a tier. */
  readonly m_steps: Sprite[] = [];
  m_totalPointsLabel!: Label;
  readonly m_challengeItems: UIArenaChallengeItem[] = [];
  m_dailyChallengeTimes!: Label;
  m_refreshOpBtn!: ActionButton;
  m_buyTimesBtn!: ActionButton;
  /** When there will be challenges again, where nothing else brings any. */
  m_tomorrow!: Node;

  private get arena(): SaveData_Arena {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
  }

  override onLoad(): void {
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.m_infoBtn.onClick(this.OnClickInfoBtn, this);
    this.m_rankRewardBtn.onClick(this.OnClickRankRewardBtn, this);
    this.m_refreshOpBtn.onClick(this.OnClickRefreshOpBtn, this);
    this.m_buyTimesBtn.onClick(this.OnClickBuyTimesBtn, this);
    const events = EventDispacher.Instance;
    // OnClickRefreshOpBtn doesn't redraw anything itself: new rivals come into view through this
    // event. Registering in onLoad keeps a repeated Show from adding the handlers again.
    events.Register(GEvent.RefreshArenaOpponents, this.ShowRivals, this);
    events.Register(GEvent.ReceiveRankReward, this.CheckRankRewardTips, this);
  }

  override Show(): void {
    super.Show();
    // This has to come before the drawing, so that the rows show the rivals as they are after a
    // refresh that was due.
    this.arena.CheckAutoRefreshOpponents();
    this.InitRankUI();
    this.InitChallengeItems();
    this.InitOpBtn();
    this.CheckRankRewardTips();
    prepareFight(battlefieldOf(FightMode.Arena));
  }

  InitRankUI(): void {
    const { ArenaRank, ArenaPoints } = this.arena;
    this.m_standing.show(ArenaRank, ArenaPoints);
    const tier = ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, ArenaRank)?.RankLevel ?? 0;
    // The place of the rank inside its tier, counted from 0. The third rank gives 2, so the stars
    // 0, 1 and 2 turn gold. A rank that isn't found gives -1, and the stars stay empty.
    const step = ArenaUtils.GetSubRankIds(tier).indexOf(String(ArenaRank));
    this.m_steps.forEach((star, index) => {
      star.picture = `common:${index <= step ? 'star_gold' : 'star_empty'}`;
    });
    this.m_totalPointsLabel.text = t('arena.totalPoints', { points: ArenaPoints });
  }

  /**
   * Rows and buttons are drawn together because both depend on the challenges left: the rows for
   * the kind of their button, the dialog for which of its buttons is there.
   */
  private ShowRivals(): void {
    this.InitChallengeItems();
    this.InitOpBtn();
  }

  InitChallengeItems(): void {
    // The rows are fixed, and one without a rival is hidden. With three rows and two rivals the
    // third disappears.
    this.m_challengeItems.forEach((item, index) => {
      const opponent = this.arena.GetOpponentsByIndex(index);
      item.node.active = opponent !== undefined;
      if (opponent) item.Init(opponent);
    });
  }

  /** Other rivals can be called as long as there are challenges; then a video brings more on hosts that have them. */
  InitOpBtn(): void {
    const { RemainChallengeTimes: num } = this.arena;
    const price = rivalsPrice();
    this.m_dailyChallengeTimes.text = t('arena.remainChallengeNum', { num });
    this.m_refreshOpBtn.node.active = num > 0;
    // A price of 0 leaves the text empty, so a free call shows no price.
    this.m_refreshOpBtn.setPrice(price ? `x${price}` : '', 'main:ico_ingot_02');
    this.m_refreshOpBtn.poor = !canPay({ kind: ItemGoodsType.yuanbao, amount: price });
    const canHaveMore = doesWork(VIPItemType.ArenaADs);
    // Of the two buttons and the note about tomorrow, exactly one is there: calling rivals while
    // challenges are left, and otherwise the video or, without that privilege, the note.
    this.m_buyTimesBtn.node.active = num <= 0 && canHaveMore;
    this.m_tomorrow.active = num <= 0 && !canHaveMore;
  }

  /** The chest wobbles as long as something in it is the player's. */
  CheckRankRewardTips(): void {
    const { node } = this.m_rankRewardBtn;
    const hasReward = this.arena.HasRankReward();
    this.m_rewardPoint.active = hasReward;
    // This runs at every Show and after a reward is taken, so the old wobble has to stop first, or
    // a second one would run beside it. Stopping can leave the chest tilted, hence the angle of 0.
    node.stopActions();
    node.angle = 0;
    const wobble = [rotateTo(0.1, 5), rotateTo(0.1, -5), rotateTo(0.1, 0)];
    // Three wobbles of 0.3 seconds and a rest of 2 make a round of 2.9 seconds.
    if (hasReward) run(node, forever(...wobble, ...wobble, ...wobble, wait(2)));
  }

  OnClickRefreshOpBtn(): void {
    this.PlayClickAudio();
    // Taken before the call, which may change what the next one costs: the statistics below need
    // the price of this one. A free call sends no cost event.
    const price = rivalsPrice();
    const answer = callRivals();
    const cd = ConfigManager.Instance.GetSettingConfigValueByID('PVPRefreshCD');
    if (answer === 'too soon') UIManager.Instance.ShowTips(t('arena.refreshCdLimit', { cd }));
    else if (answer === 'too dear') UIManager.Instance.ShowTips(t('common.yuanbaoNotEnough'));
    else {
      const { Instance: statistics } = DataStatisticsManager;
      if (price) statistics.AfEvent('元宝消耗点', 'act_cost_challengetimes', String(price));
      statistics.AfEvent('用户行为', 'act_wulin_refesh', undefined, true);
    }
  }

  OnClickBuyTimesBtn(): void {
    this.PlayClickAudio();
    if (canAddChallenges()) {
      // A video that is closed before its end arrives here as false and brings nothing.
      const onClose = (isWatched: boolean) => {
        if (isWatched) this.OnSuccessRecieveReward();
      };
      ADManager.Instance.ShowVideo(AdType.BuyArenaChallengeTimes, null, onClose, () => {});
    } else UIManager.Instance.ShowTips(t('arena.watchAdReachLimit'));
  }

  private OnSuccessRecieveReward(): void {
    addChallenges();
    // The challenges are added even if the dialog has gone by the time the video ends; just the
    // drawing needs it to be there.
    if (this.isValid) this.ShowRivals();
  }

  OnClickRankRewardBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIArenaRankDialog);
  }

  OnClickInfoBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIArenaRuleDialog);
  }

  OnClickCloseBtn(): void {
    // While a video is on, a click on the close button does nothing.
    if (!ADManager.Instance.IsWatchAd) this.OnClickClose();
  }
}
