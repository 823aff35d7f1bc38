import type { SoundClip } from '../assets/Bundle';

/** A sound that is being played. */
export interface Voice {
  setVolume(volume: number): void;
  pause(): void;
  resume(): void;
  stop(): void;
}

/** What makes the sounds heard: a page's loudspeaker, or none at all. */
export interface Speaker {
  /** Takes in a clip's file, so that the clip can play at once. Fails when the file holds no sound. */
  load(clip: SoundClip, file: ArrayBuffer): Promise<void>;
  play(clip: SoundClip, volume: number, loop: boolean): Voice;
}

const MUTE: Voice = { setVolume() {}, pause() {}, resume() {}, stop() {} };

/** Where nothing can be heard. */
export const noSpeaker: Speaker = {
  async load() {},
  play: () => MUTE,
};
