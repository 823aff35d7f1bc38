/*
 * Lays out a tool panel that moves time forward by a number of minutes, with one line for time in
 * general and one for buildings, and a pause button. The note on top tells the user that just
 * timers in the data layer are affected.
 */
import { Box, prefab, Text } from '@engine';
import { UIGMItem_Time } from '@game/ui/UIGM/UIGMItem_Time';
import { QUIET, TOOL_WIDTH, ToolButtons, ToolLine, ToolPanel } from '../kit';

export default prefab(UIGMItem_Time, (tool) => (
  <ToolPanel
    title="数据层时间流动"
    lines={[
      <Box name="note">
        <Text width={TOOL_WIDTH - 40} height={40} size={24} ink={QUIET} text="tips:仅对数据层中计时的数据有效" />
      </Box>,
      <ToolLine label="增加分钟" text="增加时间" fields={[[tool, 'm_minutesField']]} bind={[tool, 'm_addTimeBtn']} />,
      <ToolLine
        label="建筑增加分钟"
        text="增加时间"
        fields={[[tool, 'm_buildingMinutesField']]}
        bind={[tool, 'm_addBuildTimeBtn']}
      />,
      <ToolButtons buttons={[{ text: '时间暂停', bind: [tool, 'm_pauseBtn'] }]} />,
    ]}
  />
));
