/** Arms and legs. Each limb has two halves, drawn from their upper joint downwards. */
import { circle } from '../svg';
import { cord, edged, flat, hue, ink, line, place, type SolidStyle, shade, solid } from './brush';
import type { Build, Outfit } from './builds';

export interface Limb {
  up: string;
  lo: string;
}

export type SleeveName = 'bare' | 'short' | 'rolled' | 'tight' | 'armor' | 'wide' | 'huge' | 'water' | 'plain' | 'rags';
export type LegName = 'boots' | 'wraps' | 'bare' | 'slipper' | 'armor';

const capsule = (w0: number, w1: number, len: number): string =>
  `M${-w0} 0A${w0} ${w0} 0 0 1 ${w0} 0L${w1} ${len}A${w1} ${w1} 0 0 1 ${-w1} ${len}Z`;

/** Lower half of a limb: open and flat at the joint. It covers the round end of the upper half, so every bend keeps one clean contour. */
function lower(w0: number, w1: number, len: number, colour: string, style: SolidStyle = {}): string {
  return solid(`M${-w0} 0L${w0} 0L${w1} ${len}Q0 ${len + 4} ${-w1} ${len}Z`, colour, {
    depth: 4,
    open: `M${w0} 0L${w1} ${len}Q0 ${len + 4} ${-w1} ${len}L${-w0} 0`,
    ...style,
  });
}

const hands = {
  fist: (s) =>
    solid('M-11 -9Q0 -15 11 -9Q15 2 10 11Q0 16 -10 11Q-15 2 -11 -9Z', s, {
      depth: 3,
      inner: line('M-5 12V4M2 13V5', shade(s, 0.5), 2.6),
    }),
  open: (s) =>
    solid('M-10 -10Q2 -14 10 -8L13 6Q14 16 8 22Q4 24 3 16Q0 26 -5 23Q-9 20 -8 10Q-15 8 -15 0Q-14 -4 -10 -10Z', s, {
      depth: 3,
    }),
  point: (s) =>
    solid('M-10 -9Q0 -14 10 -9Q13 0 11 6L10 26Q5 31 1 26L0 12Q-10 12 -12 4Q-13 -4 -10 -9Z', s, {
      depth: 3,
      inner: line('M5 8V24', shade(s, 0.5), 2.4),
    }),
  none: () => '',
} satisfies Record<string, (skin: string) => string>;

export type HandName = keyof typeof hands;

export function sleeve(kind: SleeveName, build: Build, wear: Outfit, hand: HandName, flip = 1): Limb {
  const [a, b] = build.arm,
    w = build.armWidth,
    c = wear.sleeveCloth ?? wear.cloth,
    skin = wear.skin,
    trim = wear.trim;
  const hnd = (y: number, s = 1) =>
    place(
      0,
      y,
      0,
      hands[hand](wear.hands ?? skin),
      (build.armWidth > 16 ? 1.25 : build.armWidth < 12 ? 0.92 : 1.04) * s,
    );
  const up = (col: string, inner = '') => solid(capsule(w + 1.5, w, a), col, { depth: 5, inner });
  const bell = (drop: number, ext: number, trimWidth = 27) => {
    // hanging sleeve; the drop falls to the local -x side, which points down when the arm is raised forward
    const x = -drop * flip,
      k = flip,
      y1 = b + ext,
      w0 = w;
    const edge = `M${(w0 + 1) * k} ${y1 - 2}Q${x * 0.4} ${y1 + 9} ${x} ${y1 + 4}`;
    const d = `M${w0 * k} 0L${(w0 + 1) * k} ${y1 - 2}Q${x * 0.4} ${y1 + 9} ${x} ${y1 + 4}Q${x * 0.96} ${y1 * 0.36} ${-w0 * k} 0Z`;
    const open = `M${w0 * k} 0L${(w0 + 1) * k} ${y1 - 2}Q${x * 0.4} ${y1 + 9} ${x} ${y1 + 4}Q${x * 0.96} ${y1 * 0.36} ${-w0 * k} 0`;
    const lining = edged(`M${(w0 + 1) * k} ${y1 - 3}Q${x * 0.2} ${y1 + 21} ${x} ${y1 + 4}Z`, shade(trim, 0.45), 5);
    return (
      lining +
      hnd(y1 + 7) +
      solid(d, c, { depth: 5, open, inner: ink(edge, trimWidth) + line(edge, trim, trimWidth - 6) })
    );
  };
  switch (kind) {
    case 'bare':
      return {
        up: solid(capsule(w + 2, w, a), skin, { depth: 5, shade: shade(skin, 0.2) }),
        lo:
          hnd(b + 6) +
          lower(w, w * 0.82, b, skin, {
            shade: shade(skin, 0.2),
            inner:
              flat(`M-40 ${b * 0.42}H40V${b + 8}H-40Z`, wear.bracer ?? hue.leather) +
              ink(`M-40 ${b * 0.42}H40M-40 ${b * 0.7}H40`, 4),
          }),
      };
    case 'short':
      return {
        up:
          solid(capsule(w + 1, w - 1, a), skin, { depth: 5, shade: shade(skin, 0.2) }) +
          solid(
            `M${-w - 4} 0A${w + 4} ${w + 4} 0 0 1 ${w + 4} 0L${w + 7} ${a * 0.72}Q0 ${a * 0.86} ${-w - 7} ${a * 0.72}Z`,
            c,
            { depth: 5 },
          ),
        lo: hnd(b + 5) + lower(w - 1, w * 0.8, b, skin, { shade: shade(skin, 0.2) }),
      };
    case 'rolled':
      return {
        up: up(c),
        lo:
          hnd(b + 5) +
          lower(w - 1, w * 0.8, b, skin, {
            shade: shade(skin, 0.2),
            inner: flat(`M-40 -40H40V${b * 0.34}H-40Z`, trim) + ink(`M-40 ${b * 0.34}H40`, 4),
          }),
      };
    case 'tight':
      return {
        up: up(c),
        lo:
          hnd(b + 6) +
          lower(w, w * 0.86, b, c, {
            inner:
              flat(`M-40 ${b * 0.36}H40V${b + 8}H-40Z`, wear.bracer ?? hue.lacquer) +
              ink(`M-40 ${b * 0.36}H40`, 4) +
              line(`M-40 ${b * 0.62}H40`, wear.accent, 3.6),
          }),
      };
    case 'armor':
      return {
        up:
          up(c) +
          solid(
            `M${-w - 9} ${a * 0.74}Q${-w - 13} -16 0 -19Q${w + 13} -16 ${w + 9} ${a * 0.74}Q0 ${a + 6} ${-w - 9} ${a * 0.74}Z`,
            wear.plate ?? hue.steel,
            {
              depth: 6,
              inner:
                line(
                  `M-50 ${a * 0.3}Q0 ${a * 0.6} 50 ${a * 0.3}M-50 ${a * 0.02}Q0 ${a * 0.3} 50 ${a * 0.02}`,
                  shade(wear.plate ?? hue.steel, 0.5),
                  3.6,
                ) + cord(`M${-w - 9} ${a * 0.74}Q0 ${a + 6} ${w + 9} ${a * 0.74}`, wear.accent, 7, 3),
            },
          ),
        lo:
          hnd(b + 6) +
          lower(w, w * 0.9, b, c, {
            inner:
              flat(`M-40 ${b * 0.26}H40V${b + 8}H-40Z`, wear.plate ?? hue.steel) +
              ink(`M-40 ${b * 0.26}H40`, 4) +
              line(`M-40 ${b * 0.7}H40`, wear.accent, 5),
          }),
      };
    case 'wide':
      return { up: up(c), lo: bell(w * 2.5, 2) };
    case 'huge':
      return { up: up(c), lo: bell(w * 4.4, 6, 31) };
    case 'water':
      return {
        up: up(c),
        lo: (() => {
          const k = flip,
            W = w; // dancer's long sleeve: the cloth streams on far past the hand
          const rt = `${W * k} 0L${(W + 1) * k} ${b * 0.7}C${(W + 6) * k} ${b + 34} ${(W - 26) * k} ${b + 56} ${(W + 2) * k} ${b + 104}`,
            lf = `${-34 * k} ${b + 118}C${-62 * k} ${b + 66} ${-22 * k} ${b + 36} ${-W * k} ${b * 0.6}L${-W * k} 0`;
          const e = `M${(W + 6) * k} ${b + 106}Q${-14 * k} ${b + 102} ${-38 * k} ${b + 121}`;
          return solid(`M${rt}L${lf}Z`, c, {
            depth: 5,
            open: `M${rt}L${lf}`,
            inner:
              line(`M0 14C${6 * k} ${b + 30} ${-30 * k} ${b + 54} ${-16 * k} ${b + 98}`, shade(c, 0.4), 3.2) +
              cord(e, trim, 27, 3.5),
          });
        })(),
      };
    case 'plain':
      return {
        up: up(c),
        lo:
          hnd(b + 6) +
          lower(w, w * 1.02, b, c, {
            inner: flat(`M-40 ${b * 0.72}H40V${b + 8}H-40Z`, trim) + ink(`M-40 ${b * 0.72}H40`, 4),
          }),
      };
    case 'rags':
      return {
        up: up(c),
        lo:
          hnd(b + 6) +
          lower(w - 2, w * 0.8, b, skin, { shade: shade(skin, 0.2) }) +
          solid(
            `M${-w} -4A${w} ${w} 0 0 1 ${w} -4L${w + 3} ${b * 0.5}L${w * 0.4} ${b * 0.34}L0 ${b * 0.66}L${-w * 0.5} ${b * 0.36}L${-w - 3} ${b * 0.58}Z`,
            c,
            {
              depth: 4,
              open: `M${w} 0L${w + 3} ${b * 0.5}L${w * 0.4} ${b * 0.34}L0 ${b * 0.66}L${-w * 0.5} ${b * 0.36}L${-w - 3} ${b * 0.58}L${-w} 0`,
            },
          ),
      };
  }
}

export function leg(kind: LegName, build: Build, wear: Outfit): Limb {
  const len = build.leg,
    a = len * 0.46,
    b = len - a - 10,
    w = Math.max(12, build.armWidth * 1.08),
    c = wear.pants ?? '#4a403f',
    boot = wear.boot ?? '#3b302d',
    skin = wear.skin;
  const shoe = (col: string, up = 0) =>
    solid(
      `M${-w * 0.9} ${b - 8 - up}L${w * 0.9} ${b - 8 - up}L${w * 0.95} ${b - 3}Q${w + 14} ${b} ${w + 13} ${b + 10}L${-w * 0.95} ${b + 10}Q${-w * 1.1} ${b} ${-w * 0.9} ${b - 8 - up}Z`,
      col,
      { depth: 4, inner: line(`M-40 ${b + 9}H60`, wear.sole ?? hue.bone, 6) },
    );
  const th = (col: string) => solid(capsule(w + 2, w, a), col, { depth: 4 });
  switch (kind) {
    case 'boots':
      return {
        up: th(c),
        lo:
          lower(w, w * 0.84, b, c) +
          shoe(boot, b * 0.42) +
          line(`M${-w * 0.8} ${b * 0.58 - 8}H${w * 0.8}`, wear.accent, 6.5),
      };
    case 'wraps':
      return {
        up: th(c),
        lo:
          lower(w, w * 0.74, b, c, {
            inner:
              flat(`M-40 ${b * 0.3}H40V${b + 9}H-40Z`, hue.bone) +
              ink(`M-40 ${b * 0.34}L40 ${b * 0.5}M-40 ${b * 0.62}L40 ${b * 0.78}M-40 ${b * 0.3}H40`, 3.6),
          }) + shoe(boot),
      };
    case 'bare':
      return {
        up: th(c),
        lo:
          lower(w, w * 0.7, b, skin, { shade: shade(skin, 0.2) }) +
          solid(
            `M${-w - 2} -4A${w} ${w} 0 0 1 ${w + 2} -4L${w + 4} ${b * 0.36}L${w * 0.3} ${b * 0.2}L${-w * 0.2} ${b * 0.46}L${-w - 3} ${b * 0.26}Z`,
            c,
            {
              depth: 3,
              open: `M${w + 2} 0L${w + 4} ${b * 0.36}L${w * 0.3} ${b * 0.2}L${-w * 0.2} ${b * 0.46}L${-w - 3} ${b * 0.26}L${-w - 2} 0`,
            },
          ) +
          solid(
            `M${-w * 0.7} ${b - 6}L${w * 0.7} ${b - 6}Q${w + 13} ${b - 1} ${w + 12} ${b + 9}L${-w * 0.9} ${b + 9}Z`,
            skin,
            { depth: 3 },
          ) +
          (wear.sandal === false
            ? ''
            : line(`M${-w} ${b + 9}H${w + 13}`, hue.wood, 6) +
              line(`M${w * 0.2} ${b - 4}L${w * 0.9} ${b + 6}`, hue.wood, 4)),
      };
    case 'slipper':
      return {
        up: th(c),
        lo:
          lower(w, w * 0.8, b, c) +
          solid(
            `M${-w * 0.9} ${b - 4}L${w * 0.8} ${b - 4}Q${w + 16} ${b - 3} ${w + 15} ${b + 10}L${-w} ${b + 10}Z`,
            boot,
            { depth: 3 },
          ) +
          flat(circle(w + 7, b + 2, 4), wear.accent),
      };
    case 'armor':
      return {
        up: th(c),
        lo:
          lower(w, w * 0.9, b, c) +
          solid(`M${-w - 2} 0Q0 -8 ${w + 2} 0L${w} ${b - 4}H${-w}Z`, wear.plate ?? hue.steel, {
            depth: 4,
            inner: line(`M-30 ${b * 0.4}H30`, wear.accent, 4),
          }) +
          shoe(boot),
      };
  }
}
