/** The arena: a stage before the temple yard, the signs of its ranks and the verdicts on its fights. */
import { brushedRing } from '../calligraphy';
import { glyph } from '../characters';
import { INK, type Tone, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, body, circle, ellipse, flat, freshId, glow, inked, line, rays, rect, verticalFade } from '../svg';
import { centred } from '../ui/frames';
import { stages } from '../world/backdrops';
import { screen } from '../world/kit';
import { audience } from './audience';
import { scenery } from './windows';

const WIDTH = 750;
/** The height of the longest phones. The important things stand round the middle. */
const HEIGHT = 1700;
/** The upper edge of the usual screen. */
const TOP = (HEIGHT - 1334) / 2;

/** A stage seen from the front; (x, y) is the middle of its front edge. */
export function platform(x: number, y: number, width: number, height: number): string {
  const half = width / 2;
  const swags = Array.from({ length: 7 }, (_, index) => {
    const left = x - half + (index * width) / 7;
    const step = width / 7;
    return inked(`M${left} ${y}Q${left + step / 2} ${y + 34} ${left + step} ${y}Z`, tones.gold.lt, 3.5);
  });
  return (
    flat(ellipse(x + 6, y + height, half * 1.05, 13), '#2c1c38', 0.3) +
    inked(`M${x - half * 0.86} ${y - 38}H${x + half * 0.86}L${x + half} ${y}H${x - half}Z`, '#c99a62') +
    body(rect(x - half, y, width, height), tones.cinnabar) +
    swags.join('')
  );
}

export function arenaHall(): Drawing {
  const [sky, night] = [freshId('s'), freshId('n')];
  const light = TOP + 236;
  return {
    width: WIDTH,
    height: HEIGHT,
    bleed: 400,
    svg:
      flat(rect(0, 0, WIDTH, HEIGHT), '#cfe0d8') +
      scenery(stages.yard, 1.2, -75, TOP - 70) +
      verticalFade(sky, [0, '#1d1420', 0.5], [1, '#1d1420', 0]) +
      flat(rect(0, 0, WIDTH, TOP + 200), `url(#${sky})`) +
      rays(WIDTH / 2, light, 420, 20, '#fff2c0', 0.4) +
      glow(WIDTH / 2, light, 300, 260, '#fff3cf', 0.95) +
      verticalFade(night, [0, '#4a2a3a', 0.25], [0.6, '#2a1830', 0.75], [1, '#2a1830', 0.9]) +
      flat(rect(0, TOP + 420, WIDTH, HEIGHT), `url(#${night})`) +
      platform(WIDTH / 2, TOP + 420, 716, 60) +
      audience(HEIGHT - 160),
  };
}

/** What the chest of the rank's prizes stands on. */
export const prizeStand = (): Drawing =>
  centred(
    160,
    84,
    flat(ellipse(3, 30, 74, 10), '#2c1c38', 0.3) +
      body('M-60 -32H60L68 28H-68Z', tones.cinnabar) +
      inked('M-62 -34H62V-18Q0 6 -62 -18Z', tones.gold.lt, 4),
  );

const wing = (tone: Tone, feathers: number): string =>
  [34, 12, -10]
    .slice(0, feathers)
    .map((y, index) =>
      body(
        `M52 ${y - 12}Q${104 - index * 4} ${y - 44 - index * 8} ${134 - index * 12} ${y - 34 - index * 12}Q${118 - index * 10} ${y + 10} 54 ${y + 20}Z`,
        tone,
        { depth: [-3, -5], face: tone.lt },
      ),
    )
    .join('');

const sword =
  inked('M-11 40V-112L0 -140L11 -112V40Z', tones.silver.base) +
  flat('M-8 38V-110L0 -132V38Z', '#fff') +
  inked(rect(-22, 42, 44, 13, 6), tones.gold.lt, 4.5) +
  line('M0 58V86', INK, 17) +
  line('M0 60V84', tones.lacquer.lt, 8) +
  inked(circle(0, 94, 9), tones.gold.base, 4);

const mirrored = (drawing: string) => `<g transform="scale(-1 1)">${drawing}</g>`;

/** Sign of a tier: its metal and its wings rise. */
const rankSign = (tone: Tone, feathers: number) => () =>
  centred(
    290,
    250,
    at(0, 0, 1, sword, 38) +
      at(0, 0, 1, sword, -38) +
      wing(tone, feathers) +
      mirrored(wing(tone, feathers)) +
      body('M0 -74Q34 -56 72 -58Q80 30 0 82Q-80 30 -72 -58Q-34 -56 0 -74Z', tone, { ink: 6, face: tone.lt }) +
      `<path d="M0 -58Q28 -44 58 -45Q62 24 0 64Q-62 24 -58 -45Q-28 -44 0 -58Z" fill="${tones.lacquer.base}" stroke="${tone.dk}" stroke-width="4"/>` +
      line('M-62 -40Q-66 -6 -50 20', tone.hi, 5) +
      screen.text('武', 0, 0, 76, tones.gold.hi),
  );

const { wood, silver, gold, jade, indigo, plum, cinnabar } = tones;
/** From bronze to supreme. */
export const rankSigns = [
  rankSign(wood, 0),
  rankSign(silver, 1),
  rankSign(gold, 1),
  rankSign(jade, 2),
  rankSign(indigo, 2),
  rankSign(plum, 2),
  rankSign(cinnabar, 3),
  rankSign(gold, 3),
  rankSign(cinnabar, 3),
];

/** What the seals say, by the ending of their names; in simplified Chinese they are written with the brush. */
const VERDICTS = {
  _en: ['WON', 'LOST'],
  _jp: ['勝', '敗'],
  _kr: ['승', '패'],
} as const;

const verdictWord = (isWon: boolean, script?: keyof typeof VERDICTS): string => {
  if (!script) return glyph(isWon ? '胜' : '败', -34, -36, 68, { dry: 0.3 });
  const word = VERDICTS[script][isWon ? 0 : 1];
  const size = word.length > 1 ? 28 : 60;
  return (
    `<text y="${size * 0.36}" text-anchor="middle" font-family="Noto Sans SC Black, Noto Sans SC, Noto Serif KR"` +
    ` font-weight="900" font-size="${size}" fill="${INK}">${word}</text>`
  );
};

/** How a fight ended, with one stroke round one word. */
const verdict = (isWon: boolean, script?: keyof typeof VERDICTS) => () =>
  centred(
    124,
    124,
    brushedRing(0, 0, 46, {
      width: 15,
      start: -2.1,
      sweep: 5.9,
      fill: isWon ? tones.cinnabar.base : '#6d7580',
    }) + verdictWord(isWon, script),
  );

/** The seals in all languages. */
export const verdicts = Object.fromEntries(
  ([undefined, '_en', '_jp', '_kr'] as const).flatMap((script) => [
    [`ico_win_01${script ?? ''}`, verdict(true, script)],
    [`ico_lost_01${script ?? ''}`, verdict(false, script)],
  ]),
);
