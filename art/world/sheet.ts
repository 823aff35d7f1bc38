/** Contact sheets to judge drawings by: `npx tsx art/world/sheet.ts houses` writes `pictures/world-houses.png`. */
import { mkdirSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { drawTown } from './drawTown';
import { field, housefront, ON_ITS_PLOT } from './fields';
import { meadow } from './ground';
import { house, type Trade, trades } from './houses';
import { outlined, svg, viewAt } from './kit';
import { landmarks } from './landmarks';
import { cutTown, paintTown } from './paintTown';
import { HOUSE_SCALE, PLAN_HEIGHT, PLAN_WIDTH } from './plan/town';
import { sights } from './sights';
import { housePicture } from './states';
import { HOUSE_PIXELS, MAP_HEIGHT, MAP_WIDTH, planOf } from './towns';
import { drawVista, paintVista } from './vista';

/** Draws at twice the size and averages, so that ink edges stay smooth. */
async function save(name: string, width: number, height: number, content: string): Promise<void> {
  // Only the width is given, and the height follows in proportion. A sheet 3500 wide is rendered
  // at 7000, and the resize below brings it back to 3500.
  const picture = await renderAsync(svg(width, height, content), { fitTo: { mode: 'width', value: width * 2 } });
  mkdirSync('pictures', { recursive: true });
  await sharp(picture.asPng()).resize(width).png().toFile(`pictures/world-${name}.png`);
}

/**
 * The keys are the words typed on the command line. Each sheet gets the arguments after its name,
 * though only `ranks` reads them.
 */
const sheets: Record<string, (names: string[]) => Promise<void>> = {
  /** Houses for sale, being built, as huts, as usual and as the pride of their town: `ranks teaHouse inn`, or all. */
  async ranks(names) {
    // The suffixes that housePicture takes after a trade, in the order in which they stand side by
    // side; the empty one is the usual house.
    const looks = ['_sale', '_site', '_1', '', '_3'] as const;
    const shown = trades.filter((trade) => names.length === 0 || names.includes(trade));
    // Five looks fill a row of five when a single trade is shown; otherwise ten columns hold two
    // trades a row, so a trade's looks are not split over two rows.
    const [columns, cell, row] = [shown.length === 1 ? 5 : 10, 350, 440];
    // Three trades make 15 pictures, which need two rows of ten: 2 * 440 + 30 = 910.
    const height = Math.ceil((shown.length * looks.length) / columns) * row + 30;
    const pictures = shown.flatMap((trade, i) =>
      looks.map((state, j) => {
        // Counts on through all the trades: the third look of the second trade is 1 * 5 + 2 = 7,
        // the eighth place in the first row.
        const at = i * looks.length + j;
        const { svg: content, height: size } = housePicture(trade, state);
        // Dividing by HOUSE_PIXELS turns the picture's height into sheet units. Taking it from the
        // lower edge of the row lines up pictures of different heights near their feet rather than
        // by their tops.
        const y = row * (Math.floor(at / columns) + 1) - size / HOUSE_PIXELS;
        return `<g transform="translate(${cell * (at % columns)} ${y}) scale(${0.94 / HOUSE_PIXELS})">${content}</g>`;
      }),
    );
    await save('ranks', columns * cell, height, meadow(columns * cell, height, 8) + pictures.join(''));
  },
  async houses() {
    const [columns, cell, row] = [6, 330, 400];
    const height = Math.ceil(trades.length / columns) * row + 30;
    let bodies = '';
    let grounds = meadow(columns * cell, height, 8);
    trades.forEach((trade, i) => {
      const at = viewAt(cell * ((i % columns) + 0.48), row * (Math.floor(i / columns) + 0.8));
      const { ground, body } = house(trade, at);
      // Grounds and bodies are collected apart and joined at the end, so that the ground of a
      // later house does not cover the body of an earlier one.
      grounds += ground;
      bodies += body;
    });
    await save('houses', columns * cell, height, grounds + bodies);
  },
  /** The land before every fifth town, each with one of its houses. */
  async fields() {
    const [width, height] = [750, 1624];
    const lands = [1, 5, 10, 15, 20, 25, 30, 35].map((town, i) => {
      // The index runs through 0 to 4 and starts again, so the sheet shows houses from different
      // places in the plans. The fifth land, town 20, needs a plan with at least five houses.
      const front = housefront(planOf(town).houses[i % 5].trade as Trade);
      // Centres the front across the land and puts its lower edge, not its top, at ON_ITS_PLOT.
      const [x, y] = [(width - front.width) / 2, ON_ITS_PLOT - front.height];
      // A nested svg has its own origin and clips at its edges, so each field can draw from zero
      // without spilling into the next one.
      return `<svg x="${i * width}" width="${width}" height="${height}">${field(town).svg}<g transform="translate(${x} ${y})">${front.svg}</g></svg>`;
    });
    await save('fields', lands.length * width, height, lands.join(''));
  },
  async landmarks() {
    const [columns, cell, row] = [8, 300, 300];
    const height = Math.ceil(landmarks.length / columns) * row + 20;
    const things = landmarks.map((draw, i) =>
      outlined(draw(viewAt(cell * ((i % columns) + 0.5), row * (Math.floor(i / columns) + 0.8)))),
    );
    await save('landmarks', columns * cell, height, meadow(columns * cell, height, 8) + things.join(''));
  },
  async sights() {
    const names = Object.keys(sights) as (keyof typeof sights)[];
    const [columns, cell, row] = [12, 150, 175];
    const height = Math.ceil(names.length / columns) * row + 20;
    const things = names.map((name, i) => {
      const at = viewAt(cell * ((i % columns) + 0.5), row * (Math.floor(i / columns) + 0.92));
      // The second argument runs 1, 2, 3 and round again, so neighbours on the sheet are drawn
      // with different values.
      return outlined(sights[name](at, 1 + (i % 3)));
    });
    await save('sights', columns * cell, height, meadow(columns * cell, height, 8) + things.join(''));
  },
};

/** A town as the player sees it when all its houses stand. */
async function town(number: number): Promise<void> {
  const started = performance.now();
  const plan = planOf(number);
  const canvas = paintTown(drawTown(plan));
  const painted = performance.now();
  // The files are counted together in bytes; the shift by 10 in the log divides by 1024 and drops
  // the rest.
  const files = Object.values(await cutTown(canvas));
  const size = files.reduce((sum, file) => sum + file.length, 0);
  const seconds = [painted - started, performance.now() - painted].map((ms) => (ms / 1000).toFixed(1));
  console.log(`town ${number}: painted in ${seconds[0]} s, cut in ${seconds[1]} s, ${size >> 10} KB`);
  // Sorted by y so that a house lower on the map is painted later and overlaps those above it. The
  // copy is needed because sort works in place and would reorder the plan itself.
  const bodies = [...plan.houses]
    .sort((one, other) => one.y - other.y)
    .map(({ trade, x, y }) => house(trade as Trade, viewAt(x, y, HOUSE_SCALE), { onMap: true }).body);
  const houses = await renderAsync(svg(PLAN_WIDTH, PLAN_HEIGHT, bodies.join('')), {
    fitTo: { mode: 'width', value: MAP_WIDTH },
  });
  // The canvas is bare pixels without a header, so sharp has to be told the size and the four
  // channels.
  const whole = sharp(canvas, { raw: { width: MAP_WIDTH, height: MAP_HEIGHT, channels: 4 } });
  // The houses are brought to the exact map size first, because sharp refuses an overlay larger
  // than its base and a rendered height may round differently.
  const picture = await whole
    .composite([{ input: await sharp(houses.asPng()).resize(MAP_WIDTH, MAP_HEIGHT).toBuffer() }])
    .png()
    .toBuffer();
  // Shrinking starts from the finished buffer. Within one pipeline sharp would resize before it
  // composites, and the full-size houses would no longer fit.
  await sharp(picture).resize(800).toFile(`pictures/town-${number}.png`);
}

async function vista(): Promise<void> {
  for (const [name, file] of Object.entries(await paintVista(drawVista()))) {
    console.log(name, file.length >> 10, 'KB');
    await sharp(file).resize(750).png().toFile(`pictures/vista-${name}.png`);
  }
}

const [name, ...wishes] = process.argv.slice(2);
// Several towns may be asked for, as in `town 3 12`; each is finished before the next begins, so
// the timings don't mix.
if (name === 'town') for (const number of wishes) await town(Number(number));
else if (name === 'vista') await vista();
else await sheets[name](wishes);
