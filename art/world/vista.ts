/**
 * The picture behind the title: morning over the valley, and those who take the road. It is made of a painted town, with
 * sky, ledge and people drawn round it.
 */
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { draw } from '../people/figure';
import { heroes } from '../people/heroes';
import { person } from '../people/person';
import { restartIds } from '../svg';
import { drawTown, type TownDrawing } from './drawTown';
import { cloud, useSoil } from './ground';
import { mist } from './horizon';
import { house, type Trade } from './houses';
import { darken, finished, freshId, hue, lighten, oval, type Point, rng, screen, svg, viewAt } from './kit';
import { peak } from './nature';
import { paintTown } from './paintTown';
import { HOUSE_SCALE, PLAN_HEIGHT, PLAN_WIDTH } from './plan/town';
import { MAP_HEIGHT, MAP_WIDTH, planOf } from './towns';

const WIDTH = 750;
/**
 * Covers the rows from -145 to 1479 in drawing units, as the view box starts at `-TOP`. At the
 * present resolution the picture is 1050 by 2274 pixels.
 */
const HEIGHT = 1624;
/** The screen that the picture was composed for begins here; taller ones see more sky and more rock. */
const TOP = 145;
/** Pixels for each unit of the screen. */
export const RESOLUTION = 1.4;

/**
 * Fills a band across the full width. A stop without opacity is solid. Offsets count within the
 * band, so 0.55 of a band of 700 from y 0 lies at 385. The id must be fresh because several
 * gradients end up in one picture.
 */
const gradient = (y: number, height: number, stops: [number, string, number?][]): string => {
  const name = freshId('gv');
  return (
    `<linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1">${stops.map(([at, colour, opacity = 1]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('')}</linearGradient>` +
    `<rect x="0" y="${y}" width="${WIDTH}" height="${height}" fill="url(#${name})"/>`
  );
};

function rays(x: number, y: number, length: number, count: number): string {
  const at = (angle: number) =>
    `${Math.round(x + length * Math.cos(angle))} ${Math.round(y + length * Math.sin(angle))}`;
  // Light and gap take one step each, so `count` pairs close the circle: with 22 rays a step is
  // about 8.2 degrees.
  const step = Math.PI / count;
  return screen.flat(
    Array.from(
      { length: count },
      (_, i) => `M${x} ${y}L${at(0.05 + i * 2 * step)}L${at(0.05 + (i * 2 + 1) * step)}Z`,
    ).join(''),
    '#fff6d8',
    0.17,
  );
}

/** Sky, sun and the peaks behind the valley. */
function distance(): string {
  const peaks = [
    [90, 510, 240, 300, '#a9c3b4', 3],
    [250, 500, 190, 220, '#bfd0bd', 5],
    [560, 510, 220, 260, '#b2c8b8', 7],
    [700, 510, 260, 350, '#9dbbae', 9],
    [10, 540, 200, 200, '#8db0a2', 11],
    [420, 510, 150, 170, '#c9d6c0', 13],
  ] as const;
  // The flat strip fills the extra sky above 0 in the colour of the first stop and reaches 4 units
  // into the gradient, so that no seam shows. The rays come before the peaks, which therefore
  // cover them, and the second mist veils the feet of the peaks.
  return (
    screen.flat(`M0 ${-TOP}L${WIDTH} ${-TOP}L${WIDTH} 4L0 4Z`, '#7fb0b0') +
    gradient(0, 700, [
      [0, '#7fb0b0'],
      [0.3, '#b9d2bd'],
      [0.55, '#f4dfae'],
      [0.8, '#f7e6c6'],
      [1, '#f2ead4'],
    ]) +
    mist(372, 250, 420, 330, '#fff0bf', 0.95) +
    rays(372, 250, 900, 22) +
    peaks
      .map(([x, y, w, h, colour, seed]) =>
        peak(viewAt(x, y).card(0, 0), w, h, { colour, seed, line: 2.4, tree: false }),
      )
      .join('') +
    mist(375, 540, 460, 60, '#f4ead0', 0.95) +
    cloud(120, 450, 0.9) +
    cloud(640, 430, 1, { mirrored: true }) +
    cloud(390, 490, 0.7)
  );
}

/** The ledge to stand on: a strip of meadow whose turf hangs over the rock. */
function ledge(y: number, depth: number): string {
  // The seed is fixed because the ledge is drawn twice, with and without the party, and both
  // pictures must show the same turf.
  const dice = rng(8);
  const front = y + depth;
  const back = `M-30 ${y + 14}C60 ${y - 16} 150 ${y - 8} 230 ${y - 4}C330 ${y - 2} 420 ${y - 18} 520 ${y - 8}C610 ${y} 680 ${y - 12} 790 ${y + 6}`;
  const rock = '#a08b78';
  let drawing = screen.flat(`M-30 ${front - 30}L790 ${front - 30}L790 1720L-30 1720Z`, rock);
  for (const [i, [x, width]] of [
    [-30, 110],
    [74, 130],
    [198, 150],
    [342, 126],
    [462, 150],
    [606, 120],
    [720, 90],
  ].entries()) {
    // Starts 60 above the front edge, under the turf that is painted later. The remainder by 3
    // moves the lower end by 0, 40 or 80, so that neighbouring stones differ.
    drawing += screen.flat(
      `M${x + width * 0.62} ${front - 60}L${x + width} ${front - 60}L${x + width} 1720L${x + width * 0.78} 1720L${x + width * 0.55} ${front + 130 + (i % 3) * 40}Z`,
      '#2a1836',
      0.17,
    );
    drawing += screen.flat(
      `M${x + 8} ${front - 20}L${x + width * 0.3} ${front - 20}L${x + width * 0.2} ${front + 90 + (i % 2) * 50}L${x + 6} ${front + 170}Z`,
      '#fff1cf',
      0.2,
    );
    drawing += screen.line(`M${x} ${front - 10}Q${x + 8} ${front + 110} ${x - 2} ${front + 500}`, '#5f4c45', 5, 0.8);
    drawing += screen.line(
      `M${x + width * 0.2} ${front + 78 + i * 9}Q${x + width * 0.5} ${front + 92 + i * 8} ${x + width * 0.8} ${front + 72 + i * 9}`,
      '#6d584d',
      4,
      0.6,
    );
  }
  drawing += screen.flat(
    `M-40 ${front - 30}L800 ${front - 30}L800 ${front + 34}Q380 ${front + 10} -40 ${front + 38}Z`,
    '#2a1836',
    0.3,
  );
  let turf = `${back}L790 ${front - 4}`;
  // Walks from right to left in tufts 30 to 56 wide, whose curves are pulled 16 to 38 down, until
  // it has passed -40, outside the picture. Each tuft takes three rolls in this order, so one more
  // roll would reshape all that follow.
  for (let x = 790; x > -40; ) {
    const [width, height] = [30 + dice() * 26, 16 + dice() * 22];
    turf += `Q${Math.round(x - width * 0.3)} ${Math.round(front + height)} ${Math.round(x - width)} ${Math.round(front - 4 + dice() * 6)}`;
    x -= width;
  }
  const clip = freshId('le');
  const shade = `M-40 ${front - 34}Q200 ${front - 16} 420 ${front - 26}Q640 ${front - 36} 800 ${front - 30}L800 ${front + 60}L-40 ${front + 60}Z`;
  // The shade reaches below the turf and is cut by the clip. The outline stays outside the clipped
  // group, or it would lose its outer half.
  drawing += `<clipPath id="${clip}"><path d="${turf}Z"/></clipPath><g clip-path="url(#${clip})">${screen.flat(`${turf}Z`, '#a3ba5e')}${screen.flat(shade, '#84a04a')}${screen.flat(oval(560, y + 44, 190, 20), '#bccd79', 0.7)}${screen.flat(oval(130, y + 62, 150, 16), '#bccd79', 0.7)}<g transform="translate(0 10)">${screen.line(back, '#d3dc92', 14, 0.7)}</g></g>${screen.line(`${turf}Z`, hue.ink, 6)}`;
  for (const [x, v] of [
    [30, 40],
    [300, 96],
    [604, 92],
    [700, 36],
    [448, 28],
  ])
    drawing += `<g transform="translate(${x} ${y + v})">${screen.line('M0 0Q2 -10 -1 -17M8 0Q9 -13 14 -19M16 0Q20 -6 27 -10', '#6f8a3c', 4.5)}</g>`;
  for (const [x, v, colour] of [
    [76, 98, hue.snow],
    [92, 90, hue.snow],
    [520, 100, '#f1cf6a'],
    [536, 94, '#f1cf6a'],
    [716, 98, hue.snow],
  ] as const)
    drawing += screen.inked(oval(x, y + v, 5), colour, 2.5);
  return drawing;
}

/** A pine leans in from the left. */
function branch(): string {
  const bark = '#7a4f3c';
  const limb = 'M-20 610C40 590 70 560 96 512C110 486 150 470 186 474';
  const twig = 'M44 576C70 590 96 594 120 588';
  // Lobes are given in shares of the cushion: for 26, 500, 58, 28 the first one is centred at -3,
  // 502.8 with radii 29 and 20.2. The flat green over the inked lobes removes the lines between
  // them, so that three ovals read as one cushion.
  const cushion = ([x, y, width, height]: Point) => {
    const leaf = (u: number, v: number, wide: number, high: number) =>
      oval(x + u * width, y + v * height, wide * width, high * height);
    const all = leaf(-0.5, 0.1, 0.5, 0.72) + leaf(0.5, 0.12, 0.5, 0.7) + leaf(0, -0.28, 0.62, 1);
    const lit = leaf(-0.54, -0.02, 0.44, 0.58) + leaf(0.45, 0, 0.44, 0.56) + leaf(-0.05, -0.42, 0.55, 0.84);
    const glint = leaf(-0.6, -0.2, 0.24, 0.24) + leaf(-0.14, -0.74, 0.3, 0.26) + leaf(0.36, -0.16, 0.2, 0.2);
    return (
      screen.inked(all, hue.ink, 10) +
      screen.flat(all, '#2f5f4d') +
      screen.flat(lit, '#437d60') +
      screen.flat(glint, '#6fa37c')
    );
  };
  return (
    screen.cord(limb, bark, 15, 5.5) +
    screen.line('M-14 602C40 582 66 552 90 508', lighten(bark, 0.4), 4) +
    screen.cord(twig, bark, 9, 4.5) +
    [
      [26, 500, 58, 28],
      [124, 584, 52, 24],
      [112, 470, 60, 29],
      [196, 466, 46, 23],
    ]
      .map(cushion)
      .join('')
  );
}

const petals = (): string =>
  [
    [120, 690, 20, 1],
    [300, 640, -40, 0.8],
    [610, 620, 60, 1],
    [690, 780, 10, 0.9],
    [470, 720, 120, 0.7],
    [40, 820, 200, 0.9],
    [520, 430, 30, 0.6],
    [220, 540, 80, 0.6],
  ]
    .map(
      ([x, y, turn, k]) =>
        `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${k * 1.15})">${screen.flat('M0 12C-13 3 -11 -13 -3 -12L0 -7L3 -12C11 -13 13 3 0 12Z', '#c06f84')}${screen.flat('M-1 9C-10 2 -9 -10 -3 -10L0 -5L3 -10C8 -10 9 1 -1 9Z', '#f4b9c4')}</g>`,
    )
    .join('');

/** The first six of the road, round a stone in the grass. */
function party(y: number): string {
  const who = (key: string, x: number, v: number, k: number) => {
    const figure = person(heroes[key]);
    return `${screen.flat(oval(x + 2, v, figure.width * k, figure.width * k * 0.15), '#2c1c38', 0.26)}<g transform="translate(${x} ${v}) scale(${k})">${draw(figure, figure.pose)}</g>`;
  };
  const stone = screen.solid(
    `M250 ${y + 8}C246 ${y - 30} 270 ${y - 54} 318 ${y - 56}C370 ${y - 60} 412 ${y - 40} 418 ${y}Q338 ${y + 26} 250 ${y + 8}Z`,
    '#b6a694',
    { ink: 6, depth: [10, 8] },
  );
  // The stone must precede `lin`, who is placed on it, 42 above `y`. Those lower in the picture
  // follow, so that they stand in front of the stone.
  return (
    who('belly', 104, y + 12, 0.6) +
    who('umbra', 552, y - 2, 0.66) +
    stone +
    who('lin', 332, y - 42, 0.76) +
    who('gourd', 448, y + 44, 0.6) +
    who('cracker', 214, y + 62, 0.6) +
    who('ink', 636, y + 52, 0.6)
  );
}

/** What the picture is composed of, from behind to the front. */
export interface VistaDrawing {
  /**
   * Like `party` and `nobody`, this is bare content that `paint` wraps in an svg element; `houses`
   * is already a whole svg in the size of the plan.
   */
  distance: string;
  town: TownDrawing;
  houses: string;
  /** The ledge before the valley, with the party and without anybody. */
  party: string;
  nobody: string;
}

function foreground(people: boolean): string {
  // Laid first, so the haze falls on the valley behind and not on the branch, the ledge or the
  // people. The lower band is darkest at y 1080, where the ledge covers it.
  const light =
    gradient(330, 620, [
      [0, '#fff0cc', 0],
      [0.16, '#fff0cc', 0.7],
      [0.4, '#ffe9bd', 0.3],
      [1, '#ffdf9f', 0],
    ]) +
    gradient(820, 260, [
      [0, '#3a2a3c', 0],
      [1, '#3a2a3c', 0.42],
    ]);
  const shade = gradient(1140, 400, [
    [0, darken(hue.lacquer, 0.5), 0],
    [0.5, darken(hue.lacquer, 0.5), 0.5],
  ]);
  return finished(light + branch() + ledge(1008, 124) + (people ? party(1060) + petals() : '') + shade);
}

export function drawVista(): VistaDrawing {
  useSoil();
  restartIds();
  const far = finished(distance());
  const plan = planOf(1);
  // Sorts a copy, as `drawTown` gets the same plan below. Houses with a smaller y come first, so
  // that nearer ones cover them.
  const bodies = [...plan.houses]
    .sort((one, other) => one.y - other.y)
    .map(({ trade, x, y }) => house(trade as Trade, viewAt(x, y, HOUSE_SCALE), { onMap: true }).body);
  const houses = svg(PLAN_WIDTH, PLAN_HEIGHT, bodies.join(''));
  return { distance: far, town: drawTown(plan), houses, party: foreground(true), nobody: foreground(false) };
}

// ---------------------------------------------------------------- from the drawing to the picture

const paint = (content: string): Buffer => {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH * RESOLUTION}" height="${Math.round(HEIGHT * RESOLUTION)}" viewBox="0 ${-TOP} ${WIDTH} ${HEIGHT}">${content}</svg>`;
  return new Resvg(picture, { font: { loadSystemFonts: false } }).render().asPng();
};

/** The town in the valley, melting into mist at its upper edge. */
async function valley({ town, houses }: VistaDrawing): Promise<Buffer> {
  const bodies = new Resvg(houses, {
    fitTo: { mode: 'width', value: MAP_WIDTH },
    font: { loadSystemFonts: false },
  })
    .render()
    .asPng();
  // The houses are brought to the exact size of the map, since sharp refuses an overlay larger
  // than its base. The result becomes a buffer of its own because sharp crops and scales before it
  // composites, whatever the order of the calls.
  const whole = await sharp(paintTown(town), { raw: { width: MAP_WIDTH, height: MAP_HEIGHT, channels: 4 } })
    .composite([{ input: await sharp(bodies).resize(MAP_WIDTH, MAP_HEIGHT).toBuffer() }])
    .png()
    .toBuffer();
  const [width, height] = [Math.round(WIDTH * RESOLUTION), Math.round(720 * RESOLUTION)];
  // A mask that is clear at the top and full from 26 percent down, about 262 of 1008 pixels. With
  // `dest-in` the town keeps its colours and takes only the alpha from here.
  const melt = Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><linearGradient id="m" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset=".26" stop-color="#fff"/></linearGradient><rect width="${width}" height="${height}" fill="url(#m)"/></svg>`,
  );
  // The strip has the same proportions as the target, 1008 to 1050, so the resize does not distort
  // it. The map must reach down to 560 plus 0.96 of its width, or the extraction fails.
  const part = await sharp(whole)
    .extract({ left: 0, top: 560, width: MAP_WIDTH, height: Math.round((MAP_WIDTH * height) / width) })
    .toBuffer();
  return sharp(part)
    .resize(width, height)
    .ensureAlpha()
    .composite([{ input: melt, blend: 'dest-in' }])
    .png()
    .toBuffer();
}

/** Red, green and blue of the drawing for seven steps from black to white: lines stay, the ground becomes paper. */
const INK_TO_PAPER = [
  [43, 84, 148, 204, 235, 244, 246],
  [33, 74, 135, 191, 222, 232, 235],
  [31, 69, 125, 173, 201, 214, 217],
];

/**
 * Expects three channels for each pixel, as `composed` leaves them; with alpha the steps of three
 * would run out of line.
 */
async function inkDrawing(picture: Buffer): Promise<Buffer> {
  const { data, info } = await sharp(picture).raw().toBuffer({ resolveWithObject: true });
  const tables = INK_TO_PAPER.map((steps) =>
    Uint8Array.from({ length: 256 }, (_, value) => {
      // Seven steps leave six gaps: value 100 falls at 2.35, so its red is 148 plus 0.35 of 56, or
      // 168.
      const at = (value / 255) * (steps.length - 1);
      // Value 255 falls exactly on the last step. The cap keeps a neighbour above `low` to read,
      // and white still gives 246 for red.
      const low = Math.min(steps.length - 2, Math.floor(at));
      return Math.round(steps[low] + (steps[low + 1] - steps[low]) * (at - low));
    }),
  );
  for (let i = 0; i < data.length; i += 3) {
    // The weights add up to 1, so the result fits the tables. It has to be taken before the loop
    // overwrites the pixel: pure green gives 150 and turns into 220, 207, 188.
    const light = Math.round(data[i] * 0.3 + data[i + 1] * 0.59 + data[i + 2] * 0.11);
    for (let c = 0; c < 3; c++) data[i + c] = tables[c][light];
  }
  return sharp(data, { raw: { width: info.width, height: info.height, channels: 3 } })
    .webp({ quality: 74 })
    .toBuffer();
}

/** `fm` and `login` show everybody; `morning` is the same view before they come, and `ink` its drawing without colours. */
export const vistaNames = ['fm', 'login', 'morning', 'ink'] as const;
export type VistaName = (typeof vistaNames)[number];

/** The whole picture, and the same as an ink drawing that the colours have not reached yet. */
export async function paintVista(drawing: VistaDrawing): Promise<Record<VistaName, Uint8Array>> {
  const far = paint(drawing.distance);
  // The valley is painted once and used for both views. It covers the drawing units 372 to 1092,
  // so its lower edge lies behind the ledge, which starts near 1008.
  const town = { input: await valley(drawing), left: 0, top: Math.round((372 + TOP) * RESOLUTION) };
  // The foreground has the size of `far` and needs no position. Alpha is dropped at the end
  // because `inkDrawing` counts on three channels.
  const composed = (foreground: string) =>
    sharp(far)
      .composite([town, { input: paint(foreground) }])
      .removeAlpha()
      .png()
      .toBuffer();
  const [full, empty] = [await composed(drawing.party), await composed(drawing.nobody)];
  const ink = await inkDrawing(empty);
  const picture = await sharp(full).webp({ quality: 82, smartSubsample: true }).toBuffer();
  // `fm` and `login` share one buffer, so writing into one would change the other.
  return {
    fm: picture,
    login: picture,
    ink,
    morning: await sharp(empty).webp({ quality: 80 }).toBuffer(),
  };
}
