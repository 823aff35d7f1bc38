import { Node, Puppet, type PuppetSeats } from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import { PoolManager } from '@game/Managers/PoolManager';

/** A node that borrows one effect from a pool and gives it back when it goes. */
export class UIEffect extends Node {
  private m_resPath = '';
  private m_effect: Node | null = null;
  private m_timeScale = 1;

  /** The puppet of the effect, or null when there is no effect. */
  get Spine(): Puppet | null {
    return this.m_effect?.getComponentInChildren(Puppet) ?? null;
  }

  get Effect(): Node | null {
    return this.m_effect;
  }

  /** Takes an effect from a pool, by its key. Without one this node is removed at once. */
  Init(key: string): void {
    this.m_resPath = key;
    const effect = PoolManager.Instance.CreateItemByKey(key);
    if (!effect) {
      console.error(`effect is null, path:${key}`);
      this.RemoveSelf();
      return;
    }
    effect.active = true;
    effect.setPosition(0, 0);
    effect.angle = 0;
    effect.scale = 1;
    this.m_effect = this.addChild(effect);
    this.SetTimeScale(this.m_timeScale);
  }

  /** Takes an effect from a pool and gives it another figure, by its path. `onEvent` gets the animation's events. */
  InitByBundle(
    key: string,
    figurePath: string,
    animation: string,
    loops: boolean,
    onEvent?: (event: string) => void,
  ): void {
    this.Init(key);
    const { Spine } = this;
    if (!Spine) return;
    LoaderManager.Instance.LoadBundleSkeletonData(figurePath, GameBundles.loadOnPlay, (figure) => {
      // The effect may have returned to the pool meanwhile, and be in use elsewhere.
      if (!figure || this.Spine !== Spine) return;
      Spine.figure = figure;
      Spine.skin = 'default';
      Spine.onEvent = onEvent;
      this.PlayAnimation(animation, loops);
    });
  }

  PlayAnimation(animation: string, loops: boolean, seats?: PuppetSeats): void {
    const { Spine } = this;
    if (!Spine || !animation) return;
    Spine.reset();
    Spine.play(animation, loops, seats);
  }

  /** Plays the animation again from its beginning. */
  PlayCurrentAnimation(): void {
    this.Spine?.replay();
  }

  /** Replaces the listener for the end of the animation, which a loop reaches again and again. */
  SetCompleteCb(callback?: () => void): void {
    const { Spine } = this;
    if (Spine) Spine.onFinished = callback;
  }

  RemoveSelfOnComplete(callback?: () => void): void {
    this.SetCompleteCb(() => {
      this.SetCompleteCb();
      callback?.();
      this.RemoveSelf();
    });
  }

  RemoveSelf(): void {
    const effect = this.m_effect;
    if (effect) {
      this.SetCompleteCb();
      if (this.Spine) this.Spine.onEvent = undefined;
      this.SetTimeScale(1);
      this.m_effect = null;
      PoolManager.Instance.RemoveItemByKey(this.m_resPath, effect);
    }
    this.destroy();
  }

  SetTimeScale(scale: number): void {
    this.m_timeScale = scale;
    const { Spine } = this;
    if (Spine) Spine.timeScale = scale;
  }

  GetTimeScale(): number {
    return this.m_timeScale;
  }
}
