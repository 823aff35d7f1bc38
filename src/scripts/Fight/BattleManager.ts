import { Pace, Timers } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { FightMode, fightOfNow } from '../rules/FightMode';
import type { Actor } from './Actor/Actor';
import { ActorManager } from './Actor/ActorManager';
import { BuffManager } from './Buff/BuffManager';
import { FightLogic_Arena } from './FightLogic/FightLogic_Arena';
import type { FightLogic_Base } from './FightLogic/FightLogic_Base';
import { FightLogic_Challenge } from './FightLogic/FightLogic_Challenge';
import { FightLogic_Duplicate } from './FightLogic/FightLogic_Duplicate';
import { FightLogic_Hubiao } from './FightLogic/FightLogic_Hubiao';
import { FightLogic_Occupy } from './FightLogic/FightLogic_Occupy';
import type { FightStage } from './FightStage';
import type { FightWindows } from './FightWindows';
import type { BaseSkill } from './Skill/BaseSkill';
import { SkillManager } from './Skill/SkillManager';

/** Fights go on in steps of this many seconds, however fast the player lets them run and the page draws. */
const STEP = 0.02;
/** Seconds. A longer frame was a stall that the fight does not make up for, unless all frames are so long. */
const LONGEST_FRAME = 0.1;

/** Two sides could heal each other for ever: from `after` seconds on damage doubles every `doubles` seconds. */
const TIRED = { after: 120, doubles: 30 };

/** The rules of each kind of fight. */
const RULES: { readonly [mode in FightMode]?: new (battle: BattleManager, data: never) => FightLogic_Base } = {
  [FightMode.Occupy]: FightLogic_Occupy,
  [FightMode.Hubiao]: FightLogic_Hubiao,
  [FightMode.Arena]: FightLogic_Arena,
  [FightMode.WulinDuplicate]: FightLogic_Duplicate,
  [FightMode.Challenge]: FightLogic_Challenge,
} satisfies Record<Exclude<FightMode, FightMode.None | FightMode.Level>, unknown>;

/**
 * Runs the present fight, if there is one, and its time.
 *
 * A fight needs neither a page nor pictures. `stage` shows it and `windows` lead through it; without both the same
 * fight runs as fast as the device can calculate it.
 */
export class BattleManager extends BaseManager {
  get FightMode(): FightMode {
    return fightOfNow.mode;
  }
  set FightMode(mode: FightMode) {
    fightOfNow.mode = mode;
  }
  IsHeroAIEnabled = true;
  IsEnemyAIEnabled = true;

  windows: FightWindows | null = null;

  /** Seconds of fighting since the start, at normal speed. */
  FightTime = 0;
  /** The factor for all damage, which rises in long fights. */
  get Weariness(): number {
    return 2 ** (Math.max(0, this.FightTime - TIRED.after) / TIRED.doubles);
  }

  /** The pace of everything that moves on the field. */
  readonly pace = new Pace();
  /** Timers for the fighters. They stand still before and after the fight, and while a great art is announced. */
  readonly timers = new Timers();
  /** Timers for what the player sees or reads: the same at every speed, but stopped while the game is paused. */
  readonly moments = new Timers();

  private rules: FightLogic_Base | null = null;
  private watcher: FightStage | null = null;
  private unspent = 0;
  private wasLongFrame = false;

  static get Instance(): BattleManager {
    return BaseManager.single(BattleManager);
  }

  protected override OnStart(): void {
    this.FightMode = FightMode.None;
    fightOfNow.mayFight = (heroID) => this.rules?.MayFight(heroID) ?? true;
    this.actors.battle = this.skills.battle = this.buffs.battle = this;
    const events = EventDispacher.Instance;
    events.Reside(GEvent.StartFight, () => this.rules?.StartFight(), this);
    events.Reside(GEvent.HeroGoFight, (_, entry) => this.rules?.PlaceHero(entry), this);
    events.Reside(GEvent.HeroExitFight, (_, { PID }) => this.actors.TakeOut(PID), this);
    events.Reside(GEvent.HeroSwapPos, (_, { srcPID, dstPID }) => this.actors.Swap(srcPID, dstPID), this);
    events.Reside(GEvent.IsGamePause, (_, isPaused) => {
      this.pace.isPaused = isPaused;
    });
    // Testers can change the fighters.
    events.Reside(
      GEvent.SetActorHP,
      (_, { UID, DamageData }) => {
        // A hero who fell before the start would not end the fight.
        if (this.rules?.IsPlaying) this.actors.FindActorByUID(UID)?.Hurt(DamageData);
      },
      this,
    );
    events.Reside(GEvent.AddBuff, (_, { BuffID, ActorType }) => {
      for (const actor of this.actors.GetActorListByActorType(ActorType)) this.buffs.AddBuff(BuffID, actor);
    });
  }

  get actors(): ActorManager {
    return ActorManager.Instance;
  }
  get skills(): SkillManager {
    return SkillManager.Instance;
  }
  get buffs(): BuffManager {
    return BuffManager.Instance;
  }

  GetFightLogic(): FightLogic_Base | null {
    return this.rules;
  }

  // Coming and going

  /** Places both sides on the field. False, and no fight, when the tables have no opponents. */
  EnterFightMode(mode: FightMode, data: unknown): boolean {
    this.Clear();
    const Rules = RULES[mode];
    if (!Rules) {
      console.error(`战斗模式逻辑未实现 fightMode:${mode}`);
      this.windows?.refuse();
      return false;
    }
    this.FightMode = mode;
    this.rules = new Rules(this, data as never);
    if (!this.rules.EnterFight()) {
      this.Clear();
      this.windows?.refuse();
      return false;
    }
    this.windows?.open();
    return true;
  }

  /** The same fight once more. */
  RestartFightMode(mode: FightMode, data: unknown): boolean {
    return this.EnterFightMode(mode, data);
  }

  /** Ends the fight without a result. */
  override Clear(): void {
    const { rules } = this;
    // Fighters who fall from here on change nothing any more.
    this.rules = null;
    this.ClearField();
    this.actors.Clear();
    this.moments.clear();
    rules?.Clear();
    this.FightMode = FightMode.None;
    this.unspent = 0;
    this.FightTime = 0;
  }

  /** Takes everything from the field but the fighters. */
  ClearField(): void {
    this.timers.clear();
    this.skills.Clear();
    this.buffs.Clear();
  }

  // Time

  get FightSpeed(): number {
    return this.pace.speed;
  }
  set FightSpeed(speed: number) {
    this.pace.speed = speed;
    EventDispacher.Instance.Dispach(GEvent.SetFightSpeed, speed);
  }

  /** One frame of the page. */
  OnUpdate(seconds: number): void {
    const isLong = seconds > LONGEST_FRAME;
    const fought = !isLong ? seconds : this.wasLongFrame ? LONGEST_FRAME : 0;
    this.wasLongFrame = isLong;
    // On slow phones the fight slows down, but the player does not wait longer for its result.
    this.moments.step(seconds - fought);
    this.unspent += fought * this.FightSpeed;
    while (this.rules && this.unspent > STEP - 1e-9) {
      this.unspent -= STEP;
      this.step();
    }
  }

  /** Seconds of the fight between the last step and the present frame: what flies is shown that much further on. */
  aheadOf(cast: BaseSkill): number {
    if (this.isMoving) return this.unspent;
    return this.skills.HasTurn(cast) ? (this.unspent / this.FightSpeed) * this.skills.TurnPace : 0;
  }

  private get isMoving(): boolean {
    return !!this.rules?.IsPlaying && !this.skills.CurSkillFeature;
  }

  private step(): void {
    this.moments.step(STEP / this.FightSpeed);
    if (this.isMoving) {
      this.FightTime += STEP;
      this.timers.step(STEP);
      this.rules?.OnUpdate(STEP);
    } else if (this.rules?.IsPlaying) this.skills.PlayTurn(STEP / this.FightSpeed);
    if (this.rules?.IsPlaying) this.skills.AnnounceNext();
  }

  // Showing the fight

  get stage(): FightStage | null {
    return this.watcher;
  }
  set stage(stage: FightStage | null) {
    this.watcher = stage;
    for (const actor of this.actors.all) stage?.enters(actor);
  }

  /** Called when a fighter has fallen and his last art, if he had one, has landed. */
  OnActorFell(actor: Actor): void {
    this.actors.RemoveActor(actor);
    this.buffs.RemoveActorBuffs(actor);
    this.stage?.falls(actor);
    this.rules?.OnActorFell(actor);
  }
}
