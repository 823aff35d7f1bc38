import { sound } from '@engine';

/** The music's usual volume, while it plays more softly. */
let usual: number | undefined;
/** What it makes room for, each with the share of the volume that is left. */
const shares = new Map<string, number>();

/**
 * Lowers the music of a fight to a share of its volume, under the name of an art or when the fight ends; 1 gives it back
 * as far as the other one allows.
 */
export function playMusicAt(share: number, under: 'name' | 'end' = 'name'): void {
  if (share < 1) shares.set(under, share);
  else if (!shares.delete(under)) return;
  usual ??= sound.musicVolume;
  sound.musicVolume = usual * Math.min(1, ...shares.values());
  if (!shares.size) usual = undefined;
}
