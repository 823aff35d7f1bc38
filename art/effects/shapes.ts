/** The pieces that effects are put together from: flat shapes with one light and an ink line, never a blur. */
import { brushedRing, paint, type StrokePoint } from '../calligraphy';
import { glyph } from '../characters';
import { INK, SNOW, type Tone, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, body, circle, cord, ellipse, flat, freshId, inked, line, rect, starPath } from '../svg';
import { icon } from '../ui/icons';
import { centred } from './centred';

/** What a blow is made of, by its colours. */
const elements = {
  plain: { rim: tones.gold.lt, core: SNOW, deep: tones.gold.deep },
  gold: { rim: '#ffd34a', core: '#fffbe0', deep: tones.gold.deep },
  fire: { rim: '#ef6a34', core: '#ffe08a', deep: tones.cinnabar.deep },
  ice: { rim: '#8cc8ea', core: '#f4fbff', deep: tones.indigo.deep },
  bolt: { rim: '#b9a2ef', core: '#fff6b8', deep: tones.plum.deep },
  poison: { rim: '#9a6fb8', core: '#d9f0a0', deep: tones.plum.deep },
  air: { rim: tones.jade.lt, core: SNOW, deep: tones.jade.deep },
} as const;
export type Element = keyof typeof elements;

const TURN = Math.PI / 180;
const glint = (path: string, width = 4) => line(path, '#fff', width, 0.85);

/** The star in which a blow lands. */
const blow = (element: Element, points = 9) =>
  centred(124, 124, () => {
    const { rim, core } = elements[element];
    return at(0, 0, 1, inked(starPath(0, 0, 56, 24, points), rim, 5) + flat(starPath(0, 0, 39, 18, points), core), 10);
  });

/** A short stroke that flies away from a blow, drawn pointing to the right. */
const dash = (element: Element) =>
  centred(52, 20, () => line('M-18 0H18', INK, 14) + line('M-18 0H18', elements[element].rim, 7));

/** The sickle of a blade or a gust, opening to the left. */
const sickle = (element: Element, radius = 92, thickness = 36) =>
  centred(radius * 1.3, radius * 2.2, () => {
    const { rim, core, deep } = elements[element];
    const arc = (inset: number, width: number): StrokePoint[] =>
      Array.from({ length: 15 }, (_, i) => {
        const t = i / 14;
        const angle = (-84 + 160 * t) * TURN;
        const reach = radius * (1 - 0.05 * inset);
        const press = Math.sin(Math.PI * Math.min(1, 0.04 + t * 0.96) ** 1.7);
        return [Math.cos(angle) * reach - radius * 0.55, Math.sin(angle) * reach, Math.max(1, width * press)];
      });
    const steps = 90;
    return (
      paint([arc(0, thickness + 9)], { fill: deep, dry: 0.2, from: 0, rough: 0.03, steps }) +
      paint([arc(0, thickness)], { fill: rim, dry: 0.9, from: 0.02, rough: 0.04, steps }) +
      paint([arc(-1, thickness * 0.42)], { fill: core, dry: 0.4, from: 0.05, rough: 0.04, steps })
    );
  });

/** A ring on the ground, seen from the side. */
const groundRing = (colour: string) =>
  centred(
    176,
    60,
    () =>
      `<ellipse rx="78" ry="23" fill="none" stroke="${INK}" stroke-width="11" opacity=".5"/>` +
      `<ellipse rx="78" ry="23" fill="none" stroke="${colour}" stroke-width="6"/>`,
  );

const sparkle = (colour: string, size = 22) =>
  centred(size * 2 + 4, size * 2 + 4, () => {
    const thin = size * 0.2;
    return flat(
      `M0 ${-size}Q${thin} ${-thin} ${size} 0Q${thin} ${thin} 0 ${size}Q${-thin} ${thin} ${-size} 0Q${-thin} ${-thin} 0 ${-size}Z`,
      colour,
    );
  });

const puff = (tone: Tone, face: string) =>
  centred(88, 78, () =>
    body(
      'M-32 18Q-44 6 -32 -6Q-34 -24 -14 -24Q-4 -38 12 -28Q30 -30 32 -12Q44 0 32 14Q26 30 8 24Q-8 34 -18 24Q-28 28 -32 18Z',
      tone,
      {
        ink: 4,
        face,
        depth: [-4, -6],
      },
    ),
  );

const flame = (outer: string, inner: string) =>
  centred(
    64,
    84,
    () =>
      inked(
        'M0 36Q-26 34 -25 10Q-24 -6 -12 -16Q-11 -6 -5 -5Q-8 -24 6 -37Q6 -22 17 -11Q26 -1 25 12Q24 34 0 36Z',
        outer,
        4,
      ) + flat('M0 31Q-14 29 -13 14Q-11 6 -4 2Q-2 9 2 8Q2 -4 6 -9Q15 4 14 15Q12 29 0 31Z', inner),
  );

const zigzag = (points: string, width: number, height: number) =>
  centred(width, height, () => inked(points, elements.bolt.core, 4.5));

/** A light that fades outwards; it lies behind things. */
const glow = (colour: string, radius = 90): (() => Drawing) =>
  centred(radius * 2, radius * 2, () => {
    const id = freshId('glow');
    return (
      `<radialGradient id="${id}"><stop offset="0" stop-color="${colour}" stop-opacity=".9"/>` +
      `<stop offset=".45" stop-color="${colour}" stop-opacity=".42"/>` +
      `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
      `<circle r="${radius}" fill="url(#${id})"/>`
    );
  });

/** Rays all round that fade outwards. */
const rays = (colour: string, radius = 150, count = 14): (() => Drawing) =>
  centred(radius * 2, radius * 2, () => {
    const id = freshId('rays');
    const point = (turn: number) => `${Math.cos(turn) * radius} ${Math.sin(turn) * radius}`;
    const wedges = Array.from({ length: count }, (_, i) => {
      const turn = (i / count) * 2 * Math.PI;
      return `M0 0L${point(turn)}L${point(turn + Math.PI / count)}Z`;
    });
    return (
      `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${radius}">` +
      `<stop offset="0" stop-color="${colour}" stop-opacity=".95"/><stop offset=".5" stop-color="${colour}" stop-opacity=".5"/>` +
      `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
      `<path d="${wedges.join('')}" fill="url(#${id})"/>`
    );
  });

const plus = centred(
  38,
  38,
  () => inked('M-5 -15H5V-5H15V5H5V15H-5V5H-15V-5H-5Z', '#7fd489', 4) + flat('M-3 -12H1V-3H-3Z', '#e4ffe4'),
);

const chevron = centred(
  64,
  48,
  () => inked('M0 -18L26 8V18L0 2L-26 18V8Z', '#ffd34a', 4) + flat('M0 -12L16 3L0 -5L-16 3Z', '#fffbe0'),
);

const blade = (tone: Tone, edge: string) =>
  centred(
    190,
    60,
    () =>
      body('M-38 -10H56Q78 -8 88 0Q78 8 56 10H-38Z', tone, { ink: 4.5, face: tone.lt, depth: [-2, -6] }) +
      line('M-34 0H66', edge, 3) +
      inked(rect(-48, -22, 12, 44, 5), tones.gold.lt, 4) +
      cord('M-80 0H-50', tones.lacquer.base, 9, 4) +
      inked(circle(-82, 0, 6), tones.cinnabar.lt, 3.5),
  );

const crystal = centred(
  44,
  84,
  () =>
    body('M0 -38L16 -16L12 34H-12L-16 -16Z', tones.indigo, { ink: 4, face: '#a9d8f2', depth: [-4, -3] }) +
    flat('M0 -34L5 -12L2 30H-9L-12 -14Z', '#e8f7ff', 0.8) +
    line('M0 -36L5 -13L3 32M5 -13L15 -16', '#5c9cc6', 2.5),
);

const snowflake = centred(70, 70, () => {
  const arm = 'M0 0V-27M0 -17L-8 -25M0 -17L8 -25';
  const arms = [0, 60, 120, 180, 240, 300];
  return (
    arms.map((turn) => at(0, 0, 1, line(arm, tones.indigo.deep, 11), turn)).join('') +
    arms.map((turn) => at(0, 0, 1, line(arm, '#dff3fd', 5), turn)).join('')
  );
});

const dropShape = 'M0 -21Q17 2 15 12Q12 23 0 23Q-12 23 -15 12Q-17 2 0 -21Z';
const venom = centred(
  42,
  54,
  () => body(dropShape, tones.plum, { ink: 4, face: '#a97cc8' }) + glint('M-8 8Q-8 15 -2 17', 3.5),
);

const bubble = centred(44, 44, () => inked(circle(0, 0, 17), '#b8dc74', 4) + glint('M-9 -3Q-8 -9 -2 -11', 4));

const skull = centred(
  84,
  84,
  () =>
    inked('M-30 4Q-32 -32 0 -32Q32 -32 30 4Q28 14 18 16V28H-18V16Q-28 14 -30 4Z', '#e9f3c8', 4.5) +
    flat(ellipse(-12, -2, 9, 10), tones.plum.deep) +
    flat(ellipse(12, -2, 9, 10), tones.plum.deep) +
    flat('M0 8L5 16H-5Z', tones.plum.deep) +
    line('M-7 20V28M7 20V28M0 20V28', tones.plum.deep, 3),
);

const boomerang = centred(
  104,
  104,
  () =>
    body(
      'M-38 30Q-42 -8 -12 -30Q14 -46 42 -40Q46 -32 38 -27Q16 -26 2 -12Q-14 6 -16 32Q-18 42 -28 41Q-37 39 -38 30Z',
      tones.jade,
      {
        ink: 4.5,
        face: tones.jade.lt,
      },
    ) + line('M-28 28Q-28 2 -6 -18Q10 -30 32 -33', SNOW, 4, 0.8),
);

/** A fireball with its tail, flying to the right. */
const fireball = centred(
  150,
  76,
  () =>
    inked('M-68 -4L-34 -12L-52 -26L-4 -27Q44 -36 60 -8Q66 18 38 29Q14 36 -6 26L-48 27L-30 12Z', '#e2542c', 4.5) +
    flat('M-42 -1L-12 -8L-24 -19L4 -20Q38 -26 49 -6Q52 13 32 21Q14 26 0 18L-24 20L-8 7Z', '#f79a3e') +
    flat('M-10 0L8 -6Q4 -12 16 -14Q36 -14 38 -2Q36 12 20 12Q8 12 4 8Z', '#fff0b0'),
);

/** The blade of light that leaves a finger or a bow, flying to the right. */
const beam = (element: Element) =>
  centred(176, 44, () => {
    const { rim, core } = elements[element];
    return (
      inked('M-84 0Q-20 -7 34 -16Q66 -12 84 0Q66 12 34 16Q-20 7 -84 0Z', rim, 4) +
      flat('M-56 0Q0 -3 36 -8Q58 -6 68 0Q58 6 36 8Q0 3 -56 0Z', core)
    );
  });

/** Lightning from one side to the other, 200 long. */
const lightningLine = centred(210, 56, () => {
  const path = 'M-98 0L-66 -14L-58 8L-24 -16L-14 12L20 -14L30 10L62 -12L70 6L98 0';
  return line(path, elements.bolt.deep, 15) + line(path, elements.bolt.rim, 9) + line(path, elements.bolt.core, 4.5);
});

const lightningBall = centred(
  96,
  96,
  () =>
    inked(starPath(0, 0, 43, 27, 11), elements.bolt.rim, 4.5) +
    flat(circle(0, 0, 24), elements.bolt.core) +
    line('M-14 4L-4 -8L2 4L14 -6', elements.bolt.rim, 4),
);

const petal = (colour: string) =>
  centred(
    36,
    30,
    () =>
      inked('M-13 2Q-6 -13 12 -9Q14 6 2 11Q-8 12 -13 2Z', colour, 3) + flat('M-8 1Q-2 -7 7 -6Q0 -2 -4 5Z', '#fff', 0.7),
  );

const talisman = centred(
  64,
  112,
  () =>
    body(rect(-24, -48, 48, 96, 3), tones.gold, { ink: 4, face: '#f6d271', depth: [-3, -4] }) +
    line(
      'M-10 -34H10M0 -34V-18M-12 -18Q0 -26 12 -18M-12 -8H12M-8 2L8 14M8 2L-8 14M0 14V36M-10 26Q0 36 10 26',
      tones.cinnabar.base,
      4,
    ),
);

const palm = centred(170, 190, () => {
  const hand =
    'M-44 82Q-62 40 -58 8Q-74 -14 -72 -34Q-66 -46 -54 -36L-38 -14V-66Q-36 -80 -25 -80Q-13 -80 -12 -66V-20V-76Q-10 -90 2 -90Q14 -90 15 -76V-20L17 -68Q20 -82 31 -80Q42 -78 42 -64L40 -14L46 -46Q50 -58 60 -54Q69 -50 67 -38L56 30Q50 64 42 82Z';
  return (
    body(hand, tones.gold, { ink: 5.5, face: '#ffd978', depth: [-6, -6] }) +
    line('M-32 22Q-6 4 20 12M-24 50Q6 26 38 38', tones.gold.dk, 5) +
    glint('M-28 -62V-30M-2 -72V-34', 5)
  );
});

/** A dragon of brushed air, its head to the right. */
const dragon = centred(330, 170, () => {
  const spine: StrokePoint[] = [
    [-150, 34, 4],
    [-116, 50, 18],
    [-78, 26, 28],
    [-46, -16, 34],
    [-8, -22, 38],
    [24, 10, 42],
    [62, 24, 42],
    [92, 2, 40],
  ];
  const thick = (by: number) => spine.map(([x, y, width]): StrokePoint => [x, y, width + by]);
  const head =
    'M70 -6Q74 -40 108 -44L100 -66L124 -50Q146 -46 150 -30L158 -16Q160 -6 148 -6L128 -4L150 6Q146 20 124 18Q90 22 70 -6Z';
  return (
    paint([thick(11)], { fill: elements.air.deep, dry: 0.1, from: 0.9, rough: 0.03, steps: 120 }) +
    paint([spine], { fill: '#ffd34a', dry: 0.2, from: 0.9, rough: 0.03, steps: 120 }) +
    paint([thick(-22)], { fill: '#fff4c0', dry: 0.7, from: 0.1, rough: 0.04, steps: 120 }) +
    ['M-78 4L-92 -24L-58 -8Z', 'M-20 -42L-14 -70L6 -40Z', 'M34 -12L50 -36L60 -6Z']
      .map((fin) => inked(fin, '#ef6a34', 4))
      .join('') +
    inked('M82 -30Q60 -62 30 -58Q52 -42 66 -14Z', '#ef6a34', 4.5) +
    inked(head, '#ffd34a', 5) +
    flat('M82 -10Q86 -32 110 -36Q132 -38 142 -26Q110 -30 82 -10Z', '#fff4c0') +
    inked(ellipse(116, -26, 8, 7), SNOW, 3.5) +
    flat(circle(119, -25, 3.5), INK) +
    line('M106 -38L126 -32', INK, 5) +
    line('M150 -14Q172 -26 160 -46M146 12Q164 22 158 40', INK, 7) +
    line('M150 -14Q172 -26 160 -46M146 12Q164 22 158 40', '#ef6a34', 3)
  );
});

const plank = centred(
  84,
  26,
  () =>
    body(rect(-38, -8, 76, 16, 3), tones.wood, { ink: 4, face: tones.wood.lt, depth: [-2, -4] }) +
    line('M-26 -1H-4M8 2H28', tones.wood.dk, 2.5),
);

const ghost = centred(
  62,
  74,
  () =>
    body('M-22 26Q-26 -28 0 -30Q26 -28 22 26L12 18L2 28L-10 18Z', tones.indigo, { ink: 4, face: '#f0f7fa' }) +
    flat(ellipse(-8, -8, 3.5, 5), INK) +
    flat(ellipse(8, -8, 3.5, 5), INK) +
    inked(ellipse(0, 4, 4, 5), tones.cinnabar.lt, 2.5),
);

const lantern = centred(
  124,
  156,
  () =>
    body('M-40 48L-50 -20Q-50 -64 0 -66Q50 -64 50 -20L40 48Z', tones.cinnabar, {
      ink: 5,
      face: '#f08a4b',
      depth: [-6, -6],
    }) +
    flat('M-28 44L-34 -14Q-32 -48 0 -50Q22 -48 28 -20L22 44Z', '#ffcf73', 0.85) +
    flat('M-12 44Q-20 16 0 -6Q20 16 12 44Z', '#fff4c0') +
    line('M-17 -62Q-28 -20 -20 46M17 -62Q28 -20 20 46', tones.cinnabar.deep, 3, 0.55) +
    cord('M-40 49H40', tones.gold.lt, 6, 4) +
    line('M-24 56V68M24 56V68M0 56V72', tones.cinnabar.base, 4),
);

const cloud = (width: number) =>
  centred(width, width * 0.46, () => {
    const path =
      'M-88 26Q-104 22 -98 8Q-92 -6 -74 -4Q-70 -28 -44 -26Q-26 -48 4 -38Q34 -46 46 -22Q74 -26 78 -4Q102 -4 100 14Q98 28 78 26Z';
    return at(
      0,
      0,
      width / 208,
      body(path, tones.silver, { ink: 3.5, face: '#fbfdfc', depth: [-3, -7] }) +
        line('M-44 2Q-40 -12 -26 -10Q-16 -8 -20 2M14 -8Q20 -22 34 -16Q42 -10 36 -2', '#b9cdd0', 4),
    );
  });

/** A firework's bloom: strokes and sparks all round. */
const bloom = (petals: string, sparks: string) =>
  centred(330, 330, () => {
    const strokes = Array.from({ length: 14 }, (_, index) => {
      const [from, to] = index % 2 ? [78, 122] : [96, 154];
      const path = `M${from} 0L${to} 0`;
      return at(0, 0, 1, line(path, INK, 15) + line(path, index % 2 ? sparks : petals, 8), (index * 360) / 14);
    });
    const dots = Array.from({ length: 10 }, (_, index) =>
      at(0, 0, 1, flat(circle(54, 0, 5.5), sparks), index * 36 + 12),
    );
    return strokes.join('') + dots.join('');
  });

/** Letters in a picture, with the rim that all big words have. */
export const letters = (text: string, size: number, colour = '#ffd34a', shine = '#fff3b8') => {
  const word = (fill: string, edge: string, width: number, y: number) =>
    `<text y="${size * 0.36 + y}" text-anchor="middle" font-family="Noto Sans SC Black, Noto Sans SC, Noto Serif KR" font-weight="900"` +
    ` font-size="${size}" fill="${fill}" stroke="${edge}" stroke-width="${width}" stroke-linejoin="round"` +
    ` paint-order="stroke">${text}</text>`;
  return word(INK, INK, size * 0.26, 5) + word(colour, INK, size * 0.17, 0) + word(shine, 'none', 0, -2);
};

const ribbon = (colour: string) =>
  centred(
    44,
    26,
    () => line('M-15 3Q-9 -9 -3 1T9 0L15 -5', INK, 11) + line('M-15 3Q-9 -9 -3 1T9 0L15 -5', colour, 5.5),
  );

const victoryRing = () =>
  flat(circle(0, 0, 118), '#f6d98f') +
  flat(circle(0, 0, 118), '#fff3cf', 0.5) +
  brushedRing(0, 0, 144, {
    width: 40,
    fill: tones.cinnabar.base,
    start: -2.1,
    sweep: 6,
    edge: '#3a1310',
    edgeWidth: 8,
  });

/** The ball of light that flies to a place that has just opened. */
const orb = centred(
  84,
  84,
  () =>
    body(circle(0, 0, 32), tones.gold, { ink: 4.5, face: '#ffd34a' }) +
    flat(circle(-4, -5, 20), '#fff0a8') +
    flat(starPath(0, 0, 17, 8, 5), SNOW) +
    glint('M-21 -10Q-18 -20 -9 -23', 5),
);

export const shapes = {
  blow: blow('plain'),
  blow_gold: blow('gold', 11),
  blow_fire: blow('fire', 11),
  blow_ice: blow('ice', 8),
  blow_bolt: blow('bolt', 12),
  blow_poison: blow('poison', 10),
  blow_air: blow('air', 7),
  dash: dash('plain'),
  dash_gold: dash('gold'),
  dash_fire: dash('fire'),
  dash_ice: dash('ice'),
  dash_bolt: dash('bolt'),
  dash_poison: dash('poison'),
  dash_air: dash('air'),
  sickle: sickle('air'),
  sickle_gold: sickle('gold'),
  gust: centred(150, 150, () =>
    brushedRing(0, 0, 58, { width: 18, fill: elements.air.rim, edge: elements.air.deep, edgeWidth: 5 }),
  ),
  ring: groundRing('#ffe08a'),
  ring_jade: groundRing(tones.jade.hi),
  sparkle: sparkle('#fff6d0'),
  sparkle_gold: sparkle('#ffd34a'),
  sparkle_ice: sparkle('#dff3fd'),
  puff: puff(tones.kraft, '#fbf4e2'),
  puff_poison: puff(tones.plum, '#b08fd0'),
  puff_smoke: puff(tones.ash, tones.ash.lt),
  flame: flame('#e2542c', '#ffd76a'),
  bolt: zigzag('M-6 -62L18 -58L6 -22L26 -24L-10 62L-2 8L-24 12Z', 64, 136),
  bolt_small: zigzag('M-2 -30L12 -28L4 -8L16 -9L-8 30L-2 4L-14 6Z', 42, 70),
  glow_gold: glow('#ffe08a'),
  glow_green: glow('#a8f0b0'),
  rays: rays('#ffe9a8'),
  /** The same, half as large and a quarter as heavy: a light has no edges that could blur. */
  softRays: rays('#ffe9a8', 75),
  plus,
  chevron,
  sword: blade(tones.silver, '#8c9ca4'),
  sword_black: blade({ ...tones.plum, lt: '#4a3b58', dk: '#241a2e' }, '#c9a2ef'),
  crystal,
  snowflake,
  venom,
  bubble,
  skull,
  boomerang,
  fireball,
  beam: beam('gold'),
  beam_air: beam('air'),
  lightningLine,
  lightningBall,
  petal: petal('#fff4f4'),
  petal_pink: petal('#f4a7b9'),
  talisman,
  palm,
  dragon,
  plank,
  hammer: centred(92, 92, () => icon('hammer', 0, 0, 84)),
  coin: centred(50, 50, () => icon('coin', 0, 0, 46)),
  ghost,
  lantern,
  cloud: cloud(208),
  cloud_small: cloud(132),
  orb,
  bloom_gold: bloom('#ffd34a', '#fffbe0'),
  bloom_fire: bloom('#ef6a34', '#ffd34a'),
  bloom_jade: bloom('#74c9a8', '#e6fff2'),
  bloom_ice: bloom('#6fb3e6', '#f4fbff'),
  ribbon_jade: ribbon(tones.jade.lt),
  ribbon_pink: ribbon('#f4a7b9'),
  ribbon_gold: ribbon('#ffd34a'),
  crossedSwords: centred(
    170,
    170,
    () => `${at(0, 0, 1, icon('sword', 0, 0, 150))}<g transform="scale(-1 1)">${icon('sword', 0, 0, 150)}</g>`,
  ),
  victoryRing: centred(360, 360, victoryRing),
  victory: centred(260, 260, () => glyph('胜', -112, -116, 226, { dry: 0.4, edge: '#fff6dc', edgeWidth: 12 })),
  victory_letters: centred(430, 120, () => letters('VICTORY', 96)),
  victory_han: centred(430, 170, () => letters('勝利', 130)),
  victory_hangul: centred(430, 170, () => letters('승리', 130)),
} satisfies Record<string, () => Drawing>;

export type ShapeName = keyof typeof shapes;
