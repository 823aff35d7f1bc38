/** Weapons, and what else is swung to strike. 0, 0 is the grip and the business end points up. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect, tenth } from '../svg';
import { edged, flat, hue, ink, lighten, line, ring, type SolidStyle, shade, solid } from './brush';
import { patterns } from './patterns';

/**
 * Builds each weapon as a string of SVG from a few outlined shapes, in which later pieces cover
 * the joints of earlier ones. `weapons` maps a name to a function of two colours, accent and sash;
 * what doesn't depend on them has fixed colours. `rod` supplies most shafts and handles, `tassel`
 * an ornament and `onFan` the points of the steel fan. Since all share the grip as their origin,
 * one can be exchanged for another in the same hand without moving it.
 */
const { steel } = hue;

/** A shaft or a handle, from `top` to `bottom` and half as wide as `width`. */
export const rod = (top: number, bottom: number, width: number, colour: string, style: SolidStyle = {}): string =>
  solid(
    `M${-width} ${top}Q0 ${top - 3} ${width} ${top}L${width} ${bottom}Q0 ${bottom + 3} ${-width} ${bottom}Z`,
    colour,
    { depth: 3, ...style },
  );

/**
 * `x` and `y` say where the knot is tied, because the knot and the upper end of the threads are at
 * 0, 0.
 */
export const tassel = (x: number, y: number, colour: string, turn = 0, scale = 1): string => {
  // The threads widen from 5 to 10 on each side and hang down to about 37; the knot drawn after
  // them hides their flat upper edge.
  const threads = solid('M-5 0H5L10 34Q0 40 -10 34Z', colour, {
    depth: 3,
    ink: 4.5,
    inner: line('M0 8V36', shade(colour, 0.45), 2.4),
  });
  return at(x, y, scale, threads + inked(circle(0, 0, 6), hue.gold, 4), turn);
};

/** A point of a fan, as far from its rivet as `radius`; 0 degrees point up. */
export function onFan(radius: number, degrees: number): string {
  // Sine for x and negative cosine for y make 0 degrees point up and positive angles lean to the
  // right: radius 100 at 30 degrees gives `50 -86.6`. The result is a bare pair, ready to follow a
  // path command.
  const angle = (degrees * Math.PI) / 180;
  return `${tenth(Math.sin(angle) * radius)} ${tenth(-Math.cos(angle) * radius)}`;
}

/**
 * An entry may leave out colours it doesn't use, as `club` and `wok` do, and can still be called
 * with both. Many blades set `depth` to 0 and paint their own shaded half in `inner`. That shade
 * is drawn too large on purpose: in `jian` it reaches x = 20 while the blade ends at 7.5, which
 * relies on `solid` keeping `inner` within the outline.
 */
export const weapons = {
  /** The straight sword of heroes. */
  jian: (accent) =>
    solid('M-7.5 -22L-7.5 -136L0 -156L7.5 -136L7.5 -22Z', steel, {
      depth: 0,
      inner: flat('M0 -160V-10H20V-160Z', shade(steel, 0.3)) + flat('M-5 -30V-132L-2 -140V-30Z', '#fff', 0.8),
    }) +
    inked('M-24 -26Q0 -34 24 -26L20 -13Q0 -19 -20 -13Z', accent, 5) +
    rod(-14, 22, 6, hue.lacquer) +
    inked(circle(0, 26, 7), accent, 4.5),
  /** The same, of jade. */
  jade: (accent) =>
    solid('M-8 -22L-8 -140L0 -160L8 -140L8 -22Z', '#a9d8c6', {
      depth: 0,
      inner: flat('M0 -170V-10H20V-170Z', '#78b8a3') + flat('M-5 -30V-132L-2 -140V-30Z', '#fff', 0.85),
    }) +
    inked('M-22 -28Q-28 -18 -18 -14Q0 -20 18 -14Q28 -18 22 -28Q0 -34 -22 -28Z', accent, 5) +
    rod(-14, 22, 6, hue.snow) +
    inked(circle(0, 26, 7), accent, 4.5),
  /** The sabre. */
  dao: (accent, sash) =>
    solid('M-8 -18C-10 -70 -12 -110 -4 -148Q22 -132 22 -92Q22 -50 12 -18Z', steel, {
      depth: 0,
      inner:
        flat('M6 -160C16 -110 12 -60 2 -10H40V-160Z', shade(steel, 0.26)) +
        line('M-3 -30C-4 -70 -6 -100 -1 -130', '#fff', 4, 0.85),
    }) +
    inked(ellipse(2, -15, 20, 8), accent, 5) +
    rod(-9, 24, 6.5, hue.lacquer, { inner: line('M-10 -2L10 6M-10 8L10 16', hue.bamboo, 3) }) +
    ring(circle(0, 32, 9), accent, 4) +
    edged('M0 40Q-18 52 -14 74L-4 66L0 76Q8 56 4 40Z', sash, 4.5),
  /** A broad sabre with rings. */
  broad: (accent) =>
    solid('M-12 -20C-16 -70 -20 -110 -18 -146L10 -160Q44 -128 38 -80Q34 -44 18 -20Z', steel, {
      depth: 0,
      inner:
        flat('M16 -170C30 -110 24 -60 8 -10H60V-170Z', shade(steel, 0.26)) +
        each([-40, -66, -92, -118], (y) => inked(circle(-6, y, 5), hue.paper, 3.4)),
    }) +
    each([-46, -72, -98, -124], (y) => ring(circle(-18, y, 8), accent, 3.4, 2.3)) +
    inked(ellipse(2, -16, 25, 9), accent, 5) +
    rod(-9, 34, 8, hue.lacquer) +
    inked(circle(0, 40, 9), accent, 5),
  // The guard spans -17 to -8 and is painted after the blade, whose foot at -14 it hides; the
  // handle begins exactly at its lower edge.
  knife: (accent) =>
    solid('M-6 -14V-58Q0 -78 8 -84Q14 -50 8 -14Z', steel, { depth: 3 }) +
    inked(rect(-13, -17, 26, 9, 4), accent, 4.5) +
    rod(-8, 18, 5, hue.lacquer),
  // The handle starts at -22, inside the blade that ends at -20, and the band from -26 to -16
  // covers the overlap. The pale strip from x = 26 outwards is the cutting edge, so the blade
  // faces right.
  cleaver: (accent) =>
    solid('M-10 -20V-104Q-10 -112 -2 -112L40 -108Q46 -106 46 -98L42 -28Q40 -20 32 -20Z', steel, {
      depth: 0,
      inner: flat('M26 -120V-10H60V-120Z', '#eef3f4') + inked(circle(2, -98, 5), hue.paper, 3.4),
    }) +
    rod(-22, 28, 7, hue.wood) +
    inked(rect(-10, -26, 20, 10, 4), accent, 4.5),
  /** A hook sword with a guard like a moon. */
  hook: (accent) =>
    solid('M-6 -20V-112C-8 -146 40 -152 42 -116Q42 -100 30 -98Q34 -120 20 -122Q8 -122 8 -108V-20Z', steel, {
      depth: 3,
    }) +
    solid('M10 -6C40 -16 40 40 8 34L10 24C24 22 22 6 8 8Z', accent, { depth: 3, ink: 4.5 }) +
    rod(-22, 34, 5.5, hue.lacquer) +
    inked('M-6 34H6L0 54Z', steel, 4.5),
  // Gripped in the middle of the shaft, which reaches 150 both ways; with head and cap the spear
  // spans -216 to 156. The collar is painted after the tuft, to hide its straight upper edge, and
  // before the head, whose foot stands on the collar's top at -158.
  spear: (accent, sash) =>
    rod(-150, 150, 5.5, '#8f4a35') +
    solid('M-20 -150Q-26 -124 -18 -108L-9 -116L0 -100L9 -116L18 -108Q26 -124 20 -150Z', sash, { depth: 4 }) +
    inked(rect(-10, -158, 20, 12, 4), accent, 4.5) +
    solid('M-6 -158Q-20 -178 0 -216Q20 -178 6 -158Z', steel, {
      depth: 0,
      inner: flat('M0 -220V-150H20V-220Z', shade(steel, 0.3)),
    }) +
    inked(rect(-8, 142, 16, 14, 5), accent, 4.5),
  // Held nearer to the blade than to the butt: the shaft goes from -106 to 152. Blade and shaft
  // meet under the collar, which therefore comes after both, and the tassel is tied on top of the
  // collar.
  glaive: (accent, sash) =>
    rod(-106, 152, 6, '#7a3b2e') +
    solid('M-9 -110C-16 -150 -30 -180 -10 -222C34 -210 44 -160 18 -128L30 -120L10 -106Z', steel, {
      depth: 0,
      inner:
        flat('M0 -230C24 -190 18 -150 4 -100H60V-230Z', shade(steel, 0.26)) +
        line('M-8 -130C-12 -160 -16 -180 -6 -204', '#fff', 4.5, 0.85),
    }) +
    inked('M-16 -116Q0 -126 16 -116L13 -98Q0 -92 -13 -98Z', accent, 5) +
    tassel(10, -98, sash, -14) +
    inked('M-7 148H7L0 172Z', steel, 4.5),
  // The head is two pieces, the blade to the right and the blunt back to the left, with inner
  // edges at x = 4 and -4. The band from -12 to 12 is painted over both and the shaft, so the head
  // looks like one piece that is fixed to it.
  axe: (accent) =>
    rod(-130, 90, 7.5, hue.wood) +
    solid('M4 -148L14 -150C30 -176 62 -178 74 -170C66 -140 66 -116 76 -88C56 -82 30 -90 14 -108L4 -108Z', steel, {
      depth: 0,
      inner: flat('M52 -190V-70H90V-190Z', '#eff4f5'),
    }) +
    solid('M-4 -144L-30 -152L-28 -106L-4 -112Z', shade(steel, 0.2), { depth: 3 }) +
    inked(rect(-12, -152, 24, 48, 5), accent, 5) +
    inked(rect(-10, 78, 20, 14, 5), accent, 4.5),
  // The caps must follow the rod: they cover both its ends and the ends of the light streak, which
  // runs from -150 to 120 and so reaches under each of them.
  staff: (accent) =>
    rod(-168, 132, 7.5, hue.wood, { inner: line('M-3 -150V120', lighten(hue.wood, 0.4), 2.6) }) +
    inked(rect(-11, -174, 22, 36, 7), accent, 5) +
    inked(rect(-11, 104, 22, 34, 7), accent, 5),
  /** The staff of a monk, whose rings warn the ants. */
  khakkhara: (accent) =>
    rod(-120, 140, 6, hue.lacquer) +
    ring('M0 -122C-40 -130 -44 -190 0 -200C44 -190 40 -130 0 -122Z', accent, 7, 4) +
    inked('M-7 -198L0 -222L7 -198Z', accent, 4.5) +
    line('M0 -124V-196', accent, 5) +
    each(
      [
        [-30, -138],
        [30, -138],
        [-33, -158],
        [33, -158],
      ],
      ([x, y]) => ring(circle(x, y, 8), lighten(accent, 0.3), 3.4, 2.3),
    ),
  /** A stick from the wayside, with a gourd. */
  branch: (_accent, sash) =>
    solid(
      'M-7 132L-6 -70Q-14 -110 -26 -130Q-30 -152 -8 -158Q20 -162 22 -136Q20 -124 8 -126Q4 -134 -2 -132Q-4 -120 6 -104L8 132Z',
      '#8a6a48',
      { depth: 4, inner: line('M0 -60V30M2 60V110', shade('#8a6a48', 0.45), 3) },
    ) +
    at(
      2,
      -84,
      1,
      line('M0 0V14', sash, 4) +
        solid(
          'M0 12Q8 12 8 19Q8 24 11 27Q17 34 14 42Q10 50 0 50Q-10 50 -14 42Q-17 34 -11 27Q-8 24 -8 19Q-8 12 0 12Z',
          '#c98a3f',
          { depth: 4 },
        ),
      18,
    ),
  // Uses neither colour. Each spike is listed as x, y and turn and drawn pointing up from its
  // base; the turns of 70 and 80 lay it outwards on the sides, and 0 leaves the one on top
  // upright.
  club: () =>
    solid('M-8 40L-20 -104Q-16 -132 0 -134Q18 -132 22 -104L8 40Z', '#7b5a42', {
      depth: 6,
      inner: line('M-2 10L-4 -50', shade('#7b5a42', 0.45), 3),
    }) +
    each(
      [
        [-20, -100, -70],
        [-17, -72, -80],
        [21, -96, 70],
        [17, -66, 80],
        [0, -132, 0],
      ],
      ([x, y, turn]) => at(x, y, 1, inked('M-6 2L0 -14L6 2Z', steel, 4), turn),
    ) +
    inked(rect(-10, 30, 20, 12, 4), hue.leather, 4.5),
  /** A smith's hammer. */
  hammer: (accent) =>
    rod(-96, 58, 7.5, hue.wood) +
    solid('M-48 -142Q-52 -146 -48 -150H46Q52 -146 52 -140V-100Q52 -94 46 -92H-46Q-52 -96 -50 -102Z', '#7d8790', {
      depth: 8,
      inner: flat('M-40 -144H-16V-138H-40Z', '#fff', 0.6),
    }) +
    inked(rect(-14, -152, 28, 62, 5), accent, 5) +
    inked(rect(-10, 46, 20, 16, 5), accent, 4.5),
  /** A mace shaped like a melon. */
  melon: (accent) =>
    rod(-72, 40, 6.5, hue.lacquer) +
    solid(circle(0, -106, 38), accent, {
      depth: 9,
      inner:
        line('M0 -146V-66M-22 -140Q-32 -106 -22 -72M22 -140Q32 -106 22 -72', shade(accent, 0.5), 3.8) +
        line('M-28 -114Q-26 -132 -12 -138', '#fff', 7, 0.7),
    }) +
    inked(rect(-12, -74, 24, 12, 4), accent, 4.5) +
    inked(circle(0, 42, 7), accent, 4.5),
  /** Worn over the fist. */
  claw: (accent) =>
    each([-13, 0, 13], (x) =>
      solid(`M${x - 5} -8C${x - 7} -40 ${x + 2} -62 ${x + 16} -74C${x + 14} -46 ${x + 8} -30 ${x + 5} -8Z`, steel, {
        depth: 2,
        ink: 4.5,
      }),
    ) + inked(rect(-21, -14, 42, 15, 6), accent, 5),
  whip: (accent, sash) => {
    // Drawn twice below, first in ink and then narrower in colour: widths of 13 and 6.5 leave an
    // outline of 3.25 on each side. One string for both keeps the outline even.
    const lash = 'M0 -20C6 -84 76 -96 84 -44C88 -4 34 4 40 -34C46 -76 116 -78 134 -26';
    // The metal tip and the handle come after the lash because they cover its two ends, at 134,
    // -26 and 0, -20.
    return (
      `<path d="${lash}" fill="none" stroke="${INK}" stroke-width="13" stroke-linecap="round"/>` +
      `<path d="${lash}" fill="none" stroke="${sash}" stroke-width="6.5" stroke-linecap="round"/>` +
      inked('M128 -32L148 -10L126 -10Z', steel, 4.5) +
      rod(-24, 30, 7, hue.lacquer, { inner: line('M-10 -10L10 -2M-10 4L10 12', accent, 3) }) +
      inked(circle(0, 33, 7.5), accent, 4.5)
    );
  },
  /** The horsetail of a Taoist. */
  whisk: (accent) =>
    rod(-54, 44, 5.5, hue.lacquer, { inner: line('M-10 -40H10M-10 30H10', accent, 4) }) +
    solid(
      'M-9 -56C-14 -110 20 -130 58 -104C84 -84 78 -40 92 -16Q70 -20 62 -40Q64 -16 72 -2Q44 -20 42 -54Q30 -84 9 -56Z',
      hue.snow,
      { depth: 5, inner: line('M4 -70C24 -108 58 -84 66 -40M10 -84C34 -108 70 -80 80 -28', '#bfae9f', 3) },
    ),
  /** A fan of steel. */
  ironfan: (accent, sash) => {
    // Seven blades side by side, each adding three points to one jagged edge: up from radius 84 to
    // a peak at 102 and down again.
    const blades = each([0, 1, 2, 3, 4, 5, 6], (index) => {
      // Seven times 18.3 is 128.1, so the blades fill the span from -64 to 64 that the outline
      // below assumes. Changing their number means changing this step too, and the angles of the
      // ribs.
      const degrees = -64 + index * 18.3;
      // The last point of a blade is the first one of the next, which leaves no gap in the edge.
      return `L${onFan(84, degrees)}L${onFan(102, degrees + 9)}L${onFan(84, degrees + 18.3)}`;
    });
    // The ribs lie where two blades meet: the joints are at about -45.7, -27.4, -9.1 and their
    // counterparts on the right.
    const ribs = each([-46, -27, -9, 9, 27, 46], (degrees) =>
      line(`M0 0L${onFan(90, degrees)}`, shade(sash, 0.5), 3.4),
    );
    // The outline is a ring segment: it starts at radius 30 on the left, follows the blades and
    // returns along an arc drawn backwards, hence the sweep flag 0. The sticks bridge the hollow
    // down to the rivet and end at radius 32, so that they overlap the steel. The rivet comes last
    // and covers the point where they meet.
    return (
      solid(`M${onFan(30, -64)}${blades}L${onFan(30, 64)}A30 30 0 0 0 ${onFan(30, -64)}Z`, shade(sash, 0.12), {
        depth: 5,
        inner: ribs + line(`M${onFan(62, -66)}A62 62 0 0 1 ${onFan(62, 66)}`, accent, 6),
      }) +
      ink(
        each([-60, -20, 20, 60], (degrees) => `M0 4L${onFan(32, degrees)}`),
        6,
      ) +
      inked(circle(0, 2, 8), accent, 4.5)
    );
  },
  /** A writing brush as long as an arm. */
  brush: () =>
    rod(-96, 52, 7.5, hue.bamboo, { inner: line('M-12 -40H12M-12 16H12', shade(hue.bamboo, 0.5), 3.4) }) +
    inked(rect(-12, -108, 24, 16, 4), hue.lacquer, 4.5) +
    solid('M-13 -108C-32 -134 -18 -158 4 -190C10 -164 30 -138 13 -108Z', hue.snow, {
      depth: 4,
      inner: flat('M-40 -138Q0 -124 40 -146V-200H-40Z', '#2d2a33'),
    }),
  // The pan is painted after the handle and hides its upper end: the circle reaches down to -26,
  // the handle up to -30. The smaller circle with the same centre makes the hollow and leaves a
  // rim of 13.
  wok: () =>
    rod(-30, 40, 6, hue.wood) +
    solid(circle(0, -76, 50), '#4b4a50', {
      depth: 7,
      inner: flat(circle(0, -76, 37), '#37363c') + line('M-26 -82Q-22 -104 -2 -110', '#fff', 6, 0.35),
    }),
  // The cloth begins at x = 5, just inside the pole's half width of 5.5, so no gap shows between
  // them. Its outer edge is notched from 92 back to 76, and the cloud sits at half its height,
  // -152. The sash colour is that of the cloth, and the cloud has a fixed one, so a pale sash
  // would swallow it.
  flag: (accent, sash) =>
    rod(-190, 120, 5.5, hue.wood) +
    solid('M5 -182H92L76 -152L92 -122H5Z', sash, {
      depth: 6,
      inner: at(40, -152, 1.5, patterns.cloud(hue.snow)),
    }) +
    inked(circle(0, -196, 8), accent, 4.5),
} satisfies Record<string, (accent: string, sash: string) => string>;
