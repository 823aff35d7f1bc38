/** How prices, incomes and levels grow from town to town. */
import { parameters } from './parameters';

const { coins, hero, escort } = parameters;

/** Rounds a number so that it reads well: at most so many digits that are not 0. */
export function nice(value: number, digits = 2): number {
  if (value < 1) return Math.ceil(value);
  return value < 10 ** digits ? Math.round(value) : Number(value.toPrecision(digits));
}

export const fourDigits = (value: number): number => Number(value.toPrecision(4));

/** The value at `x` on the straight lines through some points. */
export function evenlyBetween(xs: readonly number[], values: readonly number[], x: number): number {
  if (x > xs[xs.length - 1]) return values[xs.length - 1];
  const next = Math.max(
    1,
    xs.findIndex((one) => one >= x),
  );
  const part = (x - xs[next - 1]) / (xs[next] - xs[next - 1]);
  return values[next - 1] + part * (values[next] - values[next - 1]);
}

/** What a coin of the first town is worth in town n. */
export const coinScale = (town: number): number =>
  coins.scale.first ** Math.min(town - 1, coins.scale.steps) *
  coins.scale.later ** Math.max(0, town - 1 - coins.scale.steps);

/** The factor that a hero of this level brings to his house, without his stars. */
export function heroIncome(level: number): number {
  const { least, share } = hero.income;
  let multiple = 1;
  for (let reached = 1; reached < level; reached++) multiple += Math.max(least, share * multiple);
  return multiple;
}

/** Level of the best heroes in town n. */
export const heroLevel = (town: number): number => Math.max(1, Math.round(hero.town.slope * town - hero.town.late));

/** The scale of prices in a town: they grow with the coins that heroes add. */
export const priceScale = (town: number): number =>
  coinScale(town) * heroIncome(heroLevel(town)) * (1 + coins.price.slope * (town - 1)) ** coins.price.power;

/** The house level that a player reaches in town n. */
export const depth = (town: number): number => coins.depth.base + coins.depth.slope * (town - 1) ** coins.depth.power;

/** A value between that of the first towns and that of the later ones. */
function between([first, later]: readonly number[], town: number): number {
  const { from, to } = coins.door;
  return first + (later - first) * Math.min(1, Math.max(0, (town - from) / (to - from)));
}

/** The price of the house after the one at `place`, before the scale of the town. */
export function doorPrice(town: number, place: number, last: number): number {
  const { bend } = coins.door;
  const way = ((place + 1) / last) ** evenlyBetween(bend.towns, bend.values, town);
  const soldAt = Math.max(4, depth(town) * between(coins.door.at, town) * way);
  return between(coins.door.levels, town) * upgradeGold(soldAt) * coins.spread ** (place / last);
}

/** The multiplier that the player reads over a town. */
export const shownFactor = (town: number): number => Math.max(town, nice(coins.label ** (town - 1)));

/** Coins from a house level to the next, before the factors of its place. */
export const upgradeGold = (level: number): number => coins.base * coins.wait * level * coins.steep ** (level - 1);

/** Hero tokens a minute that the stages below the given one bring together. */
export function tokensBelow(stage: number): number {
  const power = escort.reward.power + 1;
  return (escort.reward.slope / power) * stage ** power;
}

const stageInTown = (town: number): number => escort.town.base + escort.town.slope * town;

/** Hero tokens a minute in town n. */
export const tokenRate = (town: number): number => tokensBelow(stageInTown(town));
