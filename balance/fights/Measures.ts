import { ConfigType } from '@content/ConfigType';
import type { Actor } from '@game/Fight/Actor/Actor';
import { BattleManager } from '@game/Fight/BattleManager';
import type { BaseBuff } from '@game/Fight/Buff/BaseBuff';
import { type DamageData, DamageSourceType } from '@game/Fight/DamageData';
import type { CutIn, FightStage } from '@game/Fight/FightStage';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import { Camp } from '@game/rules/FightUtils';
import { sheet } from '../simulation/hands';

/** At 1X a fight runs at this speed. */
const PLAIN_SPEED = 2;

/** Watches fights and adds up their figures. */
export class Measures implements FightStage {
  private fights = 0;
  private wins = 0;
  private seconds = 0;
  private banners = 0;
  private bannerSeconds = 0;
  private damage = { skills: 0, strikes: 0, healed: 0 };
  /** The sum over all fights of the time until the first fighter fell, as a share of the fight's length. */
  private firstFalls = 0;
  private firstFall: number | undefined;
  /** The sum of the winners' health at the end of each fight, as a share; the guards' counts below 0. */
  private margin = 0;
  private readonly health = new Map<Actor, number>();

  enters(fighter: Actor): void {
    this.health.set(fighter, fighter.Hp);
  }
  leaves(fighter: Actor): void {
    this.health.delete(fighter);
  }
  isHurt(fighter: Actor, { SkillID, DamageSourceType: source }: DamageData): void {
    const lost = (this.health.get(fighter) ?? 0) - fighter.Hp;
    this.health.set(fighter, fighter.Hp);
    const isStrike = source === DamageSourceType.Skill && sheet(ConfigType.SkillAttack)[SkillID].IsNormalAttack;
    if (lost < 0) this.damage.healed -= lost;
    else this.damage[isStrike ? 'strikes' : 'skills'] += lost;
  }
  falls(fighter: Actor): void {
    const { FightTime, actors } = BattleManager.Instance;
    this.firstFall ??= FightTime;
    if (actors.GetActorListByActorType(fighter.ActorType).length) return;
    this.fights++;
    if (fighter.Camp === Camp.Monster) this.wins++;
    this.seconds += FightTime / PLAIN_SPEED;
    this.firstFalls += this.firstFall / FightTime;
    const left = actors.all.reduce((sum, { Hp, MaxHp }) => sum + Hp / MaxHp, 0) / 5;
    this.margin += fighter.Camp === Camp.Monster ? left : -left;
    this.firstFall = undefined;
  }
  cutInBegins({ seconds }: CutIn): void {
    this.banners++;
    this.bannerSeconds += seconds;
  }

  moves(): void {}
  begins(): void {}
  windsUp(): void {}
  castBegins(_: BaseSkill): void {}
  castHits(): void {}
  castEnds(): void {}
  buffBegins(_: BaseBuff): void {}
  buffEnds(_: BaseBuff): void {}
  cutInEnds(_: CutIn): void {}

  /** What an average fight was like. */
  get average() {
    const { fights, damage } = this;
    const dealt = damage.skills + damage.strikes;
    return {
      wins: this.wins / fights,
      margin: this.margin / fights,
      seconds: this.seconds / fights,
      banners: this.banners / fights,
      bannerSeconds: this.bannerSeconds / fights,
      fromSkills: damage.skills / dealt,
      healed: damage.healed / dealt,
      firstFall: this.firstFalls / fights,
    };
  }
}
