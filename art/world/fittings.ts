/** What hangs or stands on a wall. The origin of the pen is the middle of its foot, or where it hangs from. */
import { darken, env, FINE, hue, lighten, oval, PART, type Pen, polygon, rect } from './kit';

/** Behind the windows of empty houses. */
const UNLIT = '#75808a';

export interface LatticeStyle {
  /** Colour of the frame and the bars. */
  frame?: string;
  /** Colour of the light behind them. */
  lit?: string;
  /** Panes side by side, and one above the other. */
  columns?: number;
  rows?: number;
  /** Bars that cross, or a rhomb with its diagonals. */
  kind?: 'grid' | 'rhomb';
}

export function lattice(
  pen: Pen,
  width: number,
  height: number,
  { frame = hue.lacquer, lit = hue.lamp, columns = 3, rows = 3, kind = 'grid' }: LatticeStyle = {},
): string {
  const light = env.lit ? lit : UNLIT;
  const [left, right, top, foot] = [-width / 2 + 4, width / 2 - 4, -height + 4, -4];
  const bar = (path: string) => pen.line(path, frame, 3);
  const grid = () => {
    const upright = Array.from({ length: columns - 1 }, (_, i) => -width / 2 + (width * (i + 1)) / columns);
    const across = Array.from({ length: rows - 1 }, (_, i) => (-height * (i + 1)) / rows);
    return [
      ...upright.map((x) => bar(`M${x} ${top}L${x} ${foot}`)),
      ...across.map((y) => bar(`M${left} ${y}L${right} ${y}`)),
    ].join('');
  };
  const rhomb = () =>
    bar(`M${left} ${-height / 2}L0 ${top}L${right} ${-height / 2}L0 ${foot}Z`) +
    bar(`M0 ${top}L0 ${foot}M${left} ${-height / 2}L${right} ${-height / 2}`);
  return (
    pen.inked(rect(-width / 2, -height, width, height, 2), frame, PART) +
    pen.flat(rect(left, top, width - 8, height - 8), light) +
    pen.flat(`M${left} ${top}L${right} ${top}L${right} ${top + 7}L${left} ${top + 7}Z`, darken(light, 0.25)) +
    (kind === 'grid' ? grid() : rhomb())
  );
}

export const roundWindow = (
  pen: Pen,
  radius: number,
  { frame = hue.lacquer, lit = hue.lamp }: LatticeStyle = {},
): string =>
  pen.inked(oval(0, -radius, radius), frame, PART) +
  pen.flat(oval(0, -radius, radius - 5), env.lit ? lit : UNLIT) +
  pen.line(`M0 ${-2 * radius + 4}L0 -4M${-radius + 4} ${-radius}L${radius - 4} ${-radius}`, frame, 3.2);

export interface DoorStyle {
  colour?: string;
  frame?: string;
  open?: boolean;
  /** Nails of brass instead of panels. */
  studs?: boolean;
  /** Knockers. */
  rings?: boolean;
}

/** A door with two wings. */
export function door(pen: Pen, width: number, height: number, style: DoorStyle = {}): string {
  const { colour = hue.cinnabar, frame = hue.lacquer, open = false } = style;
  return (
    pen.inked(rect(-width / 2 - 5, -height - 5, width + 10, height + 5, 2), frame, PART) +
    (open ? openWings(pen, width, height, colour) : closedWings(pen, width, height, { ...style, colour }))
  );
}

function openWings(pen: Pen, width: number, height: number, colour: string): string {
  const inside = '#4a2a24';
  const light = polygon([
    [-width / 2 + 4, 0],
    [width / 2 - 4, 0],
    [width * 0.28, -height * 0.5],
    [-width * 0.28, -height * 0.5],
  ]);
  const wing = (side: number) =>
    polygon([
      [(side * width) / 2, 0],
      [side * (width / 2 - width * 0.2), 5],
      [side * (width / 2 - width * 0.2), -height + 5],
      [(side * width) / 2, -height],
    ]);
  return (
    pen.inked(rect(-width / 2, -height, width, height), inside, FINE) +
    pen.flat(light, env.lit ? hue.lamp : inside, 0.5) +
    pen.inked(wing(-1), colour, FINE) +
    pen.inked(wing(1), colour, FINE)
  );
}

function closedWings(pen: Pen, width: number, height: number, { colour = '', studs, rings = true }: DoorStyle): string {
  const panel = (x: number) => rect(x * width - width * 0.15, -height + 7, width * 0.3, height * 0.38, 2);
  const nails = () =>
    [-0.36, -0.18, 0.18, 0.36].flatMap((x) =>
      [0.25, 0.5, 0.75].map((y) => pen.flat(oval(x * width, -height * y, 2.6), hue.gold)),
    );
  const panels = () => [-0.25, 0.25].map((x) => pen.flat(panel(x), lighten(colour, 0.22)));
  return (
    pen.inked(rect(-width / 2, -height, width / 2, height), colour, FINE) +
    pen.inked(rect(0, -height, width / 2, height), colour, FINE) +
    (studs ? nails() : panels()).join('') +
    (rings ? [-5, 5].map((x) => pen.inked(oval(x, -height * 0.42, 3.4), hue.gold, 2)).join('') : '')
  );
}

export interface BoardStyle {
  colour?: string;
  /** Colour of the writing. */
  ink?: string;
  rim?: string;
  /** Size of the writing. */
  size?: number;
}

/** The board over a door, with the name of the house. */
export const board = (
  pen: Pen,
  width: number,
  height: number,
  text: string,
  { colour = hue.lacquer, ink = hue.gold, rim = hue.gold, size = height * 0.82 }: BoardStyle = {},
): string =>
  pen.inked(rect(-width / 2 - 4, -height - 4, width + 8, height + 8, 5), rim, PART) +
  pen.inked(rect(-width / 2, -height, width, height, 3), colour, FINE) +
  pen.line(`M${-width / 2 + 4} ${-height + 4}L${width / 2 - 4} ${-height + 4}`, lighten(colour, 0.25), 3) +
  pen.text(text, 0, -height / 2, size, ink);

/** A paper lantern; the origin is where it hangs from. */
export function lantern(pen: Pen, scale = 1, colour = hue.cinnabar, text = ''): string {
  pen = pen.at(0, 0, scale);
  return (
    pen.line('M0 -12L0 0', hue.ink, 3) +
    pen.line('M-5 46L-5 56M0 46L0 60M5 46L5 56', hue.gold, 2.6) +
    pen.inked('M-9 3Q-24 8 -24 24Q-24 40 -9 45L9 45Q24 40 24 24Q24 8 9 3Z', colour, PART / Math.sqrt(scale)) +
    pen.flat('M-9 4Q-15 24 -9 44L9 44Q15 24 9 4Z', lighten(colour, 0.22)) +
    pen.line('M-17 12Q-21 22 -18 32', lighten(colour, 0.6), 4) +
    pen.inked(rect(-10, -2, 20, 6, 2), hue.gold, FINE) +
    pen.inked(rect(-10, 43, 20, 6, 2), hue.gold, FINE) +
    (text ? pen.text(text, 0, 24, 22, hue.lamp) : '')
  );
}

export interface FlagStyle {
  colour?: string;
  /** Colour of the writing. */
  ink?: string;
  /** Length of its own pole; none when absent. */
  pole?: number;
  sway?: number;
}

/** A flag with a notched tail, written from top to bottom; the origin is its upper left corner. */
export function flag(pen: Pen, width: number, height: number, text: string, style: FlagStyle = {}): string {
  const { colour = hue.cinnabar, ink = hue.paper, pole = 0, sway = 6 } = style;
  const characters = [...text];
  const size = Math.min(width * 0.74, ((height - width * 0.25) / characters.length) * 0.92);
  const right = width + sway * 0.4;
  const notch = height - width * 0.22;
  return (
    (pole ? pen.cord(`M0 ${pole}L0 -14`, hue.wood, 5, 3) + pen.inked(oval(0, -16, 5), hue.gold, FINE) : '') +
    pen.inked(
      `M2 0Q${width * 0.5} ${sway} ${width} 0L${right} ${height}L${width * 0.5} ${notch}L${2 + sway * 0.4} ${height}Z`,
      colour,
      PART,
    ) +
    pen.flat(
      `M${width * 0.76} 3L${width} 0L${right} ${height}L${width * 0.8} ${height - width * 0.1}Z`,
      darken(colour, 0.25),
      0.55,
    ) +
    characters
      .map((character, i) =>
        pen.text(character, width * 0.5 + 1, (notch * (i + 0.5)) / characters.length + 4, size, ink),
      )
      .join('')
  );
}
