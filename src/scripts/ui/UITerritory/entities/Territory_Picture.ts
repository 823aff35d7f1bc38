import { assets, type Node, type Point, type Sprite, type SpriteFrame } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import type { TiledMap_Building } from '../map/MapElements';
import { Territory_Entity } from './Territory_Entity';

export interface PictureData<Entity> {
  /** A row of the building's or decoration's table. */
  ItemID: string;
  chapterID: string;
  UID: number;
  /** The picture's place on the map. */
  tmBuilding: TiledMap_Building;
  /** Called when the size of the picture is known. */
  initModelCb?: (entity: Entity) => void;
}

/** A still picture that stands on the map. Its node lies in the picture's lower left corner. */
export abstract class Territory_Picture<
  Entity,
  Data extends PictureData<Entity> = PictureData<Entity>,
> extends Territory_Entity<Data> {
  m_model!: Sprite;

  ItemID = '';
  UID = 0;
  ItemName = '';
  ChapterID = '';
  tmBuilding!: TiledMap_Building;
  /** How far behind the picture's lower edge the middle of its ground lies: nearer figures stand in front of it. */
  readonly groundDepth: number = 16;
  protected modelScale = 1;
  /** -1 when the picture is mirrored. */
  protected modelDirection: 1 | -1 = 1;
  private initModelCb: ((entity: Entity) => void) | undefined;
  private isReady = false;
  /** The picture that was asked for last; older ones may still arrive. */
  private wanted = '';

  override Init(data: Data): void {
    super.Init(data);
    this.ItemID = data.ItemID;
    this.ChapterID = data.chapterID;
    this.UID = data.UID;
    this.tmBuilding = data.tmBuilding;
    this.initModelCb = data.initModelCb;
  }

  get Model(): Sprite {
    return this.m_model;
  }

  get ModelNode(): Node {
    return this.m_model.node;
  }

  /** What a lesson points at and lets a finger through to. */
  get ModelBox(): Node {
    return this.m_model.node;
  }

  /** Whether the picture has arrived. */
  get IsModelInited(): boolean {
    return this.isReady;
  }

  GetBuildingUID(): number {
    return this.UID;
  }

  GetBuildingModelSize(): { width: number; height: number } {
    const { width, height } = this.m_model.node;
    return { width, height };
  }

  /** The middle of the picture, from the entity's own place. */
  GetBuildingModelCenter(): Point {
    const { width, height } = this.GetBuildingModelSize();
    return { x: width / 2, y: height / 2 };
  }

  SetModelDirection(isAsDrawn: boolean): void {
    this.modelDirection = isAsDrawn ? 1 : -1;
    this.scaleModel();
  }

  /** The entity is as large as its picture, which stands in the middle of its lower edge. */
  SetModelSize({ width, height }: { width: number; height: number }): void {
    this.node.setSize(width, height);
    this.ModelNode.setPosition(width / 2, 0);
  }

  /** Shows one of the map's common pictures, and calls `initModelCb` once its size is known. */
  InitSprite(name: string): void {
    this.wanted = name;
    const path = ResUtils.GetTerritoryBuildPath(name);
    const isWanted = () => this.isValid && this.m_model.isValid && this.wanted === name;
    const take = (frame: SpriteFrame | null) => {
      if (!isWanted()) return;
      if (frame) this.m_model.frame = frame;
      // Without the picture its known size is used, so that signs and effects find their places.
      else {
        const { width, height } = assets.sizeOf(path) ?? this.ModelNode;
        this.ModelNode.setSize(width, height);
      }
      DynamicAtlasManager.insertFrame('mainMap1', frame, 'mainMap3');
      this.scaleModel();
      this.SetModelSize(this.GetBuildingModelSize());
      this.isReady = true;
      this.initModelCb?.(this as unknown as Entity);
    };
    LoaderManager.Instance.LoadBundleAsset(path, GameBundles.loadOnPlay, take, 'frame', undefined, isWanted);
  }

  private scaleModel(): void {
    this.ModelNode.setScale(this.modelScale * this.modelDirection, this.modelScale);
  }
}
