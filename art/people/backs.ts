/**
 * What people wear and carry behind the body, drawn round the point between the shoulders. Loads that only one hero has
 * are in `burdens.ts`.
 */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect } from '../svg';
import { cord, edged, flat, hue, ink, lighten, line, outline, pointed, shade, solid } from './brush';
import type { Garment } from './builds';
import { burdens } from './burdens';

/**
 * The loads are spread first, so an entry below with the same name would replace one. Each entry
 * turns a body and an outfit into SVG text, and what stands earlier in that text is covered by
 * what follows.
 */
export const backs = {
  ...burdens,
  none: () => '',
  // The cloth is blown to the left: with a shoulder of 40 the hem runs from -92 to 62.
  cape: ({ torso, leg, shoulder }, { capeColour, sash }) => {
    const colour = capeColour ?? sash;
    // The hem hangs on torso and leg together, so a longer figure gets a longer cape: 100 and 60
    // give 138. The sides bend at 0.4 of this, which keeps their curve in proportion.
    const low = torso + leg - 22;
    const [left, right] = [-shoulder * 0.7, shoulder * 0.7];
    const cloth =
      `M${left} -4Q${-shoulder - 34} ${low * 0.4} ${-shoulder - 52} ${low - 6}` +
      `Q${-shoulder - 30} ${low + 10} ${left} ${low - 4}Q0 ${low + 14} ${shoulder * 0.8} ${low - 2}` +
      `Q${shoulder + 12} ${low + 4} ${shoulder + 22} ${low - 14}Q${shoulder + 18} ${low * 0.4} ${right} -4Z`;
    const folds =
      `M${-shoulder * 0.9} 10Q${-shoulder - 16} ${low * 0.5} ${-shoulder - 22} ${low}` +
      `M${shoulder} 20Q${shoulder + 8} ${low * 0.5} ${shoulder + 6} ${low}`;
    return solid(cloth, colour, { depth: 9, inner: line(folds, shade(colour, 0.42), 3.6) });
  },
  /** The ends of a scarf in the wind. */
  scarf: (_, { scarf, sash }) => {
    // Fixed numbers, without a measure of the body: the scarf starts at the neck and streams 150
    // to the left on every figure.
    const cloth = 'M-10 -6Q-60 -30 -104 4Q-124 20 -150 6Q-140 36 -112 38Q-128 50 -148 46Q-124 72 -92 46Q-50 12 0 18Z';
    const colour = scarf ?? sash;
    return solid(cloth, colour, { depth: 6, inner: line('M-20 4Q-66 -4 -112 38', shade(colour, 0.42), 3.4) });
  },
  /** The flags of a general. */
  flags: (_, { flags, flagColour, sash, accent }) => {
    // `turn` leans the pole and also moves its foot by 0.3 of itself, so -54 stands at -16.2 and
    // the poles fan out from nearly one place. `side` 1 lets the cloth point left of its pole, -1
    // right.
    const flag = ([turn, side]: readonly [turn: number, side: number]) => {
      const edge = line(`M0 -201L${-side * 61} -166L0 -131`, accent, 13);
      const cloth = solid(`M0 -202L${-side * 62} -166L0 -130Z`, flagColour ?? sash, {
        depth: 4,
        inner: edge + flat(circle(-side * 18, -166, 8), hue.snow),
      });
      // Pole first, then cloth, then the gold tip: the tip starts at -204 and so hides the end of
      // the pole at -206.
      const pole = cord('M0 0V-206', hue.wood, 3, 2.5);
      return at(turn * 0.3, 10, 1, pole + cloth + inked('M-6 -204L0 -224L6 -204Z', hue.gold, 4), turn);
    };
    // Without `as const` these would be plain lists of numbers, which `flag` does not accept as
    // pairs. An empty list in the outfit is kept and draws no flag; the three stand in when
    // `flags` is left out.
    const three = [
      [-54, 1],
      [-27, 1],
      [50, -1],
    ] as const;
    return each(flags ?? three, flag);
  },
  /** A basket of herbs. */
  basket: ({ shoulder }) => {
    // Leaves and fruits are painted before the basket. A leaf ends at y -32, below the rim at
    // about -42, so the basket hides its foot and it seems to stick inside.
    const leaf = (x: number, turn: number, colour: string) =>
      at(x, -40, 1, edged('M0 8Q-20 -24 0 -56Q20 -24 0 8Z', colour, 5) + line('M0 4V-38', shade(colour, 0.4), 3), turn);
    const weave = 'M-50 -20Q0 -10 50 -20M-50 6Q0 16 50 6M-50 32Q0 42 50 32M-18 -50L-14 70M0 -50V70M18 -50L14 70';
    return at(
      -shoulder - 4,
      2,
      1,
      leaf(-26, -26, hue.moss) +
        leaf(-8, -4, lighten(hue.moss, 0.25)) +
        leaf(12, 16, hue.moss) +
        leaf(26, 34, lighten(hue.moss, 0.12)) +
        inked(circle(-14, -52, 9), hue.cinnabar, 4.5) +
        inked(circle(6, -58, 7), hue.gold, 4.5) +
        solid('M-38 -42Q0 -54 38 -42L30 58Q0 70 -30 58Z', hue.bamboo, {
          depth: 7,
          inner: line(weave, shade(hue.bamboo, 0.5), 3.4),
        }) +
        cord('M-39 -40Q0 -28 39 -40', hue.wood, 4, 2.5),
      -8,
    );
  },
  gourd: ({ shoulder }, { sash }) => {
    const gourd =
      'M0 -92Q26 -90 26 -62Q24 -48 34 -38Q58 -16 50 16Q38 48 0 48Q-38 48 -50 16Q-58 -16 -34 -38Q-24 -48 -26 -62Q-26 -90 0 -92Z';
    const string = cord('M-36 -38Q0 -22 36 -38', sash, 9, 3.5);
    // The gleam lies on the left of the belly, where the light comes from.
    const gleam = line('M-34 4Q-38 -14 -24 -26', '#fff', 8, 0.45);
    return at(
      -shoulder - 20,
      -8,
      1.2,
      solid(gourd, '#c98a3f', { depth: 9, inner: string + gleam }) + inked(rect(-9, -108, 18, 20, 5), hue.cinnabar, 5),
      -24,
    );
  },
  // Takes nothing from body or outfit, so it has the same size and colours on everyone.
  zither: () =>
    at(
      4,
      -6,
      1.3,
      solid('M-18 -132Q0 -142 18 -132L20 104Q0 114 -20 104Z', '#6b3a2a', {
        depth: 5,
        inner: line('M-9 -140V120M-3 -140V120M3 -140V120M9 -140V120', '#e8d9b8', 2),
      }) +
        inked(rect(-22, -116, 44, 9, 4), hue.gold, 4) +
        inked(rect(-22, 82, 44, 9, 4), hue.gold, 4),
      54,
    ),
  quiver: ({ shoulder }, { accent }) => {
    // The shafts reach down to -40 and the quiver, painted after them, begins at -44. If it were
    // moved lower, the cut ends would show.
    const arrow = (x: number, feather: string) =>
      ink(`M${x} -40V-74`, 5) + pointed(`M${x} -82L${x - 7} -70V-54L${x} -62L${x + 7} -54V-70Z`, feather, 4);
    return at(
      -shoulder - 12,
      0,
      1,
      arrow(-10, hue.snow) +
        arrow(0, hue.cinnabar) +
        arrow(10, hue.snow) +
        solid('M-18 -44H18L14 50Q0 56 -14 50Z', hue.leather, {
          depth: 5,
          inner: line('M-30 -26H30M-30 26H30', accent, 6),
        }),
      -26,
    );
  },
  // The sheath begins at -46, just where the guard ends (-56 and 10 high), so the blade stays
  // hidden. Move both together.
  sword: (_, { accent, sash }) =>
    at(
      -4,
      10,
      1,
      inked(rect(-6, -96, 12, 44, 5), hue.lacquer, 4.5) +
        inked(rect(-20, -56, 40, 10, 5), accent, 4.5) +
        solid('M-9 -46H9L8 100Q0 108 -8 100Z', sash, { depth: 4, inner: line('M-20 -28H20M-20 84H20', accent, 6) }) +
        line('M0 -96Q-16 -108 -14 -84', sash, 5),
      -38,
    ),
  /** A stiff collar like the rays of a sun. */
  collar: ({ shoulder: wide }, { collarColour, trim, accent }) => {
    // The minus stands in front of the sum as text, so a shoulder of 40 gives -60 for the first
    // bend. The sum must stay positive, as a second minus would break the path.
    const left =
      `M-20 10C-${wide + 20} 20 -${wide + 62} -30 -${wide + 66} -96Q-${wide + 34} -84 -${wide + 20} -60` +
      `Q-${wide + 14} -92 -${wide + 24} -124Q-30 -90 0 -70`;
    // Has no M of its own: it goes on from 0 -70, where `left` ends, so the two must be joined in
    // this order. It reaches 10 further out than the left half, and the ribs follow with the same
    // difference.
    const right =
      `Q40 -90 ${wide + 34} -124Q${wide + 24} -92 ${wide + 30} -60` +
      `Q${wide + 44} -84 ${wide + 76} -96C${wide + 72} -30 ${wide + 30} 20 20 10Z`;
    const ribs =
      `M-${wide + 56} -84Q-${wide + 40} -20 -20 0M${wide + 66} -84Q${wide + 50} -20 20 0` +
      `M-${wide + 18} -110Q-${wide} -40 -10 -6M${wide + 28} -110Q${wide + 10} -40 10 -6`;
    return solid(left + right, collarColour ?? trim, { depth: 7, inner: line(ribs, accent, 5) });
  },
  // `circle` gives path data, not an element, which is why it can stand in `d` here.
  halo: (_, { accent }) =>
    `<path d="${circle(6, -74, 118)}" fill="${accent}" fill-opacity=".22" stroke="${accent}" stroke-width="7"/>`,
  // The wing colour is renamed because `wing` is the name of the function below.
  moth: (_, { wing: colour = hue.plum, accent }) => {
    // Draws the left wing. The mirrored copy is set at -10 and the plain one at 10, so their roots
    // cross in the middle, while both outer tips at -172 end up 162 away from it.
    const wing = () => {
      const edge = 'M-172 -122C-186 -84 -160 -20 -96 8L-108 -8C-150 -40 -164 -84 -156 -120Z';
      const upperEye =
        inked(ellipse(-104, -60, 22, 26), accent, 4) +
        flat(circle(-104, -60, 11), INK) +
        flat(circle(-108, -65, 4), '#fff');
      const lowerEye = inked(ellipse(-78, 62, 15, 18), accent, 4) + flat(circle(-78, 62, 7), INK);
      const veins = line('M-6 4Q-60 -60 -128 -104M-8 12Q-50 40 -88 94', shade(colour, 0.4), 3.6);
      return solid(
        'M0 0C-30 -96 -120 -150 -172 -122C-186 -84 -160 -20 -96 8C-130 26 -138 76 -104 104C-60 116 -14 76 0 20Z',
        colour,
        { depth: 8, inner: flat(edge, shade(colour, 0.3)) + upperEye + lowerEye + veins },
      );
    };
    return at(-10, 16, [-1, 1], wing()) + at(10, 16, [1, 1], wing());
  },
  /** A dancer's ribbon, which flies round her. */
  ribbon: ({ shoulder: wide }, { ribbonColour, sash }) => {
    const colour = ribbonColour ?? sash;
    const path =
      `M${-wide - 36} 96C${-wide - 96} 40 ${-wide - 80} -70 -60 -130C-20 -196 60 -190 92 -124` +
      `C124 -56 ${wide + 92} 20 ${wide + 44} 92C${wide + 30} 120 ${wide + 60} 140 ${wide + 84} 132`;
    // The same path twice: the second, thin and pale, is pushed up and to the left as a glint and
    // must follow each change of the first.
    return (
      cord(path, colour, 13, 5) +
      `<path d="${path}" fill="none" ${outline(4, lighten(colour, 0.5))} transform="translate(-2 -2)" opacity=".8"/>`
    );
  },
} satisfies Record<string, Garment>;

/**
 * Follows the keys above, including the burdens: `satisfies` checks the entries without losing
 * their names, so a new back needs no second list.
 */
export type BackName = keyof typeof backs;

/** Where those lie that are not right behind the body, at 7. The far arm lies at 12. */
export const depthOfBack: Partial<Record<BackName, number>> = {
  cape: 8,
  collar: 9,
  flags: 5,
  ribbon: 2,
  halo: 1,
  moth: 5,
};
