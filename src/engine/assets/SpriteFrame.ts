import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { greyCopy } from '../render/grey';
import type { AtlasEntry, FrameEntry, Slice, TextureEntry } from './Manifest';

/** A picture that sprites can show: a part of a page, with its size in design units. */
export class SpriteFrame {
  private greyTexture: Texture | undefined;
  /** Where the picture came from, while it is drawn from a page that it shares with others. */
  private home: { source: TextureSource; frame: Rectangle } | undefined;

  constructor(
    readonly name: string,
    readonly texture: Texture,
    readonly width: number,
    readonly height: number,
    /** Edges that keep their size when the picture is stretched. */
    readonly slice?: Slice,
  ) {}

  /** The same picture without its colours, made when it is first wanted. */
  get grey(): Texture {
    if (!this.greyTexture) {
      // A canvas can only be drawn from the picture's own page.
      this.moveHome();
      this.greyTexture = greyCopy(this.texture);
    }
    return this.greyTexture;
  }

  /** The page that the picture came on. */
  get page(): TextureSource {
    return this.home?.source ?? this.texture.source;
  }

  /** @internal Lets it be drawn from another page, on which a copy of its own lies at this place, in pixels. */
  moveTo(source: TextureSource, left: number, top: number): void {
    this.home ??= { source: this.texture.source, frame: this.texture.frame.clone() };
    const { resolution } = this.home.source;
    const { x, y, width, height } = this.home.frame;
    const place = new Rectangle(left + x * resolution, top + y * resolution, width * resolution, height * resolution);
    this.draw(source, place);
  }

  /** @internal */
  moveHome(): void {
    if (this.home) this.draw(this.home.source, this.home.frame);
    this.home = undefined;
  }

  private draw(source: TextureSource, frame: Rectangle): void {
    this.texture.source = source;
    this.texture.frame.copyFrom(frame);
    this.texture.update();
  }

  /**
   * Frees the picture's graphics memory. Where the picture is still shown it is uploaded again, and it goes for good
   * with the last sprite that shows it.
   */
  unload(): void {
    this.page.unload();
    this.unloadGrey();
  }

  /** @internal */
  unloadGrey(): void {
    if (this.greyTexture !== this.texture) this.greyTexture?.source.unload();
  }

  static fromPage(name: string, page: TextureSource, entry: FrameEntry): SpriteFrame {
    const [x, y, width, height, trimLeft, trimTop, fullWidth, fullHeight, slice] = entry;
    const { resolution } = page;
    const frame = new Rectangle(x / resolution, y / resolution, width / resolution, height / resolution);
    const orig = new Rectangle(0, 0, fullWidth / resolution, fullHeight / resolution);
    const trim = new Rectangle(trimLeft / resolution, trimTop / resolution, frame.width, frame.height);
    const isWhole = width === fullWidth && height === fullHeight;
    const texture = new Texture({ source: page, frame, orig, trim: isWhole ? undefined : trim, label: name });
    return new SpriteFrame(name, texture, orig.width, orig.height, slice);
  }

  static fromTexture(name: string, page: TextureSource, entry: TextureEntry): SpriteFrame {
    const { width, height } = page;
    // Backgrounds are large: one gives its graphics memory back when it has not been drawn for a minute.
    page.autoGarbageCollect = true;
    const [frame, orig] = [new Rectangle(0, 0, width, height), new Rectangle(0, 0, width, height)];
    const texture = new Texture({ source: page, frame, orig, label: name });
    return new SpriteFrame(name, texture, entry.width, entry.height, entry.slice);
  }
}

/** Pictures that lie on one page, by name and in the order in which they were packed. */
export class Atlas {
  readonly frames: ReadonlyMap<string, SpriteFrame>;

  constructor(
    readonly path: string,
    readonly page: TextureSource,
    entry: AtlasEntry,
  ) {
    this.frames = new Map(
      Object.entries(entry.frames).map(([name, frame]) => [name, SpriteFrame.fromPage(name, page, frame)]),
    );
  }

  get(name: string): SpriteFrame | null {
    return this.frames.get(name) ?? null;
  }

  unload(): void {
    this.page.unload();
    for (const frame of this.frames.values()) frame.unloadGrey();
  }
}
