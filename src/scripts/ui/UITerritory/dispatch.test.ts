import { ConfigType } from '@content/ConfigType';
import { textTable } from '@content/texts';
import { director } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { init } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { hear } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import type { UIBuildingAssign } from './UIBuildingAssign';
import { timeSaved } from './Worker';

const ChapterID = '3101';
const config = () => ConfigManager.Instance;
const heroData = () => GameDataManager.Instance.HeroData;
const building = (id: string) => LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(id)!;

let house: string;
let other: string;
/** Three heroes of the house's school, and one of another. */
let fit: string[];
let stranger: string;
let dispatch: UIBuildingAssign;

const open = async () => {
  dispatch = await show(WindowID.UIBuildingAssign, { ItemID: house, ChapterID });
  director.run(0.3);
};
const listed = () =>
  Array.from({ length: 9 }, (_, index) => dispatch.GetItem(index)?.data?.heroID).filter((id) => id !== undefined);

beforeEach(async () => {
  await openGame();
  [house, other] = String(LevelManager.Instance.GetLevelConfig()!.LevelBuilding).split(';');
  for (const id of [house, other]) building(id).SetOccupyState(TerritoryBuildOccupyState.Occupied);
  const kind = config().GetConfigByType(ConfigType.LevelBuilding, house)!.BuildingID;
  const school = config().GetConfigByType(ConfigType.Building, kind)!.JobType;
  const heroes = Object.entries(config().GetConfigSheetByType(ConfigType.Hero)!);
  for (const hero of Object.values(heroData().GetHeroMap())) hero.HeroNum = 0;
  fit = heroes
    .filter(([, row]) => row.JobType === school && row.BeginStar === 1101)
    .map(([id]) => id)
    .slice(0, 3);
  stranger = heroes.find(([, row]) => row.JobType !== school)![0];
  for (const id of [...fit, stranger]) heroData().AddHero(id);
});
afterEach(closeGame);

describe('the window that sends heroes to work', () => {
  it('lists the heroes of the school by what they bring, and the others on their own tab', async () => {
    heroData().UpgradeHeroLevel(fit[2], 9);
    building(house).AssignHeroByID(fit[0]);
    building(other).AssignHeroByID(fit[1]);
    await open();
    expect(listed()).toEqual([fit[2], fit[1]]);
    dispatch.m_tabs.choose(1);
    director.run(0.1);
    expect(listed()).toEqual([stranger]);
    const row = dispatch.GetItem(0)!;
    expect([row.AssignBtn.active, row.m_unassignLabel.text]).toEqual([false, expect.stringContaining('只能用于管理')]);
  });

  it('sends a free hero at once', async () => {
    await open();
    const heard = hear(GEvent.BuildingAssignHero, GEvent.Guide_DisPatch, GEvent.HideAllFingerTips);
    dispatch.GetItem(0)!.AssignBtn.emit('click');
    expect(heard.map(([name]) => name)).toEqual(['BuildingAssignHero', 'Guide_DisPatch', 'HideAllFingerTips']);
    expect([building(house).AssignHero, dispatch.isValid]).toEqual([fit[0], false]);
  });

  it.each([
    ['m_confirmBtn', true],
    ['m_cancelBtn', false],
    ['m_closeBtn', false],
  ] as const)('asks before it takes a hero from another house: %s', async (answer, moves) => {
    building(other).AssignHeroByID(fit[0]);
    await open();
    // Free heroes come first.
    expect(listed()).toEqual([fit[1], fit[2], fit[0]]);
    dispatch.GetItem(2)!.AssignBtn.emit('click');
    const question = await whenOpen(WindowID.UIBuildingHeroReassign);
    director.run(0.5);
    question[answer].node.emit('click');
    question[answer].node.emit('click');
    expect([building(house).AssignHero, building(other).AssignHero]).toEqual(moves ? [fit[0], null] : [null, fit[0]]);
    expect([question.IsClosing, dispatch.isValid]).toEqual([true, !moves]);
  });

  it('calls the hero at work back, and says so when there is none', async () => {
    const tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockReturnValue();
    await open();
    dispatch.OnClickRecall();
    expect(tips).toHaveBeenCalledWith('没有可以召回的英雄');
    building(house).AssignHeroByID(fit[0]);
    expect(dispatch.m_workerGroup.active).toBe(true);
    dispatch.OnClickRecall();
    expect([building(house).AssignHero, dispatch.isValid]).toEqual([null, false]);
    const note = await whenOpen(WindowID.UIBuildingAssignTips);
    expect([note.m_loss.node.active, note.m_gain.node.active]).toEqual([true, false]);
  });

  it('tells anew what a hero brings as soon as he has another star', async () => {
    building(house).AssignHeroByID(fit[0]);
    await open();
    const bonuses = () =>
      [dispatch.m_worker, dispatch.GetItem(0)!.m_worker].map(({ m_incomeLabel }) => m_incomeLabel.text);
    const before = bonuses();
    for (const id of fit.slice(0, 2)) {
      heroData().UpgradeHeroStar(id);
      EventDispacher.Instance.Dispach(GEvent.UpgradeHeroStar, id);
    }
    const after = bonuses();
    expect(after.every((bonus, index) => bonus !== before[index])).toBe(true);
  });

  it('tells of no risen skill when a row shows another hero, whose skills are higher', async () => {
    heroData().UpgradeHeroLevel(stranger, 130);
    await open();
    dispatch.m_tabs.choose(1);
    director.run(0.1);
    expect([listed(), heroData().SkillUpList]).toEqual([[stranger], []]);
  });

  it('leads to the chests when the player has no hero of the school', async () => {
    for (const id of fit) heroData().GetHeroDataByID(id)!.HeroNum = 0;
    await open();
    expect([listed(), dispatch.m_emptyList.active]).toEqual([[], true]);
    dispatch.m_tabs.choose(1);
    expect(dispatch.m_emptyList.active).toBe(false);
  });

  it('points at the next level until the hero can run the house by himself, and then tells of it', async () => {
    const place = config().GetConfigByType(ConfigType.LevelBuilding, house)!;
    const { AutoLevel } = place;
    place.AutoLevel = 5;
    onTestFinished(() => {
      place.AutoLevel = AutoLevel;
    });
    GameDataManager.Instance.Token = new BigNumber(1e9);
    heroData().UpgradeHeroLevel(fit[0], 4);
    building(house).AssignHeroByID(fit[0]);
    await open();
    expect([dispatch.finger_spriteAnim.isPointing, dispatch.IsPlayFinger]).toEqual([true, true]);
    heroData().UpgradeHeroLevel(fit[0]);
    EventDispacher.Instance.Dispach(GEvent.UpgradeHeroLevel, fit[0]);
    const note = await whenOpen(WindowID.UIBuildingAssignTips);
    expect(dispatch.finger_spriteAnim.isPointing).toBe(false);
    expect([note.m_gain.base.active, note.m_gain.autoLine.active]).toEqual([false, true]);
  });
});

it.each([
  ['a gain', true, false, true, ['Off', 'On']],
  ['a loss', false, true, false, ['On', 'Off']],
])('notes whether the house runs by itself after %s', async (_what, isAssign, wasAuto, isAuto, words) => {
  init('en', textTable('en'));
  const amount = new BigNumber(5);
  const data = { isAssign, LastOutput: amount, NowOutput: amount, wasAuto, isAuto };
  const { m_gain, m_loss } = await show(WindowID.UIBuildingAssignTips, data);
  const { autoLine, before, after } = isAssign ? m_gain : m_loss;
  expect([autoLine.active, [before, after].map(({ m_label }) => m_label.text)]).toEqual([true, words]);
});

it('keeps the note about a change for two seconds after it was last shown', async () => {
  const amount = new BigNumber(5);
  const data = { isAssign: true, LastOutput: amount, NowOutput: amount, wasAuto: false, isAuto: false };
  const note = await show(WindowID.UIBuildingAssignTips, data);
  director.run(1.5);
  await show(WindowID.UIBuildingAssignTips, data);
  director.run(1.5);
  expect(note.isValid).toBe(true);
  director.run(0.6);
  expect(note.isValid).toBe(false);
});

it.each([
  [2, 50],
  [1.5, 33],
  [4, 75],
  [1, 0],
])('work that goes %d times faster saves %d percent of the time', (speed, percent) => {
  expect(timeSaved(speed)).toBe(percent);
});
