import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Label, Layout, Node, Prefab, ProgressBar, ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { dayChest, openDayChest } from '@game/deeds/daily';
import type { SaveData_DailyTask } from '@game/GameData/Items/SaveData_DailyTask';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { BannerBelow } from '../common/BannerBelow';
import { ListView } from '../common/ListView';
import { PopDialog } from '../common/PopDialog';
import type { UIRewardItem } from '../common/UIRewardItem';
import type { DayGuests } from './DayGuests';
import { flyGifts } from './flyGifts';
import type { UIDailyTaskItem } from './UIDailyTaskItem';

/** The tasks of the day, and the chest that enough of them open. */
export class UIDailyTask extends PopDialog {
  m_guests!: DayGuests;

  /** What is in the chest, and how far away it is. */
  m_rewardContainer!: Layout;
  m_rewardItemPrefab!: Prefab<UIRewardItem>;
  m_progress!: Node;
  m_rewardProgBar!: ProgressBar;
  m_rewardProgLabel!: Label;
  m_receiveBtn!: ActionButton;
  m_labelGot!: Node;

  m_scrollView!: ScrollView;
  m_ItemCellPrefab!: Prefab<UIDailyTaskItem>;

  private readonly list = new ListView<string, UIDailyTaskItem>();

  private get record(): SaveData_DailyTask {
    return DailyTaskManager.Instance.TaskData;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_receiveBtn.onClick(this.OnClickReceive, this);
    const events = EventDispacher.Instance;
    for (const event of [GEvent.UpdateDailyTask, GEvent.DailyTaskItemRewardGot, GEvent.UpdateDailyTaskList] as const) {
      events.Register(event, () => this.UpdateUI(), this);
    }
    this.showChest();
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.list.InitData({ scrollview: this.m_scrollView, item_tpl: this.m_ItemCellPrefab, gap_y: 12 });
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const offset = this.m_scrollView.offset.y;
    this.list.set_data(this.record.GetDailyTaskIDsBySort());
    this.m_scrollView.scrollTo(0, offset);
    this.InitRewardState();
  }

  private showChest(): void {
    for (const { id, amount } of dayChest()) {
      const cell = this.m_rewardItemPrefab.make();
      this.m_rewardContainer.node.addChild(cell.node);
      cell.node.scale = 0.62;
      cell.Init({ itemID: id, itemNum: amount });
    }
    this.m_rewardContainer.layoutNow();
  }

  private InitRewardState(): void {
    const { RewardProgress: done, ChestGoal: goal, ItemsRewardGot: isOpened, IsChestReady: isReady } = this.record;
    this.m_labelGot.active = isOpened;
    this.m_receiveBtn.node.active = isReady;
    this.m_progress.active = !isOpened && !isReady;
    this.m_rewardProgBar.progress = goal ? Math.min(done / goal, 1) : 1;
    this.m_rewardProgLabel.text = `${done}/${goal}`;
    this.m_guests.show(Math.max(goal - done, 0), isReady);
  }

  private OnClickReceive(): void {
    this.PlayClickAudio();
    flyGifts(this.m_receiveBtn.node, openDayChest() ?? []);
    this.InitRewardState();
  }
}
