import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { countDay, dayOf, endOf, isOver, readSpan, runningOf, type Span } from '@game/Common/spans';
import { type Stored, storedCount, storedList, storedMap, storedRecords } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { VipLadder } from './VipLadder';

type CardID = string | number;

/** The cards that are sold for a month, rows of `MonthlyCard`. */
export enum MonthCard {
  Ordinary = 740001,
  /** The player is paid for videos without watching them. */
  WithoutVideos = 740002,
}

interface CardEntry extends Stored {
  /** The days on which the card's goods were claimed, as numbers like 20260314. */
  Paid: { Span: Span }[];
  /** The days on which its goods were fetched, as numbers like 20260314. */
  ClaimedOn: number[];
}

/** For each card, the purchases and the days of claims that are stored. */
const PURCHASES_KEPT = 12;
const CLAIMS_KEPT = 60;

const rows = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.MonthlyCard) ?? {};
const today = () => TimeUtils.DayNumber(clock.now());

/** The player's month cards. Their days are those of the calendar, and the day of the purchase is the first. */
export abstract class MonthCards extends VipLadder {
  private cards = saved('MonthCardList', (found) => storedRecords(found, readCard));
  /** The latest time that the clock has ever shown here. */
  private latestTime = saved('LatestTime', storedCount);

  override OnNewDay(): void {
    this.latestTime = Math.max(this.latestTime, clock.now());
    for (const card of Object.keys(this.cards)) this.queue(card);
  }

  /** Moves the beginnings of months that were bought ahead, so that each follows the one before it. */
  private queue(card: CardID): void {
    const running = this.running(card);
    if (!running) return;
    if (countDay(running)) this.SaveData();
    const end = TimeUtils.DayNumber(endOf(running));
    for (const { Span } of this.cards[card].Paid) {
      if (Span === running || isOver(Span) || Span.Begin >= end) continue;
      Span.Begin = end;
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
      // The clock may be behind the real time: it has already shown a later one.
      const Begin = TimeUtils.DayNumber(Math.max(clock.now(), this.latestTime));
      entry.Paid = [...entry.Paid, { Span: { Begin, Days, Early: [] } }].slice(-PURCHASES_KEPT);
    }
    this.cards[card] = { ...entry, NoAdTimes: row?.ADprivilege ?? 0 };
    this.queue(card);
    this.SaveData();
  }

  IsActiveMonthCard(card: CardID): boolean {
    return this.running(card) !== undefined;
  }

  /** Which day of the card today is; 0 without the card. */
  GetCurrDay(card: CardID): number {
    const running = this.running(card);
    return running ? Math.max(dayOf(running), 1) : 0;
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

  private running(card: CardID): Span | undefined {
    return runningOf(this.cards[card]?.Paid ?? [])?.Span;
  }
}

/** Older saved games hold the time of the purchase, and the last of the card's days on which it was claimed. */
function readCard(id: string, { Paid, ClaimedOn, ActiveTimes, ReceiveDayTimes, ...entry }: Stored): CardEntry {
  if (Paid) {
    return {
      ...entry,
      Paid: storedList(Paid).map((one) => ({ Span: readSpan(storedMap(one.Span)) })),
      ClaimedOn: Array.isArray(ClaimedOn) ? ClaimedOn.map(Number) : [],
    };
  }
  const bought = storedCount(ActiveTimes);
  if (!bought) return { ...entry, Paid: [], ClaimedOn: [] };
  const lastClaim = new Date(bought);
  lastClaim.setDate(lastClaim.getDate() + storedCount(ReceiveDayTimes) - 1);
  return {
    ...entry,
    Paid: [{ Span: { Begin: TimeUtils.DayNumber(bought), Days: rows()[id]?.Duration ?? 0, Early: [] } }],
    ClaimedOn: storedCount(ReceiveDayTimes) ? [TimeUtils.DayNumber(lastClaim.getTime())] : [],
  };
}
