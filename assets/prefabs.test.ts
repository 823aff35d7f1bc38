import { assets, Component } from '@engine';
import { closeGame, openGame } from '@game/testing/windows';
import { afterAll, beforeAll, expect, it } from 'vitest';

const sources = import.meta.glob<string>(['../src/scripts/**/*.ts', './basic/Prefabs/kit/*.tsx'], {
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

beforeAll(() => openGame());
afterAll(closeGame);

it.each(['basic', 'loadOnPlay'])('the prefabs of %s fill every field of their components', async (name) => {
  const bundle = await assets.loadBundle(name);
  const paths = bundle.paths('Prefabs', 'prefab');
  expect(paths.length).toBeGreaterThan(0);
  const missing: Record<string, string[]> = {};
  for (const [path, prefab] of await bundle.loadAll(paths, 'prefab')) {
    const components = prefab.create().getComponentsInChildren(Component);
    const fields = components.flatMap(missingFields);
    if (fields.length) missing[path] = fields;
  }
  expect(missing).toEqual({});
});
