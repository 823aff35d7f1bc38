/** Hits, and effects that fly. Those that fly are drawn to the right, and the game turns them. */

import {
  burst,
  cloud,
  easeIn,
  easeOut,
  fadeAfter,
  outwards,
  overshoot,
  piece,
  rising,
  spread,
  steady,
  swell,
  wave,
} from './motion';
import type { Element, ShapeName } from './shapes';
import type { Effect, Piece } from './timeline';

const dashOf = (element: Element): ShapeName => (element === 'plain' ? 'dash' : `dash_${element}`);
const blowOf = (element: Element): ShapeName => (element === 'plain' ? 'blow' : `blow_${element}`);

/** The heart of every hit: the star, and strokes that fly off it. */
const struck = (element: Element, { size = 1, strokes = 6, seconds = 0.36 } = {}): Piece[] => [
  ...outwards(dashOf(element), strokes, [0.04, seconds], { reach: 92 * size, start: 48 * size, size, points: true }),
  burst(blowOf(element), [0, seconds * 0.85], { size }),
];

const hit = (seconds: number, ...pieces: Piece[]): Effect => ({ seconds, pieces });

export const hits: Record<string, Effect> = {
  Hit1: hit(0.36, ...struck('plain')),
  YellowHit1: hit(0.4, ...struck('gold'), ...outwards('sparkle_gold', 4, [0.06, 0.4], { reach: 70, turn: 30 })),
  YellowHit2: hit(
    0.5,
    spread('ring', [0, 0.5], { y: 46, size: 1.2 }),
    ...struck('gold', { size: 1.25, strokes: 8, seconds: 0.46 }),
  ),
  AirHit1: hit(
    0.42,
    spread('gust', [0, 0.42], { size: 1.1 }),
    ...struck('air', { strokes: 4 }),
    ...outwards('petal', 3, [0.04, 0.42], { reach: 84, spin: 200, turn: 50 }),
  ),
  Blade1: hit(
    0.38,
    piece('sickle', [0, 0.26], (life) => ({
      x: 6,
      turn: -50 + 70 * easeOut(life),
      scale: 0.9,
      opacity: fadeAfter(life, 0.5),
    })),
    piece('sickle', [0.1, 0.38], (life) => ({
      x: -6,
      turn: 230 - 70 * easeOut(life),
      scale: 0.75,
      opacity: fadeAfter(life, 0.5),
    })),
    burst('blow', [0.04, 0.32], { size: 0.7 }),
  ),
  FireHit1: hit(0.45, ...outwards('flame', 5, [0.04, 0.45], { reach: 62, size: 0.62, fall: -34 }), ...struck('fire')),
  /** Comes down on a whole group. */
  FireHit2: hit(
    0.7,
    ...[-52, 0, 50].flatMap((x, index) => {
      const from = index * 0.1;
      const land = from + 0.18;
      return [
        piece('fireball', [from, land], (life) => ({
          x: x - 70 * (1 - life),
          y: 34 - 210 * (1 - easeIn(life)),
          turn: 68,
          scale: 0.6,
        })),
        ...outwards('flame', 3, [land, land + 0.32], { x, y: 26, reach: 42, size: 0.7, arc: [200, 340] }),
        burst('blow_fire', [land, land + 0.26], { x, y: 34, size: 0.72 }),
      ];
    }),
  ),
  IceHit1: hit(
    0.5,
    ...outwards('crystal', 5, [0.03, 0.5], { reach: 58, size: 0.6, arc: [195, 345], spin: 40 }),
    ...struck('ice', { strokes: 4 }),
    ...outwards('sparkle_ice', 4, [0.08, 0.5], { reach: 76, turn: 40 }),
  ),
  /** Lightning strikes a whole group. */
  Electricshock1: hit(
    0.7,
    ...[-46, 44, 0].flatMap((x, index) => {
      const from = index * 0.13;
      return [
        piece('bolt', [from, from + 0.2], (life) => ({
          x,
          y: -46 + 6 * wave(life, 2),
          scale: 1,
          high: 0.5 + 0.5 * easeOut(Math.min(1, life * 3)),
          opacity: fadeAfter(life, 0.5),
        })),
        burst('blow_bolt', [from + 0.04, from + 0.34], { x, y: 28, size: 0.66 }),
        ...outwards('dash_bolt', 3, [from + 0.06, from + 0.34], {
          x,
          y: 28,
          reach: 62,
          start: 34,
          points: true,
          size: 0.8,
        }),
      ];
    }),
  ),
  Electricshock2: hit(
    0.45,
    ...outwards('bolt_small', 5, [0.02, 0.45], { reach: 66, size: 0.9 }),
    ...struck('bolt', { strokes: 4 }),
  ),
  PoisonAttack1: hit(
    0.5,
    ...outwards('puff_poison', 3, [0, 0.5], { reach: 40, size: 0.62, turn: 30 }),
    burst('blow_poison', [0, 0.32], { size: 0.9 }),
    ...outwards('venom', 5, [0.05, 0.5], { reach: 78, size: 0.7, fall: 40 }),
  ),
  /** A cloud that swallows a whole group. */
  PoisonAttack2: hit(
    0.9,
    ...cloud('puff_poison', 6, [0, 0.85], { y: 10, reach: 56, size: 0.95, arc: [170, 370] }),
    piece('skull', [0.1, 0.85], (life) => ({
      y: -12 - 26 * easeOut(life),
      scale: 0.9 * overshoot(Math.min(1, life * 3)),
      opacity: fadeAfter(life, 0.6),
    })),
    ...rising('bubble', 5, [0.1, 0.9], { breadth: 120, height: 70, y: 30, stagger: 0.3, size: 0.7 }),
  ),
};

/** Shadows that follow something that flies, and the thing itself. */
const flight = (seconds: number, ...pieces: Piece[]): Effect => ({ seconds, pieces });
const trail = (show: ShapeName, seconds: number, count: number, length: number, size: number): Piece[] =>
  Array.from({ length: count }, (_, index) =>
    steady(show, seconds, (life) => {
      const way = (life + index / count) % 1;
      return {
        x: -length * way,
        y: 13 * wave(index * 0.37 + 0.1),
        scale: size * (1 - 0.6 * way),
        turn: 90 * way,
        opacity: Math.min(1, way * 8) * Math.sqrt(1 - way),
      };
    }),
  );

export const flights: Record<string, Effect> = {
  LightArrow: flight(
    0.3,
    ...trail('sparkle_gold', 0.3, 3, 90, 0.8),
    steady('beam', 0.3, (life) => ({ x: -10, high: 1 + 0.12 * wave(life) })),
  ),
  HalfMoonSlash: flight(
    0.3,
    steady('sickle', 0.3, (life) => ({ x: -54, scale: 0.58, opacity: 0.35 + 0.1 * wave(life) })),
    steady('sickle', 0.3, (life) => ({ x: -26, scale: 0.72, opacity: 0.6 + 0.1 * wave(life, 1, 0.3) })),
    steady('sickle', 0.3, (life) => ({ x: 8, scale: 0.88, high: 1 + 0.04 * wave(life) })),
  ),
  Boomerang1: flight(
    0.36,
    steady('boomerang', 0.36, (life) => ({ turn: 360 * life })),
  ),
  Ice1: flight(
    0.36,
    ...trail('sparkle_ice', 0.36, 4, 86, 0.8),
    steady('crystal', 0.36, (life) => ({ turn: 90, scale: 1.05, wide: 1 + 0.05 * wave(life) })),
  ),
  Ice2: flight(
    0.6,
    ...trail('sparkle_ice', 0.6, 4, 74, 0.8),
    steady('snowflake', 0.6, (life) => ({ turn: 360 * life })),
  ),
  /** Reaches from the caster to his target: the game stretches it. */
  Electric1: flight(
    0.24,
    steady('lightningLine', 0.24, (life) => ({ high: 1.5 + 0.4 * wave(life) })),
    steady('lightningLine', 0.24, (life) => ({ high: -1.2 + 0.3 * wave(life, 1, 0.4), opacity: 0.55 })),
  ),
  Electric2: flight(
    0.4,
    ...trail('bolt_small', 0.4, 3, 70, 0.7),
    steady('lightningBall', 0.4, (life) => ({ turn: 90 * life, scale: 0.85 + 0.08 * wave(life, 2) })),
  ),
  Poison1: flight(
    0.4,
    ...trail('bubble', 0.4, 4, 84, 0.7),
    steady('venom', 0.4, (life) => ({ turn: -90, scale: 1.25, high: 1 + 0.08 * wave(life) })),
  ),
  Poison2: flight(
    0.5,
    ...trail('puff_poison', 0.5, 4, 96, 0.62),
    steady('skull', 0.5, (life) => ({ y: 4 * wave(life), turn: 7 * wave(life, 1, 0.25), scale: 0.85 })),
  ),
  BlackSword: flight(
    0.3,
    ...trail('puff_smoke', 0.3, 3, 110, 0.4),
    steady('sword_black', 0.3, (life) => ({ y: 2.5 * wave(life), x: 6 })),
  ),
  Fireball: flight(
    0.3,
    ...trail('flame', 0.3, 3, 90, 0.5),
    steady('fireball', 0.3, (life) => ({ scale: 0.95 + 0.05 * wave(life), high: 1 + 0.06 * wave(life, 2) })),
  ),
  FingerAir: flight(
    0.3,
    steady('beam_air', 0.3, (life) => ({ x: -36, scale: 0.8, opacity: 0.4 + 0.15 * wave(life) })),
    steady('beam_air', 0.3, (life) => ({ scale: 0.9, high: 0.9 + 0.12 * wave(life, 1, 0.5) })),
  ),
};

export const announcements: Record<string, Effect> = {
  /** Before a special skill the fighter gathers his strength. */
  Accumulate: {
    seconds: 0.8,
    pieces: [
      piece('glow_gold', [0, 0.8], (life) => ({ scale: 0.5 + 0.8 * easeOut(life), opacity: swell(life) })),
      piece('ring', [0, 0.4], (life) => ({ y: 70, scale: 1.4 - 0.9 * life, opacity: swell(life) })),
      piece('ring', [0.3, 0.7], (life) => ({ y: 70, scale: 1.4 - 0.9 * life, opacity: swell(life) })),
      ...Array.from({ length: 10 }, (_, index) => {
        const angle = (index * 137.5 * Math.PI) / 180;
        const from = 0.05 * index;
        return piece(index % 2 ? 'sparkle_gold' : 'dash_gold', [from, from + 0.3], (life) => {
          const far = 130 * (1 - easeIn(life));
          return {
            x: Math.cos(angle) * far,
            y: Math.sin(angle) * far,
            turn: (angle * 180) / Math.PI,
            scale: 1.1 - 0.6 * life,
            opacity: Math.min(1, life * 4),
          };
        });
      }),
      burst('blow_gold', [0.58, 0.8], { size: 1.1 }),
    ],
  },
  /** Carries the skill's sign over the fighter's head. */
  SkillIcon: {
    seconds: 1.1,
    pieces: [
      piece('rays', [0, 1.1], (life) => ({
        scale: 0.42 * overshoot(Math.min(1, life * 4)),
        turn: 40 * life,
        opacity: fadeAfter(life, 0.8),
      })),
      ...outwards('sparkle_gold', 5, [0.12, 0.7], { reach: 68, start: 34 }),
      ...(['@SkillIcon', '@SkillIcon2'] as const).map((joint) =>
        piece(joint, [0, 1.1], (life) => ({
          y: 6 * wave(life, 1),
          scale: Math.max(0.01, life < 0.25 ? overshoot(life * 4) : 1 - easeIn(Math.max(0, (life - 0.85) / 0.15))),
        })),
      ),
    ],
  },
};

export const death: Record<string, Effect> = {
  animation: {
    seconds: 0.9,
    pieces: [
      ...cloud('puff', 6, [0, 0.5], { y: 30, reach: 58, size: 0.8, arc: [180, 360] }),
      piece('ghost', [0.1, 0.9], (life) => ({
        x: 9 * wave(life, 1.5),
        y: 10 - 100 * easeOut(life),
        turn: 8 * wave(life, 1.5, 0.25),
        scale: 0.4 + 0.6 * easeOut(Math.min(1, life * 3)),
        opacity: fadeAfter(life, 0.55),
      })),
    ],
  },
};

/** Effects on a fighter who has a buff. They are repeated while it lasts, so each ends as it begins. */
export const afflictions: Record<string, Effect> = {
  AddBlood: {
    seconds: 0.9,
    pieces: [
      piece('glow_green', [0, 0.9], (life) => ({ high: 1.25, scale: 0.95, opacity: 0.9 * swell(life) })),
      ...rising('plus', 6, [0, 0.9], { breadth: 120, height: 110, y: 50, stagger: 0.4 }),
    ],
  },
};
