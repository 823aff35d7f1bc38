/*
 * Runs the escort card: the route with its stages, the pay that gathers, and the guards and
 * robbers on the road. Init reads the stage to come from the saved data and draws everything from
 * it, so it has to run again when the stage changes. Between those times events refresh just the
 * pay or the red points. The three buttons share one way to open their windows, and the fight
 * window is given the stage that Init has stored.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { forever, moveBy, type Node, type ProgressBar, type Puppet, run, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent, type GEventPayload } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { escortPay, escortRate } from '@game/deeds/escort';
import { townThatOpens } from '@game/deeds/jianghu';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { foePower, seatedIn } from '@game/GameData/lineups';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import type { UIHubiaoPoint } from './UIHubiaoPoint';
import { UIJianghuItem } from './UIJianghuItem';
import { UILevelType } from './UILevelUtils';

/** The stage that comes next stands at this place of the route. */
const PLACE_OF_NEXT = 3;

/** The robbers are afraid when the player has more than so many times their power. */
const FRIGHTENING = 1.5;
/**
 * How far the robbers' node sinks when they duck, and rises again when they look up.
 */
const DUCK = 46;

/** The escort road: its card is the whole screen of that mode. */
export class UIHubiao extends UIJianghuItem {
  override UILevelType = UILevelType.Jianghu;
  protected override readonly place = 'escort';

  m_output!: Amount;
  m_total!: Amount;
  m_progress!: ProgressBar;
  m_getHangupBtn!: ActionButton;
  m_quickFightBtn!: ActionButton;
  m_nextLevelBtn!: ActionButton;
  readonly m_points: UIHubiaoPoint[] = [];
  /** The player's two best heroes walk beside the cart. */
  readonly m_guards: Puppet[] = [];
  /** Two robbers of the next stage, behind a bush that is too small for them. */
  readonly m_robbers: Puppet[] = [];
  m_hideout!: Node;

  /**
   * Holds the first stage until Init reads the saved one. The route, the robbers and the
   * next-level button all rely on it.
   */
  private m_LevelID = HuBiaoUtils.InitLevelID;

  /** What a lesson points at. */
  get NextLevelBtn(): Node {
    return this.m_nextLevelBtn.node;
  }

  override onLoad(): void {
    super.onLoad();
    this.m_getHangupBtn.onClick(this.OnClickGetHangup, this);
    this.m_quickFightBtn.onClick(this.OnClickQuickFight, this);
    this.m_nextLevelBtn.onClick(this.OnClickNextLevel, this);
    const events = EventDispacher.Instance;
    // The pay changes both as time passes and when it is taken, hence two events for one method.
    events.Register(GEvent.UpdateHubiaoCD, this.UpdateHubiaoHangupReward, this);
    events.Register(GEvent.ReceiveHangupRewards, this.UpdateHubiaoHangupReward, this);
    events.Register(GEvent.FinishQuickFight, this.UpdateRedPoints, this);
    events.Register(GEvent.UpdateShopItem, this.OnEvent_ShopItem, this);
  }

  override Init(): void {
    super.Init();
    // Must come before the route and the people are drawn, as both use the stored stage.
    this.m_LevelID = GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao).LevelID;
    this.m_output.text = `${StringUtils.NumberFormatter(escortRate())}/${t('common.minute')}`;
    this.m_points.forEach((point, place) => {
      // With stage 20 to come, the places from 0 on show 17, 18, 19, 20 and so on. The point also
      // gets the stage to come itself, to compare with its own. Near the start the result can fall
      // below the first stage, which the point has to cope with.
      point.Init(this.m_LevelID + place - PLACE_OF_NEXT, this.m_LevelID);
    });
    // On the last stage the button's text tells that the road ends; the button itself can still be
    // pressed.
    const isHome = this.m_LevelID === HuBiaoUtils.MaxLevelID;
    this.m_nextLevelBtn.text = t(isHome ? 'jianghu.endOfRoad' : 'Extra.nextLevel');
    this.UpdateHubiaoHangupReward();
    this.showPeople();
  }

  UpdateHubiaoHangupReward(): void {
    const { HangUpDuration, MaxHangupTime } = GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao);
    this.m_total.text = StringUtils.NumberFormatter(escortPay());
    // A bar with no maximum stays empty instead of dividing by zero. With 1800 of 7200 seconds
    // gathered it stands at 0.25.
    this.m_progress.progress = MaxHangupTime ? HangUpDuration / MaxHangupTime : 0;
  }

  /** The free quick fight can be had again. */
  private OnEvent_ShopItem(_: string, ...[{ ItemID, ColdTime }]: GEventPayload<GEvent.UpdateShopItem>): void {
    // Other goods, and ticks while the offer still cools down, change nothing here. The ID is
    // turned into a number to match the offer.
    if (Number(ItemID) === Offer.QuickFight && ColdTime <= 0) this.UpdateRedPoints();
  }

  private showPeople(): void {
    const { HeroData } = GameDataManager.Instance;
    // Each hero is copied before his power is added, so the saved hero data stays untouched.
    // Sorting puts the strongest first, which both the guards and the sum below rely on.
    const heroes = Object.values(HeroData.GetActivatedHeroMap())
      .map((hero) => ({ ...hero, power: ActorUtils.CalculateHeroFightPower(hero.HeroLevel, hero.HeroStarID) }))
      .sort((one, other) => other.power - one.power);
    // Gives undefined for a missing ID or an unknown row, and dress then hides the figure. So a
    // player with one hero has one guard.
    const modelOf = (sheet: ConfigType.Hero | ConfigType.Monster, id?: string) =>
      id ? ConfigManager.Instance.GetConfigByType(sheet, id)?.Model : undefined;
    this.m_guards.forEach((guard, index) => {
      dress(guard, modelOf(ConfigType.Hero, heroes[index]?.HeroID));
    });

    const stage = ConfigManager.Instance.GetConfigByType(ConfigType.PVE1HuBiao, this.m_LevelID);
    const robbers = stage ? seatedIn(stage) : [];
    this.m_robbers.forEach((robber, index) => {
      dress(robber, modelOf(ConfigType.Monster, robbers[index]?.ItemID));
    });
    // Counts the five strongest heroes, or fewer if the player has no more. Powers of 100, 90, 80,
    // 70 and 60 make 400: against a foe of 250 the limit is 375 and the robbers duck, against 300
    // it is 450 and they stay up.
    const power = heroes.slice(0, 5).reduce((sum, hero) => sum + hero.power, 0);
    this.hide(stage !== null && power > FRIGHTENING * foePower(stage));
  }

  /** Robbers who are afraid of the player duck, and look up now and then. */
  private hide(isAfraid: boolean): void {
    // Init may run again while the robbers are bobbing. Without the stop a second loop would join
    // the first, and their relative moves would add up.
    this.m_hideout.stopActions();
    this.m_hideout.y = isAfraid ? -DUCK : 0;
    if (isAfraid) {
      // Starts ducked at -46, rises to 0 and sinks back to -46. The two moves must cancel out, or
      // the robbers would drift a little further in each round of 3 + 0.25 + 0.9 + 0.15 + 1.5 =
      // 5.8 seconds.
      run(this.m_hideout, forever(wait(3), moveBy(0.25, 0, DUCK), wait(0.9), moveBy(0.15, 0, -DUCK), wait(1.5)));
    }
  }

  protected override tellLock(): void {
    UIManager.Instance.ShowTips(t('main.unlockTips', { level: townThatOpens(this.place) }));
  }

  OnClickGetHangup(): void {
    this.open(WindowID.UIHubiaoHangupDialog);
  }

  OnClickQuickFight(): void {
    this.open(WindowID.UIHubiaoQuickDialog);
  }

  OnClickNextLevel(): void {
    // The guide is told before the window opens.
    EventDispacher.Instance.Dispach(GEvent.Guide_WorldChallenge);
    this.open(WindowID.UIHubiaoPKDialog, { LevelID: this.m_LevelID });
  }

  /**
   * The common way of the three buttons: sound, window, then a note for the statistics.
   */
  private open(window: WindowID, data?: unknown): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    UIManager.Instance.ShowWindow(window, data);
    DataStatisticsManager.Instance.OpenDialog(window);
  }
}

/**
 * Hides a figure that has no model. One that already wears the right model keeps its path, so
 * drawing the card again doesn't set it anew.
 */
function dress(figure: Puppet, model: string | undefined): void {
  figure.node.active = model !== undefined;
  if (model && figure.path !== `Actors/${model}`) figure.path = `Actors/${model}`;
}
