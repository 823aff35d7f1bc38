import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { type Stored, storedCount, storedEntries, storedList } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { begunOn, type Dates, hasBegun, storedDates, withToday } from '@game/Common/wrongClocks';
import { VipLadder } from './VipLadder';

type CardID = string | number;

/** The cards that are sold for a month, rows of `MonthlyCard`. */
export enum MonthCard {
  Ordinary = 740001,
  /** Its owner is paid for videos without watching them. */
  WithoutVideos = 740002,
}

/** A card that was paid. It stays here when its days are over, for the clock may only have jumped. */
interface PaidCard {
  Dates: Dates;
  Days: number;
}

interface CardEntry extends Stored {
  Paid: PaidCard[];
  /** The days on which its goods were fetched, as numbers like 20260314. */
  ClaimedOn: number[];
}

/** Of every card so many purchases are remembered, and days on which it was claimed. */
const PURCHASES_KEPT = 12;
const CLAIMS_KEPT = 60;

const rows = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.MonthlyCard) ?? {};
const today = () => TimeUtils.DayNumber(clock.now());
/** Which of its days it is, counted from 1. */
const dayOf = ({ Dates }: PaidCard): number => TimeUtils.getDifDaysByDawn(begunOn(Dates), clock.now()) + 1;

/** The player's month cards. Their days are those of the calendar, and the day of the purchase is the first. */
export abstract class MonthCards extends VipLadder {
  private cards: Record<string, CardEntry> = {};
  /** The latest time that any clock has shown here. */
  private latestTime = 0;

  override ReadData(): void {
    super.ReadData();
    this.latestTime = storedCount(this.m_saveData.LatestTime);
    this.cards = Object.fromEntries(
      storedEntries(this.m_saveData.MonthCardList).map(([id, entry]) => [id, readCard(id, entry)]),
    );
  }

  protected override PackData(body: Stored): void {
    super.PackData(body);
    body.LatestTime = this.latestTime;
    body.MonthCardList = this.cards;
  }

  override OnNewDay(): void {
    this.latestTime = Math.max(this.latestTime, clock.now());
    for (const card of Object.keys(this.cards)) {
      const running = this.running(card);
      if (!running || hasBegun(running.Dates)) continue;
      running.Dates = withToday(running.Dates);
      this.SaveData();
    }
  }

  /** The card is paid for another month, which follows the one that runs. */
  SetActiveMonthCard(card: CardID): void {
    const row = rows()[card];
    const Days = row?.Duration ?? 0;
    const running = this.running(card);
    const entry = this.cards[card] ?? { Paid: [], ClaimedOn: [] };
    if (running) running.Days += Days;
    else {
      const now = clock.now();
      // The clock may be behind: then it will soon show the time that it has shown before.
      const Dates = this.latestTime > now ? [now, this.latestTime] : [now];
      entry.Paid = [...entry.Paid, { Dates, Days }].slice(-PURCHASES_KEPT);
    }
    this.cards[card] = { ...entry, NoAdTimes: row?.ADprivilege ?? 0 };
    this.SaveData();
  }

  IsActiveMonthCard(card: CardID): boolean {
    return this.running(card) !== undefined;
  }

  /** Which of its days it is today; 0 for a card that the player hasn't. */
  GetCurrDay(card: CardID): number {
    const running = this.running(card);
    return running ? dayOf(running) : 0;
  }

  /** How many days it has altogether. */
  GetCardDays(card: CardID): number {
    return this.running(card)?.Days ?? 0;
  }

  IsReceiveMonCardCurDayReward(card: CardID): boolean {
    return this.cards[card]?.ClaimedOn.includes(today()) ?? false;
  }

  ReceiveMonthCardReward(card: CardID): void {
    const entry = this.cards[card];
    if (!entry) return;
    entry.ClaimedOn = [...entry.ClaimedOn, today()].slice(-CLAIMS_KEPT);
    this.SaveData();
  }

  /** The purchase whose days it is. One that was made by a clock that was ahead waits until no other is left. */
  private running(card: CardID): PaidCard | undefined {
    const paid = this.cards[card]?.Paid ?? [];
    const isRunning = (one: PaidCard) => hasBegun(one.Dates) && dayOf(one) <= one.Days;
    return paid.find(isRunning) ?? paid.find(({ Dates }) => !hasBegun(Dates));
  }
}

/** Older saved games know when the card was bought, and the last of its days on which it was claimed. */
function readCard(id: string, { ActiveTimes, ReceiveDayTimes, ...entry }: Stored): CardEntry {
  if (entry.Paid) {
    const Paid = storedList(entry.Paid).map(({ Dates, Days }) => ({
      Dates: storedDates(Dates),
      Days: storedCount(Days),
    }));
    return { ...entry, Paid, ClaimedOn: Array.isArray(entry.ClaimedOn) ? entry.ClaimedOn.map(Number) : [] };
  }
  const Dates = storedDates([ActiveTimes]);
  if (!Dates.length) return { ...entry, Paid: [], ClaimedOn: [] };
  const lastClaim = new Date(Dates[0]);
  lastClaim.setDate(lastClaim.getDate() + storedCount(ReceiveDayTimes) - 1);
  return {
    ...entry,
    Paid: [{ Dates, Days: rows()[id]?.Duration ?? 0 }],
    ClaimedOn: storedCount(ReceiveDayTimes) ? [TimeUtils.DayNumber(lastClaim.getTime())] : [],
  };
}
