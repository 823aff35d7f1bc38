/**
 * Turns the drawings, sounds and tables into the files that the game loads, under `generated/public/assets`.
 * `npm run art` makes everything, `npm run art -- ui people` only these areas. What has not changed comes from a cache.
 */
import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, rm, stat, utimes } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Manifest, ManifestEntry } from '@engine/assets/Manifest';
import { makePageFiles } from './pageFiles';
import { bake, type Store } from './pipeline/bake';
import { Cache, hashOf, oneAtATime, writeWhole } from './pipeline/Cache';
import { Crew } from './pipeline/Crew';
import type { Painting, PaintOrder } from './pipeline/painter';
import type { BundleName, Source } from './pipeline/source';
import { collectSources } from './sources';

const root = fileURLToPath(new URL('..', import.meta.url));
const publicFolder = join(root, 'generated/public');
export const assetFolder = join(publicFolder, 'assets');
export const bundles: readonly BundleName[] = ['resources', 'basic', 'loadOnPlay'];

/** Files that no asset needs any more are kept for so many milliseconds: a page that is open may still ask for them. */
const GRACE = 10 * 60 * 1000;
/** Number of atlases and pictures that are made at once. */
const HANDS = 12;

const painters = new Crew<PaintOrder, Painting>(
  new URL('./pipeline/painter.ts', import.meta.url),
  Math.max(1, Math.min(6, availableParallelism() - 2)),
);

export interface ArtOptions {
  /** Prints only errors. */
  quiet?: boolean;
  /** Areas to make; the others stay as they are. */
  only?: readonly string[];
}

export interface ArtReport {
  made: number;
  seconds: number;
  failures: string[];
}

export async function buildArt({ quiet = false, only }: ArtOptions = {}): Promise<ArtReport> {
  const started = performance.now();
  const sources = (await collectSources(only)).flatMap((area) => area.sources);
  const manifests: Record<BundleName, Manifest> = { resources: {}, basic: {}, loadOnPlay: {} };
  const cache = new Cache(join(root, '.cache/art'));
  const failures: string[] = [];
  let made = 0;

  const make = async (source: Source) => {
    const { bundle, path } = source;
    try {
      for (const [name, entry] of Object.entries(await bake(source, { painters, cache, store: storeOf(source) }))) {
        if (manifests[bundle][name]) throw new Error(`there are two assets "${name}"`);
        manifests[bundle][name] = entry;
      }
    } catch (error) {
      failures.push(`${bundle}/${path}: ${error instanceof Error ? error.message : error}`);
    }
    made++;
    if (!quiet && process.stdout.isTTY) process.stdout.write(`\r  ${made} of ${sources.length}  ${path}\x1b[K`);
  };
  // Towns, sounds and fonts take longest and have threads of their own, so all of them are started first.
  const isReadyMade = ({ kind }: Source) => kind === 'file' || kind === 'folder';
  const drawings = sources.filter((source) => !isReadyMade(source)).values();
  const draw = async () => {
    for (const source of drawings) await make(source);
  };
  await Promise.all([...sources.filter(isReadyMade).map(make), ...Array.from({ length: HANDS }, draw)]);
  await oneAtATime(join(root, '.cache/publishing'), async () => {
    for (const bundle of bundles) await publish(bundle, manifests[bundle], only !== undefined);
  });
  await makePageFiles(publicFolder, cache);
  if (!only) await cache.tidy();

  const seconds = (performance.now() - started) / 1000;
  if (!quiet) console.log(`\r\x1b[KPictures, sounds and tables: ${made} in ${seconds.toFixed(1)} s`);
  for (const failure of failures) console.error(`  failed: ${failure}`);
  return { made, seconds, failures };
}

/** Files have a part of their hash in their name, so that a browser may keep them for ever. */
function storeOf({ bundle }: Source): Store {
  return async (path, ending, content) => {
    const name = `${path}.${hashOf(content).slice(0, 8)}.${ending}`;
    const file = join(assetFolder, bundle, name);
    const now = new Date();
    // An existing file gets a new date, so that no other build removes it before the manifest names it.
    await utimes(file, now, now).catch(async () => {
      await mkdir(dirname(file), { recursive: true });
      await writeWhole(file, content);
    });
    return name;
  };
}

/** A bundle's manifest, together with the lists of its folders. */
export async function readManifest(bundle: BundleName): Promise<Manifest> {
  const read = async (file: string) => JSON.parse(await readFile(join(assetFolder, bundle, file), 'utf8')) as Manifest;
  const manifest = await read('manifest.json');
  const lists = Object.values(manifest).filter((entry) => entry.kind === 'folder');
  return Object.assign(manifest, ...(await Promise.all(lists.map(({ file }) => read(file)))));
}

/** Writes a bundle's manifest and removes files that it no longer names. */
async function publish(bundle: BundleName, made: Manifest, keepOthers: boolean): Promise<void> {
  const folder = join(assetFolder, bundle);
  const file = join(folder, 'manifest.json');
  await mkdir(folder, { recursive: true });
  const former = keepOthers && existsSync(file) ? (JSON.parse(await readFile(file, 'utf8')) as Manifest) : {};
  const entries = Object.entries({ ...former, ...made }).sort(([one], [other]) => (one < other ? -1 : 1));
  const manifest = Object.fromEntries(await withoutTwins(folder, entries));
  await writeWhole(file, JSON.stringify(manifest));

  const needed = new Set(['manifest.json']);
  for (const entry of Object.values(await readManifest(bundle))) {
    needed.add(entry.file);
    if (entry.kind === 'puppet') needed.add(entry.atlas.file);
  }
  for (const entry of await readdir(folder, { recursive: true, withFileTypes: true })) {
    const path = join(entry.parentPath, entry.name);
    if (!entry.isFile() || needed.has(relative(folder, path).replaceAll('\\', '/'))) continue;
    // Another build may have removed the file in the meantime.
    const age = await stat(path).then(
      ({ mtimeMs }) => Date.now() - mtimeMs,
      () => 0,
    );
    if (age > GRACE) await rm(path, { force: true });
  }
}

/** Lets equal pictures share one file, for example a sign without words in five languages. */
async function withoutTwins(folder: string, entries: [string, ManifestEntry][]): Promise<[string, ManifestEntry][]> {
  const firsts = new Map<string, string>();
  const share = async (entry: ManifestEntry): Promise<ManifestEntry> => {
    if (entry.kind !== 'texture') return entry;
    // The hash and the ending.
    const mark = entry.file.split('.').slice(-2).join('.');
    const first = firsts.get(mark);
    if (!first) {
      firsts.set(mark, entry.file);
      return entry;
    }
    const [one, other] = await Promise.all([first, entry.file].map((file) => readFile(join(folder, file))));
    return one.equals(other) ? { ...entry, file: first } : entry;
  };
  const shared: [string, ManifestEntry][] = [];
  for (const [path, entry] of entries) shared.push([path, await share(entry)]);
  return shared;
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const only = process.argv.slice(2);
  const { failures } = await buildArt(only.length > 0 ? { only } : {});
  if (failures.length > 0) process.exitCode = 1;
}
