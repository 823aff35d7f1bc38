import { buildPackage } from '@content/package';
import { random, system } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { newGame, setClock } from '@game/testing/newGame';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { claimResource } from './shop';
import { dayOfRow, signIn } from './signIn';
import { collectAll, earnLuckLate } from './town';
import { drawCard } from './treasury';
import { claimWelcomePack } from './welcomePacks';

const tables = buildPackage();
const game = () => GameDataManager.Instance;
/** All goods of the player that can be counted. */
const purse = () => [
  game().Coin.toNumber(),
  game().Token.toNumber(),
  game().Yuanbao,
  { ...game().GetDataByType(SaveDataType.Item).GetItemMap() },
];

beforeEach(() => {
  setClock('2026-05-01T23:59');
  random.replace(() => 0);
  newGame({}, tables);
});
afterEach(() => {
  system.platform = 'browser';
});

const harvest = new BigNumber(50);
const fillHouse = () => {
  const house = game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(33001)!;
  house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  house.OutputCoins = harvest;
};

it.each<[what: string, inTime: () => void, late: (meanwhile: () => void) => void]>([
  [
    'a day of the calendar',
    () => signIn(3),
    (meanwhile) => {
      const day = dayOfRow();
      signIn();
      meanwhile();
      signIn(3, day);
    },
  ],
  [
    'a harvest',
    () => {
      fillHouse();
      collectAll(3);
    },
    (meanwhile) => {
      fillHouse();
      collectAll();
      meanwhile();
      earnLuckLate(harvest);
    },
  ],
])('a video for %s pays the same before and after midnight, also when the plain gift was taken', (_, inTime, late) => {
  inTime();
  const paid = purse();
  newGame({}, tables);
  late(() => {
    setClock('2026-05-02T00:01');
    game().CheckNewDay();
  });
  expect(purse()).toEqual(paid);
});

it('a card or a pack for which a video was watched costs nothing and waits for nothing', () => {
  drawCard();
  const { Yuanbao } = game();
  expect([drawCard(), drawCard(true)]).toEqual([null, expect.anything()]);
  expect(game().Yuanbao).toBeGreaterThanOrEqual(Yuanbao);
  expect(claimWelcomePack(LimitGiftType.Luck, true)).toHaveLength(3);
  expect(claimWelcomePack(LimitGiftType.Luck, true)).toHaveLength(3);
  const pile = Offer.DailyResources[1];
  claimResource(pile, true);
  expect([claimResource(pile), claimResource(pile, true)]).toEqual([null, expect.anything()]);
});
