import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { closeGame, openGame, show } from '@game/testing/windows';
import { ChatItem } from '@game/ui/UIChatRoom/ChatItem';
import type { UIChatRoom } from '@game/ui/UIChatRoom/UIChatRoom';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ChatManager } from './ChatManager';

const tell: EventDispacher['Dispach'] = (...event) => EventDispacher.Instance.Dispach(...event);
/** The lines as the player reads them, without colours and the sender. */
const read = (lines: readonly string[]) =>
  lines.map((line) =>
    line
      .replace(/<\/?(color|c|img)[^>]*>|\u200b/g, '')
      .replace('[System]:', '')
      .trim(),
  );
const news = () => read(ChatManager.Instance.ItemList);
const shown = (feed: UIChatRoom) => read(feed.node.getComponentsInChildren(ChatItem).map((item) => item.m_label.text));

beforeEach(async () => {
  await openGame('en');
  ChatManager.Instance.Init();
});
afterEach(closeGame);

it('tells of heroes, houses, tasks and lanterns', () => {
  GameDataManager.Instance.AddItem(ItemGoodsType.Hero, 2, 10013);
  tell(GEvent.BuildingOccupyFinish, { ItemID: '33001' });
  tell(GEvent.FinishChapterTask, { ItemID: '8100101' });
  tell(GEvent.FlyRewardStart);
  expect(news()).toMatchInlineSnapshot(`
    [
      "Welcome to Quorvane!",
      "New hero [Inky]x2",
      "Unlock Tea House",
      "Finish Reopen: Tea House",
      "A sky lantern appears...",
    ]
  `);
});

it('writes names with brackets of their own as they are', () => {
  vi.spyOn(ConfigManager.Instance, 'GetConfigNameByType').mockReturnValue('<a> and <b>');
  tell(GEvent.FinishChapterTask, { ItemID: '8100101' });
  expect(news().at(-1)).toBe('Finish [a] and <b>');
});

it('says nothing about what the tables do not know', () => {
  tell(GEvent.AddHero, { ItemID: 1, ItemNum: 1 });
  tell(GEvent.BuildingOccupyFinish, { ItemID: '1' });
  tell(GEvent.FinishChapterTask, { ItemID: '1' });
  expect(news()).toHaveLength(1);
});

it('keeps the last ten lines, also in the open window', async () => {
  for (let line = 1; line <= 4; line++) tell(GEvent.AddChat, `line ${line}`);
  const feed = await show(WindowID.UIChatRoom);
  expect(shown(feed)).toEqual(['Welcome to Quorvane!', 'line 1', 'line 2', 'line 3', 'line 4']);
  for (let line = 5; line <= 11; line++) tell(GEvent.AddChat, `line ${line}`);
  const last = Array.from({ length: 10 }, (_, index) => `line ${index + 2}`);
  expect(news()).toEqual(last);
  expect(shown(feed)).toEqual(last);
});

it('hears the game again after a return to the title, and each event once', () => {
  EventDispacher.Instance.Clear();
  ChatManager.Instance.Init();
  ChatManager.Instance.Init();
  tell(GEvent.AddChat, 'only once');
  expect(news().filter((line) => line === 'only once')).toHaveLength(1);
});

it('opens and closes, and stays as the player left it', async () => {
  const feed = await show(WindowID.UIChatRoom);
  expect(feed.m_panel.active).toBe(false);
  feed.m_toggleBtn.node.emit('click');
  feed.HideSelf();
  await show(WindowID.UIChatRoom);
  expect(feed.m_panel.active).toBe(true);
});
