import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { TimeUtils } from '@game/Common/TimeUtils';
import type { Sharing } from './hosts/MiniGame';
import type { MiniGameHost, ShareContent } from './MiniGameHost';

export type OnShared = (isShared: boolean) => void;

/** What a host is given to call. It may call twice, or say after a refusal that it was done: a share pays once. */
function answersOf(onResult: OnShared): { success: () => void; fail: () => void } {
  let known: boolean | undefined;
  const hear = (isShared: boolean) => () => {
    if (known || known === isShared) return;
    known = isShared;
    onResult(isShared);
  };
  return { success: hear(true), fail: hear(false) };
}

/** Asks a host that tells whether something was shared. */
export function askToShare(api: MiniGameHost, content: ShareContent, onResult: OnShared): void {
  const answers = answersOf(onResult);
  try {
    api.shareAppMessage!({ ...content, ...answers });
  } catch {
    // The host lacks the call, or breaks it off.
    answers.fail();
  }
}

/** Shares the game with friends, and finds out whether it was done. */
export class HostShare {
  /** The picture that was shared last. */
  m_sharePictureId = '';
  private m_shareAppMessageCB: OnShared | null = null;
  private m_shareStartDate = 0;

  share(api: MiniGameHost, sharing: Sharing, onResult: OnShared): void {
    // An earlier share without a return to the game counts as not done.
    this.settle(false);
    const content = sharing.content();
    this.m_sharePictureId = content.imageUrlId ?? '';
    if (!sharing.tellsResult) {
      this.send(api, content, onResult);
      return;
    }
    askToShare(api, content, (isShared) => {
      onResult(isShared);
      this.DispatchShareResult(isShared);
    });
  }

  /** For hosts that don't tell: it counts as shared when the player stays away for a while. */
  private send(api: MiniGameHost, content: ShareContent, onResult: OnShared): void {
    this.m_shareAppMessageCB = onResult;
    this.m_shareStartDate = clock.now();
    try {
      (api.aldShareAppMessage ?? api.shareAppMessage)!.call(api, content);
    } catch {
      this.settle(false);
    }
  }

  /** Called when the player is back in the game. */
  CheckShare(): void {
    const away = Math.floor(TimeUtils.DistanceTo(this.m_shareStartDate) / 1000);
    if (this.m_shareAppMessageCB)
      this.settle(away >= ConfigManager.Instance.GetSettingConfigValueByID('WXShareDelayTime'));
  }

  DispatchShareResult(isShared = true): void {
    EventDispacher.Instance.Dispach(GEvent.ShareResult, isShared);
  }

  private settle(isShared: boolean): void {
    const tell = this.m_shareAppMessageCB;
    if (!tell) return;
    this.m_shareAppMessageCB = null;
    tell(isShared);
    this.DispatchShareResult(isShared);
  }
}
