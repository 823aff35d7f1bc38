/** The few words that the page itself says, in the device's language. */
const WORDS = {
  zh: {
    video: '宣传片',
    videoText: '再看 %s 秒就有奖励',
    videoDone: '看完了，奖励归你',
    take: '领取',
    close: '关闭',
    store: '玩具钱商店',
    storeText: '用玩具钱买下？\n%s',
    buy: '买下',
    cancel: '取消',
    silent: '不回应',
    storeNote: '这是试玩用的商店，不会真的扣款。',
  },
  en: {
    video: 'A word from our sponsors',
    videoText: '%s more seconds to your reward',
    videoDone: 'Thank you. The reward is yours.',
    take: 'Take it',
    close: 'Close',
    store: 'Play-money store',
    storeText: 'Buy this with play money?\n%s',
    buy: 'Buy',
    cancel: 'Cancel',
    silent: 'No answer',
    storeNote: 'This store is for trying things out. Nothing is charged.',
  },
};

export function pageWords(): (typeof WORDS)['en'] {
  return navigator.language.toLowerCase().startsWith('zh') ? WORDS.zh : WORDS.en;
}
