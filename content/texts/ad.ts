import { texts } from './language';

/** The reward videos. */
export default texts({
  overLimit: {
    zh: '超过单日广告上限',
    ft: '超過單日廣告上限',
    en: "Today's ad limit is reached",
    jp: '今日見られる動画はここまでです',
    kr: '오늘 볼 수 있는 영상은 여기까지예요',
  },
  watchADFail: {
    zh: '拉取广告失败，请稍后再试',
    ft: '載入廣告失敗，請稍後再試',
    en: 'Failed to load the ad, please try again later',
    jp: '動画を呼び出せません。あとでもう一度どうぞ',
    kr: '영상을 불러오지 못했어요. 조금 뒤에 다시 해 주세요',
  },
  interstitialAd: { zh: '稍事休息', ft: '稍事休息', en: 'A short break', jp: 'ひと休み', kr: '잠깐 쉬어 가요' },
  noVideoAD: {
    zh: '暂无广告调取，请稍后再试',
    ft: '暫無廣告可播，請稍後再試',
    en: 'No ad available for now, please try again later',
    jp: '今は動画がありません。あとでもう一度どうぞ',
    kr: '지금은 영상이 없어요. 조금 뒤에 다시 해 주세요',
  },
  shareText1: {
    zh: '我闯到第几关了？你来猜',
    ft: '我闖到第幾關了？你來猜',
    en: 'How far have I come? Take a guess',
    jp: 'さて、どこまで来たでしょう？',
    kr: '내가 어디까지 왔게요?',
  },
  shareText2: {
    zh: '汤热着，就差你了',
    ft: '湯熱著，就差你了',
    en: 'The soup is warm, only you are missing',
    jp: 'おつゆは温かい。あとはあなただけ',
    kr: '국은 따뜻하고, 이제 그대만 오면 돼요',
  },
  shareText3: {
    zh: '三缺一，江湖等你',
    ft: '三缺一，江湖等你',
    en: 'One seat left at our table',
    jp: 'うちの卓、席がひとつ空いてるよ',
    kr: '우리 상에 자리 하나 남았어요',
  },
  adClose: {
    zh: '观看广告失败',
    ft: '觀看廣告失敗',
    en: 'Ad not finished',
    jp: '動画が途中で終わりました',
    kr: '영상을 끝까지 보지 않았어요',
  },
  adLimit: {
    zh: '观看次数已达上限，请明天再来吧',
    ft: '觀看次數已達上限，請明天再來吧',
    en: 'The number of views has reached the limit, please come back tomorrow',
    jp: '見られる回数を使い切りました。また明日どうぞ',
    kr: '볼 수 있는 횟수를 다 썼어요. 내일 또 와요',
  },
  adReadying: {
    zh: '广告准备中，请稍等',
    ft: '廣告準備中，請稍等',
    en: 'Preparing ads, please wait',
    jp: '動画を用意しています。少々お待ちを',
    kr: '영상을 준비하고 있어요. 잠시만요',
  },
});
