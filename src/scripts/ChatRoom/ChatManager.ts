import { ConfigType } from '@content/ConfigType';
import { escapeMarkup } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { taskText } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { houseOn, houseText } from '@game/rules/houses';
import { BigNumber } from 'bignumber.js';

/** Older news is forgotten. */
export const NEWS_KEPT = 10;

/** Tells the news of the jianghu: what happened lately in the player's own game. */
export class ChatManager extends BaseManager {
  private readonly m_itemList: string[] = [];

  static get Instance(): ChatManager {
    return BaseManager.single(ChatManager);
  }

  /** The lines with their markup, the oldest first. */
  get ItemList(): readonly string[] {
    return this.m_itemList;
  }

  protected override OnStart(): void {
    const events = EventDispacher.Instance;
    events.Reside(GEvent.AddChat, (_name, line) => this.AddChatData(line), this);
    events.Reside(GEvent.BuildingOccupyFinish, (_name, building) => this.tellOfBuilding(building?.ItemID), this);
    events.Reside(GEvent.FinishChapterTask, (_name, task) => this.tellOfTask(task?.ItemID), this);
    events.Reside(GEvent.AddHero, (_name, grant) => this.tellOfHero(grant?.ItemID, grant?.ItemNum), this);
    events.Reside(GEvent.FlyRewardStart, () => this.AddChatData(t('Chat.FlyRewardStart')), this);
  }

  /** Greets the player. */
  override Init(): void {
    this.AddChatData(t('Chat.welcome'));
  }

  AddChatData(line: string): void {
    if (this.m_itemList.length >= NEWS_KEPT) this.m_itemList.shift();
    this.m_itemList.push(line);
    UIManager.Instance.FindWindow(WindowID.UIChatRoom)?.AddChat(line);
  }

  private tellOfBuilding(placeID: string | undefined): void {
    if (!placeID || !houseOn(placeID)) return;
    const msg = escapeMarkup(houseText(placeID, 'Name'));
    this.AddChatData(t('Chat.unlock_build', { msg }));
  }

  private tellOfTask(taskID: string | undefined): void {
    if (!taskID || !ConfigManager.Instance.GetConfigByType(ConfigType.Task, taskID)) return;
    // Some tasks put a hero's name between angle brackets; the news shows it as it shows heroes.
    const msg = escapeMarkup(taskText(taskID, 'TaskName').replace('<', '[').replace('>', ']'));
    this.AddChatData(t('Chat.finish_task', { msg }));
  }

  private tellOfHero(heroID: string | number | undefined, count: BigNumber.Value | undefined): void {
    const config = ConfigManager.Instance;
    if (!heroID || !config.GetConfigByType(ConfigType.Hero, heroID)) return;
    const name = escapeMarkup(config.GetConfigNameByType(ConfigType.Hero, heroID, 'Name'));
    this.AddChatData(t('Chat.addHero', { name, num: new BigNumber(count ?? 0).toString() }));
  }
}
