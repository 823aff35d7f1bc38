/** Cuts fonts on a thread of its own: each takes about a second. */
import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';
import { serve } from '../pipeline/Crew';

export interface CutOrder {
  path: string;
  characters: string;
}

serve(async ({ path, characters }: CutOrder): Promise<Uint8Array> => {
  return subsetFont(await readFile(path), characters, { targetFormat: 'woff2' });
});
