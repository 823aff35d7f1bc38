/*
 * Gathers the player's name, portrait, rank, income, level and heroes into one window and leads
 * from it to others. Show reads the figures from their managers on each call. The name and the
 * portrait can also be redrawn alone, by two events registered in onLoad, so that a change reaches
 * a window that is already open. The other figures stay as they are until the next Show.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label, Node, Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { settingsWindow } from '@game/Common/windowsByHost';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIHeroState } from '@game/rules/heroes';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import { TesterDoor } from '../UIGM/TesterDoor';
import { showPlayerFace } from './playerFace';

/** Who the player is and how far he has come, with the ways to settings and gift codes. */
export class UIPlayerInfoDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_userIcon!: Sprite;
  m_userNameLabel!: Label;
  m_townLabel!: Label;
  m_incomeLabel!: Label;
  m_levelLabel!: Label;
  m_heroLabel!: Label;
  m_avatarBtn!: Button;
  /** Says that the portrait can be changed. */
  m_avatarSign!: Node;
  m_renameBtn!: Button;
  m_cloudBtn!: Button;
  m_settingBtn!: ActionButton;
  m_exchangeGiftBtn!: ActionButton;
  m_closeBtn!: Button;

  private readonly door = new TesterDoor();

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_settingBtn.onClick(this.OnClickSetting, this);
    this.m_exchangeGiftBtn.onClick(this.OnClickExchangeGift, this);
    this.m_renameBtn.onClick(() => this.PlayClickAudio());
    this.m_avatarBtn.onClick(this.OnClickAvatar, this);
    // IsTest is read at each tap, not when the window loads. Outside a test build the tap ends
    // here and the door never hears of it.
    this.m_cloudBtn.onClick(() => AppUtils.IsTest && this.door.knock());
    // Sign and button get the same answer, so the portrait never promises a change that a tap
    // can't bring. It is worked out once, when the window loads.
    this.m_avatarSign.active = this.m_avatarBtn.interactable = AppUtils.isAppOrTestBuild();
    EventDispacher.Instance.Register(GEvent.UpdateUserInfo, this.ShowPlayerAvatar, this);
    EventDispacher.Instance.Register(GEvent.UpdateNickname, this.showName, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    const { ChapterData, HeroData } = GameDataManager.Instance;
    const { LevelID } = LevelManager.Instance;
    this.showName();
    this.m_townLabel.text = ChapterData.GetChapterRank();
    // Without a config for the level the label ends after the x, instead of showing "undefined".
    this.m_incomeLabel.text = `x ${LevelManager.Instance.GetLevelConfig()?.Coinproduce ?? ''}`;
    this.m_levelLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Level, LevelID, 'Name');
    // Heroes in the activated state against the whole map: 3 of 20 reads "3/20".
    const owned = HeroData.GetHeroIDListByState(UIHeroState.Activated).length;
    this.m_heroLabel.text = `${owned}/${Object.keys(HeroData.GetHeroMap()).length}`;
    this.ShowPlayerAvatar();
  }

  /**
   * A missing name becomes the translated word for nameless. The name is shown in full here, while
   * shownName cuts it to fit.
   */
  private showName(): void {
    this.m_userNameLabel.text = GameDataManager.Instance.UserData.UserNickname || t('caption.nameless');
  }

  /**
   * The picture stays as it was if showPlayerFace finds nothing to show.
   */
  private ShowPlayerAvatar(): void {
    showPlayerFace(this.m_userIcon);
  }

  private OnClickSetting(): void {
    this.PlayClickAudio();
    // The window depends on the host: a native app gets UISettingNew, a WeChat mini-game
    // UISetting.
    UIManager.Instance.ShowWindow(settingsWindow());
  }

  private OnClickExchangeGift(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIExchangeGiftDialog);
  }

  private OnClickAvatar(): void {
    UIManager.Instance.ShowWindow(WindowID.UIChangeAvatarDialog);
  }
}
