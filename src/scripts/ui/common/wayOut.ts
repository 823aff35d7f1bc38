import { director, type Node, type Point, touchInput } from '@engine';

/** No finger has this number. */
const KEY = -2;
/** Beside every dialog. */
const CORNER: Point = { x: 1, y: 1 };

function middleOf(node: Node): Point {
  const { x, y, width, height } = node.worldBounds;
  return { x: x + width / 2, y: y + height / 2 };
}

function isInReach(node: Node): boolean {
  const { x, y } = middleOf(node);
  for (let at = touchInput.nodeAt(x, y); at; at = at.parent) if (at === node) return true;
  return false;
}

/** The foremost button called "close" that a finger could press. */
function closeButton(node: Node): Node | null {
  if (!node.active) return null;
  for (const child of [...node.children].reverse()) {
    const found = closeButton(child);
    if (found) return found;
  }
  return node.name === 'close' && isInReach(node) ? node : null;
}

/** Leaves what is in front as a finger would: by its close button, or by a tap beside a dialog that has none. */
export function takeWayOut(): void {
  const button = closeButton(director.stage);
  if (!button && touchInput.nodeAt(CORNER.x, CORNER.y)?.name !== 'mask') return;
  const { x, y } = button ? middleOf(button) : CORNER;
  touchInput.start(KEY, x, y);
  touchInput.end(KEY, x, y);
}
