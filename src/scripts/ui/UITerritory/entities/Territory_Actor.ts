import { call, type FrameAnimation, fadeIn, fadeOut, type Point, run, sequence } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import { WindowID } from '@game/Common/UIEnums';
import { PoolManager } from '@game/Managers/PoolManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryActorType } from '@game/rules/TerritoryUtils';
import type { RoadNode } from '../map/MapRoadUtils';
import type { UITerritory } from '../UITerritory';
import { Territory_Entity } from './Territory_Entity';

export interface ActorData {
  /** The hero whose figure it has. */
  ItemID: string;
  ActorType: TerritoryActorType;
  UID: number;
}

/** Values of a cell in the road grid: how much of a figure on it is hidden. */
const HALF_HIDDEN = 2;
const HIDDEN = 3;
const SHINING_THROUGH = 102;
const FADE_TIME = 1;

/** A figure on the town's map. It comes from a pool and goes back there. */
export class Territory_Actor<Data extends ActorData = ActorData> extends Territory_Entity<Data> {
  m_spriteAnim!: FrameAnimation;

  ItemID = '';
  UID = 0;
  ActorType = TerritoryActorType.None;
  /** The pool that the figure's node belongs to. */
  ModelPath = '';

  protected uiTerritory: UITerritory | null = null;
  private cell: RoadNode | null = null;
  private isFading = false;

  override Init(data: Data): void {
    super.Init(data);
    this.ItemID = data.ItemID;
    this.ActorType = data.ActorType;
    this.UID = data.UID;
    this.cell = null;
    this.uiTerritory = UIManager.Instance.FindWindow(WindowID.UITerritory);
  }

  /** Where the figure stands on the map. */
  get placeOnMap(): Point | null {
    const map = this.uiTerritory?.TerritoryMap?.SceneMap.node;
    return map ? this.node.placeIn(map) : null;
  }

  /** Shows the pictures of an atlas one after the other. */
  InitSpFramesAnim(atlasPath: string, clip: string, loops = true): void {
    const animation = this.m_spriteAnim;
    const { UID } = this;
    LoaderManager.Instance.LoadBundleAsset(
      atlasPath,
      GameBundles.loadOnPlay,
      (atlas) => {
        // The node may show another hero by now.
        if (!atlas || !this.isValid || this.UID !== UID) return;
        const frames = [...atlas.frames.values()];
        for (const frame of frames) DynamicAtlasManager.insertFrame('mainMap1', frame, 'mainMap3');
        animation.addClip(clip, frames, 20, loops);
        animation.play(clip);
      },
      'atlas',
    );
  }

  /** A figure behind a tree shines through its leaves. */
  setPlayerStateByNode(place = this.placeOnMap): void {
    if (!place || this.isFading) return;
    const cell = this.uiTerritory?.TerritoryMap.SceneMap.getMapNodeByPixel(place.x, place.y) ?? null;
    if (cell === this.cell) return;
    this.cell = cell;
    if (cell) this.node.opacity = cell.value === HALF_HIDDEN ? SHINING_THROUGH : cell.value === HIDDEN ? 0 : 255;
  }

  ShowUpAnimated(onDone?: () => void): void {
    this.node.opacity = 0;
    this.isFading = true;
    const finish = () => {
      this.isFading = false;
      this.setPlayerStateByNode();
      onDone?.();
    };
    run(this.node, sequence(fadeIn(FADE_TIME), call(finish)));
  }

  DisappearAnimated(onDone?: () => void): void {
    this.isFading = true;
    run(
      this.node,
      sequence(
        fadeOut(FADE_TIME),
        call(() => onDone?.()),
      ),
    );
  }

  /** Tells the town that the figure is gone; the town takes it off the map. */
  RemoveSelf(): void {
    const { ItemID, UID: ActorUID, ActorType, node } = this;
    EventDispacher.Instance.Dispach(GEvent.ActorLeaveTerritory, {
      ActorPos: node.position,
      ActorUID,
      ItemID,
      ActorType,
    });
  }

  override Destroy(): void {
    super.Destroy();
    this.Clear();
    PoolManager.Instance.RemoveItemByKey(this.ModelPath, this.node);
  }

  override Clear(): void {
    super.Clear();
    this.m_spriteAnim.stop();
    this.uiTerritory = null;
    this.isFading = false;
    // Pictures that are still loading are no longer wanted.
    this.UID = 0;
    this.node.scaleX = Math.abs(this.node.scaleX);
    this.node.stopActions();
  }
}
