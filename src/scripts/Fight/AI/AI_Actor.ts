import { ConfigType } from '@content/ConfigType';
import { SkillScope, SkillTriggerType } from '@content/kinds/fights';
import { ConfigManager } from '@game/Common/ConfigManager';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { Camp } from '@game/rules/FightUtils';
import { isSkillOpen } from '@game/rules/SkillUtils';
import type { Actor } from '../Actor/Actor';
import type { BattleManager } from '../BattleManager';

const SLOTS = [1, 2, 3] as const;

/** Tolerance in seconds, as many small steps never add up to exactly a second. */
const A_MOMENT = 1e-6;

/** One of a fighter's special attacks. */
interface Art {
  /** Its row in `SkillAttack`. */
  attackID: number;
  trigger: SkillTriggerType;
  /** Percent of health, or seconds. */
  value: number;
  /** Seconds since the art was last used. */
  waited: number;
  /** Set when the art was used, if its trigger happens only once. */
  isSpent: boolean;
}

/** Decides when a fighter strikes and when he uses one of his arts. `Actor` finds the targets. */
export class AI_Actor {
  /** Testers can switch it off. */
  AIEnabled = true;

  private arts: Art[] | undefined;
  private untilStrike = 0;

  constructor(
    private readonly actor: Actor,
    private readonly battle: BattleManager,
  ) {}

  /** Called when the fight begins, and for each stage of a gauntlet: all arts can be used again. */
  StartBattle(): void {
    this.arts = this.learnArts();
    const [least, most] = StringUtils.StringToStringArray(
      ConfigManager.Instance.GetSettingConfigValueByID('FightNormalAtkInitDelay'),
    )!.map(Number);
    this.untilStrike = MathUtils.getFloatBetweenRandomAnd(least, most);
    this.showOnce(SkillTriggerType.Init);
  }

  OnUpdate(seconds: number): void {
    if (!this.isOn) return;
    for (const art of this.arts ?? []) {
      if (art.trigger !== SkillTriggerType.CD) continue;
      art.waited += seconds;
      if (art.waited < art.value - A_MOMENT) continue;
      art.waited = 0;
      this.show(art, false);
    }
    this.untilStrike -= seconds;
    if (this.untilStrike > A_MOMENT) return;
    this.restStrike();
    if (this.actor.IsEnableAttack) this.actor.DoAttack(this.actor.row.AttackID, false);
  }

  /** The rows in `SkillAttack` that the fighter can use: his normal strike and the arts that are open to him. */
  get Repertoire(): number[] {
    const arts = (this.arts ?? this.learnArts()).map(({ attackID }) => attackID);
    return [this.actor.row.AttackID, ...arts].filter(Boolean);
  }

  /** How close the fighter is to his recurring art, from 0 to 1; 0 when he has none. */
  get Readiness(): number {
    const art = this.arts?.find(({ trigger }) => trigger === SkillTriggerType.CD);
    return art ? Math.min(art.waited / art.value, 1) : 0;
  }

  /** To be called when the fighter was hurt and lives: some arts begin at low health. */
  OnTriggerAttackByHP(): void {
    const { Hp, MaxHp } = this.actor;
    this.showOnce(SkillTriggerType.HP, ({ value }) => Hp <= (MaxHp * value) / 100);
  }

  /** To be called when the fighter falls. True when he uses a last art first. */
  OnTriggerAttackByDead(): boolean {
    const last = this.arts?.find((art) => art.trigger === SkillTriggerType.Dead && !art.isSpent);
    if (!last || !this.isOn) return false;
    last.isSpent = true;
    return this.actor.DoAttack(last.attackID, true);
  }

  private get isOn(): boolean {
    const { IsHeroAIEnabled, IsEnemyAIEnabled } = this.battle;
    return this.AIEnabled && (this.actor.Camp === Camp.Hero ? IsHeroAIEnabled : IsEnemyAIEnabled);
  }

  /** The arts that are open at the fighter's level, with their improvements up to it. */
  private learnArts(): Art[] {
    const { row, ItemLevel } = this.actor;
    const arts: Art[] = [];
    for (const slot of SLOTS) {
      const first = row[`SkillID${slot}`];
      if (!first || !isSkillOpen(row, slot, ItemLevel)) continue;
      const skillID = first + ActorUtils.GetActorSkillLevel(row[`SkillID${slot}Upgrade`], ItemLevel) - 1;
      const skill = ConfigManager.Instance.GetConfigByType(ConfigType.Skill, skillID);
      if (skill?.Type !== SkillScope.Fight) continue;
      arts.push({
        attackID: Number(skill.AttackID),
        trigger: Number(skill.TriggerType),
        value: skill.TriggerValue,
        waited: 0,
        isSpent: false,
      });
    }
    return arts;
  }

  private showOnce(trigger: SkillTriggerType, isDue: (art: Art) => boolean = () => true): void {
    if (!this.isOn) return;
    for (const art of this.arts ?? []) {
      if (art.trigger !== trigger || art.isSpent || !isDue(art)) continue;
      art.isSpent = true;
      this.show(art, true);
    }
  }

  /** Uses an art. The fighter's next strike has to wait as after a normal one. */
  private show({ attackID }: Art, isGreat: boolean): void {
    if (!this.actor.IsEnableAttack) return;
    this.actor.DoAttack(attackID, isGreat);
    this.restStrike();
  }

  private restStrike(): void {
    this.untilStrike = Math.max(1, Math.floor(this.actor.AttackSpeed));
  }
}
