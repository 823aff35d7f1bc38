/** Trees, bushes, reeds and peaks. Cards that face us: the origin is the middle of the foot, `k` scales. */
import { darken, freshId, hue, lighten, mix, oval, type Pen, type Point, rng, smooth, tenth } from './kit';

/** Nature is drawn with thinner lines than what people built, so that houses stand out. */
const [LINE, THIN] = [3, 2.3];

/** Puff: any union of circles as one inked shape with shade below right and light above left. */
export function puff(
  pen: Pen,
  points: Point[],
  colour: string,
  { ink = LINE, light = lighten(colour, 0.2), shade = darken(colour, 0.24), spots = true } = {},
) {
  let drawing = '';
  // Ink goes down for the whole group before any fill, so the fills that follow hide the lines
  // where circles overlap and only the outer contour stays. The width is doubled because the inner
  // half of the stroke gets covered too.
  for (const [x, y, a, b = a] of points) drawing += pen.inked(oval(x, y, a, b), hue.ink, ink * 2);
  for (const [x, y, a, b = a] of points) drawing += pen.flat(oval(x, y, a, b), shade);
  // The body colour is smaller and moved up and left, so it meets the left and top edges and
  // leaves the shade as a crescent. With a and b at 20 it stops 4 short of the right edge and 6.4
  // short of the bottom.
  for (const [x, y, a, b = a] of points)
    drawing += pen.flat(oval(x - a * 0.1, y - b * 0.16, a * 0.9, b * 0.84), colour);
  if (spots)
    for (const [x, y, a, b = a] of points)
      drawing += pen.flat(oval(x - a * 0.3, y - b * 0.42, a * 0.46, b * 0.34), light);
  return drawing;
}

/**
 * Callers put this ground shadow down before the plant, so that trunk and leaves cover it. It
 * leans right by 0.18 of its half width: 34 gives a centre at 6.12 and a half height of 12.24.
 */
const foot = (pen: Pen, a: number, b = a * 0.36) => pen.flat(oval(a * 0.18, 1, a, b), '#2c1c38', 0.24);
const limb = (pen: Pen, path: string, width: number, paint: string) => pen.cord(path, paint, width, LINE);

export function pine(pen: Pen, scale = 1, seed = 1, colour = '#3f7358') {
  // After this the numbers are in the tree's own units, with the foot at 0,0 and up as negative y;
  // the pen carries the scale.
  pen = pen.at(0, 0, scale);
  // The draws come from one generator in a fixed order. An extra draw put in ahead of the others
  // shifts them and changes the look of a tree for a given seed.
  const dice = rng(seed);
  const f = dice() < 0.5 ? -1 : 1;
  const u = pen.at(0, 0, 1, f);
  const bark = '#8a5540';
  let drawing =
    foot(pen, 34) +
    limb(u, 'M-2 0Q-8 -34 4 -62Q12 -88 2 -120', 11, bark) +
    limb(u, 'M0 -56Q-16 -66 -30 -66M6 -78Q20 -84 30 -84', 6, bark) +
    u.line('M-4 -14Q-7 -34 2 -54', lighten(bark, 0.35), 3);
  // One flat cloud of needles: two side lobes and a taller middle one raised by 0.34 of the
  // height. Width is about half the spread, so 29 at x -34 reaches from about -63.6 to -5.
  const pad = (x: number, y: number, width: number, height: number) =>
    puff(
      u,
      [
        [x - width * 0.52, y, width * 0.5, height * 0.72],
        [x + width * 0.5, y + 1, width * 0.5, height * 0.7],
        [x, y - height * 0.34, width * 0.62, height],
      ],
      colour,
    );
  drawing +=
    pad(-34, -66, 29, 15) +
    pad(33, -88, 28, 15) +
    pad(-6, -102 - dice.r(0, 5), 32, 16) +
    pad(6, -128 - dice.r(0, 8), 25, 15);
  return drawing;
}

export function fir(pen: Pen, scale = 1, _seed = 1, colour = '#4a7a58') {
  pen = pen.at(0, 0, scale);
  let drawing = foot(pen, 26) + limb(pen, 'M0 0L0 -20', 8, '#7c4f3a');
  // Tiers run from the bottom up, and each covers the tip of the one below: they span y -14 to
  // -56, -40 to -78 and -63 to -99. Reversing the order would put the lower tips on top of the
  // upper skirts.
  for (const [y, width, height] of [
    [-14, 31, 42],
    [-40, 25, 38],
    [-63, 18, 36],
  ])
    drawing +=
      pen.solid(
        `M${-width} ${y}Q${-width * 0.5} ${y - height * 0.4} 0 ${y - height}Q${width * 0.5} ${y - height * 0.4} ${width} ${y}Q${width * 0.66} ${y + 7} ${width * 0.33} ${y + 1}Q0 ${y + 9} ${-width * 0.33} ${y + 1}Q${-width * 0.66} ${y + 7} ${-width} ${y}Z`,
        colour,
        { ink: LINE, depth: [8, 4] },
      ) +
      pen.line(
        `M${-width * 0.5} ${y - 7}Q${-width * 0.22} ${y - height * 0.4} ${-2} ${y - height * 0.72}`,
        lighten(colour, 0.26),
        4,
      );
  return drawing;
}

export function broad(pen: Pen, scale = 1, seed = 1, colour = '#7fa04c') {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  // Each call draws afresh, so a lobe moves on both axes independently. The middle lobe at 0,-44
  // takes no jitter and keeps the branch ends at that height covered.
  const j = () => dice.r(-4, 4);
  return (
    foot(pen, 36) +
    limb(pen, 'M0 0Q-3 -20 0 -44M0 -26Q10 -36 16 -44', 9, '#8a5a3c') +
    puff(
      pen,
      [
        [-24 + j(), -50 + j(), 22],
        [24 + j(), -52 + j(), 22],
        [0, -44, 24],
        [-12 + j(), -76 + j(), 23],
        [14 + j(), -78 + j(), 22],
      ],
      colour,
    )
  );
}

export function plum(pen: Pen, scale = 1, seed = 1, colour = '#e48fa6') {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  const bark = '#5a3a3c';
  const f = dice() < 0.5 ? -1 : 1;
  const u = pen.at(0, 0, 1, f);
  // Kept by name because the same ovals, as x, y, half width and half height, shape the crown and
  // then decide where the blossoms sit.
  const B = [
    [-36, -66, 18, 15],
    [-12, -84, 22, 18],
    [18, -92, 22, 18],
    [42, -72, 19, 16],
    [8, -66, 20, 15],
  ];
  let drawing =
    foot(pen, 34) +
    limb(u, 'M2 0Q-10 -22 2 -42Q10 -58 6 -78M2 -38Q-20 -44 -32 -62M6 -52Q26 -54 40 -70', 8, bark) +
    u.line('M-2 -8Q-7 -22 3 -38', lighten(bark, 0.4), 2.6) +
    puff(u, B, colour, { light: lighten(colour, 0.42) });
  for (const [x, y, a, b] of B)
    for (let i = 0; i < 3; i++) {
      // The ranges keep a blossom's centre inside its oval: even at the furthest corner 0.7² +
      // 0.6² is 0.85, below 1. Both coordinates are stored so that the petals and the red eye
      // share one spot.
      const X = x + dice.r(-a * 0.7, a * 0.7);
      const Y = y + dice.r(-b * 0.5, b * 0.6);
      drawing += u.flat(oval(X, Y, 3.4), '#fff3ef') + u.flat(oval(X, Y, 1.2), hue.cinnabar);
    }
  // Fallen petals lie around the foot, using the plain pen, and come last so that they show on top
  // of the shadow.
  for (let i = 0; i < 5; i++) drawing += pen.flat(oval(dice.r(-40, 46), dice.r(-4, 12), 3, 1.9), lighten(colour, 0.3));
  return drawing;
}

export function willow(pen: Pen, scale = 1, seed = 1, colour = '#93b257') {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  const bark = '#7a553c';
  let drawing =
    foot(pen, 40) +
    limb(pen, 'M4 0Q-8 -30 2 -62Q4 -80 -8 -96M2 -56Q16 -78 24 -92', 11, bark) +
    pen.line('M0 -10Q-7 -32 2 -54', lighten(bark, 0.35), 3);
  // Each strand is held as x, top y, bottom y and width, and is drawn in several passes below.
  const L = [];
  for (let i = 0; i < 9; i++) {
    // Runs from -1 to 1 across the crown. Squaring it makes the outer strands start lower and hang
    // further: i = 0 gives x -50 from -84 to about -34, while i = 4 gives x 0 from -98 to about
    // -56. Odd strands hang 13 lower.
    const u = (i - 4) / 4;
    const x = u * 50;
    L.push([x, -98 + u * u * 14, -34 - (1 - u * u) * 22 + (i % 2) * 13 + dice.r(-5, 5), 14]);
  }
  const cap = [
    [-34, -98, 25, 18],
    [-8, -114, 28, 21],
    [18, -112, 26, 20],
    [38, -96, 22, 17],
  ];
  // A strand bows 6 away from the trunk on its own side. At x = 0 the sign is 0, so the middle one
  // hangs nearly straight.
  const S = ([x, a, b]: Point) => `M${x} ${a}Q${x + Math.sign(x) * 6} ${(a + b) / 2} ${x + 1} ${b}`;
  // Strands and cap are inked together before either is filled, which gives the tree one outline.
  // The cap's fill has to follow the strands to hide their upper ends.
  for (const l of L) drawing += pen.line(S(l), hue.ink, l[3] + LINE * 2);
  for (const [x, y, a, b] of cap) drawing += pen.inked(oval(x, y, a, b), hue.ink, LINE * 2);
  for (const l of L) drawing += pen.line(S(l), darken(colour, 0.2), l[3]);
  // Narrower, 2 to the left and 7 shorter than the dark strand beneath, so shade stays visible on
  // the right and at the tip.
  for (const l of L) drawing += pen.line(S([l[0] - 2, l[1], l[2] - 7]), colour, l[3] * 0.6);
  for (const [x, y, a, b] of cap) drawing += pen.flat(oval(x, y, a, b), colour);
  for (const [x, y, a, b] of cap) drawing += pen.flat(oval(x - 7, y - 6, a * 0.5, b * 0.4), lighten(colour, 0.28));
  for (const l of L.filter((_, i) => i % 2 === 0))
    drawing += pen.line(`M${l[0] - 3} ${l[1] + 4}L${l[0] - 2} ${(l[1] + l[2]) / 2}`, lighten(colour, 0.3), 3);
  return drawing;
}

export function bamboo(pen: Pen, scale = 1, seed = 1, colour = '#79a848') {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  let drawing = foot(pen, 34);
  // Foot x, height and sideways lean of each stem.
  const st = [
    [-20, 108, -9],
    [17, 118, 9],
    [-2, 146, 2],
  ];
  // A pointed blade from x,y along angle a. The two control points sit at 45% of the length,
  // pushed out square to it: length 36 pushes them 8.28 each way, and the curve bulges about half
  // that.
  const leaf = (x: number, y: number, a: number, length: number) => {
    const c = Math.cos(a);
    const e = Math.sin(a);
    const width = length * 0.23;
    return `M${tenth(x)} ${tenth(y)}Q${tenth(x + c * length * 0.45 - e * width)} ${tenth(y + e * length * 0.45 + c * width)} ${tenth(x + c * length)} ${tenth(y + e * length)}Q${tenth(x + c * length * 0.45 + e * width)} ${tenth(y + e * length * 0.45 - c * width)} ${tenth(x)} ${tenth(y)}Z`;
  };
  for (const [x, height, b] of st) {
    const g = dice() < 0.5 ? colour : darken(colour, 0.1);
    // The lean grows with t squared, so a stem leaves the ground upright and bends near the top.
    // The first is at -22.25,-54 when t is 0.5.
    const P = (t: number) => [x + b * t * t, -height * t];
    const path = smooth([0, 0.33, 0.66, 1].map(P));
    drawing +=
      pen.line(path, hue.ink, 7 + LINE * 1.7) +
      pen.line(path, g, 7) +
      pen.line(smooth([0, 0.33, 0.66, 1].map((t) => [P(t)[0] - 1.6, P(t)[1]])), lighten(g, 0.45), 2.2);
    // Joints fall at 0.14, 0.31, 0.48, 0.65 and 0.82 of the height; the next step, 0.99, is past
    // the limit, so the tip has none.
    for (let t = 0.14; t < 0.95; t += 0.17) {
      const [a, y] = P(t);
      drawing += pen.line(`M${tenth(a - 3.5)} ${tenth(y)}L${tenth(a + 3.5)} ${tenth(y)}`, darken(g, 0.45), 2.8);
    }
  }
  // A second pass over the stems, so that leaves lie over every stem and not just their own. X and
  // Y repeat the stem's curve and must change with it.
  for (const [x, height, b] of st)
    for (const [t, side] of [
      [0.8, -1],
      [0.88, 1],
      [1, dice() < 0.5 ? -1 : 1],
    ]) {
      const X = x + b * t * t;
      const Y = -height * t;
      // Taking the angle from pi mirrors a leaf to the left. The three blades form one path, and
      // the flat fill after the ink hides the lines where they cross.
      const D = [-0.15, 0.5, 1.1]
        .map((o, i) => leaf(X, Y, side > 0 ? o : Math.PI - o, [36, 34, 26][i] * dice.r(0.92, 1.08)))
        .join('');
      drawing += pen.inked(D, hue.ink, LINE * 1.5) + pen.flat(D, lighten(colour, t > 0.95 ? 0.14 : 0));
    }
  return drawing;
}

export function bush(pen: Pen, scale = 1, seed = 1, colour = '#7d9a48', berry = '') {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  let drawing =
    foot(pen, 27, 8) +
    puff(
      pen,
      [
        [-15, -11, 13, 11],
        [14, -11, 13, 11],
        [0, -17, 15, 14],
      ],
      colour,
    );
  // Only the berries use the dice, so the leaves have the same shape for every seed.
  if (berry) for (let i = 0; i < 6; i++) drawing += pen.flat(oval(dice.r(-20, 20), dice.r(-24, -6), 3.2), berry);
  return drawing;
}

export function flowers(pen: Pen, scale = 1, seed = 1, colour = '#fbf6ea') {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  let drawing = '';
  for (const [a, b] of [
    [-15, 1],
    [-5, -7],
    [4, 3],
    [14, -4],
    [-5, 10],
    [20, 8],
  ]) {
    const x = a + dice.r(-3, 3);
    const y = b + dice.r(-2, 2);
    drawing +=
      pen.flat(oval(x, y + 2.5, 4, 2), '#2c1c38', 0.2) +
      pen.flat(oval(x, y, 3.8, 3), colour) +
      pen.flat(oval(x, y, 1.4, 1.2), hue.gold);
  }
  return drawing;
}

export function reeds(pen: Pen, scale = 1, seed = 1) {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  let drawing = '';
  for (let i = 0; i < 6; i++) {
    const x = -18 + i * 7;
    const height = dice.r(26, 46);
    const b = dice.r(-7, 7);
    // The control point is straight above the root, so a reed rises upright and bends towards its
    // tip.
    const path = `M${x} 0Q${x} ${-height * 0.6} ${x + b} ${-height}`;
    drawing += pen.cord(path, '#8fa84c', 3, 2);
    // Every second reed gets a head that carries on the lean. With b = 5 and height 40 it runs
    // from x+4,-38 to x+6,-50, across the stem's tip.
    if (i % 2)
      drawing += pen.cord(`M${x + b * 0.8} ${-height + 2}L${x + b * 1.2} ${-height - 10}`, '#a06a3c', 4.8, 2.35);
  }
  return drawing;
}

export function lotus(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  let drawing = '';
  // Each pad's path starts at its centre and stops short of a full turn, which leaves a wedge open
  // on the right. The flower is added afterwards, on top of the pads.
  for (const [x, y, radius] of [
    [-20, 2, 15],
    [12, -6, 13],
    [20, 9, 16],
    [-4, 14, 11],
  ])
    drawing += pen.inked(
      `M${x} ${y}L${x + radius * 0.9} ${y - radius * 0.2}Q${x + radius} ${y + radius * 0.5} ${x} ${y + radius * 0.5}Q${x - radius} ${y + radius * 0.45} ${x - radius} ${y}Q${x - radius} ${y - radius * 0.5} ${x} ${y - radius * 0.5}Q${x + radius * 0.5} ${y - radius * 0.5} ${x + radius * 0.75} ${y - radius * 0.32}Z`,
      '#6f9f5c',
      THIN,
    );
  drawing +=
    pen.inked(
      'M-6 -4Q-14 -10 -11 -18Q-5 -16 -2 -12Q-2 -20 3 -24Q8 -20 8 -12Q11 -16 17 -18Q19 -10 12 -4Q3 0 -6 -4Z',
      '#f2a9b8',
      THIN,
    ) + pen.flat('M0 -5Q-2 -14 3 -19Q8 -14 6 -5Z', '#ffd9dd');
  return drawing;
}

export interface PeakStyle {
  colour?: string;
  seed?: number;
  opacity?: number;
  /**
   * Base width of the outline; cracks, highlight and tree ink are multiples of it.
   */
  line?: number;
  /** False: nothing grows on it. */
  tree?: boolean;
}

/** A karst peak for the far edge of the map: ink wash, no hard line at its foot. */
export function peak(pen: Pen, width: number, height: number, style: PeakStyle = {}): string {
  const { colour = '#7f9c94', seed = 1, opacity = 1, line = 3, tree = true } = style;
  const dice = rng(seed);
  // SVG ids are shared by the whole document, so each peak needs its own or it could pick up
  // another's fade.
  const [fade, mask] = [freshId('pk'), freshId('mk')];
  /** Places are told in shares of its width and height. */
  const place = ([u, v]: Point): Point => [width * u, -height * v];
  // Listed from left to right, since the curve joins them in order. The summit stays at full
  // height while its neighbours vary; for a width of 200 and height of 100 the first point is
  // -84,-24.
  const outline = [
    [-0.42, 0.24],
    [-0.32, 0.5],
    [-0.2, dice.r(0.74, 0.84)],
    [-0.05, 1],
    [0.1, dice.r(0.92, 0.97)],
    [0.22, dice.r(0.66, 0.74)],
    [0.34, 0.44],
    [0.42, 0.18],
  ].map(place);
  const rock = pen.solid(`${smooth([[-width * 0.5, 10], ...outline, [width * 0.5, 10]])}Z`, colour, {
    ink: line,
    depth: [width * 0.16, -4],
    shade: darken(colour, 0.2),
    outline: darken(colour, 0.62),
  });
  const crack = () => {
    const [x, y] = [dice.r(-width * 0.26, width * 0.16), -height * dice.r(0.35, 0.8)];
    const path =
      `M${tenth(x)} ${tenth(y)}Q${tenth(x + width * 0.03)} ${tenth(y + height * 0.1)}` +
      ` ${tenth(x - width * 0.02)} ${tenth(y + height * 0.2)}`;
    return pen.line(path, darken(colour, 0.3), line * 1.5, 0.7);
  };
  const light = `M${place([-0.26, 0.56]).join(' ')}Q${place([-0.18, 0.8]).join(' ')} ${place([-0.06, 0.92]).join(' ')}`;
  const drawing =
    rock +
    [1, 2, 3, 4].map(crack).join('') +
    pen.line(light, lighten(colour, 0.4), line * 1.8, 0.8) +
    (tree ? treesOn(pen, place, mix('#5b8060', colour, 0.3), line * 0.7) : '');
  // The mask is measured in user space and its group has no transform, so the corners go through
  // the pen first. At height 100 and scale 1 the fade starts near y -93 and ends near 5.5, above
  // the rock's closing edge at 10, which therefore stays hidden.
  const [left, top] = pen.point(-width, -height * 1.5);
  const [right, foot] = pen.point(width, 12);
  const room = `x="${left}" y="${top}" width="${right - left}" height="${foot - top}"`;
  return (
    `<linearGradient id="${fade}" x1="0" y1="0" x2="0" y2="1"><stop offset=".35" stop-color="#fff"/><stop offset=".96" stop-color="#000"/></linearGradient>` +
    `<mask id="${mask}" maskUnits="userSpaceOnUse" ${room}><rect ${room} fill="url(#${fade})"/></mask>` +
    `<g mask="url(#${mask})"${opacity < 1 ? ` opacity="${opacity}"` : ''}>${drawing}</g>`
  );
}

/**
 * The shares follow the outline in peak and need to move with it. Crown sizes are in plain units,
 * so trees keep their size on a larger peak.
 */
const treesOn = (pen: Pen, place: (share: Point) => Point, colour: string, ink: number): string =>
  [
    [-0.06, 0.99],
    [0.1, 0.93],
    [-0.22, 0.72],
    [0.25, 0.6],
  ]
    .map(place)
    .map(([x, y]) => {
      const crown = [
        [x - 7, y, 9, 6],
        [x + 7, y, 9, 6],
        [x, y - 6, 10, 7],
      ];
      return puff(pen, crown, colour, { ink, spots: false });
    })
    .join('');
