/** The effects of the town and of the screens round it. */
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
  scatterOf,
  spread,
  steady,
  swell,
  wave,
} from './motion';
import type { Effect, Piece } from './timeline';

/** One rocket: it climbs and bursts into a ring of sparks. */
const rocket = (index: number, x: number, y: number, from: number): Piece[] => {
  const bursts = from + 0.45;
  const blooms = ['bloom_gold', 'bloom_fire', 'bloom_ice', 'bloom_jade'] as const;
  const bloom = (which: number, span: readonly [number, number], size: number) =>
    piece(blooms[(index + which) % blooms.length], span, (life) => ({
      x,
      y: y + 26 * life ** 2,
      turn: 30 * which,
      scale: size * (0.12 + 0.88 * easeOut(Math.min(1, life * 1.3))),
      opacity: fadeAfter(life, 0.5),
    }));
  return [
    piece('sparkle_gold', [from, bursts], (life) => ({
      x: x + 14 * wave(life, 2),
      y: y + 420 * (1 - easeOut(life)),
      high: 2.2,
      scale: 0.8,
    })),
    bloom(0, [bursts, bursts + 0.8], 1.05),
    bloom(1, [bursts + 0.1, bursts + 0.85], 0.6),
    burst('blow_gold', [bursts, bursts + 0.25], { x, y, size: 0.8 }),
  ];
};

export const town: Record<string, Effect> = {
  /** A building has reached a new stage. */
  Building1: {
    seconds: 1.1,
    pieces: [
      piece('rays', [0, 1.1], (life) => ({
        turn: 50 * life,
        scale: 0.9 * overshoot(Math.min(1, life * 3)),
        opacity: fadeAfter(life, 0.5),
      })),
      spread('ring', [0, 0.6], { y: 40, size: 1.5 }),
      spread('ring', [0.2, 0.9], { y: 40, size: 1.7 }),
      ...rising('chevron', 5, [0.05, 1.1], { breadth: 170, height: 120, y: 50, stagger: 0.4, sway: 0 }),
      ...outwards('sparkle_gold', 8, [0.1, 0.9], { reach: 140, start: 50 }),
    ],
  },
  /** Hammers fly, then the building stands. The blows keep time with the hammer's sound. */
  Building2: {
    seconds: 1.25,
    pieces: [
      ...cloud('puff', 6, [0, 0.85], { y: 40, reach: 96, size: 1, arc: [170, 370] }),
      ...[0, 1, 2, 3, 4].flatMap((index) => {
        const from = index * 0.162;
        const x = index % 2 ? 52 : -48;
        const side = index % 2 ? -1 : 1;
        return [
          piece('hammer', [from, from + 0.2], (life) => ({
            x,
            y: -34 + 10 * scatterOf(index),
            turn: side * (-62 + 88 * easeIn(Math.min(1, life * 1.7))),
            wide: side,
            opacity: fadeAfter(life, 0.8),
          })),
          ...outwards('plank', 2, [from + 0.1, from + 0.42], {
            x,
            y: -6,
            reach: 84,
            fall: 80,
            spin: 260,
            arc: [220, 320],
            size: 0.7,
          }),
        ];
      }),
      ...cloud('puff', 7, [0.82, 1.25], { y: 30, reach: 128, size: 0.9, arc: [175, 365] }),
      ...outwards('sparkle_gold', 7, [0.86, 1.25], { reach: 130, start: 60 }),
    ],
  },
  CoinBoom: {
    seconds: 0.7,
    pieces: [
      burst('blow_gold', [0, 0.24], { size: 0.8 }),
      ...outwards('coin', 9, [0, 0.7], {
        reach: 92,
        start: 8,
        fall: 110,
        spin: 160,
        arc: [195, 345],
        size: 0.8,
        wild: 0.55,
      }),
      ...outwards('sparkle', 4, [0.05, 0.5], { reach: 64, turn: 20 }),
    ],
  },
  /** Fills the screen when a town is done. */
  Fireworks: {
    seconds: 2.6,
    pieces: [
      [-170, -230],
      [160, -330],
      [-20, -90],
      [210, -60],
      [-220, 60],
      [40, -400],
    ].flatMap(([x, y], index) => rocket(index, x, y, index * 0.24)),
  },
  HeroLevel: {
    seconds: 0.9,
    pieces: [
      piece('glow_gold', [0, 0.8], (life) => ({ high: 1.5, scale: 1.2, opacity: 0.8 * swell(life) })),
      ...[0, 0.14, 0.28].map((late) =>
        piece('ring', [late, late + 0.55], (life) => ({
          y: 120 - 230 * easeOut(life),
          scale: 1.15 - 0.25 * life,
          opacity: swell(life),
        })),
      ),
      ...rising('chevron', 4, [0.05, 0.9], { breadth: 190, height: 190, y: 90, stagger: 0.3, sway: 0, size: 0.9 }),
      ...rising('sparkle_gold', 6, [0, 0.9], { breadth: 230, height: 170, y: 90, stagger: 0.3 }),
    ],
  },
  HeroShow: {
    seconds: 1.2,
    pieces: [
      piece('rays', [0, 1.2], (life) => ({
        turn: 60 * life,
        scale: 1.7 * overshoot(Math.min(1, life * 3)),
        opacity: fadeAfter(life, 0.6),
      })),
      spread('blow_gold', [0, 0.35], { size: 2.4 }),
      ...outwards('sparkle', 9, [0.1, 1.1], { reach: 220, start: 90, size: 1.3 }),
      ...outwards('petal_pink', 7, [0.1, 1.2], { reach: 200, start: 60, spin: 240, fall: 60, turn: 15 }),
    ],
  },
  /** A sky lantern, which floats until it is removed. */
  kongMingDeng: {
    seconds: 3,
    pieces: [
      steady('glow_gold', 3, (life) => ({ y: 6 + 7 * wave(life), scale: 1.05 + 0.08 * wave(life, 3), opacity: 0.75 })),
      steady('lantern', 3, (life) => ({ y: 7 * wave(life), turn: 4 * wave(life, 1, 0.25), scale: 0.8 })),
    ],
  },
};

/** A new place is unlocked: the burst where it is told, the ball that flies there, the burst where it lands. */
export const unlocking: Record<string, Effect> = {
  UnlockBall1: {
    seconds: 0.6,
    pieces: [
      spread('blow_gold', [0, 0.3], { size: 1.3 }),
      ...outwards('sparkle_gold', 8, [0.04, 0.6], { reach: 110 }),
      piece('orb', [0.05, 0.6], (life) => ({ scale: overshoot(Math.min(1, life * 1.6)) })),
    ],
  },
  UnlockBall2: {
    seconds: 0.5,
    pieces: [
      steady('glow_gold', 0.5, (life) => ({ scale: 0.8 + 0.1 * wave(life) })),
      ...Array.from({ length: 5 }, (_, index) =>
        steady(index % 2 ? 'sparkle' : 'sparkle_gold', 0.5, (life) => {
          const way = (life + index / 5) % 1;
          const angle = index * 2.4;
          return {
            x: Math.cos(angle) * (26 + 58 * way),
            y: Math.sin(angle) * (26 + 58 * way),
            scale: 1 - 0.5 * way,
            opacity: Math.min(1, way * 6) * Math.sqrt(1 - way),
          };
        }),
      ),
      steady('orb', 0.5, (life) => ({ scale: 0.95 + 0.05 * wave(life) })),
    ],
  },
  UnlockBall3: {
    seconds: 0.7,
    pieces: [
      piece('rays', [0, 0.7], (life) => ({
        turn: 40 * life,
        scale: 0.6 + 0.3 * easeOut(life),
        opacity: fadeAfter(life, 0.3),
      })),
      spread('ring', [0, 0.5], { y: 30, size: 1.1 }),
      ...outwards('dash_gold', 8, [0, 0.45], { reach: 100, start: 46, points: true }),
      ...outwards('sparkle', 6, [0.06, 0.7], { reach: 90, fall: 40, turn: 20 }),
      burst('blow_gold', [0, 0.3], { size: 1 }),
    ],
  },
};
