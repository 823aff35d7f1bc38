import { ConfigType } from '@content/ConfigType';
import { ChessType } from '@content/kinds/goods';
import type { ChessCellRow } from '@content/rows/jianghu';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { isStored, type Stored, storedCount, storedEntries, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The content of a cell of the board. */
export interface ChessReward {
  Type: ChessType;
  /** The cell, counted from 1. */
  Location: number;
  /** A pack of goods, or the item "dice"; 0 where the cell only leads on. */
  itemID: number;
  /** The number of packs or dice, or of cells to move: back when it is below 0. */
  itemNum: string;
}

/** Dice for each day, and videos for more of them. */
const DICE_OF_DAY = 3;
const VIDEOS_OF_DAY = 5;
export const CELLS = 22;

/** The board of jumping chess: its cells, the place of the player's piece, and his dice. */
export class SaveData_JumpingChess extends BaseData {
  private m_dataList = saved('DataList', readCells);
  private m_rewardList = saved(
    'RewardList',
    (found): Record<string, ChessReward> => Object.fromEntries(storedEntries(found).flatMap(readReward)),
  );
  private m_lastIndex = saved('LastIndex', (found) => Math.max(storedCount(found, 1, CELLS), 1));
  private m_freeTime = saved('FreeTime', storedCount);
  private m_adTime = saved('ADTime', storedCount);
  /** A time on the day for which the dice were given. */
  private m_day = saved('SaveDate', storedNumber);

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  override OnNewDay(): void {
    if (TimeUtils.IsToday(this.m_day)) return;
    this.m_day = TimeUtils.MarkOfToday();
    this.m_adTime = VIDEOS_OF_DAY;
    this.changeDice(DICE_OF_DAY - this.m_freeTime);
  }

  /** The rows with the possible contents of each cell, by the ids of `PVE3TiaoQi`. */
  GetDataList(): Readonly<Record<string, ChessCellRow>> {
    return this.m_dataList;
  }

  /** The contents of the cells, by their place from 0 on. */
  GetRewardList(): Readonly<Record<string, ChessReward>> {
    return this.m_rewardList;
  }

  /** Puts content on the named cells. */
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

  /** Uses a die. */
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

  /** Videos that can still bring dice today. */
  get ADTime(): number {
    return this.m_adTime;
  }

  /** Uses one of the day's videos. */
  setADTime(): void {
    this.m_adTime = Math.max(this.m_adTime - 1, 0);
    this.SaveData();
  }
}

const sheet = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE3TiaoQi) ?? {};

const isKind = (type: unknown): type is ChessType => typeof type === 'number' && ChessType[type] !== undefined;

const isCell = ({ Type, Location, RewardPool }: ChessCellRow): boolean =>
  isKind(Type) && Location >= 1 && Location <= CELLS && Boolean(RewardPool);

/**
 * The board stays as it was laid out, even when the tables change; only broken cells are replaced, or the whole board when
 * a place on it would stay empty.
 */
function readCells(found: unknown): Record<string, ChessCellRow> {
  const rows = storedEntries(found) as unknown as [string, ChessCellRow][];
  const cells = { ...sheet(), ...Object.fromEntries(rows.filter(([, row]) => isCell(row))) };
  const taken = new Set(Object.values(cells).map(({ Location }) => Location));
  return Object.values(sheet()).every(({ Location }) => taken.has(Location)) ? cells : { ...sheet() };
}

function readReward([place, stored]: [string, Stored]): [string, ChessReward][] {
  const { Type, itemNum } = stored;
  const Location = Number(place) + 1;
  const isSound = isStored(stored) && isKind(Type) && Location >= 1 && Location <= CELLS;
  if (!isSound || !Number.isFinite(Number(itemNum))) return [];
  return [[place, { Type, Location, itemID: storedCount(stored.itemID), itemNum: String(itemNum) }]];
}
