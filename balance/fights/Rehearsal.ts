import { BuffDurationType, BuffEffectType } from '@content/kinds/fights';
import type { ConfigPackage } from '@content/package';
import { numbers } from '@content/written';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import type { Actor } from '@game/Fight/Actor/Actor';
import { BattleManager } from '@game/Fight/BattleManager';
import type { BaseBuff } from '@game/Fight/Buff/BaseBuff';
import { DamageData, DamageSourceType } from '@game/Fight/DamageData';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { FightMode } from '@game/rules/FightMode';
import { ActorType } from '@game/rules/FightUtils';
import { beginGame, quietly } from '../simulation/world';
import { Measures } from './Measures';

const HOUSE = 999999;
/** The id of an art that every other fighter uses, so that buffs on the damage of arts can be seen. */
const PROBE = 999001;
const STAR = 9990;
const GUARD = 21001;

/** Every fighter has these values: no luck and no defence, so that damage shows the art alone. */
export const ATTACK = 1000;
const plain = { Attack: ATTACK, Defense: 0, HP: 1e7, AttackSpeed: 1, CritRate: 0, CritDamage: 0, MissRate: 0 };

/** The place of the master, the fighter whose art is watched. His target stands at the same place. */
export const MASTER = 1;
/**
 * Health and the share of it that is left, by place: the weakest, the target, the strongest, the fullest and the
 * emptiest.
 */
const HEALTH = [1, 3, 5, 4, 2];
const LEFT = [0.9, 0.9, 0.3, 0.9, 0.2];

const SECONDS = 0.02;
/** Seconds to wait for an art, and for its second time. */
const PATIENCE = 25;
/** Seconds to watch afterwards: long enough for every effect that ends before the fight does. */
const AFTERWARDS = 12;

/** The fighter whom an effect reached: a foe of the master, or one of his friends. */
interface Effect {
  isFoe: boolean;
  place: number;
}

/** What an art did in a fight. */
export interface Performance {
  when: { kind: 'start' | 'defeated' } | { kind: 'every' | 'below'; value: number };
  /** Those whom the first cast hit. */
  struck: (Effect & { amount: number })[];
  /** Those who were healed, with the amount of each healing. */
  healed: (Effect & { amounts: number[] })[];
  /** Those whose blows became stronger or weaker, by how many percent and for how many seconds. */
  changed: (Effect & { of: 'strike' | 'skill'; percent: number; seconds: number })[];
  /** Those who had a buff that did none of this: the rehearsal has to learn how it shows. */
  unseen: (Effect & { buff: string })[];
}

class Witness extends Measures {
  readonly casts: number[] = [];
  readonly struck: { actor: Actor; amount: number }[] = [];
  readonly healed = new Map<Actor, number[]>();
  readonly carried = new Map<BaseBuff, { from: number; to: number }>();
  /** The last blow of each fighter that did not do its usual damage, by the fighter's number. */
  readonly odd = new Map<number, { of: 'strike' | 'skill'; percent: number }>();

  constructor(private readonly art: number) {
    super();
  }

  private get now(): number {
    return BattleManager.Instance.FightTime;
  }
  override castBegins({ SkillID }: BaseSkill): void {
    if (SkillID === this.art) this.casts.push(this.now);
  }
  override isHurt(actor: Actor, blow: DamageData): void {
    const { Damage: amount, SkillID } = blow;
    if (amount < 0) {
      // An art that comes again heals again.
      if (this.casts.length <= 1) this.healed.set(actor, [...(this.healed.get(actor) ?? []), -amount]);
    } else if (SkillID === this.art) {
      if (this.casts.length === 1) this.struck.push({ actor, amount });
    } else if (blow.DamageSourceType === DamageSourceType.Skill && amount !== ATTACK) {
      const percent = Math.round((100 * amount) / ATTACK - 100);
      this.odd.set(blow.SenderActorUID, { of: SkillID === PROBE ? 'skill' : 'strike', percent });
    }
  }
  override buffBegins(buff: BaseBuff): void {
    this.carried.set(buff, { from: this.now, to: Number.POSITIVE_INFINITY });
  }
  override buffEnds(buff: BaseBuff): void {
    const span = this.carried.get(buff);
    if (span && buff.row.DurationType !== BuffDurationType.EntireFight) span.to = this.now;
  }
  override falls(): void {}
}

/** Plays a fight in which one fighter uses one art and all others only strike, to see what the art does. */
export class Rehearsal {
  private readonly others: string[];

  constructor(private readonly tables: ConfigPackage) {
    this.others = Object.keys(tables.Hero).slice(0, 6);
    for (const sheet of [tables.HeroLevelUp, tables.MonsterLevelUp])
      for (const row of Object.values(sheet)) Object.assign(row, plain);
    for (const [place, HPMultiple] of HEALTH.entries()) {
      const star = { HPMultiple, AttackMultiple: 1, DefenceMultiple: 1 };
      tables.HeroStar[STAR + place] = { ...Object.values(tables.HeroStar)[0], ...star };
      tables.MonsterStar[STAR + place] = star;
    }
    const strike = tables.SkillAttack[Number(this.others[0])];
    tables.SkillAttack[PROBE] = { ...strike, IsNormalAttack: 0, SkillDamage: 100 };
    const anySkill = Object.values(tables.Skill).find(({ Type }) => Type === 1)!;
    tables.Skill[PROBE] = { ...anySkill, AttackID: PROBE, TriggerType: 4, TriggerValue: 1.5 };
    beginGame(1, tables);
    const { HeroData } = GameDataManager.Instance;
    for (const hero of Object.keys(tables.Hero)) HeroData.AddHero(hero);
  }

  /** Plays the art in that slot as its master has it at a level, and tells what it did. */
  perform(master: number, slot: 1 | 2, art: number, level: number): Performance {
    const isHero = master in this.tables.Hero;
    const witness = new Witness(art);
    const battle = BattleManager.Instance;
    const rows = [this.tables.Hero, this.tables.Monster].map((sheet) => structuredClone(sheet));
    this.castParts(master, slot, isHero, level);
    battle.stage = witness;
    try {
      quietly(() => battle.EnterFightMode(FightMode.Occupy, { levelBuildingID: HOUSE, levelID: 0, chapterID: 0 }));
      for (const actor of battle.actors.all) actor.Hp = actor.MaxHp * LEFT[actor.PID];
      const actor = battle.actors
        .GetActorListByActorType(isHero ? ActorType.Hero : ActorType.Enemy)
        .find(({ PID }) => PID === MASTER)!;
      EventDispacher.Instance.Dispach(GEvent.StartFight);
      const when = this.provoke(actor, witness);
      this.pass(AFTERWARDS);
      return { when, ...this.effects(actor, witness) };
    } finally {
      battle.stage = null;
      quietly(() => battle.Clear());
      [this.tables.Hero, this.tables.Monster].forEach((sheet, index) => void Object.assign(sheet, rows[index]));
    }
  }

  /** Fills both sides: every other fighter gets the probe as his only art. */
  private castParts(master: number, slot: 1 | 2, isHero: boolean, level: number): void {
    const { Hero, Monster, LevelBuilding } = this.tables;
    const probe = { SkillID3: PROBE, SkillID3Upgrade: '1' };
    const nothingElse = { SkillID1: '', SkillID2: '', ...probe };
    const heroes = this.others.filter((id) => Number(id) !== master).slice(0, 5);
    for (const id of heroes) Object.assign(Hero[id], nothingElse);
    if (isHero) heroes[MASTER] = String(master);
    Object.assign((isHero ? Hero : Monster)[master], { [`SkillID${3 - slot}`]: '' }, probe);
    const guard = Number(Object.keys(Monster).find((id) => Number(id) !== master) ?? GUARD);
    Object.assign(Monster[guard], nothingElse);
    const { HeroData } = GameDataManager.Instance;
    for (const [place, id] of heroes.entries()) {
      Object.assign(HeroData.GetHeroDataByID(id)!, { HeroLevel: level, HeroStarID: STAR + place });
    }
    const lineup = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
    lineup.FightHerosInited = true;
    lineup.FightingHeros = heroes;
    const guards = numbers(5, 0).flatMap((place) => [
      [`Monster${place + 1}ID`, !isHero && place === MASTER ? master : guard],
      [`Monster${place + 1}Star`, STAR + place],
      [`Monstet${place + 1}Level`, level],
    ]);
    LevelBuilding[HOUSE] = { ...Object.values(LevelBuilding)[0], ...Object.fromEntries(guards) };
  }

  private pass(seconds: number, isOver = () => false): void {
    const battle = BattleManager.Instance;
    const end = battle.FightTime + seconds;
    while (battle.FightTime < end && battle.GetFightLogic()?.IsOn && !isOver()) battle.OnUpdate(SECONDS / 2);
  }

  /** Finds out when the art is used: waits for it, then lowers the master's health step by step, then fells him. */
  private provoke(master: Actor, { casts }: Witness): Performance['when'] {
    const { skills } = BattleManager.Instance;
    this.pass(PATIENCE, () => casts.length > 0 || skills.HasGreatArtDue(master));
    if (casts.length) {
      const first = casts[0];
      this.pass(PATIENCE, () => casts.length > 1);
      const rest = casts[1] - first;
      // Arts that come at intervals wait as long before the first time as between the others.
      const isEven = Math.abs(first - master.row.DelayAttackTime - rest) < SECONDS / 2;
      return { kind: 'every', value: isEven ? Math.round(rest * 100) / 100 : Number.NaN };
    }
    if (skills.HasGreatArtDue(master)) return { kind: 'start' };
    for (let value = 99; value > 0; value--) {
      master.Hp = (master.MaxHp * value) / 100 + 1;
      master.Hurt(new DamageData({ Damage: 1 }));
      if (skills.HasGreatArtDue(master)) return { kind: 'below', value };
    }
    master.Hurt(new DamageData({ Damage: master.MaxHp }));
    return { kind: 'defeated' };
  }

  private effects(master: Actor, witness: Witness): Omit<Performance, 'when'> {
    const of = ({ Camp: camp, PID: place }: Actor): Effect => ({ isFoe: camp !== master.Camp, place });
    // Only buffs of the first cast count: an art that comes again gives more.
    const gifts = [...witness.carried].filter(([{ sender }]) => sender === master);
    const carriers = gifts.filter(([, { from }]) => from === gifts[0][1].from);
    return {
      struck: witness.struck.map(({ actor, amount }) => ({ ...of(actor), amount })),
      healed: [...witness.healed].map(([actor, amounts]) => ({ ...of(actor), amounts })),
      changed: carriers.flatMap(([{ receiver }, { from, to }]) => {
        const odd = witness.odd.get(receiver.UID);
        return odd ? [{ ...of(receiver), ...odd, seconds: Math.round((to - from) * 10) / 10 }] : [];
      }),
      unseen: carriers
        .filter(([{ receiver }]) => !witness.odd.has(receiver.UID) && !witness.healed.has(receiver))
        .map(([{ receiver, Type }]) => ({ ...of(receiver), buff: BuffEffectType[Type] })),
    };
  }
}
