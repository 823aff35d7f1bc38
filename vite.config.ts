import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { licences } from './tools/release/licences.ts';
import { releaseMark } from './tools/release/mark.ts';
import { onlySettings } from './tools/release/settings.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  // Works from any folder of any server.
  base: './',
  publicDir: 'generated/public',
  // Tests prepare the libraries in another way than tools do, and would take them away from a page that is open.
  cacheDir: `node_modules/.vite/${process.env.NODE_ENV ?? 'development'}`,
  resolve: {
    alias: [
      { find: /^@engine$/, replacement: at('./src/engine/index.ts') },
      { find: /^@engine\//, replacement: `${at('./src/engine')}/` },
      { find: /^@game\//, replacement: `${at('./src/scripts')}/` },
      { find: /^@hosts\//, replacement: `${at('./src/hosts')}/` },
      { find: /^@content\//, replacement: `${at('./content')}/` },
      { find: /^@balance\//, replacement: `${at('./balance')}/` },
      { find: /^@art\//, replacement: `${at('./art')}/` },
      { find: /^@assets\//, replacement: `${at('./assets')}/` },
    ],
  },
  plugins: [onlySettings(), releaseMark(), licences()],
  oxc: { jsx: { runtime: 'automatic', importSource: '@engine' } },
  build: {
    // What these lack of the language is put in other words; `src/engine/standIns.ts` brings what they lack of its tools.
    target: ['chrome88', 'ios14', 'firefox79'],
    chunkSizeWarningLimit: 900,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            // What the first screen needs. Not `src/main.ts`: it waits for scripts that wait for these.
            { name: 'engine', test: /node_modules|src.(engine|hosts|scripts)/, tags: ['$initial'], priority: 1 },
            // What windows have in common: many small files would come later than one.
            { name: 'game', test: /src.scripts|assets.basic|content/, minShareCount: 2 },
          ],
        },
      },
    },
  },
  server: { host: '127.0.0.1', watch: { ignored: ['**/.cache/**', '**/pictures/**'] } },
  test: {
    include: [
      'src/**/*.test.{ts,tsx}',
      'content/**/*.test.ts',
      'balance/**/*.test.ts',
      'art/**/*.test.ts',
      'assets/**/*.test.{ts,tsx}',
      'tests/**/*.test.ts',
    ],
    setupFiles: ['src/engine/testing/setup.ts'],
    environment: 'node',
    silent: 'passed-only',
    // Tests end by what happens. Only one that hangs for good takes so long, however busy the machine is.
    testTimeout: 900_000,
    hookTimeout: 900_000,
    expect: { poll: { timeout: 300_000 } },
    // Without a graphics card a page keeps several cores busy; more of them at once are no quicker.
    maxWorkers: '40%',
  },
});
