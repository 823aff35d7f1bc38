import {
  type Batch,
  type Batcher,
  Bounds,
  type DefaultBatchableQuadElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  Matrix,
  type Renderer,
  type RenderPipe,
  type Texture,
  updateQuadBounds,
  ViewContainer,
} from 'pixi.js';

const CORNER = { _x: 0, _y: 0 };
const MIDDLE = { _x: 0.5, _y: 0.5 };
const NOWHERE = new Bounds(0, 0, 0, 0);

/** One picture of a collage. */
export class Piece implements DefaultBatchableQuadElement {
  /** Where the picture's own point lies in the collage. */
  readonly place = new Matrix();
  /** From 0 to 1. */
  opacity = 1;

  // What Pixi reads when it draws many pictures in one go.
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly attributeSize = 4;
  readonly indexSize = 6;
  readonly packAsQuad = true;
  readonly roundPixels = 0;
  readonly transform = new Matrix();
  texture!: Texture;
  bounds = NOWHERE;
  color = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  private readonly box = new Bounds();

  constructor(
    private readonly collage: Collage,
    /** The picture's middle is its own point, otherwise its upper left corner. */
    private readonly isCentred: boolean,
  ) {}

  get blendMode() {
    return this.collage.groupBlendMode;
  }

  get picture(): Texture | undefined {
    return this.bounds === NOWHERE ? undefined : this.texture;
  }
  /** A piece without a picture shows nothing and keeps its place in the order. */
  set picture(texture: Texture | undefined) {
    this.bounds = texture ? this.box : NOWHERE;
    if (!texture || texture === this.texture) return;
    this.texture = texture;
    updateQuadBounds(this.box, (this.isCentred ? MIDDLE : CORNER) as Parameters<typeof updateQuadBounds>[1], texture);
  }

  /** @internal Works out what is drawn. */
  prepare(): void {
    if (this.bounds === NOWHERE) return;
    const { collage, place } = this;
    this.transform.appendFrom(place, collage.groupTransform);
    this.color = collage.groupColor + (((collage.groupAlpha * this.opacity * 255) | 0) << 24);
  }
}

/**
 * Many pictures that move all the time, drawn without a container for each: the limbs of a figure, sparks. After
 * changing them call `refresh`.
 */
export class Collage extends ViewContainer {
  override readonly renderPipeId: string = 'collage';
  override batched = true;
  /** The hindmost first. */
  readonly pieces: Piece[] = [];

  constructor() {
    super({});
  }

  addPiece(isCentred = false): Piece {
    const piece = new Piece(this, isCentred);
    this.pieces.push(piece);
    return piece;
  }

  refresh(): void {
    this.onViewUpdate();
  }

  protected override updateBounds(): void {
    const around = this._bounds.clear();
    for (const piece of this.pieces) {
      if (piece.picture) around.addBounds(piece.bounds, piece.place);
    }
    if (!around.isValid) around.set(0, 0, 0, 0);
  }
}

/** Hands the pieces of collages to the card together with the sprites round them. */
class CollagePipe implements RenderPipe<Collage> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'collage' } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable({ pieces }: Collage, instructions: InstructionSet): void {
    const { batch } = this.renderer.renderPipes;
    for (const piece of pieces) {
      // Without a picture the piece belongs to no page yet.
      if (!piece.texture) continue;
      piece.prepare();
      batch.addToBatch(piece, instructions);
    }
  }

  updateRenderable({ pieces }: Collage): void {
    for (const piece of pieces) {
      if (!piece._batcher) continue;
      piece.prepare();
      piece._batcher.updateElement(piece);
    }
  }

  /** Whether a picture has come from a page that the present batch does not know. */
  validateRenderable({ pieces, globalDisplayStatus }: Collage): boolean {
    if (globalDisplayStatus < 7) return false;
    return pieces.some((piece) => piece.texture && !piece._batch?.batcher?.checkAndUpdateTexture(piece, piece.texture));
  }
}

extensions.add(CollagePipe);
