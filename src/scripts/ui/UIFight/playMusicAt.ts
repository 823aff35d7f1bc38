import { sound } from '@engine';

/** The music's usual volume, while it plays more softly. */
let usual: number | undefined;

/** Lowers the music of a fight to a share of its volume; 1 gives it back. */
export function playMusicAt(share: number): void {
  usual ??= sound.musicVolume;
  sound.musicVolume = usual * share;
  if (share === 1) usual = undefined;
}
