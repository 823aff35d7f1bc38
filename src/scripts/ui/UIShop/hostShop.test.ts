import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import { director } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { claimsOfDay } from '@game/deeds/offers';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { playOn } from '@game/testing/hosts';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIShopItem_DailyReward } from './UIShopItem_DailyReward';
import { UIShopItem_DailyRewardItem } from './UIShopItem_DailyRewardItem';
import { UIShopItem_Treasure1 } from './UIShopItem_Treasure1';
import type { UIShopPanel } from './UIShopPanel';

let shop: UIShopPanel;
/** Whether the player watches his videos to the end, and which ones he was shown. */
let isPatient: boolean;
let videos: AdType[];

const game = () => GameDataManager.Instance;
const claims = (offer: number) => game().ShopData.FindItem(offer).DailyRecieveTimes_AD;

function tap({ node }: ActionButton): void {
  node.emit('click');
  director.run(0.5);
}

beforeEach(async () => {
  await openGame('en');
  [isPatient, videos] = [true, []];
  // Answers at once, within the tap itself, so a test can look at the claims without waiting for a
  // video.
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((place, _data, onClose) => {
    videos.push(place);
    onClose(isPatient);
  });
  // Three times a day of everything.
  game().ShopData.VipID = 76005;
  shop = await show(WindowID.UIShopPanel);
});
afterEach(closeGame);

/**
 * These finders return functions because the table of it.each is built before beforeEach has set
 * the shop. The buttons are looked up when a test runs.
 */
const resource = (place: number) => () => shop.node.getComponentsInChildren(UIShopItem_DailyRewardItem)[place].m_button;
const chest = (place: number) => () => shop.node.getComponentsInChildren(UIShopItem_Treasure1)[place].m_adBtn;
const yuanbao = () => shop.node.getComponentsInChildren(UIShopItem_DailyReward)[0].m_adBtn;

it.each<[string, offer: number, button: () => ActionButton, video?: AdType]>([
  ['the golden chest', Offer.GoldChest, chest(0), AdType.Shop_GoldChestDraw],
  ['the supreme chest', Offer.SupremeChest, chest(1), AdType.Shop_ExtremeChestDraw],
  ['some yuanbao', Offer.FreeYuanbao, yuanbao, AdType.Shop_GetYuanBao],
  ['a bag of silver', Offer.DailyResources[0], resource(0)],
  ['a pile of tokens', Offer.DailyResources[1], resource(1), AdType.Shop_DailyResource2],
  ['a box of tokens', Offer.DailyResources[2], resource(2)],
])('gives %s as often as the day allows', (_name, offer, find, video) => {
  const button = find();
  if (video) {
    // A video that is broken off has been shown but must not use up a claim. Offers without a
    // video in the table skip this part.
    isPatient = false;
    tap(button);
    expect([claims(offer), videos]).toEqual([0, [video]]);
    isPatient = true;
  }
  // Pays for the box of tokens, which costs yuanbao at every claim.
  game().AddItem(ItemGoodsType.yuanbao, 1000);
  const times = claimsOfDay(offer);
  expect(times).toBeGreaterThan(1);
  for (let taken = 1; taken <= times; taken++) {
    tap(button);
    expect(claims(offer)).toBe(taken);
    // Takes a whole day, 86,400 seconds, off the waiting time, so that the count of claims is the
    // one limit left.
    game().ShopData.ReduceCD(offer, 86_400);
  }
  // One tap more than the day allows must leave the count where it was.
  tap(button);
  expect(claims(offer)).toBe(times);
});

it.each([
  ['yuanbao', Offer.FreeYuanbao, yuanbao],
  ['silver', Offer.DailyResources[0], resource(0)],
  ['tokens', Offer.DailyResources[1], resource(1)],
] as const)('lets %s rest between two claims', (_name, offer, find) => {
  tap(find());
  tap(find());
  expect(claims(offer)).toBe(1);
});

it('shortens the rest of a chest for a video', () => {
  const { ShopData } = game();
  tap(chest(0)());
  const rest = ShopData.GetItemLastCD(Offer.GoldChest);
  isPatient = false;
  tap(chest(0)());
  expect(ShopData.GetItemLastCD(Offer.GoldChest)).toBe(rest);
  isPatient = true;
  tap(chest(0)());
  // A watched video takes 7200 seconds off and stops at zero: 10,000 left become 2800, and 5000
  // become 0.
  expect(ShopData.GetItemLastCD(Offer.GoldChest)).toBe(Math.max(0, rest - 7200));
  // The first video opened the chest. The two after it belong to the shortening, as the one that
  // was broken off is noted too.
  expect(videos.slice(1)).toEqual([AdType.Shop_GoldChestAccelerator, AdType.Shop_GoldChestAccelerator]);
});

it('sells the box of tokens only to players who can pay', () => {
  game().ReduceItem(ItemGoodsType.yuanbao, game().Yuanbao);
  tap(resource(2)());
  expect(claims(Offer.DailyResources[2])).toBe(0);
});

it('shows no red point for videos where the host has none', () => {
  const calls = () => [chest(0), yuanbao, resource(0), resource(1)].map((find) => find().redPoint.active);
  expect(calls()).toEqual([true, true, true, true]);
  playOn('BL');
  // Showing the shop again repaints the red points for the new host.
  shop.Show();
  // The bag of silver keeps its red point because it is claimed without a video.
  expect(calls()).toEqual([false, false, true, false]);
});
