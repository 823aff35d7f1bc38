import { BaseManager } from '@game/Common/BaseManager';
import { ResUtils } from '@game/Common/ResUtils';
import { PoolManager } from '@game/Managers/PoolManager';
import { TerritoryManager } from '@game/Managers/TerritoryManager';
import { TerritoryActorType } from '@game/rules/TerritoryUtils';
import { Territory_Actor } from './entities/Territory_Actor';
import type { Territory_Idler } from './entities/Territory_Idler';
import type { Territory_Passer } from './entities/Territory_Passer';

/** The classes of the heroes who walk through the town, and of those who stand about. */
interface Townsfolk {
  [TerritoryActorType.Passer]: Territory_Passer;
  [TerritoryActorType.Idler]: Territory_Idler;
}

const PREFABS: { [type: number]: string } = {
  [TerritoryActorType.Passer]: 'TPasser',
  [TerritoryActorType.Idler]: 'TIdler',
};

/** Knows all figures on the town's map. */
export class TerritoryEntityManager extends BaseManager {
  private readonly actors = new Map<TerritoryActorType, Territory_Actor[]>([
    [TerritoryActorType.Hero, []],
    [TerritoryActorType.Enemy, []],
    [TerritoryActorType.Passer, []],
    [TerritoryActorType.Idler, []],
  ]);

  static get Instance(): TerritoryEntityManager {
    return BaseManager.single(TerritoryEntityManager);
  }

  protected override OnStart(): void {
    TerritoryManager.Instance.townsfolk = this;
  }

  /** A new figure from the pool, or null. The caller puts it on the map and calls its `Init`. */
  CreateActor<Type extends TerritoryActorType>(
    _heroID: string,
    type: Type,
  ): (Type extends keyof Townsfolk ? Townsfolk[Type] : never) | null {
    const prefab = PREFABS[type];
    if (!prefab) return null;
    const key = ResUtils.GetMapActorPath(prefab);
    const actor = PoolManager.Instance.CreateItemByKey(key)?.getComponent(Territory_Actor);
    if (!actor) return null;
    actor.ModelPath = key;
    this.actors.get(type)?.push(actor);
    return actor as never;
  }

  RemoveActor(uid: number, type: TerritoryActorType): void {
    const list = this.actors.get(type) ?? [];
    const index = list.findLastIndex((actor) => actor.UID === uid);
    if (index < 0) return;
    const [actor] = list.splice(index, 1);
    actor.Destroy();
  }

  RemoveAllActors(): void {
    this.RemoveAllActorByType(TerritoryActorType.Passer);
    this.RemoveAllActorByType(TerritoryActorType.Idler);
  }

  RemoveAllActorByType(type: TerritoryActorType): void {
    const list = this.actors.get(type);
    while (list?.length) list.pop()!.Destroy();
    console.log(`${TerritoryActorType[type]} List.Length:${list?.length ?? 0}`);
  }

  GetActorListByActorType(type: TerritoryActorType): readonly Territory_Actor[] | null {
    return this.actors.get(type) ?? null;
  }

  /** Only walking figures have to be moved on each frame. */
  OnUpdate(seconds: number): void {
    const passers = this.actors.get(TerritoryActorType.Passer)!;
    for (let index = passers.length - 1; index >= 0; index--) passers[index]?.OnUpdate(seconds);
  }
}
