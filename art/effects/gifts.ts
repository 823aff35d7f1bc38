/** What heroes give to their friends, or to everybody opposite: a movement of their own, and a thing over each head. */
import { easeOut, fadeAfter, overshoot, piece, steady, swell, wave } from './motion';
import { type PictureName, pictures } from './pictures';
import type { Effect, Piece } from './timeline';
import { art } from './ways';

/** The sign that tells what a gift does: green heals, gold makes stronger, plum makes weaker. */
const signs = {
  heals: { show: 'plus', rise: -96 },
  rouses: { show: 'chevron', rise: -96 },
  weakens: { show: 'venom', rise: 80 },
} as const;

/** Distance from the middle of a health bar to what stands on it. */
const OVER_BAR = 4;

/** So broad and high a thing may be: behind it stands a friend, who wants to be seen, too. */
const ROOM = { width: 84, height: 58 };

/**
 * A gift over the head of the fighter who got it: its picture tells who gave it, the sign what it does. One that heals
 * is repeated each second, as the healing is; the others are seen once, and then only the badge tells of them.
 */
function worn(show: PictureName, sign: keyof typeof signs, ...also: Piece[]): Effect {
  const { width, height } = pictures[show]();
  const size = Math.min(1, ROOM.width / width, ROOM.height / height);
  const y = -OVER_BAR - (height * size) / 2;
  const repeats = sign === 'heals';
  const seconds = repeats ? 1 : 1.3;
  const { show: mark, rise } = signs[sign];
  return art(
    seconds,
    ...[-38, 40].map((x, index) =>
      piece(mark, [0.1 + 0.25 * index, seconds - 0.3 + 0.25 * index], (life) => ({
        x,
        y: (rise < 0 ? 144 : 54) + rise * easeOut(life),
        scale: mark === 'chevron' ? 0.75 : 1,
        opacity: swell(life),
      })),
    ),
    ...also,
    piece(show, [0, seconds], (life) => ({
      y: y + 5 * wave(life),
      turn: 5 * wave(life, 1, 0.25),
      scale: size * (repeats ? 1 : Math.max(0.05, overshoot(Math.min(1, life * 5)))),
      opacity: repeats ? 1 : fadeAfter(life, 0.8),
    })),
  );
}

const shower3 = [-26, 4, 32].map((x, index) =>
  piece('rain', [0.15 + 0.1 * index, 1 + 0.1 * index], (life) => {
    const way = (life * 2) % 1;
    return { x: x - 12 * way, y: 10 + 80 * way, scale: 0.9, opacity: Math.min(1, way * 6) * fadeAfter(way, 0.7) };
  }),
);

export const gifts: Record<string, Effect> = {
  UnderOneUmbrella: worn('umbrella', 'heals'),
  LitWindow: worn('lamp', 'heals'),
  HotBowl: worn(
    'bowl',
    'heals',
    steady('steam', 1, (life) => ({ x: -4, y: -62, scale: 0.35, high: 1 + 0.2 * wave(life), opacity: 0.85 })),
  ),
  SweetDreams: worn('zed', 'heals'),
  KneadingPaws: worn('paw', 'heals'),
  ShuttersDown: worn('cottage', 'heals'),
  HotBath: worn(
    'foam',
    'heals',
    ...[-1, 1].map((side) =>
      steady('foam', 1, (life) => ({ x: 26 * side, y: -18 + 4 * wave(life, 1, side / 4), scale: 0.9 + 0.1 * side })),
    ),
  ),
  GoodMedicine: worn('medicine', 'heals'),
  HoneyForAll: worn('honey', 'heals'),
  BetterTomorrow: worn('fortune', 'heals'),
  ToBeContinued: worn('talk_dots', 'heals'),

  FullArmy: worn('stageFlag', 'rouses'),
  OnceMore: worn('note', 'rouses'),
  /** The half that he has not: his own head is a lion's already. */
  ForTwo: worn('lionCloth', 'rouses'),
  OldLetter: worn('letter', 'rouses'),
  SweetTalk: worn('heart', 'rouses'),
  BrightFuture: worn('pie', 'rouses'),
  LendAHand: worn('palm', 'rouses'),
  OwnWeather: worn('rainCloud', 'rouses', ...shower3),
  Mwahaha: worn('talk_laughter', 'rouses'),
  HurryUp: worn('mark', 'rouses'),

  PlumRain: worn('rainCloud', 'weakens', ...shower3),
  HaHaHa: worn('talk_laughter', 'weakens'),
  NotASound: worn('bell', 'weakens'),
  BitterPill: worn('flask', 'weakens'),
  RedSleeve: worn('silk', 'weakens'),
  SaidSo: worn('talk_question', 'weakens'),
};
