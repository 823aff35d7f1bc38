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
  private readonly geometry = new MeshGeometry({
    positions: new Float32Array(POINTS * 2),
    uvs: new Float32Array(POINTS * 2),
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
    const { positions, uvs } = this.geometry;
    const { width, height } = this.node;
    const trim = this.shown?.texture.trim;
    const orig = this.shown?.texture.orig;
    const outline = this.outline();
    outline.forEach(([x, y], index) => {
      const across = packed(x, orig?.width, trim?.x, trim?.width);
      const down = packed(y, orig?.height, trim?.y, trim?.height);
      positions[index * 2] = (across.place * width) / 2;
      positions[index * 2 + 1] = (down.place * height) / 2;
      uvs[index * 2] = across.share;
      uvs[index * 2 + 1] = down.share;
    });
    this.geometry.getBuffer('aPosition').update();
    this.geometry.getBuffer('aUV').update();
  }

  /** The middle and the points on the square's edge, from the top to the end of the share, where spare ones lie. */
  private outline(): [x: number, y: number][] {
    const angle = this.share * Math.PI * 2;
    const reach = 1 / Math.max(Math.abs(Math.sin(angle)), Math.abs(Math.cos(angle)));
    const end: [number, number] = [Math.sin(angle) * reach, -Math.cos(angle) * reach];
    const points: [number, number][] = [
      [0, 0],
      [0, -1],
    ];
    for (const { turn, x, y } of CORNERS) points.push(turn < this.share ? [x, y] : end);
    points.push(end);
    return points;
  }
}

/**
 * A place from -1 to 1 on the picture, held within the part of it that was packed, and its share of that part: beyond
 * lie other pictures of the page.
 */
function packed(place: number, whole = 1, trim = 0, length = whole): { place: number; share: number } {
  const at = Math.min(Math.max(((place + 1) / 2) * whole, trim), trim + length);
  return { place: (at / whole) * 2 - 1, share: (at - trim) / length };
}
