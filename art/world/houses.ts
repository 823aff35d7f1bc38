import { type House, type HouseOptions, olderHouses } from './buildings';
import type { View } from './kit';
import { shops } from './shops';

/** Every trade of the story by the name of its picture. */
const houses = { ...olderHouses, ...shops };

export type Trade = keyof typeof houses;
export const trades = Object.keys(houses) as Trade[];

export const house = (trade: Trade, view: View, options?: HouseOptions): House => houses[trade](view, options);

/** How far each house reaches above its place, smoke and flags included, in units of its drawing. */
export const tops: Record<Trade, number> = {
  teaHouse: 267,
  smithy: 294,
  herbGarden: 200,
  martialHall: 227,
  inn: 283,
  bank: 218,
  silkShop: 254,
  temple: 267,
  watchTower: 339,
  casino: 217,
  brewery: 234,
  poisonShop: 272,
  library: 285,
  dock: 221,
  noodleHouse: 199,
  lanternShop: 255,
  pickleHouse: 204,
  bathhouse: 218,
  waterMill: 225,
  rougeShop: 204,
  escortOffice: 215,
  pagoda: 327,
};
