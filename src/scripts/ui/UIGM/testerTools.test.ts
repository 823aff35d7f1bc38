import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { ComponentClass, EditBox } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { ChallengeType } from '@game/rules/FightUtils';
import { UIHeroState } from '@game/rules/heroes';
import { hear } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIGMItem } from './UIGMItem';
import { UIGMItem_Hero } from './UIGMItem_Hero';
import { UIGMItem_Level } from './UIGMItem_Level';
import { UIGMItem_Props } from './UIGMItem_Props';
import { UIGMItem_Time } from './UIGMItem_Time';

const WRONG_ENTRY = '增加道具，检查id区间和数量';
let tips: string[];

beforeEach(async () => {
  await openGame();
  tips = hearTips();
});
afterEach(closeGame);

const press = (button: ActionButton) => button.node.emit('click');
const game = () => GameDataManager.Instance;

async function tool<Tool extends UIGMItem>(type: ComponentClass<Tool>): Promise<Tool> {
  const window = await show(WindowID.UIGM);
  await vi.waitFor(() => expect(window.node.getComponentsInChildren(UIGMItem)).toHaveLength(4));
  return window.node.getComponentsInChildren(type)[0];
}

describe('the code', () => {
  it.each([
    ['open_sesame', 'open_sesame', true],
    ['open_sesame', 'Open_sesame', false],
    ['open_sesame', '', false],
    ['', '', false],
  ])('with the setting "%s" the entry "%s" opens the tools: %s', async (code, entry, opens) => {
    vi.spyOn(AppUtils, 'TesterCode', 'get').mockReturnValue(code);
    const dialog = await show(WindowID.UIWhatDialog);
    dialog.m_codeField.text = entry;
    press(dialog.m_enterBtn);
    if (opens) await whenOpen(WindowID.UIGM);
    expect(UIManager.Instance.FindWindow(WindowID.UIWhatDialog) === null).toBe(opens);
    expect(tips).toEqual(opens ? [] : ['什么也没有发生']);
  });
});

it('goods are given by whole amounts only', async () => {
  const goods = await tool(UIGMItem_Props);
  const { Coin, Yuanbao } = game();
  goods.m_coinField.text = '500';
  press(goods.m_coinBtn);
  for (const entry of ['', '-3', '1.5', 'many', '0']) {
    goods.m_yuanbaoField.text = entry;
    press(goods.m_yuanbaoBtn);
  }
  expect(game().Coin.minus(Coin).toNumber()).toBe(500);
  expect(game().Yuanbao).toBe(Yuanbao);
  expect(tips).toEqual(['增加金币:500']);
});

describe('heroes', () => {
  const enter = (fields: [EditBox, EditBox], texts: [string, string]) =>
    fields.forEach((field, index) => {
      field.text = texts[index];
    });

  it('join by their number', async () => {
    const heroes = await tool(UIGMItem_Hero);
    const [stranger] = game().HeroData.GetHeroIDListByState(UIHeroState.Lock);
    for (const [id, count] of [
      ['0', '1'],
      [stranger, '-1'],
      ['99999', '1'],
      [stranger, '2'],
    ]) {
      enter([heroes.m_idField, heroes.m_countField], [id, count]);
      press(heroes.m_addBtn);
    }
    expect(tips).toEqual([WRONG_ENTRY, WRONG_ENTRY, WRONG_ENTRY, `增加道具:${stranger}`]);
    expect(game().HeroData.GetHeroNumByID(stranger)).toBe(2);
  });

  it('join all together', async () => {
    const heroes = await tool(UIGMItem_Hero);
    const strangers = game().HeroData.GetHeroIDListByState(UIHeroState.Lock);
    const joined = hear(GEvent.UnlockHero);
    press(heroes.m_addAllBtn);
    expect(joined).toHaveLength(strangers.length);
    expect(game().HeroData.GetHeroIDListByState(UIHeroState.Lock)).toEqual([]);
  });
});

it('the way on is open until the road ends', async () => {
  const way = await tool(UIGMItem_Level);
  const levels = LevelManager.Instance;
  press(way.m_nextLevelBtn);
  expect(levels.LevelIndex).toBe(2);
  const { ChapterID } = levels;
  press(way.m_nextChapterBtn);
  expect(levels.ChapterID).toBe(ChapterID + 1);
  expect(tips).toEqual([t('building.enterNextLevel'), t('building.enterNextChapter')]);
  while (!levels.SaveDataChapters.IsInLastChapter()) levels.SaveDataChapters.GotoNextChapter();
  press(way.m_nextChapterBtn);
  expect(tips).toHaveLength(2);
});

it('the tries of the day come back', async () => {
  const way = await tool(UIGMItem_Level);
  const arena = game().GetDataByType(SaveDataType.Arena);
  const challenges = game().GetDataByType(SaveDataType.Challenge);
  arena.RemainChallengeTimes = 0;
  challenges.FinishChapter(ChallengeType.Internal);
  press(way.m_resetArenaBtn);
  press(way.m_resetChallengesBtn);
  expect(arena.RemainChallengeTimes).toBe(3);
  expect(challenges.GetChallengeTimes(ChallengeType.Internal)).toBe(0);
});

it('time passes as told, and stands still when it is stopped', async () => {
  const time = await tool(UIGMItem_Time);
  const seconds = vi.spyOn(game().RoleData, 'OnUpdateSecond');
  const frames = vi.spyOn(game().RoleData, 'OnUpdate');
  time.m_minutesField.text = time.m_buildingMinutesField.text = '10';
  press(time.m_addTimeBtn);
  expect(seconds).toHaveBeenCalledTimes(600);
  press(time.m_addBuildTimeBtn);
  expect(seconds).toHaveBeenCalledTimes(601);
  expect(frames).toHaveBeenLastCalledWith(600);

  press(time.m_pauseBtn);
  expect([game().IsUpdateLogic(), time.m_pauseBtn.text]).toEqual([false, '时间恢复']);
  press(time.m_pauseBtn);
  expect([game().IsUpdateLogic(), time.m_pauseBtn.text]).toEqual([true, '时间暂停']);
});
