import { BuffEffectType, EffectAttachPoint, MonsterType } from '@content/kinds/fights';
import type { FighterLevel, FighterLook, SkillSlots } from '@content/rows';
import type { Point, Rect } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import type { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import type { ActorType, Camp, JoinActorData } from '@game/rules/FightUtils';
import { AI_Actor } from '../AI/AI_Actor';
import type { BattleManager } from '../BattleManager';
import type { DamageData } from '../DamageData';
import { standPoint } from '../field';
import type { BaseSkill } from '../Skill/BaseSkill';

/** A figure's size at scale 1. Puppets may be taller or thinner; what flies aims at this. */
const BODY = { width: 110, height: 150 };
/** How far a fighter stands before his place when he strikes. */
const STEP = 25;
/** Buffs raise or lower a blow by no more than so many percent. */
const MOST_CHANGE = 500;
/** The least damage of a blow, however high the defence. */
const LEAST_DAMAGE = 1;

const withinReason = (percent: number): number => Math.min(Math.max(percent, -MOST_CHANGE), MOST_CHANGE);

/** The values of a fighter. */
export interface ActorMakings {
  row: FighterLook & SkillSlots;
  level: FighterLevel;
  attack: number;
  defense: number;
  hp: number;
}

/** A fighter on the battlefield. His `AI` lets him act by himself. */
export abstract class Actor {
  abstract readonly ActorType: ActorType;
  abstract readonly Camp: Camp;
  /** 1 looks to the left as the figure was drawn, -1 to the right. */
  abstract readonly DirScale: 1 | -1;
  abstract readonly FightPower: number;
  protected abstract readonly hurtEvent: GEvent.HeroHurt | GEvent.MonsterHurt;

  readonly MonsterType: MonsterType = MonsterType.Normal;
  readonly ItemID: string;
  readonly ItemStar: number;
  readonly ItemLevel: number;
  /** The fighter's place, from 0 to 4. */
  PID: number;

  readonly row: FighterLook & SkillSlots;
  readonly Attack: number;
  readonly Defense: number;
  readonly CritRate: number;
  readonly CritDamage: number;
  readonly MissRate: number;
  /** Seconds between two strikes. */
  readonly AttackSpeed: number;
  readonly MaxHp: number;
  Hp: number;
  IsDie = false;
  /** Set by testers: blows do no damage. */
  IsInvincible = false;
  /** Percent that is taken off the damage of every blow. */
  ReduceDamagePer = 0;

  AttackTarget: Actor | null = null;
  readonly AI: AI_Actor;
  private hitCount = 0;

  constructor(
    protected readonly battle: BattleManager,
    readonly UID: number,
    { ItemID, ItemStar, ItemLevel, PID }: JoinActorData,
    { row, level, attack, defense, hp }: ActorMakings,
  ) {
    this.ItemID = String(ItemID);
    this.ItemStar = ItemStar;
    this.ItemLevel = ItemLevel;
    this.PID = PID;
    this.row = row;
    this.Attack = attack;
    this.Defense = defense;
    this.CritRate = level.CritRate;
    this.CritDamage = level.CritDamage;
    this.MissRate = level.MissRate;
    this.AttackSpeed = level.AttackSpeed;
    this.MaxHp = hp;
    this.Hp = hp;
    this.AI = new AI_Actor(this, battle);
  }

  // Place and size

  get ModeScale(): number {
    return this.row.ModelScale;
  }

  /** The point between the fighter's feet. */
  get StandPos(): Point {
    return standPoint(this.Camp, this.PID);
  }

  get BoxCollider(): Rect {
    const { x, y } = this.StandPos;
    const width = BODY.width * this.ModeScale;
    return { x: x - width / 2, y, width, height: BODY.height * this.ModeScale };
  }

  /** A point of the fighter's body. */
  GetEffectAttachPoint(point: EffectAttachPoint): Point {
    const { x, y } = this.StandPos;
    const height = BODY.height * this.ModeScale;
    if (point === EffectAttachPoint.Head) return { x, y: y + height - 20 };
    if (point === EffectAttachPoint.Foot || point === EffectAttachPoint.FootFront) return { x, y };
    return { x, y: y + height / 2 };
  }

  /** The point where the fighter's blows start. */
  get AttackPoint(): Point {
    const { x, y } = this.StandPos;
    return { x: x + this.DirScale * (this.row.AttackX - STEP), y: y + this.row.AttackY };
  }

  // Buffs

  IsHasBuff(type: BuffEffectType): boolean {
    return this.battle.buffs.FindActorBuffByType(this.UID, type) !== null;
  }

  /** The bonus of buffs for the fighter's strikes, flat and in percent, and for the damage of his skills in percent. */
  get AddAttack(): number {
    return this.change(BuffEffectType.AddAttack, BuffEffectType.ReduceAttack);
  }
  get AddAttackPer(): number {
    return withinReason(this.change(BuffEffectType.AddAttackPer, BuffEffectType.ReduceAttackPer));
  }
  get AddSkillDamagePer(): number {
    return withinReason(this.change(BuffEffectType.AddSkillAtkPer, BuffEffectType.ReduceSkillAtkPer));
  }

  private change(more: BuffEffectType, less: BuffEffectType): number {
    const strength = (type: BuffEffectType) => this.battle.buffs.FindActorBuffByType(this.UID, type)?.BuffValue ?? 0;
    return strength(more) - strength(less);
  }

  // Actions

  get IsEnableAttack(): boolean {
    return !this.IsDie && !this.IsHasBuff(BuffEffectType.Dizziness);
  }

  UpdateAttackTarget(): void {
    this.AttackTarget = this.battle.actors.GetNearestEnemyByCamp(this.Camp, this.PID);
  }

  /** Swings at the nearest enemy, if there is one. A great art is announced first, and comes without a swing. */
  DoAttack(skillID: number, isGreat: boolean): boolean {
    this.UpdateAttackTarget();
    if (!this.AttackTarget) return false;
    if (isGreat) return this.battle.skills.PushSkillFeatData(this, skillID);
    const { DelayAttackTime } = this.row;
    this.battle.stage?.windsUp(this, skillID, DelayAttackTime);
    this.battle.timers.after(DelayAttackTime, () => this.ImmediatelyDoSkill(skillID), this);
    return true;
  }

  /** Casts the skill. The target may have fallen since the swing began, so a new one is found. */
  ImmediatelyDoSkill(skillID: number): BaseSkill | null {
    if (!this.AttackTarget || this.AttackTarget.IsDie) this.UpdateAttackTarget();
    return this.AttackTarget && this.battle.skills.PlaySkill(skillID, this);
  }

  // Damage

  /** Applies a blow or a healing: every change of the fighter's health passes here. */
  Hurt(damage: DamageData): void {
    if (this.IsDie) return;
    if (this.IsHasBuff(BuffEffectType.Invincible)) {
      damage.Damage = 0;
      this.battle.stage?.isHurt(this, damage);
      return;
    }
    if (this.MissRate > 0 && MathUtils.RandomByDecimal(this.MissRate)) damage.IsMiss = true;
    else this.take(damage);
    this.hitCount++;
    this.battle.stage?.isHurt(this, damage);
    if (this.Hp <= 0) this.die();
    else if (damage.Damage > 0) this.AI.OnTriggerAttackByHP();
    const { UID, Hp: hp, MaxHp: maxHp, hitCount } = this;
    EventDispacher.Instance.Dispach(this.hurtEvent, { UID, hp, maxHp, damage: damage.Damage, hitCount });
  }

  private take(damage: DamageData): void {
    if (damage.Damage > 0 && this.Defense > 0) damage.Damage = Math.max(damage.Damage - this.Defense, LEAST_DAMAGE);
    if (damage.IsCrit && damage.CritDamage > 0) damage.Damage *= 1 + damage.CritDamage;
    if (damage.Damage > 0 && this.ReduceDamagePer > 0) {
      damage.Damage = Math.max(Math.ceil(damage.Damage * (1 - this.ReduceDamagePer / 100)), LEAST_DAMAGE);
    }
    if ((this.IsInvincible || this.battle.skills.IsIntroduced(this)) && damage.Damage > 0) return;
    this.Hp = Math.floor(Math.min(Math.max(this.Hp - damage.Damage, 0), this.MaxHp));
  }

  /** The fighter falls at once or, with a last art, when that has landed. */
  private die(): void {
    this.IsDie = true;
    this.battle.timers.cancelAllOf(this);
    this.battle.skills.DropGreatArts(this);
    if (!this.AI.OnTriggerAttackByDead()) this.battle.OnActorFell(this);
  }
}
