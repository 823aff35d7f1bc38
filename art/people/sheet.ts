/**
 * Draws contact sheets into `pictures/`, for judging figures by eye: `npx tsx art/people/sheet.ts heroes`, or with keys
 * behind it for a few large ones. `outlines` shows whether all can be told apart by their silhouettes alone, `moves
 * lin` the moments of one figure's animations, `moments attack 0.33` all figures at one moment.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import type { PuppetData } from '@engine/puppet/PuppetData';
import { Resvg } from '@resvg/resvg-js';
import type { Drawing } from '../pipeline/source';
import { at, freshId, restartIds } from '../svg';
import { bystanders } from './bystanders';
import { cardSize, talkSize } from './cardSize';
import { cardFrames, emptyPlace, stranger } from './cards';
import { draw, type Figure } from './figure';
import { foes } from './foes';
import { heroes } from './heroes';
import { moment } from './moving';
import { person } from './person';
import { cardPicture, faceIcon, talkPicture } from './portraits';
import { puppet } from './puppets';
import { walkers } from './walkers';

/**
 * Draws the sheet named on the command line and writes it as one PNG. The chosen entry of `sheets`
 * turns the remaining arguments into cells, strings of SVG with x = 0 in their middle and y = 0 on
 * the ground line. The end of the script sets the cells into a grid, adds background and filter,
 * and has Resvg render the whole. `pictures` is declared after `sheets` and still works, because
 * no entry runs before `make(wanted)`.
 */
interface Sheet {
  cells: string[];
  columns?: number;
  width?: number;
  height?: number;
  filter?: string;
}

const [what = 'heroes', ...wanted] = process.argv.slice(2);
/**
 * Where keys meet, the later entry wins: a foe over a bystander, a bystander over a hero. The
 * values are functions, so a figure is built only when a sheet draws it.
 */
const makers = new Map<string, () => Figure>([
  ...Object.entries({ ...heroes, ...bystanders }).map(([key, who]) => [key, () => person(who)] as const),
  ...Object.entries(foes),
]);
const label = (text: string) =>
  `<text x="0" y="44" font-size="30" text-anchor="middle" font-family="Noto Sans CJK SC">${text}</text>`;
/**
 * Needs keys that `makers` knows; an unknown one ends in a call of undefined, which throws.
 */
const standing = (keys: readonly string[]) => keys.map((key) => draw(makers.get(key)!()) + label(key));
/**
 * Keeps the order of `makers`, not that of the arguments, and passes over unknown keys in silence.
 * No keys means everybody.
 */
const busts = (keys: readonly string[]) =>
  [...makers]
    .filter(([key]) => !keys.length || keys.includes(key))
    .map(([key, make]) => [key, { make, looksLeft: key in foes }] as const);
/**
 * Replaces red, green and blue by constants and keeps alpha, so overlapping parts merge into one
 * dark shape.
 */
const black = '<feColorMatrix values="0 0 0 0 .2 0 0 0 0 .15 0 0 0 0 .13 0 0 0 1 0"/>';

const sheets: Record<string, (keys: string[]) => Sheet> = {
  heroes: (keys) => ({ cells: standing(keys.length ? keys : Object.keys(heroes)) }),
  foes: (keys) => ({ cells: standing(keys.length ? keys : Object.keys(foes)) }),
  outlines: () => ({ cells: standing([...makers.keys()]), filter: black }),
  cards: (keys) => {
    const grounds = ['card_blue_01', 'card_purple_01', 'card_yellow_01'].map((name) => cardFrames[name]!());
    const cards = busts(keys).map(([key, who], index) => {
      // The three grounds take turns: the figure at index 3 gets the blue one again.
      const ground = grounds[index % 3]!;
      const face = cardPicture(who)();
      const svg = at(0, cardSize.above, 1, ground.svg) + face.svg;
      return [key, { svg, width: ground.width, height: ground.height + cardSize.above }] as const;
    });
    return { cells: pictures(Object.fromEntries(cards)), width: 190, height: 310 };
  },
  faces: (keys) => ({
    cells: pictures({
      empty: emptyPlace(),
      unknown: stranger(),
      ...Object.fromEntries(busts(keys).map(([key, who]) => [key, faceIcon(who)()])),
    }),
    width: 120,
    height: 150,
  }),
  talk: (keys) => ({
    cells: pictures(Object.fromEntries(busts(keys).map(([key, who]) => [key, talkPicture(who.make)()]))),
    width: talkSize.width + 20,
    height: talkSize.height + 20,
  }),
  walkers: (keys) => {
    const sources = (keys.length ? keys : ['lin', 'anvil', 'umbra']).flatMap((key) => walkers(key, makers.get(key)!));
    // The number of the source keeps the names apart: each figure has a `walk_0`, and equal names
    // would overwrite each other in the object. Nine frames hold the whole walk of 8, but of the
    // 24 idle ones just the rest and the start of a breath.
    const frames = sources.flatMap(({ frames }, source) =>
      Object.entries(frames)
        .slice(0, 9)
        .map(([name, draw]) => [`${source} ${name}`, draw()] as const),
    );
    return { cells: pictures(Object.fromEntries(frames)), width: 170, height: 200 };
  },
  // In the replacement `$&` repeats the match, so for the key `lin` the text `url(#a` becomes
  // `url(#lin_a`. Definition and reference get the same prefix and still find each other.
  moments: ([move = 'attack', time = '0.33']) => ({
    // Ids are unique only within a puppet, and here all stand on one sheet.
    cells: [...makers].map(
      ([key, make]) =>
        moment(puppet(key, make), move, Number(time)).replaceAll(/id="|url\(#/g, `$&${key}_`) + label(key),
    ),
  }),
  moves: ([key = 'lin']) => {
    const source = puppet(key, makers.get(key)!);
    const { animations } = source.data() as PuppetData;
    const columns = 7;
    const cells = Object.entries(animations).flatMap(([name, { seconds }]) =>
      Array.from({ length: columns }, (_, index) => {
        // Divided by 6, not 7, so that a row ends exactly on the last moment: 0.6 seconds give 0,
        // 0.1 and so on up to 0.6.
        const time = (seconds * index) / (columns - 1);
        return moment(source, name, time) + label(`${name} ${time.toFixed(2)}`);
      }),
    );
    return { cells, columns };
  },
};

/** Pictures of other areas of the build, each with its lower edge on the line. */
const pictures = (drawings: Record<string, Drawing>, scale = 1): string[] =>
  Object.entries(drawings).map(([name, { svg, width, height }]) => {
    const id = freshId('view');
    const window = `<clipPath id="${id}"><path d="M0 0H${width}V${height}H0Z"/></clipPath>`;
    // The shift is applied before the scale, which brings the middle of the lower edge to 0, 0 at
    // any scale. The label stays outside the group and keeps its size.
    return (
      `<g transform="scale(${scale}) translate(${-width / 2} ${-height})">${window}` +
      `<g clip-path="url(#${id})">${svg}</g></g>${label(name)}`
    );
  });

const make = sheets[what];
if (!make) throw new Error(`there is no sheet "${what}", only ${Object.keys(sheets).join(', ')}`);
restartIds();
const { cells, width = 520, height = 560, filter = '', ...rest } = make(wanted);
/**
 * Wider than high, with at least 4 columns unless there are fewer cells: 24 cells give the root of
 * 36, so 6 columns and 4 rows.
 */
const columns = rest.columns ?? Math.min(cells.length, Math.max(4, Math.ceil(Math.sqrt(cells.length * 1.5))));
const placed = cells.map((cell, index) => {
  const x = ((index % columns) + 0.5) * width;
  // The ground line lies at nine tenths of a row; the rest is for the label. With 4 columns of 520
  // by 560, index 5 lands at x = 780, y = 1064.
  const y = (Math.floor(index / columns) + 0.9) * height;
  return `<g transform="translate(${x} ${y})">${cell}</g>`;
});
const whole = [columns * width, Math.ceil(cells.length / columns) * height] as const;
/**
 * Limits the picture to 1500 pixels in width and never enlarges it: 4 columns of 520 make 2080,
 * hence about 0.72.
 */
const scale = Math.min(1, 1500 / whole[0]);
/**
 * The filter is applied only if it has content, since an SVG filter without any steps would make
 * the whole group vanish. The background lies outside the group and keeps its colour.
 */
const svg =
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${whole.join(' ')}" width="${whole[0] * scale}"` +
  ` height="${whole[1] * scale}"><rect width="${whole[0]}" height="${whole[1]}" fill="#e6dac2"/>` +
  `<filter id="look">${filter}</filter><g${filter ? ' filter="url(#look)"' : ''}>${placed.join('')}</g></svg>`;
mkdirSync('pictures', { recursive: true });
/**
 * Only the sheet's name goes into the file name, so the same sheet with other keys replaces the
 * earlier picture.
 */
const file = `pictures/people-${what}.png`;
writeFileSync(file, new Resvg(svg, { font: { loadSystemFonts: true } }).render().asPng());
console.log(file);
