/**
 * Draws the parts of `kit-sizes.ts`. Every function gets the part's width and height and draws it from (0, 0) at the
 * upper left. A part that stretches has only straight, even bands across its middle: no pattern, no slanted glint.
 */
import { ALERT, INK, SNOW, type Tone, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import {
  at,
  bitten,
  body,
  circle,
  each,
  ellipse,
  flat,
  freshId,
  glow,
  inked,
  line,
  rect,
  rim,
  starPath,
  verticalFade,
  within,
} from '../svg';
import {
  type ButtonKind,
  type ButtonSize,
  buttonKinds,
  buttonLip,
  buttonSizes,
  type KitFrame,
  kitSizes,
} from './kit-sizes';

/**
 * Returns an SVG fragment without a root element. A part may paint outside its width and height,
 * for shadows, outlines or tails; `drawPart` shifts the fragment by the margin to make room for
 * that.
 */
type Part = (width: number, height: number) => string;

// ---------------------------------------------------------------- sheets and panels

/** Lacquer roller with brass caps. */
function roller(y: number, width: number, height = 34): string {
  // Drawn for the right end, with x pointing outwards and y measured from the roller's middle
  // line. A flip of -1 mirrors it for the left end, so the brass knob reaches 27 units beyond the
  // sheet on both sides.
  const cap = (x: number, flip: 1 | -1) =>
    `<g transform="translate(${x} ${y}) scale(${flip} 1)">${
      inked(rect(13, -9, 14, 18, 6), tones.gold.base) +
      inked(rect(-13, -height / 2 - 5, 28, height + 10, 7), tones.gold.base) +
      flat(rect(-10, -height / 2 - 2, 22, 8, 4), tones.gold.hi, 0.9) +
      flat(rect(-10, height / 2 - 5, 22, 7, 3), tones.gold.dk) +
      line(`M1 ${-height / 2 - 3}V${height / 2 + 3}`, tones.gold.deep, 3)
    }</g>`;
  // Later pieces paint over earlier ones. The light band takes the top 32% and the dark one the
  // last 28%, since 22% below the middle is 72% from the top. The caps come last to cover the ends
  // of the lines.
  return (
    flat(rect(0, y - height / 2, width, height), tones.lacquer.base) +
    flat(rect(0, y - height / 2, width, height * 0.32), tones.lacquer.lt) +
    flat(rect(0, y + height * 0.22, width, height * 0.28), tones.lacquer.dk) +
    line(`M0 ${y - height / 2}H${width}M0 ${y + height / 2}H${width}`, INK) +
    line(`M30 ${y - height / 2 + 8}H${width - 30}`, tones.lacquer.hi, 3, 0.75) +
    cap(0, -1) +
    cap(width, 1)
  );
}

/**
 * The rollers are centred on the sheet's edges and painted last, so they hide where silk and paper
 * end. An open sheet has no lower roller: its paper stops at height - 17 instead of height - 4,
 * which leaves a strip of silk in view, and its shadow is 16 shorter.
 */
const sheet =
  (silk: Tone, closed = true): Part =>
  (width, height) =>
    flat(rect(4, 14, width, height + (closed ? 16 : 0), 12), INK, 0.28) +
    inked(rect(0, 0, width, height), silk.base) +
    flat(rect(3, 3, 5, height - 6), silk.lt) +
    flat(rect(width - 9, 3, 6, height - 6), silk.dk) +
    inked(rect(17, 4, width - 34, height - 8 - (closed ? 0 : 13)), tones.paper.lt, 4) +
    flat(rect(19, 14, width - 38, 16), tones.paper.deep, 0.45) +
    roller(0, width) +
    (closed ? roller(height, width) : '');

/** Lacquer in a brass rim with bitten corners. */
const plaque: Part = (width, height) =>
  flat(bitten(2, 9, width, height, 13), INK, 0.3) +
  inked(bitten(0, 0, width, height, 13), tones.gold.base) +
  line(`M17 5H${width - 17}`, tones.gold.hi, 4) +
  flat(bitten(9, 9, width - 18, height - 18, 10), tones.lacquer.base) +
  rim(bitten(9, 9, width - 18, height - 18, 10), tones.gold.deep, 3.5) +
  flat(rect(22, 12, width - 44, 5, 2.5), tones.lacquer.lt) +
  each(
    [25, width - 25],
    (x) =>
      flat(circle(x, height / 2, 5.5), tones.gold.deep) + flat(circle(x - 0.5, height / 2 - 1, 4.5), tones.gold.lt),
  );

/** No ink outline: a container never competes with what can be touched. */
const panel =
  (ground: string, edge: string, shade?: string): Part =>
  (width, height) =>
    flat(rect(0, 0, width, height, 18), ground) +
    (shade ? within(rect(0, 0, width, height, 18), flat(rect(0, 0, width, 7), shade, 0.55)) : '') +
    rim(rect(0, 0, width, height, 18), edge, 3);

/** A paper slip with a silk edge; the lip below says that it can be touched. */
const row =
  (silk: Tone, { touch = true, paper = SNOW } = {}): Part =>
  (width, height) => {
    const outline = rect(0, 0, width, height, 18);
    // The darker paper fills the whole outline first and the face covers it down to this height,
    // so what stays visible is the lip. A touchable row of height 100 has its face at 0 to 92 and
    // its lip at 92 to 100; without touch the face fills the row.
    const face = height - (touch ? 8 : 0);
    return (
      flat(rect(2, 6, width, height, 18), INK, 0.16) +
      within(
        outline,
        flat(outline, touch ? tones.paper.deep : paper) +
          flat(rect(0, 0, width, face, 18), paper) +
          flat(rect(0, 0, 14, face), silk.base) +
          flat(rect(14, 0, 3.5, face), silk.dk),
      ) +
      rim(outline, INK, 4)
    );
  };

/** Paper that lies on the ground, with a lip when it can be touched. */
const slip =
  ({ radius = 20, lip = 0, paper = SNOW, edge = tones.paper.deep, shadow = 0.2 }): Part =>
  (width, height) => {
    // One outline serves as clip, ground and rim, so the three can't drift apart. With a lip of 0
    // the ground takes the paper colour and `edge` has no effect. The rim stays outside `within`,
    // because a clip on the same path would cut away the outer half of its stroke.
    const outline = rect(0, 0, width, height, radius);
    return (
      flat(rect(2, 8, width, height, radius), INK, shadow) +
      within(outline, flat(outline, lip ? edge : paper) + flat(rect(0, 0, width, height - lip, radius), paper)) +
      rim(outline, INK, 4.5)
    );
  };

/**
 * Shared by finished tasks, `row_lit` and `card_lit`, so a change here recolours them together.
 */
const LIT_PAPER = '#fff1c4';
/**
 * A finished task first gets a gold plate that sticks out 5 units on each side, and the slip then
 * covers its middle. For an unfinished task the spread adds nothing, so the default paper and edge
 * of `slip` apply.
 */
const task =
  (done: boolean): Part =>
  (width, height) =>
    (done ? flat(rect(-5, -5, width + 10, height + 10, 20), tones.gold.hi, 0.95) : '') +
    slip({ radius: 16, lip: 7, shadow: 0.28, ...(done ? { paper: LIT_PAPER, edge: tones.gold.base } : {}) })(
      width,
      height,
    );

// ---------------------------------------------------------------- buttons

const buttonLooks: Record<ButtonKind, { tone: Tone; inlay?: string }> = {
  main: { tone: tones.cinnabar, inlay: tones.gold.lt },
  second: { tone: tones.kraft },
  claim: { tone: tones.jade },
  video: { tone: tones.indigo },
  buy: { tone: tones.gold, inlay: tones.gold.dk },
  off: { tone: tones.ash },
};

/** Face, lip and glint. */
const button =
  (kind: ButtonKind, size: ButtonSize, pressed: boolean): Part =>
  (width, height) => {
    const { tone, inlay } = buttonLooks[kind];
    const { radius } = buttonSizes[size];
    const lip = buttonLip(size);
    // The face is `lip` shorter than the button, so this offset decides where the dark tone shows.
    // With a lip of 10, an unpressed face leaves 10 units below it; a pressed one starts at 7 and
    // leaves 3. The outline stays put, so both states take the same room and can be swapped
    // without a jump.
    const top = pressed ? lip - 3 : 0;
    const outline = rect(0, 0, width, height, radius);
    // Distance of the inlay frame from the face's edges. It is added to `top` as well, so the
    // frame sinks together with the face.
    const inset = size === 'L' ? 10 : 8;
    // Taken anew at each draw, because `url(#…)` looks the gradient up by id in the whole
    // document. A fixed id would clash as soon as two buttons of different tones stand in one SVG.
    const fill = freshId('g');
    return (
      (pressed ? '' : flat(rect(1, 7, width, height, radius), INK, 0.25)) +
      verticalFade(fill, [0.25, tone.lt], [1, tone.base]) +
      within(
        outline,
        flat(outline, tone.dk) +
          flat(rect(0, top, width, height - lip, radius), `url(#${fill})`) +
          (inlay
            ? `<g opacity=".9">${rim(bitten(inset, top + inset, width - 2 * inset, height - lip - 2 * inset, radius * 0.42), inlay, 3)}</g>`
            : '') +
          line(`M${radius} ${top + (inlay ? 5 : 8)}H${width - radius}`, tone.hi, inlay ? 3 : 4, inlay ? 0.6 : 0.75),
      ) +
      rim(outline, INK, 5)
    );
  };

/**
 * The keys must match the frame names in `kit-sizes.ts`: kind `main` in size `L` gives
 * `button_main_L` and `button_main_L_down`. `Object.fromEntries` loses these literal names, so the
 * cast in `parts` vouches for them and the compiler won't report a missing one.
 */
const buttons = Object.fromEntries(
  buttonKinds.flatMap((kind) =>
    (['L', 'M', 'S'] as const).flatMap((size) => [
      [`button_${kind}_${size}`, button(kind, size, false)],
      [`button_${kind}_${size}_down`, button(kind, size, true)],
    ]),
  ),
);

/** Round lacquer button with a sign. */
const disc =
  (sign: string): Part =>
  () =>
    at(
      42,
      42,
      1,
      flat(circle(0, 7, 41), INK, 0.3) +
        inked(circle(0, 0, 39), tones.gold.base) +
        line('M-31 -14A34 34 0 0 1 -4 -34', tones.gold.hi, 4.5) +
        flat(circle(0, 1, 30), tones.lacquer.dk) +
        rim(circle(0, 1, 30), tones.gold.deep, 3.5) +
        flat(circle(0, -1.5, 27), tones.lacquer.lt) +
        at(0, -1, 1, sign),
    );

// ---------------------------------------------------------------- switches

const coinKnob = (x: number, y: number, radius: number): string =>
  flat(circle(x + 1, y + 5, radius), INK, 0.3) +
  body(circle(x, y, radius), tones.gold, { face: tones.gold.lt, depth: [-3, -4] }) +
  line(circle(x, y, radius * 0.66), tones.gold.dk, 3) +
  inked(rect(x - 6.5, y - 6.5, 13, 13, 2), tones.lacquer.dk, 3.5);

/**
 * The knob's centre lies 29 units from the end it rests at, and the sign takes the free side: a
 * tick at the left when on, a cross at the right when off.
 */
const toggle =
  (on: boolean): Part =>
  (width, height) => {
    const tone = on ? tones.jade : tones.ash;
    // These coordinates don't follow the width. The knob has radius 30 and reaches in to width -
    // 59 when on, so below a width of 106 it would cover the end of the tick at x 47.
    const sign = on ? 'M23 30L32 39L47 20' : 'M71 21L89 39M89 21L71 39';
    return (
      inked(rect(0, 0, width, height, 30), tone.dk) +
      flat(rect(5, 12, width - 10, height - 17, 21), tone.base) +
      line(sign, SNOW, 7) +
      coinKnob(on ? width - 29 : 29, height / 2, 30)
    );
  };

/**
 * The face spans y 2 to height - 9, so 9 units of the lip colour remain below it and 2 at the
 * other sides. Without a glint no highlight is drawn.
 */
const tablet =
  (face: string, lip: string, glint?: string): Part =>
  (width, height) =>
    inked(rect(0, 0, width, height, 16), lip, 4) +
    flat(rect(2, 2, width - 4, height - 11, 14), face) +
    (glint ? line(`M16 8H${width - 16}`, glint, 4) : '');

/**
 * The face is equally tall in both states but sits differently. When on, it runs from 2 to height
 * - 8 and shows a lip below; when off, from 8 to height - 2, so the darker edge lies above it and
 * the box looks hollow.
 */
const check =
  (on: boolean): Part =>
  (width, height) =>
    inked(rect(0, 0, width, height, 13), on ? tones.jade.dk : tones.paper.deep, 4.5) +
    flat(rect(2, on ? 2 : 8, width - 4, height - 10, 11), on ? tones.jade.lt : SNOW) +
    (on ? line('M14 25L23 34L39 15', SNOW, 8) : '');

// ---------------------------------------------------------------- bars and rings

const track: Part = (width, height) => inked(rect(0, 0, width, height, height / 2), tones.lacquer.deep, 4.5);

/**
 * The ends are half circles whatever the height. Bars of height 14 or less get no glint. At height
 * 20 it runs from x 10 to width - 10 at y 4.8, and its thickness is held at 2.5 because 12% would
 * give just 2.4.
 */
const fill =
  (tone: Tone): Part =>
  (width, height) =>
    within(
      rect(0, 0, width, height, height / 2),
      flat(rect(0, 0, width, height), tone.base) + flat(rect(0, 0, width, height * 0.55), tone.lt),
    ) +
    (height > 14
      ? line(`M${height / 2} ${height * 0.24}H${width - height / 2}`, tone.hi, Math.max(2.5, height * 0.12), 0.9)
      : '');

/** The groove of round progress. */
const ring: Part = (width) => {
  // The same circle is stroked twice: 23 wide in ink, then 14 wide in lacquer, which leaves 4.5 of
  // ink on either side. At width 100 the radius is 41, so the lacquer ends 2 units inside the box
  // while the ink reaches 2.5 units beyond it. The height is ignored.
  const groove = 14;
  const middle = circle(width / 2, width / 2, width / 2 - groove / 2 - 2);
  return `${flat(middle, SNOW)}${rim(middle, INK, groove + 9)}${rim(middle, tones.lacquer.deep, groove)}`;
};

// ---------------------------------------------------------------- plates and marks

const plate =
  (radius: number, ground: string, glint?: string): Part =>
  (width, height) =>
    inked(rect(0, 0, width, height, radius), ground, 4.5) +
    (glint ? line(`M${radius} 7H${width - radius}`, glint, 3) : '');

/**
 * Centred on (0, 0) with a corner at the top and bottom. The half width is 0.9 of the radius, so a
 * radius of 28 gives a shape 50.4 wide and 56 high.
 */
const hexagon = (radius: number): string =>
  `M0 ${-radius}L${radius * 0.9} ${-radius * 0.5}V${radius * 0.5}L0 ${radius}L${-radius * 0.9} ${radius * 0.5}V${-radius * 0.5}Z`;
/**
 * Width and height place the centre but don't scale the hexagons, so a larger box just gains empty
 * room around them. The same holds for `burst`.
 */
const level =
  (tone: Tone): Part =>
  (width, height) =>
    at(width / 2, height / 2, 1, inked(hexagon(28), tones.gold.lt, 4.5) + flat(hexagon(20), tone.base));

/**
 * The star and its inner ring are drawn around (0, 0) and then moved and scaled together, so they
 * stay concentric.
 */
const burst =
  (tone: Tone): Part =>
  (width, height) =>
    at(
      width / 2,
      height / 2,
      0.98,
      body(starPath(0, 0, 50, 41, 12), tone, { face: tone.lt }) + line(circle(0, 0, 33), tones.gold.lt, 3),
    );

/** Carved square, slightly uneven. Decoration: never the only carrier of a meaning. */
const seal: Part = () =>
  at(
    50,
    50,
    1,
    flat(
      'M-45 -41Q-47 -47 -40 -46L-8 -48L14 -46L39 -48Q47 -48 46 -40L48 -6L46 12L47 39Q47 47 39 46L10 48L-12 46L-38 48Q-46 47 -45 39L-48 8L-46 -10Z',
      tones.cinnabar.base,
    ) +
      rim(rect(-37, -37, 74, 74, 6), SNOW, 4) +
      flat(circle(-31, 30, 2.5), SNOW) +
      flat(circle(34, -20, 2), SNOW),
  );

const ribbon =
  (tone: Tone): Part =>
  (width, height) => {
    // `out` points away from the band: -1 at the left, 1 at the right. For a width of 200 and a
    // height of 60 the right tail runs from x 174 to 238 and from y 14 to 74, with its notch at
    // (220, 44). The dark triangle hangs from the band's lower edge and makes the fold.
    const tail = (edge: number, out: 1 | -1) =>
      inked(
        `M${edge - out * 26} 14H${edge + out * 38}L${edge + out * 20} ${14 + height / 2}L${edge + out * 38} ${height + 14}H${edge - out * 26}Z`,
        tone.base,
      ) + flat(`M${edge} ${height}V${height + 13}L${edge - out * 26} ${height}Z`, tone.deep);
    // The tails go first so that the band covers their inner ends. The band is filled with
    // `tone.lt`, so on gold a `gold.lt` line would vanish and `gold.hi` is used instead. The check
    // compares objects, so it needs `tones.gold` itself and not a copy.
    return (
      tail(0, -1) +
      tail(width, 1) +
      inked(rect(0, 0, width, height, 5), tone.lt) +
      line(`M12 8H${width - 12}M12 ${height - 8}H${width - 12}`, tone === tones.gold ? tones.gold.hi : tones.gold.lt, 3)
    );
  };

/** One stroke of a broad brush: a blunt head at the left, parted bristles at the right. */
const toast: Part = (width, height) => {
  const colour = '#332823';
  // Distances from the right edge, from the top bristle down: where each bristle ends and, in
  // `valleys`, how deep the gaps between them cut. There must be one valley fewer than tips, and a
  // valley has to be larger than the tips beside it, or the gap would turn into a spike.
  const tips = [58, 26, 40, 8, 22, 0, 34, 14, 52];
  const valleys = [92, 74, 96, 66, 84, 70, 100, 80];
  const step = height / tips.length;
  let bristles = '';
  // Runs from the lowest bristle up, because the outline arrives along the lower edge. At width
  // 400 and height 90 the step is 10, so the path goes to (348, 85), back into the gap at (320,
  // 80), then out to (366, 75). No gap follows the top bristle.
  for (let last = tips.length - 1; last >= 0; last--) {
    bristles += `L${width - tips[last]!} ${(step * (last + 0.5)).toFixed(1)}`;
    if (last > 0) bristles += `L${width - valleys[last - 1]!} ${(step * last).toFixed(1)}`;
  }
  // The blunt head uses fixed distances from the left and the bristles fixed distances from the
  // right, so extra width lengthens just the straight part between them. The body ends at width -
  // 110, further in than the deepest valley of 100.
  const stroke =
    `M58 3C34 2 30 10 14 12C18 20 2 26 3 36C12 40 -2 54 10 60C20 62 18 ${height - 8} 60 ${height - 3}` +
    `H${width - 110}${bristles}L${width - 110} 3Z`;
  // The two loose flecks lie beyond the right edge, out to width + 22, and so need room in the
  // right margin. The pale lines on top are streaks in the stroke.
  return (
    flat(stroke, colour) +
    rim(stroke, colour, 3) +
    line(`M${width + 8} ${height * 0.3}H${width + 22}M${width + 10} ${height * 0.62}H${width + 18}`, colour, 4) +
    line(
      `M${width - 128} 14H${width - 70}M${width - 146} ${height - 15}H${width - 82}M${width - 100} ${height - 30}H${width - 58}M30 20H54`,
      SNOW,
      3,
      0.2,
    )
  );
};

/** `tail` is the place of the tip, from the left edge; without one the speaker can't be seen. */
const bubble =
  (tail: number | null): Part =>
  (width, height) => {
    // Keeps at least 4 straight units between the upper and lower corners: a height of 50 gives a
    // radius of 23, and from a height of 60 on it stays at 28.
    const radius = Math.min(28, height / 2 - 2);
    // The outline walks the lower edge from right to left, so the tip is entered at its right
    // side. A tail of 44 leaves the edge at x 68, comes to a point at x 44, 26 units below the
    // bubble, and returns at x 38. Without a tail the next `H` draws the edge straight through.
    // Both feet must lie between the rounded corners.
    const tip =
      tail === null
        ? ''
        : `H${tail + 24}Q${tail + 16} ${height + 20} ${tail} ${height + 26}Q${tail + 4} ${height + 14} ${tail - 6} ${height}`;
    const outline =
      `M${radius} 0H${width - radius}Q${width} 0 ${width} ${radius}V${height - radius}Q${width} ${height} ${width - radius} ${height}${tip}` +
      `H${radius}Q0 ${height} 0 ${height - radius}V${radius}Q0 0 ${radius} 0Z`;
    return at(3, 7, 1, flat(outline, INK, 0.2)) + inked(outline, SNOW);
  };

/**
 * Without a tone it draws the dark, empty place of a star and leaves out the small highlight.
 */
const star =
  (tone: Tone | null): Part =>
  (width) => {
    const middle = width / 2;
    // Slightly less than half the width, to leave room for the thick outline. At width 100 the
    // points reach 46 from the centre and the notches 23.
    const radius = width * 0.46;
    return (
      inked(starPath(middle, middle + 1, radius, radius * 0.5), tone ? tone.lt : tones.lacquer.dk, 6) +
      (tone ? flat(starPath(middle - 2, middle - 1, radius * 0.5, radius * 0.26), tone.hi) : '')
    );
  };

// ---------------------------------------------------------------- bars of the home screen

/** Brass strip between lacquer and picture. */
const strip = (y: number, width: number): string =>
  line(`M-20 ${y}H${width + 20}`, INK, 13) +
  line(`M-20 ${y - 0.5}H${width + 20}`, tones.gold.base, 6.5) +
  line(`M-20 ${y - 2}H${width + 20}`, tones.gold.hi, 2.5);

/**
 * The lacquer ends at height - 6, exactly under the middle of the brass strip, so the strip hides
 * its edge. The shadow goes first and shows below the bar, down to height + 8.
 */
const topBar: Part = (width, height) =>
  flat(rect(0, 0, width, height + 8), INK, 0.22) +
  flat(rect(0, 0, width, height - 6), tones.lacquer.base) +
  flat(rect(0, 0, width, 10), tones.lacquer.dk) +
  strip(height - 6, width);

/**
 * Here the strip lies on the upper edge, so half of its 13 units and the shadow, which starts at
 * -16, stand above the box and need the top margin.
 */
const bottomBar: Part = (width, height) =>
  flat(rect(0, -16, width, 20), INK, 0.18) +
  flat(rect(0, 0, width, height), tones.lacquer.base) +
  flat(rect(0, height - 20, width, 20), tones.lacquer.dk) +
  strip(0, width);

const clouds: Part = (width) => {
  const cloud =
    'M-44 12H46M-30 12C-46 12 -46 -6 -30 -6C-30 -24 -4 -26 0 -10C12 -20 32 -10 26 6M-24 4A7 7 0 1 1 -15 -1M2 6A9 9 0 1 1 14 -1M-10 22H30';
  // One cloud every 150 units plus one more, so the right edge isn't left bare: width 400 gives
  // four, at 0, 150, 300 and 450. They keep to y 34 whatever the height.
  const row = Array.from({ length: Math.ceil(width / 150) + 1 }, (_, index) =>
    at(index * 150, 34, 1, line(cloud, tones.lacquer.lt, 4)),
  );
  return `<g opacity=".55">${row.join('')}</g>`;
};

/** Paper in a brass frame; its foot runs below the screen. */
const openDoor: Part = (width, height) =>
  within(
    rect(-6, -6, width + 16, height + 6),
    flat(bitten(2, 8, width - 2, height + 20, 14), INK, 0.3) +
      inked(bitten(0, 0, width, height + 30, 14), tones.gold.base) +
      line(`M20 6H${width - 20}`, tones.gold.hi, 4) +
      flat(bitten(10, 10, width - 20, height + 30, 10), SNOW) +
      rim(bitten(10, 10, width - 20, height + 30, 10), tones.gold.deep, 3.5),
  );

/**
 * The plate starts 6 units above the box and the clip cuts it at 0, which removes its upper
 * outline and makes it look hung from whatever is above. The clip leaves 3 units at the other
 * sides, enough for the outer half of the 4.5 stroke.
 */
const hanging =
  (ground: string, corners: [number, number, number, number]): Part =>
  (width, height) =>
    within(rect(-3, 0, width + 6, height + 3), inked(rect(0, -6, width, height + 6, corners), ground, 4.5));

const levelScroll: Part = (width, height) => {
  // A rod centred on `x`, so half of it stands outside the scroll: 10 units sideways and 11 above
  // and below, before the outline. Both rods are painted last, over the ends of silk and paper.
  const end = (x: number) =>
    inked(rect(x - 5, -11, 10, height + 22, 4), tones.gold.base, 4) +
    inked(rect(x - 10, -4, 20, height + 8, 6), tones.lacquer.lt, 4.5) +
    line(`M${x - 4} 5V${height - 8}`, tones.lacquer.hi, 3);
  return (
    flat(rect(0, 8, width, height), INK, 0.22) +
    inked(rect(0, 0, width, height), tones.indigo.base, 4.5) +
    inked(rect(2, 7, width - 4, height - 14), SNOW, 3) +
    end(0) +
    end(width)
  );
};

// ---------------------------------------------------------------- the kit

const { cinnabar, gold, indigo, jade, lacquer, paper, plum, ash } = tones;

/**
 * The `Record` type makes the compiler ask for a drawing for each frame name, apart from the
 * buttons, which come in through a cast. The factories run while the module loads, so the
 * constants they use must be defined above this table.
 */
const parts: Record<KitFrame, Part> = {
  ...(buttons as Record<Extract<KitFrame, `button_${string}`>, Part>),
  sheet: sheet(indigo),
  sheet_cinnabar: sheet(cinnabar),
  sheet_ash: sheet(ash),
  sheet_open: sheet(indigo, false),
  plaque,
  panel: panel(SNOW, paper.deep),
  panel_good: panel('#e2f0e2', jade.base),
  panel_inset: panel('#e6d5b1', paper.deep, paper.deep),
  panel_dark: panel(lacquer.deep, INK, '#1c0d0a'),
  row_jade: row(jade),
  row_gold: row(gold),
  row_indigo: row(indigo),
  row_cinnabar: row(cinnabar),
  row_plum: row(plum),
  row_lit: row(gold, { paper: LIT_PAPER }),
  slip_jade: row(jade, { touch: false }),
  slip_gold: row(gold, { touch: false }),
  slip_indigo: row(indigo, { touch: false }),
  slip_cinnabar: row(cinnabar, { touch: false }),
  slip_plum: row(plum, { touch: false }),
  card: slip({}),
  card_lit: slip({ lip: 8, paper: LIT_PAPER, edge: gold.base }),
  // Filled, not hollow, so it has to lie beneath what it surrounds. It grows the box by 8 on each
  // side, and its radius of 26 is 18 + 8, which runs parallel to the corners of the rows.
  halo: (width, height) => inked(rect(-8, -8, width + 16, height + 16, 26), '#ffe07a', 5),

  tabs: (width, height) =>
    flat(rect(2, 7, width, height, 22), INK, 0.22) +
    inked(rect(0, 0, width, height, 22), lacquer.base) +
    line(`M22 7H${width - 22}`, lacquer.lt, 4),
  tab_open: tablet(SNOW, paper.deep),
  choice: (width, height) => inked(rect(0, 0, width, height, 22), lacquer.deep),
  choice_on: tablet(gold.lt, gold.dk, gold.hi),
  toggle_on: toggle(true),
  toggle_off: toggle(false),
  knob: (width, height) => coinKnob(width / 2, height / 2, 29),
  check_off: check(false),
  check_on: check(true),

  bar_L: track,
  bar_S: track,
  fill_L_jade: fill(jade),
  fill_L_gold: fill(gold),
  fill_L_cinnabar: fill(cinnabar),
  fill_L_plum: fill(plum),
  fill_S_jade: fill(jade),
  fill_S_gold: fill(gold),
  fill_S_cinnabar: fill(cinnabar),
  fill_S_plum: fill(plum),
  bar_mark: (width, height) => line(`M${width / 2} 3V${height - 3}`, INK, 3.5, 0.55),
  ring,

  // The shade at the top is clipped to the rounded shape, while the rim is added outside the clip
  // to keep its full stroke.
  field: (width, height) =>
    within(
      rect(0, 0, width, height, 16),
      flat(rect(0, 0, width, height), '#fffdf6') + flat(rect(0, 0, width, 10), paper.deep, 0.5),
    ) + rim(rect(0, 0, width, height, 16), INK, 4.5),
  counter: (width, height) =>
    inked(rect(0, 0, width, height, height / 2), lacquer.deep, 4.5) + line(`M28 6H${width - 26}`, '#180b08', 5),
  // The sign is centred 2 units above the middle, because the light face stops short of the bottom
  // to show the lip.
  plus: (width, height) =>
    inked(rect(0, 0, width, height, 14), jade.dk, 4.5) +
    flat(rect(2.5, 2.5, width - 5, height - 10, 11), jade.lt) +
    line(`M13 ${height / 2 - 2}H${width - 13}M${width / 2} ${height / 2 - 11}V${height / 2 + 7}`, SNOW, 6),

  disc: disc(''),
  disc_close: disc(line('M-13 -13L13 13M13 -13L-13 13', SNOW, 9)),
  disc_back: disc(line('M7 -15L-9 0L7 15', SNOW, 9)),
  disc_next: disc(line('M-7 -15L9 0L-7 15', SNOW, 9)),
  disc_info: disc(flat(circle(0, -14, 5), SNOW) + line('M0 -2V15', SNOW, 9)),
  disc_plus: disc(line('M-14 0H14M0 -14V14', SNOW, 9)),
  disc_minus: disc(line('M-14 0H14', SNOW, 9)),

  point: (width, height) =>
    inked(rect(0, 0, width, height, height / 2), ALERT, 4.5) + flat(ellipse(11, 10, 5, 3.5), '#ffd0c0'),
  plate: plate(14, lacquer.dk, lacquer.lt),
  pill: plate(22, lacquer.deep),
  tag: plate(8, lacquer.dk),
  level: level(lacquer),
  level_jade: level(jade),
  level_cinnabar: level(cinnabar),
  level_plum: level(plum),
  level_ash: level(ash),
  burst_cinnabar: burst(cinnabar),
  burst_plum: burst(plum),
  seal,
  ribbon_cinnabar: ribbon(cinnabar),
  ribbon_indigo: ribbon(indigo),
  ribbon_jade: ribbon(jade),
  ribbon_plum: ribbon(plum),
  ribbon_gold: ribbon(gold),
  toast,
  bubble: bubble(44),
  bubble_plain: bubble(null),
  bubble_small: bubble(38),

  star_gold: star(gold),
  star_plum: star(plum),
  star_indigo: star(indigo),
  star_empty: star(null),
  // The circle follows the width but the tick doesn't: its middle is at x 21.5, so it looks
  // centred at a width of about 43.
  tick_badge: (width) =>
    inked(circle(width / 2, width / 2, width / 2 - 2), jade.lt, 4.5) + line('M12 21L19 28L31 14', SNOW, 6.5),
  heading_mark: (width, height) => flat(rect(0, 0, width, height, 3), cinnabar.base),
  more: (width, height) => inked(`M2 2H${width - 2}L${width / 2} ${height - 1}Z`, cinnabar.lt, 4),
  seam: (width, height) => flat(rect(0, 0, width, height, height / 2), paper.deep, 0.8),

  top_bar: topBar,
  bottom_bar: bottomBar,
  clouds,
  bottom_open: openDoor,
  name_slip: hanging(SNOW, [0, 0, 18, 0]),
  income_plate: hanging(lacquer.deep, [0, 0, 18, 18]),
  level_scroll: levelScroll,
  task: task(false),
  task_done: task(true),
  take: (width, height) =>
    inked(rect(0, 0, width, height, 12), jade.dk, 3.5) + flat(rect(2, 2, width - 4, height - 8, 10), jade.lt),

  white: (width, height) => flat(rect(0, 0, width, height), '#fff'),
  glow: (width, height) => glow(width / 2, height / 2, width / 2, height / 2, '#fff'),
  // Runs from fully transparent white at the top to opaque white at the bottom. As with the
  // buttons, the gradient needs an id of its own at each draw.
  fade: (width, height) => {
    const id = freshId('g');
    return verticalFade(id, [0, '#fff', 0], [1, '#fff']) + flat(rect(0, 0, width, height), `url(#${id})`);
  },
};

/** A part of the kit at any size, with the room that its outline and shadow need. */
export function drawPart(
  frame: KitFrame,
  width: number = kitSizes[frame].width,
  height: number = kitSizes[frame].height,
): Drawing {
  // Not every entry of `kitSizes` has a slice, so the cast makes it optional for reading. Margin
  // and slice both list left, top, right, bottom.
  const { margin, slice } = kitSizes[frame] as (typeof kitSizes)[KitFrame] & { slice?: readonly number[] };
  const [left, top, right, bottom] = margin;
  // The part is drawn at the requested size and the margins are added around it, so the drawing is
  // larger than `width` by `height`. A 100 by 40 part with margins 6, 4, 6, 10 gives a 112 by 54
  // picture.
  const drawing: Drawing = {
    svg: at(left, top, 1, parts[frame](width, height)),
    width: width + left + right,
    height: height + top + bottom,
  };
  if (slice) {
    // Slices are measured from the part's own box, but a stretched picture is cut from its outer
    // edge, so the margins are added. With the margins above, 20, 10, 20, 10 becomes 26, 14, 26,
    // 20. The requested size plays no role, since the end bands don't grow.
    const [sliceLeft = 0, sliceTop = 0, sliceRight = 0, sliceBottom = 0] = slice;
    drawing.slice = [sliceLeft + left, sliceTop + top, sliceRight + right, sliceBottom + bottom];
  }
  return drawing;
}

/**
 * Holds functions, so nothing is drawn until one is called, and each call draws afresh at the
 * natural size. The keys are plain strings here: a misspelt name passes the compiler and gives
 * undefined.
 */
export const kitFrames: Record<string, () => Drawing> = Object.fromEntries(
  (Object.keys(parts) as KitFrame[]).map((frame) => [frame, () => drawPart(frame)]),
);
