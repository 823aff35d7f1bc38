/*
 * Lays out a tool panel for heroes: one line takes an ID and a count with its own button, and a
 * separate button adds every hero without input.
 */
import { prefab } from '@engine';
import { UIGMItem_Hero } from '@game/ui/UIGM/UIGMItem_Hero';
import { ToolButtons, ToolLine, ToolPanel } from '../kit';

export default prefab(UIGMItem_Hero, (tool) => (
  <ToolPanel
    title="英雄"
    lines={[
      <ToolLine
        hints={['英雄ID', '英雄数量']}
        fields={[
          [tool, 'm_idField'],
          [tool, 'm_countField'],
        ]}
        bind={[tool, 'm_addBtn']}
      />,
      <ToolButtons buttons={[{ text: '一键增加所有英雄', bind: [tool, 'm_addAllBtn'] }]} />,
    ]}
  />
));
