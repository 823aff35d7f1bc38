/** Runs in the game's page and helps a test there: finds what a finger could touch, and lets time pass. */
import { director, Label, type Node, type Point, ScrollView, touchInput } from '@engine';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { claimTask } from '@game/deeds/tasks';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { letArrive } from '../tools/arrival-page';

/** Something that can be touched: its place in the page, and its text. */
export interface Sight {
  x: number;
  y: number;
  text: string;
}

const FRAME = 0.05;

/**
 * Sets the page's clock ahead. By how many milliseconds is kept in the session, so that a reload does not turn it back.
 */
function moveClock(milliseconds: number): void {
  sessionStorage.setItem('ahead', String(Number(sessionStorage.getItem('ahead')) + milliseconds));
}

/** Lets seconds of the game pass at once. */
export function wait(seconds: number): void {
  const { screen } = director;
  // Frames are not drawn, but work that waits for spare time is still done.
  director.screen = Object.create(screen!, { draw: { value: () => {} } });
  for (let passed = 0; passed < seconds; passed += FRAME) {
    moveClock(FRAME * 1000);
    director.step(FRAME);
  }
  director.screen = screen;
}

/** Hides the page for hours, as when the player looks at something else, and shows it again. */
export function leaveFor(hours: number): void {
  let isHidden = true;
  Object.defineProperty(document, 'hidden', { configurable: true, get: () => isHidden });
  document.dispatchEvent(new Event('visibilitychange'));
  moveClock(hours * 3_600_000);
  isHidden = false;
  document.dispatchEvent(new Event('visibilitychange'));
}

/** Closes all dialogs except those with `name` in their names. Tells whether one of these is open. */
export function closeOthers(name: string): boolean {
  const { Instance: windows } = UIManager;
  let isOpen = false;
  for (const id of Object.values(WindowID)) {
    if (typeof id === 'string' || windows.FindWindow(id)?.UIType !== UIType.Dialog) continue;
    if (WindowID[id].includes(name)) isOpen = true;
    else windows.DestroyWindow(id);
  }
  return isOpen;
}

/** Takes what the town's tasks have earned. */
export function takeRewards(): void {
  while (TaskManger.Instance.GetShowingTasks().some(claimTask));
}

/** Drags the middle of the screen up by so many pixels of the design; down when they are negative. */
export function push(distance: number): void {
  const [x, y] = [director.visibleWidth / 2, director.visibleHeight / 2];
  const steps = 10;
  touchInput.start(0, x, y - distance / 2);
  for (let step = 1; step <= steps; step++) {
    wait(FRAME);
    touchInput.move(0, x, y + distance * (step / steps - 0.5));
  }
  // When the finger rests before it is lifted, the list does not glide on.
  wait(0.5);
  touchInput.end(0, x, y + distance / 2);
}

/** How far the finger moves between two taps, as a share of the screen: with these it soon has been everywhere. */
const STRIDE = { x: 0.382, y: 0.618 };

/** Taps all over the screen ten times a second, except on the node `spared`, until there is no node `what` left. */
export async function tapEverywhere({ what, spared }: { what: string; spared: string }): Promise<void> {
  for (let tap = 1; find(what); tap++) {
    const x = ((tap * STRIDE.x) % 1) * director.visibleWidth;
    const y = ((tap * STRIDE.y) % 1) * director.visibleHeight;
    const node = find(spared);
    if (!node || !touchInput.nodeAt(x, y)?.isWithin(node)) {
      touchInput.start(0, x, y);
      touchInput.end(0, x, y);
    }
    wait(2 * FRAME);
    // Files that the taps have asked for may arrive.
    await new Promise((done) => setTimeout(done));
  }
}

const textOf = (node: Node) => node.getComponentInChildren(Label)?.text ?? '';

/** The frontmost node with this name or this text. */
function findWithin(node: Node | null, what: string): Node | null {
  if (!node?.active) return null;
  for (const child of [...node.children].reverse()) {
    const found = findWithin(child, what);
    if (found) return found;
  }
  return node.name === what || (!node.childCount && textOf(node) === what) ? node : null;
}

/** All nodes with this name, from the back to the front. */
function allNamed(owner: Node | null, name: string): Node[] {
  if (!owner?.active) return [];
  return owner.name === name ? [owner] : owner.children.flatMap((child) => allNamed(child, name));
}

/** Finds a node by a path such as `row#2/button`: the button of the third row. */
function find(path: string): Node | null {
  return path.split('/').reduce((owner: Node | null, step) => {
    const [what, place] = step.split('#');
    return place ? (allNamed(owner, what)[Number(place)] ?? null) : findWithin(owner, what);
  }, director.stage);
}

/** A window that has just come up takes no touches yet. */
const isAwake = (node: Node | null): boolean => !node || (!node.refusesTouches && isAwake(node.parent));

/** The same as `sight`, but when there is nothing to be seen yet, what is on its way may arrive. */
export async function look(what: string): Promise<Sight | null> {
  const seen = sight(what);
  if (!seen) await letArrive();
  return seen;
}

/** Finds what can be touched now: nothing that still moves, and nothing that lies under something else. */
function sight(what: string): Sight | null {
  const before = find(what)?.toWorld();
  wait(FRAME);
  const node = find(what);
  if (!before || !node || !isAwake(node)) return null;
  const now = node.toWorld();
  if (Math.hypot(now.x - before.x, now.y - before.y) > 1) return null;
  const middle = node.worldMiddle;
  const touched = touchInput.nodeAt(middle.x, middle.y);
  if (!touched || !(touched.isWithin(node) || node.isWithin(touched))) return null;
  return { ...inPage(middle), text: textOf(node) };
}

function inPage({ x, y }: Point): Point {
  const canvas = document.querySelector('canvas')!.getBoundingClientRect();
  const scale = canvas.height / director.visibleHeight;
  return { x: canvas.left + x * scale, y: canvas.top + (director.visibleHeight - y) * scale };
}

/**
 * Where a finger has to go down and to go up again to bring something to the middle of its list: nowhere when it is well
 * in sight. Null for what isn't there.
 */
export function wayTo(what: string): [] | [from: Point, to: Point] | null {
  const node = find(what);
  if (!node) return null;
  const view = node.parent?.getComponentAround(ScrollView);
  if (!view) return [];
  const { node: list, offset, maxOffset } = view;
  const middle = list.worldMiddle;
  const away = middle.y - node.worldMiddle.y;
  const push = Math.min(Math.max(away, -offset.y), maxOffset.y - offset.y);
  if (Math.abs(away) < list.worldBounds.height * 0.35 || Math.abs(push) < 20) return [];
  // A finger doesn't leave the list.
  const reach = Math.min(Math.abs(push), list.worldBounds.height * 0.8) * Math.sign(push);
  return [inPage({ x: middle.x, y: middle.y - reach / 2 }), inPage({ x: middle.x, y: middle.y + reach / 2 })];
}
