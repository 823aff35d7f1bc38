/**
 * Checks that the game asks nothing of a browser that the oldest ones lack. It compiles the game once more, against
 * declarations in which everything that one of them lacks may be missing: who uses it has to look first whether it is
 * there, or to add it to `src/engine/standIns.ts`. It runs with `npm run check`.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { api, css, type Feature, javascript, lacking, type OldBrowser } from './browserFeatures';

/** What `src/engine/standIns.ts` adds. */
const ADDED = new Set(
  `Array.at Array.findLast Array.findLastIndex Array.toReversed Array.toSorted Array.toSpliced Array.with String.at
  Object.hasOwn URL.canParse AbortSignal.timeout Crypto.randomUUID Blob.text Blob.arrayBuffer
  createImageBitmap CanvasPath.roundRect AudioContext OfflineAudioContext`.split(/\s+/),
);

/** Styles without which the page is a little rougher. */
const OPTIONAL = ['cursor', 'overscroll-behavior', 'user-select', '-webkit-tap-highlight-color'];

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const compilers = here('../node_modules/@typescript/');
const libraries = `${compilers}${readdirSync(compilers).find((name) => name.startsWith('typescript-'))}/lib/`;

/** The text of a library with those that it refers to. */
function read(name: string, seen: Set<string>): string {
  if (seen.has(name)) return '';
  seen.add(name);
  const text = readFileSync(`${libraries}lib.${name}.d.ts`, 'utf8');
  return text.replace(/^\/\/\/ <reference lib="(.+)" \/>$/gm, (_, other: string) => read(other, seen));
}

/** What is known about a class, an object or a function that can be used everywhere. */
const globalOf = (name: string): Feature | undefined =>
  name.split('.').reduce<Feature | undefined>((place, part) => place?.[part], javascript.builtins) ??
  api[name] ??
  api.Window[name];

/** The name under which the data know an interface of the declarations. */
const known = (owner: string): string =>
  owner
    .replace(/^(Intl\.)?(\w+?)Constructor$/, '$1$2')
    .replace(/^ReadonlyArray$/, 'Array')
    .replace(/^(Big)?(Uint|Int|Float)\d+(Clamped)?Array$/, 'TypedArray');

/** Who inherits from an interface. */
const heirs = new Map<string, string[]>();

/** For each place at which a member is described, the browsers that know its owner but not the member. */
function lackingMember(owner: string, member: string): OldBrowser[][] {
  const home = globalOf(owner);
  const own = [member, `${member}_static`].flatMap((name) => (home?.[name]?.__compat ? [home[name]] : []));
  if (owner === 'Window' && !own.length && api[member]) own.push(api[member]);
  const strangers = lacking(home) ?? [];
  if (own.length) return own.map((feature) => lacking(feature)!.filter((browser) => !strangers.includes(browser)));
  return (heirs.get(owner) ?? []).flatMap((heir) => lackingMember(heir, member));
}

function mayLack(owner: string, member: string): boolean {
  if (ADDED.has(owner === 'Window' ? member : `${owner}.${member}`)) return false;
  const places = lackingMember(owner, member);
  return places.length > 0 && places.every((browsers) => browsers.length > 0);
}

/** Marks in the declarations what may be missing. */
function doubt(text: string): string {
  for (const [, name, parents] of text.matchAll(/^interface (\w+).*? extends (.+) \{$/gm)) {
    for (const parent of parents.split(', ')) heirs.set(parent, [...(heirs.get(parent) ?? []), name]);
  }
  let space = '';
  let owner = '';
  let isDoubtful = false;
  return text
    .split('\n')
    .map((line) => {
      const inner = space ? line.replace(/^ {4}/, '') : line;
      const [, namespace] = /^declare namespace (\w+) \{/.exec(line) ?? [];
      if (namespace) space = `${namespace}.`;
      else if (line === '}') space = '';
      const [, kind, name, rest] =
        /^(?:export )?(?:declare )?(interface|var|let|const|function) (\w+)(.*)/.exec(inner) ?? [];
      if (kind) {
        owner = known(space + name);
        isDoubtful = kind !== 'interface' && !ADDED.has(name) && Boolean(lacking(globalOf(owner))?.length);
        if (!isDoubtful || rest.endsWith('{')) return line;
        if (kind === 'function') return `declare var ${name}: { ${rest} } | undefined;`;
        return line.replace(/;$/, ' | undefined;');
      }
      // Some classes were there before their objects could be made with `new`.
      const isMade = inner.startsWith('    new');
      if (isMade && !ADDED.has(owner) && lackingMember(owner, owner).some(({ length }) => length)) return '';
      if (inner === '};' && isDoubtful) return line.replace(';', ' | undefined;');
      const [, member] = /^ {4}(?:readonly |get )?(\w+)[(<:]/.exec(inner) ?? [];
      if (!member || member === 'new' || !mayLack(owner, member)) return line;
      return line.replace(/get (\w+)\(\)/, '$1').replace(member, `${member}?`);
    })
    .join('\n');
}

const { compilerOptions } = JSON.parse(readFileSync(here('../tsconfig.json'), 'utf8'));
const seen = new Set<string>();
const declarations = compilerOptions.lib.map((name: string) => read(name.toLowerCase(), seen)).join('\n');
const folder = here('../.cache/oldBrowsers/');
mkdirSync(folder, { recursive: true });
// The tables are read from files while the game is built.
writeFileSync(`${folder}browser.d.ts`, `${doubt(declarations)}\ndeclare module 'node:fs';\n`);
const project = {
  extends: '../../tsconfig.json',
  compilerOptions: { noLib: true, lib: null, types: ['vite/client'] },
  include: ['browser.d.ts', '../../src', '../../assets'],
  exclude: ['../../**/*.test.*', '../../**/testing'],
};
writeFileSync(`${folder}tsconfig.json`, JSON.stringify(project));
const compiler = 'npx tsc --noEmit -p .cache/oldBrowsers';
const { status } = spawnSync(compiler, { shell: true, stdio: 'inherit', cwd: here('..') });

/** The styles in a file that some of the oldest browsers don't know. */
function* strangeStyles(text: string): Generator<string> {
  const styles = [...text.matchAll(/<style>.*?<\/style>|cssText =.*?['`];\n/gs)].join('\n');
  for (const [, name] of styles.matchAll(/(?<=[\s;'`])([a-z-]+):/g)) {
    const style = css.properties[name];
    if (!OPTIONAL.includes(name) && lacking(style?.flex_context ?? style)?.length) yield name;
  }
}

const sources = readdirSync(here('../src'), { recursive: true, encoding: 'utf8' }).map((file) => join('src', file));
const strange = ['index.html', ...sources.filter((file) => /(?<!\.test)\.ts$/.test(file))].flatMap((file) =>
  [...strangeStyles(readFileSync(here(`../${file}`), 'utf8'))].map((name) => `${file} needs the style ${name}`),
);
for (const line of strange) console.error(line);
process.exitCode = strange.length ? 1 : (status ?? 1);
