/*
 * Plays story scenes through the game's real managers and windows, and checks which scene comes
 * when, what rests meanwhile and what follows. Each test starts from an opened game with altered
 * tables, in which the first town has scenes for its start, its end and taps on two houses. A test
 * then asks for a scene directly or dispatches a game event, moves the engine's clock on by hand
 * where time matters, and reads the scene that is playing.
 */
import { PlotTriggerType } from '@content/kinds/story';
import { buildPackage } from '@content/package';
import { director, Node } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager, type ConfigPackage } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { WaitingRoom } from '@game/Managers/WaitingRoom';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { leaveHost, playOn } from '@game/testing/hosts';
import { hear, restart } from '@game/testing/newGame';
import { closeGame, fetchWindows, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { PlotManager } from './PlotManager';

const { LevelStart, LevelEnd, LevelClickBuild } = PlotTriggerType;
const [TOWN, HOUSE, OTHER_HOUSE] = [32001, 33001, 33002];
/**
 * Stays unaltered beside the tables below, because the test of a new game takes it in again to
 * meet that game's own first scene.
 */
const written = buildPackage();

/** The real game, but for a first town whose story shows every case. */
const tables = {
  ...written,
  Level: { ...written.Level, [TOWN]: { ...written.Level[TOWN], PlotIDs: '1;2;3;4;5;6;7' } },
  PlotGroup: {
    ...written.PlotGroup,
    1: { TriggerType: LevelStart, TriggerValue: '', Group: '11;12;13' },
    2: { TriggerType: LevelStart, TriggerValue: '', Group: '11;12;13' },
    3: { TriggerType: LevelClickBuild, TriggerValue: HOUSE, Group: 11 },
    4: { TriggerType: LevelClickBuild, TriggerValue: HOUSE, Group: 11 },
    5: { TriggerType: LevelClickBuild, TriggerValue: OTHER_HOUSE, Group: '' },
    6: { TriggerType: LevelEnd, TriggerValue: '', Group: 11 },
  },
  PlotItem: {
    ...written.PlotItem,
    11: { Name: '阿墨', Talk: '早。', Icon: 'ink_talk', IsRight: 0 },
    12: { Name: '大锅叔', Talk: '吃饭。', Icon: 'wok_talk', IsRight: 1 },
    13: { Name: '阿墨', Talk: '好。', Icon: '', IsRight: 0 },
  },
} as unknown as ConfigPackage;

const story = () => PlotManager.Instance;
const town = () => LevelManager.Instance.GetCurrentChapter();

beforeEach(async () => {
  await openGame();
  ConfigManager.Instance.TakeIn(tables);
  // Comes after the tables, so that the story starts with the altered scenes in place.
  story().Init();
});
afterEach(async () => {
  await closeGame();
  GameManager.Instance.IsGamePause = false;
});

it.each([
  ['a start', LevelStart, 0, [2, 1]],
  ['an end', LevelEnd, 0, [6]],
  ['a tap on a house', LevelClickBuild, HOUSE, [4, 3]],
  ['a tap on another house', LevelClickBuild, OTHER_HOUSE, [5]],
  ['a tap on a house without a story', LevelClickBuild, 33012, []],
])('plays the scenes for %s once each, the last one first', (_, type, value, scenes) => {
  // Three tries are one more than the longest list expected, so a scene told twice would show. For
  // a start they give 2, 1 and undefined, and the filter drops the last.
  const played = Array.from({ length: 3 }, () => {
    const scene = story().TriggerByLevelID(TOWN, type, value);
    // Without this the scene would still be playing, and the next try would get null for that
    // reason alone.
    story().Finish();
    return scene?.ID;
  });
  expect(played.filter(Boolean)).toEqual(scenes);
  // Told scenes stay told after a restart, so a start gives null although groups 1 and 2 still
  // match it.
  restart(tables);
  expect(story().TriggerByLevelID(TOWN, type, value)).toBeNull();
});

it('shows line after line while the town rests', async () => {
  const heard = hear(GEvent.UnlockNewSystemTips);
  await show(WindowID.UISetting);
  story().TriggerByLevelID(TOWN, LevelStart);
  expect(GameManager.Instance.IsGamePause).toBe(true);
  const window = await whenOpen(WindowID.UIPlot);
  expect(UIManager.Instance.FindWindow(WindowID.UISetting)).toBeNull();

  const { m_nameLabel, m_RichText, m_roleIcon, m_nameContainer, m_continueBtn } = window;
  // The group 11;12;13 has three lines. The click that ends a round brings up the next line, and
  // the third click ends the scene, so each round reads the window before it clicks.
  const lines = Array.from({ length: 3 }, () => {
    // The second half of a double tap must not skip a line.
    expect(m_continueBtn.interactable).toBe(false);
    // The first line ignores taps a little longer, as the player may still be tapping on the town.
    director.run(window.m_nameLabel.text === '阿墨' ? 0.9 : 0.3);
    expect(m_continueBtn.interactable).toBe(true);
    const side = [m_nameContainer.x > 0, m_roleIcon.node.scaleX < 0];
    // An inactive portrait turns the third entry into false instead of a picture, as in the last
    // line expected below.
    const line = [m_nameLabel.text, m_RichText.text, m_roleIcon.node.active && m_roleIcon.picture, ...side];
    expect(GameManager.Instance.IsGamePause).toBe(true);
    m_continueBtn.node.emit('click');
    return line;
  });
  expect(lines).toEqual([
    ['阿墨', '早。', 'Textures/heroPic/ink_talk', false, false],
    ['大锅叔', '吃饭。', 'Textures/heroPic/wok_talk', true, true],
    ['阿墨', '好。', false, false, false],
  ]);
  expect([story().IsPlaying, GameManager.Instance.IsGamePause, heard.length]).toEqual([false, false, 1]);
  expect(UIManager.Instance.FindWindow(WindowID.UIPlot)).toBeNull();
});

it('can be left by the Escape key, and is not told again', async () => {
  const scene = story().TriggerByLevelID(TOWN, LevelEnd);
  await whenOpen(WindowID.UIPlot);
  director.run(1);
  director.events.emit('escaped');
  expect([story().IsPlaying, story().IsCompleteByID(scene!.ID)]).toEqual([false, true]);
});

it('a scene waits until the player has seen what he has won', async () => {
  const fireworks = new Node('fireworks');
  UIManager.Instance.GetRootNodeByUIType(UIType.UIReward)!.addChild(fireworks);
  story().TriggerByLevelID(TOWN, LevelStart);
  const { node, m_continueBtn } = await whenOpen(WindowID.UIPlot);
  director.run(1);
  // An ordinary first line would accept taps by now, so the closed button shows that the scene is
  // waiting for the reward layer to empty.
  expect([node.opacity, m_continueBtn.interactable]).toEqual([0, false]);
  fireworks.destroy();
  // A slow phone.
  director.run(1.5, 0.2);
  expect([node.opacity, m_continueBtn.interactable]).toEqual([255, true]);
});

it.each([
  ['a scene', () => story().TriggerByLevelID(TOWN, LevelStart)],
  ['a lesson', () => vi.spyOn(NewGuideManager.Instance, 'IsPlaying', 'get').mockReturnValue(true)],
  ['a build without a story', () => vi.spyOn(AppUtils, 'EnablePlot', 'get').mockReturnValue(false)],
])('keeps silent during %s', (_, begin) => {
  // The house has scenes 3 and 4 still untold, so the null below comes from the silence that each
  // row begins.
  begin();
  expect(story().TriggerByLevelID(TOWN, LevelClickBuild, HOUSE)).toBeNull();
});

it('drops a scene that cannot be shown, and plays it another time', () => {
  // Just the first call fails, by calling onFail at once; the second trigger reaches the real
  // window manager. Scene 6 comes again because a failed scene is not recorded as told.
  vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementationOnce((_id, _data, _onShown, onFail) => {
    onFail?.();
    return null;
  });
  story().TriggerByLevelID(TOWN, LevelEnd);
  expect([story().IsPlaying, GameManager.Instance.IsGamePause]).toEqual([false, false]);
  expect(story().TriggerByLevelID(TOWN, LevelEnd)?.ID).toBe(6);
});

it.each([true, false])(
  'a new game begins with its first scene, before any lesson (lessons: %s)',
  async (hasLessons) => {
    ConfigManager.Instance.TakeIn(written as unknown as ConfigPackage);
    AppUtils.EnaleGuide = hasLessons;
    // Registered before the first expectation, so the guide is reset even when one fails.
    onTestFinished(() => {
      NewGuideManager.Instance.Clear();
      AppUtils.EnaleGuide = false;
    });
    await show(WindowID.UIMain);
    EventDispacher.Instance.Dispach(GEvent.LoadMainMapDone);
    expect([story().CurPlot?.ID, NewGuideManager.Instance.IsLevel01Playing]).toEqual([820101, hasLessons]);
    expect(town().GetBuildingItemModelByID(HOUSE)?.OccupyState).not.toBe(TerritoryBuildOccupyState.Occupied);
  },
);

it('a player who never taps a new house hears of it when he rests', async () => {
  await fetchWindows(WindowID.UIPlot);
  await show(WindowID.UIMain);
  const [quiet, telling] = [33012, HOUSE].map((id) => town().GetBuildingItemModelByID(id)!);
  quiet.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  director.run(5);
  expect(story().IsPlaying).toBe(false);
  telling.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  // One second is too short a rest. After 1 + 4 = 5 seconds scene 4 is playing, and scene 3
  // follows within another five once that one is skipped.
  director.run(1);
  expect(story().IsPlaying).toBe(false);
  director.run(4);
  expect(story().CurPlot?.ID).toBe(4);
  story().CurPlot!.Skip();
  director.run(5);
  expect(story().CurPlot?.ID).toBe(3);
});

describe('a finished town', () => {
  const finish = () => {
    // The progress reaches its target before the event goes out, so a listener that looks at the
    // town finds it finished.
    town().ChapterMainProgress = town().ChapterMainTarget;
    EventDispacher.Instance.Dispach(GEvent.FinishChapterMainProgress, { chapterID: '3101' });
  };

  it('has its last scene, also after a return to the title', () => {
    // Drops the listeners, so the last scene can come only if Init registers them again.
    EventDispacher.Instance.Clear();
    story().Init();
    finish();
    expect(story().CurPlot?.ID).toBe(6);
  });

  it('tells it before the lesson about the way on', () => {
    // A running lesson silences a tap on a house, as tested above, but the last scene of a town
    // goes ahead of it.
    vi.spyOn(NewGuideManager.Instance, 'IsPlaying', 'get').mockReturnValue(true);
    finish();
    expect(story().CurPlot?.ID).toBe(6);
  });

  it('first has the scenes of its houses that the player has not seen', () => {
    town().GetBuildingItemModelByID(HOUSE)!.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    finish();
    const told: (number | undefined)[] = [];
    // Skip starts the next waiting scene before it returns: no time passes in this loop, and it
    // ends when nothing is left to tell.
    while (story().IsPlaying) {
      told.push(story().CurPlot?.ID);
      story().CurPlot?.Skip();
    }
    expect(told).toEqual([4, 3, 6]);
  });

  it('plays it again when it was broken off', async () => {
    finish();
    await whenOpen(WindowID.UIPlot);
    // Destroying the windows ends the scene and the pause without marking it as told, so the next
    // load of the map brings scene 6 back.
    UIManager.Instance.DestroyAllWindows([], true);
    expect([story().IsPlaying, GameManager.Instance.IsGamePause]).toEqual([false, false]);
    EventDispacher.Instance.Dispach(GEvent.LoadMainMapDone);
    expect(story().CurPlot?.ID).toBe(6);
  });
});

// With no task done the start of the town is still to be told, and group 2 goes before group 1.
// One finished task is enough for silence.
it.each([
  [0, 2],
  [1, undefined],
])('greets a player who comes back after %i tasks with scene %s', (done, scene) => {
  town().ChapterMainProgress = done;
  EventDispacher.Instance.Dispach(GEvent.LoadMainMapDone);
  expect(story().CurPlot?.ID).toBe(scene);
});

it('lets a player who comes back take his coins first', () => {
  const { HangUpData } = GameDataManager.Instance;
  HangUpData.IsOffered = true;
  EventDispacher.Instance.Dispach(GEvent.LoadMainMapDone);
  expect(story().IsPlaying).toBe(false);
  // Taking the coins starts the scene by itself; the map's event is not sent again.
  HangUpData.ReceiveHangupRewards();
  expect(story().CurPlot?.ID).toBe(2);
});

it('ends with fireworks and the name of the last chapter', () => {
  const { ChapterData } = GameDataManager.Instance;
  // Both loops have empty bodies and stop when there is nowhere further to go. The chapters come
  // first, since town() then stands for the last one.
  while (ChapterData.GotoNextChapter());
  while (town().GotoNextLevel());
  const opened = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  const title = vi.spyOn(UIManager.Instance, 'ShowTitle').mockReturnValue();
  const scene = story().TriggerByLevelID(LevelManager.Instance.LevelID, LevelEnd);
  while (story().IsPlaying) story().NextStep();
  expect(scene?.ID).toBe(824090);
  expect(opened.mock.calls.map(([id]) => id)).toEqual([WindowID.UIPlot, WindowID.UIFinishLevelCelebration]);
  expect(title.mock.calls[0][0]).toMatchObject({ name: '归风', line: '风回来的时候，门要开着。' });
});

describe('the scene of a new town leads on', () => {
  const { UITreasury, UIPlayerRemarkTipsDialog, UILimitGift } = WindowID;
  // In town 4 the remark dialog comes even with the mark set, while in town 6 the mark suppresses
  // it. In town 3 the build decides between the treasury and the gift.
  it.each([
    [3, 'app', false, [UITreasury]],
    [3, 'host', false, [UILimitGift]],
    [4, 'app', true, [UIPlayerRemarkTipsDialog]],
    [5, 'app', false, []],
    [6, 'app', false, [UIPlayerRemarkTipsDialog]],
    [6, 'app', true, []],
  ])('in town %i, on the %s, rated: %s', (index, build, isRated, windows) => {
    playOn(build === 'app' ? 'app' : 'WeiChat');
    GameDataManager.Instance.RoleData.SetIsRemark(isRated);
    const opened = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
    const queued = vi.spyOn(WaitingRoom.Instance, 'Wait').mockReturnValue();
    const scene = story().TriggerByLevelID(32000 + index, LevelStart);
    while (story().IsPlaying) story().NextStep();
    expect(scene?.ID).toBe(820000 + 100 * index);
    // What follows a scene goes to the waiting room, so the scene's own window is the one opened
    // directly.
    expect(opened.mock.calls.map(([id]) => id)).toEqual([WindowID.UIPlot]);
    expect(queued.mock.calls.map(([id]) => id)).toEqual(windows);
    leaveHost();
  });
});
