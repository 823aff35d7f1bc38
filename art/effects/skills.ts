/** The great arts: each fills a good part of the battlefield for a second. */
import {
  burst,
  easeIn,
  easeOut,
  fadeAfter,
  outwards,
  overshoot,
  piece,
  rising,
  scatterOf,
  spread,
  swell,
  wave,
} from './motion';
import type { Effect } from './timeline';

/** A finger's ray that is drawn, shoots and bursts. */
const fingerRay = (rays: readonly (readonly [y: number, turn: number])[]): Effect => ({
  seconds: 0.7,
  pieces: [
    piece('glow_gold', [0, 0.35], (life) => ({ x: -130, scale: 0.7 * swell(life), opacity: swell(life) })),
    ...rays.map(([y, turn], index) =>
      piece('beam', [0.18 + index * 0.05, 0.46 + index * 0.05], (life) => ({
        x: -130 + 250 * easeIn(life),
        y: y * life,
        turn,
        scale: 1.1,
        wide: 0.4 + 0.8 * life,
      })),
    ),
    ...rays.flatMap(([y], index) => [
      ...outwards('dash_gold', 5, [0.44 + index * 0.05, 0.7], { x: 130, y, reach: 84, start: 40, points: true }),
      burst('blow_gold', [0.44 + index * 0.05, 0.7], { x: 130, y, size: 0.9 }),
    ]),
  ],
});

export const skills: Record<string, Effect> = {
  /** A storm of blossoms with needles in it. */
  BaoYuLiHua: {
    seconds: 1.2,
    pieces: Array.from({ length: 22 }, (_, index) => {
      const from = 0.035 * index;
      return piece(index % 3 ? (index % 2 ? 'petal' : 'petal_pink') : 'dash', [from, from + 0.42], (life) => ({
        x: -190 + 330 * life + 80 * scatterOf(index),
        y: -130 + 240 * life + 80 * scatterOf(index, 1),
        turn: index % 3 ? 300 * life + 90 * scatterOf(index, 2) : 36,
        scale: 1.15,
        opacity: Math.min(1, life * 6) * fadeAfter(life, 0.8),
      }));
    }),
  },
  /** A giant hand comes down. */
  Hand: {
    seconds: 0.9,
    pieces: [
      spread('ring', [0.34, 0.9], { y: 90, size: 2 }),
      ...outwards('puff', 6, [0.34, 0.9], { y: 86, reach: 130, size: 0.9, arc: [180, 360] }),
      piece('palm', [0, 0.8], (life) => ({
        y: life < 0.42 ? -190 * (1 - easeIn(life / 0.42)) : 6 * wave(Math.min(1, (life - 0.42) * 4), 2),
        turn: 180,
        scale: 0.9 + 0.25 * Math.min(1, life * 2.4),
        opacity: Math.min(1, life * 6) * fadeAfter(life, 0.75),
      })),
    ],
  },
  /** Six swords of light, one after the other. */
  LiuMaiShenJian: {
    seconds: 1.1,
    pieces: Array.from({ length: 6 }, (_, index) => {
      const from = index * 0.09;
      const y = (index - 2.5) * 36;
      return [
        piece('beam_air', [from, from + 0.3], (life) => ({
          x: -170 + 310 * easeIn(life),
          y: y * (0.4 + 0.6 * life),
          turn: (index - 2.5) * 4,
          scale: 1.1,
          opacity: Math.min(1, life * 5),
        })),
        burst('blow_air', [from + 0.28, from + 0.56], { x: 150, y, size: 0.6 }),
      ];
    }).flat(),
  },
  /** A palm that drives clouds before it. */
  PaiYunZhang: {
    seconds: 0.9,
    pieces: [
      ...[-60, 0, 58].map((y, index) =>
        piece('cloud_small', [0.05 * index, 0.9], (life) => ({
          x: -120 + 230 * easeOut(life),
          y,
          scale: 0.7 + 0.6 * life,
          opacity: Math.min(1, life * 5) * fadeAfter(life, 0.6),
        })),
      ),
      piece('palm', [0, 0.8], (life) => ({
        x: -130 + 200 * easeOut(life),
        turn: 8,
        scale: 0.8 * overshoot(Math.min(1, 0.3 + life * 2)),
        opacity: fadeAfter(life, 0.65),
      })),
    ],
  },
  /** Paper charms circle their victim and close in. */
  ShengSiFu: {
    seconds: 1.1,
    pieces: [
      ...Array.from({ length: 6 }, (_, index) =>
        piece('talisman', [0, 0.85], (life) => {
          const angle = (index / 6) * 2 * Math.PI + life * 4;
          const far = 130 * (1 - easeIn(life) * 0.85);
          return {
            x: Math.cos(angle) * far,
            y: Math.sin(angle) * far * 0.62,
            turn: 14 * Math.cos(angle),
            scale: 0.75,
            opacity: Math.min(1, life * 6),
          };
        }),
      ),
      ...outwards('puff_poison', 4, [0.8, 1.1], { reach: 70, size: 0.8 }),
      burst('blow_poison', [0.8, 1.1], { size: 1.3 }),
    ],
  },
  /** Swords rain on friend and foe. */
  TongGuiJianFa: {
    seconds: 1.1,
    pieces: [-120, 70, -30, 130, 10, -80].flatMap((x, index) => {
      const from = index * 0.09;
      return [
        piece('sword', [from, 1.05], (life) => {
          const fallen = Math.min(1, life / 0.28);
          return { x, y: 40 - 260 * (1 - easeIn(fallen)), turn: 90, scale: 0.8, opacity: fadeAfter(life, 0.75) };
        }),
        burst('blow', [from + 0.22, from + 0.5], { x, y: 110, size: 0.5 }),
      ];
    }),
  },
  /** The dragon winds through the enemy's ranks. */
  XiangLong: {
    seconds: 1.2,
    pieces: [
      ...rising('sparkle_gold', 6, [0.1, 1.2], { breadth: 320, height: 60, stagger: 0.5, y: 20 }),
      piece('dragon', [0, 1.1], (life) => ({
        x: -220 + 430 * easeOut(life),
        y: 26 * wave(life, 1.2),
        turn: -12 * wave(life, 1.2, 0.25),
        scale: 0.75 + 0.4 * easeOut(life),
        opacity: Math.min(1, life * 7) * fadeAfter(life, 0.78),
      })),
      burst('blow_gold', [0.62, 0.95], { x: 170, size: 1.5 }),
    ],
  },
  YiYangZhi1: fingerRay([[0, 0]]),
  YiYangZhi2: fingerRay([
    [-46, -9],
    [46, 9],
  ]),
};
