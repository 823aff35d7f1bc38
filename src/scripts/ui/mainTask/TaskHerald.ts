import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { BaseManager } from '@game/Managers/BaseManager';
import { UIManager } from '@game/Managers/UIManager';
import { WindowID } from '@game/ui/common/UIEnums';
import { TaskManger } from './TaskManger';

/** Tells of a main task that is done while the player can't see its card. */
export class TaskHerald extends BaseManager {
  static get Instance(): TaskHerald {
    return BaseManager.single(TaskHerald);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.SpecificTaskFinished, (_name, { ItemID: TaskID }) => {
      const task = TaskManger.Instance.TaskData.GetTaskItemModelByID(TaskID);
      if (task?.IsShowed() && !areCardsInSight()) UIManager.Instance.ShowUITaskFinishedTips({ TaskID });
    });
  }
}

/** The home screen can be seen, unless somebody looks at his heroes there. */
function areCardsInSight(): boolean {
  const windows = UIManager.Instance;
  const isCovered =
    windows.FindWindow(WindowID.UIBuildingAssign) !== null && windows.FindWindow(WindowID.UIHeroInfoDialog) !== null;
  return Boolean(windows.FindWindow(WindowID.UIMain)?.node.active) && !isCovered;
}
