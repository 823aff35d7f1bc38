import { whim } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';

export type Choice = 1 | 2 | 3 | 4;

/** There are four texts and four pictures for sharing the game. */
export const drawn = (): Choice => whim.whole(1, 4) as Choice;

export const shareText = (choice: Choice): string =>
  ConfigManager.Instance.GetSettingConfigValueByID(`ShareText${choice}`);

/** The id by which a host knows a picture. */
export const pictureID = (host: 'wechat' | 'qq', choice: Choice): string =>
  AppUtils.SharePictures[host]?.[choice - 1] ?? '';
