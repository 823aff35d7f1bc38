import { expect, it } from 'vitest';

/** The text of every file that a deed could import. */
const sources: Record<string, string> = import.meta.glob(
  ['/src/scripts/**/*.ts', '/content/**/*.ts', '/assets/**/*.{ts,tsx}', '!/**/*.test.*'],
  { eager: true, query: '?raw', import: 'default' },
);
const FOLDERS = { '@game': '/src/scripts', '@content': '/content', '@assets': '/assets' };

/** Files that define components or prefabs belong to the screens. */
const isScreen = (file: string): boolean =>
  file.startsWith('/assets/') || /^export (abstract )?class .* extends (Component|UIBase)\b/m.test(sources[file]);

/** The project's files that a file imports when it runs; imports of types don't count. */
function importsOf(file: string): string[] {
  const statements = sources[file].matchAll(/^(?:import|export) (?!type )([^'";]*?)(?: from )?'([^']+)';/gms);
  return [...statements].flatMap(([, names, path]) => {
    const [, list] = names.match(/^\{(.*)\}$/s) ?? [];
    if (list?.split(',').every((name) => /^\s*(type .*)?$/.test(name))) return [];
    const [root] = path.split('/', 1);
    const full = path.startsWith('.')
      ? new URL(path, `file://${file}`).pathname
      : path.replace(root, FOLDERS[root as keyof typeof FOLDERS] ?? root);
    return ['.ts', '.tsx', '/index.ts'].map((end) => full + end).filter((found) => found in sources);
  });
}

/** The shortest chain of imports from a file to a screen, or undefined. */
function wayToScreen(start: string): string[] | undefined {
  const ways = [[start]];
  const seen = new Set([start]);
  for (const way of ways) {
    const last = way[way.length - 1];
    if (isScreen(last)) return way;
    for (const next of importsOf(last)) {
      if (seen.has(next)) continue;
      seen.add(next);
      ways.push([...way, next]);
    }
  }
  return undefined;
}

it('finds the way from a file to a window', () => {
  expect(wayToScreen('/src/scripts/Managers/ADManager.ts')?.at(-1)).toBe('/src/scripts/Managers/UIManager.ts');
});

it('lets no deed and no record know a window, not even through others', () => {
  const files = Object.keys(sources).filter((file) => /^\/src\/scripts\/(deeds|GameData)\//.test(file));
  expect(files.length).toBeGreaterThan(40);
  expect(files.flatMap((file) => wayToScreen(file)?.join(' > ') ?? [])).toEqual([]);
});
