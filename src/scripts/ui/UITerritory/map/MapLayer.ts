import { assets, Component, fadeIn, Node, run, Sprite, type SpriteFrame } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import { MapLoadModel, type MapParams } from './MapParams';

/** The ground: a small picture of the whole town, stretched, and over it sharp slices wherever the player has looked. */
export class MapLayer extends Component {
  bgImg: Sprite | null = null;
  /** The land past the upper and the lower end of the town: its reflection, of which little can be seen. */
  private readonly beyond: Sprite[] = [];
  private params: MapParams | null = null;
  private readonly slices = new Map<string, Sprite>();
  /** Paths of the slices' pictures that have arrived. */
  private readonly held = new Map<string, string>();

  get width(): number {
    return this.bgImg?.node.width ?? this.params?.viewWidth ?? 0;
  }

  get height(): number {
    return this.bgImg?.node.height ?? this.params?.viewHeight ?? 0;
  }

  get bgImage(): Sprite | null {
    return this.bgImg;
  }

  init(params: MapParams): void {
    if (this.params && this.params.bgName !== params.bgName) {
      this.clear();
      this.recycleRes();
    }
    this.params = params;
    this.bgImg ??= this.makeGround();
    this.bgImg.frame = params.bgTex;
    DynamicAtlasManager.insertFrame('mainMap1', params.bgTex, 'mainMap3');
    if (params.mapLoadModel === MapLoadModel.slices) {
      this.bgImg.takesFrameSize = false;
      this.bgImg.node.setSize(params.mapWidth, params.mapHeight);
    }
    this.node.setSize(this.width, this.height);
    this.layBeyond(params.bgTex);
  }

  private layBeyond(frame: SpriteFrame): void {
    if (!this.beyond.length) this.beyond.push(this.makeGround(), this.makeGround());
    for (const [end, reflection] of this.beyond.entries()) {
      reflection.takesFrameSize = false;
      reflection.frame = frame;
      reflection.node.setSize(this.width, this.height);
      reflection.node.setScale(1, -1);
      reflection.node.y = 2 * end * this.height;
    }
  }

  /** Asks for the slices in view; `x` and `y` are its lower left corner. */
  loadSliceImage(x: number, y: number): void {
    if (!this.params) return;
    const { viewWidth, viewHeight, sliceWidth, sliceHeight, mapWidth, mapHeight } = this.params;
    const lastRow = Math.floor(Math.min(y + viewHeight, mapHeight - 1) / sliceHeight);
    const lastColumn = Math.floor(Math.min(x + viewWidth, mapWidth - 1) / sliceWidth);
    for (let row = Math.max(Math.floor(y / sliceHeight), 0); row <= lastRow; row++) {
      for (let column = Math.max(Math.floor(x / sliceWidth), 0); column <= lastColumn; column++) {
        if (!this.slices.has(keyOf(row, column))) this.addSlice(this.params, row, column);
      }
    }
  }

  clear(): void {
    for (const ground of [this.bgImg, ...this.beyond]) if (ground) ground.frame = null;
    for (const { node } of this.slices.values()) node.destroy();
    this.slices.clear();
  }

  /** Frees the pictures of all slices, and the pages that they share with what stands on them. */
  recycleRes(): void {
    for (const path of this.held.values()) assets.bundle(GameBundles.loadOnPlay)?.drop(path, 'frame');
    this.held.clear();
    DynamicAtlasManager.resetAll();
  }

  override onDestroy(): void {
    this.clear();
    this.recycleRes();
  }

  private makeGround(): Sprite {
    const ground = new Node('bgImg');
    ground.setAnchor(0, 0);
    this.node.addChild(ground, 0);
    return ground.addComponent(Sprite);
  }

  private addSlice({ bgName, sliceWidth, sliceHeight, mapHeight }: MapParams, row: number, column: number): void {
    const key = keyOf(row, column);
    const node = new Node(key);
    node.setAnchor(0, 0);
    node.setPosition(column * sliceWidth, row * sliceHeight);
    const slice = node.addComponent(Sprite);
    this.slices.set(key, slice);
    this.node.addChild(node);
    const path = ResUtils.GetSceneMapSliceMapPath(bgName, key);
    const take = (frame: SpriteFrame | null) => {
      // Without its slice the place shows the small picture.
      if (!frame || !isWanted()) return;
      assets.bundle(GameBundles.loadOnPlay)?.keep(path, 'frame');
      this.held.set(key, path);
      slice.frame = frame;
      const isLow = (row * sliceHeight) / mapHeight <= 1 / 3;
      DynamicAtlasManager.insertFrame(isLow ? 'mainMap1' : 'mainMap2', frame, 'mainMap3');
      node.opacity = 0;
      run(node, fadeIn(0.25));
    };
    const isWanted = () => node.isValid;
    LoaderManager.Instance.LoadBundleAsset(path, GameBundles.loadOnPlay, take, 'frame', undefined, isWanted);
  }
}

const keyOf = (row: number, column: number) => `${row + 1}_${column + 1}`;
