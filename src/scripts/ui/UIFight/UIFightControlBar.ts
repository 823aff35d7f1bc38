import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import { EnumAudio } from '@content/kinds/sounds';
import { type Button, Component, change, type Label, type Node, type RichText, run, wait } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { FightMode } from '@game/rules/FightMode';
import { UIUtils } from '../common/UIUtils';
import { leaveFight } from './leaveFight';
import type { UISpeedToggleItem } from './UISpeedToggleItem';

/** The fight runs at twice the number on the switch. */
const PACE_OF_SPEED = 2;
/** Seconds for which a locked speed says what it takes: the words lie over the faces of heroes who are fighting. */
const TIPS_SHOWN = 2.5;

/** Leave, look at the line-ups, and choose how fast it goes. */
export class UIFightControlBar extends Component {
  m_homeBtn!: Button;
  m_researchBtn!: Button;
  m_speedGroup!: Node;
  m_speedToggleItems: UISpeedToggleItem[] = [];
  m_speedUnlockTips!: Node;
  m_vipRichText!: RichText;
  m_titleLabel!: Label;

  /** The chosen speed, counted from 0; -1 while there is none. */
  private selectIndex = -1;

  get HomeBtn(): Node {
    return this.m_homeBtn.node;
  }
  get ResearchBtn(): Button {
    return this.m_researchBtn;
  }
  get SpeedGroup(): Node {
    return this.m_speedGroup;
  }

  override onLoad(): void {
    this.m_homeBtn.onClick(this.OnClickHome, this);
    this.m_researchBtn.onClick(UIUtils.Throttle(() => this.OnClickResearch(), 500));
    EventDispacher.Instance.Register(GEvent.StartFight, this.OnStartFight, this);
    this.m_speedToggleItems.forEach((item, position) => {
      item.Init({ index: position + 1, speed: SPEEDS()[position], clickCb: (index) => this.OnClickSpeedToggle(index) });
    });
  }

  Init(): void {
    this.SetResearchable(true);
    this.HideSpeedUnlockTips();
    for (const item of this.m_speedToggleItems) {
      item.SetLocked(this.IsVipLocked(item.index) && !(isLentSpeed() && item.index === 2));
    }
    this.selectIndex = -1;
    this.SetSelectSpeedItem(GameDataManager.Instance.GetDataByType(SaveDataType.Fight).FightSpeedIdx);
    if (isLentSpeed()) this.SetSelectSpeedItem(2);
    // The stored speed may be locked by now.
    if (this.selectIndex < 0) this.SetSelectSpeedItem(1);
  }

  private OnStartFight(): void {
    this.m_speedGroup.active = true;
    this.SetResearchable(false);
  }

  /** Line-ups are studied before the fight. */
  SetResearchable(isOn: boolean): void {
    this.m_researchBtn.interactable = isOn;
    this.m_researchBtn.node.active = isOn;
  }

  // Speed

  /** Whether the player's VIP level is too low for this speed. */
  IsVipLocked(index: number): boolean {
    return index > GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.FightSpeeds);
  }

  private OnClickSpeedToggle(index: number): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (!isLentSpeed() || index >= 3) this.CheckShowSpeedUnlockTips(index);
    this.SetSelectSpeedItem(index);
  }

  SetSelectSpeedItem(index: number): void {
    const item = this.m_speedToggleItems[index - 1];
    if (!item || (this.IsVipLocked(index) && !isLentSpeed())) return;
    if (NewGuideManager.Instance.IsPlaying && index >= 3) return;
    if (index - 1 === this.selectIndex) return;
    this.m_speedToggleItems[this.selectIndex]?.SetSelected(false);
    this.selectIndex = index - 1;
    item.SetSelected(true);
    BattleManager.Instance.FightSpeed = PACE_OF_SPEED * item.speed;
    GameDataManager.Instance.GetDataByType(SaveDataType.Fight).ChooseSpeed(index);
  }

  /** A tap on a locked speed shows for a moment which VIP level it takes; the next tap hides that again. */
  CheckShowSpeedUnlockTips(index: number): void {
    const { ShopData } = GameDataManager.Instance;
    const vipID = this.IsVipLocked(index) ? ShopData.FindVipIDMeetsValue(VIPItemType.FightSpeeds, index) : 0;
    if (vipID <= Number(ShopData.VipID) || this.IsShowingSpeedUnlockTips) {
      this.HideSpeedUnlockTips();
      return;
    }
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.Level ?? 0;
    this.m_speedUnlockTips.active = true;
    this.m_speedUnlockTips.x = this.m_speedToggleItems[index - 1].node.x;
    this.m_vipRichText.text = t('fight.vipTips', { num: level });
    this.m_speedUnlockTips.stopActions();
    const hide = change(() => this.HideSpeedUnlockTips());
    run(this.m_speedUnlockTips, wait(TIPS_SHOWN), hide);
  }

  get IsShowingSpeedUnlockTips(): boolean {
    return this.m_speedUnlockTips.active;
  }
  HideSpeedUnlockTips(): void {
    this.m_speedUnlockTips.active = false;
  }

  // Looking and leaving

  private OnClickResearch(): void {
    if (!this.m_researchBtn.interactable) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const ui = UIManager.Instance;
    if (ui.FindWindow(WindowID.UIFightInfo)) ui.DestroyWindow(WindowID.UIFightInfo);
    else ui.ShowWindow(WindowID.UIFightInfo);
  }

  private OnClickHome(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const { FightMode: mode } = BattleManager.Instance;
    const rules = BattleManager.Instance.GetFightLogic();
    // The fight is decided: its result comes by itself.
    if (rules?.IsGameOver) return;
    GameManager.Instance.IsGamePause = true;
    const question = mode === FightMode.Arena && rules?.IsOn ? 'fight.exitFightAsFail' : 'fight.exitFight';
    UIManager.Instance.ShowWindow(
      WindowID.UIMessageBox,
      {
        title: t('common.tips'),
        context: `<size=36>${t(question)}</size>`,
        confirmCb: leaveFight,
        closeCb: goOn,
      },
      undefined,
      goOn,
    );
  }
}

const goOn = () => {
  GameManager.Instance.IsGamePause = false;
};

const SPEEDS = (): number[] =>
  String(ConfigManager.Instance.GetSettingConfigValueByID('BattleSpeed')).split(';').map(Number);

/** Mini-games lend the player the second speed while a lesson runs. */
const isLentSpeed = (): boolean => NewGuideManager.Instance.IsPlaying && !AppUtils.isAppOrTestBuild();
