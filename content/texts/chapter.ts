import { texts } from './language';

/** The range of a chapter. No window shows these yet. */
export default texts({
  chapterIndex: {
    zh: '第%{index}章节',
    ft: '第%{index}章節',
    en: 'Chapter %{index}',
    jp: '第%{index}章',
    kr: '%{index}장',
  },
  levelRange: {
    zh: '%{sLevel}-%{eLevel} 关卡',
    ft: '%{sLevel}-%{eLevel} 關卡',
    en: 'Stage %{sLevel}-%{eLevel}',
    jp: '%{sLevel}-%{eLevel} 関',
    kr: '%{sLevel}-%{eLevel}관',
  },
  levelStartFrom: {
    zh: '从第%{sLevel}关开始',
    ft: '從第%{sLevel}關開始',
    en: 'Start from stage %{sLevel}',
    jp: '第%{sLevel}関から',
    kr: '%{sLevel}관부터',
  },
});
