import { Component, Node, Sprite } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import { LoaderManager } from '@game/Managers/LoaderManager';

/** Whatever throws a shadow; its node lies in its lower left corner. */
export interface ShadowCaster {
  UID: number;
  node: Node;
}

/** How wide a shadow is against what throws it, and how high against its own width. */
const BREADTH = 0.86;
const FLATNESS = 0.3;

/** The shadows under the buildings, by the ids of what throws them. Decorations bring their own. */
export class ShadowLayer extends Component {
  private readonly shadows = new Map<number, Node>();

  CreateBuildingShadowAtPos({ UID, node: caster }: ShadowCaster): void {
    if (this.shadows.has(UID)) return;
    const { x, y } = caster.placeIn(this.node, caster.width / 2);
    const width = caster.width * BREADTH;
    const node = new Node('shadow');
    node.setAnchor(0.5, 0);
    node.setSize(width, width * FLATNESS);
    node.setPosition(x, y);
    const sprite = node.addComponent(Sprite);
    this.shadows.set(UID, node);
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

  ClearBuildShadowSprites(): void {
    for (const node of this.shadows.values()) node.destroy();
    this.shadows.clear();
  }

  clear(): void {
    this.ClearBuildShadowSprites();
  }
}
