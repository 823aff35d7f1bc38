import { DICE } from '@content/goods';
import { ChessType } from '@content/kinds/goods';
import type { ChessCellRow } from '@content/rows/jianghu';
import { random } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { CELLS, type ChessReward } from '@game/GameData/Items/SaveData_JumpingChess';
import { winningsOf } from './presents';
import { type Goods, give } from './purse';

/** One cell on which the piece has landed. */
export interface Landing {
  /** Cells that the piece moved; below 0 for back. */
  steps: number;
  /** The content that the piece found there, and the new content of the cell. */
  found: ChessReward;
  next: ChessReward;
  /** The goods that the player received. */
  prize: Goods | null;
}

export interface Throw {
  number: number;
  /** Every cell on which the piece landed; each but the last moved it on. */
  landings: Landing[];
}

/** The angle in degrees beyond which the pointer shows another pair of numbers. */
export const SIDE = 40;
/** Dice for a video on mini-game hosts. */
const DICE_FOR_VIDEO = 3;

const board = () => GameDataManager.Instance.JumpingChess;

/** The content of all cells in their order. Missing content is drawn first. */
export function lookAtBoard(): ChessReward[] {
  const laid = board().GetRewardList();
  const missing = Object.values(board().GetDataList()).filter(
    ({ Location }) => !laid[Location - 1] || isEmpty(laid[Location - 1]),
  );
  if (missing.length) board().InitRewardList(Object.fromEntries(missing.map((row) => [row.Location - 1, lay(row)])));
  return Array.from({ length: CELLS }, (_, place) => laid[place]);
}

/** The goods on a cell; income is calculated from what the player earns now. */
export const prizeOn = ({ Type, itemID }: ChessReward): Goods | null =>
  Type === ChessType.Normal || Type === ChessType.Item ? winningsOf(itemID) : null;

/** Whether a cell's goods are gone from the tables. */
const isEmpty = (reward: ChessReward): boolean =>
  (reward.Type === ChessType.Normal || reward.Type === ChessType.Item) && !prizeOn(reward);

/** Draws the content of a cell from what it may hold. */
function lay({ Type, Location, RewardPool }: ChessCellRow): ChessReward {
  const pool = (StringUtils.StringToStringArray(RewardPool) ?? []).map(Number);
  if (Type === ChessType.Dice) return { Type, Location, itemID: DICE, itemNum: String(pool[0]) };
  if (Type === ChessType.Step) return { Type, Location, itemID: 0, itemNum: String(stepsWithin(pool[0], pool[1])) };
  const itemID = random.oneOf(pool) ?? 0;
  return { Type, Location, itemID, itemNum: String(winningsOf(itemID)?.amount ?? 0) };
}

/** A random number of the range except 0, which would lead nowhere. */
function stepsWithin(least: number, greatest: number): number {
  const all = Array.from({ length: greatest - least + 1 }, (_, index) => least + index);
  return random.oneOf(all.filter(Boolean)) ?? 0;
}

/** The lower of the two numbers that the pointer offers. Its angle is positive to the left. */
export const offeredAt = (angle: number): number => (angle > SIDE ? 1 : angle < -SIDE ? 5 : 3);

/**
 * Uses a die while the pointer stands at that angle, and moves the piece. The player gets everything that it finds at
 * once. Null without a die.
 */
export function throwDice(angle: number): Throw | null {
  if (board().FreeTime <= 0) return null;
  lookAtBoard();
  board().Darw();
  const number = offeredAt(angle) + random.whole(0, 1);
  const landings = [jump(number)];
  for (let last = landings[0]; last.found.Type === ChessType.Step && landings.length < CELLS; ) {
    last = jump(Number(last.found.itemNum));
    landings.push(last);
  }
  EventDispacher.Instance.Dispach(GEvent.JumpingChessTask);
  EventDispacher.Instance.Dispach(GEvent.FinishJianghuFuBen);
  return { number, landings };
}

/** The cell so many jumps from another one, round the board. */
export const cellAfter = (cell: number, steps: number): number => ((((cell - 1 + steps) % CELLS) + CELLS) % CELLS) + 1;

function jump(steps: number): Landing {
  const cell = cellAfter(board().LastIndex, steps);
  const place = cell - 1;
  board().LastIndex = cell;
  const found = board().GetRewardList()[place];
  const prize = prizeOn(found);
  if (prize) give(prize);
  if (found.Type === ChessType.Dice) board().AddfreeDrawTime(Number(found.itemNum));
  // Surprises and moves are drawn anew after each landing; coins and dice stay the same.
  if (found.Type === ChessType.Item || found.Type === ChessType.Step) {
    const row = Object.values(board().GetDataList()).find(({ Location }) => Location === cell);
    if (row) board().InitRewardList({ [place]: lay(row) });
  }
  return { steps, found, next: board().GetRewardList()[place], prize };
}

/** How many dice a video brings. */
const diceForVideo = (): number =>
  AppUtils.isAppOrTestBuild() ? ConfigManager.Instance.GetSettingConfigValueByID('ADIncreaseDiceNum') : DICE_FOR_VIDEO;

/** Gives the dice for a video. False when the day has no more of them. */
export function takeDice(): boolean {
  // Midnight may have passed behind the video, and yesterday's dice are gone.
  GameDataManager.Instance.CheckNewDay();
  if (board().ADTime <= 0) return false;
  board().setADTime();
  board().AddfreeDrawTime(diceForVideo());
  return true;
}
