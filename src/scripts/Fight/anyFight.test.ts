import { Measures } from '@balance/fights/Measures';
import { buildPackage, type ConfigPackage } from '@content/package';
import { random } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { newGame } from '@game/testing/newGame';
import { beforeEach, expect, it } from 'vitest';
import { FightMode } from '../rules/FightMode';
import type { Actor } from './Actor/Actor';
import { BattleManager } from './BattleManager';
import type { CutIn } from './FightStage';
import { timeFight } from './fightOut';

/** A building that stands in no town, so that fights for it change nothing. */
const HOUSE = 999999;
const house = { levelBuildingID: HOUSE, levelID: 0, chapterID: 0 };
const PLACES = [0, 1, 2, 3, 4];

let tables: ConfigPackage;
let everybody: string[];

beforeEach(() => {
  tables = buildPackage();
  everybody = Object.keys(tables.Hero);
  // Heroes guard the building too, so that both sides have last arts and heal each other.
  for (const id of everybody) tables.Monster[id] = { ...tables.Hero[id], MonsterType: 0 };
  newGame({}, tables);
  const { HeroData } = GameDataManager.Instance;
  for (const id of everybody) HeroData.AddHero(id);
});

/** Counts the last arts, and fighters who fall more than once. */
class Witness extends Measures {
  lastArts = 0;
  fellTwice = 0;
  private readonly fallen = new WeakSet<Actor>();
  override falls(fighter: Actor): void {
    super.falls(fighter);
    if (this.fallen.has(fighter)) this.fellTwice++;
    this.fallen.add(fighter);
  }
  override cutInEnds({ caster }: CutIn): void {
    if (caster.IsDie) this.lastArts++;
  }
}

/** Places heroes against others of their level. */
function seat(team: string[], gang: string[], level: number): void {
  const lineup = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  lineup.FightHerosInited = true;
  lineup.FightingHeros = PLACES.map((place) => team[place] ?? null);
  for (const id of team) Object.assign(GameDataManager.Instance.HeroData.GetHeroDataByID(id)!, { HeroLevel: level });
  const guards = PLACES.flatMap((place) => [
    [`Monster${place + 1}ID`, gang[place] ?? ''],
    [`Monster${place + 1}Star`, 1001],
    [`Monstet${place + 1}Level`, level],
  ]);
  tables.LevelBuilding[HOUSE] = { ...Object.values(tables.LevelBuilding)[0], ...Object.fromEntries(guards) };
}

/** A random fight of one to five against one to five; the same number gives the same fight. */
function drawLots(number: number): void {
  random.seed(number);
  const draw = () => MathUtils.getRandomArrayElements(everybody, MathUtils.getBetweenRandom(1, 6));
  seat(draw(), draw(), MathUtils.getBetweenRandom(1, 180));
}

it('thousands of random fights end, hundreds of times faster than they are watched', () => {
  const witness = new Witness();
  BattleManager.Instance.stage = witness;
  const startedAt = process.cpuUsage().user;
  let watched = 0;
  for (let number = 0; number < 3000; number++) {
    drawLots(number);
    const outcome = timeFight(FightMode.Occupy, house);
    expect(outcome, `fight ${number}`).not.toBeNull();
    watched += outcome!.seconds;
    expect(BattleManager.Instance.actors.all).toEqual([]);
  }
  const reckoned = (process.cpuUsage().user - startedAt) / 1e6;
  expect(watched / reckoned).toBeGreaterThan(500);
  // A fallen fighter with a last art could keep a fight from ending.
  expect(witness.lastArts).toBeGreaterThan(300);
  expect(witness.fellTwice).toBe(0);
});

it('neither the speed nor the frames of a second decide who wins', () => {
  const battle = BattleManager.Instance;
  const numbers = Array.from({ length: 100 }, (_, index) => index);
  const winners = (speed: number, frames: number) =>
    numbers.map((number) => {
      drawLots(number);
      battle.FightSpeed = speed;
      battle.EnterFightMode(FightMode.Occupy, house);
      EventDispacher.Instance.Dispach(GEvent.StartFight);
      const rules = battle.GetFightLogic();
      while (rules?.IsOn) battle.OnUpdate(1 / frames);
      return rules?.GetFSMState();
    });
  const usual = winners(2, 60);
  expect(new Set(usual)).toEqual(new Set(['Win', 'Fail']));
  expect([winners(2, 20), winners(6, 60), winners(6, 20)]).toEqual([usual, usual, usual]);
});

it.each([
  ['the first to fall has lost', 1, 'Win'],
  ['a fighter with an art still to come falls last', 10, 'Fail'],
])('of two who fell each other at once %s', (_, level, result) => {
  // A hero whose last art is a blow.
  const clerk = everybody.find((id) => {
    const { TriggerType, AttackID } = tables.Skill[Number(tables.Hero[id].SkillID2)];
    return TriggerType === 3 && tables.SkillAttack[AttackID].SkillType === 1;
  })!;
  for (const sheet of [tables.HeroLevelUp, tables.MonsterLevelUp]) Object.assign(sheet[level], { HP: 1, MissRate: 0 });
  tables.Setting.FightNormalAtkInitDelay.Value = '1;1';
  seat([clerk], [clerk], level);
  expect(timeFight(FightMode.Occupy, house)?.result).toBe(result);
});
