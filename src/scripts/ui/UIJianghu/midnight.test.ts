import { system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { WULIN, winStage } from '@game/deeds/gauntlet';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { GameManager } from '@game/Managers/GameManager';
import { FightMode } from '@game/rules/FightMode';
import { ChallengeType } from '@game/rules/FightUtils';
import { setClock } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UIWulinDuplicateDialog } from './UIWulinDuplicateDialog';
import { UIWulinDuplicateItem } from './UIWulinDuplicateItem';

const game = () => GameDataManager.Instance;
/** Lets midnight pass while a window is open. */
function sleepOver(): void {
  setClock('2026-05-02T00:00:01');
  game().OnUpdate(1.1);
}
const strip = ({ node }: UIWulinDuplicateDialog) =>
  node.getComponentsInChildren(UIWulinDuplicateItem).find(({ m_currentNode }) => m_currentNode.active)!;

beforeEach(async () => {
  // A Friday: the gates of the inner and of the poison school are not open on the same days.
  setClock('2026-05-01T23:50');
  system.platform = 'native';
  await openGame();
  game().CheckNewDay();
});
afterEach(closeGame);

it('brings new challenges to an arena that stays open', async () => {
  game().GetDataByType(SaveDataType.Arena).RemainChallengeTimes = 0;
  const window = await show(WindowID.UIArenaDialog);
  const looks = () => [window.m_refreshOpBtn.node.active, window.m_tomorrow.active];
  expect(looks()).toEqual([false, true]);
  sleepOver();
  expect(looks()).toEqual([true, false]);
});

it('leads the open journey back to the beginning of its chapter', async () => {
  winStage(WULIN);
  const window = await show(WindowID.UIWulinDuplicateDialog, {
    fightMode: FightMode.WulinDuplicate,
  });
  expect(strip(window).m_levelLabel.text).toBe('1/6');
  sleepOver();
  expect(strip(window).m_levelLabel.text).toBe('0/6');
});

it('lets no fight begin behind a gate that midnight has closed', async () => {
  const tips = hearTips();
  const enter = vi.spyOn(GameManager.Instance, 'EnterFight').mockImplementation(() => {});
  const window = await show(WindowID.UIWulinDuplicateDialog, {
    fightMode: FightMode.Challenge,
    challengeType: ChallengeType.Internal,
  });
  strip(window).OnClickStartFightBtn();
  expect(enter).toHaveBeenCalledTimes(1);
  sleepOver();
  strip(window).OnClickStartFightBtn();
  expect([enter.mock.calls.length, tips]).toEqual([1, ['未到开启时间']]);
});

it('opens the next gift of the seven days', async () => {
  system.platform = 'browser';
  const window = await show(WindowID.UISignWindow);
  window.m_SignInbtn.node.emit('click');
  const again = await show(WindowID.UISignWindow);
  expect(again.m_SignInbtn.poor).toBe(true);
  sleepOver();
  expect(again.m_SignInbtn.poor).toBe(false);
});
