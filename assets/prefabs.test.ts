import { readFileSync } from 'node:fs';
import { namesIn } from '@content/kinds/members';
import { assets, Component, TextBase } from '@engine';
import type { ManifestEntry } from '@engine/assets/Manifest';
import { StandInFiles } from '@engine/assets/sources';
import { WindowID } from '@game/Common/UIEnums';
import { closeGame, openGame } from '@game/testing/windows';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';

const sources = import.meta.glob<string>(['../src/scripts/**/*.ts', './**/*.tsx', '!../**/*.test.*'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

/** The fields of each class that its looks have to fill, `m_name!: Label;`. Places on the map are no looks. */
const promised = new Map<string, string[]>();
for (const source of Object.values(sources)) {
  for (const [, name, body] of source.matchAll(/^(?:export )?(?:abstract )?class (\w+)(.*?)^}/gms)) {
    promised.set(
      name,
      [...body.matchAll(/^ {2}(?:readonly )?(\w+)!: (?!TiledMap_)/gm)].map(([, field]) => field),
    );
  }
}

/** What a component lacks, its own fields and those of the classes from which it derives. */
function missingFields(component: Component): string[] {
  const missing: string[] = [];
  for (let type = component.constructor; type !== Component; type = Object.getPrototypeOf(type)) {
    for (const field of promised.get(type.name) ?? []) {
      if (component[field as keyof Component] === undefined) missing.push(`${component.constructor.name}.${field}`);
    }
  }
  return missing;
}

const bundles = ['resources', 'basic', 'loadOnPlay'];
/** What `npm run art` has drawn. */
const drawn = (bundle: string) =>
  JSON.parse(readFileSync(new URL(`../generated/public/assets/${bundle}/manifest.json`, import.meta.url), 'utf8'));

beforeAll(async () => {
  await openGame();
  assets.useFiles(new StandInFiles(Object.fromEntries(bundles.map((bundle) => [bundle, drawn(bundle)]))));
  for (const bundle of bundles) await assets.loadBundle(bundle);
});
afterAll(closeGame);

/** A text that no table holds shows its key. */
const strayKeys = (components: Component[]) =>
  components.flatMap((text) => (text instanceof TextBase && /^[a-z]\w*\.[a-z]\w*$/i.test(text.text) ? text.text : []));

it('every window has a prefab of its name', () => {
  const prefabs = bundles.flatMap((bundle) => assets.bundle(bundle)!.paths('Prefabs', 'prefab'));
  const names = new Set(prefabs.map((path) => path.split('/').at(-1)));
  const without = namesIn(WindowID).filter((name) => !names.has(name));
  expect(without).toEqual(['UISplashScreen', 'UIHotUpdate', 'UITask', 'UITavernPanel']);
});

it.each(['basic', 'loadOnPlay'])('the prefabs of %s lack no field, no text and no picture', async (name) => {
  vi.mocked(console.warn).mockClear();
  const bundle = assets.bundle(name)!;
  const paths = bundle.paths('Prefabs', 'prefab');
  expect(paths.length).toBeGreaterThan(0);
  const missing: Record<string, string[]> = {};
  for (const [path, prefab] of await bundle.loadAll(paths, 'prefab')) {
    const components = prefab.create().getComponentsInChildren(Component);
    const found = [...components.flatMap(missingFields), ...strayKeys(components)];
    if (found.length) missing[path] = found;
  }
  expect(missing).toEqual({});
  // A picture that doesn't exist is reported in the console.
  await new Promise((done) => setTimeout(done));
  const told = vi.mocked(console.warn).mock.calls.map(([text]) => String(text));
  expect(told.filter((text) => text.startsWith('there is no'))).toEqual([]);
});

it('no window names a picture that nobody has drawn', () => {
  const made = new Set<string>();
  for (const [path, asset] of bundles.flatMap((bundle) => Object.entries<ManifestEntry>(drawn(bundle)))) {
    made.add(path);
    if (asset.kind !== 'atlas') continue;
    // Code names a frame by its atlas: 'main:coin'.
    made.add(path.replace('atlas/', ''));
    for (const frame of Object.keys(asset.frames)) made.add(`${path.replace('atlas/', '')}:${frame}`);
  }
  const named = Object.values(sources).flatMap((code) =>
    [...code.matchAll(/['"](?:((?:Textures|Effects|Actors|Map)\/[\w/-]+)|(\w+):[\w-]+)['"]/g)].flatMap(
      ([name, path, atlas]) => (path || made.has(atlas) ? name.slice(1, -1) : []),
    ),
  );
  expect(named.length).toBeGreaterThan(300);
  expect(named.filter((name) => !made.has(name))).toEqual([]);
});
