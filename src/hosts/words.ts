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
  'zh-TW': {
    video: '宣傳片',
    videoText: '再看 %s 秒就有獎勵',
    videoDone: '看完了，獎勵歸你',
    take: '領取',
    close: '關閉',
    store: '玩具錢商店',
    storeText: '用玩具錢買下？\n%s',
    buy: '買下',
    cancel: '取消',
    silent: '不回應',
    storeNote: '這是試玩用的商店，不會真的扣款。',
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
  ja: {
    video: '宣伝ムービー',
    videoText: 'あと%s秒でごほうび',
    videoDone: '見終わりました。ごほうびをどうぞ',
    take: '受け取る',
    close: '閉じる',
    store: 'おもちゃのお金の店',
    storeText: 'おもちゃのお金で買いますか？\n%s',
    buy: '買う',
    cancel: 'やめる',
    silent: '返事をしない',
    storeNote: 'お試し用の店です。お金はかかりません。',
  },
  ko: {
    video: '광고 영상',
    videoText: '%s초만 더 보면 보상이 있어요',
    videoDone: '다 봤어요. 보상을 받으세요',
    take: '받기',
    close: '닫기',
    store: '장난감 돈 상점',
    storeText: '장난감 돈으로 살까요?\n%s',
    buy: '사기',
    cancel: '취소',
    silent: '응답 안 함',
    storeNote: '체험용 상점입니다. 실제로 결제되지 않아요.',
  },
};

export function pageWords(): (typeof WORDS)['en'] {
  const { language } = navigator;
  if (/hant|tw|hk/i.test(language)) return WORDS['zh-TW'];
  return WORDS[language.slice(0, 2).toLowerCase() as keyof typeof WORDS] ?? WORDS.en;
}
