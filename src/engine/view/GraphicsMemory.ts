import { TexturePool, type TextureSource, type WebGLRenderer } from 'pixi.js';

/** Megabytes from which on nothing waits any more: old phones close a page at about 150. */
const FULL = 115;
/**
 * The fuller the graphics memory, the sooner a picture that is no longer drawn is removed: from so many megabytes on,
 * after so many milliseconds.
 */
const RULES: readonly (readonly [megabytes: number, idle: number])[] = [
  [FULL, 0],
  [96, 4000],
  [74, 6000],
];
/** Megabytes to which a memory that is too full is brought down. */
const COMFORT = 70;
/** PixiJS notes this for a page that is not in graphics memory. */
const NOT_UPLOADED = -1;
/** Milliseconds between two looks: to list all textures takes a while. */
const PAUSE = 100;
/** Milliseconds between two times at which the textures behind masks and fades are freed. */
const CLEAN_UP = 5000;

/**
 * Limits the pictures in graphics memory. Those that have not been drawn for the longest time go first; they stay in
 * the page's own memory, from where they are uploaded when they are shown again.
 */
export class GraphicsMemory {
  /** Pages that will soon be seen. */
  private readonly kept = new Set<TextureSource>();
  private looked = 0;
  private cleaned = 0;

  constructor(private readonly renderer: WebGLRenderer) {}

  private get sources(): TextureSource[] {
    return this.renderer.texture.managedTextures.filter(Boolean);
  }

  get megabytes(): number {
    return this.sources.reduce((sum, source) => sum + sizeOf(source), 0);
  }

  /** Uploads a page ahead of time, and treats it until `letGo` as if it had just been seen. */
  keep(page: TextureSource): void {
    this.renderer.texture.initSource(page);
    this.kept.add(page);
  }

  letGo(page: TextureSource): void {
    this.kept.delete(page);
  }

  /** To be called with each frame. */
  tidyUp(): void {
    const { now } = this.renderer.gc;
    if (now - this.looked < PAUSE) return;
    this.looked = now;
    // What is on the screen still comes first when a phone would close the page.
    for (const page of this.kept) if (page._gcLastUsed !== NOT_UPLOADED) page._gcLastUsed = now - 1;
    const { megabytes } = this;
    const rule = RULES.find(([most]) => megabytes > most);
    if (!rule) return;
    const [, rest] = rule;
    const idle = this.sources.filter((source) => source.autoGarbageCollect && now - source._gcLastUsed > rest);
    idle.sort((one, other) => one._gcLastUsed - other._gcLastUsed);
    let surplus = megabytes - COMFORT;
    for (const source of idle) {
      // What will soon be seen comes last here, and goes only as far as the page would be closed otherwise.
      if (surplus <= (this.kept.has(source) ? FULL - COMFORT : 0)) break;
      surplus -= sizeOf(source);
      source.unload();
    }
    // Masks and fades get new textures when they need them.
    if (surplus <= 0 || now - this.cleaned < CLEAN_UP) return;
    this.cleaned = now;
    TexturePool.clear(true);
  }
}

const sizeOf = ({ pixelWidth, pixelHeight }: TextureSource): number => (pixelWidth * pixelHeight * 4) / 2 ** 20;
