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

/** What the flying lantern carries: some time of the player's income. It stays as it was promised. */
export interface LanternGift {
  kind: ItemGoodsType.Coin | ItemGoodsType.token;
  amount: BigNumber;
  /** For whoever watches no video, in yuanbao. */
  price: number;
}

export const VIDEO_TIMES = 3;

/** Nobody knows what it carries before he has caught it. */
export const catchLantern = (): keyof typeof GIFTS =>
  random.next() < 0.5 ? OnlineRewardType.Car : OnlineRewardType.Light;

export function lanternGift(type: keyof typeof GIFTS): LanternGift {
  const { kind, price, seconds, basic } = GIFTS[type];
  const setting = (name: typeof price | typeof seconds | typeof basic) =>
    ConfigManager.Instance.GetSettingConfigValueByID(name);
  return { kind, amount: earningsIn(setting(seconds), kind, setting(basic)), price: setting(price) };
}

/** Nobody is paid in parts of a coin. */
export const amountOf = ({ amount }: LanternGift, times = 1): BigNumber =>
  amount.multipliedBy(times).integerValue(BigNumber.ROUND_FLOOR);

/** The gift for yuanbao. False when the purse is too light; an empty lantern costs nothing. */
export function buyLanternGift(gift: LanternGift): boolean {
  const price: Goods = { kind: ItemGoodsType.yuanbao, amount: amountOf(gift).isZero() ? 0 : gift.price };
  if (!pay(price)) return false;
  take(gift, 1);
  return true;
}

/** The gift three times, for a video. */
export const earnLanternGift = (gift: LanternGift): void => take(gift, VIDEO_TIMES);

function take(gift: LanternGift, times: number): void {
  const amount = amountOf(gift, times);
  if (amount.isZero()) return;
  give({ kind: gift.kind, amount });
  GameDataManager.Instance.RoleData.OnlineReceiveTimes -= 1;
}
