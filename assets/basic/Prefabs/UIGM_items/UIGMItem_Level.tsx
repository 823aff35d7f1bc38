/*
 * Lays out a tool panel for levels, made of three rows of plain buttons with no fields: going on
 * to the next level or chapter, showing the button that finishes tasks, and resetting two kinds of
 * challenge attempts.
 */
import { prefab } from '@engine';
import { UIGMItem_Level } from '@game/ui/UIGM/UIGMItem_Level';
import { ToolButtons, ToolPanel } from '../kit';

export default prefab(UIGMItem_Level, (tool) => (
  <ToolPanel
    title="关卡"
    lines={[
      <ToolButtons
        buttons={[
          { text: '进入下一关', bind: [tool, 'm_nextLevelBtn'] },
          { text: '进入下一章', bind: [tool, 'm_nextChapterBtn'] },
        ]}
      />,
      <ToolButtons buttons={[{ text: '展示一键完成任务按钮', bind: [tool, 'm_showFinishBtn'] }]} />,
      <ToolButtons
        buttons={[
          { text: '重置武林大会挑战次数', bind: [tool, 'm_resetArenaBtn'] },
          { text: '重置秘境挑战次数', bind: [tool, 'm_resetChallengesBtn'] },
        ]}
      />,
    ]}
  />
));
