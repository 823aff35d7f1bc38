import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { director } from '@engine';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import { UserInfoBtnProxy } from './UserInfoBtnProxy';

const isAskedByQuestion = (): boolean => miniGame()?.friends?.nameBy === 'question';
const tellFailure = () => UIManager.Instance.ShowTips(t('common.userProxyFail'));

/** Asks whether the host may tell the player's name and picture. */
export class UIAuthorizationDialog extends PopDialog {
  m_authorizeBtn!: ActionButton;

  private proxy: UserInfoBtnProxy | undefined;
  /** The host's own button lies over the game's. */
  private hasHostButton = false;

  /** The player needn't be asked yet. */
  protected get isTooEarly(): boolean {
    return false;
  }
  /** Something else has to end before the player can be asked. */
  protected get isBusy(): boolean {
    return false;
  }
  /** The player has agreed. */
  protected OnAuthorized(): void {}

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_authorizeBtn.onClick(this.OnClickAuthorize, this);
    director.events.on('resized', this.moveHostButton, this);
  }

  override onDestroy(): void {
    director.events.off('resized', this.moveHostButton, this);
    this.proxy?.Clear();
  }

  override Show(data?: unknown): void {
    this.OnShowAnimDone = () => this.initUserBtn();
    super.Show(data);
  }

  override OnClose(): void {
    this.proxy?.Clear();
  }

  initUserBtn(): void {
    if (this.proxy || this.isBusy || this.isTooEarly || !miniGame()?.friends || this.IsClosing) return;
    const proxy = new UserInfoBtnProxy(this.m_authorizeBtn.node);
    proxy.CreateBtnSuccCb = () => {
      this.hasHostButton = true;
    };
    proxy.AuthUserInfoSuccCb = () => this.isValid && !this.IsClosing && this.OnClickAuthorize();
    this.proxy = proxy;
    proxy.Request();
  }

  /** The host's button doesn't follow the game's when the phone is turned. */
  private moveHostButton(): void {
    if (!this.proxy) return;
    this.proxy.Clear();
    this.proxy = undefined;
    this.hasHostButton = false;
    this.scheduleOnce(() => this.initUserBtn());
  }

  private OnClickAuthorize(): void {
    this.PlayClickAudio();
    const platform = AppPlatformManager.Instance;
    if (!this.hasHostButton) UIManager.Instance.ShowTips(t('common.wait'));
    if (this.isBusy) return;
    if (!this.proxy) {
      this.initUserBtn();
      tellFailure();
    } else if (isAskedByQuestion()) platform.loginGame(() => this.authorize(), tellFailure);
    else this.authorize();
  }

  private authorize(): void {
    const platform = AppPlatformManager.Instance;
    const finish = () => {
      if (!this.isValid || this.IsClosing) return;
      const { proxy } = this;
      if (isAskedByQuestion() && proxy) {
        proxy.AuthUserInfoSuccCb = proxy.GetUserInfoSuccCb = () => this.OnAuthorized();
        proxy.ClickLogin();
      } else this.OnAuthorized();
      this.OnClickClose();
    };
    platform.GetRequestAuthSetting(finish, () => {
      if (isAskedByQuestion()) platform.RequestAuthSetting(finish, () => {});
      else tellFailure();
    });
  }
}
