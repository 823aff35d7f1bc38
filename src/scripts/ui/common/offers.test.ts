/*
 * Runs the dialogs that hand out goods: the lucky moment, the supply for a video, the list of
 * rewards and the info on an item. Each test opens a whole game, shows a dialog with its data,
 * presses its buttons and compares what the player got. Videos are replaced by spies that answer
 * at once, so the result can be read right after the click. The recurring rule is that a reward is
 * paid once, however many ways of closing the dialog are used.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { director } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { hear } from '@game/testing/newGame';
import { closeGame, openGame, show } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIRewardItem } from './UIRewardItem';

beforeEach(() => openGame());
afterEach(closeGame);

/**
 * Looked up at each call, because a new game is opened before each test.
 */
const game = () => GameDataManager.Instance;

/** The next video ends like this, or can't be shown. */
const videoEnds = (isWatched?: boolean) =>
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose, onError) => {
    // Three outcomes: true for watched to the end, false for closed early, and nothing for a video
    // that can't be shown.
    if (isWatched === undefined) onError();
    else onClose(isWatched);
  });

describe('the lucky moment', () => {
  const collected: string[] = [];
  // Answers to whatever method name is asked for with a function that notes the name and the id,
  // so the tests see which way of collecting was chosen. A missing id is dropped, which leaves the
  // bare name without a space behind it.
  const map = new Proxy(
    {},
    { get: (_, name) => (id?: string) => collected.push([name, id].filter(Boolean).join(' ')) },
  );
  const open = async (hasCard = false, data: object = { isAllGet: true }) => {
    // The list is shared by the tests of this group, so it is emptied for each dialog.
    collected.length = 0;
    vi.spyOn(game().ShopData, 'IsActiveMonthCard').mockReturnValue(hasCard);
    const dialog = await show(WindowID.UICritCoinTipDialog, data);
    director.run(0.5);
    // This answers for any window, so it is set only after the dialog has opened; earlier it would
    // also answer whoever looks for a window during the opening.
    vi.spyOn(UIManager.Instance, 'FindWindow').mockReturnValue({ TerritoryMap: map } as never);
    return dialog;
  };

  // A video that was closed early still brings the ordinary sum; only a watched one triples it.
  it.each([
    ['a watched video', true, ['ReceiveBuildingControl3Coins']],
    ['a video that was closed early', false, ['ReceiveBuildingControlCoins']],
  ])('collects once after %s and then rests', async (_name, isWatched, expected) => {
    const dialog = await open();
    videoEnds(isWatched);
    dialog.m_getBtn.node.emit('click');
    // The second click and the closing below must find the coins already collected, so that the
    // list keeps a single entry.
    dialog.m_getBtn.node.emit('click');
    dialog.OnClickClose();
    expect([collected, game().RoleData.GetCritCoinCd()]).toEqual([expected, 60]);
  });

  it('stays open when there is no video, so that the ordinary sum can be taken', async () => {
    const dialog = await open(false, { itemID: '33001' });
    // No outcome is given, so the video reports an error.
    videoEnds();
    dialog.OnClickGet();
    expect([collected, dialog.IsClosing]).toEqual([[], false]);
    // Closing is now the way to the ordinary sum, and the id shows that only this building is
    // collected.
    dialog.OnClickClose();
    expect(collected).toEqual(['ReceiveBuildingControlCoinsByID 33001']);
  });

  it('triples in any case for the owner of the card', async () => {
    const dialog = await open(true, { itemID: '33001' });
    // The video would succeed if it were asked for; the empty list of calls proves that the card
    // makes it needless.
    const video = videoEnds(true);
    dialog.OnClickClose();
    expect([collected, video.mock.calls]).toEqual([['ReceiveBuildingControl3CoinsByID 33001'], []]);
  });
});

describe('the supply for a video', () => {
  const open = (kind: ItemGoodsType.Coin | ItemGoodsType.token | ItemGoodsType.yuanbao, ShopItemID: number) =>
    show(WindowID.UIAddItemDialog, { ItemGoodsType: kind, ShopItemID });

  it.each([
    [ItemGoodsType.Coin, 71007, '银币补给', 'x 189K', 189000, AdType.Main_CoinExchange],
    [ItemGoodsType.token, 71008, '英雄令补给', 'x 150', 150, AdType.Main_TokenExchange],
    [ItemGoodsType.yuanbao, 71009, '元宝补给', 'x 10', 10, AdType.Main_YuanbaoExchange],
  ] as const)(
    'of kind %s is worth half an hour, is paid once and counted',
    async (kind, offer, title, text, sum, place) => {
      // A fixed income keeps the expected sums free from the state of the chapter.
      vi.spyOn(LevelManager.Instance.GetCurrentChapter(), 'IncomePerSecond', 'get').mockReturnValue(new BigNumber(100));
      const dialog = await open(kind, offer);
      director.run(0.5);
      expect([dialog.m_titleLabel.text, dialog.m_amount.text]).toEqual([title, text]);
      // The kind serves as index into the list: 1 gives Coin, 2 gives Token, and a kind beyond the
      // end falls back to Yuanbao. The 0 in front only fills the first place. Each call reads the
      // present amount, so it can be compared before and after.
      const purse = () => new BigNumber([0, game().Coin, game().Token][kind] ?? game().Yuanbao);
      const before = purse();
      // All three events are listened to before the click, so a length of 1 means that one was
      // sent and not a second for another kind.
      const heard = hear(GEvent.WatchVideoGotCoinTask, GEvent.WatchVideoGotTokenTask, GEvent.WatchVideoGotYuanBaoTask);
      const video = videoEnds(true);
      dialog.m_adBtn.node.emit('click');
      expect(video.mock.calls[0][0]).toBe(place);
      expect([purse().minus(before).toNumber(), heard.length]).toEqual([sum, 1]);
      // The receipt must also be counted for the day, since that number limits further videos.
      expect(game().ShopData.FindItem(offer).DailyRecieveTimes_AD).toBe(1);
      // The dialog goes away only after some time has run, so it is checked after half a second.
      director.run(0.5);
      expect(dialog.isValid).toBe(false);
    },
  );

  it('ends with the videos of the day, which the VIP level sets', async () => {
    // Three receipts use up what the day allows at this VIP level, so the label says 0 and the
    // button brings a tip instead of a video.
    for (let count = 0; count < 3; count++) game().ShopData.RecieveByItem(71007);
    const dialog = await open(ItemGoodsType.Coin, 71007);
    const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
    const video = videoEnds(true);
    dialog.onClickADBtn();
    expect([dialog.m_lastLabel.text, tip.mock.calls, video.mock.calls]).toEqual([
      '剩余次数：0',
      [['今日免费次数已领完！']],
      [],
    ]);
  });

  it('gives nothing for a video that was closed early, and stays', async () => {
    const dialog = await open(ItemGoodsType.yuanbao, 71009);
    const before = game().Yuanbao;
    // With false the video ends without a reward: the amount stays as it was, and the dialog stays
    // open for another try.
    videoEnds(false);
    dialog.onClickADBtn();
    expect([game().Yuanbao, dialog.IsClosing]).toEqual([before, false]);
  });
});

describe('the list of rewards', () => {
  // Two and three goods are the border: up to two use the one container, from three on the other.
  it.each([
    [2, 'm_fewItems'],
    [3, 'm_manyItems'],
  ] as const)('shows %d goods, and any way to close it receives them once', async (count, place) => {
    const receiveCb = vi.fn();
    const rewardData = [410001, 410003, 410004].slice(0, count).map((itemID) => ({ itemID, num: 12345 }));
    const dialog = await show(WindowID.UIRewardDialog, { rewardData, receiveCb });
    const { node } = dialog[place];
    expect([node.active, node.childCount, dialog.m_titleLabel.text]).toEqual([true, count, '章节奖励']);
    director.run(0.5);
    // Both ways out are taken one after the other; the second must not call receiveCb again.
    dialog.UIMask?.emit('click');
    dialog.ReceiveBtn.emit('click');
    expect(receiveCb).toHaveBeenCalledTimes(1);
  });

  // The counts go from a few goods to far more than one row, as the layout has to adapt to the
  // number.
  it.each([2, 6, 9, 40])(
    'has room for %d kinds of goods between its title and its button, on the screen',
    async (count) => {
      const rewardData = Array.from({ length: count }, () => ({ itemID: 410001, num: 12345 }));
      const dialog = await show(WindowID.UIRewardDialog, { rewardData });
      director.run(5);
      const title = dialog.m_titleLabel.node.worldBounds;
      const button = dialog.ReceiveBtn.worldBounds;
      const tiles = dialog.node.getComponentsInChildren(UIRewardItem).map(({ m_tile }) => m_tile.node.worldBounds);
      // In the world y grows upwards, so y is the lower edge and y + height the upper one.
      const upperEnds = tiles.map(({ y, height }) => y + height);
      // The edges are listed from the bottom of the screen to its top: button, lowest tile,
      // highest tile, title, screen height.
      const heights = [0, button.y, button.y + button.height, Math.min(...tiles.map(({ y }) => y))];
      heights.push(Math.max(...upperEnds), title.y, title.y + title.height, director.visibleHeight);
      expect(tiles).toHaveLength(count);
      // The list equals its sorted copy only if no edge lies above the one that should follow it,
      // so this one check rules out overlaps and parts off the screen. Edges that touch are
      // allowed.
      expect(heights).toEqual([...heights].sort((one, other) => one - other));
    },
  );
});

it('a reward shows small things small', async () => {
  const rewardData = [410001, 410002, 410003, 410004, 410005, 410006].map((itemID) => ({ itemID, num: 1 }));
  const dialog = await show(WindowID.UIRewardDialog, { rewardData });
  // Six goods are more than two, so they lie in m_manyItems; the scales below follow the order of
  // the ids.
  const cells = dialog.m_manyItems.node.getComponentsInChildren(UIRewardItem);
  expect(cells.map(({ m_tile }) => m_tile.icon.node.scale)).toEqual([1, 0.8, 1, 0.6, 0.6, 1]);
});

it('an item tells its name, its worth and how many there are, and goes without a sound', async () => {
  // Some keys are added first, so that the shown amount isn't that of an empty store.
  game().AddItem(ItemGoodsType.SilverKey, 3, 410004);
  const dialog = await show(WindowID.UIResourceInfoDialog, { ItemID: 410004 });
  const owned = String(game().GetItemNum(410004));
  expect([dialog.m_nameLabel.text, dialog.m_qualityLabel.text, dialog.m_tile.countLabel.text]).toEqual([
    '银钥匙',
    '稀有',
    owned,
  ]);
  // The spy is set after the dialog has opened, so it hears only what the closing would play.
  const sound = vi.spyOn(AudioManager.Instance, 'PlaySoundEffect');
  dialog.m_closeBtn.node.emit('click');
  expect([dialog.IsClosing, sound.mock.calls]).toEqual([true, []]);
});
