import type { Node } from '@engine';
import { miniGame } from '@game/Common/miniGame';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { LevelManager } from '@game/Managers/LevelManager';
import type { Area } from '@game/SDK/HostLogin';
import type { UserInfoButton, UserInfoResult } from '@game/SDK/MiniGameHost';
import { UIUtils } from '@game/ui/common/UIUtils';

type OnUser = (user: UserInfoResult | true) => void;
type OnFail = (error?: unknown) => void;

/**
 * Asks the host for the player's name and picture. Two hosts give them only after a tap on their own button, which is
 * laid invisibly over a button of the game.
 */
export class UserInfoBtnProxy {
  GetUserInfoSuccCb: OnUser | undefined;
  GetUserInfoFailCb: OnFail | undefined;
  AuthUserInfoSuccCb: OnUser | undefined;
  AuthUserInfoFailCb: OnFail | undefined;
  CreateBtnSuccCb: (() => void) | undefined;

  private m_isGotUserInfo = false;
  private m_button: UserInfoButton | undefined;

  constructor(private m_target: Node | null) {}

  private get nameBy(): 'button' | 'question' | undefined {
    return miniGame()?.friends?.nameBy;
  }

  /** For the hosts with a button of their own. */
  Request(): void {
    if (this.m_isGotUserInfo || this.nameBy !== 'button') return;
    this.HideUserInfoBtn();
    this.ask();
  }

  /** For the host that asks the player without such a button. */
  ClickLogin(): void {
    if (this.nameBy !== 'question') return;
    const ask = () => this.ask();
    if (GameDataManager.Instance.UserData.UserOpenId) ask();
    else AppPlatformManager.Instance.loginGame(ask, ask);
  }

  private ask(): void {
    const onKnown: OnUser = (user) => {
      LevelManager.Instance.PostUploadLevelMessage();
      this.know();
      this.GetUserInfoSuccCb?.(user);
    };
    const onUnknown: OnFail = (error) => {
      this.GetUserInfoFailCb?.(error);
      this.authorize();
    };
    AppPlatformManager.Instance.getPlatformUserInfo(onKnown, onUnknown);
  }

  private authorize(): void {
    const platform = AppPlatformManager.Instance;
    const onGranted: OnUser = (user) => {
      LevelManager.Instance.PostUploadLevelMessage();
      this.know();
      this.AuthUserInfoSuccCb?.(user);
    };
    const onRefused: OnFail = (error) => this.AuthUserInfoFailCb?.(error);
    if (this.nameBy === 'question') {
      platform.RequestAuthSetting(onGranted, onRefused);
      return;
    }
    if (this.m_button || !this.m_target?.isValid) return;
    platform.CreateUserInfoButton(areaOf(this.m_target), onGranted, onRefused, (button) => {
      // The game's button may be gone by now.
      if (!this.m_target?.isValid) {
        button.destroy();
        return;
      }
      this.m_button = button;
      this.ShowUserInfoBtn();
      this.CreateBtnSuccCb?.();
    });
  }

  private know(): void {
    this.m_isGotUserInfo = true;
    this.HideUserInfoBtn();
  }

  ShowUserInfoBtn(): void {
    this.m_button?.show();
  }

  HideUserInfoBtn(): void {
    this.m_button?.hide();
  }

  Clear(): void {
    this.m_button?.destroy();
    this.m_button = undefined;
    this.m_target = null;
  }
}

/** The area of a node in the host's window, which is measured from the top left. */
function areaOf({ worldBounds }: Node): Area {
  const { x, y, width, height } = worldBounds;
  const { x: left, y: top } = UIUtils.WorldPosToWindowPos({ x, y: y + height });
  return { left, top, ...UIUtils.WorldSizeToWindowSize({ width, height }) };
}
