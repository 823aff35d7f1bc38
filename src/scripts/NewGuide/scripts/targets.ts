import { ConfigType } from '@content/ConfigType';
import type { UIMainBtnType } from '@content/kinds/story';
import type { Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import type { WindowOf } from '@game/ui/common/Windows';
import type { Territory_BuildingControl } from '@game/ui/UITerritory/Territory_BuildingControl';
import type { Target } from '../GuideData';

// Lessons are defined while the game's modules are still being loaded, so these are functions instead of constants.

/** A node in a window, as soon as the window is open. */
export function inWindow<ID extends WindowID>(id: ID, find: (window: WindowOf<ID>) => Node | null | undefined): Target {
  return () => {
    const window = UIManager.Instance.FindWindow(id);
    return window?.node.active && !window.IsClosing ? find(window) : null;
  };
}

/** The card of a main task on the home screen. */
export function card(taskID: string): Target {
  return inWindow(WindowID.UIMain, ({ TaskGroup }) => {
    return TaskGroup.TaskItems.find(({ TaskConfigID }) => TaskConfigID === taskID)?.node;
  });
}

/** A page of the game in the bottom bar. */
export function page(type: UIMainBtnType): Target {
  return inWindow(WindowID.UIBottomBar, (bar) => bar.GetBottomBtnByType(type)?.node);
}

/** The town's building that a main task is about, or "". */
export function houseOfTask(taskID: string): string {
  const kind = ConfigManager.Instance.GetConfigByType(ConfigType.Task, taskID)?.param1;
  return (kind && LevelManager.Instance.GetCurrentChapter().GetCurLevelBuildingModelByBuildID(kind)?.ItemID) || '';
}

/** The node of that building. */
export function house(taskID: string): Target {
  return inWindow(WindowID.UITerritory, ({ TerritoryMap }) => {
    return TerritoryMap.FindBuildingEntityByItemID(houseOfTask(taskID))?.ModelBox;
  });
}

/** One of the signs over that building. */
export function signOf(taskID: string, find: (control: Territory_BuildingControl) => Node): Target {
  return inWindow(WindowID.UITerritory, ({ TerritoryMap }) => {
    const control = TerritoryMap.BuildingControls.find(({ ItemID }) => ItemID === houseOfTask(taskID));
    return control && find(control);
  });
}

/** Opens the page of a main task of the present town. */
export function openTask(taskConfigID: string): void {
  const poolIndex = TaskManger.Instance.TaskData.GetCurrentLevelTasks().lastIndexOf(taskConfigID);
  if (poolIndex < 0) return;
  const ChapterID = String(LevelManager.Instance.GetCurrentChapterID());
  UIManager.Instance.ShowWindow(WindowID.UIMainTaskInfo, { ChapterID, poolIndex, taskConfigID });
}
