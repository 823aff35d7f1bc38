import { ConfigType } from '@content/ConfigType';
import { foes, heroes } from '@content/story';
import type { Words } from '@content/words';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { Actor } from '@game/Fight/Actor/Actor';
import { BattleManager } from '@game/Fight/BattleManager';
import type { BaseBuff } from '@game/Fight/Buff/BaseBuff';
import { type DamageData, DamageSourceType } from '@game/Fight/DamageData';
import type { CutIn, FightStage } from '@game/Fight/FightStage';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import { Camp } from '@game/rules/FightUtils';
import { sheet } from '../simulation/hands';

const inEnglish = (name: Words): string => name[2];

/** Writes a fight down as text, line by line. */
export class Chronicle implements FightStage {
  readonly lines: string[] = [];
  private readonly health = new Map<Actor, number>();
  /** The index of the line for the cast that is landing: its hits are added there. */
  private landing = 0;

  enters(fighter: Actor): void {
    this.health.set(fighter, fighter.Hp);
    this.write(`${nameOf(fighter)} takes place ${fighter.PID + 1}, ${fighter.Hp} HP`);
  }
  moves(fighter: Actor): void {
    this.write(`${nameOf(fighter)} moves to place ${fighter.PID + 1}`);
  }
  leaves(): void {}
  begins(): void {
    this.write('The fight begins');
  }
  windsUp(): void {}
  castBegins(cast: BaseSkill): void {
    if (!cast.tracks.length) this.write(`${nameOf(cast.sender)}: ${artOf(cast.SkillID)}`);
  }
  castHits(cast: BaseSkill): void {
    this.landing = this.lines.length;
    this.write(`${nameOf(cast.sender)}: ${artOf(cast.SkillID)}`);
  }
  castEnds(): void {}
  isHurt(fighter: Actor, damage: DamageData): void {
    const change = fighter.Hp - (this.health.get(fighter) ?? 0);
    this.health.set(fighter, fighter.Hp);
    const how = damage.IsMiss ? 'is missed' : `${change > 0 ? '+' : ''}${change}${damage.IsCrit ? '!' : ''}`;
    const what = `${nameOf(fighter)} ${how} (${fighter.Hp})`;
    if (damage.DamageSourceType === DamageSourceType.Skill) this.lines[this.landing] += `; ${what}`;
    else this.write(what);
  }
  falls(fighter: Actor): void {
    this.write(`${nameOf(fighter)} falls`);
  }
  buffBegins({ receiver, row }: BaseBuff): void {
    this.write(`${nameOf(receiver)} gets ${row.Icon}, ${row.BuffValue}%`);
  }
  buffEnds({ receiver, row }: BaseBuff): void {
    if (!receiver.IsDie) this.write(`${nameOf(receiver)} loses ${row.Icon}`);
  }
  cutInBegins({ caster, skillID }: CutIn): void {
    this.write(`*** ${nameOf(caster)} shows ${artOf(skillID)} ***`);
  }
  cutInEnds(): void {}

  private write(what: string): void {
    this.lines.push(`${BattleManager.Instance.FightTime.toFixed(2).padStart(6)}  ${what}`);
  }
}

const nameOf = ({ ItemID, Camp: camp }: Actor): string => {
  const person = [...heroes, ...foes].find(({ id }) => id === Number(ItemID));
  return (camp === Camp.Hero ? '' : '~') + (person ? inEnglish(person.name) : ItemID);
};

function artOf(castID: number): string {
  const row = sheet(ConfigType.SkillAttack)[castID];
  if (row.IsNormalAttack) return 'strikes';
  const skill = Object.entries(sheet(ConfigType.Skill)).find(([, { AttackID }]) => AttackID === castID);
  return skill ? ConfigManager.Instance.GetConfigNameByType(ConfigType.Skill, skill[0], 'Name') : String(castID);
}
