import { EventDispacher } from '@game/Common/EventDispacher';

/**
 * The base of the game's managers. There is one of each, made when it is first asked for:
 *
 *     static get Instance(): ShopManager {
 *       return BaseManager.single(ShopManager);
 *     }
 */
export abstract class BaseManager {
  private static readonly managers = new Map<new () => BaseManager, BaseManager>();

  /** The only manager of that class. */
  static single<T extends BaseManager>(manager: new () => T): T {
    let single = BaseManager.managers.get(manager) as T | undefined;
    if (!single) {
      single = new manager();
      BaseManager.managers.set(manager, single);
      single.OnStart();
    }
    return single;
  }

  /** Lets every manager be made anew: each test starts with its own. */
  static forgetAll(): void {
    BaseManager.managers.clear();
    EventDispacher.Instance.Evict();
  }

  /**
   * Runs once, before anything else is asked of the manager: the place to register listeners, by `Reside` of the event
   * hub, so that they still hear after the game has begun anew in the same page.
   */
  protected OnStart(): void {}

  /** For the manager's owner, when a round of the game begins. */
  Init(_data?: unknown): void {}

  Clear(): void {}
}
