import waiting from '@assets/basic/Prefabs/UI_Items/UIWaiting';
import { textTable } from '@content/texts';
import { assets, Box, director, Label, Node, type Prefab, prefab, system, Text, touchInput } from '@engine';
import { noteLine } from '@engine/assets/line';
import { StandInFiles } from '@engine/assets/sources';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { init } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { pretendLesson } from '@game/testing/lesson';
import { UIBase } from '@game/ui/common/UIBase';
import { UITips } from '@game/ui/common/UITips';
import { UIWaiting } from '@game/ui/common/UIWaiting';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DataStatisticsManager } from './DataStatisticsManager';
import { UIManager } from './UIManager';

/**
 * Notes the data of each `Show` and counts its frames. A call without data leaves an `undefined`
 * in `shown`, so the length of the list is the number of calls.
 */
class Panel extends UIBase<string> {
  shown: (string | undefined)[] = [];
  ticks = 0;
  override Show(data?: string) {
    this.shown.push(data);
    super.Show(data);
  }
  override OnUpdate() {
    this.ticks++;
  }
}

class Popping extends Panel {
  override UIType = UIType.Dialog;
  override onLoad() {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
  }
}

const panel = prefab(Panel, () => <Box />);
/**
 * The animation is read off these two nodes by name: the opacity of `mask` and the scale of
 * `fgContainer`.
 */
const popping = prefab(Popping, () => (
  <Box>
    <Box name="mask" />
    <Box name="fgContainer" />
  </Box>
));
const tips = prefab(UITips, (ui) => (
  <Box>
    <Text bind={[ui, 'm_msgLabel']} />
  </Box>
));

const told: string[] = [];
/**
 * Prefabs named here fail to load. The set is looked up at the moment of loading, so a test may
 * add a name or clear the set between two attempts.
 */
let failures = new Set<string>();

beforeEach(async () => {
  assets.useFiles(new StandInFiles());
  failures = new Set();
  const loader = (name: string, made: Prefab) => async () => {
    if (failures.has(name)) throw new Error('the line broke');
    return { default: made };
  };
  assets.registerPrefabs('basic', {
    'Prefabs/UI/UIMain': loader('UIMain', panel),
    'Prefabs/UI/UITopBar': loader('UITopBar', panel),
    'Prefabs/UI/UIHeroPanel': loader('UIHeroPanel', panel),
    'Prefabs/UI/UIComfirmDialog': loader('UIComfirmDialog', popping),
    'Prefabs/UI/UIMessageBox': loader('UIMessageBox', popping),
    'Prefabs/UI_Items/UITips': loader('UITips', tips),
    'Prefabs/UI_Items/UIRiseTips': loader('UIRiseTips', tips),
  });
  await assets.loadBundle('basic');
  director.registerScene('test', async () => ({ default: () => [new Node('Canvas')] }));
  await director.loadScene('test');
  // The listeners below push into this same array, so it is emptied and not replaced.
  told.length = 0;
  // `afterEach` clears the dispatcher, so these have to be registered again for each test. The
  // name comes first and the window second, as in "ShowUI UIMain".
  for (const event of [GEvent.ShowUI, GEvent.ShowUIAnim, GEvent.HideUI, GEvent.CloseUI, GEvent.DestroyUI] as const) {
    EventDispacher.Instance.Register(event, (name, ...[id]) => {
      told.push(`${name} ${WindowID[id]}`);
    });
  }
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  UIManager.Instance.node.destroy();
  EventDispacher.Instance.Clear();
  vi.restoreAllMocks();
});

/**
 * Settles through the manager's own callbacks: a window that can't be opened rejects the promise,
 * and the test fails at once instead of hanging. The cast to `W` is unchecked, so the caller has
 * to name the class that the prefab really holds.
 */
const open = <W extends Panel>(id: WindowID, data?: string) =>
  new Promise<W>((done, fail) =>
    UIManager.Instance.ShowWindow(id, data, (window) => done(window as W), fail as () => void),
  );

// The second wish comes before the first has loaded. Both end in one window, which is shown once,
// with 'second', while the first callback still gets that window. The third call finds it open and
// so returns it directly and shows it again, which makes two ShowUI events for three wishes.
it('makes one window of several wishes and gives it the latest data', async () => {
  const shown: UIBase[] = [];
  UIManager.Instance.ShowWindow(WindowID.UIMain, 'first', (window) => shown.push(window));
  const window = await open(WindowID.UIMain, 'second');
  expect(shown).toEqual([window]);
  expect(window.shown).toEqual(['second']);
  expect(UIManager.Instance.FindWindow(WindowID.UIMain)).toBe(window);
  expect(UIManager.Instance.ShowWindow(WindowID.UIMain, 'third')).toBe(window);
  expect(window.shown).toEqual(['second', 'third']);
  expect(told).toEqual(['ShowUI UIMain', 'ShowUI UIMain']);
});

it('takes no tap that was meant for what was there before the window', async () => {
  const pressed = vi.fn();
  const tap = () => {
    touchInput.start(0, 375, 667);
    touchInput.end(0, 375, 667);
  };
  // The second round opens the window after it was hidden, as the pause before it takes taps must
  // hold then too.
  for (const again of [false, true]) {
    const window = await open(WindowID.UIMain);
    window.node.on('touchend', pressed);
    tap();
    expect(pressed, `again: ${again}`).not.toHaveBeenCalled();
    director.run(0.5);
    tap();
    expect(pressed, `again: ${again}`).toHaveBeenCalledOnce();
    pressed.mockClear();
    // A window that outlives `Hide` would otherwise carry the listener twice in the second round,
    // and one tap would count as two.
    window.node.off('touchend', pressed);
    window.Hide();
  }
});

it('counts each opening as soon as it was told', async () => {
  // Writing into `told` as well puts the count and the events into one list, which shows that the
  // count comes after the event.
  const count = vi.spyOn(DataStatisticsManager.Instance, 'Click').mockImplementation((name) => void told.push(name));
  await open(WindowID.UIMain);
  expect(told).toEqual(['ShowUI UIMain', 'ShowUI_UI.UIMain']);
  expect(count).toHaveBeenCalledExactlyOnceWith('ShowUI_UI.UIMain', WindowID.UIMain);
});

it('stacks windows within their layers', async () => {
  const main = await open(WindowID.UIMain);
  const hero = await open(WindowID.UIHeroPanel);
  const dialog = await open(WindowID.UIComfirmDialog);
  // Within a layer each opening adds 2: the normal windows get 1001 and 1003, while the dialog
  // starts its own row at 3001.
  expect([main, hero, dialog].map((window) => window.node.zIndex)).toEqual([1001, 1003, 3001]);
  expect(main.node.parent?.name).toBe('RootNode_Normal');
  expect(UIManager.Instance.GetTopWindow()).toBe(dialog);
  await open(WindowID.UIMain);
  // Opened again, the window moves above the 1003 of the other one but stays far below the dialog.
  // The dialog has used up no number of this layer.
  expect(main.node.zIndex).toBe(1005);
  expect(main.node.width).toBe(director.visibleWidth);
});

it('reports what cannot be opened, asks about it and opens it when the line is back', async () => {
  const ask = vi.spyOn(system.services, 'ask').mockResolvedValue();
  const onFail = vi.fn();
  failures.add('UIMain');
  // Two ids at the ends of the enum, one window whose loading breaks, and one that has no prefab
  // registered. Each must call `onFail`, yet the player is asked only once.
  const ids = [WindowID.None, WindowID.Max, WindowID.UIMain, WindowID.UIRank];
  for (const id of ids) UIManager.Instance.ShowWindow(id, undefined, undefined, onFail);
  await vi.waitFor(() => expect(onFail).toHaveBeenCalledTimes(ids.length));
  expect(ask).toHaveBeenCalledOnce();
  failures.clear();
  expect(await open(WindowID.UIMain)).toBeInstanceOf(Panel);
});

it('dims the game for the first of several dialogs, and a little more for the others', async () => {
  // Half a second lets the fade end before the opacity is read. The calls below are awaited in
  // turn, so the first dialog is already open when the second one chooses its darkness.
  const darkness = async (id: WindowID) => {
    const { node } = await open<Popping>(id);
    director.run(0.5);
    return node.find('mask')!.opacity;
  };
  expect([await darkness(WindowID.UIComfirmDialog), await darkness(WindowID.UIMessageBox)]).toEqual([200, 100]);
  // A closing dialog takes its dark ground with it.
  UIManager.Instance.DestroyAllDialogs();
  expect(await darkness(WindowID.UIMessageBox)).toBe(200);
});

it('pops in and out, dims what lies behind, and takes no touches while it leaves', async () => {
  const dialog = await open<Popping>(WindowID.UIComfirmDialog);
  const { node } = dialog;
  const fgContainer = node.find('fgContainer')!;
  const done = vi.fn();
  dialog.OnShowAnimDone = done;
  expect([fgContainer.scale, node.find('mask')!.opacity, node.scale]).toEqual([0, 0, 1]);
  director.run(0.2);
  UIManager.Instance.HideWindow(WindowID.UIComfirmDialog);
  expect(node.active).toBe(true);
  // Shown again while it opens, the window starts anew and calls back once.
  UIManager.Instance.ShowWindow(WindowID.UIComfirmDialog);
  // This makes 0.5 seconds since the first opening but only 0.3 since the new start, so the end
  // isn't reached yet. It comes within the next 0.15.
  director.run(0.3);
  expect(done).not.toHaveBeenCalled();
  director.run(0.15);
  expect(done).toHaveBeenCalledOnce();
  expect(node.find('mask')!.opacity).toBe(200);
  dialog.RemoveSelf();
  // The manager forgets the window as soon as it begins to leave, though its node lives on until
  // the animation ends. That is why the same id can be opened again meanwhile, as a second window.
  expect(UIManager.Instance.FindWindow(WindowID.UIComfirmDialog)).toBeNull();
  expect(node.children.at(-1)?.blocksTouches).toBe(true);
  director.run(0.25);
  expect(node.isValid).toBe(true);
  const next = await open<Popping>(WindowID.UIComfirmDialog);
  director.run(0.1);
  expect([node.isValid, next.node.isValid]).toEqual([false, true]);
  // The hiding was overtaken by the new showing, so no HideUI is told. CloseUI marks the start of
  // the leaving and DestroyUI its end, which here falls after the next window's ShowUI.
  expect(told.join(' ').replaceAll(' UIComfirmDialog', '')).toBe('ShowUI ShowUI ShowUIAnim CloseUI ShowUI DestroyUI');
});

it('closes at once what has no animation, is hidden, or must not play one', async () => {
  const main = await open(WindowID.UIMain);
  UIManager.Instance.DestroyWindow(WindowID.UIMain);
  expect(main.isValid).toBe(false);
  for (const hide of [true, false]) {
    const dialog = await open<Popping>(WindowID.UIComfirmDialog);
    if (hide) dialog.Hide();
    // Each round tests one reason alone: first a hidden dialog with the flag off, then a visible
    // one with the flag on.
    UIManager.Instance.DestroyWindow(WindowID.UIComfirmDialog, !hide);
    expect(dialog.isValid).toBe(false);
  }
});

it('lets a listener of the end open the window anew', async () => {
  await open(WindowID.UIMain);
  // The wish comes in the middle of the closing. The list `['new']` proves that a fresh window was
  // made, as the old one would still hold the `undefined` of its first showing.
  EventDispacher.Instance.RegisterOnce(GEvent.DestroyUI, () => UIManager.Instance.ShowWindow(WindowID.UIMain, 'new'));
  UIManager.Instance.DestroyWindow(WindowID.UIMain);
  await vi.waitFor(() =>
    expect((UIManager.Instance.FindWindow(WindowID.UIMain) as unknown as Panel).shown).toEqual(['new']),
  );
});

it('opens nothing that was asked for before the game began anew', async () => {
  const shown = vi.fn();
  UIManager.Instance.ShowWindow(WindowID.UIMain, 'old', shown);
  UIManager.Instance.Clear();
  const window = await open(WindowID.UIMain, 'new');
  // Gives the load from before `Clear` time to arrive, so that a window it wrongly added would be
  // counted below.
  await new Promise((done) => setTimeout(done));
  expect(window.shown).toEqual(['new']);
  expect(window.node.parent?.childCount).toBe(1);
  expect(shown).not.toHaveBeenCalled();
});

it('brings late what the player wanted last, what he has won and what comes by itself, and nothing else', async () => {
  const manager = UIManager.Instance;
  const names = ['UIMain', 'UIRewardDialog', 'UITopBar', 'UIMessageBox', 'UIHeroPanel'] as const;
  const late = async () => ({ default: panel });
  assets.registerPrefabs('basic', Object.fromEntries(names.map((name) => [`Prefabs/UI/${name}`, late])));
  // Waits in real time for the loads to end. The result follows the order of `names`, not the
  // order of opening.
  const opened = async () => {
    await new Promise((done) => setTimeout(done, 50));
    return names.filter((name) => manager.FindWindow(WindowID[name]));
  };
  const ground = manager.CanvasNode!.addChild(new Node());
  ground.setSize(director.visibleWidth, director.visibleHeight);
  // Runs the deed inside a touch, so that the manager can take the wish for the player's own.
  // `once` keeps the deed from running again at the next touch.
  const byTouch = (deed: () => void) => {
    ground.once('touchend', deed);
    touchInput.start(0, 1, 1);
    touchInput.end(0, 1, 1);
  };
  // All wishes are made before any load can end. UIMain is dropped because a later touch asked for
  // something else. The reward comes although its touch is outdated too, the top bar because no
  // touch asked for it, and the last two because they share the latest touch.
  byTouch(() => manager.ShowWindow(WindowID.UIMain));
  byTouch(() => manager.ShowWindow(WindowID.UIRewardDialog));
  manager.ShowWindow(WindowID.UITopBar);
  byTouch(() => {
    manager.ShowWindow(WindowID.UIMessageBox);
    manager.ShowWindow(WindowID.UIHeroPanel);
  });
  expect(await opened()).toEqual(['UIRewardDialog', 'UITopBar', 'UIMessageBox', 'UIHeroPanel']);

  // Closing also withdraws a wish that is still loading. The order matters: the first round clears
  // away the four windows from above, without which neither list would be empty.
  for (const close of [() => manager.DestroyAllWindows(), () => manager.DestroyWindow(WindowID.UIMain)]) {
    byTouch(() => manager.ShowWindow(WindowID.UIMain));
    close();
    expect(await opened()).toEqual([]);
  }
});

it('closes all windows but the named ones and a running guide', async () => {
  assets.registerPrefabs('basic', { 'Prefabs/UI/UIGuide': async () => ({ default: panel }) });
  for (const id of [WindowID.UIMain, WindowID.UITopBar, WindowID.UIGuide]) await open(id);
  // While a lesson runs, the guide stays open without being named. Once it is over, the same
  // window closes with the rest.
  pretendLesson(NewGuideType.Task);
  UIManager.Instance.DestroyAllWindows(['UITopBar'], true);
  const isOpen = (id: WindowID) => UIManager.Instance.FindWindow(id) !== null;
  expect([WindowID.UIMain, WindowID.UITopBar, WindowID.UIGuide].map(isOpen)).toEqual([false, true, true]);
  pretendLesson(null);
  UIManager.Instance.DestroyAllWindows();
  expect([WindowID.UITopBar, WindowID.UIGuide].map(isOpen)).toEqual([false, false]);
});

it('gives visible windows their frames, but not those of a stutter', async () => {
  const main = await open(WindowID.UIMain);
  // Only this frame counts: the next one is too long, and during the last one the window is
  // hidden.
  director.step(0.1);
  director.step(0.15);
  main.Hide();
  director.step(0.1);
  expect(main.ticks).toBe(1);
});

it('replaces one toast by the next and lets rising texts rise together', async () => {
  const manager = UIManager.Instance;
  const root = manager.GetRootNodeByUIType(UIType.UITips)!;
  const texts = () => root.getComponentsInChildren(Label).map((label) => label.text);
  manager.ShowTips('first');
  await vi.waitFor(() => expect(texts()).toEqual(['first']));
  // The prefab has been loaded for the first toast, so this one takes its place at once, with
  // nothing to wait for.
  manager.ShowTips('second');
  expect(texts()).toEqual(['second']);
  // The time counts from the second toast: it still stands after 1.55 seconds and is gone after
  // 1.65.
  director.run(1.55);
  expect(texts()).toEqual(['second']);
  director.run(0.1);
  expect(texts()).toEqual([]);

  const anchor = manager.CanvasNode!.addChild(new Node());
  anchor.setPosition(100, 50);
  const done = vi.fn();
  for (const text of ['+1', '+2']) manager.ShowRiseTips(anchor, text, 24, '#4BFC81', undefined, done);
  const rising = manager.GetRootNodeByUIType(UIType.UIRiseTips)!;
  await vi.waitFor(() => expect(rising.childCount).toBe(2));
  expect(rising.children[0].position).toEqual({ x: 100, y: 50 });
  director.run(0.75);
  expect(rising.childCount).toBe(0);
  expect(done).toHaveBeenCalledTimes(2);
});

it('shows that a tap was heard, says what it waits for, and opens the window when the line is back', async () => {
  const manager = UIManager.Instance;
  init('zh', textTable('zh'));
  // The real prefab is used here, as the test reads its `m_sign` and `m_note`.
  assets.registerPrefabs('basic', { 'Prefabs/UI_Items/UIWaiting': async () => ({ default: waiting }) });
  failures.add('UIMain');
  const tap = () => {
    touchInput.start(0, 1, 1);
    touchInput.end(0, 1, 1);
  };
  const ground = manager.CanvasNode!.addChild(new Node());
  ground.setSize(director.visibleWidth, director.visibleHeight);
  ground.on('touchend', () => manager.ShowWindow(WindowID.UIMain));
  tap();
  const root = manager.GetRootNodeByUIType(UIType.UITips)!;
  const sign = await vi.waitFor(() => {
    const found = root.getComponentInChildren(UIWaiting);
    if (!found) throw new Error('no sign');
    return found;
  });
  // The sign counts as seen only if its node is active too. It stays unseen right after the tap,
  // so that a quick load wouldn't make it flash.
  const seen = () => [sign.node.active && sign.m_sign.active, sign.m_note.node.active];
  expect(seen()).toEqual([false, false]);
  director.run(0.5, 0.1);
  expect(seen()).toEqual([true, false]);
  // A second tap does not restart the wait.
  director.run(2, 0.1);
  // By the check below, 4.5 seconds have passed since the first tap but only 2 since this one.
  tap();
  director.run(2, 0.1);
  expect(seen()).toEqual([true, true]);
  failures.clear();
  // Tells the game that the line works again. The window then opens without another tap, and is
  // shown once although two taps asked for it.
  noteLine();
  await vi.waitFor(() =>
    expect((manager.FindWindow(WindowID.UIMain) as unknown as Panel | null)?.shown).toHaveLength(1),
  );
  expect(sign.node.active).toBe(false);
});
