/*
 * Plays through the VIP windows of an opened game by emitting clicks, and checks what changes in
 * the player's data. Before each test the player is put at level OWN, so in the reward tests ids
 * up to OWN count as reached and higher ones must yield nothing. State carries over within a test:
 * a second round of the same taps shows that nothing is given twice. The tests at the end switch
 * to a host with playOn and leave it again.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { DailyTaskType } from '@content/kinds/tasks';
import { director, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { goToDailyTask } from '../dailyTask/dailyWays';
import { UIVipLevelRewardItem } from './UIVipLevelRewardItem';

const game = () => GameDataManager.Instance;
/**
 * Integer keys come in ascending order, so an entry's place also serves as the page to scroll to.
 * The ids are strings here, hence Number(id) in the comparisons.
 */
const levels = () => Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip)!);
/** The player's own level: one in the middle. */
const OWN = 76005;

/** Tells by how many yuanbao the purse has grown. */
function tap({ node }: ActionButton): number {
  const before = game().Yuanbao;
  node.emit('click');
  // A gain that arrives within this half second is still counted; spending would give a negative
  // number.
  director.run(0.5);
  return game().Yuanbao - before;
}

beforeEach(async () => {
  await openGame('en');
  game().ShopData.VipID = OWN;
});
afterEach(closeGame);

it('the app sells the gift of each reached level once, to players who can pay', async () => {
  system.platform = 'native';
  const panel = await show(WindowID.UIVIPNewPanel);
  const gifts = ConfigManager.Instance.GetConfigSheetByType(ConfigType.PrivilegeGift)!;
  let sold = 0;
  levels().forEach(([id, { GradeGiftID }], place) => {
    panel.m_levels.scrollTo(place, true);
    expect(panel.m_giftNode.active).toBe(Boolean(GradeGiftID));
    if (!GradeGiftID) return;
    const price = gifts[GradeGiftID].GetItemNum;
    // The purse is emptied and then holds exactly the price, so the first tap fails for want of
    // yuanbao and the second depends on the level alone.
    game().ReduceItem(ItemGoodsType.yuanbao, game().Yuanbao);
    expect(tap(panel.m_buyBtn)).toBe(0);
    game().AddItem(ItemGoodsType.yuanbao, price);
    tap(panel.m_buyBtn);
    const isReached = Number(id) <= OWN;
    expect([id, game().ShopData.IsReceiveVIPPrivilegeGift(id)]).toEqual([id, isReached]);
    game().AddItem(ItemGoodsType.yuanbao, price);
    expect(tap(panel.m_buyBtn)).toBe(0);
    sold += Number(isReached);
  });
  // Without this the loop would also pass if no reached level had a gift.
  expect(sold).toBeGreaterThan(2);
});

it('mini-game hosts give the yuanbao of each reached level once a day', async () => {
  const panel = await show(WindowID.UIVipPanel);
  const claimAll = () =>
    levels().map((_, place) => {
      panel.m_levels.scrollTo(place, true);
      return tap(panel.m_getBtn);
    });
  const due = levels().map(([id, { DailyDiamondNum }]) => (Number(id) <= OWN ? DailyDiamondNum : 0));
  expect(claimAll()).toEqual(due);
  expect(claimAll()).toEqual(due.map(() => 0));
});

it('the heroes of reached levels can be called once', async () => {
  const panel = await show(WindowID.UIVipPanel);
  const guests = levels().filter(([, { RewardID }]) => RewardID);
  const copies = () => guests.map(([, { RewardID }]) => game().HeroData.GetHeroNumByID(RewardID));
  const call = async () => {
    for (const guest of panel.node.getComponentsInChildren(UIVipLevelRewardItem)) {
      guest.node.emit('click');
      const dialog = await whenOpen(WindowID.UIHeroInfoDialog);
      tap(dialog.m_exchangeBtn);
      // All guests open the same window ID, so one dialog goes before the next guest is clicked.
      dialog.RemoveSelf();
      director.run(1);
    }
  };
  // One copy for a reached level, none otherwise; this holds only if the player starts without
  // these heroes.
  const reached = guests.map(([id]) => Number(Number(id) <= OWN));
  await call();
  expect(copies()).toEqual(reached);
  await call();
  expect(copies()).toEqual(reached);
});

it.each([
  ['WeiChat', 0],
  ['BL', 1],
] as const)(
  'days and tasks alone lead on %s to level %i: a host without videos asks for none',
  async (place, level) => {
    // The game from beforeEach already has the player at OWN; here the level must come from the
    // counts below.
    await openGame();
    playOn(place);
    const { ShopData } = game();
    Object.assign(ShopData, { TotalLoginNum: 3, TotalTaskNum: 20 });
    ShopData.CheckVipUp();
    // Left before the check, so that a failing one does not keep the host for later tests.
    leaveHost();
    expect(ShopData.VipLevel).toBe(level);
  },
);

it('the task about the daily yuanbao leads on hosts to where they count', async () => {
  playOn('WeiChat');
  goToDailyTask(DailyTaskType.ReceiveVipFreeYuanbao);
  await whenOpen(WindowID.UIVipPanel);
  leaveHost();
});
