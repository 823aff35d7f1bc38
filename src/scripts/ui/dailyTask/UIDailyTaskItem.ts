import type { ActionButton, Amount, PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { claimDailyTasks, type Gift, giftsFor } from '@game/deeds/daily';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { UIManager } from '@game/Managers/UIManager';
import { ListViewItem } from '../common/ListViewItem';
import { UIUtils } from '../common/UIUtils';
import { showTaskIcon } from '../mainTask/taskLooks';
import { goToDailyTask } from './dailyWays';
import { flyGifts } from './flyGifts';

/** One task of the day. */
export class UIDailyTaskItem extends ListViewItem<string> {
  m_ground!: PartPicture;
  m_taskIcon!: Sprite;
  m_nameLabel!: Label;
  m_descLabel!: Label;
  m_reward!: Amount;
  m_rewardExp!: Amount;
  /** At most one of these can be seen. */
  m_receiveBtn!: ActionButton;
  m_goBtn!: ActionButton;
  m_lockBtn!: ActionButton;
  m_gotSprite!: Node;

  override onLoad(): void {
    this.m_receiveBtn.onClick(this.OnClickReceive, this);
    this.m_goBtn.onClick(this.OnClickGo, this);
    this.m_lockBtn.onClick(this.OnClickLock, this);
  }

  override onSetData(id: string, index: number): void {
    super.onSetData(id, index);
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.DailyTask, id);
    if (!row) return;
    showTaskIcon(row, this.m_taskIcon);
    const info = ConfigManager.Instance.GetConfigNameByType(ConfigType.DailyTask, id, 'TaskInfo');
    this.m_descLabel.text = t(info, { Schedule: row.Schedule });
    const gifts = giftsFor(id);
    [this.m_reward, this.m_rewardExp].forEach((amount, place) => {
      showAmount(amount, gifts[place]);
    });
    this.UpdateTaskProgress();
  }

  private UpdateTaskProgress(): void {
    const { TaskData } = DailyTaskManager.Instance;
    const task = TaskData.GetTaskItemModelByID(this.data ?? '');
    if (!task) return;
    const isClaimed = task.IsRewardGot();
    const isDone = task.IsTaskFinished();
    const isLocked = !isDone && TaskData.IsLock(task.TaskType);
    const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.DailyTask, task.ItemID, 'TaskName');
    const amounts = [task.progress, task.target].map((amount) => StringUtils.NumberFormatter(amount));
    this.m_nameLabel.text = isClaimed ? name : t('caption.counted', { name, count: amounts.join('/') });
    this.m_gotSprite.active = isClaimed;
    this.m_receiveBtn.node.active = isDone && !isClaimed;
    this.m_lockBtn.node.active = isLocked;
    this.m_goBtn.node.active = !isDone && !isLocked;
    this.m_ground.setPart(isDone && !isClaimed ? 'slip_jade' : 'slip_gold');
    const isFaded = isClaimed || isLocked;
    for (const { node } of [this.m_ground.sprite, this.m_taskIcon]) UIUtils.SetSpriteStates(node, isFaded);
    this.m_descLabel.node.opacity = this.m_nameLabel.node.opacity = isFaded ? 150 : 255;
  }

  /** One touch takes what all finished tasks have earned. */
  private OnClickReceive(): void {
    this.click();
    const { node } = this.m_receiveBtn;
    flyGifts(node, claimDailyTasks());
  }

  private OnClickGo(): void {
    this.click();
    const kind = this.task?.TaskType;
    if (kind && goToDailyTask(kind)) UIManager.Instance.DestroyWindow(WindowID.UIDailyTask);
  }

  private OnClickLock(): void {
    this.click();
    const town = DailyTaskManager.Instance.TaskData.GetUnlockTown(this.task?.TaskType ?? 0);
    if (town) UIManager.Instance.ShowTips(t('jianghu.unlockLevel', { value: town }));
  }

  private get task() {
    return DailyTaskManager.Instance.TaskData.GetTaskItemModelByID(this.data ?? '');
  }

  private click(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
  }
}

function showAmount(amount: Amount, gift?: Gift): void {
  const item = gift && GameDataManager.Instance.GetItemCfgByID(gift.id);
  amount.node.active = Boolean(item);
  if (!item) return;
  amount.picture = `${item.IconAtlas}:${item.IconPath2}`;
  amount.text = StringUtils.NumberFormatter(gift.amount);
}
