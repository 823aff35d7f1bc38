import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { Actor } from '../Actor/Actor';
import type { BattleManager } from '../BattleManager';
import type { CutIn } from '../FightStage';
import { BaseSkill } from './BaseSkill';

const FIRST_CAST = 80000;
const LAST_CAST = 89999;

/** After so many announcements on a day an art is known. */
const FAMILIAR = 3;
/** Seconds in which a name can still be read. */
const LEAST = 0.45;
/** Where arts take turns, the name can be read while the art plays: it comes only so many seconds before. */
const NAME_FIRST = 0.08;
/** Fight time in which nearly every art has come and gone. */
const WHOLE_ART = 2.25;

/** A queued art. How it is announced is only known when it comes. */
interface DueArt extends CutIn {
  seconds: number;
  takesTurns: boolean;
  /** For how long of them the art plays while the next one waits. */
  alone: number;
}

/** Keeps the casts on the field, and the great arts that wait for their announcement. */
export class SkillManager extends BaseManager {
  /** The fight of these casts. */
  battle!: BattleManager;
  private casts: BaseSkill[] = [];
  private cutIns: DueArt[] = [];
  private announced: DueArt | null = null;
  /** The art that plays alone, its pace, and how much fight time it has left. */
  private turn: { cast: BaseSkill; pace: number; left: number } | null = null;
  /** The art that was announced last has another one behind it. */
  private isFollowed = false;
  /** Last arts that are still in the air. Their casters fall when they land. */
  private lastArts: BaseSkill[] = [];
  private lastUID = FIRST_CAST;

  static get Instance(): SkillManager {
    return BaseManager.single(SkillManager);
  }

  PlaySkill(skillID: number, sender: Actor): BaseSkill | null {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    if (!row) return null;
    const battle = this.battle;
    this.lastUID = this.lastUID === LAST_CAST ? FIRST_CAST : this.lastUID + 1;
    const cast = new BaseSkill(battle, this.lastUID, skillID, row, sender);
    this.casts.push(cast);
    battle.stage?.castBegins(cast);
    cast.Begin();
    return cast;
  }

  OnUpdate(seconds: number, casts: readonly BaseSkill[] = [...this.casts]): void {
    for (const cast of casts) if (!cast.IsDestroy) cast.OnUpdate(seconds);
    const landed = this.lastArts.filter(({ HasLanded }) => HasLanded);
    if (!landed.length) return;
    this.lastArts = this.lastArts.filter((cast) => !landed.includes(cast));
    for (const { sender } of landed) this.battle.OnActorFell(sender);
  }

  RemoveSkill(cast: BaseSkill): void {
    if (cast.IsDestroy) return;
    cast.IsDestroy = true;
    this.casts.splice(this.casts.indexOf(cast), 1);
    this.battle.stage?.castEnds(cast);
  }

  // Great arts

  /** The great art that is announced or comes next. While there is one, nothing else moves on the field. */
  get CurSkillFeature(): CutIn | null {
    return this.announced ?? this.cutIns[0] ?? null;
  }

  /** Queues a great art; its announcement follows the blows of this moment. False when the art has no target. */
  PushSkillFeatData(caster: Actor, skillID: number): boolean {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    const seconds = this.lengthOf(skillID, Number(row?.CutInTime));
    const cutIn = { caster, skillID, seconds, takesTurns: false, alone: 0 };
    if (!this.reachesSomebody(cutIn)) return false;
    this.cutIns.push(cutIn);
    return true;
  }

  /** How often each art has been announced today. */
  private readonly seen = new Map<number, number>();
  private today = '';

  /** An art that the player has seen often today is announced in half the time: the fight itself is the same. */
  private lengthOf(skillID: number, seconds: number): number {
    const today = new Date(clock.now()).toDateString();
    if (today !== this.today) this.seen.clear();
    this.today = today;
    const times = (this.seen.get(skillID) ?? 0) + 1;
    this.seen.set(skillID, times);
    return times > FAMILIAR ? Math.max(seconds / 2, LEAST) : seconds;
  }

  /** Whether a great art of the fighter is announced or queued. */
  HasGreatArtDue(fighter: Actor): boolean {
    return this.cutIns.some(({ caster }) => caster === fighter);
  }

  /** Whether the fighter's art is being announced: he can't be hurt then. */
  IsIntroduced(fighter: Actor): boolean {
    return this.announced?.caster === fighter;
  }

  /** Removes the queued arts of a fighter who falls, but not one that is being announced. */
  DropGreatArts(fighter: Actor): void {
    this.cutIns = this.cutIns.filter((cutIn) => cutIn.caster !== fighter || cutIn === this.announced);
  }

  /** Announces the next art in the queue, leaving out those without a target. */
  AnnounceNext(): void {
    if (this.announced) return;
    let [next] = this.cutIns;
    while (next && !this.reachesSomebody(next)) {
      this.cutIns.shift();
      if (next.caster.IsDie) this.battle.OnActorFell(next.caster);
      [next] = this.cutIns;
    }
    const isFollowed = this.cutIns.length > 1;
    if (next && (isFollowed || this.isFollowed)) this.giveTurn(next, isFollowed);
    this.isFollowed = isFollowed;
    if (!next) return;
    this.announced = next;
    const { stage, moments } = this.battle;
    stage?.cutInBegins(next);
    moments.after(next.seconds - next.alone, () => this.castAnnounced(next), this);
  }

  /** Several arts are due: each plays under its name before the next one comes, the last one while the fight goes on. */
  private giveTurn(art: DueArt, isFollowed: boolean): void {
    art.takesTurns = true;
    art.alone = isFollowed ? Math.min(art.seconds, WHOLE_ART / this.battle.FightSpeed) : 0;
    art.seconds = NAME_FIRST + art.alone;
  }

  private reachesSomebody({ caster, skillID }: CutIn): boolean {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    const { actors } = this.battle;
    caster.UpdateAttackTarget();
    return !!row && actors.GetTargetsByAttackTargetType(caster, row.AttackTargetType).length > 0;
  }

  private castAnnounced({ caster, skillID, alone }: DueArt): void {
    this.cutIns.shift();
    if (!alone) this.endAnnouncement();
    const cast = caster.ImmediatelyDoSkill(skillID);
    if (alone && cast) this.turn = { cast, pace: WHOLE_ART / alone, left: WHOLE_ART };
    else if (alone) this.endAnnouncement();
    if (!caster.IsDie) return;
    if (cast && !cast.HasLanded) this.lastArts.push(cast);
    else this.battle.OnActorFell(caster);
  }

  /** The pace of the art that plays alone; 0 when none does. */
  get TurnPace(): number {
    return this.turn?.pace ?? 0;
  }

  /** Whether this is the art that plays alone. */
  HasTurn(cast: BaseSkill): boolean {
    return this.turn?.cast === cast;
  }

  /** Lets the art go on that plays alone, for so many seconds of the player. It lands before the next one comes. */
  PlayTurn(seconds: number): void {
    const { turn } = this;
    if (!turn) return;
    turn.left -= seconds * turn.pace;
    this.OnUpdate(seconds * turn.pace, [turn.cast]);
    // Its blow may have ended the fight.
    if (this.turn === turn && turn.left <= 0 && turn.cast.HasLanded) this.endAnnouncement();
  }

  private endAnnouncement(): void {
    const { announced } = this;
    this.turn = null;
    this.announced = null;
    if (announced) this.battle.stage?.cutInEnds(announced);
  }

  override Clear(): void {
    const waiting = new Set([...this.cutIns.map(({ caster }) => caster), ...this.lastArts.map(({ sender }) => sender)]);
    this.cutIns = [];
    this.lastArts = [];
    this.announced = null;
    this.turn = null;
    this.isFollowed = false;
    this.battle.moments.cancelAllOf(this);
    for (const cast of [...this.casts]) this.RemoveSkill(cast);
    // Fallen fighters whose last arts are dropped have to leave the field now.
    for (const caster of waiting) if (caster.IsDie) this.battle.OnActorFell(caster);
  }
}
