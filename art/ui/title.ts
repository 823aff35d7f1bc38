/** The mark of the game: one sweep of the brush makes the ring of the Q, a sword is its tail. */
import { brushedRing } from '../calligraphy';
import { INK, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, circle, each, flat, freshId, inked, line, rect, verticalFade } from '../svg';

const LIGHT = '#fffaf0';
const { cinnabar, gold, lacquer, silver, jade } = tones;

const blade = 'M-7.5 -22V-136L0 -156L7.5 -136V-22Z';
const guard = 'M-24 -26Q0 -34 24 -26L20 -13Q0 -19 -20 -13Z';
const grip = rect(-6, -14, 12, 36, 4);
const pommel = circle(0, 26, 7);

/** Points down to the right, with a light rim that lifts it off the ring. */
const sword = (scale: number): string =>
  at(
    0,
    0,
    scale,
    line(blade + guard + grip + pommel, LIGHT, 17) +
      inked(blade, silver.lt) +
      flat('M0 -152L6 -136V-24H0Z', silver.dk) +
      line('M-3 -34V-130', '#fff', 3) +
      inked(guard, gold.lt) +
      inked(grip, lacquer.lt) +
      inked(pommel, jade.lt),
    131,
  );

const sweep = { start: -2.45, sweep: 5.95 };

/** (x, y) is the middle of the ring. */
export function mark(x: number, y: number, radius: number): string {
  const scale = radius / 60;
  const ring = (dy: number, width: number, colour: string, edgeWidth: number) =>
    brushedRing(x, y + dy * scale, radius, {
      ...sweep,
      width,
      dry: 0,
      fill: colour,
      edge: colour,
      edgeWidth: edgeWidth * scale,
    });
  return (
    ring(7, radius * 0.46, lacquer.deep, 26) +
    ring(0, radius * 0.46, INK, 22) +
    flat(circle(x, y, radius * 0.86), '#f6dfae') +
    ring(0, radius * 0.46, LIGHT, 9) +
    brushedRing(x, y, radius, { ...sweep, width: radius * 0.42, dry: 0.6, from: 0.45, fill: cinnabar.base }) +
    at(x - 4 * scale, y - 2 * scale, 1, sword(scale * 0.74))
  );
}

/** The rest of the name, each letter a little off the line. */
const letters: [letter: string, x: number, y: number, turn: number][] = [
  ['u', -148, 4, -2],
  ['o', -70, 0, 1],
  ['r', -4, 3, -1],
  ['v', 64, 0, 2],
  ['a', 137, 3, -1],
  ['n', 212, 0, 1],
  ['e', 287, 3, 2],
];
const LETTER_SIZE = 132;
const SERIF = 'font-family="Noto Serif SC" font-weight="700" text-anchor="middle" stroke-linejoin="round"';

const name = (fill: string, outline: string, width: number, drop = 0): string =>
  each(
    letters,
    ([letter, x, y, turn]) =>
      `<text transform="translate(${x} ${y + drop}) rotate(${turn})" y="${LETTER_SIZE * 0.26}" font-size="${LETTER_SIZE}"` +
      ` ${SERIF} fill="${fill}" stroke="${outline}" stroke-width="${width}">${letter}</text>`,
  );

const motto = (text: string): string => {
  const latin = /[a-z]/.test(text);
  const place = `<text x="${latin ? 96 : 66}" y="107" font-size="${latin ? 25 : 32}" ${SERIF}`;
  return (
    `${place} fill="${lacquer.deep}" stroke="${lacquer.deep}" stroke-width="10">${text}</text>` +
    `${place} fill="${LIGHT}" stroke="${LIGHT}" stroke-width="1">${text}</text>`
  );
};

/** The whole title with the game's motto below it. */
export const title = (text: string) => (): Drawing => {
  const shine = freshId('t');
  return {
    width: 720,
    height: 270,
    svg: at(
      356,
      122,
      1,
      // The letters share one gradient, so that the light lies at the same height on all of them.
      verticalFade(shine, [0.35, LIGHT], [1, gold.lt]) +
        name(lacquer.deep, lacquer.deep, 30, 7) +
        name(INK, INK, 26) +
        name(cinnabar.lt, cinnabar.base, 15) +
        name(`url(#${shine})`, LIGHT, 3, -1) +
        mark(-262, -8, 72) +
        motto(text),
    ),
  };
};

/** The mark alone on rice paper, for home screens. */
export const appIcon = (size: number) => (): Drawing => ({
  width: size,
  height: size,
  svg: `<g transform="scale(${size / 200})">${flat(rect(0, 0, 200, 200), '#f6dfae') + mark(96, 95, 52)}</g>`,
});
