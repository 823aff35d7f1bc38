import { ConfigType } from '@content/ConfigType';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { Actor } from '../Actor/Actor';
import { BattleManager } from '../BattleManager';
import type { CutIn } from '../FightStage';
import { BaseSkill } from './BaseSkill';

const FIRST_CAST = 80000;
const LAST_CAST = 89999;

/** Keeps the casts that are on the field, and the great arts that wait for their turn. */
export class SkillManager extends BaseManager {
  private casts: BaseSkill[] = [];
  private readonly cutIns: CutIn[] = [];
  private lastUID = FIRST_CAST;

  static get Instance(): SkillManager {
    return BaseManager.single(SkillManager);
  }

  PlaySkill(skillID: number, sender: Actor): BaseSkill | null {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    if (!row) return null;
    const battle = BattleManager.Instance;
    this.lastUID = this.lastUID === LAST_CAST ? FIRST_CAST : this.lastUID + 1;
    const cast = new BaseSkill(battle, this.lastUID, skillID, row, sender);
    this.casts.push(cast);
    battle.stage?.castBegins(cast);
    cast.Begin();
    return cast;
  }

  OnUpdate(seconds: number): void {
    for (const cast of [...this.casts]) if (!cast.IsDestroy) cast.OnUpdate(seconds);
  }

  RemoveSkill(cast: BaseSkill): void {
    if (cast.IsDestroy) return;
    cast.IsDestroy = true;
    this.casts.splice(this.casts.indexOf(cast), 1);
    BattleManager.Instance.stage?.castEnds(cast);
  }

  // Great arts

  /** As long as one is announced, nothing else moves on the field. */
  get CurSkillFeature(): CutIn | null {
    return this.cutIns[0] ?? null;
  }

  /** Announces a great art; others go first that were called out before. */
  PushSkillFeatData(caster: Actor, skillID: number): boolean {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, skillID);
    if (!row) return false;
    this.cutIns.push({ caster, skillID, seconds: Number(row.CutInTime) });
    if (this.cutIns.length === 1) this.announce();
    return true;
  }

  /** Whether a great art of his is announced or waits for its turn. */
  HasGreatArtDue(fighter: Actor): boolean {
    return this.cutIns.some(({ caster }) => caster === fighter);
  }

  override Clear(): void {
    const waiting = new Set(this.cutIns.splice(0).map(({ caster }) => caster));
    for (const cast of [...this.casts]) this.RemoveSkill(cast);
    // Nobody sees their last arts any more.
    for (const caster of waiting) if (caster.IsDie) BattleManager.Instance.OnActorFell(caster);
  }

  private announce(): void {
    const cutIn = this.CurSkillFeature;
    if (!cutIn) return;
    const battle = BattleManager.Instance;
    battle.stage?.cutInBegins(cutIn);
    battle.moments.after(cutIn.seconds, () => this.FinishCurSkillFeature(), this);
  }

  private FinishCurSkillFeature(): void {
    const cutIn = this.cutIns.shift();
    if (!cutIn) return;
    const { caster, skillID } = cutIn;
    const battle = BattleManager.Instance;
    battle.stage?.cutInEnds(cutIn);
    caster.ImmediatelyDoSkill(skillID);
    const hasMore = this.cutIns.some((next) => next.caster === caster);
    if (caster.IsDie && !hasMore) battle.OnActorFell(caster);
    this.announce();
  }
}
