import { Measures } from '@balance/fights/Measures';
import { AttackTargetType, SkillTriggerType } from '@content/kinds/fights';
import { buildPackage, type ConfigPackage } from '@content/package';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { FightMode } from '@game/rules/FightMode';
import { newGame } from '@game/testing/newGame';
import { beforeEach, expect, it } from 'vitest';
import type { Actor } from './Actor/Actor';
import { BattleManager } from './BattleManager';
import { DamageData } from './DamageData';
import type { CutIn } from './FightStage';
import type { FightWindows } from './FightWindows';
import type { BaseSkill } from './Skill/BaseSkill';

const HOUSE = 999999;
const HEROES = ['10001', '10002', '10003'];
/** An art that no hero has in the real tables. */
const ART = 999001;

/** Records whose arts were announced and when they landed, who fell, and when the arts were cast. */
class Witness extends Measures {
  introduced: number[] = [];
  course: (number | 'lands' | 'ends')[] = [];
  fallen: string[] = [];
  castAt: number[] = [];
  override cutInBegins(cutIn: CutIn): void {
    super.cutInBegins(cutIn);
    this.introduced.push(cutIn.caster.PID);
    this.course.push(cutIn.caster.PID);
  }
  override castHits(): void {
    this.course.push('lands');
  }
  override cutInEnds(): void {
    this.course.push('ends');
  }
  override falls(fighter: Actor): void {
    this.fallen.push(`${fighter.DirScale < 0 ? 'hero' : 'guard'} ${fighter.PID}`);
  }
  override castBegins({ SkillID }: BaseSkill): void {
    if (SkillID === ART) this.castAt.push(BattleManager.Instance.FightTime);
  }
}

const plain = { Attack: 100, Defense: 0, HP: 1000, AttackSpeed: 3, CritRate: 0, CritDamage: 0, MissRate: 0 };
let tables: ConfigPackage;
let witness: Witness;
const battle = () => BattleManager.Instance;
const step = (seconds: number) => {
  for (let left = seconds; left > 1e-6; left -= 0.02) battle().OnUpdate(0.01);
};

/** Places so many heroes with one art against a guard. The fight runs at double speed. */
function meet(count: number, art: object, cast: object, hero: object = {}, guard: object = {}): Actor[] {
  Object.assign(tables.HeroLevelUp[1], plain, hero);
  Object.assign(tables.MonsterLevelUp[1], plain, guard);
  const strike = tables.SkillAttack[HEROES[0]];
  tables.SkillAttack[ART] = { ...strike, IsNormalAttack: 0, SkillDamage: 5000, CutInTime: 1, ...cast };
  for (const id of HEROES) {
    Object.assign(tables.Hero[id], { SkillID1: ART, SkillID1Upgrade: '1', SkillID2: '', SkillID3: '' });
  }
  tables.Skill[ART] = { ...tables.Skill[700111], AttackID: ART, ...art };
  const lineup = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  lineup.FightHerosInited = true;
  lineup.SetHeroFightPosUnlock(0);
  lineup.FightingHeros = [0, 1, 2, 3, 4].map((place) => (place < count ? HEROES[place] : null));
  battle().FightSpeed = 2;
  battle().EnterFightMode(FightMode.Occupy, { levelBuildingID: HOUSE, levelID: 0, chapterID: 0 });
  EventDispacher.Instance.Dispach(GEvent.StartFight);
  return battle().actors.GetActorListByActorType(1).slice();
}
const result = () => {
  const rules = battle().GetFightLogic();
  while (rules?.IsOn) step(0.1);
  return rules?.GetFSMState();
};

beforeEach(() => {
  tables = buildPackage();
  tables.LevelBuilding[HOUSE] = { ...tables.LevelBuilding[33005], Monster2ID: '' };
  newGame({}, tables);
  for (const id of HEROES) GameDataManager.Instance.HeroData.AddHero(id);
  witness = new Witness();
  battle().stage = witness;
  return () => {
    battle().stage = null;
  };
});

const { Dead, Init, CD } = SkillTriggerType;
const first = { TriggerType: Init, TriggerValue: 0 };
const last = { TriggerType: Dead, TriggerValue: 0 };

it('the last art of the last hero lands before the fight is decided', () => {
  meet(1, last, { AttackTargetType: AttackTargetType.AllEneneis }, { HP: 1 });
  expect([result(), witness.introduced, witness.fallen]).toEqual(['Win', [0], ['guard 0', 'hero 0']]);
});

it('an art without a target is not announced', () => {
  meet(1, last, { AttackTargetType: AttackTargetType.AllFriends, SkillType: 2 }, { HP: 1 });
  expect([result(), witness.introduced, witness.fallen]).toEqual(['Fail', [], ['hero 0']]);
});

it('a hero who falls while his art is queued falls once, and his art is dropped', () => {
  const heroes = meet(3, first, { AttackTargetType: AttackTargetType.Target, SkillDamage: 1 });
  step(1);
  const blow = () => new DamageData({ Damage: 9999 });
  // The first hero's art is being announced, so he can't be hurt.
  for (const hero of heroes.slice(0, 2)) hero.Hurt(blow());
  expect(heroes.map(({ Hp, MaxHp }) => Hp / MaxHp)).toEqual([1, 0, 1]);
  expect(result()).toBe('Win');
  expect([witness.introduced, witness.fallen]).toEqual([
    [0, 2],
    ['hero 1', 'guard 0'],
  ]);
});

it.each([2, 6])('of three arts at once each lands before the next is announced (at speed %i)', (speed) => {
  meet(3, first, { AttackTargetType: AttackTargetType.AllEneneis, SkillDamage: 1 });
  battle().FightSpeed = speed;
  let held = 0;
  for (let seconds = 0; seconds < 4; seconds += 0.01) {
    battle().OnUpdate(0.01);
    if (battle().skills.CurSkillFeature) held += 0.01;
  }
  // The last one is cast when the fight goes on: nobody waits for it.
  expect(witness.course.slice(0, 8)).toEqual([0, 'lands', 'ends', 1, 'lands', 'ends', 2, 'ends']);
  expect(new Set(witness.castAt).size).toBe(1);
  // Each would have been announced for a second.
  expect(held).toBeLessThan(speed > 2 ? 1.1 : 2.3);
});

it('of two arts at once the first lands before the next is announced, however slowly it flies', () => {
  meet(2, first, { AttackTargetType: AttackTargetType.AllEneneis, SkillDamage: 1, MoveSpeed: 60 });
  step(30);
  expect(witness.course.slice(0, 4)).toEqual([0, 'lands', 'ends', 1]);
});

it('an art that can be used once can be used once in each stage of a gauntlet', () => {
  meet(1, first, { AttackTargetType: AttackTargetType.AllEneneis }, { HP: 1e6 });
  const confirms: (() => void)[] = [];
  const show = (_: unknown, { exitFightCb }: { exitFightCb: () => void }) => void confirms.push(exitFightCb);
  for (const level of Object.values(tables.MonsterLevelUp)) Object.assign(level, { HP: 1, MissRate: 0 });
  battle().EnterFightMode(FightMode.WulinDuplicate, { levelID: 35001, chapterID: 3601 });
  battle().windows = { show } as unknown as FightWindows;
  EmbattleManager.Instance.SetHeroGoFight(HEROES[0]);
  for (let stage = 1; stage <= 3; stage++) {
    EventDispacher.Instance.Dispach(GEvent.StartFight);
    step(10);
    confirms.pop()?.();
    expect(witness.introduced).toHaveLength(stage);
  }
});

it.each([5, 6, 7, 8, 9, 10, 11])('an art that is used every %i seconds is never late', (TriggerValue) => {
  const [hero] = meet(1, { TriggerType: CD, TriggerValue }, { SkillDamage: 0 }, {}, { HP: 1e6 });
  hero.IsInvincible = true;
  step(41);
  const due = [1, 2, 3].map((times) => times * TriggerValue + hero.row.DelayAttackTime);
  expect(witness.castAt.slice(0, 3).map((at) => at.toFixed(2))).toEqual(due.map((at) => at.toFixed(2)));
});
