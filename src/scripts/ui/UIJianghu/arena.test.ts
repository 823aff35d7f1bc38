import { verdicts } from '@art/jianghu/arena';
import { UIMainBtnType } from '@content/kinds/story';
import { textTable } from '@content/texts';
import { director, system } from '@engine';
import { init } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { WindowID } from '@game/Common/UIEnums';
import { endChallenge } from '@game/deeds/arena';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADManager } from '@game/Managers/ADManager';
import { GameManager } from '@game/Managers/GameManager';
import { FightMode } from '@game/rules/FightMode';
import { setClock } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIArenaRankItem } from './UIArenaRankItem';

const FIRST_RANK = 830001;
const game = () => GameDataManager.Instance;
const arena = () => game().GetDataByType(SaveDataType.Arena);
const openArena = () => show(WindowID.UIArenaDialog);
let tips: string[];

beforeEach(async () => {
  setClock('2026-05-01T12:00');
  system.platform = 'native';
  await openGame();
  tips = hearTips();
});
afterEach(closeGame);

it('leads to a fight with a rival as long as the day has challenges', async () => {
  const enter = vi.spyOn(GameManager.Instance, 'EnterFight').mockImplementation(() => {});
  const [, second] = (await openArena()).m_challengeItems;
  second.OnClickChallenge();
  const opponentData = arena().GetOpponentsByIndex(1);
  expect(enter).toHaveBeenCalledWith(FightMode.Arena, { arenaRank: FIRST_RANK, opponentData });
  arena().RemainChallengeTimes = 0;
  second.OnClickChallenge();
  expect([enter.mock.calls.length, tips]).toEqual([1, ['挑战次数已用完']]);
});

it('shows how each challenge went, and others when all are over', async () => {
  for (const index of [0, 1]) {
    arena().ChallengeOpponent(index);
    endChallenge(FIRST_RANK, index === 0);
  }
  const dialog = await openArena();
  const open = () => dialog.m_challengeItems.map(({ m_challengeBtn }) => m_challengeBtn.node.active);
  expect([open(), dialog.m_challengeItems.map(({ m_stars }) => m_stars.active)]).toEqual([
    [false, false, true],
    [true, false, false],
  ]);
  arena().ChallengeOpponent(2);
  endChallenge(FIRST_RANK, true);
  dialog.Show();
  expect(open()).toEqual([true, true, true]);
});

it.each([
  [LanguageType.Chinese, ''],
  [LanguageType.TraditionalChinese, '_jp'],
  [LanguageType.English, '_en'],
  [LanguageType.Japanese, '_jp'],
  [LanguageType.Korean, '_kr'],
])('seals a challenge in the language of the player (%s)', async (language, script) => {
  game().UserData.Language = language;
  for (const index of [0, 1]) {
    arena().ChallengeOpponent(index);
    endChallenge(FIRST_RANK, index === 0);
  }
  const [won, lost] = (await openArena()).m_challengeItems.map(({ m_resultSprite }) => m_resultSprite.picture);
  expect([won, lost]).toEqual([`arena:ico_win_01${script}`, `arena:ico_lost_01${script}`]);
  expect(Object.keys(verdicts)).toEqual(expect.arrayContaining([won, lost].map((seal) => seal.split(':')[1])));
});

it('introduces rivals in the language that the player reads now', () => {
  const names = () => {
    arena().SaveData();
    game().flush();
    arena().ReadData();
    return arena().Opponents.map(({ playerName }) => playerName);
  };
  const chinese = names();
  init('en', textTable('en'));
  expect(names()).toEqual(Array(3).fill(expect.stringMatching(/^[ -~]+$/)));
  init('zh', textTable('zh'));
  expect(names()).toEqual(chinese);
});

it.each([
  ['native', false],
  ['browser', true],
] as const)('offers more challenges for a video outside the app (%s)', async (platform, isOffered) => {
  system.platform = platform;
  arena().RemainChallengeTimes = 0;
  const dialog = await openArena();
  expect([dialog.m_refreshOpBtn, dialog.m_buyTimesBtn].map(({ node }) => node.active)).toEqual([false, isOffered]);
  if (!isOffered) return;
  const video = vi.spyOn(ADManager.Instance, 'ShowVideo');
  for (const isWatched of [false, true]) {
    video.mockImplementation((_place, _facts, onClose) => onClose(isWatched));
    dialog.OnClickBuyTimesBtn();
  }
  expect([arena().RemainChallengeTimes, dialog.m_refreshOpBtn.node.active]).toEqual([3, true]);
});

it('hands over the prize of a rank once', async () => {
  const dialog = await openArena();
  const ranks = await show(WindowID.UIArenaRankDialog);
  const [first, second] = ranks.node.getComponentsInChildren(UIArenaRankItem);
  game().Yuanbao = 0;
  expect([dialog.m_rewardPoint.active, first.m_receiveBtn.interactable, second.m_receiveBtn.interactable]).toEqual([
    true,
    true,
    false,
  ]);
  first.OnClickReceive();
  first.OnClickReceive();
  second.OnClickReceive();
  expect([game().Yuanbao, dialog.m_rewardPoint.active, first.m_gotSprite.active]).toEqual([5, false, true]);
});

it.each([
  ['inside the rank', 30, FIRST_RANK, '30/60', 0.5],
  ['into the next rank', 67, FIRST_RANK + 1, '7/70', 0.1],
])('lets the points climb %s, and leads back to the rivals', async (_, arenaPoints, arenaRank, label, progress) => {
  const oldStanding = { oldArenaRank: FIRST_RANK, oldArenaPoints: 15 };
  const data = { ...oldStanding, arenaRank, arenaPoints };
  const dialog = await show(WindowID.UIFightWinDialog_Arena, data);
  const { m_pointsLabel, m_pointsProgBar } = dialog.m_standing;
  expect([m_pointsLabel.text, m_pointsProgBar.progress]).toEqual(['15/60', 0.25]);
  director.run(1);
  expect([m_pointsLabel.text, Number(m_pointsProgBar.progress.toFixed(6))]).toEqual([label, progress]);
  const enter = vi.spyOn(GameManager.Instance, 'EnterMain').mockImplementation((_page, onBottomBar) => onBottomBar?.());
  dialog.OnClickConfirm();
  expect(enter.mock.calls[0][0]).toBe(UIMainBtnType.JiangHu);
  await openArena();
});
