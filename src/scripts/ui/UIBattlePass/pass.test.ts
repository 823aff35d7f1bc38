/*
 * Plays the pass through its windows: claiming, the treasure, the purchase, the forecast and the
 * change of season. Tests move experience and the clock, then compare the data with what the
 * labels and buttons show. Seasons change only when OnUpdate runs after the clock has moved, so
 * the season tests do both.
 */
import { GoodsTile } from '@assets/basic/Prefabs/kit';
import { clock, director, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { buyPass, claimWholePass, passTreasure } from '@game/deeds/pass';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SeasonManager } from '@game/Managers/SeasonManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { setClock } from '@game/testing/newGame';
import { closeGame, fetchWindows, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIBattlePassBtn } from '../UIMain/featureButtons';

beforeEach(() => openGame());
afterEach(closeGame);

/**
 * A function rather than a constant, so that each use asks for the pass of the game now open.
 */
const pass = () => GameDataManager.Instance.BattlePassData;

it('gives what waits at once, and then the treasure as often as it is paid', async () => {
  const window = await show(WindowID.UIBattlePass);
  // The first level has a reward without any experience, so the button is ready while the bar is
  // still at 0.
  expect([window.m_allGetBtn.poor, window.m_barLabel.text]).toEqual([false, '0/25']);
  // Each level takes 25, so 60 makes level 3 with 10 left over. The open window must follow
  // without a call to UpdateUI.
  pass().AddExp(60);
  expect([window.m_levelLabel.text, window.m_barLabel.text]).toEqual(['3', '10/25']);
  const before = GameDataManager.Instance.Yuanbao;
  window.m_allGetBtn.node.emit('click');
  expect(window.m_allGetBtn.poor).toBe(true);
  expect(GameDataManager.Instance.Yuanbao).toBeGreaterThan(before);
  const dialog = await whenOpen(WindowID.UIGetBattlePassRewardDialog);
  // Rewards from several levels are claimed, but they are of one kind and so share a single cell.
  expect(dialog.m_layout.node.childCount).toBe(1);
  // The total is now 2555. Level 100 is reached at 99 times 25, or 2475, which leaves 80: exactly
  // the price of one treasure.
  pass().AddExp(2495);
  claimWholePass();
  window.UpdateUI();
  expect([passTreasure(), window.m_allGetBtn.kind]).toEqual([{ experience: 80, price: 80 }, 'buy']);
  window.m_allGetBtn.node.emit('click');
  // The first tap spends the 80. The second must neither pay again nor lower the level.
  window.m_allGetBtn.node.emit('click');
  expect([pass().Level, window.m_barLabel.text]).toEqual([100, '0/80']);
});

it('opens the better half for the rest of the season when it is paid', async () => {
  vi.spyOn(ShopManager.Instance, 'PurchaseGoods').mockImplementation((_product, _price, onSuccess) => {
    buyPass();
    onSuccess?.(true, []);
  });
  const rules = await show(WindowID.UIBattlePassRuleDialog);
  rules.m_buyBtn.node.emit('click');
  // The entries are worked out from left to right, so the claim comes last. Even at no experience,
  // three rewards wait once the pass is bought.
  expect([pass().IsBuyKingReceive(), rules.IsClosing, claimWholePass().length]).toEqual([true, true, 3]);
});

// A season lasts 20 days. 50 on the first day, or 500 in ten days, is a pace of 50 a day, so 1000
// in all and level 41 at 25 a level. 5000 in ten days would lead far past the end and stops at
// 100.
it.each([
  ['nothing before he has begun', '2026-06-02T12:00', 0, undefined],
  ['by his first day', '2026-06-02T12:00', 50, 41],
  ['by all days until now', '2026-06-12T00:00', 500, 41],
  ['no more than there is', '2026-06-12T00:00', 5000, 100],
])('names what all levels bring together, and what a player may expect: %s', async (_, today, experience, level) => {
  setClock('2026-06-02T00:00');
  // The season begins while the clock stands at its first day; only afterwards does the clock move
  // to the day of the forecast.
  pass().BeginSeason();
  pass().AddExp(experience);
  setClock(today);
  const rules = await show(WindowID.UIBattlePassRuleDialog);
  // Cuts the x off a count such as x70 before it is read as a number.
  const countsOf = (texts: { text: string }[]) => texts.map(({ text }) => Number(text.slice(1)));
  const whole = countsOf(rules.m_layout.node.getComponentsInChildren(GoodsTile).map((tile) => tile.countLabel));
  const expected = countsOf(rules.m_shares.filter(({ node }) => node.active));
  expect(rules.m_wholeLabel.text).toBe('全部100级合计');
  // The order matters as well: highest id first, as the dialog reverses what summed returns.
  expect(whole).toEqual([70, 75, 110, 40, 4750]);
  expect(rules.m_pace.active).toBe(level !== undefined);
  if (!level) return;
  expect(rules.m_paceLabel.text).toContain(`${level}级`);
  // At the last level the forecast must equal the whole. Below it, each kind must be there in a
  // smaller amount.
  if (level === 100) expect(expected).toEqual(whole);
  else expect(expected.every((count, place) => count > 0 && count < whole[place])).toBe(true);
});

it('calls to the first reward of a season that begins in an open page', async () => {
  system.platform = 'native';
  vi.spyOn(TaskManger.Instance, 'IsTaskShownAndFinished').mockReturnValue(true);
  setClock('2026-03-02T12:00');
  pass().BeginSeason();
  SeasonManager.Instance.Init();
  const home = await show(WindowID.UIMain);
  const { m_redPoint } = home.node.getComponentInChildren(UIBattlePassBtn)!;
  // Takes what the first level offers, so that the red point is off and can only come back with
  // the new season.
  claimWholePass();
  expect(m_redPoint?.active).toBe(false);
  // The season began at noon on the 2nd, yet one second after midnight on the 22nd is enough: its
  // days count from midnight.
  setClock('2026-03-22T00:00:01');
  GameDataManager.Instance.OnUpdate(1.01);
  expect(m_redPoint?.active).toBe(true);
});

it('tells at home what waited when the season ended, once', async () => {
  system.platform = 'native';
  const start = new Date('2026-03-02T12:00').getTime();
  let now = start;
  // The clock reads the variable at each call, so adding to now moves the time for the whole game.
  clock.replace(() => now);
  pass().BeginSeason();
  SeasonManager.Instance.Init();
  pass().AddExp(60);
  now += 20 * 86_400_000;
  const play = (seconds: number) => {
    for (let second = 0; second < seconds; second++) GameDataManager.Instance.OnUpdate(1.01);
  };
  play(5);
  // The new season has begun at level 1, but the rewards left over are not shown while the home
  // page is closed.
  expect([pass().Level, UIManager.Instance.FindWindow(WindowID.UIGetBattlePassRewardDialog)]).toEqual([1, null]);
  await fetchWindows(WindowID.UIGetBattlePassRewardDialog);
  await show(WindowID.UIMain);
  director.run(3);
  const dialog = await whenOpen(WindowID.UIGetBattlePassRewardDialog);
  expect([dialog.m_seasonLabel.active, dialog.m_layout.node.childCount]).toEqual([true, 1]);
  dialog.RemoveSelf();
  // More updates after closing must not bring the same dialog back to life.
  play(5);
  expect(dialog.IsClosing).toBe(true);
});
