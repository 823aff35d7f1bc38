import { ChessType } from '@content/kinds/goods';
import { director, random, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { eggPrice, eggsLeft } from '@game/deeds/eggs';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADManager } from '@game/Managers/ADManager';
import { setClock } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

const game = () => GameDataManager.Instance;
const board = () => game().JumpingChess;
const eggs = () => game().GetDataByType(SaveDataType.SmashEgg);
let tips: string[];

beforeEach(async () => {
  setClock('2026-05-01T12:00');
  system.platform = 'native';
  await openGame();
  tips = hearTips();
});
afterEach(async () => {
  random.replace();
  await closeGame();
  system.platform = 'browser';
});

/** From now on videos end as the argument says. */
const watch = (isWatched: boolean) =>
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => onClose(isWatched));

describe('the pond', () => {
  const openPond = () => show(WindowID.UIJumpingChessDialog);
  const lay = (cell: number, Type: ChessType, itemNum: string, itemID = 0) =>
    board().InitRewardList({ [cell - 1]: { Type, Location: cell, itemID, itemNum } });

  it('lets the pointer swing from side to side while there are dice', async () => {
    const pond = await openPond();
    const seen: number[] = [];
    for (let moment = 0; moment < 100; moment++) {
      director.run(0.05);
      seen.push(pond.m_pointer.angle);
    }
    expect([Math.min(...seen), Math.max(...seen)]).toEqual([-115, 115]);
    board().AddfreeDrawTime(-3);
    pond.setNodeActive();
    director.run(2);
    const looks = () => [pond.m_dice.active, pond.m_videoBtn.node.active];
    expect([pond.m_pointer.angle, looks()]).toEqual([0, [false, true]]);
    // After midnight the open window has dice again.
    setClock('2026-05-02T00:00:01');
    game().CheckNewDay();
    director.run(1.1);
    expect(looks()).toEqual([true, false]);
  });

  it('moves the piece to where it already is, one throw at a time, and keeps the player until then', async () => {
    random.replace(() => 0);
    lay(4, ChessType.Step, '2');
    lay(6, ChessType.Normal, '0', 420012);
    const pond = await openPond();
    director.run(1.2);
    pond.m_pointer.angle = 0;
    pond.OnClickDiceBtn();
    pond.OnClickDiceBtn();
    pond.OnClickCloseBtn();
    expect([board().FreeTime, board().LastIndex, pond.IsClosing, tips]).toEqual([
      2,
      6,
      false,
      ['前进3步', '现在还不能离开哦'],
    ]);
    director.run(6);
    expect(tips.slice(2)).toEqual(['前进2步', '收获银币x600']);
    const { x } = pond.m_cells[5].node;
    expect(pond.m_piece.x).toBeCloseTo(x);
    pond.OnClickCloseBtn();
    expect(pond.IsClosing).toBe(true);
  });

  it.each([
    [ChessType.Item, 420006, 'x2'],
    [ChessType.Dice, 410011, 'x4'],
  ])('shows what was found (%i)', async (type, itemID, dice) => {
    random.replace(() => 0);
    lay(4, type, '2', itemID);
    const pond = await openPond();
    pond.OnClickDiceBtn();
    expect(pond.m_diceLabel.text).toBe('x2');
    director.run(5);
    const dialog = await whenOpen(WindowID.UIRewardDialog);
    expect(dialog.m_fewItems.node.children).toHaveLength(1);
    expect(pond.m_diceLabel.text).toBe(dice);
    // It doesn't ask for a tap.
    director.run(2.1);
    expect(dialog.IsClosing).toBe(true);
  });

  it('shows the prize in the purse only when the piece has found it', async () => {
    random.replace(() => 0);
    lay(4, ChessType.Normal, '0', 420012);
    const { m_coinLabel: purse } = await show(WindowID.UITopBar);
    const pond = await openPond();
    const { text } = purse;
    pond.OnClickDiceBtn();
    expect([purse.text === text, game().Coin.toNumber()]).toEqual([true, 720]);
    director.run(5);
    expect(purse.text).toBe('720');
  });

  it('sells dice for videos, as long as the day has any', async () => {
    board().AddfreeDrawTime(-3);
    const pond = await openPond();
    watch(false);
    pond.OnClickDiceBtn();
    expect([board().FreeTime, board().ADTime]).toEqual([0, 5]);
    watch(true);
    pond.OnClickDiceBtn();
    expect([board().FreeTime, board().ADTime, pond.m_diceLabel.text]).toEqual([3, 4, 'x3']);
    board().AddfreeDrawTime(-3);
    for (let time = 0; time < 4; time++) board().setADTime();
    pond.OnClickDiceBtn();
    expect(tips).toEqual(['观看次数已达上限，请明天再来吧']);
  });
});

describe('the egg stall', () => {
  const openStall = () => show(WindowID.UISmashEgg);

  it('strikes one egg at a time, shows what was in it, and has a hen lay the next one', async () => {
    game().Yuanbao = Number(eggPrice().amount) * 3;
    const stall = await openStall();
    stall.OnClickGoldEgg();
    stall.OnClickGoldEgg();
    stall.OnClickSilverEgg();
    expect([eggsLeft('gold'), eggsLeft('silver')]).toEqual([1, 7]);
    director.run(1.5);
    const dialog = await whenOpen(WindowID.UIRewardDialog);
    expect([dialog.m_titleLabel.text, stall.m_stands.gold.m_picture.picture]).toEqual(['砸蛋奖励', 'egg:gold_shell']);
    dialog.OnClickReceive();
    const { gold, silver } = stall.m_buttons;
    expect([gold.interactable, silver.interactable]).toEqual([false, true]);
    expect(stall.m_stands.gold.m_picture.picture).toBe('egg:gold_hen');
    // The open stall notices by itself that the rest is over.
    setClock('2026-05-01T12:11');
    director.run(1.1);
    expect([gold.interactable, stall.m_stands.gold.m_picture.picture]).toEqual([true, 'egg:gold_egg']);
  });

  it('shows the prize also when the player leaves in the middle of a blow', async () => {
    const stall = await openStall();
    stall.OnClickSilverEgg();
    director.run(0.2);
    stall.OnClickCloseBtn();
    await whenOpen(WindowID.UIRewardDialog);
    expect(stall.IsClosing).toBe(true);
  });

  it('refuses a light purse', async () => {
    game().Yuanbao = 0;
    const stall = await openStall();
    stall.OnClickGoldEgg();
    expect([tips, eggsLeft('gold'), stall.m_buttons.gold.poor]).toEqual([['元宝不足'], 2, true]);
  });

  it('asks for a video where the egg costs one, and waits for it', async () => {
    eggs().SmashSilverTimes = 5;
    eggs().SmashSilverLastTime = 0;
    const stall = await openStall();
    expect(stall.m_buttons.silver.kind).toBe('video');
    watch(false);
    stall.OnClickSilverEgg();
    expect([eggsLeft('silver'), stall.m_buttons.silver.interactable]).toEqual([2, true]);
    watch(true);
    stall.OnClickSilverEgg();
    expect(eggsLeft('silver')).toBe(1);
  });
});
