/** The names of great arts for the banner: a picture for each hero and language. */
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { skills } from '@content/story';
import { LANGUAGE_CODES } from '@content/texts';
import { endings } from '../endings';
import { Crew } from '../pipeline/Crew';
import type { FolderSource } from '../pipeline/source';
import type { NamesOrder } from './writer';

/**
 * A factor on the width of 330 units: 330 × 1.25 = 412.5, which the writer rounds to 413 pixels.
 */
const RESOLUTION = 1.25;

const writers = new Crew<NamesOrder, Record<string, Uint8Array>>(new URL('./writer.ts', import.meta.url), 3);

/**
 * The place of a language in `LANGUAGE_CODES` picks its entry of `name`, so both lists must keep
 * the same order. Two skills of one hero in slot 2 would share a file name, and the later would
 * win.
 */
const orders = LANGUAGE_CODES.map((code, index): NamesOrder => {
  const names = skills
    .filter(({ slot }) => slot === 2)
    .map(({ hero, name }) => [`${hero}${endings[code]}.webp`, name[index]]);
  return { code, names: Object.fromEntries(names), resolution: RESOLUTION };
});

const codeOf = (file: string) => readFileSync(fileURLToPath(new URL(file, import.meta.url)), 'utf8');

export const skillNames: FolderSource[] = [
  {
    kind: 'folder',
    bundle: 'loadOnPlay',
    path: 'Textures/skillName',
    key: () =>
      ['./writer.ts', './lettering.ts', '../../src/engine/text/layout.ts'].map(codeOf).join() + JSON.stringify(orders),
    // The languages are written side by side and their records merged. Their file names differ
    // only by the ending, so equal endings would overwrite each other.
    make: async () => Object.assign({}, ...(await Promise.all(orders.map((order) => writers.do(order))))),
  },
];
