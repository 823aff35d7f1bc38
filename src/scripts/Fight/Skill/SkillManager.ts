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

/** Keeps the casts on the field, and the great arts that wait for their announcement. */
export class SkillManager extends BaseManager {
  /** The fight of these casts. */
  battle!: BattleManager;
  private casts: BaseSkill[] = [];
  private cutIns: CutIn[] = [];
  private announced: CutIn | null = null;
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

  OnUpdate(seconds: number): void {
    for (const cast of [...this.casts]) if (!cast.IsDestroy) cast.OnUpdate(seconds);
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
    return this.cutIns[0] ?? null;
  }

  /** Queues a great art; its announcement follows the blows of this moment. False when the art has no target. */
  PushSkillFeatData(caster: Actor, skillID: number): boolean {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    const cutIn = { caster, skillID, seconds: this.lengthOf(skillID, Number(row?.CutInTime)) };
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
    let next = this.CurSkillFeature;
    while (next && !this.reachesSomebody(next)) {
      this.cutIns.shift();
      if (next.caster.IsDie) this.battle.OnActorFell(next.caster);
      next = this.CurSkillFeature;
    }
    if (!next) return;
    this.announced = next;
    const { stage, moments } = this.battle;
    stage?.cutInBegins(next);
    moments.after(next.seconds, () => this.FinishCurSkillFeature(), this);
  }

  private reachesSomebody({ caster, skillID }: CutIn): boolean {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    const { actors } = this.battle;
    caster.UpdateAttackTarget();
    return !!row && actors.GetTargetsByAttackTargetType(caster, row.AttackTargetType).length > 0;
  }

  private FinishCurSkillFeature(): void {
    const cutIn = this.cutIns.shift();
    this.announced = null;
    if (!cutIn) return;
    const { caster, skillID } = cutIn;
    const battle = this.battle;
    battle.stage?.cutInEnds(cutIn);
    const cast = caster.ImmediatelyDoSkill(skillID);
    if (!caster.IsDie) return;
    if (cast && !cast.HasLanded) this.lastArts.push(cast);
    else battle.OnActorFell(caster);
  }

  override Clear(): void {
    const waiting = new Set([...this.cutIns.map(({ caster }) => caster), ...this.lastArts.map(({ sender }) => sender)]);
    this.cutIns = [];
    this.lastArts = [];
    this.announced = null;
    this.battle.moments.cancelAllOf(this);
    for (const cast of [...this.casts]) this.RemoveSkill(cast);
    // Fallen fighters whose last arts are dropped have to leave the field now.
    for (const caster of waiting) if (caster.IsDie) this.battle.OnActorFell(caster);
  }
}
