/** The foes, by the key that their pictures carry. Those built like people are data, as heroes are. */
import { INK } from '../palette';
import { circle, each, ellipse, inked, tenth } from '../svg';
import { ape, boar, tiger, toad } from './beasts';
import { edged, flat, hue, lighten, line, place, type Spot, shade, solid, tube } from './brush';
import { brolly, camel, crab, goose, hedgehog, rat, saltFish, shadowPuppet, snowman } from './creatures';
import {
  creases,
  crow,
  feltHat,
  goggles,
  longFinger,
  longScarf,
  paperFan,
  paperHat,
  potHelmet,
  quietTray,
  sandMound,
  standingPole,
  stitchedFace,
  strawTuft,
  wolfHead,
  wolfTail,
} from './disguises';
import { type Figure, type Person, person } from './figure';

/**
 * The pieces are joined from back to front, and in SVG later ones paint over earlier ones: the
 * ring of curls first, then the skull over their inner halves, then eyes, nose, mouth and teeth.
 * Eyes and mouth belong to this one drawing, so they move with the head and `moods` has no hold on
 * them. Reordering the sum would let the curls cover the brow or the mouth cover its own teeth.
 */
const stoneHead = () => {
  // The lighter tone fills the skull, and the curls, nose and teeth are lightened from it. The
  // darker one serves for every carved line and for the brows. The row `stone` repeats the lighter
  // tone as skin and sole, so change them together or the head will no longer match the body.
  const c = '#9aa39c',
    d = '#717b76';
  // The spiral starts at the left, half a radius from the centre, and runs clockwise over the top
  // through three quarters of a circle. With r = 21 it goes from x - 10.5, level with the centre,
  // round to 10.5 below it. All offsets are shares of r, so a curl can change size without
  // redrawing.
  const curl = (x: number, y: number, r = 17) =>
    solid(circle(x, y, r), lighten(c, 0.12), {
      depth: 4,
      inner: line(`M${x - r * 0.5} ${y}a${r * 0.5} ${r * 0.5} 0 1 1 ${r * 0.5} ${r * 0.5}`, d, 4),
    });
  // The curls are listed from the left cheek over the crown to the right, so each overlaps the one
  // before it. The two eyes share one drawing: the factor m is 1 for the left and -1 for the
  // right, which mirrors it. They stand at -24 and 44, with their middle at 10 and not 0, because
  // the face is turned to the right.
  return (
    each(
      [
        [-84, 26],
        [-96, -6],
        [-94, -40],
        [-78, -72],
        [-52, -96],
        [-20, -110],
        [14, -114],
        [48, -106],
        [76, -86],
        [94, -56],
        [100, -22],
        [92, 12],
      ],
      ([x = 0, y = 0]) => curl(x, y, 21),
    ) +
    solid('M-74 -8C-76 -62 -36 -86 10 -86C58 -86 88 -60 86 -8L80 38Q74 62 46 64H-30Q-62 60 -68 38Z', c, {
      depth: 9,
      inner: flat('M-60 -60Q-40 -80 -20 -78L-34 -60Z', hue.moss, 0.75) + line('M66 -74L54 -52L64 -40L56 -28', d, 4),
    }) +
    each(
      [
        [-24, 1],
        [44, -1],
      ],
      ([x, m]) =>
        place(
          x,
          -22,
          0,
          inked('M-22 -14Q0 -20 20 -2Q10 16 -8 14Q-22 10 -22 -14Z', '#2d3733', 5) +
            flat(ellipse(0, -1, 9, 9), '#8ff0cf') +
            flat(ellipse(-1, -2, 4, 4), '#fff') +
            line('M-26 -26Q0 -34 24 -8', d, 12),
          [m, 1],
        ),
    ) +
    solid('M-10 4Q12 -8 34 4Q36 18 12 20Q-12 18 -10 4Z', lighten(c, 0.1), { depth: 4 }) +
    inked('M-44 30Q12 20 66 30L60 56Q12 62 -38 56Z', '#2d3733', 5) +
    edged('M-38 32L-30 50L-20 30ZM-14 29L-6 44L2 28ZM20 28L28 44L36 29ZM42 30L52 50L60 32Z', lighten(c, 0.5), 2.6)
  );
};

/**
 * One row for each foe with a human build; the key becomes the foe's key below. Limb angles are
 * absolute to the body, and `bend` subtracts the parent's angle: for `grunt`, armB -86 and foreB
 * -150 give the forearm a turn of -64 about the elbow, so changing an upper arm alone leaves the
 * forearm pointing the same way. An angle that is still missing when it reaches `bend` falls back
 * to `stand` or the defaults there. Extra parts carry a z because `draw` sorts all layers by it,
 * and their place in the list decides only ties.
 */
const people: Record<string, Person> = {
  grunt: {
    build: 'slim',
    school: 'external',
    cut: 'beggar',
    hair: 'short',
    hairColour: 'brown',
    hat: 'bandana',
    hatColour: '#4e6b3a',
    face: {
      eyes: ['wide', 'bright'],
      brows: 'worry',
      mouth: 'grit',
      jaw: 'gaunt',
      beard: 'stubble',
      marks: ['plaster'],
      nose: 'big',
      skin: 'tan',
    },
    robe: {
      cloth: '#7b7350',
      trim: '#c9a35c',
      sash: hue.moss,
      pants: '#4a3f38',
      sleeve: 'short',
      skirt: 'rags',
      over: 'strap',
    },
    holds: [['club', 1.25]],
    pose: {
      armB: -86,
      foreB: -150,
      weapon: 26,
      armF: 50,
      foreF: -30,
      legB: -22,
      shinB: 8,
      legF: 22,
      shinF: 26,
      torso: 6,
      head: -4,
    },
  },
  chief: {
    build: 'giant',
    school: 'external',
    cut: 'smith',
    hair: 'none',
    face: {
      eyes: 'sharp',
      brows: 'thick',
      mouth: 'grin',
      beard: 'wild',
      jaw: 'square',
      skin: 'ruddy',
      marks: ['scar'],
    },
    hairColour: 'black',
    robe: {
      cloth: '#8f2c27',
      trim: hue.gold,
      sash: hue.cinnabar,
      over: 'strap',
      over2: 'fur',
      fur: '#e39a45',
      collar: 'bare',
      belt: 'buckle',
      skirt: 'fur',
      hem: 0.36,
      flare: 8,
      pants: '#463c3a',
    },
    holds: [['axe', 1.35]],
    pose: { armB: -30, foreB: -96, weapon: 14, armF: 36, foreF: -36, legB: -12, legF: 12 },
    own: {
      // The ears come first so that the hood covers their lower edge; the teeth and eyes come last
      // and lie on top of it. An ear given at y -58 is drawn with its centre at -136, as 78 is
      // taken off, and its inner circle sits two units lower. The fill repeats this row's `fur`,
      // so a new colour belongs in both places. The bars on the brow form the character for king.
      // Shift and scale apply to the whole piece, so the paths inside can be edited in their own
      // units.
      hat: () =>
        place(
          0,
          98,
          0,
          each(
            [
              [-54, -58],
              [66, -60],
            ],
            ([x, y]) =>
              solid(circle(x, y - 78, 20), '#e39a45', { depth: 4, inner: flat(circle(x, y - 76, 10), '#7a4a3a') }),
          ) +
            solid(
              'M-80 -46C-96 -140 -50 -166 6 -166C66 -166 102 -138 86 -50L72 -66Q66 -96 44 -98L36 -84L26 -100H-8L-18 -84L-28 -98Q-50 -94 -56 -60Z',
              '#e39a45',
              {
                depth: 8,
                inner:
                  flat('M-86 -112L-52 -104L-88 -92ZM96 -112L62 -104L96 -92Z', '#3b2a26') +
                  line('M-10 -154H24M-7 -142H21M-10 -130H24M7 -155V-130', '#3b2a26', 6),
              },
            ) +
            edged('M-26 -98L-18 -82L-10 -100ZM28 -100L36 -82L44 -98Z', '#fff', 4) +
            flat(circle(-32, -116, 5), INK) +
            flat(circle(46, -116, 5), INK),
          0.92,
        ),
    },
  },
  mask: {
    build: 'slim',
    school: 'poison',
    cut: 'assassin',
    hair: ['swept', 'tail', 'knot'],
    mask: 'fox',
    face: {},
    robe: {
      cloth: '#3f3a4c',
      trim: hue.cinnabar,
      sash: hue.cinnabar,
      scarf: hue.cinnabar,
      pants: '#35303f',
      behind: ['scarf', 'sword'],
    },
    holds: [
      ['knife', 1.35],
      ['knife', 1.35],
    ],
    pose: {
      armB: -100,
      foreB: -60,
      weapon: 104,
      armF: 20,
      foreF: -100,
      prop: -62,
      legB: -56,
      shinB: 6,
      legF: 50,
      shinF: 72,
      hip: [0, 24],
      torso: 14,
      head: -12,
      hairBack: 14,
    },
  },
  stone: {
    build: 'giant',
    dims: { leg: 70, head: 0.9 },
    school: 'internal',
    cut: 'general',
    hair: 'none',
    hands: ['fist', 'fist'],
    face: { skin: '#9aa39c' },
    robe: {
      cloth: '#838d87',
      trim: '#6b7570',
      plate: '#a9b2ab',
      accent: '#5fa08d',
      sash: '#5fa08d',
      behind: 'none',
      pants: '#7b857f',
      boot: '#6b7570',
      sole: '#9aa39c',
    },
    holds: [['melon', 1.5]],
    pose: { armB: -40, foreB: -100, weapon: 16, armF: 40, foreF: -20, legB: -10, legF: 10 },
    middle: [8, -14],
    own: { head: () => stoneHead(), face: '' },
  },
  snake: {
    build: 'lady',
    dims: { leg: 126 },
    school: 'poison',
    cut: 'dancer',
    hair: ['part', 'wave', 'none'],
    hairColour: 'teal',
    hat: 'phoenix',
    hatStyle: { gem: hue.plum },
    face: {
      eyes: 'phoenix',
      lady: true,
      paint: '#5fa05a',
      brows: 'thin',
      mouth: 'fang',
      jaw: 'fine',
      skin: '#cfe0bd',
      iris: '#d9a441',
      blush: '#9fbf6a',
      marks: ['drop'],
      markColour: '#6a4a7b',
    },
    robe: { cloth: '#6a4a7b', trim: hue.gold, sash: hue.plum, sleeve: 'wide', tail: 'none', accent: hue.gold },
    hands: ['open', 'open'],
    flip: [1, -1],
    pose: { armB: -90, foreB: -130, armF: 100, foreF: 130, torso: -4, head: 6, hairBack: 4 },
    own: {
      shinB: '',
      shinF: '',
      legB: '',
      legF: '',
      // One winding body stands in for legs and robe. A single width function drives the outline,
      // the belly stripe and every scale mark, so the marks stay inside the body when the curve or
      // the width is changed.
      skirt: () => {
        // The points run from the hip, down to the left, along the bottom to the right and back up
        // to the curled tip. Their order matters: the width shrinks towards the end of the list,
        // so reversing it would put the thin tip at the waist.
        const c = '#6f9a55',
          b = '#e8dc9a',
          pts: Spot[] = [
            [4, -12],
            [6, 12],
            [-14, 36],
            [-50, 48],
            [-74, 74],
            [-66, 106],
            [-28, 121],
            [40, 120],
            [100, 104],
            [124, 62],
            [104, 28],
            [74, 36],
            [80, 60],
          ];
        // Measured from the middle line to the edge, with t running from 0 at the hip to 1 at the
        // tip. The first half stays at 28, then it tapers evenly: 16.5 at t = 0.75 and 5 at the
        // end. Both branches give 28 at t = 0.5, so there is no step in the outline. The belly
        // follows at 0.36 of it.
        const w = (t: number) => (t < 0.5 ? 28 : 28 - (t - 0.5) * 46),
          g = tube(pts, w),
          belly = tube(pts, (t: number) => w(t) * 0.36);
        // Two path strings collect the marks, since scales and belly bars are drawn in different
        // colours and on different sides of the belly stripe in the stacking.
        let bars = '',
          sc = '';
        // Runs over 25 inner places, from t = 1/26 to 25/26, and leaves out both ends, where a
        // mark would fall on the rim of the body.
        for (let i = 1; i < 26; i++) {
          // The first pair is a point on the middle line, the second the direction across the body
          // there. Multiplied by h, it leads from the middle to the edge.
          const t = i / 26,
            [x, y, nx, ny] = g.at(t),
            h = w(t);
          // Two strokes for each place, one on either side, from the edge halfway to the middle.
          // Where h is 28 they run from 28 in to 14, which stays clear of the belly, whose edge
          // lies at about 10.
          sc += `M${tenth(x + nx * h)} ${tenth(y + ny * h)}L${tenth(x + nx * h * 0.5)} ${tenth(y + ny * h * 0.5)}M${tenth(x - nx * h)} ${tenth(y - ny * h)}L${tenth(x - nx * h * 0.5)} ${tenth(y - ny * h * 0.5)}`;
          // One bar across the belly. Its 0.34 is kept just under the belly's 0.36: at h = 28 the
          // bar ends at 9.5 and the stripe at 10.1, so bars do not stick out over the green.
          bars += `M${tenth(x + nx * h * 0.34)} ${tenth(y + ny * h * 0.34)}L${tenth(x - nx * h * 0.34)} ${tenth(y - ny * h * 0.34)}`;
        }
        // The belly has to come before its bars, or it would paint over them. The scales may go
        // first because they end outside the stripe.
        return solid(g.path, c, {
          depth: 8,
          inner: line(sc, shade(c, 0.3), 6) + flat(belly.path, b) + line(bars, shade(b, 0.35), 3),
        });
      },
    },
  },
  corpse: {
    build: 'slim',
    school: 'poison',
    cut: 'official',
    hair: 'plain',
    hat: 'cap',
    hatColour: '#2f3a4c',
    hatStyle: { band: '#b3392f', gem: hue.cinnabar },
    face: { skin: '#b9cbb0', eyes: 'wide', brows: 'angry', mouth: 'fang', jaw: 'gaunt', blush: '#7fa07f' },
    robe: { cloth: '#2f4a63', trim: '#b3392f', sash: hue.plum, badgeColour: '#6a4a7b', sleeve: 'wide' },
    hands: ['open', 'open'],
    pose: { armB: -86, foreB: -88, armF: -78, foreF: -84, root: [0, -26, 0], legB: 0, legF: 0, torso: 2, hat: 0 },
    extra: [
      {
        name: 'talisman',
        parent: 'head',
        at: [12, -100],
        z: 66,
        drawing:
          inked('M-16 0H16L18 66Q0 72 -14 64Z', '#f5d469', 4.5) +
          line('M0 10V18M-8 18H9M-6 28Q8 24 4 36Q-8 40 2 50M-4 56H6', hue.cinnabar, 4),
      },
    ],
  },
  /** Best friends with the crows. */
  scarecrow: {
    school: 'external',
    build: 'slim',
    dims: { leg: 110 },
    cut: 'beggar',
    hair: 'none',
    face: { skin: '#dfc38d', ear: false, jaw: 'round' },
    robe: { cloth: '#8d7a9b', trim: '#c9704a', sash: '#5a4f63', pants: '#6b5a44', sleeve: 'plain', collar: 'cross' },
    holds: [['rake', 1]],
    hands: ['none', 'none'],
    overHand: [true],
    pose: { armB: -90, foreB: -90, weapon: 3, armF: 90, foreF: 90, torso: 0, head: 8 },
    own: { face: stitchedFace, hat: potHelmet, legB: '', shinB: '', shinF: '', legF: standingPole },
    extra: [
      { name: 'strawB', parent: 'foreB', at: [0, 34], z: 13, drawing: strawTuft },
      { name: 'strawF', parent: 'foreF', at: [0, 34], z: 49, drawing: strawTuft },
      { name: 'crowB', parent: 'foreB', at: [-12, 2], z: 17, drawing: () => place(0, 0, 90, crow(1)) },
      { name: 'crowF', parent: 'foreF', at: [12, 8], z: 55, drawing: () => place(0, 0, -90, crow(-1)) },
    ],
  },
  /** Buries himself to ambush travellers and then cannot find himself. */
  raider: {
    school: 'external',
    build: 'broad',
    dims: { leg: 22 },
    isBuried: true,
    cut: 'steppe',
    hair: 'none',
    hat: 'turban',
    hatColour: '#e6cf9a',
    mask: 'cloth',
    maskColour: '#c9704a',
    face: { eyes: 'sharp', brows: 'thick', jaw: 'square', skin: 'tan' },
    robe: { cloth: '#c9704a', trim: '#5b2e22', sash: hue.cinnabar, over: 'straps' },
    holds: [['dao', 1.3]],
    pose: { armB: -96, foreB: -140, weapon: 34, armF: 58, foreF: 20, torso: 4, head: -4 },
    own: { legB: '', legF: '', shinB: '', shinF: '', skirt: '', sash: '' },
    extra: [
      { name: 'goggles', parent: 'head', at: [12, -54], z: 62, drawing: goggles },
      { name: 'mound', parent: 'root', at: [0, 0], z: 70, drawing: sandMound },
    ],
  },
  /** Knocks, waits, apologises for the hour. */
  wolf: {
    school: 'internal',
    build: 'tall',
    cut: 'scholar',
    hair: 'none',
    face: { skin: '#9aa0a8', ear: false },
    robe: {
      cloth: '#55606e',
      trim: hue.bone,
      sash: '#3f4956',
      sleeve: 'plain',
      hem: 0.7,
      leg: 'boots',
      tail: 'none',
      boot: '#7f868f',
    },
    hands: ['fist', 'fist'],
    pose: { armB: -14, foreB: 66, armF: -10, foreF: -74, torso: 7, head: -2, legB: -6, legF: 8 },
    middle: [34, -52],
    own: { head: wolfHead, face: '', behind: wolfTail },
    extra: [
      { name: 'scarf', parent: 'torso', at: [4, -112], z: 59, drawing: longScarf },
      { name: 'felt', parent: 'torso', at: [14, -46], z: 49, drawing: feltHat },
    ],
  },
  /** Calls the hours in a whisper. Afraid of rain, fire and paperclips. */
  watchman: {
    school: 'internal',
    build: 'slim',
    cut: 'official',
    hair: 'none',
    face: { skin: '#fdf8ee', eyes: 'wide', brows: 'worry', mouth: 'small', ear: false, blush: '#e8b8a6', jaw: 'gaunt' },
    robe: {
      cloth: '#fbf6ea',
      trim: '#8a8078',
      sash: '#8a8078',
      accent: '#8a8078',
      over: null,
      sleeve: 'plain',
      pants: '#efe6d4',
      boot: '#e5dac4',
      belt: 'sash',
      pattern: 'cloud',
      patternColour: '#8a8078',
    },
    holds: [['lantern', 1]],
    hands: ['fist', 'none'],
    pose: { armB: -50, foreB: -98, weapon: 0, armF: 62, foreF: 104, head: 3 },
    own: { hat: paperHat, foreF: paperFan },
    extra: [{ name: 'creases', parent: 'torso', at: [0, 0], z: 41, drawing: creases }],
  },
  /** Asks you to lower your voice, then your sword. */
  usher: {
    school: 'poison',
    build: 'tall',
    cut: 'scholar',
    hair: 'plain',
    hairColour: '#5c5860',
    dims: { leg: 122 },
    face: { skin: '#f4f0ea', eyes: 'shut', brows: 'dot', mouth: 'small', jaw: 'gaunt', blush: false, nose: false },
    robe: {
      cloth: '#8f8f98',
      trim: '#55555f',
      sash: '#6a4a7b',
      sleeve: 'wide',
      hem: 0.98,
      flare: 2,
      leg: 'slipper',
      boot: '#6f6a72',
      pattern: null,
    },
    hands: ['fist', 'fist'],
    flip: [1, 1],
    pose: { armB: -52, foreB: -84, armF: -40, foreF: -150, head: 2 },
    extra: [
      { name: 'finger', parent: 'foreF', at: [0, 58], z: 67, drawing: longFinger },
      { name: 'tray', parent: 'foreB', at: [0, 56], z: 17, drawing: quietTray },
    ],
  },
};

/**
 * Holds functions, not finished figures: nothing is built while loading, and each call for a human
 * foe runs `person` again on its row. The rows are spread in last, so a row named like one of the
 * animals above would replace it without any warning. The keys are plain strings to the compiler,
 * so a misspelt one is not caught and finds undefined. To add a human foe, a new row in `people`
 * is enough.
 */
export const foes: Record<string, () => Figure> = {
  boar,
  tiger,
  toad,
  ape,
  goose,
  brolly,
  rat,
  crab,
  fish: saltFish,
  camel,
  hedgehog,
  puppet: shadowPuppet,
  snowman,
  ...Object.fromEntries(Object.entries(people).map(([key, who]) => [key, () => person(who)])),
};
