import type {
  KeyPose,
  LayerPictures,
  PuppetAnimation,
  PuppetData,
  PuppetEase,
  PuppetLayer,
  PuppetSeats,
} from './PuppetData';

/** Where a layer stands: a, b, c, d, x, y as in a canvas or in SVG. */
export type LayerMatrix = Float64Array;

/** Values of a layer in a pose: turn, x, y, horizontal scale, vertical scale, opacity. */
const VALUES = 6;
const AT_REST = [0, 0, 0, 1, 1, 1];
/** Stands in for an animation that does not exist, so that code which waits for its end goes on. */
const MISSING: PuppetAnimation = { seconds: 0.5, keys: [] };
const NOTHING: PuppetData = { width: 0, height: 0, layers: [], animations: {} };

const easings: Record<PuppetEase, (part: number) => number> = {
  in: (part) => part * part,
  out: (part) => part * (2 - part),
  inOut: (part) => part * part * (3 - 2 * part),
  hold: () => 0,
};

interface Key extends Pick<KeyPose, 'at' | 'ease' | 'pictures'> {
  values: Float32Array;
}

/** A layer that is drawn elsewhere than its animation says, or not at all. */
interface Move {
  index: number;
  x: number;
  y: number;
  isGone: boolean;
}

/** The keys of each animation, spread out once for all players of the same figure. */
const keysOf = new WeakMap<PuppetAnimation, readonly Key[]>();
const NO_PICTURES: LayerPictures = {};

/**
 * Plays the animations of a puppet: where each layer stands at a moment, and which picture it shows. It draws nothing
 * and knows no scene; `step` lets time pass.
 */
export class PuppetPlayer {
  timeScale = 1;
  paused = false;
  /** Seconds in which one animation passes into the next. */
  blendSeconds = 0.12;
  /** Called when an animation has ended; for a looping one each time round. */
  onFinished: ((animation: string) => void) | undefined;
  /** Called at a moment that the animation names, such as "hit" at a blow. */
  onEvent: ((event: string, animation: string) => void) | undefined;
  skin = 'default';
  /** Pictures that the animation gives to layers at this moment; another object when they change. */
  pictures: LayerPictures = NO_PICTURES;

  readonly layers: readonly PuppetLayer[];
  /** The matrices of the layers, in their order; up to date after `arrange`. */
  readonly matrices: readonly LayerMatrix[];

  private readonly parents: readonly number[];
  /** The last angle of each layer with its cosine and sine, as most layers keep theirs. */
  private readonly turns: Float64Array;
  private readonly rest: Float32Array;
  private readonly pose: Float32Array;
  /** The pose from which the present animation took over. */
  private readonly formerPose: Float32Array;

  private name = '';
  private animation: PuppetAnimation | null = null;
  private loops = false;
  private time = 0;
  private sincePlay = 0;
  /** Counts the calls of `play`, so that a listener may start another animation. */
  private run = 0;
  private moves: readonly Move[] = [];

  constructor(readonly data: PuppetData = NOTHING) {
    this.layers = data.layers;
    const indexes = new Map(data.layers.map((layer, index) => [layer.name, index]));
    this.parents = data.layers.map(({ parent }) => (parent === undefined ? -1 : (indexes.get(parent) ?? -1)));
    this.matrices = data.layers.map(() => new Float64Array(VALUES));
    this.turns = new Float64Array(data.layers.length * 3).fill(Number.NaN);
    this.rest = new Float32Array(data.layers.flatMap(() => AT_REST));
    this.pose = this.rest.slice();
    this.formerPose = this.rest.slice();
    this.arrange();
  }

  /** The animation that was played last, also after its end. */
  get playing(): string {
    return this.name;
  }

  has(animation: string): boolean {
    return animation in this.data.animations;
  }

  /**
   * Starts an animation from its beginning. One that does not exist shows nothing but comes to its end as well. Without
   * `seats` everything stands where it was drawn.
   */
  play(animation: string, loops = false, seats?: PuppetSeats): void {
    const isFirst = this.animation === null;
    this.formerPose.set(this.pose);
    this.name = animation;
    this.animation = this.data.animations[animation] ?? MISSING;
    this.moves = seats ? this.movesTo(seats, this.animation) : [];
    this.loops = loops;
    this.time = 0;
    this.sincePlay = isFirst ? this.blendSeconds : 0;
    this.run++;
    this.sample();
  }

  /** Continues at the moment at which another player is. */
  joinIn(other: PuppetPlayer): void {
    const { name, loops, time, skin, timeScale, paused } = other;
    Object.assign(this, { skin, timeScale, paused });
    if (!other.animation) return;
    this.play(name, loops);
    this.time = time;
    this.sincePlay = this.blendSeconds;
    this.sample();
  }

  /** Back to the pose at rest; the next animation starts at once from its first key. */
  reset(): void {
    this.name = '';
    this.animation = null;
    this.run++;
    this.pictures = NO_PICTURES;
    this.pose.set(this.rest);
  }

  /** Lets time pass. False when the pose has stayed the same. */
  step(seconds: number): boolean {
    if (this.paused || !this.animation) return false;
    const wasStill = this.isStill;
    const passed = seconds * this.timeScale;
    this.sincePlay += passed;
    this.advance(passed);
    if (wasStill && this.isStill) return false;
    this.sample();
    return true;
  }

  /** The picture that a layer shows now, or none. */
  pictureOf(layer: PuppetLayer): string | undefined {
    return this.pictures[layer.name] ?? this.data.skins?.[this.skin]?.[layer.name] ?? layer.picture;
  }

  opacityOf(index: number): number {
    return this.pose[index * VALUES + 5]!;
  }

  /** The place of a joint by its layer's name; brought up to date by `arrange`. */
  matrixOf(name: string): LayerMatrix | null {
    return this.matrices[this.layers.findIndex((layer) => layer.name === name)] ?? null;
  }

  /** Works the matrices out from the pose. */
  arrange(): void {
    const { pose, layers, matrices, parents, turns } = this;
    for (let index = 0; index < layers.length; index++) {
      const layer = layers[index]!;
      const at = index * VALUES;
      const angle = (((layer.turn ?? 0) + pose[at]!) * Math.PI) / 180;
      const turn = index * 3;
      if (turns[turn] !== angle) {
        turns[turn] = angle;
        turns[turn + 1] = Math.cos(angle);
        turns[turn + 2] = Math.sin(angle);
      }
      const cos = turns[turn + 1]!;
      const sin = turns[turn + 2]!;
      const x = layer.x + pose[at + 1]!;
      const y = layer.y + pose[at + 2]!;
      const scaleX = pose[at + 3]!;
      const scaleY = pose[at + 4]!;
      const own = matrices[index]!;
      const parent = matrices[parents[index]!];
      if (parent) {
        const a = parent[0]!;
        const b = parent[1]!;
        const c = parent[2]!;
        const d = parent[3]!;
        own[0] = (a * cos + c * sin) * scaleX;
        own[1] = (b * cos + d * sin) * scaleX;
        own[2] = (c * cos - a * sin) * scaleY;
        own[3] = (d * cos - b * sin) * scaleY;
        own[4] = a * x + c * y + parent[4]!;
        own[5] = b * x + d * y + parent[5]!;
      } else {
        const side = this.data.mirrored ? -1 : 1;
        own[0] = side * cos * scaleX;
        own[1] = sin * scaleX;
        own[2] = -side * sin * scaleY;
        own[3] = cos * scaleY;
        own[4] = side * x;
        own[5] = y;
      }
    }
  }

  /** Whether the pose no longer changes: the animation has ended, or has only one pose. */
  private get isStill(): boolean {
    const { animation } = this;
    if (!animation || this.sincePlay < this.blendSeconds) return false;
    return animation.keys.length < 2 || (!this.loops && this.time >= animation.seconds);
  }

  /** Lets time pass and calls the listeners for what happened in it, in order. */
  private advance(passed: number): void {
    const { run } = this;
    const animation = this.animation!;
    let left = passed;
    while (left > 0 && run === this.run) {
      const from = this.time;
      const isOver = from >= animation.seconds && !this.loops;
      if (isOver) return;
      const to = Math.min(animation.seconds, from + left);
      left -= Math.max(to - from, 1e-3);
      this.time = to;
      for (const { at, name } of animation.events ?? []) {
        const isNow = at > from || (at === 0 && from === 0);
        if (isNow && at <= to && run === this.run) this.onEvent?.(name, this.name);
      }
      if (to < animation.seconds || run !== this.run) continue;
      if (this.loops) this.time = 0;
      this.onFinished?.(this.name);
    }
  }

  private sample(): void {
    const { animation, pose, formerPose } = this;
    if (!animation) return;
    const keys = this.keysFor(animation);
    let index = keys.length - 1;
    while (index > 0 && keys[index]!.at > this.time) index--;
    const key = keys[index];
    const next = keys[index + 1];
    this.pictures = key?.pictures ?? animation.pictures ?? NO_PICTURES;
    if (!key) pose.set(this.rest);
    else if (!next) pose.set(key.values);
    else {
      const part = Math.max(0, (this.time - key.at) / (next.at - key.at));
      mix(pose, key.values, next.values, key.ease ? easings[key.ease](part) : part);
    }
    for (const { index, x, y, isGone } of this.moves) {
      const at = index * VALUES;
      pose[at + 1]! += x;
      pose[at + 2]! += y;
      if (isGone) pose[at + 5] = 0;
    }
    if (this.sincePlay < this.blendSeconds) mix(pose, formerPose, pose, this.sincePlay / this.blendSeconds);
  }

  private movesTo(places: PuppetSeats, { seats = {} }: PuppetAnimation): Move[] {
    return Object.entries(seats).flatMap(([name, { x, y, layers }]) => {
      const place = places[name] ?? { x, y };
      const move = { x: place.x - x, y: place.y - y, isGone: !(name in places) };
      return layers.map((layer) => ({ ...move, index: this.layers.findIndex(({ name }) => name === layer) }));
    });
  }

  private keysFor(animation: PuppetAnimation): readonly Key[] {
    let keys = keysOf.get(animation);
    if (!keys) {
      keys = animation.keys.map(({ at, ease, pictures, pose }) => ({ at, ease, pictures, values: this.spread(pose) }));
      keysOf.set(animation, keys);
    }
    return keys;
  }

  /** A key's pose as plain values, one layer after the other. */
  private spread(pose: KeyPose['pose']): Float32Array {
    const values = this.layers.flatMap(({ name }) => {
      const { turn = 0, x = 0, y = 0, scaleX = 1, scaleY = 1, opacity = 1 } = pose[name] ?? {};
      return [turn, x, y, scaleX, scaleY, opacity];
    });
    return new Float32Array(values);
  }
}

function mix(result: Float32Array, from: Float32Array, to: Float32Array, part: number): void {
  for (let index = 0; index < result.length; index++) {
    result[index] = from[index]! + (to[index]! - from[index]!) * part;
  }
}
