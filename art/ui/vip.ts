/** The guests of honour: their medals, their carpet, and the magistrate who bows to them. */
import { INK, type Tone, tones } from '../palette';
import { forMirror } from '../people/brush';
import { draw } from '../people/figure';
import { heroes } from '../people/heroes';
import { person } from '../people/person';
import type { Drawing } from '../pipeline/source';
import { at, circle, each, flat, inked, line, within } from '../svg';
import { centred, type Frames } from './frames';
import { bow } from './shop';

const VIP_LEVELS = 9;
const levels = Array.from({ length: VIP_LEVELS }, (_, level) => level);

const metalOf = (level: number): Tone =>
  [tones.ash, tones.indigo, tones.indigo, tones.plum, tones.plum, tones.gold, tones.gold][level] ?? tones.cinnabar;

/** Laurels grow with the level. */
const medal = (level: number) => (): Drawing => {
  const leaf = (turn: number, side: number) =>
    at(
      side * Math.sin(turn) * 62,
      Math.cos(turn) * 62,
      1,
      inked('M0 -17Q12 -4 0 17Q-12 -4 0 -17Z', tones.gold.lt, 4),
      side * (90 - (turn * 180) / Math.PI) * 0.9 + side * 24,
    );
  const wing = Math.min(4, Math.ceil(level / 2));
  const laurels = Array.from({ length: wing + 1 }, (_, index) => 0.5 + index * 0.46);
  const tone = metalOf(level);
  return centred(
    170,
    150,
    each(laurels, (turn) => leaf(turn, 1) + leaf(turn, -1)) +
      flat(circle(2, 8, 54), INK, 0.3) +
      inked(circle(0, 0, 54), tones.gold.base, 5.5) +
      line('M-43 -20A47 47 0 0 1 -8 -46', tones.gold.hi, 5) +
      inked(circle(0, 0, 42), tone.base, 4) +
      within(circle(0, 0, 40), flat(circle(-3, -5, 40), tone.lt)),
  );
};

/** The magistrate, who bows five degrees deeper with every level. */
const magistrate = (level: number) => (): Drawing => {
  const [width, height] = [340, 310];
  const figure = forMirror(() => draw(person(heroes.rank!), bow(5 * level)));
  return {
    width,
    height,
    bleed: 400,
    svg: `<g transform="translate(210 ${height - 6}) scale(-.7 .7)">${figure}</g>`,
  };
};

const carpet = (): Drawing =>
  centred(
    260,
    64,
    flat('M-126 30L-92 -18H96L130 30Z', INK, 0.25) +
      inked('M-121 24L-91 -22H91L121 24Z', tones.cinnabar.lt) +
      line('M-107 16L-81 -18M107 16L81 -18', tones.gold.lt, 5),
  );

export const medals: Frames = {
  ...Object.fromEntries(levels.map((level) => [`medal_${level}`, medal(level)])),
  carpet,
};

export const bows: Record<string, () => Drawing> = Object.fromEntries(
  levels.map((level) => [`bow_${level}`, magistrate(level)]),
);
