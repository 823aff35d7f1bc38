import { Component, Node, Sprite } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';

/** A building or decoration that throws a shadow; the place of its node is its lower left corner. */
export interface ShadowCaster {
  UID: number;
  node: Node;
}

/** How wide a shadow is against what throws it, and how high against its own width. */
const BREADTH = 0.86;
const FLATNESS = 0.3;

/** Shadows by the ids of what throws them. */
type Shadows = Map<number, Node>;

/** The shadows under buildings, and under those decorations whose pictures have none of their own. */
export class ShadowLayer extends Component {
  private readonly ofBuildings: Shadows = new Map();
  private readonly ofDecorations: Shadows = new Map();

  CreateBuildingShadowAtPos(building: ShadowCaster): void {
    this.throwShadow(this.ofBuildings, building);
  }

  CreateDecoBuildingShadowAtPos(decoration: ShadowCaster): void {
    this.throwShadow(this.ofDecorations, decoration);
  }

  ClearBuildShadowSprites(): void {
    clearAll(this.ofBuildings);
  }

  ClearDecoBuildShadowSprites(): void {
    clearAll(this.ofDecorations);
  }

  clear(): void {
    this.ClearBuildShadowSprites();
    this.ClearDecoBuildShadowSprites();
  }

  private throwShadow(shadows: Shadows, { UID, node: caster }: ShadowCaster): void {
    if (shadows.has(UID)) return;
    const { x, y } = caster.placeIn(this.node, caster.width / 2);
    const width = caster.width * BREADTH;
    const node = new Node('shadow');
    node.setAnchor(0.5, 0);
    node.setSize(width, width * FLATNESS);
    node.setPosition(x, y);
    const sprite = node.addComponent(Sprite);
    shadows.set(UID, node);
    this.node.addChild(node);
    LoaderManager.Instance.LoadBundleAsset(
      ResUtils.GetTerritoryBuildPath('shadow_01'),
      GameBundles.loadOnPlay,
      (frame) => {
        if (!node.isValid) return;
        sprite.frame = frame;
        DynamicAtlasManager.insertFrame('mainMap1', frame, 'mainMap3');
      },
      'frame',
    );
  }
}

function clearAll(shadows: Shadows): void {
  for (const node of shadows.values()) node.destroy();
  shadows.clear();
}
