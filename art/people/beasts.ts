/** Animals: layers of the same kind as people's, so that they move and are baked in the same way. */
import { INK } from '../palette';
import { circle, each, ellipse, inked, tenth, within } from '../svg';
import { cord, edged, flat, hue, ink, lighten, line, place, pointed, type Spot, shade, solid } from './brush';
import type { Figure, Layer, Pose } from './figure';

/** Collects the layers of a creature that stands on no human legs. */
export function creature(hip: Spot = [0, 0]) {
  // This one list is shared by `add` and `figure`, and the figure receives it without a copy, so a
  // layer added afterwards still gets in. Every creature begins with an empty hip, which carries
  // the other layers. A parent may be named before it is added; `ape` does so with its arms.
  const layers: Layer[] = [{ name: 'hip', parent: 'root', at: hip, z: 0, drawing: '' }];
  return {
    // `at` is the joint, measured from the joint of the parent, and the drawing lies round that
    // joint. `z` decides what covers what, so the order of the calls need not match it.
    add: (name: string, parent: string, at: Spot, z: number, drawing = '') => {
      layers.push({ name, parent, at, z, drawing });
    },
    /** `width` is half of what stands on the ground. */
    figure: (width: number, height: number, pose: Pose = {}, face = { x: 10, y: -6, size: 1.3 }): Figure => ({
      layers,
      width,
      height,
      face,
      stride: 0.5,
      lean: 0,
      pose,
    }),
  };
}

/**
 * Body, marks, under, load and the joints of head and tail are given from the ground under the
 * middle, with y negative above it. The drawings of head and tail lie round their own joints
 * instead.
 */
interface Beast {
  colour: string;
  body: string;
  /** Painted on the body. */
  marks?: string;
  /** Drawn behind the body, before it. */
  under?: string;
  head: string;
  headAt: Spot;
  /**
   * Ready SVG text, not a path like `body`, so it brings its own colours.
   */
  tail: string;
  tailAt: Spot;
  /** x of the hind and the fore leg, y of their joints, and their length. */
  legs: readonly [hind: number, fore: number, y: number, length: number];
  /**
   * Half the width at the top of the leg; 20 if left out.
   */
  legWidth?: number;
  /**
   * For the near legs; the far ones get a darker shade of it. Falls back to the colour of the
   * body.
   */
  legColour?: string;
  /**
   * Painted on all legs alike, and not darkened on the far ones.
   */
  legMark?: string;
  /**
   * A colour. If it is given, the foot gets one hoof in place of three toes.
   */
  hoof?: string;
  /** Lies over the back: saddles, luggage. */
  load?: string;
  /** Half the width of what stands on the ground. */
  width: number;
  height: number;
}

/** An animal on four legs, drawn round the ground under its middle. */
export function beast(o: Beast): Figure {
  // The torso turns round a joint at the height of the legs, but its drawing is given from the
  // ground, so it is pushed back by -y. For the boar y is -48: the torso sits at -48 and its
  // drawing is moved 48 down, which leaves the body where its path says.
  const { add, figure } = creature();
  const [hind, fore, y, length] = o.legs;
  const colour = o.legColour ?? o.colour;
  const leg = (tone: string) => paw(o.legWidth ?? 20, length, tone, hue.bone, { hoof: o.hoof, inner: o.legMark });
  const body = (o.under ?? '') + solid(o.body, o.colour, { depth: 11, inner: o.marks });
  // The far legs stand 34 and 36 further right and are darker, and their z lies below the 20 of
  // the torso. For the boar's hind leg, -86 becomes -52. All legs hang on the hip, so a turning
  // torso does not take the feet along.
  add('legBB', 'hip', [hind + 34, y], 10, leg(shade(colour, 0.22)));
  add('legFB', 'hip', [fore + 36, y], 11, leg(shade(colour, 0.22)));
  add('torso', 'hip', [0, y], 20, place(0, -y, 0, body));
  // Takes y off again because the torso joint already lies there: the boar's tail at -120 becomes
  // -72 from a joint at -48.
  add('tail', 'torso', [o.tailAt[0], o.tailAt[1] - y], 5, o.tail);
  // Added even without a load, as an empty drawing, so that every beast has the same layers.
  add('load', 'torso', [0, 0], 25, place(0, -y, 0, o.load ?? ''));
  // The near legs stand 2 lower than the far ones, which brings them closer to the viewer, and lie
  // over both body and load.
  add('legBF', 'hip', [hind, y + 2], 30, leg(colour));
  add('legFF', 'hip', [fore, y + 2], 31, leg(colour));
  add('head', 'torso', [o.headAt[0], o.headAt[1] - y], 40, o.head);
  return figure(o.width, o.height);
}

/** Beast eye: same build as the heroes' eyes. m=-1 for the far one (shape mirrored, light not). */
export const eye = (
  x: number,
  y: number,
  style: { far?: boolean; scale?: number; white?: string; iris?: string; slit?: boolean } = {},
) => {
  // The far eye is mirrored as a whole, so the glint is moved beforehand to stay on the lit side:
  // near it lies at -2, far at 4, which the mirror turns into -4. Both end up left of the middle.
  const side = style.far ? -1 : 1,
    scale = style.scale ?? 1,
    white = style.white ?? '#fff';
  // The path of the white is also the cut-out for pupil, iris and glint; change both copies
  // together, or the pupil will run over the edge. A slit eye gets a narrow pupil and no iris.
  return place(
    x,
    y,
    0,
    flat('M-16 -11L15 0Q11 14 -2 14Q-15 11 -16 -11Z', white) +
      within(
        'M-16 -11L15 0Q11 14 -2 14Q-15 11 -16 -11Z',
        flat(ellipse(1, 2, style.slit ? 3.6 : 7.5, 11), INK) +
          (style.slit ? '' : flat(ellipse(1, 8, 5, 5), style.iris ?? '#8a5a3a')) +
          flat(circle(1 - 3 * side, -1, 2.8), '#fff'),
      ) +
      ink('M-18 -13L16 1', 6.5),
    [side * scale, scale],
  );
};

/**
 * A constant, so it has no value until the module has run down to here. `beast` may use it above
 * because it is called later, from inside functions; a call of `beast` while the lines above are
 * still loading would throw. The foot reaches further right than left, as the animals look right.
 * With a width of 20 the toes start at x 2, 11 and 20.
 */
const paw = (
  width: number,
  height: number,
  colour: string,
  toe = hue.bone,
  style: { inner?: string; hoof?: string } = {},
) =>
  solid(
    `M${-width} -8Q0 -16 ${width} -8L${width * 0.92} ${height - 16}Q${width + 12} ${height - 12} ${width + 10} ${height}H${-width * 0.9}Q${-width - 2} ${height - 14} ${-width} -8Z`,
    colour,
    { depth: 5, inner: style.inner ?? '' },
  ) +
  (style.hoof
    ? inked(`M${-width * 0.9} ${height - 9}H${width + 8}L${width + 10} ${height}H${-width * 0.9}Z`, style.hoof, 4.5)
    : each([0.1, 0.55, 1], (part) =>
        inked(
          `M${tenth(width * part)} ${height - 7}L${tenth(width * part + 9)} ${height + 1}H${tenth(width * part - 1)}Z`,
          toe,
          3,
        ),
      ));

export const boar = (): Figure => {
  const coat = '#7d5a47',
    bristles = '#4b342c',
    snout = '#d99a86';
  // Goes into `under`, so the body hides the lower part and just the points stand out above the
  // back.
  const spikes =
    'M-132 -96L-152 -122L-126 -126L-138 -158L-106 -154L-108 -190L-74 -176L-66 -214L-36 -190L-16 -226L6 -194L34 -220L44 -186L70 -200L66 -150Z';
  // Joint at -48 and length 48 bring the feet to the ground at 0; change one with the other. In
  // the head the ears come before the skull, which covers their roots. The eyes at -18 and 62 have
  // their middle at 22, right of the middle of the skull at 12, and so the head looks to the
  // right.
  return beast({
    colour: coat,
    legs: [-86, 34, -48, 48],
    legWidth: 19,
    hoof: '#3a2c27',
    legColour: '#694838',
    width: 100,
    height: 210,
    tailAt: [-132, -120],
    tail: cord('M4 0C-30 -6 -34 -36 -14 -36C0 -34 -6 -12 -24 -20', coat, 4.5, 3.25),
    under: solid(spikes, bristles, { depth: 6 }),
    body: 'M-138 -96C-146 -168 -76 -200 -10 -196C58 -192 96 -150 92 -96C88 -44 40 -34 -16 -32C-80 -30 -132 -44 -138 -96Z',
    marks:
      flat(ellipse(-20, -20, 110, 34), lighten(coat, 0.22)) +
      line('M-96 -150L-84 -134M-60 -168L-50 -150M-100 -110L-90 -96M-20 -172L-12 -156', bristles, 5),
    headAt: [66, -116],
    head:
      solid('M-48 -54L-70 -104Q-30 -104 -14 -70ZM52 -70L84 -110Q98 -72 76 -44Z', coat, {
        depth: 5,
        inner: flat('M-48 -62L-60 -94Q-38 -92 -26 -72ZM62 -70L80 -96Q86 -74 74 -54Z', snout),
      }) +
      solid('M-12 -76L-2 -112L14 -84L34 -108L40 -74Z', bristles, { depth: 4 }) +
      solid('M-66 -20C-68 -66 -24 -84 14 -84C56 -84 92 -62 92 -18C92 30 58 62 16 62C-30 62 -64 30 -66 -20Z', coat, {
        depth: 8,
        inner: flat(ellipse(26, 50, 60, 26), lighten(coat, 0.2)),
      }) +
      inked(
        'M-28 30C-52 26 -60 4 -52 -16C-42 -6 -34 4 -14 8ZM76 32C100 26 106 4 98 -16C88 -6 80 4 64 8Z',
        hue.bone,
        5,
      ) +
      solid(ellipse(28, 18, 40, 27), snout, { depth: 6 }) +
      flat(ellipse(14, 16, 6.5, 9.5), '#6e3a34') +
      flat(ellipse(42, 16, 6.5, 9.5), '#6e3a34') +
      ink('M8 50Q28 60 48 50', 5) +
      eye(-18, -26, { scale: 1.05 }) +
      eye(62, -26, { scale: 1, far: true }) +
      line('M-42 -54L-6 -38M82 -54L50 -38', bristles, 9) +
      line('M-46 2L-34 -6M-44 12L-32 4', '#a8503f', 4),
  });
};

export const tiger = (): Figure => {
  const coat = '#e39a45',
    dark = '#3b2a26',
    white = '#fbf0dc';
  const stripes = (path: string) => flat(path, dark);
  // Drawn twice: as a cord, then as dashes of the same width for the rings. A dash of 9 follows
  // each gap of 20, and the offset of -14 puts the first ring 14 along the tail, the next at 43.
  const tail = 'M10 10C-40 0 -74 -40 -62 -92C-54 -122 -22 -120 -22 -98C-22 -82 -38 -80 -42 -90';
  // No hoof is given, so the feet get toes. The ears are painted before the skull, and the white
  // round the eyes before the eyes themselves.
  return beast({
    colour: coat,
    legs: [-78, 38, -54, 54],
    legWidth: 22,
    width: 96,
    height: 220,
    tailAt: [-122, -92],
    tail:
      cord(tail, coat, 18, 5) +
      `<path d="${tail}" fill="none" stroke="${dark}" stroke-width="18" stroke-dasharray="9 20" stroke-dashoffset="-14"/>`,
    legMark: stripes('M-30 2L-4 8L-30 14ZM-30 20L-6 26L-30 32Z'),
    body: 'M-130 -84C-134 -140 -80 -160 -20 -156C50 -156 96 -136 94 -88C92 -48 50 -38 -16 -36C-84 -34 -126 -44 -130 -84Z',
    marks:
      flat(ellipse(-10, -26, 96, 24), white) +
      stripes(
        'M-110 -150L-92 -96L-82 -152ZM-66 -162L-50 -92L-36 -162ZM-18 -162L-6 -100L8 -162ZM-130 -100L-104 -84L-130 -74Z',
      ),
    headAt: [60, -128],
    head:
      each(
        [
          [-50, -70, -1],
          [64, -74, 1],
        ],
        ([x, y]) => solid(circle(x, y, 25), coat, { depth: 4, inner: flat(circle(x, y + 3, 14), '#7a4a3a') }),
      ) +
      solid(
        'M-92 12L-72 0C-82 -66 -36 -94 10 -94C60 -94 98 -64 90 0L108 12L90 24L102 42L76 44C58 68 34 74 10 74C-16 74 -44 66 -60 44L-86 42L-74 26Z',
        coat,
        {
          depth: 8,
          inner:
            flat('M-100 60C-70 12 -30 20 8 26C48 20 80 12 116 60L60 90H-50Z', white) +
            stripes('M-92 -14L-54 -8L-88 2ZM-90 20L-58 18L-84 34ZM108 -14L72 -8L104 2ZM108 20L78 18L100 34Z') +
            line('M-12 -82H34M-8 -68H30M-12 -53H34M11 -84V-52', dark, 7),
        },
      ) +
      flat(ellipse(-22, -24, 21, 16), white) +
      flat(ellipse(48, -24, 20, 16), white) +
      eye(-20, -18, { scale: 1.1, iris: '#d9a441' }) +
      eye(47, -18, { scale: 1.06, far: true, iris: '#d9a441' }) +
      line('M-44 -42L-8 -32M70 -42L36 -32', dark, 8) +
      inked('M2 6Q14 0 28 6Q24 20 15 22Q6 20 2 6Z', '#8c3f3a', 4.5) +
      inked('M-14 32Q15 26 44 32Q42 58 15 58Q-12 58 -14 32Z', '#7c2d2a', 5) +
      edged('M-8 36L-1 50L5 35ZM25 35L31 50L38 36Z', '#fff', 2.5) +
      flat(ellipse(15, 52, 12, 5), '#e0786a') +
      ink('M15 22V30', 4.5) +
      ink('M-34 24L-62 20M-34 32L-60 36M62 24L88 20M62 32L86 36', 3),
  });
};

export const toad = (): Figure => {
  const skin = '#7d9a4c',
    belly = '#e3dca0',
    spot = '#5d7738',
    poison = hue.plum;
  // The glint sits 0.3 of the radius up and to the left, so it grows with the wart: a radius of 10
  // puts it 3 away, 2.8 in radius.
  const wart = (x: number, y: number, radius: number) =>
    inked(circle(x, y, radius), lighten(poison, 0.1), 4) +
    flat(circle(x - radius * 0.3, y - radius * 0.3, radius * 0.28), '#fff', 0.7);
  // One drawing for both hind legs, with the foot pointing left; the far leg mirrors it.
  const hind = solid('M-34 -70C-84 -60 -92 -6 -58 2H6Q20 0 14 -12L-8 -22Z', skin, {
    depth: 7,
    inner: flat(circle(-50, -34, 8), spot) + flat(circle(-30, -52, 6), spot),
  });
  const fore = solid('M-16 -40C-24 -20 -24 -10 -32 -4Q-36 6 -26 6H26Q34 4 28 -4C18 -12 18 -24 18 -40Z', skin, {
    depth: 5,
    inner: ink('M-12 6V-4M6 6V-4', 4),
  });
  // Built layer by layer, since these legs are unlike each other and throat and tongue need layers
  // of their own. The hip stays on the ground, so heights here count from there.
  const { add, figure } = creature();
  add('legBB', 'hip', [92, 0], 5, place(0, 0, 0, hind, [-1, 1]));
  add('legBF', 'hip', [-70, 0], 6, hind);
  add(
    'torso',
    'hip',
    [0, 0],
    10,
    solid(
      'M-112 -60C-118 -130 -70 -168 6 -168C84 -168 126 -130 122 -60C120 -16 70 -4 6 -4C-60 -4 -110 -14 -112 -60Z',
      skin,
      {
        depth: 11,
        inner:
          flat(ellipse(16, -20, 76, 62), belly) +
          line('M-34 -34Q16 -22 66 -34M-30 -16Q16 -4 62 -16', shade(belly, 0.35), 4) +
          flat(circle(-84, -96, 11), spot) +
          flat(circle(-96, -66, 8), spot),
      },
    ) +
      wart(-86, -118, 12) +
      wart(-64, -146, 10) +
      wart(104, -116, 11),
  );
  // A layer of its own, so that the throat can move without the body. It begins at about -94 and
  // the chin reaches down to -82 (-128 and 46), so the head, which lies above it, hides the upper
  // edge.
  add(
    'sac',
    'torso',
    [14, -92],
    12,
    solid('M-62 0C-66 52 -30 66 8 66C48 66 76 50 70 -2Z', lighten(belly, 0.3), {
      depth: 9,
      inner: line('M-40 30Q6 46 52 28', shade(belly, 0.3), 3.4),
    }),
  );
  // The eyeballs come before the skull, which covers their lower part, and the yellow eyes after
  // it. The lids hang at -66 on the inner side and at -72 on the outer, hence the swap by `index`:
  // both slope down to the middle and give a grim look. The ink line must keep the same slope.
  add(
    'head',
    'torso',
    [8, -128],
    14,
    each([-58, 66], (x) => solid(circle(x, -58, 34), skin, { depth: 5 })) +
      solid('M-102 -6C-108 -52 -60 -74 4 -74C70 -74 116 -52 110 -6C104 34 60 46 4 46C-54 46 -96 34 -102 -6Z', skin, {
        depth: 9,
        inner:
          flat(circle(-74, -22, 8), spot) +
          flat(circle(88, -22, 7), spot) +
          flat(ellipse(-66, 6, 14, 8), '#e8816a', 0.5) +
          flat(ellipse(82, 6, 12, 8), '#e8816a', 0.5),
      }) +
      ink('M-88 0Q-40 26 8 20Q60 26 98 -2', 6) +
      flat(circle(-4, -22, 3.4), INK) +
      flat(circle(20, -22, 3.4), INK) +
      each(
        [-58, 66],
        (x, index) =>
          inked(circle(x, -62, 23), '#ffd867', 5) +
          within(
            circle(x, -62, 21),
            flat(ellipse(x + 2, -60, 15, 6.5), INK) +
              flat(circle(x - 7, -69, 4.5), '#fff') +
              flat(`M${x - 30} -92H${x + 30}V${index ? -72 : -66}L${x - 30} ${index ? -66 : -72}Z`, skin),
          ) +
          ink(`M${x - 23} ${index ? -67 : -73}L${x + 23} ${index ? -73 : -67}`, 5.5),
      ) +
      wart(4, -62, 9),
  );
  // The forelegs lie above the head at 14 but below the tongue at 20, so the toad sits behind its
  // own feet.
  add('legFB', 'hip', [66, 0], 16, fore);
  add('legFF', 'hip', [-44, 0], 17, fore);
  add('over', 'torso', [0, 0], 13, '');
  // Tongue and coin hang on the head and go where it goes. The square is part of the same path as
  // the circle, and `evenodd` turns it into a hole, through which the tongue shows; with the usual
  // fill rule, that could depend on the direction of the paths.
  add(
    'coin',
    'head',
    [8, 30],
    20,
    pointed('M-22 -10Q-16 60 10 56Q40 54 34 -10Z', '#e0627a', 5) +
      line('M7 0V34', '#a53c54', 3.4) +
      `<path d="${circle(8, 44, 21)}M1 37V51H15V37Z" fill="${hue.gold}" fill-rule="evenodd" stroke="${INK}" stroke-width="4.5"/>`,
  );
  return figure(92, 250);
};

export const ape = (): Figure => {
  const fur = '#efe7da',
    skin = '#8d6a72',
    tuft = shade(fur, 0.4);
  const tufts = (path: string) => line(path, tuft, 4);
  // The hip is 78 above the ground and the leg is drawn 80 down from it, so the foot of the far
  // leg ends at 2. A new leg length needs a new hip.
  const { add, figure } = creature([0, -78]);
  const leg = solid('M-34 -26Q0 -44 36 -26L34 52Q56 56 56 74Q54 80 46 80H-34Q-44 78 -42 66Z', fur, {
    depth: 7,
    inner: flat('M-60 60Q10 48 70 62V86H-60Z', skin) + ink('M30 78V66M44 78V68', 3.6),
  });
  // Both ends are half circles, and the lower one has its middle at 0 76, exactly where the
  // forearm is hung. So the elbow stays round and closed when it turns; keep the two in step.
  const up = solid('M-33 0A33 33 0 0 1 33 0L32 76A32 32 0 0 1 -32 76Z', fur, {
    depth: 8,
    inner: tufts('M-14 30L-20 42M6 20L0 32'),
  });
  // The hand is painted first, the fur falls over its wrist, and the gold band lies over the fur.
  // `open` repeats the outline without the upper edge from -32 to 32, where the arm goes on into
  // the elbow, so each change to the shaggy edge has to be made in both paths.
  const fore =
    place(
      0,
      84,
      0,
      solid('M-30 -10Q0 -24 30 -10Q38 16 28 30Q0 42 -28 30Q-40 14 -30 -10Z', skin, {
        depth: 6,
        inner: ink('M-10 32V14M6 34V16M20 30V14', 4),
      }),
    ) +
    solid(
      'M-32 0L32 0L42 34L34 38L44 62L32 64L32 78L18 72L8 84L-6 73L-20 82L-26 70L-42 72L-36 56L-48 50L-38 34Z',
      fur,
      {
        depth: 8,
        open: 'M32 0L42 34L34 38L44 62L32 64L32 78L18 72L8 84L-6 73L-20 82L-26 70L-42 72L-36 56L-48 50L-38 34L-32 0',
        inner: tufts('M-16 30L-22 42M8 40L2 54'),
      },
    ) +
    solid('M-40 40Q0 54 42 40L42 58Q0 72 -42 58Z', hue.gold, { depth: 4 });
  add('legB', 'hip', [46, 0], 8, leg);
  // The far arm lies lowest of all, at 6 and 7, under the far leg and the torso. Both arms share
  // the same two drawings.
  add('armB', 'torso', [92, -118], 6, up);
  add('foreB', 'armB', [0, 76], 7, fore);
  add(
    'torso',
    'hip',
    [0, 0],
    20,
    solid(
      'M-84 -4L-104 -30L-92 -40L-114 -76L-96 -84L-108 -124L-86 -128L-82 -162L-58 -160L-40 -190L-16 -180L10 -200L30 -182L60 -188L70 -164L98 -156L98 -126L116 -104L104 -84L112 -48L92 -36L84 -2Q0 26 -84 -4Z',
      fur,
      { depth: 12, inner: tufts('M-70 -120L-80 -104M-50 -140L-58 -126M-80 -70L-90 -56') },
    ) +
      solid('M-92 -22Q0 8 94 -22L92 2Q0 34 -90 4Z', hue.cinnabar, {
        depth: 5,
        inner: line('M-92 -8Q0 20 94 -8', shade(hue.cinnabar, 0.4), 3.6),
      }),
  );
  // Above the torso, so the near thigh covers the lower edge of the belly.
  add('legF', 'hip', [-44, 2], 24, leg);
  // Hangs on the torso but above the near leg at 24, so that the ends of the cloth fall over the
  // thigh.
  add(
    'sash',
    'torso',
    [30, 6],
    26,
    solid('M-10 0Q-16 30 -10 54L2 46L12 56Q14 26 10 0Z', hue.cinnabar, { depth: 4 }) +
      inked(circle(0, 0, 12), hue.gold, 5),
  );
  add('armF', 'torso', [-84, -112], 40, up);
  add('foreF', 'armF', [0, 76], 41, fore);
  // Set low, at -86 from the hip while the back rises to -200, so the head hangs before the chest
  // and lies over both arms.
  add(
    'head',
    'torso',
    [34, -86],
    50,
    solid(
      'M-84 6L-102 14L-94 -8L-110 -20L-94 -38L-104 -60L-84 -72Q-74 -104 -40 -112L-34 -132L-14 -118L4 -142L18 -118L40 -128L46 -110Q84 -100 92 -68L112 -58L100 -38L114 -18L98 -6L104 16L86 8C78 46 50 66 12 66C-34 66 -74 44 -84 6Z',
      fur,
      { depth: 9, inner: tufts('M-60 -90L-50 -78M-30 -102L-24 -88M50 -98L44 -84M74 -80L66 -70') },
    ) +
      solid(circle(-86, -24, 18), skin, { depth: 3, inner: flat(circle(-84, -22, 8), shade(skin, 0.3)) }) +
      solid(
        'M-58 -34C-58 -68 -16 -76 10 -54C36 -76 78 -68 76 -34C76 -14 62 -8 64 10C64 42 42 52 12 52C-20 52 -42 42 -42 10C-40 -8 -58 -14 -58 -34Z',
        skin,
        { depth: 6, inner: flat(ellipse(12, 32, 48, 26), lighten(skin, 0.28)) },
      ) +
      eye(-20, -26, { scale: 1.08, iris: '#d9a441' }) +
      eye(44, -26, { scale: 1.03, far: true, iris: '#d9a441' }) +
      line('M-48 -54L-2 -40M74 -54L26 -40', '#fbf6ea', 12) +
      flat(ellipse(5, 2, 4.5, 5.5), INK) +
      flat(ellipse(21, 2, 4.5, 5.5), INK) +
      inked('M-22 16Q12 8 48 16Q48 44 12 44Q-22 42 -22 16Z', '#7c2d2a', 5) +
      edged('M-14 17L-7 33L1 16ZM25 16L33 33L40 17ZM-6 43L-1 32L6 44ZM18 44L24 32L30 43Z', '#fff', 2.6),
  );
  // The keys are the names given to `add` above; rename a layer and its entry here together.
  return figure(96, 320, { armB: -16, foreB: 6, armF: 14, foreF: -8, legB: 0, legF: 0, torso: 4, head: -4 });
};
