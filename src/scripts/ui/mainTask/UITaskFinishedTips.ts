import { ConfigType } from '@content/ConfigType';
import { backOut, Component, call, director, type Label, moveTo, run, type Sprite, sequence, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { taskText } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import type { TaskFinishedData } from '@game/Managers/UIOverlays';
import { UIUtils } from '../common/UIUtils';
import { showTaskIcon } from './taskLooks';

/** A strip from the upper edge: tasks are done while their cards can't be seen. Those that end together are told together. */
export class UITaskFinishedTips extends Component {
  m_taskIcon!: Sprite;
  m_taskTitle!: Label;

  private names: string[] = [];

  /** The strip may be hidden before its time. */
  override onDisable(): void {
    this.names = [];
  }

  Init({ TaskID }: TaskFinishedData): void {
    const { node } = this;
    const edge = director.visibleHeight / 2;
    const area = UIUtils.GetSafeAreaRectWithMenu();
    const outside = edge + node.height / 2;
    node.stopActions();
    node.setPosition(0, outside);
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Task, TaskID);
    if (row) {
      showTaskIcon(row, this.m_taskIcon);
      this.names.push(taskText(TaskID, 'TaskName'));
      this.m_taskTitle.text = this.names.join('\n');
    }
    run(
      node,
      sequence(
        moveTo(0.5, 0, area.y + area.height - edge - node.height, backOut),
        wait(2),
        moveTo(0.5, 0, outside),
        call(() => UIManager.Instance.HideUITaskFinishedTips()),
      ),
    );
  }
}
