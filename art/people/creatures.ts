/** Foes that are neither people nor four-legged: each is drawn joint by joint, round the ground under its middle. */
import { INK } from '../palette';
import { circle, each, ellipse, inked, rect, within } from '../svg';
import { beast, creature, eye } from './beasts';
import { cord, edged, flat, hue, ink, lighten, line, place, pointed, type Spot, shade, solid, tube } from './brush';
import type { Figure } from './figure';

/** A round friendly eye with its light. */
const bead = (x: number, y: number, size = 1, lid = ''): string =>
  place(
    x,
    y,
    0,
    flat(ellipse(0, 0, 9, 12), INK) + flat(circle(-3, -4.5, 3.6), '#fff') + flat(circle(3, 4, 1.8), '#fff') + lid,
    size,
  );

/** Rules a bridge; nobody knows who gave it to her. */
export function goose(): Figure {
  // The pair belongs to one drawing: parts go in through add, each naming the joint that it hangs
  // from and its offset from there, and figure comes last to close the drawing and return it.
  const { add, figure } = creature();
  const white = hue.snow;
  const orange = '#e58a3a';
  // Drawn down from the top of the leg, so that the joint is at 0 0. The web reaches down to 58,
  // which from a joint at -56 lands at 2, just about on the ground; a longer leg needs a higher
  // joint. The tone is a parameter so that the far leg can be darker.
  const foot = (tone: string) =>
    cord('M0 0V40', tone, 7, 4) +
    solid('M-12 34Q0 28 12 34L34 50Q36 58 26 56L14 54L6 58L-6 54L-22 56Q-26 50 -12 34Z', tone, { depth: 3 });
  add('legB', 'hip', [28, -56], 8, foot(shade(orange, 0.15)));
  // A bare joint without a drawing of its own. The body, the wing and the head all hang from it,
  // so their offsets count from 56 above the ground.
  add('torso', 'hip', [0, -56], 20);
  add(
    'body',
    'torso',
    [0, 0],
    20,
    solid(
      'M-164 -88C-150 -62 -132 -20 -88 4C-40 26 50 26 88 -14C116 -50 104 -104 50 -116C-10 -128 -60 -100 -100 -84C-126 -76 -150 -82 -164 -88Z',
      white,
      {
        depth: 12,
        inner: line('M-150 -80Q-120 -66 -104 -66M-140 -64Q-118 -52 -100 -52', '#cfc3b4', 4),
      },
    ) +
      cord('M10 -118Q60 -70 30 16', hue.cinnabar, 15) +
      inked('M18 8Q36 -2 54 8L60 34Q36 44 12 34Z', hue.gold, 5) +
      flat(circle(36, 40, 7), INK),
  );
  // The near leg has the plain orange and the number 24, above the body's 20, where the far leg
  // has 8. It also starts two units lower, which makes it look closer.
  add('legF', 'hip', [-34, -54], 24, foot(orange));
  // The wing's root lies round 0 0 and its feathers run left to -124, so a turn about the joint
  // swings the tip and keeps the root on the shoulder.
  add(
    'armF',
    'torso',
    [-6, -92],
    40,
    solid(
      'M12 -8C-30 -30 -92 -22 -124 26C-106 26 -98 34 -92 44C-78 38 -68 44 -60 54C-46 44 -34 48 -24 56C-8 40 20 26 12 -8Z',
      white,
      {
        depth: 8,
        inner: line('M-92 44Q-66 22 -40 16M-60 54Q-38 34 -16 26', '#cfc3b4', 4),
      },
    ),
  );
  // The width shrinks as along grows, from 32 at 0 to 22 at 1, so the neck is thickest where it
  // meets the body.
  const neck = tube(
    [
      [0, 16],
      [26, -40],
      [14, -92],
      [30, -128],
    ],
    (along) => 32 - along * 10,
  );
  // The neck belongs to the head's part, so the two turn as one. The skull is painted after the
  // beak on purpose: it spans -16 to 60 while the beak starts at 40, which hides the beak's root.
  // Eye and brow must come later still.
  add(
    'head',
    'torso',
    [64, -92],
    30,
    solid(neck.path, white, { depth: 7 }) +
      solid('M40 -146L100 -142Q106 -134 98 -130L44 -122Z', orange, { depth: 4 }) +
      inked('M44 -124L92 -118Q96 -110 86 -108L40 -112Z', shade(orange, 0.18), 5) +
      solid(ellipse(22, -138, 38, 34), white, { depth: 6 }) +
      eye(24, -142, { scale: 0.9, iris: hue.jade }) +
      ink('M2 -166L44 -154', 8),
  );
  // The last point is in the head's own coordinates, close to the eye at 24 -142, so it has to
  // follow when the head is redrawn.
  return figure(80, 290, { armF: 0 }, { x: 34, y: -134, size: 0.72 });
}

/** Left behind in an inn, and has taken it personally. */
export function brolly(): Figure {
  const { add, figure } = creature();
  const red = '#b9503c';
  // The single leg, which has to carry the whole figure. The sandal's two blocks end at 114 + 14 =
  // 128, exactly the height of the joint, so they stand on the ground.
  add(
    'legF',
    'hip',
    [0, -128],
    10,
    cord('M0 -10V104', hue.bamboo, 15) +
      solid('M-38 100H40Q46 110 40 116H-38Q-44 110 -38 100Z', hue.wood, { depth: 3 }) +
      inked(rect(-30, 114, 13, 14, 2), hue.wood, 4.5) +
      inked(rect(18, 114, 13, 14, 2), hue.wood, 4.5) +
      line('M-16 100Q0 84 16 100', hue.cinnabar, 6),
  );
  add('torso', 'hip', [0, -128], 20);
  // The ribs come first, so that the canopy covers their upper ends and only the tips show under
  // the ragged hem. They splay outwards: the one for 84 runs from about 67 to about 97. The iris
  // and pupil are held within an ellipse two units smaller than the white, which leaves the eye's
  // outline free.
  add(
    'head',
    'torso',
    [0, 0],
    20,
    each([-84, -52, -18, 18, 52, 84], (x) => cord(`M${x * 0.8} -30L${x * 1.16} 26`, hue.bamboo, 4.5)) +
      cord('M0 -236V-204', hue.bamboo, 9) +
      solid(
        'M0 -214C-40 -190 -104 -90 -112 6L-96 -8L-84 14L-70 -4L-52 18L-44 -2L-18 16L-8 0L14 20L26 -2L48 14L58 -6L78 16L90 -6L112 8C104 -90 40 -190 0 -214Z',
        red,
        {
          depth: 12,
          inner:
            line('M0 -214L-62 10M0 -214L-20 10M0 -214L24 10M0 -214L66 10', shade(red, 0.4), 4) +
            line('M-90 -40Q0 -64 92 -40', hue.bone, 15) +
            place(58, -16, 10, inked(rect(-13, -12, 26, 24, 3), hue.gold, 3.6)) +
            flat('M-78 -66L-62 -92L-54 -66L-62 -54Z', '#5a2a22'),
        },
      ) +
      pointed(ellipse(6, -92, 36, 33), '#fff', 5) +
      within(
        ellipse(6, -92, 34, 31),
        flat(circle(14, -84, 19), '#8a5a3a') + flat(circle(14, -84, 11), INK) + flat(circle(7, -93, 6), '#fff'),
      ) +
      ink('M-34 -112Q0 -140 36 -104', 7) +
      pointed('M34 -58Q46 -40 34 -34Q22 -40 34 -58Z', '#9fd0e6', 3.5) +
      ink('M-4 -40Q10 -50 24 -38', 5),
  );
  // A paper tag on a string rather than a tail. The string is 20 long, and the tag's upper edge
  // lies near 40 - 24 = 16, so the end of the string is tucked behind the tag.
  add(
    'tail',
    'torso',
    [-80, -14],
    30,
    ink('M0 0V20', 4) +
      place(
        0,
        40,
        -8,
        solid('M-20 -14L-8 -24H8L20 -14V26H-20Z', hue.bone, { depth: 4, ink: 4.5 }) +
          flat(circle(0, -13, 3.6), INK) +
          line('M-10 4H10M-10 14H6', hue.cinnabar, 3.4),
      ),
  );
  return figure(56, 330, {}, { x: 6, y: -90, size: 1 });
}

/** Nibbles only the pages with your name. */
export function rat(): Figure {
  const { add, figure } = creature();
  const fur = '#a29a96';
  const skin = '#e2a79b';
  // One string serves both feet, as they don't differ in tone. The sole patch is wider than the
  // foot, -30 to 50 against -20 to 42, so that it colours the bottom from edge to edge.
  const foot = solid('M-18 -20Q0 -30 18 -20L18 4Q42 4 42 16H-20Z', fur, {
    depth: 4,
    inner: flat('M-30 4H50V20H-30Z', skin),
  });
  const tail = 'M8 0C-30 8 -46 -16 -66 -6C-92 8 -70 34 -54 18C-42 4 -78 -22 -104 -2C-120 12 -118 30 -108 38';
  add('legB', 'hip', [30, -16], 8, foot);
  // Unlike the goose's torso, this joint carries the drawing itself: fur first, then the jacket,
  // whose gap at the neck leaves fur showing, then the buttons.
  add(
    'torso',
    'hip',
    [0, -20],
    20,
    solid('M-66 8C-80 -60 -60 -128 4 -130C66 -128 82 -60 66 8Q0 26 -66 8Z', fur, { depth: 9 }) +
      solid(
        'M-64 2C-74 -50 -58 -106 -24 -116L6 -60L34 -118C66 -106 78 -50 64 2Q34 14 8 10L4 -20L0 10Q-34 14 -64 2Z',
        hue.indigo,
        { depth: 7 },
      ) +
      flat(circle(8, -40, 5), hue.gold) +
      flat(circle(9, -18, 5), hue.gold),
  );
  add('tail', 'torso', [-58, 0], 6, cord(tail, skin, 7, 4));
  add('legF', 'hip', [-30, -14], 24, foot);
  // The number 30 sets the book between the body at 20 and the paws at 34 and 40, so the paws
  // appear to hold it. It hangs from the torso, and turning an arm does not move it.
  add(
    'ledger',
    'torso',
    [58, -42],
    30,
    place(
      0,
      0,
      7,
      solid('M-52 -88H58V56L42 60L46 74L28 78L30 92H-52Z', '#7d4433', { depth: 8 }) +
        inked('M-40 -78H50V48L36 54L40 64L22 70L24 80H-40Z', hue.snow, 4) +
        line('M-26 -56H36M-26 -36H36M-26 -16H22M-26 4H36M-26 24H14', '#a08d7c', 4.5) +
        flat(rect(4, -62, 28, 12, 2), hue.cinnabar) +
        line('M-44 -86V90', hue.gold, 6),
    ),
  );
  const paw =
    solid('M-13 -2Q0 -8 13 -2L11 34Q0 42 -11 34Z', fur, { depth: 3 }) + solid(circle(0, 38, 12), skin, { depth: 3 });
  add('armF', 'torso', [-46, -82], 40, paw);
  add('armB', 'torso', [46, -84], 34, paw);
  // Ears and brush come before the skull so that it hides where they are attached. The spectacles
  // are tied to the eyes: both rings share the eyes' centres, and the bridge runs from 16 + 23 =
  // 39 to 66 - 19 = 47, from rim to rim. Move an eye, and its ring, the bridge and the side arm
  // must move as well.
  add(
    'head',
    'torso',
    [4, -118],
    50,
    each([-58, 52], (x) => solid(circle(x, -72, 33), fur, { depth: 4, inner: flat(circle(x + 2, -69, 20), skin) })) +
      place(
        -62,
        -38,
        -64,
        inked(rect(-5, -44, 10, 62, 3), hue.bamboo, 4) +
          solid('M-7 -44Q-12 -66 0 -78Q12 -66 7 -44Z', '#3a3540', { depth: 2, ink: 4 }),
      ) +
      solid(
        'M-64 -28C-68 -76 -30 -94 8 -94C50 -94 76 -70 84 -40C100 -30 112 -18 112 -8C104 8 76 12 54 18C20 26 -54 22 -64 -28Z',
        fur,
        {
          depth: 9,
          inner: flat(ellipse(70, 4, 44, 18), lighten(fur, 0.35)),
        },
      ) +
      solid(circle(108, -14, 12), skin, { depth: 3 }) +
      inked('M74 10L76 28L86 27L88 8Z', '#fff', 3.5) +
      bead(16, -40, 1) +
      bead(66, -40, 0.9) +
      ink(circle(16, -40, 23), 4.5) +
      ink(ellipse(66, -40, 19, 22), 4.5) +
      ink('M39 -42H47M-7 -44L-50 -52', 4.5) +
      ink('M86 0L118 6M84 6L112 18', 3),
  );
  // The paws are drawn hanging straight down. Both turns are negative, which swings them towards
  // picture right, across the ledger.
  return figure(62, 250, { armF: -20, armB: -34 }, { x: 26, y: -40, size: 1.05 });
}

/** Arrests people sideways. */
export function crab(): Figure {
  const { add, figure } = creature();
  const red = '#cf4b39';
  // Side is 1 for picture right and -1 for picture left, and it mirrors only the horizontal
  // values.
  const legs = (side: number) =>
    each([0, 1, 2], (index) => {
      // From the first leg to the last the knee moves out and down while the foot moves in: index
      // 0 bends at 54 -16 and ends at 66 58, index 2 bends at 78 28 and ends at 58 58. The shared
      // 58 keeps the feet level.
      const path = `M0 0L${side * (54 + index * 12)} ${-16 + index * 22}L${side * (66 - index * 4)} ${58}`;
      return cord(path, index === 1 ? red : shade(red, 0.14), 12, 5);
    });
  add('legB', 'hip', [72, -62], 8, legs(1));
  add('legF', 'hip', [-72, -62], 9, legs(-1));
  // The wrist is at 0 0 and the claw opens upwards from there. Scaling about that point keeps the
  // claw joined to the arm at either size; place is used here for its scale alone.
  const pincer = (scale: number) =>
    place(
      0,
      0,
      0,
      solid('M-20 6C-64 -24 -64 -92 -18 -118C-22 -92 -8 -74 6 -70C16 -84 20 -106 14 -124C62 -108 72 -36 24 6Z', red, {
        depth: 8,
        inner: each(
          [
            [-34, -40],
            [-26, -64],
            [36, -50],
          ],
          ([x, y]) => flat(circle(x, y, 6), lighten(red, 0.35)),
        ),
      }),
      scale,
    );
  // The length has to match the offset of the claw that hangs from this arm: arm(40) goes with 0
  // 40, arm(52) with 0 52. If only one of them changes, the claw leaves the arm's end.
  const arm = (length: number) => cord(`M0 0V${length}`, red, 20, 5);
  // This arm, its small claw and the cuffs take 12, 13 and 14, in rising order but under the
  // shell's 20. The other arm and the big claw take 30 and 31, in front of it.
  add('armF', 'torso', [-106, -36], 12, arm(40));
  add('foreF', 'armF', [0, 40], 13, pincer(0.62));
  // Hung from the claw rather than the arm, so the cuffs follow when the wrist turns. One ring is
  // closed round the wrist and the other dangles open.
  add(
    'cuffs',
    'foreF',
    [0, -12],
    14,
    cord(ellipse(0, 0, 26, 13), '#cfd9dc', 5.5, 3.75) + cord('M24 4Q44 24 30 44Q18 56 8 36', '#cfd9dc', 4, 3),
  );
  // Moustache and mouth are part of the shell; the head holds just the hat, the eyes and the
  // brows. Turning the head therefore leaves the mouth where it is.
  add(
    'torso',
    'hip',
    [0, -66],
    20,
    solid(
      'M-134 -30C-130 -96 -66 -116 4 -116C76 -116 136 -96 140 -30C120 26 60 38 4 38C-54 38 -112 26 -134 -30Z',
      red,
      {
        depth: 13,
        inner:
          flat(ellipse(4, 26, 92, 24), '#f0cfa0') +
          each(
            [
              [-92, -64],
              [-70, -82],
              [96, -66],
              [76, -84],
            ],
            ([x, y]) => flat(circle(x, y, 7), lighten(red, 0.35)),
          ),
      },
    ) +
      solid(
        'M8 -24Q-10 -34 -28 -20Q-38 -8 -58 -14Q-44 14 -16 2Q0 -4 8 -14Q18 -4 34 2Q62 14 76 -14Q56 -8 46 -20Q28 -34 8 -24Z',
        '#4a3f4a',
        {
          depth: 4,
        },
      ) +
      ink('M-6 12Q8 20 24 11', 5),
  );
  add('armB', 'torso', [114, -44], 30, arm(52));
  add('foreB', 'armB', [0, 52], 31, pincer(1.5));
  const stalk = (x: number) =>
    cord(`M${x} 0V-34`, red, 10, 4.5) +
    inked(circle(x, -44, 23), '#fff', 5) +
    flat(circle(x + 5, -42, 11), INK) +
    flat(circle(x + 1, -47, 4), '#fff');
  // The stalks start at the joint, 108 above the torso's, and the shell's top is at 116, so their
  // feet overlap the shell and leave no gap. They are added after the hat so that the eyes stand
  // in front of the brim.
  add(
    'head',
    'torso',
    [4, -108],
    40,
    solid('M-78 -62Q-80 -132 0 -136Q80 -132 80 -62Q0 -82 -78 -62Z', '#36302f', {
      depth: 8,
      inner: line('M-82 -74Q0 -100 84 -74', hue.cinnabar, 11),
    }) +
      inked('M-96 -60Q0 -92 98 -60Q60 -52 0 -54Q-58 -52 -96 -60Z', '#36302f', 5) +
      inked(circle(2, -104, 12), hue.gold, 4) +
      stalk(-32) +
      stalk(38) +
      ink('M-58 -62L-10 -54M64 -62L16 -54', 8),
  );
  // The arms hang straight down as drawn, so turns of opposite sign, 74 and -74, spread them to
  // the two sides.
  return figure(130, 260, { armF: 74, foreF: -16, armB: -74, foreB: 14 }, { x: 4, y: -20, size: 1.35 });
}

/** Hung up to dry, turned over in the night and declared itself a knight. */
export function saltFish(): Figure {
  const { add, figure } = creature();
  const flesh = '#d8b184';
  const skin = '#8b7c74';
  // The fish stands on this fin: its tips reach 52 below a joint at -50, so they end at about
  // ground level.
  add(
    'tail',
    'hip',
    [0, -50],
    8,
    solid('M-16 -20C-40 0 -62 22 -70 52Q-40 38 0 40Q40 38 72 52C62 22 40 0 16 -20Z', skin, {
      depth: 6,
      inner: line('M-50 40L-12 -10M-22 36L-4 -6M22 36L4 -6M50 40L12 -10', shade(skin, 0.4), 3.6),
    }),
  );
  add(
    'behind',
    'hip',
    [0, -300],
    5,
    Array.from({ length: 9 }, (_, index) => {
      // Nine strands 26 apart run from -104 to 104, evenly about the middle. Another count needs
      // another start or step to stay centred.
      const x = -104 + index * 26;
      // Each strand fans out, from half its x at the top to 1.2 times at the bottom: -104 goes
      // from -52 to about -125. The remainder by three gives lengths of 196, 208 and 220 in turn,
      // for an uneven edge.
      const path = `M${x * 0.5} 0Q${x * 1.1} 90 ${x * 1.2} ${196 + (index % 3) * 12}`;
      return cord(path, index % 2 ? hue.straw : hue.bamboo, 13, 3.5);
    }).join(''),
  );
  add('torso', 'hip', [0, -56], 20);
  // Where the salt crystals lie on the flesh. Their place in the list also sets their turn, 27
  // degrees more for each, so reordering them changes the picture; no chance is involved, and it
  // comes out the same every time.
  const salt: Spot[] = [
    [-54, -214],
    [-70, -160],
    [-44, -108],
    [60, -206],
    [72, -150],
    [44, -104],
    [-26, -60],
    [26, -58],
  ];
  // This is the whole fish down to the root of the tail, not a head alone, so a turn of this joint
  // tilts all of it. Salt is painted over the flesh but under the eyes and mouth, which stay clear
  // of it.
  add(
    'head',
    'torso',
    [0, 0],
    20,
    solid(
      'M0 4C-40 -16 -96 -90 -100 -176C-102 -250 -58 -312 0 -326C58 -312 102 -250 100 -176C96 -90 40 -16 0 4Z',
      skin,
      { depth: 10 },
    ) +
      solid(
        'M0 -16C-30 -34 -76 -98 -78 -176C-78 -236 -46 -286 0 -300C46 -286 78 -236 78 -176C76 -98 30 -34 0 -16Z',
        flesh,
        {
          depth: 9,
          inner:
            line(
              'M0 -180V-20M0 -150Q-34 -158 -70 -140M0 -150Q34 -158 70 -140M0 -116Q-30 -124 -60 -104M0 -116Q30 -124 60 -104M0 -82Q-22 -90 -42 -72M0 -82Q22 -90 42 -72',
              shade(flesh, 0.34),
              5,
            ) + flat(ellipse(0, -266, 90, 40), '#b98a63', 0.5),
        },
      ) +
      each(salt, ([x, y], index) =>
        place(x, y, index * 27, solid('M-16 -13H13L18 12H-12Z', '#eef4f4', { depth: 4, ink: 4.5 })),
      ) +
      each(
        [-62, 62],
        (x) =>
          inked(circle(x, -240, 27), '#fff', 5) + flat(circle(x + 4, -236, 12), INK) + flat(circle(x, -241, 4), '#fff'),
      ) +
      ink('M-94 -262L-36 -252M94 -262L36 -252', 9) +
      inked('M-34 -200Q0 -216 34 -200Q30 -178 0 -178Q-30 -178 -34 -200Z', '#7c2d2a', 5) +
      flat('M-24 -201L-16 -188L-8 -204ZM8 -204L16 -188L24 -201Z', '#fff') +
      solid('M-58 -288Q-66 -340 0 -346Q66 -340 58 -288Q0 -312 -58 -288Z', '#9fa9ad', {
        depth: 7,
        inner: line('M0 -350V-296', '#6f7a80', 5),
      }) +
      inked('M-6 -344Q-34 -396 16 -404Q4 -376 10 -344Z', hue.cinnabar, 5),
  );
  const fin = solid('M-12 -6Q10 -16 18 4L26 56Q6 66 -14 50Z', skin, {
    depth: 4,
    inner: line('M-6 10L0 50M6 6L12 52', shade(skin, 0.4), 3.4),
  });
  add('armF', 'torso', [-88, -140], 30, fin);
  add('armB', 'torso', [86, -142], 30, fin);
  // Every step returns a piece of path that starts with its own M, so the pieces can be joined and
  // drawn as one cord. The ribs narrow towards the hand, from 30 either side at -150 to 18 at -38.
  const bones = each(
    [-150, -122, -94, -66, -38],
    (y, index) => `M${-30 + index * 3} ${y - 14}L0 ${y}L${30 - index * 3} ${y - 14}`,
  );
  // Held near the fin's end and numbered 32, just above the fin's 30. The shaft runs from 130
  // below the grip to 190 above it, and the head is added last to cover its upper end.
  add(
    'weapon',
    'armB',
    [6, 50],
    32,
    cord('M0 130V-190', hue.snow, 7, 4.5) +
      cord(bones, hue.snow, 6, 4) +
      inked('M-14 -186L0 -240L14 -186Q0 -176 -14 -186Z', hue.snow, 5),
  );
  return figure(70, 400, { armF: 40, armB: -62, weapon: 6 }, { x: 0, y: -226, size: 1.35 });
}

/** Has never missed. */
export function camel(): Figure {
  const coat = '#cf9c5c';
  // The second point is slightly lower than the first, which makes the neck dip forwards before it
  // climbs. It is drawn inside the head's part and moves with it.
  const neck = tube(
    [
      [0, 30],
      [44, 34],
      [66, -10],
      [64, -64],
    ],
    (along) => 34 - along * 9,
  );
  // The string crosses at the middle of the box whatever its size: the box at -62 -300, 78 wide
  // and 40 high, has its strings at x -23 and y -280.
  const parcel = (x: number, y: number, width: number, height: number, colour: string) =>
    solid(rect(x, y, width, height, 9), colour, { depth: 6 }) +
    line(`M${x + width / 2} ${y}V${y + height}M${x} ${y + height / 2}H${x + width}`, shade(colour, 0.4), 5);
  // The camel hands its measures and drawings to beast instead of adding joints itself. In the
  // load, each parcel overlaps the one below by two units: the second ends at -340 + 42 = -298 on
  // a box that starts at -300. A change of height must shift all the parcels above it.
  return beast({
    colour: coat,
    width: 100,
    height: 300,
    legs: [-82, 34, -96, 98],
    legWidth: 16,
    legColour: '#c18f52',
    tailAt: [-128, -150],
    tail:
      cord('M0 0Q-24 20 -18 60', coat, 8) +
      solid('M-28 56Q-18 48 -8 56L-12 88Q-20 94 -26 86Z', '#8a5f36', { depth: 3 }),
    body: 'M-134 -120C-140 -170 -112 -190 -100 -216C-88 -244 -62 -240 -52 -212C-44 -190 -8 -190 2 -212C14 -242 42 -242 54 -214C64 -190 100 -176 98 -128C94 -84 40 -74 -18 -74C-82 -74 -126 -84 -134 -120Z',
    marks: flat(ellipse(-18, -70, 96, 18), lighten(coat, 0.25)),
    load:
      parcel(-62, -300, 78, 40, '#7d4433') +
      parcel(-52, -340, 58, 42, hue.indigo) +
      parcel(-40, -372, 40, 34, hue.cinnabar) +
      solid('M-86 -188Q-24 -206 38 -188L44 -96Q-22 -84 -92 -96Z', hue.cinnabar, {
        depth: 8,
        inner:
          line('M-92 -170Q-24 -188 44 -170M-94 -112Q-24 -100 48 -112', hue.gold, 6) +
          each([-56, -24, 8], (x) => inked(`M${x} -158L${x + 14} -140L${x} -122L${x - 14} -140Z`, hue.jade, 3.6)),
      }) +
      each([-84, -54, -24, 6, 36], (x) => cord(`M${x} -94V-74`, hue.gold, 4, 2.5)) +
      cord('M-66 -262L-80 -186M20 -262L34 -186', hue.bamboo, 4.5),
    headAt: [76, -138],
    head:
      solid(neck.path, coat, { depth: 7 }) +
      solid('M20 -128Q2 -150 16 -166Q34 -156 42 -134Z', coat, { depth: 3 }) +
      solid('M80 -140Q88 -166 108 -166Q112 -146 96 -132Z', coat, { depth: 3 }) +
      solid(
        'M14 -92C10 -136 46 -152 82 -144C116 -140 150 -124 160 -98C168 -66 150 -42 116 -40C88 -26 36 -36 14 -92Z',
        coat,
        {
          depth: 8,
          inner: flat(ellipse(132, -70, 34, 30), lighten(coat, 0.32)),
        },
      ) +
      solid(ellipse(80, -66, 34, 27), lighten(coat, 0.12), { depth: 6 }) +
      solid('M26 -140Q50 -176 84 -150Q72 -132 50 -130Z', '#8a5f36', { depth: 4 }) +
      inked('M52 -112Q66 -122 82 -110Q80 -94 66 -94Q54 -96 52 -112Z', '#fff', 4.5) +
      flat(ellipse(70, -102, 7, 8), INK) +
      edged('M48 -108Q66 -130 88 -108Q68 -112 48 -108Z', shade(coat, 0.2), 5) +
      flat(ellipse(148, -94, 4.5, 6), INK) +
      ink('M152 -66Q134 -56 112 -62', 5.5),
  });
}

/** Picks fights because nobody will hug him. */
export function hedgehog(): Figure {
  const { add, figure } = creature();
  const fur = '#ecd0a6';
  const points = 25;
  // Fifty corners alternate between a valley and a tip, which gives 25 spikes. The count must stay
  // even, or two valleys would meet where the ring closes. The first corner starts the path with
  // M, and the closing Z is added where the path is used.
  const burr = Array.from({ length: points * 2 }, (_, index) => {
    const angle = (index / (points * 2)) * Math.PI * 2;
    const radius = index % 2 ? 134 : 104;
    // The factor 0.92 flattens the ring a little. Index 0 gives M88 -122, a valley, and index 1
    // gives L117 -107, the first tip. Rounding keeps the long path short.
    return `${index ? 'L' : 'M'}${Math.round(-16 + Math.cos(angle) * radius)} ${Math.round(-122 + Math.sin(angle) * radius * 0.92)}`;
  }).join('');
  const ticks = Array.from({ length: 26 }, (_, index) => {
    // Steps of 2.4 radians, about 137.5 degrees, keep successive ticks far apart and stop them
    // from lining up in spokes; the radius cycles through seven rings from 20 to 92.
    const angle = index * 2.4;
    const radius = 20 + (index % 7) * 12;
    // The small l is a relative step, so every tick leans the same way, up and to the left,
    // wherever it starts.
    return `M${Math.round(-30 + Math.cos(angle) * radius)} ${Math.round(-126 + Math.sin(angle) * radius)}l-8 -16`;
  }).join('');
  const foot = solid('M-18 -14H18Q40 -6 38 8H-20Z', fur, { depth: 3 });
  const apple = (x: number, y: number) =>
    place(
      x,
      y,
      0,
      solid('M0 -14Q20 -24 24 0Q20 24 0 22Q-20 24 -24 0Q-20 -24 0 -14Z', hue.cinnabar, { depth: 5 }) +
        line('M0 -14Q2 -26 10 -28', hue.wood, 4.5),
    );
  const leaf = (x: number, y: number, turn: number) =>
    place(
      x,
      y,
      turn,
      solid('M0 20Q-24 0 0 -30Q24 0 0 20Z', '#7f9b4d', { depth: 4, ink: 4.5, inner: line('M0 20V-20', hue.moss, 3) }),
    );
  add('legB', 'hip', [34, -8], 6, foot);
  // The ring is centred 122 above the joint and reaches about 123 down, so the burr rests on the
  // ground. Leaves, apples and the letter follow it in the same drawing, so that they lie on top
  // of the spikes.
  add(
    'torso',
    'hip',
    [0, 0],
    20,
    solid(`${burr}Z`, '#7a5a48', { depth: 11, inner: line(ticks, '#4b342c', 5) }) +
      leaf(-106, -186, -50) +
      leaf(-44, -232, -10) +
      apple(-86, -214) +
      apple(-122, -104) +
      place(
        -16,
        -236,
        14,
        inked(rect(-24, -17, 48, 34, 4), hue.snow, 4.5) +
          line('M-22 -14L0 4L22 -14', '#a08d7c', 3) +
          flat('M0 14Q-12 4 -6 -2Q-1 -4 0 2Q1 -4 6 -2Q12 4 0 14Z', '#e0432f'),
      ),
  );
  add('legF', 'hip', [-20, -6], 24, foot);
  add(
    'head',
    'torso',
    [44, -84],
    30,
    solid(
      'M-50 20C-66 -40 -30 -78 12 -74C48 -72 62 -46 72 -26C92 -18 100 -8 96 2C80 22 56 44 20 48C-14 50 -42 44 -50 20Z',
      fur,
      {
        depth: 8,
        inner: flat(ellipse(-20, 14, 13, 9), '#e8816a', 0.55),
      },
    ) +
      solid(circle(94, -6, 12), '#4a3f4a', { depth: 3 }) +
      inked('M-54 -38Q0 -82 60 -50L58 -32Q0 -60 -52 -18Z', hue.cinnabar, 5) +
      inked('M-52 -30Q-84 -44 -92 -20Q-76 -20 -72 -10Q-60 -14 -50 -20Z', hue.cinnabar, 5) +
      eye(4, -14, { scale: 0.95 }) +
      eye(50, -14, { scale: 0.85, far: true }) +
      ink('M-16 -34L22 -26M66 -34L36 -26', 8) +
      ink('M22 24Q36 14 52 20', 5) +
      inked('M28 20L32 32L38 18Z', '#fff', 3),
  );
  const arm =
    solid('M-15 -4Q0 -12 15 -4L13 30Q0 36 -13 30Z', hue.snow, {
      depth: 4,
      inner: line('M-20 22H20', hue.cinnabar, 9),
    }) + solid(circle(0, 42, 15), fur, { depth: 4, inner: line('M-6 52V44M2 53V45', shade(fur, 0.4), 3) });
  add('armB', 'torso', [92, -54], 28, arm);
  add('armF', 'torso', [8, -46], 40, arm);
  // Both arms swing to picture right. A turn past 90 lifts the hand above its shoulder, so -128
  // raises one fist while -66 keeps the other below shoulder height.
  return figure(72, 240, { armB: -128, armF: -66 }, { x: 24, y: -10, size: 1 });
}

/** Only has a left side. Fights accordingly. */
export function shadowPuppet(): Figure {
  // Here the hip itself is raised by 150, so the legs hang from it at height 0 and their soles,
  // 148 down, come close to the ground.
  const { add, figure } = creature([0, -150]);
  // Drawn at a limb's own 0 0, the pin sits on the turning point and stays there at any angle.
  const pin = (x: number, y: number) => inked(circle(x, y, 7), hue.gold, 4);
  // The same path is used twice, as the coloured shape and as a pale wash over it. The wash comes
  // before inner, so the ornaments keep their full colour.
  const glass = (path: string, colour: string, inner = '') =>
    solid(path, colour, { depth: 0, inner: flat(path, '#ffe9b0', 0.16) + inner });
  const rod = (x: number, y: number, endX: number) => cord(`M${x} ${y}L${endX} -330`, '#b08a5a', 3.6, 2.5);
  const leg =
    glass(
      'M-22 -8H24L22 70L30 128H52Q60 140 50 148H-10L-14 70Z',
      hue.jade,
      line('M-20 40H30M-16 58H30M-12 110H36', hue.gold, 6) + flat(circle(4, 20, 7), '#ffeeb4'),
    ) + pin(0, 0);
  add('legB', 'hip', [14, 0], 8, leg);
  add('legF', 'hip', [-16, 0], 10, leg);
  add(
    'torso',
    'hip',
    [0, 0],
    20,
    glass(
      'M-46 34L-52 -20L-38 -120H36L50 -20L46 34L24 22L0 38L-24 22Z',
      hue.cinnabar,
      line('M-60 -20H60M-60 -8H60', hue.gold, 6) +
        each([-24, 2, 28], (x) => flat(`M${x} -96L${x + 11} -74L${x} -52L${x - 11} -74Z`, '#ffe0a0')) +
        each([-30, 0, 30], (x) => flat(circle(x, 10, 6), '#ffeeb4')),
    ),
  );
  // The rod hangs from the torso, not from the arm, so it stays still when the arm is turned; its
  // 4 puts it behind everything else.
  add('rodF', 'torso', [-20, -110], 4, rod(0, 0, -60));
  add(
    'armB',
    'torso',
    [20, -104],
    26,
    glass('M-14 -8H14L12 62H-12Z', hue.plum, flat(circle(0, 28, 6), '#ffeeb4')) + pin(0, 0),
  );
  // The forearm begins at 58 while the upper arm ends at 62, and this overlap keeps the elbow
  // closed when it bends.
  add(
    'foreB',
    'armB',
    [0, 58],
    27,
    glass('M-12 -8H12L10 46Q14 64 0 68Q-14 64 -10 46Z', hue.gold, line('M-16 30H16', hue.cinnabar, 5)) + pin(0, 0),
  );
  // It hangs from the hand but is numbered 25, below the arm's 26 and 27, so the shaft passes
  // behind the fingers.
  add(
    'weapon',
    'foreB',
    [0, 58],
    25,
    cord('M0 130V-120', '#8f4a35', 7) +
      glass('M-22 -116C-30 -150 -10 -180 0 -206C10 -180 30 -150 22 -116L0 -130Z', '#7fb5c4') +
      inked('M-16 -112H16V-98H-16Z', hue.cinnabar, 4.5),
  );
  add(
    'armF',
    'torso',
    [-22, -102],
    30,
    glass('M-14 -8H14L12 62H-12Z', hue.plum, flat(circle(0, 28, 6), '#ffeeb4')) + pin(0, 0),
  );
  add(
    'foreF',
    'armF',
    [0, 58],
    31,
    glass('M-12 -8H12L10 46Q14 64 0 68Q-14 64 -10 46Z', hue.gold, line('M-16 30H16', hue.cinnabar, 5)) + pin(0, 0),
  );
  add(
    'head',
    'torso',
    [0, -122],
    40,
    rod(-6, -70, 14) +
      glass(
        'M-30 8C-64 -10 -66 -80 -40 -108H36C50 -92 50 -78 46 -68L66 -46L50 -38L56 -24L46 -18L48 -4Q36 12 10 8Z',
        '#f0dcb0',
        flat(circle(-22, -42, 11), '#e8816a', 0.6),
      ) +
      ink('M4 -72Q22 -84 40 -74', 6) +
      pointed('M8 -62Q26 -70 42 -58Q26 -50 8 -62Z', '#fff', 4.5) +
      flat(circle(28, -60, 5.5), INK) +
      line('M34 -20L50 -18', hue.cinnabar, 4.5) +
      glass(
        'M-58 -86C-70 -140 -30 -168 0 -176L10 -214L24 -174C56 -160 62 -124 56 -92L-10 -100L-34 -60L-56 -20L-72 -30Z',
        hue.indigo,
        line('M-60 -104Q0 -124 58 -108', hue.gold, 8) +
          flat(circle(-10, -140, 9), '#ffe0a0') +
          flat(circle(24, -140, 7), '#ffe0a0'),
      ) +
      inked(circle(12, -216, 11), hue.cinnabar, 4.5),
  );
  // Both legs are the same drawing, so the turns of -10 and 12 are what sets them in a stride.
  return figure(
    52,
    420,
    { armB: -62, foreB: -84, weapon: 8, armF: 36, foreF: -40, legB: -10, legF: 12 },
    { x: 8, y: -66, size: 0.95 },
  );
}

/** Perfect discipline until noon. */
export function snowman(): Figure {
  const { add, figure } = creature();
  const snow = '#f4f6f4';
  const cold = '#b9cbd8';
  // Each ball is a little flatter than it is wide, so its lower edge is 0.92 of the radius under
  // its centre: for the bottom one, -4 - 82 + 86 puts it on the ground.
  const ball = (x: number, y: number, radius: number, inner = '') =>
    solid(ellipse(x, y, radius, radius * 0.92), snow, { depth: 12, shade: cold, inner });
  const twig = (length: number) => {
    // The two side twigs branch off at fixed distances from the tip, so a longer arm keeps the
    // same hand. With 58 they leave the stem at 44 and 48.
    const path = `M0 0L2 ${length}M2 ${length - 14}L-14 ${length + 6}M2 ${length - 10}L18 ${length + 8}`;
    return cord(path, hue.wood, 6, 3.5);
  };
  add('legF', 'hip', [0, -4], 10, ball(0, -82, 94));
  // This arm is added before the torso that it hangs from. With 12 it lies behind the middle ball
  // at 20, while the other arm has 30 and lies in front.
  add('armB', 'torso', [58, -62], 12, twig(58));
  add(
    'weapon',
    'armB',
    [2, 52],
    13,
    solid('M-15 96L-9 -60L0 -150L10 -60L15 96Q0 106 -15 96Z', '#b6dcea', {
      depth: 5,
      inner: line('M-3 -100L-5 80', '#fff', 4, 0.8),
    }),
  );
  // The middle ball's lower edge is at about -129 and the bottom ball's top at about -172, so they
  // sink into each other by some 43 units. A smaller radius has to keep enough of that overlap.
  add(
    'torso',
    'hip',
    [0, -150],
    20,
    ball(
      0,
      -44,
      71,
      each([-66, -40, -14], (y) => flat(circle(16, y, 7), '#3a3540')),
    ),
  );
  add('armF', 'torso', [-58, -60], 30, twig(52));
  // The mouth is four pebbles, of which the inner two sit five units lower, and that makes the
  // smile. The bucket comes after the face, with its handle last.
  add(
    'head',
    'torso',
    [4, -96],
    40,
    ball(0, -44, 56) +
      flat(ellipse(-10, -50, 7, 9), INK) +
      flat(ellipse(32, -50, 6, 9), INK) +
      ink('M-26 -66L2 -62M46 -66L22 -62', 6) +
      solid('M14 -40L74 -26L14 -22Q6 -30 14 -40Z', '#e58a3a', { depth: 4 }) +
      each([-8, 4, 17, 29], (x, index) => flat(circle(x, -14 + (index === 1 || index === 2 ? 5 : 0), 3.8), INK)) +
      flat(ellipse(-34, -32, 11, 7), '#e8816a', 0.4) +
      solid('M-52 -76L-40 -148Q4 -160 50 -146L58 -74Q4 -94 -52 -76Z', '#9fa9ad', {
        depth: 8,
        inner: line('M-60 -92Q4 -110 66 -90M-50 -130Q4 -146 60 -128', '#6f7a80', 5),
      }) +
      ink('M-42 -146Q4 -196 52 -144', 5),
  );
  // The scarf starts at the same height as the head but hangs from the torso, so it stays level
  // when the head tilts. Its 44 puts it over the head's 40, hiding the seam between the two balls,
  // and the loose end at 45 lies over it.
  add(
    'scarf',
    'torso',
    [0, -96],
    44,
    solid('M-50 -12Q4 14 62 -12L66 14Q4 42 -54 16Z', hue.cinnabar, {
      depth: 5,
      inner: line('M-30 -14L-26 34M0 -4L2 40M32 -8L32 36', hue.snow, 9),
    }),
  );
  add(
    'sash',
    'torso',
    [-36, -76],
    45,
    solid('M-16 -4L-24 74L-12 66L-4 78L8 66L16 74L18 -4Z', hue.cinnabar, {
      depth: 5,
      inner: line('M-26 20H24M-28 44H24', hue.snow, 9),
    }),
  );
  return figure(92, 360, { armB: -96, foreB: -96, weapon: 30, armF: 78 }, { x: 6, y: -42, size: 0.85 });
}
