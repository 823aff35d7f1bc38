/** Houses, their coins, and the road from town to town. */

import { type Game, grant, type House, idsIn, setting, townOf } from './game';
import { workFactor } from './heroes';
import { announce, taskIds } from './tasks';

/** Categories of the skills that heroes use at work. */
export const WorkSkill = { CheaperLevels: 7, FasterWork: 8, MoreCoins: 9 };

export const openHouses = (game: Game): House[] => [...game.houses.values()].filter((house) => house.isOpen);

/** The one house that can be opened next. */
export const closedHouse = (game: Game): House | undefined => [...game.houses.values()].find((house) => !house.isOpen);

/**
 * A house without a hero has the id 0, finds nobody and earns at the plain rate of 1.
 */
function heroIncome(game: Game, id: number): number {
  const hero = game.heroes.get(id);
  if (!hero) return 1;
  const { HeroLevelUp, HeroStar } = game.config;
  return HeroLevelUp[hero.level].IncomeMultiple * HeroStar[hero.star].IncomeMultiple;
}

/** Coins of one load, with another hero or at another level if asked. */
export function output(game: Game, house: House, hero = house.hero, level = house.level): number {
  const place = game.config.LevelBuilding[house.id];
  const skill = workFactor(game, place.BuildingID, hero, WorkSkill.MoreCoins);
  const base = Number(game.config.BuildingValue[level].BaseOutput);
  // All factors multiply: a base of 10, ratios of 2 and 1.5, a hero worth 3 and a skill of 1.2
  // give 108 coins.
  return base * place.ProduceRatio * townOf(game).Coinproduce * heroIncome(game, hero) * skill;
}

/** Seconds that one load takes. */
export function workTime(game: Game, house: House, hero = house.hero): number {
  const place = game.config.LevelBuilding[house.id];
  return place.WorkTime / workFactor(game, place.BuildingID, hero, WorkSkill.FasterWork);
}

export const coinsPerSecond = (game: Game, house: House, hero = house.hero, level = house.level): number =>
  output(game, house, hero, level) / workTime(game, house, hero);

export const income = (game: Game): number =>
  openHouses(game).reduce((sum, house) => sum + coinsPerSecond(game, house), 0);

/**
 * The price of the single step up from the given level, rounded up to whole coins: 100 gold at a
 * ratio of 1.5 and a discount factor of 1.1 cost 137. The discount comes from the hero who works
 * there now.
 */
export function upgradePrice(game: Game, house: House, level = house.level): number {
  const place = game.config.LevelBuilding[house.id];
  const discount = workFactor(game, place.BuildingID, house.hero, WorkSkill.CheaperLevels);
  return Math.ceil((Number(game.config.BuildingValue[level].UpgradeGold) * place.UpgradeRatio) / discount);
}

export const topHouseLevel = (game: Game): number => Object.keys(game.config.BuildingValue).length;

/** A hero of sufficient level starts the next load without being asked. */
export function runsAlone(game: Game, house: House): boolean {
  const hero = game.heroes.get(house.hero);
  return !!hero && hero.level >= game.config.LevelBuilding[house.id].AutoLevel;
}

/** Lets the houses work for a while. */
export function produce(game: Game, seconds: number): void {
  for (const house of openHouses(game)) {
    // A house with no time left stands idle until collect or assign starts it again.
    if (house.left <= 0) continue;
    if (seconds < house.left) {
      house.left -= seconds;
      continue;
    }
    const load = output(game, house);
    if (runsAlone(game, house)) {
      const time = workTime(game, house);
      // Time beyond the running load goes into further loads. With 4 seconds left, loads of 10 and
      // 27 seconds to pass, 23 remain: 1 + 2 loads are stored and the next needs 7 more seconds.
      // An exact multiple leaves a full load to do, never 0, so the house does not fall idle.
      const later = seconds - house.left;
      house.stored += (1 + Math.floor(later / time)) * load;
      house.left = time - (later % time);
    } else {
      house.stored += load;
      house.left = 0;
    }
  }
}

/** Empties every till in town. */
export function collect(game: Game): number {
  let sum = 0;
  for (const house of openHouses(game)) {
    if (!house.stored) continue;
    sum += house.stored;
    house.stored = 0;
    // Emptying the till is what restarts a house that does not run alone. One that does keeps the
    // load it is working on.
    if (!runsAlone(game, house) || house.left <= 0) house.left = workTime(game, house);
  }
  if (sum > 0) {
    game.coins += sum;
    announce(game, { what: 'coins', amount: sum });
  }
  return sum;
}

/**
 * Puts the first house of the town's list that is not there yet on offer, still closed. When all
 * are there, nothing happens. A place in the lineup that is tied to the house is gained with the
 * offer, before the house is opened.
 */
function offerNextHouse(game: Game): void {
  const id = idsIn(townOf(game).LevelBuilding).find((place) => !game.houses.has(place));
  if (!id) return;
  game.houses.set(id, { id, level: 1, isOpen: false, hero: 0, stored: 0, left: 0 });
  for (const letter of ['A', 'B', 'C', 'D', 'E'] as const) {
    if (setting(game, `Location${letter}`) === id) game.lineupPlaces.add(letter);
  }
}

/** Opens a house, for a price or after a won fight. */
export function openHouse(game: Game, house: House, price = 0): void {
  if (price > game.coins) throw new Error('The purse does not hold enough for this house');
  game.coins -= price;
  house.isOpen = true;
  house.left = workTime(game, house);
  offerNextHouse(game);
  // Announced last, so that tasks which add up the levels of open houses already find this one
  // among them.
  announce(game, { what: 'open', house });
}

export function upgrade(game: Game, house: House, levels = 1): void {
  let price = 0;
  // Each step has its own price: three levels from level 4 cost the prices of 4, 5 and 6. The sum
  // is checked before anything changes, so a purse that is too small buys no part of them.
  for (let step = 0; step < levels; step++) price += upgradePrice(game, house, house.level + step);
  if (price > game.coins) throw new Error('The purse does not hold enough for these levels');
  game.coins -= price;
  house.level += levels;
  announce(game, { what: 'houseLevel', house });
}

export function assign(game: Game, house: House, hero: number): void {
  // A hero works in one house at a time, so he leaves his former one without a hero.
  for (const other of game.houses.values()) if (other.hero === hero) other.hero = 0;
  house.hero = hero;
  const { BuildingID } = game.config.LevelBuilding[house.id];
  const isFaster = workFactor(game, BuildingID, hero, WorkSkill.FasterWork) > 1;
  // A hero with a skill for faster work starts a fresh load at his own speed, whatever was left of
  // the old one. Otherwise a running load goes on, and only an idle house that now runs alone is
  // started.
  if (isFaster || (runsAlone(game, house) && house.left <= 0)) house.left = workTime(game, house);
  announce(game, { what: 'staff', house });
}

export function enterTown(game: Game): void {
  game.houses.clear();
  game.claimedInTown = 0;
  // The states must exist before anything is announced, because announce throws for a task of this
  // town without one.
  for (const id of taskIds(game)) game.tasks.set(id, { progress: 0, isClaimed: false });
  offerNextHouse(game);
  announce(game, { what: 'cardsShown' });
}

export const isTownDone = (game: Game): boolean => game.claimedInTown >= townOf(game).TaskNum;

/** Moves on. Returns false where the road ends. */
export function nextTown(game: Game): boolean {
  // Read before the level rises, since its coins and its reward are still needed afterwards.
  const left = townOf(game);
  const startsChapter = Object.values(game.config.Chapter).some((chapter) => chapter.EndID === game.level);
  if (!game.config.Level[game.level + 1]) return false;
  game.level++;
  const now = townOf(game);
  // The purse is set anew, not added to, so what was saved is gone. The rewards have to follow
  // this line, or coins among them would be lost.
  game.coins = Number(startsChapter ? now.StartCoin : left.StartCoin);
  enterTown(game);
  grant(game, left.LevelRewardType, left.LevelRewardNum);
  // Nobody waits at the gate of a chapter's first town.
  if (!startsChapter) grant(game, now.EnterLevelRewardType, now.EnterLevelRewardNum);
  return true;
}

/** What the houses earned while the player was away. */
export function coinsWhileAway(game: Game, seconds: number): number {
  const isWorth =
    seconds >= setting(game, 'CoinOfflineLimit') && townOf(game).Index >= setting(game, 'CoinOffLineUnlock');
  // One house that runs alone is enough for all open houses to be paid.
  if (!isWorth || !openHouses(game).some((house) => runsAlone(game, house))) return 0;
  // Each hero owned extends the time that is paid: a setting of 10 and 6 heroes allow 3600 seconds
  // at most. Only whole loads count, so 100 seconds at 30 a load pay for 3. The sum is returned
  // and the purse stays as it is.
  const paid = Math.min(seconds, 60 * setting(game, 'HeroOffLineTime1') * game.heroes.size);
  return openHouses(game).reduce(
    (sum, house) => sum + Math.floor(output(game, house) * Math.floor(paid / workTime(game, house))),
    0,
  );
}
