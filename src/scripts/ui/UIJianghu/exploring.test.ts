import { HeroQuality } from '@content/kinds/heroes';
import { system } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { callsHomeLeft, sendTeam, stateOf } from '@game/deeds/exploring';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { hear, setClock } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UIDispatchExploerDialog } from './UIDispatchExploerDialog';
import { UIDispatchExploerItem } from './UIDispatchExploerItem';
import type { UIExploreDialog } from './UIExploreDialog';
import { UIExploreItem } from './UIExploreItem';

const game = () => GameDataManager.Instance;
/** A site an hour away, for a team of three. */
const WELL = '37001';
const LIGHTHOUSE = '37002';
const HEROES = ['10001', '10002', '10003', '10004'];
let tips: string[];

beforeEach(async () => {
  setClock('2026-05-01T12:00');
  system.platform = 'native';
  await openGame();
  tips = hearTips();
  game().ChapterData.GetCurrentChapter().LevelID = String(LevelManager.Instance.TransformLevelIndexToID(12));
  for (const id of HEROES) game().HeroData.AddHero(id);
});
afterEach(closeGame);

const hill = () => show(WindowID.UIExploreDialog);
const chambers = ({ node }: UIExploreDialog) => node.getComponentsInChildren(UIExploreItem);
const gate = () => show(WindowID.UIDispatchExploerDialog, { exploreID: WELL });
const rows = ({ node }: UIDispatchExploerDialog) => node.getComponentsInChildren(UIDispatchExploerItem);

/** The clock moves on, and the windows hear of it. */
function playAt(time: string): void {
  setClock(time);
  game().ElapseUpdateSeconds(1);
}

it('leads from the hill to the gate, on the way, and home with the finds', async () => {
  const window = await hill();
  const [well, lighthouse] = chambers(window);
  expect([well.m_exploreBtn.node.active, lighthouse.m_lockNode.active]).toEqual([true, true]);
  well.OnClickExploreBtn();
  const dispatch = await whenOpen(WindowID.UIDispatchExploerDialog);
  const heard = hear(GEvent.FinishJianghuFuBen);
  // The best heroes are chosen already, and can be taken out again.
  for (const row of rows(dispatch).slice(0, 3)) row.OnClickSelfBtn();
  dispatch.OnClickConfirmDispatchBtn();
  expect(tips).toEqual(['至少选一位英雄']);
  dispatch.OnClickOnekeySelectBtn();
  dispatch.OnClickConfirmDispatchBtn();
  dispatch.OnClickConfirmDispatchBtn();
  expect([heard.length, stateOf(WELL), dispatch.IsClosing]).toEqual([1, ExploreItemState.Exploring, true]);
  expect([well.m_exploringNode.active, well.m_heads.filter(({ node }) => node.active).length]).toEqual([true, 3]);
  expect(window.m_duilieLabel.text).toBe('队伍：1/1');

  playAt('2026-05-01T12:20');
  expect(well.m_timeLabel.text).toMatch(/^00:3\d:/);
  const rewards = await show(WindowID.UIExploreRewardDialog, { exploreID: WELL });
  expect([rewards.m_closeBtn.node.active, rewards.m_receiveBtn.node.active]).toEqual([true, false]);
  // When the team comes back while the window is open, the player has to take its finds before he can close it.
  playAt('2026-05-01T13:00');
  expect([well.m_receiveNode.active, rewards.m_receiveBtn.node.active]).toEqual([true, true]);
  rewards.OnClickClose();
  expect(rewards.IsClosing).toBe(false);
  const before = game().Token;
  rewards.OnClickReceiveBtn();
  expect([rewards.IsClosing, game().Token.gt(before), well.m_exploreBtn.node.active]).toEqual([true, true, true]);
});

it('calls the teams that are back to the gate, one by one, from where each leaves again by one touch', async () => {
  game().ChapterData.GetCurrentChapter().LevelID = String(LevelManager.Instance.TransformLevelIndexToID(15));
  // Not those whom the game would choose.
  sendTeam(WELL, [HEROES[0], HEROES[3]]);
  sendTeam(LIGHTHOUSE, [HEROES[1]]);
  playAt('2026-05-01T23:00');
  const [well, lighthouse] = chambers(await hill());
  const before = game().Token;
  well.OnClickReceiveBtn();
  expect([game().Token.gt(before), lighthouse.m_receiveNode.active]).toEqual([true, true]);
  const gate = await whenOpen(WindowID.UIDispatchExploerDialog);
  gate.OnClickConfirmDispatchBtn();
  // The free place is filled, too.
  expect(game().ExploreData.GetExploreHeroIDsByID(WELL)).toEqual([HEROES[0], HEROES[2], HEROES[3]]);
  expect(lighthouse.m_receiveNode.active).toBe(false);

  (await whenOpen(WindowID.UIDispatchExploerDialog)).OnClickConfirmDispatchBtn();
  expect([WELL, LIGHTHOUSE].map(stateOf)).toEqual([ExploreItemState.Exploring, ExploreItemState.Exploring]);
});

it('takes as many as there are places, and keeps those whom a filter hides', async () => {
  const dispatch = await gate();
  rows(dispatch)[3].OnClickSelfBtn();
  expect(tips).toEqual(['探索队不能超过3人哦']);
  expect(dispatch.m_exploerNumLabel.text).toContain('3/4');
  rows(dispatch)[0].OnClickSelfBtn();
  dispatch.OnClickSelectTypeBtn();
  expect(dispatch.m_filters.map(({ node }) => node.active)).toEqual([false, true, true, true]);
  dispatch.Filter(HeroQuality.Legend);
  expect([dispatch.m_selectNode.node.active, dispatch.m_exploerNumLabel.text]).toEqual([
    false,
    expect.stringContaining('2/'),
  ]);
});

it('tells the player when he has no team left, and which heroes are out with the others', async () => {
  sendTeam(WELL, HEROES.slice(0, 2));
  const dispatch = await gate();
  const isAway = rows(dispatch).map(({ m_exploringNode }) => m_exploringNode.active);
  expect(isAway).toEqual([false, false, true, true]);
  rows(dispatch)[3].OnClickSelfBtn();
  expect(dispatch.m_exploerNumLabel.text).toContain('2/4');
  const [well] = chambers(await hill());
  well.OnClickExploreBtn();
  expect(tips).toEqual(['同时只能派遣出1支探索队']);
});

it('brings a team home for a video that was watched to its end, but not in the app', async () => {
  sendTeam(WELL, HEROES.slice(0, 2));
  expect(chambers(await hill())[0].m_adBtn.node.active).toBe(false);
  UIManager.Instance.DestroyAllWindows([], true);
  system.platform = 'wechat-game';
  const [well] = chambers(await hill());
  expect(well.m_adBtn.node.active).toBe(true);
  let isWatched = false;
  const video = vi
    .spyOn(ADManager.Instance, 'ShowVideo')
    .mockImplementation((_place, _facts, onClose) => onClose(isWatched));
  well.OnClickADBtn();
  expect(stateOf(WELL)).toBe(ExploreItemState.Exploring);
  isWatched = true;
  const left = callsHomeLeft();
  well.OnClickADBtn();
  expect([stateOf(WELL), callsHomeLeft(), well.m_receiveNode.active]).toEqual([
    ExploreItemState.Receive,
    left - 1,
    true,
  ]);

  while (callsHomeLeft()) game().ExploreData.SetADNum();
  well.OnClickADBtn();
  expect([video.mock.calls.length, tips]).toEqual([2, ['今天的加速次数用完了']]);
});
