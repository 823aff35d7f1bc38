import { clock, whim } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { ResUtils } from '@game/Common/ResUtils';
import { LevelManager } from '@game/Managers/LevelManager';
import type { MiniGameHost, ShareContent } from './MiniGameHost';

export type OnShared = (isShared: boolean) => void;

type Choice = 1 | 2 | 3 | 4;
const DEFAULT_TITLE = '这游戏太好玩啦，点击链接开始吧';

const drawn = (): Choice => whim.whole(1, 4) as Choice;
const settings = () => ConfigManager.Instance;
const textOf = (choice: Choice): string => settings().GetSettingConfigValueByID(`ShareText${choice}`);
const pictureID = (host: 'wechat' | 'qq', choice: Choice): string => AppUtils.SharePictures[host]?.[choice - 1] ?? '';

/** The title and the picture that each host shows when the game is shared. */
const contents = {
  wechat: (): ShareContent => {
    const choice = drawn();
    const imageUrl = ResUtils.GetShareUrls()[choice - 1];
    return { title: textOf(choice), imageUrlId: pictureID('wechat', choice), imageUrl };
  },
  qq: (): ShareContent => {
    const choice = drawn();
    const imageUrl = `${AppUtils.HttpServer}common/share_qq/share${choice}.jpg`;
    return { title: textOf(choice), imageUrlId: pictureID('qq', choice), imageUrl };
  },
  byteDance: (): ShareContent => {
    const choice = drawn();
    const title = settings().GetSettingConfigValueByID(`DouYinShareTitle${choice}`) || DEFAULT_TITLE;
    const templateId = settings().GetSettingConfigValueByID(`DouYinShreID${choice}`) || AppUtils.ShareTemplate;
    return { title, templateId, imageUrl: '' };
  },
  bilibili: (): ShareContent => {
    const choice = drawn();
    const text = textOf(choice);
    return { title: choice === 1 ? t(text, { level: LevelManager.Instance.LevelIndex }) : text, imageUrl: '' };
  },
} as const;

/** Shares the game with friends, and finds out whether it was done. */
export class HostShare {
  /** The picture that was shared last. */
  m_sharePictureId = '';
  private m_shareAppMessageCB: OnShared | null = null;
  private m_shareStartDate = 0;

  /** For hosts that tell whether the game was shared. */
  ask(api: MiniGameHost, host: 'byteDance' | 'bilibili', onResult: OnShared): void {
    this.settle(false);
    const end = (isShared: boolean) => () => {
      onResult(isShared);
      this.DispatchShareResult(isShared);
    };
    if (api.shareAppMessage) api.shareAppMessage({ ...contents[host](), success: end(true), fail: end(false) });
    else end(false)();
  }

  /** For hosts that don't tell: it counts as shared when the player stays away for a while. */
  send(api: MiniGameHost, host: 'wechat' | 'qq', onResult: OnShared): void {
    // An earlier share without a return to the game counts as not done.
    this.settle(false);
    const content = contents[host]();
    if (host === 'wechat') this.m_sharePictureId = content.imageUrlId ?? '';
    this.m_shareAppMessageCB = onResult;
    this.m_shareStartDate = clock.now();
    const share = api.aldShareAppMessage ?? api.shareAppMessage;
    if (share) share.call(api, content);
    else this.settle(false);
  }

  /** Called when the player is back in the game. */
  CheckShare(): void {
    const away = Math.floor((clock.now() - this.m_shareStartDate) / 1000);
    if (this.m_shareAppMessageCB) this.settle(away >= settings().GetSettingConfigValueByID('WXShareDelayTime'));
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
