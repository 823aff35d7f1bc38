/**
 * Draws contact sheets into `pictures/`, for judging people by eye: `npx tsx art/people/sheet.ts heroes`, or with keys
 * behind it for a few large ones. `outlines` shows whether everybody is told apart by silhouette alone.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { restartIds } from '../svg';
import { draw, type Figure, type Pose, person } from './figure';
import { foes } from './foes';
import { heroes } from './heroes';

const [what = 'heroes', ...wanted] = process.argv.slice(2);
const makers = new Map<string, () => Figure>([
  ...Object.entries(heroes).map(([key, who]) => [key, () => person(who)] as const),
  ...Object.entries(foes),
]);
const groups: Record<string, string[]> = {
  heroes: Object.keys(heroes),
  foes: Object.keys(foes),
  outlines: [...makers.keys()],
};
const keys = wanted.length ? wanted : (groups[what] ?? []);

const cell = { width: 520, height: 560 };
const columns = Math.min(keys.length, Math.max(4, Math.ceil(Math.sqrt(keys.length * 1.5))));
const rows = Math.ceil(keys.length / columns);
const scale = Math.min(1, 1500 / (columns * cell.width));
restartIds();
const figures = keys.map((key, index) => {
  const x = ((index % columns) + 0.5) * cell.width;
  const y = (Math.floor(index / columns) + 0.9) * cell.height;
  const pose: Pose = {};
  const label = `<text x="0" y="44" font-size="30" text-anchor="middle" font-family="Noto Sans CJK SC">${key}</text>`;
  return `<g transform="translate(${x} ${y})">${draw(makers.get(key)!(), pose)}${label}</g>`;
});
const black = '<filter id="black"><feColorMatrix values="0 0 0 0 .2 0 0 0 0 .15 0 0 0 0 .13 0 0 0 1 0"/></filter>';
const content = what === 'outlines' ? `${black}<g filter="url(#black)">${figures.join('')}</g>` : figures.join('');
const [width, height] = [columns * cell.width, rows * cell.height];
const svg =
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * scale}"` +
  ` height="${height * scale}"><rect width="${width}" height="${height}" fill="#e6dac2"/>${content}</svg>`;
mkdirSync('pictures', { recursive: true });
const file = `pictures/people-${what}.png`;
writeFileSync(file, new Resvg(svg, { font: { loadSystemFonts: true } }).render().asPng());
console.log(file);
