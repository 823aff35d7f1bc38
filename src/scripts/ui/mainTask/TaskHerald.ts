import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';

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

/** The home screen is open, and not covered by a hero's page that was opened from a building. */
function areCardsInSight(): boolean {
  const windows = UIManager.Instance;
  const isCovered =
    windows.FindWindow(WindowID.UIBuildingAssign) !== null && windows.FindWindow(WindowID.UIHeroInfoDialog) !== null;
  return Boolean(windows.FindWindow(WindowID.UIMain)?.node.active) && !isCovered;
}
