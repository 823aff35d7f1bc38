import { Button, Label, type Node, RichText, Sprite } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';
import type { UIBase } from '@game/ui/common/UIBase';
import { vi } from 'vitest';
import { show } from './windows';

const { None, Max, UISplashScreen, UIHotUpdate, UITask, UITaskFinishedTips, UITavernPanel } = WindowID;
const { UIFightWinDialog, UIFightFailDialog, UIFightWinDialog_Arena, UIFightFailDialog_Arena } = WindowID;
const { UIHubiaoMopUpDialog, UIHubiaoPKDialog, UIWulinDuplicateDialog, UIReviveComfirmDialog } = WindowID;

/** Numbers without a window, and windows that tell of a fight which has to be fought first. */
const CLOSED = [
  ...[None, Max, UISplashScreen, UIHotUpdate, UITask, UITaskFinishedTips, UITavernPanel],
  ...[UIFightWinDialog, UIFightFailDialog, UIFightWinDialog_Arena, UIFightFailDialog_Arena],
  ...[UIHubiaoMopUpDialog, UIHubiaoPKDialog, UIWulinDuplicateDialog, UIReviveComfirmDialog],
];
const windows = Object.values(WindowID).filter((id): id is WindowID => typeof id === 'number');

/** Opens one window after the other. Those that tell of one thing can be given its data. */
export async function forEachWindow(
  look: (id: WindowID, window: UIBase) => void,
  data: { readonly [ID in WindowID]?: object } = {},
): Promise<void> {
  for (const id of windows) {
    if (CLOSED.includes(id) && !data[id]) continue;
    look(id, (await show(id, data[id] as never)) as UIBase);
    UIManager.Instance.DestroyWindow(id, true);
  }
}

const isSeen = (node: Node): boolean => {
  for (let at: Node | null = node; at; at = at.parent) if (!at.active || at.opacity === 0) return false;
  return true;
};

/** Lets a test press each button that can be seen in a window. Whatever that does, the window stays, alone. */
export function forEachButton(window: UIBase, press: (node: Node) => void): void {
  const held = [
    vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null),
    vi.spyOn(window, 'RemoveSelf').mockReturnValue(),
  ];
  for (const { node } of window.node.getComponentsInChildren(Button)) if (node.isValid && isSeen(node)) press(node);
  for (const call of held) call.mockRestore();
}

export const seenIn = <Part extends Sprite | Label | RichText>(node: Node, type: new () => Part): Part[] =>
  node.getComponentsInChildren(type).filter((part) => isSeen(part.node));

export const wordsIn = (node: Node): string[] =>
  [...seenIn(node, Label), ...seenIn(node, RichText)].map(({ text }) => text);

export const picturesIn = (node: Node): string[] => seenIn(node, Sprite).map(({ picture }) => picture);
