/*
 * Plays the lessons for new players against a whole game that is opened before each test and
 * closed after it. The first tests run through every lesson by the numbers: the rows of the guide
 * table say how many steps there are, the scripts say which event ends each of them, and that
 * event is raised by hand instead of tapping. The tests after them take up single promises: the
 * lantern, the fight, the curtain, the spotlight, rewards in flight, the hand, and lessons that
 * fail or give way. Guiding is switched on for the length of a test, and whatever still plays is
 * cleared before the game closes.
 */
import { buildPackage } from '@content/package';
import { director, Node, ScrollView } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { hear, restart } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { turnAt } from '@game/ui/common/FingerTip';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { NewGuideManager } from './NewGuideManager';
import { NewGuideType } from './NewGuideUtils';
import { features } from './scripts/features';
import { inOpenFight } from './scripts/fights';
import { firstTowns } from './scripts/firstTowns';

const written = buildPackage();
const tables = written as unknown as ConfigPackage;
const guide = () => NewGuideManager.Instance;
/**
 * The cast drops the typing of payloads by event, so that the loops below can raise whatever event
 * a step names with one and the same payload.
 */
const raise = (event: GEvent, ...payload: unknown[]) =>
  (EventDispacher.Instance.Dispach as (event: GEvent, ...payload: unknown[]) => void)(event, ...payload);
const overlay = () => whenOpen(WindowID.UIGuide);
/**
 * A numeric enum lists its names among its values as well. The filter keeps the numbers above
 * zero.
 */
const lessons = Object.values(NewGuideType).filter(
  (type): type is NewGuideType => typeof type === 'number' && type > 0,
);
/**
 * A lesson without a script yields an empty list, and its steps then all end on ConfirmGuide.
 */
const actionsOf = (type: NewGuideType) => ({ ...firstTowns, ...features })[type] ?? [];
const stepsOf = (type: NewGuideType) => Object.values(written.Guide).filter(({ Group }) => Group === type);

beforeEach(async () => {
  await openGame();
  AppUtils.EnaleGuide = true;
});
afterEach(async () => {
  guide().Clear();
  AppUtils.EnaleGuide = false;
  await closeGame();
});

// The name comes first in each pair because the title takes the first value; the tests use the
// number.
describe.each(lessons.map((type) => [NewGuideType[type], type] as const))('the lesson %s', (_name, type) => {
  it('goes from step to step by what the player does, and is never given again', async () => {
    const heard = hear(GEvent.FinishGuide);
    guide().TriggerGuide(type);
    await overlay();
    // Only the index counts. In Level01 steps 0 to 3 have no endsOn and are confirmed, step 4 ends
    // on Guide_ClickTaskInfo and step 5 on Guide_ClickTaskGoto.
    for (const [step] of stepsOf(type).entries()) {
      expect([guide().IsPlayingByType(type), guide().CurGuide?.GuideStep]).toEqual([true, step]);
      raise(actionsOf(type)[step]?.endsOn ?? GEvent.ConfirmGuide, { ItemID: '' });
    }
    // Asks for this lesson and not for IsPlaying, since the end of one lesson may start another,
    // as Level01 starts Task.
    expect(guide().IsPlayingByType(type)).toBe(false);
    expect(heard[0]).toEqual(['FinishGuide', type]);
    restart(tables);
    expect(guide().TriggerGuide(type)).toBeNull();
  });

  it('lets go of the screen wherever it is broken off', async () => {
    // Breaks the lesson off once at each step. Every round starts it afresh, so the record and the
    // windows of the round before have to go first.
    for (const [stop] of stepsOf(type).entries()) {
      restart(tables);
      GameDataManager.Instance.GuideData.Clear();
      UIManager.Instance.DestroyAllWindows([], true);
      vi.spyOn(guide(), 'IsCompleteByType').mockReturnValue(false);
      guide().TriggerGuide(type);
      await overlay();
      // Gives one entry for each step before the stop, undefined where the script has none. A
      // slice would be too short for a lesson with fewer actions than rows, and would stop at an
      // earlier step. With stop 0 nothing is raised.
      for (const action of Array.from({ length: stop }, (_, step) => actionsOf(type)[step])) {
        raise(action?.endsOn ?? GEvent.ConfirmGuide, { ItemID: '' });
      }
      // The language has changed, or the page was loaded anew.
      guide().Clear();
      UIManager.Instance.DestroyAllWindows([], true);
      const isOpen = UIManager.Instance.FindWindow(WindowID.UIGuide) !== null;
      expect([guide().IsPlaying, isOpen, GameManager.Instance.IsGamePause]).toEqual([false, false, false]);
      // The event that would have ended the broken step must find nobody who still listens and
      // goes on with the lesson.
      raise(actionsOf(type)[stop]?.endsOn ?? GEvent.ConfirmGuide, { ItemID: '' });
      expect(guide().IsPlaying).toBe(false);
    }
  });
});

it.each([NewGuideType.CollectCoin, NewGuideType.UpGradeBuild])(
  'lesson %i sends a lantern away that is in the sky',
  async (type) => {
    // Listens before the lesson starts, because its first step sends the event as soon as it
    // begins.
    const heard = hear(GEvent.Guide_HideFlyProp);
    guide().TriggerGuide(type);
    await overlay();
    expect(heard).toEqual([['Guide_HideFlyProp']]);
  },
);

it('a player who travels on by the lesson hears the story of the next town before he learns to fight', async () => {
  guide().TriggerGuide(NewGuideType.OpenNextLevel);
  await overlay();
  for (const { endsOn = GEvent.ConfirmGuide } of actionsOf(NewGuideType.OpenNextLevel)) raise(endsOn);
  // The last step of the script sets this flag when it ends, so both texts and both buttons have
  // to be passed first.
  expect(guide().IsClickNextLevel).toBe(true);
});

it('the fight of a lesson can only be left when it is over, also when it is lost', async () => {
  // The fight's window must be open before the step begins: without it there is no button to hide.
  const { FightControlBar } = await show(WindowID.UIFightHUD);
  guide().TriggerGuide(NewGuideType.Battle);
  await overlay();
  const steps = actionsOf(NewGuideType.Battle);
  // Finds the step by identity, as the script holds the very same object. It has index 5, so five
  // events are raised and the open fight has just begun.
  for (const { endsOn = GEvent.ConfirmGuide } of steps.slice(0, steps.indexOf(inOpenFight))) {
    raise(endsOn, { ItemID: '' });
  }
  expect(FightControlBar.HomeBtn.active).toBe(false);
  // Ends the lesson in the middle of the step, without Guide_FightFinish. The button comes back
  // through the step's undo.
  guide().FinishGuide();
  expect(FightControlBar.HomeBtn.active).toBe(true);
});

it('a lesson steps aside while a curtain hides what it speaks of', async () => {
  const { m_content } = await show(WindowID.UIGuide);
  const isSeen = () => {
    // Lets a frame pass, since the lesson looks for a curtain while the game runs and not at the
    // moment one opens.
    director.step(0.05);
    return m_content.active;
  };
  const before = isSeen();
  await show(WindowID.UILevelLoading, {});
  const meanwhile = isSeen();
  UIManager.Instance.DestroyWindow(WindowID.UILevelLoading);
  expect([before, meanwhile, isSeen()]).toEqual([true, false, true]);
});

describe('the spotlight', () => {
  /** A button in the middle of the screen that the lesson about collecting points at. */
  async function pointAtButton() {
    const button = new Node('button');
    button.setSize(120, 80);
    button.setPosition(375, 600);
    button.blocksTouches = true;
    director.scene!.addChild(button);
    const window = await show(WindowID.UIGuide);
    window.m_anywhere.node.active = false;
    const light = window.m_spotlight;
    // Looks the button up anew each time, and answers null once it is destroyed.
    light.follow(() => (button.isValid ? button : null), true);
    const play = (seconds: number) => {
      // Rounding can add an update: 0.5 seconds give five, but ten times 0.1 stays just below 1,
      // so one second gives eleven.
      for (let passed = 0; passed < seconds; passed += 0.1) light.OnUpdate(0.1);
    };
    const lets = (x: number, y: number) => light.m_hollowMask.isInInteractHollow({ x, y });
    return { button, light, play, lets };
  }

  it('lets a finger only through to its target, and follows it', async () => {
    const { button, light, play, lets } = await pointAtButton();
    play(0.5);
    expect([lets(375, 600), lets(100, 100), light.m_finger.node.active]).toEqual([true, false, true]);
    button.setPosition(200, 900);
    play(0.5);
    expect([lets(375, 600), lets(200, 900)]).toEqual([false, true]);
  });

  it('brings a list to its target and lets it stand still until something else is asked for', async () => {
    const { button, light, play, lets } = await pointAtButton();
    const view = new Node('view');
    view.setSize(750, 300);
    view.setPosition(375, 500);
    const list = view.addComponent(ScrollView);
    const content = new Node('content');
    content.setSize(750, 2000);
    content.anchorY = 1;
    // The content hangs from its upper edge, which meets that of the view: half of 300 above the
    // middle.
    content.y = 150;
    view.addChild(content);
    list.content = content;
    director.scene!.addChild(view);
    content.addChild(button);
    button.setPosition(0, -1500);
    play(1);
    // Without scrolling the button would lie at 500 + 150 - 1500 = -850. An offset of 1240 lifts
    // it to 390, where its lower edge, 40 below, rests on the view's edge at 350.
    expect([lets(375, 400), list.offset.y, list.vertical]).toEqual([true, 1240, false]);
    light.cover();
    expect(list.vertical).toBe(true);
  });

  it.each([
    ['is gone', ({ button }: { button: Node }) => button.destroy(), 4],
    ['lies under a window', () => cover(), 4],
    ['is left alone', () => {}, 30],
  ])('opens the whole screen when its target %s', async (_, happen, seconds) => {
    // The first half second lets the light settle on the button, so that the hole is closed around
    // it before something happens.
    const { button, play, lets } = await pointAtButton();
    play(0.5);
    happen({ button });
    play(seconds);
    expect(lets(100, 100)).toBe(true);
  });

  function cover(): void {
    const window = new Node('window');
    window.setSize(750, 1334);
    window.setPosition(375, 667);
    // Added last, the window lies above the button and takes its touches, though the button itself
    // is still there.
    window.blocksTouches = true;
    director.scene!.addChild(window);
  }
});

it('a lesson lets the player see what he has just won before it speaks, but not for ever', async () => {
  const coin = new Node('coin');
  UIManager.Instance.GetRootNodeByUIType(UIType.UIReward)!.addChild(coin);
  guide().TriggerGuide(NewGuideType.CollectCoin);
  const { m_stage: narrator, m_anywhere: anywhere } = await overlay();
  const speaks = () => [narrator.active, anywhere.node.active];
  director.run(1);
  expect(speaks()).toEqual([false, false]);
  coin.destroy();
  director.run(0.1);
  expect(speaks()).toEqual([true, true]);

  // This node is never removed, so the next step has to stop waiting by itself.
  UIManager.Instance.GetRootNodeByUIType(UIType.UIReward)!.addChild(new Node('stuck'));
  raise(GEvent.ConfirmGuide);
  director.run(3);
  expect(narrator.active).toBe(true);
});

it.each([
  [60, 60],
  [375, 60],
  [720, 60],
  [720, 700],
  [720, 1300],
  [60, 1300],
])('the hand that points at %i, %i stays on the screen', (x, y) => {
  const angle = (turnAt({ x, y }) * Math.PI) / 180;
  // The hand comes from below on the right, and turns about its fingertip.
  const reach = 110;
  // Turns the offset (110, -110) by the angle. Unturned, the hand at 60, 60 would have its wrist
  // at 170, -50, below the screen.
  const wrist = {
    x: x + reach * (Math.cos(angle) + Math.sin(angle)),
    y: y + reach * (Math.sin(angle) - Math.cos(angle)),
  };
  expect([wrist.x > 0 && wrist.x < director.visibleWidth, wrist.y > 0 && wrist.y < director.visibleHeight]).toEqual([
    true,
    true,
  ]);
});

it('lessons that cannot be shown do not hold the player up', () => {
  // Fails at once, within the call, so the lesson is already given up when TriggerGuide returns.
  vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementation((_id, _data, _onShown, onFail) => {
    onFail?.();
    return null;
  });
  guide().TriggerGuide(NewGuideType.Level01);
  expect([guide().IsPlaying, guide().IsCompleteByType(NewGuideType.Level01)]).toEqual([false, true]);
  // The manager passes over the lesson, but the saved record doesn't count it as learned.
  expect(GameDataManager.Instance.GuideData.IsCompleteByType(NewGuideType.Level01)).toBe(false);
});

it('a hint gives way to the next lesson, a lesson does not', async () => {
  guide().TriggerGuide(NewGuideType.DisPatchTips);
  await overlay();
  guide().TriggerGuide(NewGuideType.DisPatch);
  // The hint counts as complete although its text was not confirmed.
  expect([guide().IsPlayingByType(NewGuideType.DisPatch), guide().IsCompleteByType(NewGuideType.DisPatchTips)]).toEqual(
    [true, true],
  );
  expect(guide().TriggerGuide(NewGuideType.Battle)).toBeNull();
});
