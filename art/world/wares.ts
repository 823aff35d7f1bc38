/**
 * The big things that stand before the younger shops, so that everybody sees from afar what they sell.
 * Cards that face us: the origin is the middle of the foot, `k` scales.
 */

import { flag, lantern } from './fittings';
import { darken, FINE, hue, lighten, oval, PART, type Pen, rect, rng, type View } from './kit';
import { box } from './parts';
import { shadow } from './props';

/** A bowl as large as a cart, with two chopsticks standing in it like masts. */
export function noodleBowl(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  // The feet start at y -40 and are painted before the bowl, which hides them, so the sticks seem
  // to rise behind the rim. `lean` shifts the top: 14 and 16 end at x 30.
  const stick = (x: number, lean: number) => pen.cord(`M${x} -40L${x + lean} -132`, '#c8553a', 5.5, 2.75);
  // Each loop is 17 wide on a spacing of 12, so neighbours overlap by 5. The upward pull
  // alternates between 60 and 66 to break the row.
  const noodles = [-30, -18, -6, 6, 18, 30]
    .map((x, i) => pen.line(`M${x - 8} -44Q${x} ${-60 - (i % 2) * 6} ${x + 9} -43`, '#f6dd9a', 6))
    .join('');
  return (
    shadow(pen, 56, 15) +
    stick(14, 16) +
    stick(26, 20) +
    pen.solid('M-20 -8L-16 0L16 0L20 -8Z', '#e9dcc0') +
    pen.solid('M-54 -44Q-50 -6 -18 -5L18 -5Q50 -6 54 -44Z', '#f4ead4', { depth: [8, 5] }) +
    pen.line('M-49 -30Q0 -16 49 -30', hue.cinnabar, 6) +
    pen.inked(oval(0, -44, 54, 15), '#fbf3df', PART) +
    pen.inked(oval(0, -44, 45, 11), '#d9a55a', FINE) +
    noodles +
    pen.inked(oval(-26, -46, 11, 7), '#fffaf0', FINE) +
    pen.flat(oval(-26, -46, 5, 3.4), '#f0a33c') +
    pen.inked('M0 -42Q6 -58 22 -54Q18 -42 0 -42Z', '#7fae4e', FINE)
  );
}

/** Noodles that hang over a rail to dry. */
export function noodleRail(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  const legs = [-40, 40].map((x) => pen.cord(`M${x} 0L${x} -66`, hue.wood, 5.5, 2.75)).join('');
  // `length` sets the hem: 44 puts its corners at -18, with the curve between them pulled to -12,
  // and the two strands stop at -22, 4 short of the corners.
  const hank = (x: number, length: number) =>
    pen.solid(
      `M${x - 10} -62L${x + 10} -62L${x + 9} ${-62 + length}Q${x} ${-56 + length} ${x - 9} ${-62 + length}Z`,
      '#f8e5ae',
      { ink: FINE },
    ) + pen.line(`M${x - 3.5} -58L${x - 3.5} ${-66 + length}M${x + 3.5} -58L${x + 3.5} ${-66 + length}`, '#d5ae66', 2);
  // The middle hank is 7 shorter than the two beside it. The rail is painted last, across the tops
  // of the hanks.
  return (
    shadow(pen, 44, 9) +
    legs +
    [-25, -1, 23].map((x, i) => hank(x, 44 - (i % 2) * 7)).join('') +
    pen.cord('M-48 -64L48 -64', hue.woodLight, 5.5, 2.75)
  );
}

/** A lantern that is still being made: taller than the door, ribs showing, lit from inside. */
export function unfinishedLantern(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  // A rib starts and ends at 0.4 of `x` and is pulled out to 1.5 of it: 28 runs from 11.2 towards
  // 42 and swells to 26.6 at the middle. At 0 the rib is straight.
  const ribs = [-28, -14, 0, 14, 28].map((x) => `M${x * 0.4} -6Q${x * 1.5} -48 ${x * 0.4} -90`).join('');
  // The red cover reaches only part of the way across the pale body, and the ribs are drawn after
  // both, so they run over the covered and the open side alike. The two gold bands come last and
  // hide the rib ends at -90 and -6.
  return (
    shadow(pen, 36, 11) +
    pen.solid('M-14 -6Q-44 -20 -44 -48Q-44 -76 -14 -90L14 -90Q44 -76 44 -48Q44 -20 14 -6Z', '#ffe2a0', {
      depth: [8, 4],
      shade: '#f3b95c',
    }) +
    pen.inked('M-14 -6Q-44 -20 -44 -48Q-44 -66 -30 -78L8 -48L4 -6Z', '#d8483a', FINE) +
    pen.flat(oval(12, -48, 14, 18), '#fff6cf', 0.8) +
    pen.line(ribs, '#8d5a2e', 3) +
    pen.line('M-40 -34Q0 -24 40 -34M-40 -62Q0 -54 40 -62', '#8d5a2e', 3) +
    pen.inked(rect(-18, -98, 36, 10, 4), hue.gold, PART) +
    pen.inked(rect(-20, -9, 40, 10, 4), hue.gold, PART)
  );
}

/** Lanterns of other shapes than round. */
export function fishLantern(pen: Pen, scale = 1, colour = '#e8834a'): string {
  pen = pen.at(0, 0, scale);
  // This one hangs: the string crosses the origin and the body lies below it, down to y 50. A
  // caller has to place it by the string, not by a foot.
  return (
    pen.line('M0 -14L0 2', hue.ink, 3) +
    pen.inked('M-20 18Q-36 4 -40 14Q-36 20 -40 30Q-34 34 -20 22Z', lighten(colour, 0.2), FINE) +
    pen.solid('M-24 20Q-8 0 14 4Q30 10 30 20Q26 34 8 36Q-10 36 -24 20Z', colour, { ink: FINE }) +
    pen.line('M-6 8Q2 20 -6 32M6 6Q13 20 6 35', lighten(colour, 0.6), 2.6) +
    pen.inked(oval(20, 17, 3.6), hue.snow, 2) +
    pen.flat(oval(20.5, 17, 1.6), hue.ink) +
    pen.line('M0 36L0 50', hue.gold, 3)
  );
}

/**
 * Hangs from the origin like the fish. A single path makes the sickle: the outer edge runs out to
 * x -22 and the inner one returns through -6, so it is about 16 thick at the middle, and the dot
 * sits in the hollow.
 */
export function moonLantern(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  return (
    pen.line('M0 -14L0 2', hue.ink, 3) +
    pen.solid('M8 2Q-22 4 -22 26Q-20 46 8 48Q-6 40 -6 25Q-6 10 8 2Z', '#ffe08a', { ink: FINE }) +
    pen.flat(oval(2, 24, 3), '#d9703c')
  );
}

/** A fat crock with a straw hat. */
export function crock(pen: Pen, scale = 1, colour = '#7c4a30'): string {
  pen = pen.at(0, 0, scale);
  // Stripe and gloss are derived from `colour`, so another glaze needs no further change. The hat
  // comes after the body and covers its mouth at -54.
  return (
    shadow(pen, 32, 10) +
    pen.solid('M-16 0Q-34 -12 -30 -34Q-26 -50 -14 -54L14 -54Q26 -50 30 -34Q34 -12 16 0Q0 5 -16 0Z', colour, {
      depth: [8, 4],
    }) +
    pen.line('M-29 -32Q0 -22 29 -32', darken(colour, 0.4), 3.4) +
    pen.line('M-21 -20Q-22 -34 -15 -42', lighten(colour, 0.45), 4.5) +
    pen.solid('M-34 -50Q-12 -62 0 -80Q12 -62 34 -50Q0 -40 -34 -50Z', '#dcb565', { depth: [6, 2] }) +
    pen.line('M-16 -54L-4 -68M-2 -52L0 -68M14 -54L5 -67', '#a67c39', 2.4)
  );
}

export function sleepingCat(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  return (
    pen.cord('M18 -6Q32 -8 28 -18', '#e79a4a', 5.5, 2.25) +
    pen.solid('M-18 0Q-24 -18 0 -20Q24 -20 22 -2Q2 4 -18 0Z', '#f0a95a', { ink: FINE }) +
    pen.line('M2 -18L4 -10M10 -17L11 -9', '#c9772e', 3.2) +
    pen.inked('M-26 -10L-26 -24L-18 -19L-12 -24L-8 -12Z', '#f0a95a', FINE) +
    pen.solid(oval(-17, -9, 10, 8.5), '#f6bd78', { ink: FINE }) +
    pen.line('M-23 -9Q-21 -7 -19 -9M-15 -9Q-13 -7 -11 -9', hue.ink, 2)
  );
}

/** A round tub with one pair of feet sticking out. */
export function bathTub(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  // `lean` moves the sole but not the point where the leg leaves the water: 24 and 8 give a sole
  // at x 32 with toes at 28, 32 and 36, the outer two 1.2 lower.
  const foot = (x: number, lean: number) =>
    pen.cord(`M${x} -40L${x + lean} -58`, '#f3cfae', 8.5, 3.25) +
    pen.solid(oval(x + lean, -64, 7.5, 9.5), '#f6d6b6', { ink: FINE }) +
    [-4, 0, 4].map((u) => pen.inked(oval(x + lean + u, -74 + Math.abs(u) * 0.3, 2.5), '#f6d6b6', 1.8)).join('');
  // The front wall is painted after water, feet and foam, so it closes the tub on the near side.
  // The staves draw in to 0.9 at the floor, much as the wall does from 45 to 40.
  return (
    shadow(pen, 50, 13) +
    pen.inked(oval(0, -38, 45, 14), lighten(hue.woodLight, 0.3), PART) +
    pen.inked(oval(0, -37, 37, 10), '#a6d8d4', FINE) +
    foot(6, 4) +
    foot(24, 8) +
    pen.flat(oval(-18, -42, 9, 6), '#ffffff', 0.9) +
    pen.flat(oval(-5, -39, 6, 4), '#ffffff', 0.9) +
    pen.solid('M-45 -37Q0 -14 45 -37L40 -4Q0 10 -40 -4Z', hue.woodLight, { depth: [8, 3] }) +
    [-26, -9, 9, 26]
      .map((x) => pen.line(`M${x} ${-24 + Math.abs(x) * 0.12}L${x * 0.9} 0`, darken(hue.woodLight, 0.34), 2.4))
      .join('') +
    pen.line('M-43 -22Q0 0 43 -22', '#6a4a2c', 5)
  );
}

/** Towels on a line between two poles. */
export function towels(pen: Pen, scale = 1, colours = ['#fbf6ea', '#8fc3cf', '#fbf6ea']): string {
  pen = pen.at(0, 0, scale);
  return (
    [-36, 36].map((x) => pen.cord(`M${x} 0L${x} -64`, hue.wood, 5, 2.5)).join('') +
    pen.line('M-36 -60Q0 -54 36 -60', hue.ink, 3.4) +
    colours
      .map((paint, i) => {
        // Towels are 18 wide on a spacing of 22, which leaves gaps of 4. Three fit between the
        // poles at -36 and 36; a fourth colour would hang at 44, beyond the line.
        const x = -22 + i * 22;
        return pen.solid(
          `M${x - 9} -57L${x + 9} -57L${x + 9} ${-28 + (i % 2) * 6}L${x - 9} ${-28 + (i % 2) * 6}Z`,
          paint,
          {
            ink: FINE,
          },
        );
      })
      .join('')
  );
}

/** A mill wheel on the wall: `turn` in degrees, so that it can be drawn in motion. */
export function millWheel(pen: Pen, scale = 1, turn = 0): string {
  pen = pen.at(0, 0, scale);
  const wood = '#8d5c38';
  let paddles = '';
  let spokes = '';
  for (let i = 0; i < 12; i++) {
    // Paddles stand 30 degrees apart and spokes 60, so the picture repeats after a `turn` of 60.
    const a = ((i * 30 + turn) * Math.PI) / 180;
    const [c, s] = [Math.cos(a), Math.sin(a)];
    // Along the spoke a paddle runs from 48 to 68 sideways but from 56 to 78 upright, so the wheel
    // is taller than it is wide; the 9 goes to either side of the spoke. At angle 0 the corners
    // are 48 9, 68 9, 68 -9 and 48 -9.
    paddles += pen.inked(
      `M${c * 48 - s * 9} ${s * 56 + c * 9}L${c * 68 - s * 9} ${s * 78 + c * 9}L${c * 68 + s * 9} ${s * 78 - c * 9}L${c * 48 + s * 9} ${s * 56 - c * 9}Z`,
      hue.woodLight,
      FINE,
    );
    if (i % 2 === 0) spokes += `M0 0L${c * 50} ${s * 58}`;
  }
  const ring = (a: number, b: number, width: number) =>
    pen.line(oval(0, 0, a, b), hue.ink, width + 5) + pen.line(oval(0, 0, a, b), wood, width);
  // The rim crosses the paddles and the hub covers the point where the spokes meet. The origin is
  // that hub, not a foot.
  return (
    paddles +
    ring(58, 67, 7) +
    pen.cord(spokes, wood, 5.5, 2.75) +
    ring(38, 44, 5) +
    pen.solid(oval(0, 0, 13, 14), hue.stoneDark) +
    pen.flat(oval(0, 0, 4), hue.ink)
  );
}

/**
 * The neck narrows to 12 on either side at -32 and opens again to 16 at the top; the red tie lies
 * on that narrow place and has to move with it.
 */
export function flourSack(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 20, 7) +
    pen.solid('M-15 -2Q-22 -18 -12 -32L-16 -42L16 -42L12 -32Q22 -18 15 -2Q0 3 -15 -2Z', '#eee0c2') +
    pen.line('M-11 -32Q0 -28 11 -32', hue.cinnabar, 4) +
    pen.line(oval(0, -17, 6, 7), '#b99a66', 2.4)
  );
}

/** The miller's donkey, white with flour. */
export function donkey(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  const coat = '#c9c3bd';
  // Legs and tail come first, so that the body covers the places where they join; neck, ears and
  // head follow in turn.
  return (
    shadow(pen, 36, 9) +
    [-20, -9, 13, 23].map((x) => pen.solid(rect(x - 4.5, -24, 9, 25, 3), darken(coat, 0.12), { ink: FINE })).join('') +
    pen.line('M27 -40Q37 -34 34 -20', hue.ink, 6) +
    pen.solid('M-24 -30Q-24 -48 0 -48Q28 -48 30 -32Q28 -20 12 -19L-14 -19Q-24 -20 -24 -30Z', coat) +
    pen.solid('M-18 -42L-36 -66L-28 -72L-8 -46Z', coat) +
    pen.inked('M-32 -72L-38 -92L-28 -78ZM-24 -74L-22 -94L-18 -74Z', lighten(coat, 0.2), FINE) +
    pen.solid('M-22 -76Q-20 -62 -34 -56Q-48 -48 -54 -56Q-54 -66 -42 -72Q-30 -80 -22 -76Z', lighten(coat, 0.2)) +
    pen.flat(oval(-34, -68, 2.2, 3), hue.ink) +
    pen.flat(oval(-50, -58, 1.8), hue.ink) +
    pen.flat(oval(2, -44, 15, 6), '#fffdf6', 0.9) +
    pen.line('M-14 -60L-4 -48', '#5a4a44', 4)
  );
}

/** A rouge tin as large as a table: lid open like a shell, a puff on top. */
export function rougeTin(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  const pink = '#e77f92';
  return (
    shadow(pen, 46, 13) +
    pen.solid('M-40 -34Q-46 -82 0 -86Q46 -82 40 -34Q0 -22 -40 -34Z', '#f3c6c0', { depth: [6, 4] }) +
    pen.line('M-28 -38Q-32 -70 0 -74Q32 -70 28 -38M-13 -35Q-14 -62 0 -72Q14 -62 13 -35', '#c9717c', 3) +
    pen.solid('M-42 -30L-38 -6Q0 8 38 -6L42 -30Z', hue.gold) +
    pen.inked(oval(0, -30, 42, 13), lighten(hue.gold, 0.3), PART) +
    pen.inked(oval(0, -30, 34, 9), pink, FINE) +
    pen.solid(oval(10, -40, 17, 13), '#fff3ee') +
    pen.inked(oval(10, -53, 5, 5), hue.cinnabar, FINE) +
    pen.flat(oval(-24, -52, 5, 4), '#ffd9dd', 0.9)
  );
}

export function bottle(pen: Pen, scale = 1, colour = '#7fb3a5'): string {
  pen = pen.at(0, 0, scale);
  return (
    pen.solid('M-8 0Q-14 -12 -5 -20L-4 -28L4 -28L5 -20Q14 -12 8 0Z', colour, { ink: FINE }) +
    pen.inked(rect(-5, -34, 10, 7, 3), hue.gold, 2) +
    pen.line('M-5 -5Q-8 -11 -3 -16', lighten(colour, 0.6), 2.4)
  );
}

/** Parcels of every size, tied with string. */
export function parcels(view: View, x: number, y: number, z = 0, seed = 1): string {
  // The seed decides nothing but the colour of the lower right parcel, one of two.
  const dice = rng(seed);
  view = view.move(x, y, z);
  // `w` is the height at which a parcel stands, and `width` serves for its depth too. The upper
  // ones stand at 24 and 20, exactly the heights of the two below, so those numbers have to change
  // together.
  const one = (u: number, w: number, height: number, width: number, colour: string) => {
    const at = view.move(u, 0, w);
    const front = at.front(0, -width / 2, 0);
    return (
      box(at, -width / 2, width / 2, -width / 2, width / 2, 0, height, colour) +
      front.line(`M0 0L0 ${-height}M${-width / 2} ${-height / 2}L${width / 2} ${-height / 2}`, hue.cinnabar, 3)
    );
  };
  return (
    one(-17, 0, 24, 28, '#d9b67c') +
    one(14, 0, 20, 26, dice.pick(['#b9cfa8', '#a9c3d0'])) +
    one(-12, 24, 18, 22, '#e3cfa4') +
    one(12, 20, 13, 18, '#d59a72')
  );
}

/** The cart that carries the escort's flag, as high as a roof. */
export function escortCart(view: View, x: number, y: number, sign: string): string {
  view = view.move(x, y);
  const wheel = (pen: Pen) =>
    pen.inked(oval(0, -20, 20), hue.ink, PART) +
    pen.flat(oval(0, -20, 15), hue.woodLight) +
    pen.flat(oval(0, -20, 10), darken(hue.woodLight, 0.45)) +
    pen.line('M0 -35L0 -5M-15 -20L15 -20M-10 -30L10 -10M10 -30L-10 -10', lighten(hue.woodLight, 0.1), 3) +
    pen.inked(oval(0, -20, 4.5), hue.gold, FINE);
  const pole = view.card(30, 4, 36);
  // The far wheel comes before the cart and the near one after everything else, at -21, one unit
  // in front of the side of the box at -20. Pole and parcels start at 36, the top of the box.
  return (
    view.card(0, 0).flat(oval(4, 4, 56, 17), '#2c1c38', 0.25) +
    wheel(view.front(0, 20, 0)) +
    box(view, -46, 42, -20, 20, 22, 36, hue.woodLight) +
    pole.cord('M0 0L0 -128', hue.wood, 5.5, 2.75) +
    flag(pole.at(2, -124), 46, 62, sign, { colour: hue.cinnabar }) +
    pole.inked(oval(0, -131, 5.5), hue.gold, FINE) +
    parcels(view, -4, 2, 36, 4) +
    wheel(view.front(0, -21, 0))
  );
}

/** The bronze crow that turns its head when the wind comes. */
export function bronzeCrow(pen: Pen, scale = 1): string {
  pen = pen.at(0, 0, scale);
  const bronze = '#a9793a';
  // The post runs up to -14, the lower edge of the body, and is painted first. The tail also comes
  // before the body, which covers the place where it joins.
  return (
    pen.cord('M0 4L0 -14', darken(bronze, 0.2), 5, 2.5) +
    pen.inked('M16 -26L38 -20L34 -30L16 -36Z', darken(bronze, 0.18), PART) +
    pen.solid('M-22 -36Q-20 -54 -8 -54Q6 -52 12 -42L26 -30Q18 -14 0 -14Q-14 -16 -16 -32Z', bronze) +
    pen.inked('M-4 -34Q8 -36 18 -26Q8 -20 0 -24Z', darken(bronze, 0.22), FINE) +
    pen.inked('M-20 -46L-36 -40L-20 -38Z', '#5f4a34', FINE) +
    pen.flat(oval(-12, -45, 2.4), hue.ink) +
    pen.line('M-14 -30Q-12 -20 -4 -18', '#7fc0a0', 3)
  );
}

/** A row of lanterns on a string between two points of one wall. */
export const lanternRow = (pen: Pen, from: number, to: number, y: number, colours: string[], k = 0.6): string =>
  colours.map((paint, i) => lantern(pen.at(from + ((to - from) * i) / (colours.length - 1), y), k, paint)).join('');
