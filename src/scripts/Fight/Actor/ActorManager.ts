import { AttackTargetType } from '@content/kinds/fights';
import { BaseManager } from '@game/Common/BaseManager';
import { MathUtils } from '@game/Common/MathUtils';
import { ActorType, Camp, type JoinActorData } from '@game/rules/FightUtils';
import type { BattleManager } from '../BattleManager';
import type { Actor } from './Actor';
import { createEnemy, createHero } from './createActor';

/** The health of a fighter who was hurt in an earlier stage. */
export type CarriedHp = (actor: Actor) => number | undefined;

const NEIGHBOURS = [-1, 1];

/** Keeps the fighters on the field, and finds targets among them. */
export class ActorManager extends BaseManager {
  /** The fight of these fighters. */
  battle!: BattleManager;
  private heroes: Actor[] = [];
  private enemies: Actor[] = [];

  static get Instance(): ActorManager {
    return BaseManager.single(ActorManager);
  }

  // Coming and going

  /** Places a fighter on the field. Null when the tables have no such fighter. */
  CreateActor(entry: JoinActorData, type: ActorType.Hero | ActorType.Enemy, carriedHp?: CarriedHp): Actor | null {
    const battle = this.battle;
    const actor = (type === ActorType.Hero ? createHero : createEnemy)(battle, entry);
    if (!actor) return null;
    actor.Hp = carriedHp?.(actor) || actor.MaxHp;
    this.GetActorListByActorType(type).push(actor);
    battle.stage?.enters(actor);
    return actor;
  }

  /** Removes a fighter from the lists. */
  RemoveActor(actor: Actor): boolean {
    const list = this.GetActorListByActorType(actor.ActorType);
    const index = list.indexOf(actor);
    if (index >= 0) list.splice(index, 1);
    return index >= 0;
  }

  /** Removes a hero from the line-up. */
  TakeOut(pid: number): void {
    const hero = this.FindHeroByPID(pid);
    if (hero) this.leave(hero);
  }

  /** Two heroes change places, or one moves to a free one. */
  Swap(onePID: number, otherPID: number): void {
    const [one, other] = [this.FindHeroByPID(onePID), this.FindHeroByPID(otherPID)];
    if (one) this.move(one, otherPID);
    if (other) this.move(other, onePID);
  }

  override Clear(): void {
    for (const actor of this.all) this.leave(actor);
  }

  private move(actor: Actor, pid: number): void {
    actor.PID = pid;
    this.battle.stage?.moves(actor);
  }

  private leave(actor: Actor): void {
    this.RemoveActor(actor);
    this.battle.stage?.leaves(actor);
  }

  OnUpdate(seconds: number): void {
    for (const actor of this.all) if (!actor.IsDie) actor.AI.OnUpdate(seconds);
  }

  // Finding fighters

  get all(): Actor[] {
    return [...this.heroes, ...this.enemies];
  }

  GetActorListByActorType(type: ActorType): Actor[] {
    return type === ActorType.Hero ? this.heroes : this.enemies;
  }

  FindActorByUID(uid: number): Actor | null {
    return this.all.find(({ UID }) => UID === uid) ?? null;
  }
  FindHeroByUID(uid: number): Actor | null {
    return this.heroes.find(({ UID }) => UID === uid) ?? null;
  }
  FindEnemyByUID(uid: number): Actor | null {
    return this.enemies.find(({ UID }) => UID === uid) ?? null;
  }
  FindHeroByPID(pid: number): Actor | null {
    return this.heroes.find(({ PID }) => PID === pid) ?? null;
  }
  FindEnemyByPID(pid: number): Actor | null {
    return this.enemies.find(({ PID }) => PID === pid) ?? null;
  }

  GetFriendsListByCamp(camp: Camp): Actor[] {
    return (camp === Camp.Hero ? this.heroes : this.enemies).filter((actor) => !actor.IsDie);
  }
  GetEnemyListByCamp(camp: Camp): Actor[] {
    return this.GetFriendsListByCamp(camp === Camp.Hero ? Camp.Monster : Camp.Hero);
  }

  // Finding targets. A fallen fighter is never one, even while his last art is announced.

  /** The enemy whose place is nearest in number; of two, the one who was placed first. */
  GetNearestEnemyByCamp(camp: Camp, pid: number): Actor | null {
    return least(this.GetEnemyListByCamp(camp), (enemy) => Math.abs(enemy.PID - pid));
  }

  GetAdjacentFriends(actor: Actor): Actor[] {
    const friends = this.GetFriendsListByCamp(actor.Camp);
    return NEIGHBOURS.flatMap((step) => friends.find(({ PID }) => PID === actor.PID + step) ?? []);
  }

  GetTargetsByAttackTargetType(sender: Actor, kind: AttackTargetType, count = 1): Actor[] {
    const friends = this.GetFriendsListByCamp(sender.Camp);
    const enemies = this.GetEnemyListByCamp(sender.Camp);
    const { AttackTarget } = sender;
    const target = AttackTarget && !AttackTarget.IsDie ? [AttackTarget] : [];
    const self = sender.IsDie ? [] : [sender];
    const one = (actor: Actor | null) => (actor ? [actor] : []);
    switch (kind) {
      case AttackTargetType.Target:
      // The skill itself finds who is near when it lands.
      case AttackTargetType.TagretPointRange:
        return target;
      case AttackTargetType.Enemy_Adjacency:
        return target.flatMap((actor) => [actor, ...this.GetAdjacentFriends(actor)]);
      case AttackTargetType.Enemy_HP_MAX:
        return one(least(enemies, ({ Hp }) => -Hp));
      case AttackTargetType.Enemy_HP_MIN:
        return one(least(enemies, ({ Hp }) => Hp));
      case AttackTargetType.Enemey_FightPower_MIN:
        return one(least(enemies, ({ FightPower }) => FightPower));
      case AttackTargetType.Enemey_FightPower_MAX:
        return one(least(enemies, ({ FightPower }) => -FightPower));
      case AttackTargetType.AllEneneis:
        return enemies;
      case AttackTargetType.Self:
        return self;
      case AttackTargetType.Friend_Adjacency:
        return [...self, ...this.GetAdjacentFriends(sender)];
      case AttackTargetType.Friend_HP_MIN:
        return one(least(friends, ({ Hp }) => Hp));
      case AttackTargetType.Friend_HP_MAX:
        return one(least(friends, ({ Hp }) => -Hp));
      case AttackTargetType.Friend_FightPower_MIN:
        return one(least(friends, ({ FightPower }) => FightPower));
      case AttackTargetType.Friend_FightPower_MAX:
        return one(least(friends, ({ FightPower }) => -FightPower));
      case AttackTargetType.AllFriends:
        return friends;
      case AttackTargetType.RandomFriend:
        return MathUtils.getRandomArrayElements(friends, count);
      case AttackTargetType.RandomEnemy:
        return MathUtils.getRandomArrayElements(enemies, count);
      default:
        return [];
    }
  }
}

/** The actor with the lowest value; of equals, the first. */
function least(actors: readonly Actor[], measure: (actor: Actor) => number): Actor | null {
  let chosen: Actor | null = null;
  for (const actor of actors) if (!chosen || measure(actor) < measure(chosen)) chosen = actor;
  return chosen;
}
