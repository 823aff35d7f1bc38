/** Players with money: what they buy, and what the shop brings them for it day by day. */
import { ConfigType } from '@content/ConfigType';
import { GROWTH_FUND } from '@content/products';
import { claimCard, claimFirstCharge, claimFund } from '@game/deeds/claims';
import { deliver, yuanbaoOnSale } from '@game/deeds/purchases';
import { buyVipGift } from '@game/deeds/vip';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { own, sheet } from './hands';

/** What such a player buys: only the month cards, or everything that the shop has. */
export type Patronage = 'cards' | 'everything';

const CARDS = [MonthCard.Ordinary, MonthCard.WithoutVideos];

function buy(patronage: Patronage): void {
  const { ShopData } = own();
  const packs = sheet(ConfigType.ShopRecharge);
  const wanted = patronage === 'everything' ? yuanbaoOnSale() : yuanbaoOnSale().slice(0, 1);
  for (const id of wanted) if (ShopData.IsFirstRechargeByID(id)) deliver(packs[id].CommodityID);
  for (const card of CARDS)
    if (!ShopData.IsActiveMonthCard(card)) deliver(sheet(ConfigType.MonthlyCard)[card].CommodityID);
  if (patronage === 'cards') return;
  if (!ShopData.BuyVIPGrowth) deliver(GROWTH_FUND);
  for (const [id, { CommodityID }] of Object.entries(sheet(ConfigType.LimitedTimeGift)))
    while (ShopData.GetGiftCanBuyNum(id) > 0) deliver(CommodityID);
}

/** Each morning: buys what the player pays for with money, and takes what those purchases bring that day. */
export function beginDayAtTheShop(patronage: Patronage): void {
  buy(patronage);
  for (const card of CARDS) claimCard(card);
  claimFirstCharge();
  for (const payment of Object.keys(sheet(ConfigType.GrowthTask))) claimFund(payment);
  for (const level of Object.keys(sheet(ConfigType.Vip))) buyVipGift(Number(level));
}
