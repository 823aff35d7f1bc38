/**
 * What the game cannot do yet, played on paper: fights, exchanges and daily gifts. Whoever
 * builds one of them for the game lets the simulated players use that, and takes the paper away.
 */
import { ConfigType } from '@content/ConfigType';
import { random } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { GOLD_KEY, SILVER_KEY } from '../../goods';
import type { Cell, FighterLevel, FighterStar } from '../../rows';
import { parameters } from '../parameters';
import { heroes, heroRow, own, receive, setting, sheet } from './hands';

const tell = EventDispacher.Instance;

// Fights, as blows that are exchanged

interface Fighter {
  attack: number;
  defense: number;
  health: number;
  every: number;
  critRate: number;
  critDamage: number;
  missRate: number;
}

const fighter = (level: FighterLevel, star: FighterStar): Fighter => ({
  attack: level.Attack * star.AttackMultiple,
  defense: level.Defense * star.DefenceMultiple,
  health: level.HP * star.HPMultiple,
  every: Math.floor(level.AttackSpeed),
  critRate: level.CritRate,
  critDamage: level.CritDamage,
  missRate: level.MissRate,
});

/** The number that stands beside a fighter. */
const power = ({ attack, every, health }: Fighter): number => Math.ceil(((attack / every) * health) / 1000);
const powerOf = (side: Fighter[]): number => side.reduce((sum, one) => sum + power(one), 0);

const fighterOf = ({ HeroLevel, HeroStarID }: HeroEntry): Fighter =>
  fighter(sheet(ConfigType.HeroLevelUp)[HeroLevel], sheet(ConfigType.HeroStar)[HeroStarID]);

/** The strongest heroes, as many as there are places. */
export function lineup(): HeroEntry[] {
  const places = own().GetDataByType(SaveDataType.Fight);
  const count = [0, 1, 2, 3, 4].filter((place) => !places.IsHeroFightPosLock(place)).length;
  const ranked = heroes().map((hero) => ({ hero, power: power(fighterOf(hero)) }));
  ranked.sort((one, other) => other.power - one.power);
  return ranked.slice(0, count).map(({ hero }) => hero);
}

/** A row with guards: a building or a stage. */
export type Guarded = object;

function guardsOf(stage: Guarded): Fighter[] {
  const row = stage as Record<string, Cell>;
  return [1, 2, 3, 4, 5].flatMap((place) => {
    const star = row[`Monster${place}Star`];
    const level = row[`Monster${place}Level`] || row[`Monstet${place}Level`];
    if (!star || !level) return [];
    return [fighter(sheet(ConfigType.MonsterLevelUp)[level], sheet(ConfigType.MonsterStar)[star])];
  });
}

export const ownPower = (): number => powerOf(lineup().map(fighterOf));
export const guardPower = (stage: Guarded): number => powerOf(guardsOf(stage));

/** What the skills of either side amount to: so many times the attack, every so many seconds. */
const skills = { heroes: { every: 8, force: 2.2 }, guards: { every: 10, force: 1.6 } };

interface Standing extends Fighter {
  place: number;
  left: number;
  strikesIn: number;
  skillIn: number;
}

const STEP = 0.5;
const LONGEST = 300;

/** Power misleads when the numbers of fighters differ, so the blows are played out. */
export function fight(stage: Guarded): { won: boolean; seconds: number } {
  const stand = (side: Fighter[], skill: { every: number }): Standing[] =>
    side.map((one, place) => ({
      ...one,
      place,
      left: one.health,
      strikesIn: 1 + 2 * random.next(),
      skillIn: skill.every,
    }));
  const friends = stand(lineup().map(fighterOf), skills.heroes);
  const guards = stand(guardsOf(stage), skills.guards);

  const strike = (attacker: Standing, enemies: Standing[], force: number) => {
    const distance = (enemy: Standing) => Math.abs(enemy.place - attacker.place);
    const standing = enemies.filter((enemy) => enemy.left > 0).sort((one, other) => distance(one) - distance(other));
    const enemy = standing[0];
    if (!enemy || random.next() < enemy.missRate) return;
    const crit = random.next() < attacker.critRate ? 1 + attacker.critDamage : 1;
    enemy.left -= Math.max(1, attacker.attack * force - enemy.defense) * crit;
  };
  const act = (side: Standing[], enemies: Standing[], skill: { every: number; force: number }) => {
    for (const one of side) {
      if (one.left <= 0) continue;
      one.skillIn -= STEP;
      one.strikesIn -= STEP;
      if (one.skillIn <= 0) {
        one.skillIn = skill.every;
        one.strikesIn = one.every;
        strike(one, enemies, skill.force);
      } else if (one.strikesIn <= 0) {
        one.strikesIn = one.every;
        strike(one, enemies, 1);
      }
    }
  };
  const isStanding = (side: Standing[]) => side.some((one) => one.left > 0);

  // The clock of a fight runs twice as fast as the player's.
  for (let time = 0; time < LONGEST; time += STEP) {
    act(friends, guards, skills.heroes);
    act(guards, friends, skills.guards);
    if (!isStanding(guards)) return { won: true, seconds: time / 2 };
    if (!isStanding(friends)) return { won: false, seconds: time / 2 };
  }
  return { won: false, seconds: LONGEST / 2 };
}

/** A fight of the jianghu, or one of its games, was won. */
export function tellOfWin(): void {
  tell.Dispach(GEvent.FinishJianghuFuBen);
}

// Exchanges

const pick = <Item>(list: Item[]): Item => list[Math.floor(random.next() * list.length)];

const RARE = 3;

/** Cards of rare heroes that could be given away. */
export const spareCards = (): number =>
  heroes().reduce((sum, hero) => sum + (heroRow(hero).Quality === RARE ? hero.HeroNum - 1 : 0), 0);

/** Gives spare cards for a hero that is wished for. Returns false when they are too few. */
export function exchange(wish = 1): boolean {
  const { CostNum, Quality, JobType, Camp } = sheet(ConfigType.HeroExchange)[wish];
  let missing = Math.ceil(CostNum / setting('RareHeroValue'));
  if (spareCards() < missing) return false;
  for (const hero of heroes().filter((one) => heroRow(one).Quality === RARE)) {
    const given = Math.min(missing, hero.HeroNum - 1);
    own().ReduceItem(ItemGoodsType.Hero, given, hero.HeroID);
    missing -= given;
  }
  const fitting = own().HeroData.GetHeroIDListByQualiyJobCamp(Quality, Number(JobType), Number(Camp));
  const heroID = pick(fitting);
  own().AddItem(ItemGoodsType.Hero, 1, heroID);
  tell.Dispach(GEvent.ExchangeSuccess, heroID);
  return true;
}

// Gifts

/** What check-in, daily tasks and the like come to. */
export function receiveDailyGifts(day: number): void {
  const { yuanbao, silverKeys, goldKeysPerWeek } = parameters.daily;
  own().AddItem(ItemGoodsType.yuanbao, yuanbao);
  receive(SILVER_KEY, silverKeys);
  if (day % 7 === 6) receive(GOLD_KEY, goldKeysPerWeek);
}
