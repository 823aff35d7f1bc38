/** Fights: what stands on the field besides the fighters, and the signs round it. */
import { LANGUAGE_CODES } from '@content/texts';
import fightTexts from '@content/texts/fight';
import { endings } from '../../endings';
import { INK, SNOW, type Tone, tones } from '../../palette';
import { at, circle, each, ellipse, flat, inked, line, rect, rim, starPath } from '../../svg';
import { centred, type Frames } from '../frames';
import { LIFE_NUMERALS, NUMERAL_HEIGHT, numeralColours, numeralWidths } from '../numeral-sizes';

const { cinnabar, gold, jade, lacquer, ash } = tones;

/** A ring on the ground for a fighter's place. */
const place = (tone: Tone) => () =>
  centred(150, 50, flat(ellipse(0, 0, 70, 20), tone.hi, 0.5) + rim(ellipse(0, 0, 70, 20), tone.dk, 4.5));

const dashed = (shape: string) => shape.replace('/>', ' stroke-dasharray="13 9"/>');

/** The health bar over a fighter: its groove and its filling. */
const life = (tone: Tone) => () => ({
  ...centred(83, 10, flat(rect(-41.5, -5, 83, 10, 5), tone.base) + flat(rect(-41.5, -5, 83, 5, [5, 5, 0, 0]), tone.lt)),
  slice: [5, 4, 5, 4] as [number, number, number, number],
});

/** A plate for power; it stretches sideways. */
const plate = (fill: string) => () => ({
  ...centred(40, 36, inked(rect(-18, -16, 36, 32, 11), fill, 4)),
  slice: [17, 16, 17, 16] as [number, number, number, number],
});

/** The ground of a face in the top bar, and the golden ring that lies over its edge. */
const medal = (fill: string) => () =>
  centred(104, 104, flat(circle(0, 0, 44), fill) + flat(circle(-8, -10, 26), '#fff', 0.4));

const cup = (metal: Tone) => () =>
  centred(
    56,
    56,
    at(
      0,
      0,
      0.52,
      inked('M-34 -42H34V-26Q34 8 8 16V26H22V40H-22V26H-8V16Q-34 8 -34 -26Z', metal.base) +
        flat('M-28 -36H-8V8Q-28 -2 -28 -26Z', metal.hi, 0.8) +
        line('M-34 -32H-48Q-50 -8 -28 -4M34 -32H48Q50 -8 28 -4', INK, 8),
    ),
  );

/** One sign of a number: colour, a white rim, and an ink shadow that reads on any ground. */
const numeral = (sign: string, colour: string) => () => {
  const text = (dy: number, fill: string, width: number) =>
    `<text y="${18 + dy}" font-size="${NUMERAL_HEIGHT}" font-family="Noto Sans SC" font-weight="900" text-anchor="middle"` +
    ` fill="${fill}" stroke="${fill === INK ? INK : SNOW}" stroke-width="${width}" stroke-linejoin="round" paint-order="stroke">${sign}</text>`;
  return centred(70, 70, text(3, INK, 15) + text(0, colour, 10));
};

const numerals = Object.fromEntries(
  Object.entries(numeralColours).flatMap(([name, colour]) =>
    Object.keys(numeralWidths).map((sign) => [`${name}_${sign}`, numeral(sign, colour)]),
  ),
);

const lifeNumerals = Object.fromEntries(
  Object.keys(numeralWidths).map((sign) => {
    const height = LIFE_NUMERALS * NUMERAL_HEIGHT;
    const text =
      `<text y="${0.36 * height}" font-size="${height}" font-family="Noto Sans SC" font-weight="900" text-anchor="middle"` +
      ` fill="${SNOW}" stroke="${INK}" stroke-width="5" stroke-linejoin="round" paint-order="stroke">${sign}</text>`;
    return [`life_${sign}`, () => centred(26, 28, text)];
  }),
);

const confetti = (colour: string) => () => centred(24, 18, inked(rect(-7, -4, 14, 8, 2), colour, 2.5));

/** The master's seal behind his name when he announces a great art. Latin letters run down it, other signs stand. */
const seal = (word: string) => () => {
  const carved = (text: string, size: number, place: string) =>
    `<text ${place} font-size="${size}" font-family="Noto Serif SC, Noto Serif KR" font-weight="700" text-anchor="middle" fill="${SNOW}">${text}</text>`;
  const isLatin = /^[ -~]+$/.test(word);
  const signs = [...word];
  const step = 74 / signs.length;
  const letters = isLatin
    ? carved(word, 29, 'transform="rotate(90)" y="10"')
    : each(signs, (sign, row) => carved(sign, step - 1, `y="${-37 + step * (row + 0.86)}"`));
  return centred(
    80,
    112,
    inked(rect(-32, -48, 64, 96, 9), cinnabar.base, 4) + rim(rect(-25, -41, 50, 82, 5), SNOW, 2.5) + letters,
  );
};

const seals = Object.fromEntries(
  LANGUAGE_CODES.map((code) => [`seal${endings[code]}`, seal(fightTexts.art[code].replace('!', ''))]),
);

const dizzyStar = inked(starPath(0, 0, 12, 5.5, 5), gold.lt, 3.5);

export const fight: Frames = {
  ...numerals,
  ...lifeNumerals,
  shadow: () => centred(130, 30, flat(ellipse(0, 0, 62, 13), '#2c1c38', 0.26)),
  place_friend: place(jade),
  place_foe: place(cinnabar),
  place_free: () =>
    centred(
      150,
      50,
      flat(ellipse(0, 0, 70, 20), '#fffbe8', 0.55) +
        dashed(rim(ellipse(0, 0, 70, 20), lacquer.lt, 4.5)) +
        line('M-13 0H13M0 -8V8', lacquer.lt, 6),
    ),
  place_chosen: () => centred(176, 64, rim(ellipse(0, 0, 82, 26), INK, 11) + rim(ellipse(0, 0, 82, 26), gold.lt, 6)),

  life: () => centred(94, 21, inked(rect(-44, -7.5, 88, 15, 7), lacquer.deep, 4)),
  life_friend: life(jade),
  life_foe: life(cinnabar),
  power_friend: plate(lacquer.dk),
  power_foe: plate(cinnabar.deep),
  /** A tag on the card of a hero whose great art is ready or in use. */
  art_tag: plate(cinnabar.lt),
  sweat: () => centred(24, 32, inked('M0 -13Q10 2 0 9Q-10 2 0 -13Z', '#bfe6f2', 3.5)),
  bowl: () =>
    centred(
      70,
      50,
      flat(ellipse(2, 18, 30, 6), INK, 0.24) +
        inked('M-30 -8H30Q28 18 10 18H-10Q-28 18 -30 -8Z', SNOW, 4) +
        inked(ellipse(0, -8, 30, 7), gold.lt, 4) +
        line('M-24 4Q0 12 24 4', tones.indigo.lt, 4),
    ),
  /** A cat who has sat down to watch, her back to us and her head turned to the left. */
  cat: () =>
    centred(
      96,
      104,
      flat(ellipse(2, 42, 36, 8), INK, 0.24) +
        line('M20 36Q40 39 37 20Q35 11 29 13', INK, 17) +
        line('M20 36Q40 39 37 20Q35 11 29 13', '#f0a95a', 9) +
        inked('M-24 42Q-32 4 -12 -10H12Q32 4 26 42Q0 48 -24 42Z', '#f0a95a', 4) +
        line('M-6 4H8M-8 15H10M-6 26H8', '#c9772e', 5) +
        inked('M-24 -22L-26 -46L-8 -37H8L24 -47L23 -22Q22 -6 0 -5Q-25 -6 -24 -22Z', '#f0a95a', 4) +
        line('M0 -35V-25M-8 -34L-7 -27M8 -34L7 -27', '#c9772e', 4) +
        flat(ellipse(-18, -15, 7, 6), '#fbe3c0') +
        line('M-22 -13L-36 -16M-22 -10L-35 -7', INK, 2.5) +
        flat(ellipse(-17, -22, 2.6, 4), INK),
    ),

  versus: () =>
    centred(
      124,
      124,
      flat(circle(1, 8, 52), INK, 0.3) +
        inked(starPath(0, 0, 54, 45, 12), gold.base) +
        inked(circle(0, 0, 36), cinnabar.base, 4),
    ),
  medal_friend: medal('#cfe6d6'),
  medal_foe: medal('#efc3a8'),
  medal_ring: () => centred(104, 104, rim(circle(0, 0, 46), INK, 10) + rim(circle(0, 0, 46), gold.base, 5)),
  burst: () =>
    centred(
      200,
      160,
      `<g transform="scale(1 .78)">${inked(starPath(0, 0, 94, 68, 13), cinnabar.lt)}${flat(starPath(0, 0, 82, 60, 13), '#e5432f')}</g>`,
    ),

  ...seals,

  cup: cup(ash),
  cup_won: cup(gold),
  /** Marks the cup that is fought for. */
  cup_now: () => centred(72, 72, rim(circle(0, 0, 32), INK, 9) + rim(circle(0, 0, 32), cinnabar.lt, 5)),

  /** Stars round the head of a hero who has fallen. */
  dazed: () =>
    centred(
      92,
      56,
      each(
        [
          [-32, -6],
          [4, 12],
          [32, -6],
        ],
        ([x, y]) => at(x, y, 1, dizzyStar),
      ),
    ),
  star: () => centred(30, 30, dizzyStar),
  /** A drop of rain as it falls. */
  rain: () => centred(20, 56, line('M6 -24L-6 24', '#a9bccb', 3.5)),
  /** The travelling doctor's wares. */
  ointment: () =>
    centred(
      130,
      130,
      flat(ellipse(2, 48, 48, 9), INK, 0.2) +
        inked('M-40 -12Q-50 30 -30 46H30Q50 30 40 -12Z', '#2f4a45', 5) +
        flat('M-34 -8Q-42 26 -26 40H-14Q-28 22 -22 -8Z', '#5c8478', 0.9) +
        inked(rect(-22, 6, 44, 26, 5), SNOW, 4) +
        flat('M-4 11H4V15H8V23H4V27H-4V23H-8V15H-4Z', cinnabar.base) +
        inked('M-44 -14Q-44 -32 -26 -34H26Q44 -32 44 -14Z', jade.base, 5) +
        flat('M-34 -20Q-32 -28 -22 -29H4Q-16 -26 -22 -18Z', jade.hi, 0.8) +
        inked(circle(0, -41, 8), gold.lt, 4),
    ),
  pill: () =>
    centred(
      130,
      130,
      flat(ellipse(2, 46, 46, 9), INK, 0.2) +
        inked('M-54 22Q-20 -2 54 14Q34 50 -12 46Q-40 42 -54 22Z', '#6f9a48', 5) +
        line('M-44 24Q0 18 44 18', '#b7cf86', 3) +
        inked(circle(0, -6, 32), cinnabar.base, 5) +
        flat(ellipse(-11, -18, 11, 7), cinnabar.hi, 0.9) +
        line('M-50 -38l8 8M48 -42l-8 9M0 -58v11', gold.base, 5),
    ),

  confetti_gold: confetti(gold.lt),
  confetti_jade: confetti(jade.lt),
  confetti_red: confetti(cinnabar.lt),

  petal: () =>
    centred(22, 16, flat('M-9 0Q-4 -7 9 -3Q6 6 -9 0Z', '#f2b3bf') + flat('M-7 -1Q-2 -5 6 -3Q0 -1 -7 -1Z', '#fbdfe2')),
  leaf: () =>
    centred(34, 12, flat('M-16 1Q-4 -6 16 -2Q4 6 -16 1Z', '#6f9a48') + line('M-12 1Q2 -1 12 -2', '#b7cf86', 1.5)),
  ember: () => centred(14, 14, flat(circle(0, 0, 6), '#ffd08a', 0.5) + flat(circle(0, 0, 3), '#fff3cf')),
  flake: () => centred(14, 14, flat(circle(0, 0, 5.5), '#ffffff', 0.95)),
};
