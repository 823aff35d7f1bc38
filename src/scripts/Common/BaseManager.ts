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
   * Called once, when the manager is made: the place to register listeners. `Reside` of the event hub keeps them when
   * the game returns to its start in the same page.
   */
  protected OnStart(): void {}

  /** Called by the manager's owner when the game starts, or starts again in the same page. */
  Init(_data?: unknown): void {}

  Clear(): void {}
}
