import type { Node, Rect } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';

/** What lies over the town all the time, and how far it reaches beyond its buttons. */
const HOME: readonly (readonly [window: WindowID, up: number, down: number])[] = [
  [WindowID.UIMain, 0, 0],
  [WindowID.UITopBar, 1000, 0],
  [WindowID.UIBottomBar, 0, 1000],
  [WindowID.UISideBar, 0, 0],
  [WindowID.UIChatRoom, 0, 0],
];
/** The name of a button that only flies by, and for which no sign has to make room. */
const PASSER = 'lantern';
/** Seconds between two looks: buttons come and go seldom. */
const PAUSE = 0.5;
/** Buttons that call for the player pulse by less than this on each side. Signs don't step aside and back for that. */
const PULSE = 16;

function* buttonsIn(node: Node): Generator<Node> {
  if (!node.active || node.name === PASSER) return;
  if (node.hasListener('click') || node.blocksTouches) yield node;
  else for (const child of node.children) yield* buttonsIn(child);
}

const isNear = (one: Rect, other: Rect): boolean =>
  Math.abs(one.x - other.x) < PULSE &&
  Math.abs(one.y - other.y) < PULSE &&
  Math.abs(one.x + one.width - other.x - other.width) < PULSE &&
  Math.abs(one.y + one.height - other.y - other.height) < PULSE;

/** Knows where the buttons of the home screen lie: signs of the town can't be read or touched there. */
export class HomeButtons {
  private boxes: Rect[] = [];
  private age = Number.POSITIVE_INFINITY;

  OnUpdate(seconds: number): void {
    this.age += seconds;
    if (this.age < PAUSE) return;
    this.age = 0;
    const boxes = HOME.flatMap(([id, up, down]) => {
      const window = UIManager.Instance.FindWindow(id);
      const buttons = window ? [...buttonsIn(window.node)] : [];
      return buttons.map(({ worldBounds: { x, y, width, height } }) => {
        return { x, y: y - down, width, height: height + up + down };
      });
    });
    const isStill = boxes.length === this.boxes.length && boxes.every((box, index) => isNear(box, this.boxes[index]));
    if (!isStill) this.boxes = boxes;
  }

  /** The buttons' places in the space of a node that is not turned. */
  within(node: Node): Rect[] {
    return this.boxes.map(({ x, y, width, height }) => {
      const from = node.fromWorld(x, y);
      const to = node.fromWorld(x + width, y + height);
      return { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y };
    });
  }
}
