/**
 * Checks the order of the folders, from the ground up: each may import values only from those below it. Names every
 * import that breaks this; types may be imported from anywhere. Circles are found by Biome. It runs with `npm run
 * check`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** From the ground up. Windows, their looks and managers share a floor, where they may import each other. */
const FLOORS = [
  ['src/engine'],
  ['content'],
  ['src/scripts/Common'],
  ['src/scripts/rules'],
  ['src/scripts/GameData'],
  ['src/scripts/deeds'],
  ['src/scripts/Fight'],
  ['src/scripts', 'assets'],
  ['balance'],
];

const FOLDERS: Record<string, string> = {
  '@engine': 'src/engine',
  '@game': 'src/scripts',
  '@content': 'content',
  '@balance': 'balance',
  '@assets': 'assets',
};

const IMPORT = /^(?:import|export)\s(?!type\b)(?:([^;'"]*?)from\s+)?'([^']+)'/gm;
const onlyTypes = (names = '') => /^\{(\s*type\s[^,]+,?)+\s*\}\s*$/.test(names);
const floorOf = (path: string) =>
  FLOORS.findIndex((folders) => folders.some((one) => `${path}/`.startsWith(`${one}/`)));

/** The file that an import means; empty for libraries. */
function target(file: string, name: string): string {
  if (name.startsWith('.')) return join(dirname(file), name);
  const [alias] = name.split('/');
  return alias in FOLDERS ? name.replace(alias, FOLDERS[alias]) : '';
}

const files = ['content', 'balance', 'src', 'assets'].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
);
const upward: string[] = [];
for (const file of files) {
  if (!/\.tsx?$/.test(file) || /\.test\.tsx?$|\/testing\//.test(file)) continue;
  for (const [, names, name] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
    const above = floorOf(target(file, name)) > floorOf(file);
    if (above && floorOf(file) >= 0 && !onlyTypes(names)) upward.push(`${file} looks up to ${name}`);
  }
}
for (const line of upward) console.error(line);
if (upward.length > 0) process.exitCode = 1;
