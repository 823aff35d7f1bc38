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
    zh: '%{sLevel}-%{eLevel} 关卡',
    ft: '%{sLevel}-%{eLevel} 關卡',
    en: 'Stage %{sLevel}-%{eLevel}',
    jp: '町 %{sLevel}-%{eLevel}',
    kr: '고을 %{sLevel}-%{eLevel}',
  },
  levelStartFrom: {
    zh: '从第%{sLevel}关开始',
    ft: '從第%{sLevel}關開始',
    en: 'Start from stage %{sLevel}',
    jp: '%{sLevel}番目の町から',
    kr: '%{sLevel}번째 고을부터',
  },
});
