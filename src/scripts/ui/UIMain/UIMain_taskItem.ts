import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import {
  type Button,
  Component,
  forever,
  type Label,
  type Node,
  type ProgressBar,
  run,
  type Sprite,
  scaleTo,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { TaskManger, taskText } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { shareOf, showTaskIcon } from '../mainTask/taskLooks';

export interface TaskCardData {
  chapterID: string;
  /** The task's place in its town's list. */
  poolIndex: number;
  taskConfigID: string;
  /** The card is new among the others, and turns over. */
  showFlipCard: boolean;
}

/** One main task on the home screen: what it asks for and how far it is, or that its reward waits. */
export class UIMain_taskItem extends Component {
  /** Whole bars in a second. */
  ProgressSpeed = 1.5;

  m_taskNameLabel!: Label;
  /** The icon and its sign. */
  m_picture!: Node;
  m_taskIcon!: Sprite;
  m_taskSubIcon!: Sprite;
  m_taskProgBar!: ProgressBar;
  m_taskProgLabel!: Label;
  m_rewardGotLabel!: Label;
  m_receiveBtn!: Button;
  m_itemBg!: PartPicture;
  /** All of the card. It moves within the node, whose place and size belong to the row. */
  m_body!: Node;
  m_receiveUI!: Node;
  m_progressUI!: Node;

  private data!: TaskCardData;
  /** The bar is on its way to the task's progress. */
  private isShow = false;
  private showOnce = true;

  get TaskConfigID(): string {
    return this.data.taskConfigID;
  }

  /** The reward waits to be taken. */
  get IsComplete(): boolean {
    return this.m_receiveUI.active;
  }

  private get task(): ItemModel_MainTask | undefined {
    return TaskManger.Instance.TaskData.GetTaskItemModelByID(this.TaskConfigID);
  }

  override onLoad(): void {
    this.m_receiveBtn.onClick(this.OnClickReceiveBtn, this);
  }

  Init(data: TaskCardData): void {
    this.data = data;
    const { taskConfigID } = data;
    this.m_taskNameLabel.text = taskText(taskConfigID, 'TaskName').replace('\\n', '\n');
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Task, taskConfigID);
    if (row) showTaskIcon(row, this.m_taskIcon, this.m_taskSubIcon);
    if (data.showFlipCard && this.showOnce) {
      this.showOnce = false;
      this.FlipCardAction();
    }
    this.UpdateTaskProgress();
  }

  /** The task has come on: the bar follows, and the words with it when it has arrived. */
  ReloadData(): void {
    if (this.task && this.m_taskProgBar.progress < shareOf(this.task)) this.isShow = true;
    this.UpdateTaskProgress();
  }

  UpdateTaskProgress(): void {
    const { task } = this;
    if (!task) return;
    const isClaimed = task.IsRewardGot();
    this.m_rewardGotLabel.node.active = isClaimed;
    if (isClaimed) this.show(null);
    else if (!this.isShow) this.showState(task);
  }

  override update(seconds: number): void {
    const { task } = this;
    if (!this.isShow || !task) return;
    const bar = this.m_taskProgBar;
    const goal = shareOf(task);
    bar.progress = Math.min(bar.progress + this.ProgressSpeed * seconds, goal);
    if (bar.progress < goal) return;
    this.isShow = false;
    this.UpdateTaskProgress();
  }

  private showState(task: ItemModel_MainTask): void {
    const amounts = [task.progress, task.target].map((amount) => StringUtils.NumberFormatter(amount, 0));
    this.m_taskProgBar.progress = shareOf(task);
    this.m_taskProgLabel.text = amounts.join('/');
    if (!task.IsTaskFinished()) {
      this.show(this.m_progressUI);
      return;
    }
    const isNews = !this.IsComplete;
    this.show(this.m_receiveUI);
    if (isNews) this.TipsAnimation();
  }

  /** One of the two groups below the name, or neither. */
  private show(group: Node | null): void {
    this.m_progressUI.active = group === this.m_progressUI;
    this.m_receiveUI.active = group === this.m_receiveUI;
    this.m_itemBg.setPart(this.IsComplete ? 'task_done' : 'task');
    // Over the wide "receive" there is room for a small picture only.
    this.m_picture.scale = this.IsComplete ? 0.76 : 1;
    this.m_picture.y = this.IsComplete ? 16 : 4;
  }

  /** A slow beat that asks to be touched. */
  TipsAnimation(): void {
    this.m_body.stopActions();
    run(this.m_body, forever(scaleTo(0.5, 1.1), scaleTo(0.5, 1)));
  }

  FlipCardAction(): void {
    this.m_body.stopActions();
    this.m_body.setScale(0, 1);
    run(this.m_body, scaleTo(0.5, 1));
  }

  OnClickReceiveBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const { chapterID: ChapterID, poolIndex, taskConfigID } = this.data;
    UIManager.Instance.ShowWindow(WindowID.UIMainTaskInfo, { ChapterID, poolIndex, taskConfigID });
    EventDispacher.Instance.Dispach(GEvent.Guide_ClickTaskInfo);
    EventDispacher.Instance.Dispach(GEvent.HideFingerTips, LeisureTipType.TaskReward);
    DataStatisticsManager.Instance.OpenTaskInfo(taskConfigID);
    UIManager.Instance.FindWindow(WindowID.UIBuildingLevelUp)?.OnCloseSelf();
  }
}
