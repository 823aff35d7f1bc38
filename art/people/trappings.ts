/** Things that only one hero wears or carries in front, drawn round the hip. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, tenth } from '../svg';
import { cord, flat, hue, ink, lighten, line, type Spot, shade, solid, tube } from './brush';
import type { Build } from './builds';

/** The polite burglar's own front door. */
export const door = (): string =>
  at(
    112,
    -66,
    1,
    solid('M-58 -166H58V142H-58Z', hue.wood, { depth: 8 }) +
      solid('M-44 -150H44V132H-44Z', hue.cinnabar, {
        depth: 9,
        inner:
          line('M0 -156V140', shade(hue.cinnabar, 0.45), 4) +
          each([-120, -84, 64, 100], (y) => each([-28, 28], (x) => inked(circle(x, y, 7), hue.gold, 3.5))),
      }) +
      inked(circle(0, -22, 19), hue.gold, 5) +
      cord(circle(0, 4, 19), lighten(hue.gold, 0.3), 5.5, 3.75),
    4,
  );

/** Red chilies on a string, as thick as a boa. */
export function garland(build: Build): string {
  // Two above the top of the torso; y is negative upwards from the hip.
  const neck = -build.torso - 2;
  // A guide that is never drawn itself: only positions and normals along it are used, to set the
  // pods. It runs from the left of the neck down below the belt and up again on the right.
  const string = tube(
    [
      [-30, neck],
      [-44, -58],
      [-40, 0],
      [-16, 40],
      [10, 50],
      [36, 38],
      [56, 0],
      [56, -58],
      [42, neck],
    ],
    () => 3,
  );
  // The stalk is at 0, 0 and the tip points down to y = 40, which is why the turn below adds half
  // a circle.
  const pod = 'M-9 -2Q0 -8 9 -2Q13 18 2 40Q-10 20 -9 -2Z';
  const pods = Array.from({ length: 27 }, (_, index) => {
    // The added half keeps the first and last pod half a gap away from the ends of the string.
    const [x, y, normalX, normalY] = string.at((index + 0.5) / 27);
    // The direction of the normal in degrees clockwise from straight up: a normal of 0, -1 gives
    // 0, and 1, 0 gives 90.
    const outward = (Math.atan2(normalX, -normalY) * 180) / Math.PI;
    // A tip that points down needs 180 more to follow the normal. Neighbours lean to opposite
    // sides by unequal amounts, so the chain looks bushy: for an outward direction of 90, odd pods
    // get 304 and even ones 240.
    const turn = tenth(outward + 180 + (index % 2 ? 34 : -30));
    // Every third pod is the brighter one. As the lean changes with every second pod, the same
    // pair of lean and colour returns only after six.
    const red = index % 3 ? '#c7382c' : '#e0562f';
    return {
      z: index % 2,
      drawing: at(x, y, 0.92, solid(pod, red, { depth: 3, ink: 4 }) + line('M0 -6V-1', hue.moss, 6), turn),
    };
  });
  // Paints all even pods first and the odd ones over them, so each odd pod overlaps both
  // neighbours. The sort is stable and keeps the order along the string within each layer.
  return each(
    pods.sort((one, other) => one.z - other.z),
    ({ drawing }) => drawing,
  );
}

/** The plank from which three feet are missing. */
export const plank = (build: Build): string =>
  at(
    -20,
    -build.torso - 6,
    1,
    solid('M-300 -19H296L304 17H-304Z', '#c99a5e', {
      depth: 6,
      inner:
        line('M-290 -4H-120M-80 4H60M110 -6H280M-200 9H-150', shade('#c99a5e', 0.4), 3.4) +
        flat(ellipse(-232, 2, 9, 6), shade('#c99a5e', 0.45)) +
        flat(ellipse(200, -1, 9, 6), shade('#c99a5e', 0.45)),
    }) + inked('M-304 -19H-282L-286 17H-308Z', '#e5c08a', 4.5),
    -7,
  );

/** The frame of a window through which its owner has run, with the curtain. */
export const windowFrame = (build: Build): string =>
  at(
    16,
    -build.torso + 4,
    1,
    solid('M-112 14C-146 50 -126 92 -142 128L-116 116L-100 132L-84 112L-66 122C-72 84 -84 60 -62 30Z', '#e9dcc0', {
      depth: 6,
      inner: each(
        [
          [-112, 60],
          [-92, 92],
          [-118, 104],
          [-84, 56],
        ],
        ([x, y]) => flat(circle(x, y, 5.5), hue.cinnabar),
      ),
    }) +
      `<path d="M-134 -66H134V52H-134ZM-108 -42V28H108V-42Z" fill="${hue.wood}" fill-rule="evenodd" stroke="${INK}"` +
      ' stroke-width="5" stroke-linejoin="round"/>' +
      line('M-126 -58H126M-126 -58V44', lighten(hue.wood, 0.4), 3.4) +
      cord('M-108 -8L-86 -12M108 -6L84 -14M64 28L60 10', hue.wood, 6) +
      inked('M120 -66L150 -84L138 -58Z', hue.wood, 4.5),
    -7,
  );

/** The cat on its owner's shoulders. */
export const cat = (build: Build): string => {
  // `catTail` repeats this colour and the next as literals, so a change here must be made there
  // too, or the tail no longer matches.
  const coat = '#e39a45';
  const dark = '#b5682a';
  // Painted from back to front: the body across the shoulders with its stripes, the part that
  // hangs down in front, and last the head, which covers the end of the body. Inside the head the
  // ears come before the face, which hides their lower edges.
  return at(
    8,
    -build.torso + 8,
    1,
    solid(
      'M-106 40C-124 -8 -84 -40 -20 -30C40 -42 116 -34 124 16C126 48 92 60 70 38C34 16 -30 18 -58 42C-70 66 -98 62 -106 40Z',
      coat,
      {
        depth: 9,
        inner: line('M-84 -30L-72 -4M-58 -36L-50 -8M-30 -36L-26 -10M40 -38L38 -12M66 -36L60 -10', dark, 9),
      },
    ) +
      solid('M84 26Q70 50 78 66Q92 74 102 62Q106 40 104 24Z', coat, { depth: 4 }) +
      at(
        112,
        -4,
        1,
        solid('M-38 -26L-42 -62L-12 -44ZM38 -26L44 -60L14 -44Z', coat, { depth: 3 }) +
          solid('M-46 -4C-50 -36 -26 -50 0 -50C28 -50 50 -36 46 -4C42 24 22 32 0 32C-24 32 -42 24 -46 -4Z', coat, {
            depth: 6,
            inner: flat(ellipse(0, 18, 24, 15), '#fbf0dc') + line('M-10 -50V-34M0 -52V-32M10 -50V-34', dark, 6),
          }) +
          ink('M-30 -10Q-20 -2 -10 -10M10 -10Q20 -2 30 -10', 5) +
          flat('M-6 4H6L0 11Z', '#a8503f') +
          ink('M0 11Q-8 20 -14 14M0 11Q8 20 14 14', 3.4) +
          ink('M-34 8L-56 4M-34 14L-54 18M34 8L56 4M34 14L54 18', 2.8),
        8,
      ),
  );
};

/** The cat's tail, which moves also while she sleeps. */
export const catTail = (): string => {
  // Starts at 0, 0, the root of the tail, and is used twice below, so that the stripes follow
  // exactly the same curve.
  const path = 'M0 0C-34 20 -30 70 -24 96C-18 124 8 124 6 104';
  // The stripes are dashes as wide as the tail, 9 long with gaps of 18. The negative offset pushes
  // them 12 along the path: the root stays plain, and the stripes lie at 12 to 21, 39 to 48 and so
  // on.
  return (
    cord(path, '#e39a45', 20, 5) +
    `<path d="${path}" fill="none" stroke="#b5682a" stroke-width="20" stroke-dasharray="9 18" stroke-dashoffset="-12"/>`
  );
};

/** The red thread of the matchmaker. */
export const redThread = (build: Build): string => {
  const { torso, waist, hip } = build;
  // Three strands in one path, so that a single cord draws them all alike: across the chest, above
  // the belt and round the hip. Their ends lie 2 to 8 outside the measures of the body, so the
  // thread seems to go on behind it.
  const path =
    `M${-waist - 4} ${-torso + 40}Q0 ${-torso + 70} ${waist + 4} ${-torso + 44}` +
    `M${-waist - 2} -40Q0 -12 ${waist + 2} -48M${-hip - 6} 12Q0 44 ${hip + 8} 4`;
  const heart = 'M0 8Q-22 -8 -12 -20Q-3 -26 0 -14Q3 -26 12 -20Q22 -8 0 8Z';
  // The heart sits on the lowest strand, whose middle sags to y = 26 whatever the width of the
  // hip. It is painted after the cord and covers it there.
  return cord(path, '#e0432f', 4.5, 1.5) + at(14, 28, 1.2, inked(heart, '#e0432f', 4), 8);
};

/** The boat that a sailor wears round his waist. */
export const boatHull = (): string =>
  solid('M-156 -52Q-138 34 -74 44H84Q158 34 190 -70Q150 -38 104 -34H-92Q-132 -36 -156 -52Z', '#9a6a3f', {
    depth: 11,
    inner: line('M-170 -18Q0 16 190 -30M-160 10Q0 34 160 8', shade('#9a6a3f', 0.42), 4),
  }) +
  cord('M-156 -52Q-132 -36 -92 -34H104Q150 -38 190 -70', hue.bone, 10) +
  at(142, -14, 1, inked(ellipse(0, 0, 11, 9), '#fff', 4) + flat(circle(3, 0, 5), INK));

/** A drum that wakes three streets. */
export const bellyDrum = (): string =>
  solid('M-104 -82Q8 -104 120 -82Q134 -34 120 14Q8 36 -104 14Q-118 -34 -104 -82Z', hue.cinnabar, {
    depth: 11,
    inner: line('M-60 -100V40M-20 -104V40M36 -104V40M78 -100V40', shade(hue.cinnabar, 0.4), 3.6),
  }) +
  each(
    [-104, 120],
    (x, index) =>
      inked(ellipse(x, -34, 17, 49), hue.bone, 5) +
      each([-36, -12, 12, 36], (y) => flat(circle(x + (index ? -24 : 24), -34 + y, 5.5), hue.gold)),
  ) +
  cord('M-40 -92Q-30 -110 -26 -124M56 -92Q50 -110 44 -124', hue.leather, 8);

/** A skull, but made of dumplings: the sign of a house that serves at midnight. */
export const dumplingSkull = (build: Build): string => {
  // The eyes, before they are drawn closer together and lower: -13, -12 ends up at -10.4, -6 in
  // the skull's own measures.
  const places: Spot[] = [
    [-13, -12],
    [13, -12],
  ];
  // The white cloth comes first and the skull over it. Only the height depends on the build; the
  // width is fixed, so a broader body doesn't widen the sign.
  return at(
    8,
    -build.torso + 62,
    1,
    solid('M-36 -34H36L44 66Q0 80 -44 66Z', hue.snow, { depth: 6 }) +
      at(
        0,
        20,
        0.95,
        solid('M-26 -6Q-26 -30 0 -30Q26 -30 26 -6Q24 8 14 10V20H-14V10Q-24 8 -26 -6Z', '#f3e2bd', {
          depth: 4,
          ink: 4,
        }) +
          each(places, ([x, y]) => flat(circle(x * 0.8, y + 6, 5.5), INK)) +
          ink('M-5 12V20M5 12V20', 3),
      ),
  );
};

/** The bubble at a sleeper's nose. */
export const snoreBubble = (): string =>
  `<g opacity=".86">${solid(circle(30, -22, 27), '#cfe6ee', { depth: 5, ink: 4.5 })}</g>` +
  line('M16 -30Q20 -42 32 -42', '#fff', 5) +
  ink('M2 -2L10 -6', 5);

/** Two plumes longer than their wearer, drawn round the brim of his crown. */
export const stagePlumes = (): string => {
  // `side` is -1 for the left and 1 for the right. The feather is described once, sweeping to the
  // left; the right one is its mirror image, through the factor `-side`.
  const plume = (side: number) => {
    // Rises, bends outwards and falls below its own root again. The width shrinks along the way,
    // from 10 at the root towards 5 at the tip.
    const feather = tube(
      [
        [0, 0],
        [-18, -70],
        [-62, -134],
        [-122, -146],
        [-56, -96],
        [-184, -30],
      ],
      (along) => 10 - along * 5,
    );
    // Dividing by 14 for 13 bars leaves both ends of the feather free.
    const bars = Array.from({ length: 13 }, (_, index) => {
      const [x, y, normalX, normalY] = feather.at((index + 1) / 14);
      // Goes 12 to each side, more than the feather's greatest width value of 10, so a bar crosses
      // it completely everywhere.
      return `M${x - normalX * 12} ${y - normalY * 12}L${x + normalX * 12} ${y + normalY * 12}`;
    }).join('');
    // The roots stand at -28 and 40, evenly about x = 6 rather than about 0.
    return at(
      6 + side * 34,
      -56,
      [-side, 1],
      solid(feather.path, '#a4552f', { depth: 2, inner: line(bars, hue.bone, 5.5) }),
    );
  };
  return plume(-1) + plume(1);
};
