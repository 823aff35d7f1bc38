import { ConfigType } from '@content/ConfigType';
import { backOut, Component, call, director, type Label, moveTo, run, type Sprite, sequence, wait } from '@engine';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { UIManager } from '@game/Managers/UIManager';
import type { TaskFinishedData } from '../common/UIOverlays';
import { showTaskIcon, taskText } from './taskLooks';

/** A strip from the upper edge: a task is done while its card can't be seen. */
export class UITaskFinishedTips extends Component {
  m_taskIcon!: Sprite;
  m_taskTitle!: Label;

  Init({ TaskID }: TaskFinishedData): void {
    const { node } = this;
    const edge = director.visibleHeight / 2;
    const { safeArea } = director;
    const outside = edge + node.height / 2;
    node.stopActions();
    node.setPosition(0, outside);
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Task, TaskID);
    if (row) {
      showTaskIcon(row, this.m_taskIcon);
      this.m_taskTitle.text = taskText(TaskID, 'TaskName');
    }
    run(
      node,
      sequence(
        moveTo(0.5, 0, safeArea.y + safeArea.height - edge - node.height, backOut),
        wait(2),
        moveTo(0.5, 0, outside),
        call(() => UIManager.Instance.HideUITaskFinishedTips()),
      ),
    );
  }
}
