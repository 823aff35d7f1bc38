import { type Atlas, assets, type SpriteFrame } from '@engine';
import { GameBundles } from '@game/Common/ResUtils';
import { BaseManager } from '../Common/BaseManager';
import { LoaderManager, type LoadProgress } from '../Common/LoaderManager';

/** The atlases that are known by number. A member's name is the atlas's name. */
export enum AtlasType {
  main,
  common,
  hero,
  building,
  map,
  task,
  dailyTask,
  jianghu,
  sign,
  backpack,
  side,
  fight,
  fightInfo,
  weapon,
  shop,
  uiLimitGift,
  skill,
  buff,
  smallBuildIcon,
  heroIcon,
  bottomBtn,
  JumpingChess,
  arena,
  explore,
  heroPanel,
  vip,
  gift,
  firstRecharge,
  // Atlases of pictures with words, which are not used any more; their numbers stay taken.
  translateEN,
  translateF,
  translateH,
  translateJP,
  Max,
}

type FrameCallback = (frame: SpriteFrame | null) => void;
type AtlasCallback = (atlas: Atlas | null) => void;

/** Hands out small pictures by their names and keeps every atlas that was ever loaded. */
export class AtlasManager extends BaseManager {
  readonly AtlasResPath = 'atlas';
  readonly AtalsBundleName = GameBundles.basic;
  /** By path. */
  CacheData = new Map<string, Atlas>();

  static get Instance(): AtlasManager {
    return BaseManager.single(AtlasManager);
  }

  /** Loads the two atlases that nearly every screen needs. */
  Preload(
    onDone?: (atlases: Map<string, Atlas>) => void,
    onFail?: (error: Error) => void,
    onProgress?: LoadProgress,
  ): void {
    const paths = [AtlasType.main, AtlasType.common].map((type) => this.pathOf(AtlasType[type]));
    const take = (atlases: Map<string, Atlas> | null) => {
      if (atlases) {
        this.CacheData = atlases;
        onDone?.(atlases);
      } else {
        console.error('Load atlas Fail...');
        onFail?.(new Error('Load atlas Fail...'));
      }
    };
    LoaderManager.Instance.LoadBundleResArray(paths, this.AtalsBundleName, 'atlas', take, onProgress);
  }

  canPreload(type: AtlasType): boolean {
    return type === AtlasType.main || type === AtlasType.common;
  }

  GetBundleType(type: AtlasType): GameBundles {
    return this.canPreload(type) ? GameBundles.basic : GameBundles.loadOnPlay;
  }

  /** The picture, if its atlas is in memory; nothing is loaded. */
  GetSpriteFrameByAtlasType(frameName: string, type: AtlasType, tellsMissing = true): SpriteFrame | null {
    const atlas = this.CacheData.get(this.pathOf(AtlasType[type]));
    if (atlas) return this.frameOf(atlas, frameName, tellsMissing);
    if (tellsMissing) console.error(`NotFindAtlas:${AtlasType[type]}`);
    return assets.bundle(this.GetBundleType(type))?.get(frameName, 'frame') ?? null;
  }

  GetSpriteFrameByAtlasName(frameName: string, atlasName: string): SpriteFrame | null {
    const atlas = this.CacheData.get(this.pathOf(atlasName));
    return atlas ? this.frameOf(atlas, frameName) : null;
  }

  LoadSpriteFrameByAtlasType(frameName: string, type: AtlasType, bundle: string, callback: FrameCallback): void {
    const present = this.GetSpriteFrameByAtlasType(frameName, type, false);
    if (present) callback(present);
    else this.loadFrame(frameName, AtlasType[type], bundle, callback);
  }

  LoadSpriteFrameByAtlasName(frameName: string, atlasName: string, bundle: string, callback: FrameCallback): void {
    const present = this.GetSpriteFrameByAtlasName(frameName, atlasName);
    if (present) callback(present);
    else this.loadFrame(frameName, atlasName, bundle, callback);
  }

  /** A whole atlas of the bundle that holds the first ones. */
  LoadAtlasType(type: AtlasType, callback: AtlasCallback): void {
    this.LoadEffectAtlas(this.pathOf(AtlasType[type]), callback);
  }

  /** The same for an atlas that lies elsewhere than the others. */
  LoadEffectAtlas(path: string, callback: AtlasCallback): void {
    const present = this.CacheData.get(path);
    if (present) callback(present);
    else this.loadAtlas(path, this.AtalsBundleName, callback);
  }

  /** The picture of a pack of goods. Only the first pack, a purse of coins, has one here. */
  GetSpriteFrameByItemID(itemID: number): SpriteFrame | null {
    return itemID === 420001 ? this.GetSpriteFrameByAtlasType('icon_gold_01', AtlasType.main) : null;
  }

  /** A single picture by its path, if it is in memory. */
  GetSpriteFrameByUrl(path: string): SpriteFrame | null {
    const frame = assets.bundle(this.AtalsBundleName)?.get(path, 'frame') ?? null;
    if (!frame) console.error(`NotFindFrameIn${path}`);
    return frame;
  }

  private loadFrame(frameName: string, atlasName: string, bundle: string, callback: FrameCallback): void {
    this.loadAtlas(this.pathOf(atlasName), bundle || this.AtalsBundleName, (atlas) => {
      if (!atlas) console.error(`Load Fail atlasName:${atlasName} fail`);
      callback(atlas && this.frameOf(atlas, frameName));
    });
  }

  private loadAtlas(path: string, bundle: string, callback: AtlasCallback): void {
    const take = (atlas: Atlas | null) => {
      if (atlas) this.CacheData.set(path, atlas);
      callback(atlas);
    };
    LoaderManager.Instance.LoadBundleAsset(path, bundle, take, 'atlas');
  }

  private frameOf(atlas: Atlas, frameName: string, tellsMissing = true): SpriteFrame | null {
    const frame = atlas.get(frameName);
    if (!frame && tellsMissing) console.error(`NotFindSpriteFrame:${frameName}`);
    return frame;
  }

  private pathOf(atlasName: string): string {
    return `${this.AtlasResPath}/${atlasName}`;
  }
}

/** A picture that a control will show later. */
export class AtlasSpriteRes {
  constructor(
    readonly m_spriteName: string,
    readonly m_atlasName: AtlasType | string,
    readonly m_bundleName: string = '',
  ) {}

  GetSpriteFrame(): SpriteFrame | null {
    const { m_spriteName: sprite, m_atlasName: atlas } = this;
    if (typeof atlas === 'string') return AtlasManager.Instance.GetSpriteFrameByAtlasName(sprite, atlas);
    return AtlasManager.Instance.GetSpriteFrameByAtlasType(sprite, atlas);
  }

  LoadSpriteFrame(callback: FrameCallback): void {
    const { m_spriteName: sprite, m_atlasName: atlas, m_bundleName: bundle } = this;
    if (typeof atlas === 'string') AtlasManager.Instance.LoadSpriteFrameByAtlasName(sprite, atlas, bundle, callback);
    else AtlasManager.Instance.LoadSpriteFrameByAtlasType(sprite, atlas, bundle, callback);
  }
}
