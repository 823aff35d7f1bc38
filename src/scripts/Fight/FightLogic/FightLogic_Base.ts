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

/** Seconds that the player has to see that it begins, and that it is over. */
const READY = 0.2;
const BEFORE_RESULT = 1;
/** He reads how it ended before anybody offers him something. */
const BEFORE_HELP = 2;

/** What comes after a fight: it is called when the player has seen the end. */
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
  /** Whether the first defeat of a run ends with a hand held out. */
  protected readonly offersHelp: boolean = true;
  private startedAt = 0;
  private state: FightState = 'Init';
  private enemies: JoinActorData[] = [];

  constructor(
    protected readonly battle: BattleManager,
    protected readonly data: Data,
  ) {}

  /** Who stands in the way. */
  protected abstract InitMonsterConfig(): JoinActorData[];
  /** It is won: gives the player everything and answers with how that is shown. */
  protected abstract OnSetLevelWin(): ShowResult;
  protected abstract OnSetLevelFail(): ShowResult;

  /** Whether a hero may take a place in the line-up. */
  MayFight(_heroID: string): boolean {
    return true;
  }

  /** The player has pressed the button. */
  protected OnStartFight(): void {}
  /** Somebody has left the field; also when the fight is decided already. */
  protected HeroRemove(_hero: Actor): void {}
  protected MonsterRemove(_monster: Actor): void {}
  /** The health with which somebody begins who was hurt before; nothing for all of it. */
  protected CarriedHp(_actor: Actor): number | undefined {
    return undefined;
  }
  /** The fight is left, whoever won it. */
  Clear(): void {}

  // The course of a fight

  GetFSMState(): FightState {
    return this.state;
  }
  get IsPlaying(): boolean {
    return this.state === 'Playing';
  }
  /** The player has started it, and nobody has won yet. */
  get IsOn(): boolean {
    return this.state === 'Ready' || this.IsPlaying;
  }
  get IsGameOver(): boolean {
    return this.state === 'Win' || this.state === 'Fail';
  }
  /** Whether the button that starts the fight has something to start. */
  get CanStart(): boolean {
    return this.state === 'Init' && this.battle.actors.GetActorListByActorType(ActorType.Hero).length > 0;
  }

  get HeroDataList(): JoinActorData[] {
    return EmbattleManager.Instance.GetHerosInFight();
  }
  get EnemyDataList(): readonly JoinActorData[] {
    return this.enemies;
  }

  /** Both sides take their places. False when there is nobody to fight. */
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

  /** Puts the guards on the field, or the next ones. The line-up is open until the player starts. */
  protected PlaceEnemies(): boolean {
    this.state = 'Init';
    // Whom the tables don't know stays away.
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

  /** Whoever loses his last fighter first has lost. */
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

  // How it ended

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
