import { existsSync } from 'node:fs';
import type { Source } from './pipeline/source';

/** The areas of the game's art: each has an `assets.ts` that exports lists of sources. */
const areas = ['start', 'ui', 'people', 'world', 'jianghu', 'effects', 'brush', 'sound', 'fonts', 'tables'];

export interface Area {
  name: string;
  sources: Source[];
}

const isSourceList = (value: unknown): value is Source[] =>
  Array.isArray(value) && value.every((item) => typeof item === 'object' && item !== null && 'bundle' in item);

/** Everything that the game loads by bundle and path, by area. `only` names the areas that are wanted. */
export async function collectSources(only: readonly string[] = areas): Promise<Area[]> {
  const unknown = only.filter((name) => !areas.includes(name));
  if (unknown.length > 0) throw new Error(`there is no area "${unknown.join('", "')}", only ${areas.join(', ')}`);
  const found: Area[] = [];
  for (const name of only) {
    const module = new URL(`./${name}/assets.ts`, import.meta.url);
    if (!existsSync(module)) continue;
    const exported = Object.values((await import(module.href)) as Record<string, unknown>);
    found.push({ name, sources: exported.filter(isSourceList).flat() });
  }
  return found;
}
