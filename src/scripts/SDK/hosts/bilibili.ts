import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { LevelManager } from '@game/Managers/LevelManager';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { bareHost, type MiniGame } from './MiniGame';
import { drawn, shareText } from './shareTexts';

export const bilibili: MiniGame = {
  ...bareHost,
  id: MiniGamePlatID.BL,
  find: () => hostGlobals.bl,

  sharing: {
    tellsResult: true,
    content: () => {
      const choice = drawn();
      const text = shareText(choice);
      return { title: choice === 1 ? t(text, { level: LevelManager.Instance.LevelIndex }) : text, imageUrl: '' };
    },
  },
  login: {
    isFirst: false,
    isForced: false,
    server: (js_code) => [AppUtils.HttpBLLoginUrl, { js_code }],
  },
  origins: null,
};
