import { Component, type Layout, type Node, type Prefab } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent, type GEventPayload } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import type { UIMain_taskItem } from './UIMain_taskItem';

/** In the first towns the player sees one task at a time. */
const LAST_TOWN_OF_SINGLE_TASKS = 3;
/** A card that stands alone has room for larger words; it grows upwards, over the door below it. */
const SINGLE = { scale: 1.35, y: 17 };
/** A player who is past this task has sent a hero to work, and needs no lesson about it. */
const TASK_OF_FIRST_WORK = 8100203;

/** The cards of the town's tasks: the first three whose rewards have not been taken. */
export class UIMain_tasksGroup extends Component {
  m_taskItemsLayout!: Layout;
  m_taskItemPrefab!: Prefab<UIMain_taskItem>;

  private m_taskItems: UIMain_taskItem[] = [];
  /** The ids of the tasks that had cards last time. */
  private m_lastTasks: string[] | null = null;
  /** A reward was taken: cards that are new turn over. */
  private m_isRefresh = false;

  get TaskItems(): readonly UIMain_taskItem[] {
    return this.m_taskItems;
  }

  get TaskItemsLayout(): Layout {
    return this.m_taskItemsLayout;
  }

  /** The first card whose reward waits. */
  get FinishedCard(): Node | null {
    return this.m_taskItems.find(({ node, IsComplete }) => node.active && IsComplete)?.node ?? null;
  }

  override onLoad(): void {
    const events = EventDispacher.Instance;
    events.Register(GEvent.UpdateNewChapterTasks, this.OnEvent_UpdateNewChapterTasks, this);
    events.Register(GEvent.UpdateChapterTaskProgress, this.OnEvent_UpdateChapterTaskProgress, this);
    events.Register(GEvent.PassChapter, this.InitTaskItems, this);
    events.Register(GEvent.PassLevel, this.InitTaskItems, this);
  }

  Init(): void {
    this.InitTaskItems();
  }

  InitTaskItems(): void {
    for (const { node } of this.m_taskItems) node.destroy();
    const tasks = TaskManger.Instance.GetShowingTasks();
    this.m_taskItems = tasks.map((task) => this.makeCard(task));
    tasks.forEach((task, index) => {
      this.SetTaskItemActive(task, index);
    });
    const { scale, y } = this.townNumber > LAST_TOWN_OF_SINGLE_TASKS ? { scale: 1, y: 0 } : SINGLE;
    this.m_taskItemsLayout.node.scale = scale;
    this.m_taskItemsLayout.node.y = y;
    this.m_lastTasks = tasks.map(({ ItemID }) => ItemID);
    this.m_isRefresh = false;
    this.m_taskItemsLayout.layoutNow();
    EventDispacher.Instance.Dispach(GEvent.UpdateAllHerosLevel);
  }

  private get townNumber(): number {
    return LevelManager.Instance.GetLevelConfig()?.Index ?? Number.POSITIVE_INFINITY;
  }

  private makeCard(task: ItemModel_MainTask): UIMain_taskItem {
    const { ItemID: taskConfigID, poolIndex } = task;
    const card = this.m_taskItemPrefab.make();
    this.m_taskItemsLayout.node.addChild(card.node);
    const chapterID = String(LevelManager.Instance.GetCurrentChapterID());
    card.Init({ chapterID, poolIndex, taskConfigID, showFlipCard: this.m_isRefresh && this.isNew(taskConfigID) });
    return card;
  }

  private isNew(taskID: string): boolean {
    // Where only one card is seen, the next task is always new to the player.
    return this.townNumber < LAST_TOWN_OF_SINGLE_TASKS || !(this.m_lastTasks?.includes(taskID) ?? true);
  }

  /** Cards that can't be seen yet wait hidden; the others have had their turn from now on. */
  private SetTaskItemActive(task: ItemModel_MainTask, index: number): void {
    const isVisible = index === 0 || this.townNumber > LAST_TOWN_OF_SINGLE_TASKS;
    this.m_taskItems[index].node.active = isVisible;
    if (index === 0 && Number(task.ItemID) > TASK_OF_FIRST_WORK) {
      GameDataManager.Instance.GuideData.FinishGuide(NewGuideType.DisPatch);
    }
    if (!isVisible || task.IsShowed()) return;
    task.SetIsShowed();
    EventDispacher.Instance.Dispach(GEvent.SpecificTaskIsShowed, { UID: task.UID, ItemID: task.ItemID });
  }

  private OnEvent_UpdateNewChapterTasks(
    _event: string,
    ...[{ chapterID }]: GEventPayload<GEvent.UpdateNewChapterTasks>
  ): void {
    if (chapterID !== String(LevelManager.Instance.GetCurrentChapterID())) return;
    this.m_isRefresh = true;
    this.InitTaskItems();
  }

  private OnEvent_UpdateChapterTaskProgress(): void {
    for (const card of this.m_taskItems) card.ReloadData();
  }
}
