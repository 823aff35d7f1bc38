import { ConfigType } from '@content/ConfigType';
import type { BattlePassRow } from '@content/rows';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedEntries } from '@game/Common/stored';
import { BaseData } from './BaseData';

/** What each level of the pass gives: something to everybody, and up to two more to whoever has bought them. */
export type PassColumn = 'Normal' | 'King1' | 'King2';
export const PASS_COLUMNS: readonly PassColumn[] = ['Normal', 'King1', 'King2'];

interface PassEntry {
  ItemID: number;
  IsNormalReceive: boolean;
  IsKing1Receive: boolean;
  IsKing2Receive: boolean;
}

const SEASON_DAYS = 20;

const levels = (): BattlePassRow[] =>
  Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {});

/** How far the player has come in the season's pass, and what he has taken of it. */
export class SaveData_BattlePass extends BaseData {
  MaxLevel = 1;

  private m_level = 1;
  private m_exp = 0;
  private m_openSeasonTime = 0;
  private m_nextSeasonTime = 0;
  private m_isBuyKing = false;
  private m_isGetBoss = false;
  private m_entries = new Map<number, PassEntry>();

  override ReadData(): void {
    super.ReadData();
    const body = this.m_saveData;
    this.MaxLevel = Math.max(levels().length, 1);
    this.m_level = storedCount(body.Level, 1, this.MaxLevel) || 1;
    this.m_exp = storedCount(body.Exp);
    this.m_openSeasonTime = storedCount(body.OpenSeasonTime);
    this.m_nextSeasonTime = storedCount(body.NextSeasonTime);
    this.m_isBuyKing = Boolean(body.IsBuyKingReceive);
    this.m_isGetBoss = Boolean(body.IsGetBossReceive);
    this.m_entries = new Map(
      storedEntries(body.BattlePassData).map(([id, entry]) => [
        Number(id),
        {
          ItemID: Number(id),
          IsNormalReceive: Boolean(entry.IsNormalReceive),
          IsKing1Receive: Boolean(entry.IsKing1Receive),
          IsKing2Receive: Boolean(entry.IsKing2Receive),
        },
      ]),
    );
    if (!this.m_nextSeasonTime) this.BeginSeason();
  }

  protected override PackData(body: Stored): void {
    body.Level = this.m_level;
    body.Exp = this.m_exp;
    body.Season = -1;
    body.OpenSeasonTime = this.m_openSeasonTime;
    body.NextSeasonTime = this.m_nextSeasonTime;
    body.IsBuyKingReceive = this.m_isBuyKing;
    body.IsGetBossReceive = this.m_isGetBoss;
    body.BattlePassData = Object.fromEntries(this.m_entries);
  }

  get Level(): number {
    return this.m_level;
  }
  get Exp(): number {
    return this.m_exp;
  }
  get OpenSeasonTime(): number {
    return this.m_openSeasonTime;
  }
  get NextSeasonTime(): number {
    return this.m_nextSeasonTime;
  }

  /** The row of the level that the player is on. */
  get LevelRow(): BattlePassRow | undefined {
    return levels()[this.m_level - 1];
  }

  /** Whether the season is over. One that lies in the future was begun by a wrong clock. */
  IsSeasonOver(): boolean {
    return clock.now() >= this.m_nextSeasonTime || clock.now() < this.m_openSeasonTime;
  }

  /** A season lasts twenty days of the calendar, beginning with today; whoever takes part begins anew. */
  BeginSeason(): void {
    const today = clock.date();
    today.setHours(0, 0, 0, 0);
    this.m_openSeasonTime = today.getTime();
    this.m_nextSeasonTime = today.setDate(today.getDate() + SEASON_DAYS);
    this.SaveData();
  }

  /** Nothing of the last season counts in the next. */
  ForgetSeason(): void {
    this.m_entries.clear();
    this.m_level = 1;
    this.m_exp = 0;
    this.m_isBuyKing = false;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateBattlePassExp);
  }

  // Experience

  /** Experience counts from the first level on. */
  AddExp(experience: number): void {
    this.m_exp += experience;
    this.climb();
  }

  /** The treasure beyond the last level is paid with it; nobody loses a level. */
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

  // What was taken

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
    return this.m_isBuyKing;
  }

  BuyKingReceive(): void {
    this.m_isBuyKing = true;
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
