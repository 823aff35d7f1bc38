import { Container, type Matrix, type Texture } from 'pixi.js';
import { assets } from '../assets/assets';
import type { PuppetAsset } from '../assets/Bundle';
import { Node } from '../core/Node';
import { Collage, type Piece } from '../render/Collage';
import { Drawing } from '../render/Drawing';
import type { LayerPictures, PuppetLayer, PuppetSeats } from './PuppetData';
import { type LayerMatrix, PuppetPlayer } from './PuppetPlayer';

/**
 * Shows an animated figure or effect. The node takes the figure's size. While the figure is being loaded, or when its
 * file is lost, animations run all the same and call `onFinished`, so that code which waits for their end goes on.
 */
export class Puppet extends Drawing {
  /** Plays in a loop as soon as there is a figure, unless something else was asked for. */
  defaultAnimation = '';
  /** Called when an animation has ended; for a looping one each time round. */
  onFinished: ((animation: string) => void) | undefined;
  /** Called at a moment that the animation names, such as "hit" at a blow. */
  onEvent: ((event: string, animation: string) => void) | undefined;

  private shown: PuppetAsset | null = null;
  private player = this.hire(new PuppetPlayer());
  protected override readonly view = new Container();
  private collage = this.view.addChild(new Collage());
  /** One for each layer of the figure that has a picture. */
  private pieces: (Piece | undefined)[] = [];
  /** The picture of each layer, and the skin's pictures from which it was chosen. */
  private textures: (Texture | undefined)[] = [];
  private worn: { pictures: LayerPictures; skin: string } | undefined;
  private readonly followers = new Map<Node, string>();
  private wantedPath = '';
  private wanted: { animation: string; loops: boolean; seats?: PuppetSeats } | null = null;
  /** The animation ended before the figure arrived, so the figure does not play it again. */
  private isOver = false;

  /** The figure, or null for none. */
  get figure(): PuppetAsset | null {
    return this.shown;
  }
  set figure(value: PuppetAsset | null) {
    if (value === this.shown) return;
    this.shown = value;
    const { skin, timeScale, paused } = this.player;
    this.player = this.hire(new PuppetPlayer(value?.data));
    Object.assign(this.player, { skin, timeScale, paused });
    this.dress();
    if (this.node) this.takeSize();
    if (this.wanted && !this.isOver) this.begin();
    else if (this.defaultAnimation) this.play(this.defaultAnimation, true);
    this.show();
  }

  /** The figure by its path; it appears when it has been loaded. */
  get path(): string {
    return this.wantedPath;
  }
  set path(value: string) {
    this.wantedPath = value;
    void assets.loadPuppet(value).then((figure) => {
      if (figure && this.wantedPath === value && this.isValid) this.figure = figure;
    });
  }

  get skin(): string {
    return this.player.skin;
  }
  set skin(value: string) {
    this.player.skin = value;
    this.show();
  }

  get timeScale(): number {
    return this.player.timeScale;
  }
  set timeScale(value: number) {
    this.player.timeScale = value;
  }

  get paused(): boolean {
    return this.player.paused;
  }
  set paused(value: boolean) {
    this.player.paused = value;
  }

  /** How far the drawing reaches to the right of the figure's own point: further than its size, which is the body's. */
  get reach(): number {
    return this.view.getLocalBounds().maxX;
  }

  /** The animation that was played last. */
  get playing(): string {
    return this.wanted?.animation ?? '';
  }

  play(animation: string, loops = false, seats?: PuppetSeats): void {
    this.wanted = { animation, loops, seats };
    this.isOver = false;
    this.begin();
    this.show();
  }

  /** The animation that was played last once more, from its beginning. */
  replay(): void {
    if (this.wanted) this.play(this.wanted.animation, this.wanted.loops, this.wanted.seats);
  }

  /** Back to the pose at rest, with nothing playing. */
  reset(): void {
    this.wanted = null;
    this.player.reset();
    this.show();
  }

  /** A node of its own with the same figure, which goes on with the same motion. */
  makeTwin(): Node {
    const node = new Node(this.node.name);
    node.setScale(this.node.scaleX, this.node.scaleY);
    const twin = node.addComponent(Puppet);
    if (this.shown) twin.figure = this.shown;
    else if (this.wantedPath) twin.path = this.wantedPath;
    twin.wanted = this.wanted;
    twin.player.joinIn(this.player);
    twin.show();
    return node;
  }

  /** Makes a node follow a joint, in front of the figure, until it is detached or goes elsewhere. */
  attach(node: Node, joint: string): void {
    this.followers.set(node, joint);
    this.node.addChild(node);
    this.show();
  }

  /** The nodes that follow a joint. */
  attachedTo(joint: string): Node[] {
    return [...this.followers].filter(([node, at]) => at === joint && node.parent === this.node).map(([node]) => node);
  }

  detach(node: Node): void {
    this.followers.delete(node);
    if (node.parent === this.node) node.removeFromParent();
  }

  override onAttach(): void {
    super.onAttach();
    this.takeSize();
  }

  override onEnable(): void {
    if (!this.wanted && this.defaultAnimation) this.play(this.defaultAnimation, true);
  }

  override update(seconds: number): void {
    const hasMoved = this.player.step(seconds);
    // A listener of `onFinished` may have taken the figure away or hidden it.
    if (!this.isRunning) return;
    if (hasMoved || this.followers.size) this.show();
    this.fadeAsOne();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.followers.clear();
  }

  private begin(): void {
    const { player, shown, wanted } = this;
    if (!wanted) return;
    const { animation, loops, seats } = wanted;
    if (shown && !player.has(animation)) console.warn(`figure "${shown.name}" has no animation "${animation}"`);
    player.play(animation, loops, seats);
  }

  private hire(player: PuppetPlayer): PuppetPlayer {
    player.onFinished = (animation) => {
      this.isOver = !this.wanted?.loops;
      this.onFinished?.(animation);
    };
    player.onEvent = (event, animation) => this.onEvent?.(event, animation);
    return player;
  }

  private takeSize(): void {
    if (!this.shown) return;
    const { width, height, anchor = [0.5, 0] } = this.shown.data;
    this.node.setAnchor(anchor[0], anchor[1]);
    this.node.setSize(width, height);
  }

  /** Draws a half-transparent figure as a single picture: otherwise its layers would shine through each other. */
  private fadeAsOne(): void {
    const { view, collage } = this;
    const isFaded = view.getGlobalAlpha(false) < 1;
    if (isFaded && view.isCachedAsTexture) view.updateCacheTexture();
    else if (isFaded !== view.isCachedAsTexture) {
      view.cacheAsTexture(isFaded);
      // Before the first drawing Pixi leaves the pieces with a render group that it reuses for others.
      if (!isFaded && !view.parentRenderGroup) Object.assign(collage, { parentRenderGroup: null });
    }
  }

  /** Makes a piece for each layer, the hindmost first. */
  private dress(): void {
    this.collage.destroy();
    this.collage = this.view.addChild(new Collage());
    this.worn = undefined;
    this.pieces = [];
    const { layers } = this.player;
    const order = layers.map((layer, index) => ({ layer, index }));
    order.sort(({ layer: one }, { layer: other }) => (one.z ?? 0) - (other.z ?? 0));
    for (const { layer, index } of order) {
      if (layer.picture !== undefined) this.pieces[index] = this.collage.addPiece(layer.centred);
    }
  }

  private show(): void {
    const { player, pieces, shown } = this;
    if (shown) {
      player.arrange();
      this.changeClothes(shown);
      for (let index = 0; index < pieces.length; index++) {
        const piece = pieces[index];
        if (!piece) continue;
        piece.opacity = player.opacityOf(index);
        piece.picture = piece.opacity > 0 ? this.textures[index] : undefined;
        if (piece.picture) placePicture(piece.place, player.matrices[index]!, player.layers[index]!.pivot);
      }
      this.collage.refresh();
    }
    for (const [node, joint] of this.followers) {
      const place = player.matrixOf(joint);
      if (node.parent !== this.node) this.followers.delete(node);
      else if (place) follow(node, place);
    }
  }

  private changeClothes({ atlas }: PuppetAsset): void {
    const { player, worn } = this;
    const { pictures, skin } = player;
    if (worn?.pictures === pictures && worn.skin === skin) return;
    this.worn = { pictures, skin };
    this.textures = player.layers.map((layer) => atlas.get(player.pictureOf(layer) ?? '')?.texture);
  }
}

/** Puts a picture so that its pivot lies on the joint. */
function placePicture(place: Matrix, joint: LayerMatrix, pivot: PuppetLayer['pivot']): void {
  const a = joint[0]!;
  const b = joint[1]!;
  const c = joint[2]!;
  const d = joint[3]!;
  const pivotX = pivot?.[0] ?? 0;
  const pivotY = pivot?.[1] ?? 0;
  place.set(a, b, c, d, joint[4]! - a * pivotX - c * pivotY, joint[5]! - b * pivotX - d * pivotY);
}

/** Gives a node the position, rotation and size of a joint, but never mirrors its content. */
function follow(node: Node, [a, b, , , x, y]: LayerMatrix): void {
  const side = a! < 0 ? -1 : 1;
  node.setPosition(x!, -y!);
  node.angle = (-Math.atan2(b! * side, a! * side) * 180) / Math.PI;
  node.scale = Math.hypot(a!, b!);
}
