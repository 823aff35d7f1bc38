import { ConfigType } from '@content/ConfigType';
import type { BattlePassRow } from '@content/rows';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { countDay, endOf, readSpan, runningOf, type Span, storedDay } from '@game/Common/spans';
import {
  isStored,
  type Stored,
  storedCount,
  storedEntries,
  storedFlag,
  storedList,
  storedMap,
} from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved, savedTogether } from '../saved';
import { BaseData } from './BaseData';

/** The columns of a level's rewards: one for every player, and two for players who have bought the pass. */
export type PassColumn = 'Normal' | 'King1' | 'King2';
export const PASS_COLUMNS: readonly PassColumn[] = ['Normal', 'King1', 'King2'];

interface PassEntry {
  ItemID: number;
  IsNormalReceive: boolean;
  IsKing1Receive: boolean;
  IsKing2Receive: boolean;
}

/** A season that is over. All rewards that the player had reached in it were given to him. */
interface LeftSeason {
  Span: Span;
  Level: number;
  Exp: number;
  IsPaid: boolean;
}

const SEASON_DAYS = 20;
/** Seasons that are stored, in case the clock has only jumped ahead. */
const SEASONS_KEPT = 12;
/** The limit for experience, more than a season can bring. What lies beyond the last level is paid out bit by bit. */
const MOST_EXPERIENCE = 1_000_000;

const levels = (): BattlePassRow[] =>
  Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {});

const seasonFrom = (Begin: number): Span => ({ Begin, Days: SEASON_DAYS, Early: [] });

const readEntries = (found: unknown): Map<number, PassEntry> =>
  new Map(
    storedEntries(found).map(([id, entry]) => [
      Number(id),
      {
        ItemID: Number(id),
        IsNormalReceive: Boolean(entry.IsNormalReceive),
        IsKing1Receive: Boolean(entry.IsKing1Receive),
        IsKing2Receive: Boolean(entry.IsKing2Receive),
      },
    ]),
  );

const readSeason = (stored: Stored): LeftSeason => ({
  Span: readSpan(storedMap(stored.Span)),
  Level: storedCount(stored.Level, 1),
  Exp: storedCount(stored.Exp, 0, MOST_EXPERIENCE),
  IsPaid: storedFlag(stored.IsPaid),
});

/** How far the player has come in the season's pass, and what he has taken of it. */
export class SaveData_BattlePass extends BaseData {
  private m_level = saved('Level', (found) => storedCount(found, 1, this.MaxLevel) || 1);
  private m_exp = saved('Exp', (found) => storedCount(found, 0, MOST_EXPERIENCE));
  private m_span = savedTogether(
    ['SeasonSpan', 'OpenSeasonTime'],
    // Older saved games hold only the first day.
    (span, begin) => (isStored(span) ? readSpan(span) : seasonFrom(storedDay(begin))),
    (span) => [span, TimeUtils.BeginOfDay(span.Begin)],
  );
  /** How many seasons are paid for, beginning with this one. */
  private m_paidSeasons = savedTogether(
    ['PaidSeasons', 'IsBuyKingReceive'],
    (seasons, isPaid) => (isPaid ? storedCount(seasons, 1) : 0),
    (seasons) => [seasons, seasons > 0],
  );
  private m_isGetBoss = saved('IsGetBossReceive', Boolean);
  private m_entries = saved('BattlePassData', readEntries, Object.fromEntries);
  private m_leftSeasons = saved('LeftSeasons', (found) => storedList(found).map(readSeason));

  override ReadData(): void {
    super.ReadData();
    if (!this.m_span.Begin) this.BeginSeason();
  }

  protected override PackData(body: Stored): void {
    body.Season = -1;
    body.NextSeasonTime = this.NextSeasonTime;
  }

  get MaxLevel(): number {
    return Math.max(levels().length, 1);
  }

  get Level(): number {
    return this.m_level;
  }
  get Exp(): number {
    return this.m_exp;
  }
  get OpenSeasonTime(): number {
    return TimeUtils.BeginOfDay(this.m_span.Begin);
  }
  /** A season lasts twenty days of the calendar. */
  get NextSeasonTime(): number {
    return endOf(this.m_span);
  }

  /** The row of the level that the player is on. */
  get LevelRow(): BattlePassRow | undefined {
    return levels()[this.m_level - 1];
  }

  // Seasons

  /**
   * Finds the season of today; false when a new one has to begin. If the clock was wrong for a while, a new season may
   * have begun too early: then the player returns to the old one, as it was.
   */
  FindSeason(): boolean {
    const season = runningOf([{ Span: this.m_span }, ...this.m_leftSeasons]);
    if (!season) return false;
    if (season.Span !== this.m_span) this.returnTo(season as LeftSeason);
    if (countDay(this.m_span)) this.SaveData();
    return true;
  }

  /** Begins a new season today. Experience and rewards start from nothing. */
  BeginSeason(): void {
    const IsPaid = this.IsBuyKingReceive();
    if (IsPaid || this.m_exp) {
      const left = { Span: this.m_span, Level: this.m_level, Exp: this.m_exp, IsPaid };
      this.m_leftSeasons = [...this.m_leftSeasons, left].slice(-SEASONS_KEPT);
    }
    if (IsPaid) this.m_paidSeasons -= 1;
    this.m_span = seasonFrom(TimeUtils.DayNumber(clock.now()));
    this.m_entries.clear();
    this.m_level = 1;
    this.m_exp = 0;
    this.SaveData();
  }

  /** Returns to an earlier season, with the experience and the passes that were gained in the meantime. */
  private returnTo(season: LeftSeason): void {
    const { Span, Level, Exp, IsPaid } = season;
    const earned = this.m_exp;
    const place = this.m_leftSeasons.indexOf(season);
    this.m_paidSeasons += this.m_leftSeasons.slice(place).filter((one) => one.IsPaid).length;
    this.m_leftSeasons = this.m_leftSeasons.slice(0, place);
    this.m_span = Span;
    this.m_level = Math.min(Level, this.MaxLevel);
    this.m_exp = Exp;
    this.m_entries = new Map(
      Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {})
        .filter(([, row]) => row.Level <= this.m_level)
        .map(([id]) => [
          Number(id),
          { ItemID: Number(id), IsNormalReceive: true, IsKing1Receive: IsPaid, IsKing2Receive: IsPaid },
        ]),
    );
    this.AddExp(earned);
  }

  // Experience

  /** Experience counts from the first level on. */
  AddExp(experience: number): void {
    this.m_exp += experience;
    this.climb();
  }

  /** Takes the price of the treasure beyond the last level, which never costs a level. */
  reduceExp(experience: number): void {
    this.m_exp = Math.max(this.m_exp - experience, 0);
    this.climb();
  }

  private climb(): void {
    const events = EventDispacher.Instance;
    while (this.m_level < this.MaxLevel && this.m_exp >= (this.LevelRow?.UpgradeExp ?? Number.POSITIVE_INFINITY)) {
      this.m_level += 1;
      events.Dispach(GEvent.UpgradeBattlePassLevelTask);
    }
    events.Dispach(GEvent.UpdateBattlePassExp);
    this.SaveData();
  }

  // Claimed rewards

  IsReceived(id: number, column: PassColumn): boolean {
    return this.m_entries.get(id)?.[`Is${column}Receive`] ?? false;
  }

  Receive(id: number, column: PassColumn): void {
    const fresh = { ItemID: id, IsNormalReceive: false, IsKing1Receive: false, IsKing2Receive: false };
    const entry = this.m_entries.get(id) ?? fresh;
    entry[`Is${column}Receive`] = true;
    this.m_entries.set(id, entry);
    this.SaveData();
  }

  IsBuyKingReceive(): boolean {
    return this.m_paidSeasons > 0;
  }

  /** Buys the pass. Bought twice, it holds for the next season as well. */
  BuyKingReceive(): void {
    this.m_paidSeasons += 1;
    this.SaveData();
  }

  IsGetBossReceive(): boolean {
    return this.m_isGetBoss;
  }

  GetBossReceive(): void {
    this.m_isGetBoss = true;
    this.SaveData();
  }
}
