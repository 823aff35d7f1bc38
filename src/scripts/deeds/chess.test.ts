import { ChessType, ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { random } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ChessReward } from '@game/GameData/Items/SaveData_JumpingChess';
import { hear, newGame, restart, setClock, stored } from '@game/testing/newGame';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { lookAtBoard, prizeOn, takeDice, throwDice } from './chess';

const tables = buildPackage();
const game = () => GameDataManager.Instance;
const board = () => game().JumpingChess;
const dice = () => [board().FreeTime, board().ADTime];
const lay = (cell: number, Type: ChessType, itemNum: string, itemID = 0) =>
  board().InitRewardList({ [cell - 1]: { Type, Location: cell, itemID, itemNum } });
const { epicShards, yuanbao5, coins10 } = { epicShards: 420006, yuanbao5: 420003, coins10: 420012 };

/** Every random choice takes the lower number of a pair, and the first entry of a list. */
const lowest = () => random.replace(() => 0);

beforeEach(() => {
  setClock('2026-05-01T12:00');
  newGame({}, tables);
});
afterEach(() => random.replace());

describe('the dice', () => {
  it('come anew with every date, whatever is left, also while the game stays open', () => {
    expect(dice()).toEqual([3, 5]);
    board().AddfreeDrawTime(4);
    takeDice();
    setClock('2026-05-02T00:00:01');
    game().CheckNewDay();
    expect(dice()).toEqual([3, 5]);
    for (let time = 0; time < 3; time++) throwDice(0);
    // Used after midnight, the dice don't come back before the next one.
    setClock('2026-05-02T23:59');
    restart(tables);
    expect(board().FreeTime).toBeLessThan(3);
    setClock('2026-05-03T08:00');
    restart(tables);
    expect(dice()).toEqual([3, 5]);
  });

  it('come with a video five times a day', () => {
    const answers = Array.from({ length: 6 }, takeDice);
    expect([answers.filter(Boolean).length, answers.at(-1), dice()]).toEqual([5, false, [18, 0]]);
  });

  it.each([
    [115, [1, 2]],
    [40.1, [1, 2]],
    [40, [3, 4]],
    [-40, [3, 4]],
    [-40.1, [5, 6]],
  ])('fall by the pointer: at %d degrees', (angle, numbers) => {
    const thrown = new Set<number>();
    for (let time = 0; time < 60; time++) {
      board().AddfreeDrawTime(1);
      thrown.add(throwDice(angle)!.number);
    }
    expect([...thrown].sort()).toEqual(numbers);
  });
});

it('moves the piece round the board, and counts for the tasks', () => {
  const heard = hear(GEvent.JumpingChessTask, GEvent.FinishJianghuFuBen);
  lowest();
  board().LastIndex = 21;
  lay(2, ChessType.Normal, '0', coins10);
  const { number, landings } = throwDice(0)!;
  expect([number, landings.length, board().LastIndex, heard.length]).toEqual([3, 1, 2, 2]);
  board().AddfreeDrawTime(-3);
  expect([throwDice(0), board().LastIndex]).toEqual([null, 2]);
});

it('pays coins by what the player earns, at least one a second, and lets them lie', () => {
  lowest();
  lay(4, ChessType.Normal, '0', coins10);
  const before = game().Coin;
  const { found, next, prize } = throwDice(0)!.landings[0];
  expect([prize?.kind, game().Coin.minus(before).toNumber()]).toEqual([ItemGoodsType.Coin, 600]);
  expect(next).toEqual(found);
});

it('gives a surprise once, lays another one, and has all of it kept at once', () => {
  lay(4, ChessType.Item, '2', epicShards);
  random.replace(() => 0.4);
  game().Yuanbao = 0;
  const { next, prize } = throwDice(0)!.landings[0];
  expect([prize?.kind, prize?.amount, next.itemID]).toEqual([ItemGoodsType.HeroFragments_purple, 2, yuanbao5]);
  expect(stored('JumpingChess')).toMatchObject({ FreeTime: 2, LastIndex: 4, RewardList: { 3: { itemID: yuanbao5 } } });
  restart(tables);
  expect([board().LastIndex, board().FreeTime, lookAtBoard()[3].itemID]).toEqual([4, 2, yuanbao5]);
  expect(game().GetItemNum(prize!.id!)).toBe(2);
});

it('leads on from cell to cell, forward and back, and gives dice on the way', () => {
  lowest();
  lay(4, ChessType.Step, '-5');
  lay(21, ChessType.Step, '3');
  lay(2, ChessType.Dice, '2', 410011);
  const { landings } = throwDice(0)!;
  expect(landings.map(({ steps, found }) => [steps, found.Location])).toEqual([
    [3, 4],
    [-5, 21],
    [3, 2],
  ]);
  expect([board().LastIndex, board().FreeTime]).toEqual([2, 4]);
});

it('comes to rest even where every cell leads on for ever', () => {
  const ways = Object.fromEntries(
    Array.from({ length: 22 }, (_, place) => [36001 + place, { Type: 4, Location: place + 1, RewardPool: '1;1' }]),
  );
  newGame({ JumpingChess: { DataList: ways } }, tables);
  expect(throwDice(0)!.landings).toHaveLength(22);
});

describe('the board', () => {
  it('is laid out once by its table', () => {
    const cells = lookAtBoard();
    const found = cells.map(({ Type, Location }) => [Type, Location]);
    expect(found).toEqual(Object.values(tables.PVE3TiaoQi).map(({ Type, Location }) => [Type, Location]));
    const things = ({ itemID, itemNum }: ChessReward) => [itemID, itemNum];
    const before = cells.map(things);
    restart(tables);
    expect(lookAtBoard().map(things)).toEqual(before);
    for (const cell of cells.filter(({ Type }) => Type === ChessType.Step)) expect(Number(cell.itemNum)).not.toBe(0);
  });

  it('is whole again after a damaged record, and after goods that are gone from the tables', () => {
    const RewardList = {
      0: { Type: 2, itemID: 429999, itemNum: '1' },
      1: { Type: 77, itemNum: 'x' },
      2: null,
      30: { Type: 1, itemID: coins10, itemNum: '1' },
    };
    const misplaced = { ...tables.PVE3TiaoQi[36003], Location: 4 };
    const DataList = { 36003: misplaced, 36005: { Type: 4 } };
    newGame({ JumpingChess: { RewardList, LastIndex: 99, DataList } }, tables);
    const cells = lookAtBoard();
    expect(cells).toHaveLength(22);
    for (const cell of cells) expect(prizeOn(cell) !== null || cell.Type > ChessType.Item).toBe(true);
    expect(throwDice(0)).not.toBeNull();
  });
});
