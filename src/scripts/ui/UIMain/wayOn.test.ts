/*
 * Plays the step from one town to the next against a game opened afresh for each test: the scroll
 * on the home screen, the gate that moves the player on, the greeting in the new town, and the
 * button that promises what opens next. Tests put the current chapter where they need it, mostly
 * through stand(), then read labels and active flags or the calls that spies have caught. The home
 * screen opened before a test is shared in one variable, and a test that needs a new one stores it
 * there. Spies mostly come before the redraw or tap that is to meet them.
 */
import { UIMainBtnType } from '@content/kinds/story';
import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import { director, Node, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { init } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { TownWelcome } from '@game/Managers/TownWelcome';
import { UIManager } from '@game/Managers/UIManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { hear } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { UIMain } from './UIMain';
import type { UIMain_mapInfo } from './UIMain_mapInfo';
import { UIUnlockTipButton } from './UIUnlockTipButton';

/**
 * Whoever destroys the home screen must store its successor here, because stand() and promise()
 * reach the scroll and the button through it.
 */
let home: UIMain;
/**
 * Asked anew at each use, since the current chapter is another one after the step to the next
 * chapter; the loop in stand() relies on that.
 */
const chapter = () => LevelManager.Instance.GetCurrentChapter();

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  home = await show(WindowID.UIMain);
});
afterEach(closeGame);

/** The player stands in a town whose work is nearly or wholly done. */
function stand(levelID: number, missing = 0): void {
  // Walks forward one town at a time, and on to the next chapter when GotoNextLevel refuses. It
  // can't go back: a levelID at or behind the present town leaves the player where he is.
  const { ChapterData } = GameDataManager.Instance;
  while (Number(chapter().LevelID) < levelID) if (!chapter().GotoNextLevel()) ChapterData.GotoNextChapter();
  // Set after the walk, as progress belongs to the chapter he ends in. With a target of 9 and 4
  // missing it becomes 5.
  chapter().ChapterMainProgress = chapter().ChapterMainTarget - missing;
  home.MapInfo.Init();
}

describe("the town's scroll", () => {
  // A hidden part reads as false whatever text its label still holds, so one comparison covers
  // both visibility and wording. Markup tags are cut from the name.
  const looks = ({ m_mapNameLabel, m_mapProgLabel, m_mapProgressUI, NextMapUI, m_nextLevelBtn }: UIMain_mapInfo) => ({
    name: m_mapNameLabel.text.replace(/<[^>]*>/g, ''),
    work: m_mapProgressUI.active && m_mapProgLabel.text,
    wayOn: NextMapUI.active && m_nextLevelBtn.text,
  });

  it.each([
    [32002, 4, { name: '淡汤村 · 出门', work: '5/9', wayOn: false }],
    [32002, 0, { name: '淡汤村 · 出门', work: false, wayOn: '新城镇' }],
  ])('shows town %d with %d tasks left', (levelID, missing, seen) => {
    // The same town seen twice: 9 - 4 gives '5/9' and no way on; with none missing the progress
    // hides and the button to the next town takes its place.
    stand(levelID, missing);
    expect(looks(home.MapInfo)).toEqual(seen);
  });

  it('counts a town that asks for nothing as done', () => {
    // Dividing by a target of 0 would give no usable progress, so the bar must come out full and
    // the way on must be open.
    chapter().ChapterMainTarget = 0;
    home.MapInfo.Init();
    expect([home.MapInfo.m_mapProgBar.progress, home.MapInfo.NextMapUI.active]).toEqual([1, true]);
  });

  it('leads on to the next chapter from the last town of one, and nowhere at the end of the road', () => {
    const last = (isLastChapter: boolean) => {
      // Both answers are faked before stand(), because its Init is what draws the button from
      // them. The second call of last() just replaces the answers of the first.
      vi.spyOn(chapter(), 'IsInLastLevel').mockReturnValue(true);
      vi.spyOn(GameDataManager.Instance.ChapterData, 'IsInLastChapter').mockReturnValue(isLastChapter);
      stand(32001);
      return looks(home.MapInfo).wayOn;
    };
    expect([last(false), last(true)]).toEqual(['新章节', false]);
  });

  it('promises nothing behind the last town, and marks it when its work is done', () => {
    const { ChapterData } = GameDataManager.Instance;
    // The empty loop goes on until GotoNextChapter refuses, which leaves the player in the last
    // chapter; stand() then walks to its town 32040.
    while (ChapterData.GotoNextChapter());
    const signs = (missing: number) => {
      stand(32040, missing);
      return [home.MapInfo.m_rewardBtn.node.active, home.MapInfo.m_endSign.active];
    };
    // The second call finds the player already in 32040, so nothing but the progress differs
    // between the two rows. The reward stays hidden in both.
    expect([signs(1), signs(0)]).toEqual([
      [false, false],
      [false, true],
    ]);
  });

  it.each([
    [1, true],
    [0, false],
  ])('says at a touch on the reward with %d tasks left whether any are missing', (missing, isUnfinish) => {
    stand(32001, missing);
    // Spied on after stand(), so the first recorded call is the one caused by the touch. The spy
    // passes calls through, and the window really opens.
    const open = vi.spyOn(UIManager.Instance, 'ShowWindow');
    home.MapInfo.m_rewardBtn.node.emit('click');
    expect(open.mock.calls[0]).toEqual([WindowID.UINextLevelArea, { LevelID: '32001', isUnfinish }]);
  });

  it('celebrates the last task once', async () => {
    stand(32001, 1);
    const open = vi.spyOn(UIManager.Instance, 'ShowWindow');
    // One task was missing, so this one completes the town. Comparing the whole list of window IDs
    // also rules out a second celebration or another window.
    chapter().FinishTask(0);
    expect(open.mock.calls.map(([id]) => id)).toEqual([WindowID.UIFinishLevelCelebration]);
    // Init isn't called again after the task, so the scroll must have followed the progress by
    // itself.
    expect(home.MapInfo.NextMapUI.active).toBe(true);
  });
});

describe('the gate to the next town', () => {
  // The caller says whether work is unfinished; the gate gets it as data, whatever the progress of
  // the chapter is.
  const openGate = (isUnfinish = false) =>
    show(WindowID.UINextLevelArea, { LevelID: String(chapter().LevelID), isUnfinish });

  it('moves on once, however often it is tapped, and pays on top of the new purse', async () => {
    stand(32001);
    const yuanbao = GameDataManager.Instance.Yuanbao;
    // Listens from before the gate opens, so that the order of both events and any repetition show
    // up in the list.
    const heard = hear(GEvent.PassLevel, GEvent.PassLevelTask);
    const gate = await openGate();
    expect(gate.m_incomeLabel.text).toMatch(/^收入X\d/);
    director.run(0.5);
    // Two taps in a row, one straight to the handler and one through the button. A second step
    // would end in 32003 and double the events.
    gate.OnClickGoto();
    gate.GotoBtn.emit('click');
    expect(chapter().LevelID).toBe('32002');
    expect(heard.map(([name]) => name)).toEqual(['PassLevel', 'PassLevelTask']);
    expect(GameDataManager.Instance.Yuanbao).toBeGreaterThan(yuanbao);
    // The gate isn't gone at once after the tap; its node is checked when some more time has run.
    director.run(0.4);
    expect(gate.isValid).toBe(false);
  });

  it('only tells what waits while the work is not done', async () => {
    const gate = await openGate(true);
    expect([gate.GotoBtn.active, gate.m_rewardTips.active, gate.m_unfinishTips.active]).toEqual([false, false, true]);
  });

  it('gives nothing and counts nothing when the road ends', async () => {
    stand(32001);
    // Last town of its chapter, and no chapter follows: the step is refused. The work counts as
    // done, so nothing else holds the player back.
    vi.spyOn(chapter(), 'IsInLastLevel').mockReturnValue(true);
    vi.spyOn(LevelManager.Instance, 'NextChapter').mockReturnValue(false);
    const tip = vi.spyOn(UIManager.Instance, 'ShowTips');
    const yuanbao = GameDataManager.Instance.Yuanbao;
    const heard = hear(GEvent.PassLevelTask);
    (await openGate()).OnClickGoto();
    // A refused step must leave no trace: no finished task reported, no tip shown, and the purse
    // as it was before.
    expect([heard, tip.mock.calls, GameDataManager.Instance.Yuanbao]).toEqual([[], [], yuanbao]);
  });

  it('lets the story begin when the gift of the new town was taken', async () => {
    const receiveCb = vi.fn();
    const welcome = { levelID: 32002, receiveCb };
    const dialog = await show(WindowID.UINewLevelRewardDialog, welcome);
    expect(receiveCb).not.toHaveBeenCalled();
    dialog.m_receiveBtn.node.emit('click');
    // Taking the gift brings up a hero's window first. The callback has to wait until that one is
    // confirmed too, or the story would begin underneath it.
    const hero = await whenOpen(WindowID.UIHeroUnlock);
    expect(receiveCb).not.toHaveBeenCalled();
    hero.OnClickConfirm();
    expect(receiveCb).toHaveBeenCalledTimes(1);
  });
});

it.each([
  [true, ['绕路', '知了寨']],
  [false, ['知了寨']],
])('writes over a new town its name, and before it that of a chapter that begins there: %s', (isNewChapter, names) => {
  GameDataManager.Instance.ChapterData.GotoNextChapter();
  // A town that is already loaded and visible, handed out for whichever window is looked up, so
  // the titles needn't wait for a real one.
  const town = { TerritoryMap: { IsLoading: false }, node: { active: true } };
  vi.spyOn(UIManager.Instance, 'FindWindow').mockReturnValue(town as never);
  // Ends each title at once. The town's name comes after the chapter's, so without onDone the
  // second title would not follow.
  const title = vi.spyOn(UIManager.Instance, 'ShowTitle').mockImplementation((_title, onDone) => onDone?.());
  EventDispacher.Instance.Dispach(GEvent.ArriveInTown, { isNewChapter, hasGift: false });
  expect(title.mock.calls.map(([{ name }]) => name)).toEqual(names);
});

it('greets the player as soon as he sees the new town, even if he has gone to a fight before that', async () => {
  const title = vi.spyOn(UIManager.Instance, 'ShowTitle').mockImplementation((_title, onDone) => onDone?.());
  await show(WindowID.UITerritory);
  LevelManager.Instance.NextLevel();
  // The player leaves before the town could be seen. The greeting must stay pending: no title yet,
  // but IsGreeting still true.
  UIManager.Instance.DestroyAllWindows([], true);
  director.run(1);
  expect([title.mock.calls.length, TownWelcome.Instance.IsGreeting]).toEqual([0, true]);
  // Seeing the home screen again sets the pending greeting going: title, gift, then the hero. Only
  // the last confirmation ends it.
  home = await show(WindowID.UIMain);
  director.run(1);
  const gift = await whenOpen(WindowID.UINewLevelRewardDialog);
  gift.OnClickReceive();
  (await whenOpen(WindowID.UIHeroUnlock)).OnClickConfirm();
  expect([title.mock.calls.length, TownWelcome.Instance.IsGreeting]).toEqual([1, false]);
});

it('tells the story of a town at the beginning of a chapter once, after whoever waits at the gate has joined', async () => {
  const { Level } = buildPackage();
  // A scene of the next town, as this one has none for the arrival.
  ConfigManager.Instance.TakeIn({ Level: { ...Level, 32021: { ...Level[32021], PlotIDs: 822200 } } });
  vi.spyOn(UIManager.Instance, 'ShowTitle').mockImplementation((_title, onDone) => onDone?.());
  // The last town of its chapter, so NextChapter leads to 32021, the town that was given a scene
  // above.
  stand(32020);
  LevelManager.Instance.NextChapter();
  const gift = await whenOpen(WindowID.UINewLevelRewardDialog);
  // The player was away and takes what his town has earned.
  EventDispacher.Instance.Dispach(GEvent.ReceiveHangupRewards);
  // Taking the earnings while the gift is still open must not start the story early.
  expect(PlotManager.Instance.IsPlaying).toBe(false);
  gift.OnClickReceive();
  const hero = await whenOpen(WindowID.UIHeroUnlock);
  // The hero is already counted among the player's own while his window is still open; the story
  // waits for the confirmation.
  expect([hero.m_nameLabel.text, GameDataManager.Instance.HeroData.GetHeroNumByID(10022)]).toEqual(['站睡方丈', 2]);
  expect(PlotManager.Instance.IsPlaying).toBe(false);
  hero.OnClickConfirm();
  expect(PlotManager.Instance.CurPlot?.ID).toBe(822200);
  PlotManager.Instance.Finish();
  // A later load of the map would be another occasion to start the scene; it must not be told
  // twice.
  EventDispacher.Instance.Dispach(GEvent.LoadMainMapDone);
  expect(PlotManager.Instance.IsPlaying).toBe(false);
});

describe('the promise of what opens next', () => {
  // Looked up at each call, as home may have been replaced. The exclamation mark only quiets the
  // type: the last test of this group expects null here.
  const promise = () => home.node.getComponentInChildren(UIUnlockTipButton)!;
  const looks = () => [promise().m_nameLabel.text, promise().m_descLabel.text];

  it('counts towns first and then tasks', () => {
    expect(looks()).toEqual(['商店', '还差1座城镇']);
    // One step reaches the needed town, and the count changes from towns to tasks without a call
    // of UpdateUI.
    chapter().GotoNextLevel();
    expect(looks()).toEqual(['商店', '还差6个任务']);
  });

  it.each([
    ['zh', '第6座城镇开启幸运砸蛋'],
    ['en', 'Town 6 opens Lucky Egg'],
  ] as const)('tells in %s which town opens it', async (language, text) => {
    init(language, textTable(language));
    GameDataManager.Instance.UserData.Language = { zh: LanguageType.Chinese, en: LanguageType.English }[language];
    // With the tasks counted as finished, a town is the only thing left to wait for. The button
    // was drawn before this, hence the UpdateUI below.
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
    const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
    promise().UpdateUI();
    promise().node.emit('click');
    expect(tip).toHaveBeenCalledWith(text);
  });

  it('goes on behind the last thing that is open, and lets a ball of light fly for it', () => {
    const fly = vi.spyOn(promise(), 'CreateEffAndFly').mockImplementation(() => {});
    const done = ['8100206', '8100303'];
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockImplementation((id) =>
      done.includes(String(id)),
    );
    EventDispacher.Instance.Dispach(GEvent.SpecificTaskFinished, { ItemID: '8100303', UID: 1 });
    expect(looks()[0]).toBe('护镖');
    // Two tasks count as done, yet just one ball may fly, and the new position is kept in the user
    // data.
    expect(fly.mock.calls).toEqual([[4]]);
    expect(GameDataManager.Instance.UserData.UnlockTipsID).toBe(830004);
  });

  it('greets what has opened while there was no home screen', async () => {
    // Spied on at the prototype, because each return home makes a new button that a spy on the old
    // one would miss.
    const fly = vi.spyOn(UIUnlockTipButton.prototype, 'CreateEffAndFly').mockImplementation(() => {});
    const returnHome = async () => {
      UIManager.Instance.DestroyWindow(WindowID.UIMain);
      home = await show(WindowID.UIMain);
    };
    await returnHome();
    expect(fly).not.toHaveBeenCalled();
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockImplementation(
      (id) => String(id) === '8100206',
    );
    // Home twice after the shop has opened: the first return greets it, the second must know that
    // this was done.
    await returnHome();
    await returnHome();
    expect(fly.mock.calls).toEqual([[UIMainBtnType.Shop]]);
  });

  it('greets what opens with a town as soon as its story is told', () => {
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
    stand(32005);
    const fly = vi.spyOn(promise(), 'CreateEffAndFly').mockImplementation(() => {});
    LevelManager.Instance.NextLevel();
    // The promise moves on at once with the new town, but the ball is held back until its story
    // has finished.
    expect([looks(), fly.mock.calls]).toEqual([['英雄兑换', '还差1座城镇'], []]);
    PlotManager.Instance.Finish();
    expect(fly.mock.calls).toEqual([[5]]);
  });

  it('sends its ball of light to the page where the new thing is', async () => {
    const bar = await show(WindowID.UIBottomBar);
    const effects = EffectManager.Instance;
    // Finishes the first effect immediately, so the flight that follows it starts within the same
    // call.
    vi.spyOn(effects, 'CreateEffectAndDestroy').mockImplementation((_type, _parent, _place, _seconds, onDone) => {
      onDone?.();
      return new Node();
    });
    const fly = vi.spyOn(effects, 'ShowBezierFly').mockImplementation(() => {});
    for (const page of [UIMainBtnType.Tavern, UIMainBtnType.Max]) promise().CreateEffAndFly(page);
    const bag = bar.GetBottomBtnByType(UIMainBtnType.Tavern)!;
    // Two pages were asked for and one flight is expected: Max has no button on the bar to fly to.
    expect(fly.mock.calls.map(([, goal]) => goal)).toEqual([bag.node.find('Background')]);
  });

  it('never ends before the road', () => {
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
    stand(32039);
    promise().UpdateUI();
    expect(looks()).toEqual(['盐', '还差1座城镇']);
  });

  it('goes when there is nothing left', async () => {
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
    // No further town can be found and no task is open. The screen is made anew, so that the
    // button meets these answers from its start.
    vi.spyOn(LevelManager.Instance, 'GetLevelConfig').mockReturnValue(null);
    UIManager.Instance.DestroyWindow(WindowID.UIMain);
    home = await show(WindowID.UIMain);
    expect(promise()).toBeNull();
  });
});
