/** What people throw at each other in a fight. Everything flies to the right. */
import { INK, SNOW, tones } from '../palette';
import { at, body, circle, cord, ellipse, flat, inked, line, rect, starPath } from '../svg';
import { icon } from '../ui/icons';
import { centred } from './centred';

/** A streak of wind behind something that flies. */
const wind = (x: number, y: number, length: number, width = 5) =>
  flat(`M${x} ${y - width / 2}L${x - length} ${y}L${x} ${y + width / 2}Z`, SNOW, 0.7);

const glint = (path: string, width = 3.5) => line(path, '#fff', width, 0.85);

export const thrown = {
  blade: centred(84, 84, () =>
    at(
      0,
      0,
      1,
      body('M-8 -10L18 -9Q34 -6 42 1Q30 9 14 9L-8 9Z', tones.silver, {
        ink: 4,
        face: tones.silver.lt,
        depth: [-2, -4],
      }) +
        glint('M-2 -4H18') +
        cord('M-36 0H-14', tones.cinnabar.base, 9, 4) +
        line('M-30 -4L-26 4M-22 -4L-18 4', tones.cinnabar.deep, 2.5) +
        inked(rect(-14, -15, 8, 30, 4), tones.gold.lt, 4),
      -8,
    ),
  ),

  arrow: centred(116, 40, () =>
    at(
      10,
      0,
      1,
      wind(-44, 0, 20, 12) +
        cord('M-40 0H18', tones.wood.lt, 5, 3.5) +
        inked('M14 -12L42 0L14 12L21 0Z', tones.silver.lt, 4) +
        inked('M-36 0L-50 -13H-34L-22 0L-34 13H-50Z', tones.cinnabar.lt, 4),
    ),
  ),

  needle: centred(110, 44, () =>
    [
      [-6, -13, 0.85],
      [10, 0, 1],
      [-10, 13, 0.85],
    ]
      .map(([x, y, scale]) =>
        at(
          x,
          y,
          scale,
          wind(-22, 0, 24, 5) +
            inked('M-26 -2.5L30 0L-26 2.5Z', tones.silver.hi, 3.5) +
            inked(circle(-26, 0, 4.5), tones.plum.lt, 3),
        ),
      )
      .join(''),
  ),

  coin: centred(64, 64, () => icon('coin', 0, 0, 62)),

  note: centred(64, 76, () =>
    at(
      4,
      4,
      1.25,
      inked('M-8 12V-26L20 -32V8L15 8V-18L-3 -14V12Z', tones.plum.lt, 4) +
        inked(ellipse(-11, 14, 9, 7), tones.plum.lt, 4) +
        inked(ellipse(12, 9, 9, 7), tones.plum.lt, 4) +
        glint('M-15 12Q-13 9 -10 9M8 7Q10 4 13 4', 2.5),
    ),
  ),

  leaf: centred(76, 52, () =>
    at(
      0,
      0,
      1,
      body('M-32 4Q-20 -22 6 -20Q28 -17 36 2Q18 20 -6 18Q-24 16 -32 4Z', tones.moss, { ink: 4, face: tones.moss.lt }) +
        line('M-34 5Q0 -4 32 2M-12 0L-4 -13M4 -2L14 -12M-8 1L2 13M10 0L20 9', tones.moss.deep, 3),
      -8,
    ),
  ),

  bottle: centred(66, 84, () =>
    at(
      0,
      0,
      1,
      body('M-9 -22Q-9 -12 -16 -6Q-26 4 -24 20Q-22 36 0 36Q22 36 24 20Q26 4 16 -6Q9 -12 9 -22Z', tones.wood, {
        ink: 4,
        face: tones.kraft.dk,
      }) +
        cord('M-11 -13Q0 -8 11 -13', tones.cinnabar.lt, 5, 3.5) +
        inked('M-10 -34H10L8 -21H-8Z', tones.cinnabar.base, 4) +
        glint('M-15 8Q-16 18 -11 25', 4),
      18,
    ),
  ),

  bun: centred(
    72,
    66,
    () =>
      body('M-31 16Q-34 -8 -12 -19Q-4 -27 0 -27Q4 -27 12 -19Q34 -8 31 16Q28 27 0 27Q-28 27 -31 16Z', tones.paper, {
        ink: 4,
        face: SNOW,
      }) +
      line('M0 -25Q-2 -12 -13 -5M1 -25Q4 -12 14 -6M0 -25V-10', tones.kraft.base, 3.5) +
      flat(circle(0, 8, 5.5), tones.cinnabar.lt),
  ),

  paper: centred(86, 56, () =>
    at(
      0,
      0,
      1,
      body('M-38 -14L34 -17L38 12L-34 16Z', tones.gold, { ink: 4, face: tones.gold.lt, depth: [-2, -4] }) +
        line('M-24 -6L-18 8M-26 2L-14 0M-8 -8V8M-8 -2L2 -4M8 -9Q14 -4 8 0T12 8M22 -8L24 7', tones.cinnabar.base, 3.5),
      -6,
    ),
  ),

  feather: centred(
    104,
    44,
    () =>
      wind(-38, 0, 14, 6) +
      body('M-42 2Q-30 -17 4 -15Q30 -13 46 2Q26 13 2 13L-4 7L-8 14Q-32 14 -42 2Z', tones.indigo, {
        ink: 4,
        face: tones.indigo.hi,
        depth: [-2, -4],
      }) +
      line('M-46 2H38', tones.indigo.dk, 3),
  ),

  cracker: centred(92, 56, () =>
    at(
      4,
      4,
      1,
      body(rect(-26, -13, 46, 26, 6), tones.cinnabar, { ink: 4, face: tones.cinnabar.lt, depth: [-2, -5] }) +
        flat(rect(-20, -11, 7, 22, 2), tones.gold.lt) +
        flat(rect(7, -11, 7, 22, 2), tones.gold.lt) +
        line('M20 0Q30 -2 32 -12', INK, 4) +
        inked(starPath(33, -17, 14, 6, 6), tones.gold.hi, 3) +
        glint('M-8 -7H2', 3),
      -14,
    ),
  ),

  bowl: centred(78, 62, () =>
    at(
      0,
      2,
      1,
      body('M-34 -14H34Q32 18 14 20V26H-14V20Q-32 18 -34 -14Z', tones.indigo, { ink: 4, face: SNOW }) +
        line('M-30 -2Q0 6 30 -2', tones.indigo.lt, 4) +
        inked(ellipse(0, -14, 34, 8), tones.kraft.dk, 4) +
        flat(ellipse(-3, -14, 23, 4), tones.kraft.lt),
      14,
    ),
  ),

  drop: centred(
    92,
    48,
    () =>
      body('M-40 0Q-14 -5 4 -17Q34 -20 36 0Q34 20 4 17Q-14 5 -40 0Z', tones.indigo, {
        ink: 4,
        face: '#7db9dd',
        depth: [-3, -4],
      }) + glint('M14 -9Q24 -8 27 0', 4.5),
  ),

  spark: centred(
    84,
    56,
    () =>
      inked('M-36 -4L-6 -10L-14 -22L34 -5L8 2L18 17L-30 8L-10 1Z', tones.gold.lt, 4) +
      flat('M-14 -3L6 -8L0 -13L20 -5L2 1L6 8L-14 4L0 0Z', '#fffbe0'),
  ),

  snowball: centred(
    84,
    60,
    () =>
      wind(-14, -10, 26, 8) +
      wind(-14, 10, 22, 8) +
      body(circle(8, 0, 25), tones.indigo, { ink: 4, face: '#f4fafd' }) +
      line('M0 10Q6 15 14 13M17 -2Q20 2 18 6', '#a9cde6', 3.5) +
      flat(circle(-30, -14, 4), SNOW) +
      flat(circle(-32, 6, 3), SNOW),
  ),

  stone: centred(
    66,
    60,
    () =>
      body('M-28 8L-24 -12L-8 -24L14 -21L28 -5L24 15L6 24L-18 21Z', tones.ash, { ink: 4, face: tones.ash.lt }) +
      line('M-8 -10L4 -4L2 8M4 -4L14 -8', tones.ash.deep, 3) +
      glint('M-17 -8L-9 -16', 4),
  ),
};
