/**
 * The icons. Each is drawn in a box of 100 x 100 round (0, 0) with the strong ink line, uses at most three colours, and
 * reads at 40 px on lacquer.
 */
import { INK, SNOW, type Tone, tones } from '../palette';
import { at, body, circle, cord, each, ellipse, flat, inked, line, rect, starPath, within } from '../svg';

/**
 * Shared highlight: a white stroke along an open path, added after the shape that it brightens.
 * Callers pass a width to suit the shape, and a lower opacity where the full 0.85 would be too
 * loud, as `speed` does with 0.5.
 */
const glint = (path: string, width = 5, opacity = 0.85) => line(path, '#fff', width, opacity);

// ---------------------------------------------------------------- money and goods

function coin() {
  // The test on `x` picks which way a mark lies. The two side marks have a non-zero `x` and stand
  // upright: [22, 0] gives a 6 x 12 bar from (19, -6). The top and bottom ones have `x` = 0, which
  // counts as false, so [0, -22] gives a 12 x 6 bar from (-6, -25).
  const rim = '#a9b9c1',
    marks = each(
      [
        [0, -22],
        [22, 0],
        [0, 22],
        [-22, 0],
      ],
      ([x, y]) => flat(x ? rect(x - 3, y - 6, 6, 12, 3) : rect(x - 6, y - 3, 12, 6, 3), tones.silver.dk),
    );
  // The pieces are SVG strings joined in painting order, so a later one covers an earlier one;
  // this holds for every icon here. The marks have to follow the disc of radius 31, or it would
  // hide them. They span 19 to 25 from the middle, clear of the square hole (10.5) and of the
  // disc's edge, while the glint runs at radius 37, on the rim.
  return (
    body(circle(0, 0, 42), tones.silver, { face: rim, depth: [-4, -5] }) +
    body(circle(0, 0, 31), tones.silver, { ink: 0, face: '#eef3f3', depth: [4, 5] }) +
    marks +
    inked(rect(-10.5, -10.5, 21, 21, 3), '#4b5358', 5) +
    glint('M-34 -14A37 37 0 0 1 -14 -34', 5.5)
  );
}

function token() {
  const outline = 'M-31 -26H31Q36 -26 36 -21V18Q36 23 32 26L5 43Q0 46 -5 43L-32 26Q-36 23 -36 18V-21Q-36 -26 -31 -26Z',
    inlay = 'M-25 -16H25V16L0 32L-25 16Z';
  // The loop comes first, so that the plate covers its two lower ends at y = -28. The inlay is
  // filled with `ink: 0` and then traced again in deep gold, which gives it a gold edge in place
  // of an ink one; both steps share the one path, so they can't drift apart.
  return (
    cord('M-9 -28Q-9 -43 0 -43Q9 -43 9 -28', tones.cinnabar.lt, 5, 4) +
    body(outline, tones.gold, { face: tones.gold.lt, depth: [-4, -5] }) +
    body(inlay, tones.jade, { ink: 0, depth: [-3, -3], face: tones.jade.base }) +
    line(inlay, tones.gold.deep, 3) +
    flat(circle(0, -12, 4.5), SNOW) +
    flat(circle(0, -2, 8.5), SNOW) +
    flat('M-15 17Q-14 8 0 8Q14 8 15 17L0 27Z', SNOW)
  );
}

function ingot() {
  // The upper dome is painted first and the boat-shaped body hides its lower edge at y = 4. The
  // light band in `inner` runs to x = -48 and 48, beyond the outline's 46, so that no bare strip
  // is left at the sides.
  return (
    body('M-25 4Q-27 -33 0 -33Q27 -33 25 4Z', tones.gold, { face: tones.gold.lt, depth: [-5, -3] }) +
    body('M-46 -13Q-41 -19 -32 -11Q0 10 32 -11Q41 -19 46 -13Q47 20 27 29Q0 37 -27 29Q-47 20 -46 -13Z', tones.gold, {
      face: tones.gold.base,
      depth: [-4, -7],
      inner: flat('M-48 -16Q0 24 48 -16V-2Q0 34 -48 -2Z', tones.gold.lt),
    }) +
    glint('M-13 -21Q-9 -26 -2 -26', 5) +
    glint('M-37 -4Q-36 6 -31 13', 4.5)
  );
}

/**
 * Takes the two tones and returns the drawing function that the icon table needs. The key is drawn
 * upright, moved up by 19, and only then enlarged and turned by 40 degrees, so the inner
 * coordinates can be edited as if it stood straight. The bit is inked before the shaft and its
 * colour is laid on again afterwards from x = 2, which paints over the shaft's outline at x = 7
 * and makes the two look like one piece.
 */
const key = (metal: Tone, gem: Tone) => () =>
  at(
    3,
    -3,
    1.12,
    at(
      0,
      -19,
      1,
      inked('M3 30H22V42H15V51H3', metal.base, 5) +
        inked('M-7 8H7V58Q0 65 -7 58Z', metal.base, 5) +
        flat('M2 33H19V39H12V48H2Z', metal.base) +
        flat(rect(-4.5, 12, 4, 40, 2), metal.hi, 0.85) +
        body('M-9 -19A11 11 0 1 1 9 -19A11 11 0 1 1 14 2Q11 14 0 14Q-11 14 -14 2A11 11 0 1 1 -9 -19Z', metal, {
          depth: [-4, -4],
        }) +
        inked(circle(0, -6, 7), gem.base, 4) +
        inked(rect(-12, 11, 24, 8, 3), metal.lt, 4),
    ),
    40,
  );

/** Chest kinds: wood, silver (the gold chest's smaller sister) and supreme. */
function chest(kind: 'wood' | 'gold' | 'supreme') {
  // Each row gives wood, metal and gem in that order. A `null` gem is not a missing value: it
  // makes the lock show a keyhole instead of a stone. `satisfies` holds every row to the
  // three-part form.
  const [wood, metal, gem]: [Tone, Tone, Tone | null] = (
    {
      wood: [tones.wood, tones.silver, null],
      gold: [tones.cinnabar, tones.gold, tones.jade],
      supreme: [tones.plum, tones.gold, tones.cinnabar],
    } satisfies Record<string, [Tone, Tone, Tone | null]>
  )[kind];
  // A metal strap whose left edge is at `x`. It runs from y = -40 to 40, taller than lid and box
  // together, so the same two calls serve both and the straps line up across the seam. With a
  // width of 11, the positions -30 and 19 mirror each other: -30 to -19 and 19 to 30.
  const band = (x: number, width: number) =>
    flat(rect(x, -40, width, 80), metal.base) +
    line(`M${x} -40V40M${x + width} -40V40`, INK, 3.5) +
    flat(rect(x + 2, -40, 3, 80), metal.hi, 0.7);
  // The lid ends at y = 0, where the box begins. If one of them is moved, the metal strip from y =
  // -5 to 5 that hides the seam must move too.
  const lid = 'M-42 0V-10Q-42 -34 -18 -34H18Q42 -34 42 -10V0Z',
    box = rect(-40, 0, 80, 36, [2, 2, 7, 7]);
  // Kinds without a crown give an empty string, which adds nothing when the parts are joined. The
  // crown's foot at y = -30 lies below the lid's top at -34, so it must be painted before the lid
  // to seem to stand behind it. Its points reach y = -49, and the table moves this chest down by 6
  // to make up for the added height.
  const crown =
    kind === 'supreme'
      ? body('M-16 -30L-21 -45L-9 -38L0 -49L9 -38L21 -45L16 -30Z', tones.gold, {
          ink: 5,
          face: tones.gold.lt,
          depth: [-3, -3],
        })
      : '';
  // From back to front: crown, box, lid, the strip over the seam, then the lock plate. The gem or
  // the keyhole goes last, since it sits on the plate.
  return (
    crown +
    body(box, wood, { depth: [-4, -5], inner: band(-30, 11) + band(19, 11) }) +
    body(lid, wood, {
      face: wood.lt,
      depth: [-4, -4],
      inner: band(-30, 11) + band(19, 11) + flat('M-16 -30H16V-24H-16Z', wood.hi, 0.5),
    }) +
    inked(rect(-44, -5, 88, 10, 4), metal.base, 5) +
    flat(rect(-40, -3, 70, 3, 1.5), metal.hi, 0.9) +
    body(rect(-12, -10, 24, 26, 6), metal, { face: metal.lt, depth: [-3, -3] }) +
    (gem ? inked(circle(0, 2, 6), gem.lt, 4) : flat(circle(0, 0, 4), INK) + flat('M-2.5 1H2.5L3.5 10H-3.5Z', INK))
  );
}

function scroll() {
  // `y` is the middle of the rod. The gold bar is 84 wide and the thicker lacquer one over it 66,
  // so 9 units of gold stay visible at each end as knobs.
  const rod = (y: number) =>
    inked(rect(-42, y - 6, 84, 12, 6), tones.gold.base, 5) +
    inked(rect(-33, y - 8, 66, 16, 6), tones.lacquer.lt, 5) +
    line(`M-26 ${y - 3}H10`, tones.lacquer.hi, 3.5);
  // The rods are painted last because they hide the paper's cut edges: the lower one covers y = 25
  // to 41, and the paper ends at 30.
  return (
    body('M-27 -30H27V30H-27Z', tones.paper, { depth: [-5, 0], face: tones.paper.hi }) +
    line('M-15 -14H15M-15 -2H15M-15 10H2', tones.lacquer.lt, 5) +
    flat(rect(7, 6, 12, 12, 2), tones.cinnabar.lt) +
    rod(-33) +
    rod(33)
  );
}

/** A fragment of a hero; the colour tells how rare the hero is. */
const shard = (tone: Tone) => () => {
  // The facets below reuse these six corners and meet inside at shared points such as (-14, -14)
  // and (14, -6). Move a corner here and the same numbers must change in each facet that touches
  // it, or a gap or an overlap shows. The area that no facet covers keeps the body's own colour.
  const outline = 'M-8 -45L22 -32L36 -2L16 42L-20 34L-35 -8Z';
  return (
    body(outline, tone, {
      depth: [0, 0],
      inner:
        flat('M-8 -45L-14 -14L-35 -8Z', tone.hi) +
        flat('M-8 -45L-14 -14L22 -32Z', tone.lt) +
        flat('M36 -2L22 -32L14 -6Z', tone.base) +
        flat('M16 42L36 -2L14 -6L6 20Z', tone.dk) +
        flat('M-20 34L-35 -8L-14 -14L-16 14Z', tone.lt),
    }) +
    flat(circle(0, -15, 4.5), SNOW) +
    flat(circle(0, -5, 9), SNOW) +
    flat('M-17 22Q-15 7 0 7Q15 7 17 22Q0 30 -17 22Z', SNOW) +
    glint('M-27 -9L-13 -33', 4)
  );
};

function dice() {
  // Written as a raw ellipse because it has to be tilted. The rotation is taken about the pip's
  // own centre, so `rot` changes only the slant and never the place.
  const pip = (x: number, y: number, rx: number, ry: number, rot: number, colour = INK) =>
    `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" transform="rotate(${rot} ${x} ${y})" fill="${colour}"/>`;
  // Only the top and the right face get a colour of their own; the left one is the paper tone of
  // the outline showing through. The pips on the sides lean by 15 degrees in opposite directions
  // to follow the slant of the faces. The middle pip on the right is the midpoint of its
  // neighbours: (26 + 11) / 2 = 18.5 and (-2 + 26) / 2 = 12.
  return (
    inked('M-37 -20L0 -41L37 -20V21L0 43L-37 21Z', tones.paper.lt, 6) +
    flat('M-37 -20L0 -41L37 -20L0 1Z', '#ffffff') +
    flat('M37 -20V21L0 43V1Z', tones.paper.dk) +
    line('M-37 -20L0 1L37 -20M0 1V43', INK, 4.5) +
    pip(0, -20, 11, 6.5, 0, tones.cinnabar.lt) +
    pip(-26, -2, 4.5, 6, -15) +
    pip(-11, 26, 4.5, 6, -15) +
    pip(26, -2, 4.5, 6, 15) +
    pip(18.5, 12, 4.5, 6, 15) +
    pip(11, 26, 4.5, 6, 15)
  );
}

const egg = (shell: Tone, band: Tone) => () => {
  const outline = 'M0 -44C21 -44 35 -8 35 12C35 32 19 43 0 43C-19 43 -35 32 -35 12C-35 -8 -21 -44 0 -44Z';
  // The band is 17 high and drawn to x = -40 and 40, past the shell's 35. The ink line repeats
  // only its upper and lower curve, not its short sides, so those curves must be changed in both
  // places together.
  return (
    body(outline, shell, {
      face: shell.lt,
      depth: [-5, -5],
      inner:
        flat('M-40 6Q0 18 40 6V23Q0 35 -40 23Z', band.lt) +
        line('M-40 6Q0 18 40 6M-40 23Q0 35 40 23', INK, 4) +
        line('M8 -44L4 -32L13 -26L8 -15', INK, 4),
    }) +
    inked(circle(0, 20, 13), shell.lt, 4.5) +
    flat(rect(-4, 16, 8, 8, 1), INK) +
    glint('M-22 -6Q-19 -21 -11 -30', 6)
  );
};

/**
 * Drawn upright round the middle and turned by 38 degrees as a whole, which keeps the head and its
 * gold band symmetrical and easy to edit. The handle starts at y = -20, inside the head that ends
 * at -10, and is painted first so that its top stays hidden.
 */
const hammer = () =>
  at(
    0,
    2,
    1,
    inked(rect(-6, -20, 12, 64, 5), tones.wood.lt, 5) +
      line('M-2 0V36', tones.wood.hi, 3) +
      body(rect(-33, -40, 66, 30, 6), tones.silver, {
        depth: [-4, -6],
        face: tones.silver.base,
        inner: flat(rect(-11, -44, 22, 40), tones.gold.base) + line('M-11 -44V-6M11 -44V-6', INK, 4),
      }) +
      glint('M-26 -31H-17', 5),
    38,
  );

/**
 * Drawn point upward and then turned by 42 degrees. The guard is painted after the blade and hides
 * its square end at y = 16. The shift by (-6, 6) is partly taken back in the icon table: 0.97 x -6
 * + 6 = 0.18 and 0.97 x 6 - 11 = -5.18, so judge the final place from both.
 */
const sword = () =>
  at(
    -6,
    6,
    0.96,
    inked('M-12 16L-12 -42L0 -59L12 -42L12 16Z', tones.silver.lt, 5.5) +
      flat('M0 -54L9 -41V13H0Z', tones.silver.dk) +
      line('M0 -44V12', '#fff', 3) +
      inked('M-24 11Q0 20 24 11Q28 20 21 26Q0 32 -21 26Q-28 20 -24 11Z', tones.gold.base, 5.5) +
      inked(rect(-7.5, 27, 15, 17, 4), tones.lacquer.lt, 5.5) +
      inked(circle(0, 45, 8), tones.gold.lt, 5) +
      inked('M7 44Q25 38 28 51Q17 58 6 52Z', tones.cinnabar.lt, 4.5),
    42,
  );

function shield() {
  const outline = 'M0 -44Q17 -34 37 -33Q41 16 0 44Q-41 16 -37 -33Q-17 -34 0 -44Z',
    inlay = 'M0 -30Q12 -24 26 -23Q27 11 0 30Q-27 11 -26 -23Q-12 -24 0 -30Z';
  // The rectangle in `inner` starts at x = 0 and so tints only the right half, which gives the
  // shield its ridge down the middle. It reaches x = 40, well past the inlay's edge.
  return (
    body(outline, tones.gold, { face: tones.gold.lt }) +
    body(inlay, tones.indigo, { ink: 4, face: tones.indigo.lt, inner: flat('M0 -40H40V40H0Z', tones.indigo.base) }) +
    inked('M0 14C-7 10 -15 8 -15 0Q-15 -7 -8 -7Q-8 -15 0 -15Q8 -15 8 -7Q15 -7 15 0C15 8 7 10 0 14Z', tones.gold.lt, 3.5)
  );
}

const heart = () =>
  body('M0 40C-38 16 -45 -4 -41 -18C-35 -39 -10 -40 0 -20C10 -40 35 -39 41 -18C45 -4 38 16 0 40Z', tones.cinnabar, {
    face: tones.cinnabar.lt,
    depth: [-5, -6],
  }) + glint('M-30 -12Q-28 -24 -17 -26', 7);

const speed = () =>
  cord('M-26 -20H-36M-20 0H-42M-26 20H-34', tones.jade.lt, 6, 4) +
  inked('M-14 24Q14 30 34 20Q42 15 46 8Q50 26 40 34Q36 39 26 39H-8Q-16 38 -14 24Z', SNOW, 5) +
  body('M-9 -32H19L17 -2Q28 4 34 4Q40 2 45 5Q44 20 32 25Q14 31 -12 26Q-16 25 -14 18Z', tones.plum, {
    face: tones.plum.base,
    depth: [-4, -4],
  }) +
  inked(rect(-14, -42, 38, 15, 5), tones.gold.lt, 5) +
  glint('M-3 -16V-2', 4, 0.5);

// ---------------------------------------------------------------- places

function shop() {
  // Five scallops of 18 make 90, exactly the awning's lower edge from x = -45 to 45. Changing the
  // count or the step without the other leaves a gap or an overhang.
  const stripes = each([0, 1, 2, 3, 4], (index) => {
    const x = -45 + index * 18;
    // The arc's radius of 9 is half the width of 18, so each scallop ends in a true half circle.
    // Even indexes are red and odd ones white, so red stands at both ends, and the white ones at
    // -27 to -9 and 9 to 27 continue the white stripes of the awning.
    return inked(`M${x} -12V-6A9 9 0 0 0 ${x + 18} -6V-12Z`, index % 2 ? SNOW : tones.cinnabar.lt, 4);
  });
  // The awning's path appears three times and must stay the same in all of them: filled with its
  // outline, as the clip for the white stripes, and as a line once more, because the stripes cover
  // the inner half of the first outline. The scallops come last to hang in front of the awning's
  // lower edge.
  return (
    inked(rect(-36, -14, 72, 54, 4), tones.paper.dk, 5) +
    flat(rect(-30, 4, 60, 14), tones.lacquer.dk) +
    inked(rect(-41, 14, 82, 27, 5), tones.wood.lt, 5) +
    line('M-32 21H22', tones.wood.hi, 4) +
    inked(circle(0, 28, 8), tones.gold.lt, 4) +
    inked('M-34 -42H34Q38 -42 39 -38L45 -12H-45L-39 -38Q-38 -42 -34 -42Z', tones.cinnabar.lt, 5) +
    within(
      'M-34 -42H34Q38 -42 39 -38L45 -12H-45L-39 -38Q-38 -42 -34 -42Z',
      flat('M-19 -42H-7L-9 -12H-27ZM7 -42H19L27 -12H9Z', SNOW) +
        line('M-19 -42L-27 -12M-7 -42L-9 -12M7 -42L9 -12M19 -42L27 -12', INK, 3),
    ) +
    line('M-34 -42H34Q38 -42 39 -38L45 -12H-45L-39 -38Q-38 -42 -34 -42Z', INK, 5) +
    stripes
  );
}

/**
 * The cloth cover is painted after the jar so that it hides the jar's top edge at y = -14, and the
 * cord goes on after the cloth that it ties down.
 */
const tavern = () =>
  body('M-24 -14Q-50 10 -27 42H27Q50 10 24 -14Z', tones.wood, { face: tones.wood.lt, depth: [-6, -5] }) +
  inked('M0 -2L18 15L0 32L-18 15Z', tones.paper.lt, 4.5) +
  flat('M0 7Q9 15 5 20Q0 24 -5 20Q-9 15 0 7Z', tones.cinnabar.lt) +
  body('M-20 -40Q0 -48 20 -40L32 -14Q16 -4 0 -9Q-16 -4 -32 -14Z', tones.cinnabar, {
    face: tones.cinnabar.lt,
    depth: [-4, -4],
  }) +
  cord('M-24 -24Q0 -17 24 -24', tones.gold.lt, 4, 3) +
  glint('M-30 8Q-30 18 -26 26', 5, 0.6);

const bag = () =>
  body('M-14 -20Q-46 -2 -42 24Q-38 42 0 42Q38 42 42 24Q46 -2 14 -20Z', tones.indigo, {
    face: tones.indigo.lt,
    depth: [-6, -5],
    inner:
      flat(circle(-18, 12, 5), tones.paper.lt) +
      flat(circle(10, 26, 5), tones.paper.lt) +
      flat(circle(22, 4, 5), tones.paper.lt) +
      flat(circle(-4, 0, 4), tones.paper.lt),
  }) +
  inked('M-3 -20Q-34 -22 -36 -40Q-14 -44 0 -24Q14 -44 36 -40Q34 -22 3 -20Z', tones.indigo.lt, 5) +
  inked(rect(-10, -29, 20, 16, 7), tones.gold.lt, 5);

function hero() {
  // The sword comes first because it is carried behind the body. The hat is painted after the face
  // and closes off its flat top at y = -14; the brim dips to about y = -2 in the middle and so
  // overlaps the upper part of the eyes, which begin at -5.
  return (
    at(
      28,
      -8,
      1,
      inked(rect(-4, -34, 8, 26, 3), tones.lacquer.lt, 4) + inked(rect(-11, -10, 22, 8, 4), tones.gold.lt, 4),
      24,
    ) +
    body('M-34 44Q-34 16 -12 14H12Q34 16 34 44Z', tones.indigo, { face: tones.indigo.lt }) +
    inked('M-23 -14Q-24 18 0 20Q24 18 23 -14Z', tones.skin.base, 5) +
    flat(ellipse(-8, 0, 3.5, 5), INK) +
    flat(ellipse(8, 0, 3.5, 5), INK) +
    body('M-24 14Q0 28 24 14L28 26Q0 42 -28 26Z', tones.cinnabar, {
      ink: 4.5,
      face: tones.cinnabar.lt,
      depth: [-2, -4],
    }) +
    body('M-47 -10Q-30 -20 -6 -42Q0 -47 6 -42Q30 -20 47 -10Q0 6 -47 -10Z', tones.gold, {
      face: tones.gold.lt,
      depth: [-5, -3],
    }) +
    line('M-2 -36L-16 -12M4 -34L18 -12', tones.gold.dk, 3.5)
  );
}

function home() {
  // The shaded strip goes on before the right window, or it would darken it. The roof reaches down
  // to y = -2 and covers the wall's top at -8, and the ridge is laid over the roof's upper edge.
  return (
    inked(rect(-30, -8, 60, 48, 2), SNOW, 5) +
    flat(rect(12, -6, 16, 44), tones.paper.dk) +
    inked('M-11 40V18Q-11 8 0 8Q11 8 11 18V40Z', tones.cinnabar.lt, 5) +
    line('M0 12V38', INK, 3) +
    inked(rect(-27, 12, 10, 12, 2), tones.gold.lt, 4) +
    inked(rect(17, 12, 10, 12, 2), tones.gold.lt, 4) +
    body('M-20 -36H20Q26 -18 47 -16Q47 -4 34 -2H-34Q-47 -4 -47 -16Q-26 -18 -20 -36Z', tones.indigo, {
      face: tones.indigo.lt,
      depth: [-3, -5],
      inner: line('M-10 -36Q-12 -14 -20 0M0 -36V0M10 -36Q12 -14 20 0', tones.indigo.dk, 3.5),
    }) +
    inked(rect(-25, -43, 50, 10, 5), tones.gold.base, 5)
  );
}

function jianghu() {
  // Painted by distance: sun, far hill, near mountain, clouds. The snow cap starts above the
  // summit and only its zigzag lower edge is meant to be seen; the clouds cover the foot of both
  // hills at y = 34.
  return (
    inked(circle(16, -20, 17), tones.cinnabar.lt, 5) +
    body('M-6 34L22 -14Q26 -20 30 -14L48 34Z', tones.jade, { face: tones.jade.base, depth: [-6, 0] }) +
    body('M-48 34L-16 -32Q-11 -40 -6 -32L26 34Z', tones.indigo, {
      face: tones.indigo.lt,
      depth: [-9, 0],
      inner: flat('M-30 -4L-11 -44L8 -4L-2 -12L-10 -2L-18 -12Z', SNOW),
    }) +
    inked('M-46 42Q-50 28 -36 28Q-30 16 -16 22Q-6 14 6 24Q16 16 26 25Q40 20 44 31Q50 42 40 42Z', SNOW, 5) +
    line('M-24 34Q-14 28 -6 34M12 35Q20 30 28 35', tones.jade.base, 3.5)
  );
}

// ---------------------------------------------------------------- features

function task() {
  // The ragged lower edge uses `T`, which mirrors the control point before it. The first one, (16,
  // 42), turns about (4, 36) into (-8, 30), and that about (-18, 38) into (-28, 46). Moving the
  // first point therefore reshapes the whole edge.
  const outline = 'M-34 -30H26V34Q16 42 4 36T-18 38T-34 35Z';
  // The roller covers y = -41 to -26 and hides the paper's upper edge at -30, so it follows the
  // paper. The brush is drawn upright in its own coordinates, then turned by 32 degrees and set
  // down at (22, 16), over the text.
  return (
    body(outline, tones.paper, { face: tones.paper.hi }) +
    line('M-2 -10H14M-2 8H10', tones.lacquer.hi, 6) +
    line('M-24 -11L-19 -6L-11 -16M-24 8L-19 13L-11 3', tones.jade.dk, 6) +
    inked(rect(-41, -41, 74, 15, 7), tones.lacquer.lt, 5) +
    line('M-33 -36H10', tones.lacquer.hi, 3.5) +
    at(
      22,
      16,
      1,
      inked('M-5 -46Q0 -50 5 -46V4H-5Z', tones.kraft.lt, 4.5) +
        inked(rect(-6.5, 0, 13, 9, 2), tones.cinnabar.lt, 4) +
        inked('M-7 9H7Q8 20 0 31Q-8 20 -7 9Z', '#4a3d36', 4.5),
      32,
    )
  );
}

/**
 * The order is box, bow, lid: the lid's top at y = -23 hides the point where the bow's loops meet.
 * The half-transparent strip on the box runs from -6 to 1, and since the lid ends at -4, what
 * remains visible looks like its shadow. The ribbon is 22 wide on the lid and 18 on the box, so
 * the lid seems to stand out.
 */
const gift = () =>
  body(rect(-34, -6, 68, 48, 6), tones.cinnabar, {
    depth: [-4, -5],
    inner:
      flat(rect(-9, -10, 18, 60), tones.gold.lt) +
      line('M-9 -10V50M9 -10V50', INK, 3.5) +
      flat(rect(-40, -6, 80, 7), tones.cinnabar.deep, 0.5),
  }) +
  inked(
    'M0 -22C-10 -46 -36 -48 -34 -32C-33 -22 -14 -20 0 -22C14 -20 33 -22 34 -32C36 -48 10 -46 0 -22Z',
    tones.gold.lt,
    5,
  ) +
  flat(ellipse(-20, -32, 6, 4), tones.gold.dk) +
  flat(ellipse(20, -32, 6, 4), tones.gold.dk) +
  body(rect(-41, -23, 82, 19, 5), tones.cinnabar, {
    face: tones.cinnabar.lt,
    depth: [-3, -4],
    inner: flat(rect(-11, -30, 22, 40), tones.gold.lt) + line('M-11 -30V0M11 -30V0', INK, 3.5),
  });

/**
 * Only five days are listed in a grid of three columns and two rows; the sixth place, near (20,
 * 24), is taken by the round badge with the tick. The first two days, with index 0 and 1, are
 * green as if done.
 */
const calendar = () =>
  body(rect(-38, -34, 76, 76, 9), tones.paper, {
    face: tones.paper.hi,
    inner: flat(rect(-40, -40, 80, 28), tones.cinnabar.lt) + line('M-40 -11H40', INK, 4.5),
  }) +
  cord('M-18 -42V-28M18 -42V-28', tones.gold.lt, 5, 4) +
  each(
    [
      [-20, 4],
      [0, 4],
      [20, 4],
      [-20, 24],
      [0, 24],
    ],
    ([x, y], index) => flat(rect(x - 6, y - 6, 12, 12, 3), index < 2 ? tones.jade.base : tones.paper.deep),
  ) +
  inked(circle(22, 25, 14), tones.gold.lt, 4.5) +
  line('M16 25L21 30L29 20', INK, 4.5);

/**
 * The arcs at both short sides have radius 9 over a gap of 18, and their sweep flag of 0 bends
 * them inward, which cuts the half-round notches. The tear line is a raw path because it needs a
 * dash pattern; it stands at x = 21, beside the gold stub that begins at 22.
 */
const pass = () =>
  at(
    0,
    0,
    1,
    body('M-44 -27H44V-9A9 9 0 0 0 44 9V27H-44V9A9 9 0 0 0 -44 -9Z', tones.plum, {
      face: tones.plum.lt,
      depth: [-4, -4],
      inner: flat(rect(22, -30, 30, 60), tones.gold.lt),
    }) +
      `<path d="M21 -22V24" stroke="${INK}" stroke-width="4" stroke-dasharray="6 7" stroke-linecap="round"/>` +
      inked(starPath(-12, 1, 17, 8), tones.gold.lt, 4.5),
    -14,
  );

function settings() {
  let teeth = '';
  const count = 8;
  for (let index = 0; index < count; index++) {
    // Turns an angle within a tooth into a pair of coordinates, adding 45 degrees for each tooth
    // already drawn. For tooth 0, (-10, 44) gives "43.3 -7.6"; for tooth 1, (-15, 32) lies at 30
    // degrees and gives "27.7 16.0".
    const point = (deg: number, radius: number) => {
      const angle = ((deg + (index * 360) / count) * Math.PI) / 180;
      return `${(radius * Math.cos(angle)).toFixed(1)} ${(radius * Math.sin(angle)).toFixed(1)}`;
    };
    // Each tooth goes from radius 32 out to 44 and back, 30 degrees wide at the foot and 20 at the
    // tip. Only the first one starts with `M`; the others join on with `L`, which draws the 15
    // degrees between two teeth as a straight edge. The last gap is closed by the `Z` added below.
    teeth += `${index ? 'L' : 'M'}${point(-15, 32)}L${point(-10, 44)}L${point(10, 44)}L${point(15, 32)}`;
  }
  return (
    body(`${teeth}Z`, tones.gold, { face: tones.gold.base, depth: [-4, -5] }) +
    line('M-24 -8A25 25 0 0 1 -8 -24', tones.gold.hi, 5) +
    inked(circle(0, 0, 13), tones.lacquer.base, 5)
  );
}

const sound = () =>
  cord('M17 -15Q26 0 17 15M29 -27Q44 0 29 27', tones.gold.lt, 6, 4) +
  body('M-41 -15Q-41 -18 -38 -18H-24L-2 -37Q4 -41 4 -33V33Q4 41 -2 37L-24 18H-38Q-41 18 -41 15Z', tones.indigo, {
    face: tones.indigo.lt,
  }) +
  line('M-23 -17V17', INK, 4);

/**
 * The two note heads are painted after the stems so that they cover their square feet, at y = 30
 * on the left and y = 20 on the right.
 */
const music = () =>
  inked('M-22 -32L32 -44V20H20V-20L-10 -13V30H-22Z', tones.plum.lt, 5) +
  flat('M-10 -13L20 -20V-27L-10 -20Z', tones.plum.dk) +
  body(ellipse(-24, 29, 17, 13), tones.plum, { face: tones.plum.lt, depth: [-4, -4] }) +
  body(ellipse(18, 20, 17, 13), tones.plum, { face: tones.plum.lt, depth: [-4, -4] });

/**
 * The second tile overlaps the first by 14 x 22, so it has to come after the first tile and its
 * sign. The bar of the letter A ends on its legs: at y = 19 the left one stands at 6 + 12 x 11 /
 * 31, about 10.3.
 */
const language = () =>
  inked(rect(-44, -40, 50, 50, 10), tones.cinnabar.lt, 5) +
  line('M-19 -32V-27M-33 -23H-5M-10 -22Q-15 -6 -32 2M-28 -22Q-22 -6 -6 2', SNOW, 5) +
  body(rect(-8, -12, 52, 52, 10), tones.indigo, { face: tones.indigo.lt, depth: [-4, -4] }) +
  line('M6 30L18 -1L30 30M10.5 19H25.5', SNOW, 6);

/**
 * The shoulders run down to y = 46 and are cut to the circle of radius 34 by `within`. The ring is
 * drawn after that, since the clipped picture would otherwise cover its inner half.
 */
const avatar = () =>
  body(circle(0, 0, 43), tones.gold, { face: tones.gold.lt }) +
  within(
    circle(0, 0, 34),
    flat(circle(0, 0, 34), tones.jade.lt) +
      inked('M-30 46Q-30 14 0 14Q30 14 30 46Z', tones.indigo.lt, 4.5) +
      inked(circle(0, -22, 8), INK, 2) +
      inked(circle(0, -3, 17), tones.skin.base, 4.5) +
      flat('M-19 0Q-19 -22 0 -22Q19 -22 19 0Q12 -11 0 -9Q-12 -11 -19 0Z', INK),
  ) +
  line(circle(0, 0, 34), INK, 4.5);

/**
 * The links are painted first, so their ends vanish under the three discs. Each link ends at or
 * within a unit of a disc's centre and should follow if a disc is moved.
 */
const share = () =>
  cord('M-24 0L24 -26M-24 0L24 26', tones.gold.lt, 7, 4) +
  body(circle(-25, 0, 16), tones.jade, { face: tones.jade.lt, depth: [-4, -4] }) +
  body(circle(24, -26, 15), tones.jade, { face: tones.jade.lt, depth: [-4, -4] }) +
  body(circle(24, 26, 15), tones.jade, { face: tones.jade.lt, depth: [-4, -4] });

const video = () =>
  body(rect(-43, -34, 86, 68, 12), tones.indigo, {
    face: tones.indigo.base,
    depth: [-4, -5],
    inner: each(
      [-35, -18, -1, 16, 33],
      (x) => flat(rect(x - 5, -29, 9, 8, 2), tones.indigo.hi) + flat(rect(x - 5, 20, 9, 8, 2), tones.indigo.hi),
    ),
  }) + inked('M-11 -17Q-11 -21 -7 -19L20 -3Q23 0 20 3L-7 19Q-11 21 -11 17Z', SNOW, 5);

// ---------------------------------------------------------------- signs

const lock = () =>
  cord('M-18 -4V-16Q-18 -34 0 -34Q18 -34 18 -16V-4', tones.silver.base, 8, 5) +
  body(rect(-32, -9, 64, 50, 11), tones.gold, {
    face: tones.gold.base,
    depth: [-4, -6],
    inner: flat(rect(-36, -12, 72, 12), tones.gold.lt),
  }) +
  flat(circle(0, 11, 7), INK) +
  flat('M-3.5 12H3.5L5.5 27H-5.5Z', INK);

/**
 * Three strokes of falling width build the outline: 27 for ink and 17 for the dark tone leave 5 of
 * ink on each side. The light stroke of 12 is moved by (-1, -2), about 2.2, which is less than the
 * 2.5 to spare, so it stays inside the dark one and leaves a thicker shade at the lower right.
 * `cross` uses the same widths and shift.
 */
const tick = () =>
  line('M-30 2L-9 24L31 -22', INK, 27) +
  line('M-30 2L-9 24L31 -22', tones.jade.dk, 17) +
  line('M-31 0L-9 22L30 -24', tones.jade.lt, 12);
const cross = () =>
  line('M-25 -25L25 25M25 -25L-25 25', INK, 27) +
  line('M-25 -25L25 25M25 -25L-25 25', tones.cinnabar.dk, 17) +
  line('M-26 -27L24 23M24 -27L-26 23', tones.cinnabar.lt, 12);
const arrow = () =>
  body(
    'M-38 -14H0V-31Q0 -39 7 -33L40 -5Q45 0 40 5L7 33Q0 39 0 31V14H-38Q-42 14 -42 10V-10Q-42 -14 -38 -14Z',
    tones.gold,
    { face: tones.gold.lt, depth: [-3, -6] },
  ) + glint('M-34 -6H-4', 4.5, 0.7);
const up = () =>
  body(
    'M-16 38V6H-30Q-38 6 -32 -2L-5 -36Q0 -42 5 -36L32 -2Q38 6 30 6H16V38Q16 42 12 42H-12Q-16 42 -16 38Z',
    tones.jade,
    { face: tones.jade.lt, depth: [-5, -4] },
  ) + glint('M-12 -14L-1 -28', 4.5, 0.7);
const info = () =>
  body(circle(0, 0, 42), tones.indigo, { face: tones.indigo.lt }) +
  flat(circle(0, -20, 7), SNOW) +
  line('M0 -2V22', SNOW, 12);
const plus = () =>
  line('M-26 0H26M0 -26V26', INK, 27) +
  line('M-26 0H26M0 -26V26', tones.jade.dk, 17) +
  line('M-26 -2H24M-1 -27V24', tones.jade.lt, 12);

/**
 * The second arc and the second head are the first ones with every sign reversed, a half turn
 * about the middle. Change one and its twin needs the same change with reversed signs.
 */
function refresh() {
  const arc = 'M-30 -8A31 31 0 0 1 22 -22M30 8A31 31 0 0 1 -22 22',
    heads = 'M33 -40L34 -9L6 -18ZM-33 40L-34 9L-6 18Z';
  // All the ink goes down before the light colour of the arcs. The light arc then covers the ink
  // where a head meets it, and the plain heads on top close the join, so each arrow reads as one
  // piece.
  return (
    line(arc, INK, 22) +
    inked(heads, tones.jade.lt, 11) +
    line(arc, tones.jade.lt, 12) +
    flat(heads, tones.jade.lt) +
    line('M-27 -13A29 29 0 0 1 6 -29', tones.jade.hi, 4)
  );
}

/**
 * Also used at half size inside `vipPoint`, so a change of shape here shows there as well.
 */
const crown = () =>
  body(
    'M-36 30L-44 -18Q-44 -25 -38 -21L-20 -6L-4 -36Q0 -42 4 -36L20 -6L38 -21Q44 -25 44 -18L36 30Q0 40 -36 30Z',
    tones.gold,
    {
      face: tones.gold.lt,
      depth: [-4, -6],
      inner: flat('M-44 16Q0 28 44 16V42H-44Z', tones.gold.base) + line('M-42 15Q0 27 42 15', tones.gold.deep, 3.5),
    },
  ) +
  inked(ellipse(0, 6, 8, 10), tones.cinnabar.lt, 4) +
  flat(circle(-22, 9, 5), tones.jade.base) +
  flat(circle(22, 9, 5), tones.jade.base);

// ---------------------------------------------------------------- extras that the screens need

const clock = () =>
  body(circle(0, 0, 41), tones.gold, { face: tones.gold.lt }) +
  inked(circle(0, 0, 29), tones.paper.hi, 4) +
  line('M0 -17V1L12 9', INK, 6.5);
/**
 * The dashed route is a raw path and needs `fill="none"`, because SVG would otherwise fill the
 * area under the curve with black.
 */
const map = () =>
  body('M-42 -28L-15 -37L14 -28L42 -37V28L14 37L-15 28L-42 37Z', tones.kraft, {
    face: tones.kraft.lt,
    depth: [-3, -4],
    inner:
      flat('M-15 -40L14 -30V40L-15 30Z', tones.kraft.dk, 0.45) +
      `<path d="M-30 16Q-14 -6 2 6T24 -12" stroke="${tones.cinnabar.lt}" stroke-width="6" stroke-dasharray="8 9" stroke-linecap="round" fill="none"/>`,
  }) + inked('M24 -14V-38L42 -30L24 -23', tones.cinnabar.lt, 4.5);
/**
 * The winner's block spans x = -16 to 16 and overlaps the side steps, which end at -14 and 14; it
 * is painted after them so that its own outline forms both edges. All three stand on y = 40, and
 * only their tops differ: -4, 12 and 20.
 */
const rank = () =>
  inked('M-43 40V12H-14V40ZM14 40V20H43V40Z', tones.wood.lt, 5) +
  line('M-37 18H-22M21 26H36', tones.wood.hi, 4) +
  body('M-16 40V-4H16V40Z', tones.cinnabar, { face: tones.cinnabar.lt, depth: [-4, 0] }) +
  line('M-3 12L1 9V27', SNOW, 6) +
  inked(starPath(0, -24, 22, 10.5), tones.gold.lt, 5);

const horn = () =>
  cord('M28 -16Q38 -2 28 14M38 -28Q54 0 38 26', tones.gold.lt, 5, 4) +
  inked('M-22 12H-8L-2 38Q-2 42 -7 42H-15Q-19 42 -20 38Z', tones.lacquer.lt, 5) +
  body('M-38 -14H-18L14 -34Q20 -37 20 -30V28Q20 35 14 32L-18 14H-38Q-43 14 -43 9V-9Q-43 -14 -38 -14Z', tones.cinnabar, {
    face: tones.cinnabar.lt,
    inner: flat(rect(9, -40, 14, 80), tones.gold.lt) + line('M8 -40V40', INK, 4),
  });
const pause = () =>
  body(rect(-30, -36, 22, 72, 8), tones.gold, { face: tones.gold.lt, depth: [-3, -4] }) +
  body(rect(8, -36, 22, 72, 8), tones.gold, { face: tones.gold.lt, depth: [-3, -4] });
const fast = () =>
  body(
    'M-40 -28Q-40 -36 -33 -31L-2 -7V-28Q-2 -36 5 -31L40 -5Q45 0 40 5L5 31Q-2 36 -2 28V7L-33 31Q-40 36 -40 28Z',
    tones.jade,
    { face: tones.jade.lt, depth: [-4, -5] },
  );
const auto = () =>
  body(circle(0, 0, 42), tones.jade, { face: tones.jade.lt }) +
  line('M-17 -14A23 23 0 0 1 19 -13M17 14A23 23 0 0 1 -19 13', SNOW, 8) +
  flat('M28 -22L25 -1L8 -13ZM-28 22L-25 1L-8 13Z', SNOW);
const pin = () =>
  flat(ellipse(0, 40, 18, 6), INK, 0.25) +
  body('M0 42Q-32 4 -32 -13A32 31 0 0 1 32 -13Q32 4 0 42Z', tones.cinnabar, { face: tones.cinnabar.lt }) +
  inked(circle(0, -13, 12), SNOW, 4.5);

/** A sign of the schools, white on the colour that their robes carry, in a brass rim. */
const school = (tone: Tone, sign: string) => () =>
  inked(circle(0, 0, 43), tones.gold.base, 6) +
  line('M-33 -16A38 38 0 0 1 -10 -36', tones.gold.hi, 4.5) +
  flat(circle(0, 0, 35), tone.dk) +
  flat(circle(-1, -2, 33), tone.lt) +
  at(0, 0, 0.86, sign);
/** Inner force is a swirl, outer force a fist, poison a drop: signs that need no translation. */
const inner = school(tones.jade, line('M20 9A22 22 0 1 1 13 -18A13 13 0 1 1 -8 -1A8 8 0 0 1 3 -6', SNOW, 9));
/**
 * `school` is called once, when the module loads, with the sign as finished SVG, and returns the
 * function for the table. The fist is one white shape, and the fingers are only dark lines drawn
 * over it.
 */
const outer = school(
  tones.cinnabar,
  flat(
    'M-23 -8Q-23 -18 -16 -18Q-12 -24 -6 -20Q0 -26 6 -20Q13 -24 17 -17Q24 -17 24 -8V8Q24 25 6 25H-6Q-23 24 -23 8Z',
    SNOW,
  ) + line('M-11 -8V-17M1 -8V-19M13 -8V-17M-20 0H6Q12 0 12 7Q12 12 5 12H-4', tones.cinnabar.dk, 4.5),
);
const poison = school(
  tones.plum,
  flat('M0 -28Q20 -3 20 8Q20 26 0 26Q-20 26 -20 8Q-20 -3 0 -28Z', SNOW) +
    flat(circle(-6, 6, 4.5), tones.plum.dk) +
    flat(circle(7, 6, 4.5), tones.plum.dk) +
    line('M-5 17H5', tones.plum.dk, 4.5),
);

/** The three camps stand on a seal: a blossom for the upright, a cloud for the free, a flame for the wicked. */
const camp = (tone: Tone, sign: string) => () =>
  inked('M0 -45L45 0L0 45L-45 0Z', tones.gold.base, 6) +
  line('M-35 -3L-3 -35', tones.gold.hi, 4.5) +
  flat('M0 -35L35 0L0 35L-35 0Z', tone.dk) +
  flat('M0 -35L33 -2L0 31L-33 -2Z', tone.lt) +
  sign;
/**
 * One petal, centred 11 above the middle, turned in steps of 72 degrees, which is 360 / 5. It
 * reaches in to 3 from the centre, so the small gold disc of radius 4.5 in `decent` covers the
 * inner ends.
 */
const petals = each([0, 72, 144, 216, 288], (turn) => at(0, 0, 1, flat(ellipse(0, -11, 6.5, 8), SNOW), turn));
const decent = camp(tones.indigo, petals + flat(circle(0, 0, 4.5), tones.gold.lt));
const neutral = camp(
  tones.moss,
  flat('M-20 10Q-26 -2 -14 -4Q-14 -16 -2 -14Q10 -18 12 -5Q24 -4 20 10Z', SNOW) +
    line('M-8 3Q-2 -6 5 1', tones.moss.dk, 4),
);
const villain = camp(
  tones.cinnabar,
  flat('M0 -23Q4 -11 13 -5Q18 4 13 12Q8 20 0 20Q-8 20 -13 12Q-18 2 -8 -6Q-7 0 -3 1Q-7 -12 0 -23Z', SNOW) +
    flat('M0 4Q7 10 4 15Q0 18 -4 15Q-7 10 0 4Z', tones.cinnabar.lt),
);

/**
 * The fifth argument makes this a ten-pointed star with shallow points, 46 against 38, closer to a
 * seal than to a star. `crown()` is called here because `at` takes a finished drawing, not a
 * function.
 */
const vipPoint = () =>
  body(starPath(0, 0, 46, 38, 10), tones.plum, { face: tones.plum.lt }) +
  inked(circle(0, 0, 29), tones.gold.lt, 4) +
  at(0, -1, 0.5, crown());
const passMark = () =>
  cord('M-16 -40L0 -26L16 -40', tones.cinnabar.lt, 7, 4) +
  body('M0 -30L33 -12V22L0 43L-33 22V-12Z', tones.plum, { face: tones.plum.lt }) +
  line('M0 -20L24 -7V17L0 32L-24 17V-7Z', tones.gold.lt, 3.5) +
  inked(starPath(0, 6, 17, 8), tones.gold.lt, 4);
/**
 * The dots sit at y = -8, the middle of the bubble without its tail: (-36 + 20) / 2.
 */
const talk = () =>
  inked('M-30 -36H30Q42 -36 42 -24V8Q42 20 30 20H0L-20 40V20H-30Q-42 20 -42 8V-24Q-42 -36 -30 -36Z', SNOW) +
  each([-19, 0, 19], (x) => flat(circle(x, -8, 6), tones.jade.base));
const skull = () =>
  body(
    'M0 -42Q40 -42 40 -6Q40 10 26 16V34Q26 40 20 40H-20Q-26 40 -26 34V16Q-40 10 -40 -6Q-40 -42 0 -42Z',
    tones.paper,
    {
      face: SNOW,
    },
  ) +
  flat(ellipse(-16, -3, 10, 12), INK) +
  flat(ellipse(16, -3, 10, 12), INK) +
  flat('M0 8L6 19H-6Z', INK) +
  line('M-10 28V38M0 28V38M10 28V38', INK, 4);
const question = () =>
  body(circle(0, 0, 42), tones.ash, { face: tones.ash.lt }) +
  line('M-13 -13Q-13 -25 0 -25Q14 -25 14 -12Q14 -3 0 3V9', SNOW, 11) +
  flat(circle(0, 25, 7), SNOW);
/** Delight, for greetings in the chat. */
const starryFace = () =>
  body(circle(0, 0, 43), tones.gold, { face: tones.gold.lt }) +
  inked(starPath(-17, -9, 15, 7.5), tones.cinnabar.lt, 3.5) +
  inked(starPath(17, -9, 15, 7.5), tones.cinnabar.lt, 3.5) +
  inked('M-22 11H22Q19 32 0 32Q-19 32 -22 11Z', SNOW, 4);

/** Moves a drawing into the middle of its box, so that icons stand in line next to each other. */
const fit =
  (draw: () => string, dx: number, dy: number, scale = 1) =>
  () =>
    at(dx, dy, scale, draw());

/**
 * The table holds functions, so a drawing is put together only when `icon` asks for it.
 * `satisfies` checks each entry yet keeps the exact keys, from which `IconName` is made; an
 * annotation with `Record<string, ...>` would let any string pass as a name. An entry in `fit` is
 * only shifted or scaled to sit well in its box.
 */
export const icons = {
  coin,
  token,
  ingot,
  keySilver: fit(key(tones.silver, tones.indigo), -8, 9),
  keyGold: fit(key(tones.gold, tones.cinnabar), -8, 9),
  // `chest` needs a kind, whereas the table takes functions without arguments, hence the small
  // wrapper.
  chestWood: () => chest('wood'),
  chestGold: () => chest('gold'),
  chestSupreme: fit(() => chest('supreme'), 0, 6),
  scroll,
  shard: shard(tones.plum),
  shardRare: shard(tones.indigo),
  shardLegend: shard(tones.gold),
  dice,
  egg: egg(tones.gold, tones.cinnabar),
  eggSilver: egg(tones.silver, tones.indigo),
  hammer: fit(hammer, -9, 5),
  sword: fit(sword, 6, -11, 0.97),
  shield,
  heart: fit(heart, 0, -2),
  speed,
  shop,
  tavern,
  hero,
  home,
  jianghu: fit(jianghu, 0, -2, 0.97),
  task: fit(task, -4, 0, 0.98),
  gift,
  calendar: fit(calendar, 0, 2),
  pass: fit(pass, 0, 0, 0.95),
  settings,
  sound,
  music: fit(music, 3, 1),
  language,
  avatar,
  share,
  video,
  lock,
  tick,
  cross: fit(cross, 0, 0, 1.1),
  arrow,
  info,
  refresh,
  crown,
  bag,
  clock,
  map,
  rank,
  plus: fit(plus, 0, 0, 1.08),
  up,
  horn: fit(horn, -3, -3, 0.97),
  pause: fit(pause, 0, 0, 1.1),
  fast,
  auto,
  pin,
  inner,
  outer,
  poison,
  decent,
  neutral,
  villain,
  vipPoint,
  passMark,
  talk,
  skull,
  question,
  starryFace,
} satisfies Record<string, () => string>;

/**
 * Follows the table by itself: adding or renaming an entry changes the names that `icon` accepts,
 * and the compiler then points to every use of an old name.
 */
export type IconName = keyof typeof icons;

/** Icon centred on (x, y), `size` units across. */
export const icon = (name: IconName, x: number, y: number, size = 100, turn = 0): string =>
  at(x, y, size / 100, icons[name](), turn);
