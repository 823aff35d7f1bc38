import { ItemGoodsType } from '@content/kinds/goods';
import { random } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { OnlineRewardType } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BigNumber } from 'bignumber.js';
import { earningsIn } from './earnings';
import { type Goods, give, pay } from './purse';

const GIFTS = {
  [OnlineRewardType.Car]: {
    kind: ItemGoodsType.Coin,
    price: 'CarRewardCost1',
    seconds: 'CarRewardNum',
    basic: 'BasicProduce2',
  },
  [OnlineRewardType.Light]: {
    kind: ItemGoodsType.token,
    price: 'AirRewardCost1',
    seconds: 'AirRewardNum',
    basic: 'BasicProduce1',
  },
} as const;

/** The gift of the flying lantern: some time of the player's income. Its amount stays as it was promised. */
export interface LanternGift {
  kind: ItemGoodsType.Coin | ItemGoodsType.token;
  amount: BigNumber;
  /** The price in yuanbao for a player who doesn't watch the video. */
  price: number;
}

const VIDEO_TIMES = 3;

/** Draws the kind of gift when the lantern is caught. */
export const catchLantern = (): keyof typeof GIFTS =>
  random.next() < 0.5 ? OnlineRewardType.Car : OnlineRewardType.Light;

export function lanternGift(type: keyof typeof GIFTS): LanternGift {
  const { kind, price, seconds, basic } = GIFTS[type];
  const setting = (name: typeof price | typeof seconds | typeof basic) =>
    ConfigManager.Instance.GetSettingConfigValueByID(name);
  return { kind, amount: earningsIn(setting(seconds), kind, setting(basic)), price: setting(price) };
}

/** The gift so many times, in whole coins. */
export const amountOf = ({ amount }: LanternGift, times = 1): BigNumber =>
  amount.multipliedBy(times).integerValue(BigNumber.ROUND_FLOOR);

/** Buys the gift for yuanbao. False when the player can't pay; an empty lantern costs nothing. */
export function buyLanternGift(gift: LanternGift): boolean {
  const price: Goods = { kind: ItemGoodsType.yuanbao, amount: amountOf(gift).isZero() ? 0 : gift.price };
  if (!pay(price)) return false;
  take(gift, 1);
  return true;
}

/** Gives the gift three times, for a video. */
export const earnLanternGift = (gift: LanternGift): void => take(gift, VIDEO_TIMES);

function take(gift: LanternGift, times: number): void {
  const amount = amountOf(gift, times);
  if (amount.isZero()) return;
  give({ kind: gift.kind, amount });
  GameDataManager.Instance.RoleData.OnlineReceiveTimes -= 1;
}
