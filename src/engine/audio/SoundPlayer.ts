import type { SoundClip } from '../assets/Bundle';
import { type Timer, timers } from '../core/timers';
import { noSpeaker, type Speaker, type Voice } from './Speaker';

export type SoundState = 'playing' | 'paused' | 'ended';

/** One clip that was started, and how much of it is left. */
class Playing {
  state: SoundState = 'playing';
  onFinish: (() => void) | undefined;
  private end: Timer | undefined;

  constructor(
    readonly voice: Voice,
    private secondsLeft: number,
    private readonly forget: () => void,
  ) {
    this.awaitEnd();
  }

  pause(): void {
    if (this.state !== 'playing') return;
    this.state = 'paused';
    if (this.end) this.secondsLeft = this.end.remaining;
    this.end?.cancel();
    this.voice.pause();
  }

  resume(): void {
    if (this.state !== 'paused') return;
    this.state = 'playing';
    this.voice.resume();
    this.awaitEnd();
  }

  stop(): void {
    if (this.state === 'ended') return;
    this.state = 'ended';
    this.end?.cancel();
    this.voice.stop();
    this.forget();
  }

  /** The engine's clock tells when a clip is over, so that it ends in a silent test as well. */
  private awaitEnd(): void {
    if (this.secondsLeft === Number.POSITIVE_INFINITY) return;
    this.end = timers.after(this.secondsLeft, () => {
      // The voice falls silent by itself; it may be a little behind the clock.
      this.state = 'ended';
      this.forget();
      this.onFinish?.();
    });
  }
}

/** Plays one piece of music and any number of effects. Ids begin at 1 and are never used again. */
export class SoundPlayer {
  /** The page puts its loudspeaker here; without one everything runs its course in silence. */
  speaker: Speaker = noSpeaker;

  private readonly playing = new Map<number, Playing>();
  /** The clips that `pauseAll` has paused, for `resumeAll`. */
  private heldBack: Playing[] = [];
  private lastId = 0;
  private musicId = 0;
  private musicLoudness = 1;
  private effectLoudness = 1;

  /** Starts a piece in place of the one before. */
  playMusic(clip: SoundClip, loop = true): number {
    this.stopMusic();
    this.musicId = this.start(clip, this.musicLoudness, loop, 1);
    return this.musicId;
  }

  pauseMusic(): void {
    this.pause(this.musicId);
  }

  resumeMusic(): void {
    this.resume(this.musicId);
  }

  stopMusic(): void {
    this.stop(this.musicId);
  }

  get musicVolume(): number {
    return this.musicLoudness;
  }
  set musicVolume(volume: number) {
    this.musicLoudness = volume;
    this.playing.get(this.musicId)?.voice.setVolume(volume);
  }

  /** @param speed How many times as fast as it was recorded; that makes it higher, too. */
  playEffect(clip: SoundClip, loop = false, speed = 1): number {
    return this.start(clip, this.effectLoudness, loop, speed);
  }

  /** One volume for all effects, also for those that sound just now. */
  get effectVolume(): number {
    return this.effectLoudness;
  }
  set effectVolume(volume: number) {
    if (volume === this.effectLoudness) return;
    this.effectLoudness = volume;
    for (const [id, sound] of this.playing) if (id !== this.musicId) sound.voice.setVolume(volume);
  }

  stateOf(id: number): SoundState {
    return this.playing.get(id)?.state ?? 'ended';
  }

  /** Calls back when the clip has played to its end; never when it was stopped. */
  onFinish(id: number, callback: () => void): void {
    const sound = this.playing.get(id);
    if (sound) sound.onFinish = callback;
  }

  pause(id: number): void {
    this.playing.get(id)?.pause();
  }

  resume(id: number): void {
    this.playing.get(id)?.resume();
  }

  stop(id: number): void {
    this.playing.get(id)?.stop();
  }

  pauseAll(): void {
    for (const sound of this.playing.values()) {
      if (sound.state !== 'playing') continue;
      sound.pause();
      this.heldBack.push(sound);
    }
  }

  /** Resumes the clips that `pauseAll` has paused; those that were paused before stay so. */
  resumeAll(): void {
    const sounds = this.heldBack;
    this.heldBack = [];
    for (const sound of sounds) sound.resume();
  }

  stopAll(): void {
    for (const sound of [...this.playing.values()]) sound.stop();
    this.heldBack = [];
  }

  private start(clip: SoundClip, volume: number, loop: boolean, speed: number): number {
    const id = ++this.lastId;
    const voice = this.speaker.play(clip, volume, loop, speed);
    const seconds = loop ? Number.POSITIVE_INFINITY : (clip.seconds ?? 0) / (clip.takes ?? 1) / speed;
    this.playing.set(id, new Playing(voice, seconds, () => this.playing.delete(id)));
    return id;
  }
}

export const sound = new SoundPlayer();
