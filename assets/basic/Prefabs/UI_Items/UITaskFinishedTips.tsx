/*
 * Lays out the notice of a finished task: its icon and title, which are bound for the component to
 * fill, and a done mark that stays the same.
 */
import { Picture, prefab, Text } from '@engine';
import { UITaskFinishedTips } from '@game/ui/mainTask/UITaskFinishedTips';
import { Part } from '../kit';

export default prefab(UITaskFinishedTips, (ui) => (
  <Part of="task_done" name="taskFinished" width={470} height={100}>
    <Picture x={-184} y={2} width={72} height={72} bind={[ui, 'm_taskIcon']} />
    <Text x={-8} y={2} width={264} height={70} size={30} bind={[ui, 'm_taskTitle']} />
    <Picture x={178} y={2} width={88} height={80} frame="main:ico_task_done_01" />
  </Part>
));
