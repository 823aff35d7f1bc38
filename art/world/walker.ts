// walker.mjs: a hero as he looks on the map, 76 units high; stands in for the hero sprites of the other sheets.
import { C, oval, type Pen, rect } from './kit';
/**
 * Joins the parts from back to front, from the shadow to the hair and what sits on it. The options
 * may be left out one by one or altogether. A staff replaces the sword, which is there unless
 * switched off, and a hat replaces the bun.
 */
export function walker(
  p: Pen,
  k = 1,
  {
    robe = C.indigo,
    trim = '#e9dcc0',
    sash = C.cinnabar,
    hair = '#2a2326',
    hat = false,
    bun = true,
    f = 1,
    staff = false,
    sword = true,
  } = {},
) {
  const q = p.at(0, 0, k, k * f),
    F = 3;
  // Thin things are drawn twice, first wider and then in colour: 8 under 3.4 leaves 2.3 of the
  // first stroke on either side. Staff and sword come before the robe and arms, so the figure
  // covers part of them.
  return (
    q(oval(2, 1, 17, 6), '#2c1c38', 0, { op: 0.26 }) +
    (staff
      ? q('M20 0L17 -70', 'none', 8) + q('M20 0L17 -70', 'none', 3.4, { s: C.woodLight })
      : sword
        ? q('M-14 -44L18 -12', 'none', 8) + q('M-14 -44L18 -12', 'none', 3.4, { s: C.lacquer })
        : '') +
    q('M-6 -12L-8 0M6 -12L9 -1', 'none', 10) +
    q('M-6 -12L-8 0M6 -12L9 -1', 'none', 4.5, { s: '#4a4141' }) +
    q.solid('M-9 -40Q0 -43 9 -40L16 -11Q0 -5 -16 -11Z', robe, F, { dx: 4, dy: 2 }) +
    q('M-15 -14Q0 -8 15 -14', 'none', 3.5, { s: trim }) +
    q('M-12 -28Q0 -24 12 -28', 'none', 6, { s: sash }) +
    q.solid('M-9 -38Q-19 -33 -19 -22Q-14 -18 -10 -21Z', robe, F) +
    q.solid('M9 -38Q19 -33 20 -23Q15 -18 10 -22Z', robe, F) +
    q(oval(-17, -20, 3), '#f3cfae', 2) +
    q(oval(17, -20, 3), '#f3cfae', 2) +
    q(oval(0, -52, 15.5, 15), '#f3cfae', F) +
    q(oval(-9, -47, 3, 2), '#e88f78', 0, { op: 0.6 }) +
    q(oval(9, -47, 3, 2), '#e88f78', 0, { op: 0.6 }) +
    q(oval(-5, -51, 2, 3), C.ink, 0) +
    q(oval(6, -51, 2, 3), C.ink, 0) +
    q.solid('M-17 -51Q-19 -70 0 -70Q19 -70 17 -51Q14 -59 7 -61Q0 -57 -7 -60Q-13 -58 -17 -51Z', hair, F) +
    (hat
      ? q.solid('M-29 -60Q0 -88 29 -60Q0 -53 -29 -60Z', '#d8b36a', F)
      : bun
        ? q(oval(0, -74, 6, 6), hair, F) + q(rect(-7, -72, 14, 4.5, 2), C.gold, 2.2)
        : '')
  );
}
