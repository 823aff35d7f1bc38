import { texts } from './language';

/** The range of a chapter. No window shows these yet. */
export default texts({
  chapterIndex: {
    zh: '第%{index}章节',
    ft: '第%{index}章節',
    en: 'Chapter %{index}',
    jp: '第%{index}章',
    kr: '챕터 %{index}',
  },
  levelRange: {
    zh: '第%{sLevel}-%{eLevel}座城镇',
    ft: '第%{sLevel}-%{eLevel}座城鎮',
    en: 'Towns %{sLevel}-%{eLevel}',
    jp: '町 %{sLevel}-%{eLevel}',
    kr: '고을 %{sLevel}-%{eLevel}',
  },
  levelStartFrom: {
    zh: '从第%{sLevel}座城镇开始',
    ft: '從第%{sLevel}座城鎮開始',
    en: 'From town %{sLevel}',
    jp: '%{sLevel}番目の町から',
    kr: '%{sLevel}번째 고을부터',
  },
});
