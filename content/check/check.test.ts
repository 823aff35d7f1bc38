/*
 * Proves both that the tables of the game pass their checks and that the checks notice damage. The
 * cases after the first build a package, spoil a cell or delete a row in it, and look for the
 * fitting complaint among the faults. The complaints are matched by their wording, so rewording a
 * fault in a check means changing its pattern here too.
 */
import { describe, expect, it } from 'vitest';
import { buildPackage } from '../package';
import type { Cell, SheetName } from '../rows';
import { checkContent } from './index';

describe('the tables of the game', () => {
  it('hold together', () => {
    // Comparing with an empty list, rather than counting, makes a failure print the faults
    // themselves.
    expect(checkContent().faults).toEqual([]);
  });

  /** Each row spoils one cell of the tables, and names the complaint that the check has to make. */
  const spoilt: [sheet: SheetName, id: number | string, column: string, cell: Cell, complaint: RegExp][] = [
    ['Level', 32005, 'TaskID', '8100501;8100599', /names 8100599/],
    ['Level', 32005, 'TaskNum', 99, /TaskNum/],
    ['Chapter', 3104, 'EndID', 32039, /Town 40 has no chapter: each in story\/chapters\.tsv/],
    ['Level', 32002, 'StartCoin', 1, /Town 3: nobody can pay/],
    ['Task', 8100203, 'param1', 20015, /no such building/],
    ['Task', 8100302, 'RewardId', '', /cannot be claimed/],
    ['Hero', 10001, 'SkillID1Upgrade', '1;40;120;200', /no level 4/],
    ['SkillAttack', 10001, 'FlyEffectPrefab', '', /10001 \(Lost Lu, strike\) throws nothing, so it never hits/],
    ['PVE1HuBiao', 34007, 'Monster1Star', '', /half of a fighter/],
    ['Guide', 101, 'IsPause', 1, /stops the world/],
    ['ItemGoods', 420001, 'ItemType', 8, /of two kinds/],
    ['ItemGoods', 420081, 'Type', 8, /420081 is not what the game takes it for/],
    ['DailyTask', 82001, 'TaskType', 19, /DailyTask 82001: TaskType is "19", which means nothing/],
    ['LevelBuilding', 33002, 'WorkTime', '', /33002: WorkTime is "", which means nothing/],
    ['Level', 32002, 'PlotIDs', 820290, /820200 has to begin with its town/],
    ['Hero', 10002, 'AttackID', 700211, /Hero 10002 \(Lady Drizzle\) repeats a skill/],
    ['Buff', 700221, 'BuffEffectType', 10, /Buff 700221 \(Lady Drizzle, "Plum Rain" 1\): BuffEffectType/],
    ['HeroExchange', 2, 'JobType', 4, /there is no such hero/],
    ['Setting', 'ShopUnlock', 'Value', 8100207, /a page that ShopUnlock keeps shut/],
    ['Setting', 'LocationA', 'Value', 33004, /Nobody can be sent to the first fight/],
    ['Setting', 'QuickFightReward', 'Value', 3, /the game says 2/],
    ['BattlePass', 640100, 'KingBattleNum2', 1, /as promised/],
    ['ShopRecharge', 72003, 'GoodsPrice', 69.9, /500diamonds costs 69.9: prices are written like 6.99/],
    ['ShopRecharge', 72003, 'GoodsPrice', 69.99, /ShopRecharge 72003: .*a cheaper pack brings more/],
    ['MonthlyCard', 740001, 'GoodsPrice', 49.99, /monthlycard costs 49.99: its like costs/],
    ['Setting', 'GrowthFundPrice', 'Value', 149.99, /GrowthFundPrice costs 149.99/],
    ['LimitedTimeGift', 77015, 'GiftType', 9, /LimitedTimeGift 77015: GiftType is "9", which means nothing/],
    ['CommonCode', 86001, 'EndTime', '2036-12-31', /86001 \(QUORVANE\) is open from .* to 2036-12-31, not/],
    ['CommonCode', 86001, 'EndTime', '2036;2;30', /86001 .*2036;2;30/],
    ['CommonCode', 86001, 'EndTime', '2025;3;31', /QUORVANE\) ends on 2025;3;31, before it begins on/],
    ['Chapter2WuLin', 3655, 'ChapterReward2Num', '', /Chapter2WuLin 3655 lacks a reward/],
    ['Setting', 'SilverEggReward', 'Value', '420001;429999', /names 429999/],
    ['ShopRecharge', 72002, 'CommodityID', 'com.quorvane.250diamonds', /72002 stood for "\S+200diamonds" .* now means/],
    ['GrowthTask', 83001, 'RewardID', '', /GrowthTask 83001: RewardID is ""/],
    ['Level', 32012, 'LevelBuilding', '33001', /LevelBuilding 33120 stood for "in 32012"/],
  ];
  // The title takes only the sheet, the id and the column; cell and complaint stay out of it.
  it.each(spoilt)('%s %s without a sound %s', (sheet, id, column, cell, complaint) => {
    // Built anew for each case, since the next line writes into it and one fault must not colour
    // the next case.
    const config = buildPackage();
    // The cast lets a case write values that the row types would refuse. The row itself has to
    // exist, or the assignment throws before anything is checked.
    (config[sheet] as Record<string, Record<string, Cell>>)[id][column] = cell;
    // One spoilt cell may cause several faults, and the expected one may stand anywhere among
    // them. As a dot does not match a line break, a pattern with `.*` has to be met within a
    // single fault.
    expect(checkContent(config).faults.join('\n')).toMatch(complaint);
  });

  it.each<[SheetName, number | string]>([
    ['Setting', 'UserCoins'],
    ['HeroStar', 1101],
    ['Task', 8100101],
    ['PvpName', 1000],
  ])('%s without its row %s', (sheet, id) => {
    const config = buildPackage();
    delete (config[sheet] as Record<string, object>)[id];
    const { faults } = checkContent(config);
    // In a list this asks for one fault with exactly this text, not for a part of a longer one.
    expect(faults).toContain(`There is no ${sheet} ${id}, which the game takes for granted`);
    // The missing row has to be reported as such: no fault may carry the text of an error from a
    // check that stumbled over the gap.
    expect(faults.join('\n')).not.toMatch(/TypeError/);
  });
});
