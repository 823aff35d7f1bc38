/*
 * Shows a main task's text, icon, reward and progress, and offers one button at a time: to take
 * the reward or to go where the task is done. Show keeps only the task's id; the config row and
 * the live task are looked up anew on each access. UpdateTaskProgress chooses the button, both on
 * Show and when a progress event names this task. A successful claim, the way to the task and the
 * close button each remove the dialog and send an event for the guide.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { TaskRow } from '@content/rows';
import type { SettingValues } from '@content/rows/settings';
import type { Label, Node, ProgressBar, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { claimTask } from '@game/deeds/tasks';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import { EffectManager } from '@game/Managers/EffectManager';
import { TaskManger, taskText } from '@game/Managers/TaskManger';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { BigNumber } from 'bignumber.js';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import { UIUtils } from '../common/UIUtils';
import { shareOf, showTaskIcon } from './taskLooks';
import { goToTask } from './taskWays';

export interface MainTaskInfoData {
  ChapterID: string;
  /** The task's place in its town's list. */
  poolIndex: number;
  taskConfigID: string;
}

const events = () => EventDispacher.Instance;

/** The tasks whose rewards lead to a lesson, by the settings that name them. */
const LESSONS: readonly (readonly [task: keyof SettingValues, lesson: NewGuideType])[] = [
  ['GuideCollectCoin', NewGuideType.CollectCoin],
  ['GuideUpGradeBuild', NewGuideType.UpGradeBuild],
  ['GuideDisPatchHero', NewGuideType.DisPatch],
  ['GuideRecruitHero', NewGuideType.Recruit],
  ['GuideUpGradeHero', NewGuideType.UpGradeHero],
  ['GuideDisPatchHeroTips', NewGuideType.DisPatchTips],
  ['GuideRecruitHeroTips', NewGuideType.RecruitTips],
  ['GuideWorldChallenge', NewGuideType.WorldChallenge],
];

/** One main task in detail. A finished one pays here; any other leads to where it can be done. */
export class UIMainTaskInfo extends PopDialog<MainTaskInfoData> {
  m_taskContentLabel!: Label;
  m_taskIcon!: Sprite;
  m_taskSubIcon!: Sprite;
  m_taskProgBar!: ProgressBar;
  m_taskProgLabel!: Label;
  m_reward!: Amount;
  m_receiveBtn!: ActionButton;
  m_gotoBtn!: ActionButton;

  private m_taskConfigID = '';

  // Where the guide points

  get GotoBtn(): Node {
    return this.m_gotoBtn.node;
  }
  get ReceiveBtn(): Node {
    return this.m_receiveBtn.node;
  }
  get CloseBtn(): Node {
    return this.m_closeBtn.node;
  }

  private get row(): TaskRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Task, this.m_taskConfigID);
  }

  /** Nothing when the player has moved on to another town. */
  private get task(): ItemModel_MainTask | undefined {
    return TaskManger.Instance.TaskData.CurLevelTasks.find(({ ItemID }) => ItemID === this.m_taskConfigID);
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    // The throttle holds back quick repeats, but the single payment doesn't depend on it:
    // OnClickReceive stops by itself when claimTask refuses.
    this.m_receiveBtn.onClick(UIUtils.Throttle(() => this.OnClickReceive(), 500));
    this.m_gotoBtn.onClick(this.OnClickGoto, this);
    events().Register(
      GEvent.UpdateSpecificTaskProgress,
      (_event, { ItemID }) => {
        if (ItemID === this.m_taskConfigID) this.UpdateTaskProgress();
      },
      this,
    );
  }

  override Show(data?: MainTaskInfoData): void {
    super.Show(data);
    this.m_taskConfigID = data?.taskConfigID ?? '';
    this.m_taskContentLabel.text = taskText(this.m_taskConfigID, 'TaskInfo');
    const { row } = this;
    // Without a row the icon and the reward are left as they are, and the progress below is still
    // brought up to date.
    if (row) {
      showTaskIcon(row, this.m_taskIcon, this.m_taskSubIcon);
      const reward = ConfigManager.Instance.GetConfigByType(ConfigType.Item, row.RewardId);
      if (reward) this.m_reward.picture = `${reward.IconAtlas}:${reward.IconPath2}`;
      this.m_reward.text = `x${StringUtils.NumberFormatter(row.RewardNum)}`;
    }
    this.UpdateTaskProgress();
  }

  UpdateTaskProgress(): void {
    const { task } = this;
    // A task that isn't found or whose reward is taken shows neither button, and the bar and its
    // numbers keep their last state.
    const isOpen = task !== undefined && !task.IsRewardGot();
    const isFinished = Boolean(task?.IsTaskFinished());
    this.m_receiveBtn.node.active = isOpen && isFinished;
    this.m_gotoBtn.node.active = isOpen && !isFinished;
    if (!isOpen) return;
    // The written amount stops at the target, as the share for the bar stops at 1: a progress of
    // 25 with a target of 20 gives the amounts 20 and 20 and a full bar.
    const amounts = [BigNumber.min(task.progress, task.target), task.target];
    this.m_taskProgBar.progress = shareOf(task);
    this.m_taskProgLabel.text = amounts.map((amount) => StringUtils.NumberFormatter(amount)).join('/');
  }

  /** Pays the reward and crosses the task off in one step, so that no reward is paid twice. */
  OnClickReceive(): void {
    this.PlayClickAudio();
    const { row, task } = this;
    // Row and task are read before the claim, so the steps below don't depend on what the claim
    // does to the town's list. If claimTask returns false, nothing flies, no lesson starts and the
    // dialog stays open.
    if (!row || !task || !claimTask(task)) return;
    // The effect starts from the receive button, so it has to come before RemoveSelf takes the
    // dialog away.
    EffectManager.Instance.ShowFlyEffectByItemId(String(row.RewardId), new BigNumber(row.RewardNum), this.ReceiveBtn);
    events().Dispach(GEvent.Guide_ReceiveTaskReward);
    events().Dispach(GEvent.HideAllFingerTips);
    const settings = ConfigManager.Instance;
    // Setting values are turned into strings because ItemID is one. If two settings named the same
    // task, the earlier entry of LESSONS would win.
    const lesson = LESSONS.find(([name]) => String(settings.GetSettingConfigValueByID(name)) === task.ItemID);
    if (lesson) NewGuideManager.Instance.TriggerGuide(lesson[1]);
    this.RemoveSelf();
  }

  OnClickGoto(): void {
    this.PlayClickAudio();
    this.RemoveSelf();
    events().Dispach(GEvent.Guide_ClickTaskGoto);
    // The row can still be read after RemoveSelf, since it needs just the id kept in this object.
    // The dialog goes first so that it doesn't cover the place that goToTask leads to.
    if (this.row) goToTask(this.row);
  }

  override OnClickClose(): void {
    this.PlayClickAudio();
    this.RemoveSelf();
    events().Dispach(GEvent.Guide_Common);
  }
}
