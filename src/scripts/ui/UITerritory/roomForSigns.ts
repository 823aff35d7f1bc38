import type { Point, Rect } from '@engine';
import type { Territory_BuildingControl } from './Territory_BuildingControl';

/** Between a sign and what it makes room for, in units of the signs. */
const GAP = 4;
/** A sign that had to go further away would seem to belong to another house. */
const LONGEST_WAY = 300;

/** Everything by which signs find their places. */
const sightOf = (signs: readonly Territory_BuildingControl[], buttons: readonly Rect[]): unknown[] => {
  const seen = signs.filter(({ node }) => node.active);
  const boxes = [...buttons, ...seen.flatMap(({ signBox, arrowBox }) => [signBox, arrowBox])];
  return [...seen, ...boxes.flatMap(({ x, y, width, height }) => [x, y, width, height])];
};

/** Sends signs to their places whenever something has moved. */
export class RoomForSigns {
  private sight: unknown[] = [];

  look(signs: readonly Territory_BuildingControl[], buttons: readonly Rect[]): void {
    const sight = sightOf(signs, buttons);
    if (sight.length === this.sight.length && sight.every((part, index) => part === this.sight[index])) return;
    this.sight = sight;
    makeRoomForSigns(signs, buttons);
  }
}

/**
 * Sends signs aside, just as far as it takes: all of them from under the buttons of the home screen and in from its
 * sides, and signs of coins from the price of a building that is for sale, from each other and from the arrows at the
 * doors of other houses. Coins whose roof has been scrolled out of sight go with it.
 *
 * @param buttons In the space of the signs.
 */
function makeRoomForSigns(signs: readonly Territory_BuildingControl[], buttons: readonly Rect[]): void {
  const seen = signs.filter(({ node }) => node.active);
  const hidden = [...beside(buttons), ...barsAmong(buttons)];
  const isOut = ({ signBox }: Territory_BuildingControl) => hidden.some((other) => overlap(core(signBox), other));
  const prices = seen.filter(({ isPriceShown }) => isPriceShown);
  const coins = seen.filter((sign) => !sign.isPriceShown && !isOut(sign));
  const taken: Rect[] = [];
  const place = (sign: Territory_BuildingControl, way: Point) => {
    taken.push(moved(sign.signBox, way));
    sign.wayAside = way;
  };
  const seek = (sign: Territory_BuildingControl, ...wishes: (readonly Rect[])[]) => {
    const [gap, longest] = [GAP * sign.signScale, LONGEST_WAY * sign.signScale];
    for (const others of wishes) {
      const way = wayOut(sign.signBox, others, gap, longest);
      if (way) return place(sign, way);
    }
    place(sign, NOWHERE);
  };
  for (const sign of seen) sign.wayAside = NOWHERE;
  const sides = beside(buttons);
  for (const price of prices) seek(price, [...buttons, ...sides], buttons);
  const needed = [...buttons, ...taken];
  const isFree = ({ signBox }: Territory_BuildingControl) => !needed.some((other) => overlap(signBox, other));
  // Whoever has to leave a button does so last, so that the others stay where they are while the map is scrolled.
  for (const sign of [...coins.filter(isFree), ...coins.filter((sign) => !isFree(sign))]) {
    const arrows = coins.filter((other) => other !== sign).map(({ arrowBox }) => arrowBox);
    const apart = [...needed, ...taken];
    const cut = beside(buttons, sign.signBox.width / 4);
    const edges = [...needed, ...taken.map(middle)];
    // Better over an arrow than cut by the side of the screen, better cut than over other coins, better over their edges
    // than their middle, and all that before a button.
    seek(
      sign,
      [...apart, ...arrows, ...sides],
      [...apart, ...sides],
      [...apart, ...cut],
      [...edges, ...cut],
      [...needed, ...cut],
      needed,
    );
  }
}

const NOWHERE: Point = { x: 0, y: 0 };
/** Further than any town reaches. */
const FAR = 100_000;

/** From side to side: the bars of the home screen are as wide as the screen. */
const sidesOf = (buttons: readonly Rect[]) => ({
  left: Math.min(...buttons.map(({ x }) => x)),
  right: Math.max(...buttons.map(({ x, width }) => x + width)),
});

/** What lies to the left and to the right of the screen, at least so far away. */
function beside(buttons: readonly Rect[], away = 0): Rect[] {
  if (!buttons.length) return [];
  const { left, right } = sidesOf(buttons);
  return [left - away - FAR, right + away].map((x) => ({ x, y: -FAR, width: FAR, height: 2 * FAR }));
}

function barsAmong(buttons: readonly Rect[]): Rect[] {
  const { left, right } = sidesOf(buttons);
  return buttons.filter(({ x, width }) => x <= left + 1 && x + width >= right - 1);
}

/** The shortest way to a place where nothing else lies; null when that is too far away. */
function wayOut(box: Rect, others: readonly Rect[], gap: number, longest: number): Point | null {
  const around = {
    x: box.x - longest,
    y: box.y - longest,
    width: box.width + 2 * longest,
    height: box.height + 2 * longest,
  };
  const near = others.filter((other) => overlap(around, other));
  const acrosses = near.flatMap(({ x, width }) => [x - gap - box.width - box.x, x + width + gap - box.x]);
  const heights = near.flatMap(({ y, height }) => [y - gap - box.height - box.y, y + height + gap - box.y]);
  let best: Point | null = null;
  let shortest = longest;
  for (const x of [0, ...acrosses]) {
    for (const y of [0, ...heights]) {
      const length = Math.hypot(x, y);
      if (length >= shortest || near.some((other) => overlap(moved(box, { x, y }), other))) continue;
      best = { x, y };
      shortest = length;
    }
  }
  return best;
}

/** The very middle. */
const core = ({ x, y, width, height }: Rect): Rect => ({ x: x + width / 2, y: y + height / 2, width: 0, height: 0 });

const middle = ({ x, y, width, height }: Rect): Rect => {
  return { x: x + width / 10, y: y + height / 10, width: width * 0.8, height: height * 0.8 };
};

const moved = (box: Rect, { x, y }: Point): Rect => ({ ...box, x: box.x + x, y: box.y + y });

const overlap = (one: Rect, other: Rect): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;
