import { tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, each, ellipse, flat, inked, line, rect } from '../svg';
import { fight } from '../ui/atlases/fight';

const { indigo, kraft, moss, paper } = tones;

/** It lies on its side and opens to the left. */
const bowl = (): string =>
  at(
    262,
    104,
    1,
    inked(rect(-24, 42, 48, 16, 5), paper.dk) +
      inked('M-66 -34H66Q64 44 24 48H-24Q-64 44 -66 -34Z', paper.hi) +
      line('M-58 -8Q0 12 58 -8', indigo.lt, 8) +
      inked(ellipse(0, -34, 66, 19), paper.base) +
      flat(ellipse(0, -33, 56, 13), kraft.dk),
    -98,
  );

const soup = (): string =>
  inked(
    'M218 77Q194 92 188 122Q184 138 150 140Q44 142 44 164Q44 186 160 186Q262 186 264 172Q262 164 246 158Q246 116 233 82Q229 71 218 77Z',
    '#e0a850',
  ) +
  flat('M66 158Q92 147 150 146Q98 156 66 158Z', '#f3cf86') +
  each(
    ['M224 96Q198 112 190 142T112 160', 'M230 112Q210 126 202 152T150 172', 'M234 130Q222 140 218 158T186 176'],
    (noodle) => line(noodle, '#8a5a24', 9.5) + line(noodle, '#fbe9b6', 5.5),
  ) +
  inked(ellipse(112, 166, 23, 12), '#fffaf0', 4) +
  flat(ellipse(111, 166, 11, 6), '#f0a33c') +
  each([ellipse(72, 170, 5, 3), ellipse(146, 180, 5, 3), ellipse(234, 174, 5, 3)], (onion) => line(onion, moss.lt, 4));

/** What becomes of the soup in a phone that is held across. The cat doesn't mind. */
export function spilt(): Drawing {
  const { svg: cat, width } = fight.cat();
  const svg = bowl() + soup() + at(width, 64, [-1, 1], cat);
  return { width: 680, height: 400, svg: at(0, 0, 2, svg) };
}
