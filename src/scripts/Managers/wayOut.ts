import { director, type Node, type Point, touchInput } from '@engine';

/** The touch number of the pretended tap, which no finger has. */
const KEY = -2;
/**
 * The round button of windows, that of a fight, which asks first, and what is called so in the looks of a window that is
 * left in another way: by an answer, or by a tap anywhere.
 */
const WAYS_OUT = ['close', 'home', 'leave'];
/** A point of the screen that lies beside every dialog. */
const CORNER: Point = { x: 1, y: 1 };

function isInReach(node: Node): boolean {
  const { x, y } = node.worldMiddle;
  return touchInput.nodeAt(x, y)?.isWithin(node) ?? false;
}

/** The foremost button with which a finger could leave something. */
function buttonOut(node: Node): Node | null {
  if (!node.active) return null;
  for (const child of [...node.children].reverse()) {
    const found = buttonOut(child);
    if (found) return found;
  }
  return WAYS_OUT.includes(node.name) && isInReach(node) ? node : null;
}

/** Leaves what is in front as a finger would: by its close button, or by a tap beside a dialog that has none. */
export function takeWayOut(): void {
  const button = buttonOut(director.stage);
  if (!button && touchInput.nodeAt(CORNER.x, CORNER.y)?.name !== 'mask') return;
  const { x, y } = button?.worldMiddle ?? CORNER;
  touchInput.start(KEY, x, y);
  touchInput.end(KEY, x, y);
}
