/*
 * Draws six onlookers from behind as a piece of SVG that a scene adds to its own picture. Each row
 * of `onlookers` picks a head and a robe colour, and `audience` sets both down together, measured
 * from the `y` that the scene passes.
 */
import { tones } from '../palette';
import { at, circle, ellipse, inked, line } from '../svg';

const STRAW = '#d9b468';
const HAIR = '#3a3035';

/** Heads of people as they are seen from behind. */
const heads = {
  bun: inked(circle(0, -42, 20), HAIR) + inked(ellipse(0, 8, 44, 46), HAIR) + line('M-14 -26H14', tones.cinnabar.lt, 7),
  buns: inked(circle(-36, -26, 20), HAIR) + inked(circle(36, -26, 20), HAIR) + inked(ellipse(0, 10, 42, 42), HAIR),
  hat:
    inked('M-86 22Q-40 -44 0 -64Q40 -44 86 22Q0 50 -86 22Z', STRAW) +
    line('M-44 6L-8 -46M0 16V-44M44 6L8 -46', '#a67c39', 4),
  cap: inked(ellipse(0, 12, 42, 44), HAIR) + inked('M-44 4Q-46 -44 0 -48Q46 -44 44 4Q0 16 -44 4Z', tones.indigo.base),
  elder:
    inked(circle(0, -40, 16), '#e9e4da') +
    inked(ellipse(0, 8, 42, 44), '#e9e4da') +
    line('M-11 -28H11', tones.jade.lt, 6),
  panda: inked(circle(-36, -30, 19), HAIR) + inked(circle(36, -30, 19), HAIR) + inked(ellipse(0, 8, 50, 44), '#f4efe4'),
};

const onlookers: [x: number, lower: number, scale: number, head: keyof typeof heads, robe: string][] = [
  [60, 0, 1, 'bun', tones.jade.dk],
  [196, 18, 1.05, 'hat', tones.kraft.dk],
  [330, 38, 0.86, 'buns', tones.cinnabar.base],
  [446, 6, 1.08, 'panda', HAIR],
  [580, 26, 0.98, 'elder', tones.gold.dk],
  [700, 4, 1.04, 'cap', tones.plum.base],
];

/** People who watch, in the dark before the stage. Only long phones show them; `y` is where the highest hats begin. */
export function audience(y: number): string {
  // The 64 leaves room for the heads above their origin: the bun ends at -62, so at scale 1 and
  // `lower` 0 it begins at `y` + 2. The robe comes first so that the head covers its neck.
  const people = onlookers.map(([x, lower, scale, head, robe]) =>
    at(x, y + 64 + lower, scale, inked('M-82 190Q-84 66 -34 56H34Q84 66 82 190Z', robe) + heads[head]),
  );
  return people.join('');
}
