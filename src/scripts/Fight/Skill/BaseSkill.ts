import {
  AttackTargetType,
  BuffAttackTargetType,
  MultiFlyEffectType,
  SkillType,
  TrackType,
} from '@content/kinds/fights';
import type { SkillAttackRow } from '@content/rows';
import type { Point, Rect } from '@engine';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { Camp } from '@game/rules/FightUtils';
import type { Actor } from '../Actor/Actor';
import type { BattleManager } from '../BattleManager';
import { DamageData, DamageSourceType } from '../DamageData';
import { layTrack, type Track } from '../Track';

/** The width within which a flying skill hits fighters. */
const TOUCH = 100;

/** Kinds of targets that depend on the caster: when he is gone, such a cast hits nothing. */
const BY_MASTER = [
  AttackTargetType.Target,
  AttackTargetType.Enemy_Adjacency,
  AttackTargetType.Self,
  AttackTargetType.Friend_Adjacency,
];
const BY_CHANCE = [AttackTargetType.RandomEnemy, AttackTargetType.RandomFriend];

const flies = (type: TrackType): boolean => type === TrackType.Line || type === TrackType.CubicBezier;

const overlap = (one: Rect, other: Rect): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;

/** One cast of a skill, from the moment it leaves its caster until nothing is left of it. */
export class BaseSkill {
  IsDestroy = false;
  /** Fight time since the start. */
  elapsed = 0;
  /** The fighters at whom the cast is aimed. */
  readonly targets: readonly Actor[];
  /** At whom each bullet flies. */
  readonly aims: readonly Actor[];
  /** The path of each bullet; none for casts that only give a buff. */
  readonly tracks: readonly Track[];
  /** How many of the bullets have hit. */
  private landed = 0;
  private readonly damage: DamageData;

  constructor(
    private readonly battle: BattleManager,
    readonly UID: number,
    readonly SkillID: number,
    readonly row: SkillAttackRow,
    readonly sender: Actor,
  ) {
    this.targets = battle.actors.GetTargetsByAttackTargetType(sender, row.AttackTargetType);
    this.damage = blow(SkillID, row, sender);
    this.damage.Damage *= battle.Weariness;
    this.aims = this.chooseAims();
    this.tracks = row.SkillType === SkillType.Attack ? this.layTracks() : [];
  }

  /** Whether the cast has had all its effects, though it may still be seen. */
  get HasLanded(): boolean {
    return this.IsDestroy || this.landed === this.tracks.length;
  }

  /** Begins the cast. One that only gives a buff does so at once. */
  Begin(): void {
    if (this.row.SkillType !== SkillType.Ability) return;
    for (const target of this.targets) this.battle.buffs.AddBuff(Number(this.row.BuffID), target, this.sender);
    if (!this.row.LiveTime) this.RemoveSelf();
  }

  OnUpdate(seconds: number): void {
    this.elapsed += seconds;
    const arrived = this.tracks.filter((track) => track.seconds <= this.elapsed + 1e-6).length;
    while (this.landed < arrived && !this.IsDestroy) {
      this.landed++;
      this.OnHit();
      // The first bullet to arrive hits all targets.
      if (flies(this.row.TrackType)) this.RemoveSelf();
    }
    const { LiveTime } = this.row;
    if (LiveTime && this.elapsed >= LiveTime) this.RemoveSelf();
  }

  private OnHit(): void {
    this.battle.stage?.castHits(this);
    const { BuffID, BuffTargetType } = this.row;
    for (const target of this.struck) {
      // The last blow of a fight ends all casts.
      if (this.IsDestroy) return;
      if (target.IsDie) continue;
      target.Hurt(new DamageData(this.damage));
      if (BuffTargetType === BuffAttackTargetType.Target) {
        this.battle.buffs.AddBuff(Number(BuffID), target, this.sender);
      }
    }
    if (BuffTargetType === BuffAttackTargetType.Self) this.battle.buffs.AddBuff(Number(BuffID), this.sender);
  }

  private RemoveSelf(): void {
    this.battle.skills.RemoveSkill(this);
  }

  /**
   * The fighters who are hit. Targets are found again when the cast lands, as the first ones may have fallen meanwhile;
   * casts at random targets keep theirs.
   */
  private get struck(): readonly Actor[] {
    const { sender, battle } = this;
    const kind = this.row.AttackTargetType;
    if (kind === AttackTargetType.TagretPointRange) return this.touched;
    if (BY_CHANCE.includes(kind)) return this.targets;
    const isMasterGone = battle.actors.FindActorByUID(sender.UID) === null;
    return isMasterGone && BY_MASTER.includes(kind) ? [] : battle.actors.GetTargetsByAttackTargetType(sender, kind);
  }

  private get touched(): readonly Actor[] {
    const { x, y } = this.tracks[0].at(this.elapsed);
    const touch = { x: x - TOUCH / 2, y: y - TOUCH / 2, width: TOUCH, height: TOUCH };
    return this.battle.actors.GetEnemyListByCamp(this.sender.Camp).filter((enemy) => overlap(enemy.BoxCollider, touch));
  }

  // The path

  private chooseAims(): Actor[] {
    const { row, sender } = this;
    const isSeparate = row.MultiFlyEffectType === MultiFlyEffectType.Separate;
    // A single bullet for several targets flies to the one whom the caster faces.
    const faced = this.targets.filter((target) => target === sender.AttackTarget);
    const aims = this.targets.length ? [...new Set([...faced, ...this.targets])] : [sender.AttackTarget ?? sender];
    return isSeparate ? aims : aims.slice(0, 1);
  }

  private layTracks(): Track[] {
    const { row, sender } = this;
    const tracks = this.aims.map((target) =>
      layTrack({
        type: row.TrackType,
        from: sender.AttackPoint,
        to: this.aimAt(target),
        speed: Number(row.MoveSpeed) || 1,
        hitTime: Number(row.HitTime),
        stands: Number(row.FixPointPosType),
        enemiesCenter: this.enemiesCenter,
      }),
    );
    return tracks.filter((track) => track !== null);
  }

  private aimAt(target: Actor): Point {
    const { x, y } = target.GetEffectAttachPoint(Number(this.row.AttackTargetAttach));
    const offset = this.offset;
    return { x: x + offset.x, y: y + offset.y };
  }

  /** The middle of the enemies who are left. */
  private get enemiesCenter(): Point {
    const { sender, offset } = this;
    const points = this.battle.actors.GetEnemyListByCamp(sender.Camp).map((enemy) => enemy.GetEffectAttachPoint(0));
    const middle = (values: number[]) => (Math.min(...values) + Math.max(...values)) / 2;
    const side = sender.Camp === Camp.Monster ? -1 : 1;
    return { x: middle(points.map(({ x }) => x)) + side * offset.x, y: middle(points.map(({ y }) => y)) + offset.y };
  }

  private get offset(): Point {
    return StringUtils.StringToVec2(this.row.AttackTargetOffset) ?? { x: 0, y: 0 };
  }
}

/** The damage of a cast before the targets' defence. A critical hit is decided once for all of them. */
function blow(SkillID: number, row: SkillAttackRow, sender: Actor): DamageData {
  return new DamageData({
    SkillID,
    SenderActorUID: sender.UID,
    SenderActorType: sender.ActorType,
    DamageSourceType: DamageSourceType.Skill,
    IsCrit: MathUtils.RandomByDecimal(sender.CritRate),
    CritDamage: sender.CritDamage,
    HitEffectRes: row.HitEffectRes,
    HitAttachPoint: Number(row.HitAttachPoint),
    HitEffectScale: Number(row.HitEffectScale) || 1,
    Damage: row.IsNormalAttack
      ? raised(sender.Attack, sender.AddAttackPer) + sender.AddAttack
      : raised(sender.Attack * (Number(row.SkillDamage) / 100), sender.AddSkillDamagePer),
  });
}

const raised = (damage: number, percent: number): number =>
  percent ? Math.ceil(damage * Math.max(0, 1 + percent / 100)) : damage;
