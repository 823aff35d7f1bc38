/**
 * Finds the browser in which the game is tested, measured and photographed. `npm test` calls this file first, so that a
 * machine without one gets it before the tests begin.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import {
  chmodSync,
  createReadStream,
  createWriteStream,
  existsSync,
  mkdirSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { fileURLToPath } from 'node:url';
import { createBrotliDecompress } from 'node:zlib';

export interface Chromium {
  path: string;
  /** What it needs in its environment, beside what is there. */
  env: Record<string, string>;
}

/** One that npm can fetch, complete with the libraries that a bare system lacks. */
const PACKAGE = '@sparticuz/chromium';
const VERSION = '158.0.1';

const cache = fileURLToPath(new URL('../.cache', import.meta.url));
const home = join(cache, `chromium-${VERSION}`);

/** Is written when npm could not fetch one. For an hour nobody asks again, as each test would wait for the same refusal. */
const refusal = `${home}.refused`;
const isRefused = (): boolean => Date.now() - (statSync(refusal, { throwIfNoEntry: false })?.mtimeMs ?? 0) < 3_600_000;

/** The variable CHROMIUM names one, or npm fetches it, the same for everybody; where it can't, the system may have one. */
export async function findChromium(): Promise<Chromium> {
  const { CHROMIUM } = process.env;
  if (CHROMIUM) return { path: CHROMIUM, env: {} };
  if (existsSync(home)) return fetchedIn(home);
  const path = installed();
  if (process.platform === 'linux' && process.arch === 'x64' && !(path && isRefused())) {
    try {
      await fetchChromium();
      return fetchedIn(home);
    } catch (error) {
      if (!path) throw error;
      writeFileSync(refusal, String(error));
    }
  }
  if (path) return { path, env: {} };
  throw new Error('There is no Chromium or Chrome on this machine: install one, or set CHROMIUM to its path.');
}

function fetchedIn(folder: string): Chromium {
  const libraries = [join(folder, 'lib'), process.env.LD_LIBRARY_PATH].filter(Boolean).join(delimiter);
  return { path: join(folder, 'chromium'), env: { LD_LIBRARY_PATH: libraries, FONTCONFIG_PATH: folder } };
}

const runs = ({ path, env }: Chromium): boolean =>
  spawnSync(path, ['--version'], { env: { ...process.env, ...env } }).status === 0;

function installed(): string | undefined {
  if (process.platform === 'darwin') {
    const apps = ['Google Chrome', 'Chromium'].map((name) => `Applications/${name}.app/Contents/MacOS/${name}`);
    return ['/', homedir()].flatMap((folder) => apps.map((app) => join(folder, app))).find(existsSync);
  }
  if (process.platform === 'win32') {
    const { ProgramFiles, 'ProgramFiles(x86)': programs86, LOCALAPPDATA } = process.env;
    const apps = ['Google/Chrome/Application/chrome.exe', 'Chromium/Application/chrome.exe'];
    apps.push('Microsoft/Edge/Application/msedge.exe');
    const folders = [ProgramFiles, programs86, LOCALAPPDATA].filter((folder) => folder !== undefined);
    return apps.flatMap((app) => folders.map((folder) => join(folder, app))).find(existsSync);
  }
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const paths = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  // Some systems have a script there that only tells how to install it.
  return paths.find((path) => existsSync(path) && runs({ path, env: {} }));
}

/** Unpacks the browser beside its place and moves it there when it is whole, so that nobody ever finds half of it. */
async function fetchChromium(): Promise<void> {
  console.log('Fetching a browser for the tests into .cache/ (75 MB, only this once) …');
  const workshop = join(cache, `chromium-${process.pid}`);
  mkdirSync(workshop, { recursive: true });
  try {
    const options = ['--no-save', '--ignore-scripts', '--no-audit', '--no-fund', '--loglevel=error'];
    const npm = ['install', '--prefix', workshop, ...options, `${PACKAGE}@${VERSION}`];
    execFileSync('npm', npm, { stdio: ['ignore', 'ignore', 'inherit'] });
    const packed = join(workshop, 'node_modules', PACKAGE, 'bin');
    const unpacked = join(workshop, 'unpacked');
    mkdirSync(unpacked);
    await unpack(join(packed, 'chromium.br'), join(unpacked, 'chromium'));
    chmodSync(join(unpacked, 'chromium'), 0o755);
    for (const part of ['fonts', 'swiftshader', 'al2023']) {
      const archive = join(workshop, `${part}.tar`);
      await unpack(join(packed, `${part}.tar.br`), archive);
      execFileSync('tar', ['-xf', archive, '-C', unpacked]);
    }
    writeFileSync(join(unpacked, 'fonts.conf'), '<fontconfig><dir prefix="relative">fonts</dir></fontconfig>');
    if (!runs(fetchedIn(unpacked))) throw new Error('it does not start on this system');
    // Another run may have been quicker.
    if (!existsSync(home)) renameSync(unpacked, home);
  } catch (error) {
    const advice = 'install Chromium or Chrome, or set CHROMIUM to its path';
    throw new Error(`No browser could be fetched for the tests: ${advice}.`, { cause: error });
  } finally {
    rmSync(workshop, { recursive: true, force: true });
  }
}

const unpack = (from: string, to: string) =>
  pipeline(createReadStream(from), createBrotliDecompress(), createWriteStream(to));

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await findChromium().catch((error: Error) => {
    console.error(error.message);
    process.exit(1);
  });
}
