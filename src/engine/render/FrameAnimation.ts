/*
 * Keeps one clock for the running clip and works out the picture from it at each update, so a long
 * step skips pictures instead of slowing the clip. Clips must be added before they are played: an
 * unknown name ends the current one without calling onFinished. An empty name means that nothing
 * runs.
 */
import type { SpriteFrame } from '../assets/SpriteFrame';
import { Component } from '../core/Component';
import { Sprite } from './Sprite';

interface FrameClip {
  frames: readonly SpriteFrame[];
  /** Pictures a second. */
  rate: number;
  loops: boolean;
}

/** Shows pictures one after the other on the node's sprite. */
export class FrameAnimation extends Component {
  timeScale = 1;
  onFinished: ((name: string) => void) | undefined;

  private readonly clips = new Map<string, FrameClip>();
  private current = '';
  private time = 0;

  /** The clip that runs, or nothing. */
  get playing(): string {
    return this.current;
  }

  addClip(name: string, frames: readonly SpriteFrame[], rate = 20, loops = true): void {
    this.clips.set(name, { frames, rate, loops });
  }

  play(name: string): void {
    this.current = this.clips.has(name) ? name : '';
    this.time = 0;
    this.showFrame();
  }

  stop(): void {
    this.current = '';
  }

  override update(seconds: number): void {
    if (!this.current) return;
    this.time += seconds * this.timeScale;
    this.showFrame();
  }

  private showFrame(): void {
    const name = this.current;
    const clip = this.clips.get(name);
    if (!clip?.frames.length) return;
    // The small addition makes up for sums that rounding leaves just short of a whole picture.
    const index = Math.floor(this.time * clip.rate + 1e-6);
    const sprite = this.node.getComponent(Sprite) ?? this.node.addComponent(Sprite);
    const isOver = !clip.loops && index >= clip.frames.length;
    sprite.frame = clip.frames[isOver ? clip.frames.length - 1 : index % clip.frames.length];
    if (!isOver) return;
    // Cleared before the call, so that a clip started from within onFinished keeps running.
    this.current = '';
    this.onFinished?.(name);
  }
}
