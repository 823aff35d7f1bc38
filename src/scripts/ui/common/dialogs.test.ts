/*
 * Opens the real prefabs of the confirm dialog and the message box through `UIManager`, in a scene
 * that has nothing but a canvas node, and taps their buttons. Callbacks made by `note` write words
 * into the shared `log`, which is emptied before each test, so the checks cover which callbacks
 * ran, how often and in what order.
 */
import confirmDialog from '@assets/basic/Prefabs/UI/UIComfirmDialog';
import messageBox from '@assets/basic/Prefabs/UI/UIMessageBox';
import { assets, Button, director, Node } from '@engine';
import { StandInFiles } from '@engine/assets/sources';
import { init } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { ShowDataOf, WindowOf } from './Windows';

let log: string[];
const note = (word: string) => () => void log.push(word);

const show = <ID extends WindowID.UIComfirmDialog | WindowID.UIMessageBox>(id: ID, data?: ShowDataOf<ID>) =>
  new Promise<WindowOf<ID>>((done) => UIManager.Instance.ShowWindow(id, data, done));

beforeEach(async () => {
  log = [];
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // `comfrim` and `confirm` are two different keys, and both are needed: the confirm dialog shows
  // 'Yes' from the first, the message box 'OK' from the second.
  init('en', { Extra: { tips: 'Tips', comfrim: 'Yes', confirm: 'OK', cancel: 'No' } });
  AudioManager.Instance.EnablePlaySoundEffect = false;
  assets.useFiles(new StandInFiles());
  assets.registerPrefabs('basic', {
    'Prefabs/UI/UIComfirmDialog': async () => ({ default: confirmDialog }),
    'Prefabs/UI/UIMessageBox': async () => ({ default: messageBox }),
  });
  director.registerScene('test', async () => ({ default: () => [new Node('Canvas')] }));
  await director.loadScene('test');
});
afterEach(() => {
  UIManager.Instance.node.destroy();
  vi.restoreAllMocks();
  init('zh', {});
});

describe('the confirm dialog', () => {
  it('has words of its own for what its caller leaves open', async () => {
    const dialog = await show(WindowID.UIComfirmDialog, { desc: 'Leave?' });
    const { m_descLabel, m_titleLabel, m_confirmBtn, m_cancelBtn } = dialog;
    const texts = [m_descLabel, m_titleLabel, m_confirmBtn, m_cancelBtn].map(({ text }) => text);
    expect(texts).toEqual(['Leave?', 'Tips', 'Yes', 'No']);
    dialog.m_closeBtn.node.emit('click');
    // The confirm dialog is given time to go before the check, while the message box below is
    // found gone right after the tap.
    director.run(0.31);
    expect(dialog.isValid).toBe(false);
  });

  // The log must hold exactly one word, so a tap that called both callbacks would fail here.
  it.each([
    ['m_confirmBtn', 'yes'],
    ['m_cancelBtn', 'no'],
    ['m_closeBtn', 'no'],
  ] as const)('answers a tap on %s with "%s"', async (button, answer) => {
    const dialog = await show(WindowID.UIComfirmDialog, {
      confirmCB: note('yes'),
      closeCB: note('no'),
    });
    dialog[button].node.emit('click');
    expect(log).toEqual([answer]);
  });
});

describe('the message box', () => {
  it('tells its answer first and then that it is gone', async () => {
    const data = { confirmCb: note('confirm'), cancelCb: note('cancel'), closeCb: note('closed') };
    for (const [button, answer] of [
      ['m_confirmBtn', 'confirm'],
      ['m_cancelBtn', 'cancel'],
    ] as const) {
      log = [];
      const box = await show(WindowID.UIMessageBox, data);
      box[button].node.emit('click');
      expect(log).toEqual([answer, 'closed']);
    }
  });

  it('can be closed beside it even without a close button', async () => {
    const box = await show(WindowID.UIMessageBox, { closable: false, closeCb: note('closed') });
    expect(box.m_closeBtn.node.active).toBe(false);
    expect(box.m_confirmBtn.text).toBe('OK');
    // A tap on the mask closes the box without any answer, even when `closable` is false.
    box.UIMask!.getComponent(Button)!.node.emit('click');
    expect(log).toEqual(['closed']);
    expect(box.isValid).toBe(false);
  });

  // `closable` only hides the button: Escape closes the box in both cases. One press reaches just
  // the window in front, so the dialog behind needs a second one.
  it.each([true, false])('goes by the Escape key when it is in front (with a close button: %s)', async (closable) => {
    const behind = await show(WindowID.UIComfirmDialog, { closeCB: note('behind') });
    await show(WindowID.UIMessageBox, { closable, closeCb: note('front') });
    director.run(1);
    director.events.emit('escaped');
    expect(log).toEqual(['front']);
    director.run(1);
    director.events.emit('escaped');
    expect(log).toEqual(['front', 'behind']);
    director.run(1);
    expect(behind.isValid).toBe(false);
  });
});
