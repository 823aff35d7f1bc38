import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';

export const hashOf = (content: string | Uint8Array): string => createHash('sha256').update(content).digest('hex');

const WEEK = 7 * 24 * 3600 * 1000;

/** Writes a whole file or none, also when two builds run at the same time. */
export async function writeWhole(file: string, content: string | Uint8Array): Promise<void> {
  const draft = `${file}.${process.pid}.part`;
  await writeFile(draft, content);
  await rename(draft, file);
}

/** Milliseconds after which a build no longer waits for another one: that one may have been broken off. */
const PATIENCE = 20_000;

/** Runs `work` while no other build does. The folder `sign` exists as long as it runs. */
export async function oneAtATime(sign: string, work: () => Promise<void>): Promise<void> {
  await mkdir(dirname(sign), { recursive: true });
  const since = Date.now();
  while (
    !(await mkdir(sign).then(
      () => true,
      () => false,
    )) &&
    Date.now() - since < PATIENCE
  ) {
    await setTimeout(50);
  }
  try {
    await work();
  } finally {
    await rm(sign, { recursive: true, force: true });
  }
}

/** Keeps files by a key that names everything they were made from. */
export class Cache {
  private readonly used = new Map<string, Promise<Uint8Array>>();

  constructor(private readonly folder: string) {}

  get(key: string, make: () => Promise<Uint8Array>): Promise<Uint8Array> {
    const name = hashOf(key).slice(0, 32);
    const known = this.used.get(name) ?? this.readOrMake(join(this.folder, name), make);
    this.used.set(name, known);
    return known;
  }

  private async readOrMake(file: string, make: () => Promise<Uint8Array>): Promise<Uint8Array> {
    if (existsSync(file)) return readFile(file);
    const content = await make();
    await mkdir(this.folder, { recursive: true });
    await writeWhole(file, content);
    return content;
  }

  /** Removes files that are older than a week and that this build did not need. */
  async tidy(): Promise<void> {
    if (!existsSync(this.folder)) return;
    for (const name of await readdir(this.folder)) {
      const file = join(this.folder, name);
      const age = await stat(file).then(
        ({ mtimeMs }) => Date.now() - mtimeMs,
        () => 0,
      );
      if (!this.used.has(name) && age > WEEK) await rm(file, { force: true });
    }
  }
}
