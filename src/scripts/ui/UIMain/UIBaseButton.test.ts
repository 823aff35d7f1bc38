/*
 * Puts a small subclass of UIBaseButton on the engine's stage and checks when it is locked, what a
 * tap does and how its red point moves. Tips are gathered in `tips` instead of being shown, and
 * `opened` counts the taps that got through. The stage and the event listeners are cleared after
 * each test, so that a button left over can't answer the next one's events.
 */
import { UnlockType } from '@content/kinds/story';
import { director, Node } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { init } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { pretendLesson } from '@game/testing/lesson';
import { newGame } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIBaseButton } from './UIBaseButton';

class FeatureButton extends UIBaseButton {
  opened = 0;
  /**
   * Both conditions get the same value; `IsLock` and `LockTip` read the one that belongs to the
   * type.
   */
  constructor(type: UnlockType, condition: number) {
    super();
    this.m_unlockType = type;
    this.m_LockLevelNum = condition;
    this.m_unlockTaskID = condition;
  }
  override HasRed() {
    return true;
  }
  override Open() {
    this.opened++;
  }
}

const make = (type: UnlockType, condition: number) => {
  const button = new FeatureButton(type, condition);
  const node = new Node();
  // `onLoad` calls `UpdateUI`, which passes over a point that is null, so both are set before the
  // button is added.
  button.m_lockPoint = node.addChild(new Node('lock'));
  button.m_redPoint = node.addChild(new Node('redPoint'));
  node.addComponent(button);
  director.stage.addChild(node);
  return button;
};
let tips: string[];

beforeEach(() => {
  newGame();
  AudioManager.Instance.EnablePlaySoundEffect = false;
  tips = [];
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation((text) => void tips.push(text));
  init('zh', { main: { unlockLevelTips: 'level %{level}', unlockLevelTaskTips: '%{levelName} %{taskLevelIndex}' } });
});
afterEach(() => {
  director.stage.destroyAllChildren();
  EventDispacher.Instance.Clear();
  init('zh', {});
});

it('stays locked until the player reaches a level', () => {
  const button = make(UnlockType.Level, 2);
  const looks = () => [button.m_lockPoint!.active, button.m_redPoint!.active];
  expect([button.IsLock, ...looks()]).toEqual([true, true, false]);
  button.node.emit('click');
  expect([tips, button.opened]).toEqual([['level 2'], 0]);
  // The test doesn't call `UpdateUI`: the new looks come from the button's own listening. At level
  // 2 the check 2 < 2 no longer locks.
  GameDataManager.Instance.ChapterData.GetCurrentChapter().GotoNextLevel();
  expect([button.IsLock, ...looks()]).toEqual([false, false, true]);
  // Of these three taps only the first opens: the second falls into a loading scene, the third
  // into a lesson.
  button.node.emit('click');
  GameManager.Instance.IsLoadingScene = true;
  button.node.emit('click');
  GameManager.Instance.IsLoadingScene = false;
  pretendLesson(NewGuideType.Task);
  button.node.emit('click');
  expect([tips.length, button.opened]).toEqual([1, 1]);
});

it('stays locked until a task is done and was seen', () => {
  const isDone = vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(false);
  const button = make(UnlockType.Task, 8100103);
  button.node.emit('click');
  expect(tips).toEqual(['石桥 3']);
  isDone.mockReturnValue(true);
  // The button doesn't read the event's data but asks `IsLock` again, so the mock has to say true
  // first.
  EventDispacher.Instance.Dispach(GEvent.SpecificTaskFinished, { ItemID: '8100103', UID: 1 });
  expect(button.m_lockPoint!.active).toBe(false);
});

it('is never locked without a condition', () => {
  expect(make(UnlockType.None, 0).IsLock).toBe(false);
});

it('lets its red point beat three times and rest, and begin anew', () => {
  const button = make(UnlockType.None, 0);
  const scaleAfter = (seconds: number) => {
    director.run(seconds);
    return button.m_redPoint!.scale;
  };
  // The second round starts the pulse anew after 0.9 seconds. Counted from there, the checks fall
  // at 0.6, 0.9, 1.8 and 2.7 seconds. The values fit beats of 0.6 seconds with a peak in the
  // middle; a pulse that went on would peak at 2.7, so 0.8 there shows rest.
  for (const _ of [1, 2]) {
    button.RedPointAnimation();
    expect(scaleAfter(0.6)).toBeCloseTo(0.8, 1);
    expect(scaleAfter(0.3)).toBeCloseTo(1, 1);
  }
  expect(scaleAfter(0.9)).toBeCloseTo(0.8, 1);
  expect(scaleAfter(0.9)).toBeCloseTo(0.8, 1);
});
