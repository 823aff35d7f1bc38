import { type House, type HouseOptions, olderHouses } from './buildings';
import type { View } from './kit';
import { shops } from './shops';

/** Every trade of the story by the name of its picture. */
export const houses = { ...olderHouses, ...shops };

export type Trade = keyof typeof houses;
export const trades = Object.keys(houses) as Trade[];

export const house = (trade: Trade, V: View, options?: HouseOptions): House => houses[trade](V, options);
