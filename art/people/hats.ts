/** Hats and ornaments of the head, in its units: the brow is at y -100, the crown at y -136. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect, tenth } from '../svg';
import { cord, flat, hue, ink, lighten, line, mix, shade, solid } from './brush';
import type { Adornment } from './hair';

/** A band round the brow with a stone on it. */
const circlet = (colour: string, gem: string): string =>
  inked('M-74 -106Q0 -150 78 -110L76 -97Q0 -134 -73 -92Z', colour, 4.5) + inked(ellipse(14, -130, 8, 10), gem, 4);

/** Worn together with what the hair does on the crown. */
const ornaments = {
  // An empty string adds no shape to the drawing it is joined to. The name stands among the
  // ornaments, so hidesCrown answers false for it.
  none: () => '',
  // The knot is drawn round 0, 0 and set at 16, -109, so it covers x 6 to 26: right of the middle,
  // as the chin is at x 15. Colour and gem fall back to their defaults when undefined, not when
  // null.
  ribbon: ({ colour = hue.cinnabar, gem = hue.gold }) =>
    inked('M-72 -104Q0 -126 72 -110L73 -92Q0 -108 -74 -86Z', colour, 5) +
    at(16, -109, 1, inked(rect(-10, -9, 20, 18, 5), gem, 4)),
  // The loose ends are joined first. SVG paints in order, so the band then lies over their roots
  // at x -72 and the cloth looks tied behind the head.
  headband: ({ colour = hue.cinnabar }) => {
    const ends = 'M-72 -92Q-108 -96 -124 -70Q-104 -70 -92 -62Q-104 -50 -104 -30Q-82 -48 -70 -78Z';
    return inked(ends, colour, 5) + inked('M-76 -102Q0 -124 74 -106L74 -86Q0 -104 -75 -80Z', colour, 5);
  },
  /** A sweatband, for those who are up before everybody. */
  sweatband: ({ colour = hue.snow }) =>
    inked('M-78 -108Q0 -136 80 -112L79 -86Q0 -110 -77 -82Z', colour, 5) +
    line('M-76 -94Q0 -122 79 -98', hue.cinnabar, 4),
  /** A folded towel. */
  towel: () =>
    solid('M-62 -146Q4 -172 70 -148L66 -120Q4 -142 -58 -118Z', hue.snow, { depth: 5 }) +
    solid('M-58 -166Q4 -190 66 -168L68 -146Q4 -168 -60 -144Z', hue.snow, {
      depth: 5,
      inner: line('M-60 -156Q4 -180 70 -158', hue.jade, 5),
    }),
  /** A pencil behind the ear. */
  pencil: () => {
    // The pencil is built upright in its own units: wood from y -44 to 34, the cut cone up to -60,
    // the lead in the last 6. If the top of the wood moves, the foot of the cone must move with
    // it.
    const wood = inked(rect(-5, -44, 10, 78, 2), '#e6b84a', 4);
    const tip = inked('M-5 -44L0 -60L5 -44Z', hue.bone, 3.5) + flat('M-2 -54L0 -60L2 -54Z', INK);
    // A turn of -68 degrees lays the pencil back, so its point ends on the left, behind a head
    // that looks to the right.
    return at(-70, -62, 1, wood + tip, -68);
  },
  /** A quill behind the ear. */
  quill: () => {
    // The rib goes into the vane as its inner drawing. It ends at y -92, short of the vane's tip
    // at -104.
    const rib = line('M2 30Q4 -30 14 -92', '#b9a994', 3.4);
    return at(
      -64,
      -80,
      1,
      solid('M-3 30C-20 -10 -18 -70 16 -104C26 -60 20 -10 5 30Z', hue.snow, { depth: 4, inner: rib }),
      -34,
    );
  },
  /** A peony as large as a head, and more pins than anybody needs. */
  peony: ({ colour = hue.cinnabar }) => {
    // A petal stands radius above 0, 0, and turning it about that point makes the ring: a count of
    // 8 gives steps of 45 degrees, 6 gives 60. With radius 46 and size 25 the tips reach 46 + 27.5
    // = 73.5 from the centre.
    const petals = (count: number, radius: number, size: number, tone: string) => {
      const petal = () => solid(ellipse(0, -radius, size, size * 1.1), tone, { depth: 4, ink: 4.5 });
      return each([...Array(count).keys()], (index) => at(0, 0, 1, petal(), tenth((index * 360) / count)));
    };
    const pin = inked('M-3 20V-92H3V20Z', hue.gold, 3.5) + inked(circle(0, -96, 8), hue.jade, 4);
    // The rings are joined from the outside in, so the smaller, lighter petals lie on the large
    // ones and the gold heart stays on top.
    const flower =
      petals(8, 46, 25, colour) + petals(6, 25, 20, lighten(colour, 0.16)) + inked(circle(0, 0, 12), hue.gold, 4);
    // The pins fan out from one point at 6, -150. The flower comes last and its petals, reaching
    // 73.5 from -58, hide the spot where the pins meet.
    return each([-64, -34, 58, 78], (turn) => at(6, -150, 1, pin, turn)) + at(-58, -148, 1, flower, -10);
  },
  /** Two feelers that draw back when it is loud. */
  snailHorns: ({ colour = '#c9d3a2', gem = hue.plum }) => {
    // One string serves for both feelers; place and turn make the difference. Colour goes to the
    // stalks and gem to the stone of the circlet, whose metal stays gold.
    const feeler =
      cord('M0 4Q-6 -30 0 -58', colour, 7, 4) + inked(circle(0, -66, 13), '#fff', 4.5) + flat(circle(3, -66, 5.5), INK);
    return at(-22, -140, 1, feeler, -16) + at(40, -140, 1, feeler, 14) + circlet(hue.gold, gem);
  },
} satisfies Record<string, (style: Adornment) => string>;

/** Hats that leave the crown of the hair no room. */
const covers = {
  /** The small crown of a lord, with its pin. */
  crown: ({ colour = hue.gold, gem = hue.jade }) => {
    const pin = inked(rect(-62, -4, 124, 8, 4), lighten(colour, 0.25), 4) + inked(circle(64, 0, 8), gem, 4);
    // The outline is mirrored about x 0, so a point moved on one side needs its twin moved too.
    // The second string carries on the same path from 10, -198.
    const leaves =
      'M-32 -144C-44 -160 -42 -178 -30 -186C-30 -198 -18 -204 -10 -198C-6 -210 6 -210 10 -198' +
      'C18 -204 30 -198 30 -186C42 -178 44 -160 32 -144Q0 -156 -32 -144Z';
    const seams = 'M-30 -186Q-20 -180 -20 -168M30 -186Q20 -180 20 -168M-10 -198V-188M10 -198V-188';
    // The pin must come before the leaves: it runs from x -62 to 62, they are some 85 wide, and so
    // its two ends stick out as if it went through the crown.
    return (
      at(0, -160, 1, pin, -8) +
      solid(leaves, colour, { depth: 5, inner: line(seams, shade(colour, 0.45), 3.4) }) +
      inked(ellipse(0, -170, 8.5, 11), gem, 4) +
      flat(circle(-3, -174, 2.6), '#fff', 0.8)
    );
  },
  horns: ({ colour = '#443c56', gem = hue.cinnabar }) => {
    const grooves = line('M-24 -14Q-14 -22 -4 -18M-27 -32Q-18 -38 -8 -34', lighten(colour, 0.35), 3.6);
    // The tip is at -6, -84. With an x scale of -1 at -46 it lands on x -40, unflipped at 50 it
    // lands on x 44, both at y -216.
    const horn = () =>
      solid('M-15 6C-34 -20 -36 -56 -6 -84C-12 -52 2 -34 17 -4Z', colour, { depth: 5, inner: grooves });
    const band = 'M-72 -112Q-30 -150 4 -156Q40 -152 76 -116L74 -98Q44 -126 18 -128L12 -108L2 -128Q-34 -124 -70 -94Z';
    // The band follows the horns so that it lies over them where they meet, and the stone follows
    // the band.
    return (
      at(-46, -132, [-1, 1], horn()) +
      at(50, -132, [1, 1], horn()) +
      solid(band, hue.gold, { depth: 4 }) +
      inked('M12 -146L21 -132L12 -116L3 -132Z', gem, 4)
    );
  },
  /** The combed feelers of a moth. */
  feelers: ({ colour = hue.gold, gem = hue.plum }) => {
    const comb = 'M2 2C10 -30 28 -54 58 -72M8 -24L-4 -34M20 -42L10 -56M36 -56L32 -72M12 -22L28 -20M26 -42L44 -40';
    const feeler = () =>
      solid('M-6 6C-10 -34 14 -70 62 -78C66 -50 42 -18 8 6Z', colour, {
        depth: 5,
        inner: line(comb, shade(colour, 0.45), 3.6),
      });
    // The feeler leans to the right as drawn, so the left one is flipped: the tip at x 62 lands on
    // -88 there and on 98 at the right. The circlet takes the same colour.
    return at(-26, -140, [-1, 1], feeler()) + at(36, -140, [1, 1], feeler()) + circlet(colour, gem);
  },
  /** The pointed straw hat of the road. */
  douli: ({ colour = hue.straw }) => {
    // The lower edge of the cone, from -130, -78 through 4, -106 to 138, -86, is also the upper
    // edge of the underside. Change the two paths together, or a gap opens under the brim.
    const cone = 'M-130 -78Q-70 -120 -8 -186Q4 -194 16 -186Q74 -122 138 -86Q60 -108 4 -106Q-64 -104 -130 -78Z';
    // The ribs start from one point near the tip, 4, -190, and spread to the brim.
    const ribs = 'M4 -190L-78 -96M4 -190L-34 -102M4 -190L10 -104M4 -190L54 -102M4 -190L98 -92';
    const straw = shade(colour, 0.45);
    const rings = line('M-96 -94Q0 -134 100 -98', straw, 3.2) + line('M-58 -124Q0 -152 62 -126', straw, 3.2);
    const underside = 'M-130 -78Q-64 -104 4 -106Q60 -108 138 -86Q60 -86 4 -90Q-70 -92 -130 -78Z';
    return solid(cone, colour, { depth: 9, inner: line(ribs, straw, 3.2) + rings }) + flat(underside, INK);
  },
  /** A straw hat with a veil that opens in front. */
  veil: ({ colour = hue.snow, hat = '#5b4a66', gem = hue.gold }) => {
    // The two halves leave x -46 to 62 free at the top, which is where the face shows. Colour dyes
    // the veil; the straw has its own colour in hat.
    const left = 'M-104 -96L-46 -98C-58 -50 -60 10 -50 66Q-70 54 -84 68Q-98 56 -112 66C-122 10 -118 -50 -104 -96Z';
    const right = 'M62 -100L112 -98C126 -50 128 10 118 62Q104 52 92 64Q80 52 68 62C76 10 74 -50 62 -100Z';
    const folds = 'M-84 -90C-94 -30 -92 20 -84 66M92 -92C102 -40 100 20 92 62';
    const cone = 'M-122 -82Q-64 -118 -10 -176Q4 -186 16 -176Q70 -122 130 -88Q60 -110 4 -108Q-62 -106 -122 -82Z';
    const ribs = 'M4 -180L-66 -100M4 -180L-16 -106M4 -180L30 -106M4 -180L84 -98';
    // The fills share a group with an opacity, so the hair and shoulders behind can show through.
    // The outlines are inked outside that group, since inside it they would fade as well. The hat
    // comes last and its brim lies over the veil.
    return (
      `<g opacity=".86">${flat(left, colour)}${flat(right, colour)}</g>` +
      ink(left, 4.5) +
      ink(right, 4.5) +
      line(folds, shade(colour, 0.4), 3) +
      solid(cone, hat, { depth: 8, inner: line(ribs, shade(hat, 0.5), 3.2) }) +
      inked(circle(4, -182, 7), gem, 4.5)
    );
  },
  /** The winged cap of an official. */
  official: ({ colour = '#36302f', band = hue.gold, gem = hue.jade }) => {
    // Two closed shapes in one path. Their inner ends, at x -62 and 64, reach under the cap, whose
    // sides are at about -71 and 74 at that height, so the cap has to be joined after them.
    const wings = 'M-62 -128L-142 -140Q-154 -132 -142 -122L-60 -116ZM64 -132L148 -144Q160 -136 148 -126L64 -118Z';
    const cap = 'M-76 -100Q-70 -148 -40 -150Q-38 -196 4 -198Q46 -196 46 -152Q76 -146 78 -104Q0 -128 -76 -100Z';
    const step = line('M-44 -148Q0 -166 48 -150', mix(colour, '#a89b93', 0.4), 4);
    return (
      inked(wings, colour, 5) +
      solid(cap, colour, { inner: step + line('M-28 -176Q-20 -188 -4 -190', '#8b8078', 6, 0.8) }) +
      inked('M-77 -106Q0 -134 79 -110L79 -96Q0 -118 -77 -90Z', band, 5) +
      inked(ellipse(15, -116, 9, 11), gem, 4)
    );
  },
  // The band hides the lower edge of the hat: in the middle that edge is at y -115, and the band
  // covers -118 to -102. The plate is joined last, as it stands higher than the band.
  scholar: ({ colour = hue.indigo, gem = hue.jade }) =>
    solid('M-74 -100L-66 -176Q0 -200 72 -180L76 -104Q0 -128 -74 -100Z', colour, {
      inner: line('M6 -190L4 -118', shade(colour, 0.5), 4),
    }) +
    inked('M-76 -104Q0 -130 78 -108L78 -92Q0 -114 -76 -88Z', lighten(colour, 0.35), 5) +
    inked(rect(6, -126, 20, 18, 5), gem, 4),
  // The two seams meet at 2, -166, under the button of radius 8 at 2, -170. Move the button and
  // the joint comes into view.
  cap: ({ colour = hue.moss, band = hue.bone, gem = hue.cinnabar }) =>
    solid('M-78 -96Q-84 -164 2 -168Q86 -164 80 -102Q0 -124 -78 -96Z', colour, {
      inner: line('M2 -166Q-30 -140 -34 -108M2 -166Q40 -140 42 -112', shade(colour, 0.45), 3.4),
    }) +
    inked('M-80 -104Q0 -132 82 -108L81 -92Q0 -114 -80 -86Z', band, 5) +
    inked(circle(2, -170, 8), gem, 4.5),
  // Plume colours the feather, while band serves twice, for the plate on the brow and for the
  // socket on top.
  helmet: ({ colour = hue.steel, plume = hue.cinnabar, band = hue.gold, gem = hue.cinnabar }) => {
    const feather =
      'M2 -194C-12 -250 -60 -262 -104 -230Q-82 -228 -78 -214Q-104 -212 -112 -186Q-70 -206 -44 -198Q-18 -194 2 -194Z';
    const barbs = line('M-10 -204Q-40 -232 -84 -222M-16 -202Q-60 -216 -94 -200', shade(plume, 0.4), 3.4);
    // The path runs over the top, then back along the brow with a point at 15, -92, and down to y
    // -16 at the left to guard the neck. The face is left open by the outline itself.
    const bowl =
      'M-80 -70Q-92 -168 2 -176Q94 -168 84 -74L66 -80Q64 -104 50 -108L15 -92' +
      'L-26 -108Q-48 -104 -50 -76L-52 -24Q-72 -16 -84 -28Z';
    const seam = line('M-78 -100Q-40 -132 15 -128Q60 -130 84 -108', shade(colour, 0.4), 4);
    const gleam = line('M-60 -122Q-52 -150 -24 -160', '#fff', 8, 0.65);
    // The feather begins at y -194 and the bowl ends at -176. The socket, from -200 or higher down
    // to -172, is joined after both and covers the root and the gap.
    return (
      ink('M4 -196Q0 -232 -34 -236', 7) +
      solid(feather, plume, { inner: barbs }) +
      solid(bowl, colour, { inner: seam + gleam }) +
      inked('M-30 -112L15 -96L54 -112L46 -130L15 -118L-24 -130Z', band, 5) +
      inked('M-9 -172L-7 -200Q2 -212 11 -200L13 -172Q2 -180 -9 -172Z', band, 5) +
      inked(circle(15, -122, 8), gem, 4)
    );
  },
  /** With dots or with folds. */
  bandana: ({ colour = hue.cinnabar, dots }) => {
    // The ends start at x -70, where the cloth and then the round knot at -72, -92 are laid over
    // them.
    const ends = 'M-70 -100Q-104 -108 -118 -84Q-100 -84 -94 -72Q-112 -64 -110 -42Q-88 -58 -66 -84Z';
    const dot = (x: number, y: number) => flat(circle(x, y, 6), hue.snow);
    // Dots and folds are both made on each call, and the cloth takes one of them: folds when dots
    // is false or left out. The dots stay snow white whatever the colour.
    const dotted = dot(-44, -126) + dot(-8, -142) + dot(32, -134) + dot(60, -116) + dot(0, -116);
    const folds = line('M-70 -96Q-30 -126 30 -132M-60 -116Q-30 -140 10 -146', shade(colour, 0.4), 3.5);
    return (
      inked(ends, colour, 5) +
      solid('M-78 -84Q-88 -162 2 -164Q88 -162 82 -92Q0 -116 -78 -84Z', colour, {
        inner: dots ? dotted : folds,
      }) +
      inked(circle(-72, -92, 10), shade(colour, 0.12), 4.5)
    );
  },
  // It is listed in withBrim as well, although its edge is cloth and not a brim.
  hood: ({ colour = '#433a4e' }) => {
    // One outline goes up the back, over the top and down the front, then returns along the
    // opening. That leaves the face free between about x -50 and 66, below y -112.
    const cloth =
      'M-52 60C-96 40 -112 -20 -100 -80C-92 -150 -40 -176 10 -172C70 -168 98 -124 88 -70Q90 -20 66 26' +
      'Q74 -36 66 -74Q50 -112 12 -112Q-36 -110 -50 -74Q-58 -20 -20 30Z';
    const folds = line('M-72 -100Q-84 -40 -58 26M-52 -120Q-74 -80 -68 -30', shade(colour, 0.5), 3.5);
    const gleam = line('M-84 -96Q-76 -138 -44 -154', lighten(colour, 0.3), 8, 0.7);
    return solid(cloth, colour, { inner: folds + gleam });
  },
  // Colour is for the cap and fur for the brim.
  fur: ({ colour = hue.lacquer, fur = hue.bone }) => {
    const brim =
      'M-90 -82L-84 -98L-94 -108L-78 -116L-76 -130L-58 -124L-46 -138L-32 -126L-16 -138L-2 -126L16 -138L28 -126' +
      'L46 -136L56 -124L74 -128L78 -112L94 -106L86 -94L92 -80L72 -84L60 -94L42 -86L22 -96L2 -88L-18 -96L-36 -84' +
      'L-54 -92L-70 -80Z';
    // The jagged brim comes second to cover the straight lower edge of the cap, at y -104 to -100,
    // and the end of the seam at -110.
    return (
      solid('M-76 -100Q-84 -176 2 -182Q90 -176 82 -104Z', colour, {
        inner: line('M2 -180V-110', shade(colour, 0.5), 4),
      }) + solid(brim, fur, { depth: 6 })
    );
  },
  /** A lotus of cloth, as Taoists wear it. */
  lotus: ({ colour = hue.jade }) => {
    // It spans little more than x -40 to 40, yet it stands among the covers, so hidesCrown answers
    // true for it. The gold band hides the flat foot of the leaves at y -146.
    const leaves =
      'M-30 -146Q-52 -176 -40 -196Q-24 -190 -18 -180Q-16 -204 0 -214Q16 -204 18 -180Q24 -190 40 -196Q52 -176 30 -146Z';
    const edges = 'M-18 -180Q-20 -160 -10 -148M18 -180Q20 -160 10 -148';
    return (
      solid(leaves, colour, { depth: 4, inner: line(edges, shade(colour, 0.45), 3.2) }) +
      inked('M-34 -152Q0 -164 34 -152L32 -140Q0 -150 -32 -140Z', hue.gold, 4.5)
    );
  },
  /** A bride's crown with strings of pearls. */
  phoenix: ({ gem }) => {
    // Feathers with an odd index take the gem, the others cinnabar, so the five alternate. The gem
    // has no default in the parameters because its fallback differs: jade here, cinnabar in the
    // pearls.
    const feather = (turn: number, index: number) =>
      at(
        4,
        -134,
        1,
        inked('M-10 -14Q-16 -50 0 -72Q16 -50 10 -14Z', hue.gold, 4.5) +
          flat('M-4 -26Q-6 -46 0 -58Q6 -46 4 -26Z', index % 2 ? (gem ?? hue.jade) : hue.cinnabar),
        turn,
      );
    // The cosine, in radians, bends the row to follow the band, highest near x 6: a pearl at x 12
    // sits at about y -122, one at x 64 at about -115.
    const pearl = (x: number, index: number) =>
      inked(circle(x, -112 - 10 * Math.cos((x - 6) / 46), 5.5), index % 2 ? hue.snow : (gem ?? hue.cinnabar), 3.5);
    // Three beads on a thread that ends at the lowest one, y -40. The middle bead is picked out by
    // its height, so a change to the list of heights must keep -58.
    const string = (x: number) =>
      line(`M${x} -94V-40`, hue.gold, 4.5) +
      each([-76, -58, -40], (y) => inked(circle(x, y, 5.5), y === -58 ? hue.cinnabar : hue.snow, 3.5));
    return (
      each([-56, -28, 0, 28, 56], feather) +
      inked('M-74 -106Q0 -152 78 -110L76 -94Q0 -128 -74 -90Z', hue.gold, 5) +
      each([-50, -20, 12, 42, 64], pearl) +
      each([-76, 80], string)
    );
  },
  /** Five leaves on a red band. */
  monkcrown: ({ colour = hue.gold }) => {
    // The angle steers place, height and tilt at once. For 0 the leaf stands upright at 4, -134;
    // for -64 it stands at about x -62.6, y -120.6, tilted by 21.8 degrees to the left.
    const leaf = (angle: number, index: number) =>
      at(
        4 + angle * 1.04,
        -108 - 26 * Math.cos(angle / 60),
        1,
        inked('M-17 16Q-22 -14 0 -38Q22 -14 17 16Z', colour, 4.5) +
          flat('M-7 8Q-9 -8 0 -20Q9 -8 7 8Z', index % 2 ? hue.cinnabar : hue.jade),
        tenth(angle * 0.34),
      );
    return each([-64, -34, 0, 34, 64], leaf) + inked('M-74 -98Q0 -128 78 -102L76 -86Q0 -110 -74 -82Z', hue.cinnabar, 5);
  },
  turban: ({ colour = hue.snow, gem = hue.cinnabar }) => {
    // A single shape; the windings are lines drawn inside it, so they need no order among
    // themselves.
    const cloth = 'M-82 -84Q-104 -140 -48 -162Q0 -190 52 -164Q104 -144 84 -88Q40 -112 0 -106Q-50 -106 -82 -84Z';
    const turns = 'M-80 -112Q-20 -160 60 -160M-78 -92Q0 -150 86 -132M-40 -104Q30 -128 86 -104';
    return (
      solid(cloth, colour, { inner: line(turns, shade(colour, 0.5), 3.6) }) + inked(ellipse(16, -118, 10, 12), gem, 4.5)
    );
  },
  /** A lotus leaf, for want of an umbrella. */
  leaf: () => {
    // The veins and the stem start from the same point, 10, -168, just below the top of the leaf.
    // The hat takes no style, so a colour or gem has no effect on it.
    const veins = 'M10 -168Q0 -130 -18 -106M10 -168Q30 -130 40 -106M10 -168Q-40 -140 -62 -106M10 -168Q66 -150 84 -118';
    return (
      solid('M-96 -92Q-70 -170 10 -170Q80 -168 104 -108Q60 -122 40 -104Q10 -122 -20 -102Q-60 -116 -96 -92Z', hue.moss, {
        inner: line(veins, shade(hue.moss, 0.5), 3.4),
      }) + ink('M10 -168Q16 -188 34 -190', 7)
    );
  },
  /** A nightcap whose tail hangs to the shoulder. */
  nightcap: ({ colour = hue.indigo }) => {
    const tail = 'M-60 -150C-120 -190 -160 -130 -150 -64C-148 -30 -136 -10 -122 -8C-116 -50 -110 -90 -56 -108Z';
    // The tail and its tassel come before the cap, whose side is at about x -79 and so covers the
    // root of the tail at -60. The white stripes begin above the cap, at y -190, to reach its
    // edge.
    return (
      solid(tail, colour, {
        depth: 7,
        inner: line('M-156 -96L-108 -84M-154 -56L-110 -46M-130 -140L-94 -112', hue.snow, 11),
      }) +
      inked(circle(-126, 6, 16), hue.snow, 4.5) +
      solid('M-78 -92Q-92 -178 -10 -180Q84 -176 82 -98Q0 -122 -78 -92Z', colour, {
        depth: 8,
        inner: line('M-40 -190L-52 -90M4 -190L2 -100M46 -190L56 -100', hue.snow, 11),
      }) +
      inked('M-82 -100Q0 -134 84 -106L84 -84Q0 -110 -82 -78Z', hue.snow, 5)
    );
  },
  /** A leather cap with the horns of an ox. */
  oxCap: ({ colour = hue.leather, band = hue.wood }) => {
    // Drawn for the left side and flipped for the right: the tip at -56, -50 lands on x -118 and x
    // 126. The cap is joined later and covers the roots.
    const horn = () => solid('M6 16C-30 14 -58 -8 -56 -50C-44 -26 -22 -18 12 -14Z', hue.bone, { depth: 4 });
    return (
      at(-62, -138, [1, 1], horn()) +
      at(70, -138, [-1, 1], horn()) +
      solid('M-78 -92Q-88 -164 4 -166Q92 -164 84 -96Q0 -122 -78 -92Z', colour, {
        depth: 8,
        inner: line('M4 -170V-100M-70 -128Q0 -156 76 -132', shade(colour, 0.45), 4),
      }) +
      inked('M-80 -98Q0 -128 86 -102L85 -86Q0 -110 -80 -80Z', band, 5)
    );
  },
  /** A small round hat with a button. */
  skullcap: ({ colour = '#4a403f', band = hue.gold, gem = hue.cinnabar }) =>
    solid('M-58 -128Q-58 -184 6 -186Q68 -184 68 -130Q4 -152 -58 -128Z', colour, {
      depth: 6,
      inner: line('M4 -186Q-24 -166 -28 -136M8 -186Q36 -166 40 -138', shade(colour, 0.5), 3.4),
    }) +
    inked('M-61 -134Q4 -162 71 -136L70 -120Q4 -144 -60 -118Z', band, 4.5) +
    inked(circle(5, -190, 9), gem, 4.5),
  /** A stage general's crown; its plumes are a layer of their own. */
  stageCrown: ({ gem = hue.cinnabar }) => {
    const crown = 'M-76 -98Q-84 -158 -40 -168L-26 -196L2 -176L32 -198L46 -170Q92 -160 82 -102Q0 -130 -76 -98Z';
    // The balls follow the arch of the crown: those at x -64 and 76 sit at about y -148, the one
    // at -10 at about -159. Gem and snow white take turns, beginning with gem.
    const ball = (x: number, index: number) =>
      inked(circle(x, -142 - 18 * Math.cos((x - 6) / 56), 11), index % 2 ? hue.snow : gem, 4);
    return (
      solid(crown, hue.gold, { depth: 6, inner: line('M-60 -132Q0 -164 68 -136', shade(hue.gold, 0.4), 4) }) +
      each([-64, -38, -10, 22, 52, 76], ball) +
      inked('M-78 -106Q0 -134 84 -110L82 -94Q0 -116 -77 -88Z', hue.cinnabar, 4.5)
    );
  },
  /** A hive whose lodgers pay no rent. */
  beehive: () => {
    const hive = 'M-112 -82Q-120 -150 -74 -200Q-40 -238 4 -238Q48 -236 82 -200Q126 -150 118 -86Q0 -118 -112 -82Z';
    const rings =
      'M-120 -112Q0 -148 124 -116M-112 -142Q0 -180 118 -146M-92 -172Q0 -208 98 -176M-64 -202Q0 -230 70 -206';
    // A bee is drawn round 0, 0 facing right and then placed and turned. The wing goes first so
    // that the body covers its root, and the eye goes last.
    const bee = (x: number, y: number, turn: number) => {
      const stripes = ink('M-4 -12V12M4 -12V12', 4.5);
      const body = solid(ellipse(0, 0, 14, 9.5), '#f2c03f', { depth: 2, ink: 4, inner: stripes });
      return at(x, y, 1, inked(ellipse(-3, -10, 7, 9), '#fff', 3.4) + body + flat(circle(9, -2, 2), INK), turn);
    };
    // The bees follow the hive, as some of them sit on the straw.
    return (
      solid(hive, hue.straw, { depth: 11, inner: line(rings, shade(hue.straw, 0.45), 4.5) }) +
      inked('M6 -112V-136Q6 -156 26 -156Q46 -156 46 -136V-108Q26 -112 6 -112Z', '#5b3a24', 5) +
      bee(-134, -150, -20) +
      bee(-96, -228, 14) +
      bee(76, -236, -24) +
      bee(140, -170, 20) +
      bee(62, -132, -8) +
      bee(-146, -84, 10)
    );
  },
  /** The front half of a festival lion: the face looks out of its mouth. */
  lion: ({ colour = hue.cinnabar }) => lionMane() + lionBrow(colour) + lionJaw(colour),
} satisfies Record<string, (style: Adornment) => string>;

/**
 * This constant has no value until its line has run, unlike the two functions below. The lion
 * reads it when drawn, so drawing one while the module is still loading would throw.
 */
const lionMane = (): string =>
  solid(
    'M-128 -56L-152 -66L-136 -88L-160 -112L-136 -126L-148 -158L-118 -162L-120 -196L-90 -188L-80 -220L-54 -206' +
      'L-34 -234L-14 -214L12 -238L32 -214L58 -230L72 -204L102 -214L108 -186L138 -186L136 -156L164 -146L150 -122' +
      'L172 -102L148 -84L158 -60L130 -56Z',
    hue.gold,
    { depth: 7 },
  );

function lionBrow(colour: string): string {
  // Side moves the pupil and its glint: 1 puts them at x 4 and 0, -1 would put them at -4 and -8.
  // Both eyes get 1, so they look the same way. The lid is last, over the top of the eye.
  const eye = (x: number, side: number) =>
    at(
      x,
      -148,
      1,
      inked(ellipse(0, 0, 27, 30), hue.snow, 5) +
        flat(circle(4 * side, 5, 13), INK) +
        flat(circle(4 * side - 4, 0, 4.5), '#fff') +
        inked('M-30 -4Q-28 -36 0 -36Q28 -36 30 -4Q0 -22 -30 -4Z', hue.jade, 5),
    );
  const teeth =
    'M-84 -78Q8 -110 102 -80L96 -62L78 -76L60 -64L42 -78L24 -66L8 -78L-10 -66L-28 -78L-44 -64L-62 -76L-78 -62Z';
  // The teeth come last so that they hang in front of the brow's lower edge, down to about y -62.
  return (
    solid('M-112 -58C-130 -150 -84 -196 8 -196C100 -196 144 -150 128 -58Q106 -96 8 -98Q-90 -96 -112 -58Z', colour, {
      depth: 9,
      inner: line('M-88 -110Q-60 -98 -40 -106M104 -110Q76 -98 56 -106', hue.gold, 6),
    }) +
    eye(-40, 1) +
    eye(62, 1) +
    solid('M-14 -104Q-20 -128 10 -130Q42 -128 36 -104Q10 -94 -14 -104Z', hue.gold, { depth: 4 }) +
    inked(teeth, hue.snow, 4.5)
  );
}

function lionJaw(colour: string): string {
  // A bow open at the top. Its inner edge dips to y 42, well under a chin at y 8, which leaves the
  // face free.
  const jaw = 'M-114 -64C-130 40 -60 74 8 76C80 74 146 40 130 -64L102 -58C108 14 60 40 8 42C-46 40 -92 14 -86 -58Z';
  const teeth = 'M-58 14L-48 -6L-34 24ZM72 14L64 -6L48 24ZM-18 34L-8 14L4 38ZM34 34L24 14L10 38Z';
  // The two discs at y -62 come last and cover the ends of the bow, where the jaw hangs from the
  // brow.
  return (
    solid(jaw, colour, {
      depth: 6,
      inner: line('M-100 -30C-90 40 -40 58 8 60C58 58 106 40 116 -30', hue.gold, 6),
    }) +
    inked(teeth, hue.snow, 4) +
    solid('M-40 54L-24 92L-8 66L8 100L26 66L42 90L54 52Q8 70 -40 54Z', hue.gold, { depth: 4 }) +
    each([-96, 112], (x) => inked(circle(x, -62, 12), hue.jade, 4.5))
  );
}

/**
 * If a name stood in both tables, the one from covers would win, and hidesCrown would answer true
 * for it.
 */
export const hats = { ...ornaments, ...covers };

/**
 * The tables use satisfies instead of a type annotation, so their exact keys survive and this is a
 * union of names, not just string.
 */
export type HatName = keyof typeof hats;

/**
 * The table a hat stands in is the answer: douli gives true, ribbon gives false. Moving a hat from
 * one table to the other changes it.
 */
export const hidesCrown = (hat: HatName): boolean => hat in covers;

/** Hats whose brim throws a shade on the face. */
export const withBrim: ReadonlySet<HatName> = new Set(['douli', 'leaf', 'hood', 'fur']);
