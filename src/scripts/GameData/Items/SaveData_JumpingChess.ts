import { ConfigType } from '@content/ConfigType';
import { ChessType } from '@content/kinds/goods';
import type { ChessCellRow } from '@content/rows/jianghu';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { isStored, type Stored, storedCount, storedEntries, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { BaseData } from './BaseData';

/** What lies on a cell of the board just now. */
export interface ChessReward {
  Type: ChessType;
  /** The cell, counted from 1. */
  Location: number;
  /** A pack of goods, or the item "dice"; 0 where the cell only leads on. */
  itemID: number;
  /** How much it is worth, how many dice, or how far it leads: back when it is below 0. */
  itemNum: string;
}

/** Throws that a day brings, and how often a video brings more. */
const DICE_OF_DAY = 3;
const VIDEOS_OF_DAY = 5;
export const CELLS = 22;

/** The board of jumping chess: what lies there, where the player's piece stands, and his dice. */
export class SaveData_JumpingChess extends BaseData {
  private m_dataList: Record<string, ChessCellRow> = {};
  private m_rewardList: Record<string, ChessReward> = {};
  private m_lastIndex = 1;
  private m_freeTime = 0;
  private m_adTime = 0;
  /** A moment of the day for which the dice were handed out. */
  private m_day = 0;

  override ReadData(): void {
    super.ReadData();
    const stored = this.m_saveData;
    // A board once laid out stays as it is, also when the tables change; what nobody could play on is replaced.
    const rows = storedEntries(stored.DataList) as unknown as [string, ChessCellRow][];
    this.m_dataList = { ...sheet(), ...Object.fromEntries(rows.filter(([, row]) => isCell(row))) };
    this.m_rewardList = Object.fromEntries(storedEntries(stored.RewardList).flatMap(readReward));
    this.m_lastIndex = Math.max(storedCount(stored.LastIndex, 1, CELLS), 1);
    this.m_freeTime = storedCount(stored.FreeTime);
    this.m_adTime = storedCount(stored.ADTime);
    this.m_day = storedNumber(stored.SaveDate);
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.DataList = this.m_dataList;
    body.RewardList = this.m_rewardList;
    body.LastIndex = this.m_lastIndex;
    body.FreeTime = this.m_freeTime;
    body.ADTime = this.m_adTime;
    body.SaveDate = this.m_day;
  }

  override OnNewDay(): void {
    if (TimeUtils.IsSameDayTimestamp(clock.now(), this.m_day)) return;
    this.m_day = clock.now();
    this.m_adTime = VIDEOS_OF_DAY;
    this.changeDice(DICE_OF_DAY - this.m_freeTime);
  }

  /** What each cell may hold, by the ids of `PVE3TiaoQi`. */
  GetDataList(): Readonly<Record<string, ChessCellRow>> {
    return this.m_dataList;
  }

  /** What lies on the cells, by their place from 0 on. */
  GetRewardList(): Readonly<Record<string, ChessReward>> {
    return this.m_rewardList;
  }

  /** Lays something on the named places. */
  InitRewardList(rewards: Record<string, ChessReward>): void {
    Object.assign(this.m_rewardList, rewards);
    this.SaveData();
  }

  /** The cell of the player's piece, counted from 1. */
  get LastIndex(): number {
    return this.m_lastIndex;
  }
  set LastIndex(cell: number) {
    this.m_lastIndex = cell;
    this.SaveData();
  }

  /** Throws that are left. */
  get FreeTime(): number {
    return this.m_freeTime;
  }

  /** A die is thrown. */
  Darw(): void {
    this.changeDice(-1);
  }

  AddfreeDrawTime(dice: number): void {
    this.changeDice(dice);
  }

  private changeDice(by: number): void {
    this.m_freeTime = Math.max(this.m_freeTime + by, 0);
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }

  /** How often a video can still bring dice today. */
  get ADTime(): number {
    return this.m_adTime;
  }

  /** A video was watched for dice. */
  setADTime(): void {
    this.m_adTime = Math.max(this.m_adTime - 1, 0);
    this.SaveData();
  }
}

const sheet = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE3TiaoQi) ?? {};

const isKind = (type: unknown): type is ChessType => typeof type === 'number' && ChessType[type] !== undefined;

const isCell = ({ Type, Location, RewardPool }: ChessCellRow): boolean =>
  isKind(Type) && Location >= 1 && Location <= CELLS && Boolean(RewardPool);

function readReward([place, stored]: [string, Stored]): [string, ChessReward][] {
  const { Type, itemNum } = stored;
  const Location = Number(place) + 1;
  const isSound = isStored(stored) && isKind(Type) && Location >= 1 && Location <= CELLS;
  if (!isSound || !Number.isFinite(Number(itemNum))) return [];
  return [[place, { Type, Location, itemID: storedCount(stored.itemID), itemNum: String(itemNum) }]];
}
