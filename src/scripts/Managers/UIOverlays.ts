import {
  backOut,
  type Component,
  call,
  destroySelf,
  fadeOut,
  moveBy,
  type Node,
  type Point,
  type Prefab,
  run,
  scaleTo,
  sequence,
  wait,
} from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import type { UITips } from '@game/ui/common/UITips';
import type { Title, UITitle } from '@game/ui/common/UITitle';

/** The part of a skill tooltip's data that matters here: its side. The rest is between the caller and the tooltip. */
export interface SkillTipsData {
  /** Stands to the right of the icon instead of to the left. */
  Flip?: boolean;
}

export interface TaskFinishedData {
  TaskID: number | string;
}

const TITLE = 'Prefabs/UI_Items/UITitle';

/** Turns a point of the space in which `anchor` is placed into one of `root`'s space. */
function placeIn(root: Node, anchor: Node, { x, y }: Point): Point {
  return anchor.parent?.placeIn(root, x, y) ?? root.fromWorld(x, y);
}

/** An overlay that is made once and then shown again and again. Its component takes what it shows by `Init`. */
class KeptOverlay<Data> {
  private made: (Component & { Init(data: Data): void }) | undefined;
  private isWanted = false;

  constructor(private readonly path: string) {}

  show(root: Node, place: Point, data: Data): void {
    this.isWanted = true;
    const take = (prefab: { make(): Component } | null) => {
      // When the finger has let go of the icon before the tooltip had loaded, it isn't wanted any more.
      if (!prefab || !root.isValid || !this.isWanted) return;
      if (!this.made?.isValid) {
        this.made = prefab.make() as NonNullable<typeof this.made>;
        root.addChild(this.made.node);
      }
      this.made.node.setPosition(place.x, place.y);
      this.made.node.active = true;
      this.made.Init(data);
    };
    LoaderManager.Instance.LoadBundleAsset(this.path, GameBundles.basic, take, 'prefab');
  }

  /** Loads an overlay ahead that has to be there even when the connection is gone. */
  fetch(): void {
    LoaderManager.Instance.PreloadBundleAsset(this.path, GameBundles.basic, undefined, 'prefab');
  }

  get isShown(): boolean {
    return this.isWanted;
  }

  hide(): void {
    this.isWanted = false;
    if (this.made?.isValid) this.made.node.active = false;
  }
}

/** Everything small that appears in front of the windows without being one. */
export class UIOverlays {
  readonly skillTips = new KeptOverlay<SkillTipsData>('Prefabs/UI_Items/Skill/UISkillTips');
  readonly waiting = new KeptOverlay<Point>('Prefabs/UI_Items/UIWaiting');
  readonly taskFinished = new KeptOverlay<TaskFinishedData>('Prefabs/UI_Items/UITaskFinishedTips');
  /** The line that can be read now. */
  private tips: Node | undefined;

  constructor(
    private readonly tipsRoot: Node,
    private readonly riseTipsRoot: Node,
  ) {}

  /** One line in the middle of the screen; a new one takes the old one's place. */
  showTips(text: string, holdSeconds: number): void {
    const root = this.tipsRoot;
    this.load('Prefabs/UI_Items/UITips', root, (tips) => {
      if (this.tips?.isValid) this.tips.destroy();
      this.tips = tips.node;
      tips.Init(text);
      tips.node.scale = 0.2;
      run(tips.node, sequence(scaleTo(0.3, 1, backOut), wait(holdSeconds), fadeOut(0.3), destroySelf()));
    });
  }

  /** Letters that rise from a place and fade; several may rise at once. */
  showRiseTips(
    anchor: Node,
    text: string,
    fontSize?: number,
    color?: string,
    position: Point = anchor.position,
    onDone?: () => void,
  ): void {
    const root = this.riseTipsRoot;
    // Asked now: the anchor may be gone when the letters arrive.
    const { x, y } = placeIn(root, anchor, position);
    this.load('Prefabs/UI_Items/UIRiseTips', root, (tips) => {
      tips.node.setPosition(x, y);
      tips.Init(text, fontSize, color);
      run(
        tips.node,
        sequence(
          moveBy(0.5, 0, 40),
          fadeOut(0.2),
          call(() => {
            tips.node.destroy();
            onDone?.();
          }),
        ),
      );
    });
  }

  /** A skill's description above its icon, to one side. */
  showSkillTips(anchor: Node, data: SkillTipsData, position?: Point): void {
    const root = this.tipsRoot;
    const top = placeIn(root, anchor, { x: anchor.x, y: anchor.y + anchor.height / 2 });
    this.skillTips.show(root, position ?? { x: top.x + (data.Flip ? 90 : -100), y: top.y }, data);
  }

  showTitle(title: Title, onDone?: () => void): void {
    const root = this.tipsRoot;
    const take = (prefab: Prefab | null) => {
      if (!prefab || !root.isValid) {
        onDone?.();
        return;
      }
      const overlay = prefab.make() as UITitle;
      root.addChild(overlay.node);
      overlay.Init(title, onDone);
    };
    LoaderManager.Instance.LoadBundleAsset(TITLE, GameBundles.basic, take, 'prefab');
  }

  /** Loads the title ahead: over a town that the player has begun to touch it would take his taps. */
  fetchTitle(): void {
    LoaderManager.Instance.PreloadBundleAsset(TITLE, GameBundles.basic, undefined, 'prefab');
  }

  showTaskFinished(data: TaskFinishedData): void {
    this.taskFinished.show(this.tipsRoot, { x: 0, y: 0 }, data);
  }

  private load(path: string, root: Node, show: (tips: UITips) => void): void {
    const take = (prefab: Prefab | null) => {
      if (!prefab || !root.isValid) return;
      const tips = prefab.make() as UITips;
      root.addChild(tips.node);
      show(tips);
    };
    LoaderManager.Instance.LoadBundleAsset(path, GameBundles.basic, take, 'prefab');
  }
}
