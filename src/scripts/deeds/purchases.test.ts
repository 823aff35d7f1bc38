import { ConfigType } from '@content/ConfigType';
import { YUANBAO } from '@content/goods';
import { buildPackage } from '@content/package';
import { random } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';
import { ConfigManager, type ConfigPackage } from '@game/Managers/ConfigManager';
import { newGame, restart, setClock } from '@game/testing/newGame';
import { expect, it } from 'vitest';
import { claimCard } from './claims';
import { openChest } from './draws';
import { deliver } from './purchases';
import { buyChips, chipsAt, claimFreeYuanbao, claimResource, refreshChips } from './shop';
import { buyVipGift } from './vip';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
const purse = () => Number(game().Yuanbao);
const sheet = <Type extends ConfigType>(type: Type) => ConfigManager.Instance.GetConfigSheetByType(type)!;
const pick = <Item>(list: readonly Item[]): Item => list[Math.floor(random.next() * list.length)];

const CHEST_PRICE = { [Offer.GoldChest]: 100, [Offer.SupremeChest]: 300 };
const CARD_PAYS = { [MonthCard.Ordinary]: 60, [MonthCard.WithoutVideos]: 100 };

/** What can be done in the shop. Each tells by how many yuanbao the purse has to change, as the price lists say. */
const deeds: (() => number)[] = [
  () => claimFreeYuanbao(),
  () => {
    const id = pick(Object.keys(sheet(ConfigType.ShopRecharge)));
    const { CommodityID, GoodsNum } = sheet(ConfigType.ShopRecharge)[id];
    const times = game().ShopData.IsFirstRechargeByID(id) ? 2 : 1;
    return deliver(CommodityID) ? times * GoodsNum : 0;
  },
  () => {
    const row = pick(Object.values(sheet(ConfigType.LimitedTimeGift)));
    deliver(row.CommodityID);
    return ([1, 2, 3, 4] as const).reduce(
      (sum, place) => sum + (row[`Reward${place}ID`] === YUANBAO ? Number(row[`Reward${place}Num`]) : 0),
      0,
    );
  },
  () => {
    const card = pick([MonthCard.Ordinary, MonthCard.WithoutVideos] as const);
    deliver(sheet(ConfigType.MonthlyCard)[card].CommodityID);
    return claimCard(card) ? CARD_PAYS[card] : 0;
  },
  () => {
    const chest = pick([Offer.GoldChest, Offer.SupremeChest] as const);
    const price = { kind: ItemGoodsType.yuanbao, amount: CHEST_PRICE[chest] };
    return openChest(chest, 1, price) ? -CHEST_PRICE[chest] : 0;
  },
  () => {
    const place = pick(Object.keys(sheet(ConfigType.ShopFragment)));
    const { ChipPrice, Discount } = chipsAt(place)!;
    return buyChips(place) ? -Math.round(ChipPrice * (1 - Discount / 100)) : 0;
  },
  () => (refreshChips() ? -20 : 0),
  () => (claimResource(Offer.DailyResources[2]) ? -80 : 0),
  () => {
    const [id, { Level, GradeGiftID }] = pick(Object.entries(sheet(ConfigType.Vip)));
    const presents = Level < 4 ? 10 * Level : 0;
    return buyVipGift(Number(id)) ? presents - sheet(ConfigType.PrivilegeGift)[GradeGiftID].GetItemNum : 0;
  },
];

it.each([1, 2, 3, 4, 5])('the purse holds the plain sum of whatever was bought and claimed (history %i)', (seed) => {
  setClock('2026-03-01T12:00');
  newGame({}, tables);
  random.seed(seed);
  let sum = purse();
  for (let step = 0; step < 400; step++) {
    const deed = pick(deeds);
    sum += deed();
    expect(purse(), `step ${step}: ${deed}`).toBe(sum);
    expect(sum).toBeGreaterThanOrEqual(0);
    if (step % 60 === 59) setClock(`2026-03-0${2 + Math.floor(step / 60)}T12:00`);
    if (step % 50 === 49) restart(tables);
  }
  expect(purse()).toBe(sum);
});
