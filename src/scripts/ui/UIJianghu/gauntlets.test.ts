import { modes } from '@content/economy/modes';
import { director, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { challengeOf, chapterIdOf, WULIN, winStage } from '@game/deeds/gauntlet';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { ChallengeType } from '@game/rules/FightUtils';
import { setClock } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIChallengeShopItem } from './UIChallengeShopItem';
import type { UIWulinDuplicateDialog } from './UIWulinDuplicateDialog';
import { UIWulinDuplicateItem } from './UIWulinDuplicateItem';

const game = () => GameDataManager.Instance;
let tips: string[];
/** The data of the fights that were entered. */
let fights: unknown[];

beforeEach(async () => {
  setClock('2026-05-04T12:00');
  system.platform = 'native';
  await openGame();
  [tips, fights] = [[], []];
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation((text) => void tips.push(text));
  vi.spyOn(GameManager.Instance, 'EnterFight').mockImplementation((...fight) => void fights.push(fight));
});
afterEach(closeGame);

const openWulin = () => show(WindowID.UIWulinDuplicateDialog, { fightMode: FightMode.WulinDuplicate });

/** The chapters in view by their numbers. */
function chaptersIn(dialog: UIWulinDuplicateDialog): Map<string, UIWulinDuplicateItem> {
  director.run(1.1);
  const items = dialog.node.getComponentsInChildren(UIWulinDuplicateItem);
  return new Map(items.map((item) => [item.m_chapterLabel.text, item]));
}

it('leads into the chapter that comes next, and only into that one', async () => {
  game().DuplicateData.WulinChapterID = 3611;
  winStage(WULIN);
  const chapters = chaptersIn(await openWulin());
  const [before, current, next] = ['10', '11', '12'].map((number) => chapters.get(number)!);
  expect([before, current, next].map(({ m_levelLabel, m_lockNode }) => [m_levelLabel.text, m_lockNode.active])).toEqual(
    [
      ['6/6', false],
      ['1/6', false],
      ['6/6', true],
    ],
  );
  before.OnClickStartFightBtn();
  next.OnClickStartFightBtn();
  expect([tips, fights]).toEqual([['该章节已完成，请挑战更高章节', '该章节未解锁'], []]);
  current.OnClickStartFightBtn();
  expect(fights).toEqual([
    [FightMode.WulinDuplicate, { levelID: 35062, chapterID: 3611, challengeType: ChallengeType.None }],
  ]);
});

it('shows that the scroll is full when the last chapter is finished, and that nothing begins anew', async () => {
  game().DuplicateData.WulinChapterID = 3600 + modes.wulin.chapters;
  const list = await openWulin();
  expect(list.m_resetNote.active).toBe(true);
  for (let stage = 0; stage < modes.wulin.stages; stage++) winStage(WULIN);
  const end = chaptersIn(await openWulin()).get(String(modes.wulin.chapters + 1))!;
  expect([end.m_endNode.active, end.m_currentNode.active, list.m_resetNote.active]).toEqual([true, false, false]);
  end.OnClickStartFightBtn();
  expect(fights).toEqual([]);
});

it('opens each gate on its days, for three chapters', async () => {
  const gates = async () => (await show(WindowID.UIChallengeDialog)).m_items;
  const awake = async () => (await gates()).map(({ m_keeper }) => m_keeper.active);
  expect(await awake()).toEqual([false, true, false]);
  const [inner, outer] = await gates();
  inner.OnClickItem();
  expect(tips.splice(0)).toEqual(['未到开启时间']);
  outer.OnClickItem();
  const list = await whenOpen(WindowID.UIWulinDuplicateDialog);
  expect([list.m_title.text, list.m_helpBtn.node.active]).toEqual(['外功挑战赛', false]);

  const course = challengeOf(ChallengeType.External);
  const chapterID = chapterIdOf(course);
  chaptersIn(list).get('1')!.OnClickStartFightBtn();
  expect(fights).toMatchObject([[FightMode.Challenge, { chapterID, challengeType: ChallengeType.External }]]);
  for (let stage = 0; stage < 3 * modes.challenge.stages; stage++) winStage(course);
  list.Show({ fightMode: FightMode.Challenge, challengeType: ChallengeType.External });
  chaptersIn(list).get('4')!.OnClickStartFightBtn();
  expect([tips, fights.length]).toEqual([['挑战次数已用完'], 1]);

  setClock('2026-05-10T12:00');
  expect(await awake()).toEqual([true, true, true]);
});

it('sells for points, shows what is left, and leads back to the gates', async () => {
  game().ChallengeData.ChallengePoint = 130;
  (await show(WindowID.UIChallengeDialog)).OnClickShopBtn();
  const shop = await whenOpen(WindowID.UIChallengeShopDialog);
  const [coins, , shards] = shop.node.getComponentsInChildren(UIChallengeShopItem);
  const state = () => [coins, shards].map(({ m_limitLabel, m_buyBtn }) => [m_limitLabel.text, m_buyBtn.poor]);
  coins.OnClickBuyBtn();
  shards.OnClickBuyBtn();
  expect([shop.m_integralNumLabel.text, state()]).toEqual([
    '持有：10',
    [
      ['限购：0', false],
      ['限购：4', true],
    ],
  ]);

  // Midnight fills the shelves under the player's eyes, and he can buy at once.
  game().ChallengeData.ChallengePoint = 60;
  for (const moment of ['2026-05-04T23:59:59', '2026-05-05T00:00:01']) {
    setClock(moment);
    game().OnUpdate(1.1);
  }
  const [fresh] = shop.node.getComponentsInChildren(UIChallengeShopItem).filter(({ isValid }) => isValid);
  fresh.OnClickBuyBtn();
  expect([fresh.m_limitLabel.text, game().ChallengeData.ChallengePoint]).toEqual(['限购：0', 0]);

  shop.OnClickClose();
  await whenOpen(WindowID.UIChallengeDialog);
});
