import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import { assets } from '../assets/assets';
import type { SpriteFrame } from '../assets/SpriteFrame';
import { Drawing } from './Drawing';

/** Corners of the square, clockwise from the top, with the share of the full turn at which they lie. */
const CORNERS = [
  { turn: 0.125, x: 1, y: -1 },
  { turn: 0.375, x: 1, y: 1 },
  { turn: 0.625, x: -1, y: 1 },
  { turn: 0.875, x: -1, y: -1 },
];
const POINTS = 7;

/** A picture of which only a slice shows, clockwise from the top: a ring that fills up. */
export class Ring extends Drawing {
  private readonly positions = new Float32Array(POINTS * 2);
  private readonly uvs = new Float32Array(POINTS * 2);
  private readonly geometry = new MeshGeometry({
    positions: this.positions,
    uvs: this.uvs,
    indices: new Uint32Array([0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6]),
  });
  protected override readonly view = new Mesh({ geometry: this.geometry, texture: Texture.EMPTY });
  private shown: SpriteFrame | null = null;
  private share = 0;
  /** The picture asked for last; an older one that arrives later is dropped. */
  private wanted = '';

  get frame(): SpriteFrame | null {
    return this.shown;
  }
  set frame(value: SpriteFrame | null) {
    this.wanted = '';
    this.shown = value;
    if (!this.isValid) return;
    this.view.texture = value?.texture ?? Texture.EMPTY;
    if (value && this.node && !this.node.width) this.node.setSize(value.width, value.height);
    this.redraw();
  }

  /** The picture by its short name; it shows as soon as it has arrived. */
  set picture(name: string) {
    this.wanted = name;
    assets.whenFrame(name, (frame) => {
      if (this.wanted === name) this.frame = frame;
    });
  }

  /** From 0, nothing, to 1, the whole picture. */
  get progress(): number {
    return this.share;
  }
  set progress(value: number) {
    const share = Math.min(Math.max(value || 0, 0), 1);
    if (share === this.share) return;
    this.share = share;
    this.redraw();
  }

  override onAttach(): void {
    super.onAttach();
    this.node.on('resized', this.redraw, this);
    if (this.shown && !this.node.width) this.node.setSize(this.shown.width, this.shown.height);
    this.redraw();
  }

  private redraw(): void {
    if (!this.node?.isValid) return;
    // The middle and the points on the square's edge, from the top to the end of the share, where spare ones lie.
    const angle = this.share * Math.PI * 2;
    const reach = 1 / Math.max(Math.abs(Math.sin(angle)), Math.abs(Math.cos(angle)));
    const endX = Math.sin(angle) * reach;
    const endY = -Math.cos(angle) * reach;
    this.place(0, 0, 0);
    this.place(1, 0, -1);
    CORNERS.forEach(({ turn, x, y }, index) => {
      if (turn < this.share) this.place(index + 2, x, y);
      else this.place(index + 2, endX, endY);
    });
    this.place(POINTS - 1, endX, endY);
    this.geometry.getBuffer('aPosition').update();
    this.geometry.getBuffer('aUV').update();
  }

  /**
   * Puts a point, from -1 to 1 each way, on the picture. It is held within the part of it that was packed: beyond lie other
   * pictures of the page.
   */
  private place(index: number, x: number, y: number): void {
    const { positions, uvs } = this;
    const { width, height } = this.node;
    const { orig, trim } = this.view.texture;
    const [left, top] = trim ? [trim.x, trim.y] : [0, 0];
    const part = trim ?? orig;
    const across = Math.min(Math.max(((x + 1) / 2) * orig.width, left), left + part.width);
    const down = Math.min(Math.max(((y + 1) / 2) * orig.height, top), top + part.height);
    positions[index * 2] = (across / orig.width - 0.5) * width;
    positions[index * 2 + 1] = (down / orig.height - 0.5) * height;
    uvs[index * 2] = (across - left) / part.width;
    uvs[index * 2 + 1] = (down - top) / part.height;
  }
}
