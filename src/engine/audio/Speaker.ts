import type { SoundClip } from '../assets/Bundle';

/** A sound that is being played. */
export interface Voice {
  setVolume(volume: number): void;
  pause(): void;
  resume(): void;
  stop(): void;
}

/** Fetches a file and reads it. A copy that can't be read is fetched anew. */
export type FetchFile = <Content>(read: (file: ArrayBuffer) => Promise<Content>) => Promise<Content>;

/** Plays sounds: through the page's loudspeaker, or not at all. */
export interface Speaker {
  /**
   * Fetches a clip's file, so that the clip can play at once; music may come later. Fails when the file doesn't arrive
   * or holds no sound.
   */
  load(clip: SoundClip, fetchFile: FetchFile): Promise<void>;
  /** @param speed How many times as fast as it was recorded; that makes it higher, too. */
  play(clip: SoundClip, volume: number, loop: boolean, speed: number): Voice;
}

const MUTE: Voice = { setVolume() {}, pause() {}, resume() {}, stop() {} };

/** A speaker that makes no sound, for tests and until the page has set its own. */
export const noSpeaker: Speaker = {
  async load() {},
  play: () => MUTE,
};
