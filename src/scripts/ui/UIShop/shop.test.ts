/*
 * Plays through UIShopNewPanel as a player would: tabs, purchases for money, free offers, shards,
 * chests and the gifts for a first purchase. The platform's invoke is replaced, so products asked
 * of the store queue up in ordered until a test reports success or failure through AppSDKManager.
 * The helpers tap and order return the change in yuanbao, which most expectations are written in.
 * Both let the engine run on after a tap, and the order of taps within a test matters because the
 * save carries over from one to the next.
 */
import { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { GOLD_KEY, SILVER_KEY, YUANBAO } from '@content/goods';
import { ItemGoodsType } from '@content/kinds/goods';
import { GROWTH_FUND } from '@content/products';
import { type Component, director, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { claimsLeft } from '@game/deeds/offers';
import { deliver, yuanbaoOnSale } from '@game/deeds/purchases';
import { chipsAt } from '@game/deeds/shop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';
import { ADManager } from '@game/Managers/ADManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { setClock } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIFirstRechargeButton } from '../UIMain/featureButtons';
import { UIShopItem_ChipContainer } from './UIShopItem_ChipContainer';
import { UIShopItem_ChipItem } from './UIShopItem_ChipItem';
import { UIShopItem_DailyReward } from './UIShopItem_DailyReward';
import { UIShopItem_DailyRewardItem } from './UIShopItem_DailyRewardItem';
import { UIShopItem_GiftItem } from './UIShopItem_GiftItem';
import { UIShopItem_MonthCard } from './UIShopItem_MonthCard';
import { UIShopItem_Recharge } from './UIShopItem_Recharge';
import { UIShopItem_ShareItem } from './UIShopItem_ShareItem';
import { UIShopItem_Treasure1 } from './UIShopItem_Treasure1';
import type { UIShopNewPanel } from './UIShopNewPanel';
import { PavilionPage } from './UIShopZhenBao';
import { UIVipGrowthItem } from './UIVipGrowthItem';

let shop: UIShopNewPanel;
/** What was asked of the store, and not answered yet. */
let ordered: string[];

const game = () => GameDataManager.Instance;
const yuanbao = () => Number(game().Yuanbao);
const sheet = <Type extends ConfigType>(type: Type) => ConfigManager.Instance.GetConfigSheetByType(type)!;
const rowsOf = <Row extends Component>(type: new () => Row): Row[] => shop.node.getComponentsInChildren(type);

/** A tap, and the moment until the next one counts. Tells by how many yuanbao the purse has grown. */
function tap({ node }: ActionButton): number {
  const before = yuanbao();
  node.emit('click');
  director.run(1.5);
  return yuanbao() - before;
}
/** A tap on something that costs money, and what the store says to it. */
function order(button: ActionButton, isPaid: boolean): number {
  const before = yuanbao();
  tap(button);
  // When the tap asked nothing of the store, the queue is empty and no answer is sent. This lets
  // order be used on a button that should refuse, such as a growth fund already bought.
  const product = ordered.shift();
  if (product) AppSDKManager.Instance.OnCommonEvent(isPaid ? 'onPurchaseSuccess' : 'onPurchaseFail', product);
  director.run(0.5);
  return yuanbao() - before;
}
const spendAll = () => game().ReduceItem(ItemGoodsType.yuanbao, yuanbao());

beforeEach(async () => {
  await openGame('en');
  ordered = [];
  system.platform = 'native';
  // Notes the product of a purchase and leaves it unanswered; other calls to the platform are
  // swallowed.
  system.invoke = (_ios, _android, method, argument) => {
    if (method === 'PurchaseGoods') ordered.push((argument as { shopID: string }).shopID);
    return '';
  };
  ShopManager.Instance.Init();
  // Every video counts as watched to the end, at once.
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _data, onClose) => onClose(true));
  shop = await show(WindowID.UIShopNewPanel);
});
afterEach(async () => {
  await closeGame();
  system.platform = 'browser';
  system.invoke = undefined;
});

it('opens where something waits for nothing, and with the yuanbao when nothing does', async () => {
  // Hides and shows the panel again, because the page to open on is chosen when it is shown.
  const seen = async () => {
    UIManager.Instance.HideWindow(WindowID.UIShopNewPanel);
    await show(WindowID.UIShopNewPanel);
    // PavilionPage maps a number back to its name, so a failure reads as a page and not as an
    // index.
    return shop.Market.node.active ? 'market' : PavilionPage[shop.Zhenbaoge.m_tabs.index];
  };
  expect(await seen()).toBe('market');
  const everything = [Offer.GoldChest, Offer.SupremeChest, Offer.FreeYuanbao, ...Offer.DailyResources];
  // Uses up every free claim of the day, so that the market has nothing left to call for.
  for (const offer of everything) while (claimsLeft(offer)) game().ShopData.RecieveByItem(offer);
  expect(await seen()).toBe('Yuanbao');
  // The player has to have got far enough for the fund to owe a payment, or owning it would not
  // open its page.
  game().ChapterData.GetCurrentChapter().LevelID = String(LevelManager.Instance.TransformLevelIndexToID(9));
  deliver(GROWTH_FUND);
  expect(await seen()).toBe('GrowthFund');
  deliver(sheet(ConfigType.MonthlyCard)[MonthCard.Ordinary].CommodityID);
  // The payment of the fund is still unclaimed here, so the cards of the month come before it.
  expect(await seen()).toBe('MonthCards');
});

it('sells every pack of yuanbao for money, with twice as many the first time', () => {
  shop.GotoZhenbaoGeSystem(PavilionPage.Yuanbao);
  const packs = yuanbaoOnSale().map((id) => sheet(ConfigType.ShopRecharge)[id]);
  const items = rowsOf(UIShopItem_Recharge);
  expect(items).toHaveLength(packs.length);
  items.forEach(({ m_buyBtn }, index) => {
    const { GoodsNum } = packs[index];
    const answers = [false, true, false, true].map((isPaid) => order(m_buyBtn, isPaid));
    // With a GoodsNum of 60 the answers are 0, 120, 0 and 60. The failed first order must not use
    // up the doubling.
    expect(answers).toEqual([0, 2 * GoodsNum, 0, GoodsNum]);
  });
});

it('lights the tab that it shows, whatever is touched while the store is being asked', () => {
  const { m_tabs, Zhenbaoge } = shop;
  shop.GotoZhenbaoGeSystem(PavilionPage.MonthCards);
  // The order stays unanswered on purpose, which keeps the store busy while the tabs are touched.
  tap(rowsOf(UIShopItem_MonthCard)[0].m_button);
  const touch = () => {
    m_tabs.choose(1);
    Zhenbaoge.m_tabs.choose(PavilionPage.GrowthFund);
    return [m_tabs.index, Zhenbaoge.node.active, Zhenbaoge.m_tabs.index];
  };
  expect(touch()).toEqual([0, true, PavilionPage.MonthCards]);
  // A failed purchase also ends the waiting, after which both rows of tabs obey again.
  AppSDKManager.Instance.OnCommonEvent('onPurchaseFail', ordered.shift());
  // The outer tab has moved to the market and hidden the pavilion, while the inner tab still
  // follows the touch.
  expect(touch()).toEqual([1, false, PavilionPage.GrowthFund]);
});

it('knows what was bought while it was closed', async () => {
  shop.GotoZhenbaoGeSystem(PavilionPage.Yuanbao);
  const [pack] = rowsOf(UIShopItem_Recharge);
  UIManager.Instance.HideWindow(WindowID.UIShopNewPanel);
  deliver(Object.values(sheet(ConfigType.ShopRecharge))[0].CommodityID);
  // The hidden item still shows the doubled first purchase; it catches up when its page is shown
  // again.
  expect(pack.m_firstNode.active).toBe(true);
  await show(WindowID.UIShopNewPanel);
  shop.GotoZhenbaoGeSystem(PavilionPage.Yuanbao);
  expect(pack.m_firstNode.active).toBe(false);
});

it('sells both cards of the month, and each pays once a day', () => {
  shop.GotoZhenbaoGeSystem(PavilionPage.MonthCards);
  const cards = Object.values(sheet(ConfigType.MonthlyCard));
  rowsOf(UIShopItem_MonthCard).forEach(({ m_button }, index) => {
    // Buying a card brings no yuanbao by itself, neither when it fails nor when it is paid.
    expect([order(m_button, false), order(m_button, true)]).toEqual([0, 0]);
    // The same button now fetches the payment of the day, and a second tap brings nothing.
    expect([tap(m_button), tap(m_button)]).toEqual([cards[index].Goods1Num, 0]);
    // An entry here would mean that one of the taps had started another purchase.
    expect(ordered).toEqual([]);
  });
});

it.each([PavilionPage.CheapGifts, PavilionPage.LimitedGifts])(
  'sells each gift of page %i until it is sold out',
  async (page) => {
    shop.GotoZhenbaoGeSystem(page);
    const items = rowsOf(UIShopItem_GiftItem);
    expect(items.length).toBeGreaterThan(2);
    for (const item of items) {
      // Clicked without tap, since the dialog opens asynchronously and has to be awaited before
      // the engine runs on.
      item.m_buyBtn.node.emit('click');
      const dialog = await whenOpen(WindowID.UISpecialGiftDialog);
      director.run(1);
      expect(order(dialog.m_buyBtn, false)).toBe(0);
      // Uses tap and not order, because the product must be read from the queue before the store
      // answers.
      tap(dialog.m_buyBtn);
      const [product] = ordered;
      const [id, row] = Object.entries(sheet(ConfigType.LimitedTimeGift)).find(
        ([, each]) => each.CommodityID === product,
      )!;
      // Adds up the yuanbao among the four rewards: 60 in the first and 20 in the third make 80.
      // Other rewards count as zero, as the purse is all that is measured.
      const inside = ([1, 2, 3, 4] as const).reduce(
        (sum, each) => sum + (row[`Reward${each}ID`] === YUANBAO ? Number(row[`Reward${each}Num`]) : 0),
        0,
      );
      const before = yuanbao();
      AppSDKManager.Instance.OnCommonEvent('onPurchaseSuccess', ordered.shift());
      expect(yuanbao() - before).toBe(inside);
      // Uses up what is left of the limit directly in the save, so the item has to be told to
      // repaint.
      while (game().ShopData.GetGiftCanBuyNum(id) > 0) game().ShopData.AddLimitTimeGiftBuyNum(id);
      UIManager.Instance.DestroyWindow(WindowID.UISpecialGiftDialog);
      item.UpdateUI();
      item.m_buyBtn.node.emit('click');
      director.run(1.5);
      // Neither an order nor a dialog may come from the button of a gift that is sold out.
      expect([ordered, UIManager.Instance.FindWindow(WindowID.UISpecialGiftDialog)]).toEqual([[], null]);

      // The packs of a day, a week or a month can still be looked at.
      item.m_lookBtn.node.emit('click');
      // The dialog may rightly stay away, so this waits for pending imports instead of for the
      // window.
      await vi.dynamicImportSettled();
      director.run(1);
      const sight = UIManager.Instance.FindWindow(WindowID.UISpecialGiftDialog);
      expect(sight !== null).toBe(page === PavilionPage.LimitedGifts);
      if (!sight) continue;
      tap(sight.m_buyBtn);
      // The dialog of a gift that is sold out can be read, but its button must not ask the store.
      expect(ordered).toEqual([]);
      UIManager.Instance.DestroyWindow(WindowID.UISpecialGiftDialog, true);
    }
  },
);

it('sells the growth fund once, which pays for each town that is reached', () => {
  shop.GotoZhenbaoGeSystem(PavilionPage.GrowthFund);
  const payments = rowsOf(UIVipGrowthItem);
  // Before the fund is bought no payment can be fetched.
  expect(payments.map(({ m_button }) => tap(m_button)).every((gain) => gain === 0)).toBe(true);
  // Takes the first button found on the page, so the one that buys the fund has to come before
  // those of the payments.
  const buy = shop.Zhenbaoge.pages[PavilionPage.GrowthFund].node.getComponentsInChildren(ActionButton)[0];
  const reward = ConfigManager.Instance.GetSettingConfigValueByID('GrowthFundReward');
  // The fund pays its reward when it is bought; the third order shows that it can't be bought
  // twice.
  expect([order(buy, false), order(buy, true), order(buy, true)]).toEqual([0, reward, 0]);
  const town = 1;
  // At town 1 a payment with a Schedule of 1 is due in full, and one with a Schedule of 2 gives 0.
  // The rows on the page have to follow the order of the sheet.
  const due = Object.values(sheet(ConfigType.GrowthTask)).map(({ Schedule, RewardNum }) =>
    Schedule <= town ? RewardNum : 0,
  );
  expect(payments.map(({ m_button }) => tap(m_button))).toEqual(due);
  expect(payments.map(({ m_button }) => tap(m_button)).every((gain) => gain === 0)).toBe(true);
});

it('shows no sign of videos to players who are spared them, and no invitation to a page that is missing', () => {
  ADManager.Instance.Init();
  shop.SelectTab(1);
  // Read anew at each call: the sign of the free yuanbao first, then those of the two chests.
  const signs = () => [
    rowsOf(UIShopItem_DailyReward)[0].m_adBtn.icon.node.active,
    ...rowsOf(UIShopItem_Treasure1).map(({ m_adBtn }) => m_adBtn.icon.node.active),
  ];
  expect(signs()).toEqual([true, true, true]);
  expect(rowsOf(UIShopItem_ShareItem)[0].m_fbLabel.text).toBe('Join the Tea House x50');
  deliver(sheet(ConfigType.MonthlyCard)[MonthCard.WithoutVideos].CommodityID);
  // Leaving the market and coming back repaints it with the card in force.
  shop.SelectTab(0);
  shop.SelectTab(1);
  expect(signs()).toEqual([false, false, false]);
});

it('has something free on the market for every player, and stops where the day ends', () => {
  shop.SelectTab(1);
  const [free] = rowsOf(UIShopItem_DailyReward);
  // The free yuanbao vary in number, so the gain is checked against a range, both ends included.
  const [least, most] = [5, 15];
  const gain = tap(free.m_adBtn);
  expect(gain).toBeGreaterThanOrEqual(least);
  expect(gain).toBeLessThanOrEqual(most);
  expect(tap(free.m_adBtn)).toBe(0);

  const [share] = rowsOf(UIShopItem_ShareItem);
  // Each of the two buttons pays 50 once, and nothing at the second tap.
  expect([tap(share.m_fbBtn), tap(share.m_fbBtn), tap(share.m_dcBtn), tap(share.m_dcBtn)]).toEqual([50, 0, 50, 0]);

  spendAll();
  const supplies = rowsOf(UIShopItem_DailyRewardItem);
  const claims = () => Offer.DailyResources.map((id) => game().ShopData.FindItem(id).DailyRecieveTimes_AD);
  for (const { m_button } of supplies) tap(m_button);
  // With an empty purse the two free supplies are claimed and the box that costs yuanbao is
  // refused.
  expect(claims()).toEqual([1, 1, 0]);
  game().AddItem(ItemGoodsType.yuanbao, 100);
  // The first two have had their claim already. The box takes 80 of the 100 yuanbao.
  expect(supplies.map(({ m_button }) => tap(m_button))).toEqual([0, 0, -80]);
  for (const { m_button } of supplies) tap(m_button);
  expect(claims()).toEqual([1, 1, 1]);
});

it('sells each place of the shop of shards once, for the price on its button', () => {
  shop.SelectTab(1);
  spendAll();
  const places = rowsOf(UIShopItem_ChipItem);
  expect(places).toHaveLength(6);
  // Without yuanbao no place sells, and none may be marked as sold by the attempt.
  expect(places.map(({ m_buyBtn }) => tap(m_buyBtn))).toEqual(places.map(() => 0));
  game().AddItem(ItemGoodsType.yuanbao, 5000);
  for (const { m_buyBtn } of places) {
    // The price is read before the tap, as the button may look different once the place is sold.
    const price = Number(m_buyBtn.priceLabel.text);
    expect(price).toBeGreaterThan(0);
    expect([tap(m_buyBtn), tap(m_buyBtn)]).toEqual([-price, 0]);
  }
});

it('lays out other shards three times a day, and sells them to players who can pay', async () => {
  shop.SelectTab(1);
  const [{ m_refreshBtn }] = rowsOf(UIShopItem_ChipContainer);
  // Written out as one string, so that a changed place anywhere shows up in a single comparison.
  const offers = () => JSON.stringify(Object.keys(sheet(ConfigType.ShopFragment)).map((place) => chipsAt(place)));
  const refresh = async () => {
    const before = [yuanbao(), offers()] as const;
    tap(m_refreshBtn);
    const dialog = await whenOpen(WindowID.UIChipShopRefreshDialog);
    tap(dialog.m_refreshBtn);
    UIManager.Instance.DestroyWindow(WindowID.UIChipShopRefreshDialog, true);
    // Gives the yuanbao spent, whether the shards changed, and the refreshes left as the button
    // shows them.
    return [yuanbao() - before[0], offers() !== before[1], m_refreshBtn.text];
  };
  spendAll();
  // A player who can't pay loses neither a refresh nor the shards on offer.
  expect(await refresh()).toEqual([0, false, '3/3']);
  game().AddItem(ItemGoodsType.yuanbao, 1000);
  // Buys the places empty first, so that the sales below prove that refreshing fills them again.
  for (const { m_buyBtn } of rowsOf(UIShopItem_ChipItem)) tap(m_buyBtn);
  for (const left of [2, 1, 0]) expect(await refresh()).toEqual([-20, true, `${left}/3`]);
  expect(rowsOf(UIShopItem_ChipItem).every(({ m_buyBtn }) => tap(m_buyBtn) < 0)).toBe(true);
  // With no refresh left the button must not even open the dialog.
  tap(m_refreshBtn);
  await vi.dynamicImportSettled();
  expect(UIManager.Instance.FindWindow(WindowID.UIChipShopRefreshDialog)).toBeNull();
});

it('has its goods again in the morning, also when it was open all night', () => {
  // Moves the clock and then updates the game by just over a second, so that it notices the new
  // time without the shop being opened again.
  const sleepUntil = (time: string) => {
    setClock(time);
    game().OnUpdate(1.01);
  };
  sleepUntil('2026-03-06T23:00');
  const packs = Object.entries(sheet(ConfigType.LimitedTimeGift)).filter(([, { GiftType }]) => GiftType === 1);
  for (const [id, { RestrictionsNum }] of packs) {
    // Buys each pack as often as its limit allows, without the store.
    for (let count = 0; count < RestrictionsNum; count++) game().ShopData.AddLimitTimeGiftBuyNum(id);
  }
  shop.GotoZhenbaoGeSystem(PavilionPage.LimitedGifts);
  const soldOut = () => rowsOf(UIShopItem_GiftItem).filter(({ m_buyBtn }) => m_buyBtn.text === 'Sold out').length;
  expect(soldOut()).toBe(packs.length);
  sleepUntil('2026-03-07T07:00');
  // The shop has stayed open since the evening, so the items must have repainted themselves.
  expect(soldOut()).toBe(0);

  shop.SelectTab(1);
  const [free] = rowsOf(UIShopItem_DailyReward);
  for (const { m_button } of rowsOf(UIShopItem_DailyRewardItem)) tap(m_button);
  // Claims the free yuanbao until the button gives in; tap lets time pass between the claims.
  while (free.m_adBtn.interactable) tap(free.m_adBtn);
  const open = () =>
    [free.m_adBtn, ...rowsOf(UIShopItem_DailyRewardItem).map(({ m_button }) => m_button)].map(
      (one) => one.interactable,
    );
  expect(open()[0]).toBe(false);
  sleepUntil('2026-03-08T07:00');
  // The free yuanbao and the three supplies are open again the next morning.
  expect(open()).toEqual([true, true, true, true]);
});

it('thanks for the first purchase on three days', async () => {
  setClock('2026-03-06T12:00');
  const gifts = await show(WindowID.UIFirstRecGiftDialog);
  const record = game().GetDataByType(SaveDataType.FirstCharge);
  tap(gifts.m_button);
  // Before any purchase the gift can't be fetched.
  expect(record.SubReceive).toBe(0);
  game().ChapterData.GetCurrentChapter().LevelID = String(LevelManager.Instance.TransformLevelIndexToID(9));
  const home = await show(WindowID.UIMain);
  const shortcut = home.node.getComponentInChildren(UIFirstRechargeButton)!;
  const isCalling = () => shortcut.m_redPoint!.active;
  expect(isCalling()).toBe(false);
  order(rowsOf(UIShopItem_Recharge)[0].m_buyBtn, true);
  expect(isCalling()).toBe(true);
  const claimed: number[] = [];
  // One gift a day: the 6th gives the first, the 7th the second and, asked again, nothing. The
  // third waits until the 20th, so days without a visit lose nothing, and the 21st finds none
  // left.
  for (const day of ['06', '07', '07', '20', '21']) {
    setClock(`2026-03-${day}T13:00`);
    // Called even when the date has not changed, which must not release another gift.
    record.OnNewDay();
    const dialog = await show(WindowID.UIFirstRecGiftDialog);
    tap(dialog.m_button);
    // The second tap on the same day must leave the count alone.
    tap(dialog.m_button);
    claimed.push(record.SubReceive);
  }
  expect([claimed, isCalling()]).toEqual([[1, 2, 2, 3, 3], false]);
  const [first] = Object.values(sheet(ConfigType.FirstRecharge));
  expect(game().HeroData.GetHeroNumByID(first.Reward1ID)).toBe(1);
});

it('opens each chest for a video, a key or yuanbao, and not without one of them', () => {
  shop.SelectTab(1);
  spendAll();
  // Takes away both keys, which would otherwise open a chest without yuanbao.
  for (const key of [SILVER_KEY, GOLD_KEY]) game().ReduceItem(game().GetItemTypeByID(key), game().GetItemNum(key), key);
  // Every draw adds to the number of some hero, so the sum over all heroes counts the draws.
  const draws = () => Object.values(game().HeroData.GetHeroMap()).reduce((sum, { HeroNum }) => sum + HeroNum, 0);
  for (const chest of rowsOf(UIShopItem_Treasure1)) {
    const before = draws();
    expect(tap(chest.m_diamondBtn)).toBe(0);
    expect(draws()).toBe(before);
    tap(chest.m_adBtn);
    tap(chest.m_adBtn);
    // The second tap on the video button draws nothing, as the claim of the day is gone.
    expect(draws()).toBe(before + 1);
    game().OnUpdate(1.1);
    // No other one follows today, so no time runs down.
    expect(chest.m_adBtn.text).toBe('Free');
    game().AddItem(ItemGoodsType.yuanbao, 300);
    // Repaints the chest after the yuanbao were added, before its price is read.
    chest.UpdateUI();
    const price = Number(chest.m_diamondBtn.priceLabel.text);
    expect(tap(chest.m_diamondBtn)).toBe(-price);
    expect(draws()).toBe(before + 2);
    // Empties the purse again, so that the next chest also starts with nothing to pay with.
    spendAll();
  }
});
