/**
 * Checks the order of the folders, from the ground up: each may import values only from those below it. Names every
 * import that breaks this; types may be imported from anywhere. Circles are found by Biome. It runs with `npm run
 * check`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';

/** From the ground up. Folders that share a floor may import each other. */
const FLOORS = [
  ['src/engine'],
  ['content', 'art'],
  ['src/scripts/Common'],
  ['src/scripts/rules'],
  ['src/scripts/GameData'],
  ['src/scripts/deeds'],
  ['src/scripts/Fight'],
  ['src/scripts'],
  ['src/scripts/ui', 'assets'],
  ['balance'],
];

/** Stands beside the house: it knows only the engine, and nobody in the house knows it. */
const BESIDE = 'src/hosts';

const FOLDERS: Record<string, string> = {
  '@engine': 'src/engine',
  '@game': 'src/scripts',
  '@content': 'content',
  '@balance': 'balance',
  '@assets': 'assets',
  '@art': 'art',
  '@hosts': BESIDE,
};

const IMPORT = /^(?:import|export)\s(?!type\b)(?:([^;'"]*?)from\s+)?'([^']+)'/gm;
/** Code that is fetched only when it is needed; not the type of a module. */
const LATER = /(?<!typeof )\bimport\('([^']+)'\)(?!\.[A-Z])/g;
const onlyTypes = (names = '') => /^\{(\s*type\s[^,]+,?)+\s*\}\s*$/.test(names);
const isIn = (folder: string, path: string) => `${path}/`.startsWith(`${folder}/`);

/** The floor of the smallest of the folders that a file is in; -1 for files outside. */
function floorOf(path: string): number {
  const [folder] = FLOORS.flat()
    .filter((one) => isIn(one, path))
    .sort((one, other) => other.length - one.length);
  return FLOORS.findIndex((floor) => floor.includes(folder));
}

/** Whether a file may not import the other one. */
function looksUp(file: string, other: string): boolean {
  if (isIn(BESIDE, file)) return !isIn(BESIDE, other) && floorOf(other) > 0;
  return floorOf(file) >= 0 && (isIn(BESIDE, other) || floorOf(other) > floorOf(file));
}

/** The file that an import means; empty for libraries. */
function target(file: string, name: string): string {
  if (name.startsWith('.')) return join(dirname(file), name);
  const [alias] = name.split('/');
  return alias in FOLDERS ? name.replace(alias, FOLDERS[alias]) : '';
}

const files = ['content', 'art', 'balance', 'src', 'assets'].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file.replaceAll('\\', '/'))),
);
const upward: string[] = [];
for (const file of files) {
  if (!/\.tsx?$/.test(file) || /\.test\.tsx?$|\/testing\//.test(file)) continue;
  const text = readFileSync(file, 'utf8');
  const values = [...text.matchAll(IMPORT)].filter(([, names]) => !onlyTypes(names)).map(([, , name]) => name);
  for (const name of [...values, ...Array.from(text.matchAll(LATER), ([, later]) => later)]) {
    if (looksUp(file, target(file, name))) upward.push(`${file} looks up to ${name}`);
  }
}
for (const line of upward) console.error(line);
if (upward.length > 0) process.exitCode = 1;
