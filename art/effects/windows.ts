/** The effects of single windows. */
import { burst, easeIn, easeOut, fadeAfter, outwards, overshoot, piece, spread, steady, swell, wave } from './motion';
import type { PictureName } from './pictures';
import type { Effect, Piece } from './timeline';

// ---------------------------------------------------------------- the chest that heroes come out of

type ChestName = 'goldChest' | 'supremeChest';

interface ChestLook {
  seconds: number;
  /** From 0, shut, to 1. */
  open: (life: number) => number;
  light: (life: number) => number;
  /** Moves the whole chest. */
  hop?: (life: number) => { y?: number; turn?: number; high?: number };
  /** Things that fly out of the chest. */
  out?: Piece[];
  events?: Effect['events'];
}

/** All five animations have the same layers, so that one passes into the next. */
function chest(name: ChestName, { seconds, open, light, hop = () => ({}), out = [], events }: ChestLook): Effect {
  const part = (show: Parameters<typeof piece>[0], isThere: (life: number) => number): Piece =>
    piece(show, [0, seconds], (life) => ({ ...hop(life), opacity: isThere(life) }));
  return {
    seconds,
    events,
    pieces: [
      piece('rays', [0, seconds], (life) => ({ y: -40, turn: 12 * life, scale: 2.3, opacity: light(life) })),
      part(`${name}Open`, open),
      piece('chestBeam', [0, seconds], (life) => ({ y: -250, high: 0.4 + 0.6 * light(life), opacity: light(life) })),
      part('chestCoins', open),
      part(`${name}Box`, () => 1),
      part(`${name}Lid`, (life) => 1 - open(life)),
      piece('@Num', [0, seconds], (life) => ({ y: 44 + (hop(life).y ?? 0) })),
      ...out,
    ],
  };
}

const isOpen = () => 1;
const shine = (life: number) => 0.75 + 0.15 * wave(life, 2);
/** When the card leaves the chest. */
const CARD = 0.14;

/** The lid springs open and the light shoots up; the great draw throws more about. */
const cardFlies = (name: ChestName, sparks: number): Effect =>
  chest(name, {
    seconds: 0.5,
    open: (life) => (life < 0.2 ? 0 : 1),
    light: (life) => (life < 0.2 ? 0.3 : 1 - 0.25 * life),
    hop: (life) => ({
      high: 1 - 0.14 * swell(Math.min(1, life * 5)) + 0.1 * swell(Math.max(0, Math.min(1, life * 3 - 0.6))),
    }),
    events: [{ at: CARD, name: 'Card' }],
    out: [
      burst('blow_gold', [CARD - 0.04, CARD + 0.2], { y: -20, size: 2 }),
      ...outwards('sparkle_gold', sparks, [CARD, 0.5], { y: -20, reach: 230, arc: [190, 350], size: 1.3, wild: 0.4 }),
    ],
  });

export const rewardChest = (name: ChestName): Record<string, Effect> => ({
  /** The card lands, and the chest shakes: there is more in it. */
  Open1: chest(name, {
    seconds: 1.2,
    open: () => 0,
    light: (life) => Math.max(0, life - 0.45) * 0.7,
    hop: (life) => {
      if (life < 0.25) return { y: -420 * (1 - easeIn(life / 0.25)) };
      if (life < 0.4) return { high: 1 - 0.16 * swell((life - 0.25) / 0.15) };
      const unrest = (life - 0.4) / 0.6;
      return { turn: 5 * unrest * wave(unrest, 6), y: -10 * Math.abs(wave(unrest, 3)) * unrest };
    },
    out: outwards('puff', 6, [0.28, 0.7], { y: 130, reach: 210, arc: [180, 360], size: 1 }),
  }),
  Open2: cardFlies(name, 9),
  Open3: cardFlies(name, 6),
  Open_Loop: chest(name, { seconds: 2, open: isOpen, light: shine }),
  Open_Last: chest(name, { seconds: 2.4, open: isOpen, light: (life) => 0.4 + 0.08 * wave(life) }),
});

// ---------------------------------------------------------------- the small games

/** An egg after the hammer: pieces of the shell, and some of what was in it. */
const breaking = (splinter: 'splinter_gold' | 'splinter_silver'): Record<string, Effect> => ({
  animation: {
    seconds: 0.9,
    pieces: [
      ...outwards('coin', 5, [0.02, 0.9], { reach: 230, start: 40, arc: [210, 330], fall: 260, spin: 300, wild: 0.3 }),
      ...outwards(splinter, 9, [0, 0.8], { reach: 210, start: 60, arc: [190, 350], fall: 230, spin: 400, wild: 0.3 }),
      ...outwards('dash_gold', 7, [0, 0.3], { reach: 190, start: 90, points: true }),
      burst('blow_gold', [0, 0.26], { size: 2 }),
    ],
  },
});
export const goldenEgg = breaking('splinter_gold');
export const silverEgg = breaking('splinter_silver');

const DICE_FACES = ['dice_one', 'dice_four'] as const;
/** The die hops three times and shows another face each time. */
export const thrownDice: Record<string, Effect> = {
  animation: {
    seconds: 0.95,
    pieces: [0, 1, 2].map((hop) => {
      const from = [0, 0.42, 0.74][hop];
      const to = [0.42, 0.74, 0.95][hop];
      const height = [230, 110, 34][hop];
      return piece(DICE_FACES[hop % 2], [from, to], (life) => ({
        x: -150 + 150 * ((from + (to - from) * life) / 0.95),
        y: -height * 4 * life * (1 - life),
        turn: hop === 2 ? -30 * (1 - life) : 360 * life,
        scale: 0.9,
      }));
    }),
  },
};

// ---------------------------------------------------------------- others

/** The banner of a great art shoots in from the left and stays under figure and name. */
export const artBanner: Record<string, Effect> = {
  /** It comes open, and stays so. */
  open: {
    seconds: 0.16,
    pieces: [steady('scroll', 0.16, (life) => ({ x: Math.min(36, -900 * (1 - overshoot(Math.min(1, life * 1.2)))) }))],
  },
  animation: {
    seconds: 1.7,
    pieces: [
      piece('scroll', [0, 1.7], (life) => ({
        // It is a little wider than the screen, and never shows its end.
        x: Math.min(36, -900 * (1 - overshoot(Math.min(1, life * 9)))) + 14 * life,
        high: 1 - easeIn(Math.max(0, (life - 0.92) / 0.08)),
      })),
      ...[-120, 60, -30, 130, -170, 10].map((y, index) =>
        piece('dash_air', [0.15 + 0.2 * index, 0.5 + 0.2 * index], (life) => ({
          x: -460 + 920 * life,
          y: y - 50 * life,
          turn: -3.25,
          wide: 4,
          opacity: 0.7 * swell(life),
        })),
      ),
    ],
  },
};

/** A flash hides the badge of the old rank; the new one appears behind it. */
export const newRank: Record<string, Effect> = {
  '1': {
    seconds: 0.9,
    events: [{ at: 0.3, name: 'Change' }],
    pieces: [
      piece('rays', [0.15, 0.9], (life) => ({ scale: 1 + 0.2 * life, turn: 50 * life, opacity: fadeAfter(life, 0.5) })),
      spread('ring', [0.25, 0.8], { y: 50, size: 1.3 }),
      piece('blow_gold', [0, 0.55], (life) => ({
        scale: life < 0.5 ? 1.9 * overshoot(life * 2) : 1.9,
        turn: 40 * life,
        opacity: fadeAfter(life, 0.6),
      })),
      ...outwards('sparkle_gold', 8, [0.3, 0.9], { reach: 140, start: 60 }),
    ],
  },
};

/** From the finger's tip to the middle of its picture. */
const TIP = { x: 77, y: 87 };
/** The guide's hand shows where to tap. */
export const pointing: Record<string, Effect> = {
  GuideFingerClickAnim: {
    seconds: 0.9,
    pieces: [
      piece('tap', [0.43, 0.9], (life) => ({ scale: 0.4 + 0.8 * easeOut(life), opacity: fadeAfter(life, 0.3) })),
      steady('finger', 0.9, (life) => {
        const away = 0.5 + 0.5 * wave(life, 1, 0.25);
        return { x: TIP.x + 18 * away, y: TIP.y + 22 * away, scale: 1 - 0.06 * (1 - away) };
      }),
    ],
  },
};

/** The icon of the open page: it hops and glints now and then. */
const openPage = (icon: PictureName): Effect => ({
  seconds: 2.4,
  pieces: [
    piece(icon, [0, 2.4], (life) => {
      const hop = Math.max(0, 1 - life / 0.25);
      return {
        y: -9 * Math.abs(wave(life, 4)) * hop,
        high: 1 + 0.09 * wave(life, 8) * hop,
        wide: 1 - 0.06 * wave(life, 8) * hop,
      };
    }),
    ...[
      [30, -34],
      [-34, -20],
    ].map(([x, y], index) =>
      piece('sparkle', [0.5 + 0.35 * index, 1.2 + 0.35 * index], (life) => ({
        x,
        y,
        turn: 45 * life,
        scale: 0.75 * swell(life),
      })),
    ),
  ],
});
export const pages: Record<string, Effect> = {
  Shop: openPage('tab_shop'),
  Hero: openPage('tab_hero'),
  Main: openPage('tab_home'),
  Tavern: openPage('tab_bag'),
  JiangHu: openPage('tab_jianghu'),
};
