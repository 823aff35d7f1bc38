import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const root = fileURLToPath(new URL('../..', import.meta.url));
/** Packages with fonts: their letters travel with the game. */
const FONTS = /^@(expo-google-fonts|fontsource)\//;
/** Packages without the text of their licence: who holds the rights, and the name of the text in `texts`. */
const SILENT: Record<string, [holder: string, text: string]> = {
  budoux: ['Google LLC', 'Apache-2.0'],
  '@expo-google-fonts/nanum-brush-script': ['2010 NHN Corporation', 'OFL-1.1'],
};

interface Package {
  name: string;
  devDependencies?: object;
}

const describe = (folder: string) => JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')) as Package;

/** The folder of the package that a module belongs to. */
const packageOf = (module: string): string | undefined =>
  /^.*[\\/]node_modules[\\/](?:@[^\\/]+[\\/])?[^\\/]+/.exec(module)?.[0];

function licenceIn(folder: string): string {
  const files = readdirSync(folder)
    .filter((file) => /^(licen[cs]e|copying|notice|ofl)/i.test(file))
    .sort();
  // Font packages carry two licences: that of the font comes first.
  const file = files.find((name) => /font|ofl/i.test(name)) ?? files[0];
  if (file) return readFileSync(join(folder, file), 'utf8');
  const { name } = describe(folder);
  if (!SILENT[name]) throw new Error(`${name} has no text of its licence`);
  const [holder, text] = SILENT[name];
  return `Copyright ${holder}\n\n${readFileSync(join(root, `tools/release/texts/${text}.txt`), 'utf8')}`;
}

/** Writes `licences.txt` beside the page: the names and licences of everything in the release that is not ours. */
export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    generateBundle(_options, bundle) {
      const folders = new Set<string>();
      for (const chunk of Object.values(bundle)) {
        if (chunk.type !== 'chunk') continue;
        for (const module of chunk.moduleIds) {
          const folder = packageOf(module);
          if (folder) folders.add(folder);
        }
      }
      for (const name of Object.keys(describe(root).devDependencies ?? {})) {
        if (FONTS.test(name)) folders.add(join(root, 'node_modules', name));
      }
      const parts = [...folders].map((folder) => `${describe(folder).name}\n\n${licenceIn(folder).trim()}\n`).sort();
      const source = parts.join(`\n${'-'.repeat(80)}\n\n`);
      this.emitFile({ type: 'asset', fileName: 'licences.txt', source });
    },
  };
}
