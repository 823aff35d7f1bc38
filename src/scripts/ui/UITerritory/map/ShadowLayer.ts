import { Component, Node, Sprite } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import { LoaderManager } from '@game/Managers/LoaderManager';

/** Whatever throws a shadow. */
export interface ShadowCaster {
  UID: number;
  node: Node;
}

/** The shadows under buildings and decorations, by the ids of what throws them. */
export class ShadowLayer extends Component {
  private readonly buildings = new Map<number, Node>();
  private readonly decorations = new Map<number, Node>();

  CreateBuildingShadowAtPos(building: ShadowCaster): void {
    this.addShadow(this.buildings, building);
  }

  CreateDecoBuildingShadowAtPos(decoration: ShadowCaster): void {
    this.addShadow(this.decorations, decoration);
  }

  ClearBuildShadowSprites(): void {
    removeAll(this.buildings);
  }

  ClearDecoBuildShadowSprites(): void {
    removeAll(this.decorations);
  }

  clear(): void {
    this.ClearBuildShadowSprites();
    this.ClearDecoBuildShadowSprites();
  }

  private addShadow(shadows: Map<number, Node>, { UID, node: caster }: ShadowCaster): void {
    if (shadows.has(UID)) return;
    const foot = caster.toWorld();
    const { x, y } = this.node.fromWorld(foot.x, foot.y);
    const node = new Node('shadow');
    node.setAnchor(0, 0);
    node.setPosition(x + 40, y - 12);
    const sprite = node.addComponent(Sprite);
    shadows.set(UID, node);
    this.node.addChild(node);
    const path = ResUtils.GetTerritoryBuildPath('shadow_01');
    LoaderManager.Instance.LoadBundleAsset(
      path,
      GameBundles.loadOnPlay,
      (frame) => {
        if (!frame || !node.isValid) return;
        sprite.frame = frame;
        DynamicAtlasManager.insertFrame('mainMap1', frame, 'mainMap3');
      },
      'frame',
    );
  }
}

function removeAll(shadows: Map<number, Node>): void {
  for (const node of shadows.values()) node.destroy();
  shadows.clear();
}
