/** What hands hold. 0, 0 is the grip and the business end points up. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect } from '../svg';
import { cord, edged, flat, hue, ink, lighten, line, mix, pointed, ring, shade, solid } from './brush';
import { patterns } from './patterns';
import { onFan, rod, tassel, weapons } from './weapons';

/** Tassels hang from the pommel as a layer of their own, so that they always fall down. */
export const tassels: Record<string, readonly [x: number, y: number]> = {
  jian: [0, 32],
  jade: [0, 32],
  flute: [0, 36],
  brush: [0, 56],
};

/**
 * Drawn from its own 0, 0, which addArms puts at the pommel: six units of cord, then the tassel
 * from 8 on.
 */
export const drawTassel = (sash: string) => line('M0 0V6', sash, 4) + tassel(0, 8, sash, 0);

/**
 * Each entry takes the accent and the sash colour and may ignore either. Parts are joined in
 * order, so later ones cover earlier ones. Things here are merely carried, while those in weapons
 * count as swung.
 */
const things = {
  none: () => '',
  /** Swept with, not fought with: its end points down. */
  broom: () =>
    rod(-150, 66, 6.5, '#b3865a') +
    solid('M-13 60H13L44 150Q30 162 18 150Q8 164 -4 152Q-16 164 -26 150Q-38 160 -46 148Z', '#d9b15c', {
      depth: 7,
      inner: line('M-8 80L-26 148M0 80L-4 150M8 80L20 148', '#a87b32', 3.4),
    }) +
    inked('M-16 56H16L18 72H-18Z', hue.cinnabar, 4.5),
  // The bar spans -184 to -169 and is drawn after the pole, so it hides the pole's end at -172.
  // The teeth stand on its upper edge, 20 apart.
  rake: () =>
    rod(-172, 150, 6.5, hue.wood) +
    inked(rect(-50, -184, 100, 15, 5), hue.wood, 5) +
    each([-40, -20, 0, 20, 40], (x) => inked(`M${x - 5} -184L${x} -218L${x + 5} -184Z`, hue.bamboo, 4)),
  spoon: () =>
    rod(-168, 168, 8, hue.wood, { inner: line('M-3 -150V150', lighten(hue.wood, 0.4), 2.6) }) +
    solid('M-10 -160C-54 -176 -58 -252 0 -262C58 -252 54 -176 10 -160Z', hue.wood, {
      depth: 7,
      inner: flat(ellipse(2, -212, 28, 36), shade(hue.wood, 0.3)) + flat(ellipse(0, -198, 22, 18), '#a25b86'),
    }),
  // index % 3 is 0 for the first and the last hoop, which get 15, and 1 or 2 for those between,
  // which get 19, so the head bulges in the middle.
  dipper: (accent) =>
    rod(-62, 40, 5.5, hue.wood) +
    each([-70, -84, -98, -112], (y, index) => inked(ellipse(0, y, index % 3 ? 19 : 15, 8), hue.bamboo, 4.5)) +
    pointed('M-12 -66Q-14 -34 -8 -26Q-2 -34 -4 -64Z', accent, 3.5),
  // The fold lines meet at 0, 6, and the seal is drawn over that point.
  letter: () =>
    at(
      0,
      -14,
      1,
      inked(rect(-38, -27, 76, 54, 5), hue.snow, 5) +
        line('M-35 -23L0 6L35 -23', '#a08d7c', 3.6) +
        solid(circle(0, 7, 11), hue.cinnabar, { depth: 2, ink: 4 }),
      -8,
    ),
  /** A kite's. */
  reel: (accent) =>
    ink('M0 -26Q40 -90 30 -170', 2.8) +
    rod(-30, 34, 6, hue.wood) +
    solid(circle(0, -28, 27), hue.bamboo, { depth: 5, inner: line(circle(0, -28, 17), shade(hue.bamboo, 0.45), 3.4) }) +
    inked(circle(0, -28, 8), accent, 4),
  twistedTowel: () =>
    solid(
      'M-9 20C-16 -50 -40 -92 0 -134C40 -170 100 -150 118 -112C96 -120 58 -126 36 -98C16 -70 22 -30 11 20Z',
      hue.snow,
      {
        depth: 5,
        inner: line(
          'M-14 -12L12 -22M-20 -46L14 -54M-24 -84L20 -82M2 -132L34 -100M46 -154L58 -116M88 -146L84 -116',
          hue.jade,
          5,
        ),
      },
    ),
  // Leaves point left and right in turn, as the sign of their angle changes. The blossoms shrink
  // towards the top with radii of 7, 6 and 5, and index % 2 pushes the middle one 4 to the side.
  catnip: () =>
    cord('M0 24Q-4 -30 6 -78', hue.moss, 4, 2.5) +
    each(
      [
        [-2, -16, -60],
        [0, -28, 56],
        [2, -46, -52],
        [4, -60, 48],
      ],
      ([x, y, turn]) => at(x, y, 1, solid('M0 2Q-14 -14 0 -34Q14 -14 0 2Z', '#7f9b4d', { depth: 3, ink: 4 }), turn),
    ) +
    each([-78, -90, -102], (y, index) => inked(circle(7 + (index % 2) * 4, y, 7 - index), '#b9a7c9', 3.5)),
  // The disc reaches from -144 to -32, so it hides the end of the handle at -34. The cord follows
  // the same circle and covers its edge.
  roundFan: (accent, sash) =>
    rod(-34, 44, 5.5, hue.lacquer) +
    solid(circle(0, -88, 56), hue.snow, {
      depth: 6,
      inner: at(-8, -82, 1.8, patterns.plum(sash)) + line('M30 -130Q10 -100 16 -40', '#8a6a48', 3.4),
    }) +
    cord(circle(0, -88, 56), accent, 5, 3) +
    tassel(0, 46, sash, 0, 0.75),
  lampTree: (accent, sash) => {
    const lamps = [
      [0, -298],
      [-46, -268],
      [46, -268],
      [-92, -224],
      [-32, -216],
      [32, -216],
      [92, -224],
      [-62, -166],
      [62, -166],
    ];
    // Goes from back to front: glow, pole, branches, lamps. A lamp covers the end of its branch,
    // as at x 62, where the branch stops at -176 and the lamp's body spans -182 to -146.
    return (
      flat(circle(0, -222, 150), '#ffd98a', 0.3) +
      rod(-262, 150, 6.5, hue.lacquer) +
      cord(
        'M0 -150Q-52 -150 -62 -176M0 -150Q52 -150 62 -176M0 -190Q-82 -190 -92 -236M0 -190Q82 -190 92 -236M0 -236Q-42 -236 -46 -280M0 -236Q42 -236 46 -280',
        accent,
        4.5,
        2.75,
      ) +
      each(lamps, ([x, y]) =>
        at(
          x,
          y,
          1,
          solid('M-15 -16Q-23 2 -15 20H15Q23 2 15 -16Z', '#f0a24a', {
            depth: 4,
            ink: 4.5,
            inner: flat(ellipse(-1, 3, 10, 13), '#fff0bd'),
          }) +
            inked(rect(-10, -21, 20, 7, 3), sash, 3.5) +
            inked(rect(-10, 18, 20, 7, 3), sash, 3.5),
        ),
      ) +
      inked(rect(-9, 142, 18, 14, 5), accent, 4.5)
    );
  },
  // The sock's upper edge at -232 lies just above the pole's end at -230 and hides it.
  sockPole: () =>
    rod(-230, 96, 6, hue.bamboo, { inner: line('M-8 -150H8M-8 -70H8M-8 10H8', shade(hue.bamboo, 0.5), 3) }) +
    solid(
      'M-8 -232H62C66 -190 62 -150 76 -124C96 -108 138 -112 146 -84C148 -58 108 -46 66 -54C20 -62 0 -100 -2 -150Z',
      '#a79a4e',
      {
        depth: 9,
        inner:
          line('M-10 -206H70M-10 -186H70', '#6b4f6d', 9) +
          at(44, -96, 1, inked(rect(-13, -12, 26, 24, 3), '#c9704a', 3.6), 20) +
          flat(circle(116, -86, 9), '#7f7436'),
      },
    ) +
    at(
      128,
      -148,
      1,
      `<path d="M-30 6Q-42 -14 -20 -20Q-8 -40 12 -26Q36 -30 34 -8Q36 8 16 8Z" fill="#9fb45c" opacity=".85"` +
        ` stroke="${INK}" stroke-width="4"/>`,
    ) +
    each(
      [
        [92, -190],
        [168, -128],
      ],
      ([x, y]) =>
        at(
          x,
          y,
          1,
          flat(ellipse(-6, -6, 6, 4), '#dfe9ee') +
            flat(ellipse(6, -6, 6, 4), '#dfe9ee') +
            flat(ellipse(0, 0, 6, 5), INK),
        ),
    ),
  // The tubes widen upwards from 18 to 24 to 34, and bands cover the joints and the lower end. One
  // index picks half the width and the full width, so the band at -66 gets 18 and 36 and stays
  // centred. Both lists must keep the order of the heights.
  spyglass: (accent) =>
    solid('M-9 26V-20H9V26Z', hue.lacquer, { depth: 3 }) +
    solid('M-12 -20V-66H12V-20Z', hue.wood, { depth: 4 }) +
    solid('M-17 -66V-112H17V-66Z', hue.lacquer, { depth: 4 }) +
    each([-20, -66, -112, 26], (y, index) =>
      inked(rect(-[14, 18, 20, 12][index]!, y - 5, [28, 36, 40, 24][index]!, 11, 4), accent, 4),
    ),
  // Each stick rises 4 more than the one before: the tops lie at -78, -82, -86 and -90 before the
  // shift and the turn. The cup comes last and hides their lower ends.
  fortuneSticks: (_, sash) =>
    each([-24, -10, 4, 18], (turn, index) =>
      at(
        0,
        -20,
        1,
        inked(rect(-5, -78 - index * 4, 10, 70, 3), hue.bamboo, 4) +
          flat(rect(-4, -74 - index * 4, 8, 12, 2), hue.cinnabar),
        turn,
      ),
    ) + solid('M-24 -44H24L20 24Q0 32 -20 24Z', sash, { depth: 5, inner: line('M-30 -28H30M-30 12H30', hue.gold, 5) }),
  // The dark oval goes on last and turns the flat upper edge at -150 into an open mouth.
  trumpet: (accent) =>
    solid('M-7 44L-11 -46C-14 -100 -40 -132 -80 -150H80C40 -132 14 -100 11 -46L7 44Z', accent, {
      depth: 7,
      inner: line('M-20 -20H20M-20 -44H20', shade(accent, 0.4), 5) + line('M-34 -134Q-8 -110 -4 -60', '#fff', 6, 0.55),
    }) + inked(ellipse(0, -150, 82, 23), shade(accent, 0.42), 5),
  drumstick: (_, sash) =>
    rod(-70, 34, 9, hue.bamboo) +
    solid(circle(0, -80, 19), hue.snow, { depth: 4 }) +
    edged('M-4 32Q-24 52 -18 78L-6 68L2 82Q12 56 5 32Z', sash, 4.5),
  ladle: () =>
    rod(-148, 48, 6, hue.wood, { inner: line('M-2 -130V30', lighten(hue.wood, 0.4), 2.4) }) +
    solid('M-8 -140C-44 -136 -52 -188 -44 -206H44C52 -188 44 -136 8 -140Z', '#8f989c', { depth: 7 }) +
    inked(ellipse(0, -206, 45, 13), '#5f676d', 5),
  gongStick: () => rod(-64, 34, 5.5, hue.wood) + solid(circle(0, -74, 18), hue.cinnabar, { depth: 4 }),
  // The blade breaks off in jags between -50 and -66. Its shading begins at x 0, so only the right
  // half darkens.
  stump: (accent) =>
    solid('M-10 -20V-58L-3 -50L3 -66L10 -52V-20Z', hue.steel, {
      depth: 0,
      inner: flat('M0 -80V-10H20V-80Z', shade(hue.steel, 0.3)),
    }) +
    inked('M-26 -26Q0 -34 26 -26L22 -13Q0 -19 -22 -13Z', accent, 5) +
    rod(-14, 26, 6.5, hue.lacquer) +
    inked(circle(0, 31, 8), accent, 4.5),
  fan: (accent, sash) => {
    // Six steps share 116 degrees: index 0 lies at -58, index 3 at 0 and index 6 at 58, two
    // degrees inside each edge of the paper.
    const folds = each([0, 1, 2, 3, 4, 5, 6], (index) => `M0 6L${onFan(84, -58 + (116 * index) / 6)}`);
    // Runs out along one side, round the outer arc of 90, in along the other side and back round
    // the inner arc of 34, hence the opposite sweep flags 1 and 0. At 120 degrees both arcs are
    // less than a half circle, so the large-arc flag stays 0.
    const paper = `M${onFan(34, -60)}L${onFan(90, -60)}A90 90 0 0 1 ${onFan(90, 60)}L${onFan(34, 60)}A34 34 0 0 0 ${onFan(34, -60)}Z`;
    return (
      solid(paper, hue.snow, {
        depth: 5,
        inner:
          line(folds, '#c8b49c', 2.6) +
          at(-26, -56, 1.25, patterns.plum(sash), -24) +
          at(14, -66, 1.25, patterns.plum(sash), 10) +
          at(44, -44, 1, patterns.plum(sash), 30) +
          line(`M${onFan(88, -60)}A88 88 0 0 1 ${onFan(88, 60)}`, sash, 10),
      }) +
      each([-60, -36, -12, 12, 36, 60], (degrees) => cord(`M0 6L${onFan(34, degrees)}`, hue.bamboo, 2.2, 1.9)) +
      inked(circle(0, 4, 7), accent, 4.5) +
      tassel(0, 10, sash, 10, 0.9)
    );
  },
  flute: (accent) =>
    rod(-118, 34, 7, '#7fa05a', {
      inner:
        each([-90, -64, -46, -28, -10], (y) => flat(circle(-1, y, 3), INK)) + line('M-12 -104H12M-12 20H12', accent, 5),
    }),
  /** A lute. */
  pipa: (accent, sash) =>
    solid('M-7 -150H11L12 -66C46 -40 52 20 36 50Q20 68 2 68Q-16 68 -32 50C-48 20 -42 -40 -8 -66Z', '#a8602f', {
      depth: 8,
      inner:
        flat('M-34 30H40V44H-34Z', hue.lacquer) +
        line('M-3 -150V36M2 -150V36M7 -150V36', hue.snow, 2.2) +
        line('M-30 -10Q-32 -34 -16 -48', '#fff', 7, 0.35),
    }) +
    inked('M-9 -146L-16 -172Q2 -186 20 -172L13 -146Z', hue.lacquer, 4.5) +
    each([-164, -152], (y) => cord(`M-24 ${y}H28`, accent, 2.4, 2.3)) +
    tassel(14, -140, sash, -8, 0.85),
  /** A zither. */
  guqin: (accent, sash) =>
    solid('M-22 -116Q0 -126 22 -116L24 78Q0 88 -24 78Z', '#5f3226', {
      depth: 6,
      inner:
        line('M-12 -120V80M-4 -120V80M4 -120V80M12 -120V80', '#ead9b6', 2) +
        each([-90, -60, -30, 0, 30], (y) => flat(circle(18, y, 2.6), hue.snow)),
    }) +
    inked(rect(-26, -104, 52, 9, 3), accent, 4) +
    tassel(-12, 80, sash, 6, 0.8),
  // The string is drawn twice, pale and broad, then thin in ink, and before the stave so that the
  // wood covers its ends. The factor 0.97 tilts the bindings towards the grip: the lower one runs
  // from 74 to 71.78.
  bow: (accent) =>
    line('M-26 -118L-46 0L-26 118', hue.snow, 4.5) +
    ink('M-26 -118L-46 0L-26 118', 2) +
    solid(
      'M-30 -122C20 -100 12 -40 6 0C12 40 20 100 -30 122L-24 112C4 90 -6 36 -8 0C-6 -36 4 -90 -24 -112Z',
      '#9a4a32',
      { depth: 3 },
    ) +
    inked(rect(-11, -17, 20, 34, 6), accent, 5) +
    each([-74, 74], (y) => line(`M-8 ${y}L14 ${y * 0.97}`, accent, 6)),
  // The canopy hides the end of the shaft at -200. Its ribs run from the top at 0, -294 to the
  // points between the scallops at ±38 and ±90, so the outline and the ribs must change together.
  umbrella: (accent, sash) =>
    rod(-200, 46, 4.5, hue.bamboo) +
    solid(
      'M-140 -186Q-116 -282 0 -294Q116 -282 140 -186Q114 -202 90 -184Q64 -202 38 -184Q0 -202 -38 -184Q-64 -202 -90 -184Q-114 -202 -140 -186Z',
      sash,
      {
        depth: 10,
        inner:
          line(
            'M0 -294Q-74 -250 -90 -184M0 -294Q-32 -250 -38 -184M0 -294Q32 -250 38 -184M0 -294Q74 -250 90 -184',
            shade(sash, 0.4),
            3.6,
          ) +
          at(-84, -222, 1.5, patterns.plum(hue.snow), -20) +
          at(-46, -262, 1.1, patterns.plum(hue.snow), -10) +
          at(34, -256, 1.4, patterns.plum(hue.snow)) +
          at(92, -220, 1.5, patterns.plum(hue.snow), 20),
      },
    ) +
    inked(rect(-7, -312, 14, 22, 5), accent, 4.5) +
    cord('M0 46Q2 64 16 60', hue.bamboo, 3.4, 2.3),
  // One needle is drawn upright and turned by -26, 0 and 26 degrees round the grip. The thin white
  // line must follow the broad ink one to show on it.
  needles: (_accent, sash) =>
    each([-26, 0, 26], (turn) =>
      at(
        0,
        0,
        1,
        ink('M0 -10V-56', 6.5) + line('M0 -12V-54', '#fff', 2.6) + inked(circle(0, -62, 5.5), sash, 3.8),
        turn,
      ),
    ),
  pestle: () => solid('M-9 -62H9L15 36Q14 50 0 50Q-14 50 -15 36Z', '#c9b79d', { depth: 4 }),
  // The glass is the sash colour mixed with white, so that the liquid in the plain sash colour
  // stands out.
  flask: (_accent, sash) =>
    solid('M-9 -52H9V-30C42 -18 44 32 0 34C-44 32 -42 -18 -9 -30Z', mix(sash, '#ffffff', 0.55), {
      depth: 4,
      inner:
        flat('M-50 -4Q-14 -14 4 -4T50 -4V50H-50Z', sash) +
        flat(circle(-10, 10, 5), lighten(sash, 0.5)) +
        flat(circle(8, 18, 3.6), lighten(sash, 0.5)) +
        flat(circle(14, 4, 3), lighten(sash, 0.5)),
    }) +
    inked(rect(-12, -64, 24, 14, 5), hue.wood, 4.5) +
    line('M-22 4Q-22 -12 -12 -20', '#fff', 5, 0.8),
  gourd: (_accent, sash) =>
    solid(
      'M0 -64Q18 -64 18 -46Q16 -36 24 -30Q40 -14 34 10Q26 30 0 30Q-26 30 -34 10Q-40 -14 -24 -30Q-16 -36 -18 -46Q-18 -64 0 -64Z',
      '#c98a3f',
      {
        depth: 6,
        inner: cord('M-26 -30Q0 -20 26 -30', sash, 6, 3) + line('M-22 0Q-22 -12 -14 -18', '#fff', 6, 0.5),
      },
    ) + inked(rect(-7, -76, 14, 16, 4), hue.cinnabar, 4.5),
  bowl: () =>
    solid('M-28 -22H28Q26 8 0 8Q-26 8 -28 -22Z', '#a9b7b4', { depth: 5 }) +
    inked(ellipse(0, -22, 28, 8), '#fff7e6', 4.5) +
    flat('M-30 -24L-22 -10L-18 -22Z', INK),
  book: (_accent, sash) =>
    solid('M-30 -48H26Q30 -48 30 -44V2Q30 6 26 6H-30Z', sash, {
      depth: 5,
      inner: flat('M-2 -40H18V-8H-2Z', hue.snow) + ink('M8 -34V-14', 4) + ink('M-22 -48V6', 3),
    }) + line('M-30 2H28', hue.snow, 5),
  // The rollers stand at ±44 and are drawn over the sheet's edges at ±42.
  scroll: (accent) =>
    solid('M-42 -30H42V18H-42Z', hue.snow, {
      depth: 5,
      inner: line('M-24 -18V6M-10 -18V0M4 -18V8M18 -18V2', '#8b7a6c', 3.6),
    }) +
    each([-44, 44], (x) =>
      at(
        x,
        -6,
        1,
        rod(-34, 34, 6, hue.lacquer) + inked(circle(0, -38, 5), accent, 4) + inked(circle(0, 38, 5), accent, 4),
      ),
    ),
  // On each rod one bead lies above the bar at -38 and two below. Rods with an odd index take the
  // accent colour and have their middle bead at -22, the others the sash colour and -27.
  abacus: (accent, sash) =>
    inked(rect(-44, -66, 88, 74, 6), hue.wood, 5) +
    flat(rect(-35, -57, 70, 56, 3), hue.paper) +
    each(
      [-24, -8, 8, 24],
      (x, index) =>
        ink(`M${x} -57V-1`, 3) +
        each([-48, -27 + (index % 2) * 5, -13], (y) => inked(ellipse(x, y, 7.4, 5), index % 2 ? accent : sash, 3)),
    ) +
    ink('M-36 -38H36', 5),
  // The lantern is drawn from its own hook at 0, 0 and then moved to the end of the bent handle.
  // Its glow comes before the body and so lies behind it.
  lantern: (accent, sash) =>
    cord('M0 0V-30Q0 -48 22 -50', hue.bamboo, 2.6, 2.2) +
    at(
      26,
      -48,
      1,
      ink('M0 0V14', 3.5) +
        flat(circle(0, 38, 54), '#ffd98a', 0.35) +
        solid('M-24 14Q-36 38 -24 62H24Q36 38 24 14Z', '#e0623f', {
          depth: 5,
          inner:
            line('M-9 12Q-15 38 -9 64M9 12Q15 38 9 64', '#a53c28', 3.2) +
            flat(ellipse(-4, 38, 14, 17), '#ffd98a', 0.75),
        }) +
        inked(rect(-16, 8, 32, 9, 3), accent, 4) +
        inked(rect(-16, 59, 32, 9, 3), accent, 4) +
        tassel(0, 70, sash, 0, 0.7),
    ),
  // The middle lies 34 above the grip and the radius is 38, so the ring passes through the hand at
  // 4, where the band in the sash colour covers it.
  ring: (_accent, sash) =>
    ring(circle(0, -34, 38), hue.steel, 10, 4.5) +
    each([0, 60, 120, 180, 240, 300], (turn) => at(0, -34, 1, inked('M-8 -44L0 -62L8 -44Z', hue.steel, 4.5), turn)) +
    inked(rect(-15, -7, 30, 14, 6), sash, 4.5),
  // One path is stroked three times, each time narrower: ink of 21 under green of 12 leaves an
  // outline of 4.5 on both sides. Round caps add 2 at each end of a dash, so the marks show 6 long
  // with gaps of 8. The head is last and covers the upper end.
  snake: () => {
    const body = 'M0 30C-34 14 30 -8 4 -34C-24 -58 22 -84 30 -104';
    const along = (colour: string, width: number, dashes = '') =>
      `<path d="${body}" fill="none" stroke="${colour}" stroke-width="${width}"${dashes} stroke-linecap="round"/>`;
    const head =
      line('M10 -14L16 -30M10 -14L24 -24', hue.cinnabar, 4) +
      solid('M-14 6Q-18 -16 4 -22Q26 -16 16 6Q2 14 -14 6Z', '#7f9b4d', { depth: 4 }) +
      flat(circle(8, -8, 3.6), '#ffe08a') +
      flat(circle(9, -8, 1.8), INK);
    return (
      along(INK, 21) +
      along('#7f9b4d', 12) +
      along('#c9d07c', 4, ' stroke-dasharray="2 12"') +
      at(32, -112, 1, head, 24)
    );
  },
  longrod: () =>
    solid('M-6 44L-5 -160Q-4 -280 22 -362L28 -359Q10 -276 6 -160L7 44Z', hue.bamboo, {
      depth: 3,
      inner: line('M-8 -260H14M-8 -180H8M-8 -100H8M-8 -20H8', shade(hue.bamboo, 0.5), 3),
    }),
  // The string ends at 66, -50. The fish is drawn from its mouth at 0, 0 and put there, so the
  // tilt of 10 keeps it on the string.
  rodfish: () =>
    rod(-200, 40, 4, hue.bamboo, { inner: line('M-8 -140H8M-8 -80H8M-8 -20H8', shade(hue.bamboo, 0.5), 3) }) +
    ink('M0 -200Q60 -160 66 -50', 2.6) +
    at(
      66,
      -50,
      1,
      solid('M0 0Q20 12 16 34Q10 52 0 56L12 74L-12 72L-2 56Q-18 40 -14 18Q-10 4 0 0Z', '#8fb5bd', { depth: 4 }) +
        flat(circle(0, 14, 3), INK),
      10,
    ),
  // The cosine, taken in radians, makes the row of studs sag in the middle, like the edge of the
  // skin above: at x ±24 they lie at about -42.6, at ±8 at about -38.6.
  drum: (accent) =>
    solid('M-30 -58H30Q42 -30 30 -2H-30Q-42 -30 -30 -58Z', hue.cinnabar, { depth: 6 }) +
    inked(ellipse(0, -58, 30, 10), hue.bone, 4.5) +
    each([-24, -8, 8, 24], (x) => flat(circle(x, -44 + 6 * Math.cos(x / 18), 3.4), accent)),
  // Hangs down from the grip. side mirrors both place and tilt, so the left one of a pair stands
  // at -12 with 24 degrees and the right one at 12 with -24. The burst is drawn last, over the
  // string's end at 112.
  cracker: () =>
    ink('M0 0V112', 4) +
    each([12, 40, 68, 96], (y) =>
      each([-1, 1], (side) =>
        at(
          side * 12,
          y,
          1,
          inked(rect(-9, -14, 18, 30, 5), hue.cinnabar, 5) + flat('M-7 -9H7V-4H-7Z', hue.gold),
          side * -24,
        ),
      ),
    ) +
    at(
      0,
      136,
      1,
      inked('M0 -30L8 -10L28 -16L15 2L30 16L9 15L2 35L-8 16L-28 21L-16 4L-30 -11L-9 -9Z', '#ffd25e', 5) +
        flat(circle(0, 2, 9), '#fff7dc'),
    ),
  // The chains part at -4 and end at 26, just below the bowl's upper edge at 24, so the bowl
  // covers their ends.
  censer: (accent, sash) =>
    line('M0 0V-4M0 -4L-22 26M0 -4L22 26', accent, 4) +
    solid('M-26 24H26Q30 54 0 56Q-30 54 -26 24Z', accent, { depth: 5 }) +
    inked('M-20 24Q0 2 20 24Z', accent, 4.5) +
    line('M-4 4Q-22 -18 -4 -34Q10 -48 0 -64', sash, 8, 0.6),
} satisfies Record<string, (accent: string, sash: string) => string>;

/**
 * weapons is spread last, so its entry would win if both tables had the same name.
 */
export const props = { ...things, ...weapons };

export type PropName = keyof typeof props;

/** Whether it is swung to strike. Who holds another thing pushes with the whole body. */
export const isSwung = (prop: PropName): boolean => prop in weapons;
