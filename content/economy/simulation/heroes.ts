/** Heroes: their levels and stars, chests and exchanges, and what they can do for a house. */
import type { SkillRow } from '../../rows';
import { addHero, type Game, idsIn, type OwnHero, setting, townOf } from './game';
import { announce } from './tasks';
import { runsAlone, workTime } from './towns';

const IN_A_BUILDING = 2;
const slots = [1, 2, 3] as const;

const workSkills = new Map<number, SkillRow[]>();

/** The skills that a hero of this level uses at work. They are asked for all day, so each list is made once. */
function workSkillsOf(game: Game, hero: number, level: number): SkillRow[] {
  const key = hero * 1000 + level;
  let found = workSkills.get(key);
  if (!found) {
    const row = game.config.Hero[hero];
    found = slots.flatMap((slot) => {
      const steps = idsIn(row[`SkillID${slot}Upgrade`]).filter((from) => level >= from).length;
      const skill = steps > 0 ? game.config.Skill[Number(row[`SkillID${slot}`]) + steps - 1] : undefined;
      return skill?.Type === IN_A_BUILDING ? [skill] : [];
    });
    workSkills.set(key, found);
  }
  return found;
}

/** How a hero's skills change a building: its coins, its speed or its prices. */
export function workFactor(game: Game, building: number, hero: number, category: number): number {
  const own = game.heroes.get(hero);
  if (!own || game.config.Hero[hero].BuildingTargetType !== game.config.Building[building].JobType) return 1;
  let factor = 1;
  for (const skill of workSkillsOf(game, hero, own.level)) {
    if (skill.SkillType === category) factor *= skill.TriggerValue;
  }
  return factor;
}

/** Tokens for the next level; never enough where the hero's star holds him back. */
export const levelPrice = (game: Game, hero: OwnHero): number =>
  hero.level < game.config.HeroStar[hero.star].MaxLevel
    ? Number(game.config.HeroLevelUp[hero.level].CostNum)
    : Number.POSITIVE_INFINITY;

export function raiseLevel(game: Game, hero: OwnHero): void {
  const price = levelPrice(game, hero);
  if (price > game.tokens) throw new Error('There are not enough tokens for this level');
  game.tokens -= price;
  hero.level++;
  announce(game, { what: 'spentTokens', amount: price });
  announce(game, { what: 'heroLevel' });
  const house = [...game.houses.values()].find((one) => one.hero === hero.id);
  if (!house) return;
  if (runsAlone(game, house) && house.left <= 0) house.left = workTime(game, house);
  announce(game, { what: 'staff', house });
}

/** For a fee, a hero gives back every token that he has cost. */
export function reset(game: Game, hero: OwnHero): void {
  game.yuanbao -= setting(game, 'HeroReset');
  for (let level = 1; level < hero.level; level++) game.tokens += Number(game.config.HeroLevelUp[level].CostNum);
  hero.level = 1;
}

/** Whose cards a star asks for, beside the hero's own. */
const wanted: Record<number, { quality: number; shared: 'Camp' | 'JobType' }> = {
  2: { quality: 3, shared: 'Camp' },
  3: { quality: 3, shared: 'JobType' },
  4: { quality: 4, shared: 'Camp' },
  5: { quality: 4, shared: 'JobType' },
  6: { quality: 5, shared: 'Camp' },
  7: { quality: 5, shared: 'JobType' },
};

/** The cards that the next star would take, or nothing when it is out of reach. */
export function cardsForStar(game: Game, hero: OwnHero, purse = game.yuanbao): [OwnHero, number][] | undefined {
  const row = game.config.Hero[hero.id];
  const star = game.config.HeroStar[hero.star];
  if (hero.star >= row.MaxStar || purse < Number(star.CostNum)) return undefined;
  const taken = new Map<OwnHero, number>();
  for (const slot of [1, 2, 3, 4, 5] as const) {
    const type = Number(star[`Cost${slot}Type`]);
    const count = Number(star[`Cost${slot}Num`]);
    if (!type || !count) continue;
    const fits = ({ id }: OwnHero) => {
      if (type === 1) return id === hero.id;
      const { quality, shared } = wanted[type];
      const other = game.config.Hero[id];
      return other.Quality === quality && other[shared] === row[shared];
    };
    const spare = (one: OwnHero) => one.copies - 1 - (taken.get(one) ?? 0);
    const giver = [...game.heroes.values()].filter((one) => fits(one) && spare(one) >= count).pop();
    if (!giver) return undefined;
    taken.set(giver, (taken.get(giver) ?? 0) + count);
  }
  return [...taken];
}

export function raiseStar(game: Game, hero: OwnHero): void {
  for (const [giver, count] of cardsForStar(game, hero) ?? []) giver.copies -= count;
  game.yuanbao -= Number(game.config.HeroStar[hero.star].CostNum);
  hero.star++;
  announce(game, { what: 'star' });
}

const chests = {
  gold: { pool: 'GoldHeroPool', great: 4 },
  supreme: { pool: 'BestHeroPool', great: 5 },
} as const;
export type Chest = keyof typeof chests;

const pick = <Item>(game: Game, list: Item[]): Item => list[Math.floor(game.chance() * list.length)];

/** Draws a hero. The first four are the same for everybody, and every tenth draw brings a great one. */
export function draw(game: Game, chest: Chest): void {
  const { pool, great } = chests[chest];
  const { draws, config } = game;
  draws[chest]++;
  let hero: number;
  if (draws.scripted < 4) {
    draws.scripted++;
    hero = setting(game, `TreasureGet${draws.scripted as 1 | 2 | 3 | 4}`);
  } else if (draws[chest] >= 10) {
    hero = Number(
      pick(
        game,
        Object.keys(config.Hero).filter((id) => config.Hero[id].Quality === great),
      ),
    );
    draws[chest] = 0;
  } else {
    const open = Object.entries(config[pool]).filter(([, row]) => row.UnlockLevel <= townOf(game).Index);
    let rest = game.chance() * open.reduce((sum, [, row]) => sum + row.Heroprobability, 0);
    const found = open.find(([, row]) => {
      rest -= row.Heroprobability;
      return rest <= 0;
    });
    hero = Number((found ?? open[0])[0]);
    if (config.Hero[hero].Quality === great) draws[chest] = 0;
  }
  addHero(game, hero);
  announce(game, { what: 'draw', amount: 1 });
}

/** Gives spare cards of rare heroes for one that is wished for. Returns false when they are too few. */
export function exchange(game: Game, wish = 1): boolean {
  const { config } = game;
  const { CostNum, Quality, JobType, Camp } = config.HeroExchange[wish];
  const worth = setting(game, 'RareHeroValue');
  const spare = [...game.heroes.values()].filter((hero) => config.Hero[hero.id].Quality === 3);
  let missing = Math.ceil(CostNum / worth);
  if (spare.reduce((sum, hero) => sum + hero.copies - 1, 0) < missing) return false;
  for (const hero of spare) {
    const given = Math.min(missing, hero.copies - 1);
    hero.copies -= given;
    missing -= given;
  }
  const fitting = Object.entries(config.Hero).filter(
    ([, hero]) => hero.Quality === Quality && (!JobType || hero.JobType === JobType) && (!Camp || hero.Camp === Camp),
  );
  addHero(game, Number(pick(game, fitting)[0]));
  announce(game, { what: 'exchange' });
  return true;
}
