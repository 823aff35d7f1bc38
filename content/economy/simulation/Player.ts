import { COIN, GOLD_KEY, SILVER_KEY } from '../../goods';
import { openedByTask } from '../../tables/unlocks';
import { parameters } from '../parameters';
import {
  collectEscortPay,
  escortStage,
  escortWorks,
  fight,
  type Guarded,
  guardPower,
  lineup,
  ownPower,
  quickEscort,
  tokensPerMinute,
  winEscortStage,
} from './fights';
import { type Game, grant, type House, newGame, type OwnHero, setting, townOf } from './game';
import { type Deed, firstWords, type Habits, handTime, lessons, VIDEO } from './habits';
import { cardsForStar, draw, exchange, levelPrice, raiseLevel, raiseStar, reset } from './heroes';
import { best, choosePurchase, fits, type Purchase, purchases } from './shopping';
import { Ask, announce, claim, isClaimed, isFinished, shownTasks } from './tasks';
import {
  assign,
  closedHouse,
  coinsPerSecond,
  coinsWhileAway,
  collect,
  income,
  isTownDone,
  nextTown,
  openHouse,
  openHouses,
  produce,
  topHouseLevel,
  upgrade,
  upgradePrice,
} from './towns';

const HOUR = 3600;
const DAY = 24 * HOUR;
/** Everybody begins at ten in the morning. */
const BEGIN = 10 * HOUR;

/** What a finished town looked like. */
export interface TownRecord {
  town: number;
  at: number;
  took: number;
  income: number;
  waited: Map<string, number>;
  bestHero: { level: number; stars: number };
  power: number;
  strongestGuards: number;
  escortStage: number;
  tokensPerMinute: number;
}

export interface Visit {
  town: number;
  deeds: number;
}

/** Somebody who plays the game with human hands and a human day. */
export class Player {
  readonly towns: TownRecord[] = [];
  readonly visits: Visit[] = [];
  /** Seconds in play at which something was decided. */
  readonly decisions: number[] = [];
  readonly fights = { won: 0, lost: 0 };
  hasArrived = false;
  /** Seconds since the first touch. */
  now = 0;

  private readonly game: Game;
  private played = 0;
  private day = 0;
  private deeds = 0;
  private enteredTown = 0;
  private waited = new Map<string, number>();
  /** Free things that are left of the day. */
  private free = { quickEscorts: 1, eggs: 3, videos: 0 };
  /** Guards who won, and the power that the player wants before he tries again. */
  private avoided = new Map<Guarded, number>();
  /** Three heroes of each school are raised together. */
  private readonly squads = new Map<number, OwnHero[]>([1, 2, 3].map((school) => [school, []]));
  private lastUpgraded?: { house: House; at: number };
  private tripledAt = 0;

  constructor(
    private readonly habits: Habits,
    chance: () => number,
  ) {
    this.game = newGame(chance);
    this.free.videos = habits.videos ?? 0;
  }

  /** Plays for so many days, or until the road ends. */
  play(days: number): this {
    this.pass(firstWords);
    this.visit(this.habits.firstVisit);
    for (let day = 0; day < days && !this.hasArrived; day++) {
      for (const hour of this.habits.hours) {
        const at = day * DAY + hour * HOUR - BEGIN;
        if (at >= this.now + 600 && !this.hasArrived) this.comeBack(at, day);
      }
    }
    return this;
  }

  private comeBack(at: number, day: number): void {
    const { game } = this;
    const coins = coinsWhileAway(game, at - this.now);
    escortWorks(game, at - this.now);
    this.now = at;
    if (day !== this.day) this.beginDay(day);
    if (coins > 0) {
      grant(game, COIN, coins * (this.watchesVideo() ? 2 : 1));
      this.did('welcome');
    }
    this.visit(this.habits.visit);
  }

  private beginDay(day: number): void {
    const { game, habits } = this;
    this.day = day;
    this.free = { quickEscorts: 1, eggs: 3, videos: habits.videos ?? 0 };
    if (habits.isStubborn) return;
    const { yuanbao, silverKeys, goldKeysPerWeek } = parameters.daily;
    game.yuanbao += yuanbao;
    grant(game, SILVER_KEY, silverKeys);
    if (day % 7 === 6) grant(game, GOLD_KEY, goldKeysPerWeek);
    if (!habits.videos) return;
    if (this.watchesVideo()) draw(game, 'gold');
    if (this.watchesVideo()) draw(game, 'supreme');
    for (let more = 0; more < 2 && this.watchesVideo(); more++) game.yuanbao += 20;
  }

  private visit(length: number): void {
    const end = this.now + length;
    const before = this.deeds;
    while (this.now < end && !this.hasArrived) this.step();
    this.visits.push({ town: this.town, deeds: this.deeds - before });
  }

  private get town(): number {
    return townOf(this.game).Index;
  }

  private pass(seconds: number): void {
    produce(this.game, seconds);
    escortWorks(this.game, seconds);
    this.now += seconds;
    this.played += seconds;
  }

  private did(deed: Deed, seconds: number = handTime[deed]): true {
    this.pass(seconds);
    this.deeds++;
    this.decisions.push(this.played);
    return true;
  }

  private watchesVideo(): boolean {
    if (this.free.videos <= 0) return false;
    this.free.videos--;
    this.pass(VIDEO);
    return true;
  }

  private wait(why: string, seconds: number): void {
    this.waited.set(why, (this.waited.get(why) ?? 0) + seconds);
    this.pass(seconds);
  }

  /** Does one card on the table ask for this? */
  private isAsked(...kinds: number[]): boolean {
    const { game } = this;
    return shownTasks(game).some((id) => !isFinished(game, id) && kinds.includes(game.config.Task[id].TaskType));
  }

  /** One decision: first what is ready, then what the cards ask for, then shopping, then leisure. */
  private step(): void {
    const { game } = this;
    const ready = shownTasks(game).find((id) => isFinished(game, id));
    if (ready) {
      claim(game, ready);
      this.did('claim');
      this.pass(lessons[ready] ?? 0);
      return;
    }
    if (isTownDone(game)) {
      this.moveOn();
      return;
    }
    if (this.town > 1 && this.findsStaff()) return;
    if (this.winsHouse() || this.opensChest()) return;
    const knowsEscort = isClaimed(game, openedByTask.jianghu);
    if (knowsEscort && this.doesErrand()) return;
    if (this.isAsked(Ask.train) && this.trains(1)) return;
    const wait = this.shops();
    if (!wait) return;
    const mayTrain =
      !this.habits.isStubborn || this.isAsked(Ask.spendTokens, Ask.heroesOfLevel, Ask.staff, Ask.jianghu);
    if (isClaimed(game, openedByTask.heroes) && mayTrain && this.trains(2)) return;
    if (knowsEscort && this.enjoysLeisure()) return;
    const someWait = openHouses(game).some((house) => house.left <= 0 && house.stored > 0);
    if (someWait) this.gathers();
    else this.wait(wait.for, Math.max(2, Math.min(20, wait.seconds / 3 || 2)));
  }

  private moveOn(): void {
    const { game } = this;
    const team = lineup(game);
    this.towns.push({
      town: this.town,
      at: this.now,
      took: this.now - this.enteredTown,
      income: income(game),
      waited: this.waited,
      bestHero: { level: team[0]?.level ?? 0, stars: team[0] ? game.config.HeroStar[team[0].star].StarNum : 0 },
      power: ownPower(game),
      strongestGuards: Math.max(
        ...[...game.houses.keys()].map((id) => guardPower(game, game.config.LevelBuilding[id])),
      ),
      escortStage: game.escort.stage - 34000,
      tokensPerMinute: tokensPerMinute(game),
    });
    this.waited = new Map();
    this.avoided.clear();
    this.hasArrived = !nextTown(game);
    this.enteredTown = this.now;
    if (!this.hasArrived) this.did('town');
  }

  // ---- heroes -------------------------------------------------------------------------------------------------------

  /** A free hero for an empty house, a clearly better one for a staffed house. */
  private findsStaff(): boolean {
    const { game } = this;
    const busy = new Set([...game.houses.values()].map((house) => house.hero));
    const worth = new Map(openHouses(game).map((house) => [house, coinsPerSecond(game, house)]));
    const byWorth = [...worth].sort(([, one], [, other]) => other - one);
    for (const [house, now] of byWorth) {
      const free = [...game.heroes.values()].filter((hero) => !busy.has(hero.id) && fits(game, hero, house));
      const hero = best(free, (one) => coinsPerSecond(game, house, one.id));
      if (!hero || (house.hero && coinsPerSecond(game, house, hero.id) <= 1.25 * now)) continue;
      assign(game, house, hero.id);
      return this.did('assign');
    }
    return false;
  }

  /** Clearly better stars replace the weakest of a squad, whose tokens come back. */
  private team(): OwnHero[] {
    const { game } = this;
    const worth = (hero: OwnHero) => game.config.HeroStar[hero.star].IncomeMultiple;
    for (const [school, squad] of this.squads) {
      const others = [...game.heroes.values()].filter(
        (hero) => game.config.Hero[hero.id].JobType === school && !squad.includes(hero),
      );
      const rival = best(others, worth);
      if (!rival) continue;
      if (squad.length < 3) {
        squad.push(rival);
        continue;
      }
      const weakest = best(squad, (hero) => -worth(hero)) as OwnHero;
      const isTrained = weakest.level >= 5;
      if (worth(rival) <= 1.3 * worth(weakest) || (isTrained && game.yuanbao < setting(game, 'HeroReset'))) continue;
      squad[squad.indexOf(weakest)] = rival;
      for (const house of openHouses(game)) if (house.hero === weakest.id) house.hero = 0;
      if (isTrained) {
        reset(game, weakest);
        this.did('swap');
      }
    }
    return [...this.squads.values()].flat().sort((one, other) => levelPrice(game, one) - levelPrice(game, other));
  }

  /** Worth the walk when the tokens pay for so many levels. */
  private trains(atLeast: number): boolean {
    const { game } = this;
    const isAsked = this.isAsked(Ask.train, Ask.spendTokens, Ask.heroesOfLevel);
    const next = () =>
      [...this.team(), ...(isAsked ? game.heroes.values() : [])].find((hero) => levelPrice(game, hero) < Infinity);
    let levels = 0;
    for (let hero = next(); hero && levels < 60; hero = next()) {
      if (levelPrice(game, hero) * (levels > 0 ? 1 : atLeast) > game.tokens) break;
      raiseLevel(game, hero);
      levels++;
    }
    return levels > 0 && this.did('train', handTime.train + 0.3 * levels);
  }

  private opensChest(): boolean {
    const { game, habits } = this;
    const useKey = (key: number): boolean => {
      const keys = game.items.get(key) ?? 0;
      if (keys > 0) game.items.set(key, keys - 1);
      return keys > 0;
    };
    const wantsSilver = isClaimed(game, openedByTask.shop) && (!habits.isStubborn || this.isAsked(Ask.draw));
    if (wantsSilver && useKey(SILVER_KEY)) {
      draw(game, 'gold');
      return this.did('draw');
    }
    if (!habits.isStubborn && useKey(GOLD_KEY)) {
      draw(game, 'supreme');
      return this.did('draw');
    }
    return false;
  }

  // ---- fights ---------------------------------------------------------------------------------------------------------

  /** Tries when the figures look good, and again after getting a tenth stronger. */
  private wins(stage: Guarded): boolean | undefined {
    const { game } = this;
    const guards = guardPower(game, stage);
    const power = ownPower(game);
    if (guards === 0 || power < Math.max(guards, this.avoided.get(stage) ?? 0)) return undefined;
    const { won, seconds } = fight(game, stage);
    this.pass(seconds);
    this.fights[won ? 'won' : 'lost']++;
    if (won) announce(game, { what: 'win' });
    else this.avoided.set(stage, power * 1.1);
    return won;
  }

  private winsHouse(): boolean {
    const { game } = this;
    const house = closedHouse(game);
    if (!house || this.habits.isStubborn) return false;
    const won = this.wins(game.config.LevelBuilding[house.id]);
    if (won === undefined) return false;
    if (won) openHouse(game, house);
    return this.did('fight');
  }

  private escorts(): boolean {
    const { game } = this;
    const won = this.wins(escortStage(game));
    if (won === undefined) return false;
    if (won) {
      winEscortStage(game);
      announce(game, { what: 'jianghu' });
    }
    return this.did('escort');
  }

  // ---- coins ----------------------------------------------------------------------------------------------------------

  /** Empties the tills. Now and then the game offers to triple it for a video. */
  private gathers(): void {
    const { game } = this;
    const coins = collect(game);
    this.pass(handTime.collect);
    const isOffered = coins > 0 && this.free.videos > 0 && this.now > this.tripledAt;
    if (!isOffered || game.chance() >= setting(game, 'CoinsTriple')) return;
    this.tripledAt = this.now + 60;
    if (this.watchesVideo()) grant(game, COIN, 2 * coins);
  }

  /** Buys something, or tells what the player saves for. */
  private shops(): { for: string; seconds: number } | undefined {
    const { game } = this;
    const stored = openHouses(game).reduce((sum, house) => sum + house.stored, 0);
    const coins = game.coins + stored;
    const perSecond = Math.max(income(game), 1e-9);
    const list = purchases(game);
    if (list.length === 0) return { for: 'nothing', seconds: 60 };
    const choice = choosePurchase(game, this.habits, list, coins, perSecond);
    if (choice.price > coins) {
      const what = choice.house.isOpen ? 'coins for a level' : 'coins for a house';
      return { for: what, seconds: (choice.price - coins) / perSecond };
    }
    if (choice.price > game.coins) this.gathers();
    if (choice.house.isOpen) this.buysLevels(choice);
    else {
      openHouse(game, choice.house, choice.price);
      this.did('buy');
    }
    return undefined;
  }

  /** One level, or as many as a third of the purse pays, up to the next mark. */
  private buysLevels({ house, price }: Purchase): void {
    const { game } = this;
    const mark = Math.min(topHouseLevel(game), Math.floor(house.level / 50) * 50 + 50);
    const most = Math.max(price, game.coins * 0.3);
    let levels = 0;
    for (let sum = 0; house.level + levels < mark; levels++) {
      sum += upgradePrice(game, house, house.level + levels);
      if (sum > most) break;
    }
    upgrade(game, house, Math.max(1, levels));
    // Several taps on one house are one decision.
    const isSame = this.lastUpgraded?.house === house && this.played - this.lastUpgraded.at < 4;
    this.did('upgrade');
    if (isSame) this.decisions.pop();
    this.lastUpgraded = { house, at: this.played };
  }

  // ---- the jianghu ----------------------------------------------------------------------------------------------------

  /** What a card on the table asks for comes before shopping. */
  private doesErrand(): boolean {
    const { game, free } = this;
    if (this.isAsked(Ask.escortPay) && game.escort.seconds > 60) {
      collectEscortPay(game);
      return this.did('escortPay');
    }
    if (this.isAsked(Ask.quickEscort) && (free.quickEscorts > 0 || game.yuanbao >= 20)) {
      if (free.quickEscorts > 0) free.quickEscorts--;
      else game.yuanbao -= 20;
      quickEscort(game);
      return this.did('quickEscort');
    }
    if (this.isAsked(Ask.star) && this.addsStar([...game.heroes.values()])) return true;
    if (this.isAsked(Ask.exchange) && exchange(game)) return this.did('exchange');
    if (!this.isAsked(Ask.jianghu)) return false;
    if (this.escorts()) return true;
    if (this.town < setting(game, 'PVE6Unlock') || free.eggs <= 0) return false;
    free.eggs--;
    announce(game, { what: 'jianghu' });
    return this.did('egg');
  }

  private addsStar(heroes: OwnHero[]): boolean {
    const ready = heroes.find((hero) => cardsForStar(this.game, hero));
    if (!ready) return false;
    raiseStar(this.game, ready);
    return this.did('star');
  }

  /** When the coins are spent: tokens, escort, stars, spare cards, yuanbao. */
  private enjoysLeisure(): boolean {
    const { game, free, habits } = this;
    if (game.escort.seconds > 1800) {
      collectEscortPay(game);
      return this.did('escortPay');
    }
    if (habits.isStubborn) return game.escort.stage < 34004 && this.escorts();
    if (game.escort.stage > 34005 && free.quickEscorts > 0) {
      free.quickEscorts--;
      quickEscort(game);
      return this.did('quickEscort');
    }
    if (this.escorts() || this.addsStar(this.team())) return true;
    const spare = [...game.heroes.values()]
      .filter((hero) => game.config.Hero[hero.id].Quality === 3)
      .reduce((sum, hero) => sum + hero.copies - 1, 0);
    if (spare > 60 && this.town >= setting(game, 'HeroExchangeUnlock') && exchange(game)) return this.did('exchange');
    if (game.yuanbao >= 400) {
      game.yuanbao -= parameters.chest.price.gold;
      draw(game, 'gold');
      return this.did('draw');
    }
    return this.trains(1);
  }
}
