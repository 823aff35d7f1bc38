/*
 * Compares what windows promise with what the player's belongings really gain. The helper gained
 * takes a snapshot by item name, performs a deed, takes another and writes the difference in the
 * words that windows use. Gift packs, month cards, the wheel of cards and its draws go through it,
 * so the displayed texts are read before or during the deed and compared afterwards. A further
 * test checks the duration named in the offer of a card.
 */
import { readFileSync } from 'node:fs';
import { ConfigType } from '@content/ConfigType';
import { VIP_POINT } from '@content/goods';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { claimCard } from '@game/deeds/claims';
import { earningsIn } from '@game/deeds/earnings';
import { deliver, giftsOnSale } from '@game/deeds/purchases';
import { drawCard } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame, show } from '@game/testing/windows';
import type { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { wordsOf } from '../UITreasury/UITreasuryItem';
import { UIShopItem_MonthCard } from './UIShopItem_MonthCard';
import { PavilionPage } from './UIShopZhenBao';
import { UISpecialGiftItem } from './UISpecialGiftItem';

const game = () => GameDataManager.Instance;
const itemName = (id: string | number) => ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, id, 'Name');
const nameOf = (kind: ItemGoodsType) => itemName(game().GetItemGoodsIDByType(kind));

/** A player whose town and escorts earn something. */
const save = JSON.parse(readFileSync(new URL('../../../../tools/saves/jianghu.json', import.meta.url), 'utf8'));
beforeEach(() => openGame('zh', save));
afterEach(closeGame);

/** All that the player has, by the names that windows call it. */
function belongings(): Map<string, number> {
  // Amounts are keyed by displayed name because windows show names, not ids. The four currencies
  // come last, so their values win if the item map yields the same name.
  const { Coin, token, yuanbao } = ItemGoodsType;
  const items = Object.keys(game().GetDataByType(SaveDataType.Item).GetItemMap());
  return new Map([
    ...items.map((id) => [itemName(id), game().GetItemNum(id)] as const),
    [nameOf(Coin), game().Coin.toNumber()],
    [nameOf(token), game().Token.toNumber()],
    [nameOf(yuanbao), game().Yuanbao],
    [itemName(VIP_POINT), game().ShopData.VIPScore],
  ]);
}

/** What a deed brings, written as windows promise it: money of the town and of the escorts in hours of income. */
function gained(deed: () => unknown): string[] {
  const { Coin, token } = ItemGoodsType;
  // The income of one hour, 3600 seconds, is the unit for both currencies. It is worked out before
  // the deed, so the deed can't change the measure.
  const hourly = new Map<string, BigNumber>([
    [nameOf(Coin), earningsIn(3600, Coin, 0)],
    [nameOf(token), earningsIn(3600, token, ConfigManager.Instance.GetSettingConfigValueByID('BasicProduce1'))],
  ]);
  const before = belongings();
  deed();
  return [...belongings()].flatMap(([name, amount]) => {
    // An item that the player did not own before is missing from the first snapshot and counts
    // from zero.
    const more = amount - (before.get(name) ?? 0);
    const income = hourly.get(name);
    if (!more) return [];
    // Rounds to hundredths of an hour: with an income of 400 an hour, 1000 more coins become 2.5
    // hours.
    return `${name} ${income ? t('sign.hour', { num: Math.round((100 * more) / income.toNumber()) / 100 }) : more}`;
  });
}

it('every gift pack brings what its window shows', async () => {
  const packs = [1, 2, 3, 4, 5].flatMap(giftsOnSale);
  expect(packs.length).toBeGreaterThan(10);
  for (const id of packs) {
    const window = await show(WindowID.UISpecialGiftDialog, { id: Number(id) });
    // The X before the amount is cut off, since gained writes amounts without it.
    const shown = window.m_itemLayout.node
      .getComponentsInChildren(UISpecialGiftItem)
      .map(({ m_nameLabel, m_numLabel }) => `${m_nameLabel.text} ${m_numLabel.text.slice(1)}`);
    const { CommodityID } = ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, id)!;
    // Both lists are sorted because the window follows the order of the pack and gained follows
    // the order of the map. A reward that is missing, extra or of another size breaks the match.
    expect(gained(() => deliver(CommodityID)).sort(), id).toEqual(shown.sort());
  }
});

it('both cards of the month bring each day what they show', async () => {
  playOn('app');
  const shop = await show(WindowID.UIShopNewPanel);
  shop.GotoZhenbaoGeSystem(PavilionPage.MonthCards);
  const cards = shop.node.getComponentsInChildren(UIShopItem_MonthCard);
  expect(cards).toHaveLength(2);
  // The position in this list picks the card on the page, so it has to follow the order in which
  // the page lays them out.
  [MonthCard.Ordinary, MonthCard.WithoutVideos].forEach((card, index) => {
    const shown = cards[index].m_goods.filter(({ node }) => node.active).map(({ countLabel }) => countLabel.text);
    // Delivered outside gained, so that whatever the purchase itself brings is not mistaken for
    // the daily payment.
    deliver(ConfigManager.Instance.GetConfigByType(ConfigType.MonthlyCard, card)!.CommodityID);
    // Keeps what follows the last space, which is the amount; the tiles of the card are read for
    // their counts, not for names.
    const brought = gained(() => claimCard(card)).map((words) => words.split(' ').at(-1));
    expect(brought.sort()).toEqual(shown.sort());
  });
  leaveHost();
});

it('the card that is offered after a video says for how long it is sold', async () => {
  const { Duration } = ConfigManager.Instance.GetConfigByType(ConfigType.MonthlyCard, MonthCard.WithoutVideos)!;
  const offer = await show(WindowID.UIMonthCardComfirmDialog);
  expect(offer.m_promise.text).toContain(`${Duration}天`);
});

it('every card of the wheel brings what it says', () => {
  const { TreasuryData } = game();
  for (const _ of TreasuryData.GetTreasuryList()) {
    // Clears the waiting time, so that the next draw is not held up by the one before.
    TreasuryData.SetCdTime(0);
    let says = '';
    const brought = gained(() => {
      // The card is known only once it is drawn, so its words are noted inside the deed and
      // compared after it.
      const { name, num } = wordsOf(drawCard(true)!);
      says = `${name} ${num}`;
    });
    expect(brought).toEqual([says]);
  }
});
