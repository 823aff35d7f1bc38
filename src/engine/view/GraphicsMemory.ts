import { TexturePool, type TextureSource, type WebGLRenderer } from 'pixi.js';

/**
 * The fuller the memory, the sooner a picture goes that is not drawn any more: from so many megabytes on, after so many
 * milliseconds. Old phones close a page at about 150.
 */
const RULES: readonly (readonly [megabytes: number, idle: number])[] = [
  [115, 0],
  [96, 4000],
  [74, 6000],
];
/** Then so much is made free that it stays below this. */
const COMFORT = 70;
/** Milliseconds between two times at which everything goes that masks and fades were painted on. */
const CLEAN_UP = 5000;

/**
 * Keeps the pictures in graphics memory few. Those that have not been drawn for the longest time go first; they stay in the
 * page's own memory, and whoever shows one again has it at once.
 */
export class GraphicsMemory {
  private cleaned = 0;

  constructor(private readonly renderer: WebGLRenderer) {}

  private get sources(): TextureSource[] {
    return this.renderer.texture.managedTextures.filter(Boolean);
  }

  get megabytes(): number {
    return this.sources.reduce((sum, source) => sum + sizeOf(source), 0);
  }

  /** To be called with each frame. */
  tidyUp(): void {
    const { megabytes } = this;
    const rule = RULES.find(([most]) => megabytes > most);
    if (!rule) return;
    const [, rest] = rule;
    const { now } = this.renderer.gc;
    const idle = this.sources.filter((source) => source.autoGarbageCollect && now - source._gcLastUsed > rest);
    idle.sort((one, other) => one._gcLastUsed - other._gcLastUsed);
    let surplus = megabytes - COMFORT;
    for (const source of idle) {
      if (surplus <= 0) return;
      surplus -= sizeOf(source);
      source.unload();
    }
    // What masks and fades were painted on is made again when it is needed.
    if (surplus <= 0 || now - this.cleaned < CLEAN_UP) return;
    this.cleaned = now;
    TexturePool.clear(true);
  }
}

const sizeOf = ({ pixelWidth, pixelHeight }: TextureSource): number => (pixelWidth * pixelHeight * 4) / 2 ** 20;
