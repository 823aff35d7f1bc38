import { BaseManager } from './BaseManager';

/** Counts frames. */
export class FPSUtils extends BaseManager {
  /** Frames in the last full second. */
  FPS = 0;
  private frames = 0;
  private seconds = 0;

  static get Instance(): FPSUtils {
    return BaseManager.single(FPSUtils);
  }

  override Init(): void {
    this.FPS = 0;
    this.frames = 0;
    this.seconds = 0;
  }

  OnUpdate(seconds: number): void {
    this.frames++;
    this.seconds += seconds;
    if (this.seconds < 1) return;
    this.FPS = Math.round(this.frames / this.seconds);
    this.frames = 0;
    this.seconds = 0;
  }
}
