import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, Sprite } from '@engine';
import { Component } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';

export enum HubiaoPointState {
  None = 0,
  Pass = 1,
  Current = 2,
  Lock = 3,
}

const ICONS: Record<HubiaoPointState, string> = {
  [HubiaoPointState.None]: '',
  [HubiaoPointState.Pass]: 'jianghu:route_won',
  [HubiaoPointState.Current]: 'jianghu:route_next',
  [HubiaoPointState.Lock]: 'jianghu:route_locked',
};

/** One stage on the escort road. */
export class UIHubiaoPoint extends Component {
  m_button!: Button;
  m_icon!: Sprite;
  m_nameLabel!: Label;
  /** The light behind the stage that comes next. */
  m_glow!: Node;

  /** The stage; 0 before the first and behind the last. */
  LevelID = 0;
  PointState = HubiaoPointState.None;

  override onLoad(): void {
    this.m_button.onClick(this.OnClickPoint, this);
  }

  /** @param current The stage before which the player stands: those behind it are passed, later ones locked. */
  Init(levelID: number, current: number): void {
    const isOnRoad = levelID >= HuBiaoUtils.InitLevelID && levelID <= HuBiaoUtils.MaxLevelID;
    this.LevelID = isOnRoad ? levelID : 0;
    this.node.active = isOnRoad;
    if (!isOnRoad) {
      this.PointState = HubiaoPointState.None;
      return;
    }
    if (levelID === current) this.PointState = HubiaoPointState.Current;
    else this.PointState = levelID > current ? HubiaoPointState.Lock : HubiaoPointState.Pass;
    this.m_icon.picture = ICONS[this.PointState];
    this.m_glow.active = this.PointState === HubiaoPointState.Current;
    const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.PVE1HuBiao, levelID, 'Name');
    // Whole names of neighbours would cover each other.
    this.m_nameLabel.text = levelID === current ? name : name.replace(/^.*[·・] ?/, '');
  }

  OnClickPoint(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const ui = UIManager.Instance;
    if (this.PointState === HubiaoPointState.Current)
      ui.ShowWindow(WindowID.UIHubiaoPKDialog, { LevelID: this.LevelID });
    else if (this.PointState === HubiaoPointState.Pass) ui.ShowTips(t('hero.tips_pass'));
    else if (this.PointState === HubiaoPointState.Lock) ui.ShowTips(t('hero.tips_lock'));
  }
}
