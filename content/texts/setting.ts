import { everywhere, texts } from './language';

/** The choice of a language. Every language is named in its own words. */
export default texts({
  changeLanguage: { zh: '语言切换', ft: '語言切換', en: 'Language', jp: 'ことば', kr: '언어' },
  chinese: everywhere('简体中文'),
  english: everywhere('English'),
  ft: everywhere('繁體中文'),
  Japanese: everywhere('日本語'),
  korean: everywhere('한국어'),
  swtichLanguage: {
    zh: '更改语言需要重启游戏，确认重启吗？',
    ft: '更改語言需要重啟遊戲，確認重啟嗎？',
    en: 'Changing the language restarts the game. Are you sure?',
    jp: 'ことばを変えるにはゲームを開き直します。よろしいですか？',
    kr: '언어를 바꾸려면 게임을 다시 시작해야 해요. 그럴까요?',
  },
});
