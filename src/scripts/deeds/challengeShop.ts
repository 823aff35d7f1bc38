import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { winningsOf } from './presents';
import { type Goods, give } from './purse';

/** The goods on a shelf of the challenge shop. */
export interface Ware {
  /** The row of the shelf. */
  id: string;
  /** The pack that is on the shelf today. */
  pack: string;
  /** The content of the pack at present. */
  goods: Goods;
  /** The price in challenge points. */
  price: number;
  /** How often the pack can still be bought until the shop is renewed. */
  left: number;
}

const challenges = () => GameDataManager.Instance.ChallengeData;

/** Null for an empty shelf. */
export function wareOn(id: string): Ware | null {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.ShopTiaoZhan, id);
  const { ItemGoods: pack, TotalRecieveTimes } = challenges().FindShopItem(id);
  const goods = row && winningsOf(pack, row.GoodNum);
  if (!goods) return null;
  return { id, pack, goods, price: row.GetItemNum, left: Math.max(row.GoodSLmt - TotalRecieveTimes, 0) };
}

export const waresOfToday = (): Ware[] =>
  challenges()
    .GetShopData()
    .flatMap(({ ItemID }) => wareOn(ItemID) ?? []);

/** Buys the goods of a shelf, or tells why not. */
export function buyWare(id: string): Goods | 'too dear' | 'sold out' {
  const record = challenges();
  const ware = wareOn(id);
  if (ware && record.ChallengePoint < ware.price) return 'too dear';
  if (!ware?.left) return 'sold out';
  record.CountPurchase(id);
  record.ChallengePoint -= ware.price;
  give(ware.goods);
  return ware.goods;
}
