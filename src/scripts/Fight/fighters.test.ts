import { AttackTargetType, BuffEffectType, type BuffName } from '@content/kinds/fights';
import { buildPackage, type ConfigPackage } from '@content/package';
import { random } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { newGame } from '@game/testing/newGame';
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { ActorType } from '../rules/FightUtils';
import type { Actor } from './Actor/Actor';
import { BattleManager } from './BattleManager';
import { DamageData } from './DamageData';

const HERO = 10001;
const GUARD = 21001;
/** Ids that the real tables don't have. */
const CAST = 999001;
const BUFF = 999002;

let tables: ConfigPackage;
const battle = () => BattleManager.Instance;

/** The values of all fighters in these tests. */
const makings = { Attack: 100, Defense: 0, HP: 1000, AttackSpeed: 3, CritRate: 0, CritDamage: 0, MissRate: 0 };

function join(type: ActorType.Hero | ActorType.Enemy, place: number, change: Partial<typeof makings> = {}): Actor {
  const isHero = type === ActorType.Hero;
  Object.assign(tables[isHero ? 'HeroLevelUp' : 'MonsterLevelUp'][1], makings, change);
  const entry = { ItemID: String(isHero ? HERO : GUARD), ItemLevel: 1, ItemStar: 1, PID: place };
  return battle().actors.CreateActor(entry, type)!;
}
const hero = (place = 0, change?: Partial<typeof makings>) => join(ActorType.Hero, place, change);
const guard = (place = 0, change?: Partial<typeof makings>) => join(ActorType.Enemy, place, change);

beforeAll(() => {
  tables = buildPackage();
  const plain = { AttackMultiple: 1, DefenceMultiple: 1, HPMultiple: 1 };
  tables.HeroStar[1] = { ...tables.HeroStar[1101], ...plain };
  tables.MonsterStar[1] = plain;
});
beforeEach(() => void newGame({}, tables));

describe('a blow', () => {
  it.each<[string, Partial<DamageData>, Partial<typeof makings>, damage: number, health: number]>([
    ['is softened, then doubled by luck', { Damage: 100, IsCrit: true, CritDamage: 0.5 }, { Defense: 30 }, 105, 395],
    ['leaves whole numbers', { Damage: 100, IsCrit: true, CritDamage: 0.25 }, { Defense: 30 }, 87.5, 412],
    ['always hurts a little', { Damage: 10 }, { Defense: 50 }, 1, 499],
    ['takes no more than there is', { Damage: 9999 }, {}, 9999, 0],
    ['may miss', { Damage: 100 }, { MissRate: 1 }, 100, 500],
    ['may be a healing, which no defence softens', { Damage: -300 }, { Defense: 50 }, -300, 800],
    ['heals no more than there was', { Damage: -9999 }, {}, -9999, 1000],
  ])('%s', (_, blow, change, damage, health) => {
    const fighter = hero(0, change);
    fighter.Hp = 500;
    const record = new DamageData(blow);
    fighter.Hurt(record);
    expect([record.Damage, fighter.Hp, fighter.IsDie]).toEqual([damage, health, health === 0]);
    expect(record.IsMiss).toBe(change.MissRate === 1);
  });

  it('does no damage to a fighter whom a tester protects, but he can be healed', () => {
    const fighter = hero();
    fighter.Hp = 500;
    fighter.IsInvincible = true;
    fighter.Hurt(new DamageData({ Damage: 100 }));
    expect(fighter.Hp).toBe(500);
    fighter.Hurt(new DamageData({ Damage: -100 }));
    expect(fighter.Hp).toBe(600);
  });

  it('does nothing to the fallen', () => {
    const fighter = hero();
    fighter.Hurt(new DamageData({ Damage: 2000 }));
    fighter.Hurt(new DamageData({ Damage: -500 }));
    expect([fighter.Hp, fighter.IsDie, battle().actors.all]).toEqual([0, true, []]);
  });
});

describe('aiming', () => {
  /** Five on each side; the caster stands in place 1, and faces the guard there. */
  function meet() {
    const health = [400, 900, 300, 900, 700];
    const [heroes, guards] = [hero, guard].map((add) => health.map((Hp, place) => Object.assign(add(place), { Hp })));
    heroes[1].UpdateAttackTarget();
    return { caster: heroes[1], heroes, guards };
  }
  const aim = (caster: Actor, kind: AttackTargetType, count?: number) =>
    battle()
      .actors.GetTargetsByAttackTargetType(caster, kind, count)
      .map(({ PID, ActorType: type }) => (type === caster.ActorType ? `friend ${PID}` : `foe ${PID}`));

  it.each<[keyof typeof AttackTargetType, string[]]>([
    ['None', []],
    ['Target', ['foe 1']],
    ['Enemy_Adjacency', ['foe 1', 'foe 0', 'foe 2']],
    ['Enemy_HP_MAX', ['foe 1']],
    ['Enemy_HP_MIN', ['foe 2']],
    ['AllEneneis', ['foe 0', 'foe 1', 'foe 2', 'foe 3', 'foe 4']],
    ['Self', ['friend 1']],
    ['Friend_Adjacency', ['friend 1', 'friend 0', 'friend 2']],
    ['Friend_HP_MIN', ['friend 2']],
    ['Friend_HP_MAX', ['friend 1']],
    ['AllFriends', ['friend 0', 'friend 1', 'friend 2', 'friend 3', 'friend 4']],
  ])('%s', (kind, targets) => expect(aim(meet().caster, AttackTargetType[kind])).toEqual(targets));

  it('by chance finds as many others as there are', () => {
    const { caster } = meet();
    expect(new Set(aim(caster, AttackTargetType.RandomEnemy, 3)).size).toBe(3);
    expect(aim(caster, AttackTargetType.RandomFriend, 9)).toHaveLength(5);
  });

  it('knows strong and weak by what they can do', () => {
    const { caster, guards } = meet();
    for (const foe of guards) Object.assign(foe, { FightPower: [30, 10, 50, 40, 20][foe.PID] });
    expect(aim(caster, AttackTargetType.Enemey_FightPower_MIN)).toEqual(['foe 1']);
    expect(aim(caster, AttackTargetType.Enemey_FightPower_MAX)).toEqual(['foe 2']);
  });

  it('takes the nearest, of two the first, and never the fallen', () => {
    const { heroes, guards } = meet();
    const target = () => {
      heroes[2].UpdateAttackTarget();
      return heroes[2].AttackTarget?.PID;
    };
    const found = [target()];
    for (const place of [2, 1, 3, 0, 4]) {
      guards[place].Hurt(new DamageData({ Damage: 1000 }));
      found.push(target());
    }
    expect(found).toEqual([2, 1, 3, 0, 4, undefined]);
  });
});

describe('a cast', () => {
  /** The health that a guard loses by a cast when the caster has `buffs`. */
  function lossBy(row: object, buffs: [BuffEffectType, number][] = [], attack = 100): number {
    const [caster, foe] = [hero(0, { Attack: attack }), guard()];
    tables.SkillAttack[CAST] = { ...tables.SkillAttack[HERO], ...row };
    buffs.forEach(([BuffEffectType, BuffValue], index) => {
      tables.Buff[BUFF + index] = { ...Object.values(tables.Buff)[0], BuffEffectType, BuffValue };
      battle().buffs.AddBuff(BUFF + index, caster);
    });
    caster.UpdateAttackTarget();
    battle().skills.PlaySkill(CAST, caster);
    for (let step = 0; step < 200; step++) battle().skills.OnUpdate(0.02);
    return 1000 - foe.Hp;
  }
  const skill = { IsNormalAttack: 0, SkillDamage: 150 };

  it.each<[string, object, [BuffEffectType, number][], number]>([
    ['a strike does what its owner can', {}, [], 100],
    ['half as much again', {}, [[BuffEffectType.AddAttackPer, 50]], 150],
    [
      'nothing but what is added flat',
      {},
      [
        [BuffEffectType.ReduceAttackPer, 150],
        [BuffEffectType.AddAttack, 20],
      ],
      20,
    ],
    ['a skill does its share', skill, [], 150],
    [
      'a skill heeds only what raises skills',
      skill,
      [
        [BuffEffectType.AddAttackPer, 50],
        [BuffEffectType.AddSkillAtkPer, 10],
      ],
      165,
    ],
    ['no buff does more than six times as much', {}, [[BuffEffectType.AddAttackPer, 900]], 600],
  ])('%s', (_, row, buffs, loss) => expect(lossBy(row, buffs)).toBe(loss));

  it('strikes all of its targets with the same luck', () => {
    const caster = hero(2, { CritRate: 0.5, CritDamage: 1 });
    const guards = [0, 1, 2, 3, 4].map((place) => guard(place));
    tables.SkillAttack[CAST] = { ...tables.SkillAttack[HERO], AttackTargetType: AttackTargetType.AllEneneis };
    random.seed(3);
    const losses = Array.from({ length: 12 }, () => {
      caster.UpdateAttackTarget();
      for (const foe of guards) foe.Hp = foe.MaxHp;
      battle().skills.PlaySkill(CAST, caster);
      for (let step = 0; step < 200; step++) battle().skills.OnUpdate(0.02);
      return new Set(guards.map((foe) => 1000 - foe.Hp));
    });
    expect(losses.every(({ size }) => size === 1)).toBe(true);
    expect(new Set(losses.flatMap((loss) => [...loss]))).toEqual(new Set([100, 200]));
  });
});

describe('a cast finds its targets when it lands', () => {
  /** Health that two guards lose when something happens while a blow for one of them is in the air. */
  function lossesAfter(kind: AttackTargetType, meanwhile: (caster: Actor, guards: Actor[]) => void): number[] {
    const [caster, ...guards] = [hero(0), guard(0), guard(1)];
    guards[0].Hp = 900;
    tables.SkillAttack[CAST] = { ...tables.SkillAttack[HERO], AttackTargetType: kind };
    caster.UpdateAttackTarget();
    battle().skills.PlaySkill(CAST, caster);
    meanwhile(caster, guards);
    const before = guards.map(({ Hp }) => Hp);
    for (let step = 0; step < 200; step++) battle().skills.OnUpdate(0.02);
    return guards.map(({ Hp }, place) => before[place] - Hp);
  }
  const kill = (actor: Actor) => actor.Hurt(new DamageData({ Damage: 2000 }));
  const { Target, Enemy_HP_MIN, AllEneneis } = AttackTargetType;

  it.each<[string, AttackTargetType, Parameters<typeof lossesAfter>[1], number[]]>([
    ['the weakest', Enemy_HP_MIN, () => {}, [100, 0]],
    ['the next one, when he has fallen', Enemy_HP_MIN, (_, [first]) => kill(first), [0, 100]],
    ['nobody else, when it was for him alone', Target, (_, [first]) => kill(first), [0, 0]],
    ['nobody, when its master has fallen', Target, (caster) => kill(caster), [0, 0]],
    ['all the same, when it was for everybody', AllEneneis, (caster) => kill(caster), [100, 100]],
  ])('%s', (_, kind, meanwhile, losses) => expect(lossesAfter(kind, meanwhile)).toEqual(losses));
});

describe('a buff', () => {
  function give(row: object, receiver: Actor, sender?: Actor) {
    tables.Buff[BUFF] = { ...Object.values(tables.Buff)[0], DurationType: 2, Duration: 3, TriggerTimes: '', ...row };
    return battle().buffs.AddBuff(BUFF, receiver, sender);
  }
  const pass = (seconds: number) => {
    for (let step = 0; step < seconds * 50; step++) battle().buffs.OnUpdate(0.02);
  };
  const ticks = { TriggerTimes: 3, TriggerInterval: 1 };

  it.each<[string, object, number[]]>([
    ['heals by its own value', { BuffEffectType: BuffEffectType.AddHP, BuffValue: 20, ...ticks }, [120, 140, 160, 160]],
    [
      'heals by the healer’s strength',
      { BuffEffectType: BuffEffectType.AddHPPer, BuffValue: 10, ...ticks },
      [135, 170, 205, 205],
    ],
    [
      'heals as much as its text says, which is a whole number',
      { BuffEffectType: BuffEffectType.AddHPPer, BuffValue: 9, ...ticks },
      [132, 164, 196, 196],
    ],
    ['without ticks heals nobody', { BuffEffectType: BuffEffectType.AddHP, BuffValue: 20 }, [100, 100, 100, 100]],
    ['hurts once', { BuffEffectType: BuffEffectType.LostHP, BuffValue: 30 }, [70, 70, 70, 70]],
  ])('%s', (_, row, health) => {
    const healer = hero(0, { Attack: 350 });
    const receiver = hero(1);
    receiver.Hp = 100;
    give(row, receiver, healer);
    const seen = health.map(() => {
      pass(1);
      return receiver.Hp;
    });
    expect(seen).toEqual(health);
  });

  const health = (bearer: Actor) => bearer.Hp;
  /** The value of a fighter that shows a buff's effect. */
  const traces: Record<BuffName, (bearer: Actor) => number> = {
    AddHP: health,
    AddHPPer: health,
    LostHP: health,
    AddAttack: (bearer) => bearer.AddAttack,
    ReduceAttack: (bearer) => bearer.AddAttack,
    AddAttackPer: (bearer) => bearer.AddAttackPer,
    ReduceAttackPer: (bearer) => bearer.AddAttackPer,
    AddSkillAtkPer: (bearer) => bearer.AddSkillDamagePer,
    ReduceSkillAtkPer: (bearer) => bearer.AddSkillDamagePer,
  };
  it.each(Object.keys(traces) as BuffName[])('of the kind %s does something', (name) => {
    const bearer = hero();
    bearer.Hp = 500;
    const before = traces[name](bearer);
    give({ BuffEffectType: BuffEffectType[name], BuffValue: 20, ...ticks }, bearer);
    pass(1.1);
    expect(traces[name](bearer)).not.toBe(before);
  });

  it('changes its owner as long as it lasts, and begins anew when it is given again', () => {
    const fighter = hero();
    const weaker = { BuffEffectType: BuffEffectType.ReduceAttackPer, BuffValue: 30 };
    give(weaker, fighter);
    pass(2);
    give(weaker, fighter);
    pass(2);
    expect(fighter.AddAttackPer).toBe(-30);
    pass(1.1);
    expect(fighter.AddAttackPer).toBe(0);
  });

  it('that lasts the whole fight ends with it', () => {
    const fighter = hero();
    give({ BuffEffectType: BuffEffectType.AddAttack, BuffValue: 50, DurationType: 1, Duration: '' }, fighter);
    pass(100);
    expect(fighter.AddAttack).toBe(50);
    battle().ClearField();
    expect(fighter.AddAttack).toBe(0);
  });

  it('is not given to the fallen, nor when the tables don’t have it', () => {
    const fighter = hero();
    expect(give({ BuffEffectType: BuffEffectType.Dizziness }, fighter)).toBeNull();
    expect(battle().buffs.AddBuff(1, fighter)).toBeNull();
    fighter.Hurt(new DamageData({ Damage: 1000 }));
    expect(give({ BuffEffectType: BuffEffectType.AddHP }, fighter)).toBeNull();
  });

  it('can be given to a whole side by testers', () => {
    const [friend, foe] = [hero(), guard()];
    give({ BuffEffectType: BuffEffectType.AddAttack, BuffValue: 7 }, guard(1));
    EventDispacher.Instance.Dispach(GEvent.AddBuff, { BuffID: BUFF, ActorType: ActorType.Enemy });
    expect([friend.AddAttack, foe.AddAttack]).toEqual([0, 7]);
  });
});
