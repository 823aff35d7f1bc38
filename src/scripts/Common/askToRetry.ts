import { system } from '@engine';
import { t } from './i18n';

/** The question must be understood even when the texts themselves did not load. */
const OWN_WORDS = {
  'loading.assetDownloadFailed': { zh: '资源加载失败', other: 'Failed to load resources' },
  'loading.retryDownloadAssetOrNot': { zh: '是否重新加载该资源？', other: 'Whether load this resource again?' },
  'loading.retry': { zh: '重新加载', other: 'Try again' },
};

function say(key: keyof typeof OWN_WORDS): string {
  const text = t(key);
  return text === key ? OWN_WORDS[key][system.language === 'zh' ? 'zh' : 'other'] : text;
}

/** Tells the player that something did not load, and comes back when he wants to try again. */
export function askToRetry(): Promise<void> {
  return system.services.ask({
    title: say('loading.assetDownloadFailed'),
    text: say('loading.retryDownloadAssetOrNot'),
    confirm: say('loading.retry'),
  });
}
