/*
 * Lays out a tool panel for goods. Four lines pair one amount field with a button for a fixed
 * currency, while the last takes an item ID and a count, so it isn't tied to one kind.
 */
import { prefab } from '@engine';
import { UIGMItem_Props } from '@game/ui/UIGM/UIGMItem_Props';
import { ToolLine, ToolPanel } from '../kit';

/**
 * The hints stand in the same order as the fields: ID first, then count.
 */
export default prefab(UIGMItem_Props, (tool) => (
  <ToolPanel
    title="道具"
    lines={[
      <ToolLine label="金币" fields={[[tool, 'm_coinField']]} bind={[tool, 'm_coinBtn']} />,
      <ToolLine label="英雄令" fields={[[tool, 'm_tokenField']]} bind={[tool, 'm_tokenBtn']} />,
      <ToolLine label="元宝" fields={[[tool, 'm_yuanbaoField']]} bind={[tool, 'm_yuanbaoBtn']} />,
      <ToolLine label="挑战积分" fields={[[tool, 'm_challengePointField']]} bind={[tool, 'm_challengePointBtn']} />,
      <ToolLine
        hints={['道具ID', '道具数量']}
        fields={[
          [tool, 'm_itemField'],
          [tool, 'm_itemCountField'],
        ]}
        bind={[tool, 'm_itemBtn']}
      />,
    ]}
  />
));
