import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { clock, type Label, type Node, run, type Sprite, storage, tween } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { askToRetry } from '@game/Common/askToRetry';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '@game/ui/common/UIBase';
import { showHeroes, showTitle } from './keyArt';
import type { PaintedView } from './PaintedView';

/** Seconds after which a host that has not answered is taken to have refused; it may still agree later. */
const PATIENCE = 8;

/** Logs the player in where the host asks for it, and goes on at once everywhere else. */
export class UILogin extends UIBase {
  m_guestLoginBtn!: Node;
  m_guestButton!: ActionButton;
  m_versionLabel!: Label;
  m_bg!: Sprite;
  m_bgLogoSprite!: Sprite;
  m_view!: PaintedView;

  private m_clickGuestLoginTime = 0;
  /** In milliseconds; faster clicks don't count. */
  private readonly m_clickLoginInterval = 2000;
  private m_isLoginSuc = false;

  override onLoad(): void {
    this.UIType = UIType.Normal;
    this.m_guestButton.onClick(this.OnClickGuestLogin, this);
    this.m_versionLabel.text = t('login.versionLabel', { VersionName: AppUtils.VersionName });
    showTitle(this.m_bgLogoSprite, GameDataManager.Instance.UserData.Language);
    EventDispacher.Instance.Register(GEvent.ReceiveUserData, this.OnEvent_ReceiveUserData, this);
    if (GameManager.Instance.IsFirstEnter) DataStatisticsManager.Instance.AfEvent('每日首次登录', 'act_login_first');
    this.AutoLogin();
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.m_isLoginSuc = false;
    this.m_guestButton.interactable = true;
  }

  private AutoLogin(): void {
    this.m_guestLoginBtn.active = false;
    if (miniGame()?.login?.isFirst) this.LoginAppPlatform();
    else this.enter();
  }

  private LoginAppPlatform(): void {
    const silence = this.scheduleOnce(() => this.OnLoginFailed(), PATIENCE);
    const onSuccess = () => {
      silence.cancel();
      this.OnLoginSuccess();
    };
    AppPlatformManager.Instance.loginGame(onSuccess, () => this.OnLoginFailed());
  }

  private OnLoginSuccess(): void {
    if (!this.isValid) return;
    if (!this.m_isLoginSuc) {
      this.m_isLoginSuc = true;
      this.enter();
    }
    if (GameManager.Instance.IsFirstEnter) DataStatisticsManager.Instance.AfEvent('登录成功', 'act_login_succeed');
  }

  /** The player can go on as a guest. */
  private OnLoginFailed(): void {
    if (!this.isValid || this.m_guestLoginBtn.active) return;
    this.m_guestLoginBtn.active = true;
    showHeroes(this.m_bg);
    run(
      this.m_view.node,
      tween(1.6, (share) => {
        this.m_view.progress = share;
      }),
    );
  }

  private OnClickGuestLogin(): void {
    if (clock.now() - this.m_clickGuestLoginTime <= this.m_clickLoginInterval) return;
    this.m_clickGuestLoginTime = clock.now();
    this.OnLoginSuccess();
  }

  private OnEvent_ReceiveUserData(): void {
    this.m_guestButton.interactable = false;
    storage.set('loginTotal', String((Number(storage.get('loginTotal')) || 0) + 1));
  }

  private enter(): void {
    const retry = () => void askToRetry().then(() => this.enter());
    UIManager.Instance.ShowWindow(WindowID.UILoading, 'GoToMainScene', undefined, retry);
  }
}
