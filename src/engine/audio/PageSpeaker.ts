import type { SoundClip } from '../assets/Bundle';
import { untilLineIsFree } from '../assets/download';
import { lineIsBack } from '../assets/line';
import type { FetchFile, Speaker, Voice } from './Speaker';

/**
 * Seconds. Longer clips are music: large, and silent before the first touch, so they are fetched only when they can
 * be heard.
 */
const LONG_CLIP = 10;
/** Speeds that follow each other when a clip asks to be unsteady, in parts of what it allows. */
const UNSTEADY_TURNS = [0, -0.7, 0.6, -0.2, 1, -1, 0.3];
/** Seconds in which a sound comes or goes, too short to hear and long enough not to click. */
const SOFT_EDGE = 0.02;
/** Music leaves and enters more slowly. */
const MUSIC_FADE = 0.5;

/** Seconds within which a second call of the same effect is ignored, as it would only be louder. */
const SHORTEST_GAP = 0.05;

/** How often a piece is fetched on a line that is whole, before the browser counts as unable to play it. */
const MOST_FAILURES = 3;

/** Browsers let a page make sounds only after one of these events. */
const FIRST_TOUCHES = ['pointerup', 'touchend', 'keydown', 'click'] as const;

/**
 * Plays through Web Audio, which repeats a piece without a gap. Before the first touch browsers allow no sound:
 * repeating clips wait for it, others are dropped.
 */
export class PageSpeaker implements Speaker {
  /** Made at the first touch. */
  context: AudioContext | undefined;
  private output: AudioNode | undefined;
  private readonly shortClips = new Map<string, AudioBuffer>();
  private readonly longClips = new Map<string, FetchFile>();
  private lastLongClip: { url: string; buffer: Promise<AudioBuffer> } | undefined;
  private readonly waiting = new Set<PageVoice>();
  private turn = 0;
  /** When an effect was last played, by its file. */
  private readonly lastHeard = new Map<string, number>();

  constructor() {
    for (const name of FIRST_TOUCHES) addEventListener(name, this.wake, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context?.suspend().catch(() => {});
      else this.listen();
    });
  }

  async load(clip: SoundClip, fetchFile: FetchFile): Promise<void> {
    if (typeof OfflineAudioContext === 'undefined') return;
    if ((clip.seconds ?? 0) > LONG_CLIP) this.longClips.set(clip.url, fetchFile);
    else this.shortClips.set(clip.url, await fetchFile(decode));
  }

  play(clip: SoundClip, volume: number, loop: boolean, speed: number): Voice {
    const voice = new PageVoice(this, clip, volume, loop, speed);
    if (this.context) {
      const now = this.context.currentTime;
      if (!loop && now - (this.lastHeard.get(clip.url) ?? -1) < SHORTEST_GAP) return voice;
      this.lastHeard.set(clip.url, now);
      voice.begin();
    } else if (loop) this.waiting.add(voice);
    return voice;
  }

  /** @internal */
  forget(voice: PageVoice): void {
    this.waiting.delete(voice);
  }

  /** @internal The clip's samples: at once for a short one, after a moment for a piece of music. */
  samplesOf(clip: SoundClip): AudioBuffer | Promise<AudioBuffer> | undefined {
    const short = this.shortClips.get(clip.url);
    if (short) return short;
    if (this.lastLongClip?.url === clip.url) return this.lastLongClip.buffer;
    const fetchFile = this.longClips.get(clip.url);
    if (!fetchFile) return undefined;
    // Pictures are loaded before music.
    const buffer = untilLineIsFree().then(() => fetchFile(decode));
    this.lastLongClip = { url: clip.url, buffer };
    // A broken line may be whole again the next time.
    buffer.catch(() => {
      this.lastLongClip = undefined;
    });
    return buffer;
  }

  /** @internal */
  connect(node: AudioNode): void {
    if (this.output) node.connect(this.output);
  }

  /** @internal Counts the sounds, so that no two in a row need be alike. */
  nextTurn(): number {
    return ++this.turn;
  }

  /** Devices without a loudspeaker refuse to make an `AudioContext`. */
  private listen(): void {
    this.context?.resume().catch(() => {});
  }

  private readonly wake = (): void => {
    if (this.context) {
      // Calls and alarms silence the page until the next touch.
      if (this.context.state !== 'running' && !document.hidden) this.listen();
      return;
    }
    try {
      this.open();
    } catch (error) {
      // A later touch would fail as well, so the game goes on in silence.
      console.warn('nothing can be heard here:', error);
      for (const name of FIRST_TOUCHES) removeEventListener(name, this.wake, { capture: true });
    }
  };

  private open(): void {
    const context = new AudioContext({ latencyHint: 'interactive' });
    // Many sounds at once would add up to more than the device can play.
    const limiter = context.createDynamicsCompressor();
    limiter.threshold.value = -4;
    limiter.knee.value = 2;
    limiter.ratio.value = 20;
    limiter.attack.value = 0.002;
    limiter.release.value = 0.1;
    limiter.connect(context.destination);
    this.output = limiter;
    this.context = context;
    this.listen();
    for (const voice of this.waiting) voice.begin();
    this.waiting.clear();
  }
}

/** Decoding needs no permission to be heard, so it does not wait for the first touch. */
function decode(file: ArrayBuffer): Promise<AudioBuffer> {
  return new Promise((done, fail) => {
    // Old browsers only call back, the others do both.
    new OfflineAudioContext(1, 1, 44100).decodeAudioData(file.slice(0), done, fail)?.catch(() => {});
  });
}

class PageVoice implements Voice {
  private source: AudioBufferSourceNode | undefined;
  private loudness: GainNode | undefined;
  private failures = 0;
  private isWanted = true;
  private isStopped = false;
  /** Seconds into the clip at which it begins, and at which it goes on. */
  private readonly begins: number;
  private offset: number;
  /** The context's time at which it last went on. */
  private since = 0;
  private readonly speed: number;
  /** How long it may sound, when the file goes on with another version. */
  private readonly length: number | undefined;

  constructor(
    private readonly speaker: PageSpeaker,
    private readonly clip: SoundClip,
    private volume: number,
    private readonly loop: boolean,
    speed: number,
  ) {
    const { seconds = 0, takes = 1, unsteady = 0 } = clip;
    const turn = speaker.nextTurn();
    this.speed = speed * (1 + UNSTEADY_TURNS[turn % UNSTEADY_TURNS.length] * unsteady);
    this.length = takes > 1 ? seconds / takes : undefined;
    this.begins = clip.loop?.[0] ?? (turn % takes) * (this.length ?? 0);
    this.offset = this.begins;
  }

  begin(): void {
    if (this.source || this.isStopped || !this.isWanted) return;
    const samples = this.speaker.samplesOf(this.clip);
    if (samples instanceof Promise)
      samples.then(
        (buffer) => this.sound(buffer),
        (error) => {
          console.warn(`sound "${this.clip.name}" can't be played`, error);
          if (++this.failures < MOST_FAILURES) void lineIsBack().then(() => this.begin());
        },
      );
    else if (samples) this.sound(samples);
  }

  setVolume(volume: number): void {
    this.volume = volume;
    const { context } = this.speaker;
    if (context) this.loudness?.gain.setTargetAtTime(this.loudnessNow, context.currentTime, SOFT_EDGE);
  }

  pause(): void {
    this.isWanted = false;
    const { context } = this.speaker;
    if (!context || !this.source) return;
    this.offset += (context.currentTime - this.since) * this.speed;
    const { loop } = this.clip;
    if (loop && this.offset > loop[1]) this.offset = loop[0] + ((this.offset - loop[0]) % (loop[1] - loop[0]));
    this.fadeAway();
  }

  resume(): void {
    this.isWanted = true;
    if (this.speaker.context && !this.source) this.begin();
  }

  stop(): void {
    this.isStopped = true;
    this.speaker.forget(this);
    this.fadeAway();
  }

  private get fade(): number {
    return this.clip.loop ? MUSIC_FADE : SOFT_EDGE;
  }

  /** Effects are stored louder than they play; turned up all together, none gets louder than its file. */
  private get loudnessNow(): number {
    return this.clip.gain ? Math.min(this.volume * this.clip.gain, 1) : this.volume;
  }

  private sound(buffer: AudioBuffer): void {
    const { context } = this.speaker;
    if (!context || this.source || this.isStopped || !this.isWanted) return;
    const { loop } = this.clip;
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.playbackRate.value = this.speed;
    source.loop = this.loop;
    source.loopStart = loop?.[0] ?? 0;
    source.loopEnd = loop?.[1] ?? 0;
    const isFresh = this.offset === this.begins;
    const loudness = context.createGain();
    loudness.gain.value = isFresh ? this.loudnessNow : 0;
    if (!isFresh) loudness.gain.linearRampToValueAtTime(this.loudnessNow, context.currentTime + this.fade);
    source.connect(loudness);
    this.speaker.connect(loudness);
    source.start(0, this.offset, this.length);
    source.onended = () => loudness.disconnect();
    this.since = context.currentTime;
    this.source = source;
    this.loudness = loudness;
  }

  private fadeAway(): void {
    const { context } = this.speaker;
    if (!context || !this.source || !this.loudness) return;
    const end = context.currentTime + this.fade;
    const { gain } = this.loudness;
    gain.cancelScheduledValues(context.currentTime);
    gain.setValueAtTime(gain.value, context.currentTime);
    gain.linearRampToValueAtTime(0, end);
    this.source.stop(end);
    this.source = undefined;
    this.loudness = undefined;
  }
}
