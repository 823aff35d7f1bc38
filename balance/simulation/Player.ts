import { ConfigType } from '@content/ConfigType';
import { parameters } from '@content/economy/parameters';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality } from '@content/kinds/heroes';
import { MainTaskType } from '@content/kinds/tasks';
import { buildPackage } from '@content/package';
import { openedByTask } from '@content/tables/unlocks';
import { earnAbsenceAgain, earnedWhileAway, takeCoinsOfAbsence } from '@game/deeds/absence';
import { type ChestOffer, chests, openChest } from '@game/deeds/draws';
import { buyQuickFight, escortRate, takeEscortPay, takeQuickFight } from '@game/deeds/escort';
import { addStar, Raised, spareCopies, train } from '@game/deeds/heroes';
import { copiesFor, exchange, heroesToSpare } from '@game/deeds/recruits';
import { claimFreeYuanbao } from '@game/deeds/shop';
import { coinsInTown, collectAll, isLucky, isOpenToFight, letLuckRest, sendHero } from '@game/deeds/town';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';
import { FightMode } from '@game/rules/FightMode';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { Diary } from './Diary';
import { explores, takesFinds } from './exploring';
import { type Challenge, escortFight, fight, houseFight, lineUp, sideFights } from './fights';
import { playChess, playEggs } from './games';
import { callWithShards, spendPoints, takeGifts } from './gifts';
import { type Deed, firstWords, type Habits, handTime, lessons, VIDEO } from './habits';
import {
  buy,
  cards,
  chapter,
  claim,
  closedBuilding,
  escortRecord,
  goOn,
  heroes,
  isClaimed,
  lookAtCards,
  openBuildings,
  own,
  placeOf,
  setting,
  sheet,
  starRow,
  town,
  trainingPrice,
  upgrade,
} from './hands';
import { News } from './News';
import { Prospects } from './Prospects';
import { beginDayAtTheShop } from './patrons';
import { Squads } from './Squads';
import { best, choosePurchase, fits, isOpen, type Purchase, purchases } from './shopping';
import { beginGame, pass, quietly, stayAway } from './world';

const HOUR = 3600;
const DAY = 24 * HOUR;
/** The hour of the day at which every simulated game begins. */
const BEGIN = 10 * HOUR;

/** Seconds that a player adds to a visit when no hero works in his new town yet. */
const MORE_TIME = 60;

/** When the tokens pay for so many levels, heroes are trained before coins are spent. */
const MANY_LEVELS = 5;

const earnsAlone = (): boolean => chapter().GetHeroAutoCoinsBuildings().length > 0;

/** A player tries a fight when his power is at least this share of the guards'. */
const DARING = 0.9;
/** In a gauntlet he goes on with wounded heroes: whom he hurts there stays hurt. */
const DARING_IN_GAUNTLETS = 0.1;
/** For a house he tries sooner: good arts may win it, and he can still buy it. */
const DARING_AT_DOORS = 0.55;

const deedOf: Partial<Record<FightMode, Deed>> = {
  [FightMode.Arena]: 'arena',
  [FightMode.WulinDuplicate]: 'wulin',
  [FightMode.Challenge]: 'challenge',
};

/** What a finished town looked like. */
export interface TownRecord {
  town: number;
  at: number;
  took: number;
  income: number;
  waited: Map<string, number>;
  bestHero: { level: number; stars: number };
  /** How many times as strong as the guards of the first such house the player was when he came to it. */
  besideGuards?: number;
  escortStage: number;
  tokensPerMinute: number;
}

export interface Visit {
  town: number;
  /** Hour of the day. */
  hour: number;
  deeds: number;
  /** Number of different kinds of deeds. */
  kinds: number;
  /** Seconds without anything to do. */
  idle: number;
}

/** Something that was decided. */
export interface Decision {
  /** Seconds in play. */
  at: number;
  deed: Deed;
}

/** A fight, with how many times as strong as the others the player was shown before it. */
export interface Fought {
  mode: FightMode;
  town: number;
  ratio: number;
  isWon: boolean;
}

/** When a simulated player may stop. */
export interface Journey {
  days: number;
  /** The journey ends when the player has finished this town. */
  lastTown?: number;
  /** Days in one town after which he gives up. */
  longestStay?: number;
  /** The player comes back every day, also after the last town. */
  isFaithful?: boolean;
  /** Called before the first visit of each day but the first, which comes after so many seconds away. */
  onMorning?: (day: number, away: number) => void;
}

/** A simulated player: he needs time for each touch, and looks in at certain hours of the day. */
export class Player {
  readonly towns: TownRecord[] = [];
  readonly visits: Visit[] = [];
  readonly decisions: Decision[] = [];
  readonly fights: Fought[] = [];
  readonly diary: Diary;
  readonly news = new News();
  hasArrived = false;
  /** Seconds since the first touch, with the absences. */
  now = 0;

  private readonly prospects: Prospects;
  private readonly squads: Squads;
  private played = 0;
  private day = 0;
  private isFaithful = false;
  private onMorning: Journey['onMorning'];
  private enteredTown = 0;
  private waited = new Map<string, number>();
  /** Seconds of this visit in which there was nothing to do. */
  private idle = 0;
  /** Videos that the player will still watch today. */
  private videos = 0;
  private besideGuards: number | undefined;
  /** Places of lost fights, with the power that the player wants before he tries again. */
  private avoided = new Map<string, number>();
  private lastUpgraded?: { building: ItemModel_Building; at: number };

  /** Begins a new game. There is one at a time: a player has to be done before the next is made. */
  constructor(
    private readonly habits: Habits,
    seed: number,
    tables = buildPackage(),
  ) {
    beginGame(seed, tables);
    this.prospects = new Prospects();
    this.squads = new Squads(habits.favourite);
    this.videos = habits.videos ?? 0;
    lookAtCards();
    this.diary = new Diary();
  }

  /** Plays for so many days, or until there is nothing left to do. */
  play({ days, lastTown = Infinity, longestStay = Infinity, isFaithful = false, onMorning }: Journey): this {
    this.isFaithful = isFaithful;
    this.onMorning = onMorning;
    const isOver = () =>
      this.isDone || this.towns.length >= lastTown || this.now - this.enteredTown > longestStay * DAY;
    this.pass(firstWords);
    this.visit(this.habits.firstVisit);
    this.diary.turnPage(this.played);
    for (let day = 0; day < days && !isOver(); day++) {
      for (const hour of this.habits.hours) {
        const at = day * DAY + hour * HOUR - BEGIN;
        if (at >= this.now + 600 && !isOver()) this.comeBack(at, day);
      }
    }
    return this;
  }

  /** The road has ended, and the player has no reason to come back. */
  private get isDone(): boolean {
    return this.hasArrived && !this.isFaithful;
  }

  private comeBack(at: number, day: number): void {
    const away = at - this.now;
    if (day !== this.day) this.onMorning?.(day + 1, away);
    stayAway(away);
    this.now = at;
    if (day !== this.day) this.beginDay(day);
    if (earnedWhileAway()) {
      // The last video of the day is left alone: after it absences pay nothing until tomorrow.
      if (own().RoleData.OfflineReceiveTimes > 1 && this.watchesVideo()) earnAbsenceAgain();
      else takeCoinsOfAbsence();
      this.did('welcome');
    }
    this.visit(this.habits.visit);
  }

  private beginDay(day: number): void {
    const { habits } = this;
    this.day = day;
    this.videos = habits.videos ?? 0;
    // A player who was beaten yesterday tries again.
    this.avoided.clear();
    if (habits.isStubborn) return;
    if (habits.patronage) beginDayAtTheShop(habits.patronage);
    if (!habits.videos) return;
    if (this.watchesVideo()) openChest(Offer.GoldChest);
    if (this.watchesVideo()) openChest(Offer.SupremeChest);
    for (let more = 0; more < 2 && this.watchesVideo(); more++) claimFreeYuanbao();
  }

  private visit(length: number): void {
    const hour = Math.round(((this.now + BEGIN) % DAY) / 360) / 10;
    const end = this.now + length;
    const before = this.decisions.length;
    this.idle = 0;
    // A player stays a little longer when no hero works alone in his town yet.
    const mayLeave = () => this.now >= end && (earnsAlone() || this.now >= end + MORE_TIME);
    while (!mayLeave() && !this.isDone) this.step();
    const deeds = this.decisions.slice(before).map(({ deed }) => deed);
    this.visits.push({
      town: town().Index,
      hour,
      deeds: deeds.length,
      kinds: new Set(deeds).size,
      idle: this.idle,
    });
    this.diary.endVisit();
    this.news.look(this.day + 1, this.hasArrived);
  }

  private pass(seconds: number): void {
    pass(seconds);
    this.now += seconds;
    this.played += seconds;
  }

  private did(deed: Deed, seconds: number = handTime[deed]): true {
    this.pass(seconds);
    this.decisions.push({ at: this.played, deed });
    this.diary.note(deed, this.played);
    return true;
  }

  private watchesVideo(): boolean {
    if (this.videos <= 0) return false;
    this.videos--;
    // With the better month card the reward comes without the video.
    if (!own().ShopData.IsActiveMonthCard(MonthCard.WithoutVideos)) this.pass(VIDEO);
    return true;
  }

  private wait(why: string, seconds: number): void {
    this.waited.set(why, (this.waited.get(why) ?? 0) + seconds);
    this.idle += seconds;
    this.pass(seconds);
    this.diary.note('wait', this.played);
  }

  /** Whether one of the cards on the home screen asks for such a task. */
  private isAsked(...kinds: MainTaskType[]): boolean {
    return cards().some((task) => !task.IsTaskFinished() && kinds.includes(task.TaskType));
  }

  /** One decision: first what is ready, then what the cards ask for, then shopping, then leisure. */
  private step(): void {
    const ready = cards().find((task) => task.IsTaskFinished());
    if (ready) {
      claim(ready);
      this.did('claim');
      this.pass(lessons[ready.ItemID] ?? 0);
      return;
    }
    if (chapter().IsChapterMainProgressFinished() && !this.hasArrived) {
      this.moveOn();
      return;
    }
    if (town().Index > 1 && this.findsStaff()) return;
    const isAtWork = earnsAlone();
    if (isAtWork ? this.goesOut() : this.trainsStaff()) return;
    const wait = this.shops();
    if (!wait || (!isAtWork && this.goesOut())) return;
    if (this.spendsTheRest()) return;
    const someRest = openBuildings().some((building) => building.RemainOutputCoinTime <= 0);
    if (someRest) this.gathers();
    else this.wait(wait.for, Math.max(2, Math.min(20, wait.seconds / 3 || 2)));
  }

  /** Trains heroes when a task asks for a house that works alone: its hero has to be good enough. */
  private trainsStaff(): boolean {
    return isClaimed(openedByTask.heroes) && this.isAsked(MainTaskType.AssignHeroAuto) && this.trains(1);
  }

  /** Does what is worth leaving the town for, before coins are spent. */
  private goesOut(): boolean {
    if (this.winsBuilding() || this.opensChest()) return true;
    if (isClaimed(openedByTask.jianghu) && (this.doesErrand() || this.takesEscortPay(2 * HOUR))) return true;
    if (this.isAsked(MainTaskType.UpgradeHero) && this.trains(1)) return true;
    return !this.habits.isStubborn && isClaimed(openedByTask.heroes) && this.trains(MANY_LEVELS);
  }

  /** When the coins are spent: trains heroes, fights for tasks, and then does what is left. */
  private spendsTheRest(): boolean {
    const { UpgradeHero, CostToken, OwnLevelHeros, AssignHeroAuto, FinishJiangHuFight } = MainTaskType;
    const mayTrain =
      !this.habits.isStubborn ||
      this.isAsked(UpgradeHero, CostToken, OwnLevelHeros, AssignHeroAuto, FinishJiangHuFight);
    if (isClaimed(openedByTask.heroes) && mayTrain && this.trains(2)) return true;
    return isClaimed(openedByTask.jianghu) && (this.winsForCard() || this.enjoysLeisure());
  }

  private moveOn(): void {
    const [strongest] = lineUp();
    this.towns.push({
      town: town().Index,
      at: this.now,
      took: this.now - this.enteredTown,
      income: this.prospects.income,
      waited: this.waited,
      bestHero: { level: strongest?.HeroLevel ?? 0, stars: strongest ? starRow(strongest).StarNum : 0 },
      besideGuards: this.besideGuards,
      escortStage: escortRecord().LevelID % 1000,
      tokensPerMinute: escortRate(),
    });
    this.waited = new Map();
    this.avoided.clear();
    this.besideGuards = undefined;
    this.hasArrived = !quietly(goOn);
    this.enteredTown = this.now;
    if (!this.hasArrived) this.did('town');
  }

  // Heroes

  /** A free hero for an empty building, a clearly better one for a staffed one. */
  private findsStaff(): boolean {
    const { prospects } = this;
    const open = openBuildings();
    const busy = new Set(open.map(({ AssignHero }) => AssignHero));
    const free = heroes().filter((hero) => !busy.has(hero.HeroID));
    if (free.length === 0) return false;
    const byIncome = open.map((building) => ({ building, now: prospects.coinsPerSecond(building) }));
    for (const { building } of byIncome.sort((one, other) => other.now - one.now)) {
      // The factor between two heroes is the same at every house level.
      const worth = (heroID: string | number | null) => prospects.coinsPerSecond(building, heroID, 1);
      const able = free.filter((hero) => fits(hero, building));
      const hero = best(able, ({ HeroID }) => worth(HeroID));
      if (!hero || (building.AssignHero && worth(hero.HeroID) <= 1.25 * worth(building.AssignHero))) continue;
      sendHero(building, hero.HeroID);
      return this.did('assign');
    }
    return false;
  }

  /** Trains heroes when the tokens pay for at least so many levels. */
  private trains(atLeast: number): boolean {
    for (let resets = this.squads.renew(); resets > 0; resets--) this.did('swap');
    const isAsked = this.isAsked(MainTaskType.UpgradeHero, MainTaskType.CostToken, MainTaskType.OwnLevelHeros);
    const next = () =>
      [...this.squads.members, ...(isAsked ? heroes() : [])].find((hero) => trainingPrice(hero) < Infinity);
    let levels = 0;
    for (let hero = next(); hero && levels < 60; hero = next()) {
      if (own().Token.isLessThan(trainingPrice(hero) * (levels > 0 ? 1 : atLeast))) break;
      train(hero.HeroID);
      levels++;
    }
    return levels > 0 && this.did('train', handTime.train + 0.3 * levels);
  }

  private opensChest(): boolean {
    const { habits } = this;
    const useKey = (chest: ChestOffer) => openChest(chest, 1, { kind: chests[chest].key, amount: 1 }) !== null;
    const wantsSilver = isClaimed(openedByTask.shop) && (!habits.isStubborn || this.isAsked(MainTaskType.DrawHeros));
    if (!habits.isStubborn && callWithShards()) return this.did('draw');
    // With so much yuanbao ten chests are opened at once.
    if (!habits.isStubborn && own().Yuanbao >= 1100) {
      openChest(Offer.GoldChest, 10, { kind: ItemGoodsType.yuanbao, amount: 10 * parameters.chest.price.gold });
      return this.did('draw');
    }
    const hasDrawn = (wantsSilver && useKey(Offer.GoldChest)) || (!habits.isStubborn && useKey(Offer.SupremeChest));
    if (!hasDrawn) return false;
    return this.did('draw');
  }

  // Fights

  /** Tries a fight when the power is nearly that of the guards, and after a defeat only when a tenth stronger. */
  private wins(challenge: Challenge, daring = DARING): boolean | undefined {
    const { guards, own: power, place } = challenge;
    if (guards === 0 || power < Math.max(daring * guards, this.avoided.get(place) ?? 0)) return undefined;
    const { isWon, seconds } = fight(challenge);
    this.pass(seconds);
    this.fights.push({ mode: challenge.mode, town: town().Index, ratio: power / guards, isWon });
    if (!isWon) this.avoided.set(place, power * 1.1);
    return isWon;
  }

  private winsBuilding(): boolean {
    const house = closedBuilding();
    if (!house || this.habits.isStubborn || !isOpenToFight(placeOf(house))) return false;
    const challenge = houseFight(house);
    this.besideGuards ??= challenge.own / challenge.guards;
    const isWon = this.wins(challenge, DARING_AT_DOORS);
    if (isWon) this.news.winHouse(house);
    return isWon !== undefined && this.did('fight');
  }

  /** Fights for the next escort stage. At the last one only Twig waits, to say hello. */
  private escorts(): boolean {
    if (escortRecord().LevelID >= HuBiaoUtils.MaxLevelID) return false;
    return this.wins(escortFight()) !== undefined && this.did('escort');
  }

  // Coins

  /** Empties the buildings. Now and then the game offers to triple it for a video. */
  private gathers(): void {
    const isOffered = this.videos > 0 && isLucky(coinsInTown());
    collectAll(isOffered && this.watchesVideo() ? 3 : 1);
    if (isOffered) letLuckRest();
    this.pass(handTime.collect);
  }

  /** Buys something, or tells what the player saves for. */
  private shops(): { for: string; seconds: number } | undefined {
    const { prospects } = this;
    const purse = own().Coin.toNumber();
    const coins = purse + coinsInTown().toNumber();
    const perSecond = Math.max(prospects.income, 1e-9);
    const list = purchases(prospects);
    if (list.length === 0) return { for: 'nothing', seconds: 60 };
    const choice = choosePurchase(this.habits, prospects, list, coins, perSecond);
    if (choice.price > coins) {
      const what = isOpen(choice.building) ? 'coins for a level' : 'coins for a house';
      return { for: what, seconds: (choice.price - coins) / perSecond };
    }
    if (choice.price > purse) this.gathers();
    if (isOpen(choice.building)) this.buysLevels(choice);
    else {
      buy(choice.building);
      this.did('buy');
    }
    return undefined;
  }

  /** One level, or as many as a third of the purse pays, up to the next mark. */
  private buysLevels({ building, price }: Purchase): void {
    const { prospects } = this;
    const mark = prospects.nextMark(building);
    const most = Math.max(price, own().Coin.toNumber() * 0.3);
    let levels = 0;
    for (let sum = 0; building.Level + levels < mark; levels++) {
      sum += prospects.levelPrice(building, building.Level + levels);
      if (sum > most) break;
    }
    upgrade(building, Math.max(1, levels));
    // Several taps on one building are one decision.
    const isSame = this.lastUpgraded?.building === building && this.played - this.lastUpgraded.at < 4;
    this.did('upgrade');
    if (isSame) this.decisions.pop();
    this.lastUpgraded = { building, at: this.played };
  }

  // The jianghu

  /** Does what a card on the home screen asks for, before shopping. */
  private doesErrand(): boolean {
    if (this.isAsked(MainTaskType.CollectHeroTokenReward) && this.takesEscortPay(60)) return true;
    if (this.isAsked(MainTaskType.UseQuickFight) && this.hurriesEscorts(true)) return true;
    if (this.isAsked(MainTaskType.UpgradeHeroStar) && this.addsStar([...this.squads.members, ...heroes()])) return true;
    return this.isAsked(MainTaskType.ExchangeHeroCard) && this.exchanges(0);
  }

  /** Fights for a task. It takes a dozen victories and fills a visit, so the houses get their heroes first. */
  private winsForCard(): boolean {
    if (!this.isAsked(MainTaskType.FinishJiangHuFight)) return false;
    return this.escorts() || this.fightsElsewhere() || this.playsGames() || this.sendsTeams();
  }

  /** Seconds until the player's next visit. */
  private get nextAbsence(): number {
    const hour = ((this.now + BEGIN) % DAY) / HOUR;
    const { hours } = this.habits;
    return HOUR * ((hours.find((next) => next > hour) ?? hours[0] + 24) - hour);
  }

  /** Fetches the escort's pay when it has gathered for so many seconds. */
  private takesEscortPay(atLeast: number): boolean {
    if (escortRecord().HangUpDuration <= atLeast) return false;
    takeEscortPay();
    return this.did('escortPay');
  }

  private sendsTeams(): boolean {
    const taken = takesFinds();
    if (taken > 0) this.did('finds', taken * handTime.finds);
    return explores(this.nextAbsence) && this.did('explore');
  }

  private playsGames(): boolean {
    if (playChess()) return this.did('chess');
    const pays = this.habits.patronage === 'everything';
    return playEggs(() => this.watchesVideo(), pays) && this.did('egg');
  }

  private fightsElsewhere(): boolean {
    const daring = ({ team }: Challenge) => (team ? DARING_IN_GAUNTLETS : DARING);
    const fought = sideFights().find((challenge) => this.wins(challenge, daring(challenge)) !== undefined);
    return fought !== undefined && this.did(deedOf[fought.mode] ?? 'fight');
  }

  /** A short visit has no time for all fights: every other one begins with the escorts. */
  private fightsSomewhere(): boolean {
    if (this.visits.length % 2) return this.fightsElsewhere() || this.escorts();
    return this.escorts() || this.fightsElsewhere();
  }

  /** Takes the quick fight: two hours of escort pay at once, and every stage whose guards look weaker. */
  private hurriesEscorts(mayPay: boolean): boolean {
    lineUp();
    const outcome = takeQuickFight() ?? (mayPay ? buyQuickFight() : null);
    return outcome !== null && this.did('quickEscort');
  }

  /** Exchanges spare rare copies for the first wish on the list, when more than `left` are there. */
  private exchanges(left: number): boolean {
    const [wish, { CostNum }] = Object.entries(sheet(ConfigType.HeroExchange))[0];
    const isRare = (id: string) => sheet(ConfigType.Hero)[id].Quality === HeroQuality.Rare;
    const spare = heroesToSpare()
      .filter(isRare)
      .reduce((sum, id) => sum + spareCopies(id), 0);
    const copies = copiesFor(CostNum);
    if (spare <= left || !Object.keys(copies).every(isRare)) return false;
    return exchange(wish, copies) !== null && this.did('exchange');
  }

  private addsStar(candidates: HeroEntry[]): boolean {
    return candidates.some(({ HeroID }) => addStar(HeroID) === Raised.Done) && this.did('star');
  }

  /** When the coins are spent: tokens, escort, stars, spare cards, yuanbao. */
  private enjoysLeisure(): boolean {
    const { habits } = this;
    if (!habits.isStubborn && takeGifts()) return this.did('gifts');
    if (!habits.isStubborn && this.playsGames()) return true;
    if (this.takesEscortPay(HOUR / 2)) return true;
    if (habits.isStubborn) return escortRecord().LevelID < 34004 && this.escorts();
    if (escortRecord().LevelID > 34005 && this.hurriesEscorts(false)) return true;
    // Stars and expeditions come before fights: they bring something even when the visit ends early.
    if (this.addsStar(this.squads.members)) return true;
    if (own().Yuanbao >= 400) {
      openChest(Offer.GoldChest, 1, { kind: ItemGoodsType.yuanbao, amount: parameters.chest.price.gold });
      return this.did('draw');
    }
    if (this.sendsTeams() || this.fightsSomewhere()) return true;
    if (spendPoints()) return this.did('points');
    if (town().Index >= setting('HeroExchangeUnlock') && this.exchanges(60)) return true;
    return this.trains(1);
  }
}
