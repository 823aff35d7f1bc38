import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { ActorUtils } from '@game/GameData/ActorUtils';
import {
  ActorType,
  Camp,
  type FightReport,
  type FightResultActorData,
  type FightState,
  type JoinActorData,
} from '@game/rules/FightUtils';
import type { Actor } from '../Actor/Actor';
import type { BattleManager } from '../BattleManager';

/** Seconds before the fight begins, so that the player can see it, and before its result is shown. */
const READY = 0.2;
const BEFORE_RESULT = 1;
/** Seconds before help is offered, so that the player can read the result first. */
const BEFORE_HELP = 2;

/** Shows the result of a fight, once the player has seen its end. */
export type ShowResult = () => void;

/**
 * The rules that all fights share. Each kind says who stands in the way, and what is won or lost:
 *
 *     class FightLogic_Hubiao extends FightLogic_Base<{ levelID: number }> {
 *       protected InitMonsterConfig() { return seatedIn(row); }
 *       protected OnSetLevelWin() { …everything is given here; return () => …the window }
 *       protected OnSetLevelFail() { return () => … }
 *     }
 */
export abstract class FightLogic_Base<Data = unknown> {
  /** Whether help is offered after the first defeat of a run. */
  protected readonly offersHelp: boolean = true;
  private startedAt = 0;
  private state: FightState = 'Init';
  private enemies: JoinActorData[] = [];

  constructor(
    protected readonly battle: BattleManager,
    /** What the fight is about. */
    readonly data: Data,
  ) {}

  /** The opponents. */
  protected abstract InitMonsterConfig(): JoinActorData[];
  /** Called when the fight is won: gives the player everything and returns how that is shown. */
  protected abstract OnSetLevelWin(): ShowResult;
  protected abstract OnSetLevelFail(): ShowResult;

  /** Whether a hero may take a place in the line-up. */
  MayFight(_heroID: string): boolean {
    return true;
  }

  /** Called when the player has pressed the start button. */
  protected OnStartFight(): void {}
  /** Called when a fighter has left the field, even after the fight was decided. */
  protected HeroRemove(_hero: Actor): void {}
  protected MonsterRemove(_monster: Actor): void {}
  /** The health of a fighter who was hurt in an earlier stage; undefined for full health. */
  protected CarriedHp(_actor: Actor): number | undefined {
    return undefined;
  }
  /** Called when the fight is left, won or lost. */
  Clear(): void {}

  // The course of a fight

  GetFSMState(): FightState {
    return this.state;
  }
  get IsPlaying(): boolean {
    return this.state === 'Playing';
  }
  /** Whether the fight has started and is not yet decided. */
  get IsOn(): boolean {
    return this.state === 'Ready' || this.IsPlaying;
  }
  get IsGameOver(): boolean {
    return this.state === 'Win' || this.state === 'Fail';
  }
  /** Whether the start button can be pressed. */
  get CanStart(): boolean {
    return this.state === 'Init' && this.battle.actors.GetActorListByActorType(ActorType.Hero).length > 0;
  }

  get HeroDataList(): JoinActorData[] {
    return EmbattleManager.Instance.GetHerosInFight();
  }
  get EnemyDataList(): readonly JoinActorData[] {
    return this.enemies;
  }

  /** Places both sides. False when there are no opponents. */
  EnterFight(): boolean {
    EmbattleManager.Instance.Init();
    if (!this.PlaceEnemies()) return false;
    const heroDataList = this.HeroDataList;
    for (const hero of heroDataList) this.PlaceHero(hero);
    EventDispacher.Instance.Dispach(GEvent.InitFightHeros, { heroDataList });
    return true;
  }

  PlaceHero(entry: JoinActorData): void {
    this.place(entry, ActorType.Hero);
  }

  /** Places the opponents, or those of the next stage. The line-up can be changed until the player starts. */
  protected PlaceEnemies(): boolean {
    this.state = 'Init';
    // Opponents that the tables don't have are left out.
    this.enemies = this.InitMonsterConfig().filter((enemy) => this.place(enemy, ActorType.Enemy));
    if (!this.enemies.length) {
      console.error(`nobody to fight: ${this.constructor.name}`, this.data);
      return false;
    }
    EventDispacher.Instance.Dispach(GEvent.InitFightEnemies, { enemyDataList: this.enemies });
    return true;
  }

  private place(entry: JoinActorData, type: ActorType.Hero | ActorType.Enemy): boolean {
    return this.battle.actors.CreateActor(entry, type, (actor) => this.CarriedHp(actor)) !== null;
  }

  StartFight(): void {
    if (!this.CanStart) return;
    this.state = 'Ready';
    this.startedAt = clock.now();
    this.battle.FightTime = 0;
    this.OnStartFight();
    this.battle.stage?.begins();
    this.battle.moments.after(READY, () => {
      this.state = 'Playing';
      for (const actor of this.battle.actors.all) actor.AI.StartBattle();
    });
  }

  OnUpdate(seconds: number): void {
    const { buffs, skills, actors } = this.battle;
    for (const part of [buffs, skills, actors]) if (this.IsPlaying) part.OnUpdate(seconds);
  }

  /** The first side without fighters has lost. */
  OnActorFell(actor: Actor): void {
    const isHero = actor.Camp === Camp.Hero;
    if (isHero) this.HeroRemove(actor);
    else this.MonsterRemove(actor);
    if (!this.IsPlaying || this.battle.actors.GetActorListByActorType(actor.ActorType).length) return;
    this.state = isHero ? 'Fail' : 'Win';
    this.battle.ClearField();
    if (isHero) this.SetLevelFail();
    else this.SetLevelWin();
  }

  protected SetLevelWin(): void {
    const { FightMode } = this.battle;
    const show = this.OnSetLevelWin();
    EventDispacher.Instance.Dispach(GEvent.EndFight);
    EventDispacher.Instance.Dispach(GEvent.FinishFight, { fightMode: FightMode });
    console.log('战斗胜利！！');
    this.battle.moments.after(BEFORE_RESULT, show);
  }

  protected SetLevelFail(): void {
    const show = this.OnSetLevelFail();
    EventDispacher.Instance.Dispach(GEvent.EndFight);
    console.log('战斗失败！！');
    this.battle.moments.after(BEFORE_RESULT, () => {
      show();
      if (this.offersHelp) this.battle.moments.after(BEFORE_HELP, () => this.battle.windows?.offerHelp());
    });
  }

  // Results

  GetFightResultHeroDataList(): FightResultActorData[] {
    return this.HeroDataList.map((entry) => resultOf(entry, this.battle.actors.FindHeroByPID(entry.PID)));
  }
  GetFightResultEnemyDataList(): FightResultActorData[] {
    return this.enemies.map((entry) => resultOf(entry, this.battle.actors.FindEnemyByPID(entry.PID)));
  }

  protected GetReport(result: FightReport['result']): FightReport {
    const [heroes, enemies] = [this.GetFightResultHeroDataList(), this.GetFightResultEnemyDataList()];
    const { CalculateHeroFightPower, CalculateEnemyFightPower } = ActorUtils;
    return {
      playerScore: sum(heroes, ({ joinActorData: hero }) => CalculateHeroFightPower(hero.ItemLevel, hero.ItemStar)),
      monsterScore: sum(enemies, ({ joinActorData: foe }) => CalculateEnemyFightPower(foe.ItemLevel, foe.ItemStar)),
      result,
      playerHP: sum(heroes, ({ Hp }) => Hp),
      monsterHP: sum(enemies, ({ Hp }) => Hp),
      time: clock.now() - this.startedAt,
    };
  }
}

const sum = (fighters: FightResultActorData[], worth: (fighter: FightResultActorData) => number): number =>
  fighters.reduce((total, fighter) => total + worth(fighter), 0);

const resultOf = (joinActorData: JoinActorData, actor: Actor | null): FightResultActorData => ({
  joinActorData,
  Hp: actor?.Hp ?? 0,
  MaxHp: actor?.MaxHp ?? 0,
});
