/** Gifts that every visit can bring. */
import { ConfigType } from '@content/ConfigType';
import { GetType, ItemGoodsType } from '@content/kinds/goods';
import { openedByTask, openedByTown } from '@content/tables/unlocks';
import { claimRank } from '@game/deeds/arena';
import { buyWare, waresOfToday } from '@game/deeds/challengeShop';
import { claimDailyTask, openDayChest } from '@game/deeds/daily';
import { isOpen } from '@game/deeds/jianghu';
import { claimWholePass, renewSeason } from '@game/deeds/pass';
import { callHeroes, callsLeft } from '@game/deeds/recruits';
import { claimResource } from '@game/deeds/shop';
import { claimToday, isSignInOpen } from '@game/deeds/signIn';
import { drawCard, isFreeDrawReady } from '@game/deeds/treasury';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { isClaimed, own, sheet, town } from './hands';
import { best } from './shopping';

/**
 * All sources of gifts that cost neither money nor a video: whether each is open, and how to take from it. Taking tells
 * whether there was something.
 */
const GIFTS: readonly [isOpen: () => boolean, take: () => boolean][] = [
  [() => isClaimed(openedByTask.dailyTasks), takeDailyTasks],
  [isSignInOpen, () => claimToday() !== null],
  [() => isClaimed(openedByTask.pass), () => [...renewSeason(), ...claimWholePass()].length > 0],
  [() => town().Index >= openedByTown.treasury, () => isFreeDrawReady() && drawCard() !== null],
  [() => isClaimed(openedByTask.shop), takeFreeGoods],
  [() => isOpen('arena'), takeRankPrizes],
];

/**
 * Using filter instead of some matters here: some would stop at the first source that gave
 * something and leave the later ones untouched. A source that is not open is never asked to take.
 */
export const takeGifts = (): boolean => GIFTS.filter(([isOpen, take]) => isOpen() && take()).length > 0;

/** Buys the dearest thing in the challenge shop for which the points are enough. */
export function spendPoints(): boolean {
  const { ChallengePoint: points } = own().ChallengeData;
  const ware = best(
    waresOfToday().filter(({ left, price }) => left > 0 && price <= points),
    ({ price }) => price,
  );
  // A string from buyWare counts as a failed purchase. One call buys at most one ware, so points
  // may remain for another call.
  return ware !== undefined && typeof buyWare(ware.id) !== 'string';
}

/** Calls heroes with the shards in the bag. */
export function callWithShards(): boolean {
  // The bag is keyed by item ID, and the enum's reverse lookup turns an item's type number into
  // its name, which the pattern then tests. Renaming those enum members would change what counts
  // as a shard.
  const shards = Object.keys(own().GetDataByType(SaveDataType.Item).GetItemMap()).filter((id) =>
    /Chip|Fragment/.test(ItemGoodsType[own().GetItemTypeByID(id)]),
  );
  // Each kind of shard is used for as many calls as callsLeft reports, and one successful kind is
  // enough for true.
  return shards.filter((id) => callHeroes(id, callsLeft(id)).length > 0).length > 0;
}

function takeDailyTasks(): boolean {
  const ready = own().GetDataByType(SaveDataType.DailyTask).GetRewardGotDailyTaskIDs();
  for (const id of ready) claimDailyTask(id);
  // The chest stands left of the || so that it is tried even after tasks were claimed; with the
  // operands swapped, two ready tasks would skip it.
  return openDayChest() !== null || ready.length > 0;
}

function takeRankPrizes(): boolean {
  const ranks = Object.keys(sheet(ConfigType.PVPRank)).map(Number);
  // Every rank in the table is tried, and null means that it paid nothing.
  return ranks.filter((rank) => claimRank(rank) !== null).length > 0;
}

function takeFreeGoods(): boolean {
  // Offers obtained in another way than free are left out, which keeps the promise of GIFTS.
  const free = Offer.DailyResources.filter((id) => sheet(ConfigType.ShopItem)[id].GetType === GetType.Free);
  return free.filter((id) => claimResource(id) !== null).length > 0;
}
