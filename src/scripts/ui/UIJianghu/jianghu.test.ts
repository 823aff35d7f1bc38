import { clock, director, system, touchInput } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { eggRest, eggsLeft, isVideoEgg, smashEgg } from '@game/deeds/eggs';
import { escortPay, takeEscortPay, winEscortStage } from '@game/deeds/escort';
import { chaptersOf, WULIN } from '@game/deeds/gauntlet';
import { hasNews } from '@game/deeds/jianghu';
import { fightOut } from '@game/Fight/fightOut';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADManager } from '@game/Managers/ADManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { setClock } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HubiaoPointState } from './UIHubiaoPoint';
import { UIJianghuItem } from './UIJianghuItem';
import { UIPlaceItem } from './UIPlaceItem';
import { UISmashEggItem } from './UISmashEggItem';
import { UIWulin } from './UIWulin';

const game = () => GameDataManager.Instance;
const escorts = () => game().GetDataByType(SaveDataType.Hubiao);
const openPage = () => show(WindowID.UIJianghuPanel);
let tips: string[];

/** The player stands in that town of the road. */
function standIn(town: number): void {
  game().ChapterData.GetCurrentChapter().LevelID = String(LevelManager.Instance.TransformLevelIndexToID(town));
}

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  tips = hearTips();
});
afterEach(closeGame);

it('opens one place after the other, and tells when', async () => {
  const page = await openPage();
  const places = () => page.node.getComponentsInChildren(UIJianghuItem);
  const open = () =>
    places()
      .map(({ IsLock }) => (IsLock ? '-' : 'o'))
      .join('');
  expect(open()).toBe('-------');
  for (const place of places()) place.OnClickLock();
  expect(tips).toEqual([
    '到达第3座城镇后解锁',
    ...[11, 6, 12, 8, 9, 14].map((town) => `到达第${town}座城镇解锁此副本`),
  ]);
  const seen = [3, 8, 14].map((town) => {
    standIn(town);
    page.Show();
    return open();
  });
  expect(seen).toEqual(['o------', 'o-o-o--', 'ooooooo']);
});

it('opens no locked place by a touch on its lock', async () => {
  standIn(3);
  const page = await openPage();
  director.run(1);
  const asked = vi.spyOn(UIManager.Instance, 'ShowWindow');
  const { x, y } = page.node.getComponentInChildren(UIPlaceItem)!.m_lockContainer.node.toWorld();
  touchInput.start(1, x, y);
  touchInput.end(1, x, y);
  expect([tips, asked.mock.calls]).toEqual([['到达第11座城镇解锁此副本'], []]);
});

it('hints at a gauntlet until the player has found it', async () => {
  standIn(17);
  const news = () => [hasNews('wulin'), hasNews('challenge')];
  expect(news()).toEqual([true, true]);
  await show(WindowID.UIWulinDuplicateDialog, { fightMode: FightMode.WulinDuplicate });
  expect(news()).toEqual([false, true]);
});

it('counts down to a new day of the journey until its last chapter is won', async () => {
  standIn(17);
  const note = async () => (await openPage()).node.getComponentInChildren(UIWulin)!.m_noteLabel.text;
  const underWay = await note();
  game().DuplicateData.WulinChapterID = chaptersOf(WULIN).at(-1)! + 1;
  UIManager.Instance.DestroyAllWindows([], true);
  expect([underWay, await note()]).toEqual([expect.stringMatching(/\d:\d\d:\d\d$/), '']);
});

it.each([
  [0, false],
  [34003, true],
])('a quick fight that is stopped at stage %i asks for no other', async (FailLevelID, isStopped) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const result = await show(WindowID.UIHubiaoMopUpDialog, { WinLevelList: [34001, 34002], FailLevelID, RewardMap: {} });
  expect([result.m_failRow.active, result.m_failLabel.text !== '']).toEqual([isStopped, isStopped]);
  expect(complaint).not.toHaveBeenCalled();
});

it('calls to the eggs whenever one lies there that costs nothing', async () => {
  setClock('2026-03-01T12:00');
  game().OnUpdate(1.01);
  standIn(17);
  const page = await openPage();
  const isCalling = () => page.node.getComponentInChildren(UISmashEggItem)!.m_redPoint.active;
  const calls = [isCalling()];
  while (!isVideoEgg()) {
    smashEgg('silver');
    calls.push(isCalling());
    game().OnUpdate(1.01);
    setClock(new Date(clock.now() + 1000 * eggRest('silver')).toISOString());
    game().OnUpdate(1.01);
    calls.push(isCalling());
  }
  // What is left costs a video or yuanbao.
  expect(calls).toEqual([true, ...Array(4).fill([false, true]).flat(), false, false]);
  expect([eggsLeft('silver'), eggsLeft('gold')]).toEqual([2, 2]);
});

it('speaks of the tower only outside the app', async () => {
  expect((await openPage()).m_Layout.children).toHaveLength(6);
  UIManager.Instance.DestroyAllWindows([], true);
  system.platform = 'browser';
  expect((await openPage()).m_Layout.children).toHaveLength(7);
});

it('leads to the windows of its places', async () => {
  standIn(17);
  const page = await openPage();
  const asked = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  for (const place of page.node.getComponentsInChildren(UIPlaceItem)) place.OnClickItem();
  expect(asked.mock.calls.map(([id]) => WindowID[id])).toEqual([
    'UIWulinDuplicateDialog',
    'UISmashEgg',
    'UIExploreDialog',
    'UIJumpingChessDialog',
    'UIArenaDialog',
    'UIChallengeDialog',
  ]);
});

it.each([
  [34001, '...!>>>'],
  [34003, '.vv!>>>'],
  [34399, 'vvv!>..'],
])('shows the stages around %i on the escort road', async (levelID, expected) => {
  standIn(3);
  escorts().FinishLevel(levelID);
  const { m_points } = (await openPage()).UIHubiao;
  expect(m_points.map(({ PointState }) => '.v!>'[PointState]).join('')).toBe(expected);
  for (const point of m_points) if (point.PointState !== HubiaoPointState.Current) point.OnClickPoint();
  expect(new Set(tips).size).toBe(expected.includes('v') ? 2 : 1);
});

it('pays what the escorts have earned once, and shows it at once', async () => {
  standIn(3);
  setClock('2026-05-01T12:00');
  game().HeroData.AddHero(10002);
  const { UIHubiao: card } = await openPage();
  winEscortStage();
  game().Token = 0;
  const dialog = await show(WindowID.UIHubiaoHangupDialog);
  dialog.OnClickGetBtn();
  expect([tips, game().Token.toNumber()]).toEqual([['奖励不足，请稍后再来领取'], 0]);

  setClock('2026-05-01T12:10');
  game().ElapseUpdateSeconds(1);
  // The first stage brings 5 tokens a minute, on top of the basic 5.
  expect([card.m_total.text, dialog.m_amountLabel.text, dialog.m_timeLabel.text]).toEqual(['100', 'x 100', '00:10:00']);
  dialog.OnClickGetBtn();
  dialog.OnClickGetBtn();
  expect([card.m_total.text, game().Token.toNumber(), dialog.IsClosing]).toEqual(['0', 100, true]);
});

it('pays the extra part for a video that ends when the pay was taken in another dialog', async () => {
  standIn(3);
  setClock('2026-05-01T12:00');
  game().HeroData.AddHero(10002);
  winEscortStage();
  setClock('2026-05-01T12:10');
  const video = vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation(() => {});
  const first = await show(WindowID.UIHubiaoHangupDialog);
  first.OnClickADGetBtn();
  game().Token = 0;
  takeEscortPay(1);
  setClock('2026-05-01T12:11');
  video.mock.calls[0][2](true);
  expect([game().Token.toNumber(), escortPay().toNumber()]).toEqual([200, 10]);
});

it('previews a stage, whose robbers the player then fights for its prizes', async () => {
  standIn(3);
  (await openPage()).UIHubiao.OnClickNextLevel();
  const preview = await whenOpen(WindowID.UIHubiaoPKDialog);
  expect(preview.m_iconLayout.node.children).toHaveLength(1);
  expect(preview.m_prizes.map(({ countLabel }) => countLabel.text)).toEqual(['x40', 'x2']);

  game().HeroData.AddHero(10001);
  game().HeroData.UpgradeHeroLevel(10001, 20);
  game().GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(0);
  game().Token = 0;
  expect(fightOut(FightMode.Hubiao, { levelID: escorts().LevelID })).toBe('Win');
  expect([escorts().LevelID, game().Token.toNumber()]).toEqual([34002, 40]);
  expect((await openPage()).UIHubiao.m_points[2].PointState).toBe(HubiaoPointState.Pass);
});

it.each([
  ['what an escort raises for good', 34001, '每分钟+10'],
  ['nothing where Twig is only visited', 34400, undefined],
])('a victory tells %s', async (_, ItemID, told) => {
  const result = await show(WindowID.UIFightWinDialog, { fightMode: FightMode.Hubiao, ItemID, frActorDataList: [] });
  expect(result.m_raise.node.active ? result.m_raise.text : undefined).toBe(told);
});

it('keeps the stage of a lost fight', () => {
  game().HeroData.AddHero(10001);
  game().GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(0);
  escorts().FinishLevel(34200);
  expect([fightOut(FightMode.Hubiao, { levelID: 34200 }), escorts().LevelID]).toEqual(['Fail', 34200]);
});

it('stands where it stood when a fight that closed it is over', async () => {
  standIn(14);
  const page = await openPage();
  director.run(0.1);
  const { y } = page.ScrollView.maxOffset;
  expect(y).toBeGreaterThan(0);
  page.ScrollView.scrollTo(0, y);
  UIManager.Instance.DestroyWindow(WindowID.UIJianghuPanel, true);
  const next = await openPage();
  director.run(0.1);
  expect(next.ScrollView.offset.y).toBe(y);
});
