import { ConfigType } from '@content/ConfigType';
import { COMPANY_SHARDS, ItemGoodsType } from '@content/kinds/goods';
import type { ItemGoodsRow, ItemRow } from '@content/rows';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report } from '@game/Common/reports';
import { BigNumber } from 'bignumber.js';
import { SaveDataType } from './GameDataUtils';
import type { SaveData_Item } from './Items/SaveData_Item';
import { SaveRecords } from './SaveRecords';

/** The item that stands for a kind of goods where a reward is named by an item. */
const REWARD_ITEMS: readonly [kind: ItemGoodsType, itemID: number][] = [
  [ItemGoodsType.Coin, 410001],
  [ItemGoodsType.token, 410002],
  [ItemGoodsType.yuanbao, 410003],
  [ItemGoodsType.SilverKey, 410004],
  [ItemGoodsType.GoldKey, 410005],
  [ItemGoodsType.HeroFragments_purple, 410006],
  [ItemGoodsType.HeroFragments_Yellow, 410007],
];

const CHIPS: ReadonlySet<ItemGoodsType> = new Set([
  ItemGoodsType.RareChip,
  ItemGoodsType.EpicChip,
  ItemGoodsType.LegendChip,
  ItemGoodsType.Fragment_All,
  ...COMPANY_SHARDS,
]);

/** Kinds of goods that the backpack counts by item. */
const BACKPACK_GOODS: ReadonlySet<ItemGoodsType> = new Set([
  ItemGoodsType.Item,
  ItemGoodsType.SilverKey,
  ItemGoodsType.GoldKey,
  ItemGoodsType.HeroFragments_purple,
  ItemGoodsType.HeroFragments_Yellow,
  ...CHIPS,
]);

/** Ids of packs begin with 42, those of items with 41. */
const isPack = (goodsID: string | number): boolean => String(goodsID).startsWith('42');

/** Everything that the player owns: all rewards, purchases and prices go through here. */
export class GameDataManager extends SaveRecords {
  static get Instance(): GameDataManager {
    return BaseManager.single(GameDataManager);
  }

  /** Silver coins. A value below 0 is refused, so check the balance before a payment. */
  get Coin(): BigNumber {
    return this.RoleData?.Coin ?? new BigNumber(0);
  }
  set Coin(value: BigNumber.Value) {
    const { RoleData } = this;
    const newValue = new BigNumber(value);
    if (!RoleData || !isNewBalance(newValue, RoleData.Coin)) return;
    const addValue = newValue.minus(RoleData.Coin);
    RoleData.Coin = newValue;
    EventDispacher.Instance.Dispach(GEvent.UpdateCoin, { newValue, addValue });
    RoleData.SaveData();
  }

  /** Hero tokens, by the same rules as coins. */
  get Token(): BigNumber {
    return this.RoleData?.Token ?? new BigNumber(0);
  }
  set Token(value: BigNumber.Value) {
    const { RoleData } = this;
    const newValue = new BigNumber(value);
    if (!RoleData || !isNewBalance(newValue, RoleData.Token)) return;
    const addValue = newValue.minus(RoleData.Token);
    RoleData.Token = newValue;
    EventDispacher.Instance.Dispach(GEvent.UpdateYuanbao, { newValue, addValue });
    RoleData.SaveData();
  }

  /** The precious currency, by the same rules as coins. What is spent of it is counted. */
  get Yuanbao(): number {
    return this.RoleData?.Yuanbao ?? 0;
  }
  set Yuanbao(newValue: number) {
    const { RoleData } = this;
    if (!RoleData || !isNewBalance(new BigNumber(newValue), RoleData.Yuanbao)) return;
    const addValue = newValue - RoleData.Yuanbao;
    RoleData.Yuanbao = newValue;
    if (addValue < 0) this.TotalCostDiamond -= addValue;
    EventDispacher.Instance.Dispach(GEvent.UpdateDiamond, { newValue, addValue });
    RoleData.SaveData();
  }

  /** Yuanbao spent since the first start. */
  get TotalCostDiamond(): number {
    return this.RoleData?.TotalCostDiamond ?? 0;
  }
  set TotalCostDiamond(newValue: number) {
    const { RoleData } = this;
    if (!RoleData || !isNewBalance(new BigNumber(newValue), RoleData.TotalCostDiamond)) return;
    const addValue = newValue - RoleData.TotalCostDiamond;
    RoleData.TotalCostDiamond = newValue;
    EventDispacher.Instance.Dispach(GEvent.CostDiamond, addValue);
  }

  /** Gives the player goods. `id` names the item, hero or pack where the kind alone doesn't. */
  AddItem(kind: ItemGoodsType, amount: BigNumber.Value, id: string | number = 0): void {
    const exact = new BigNumber(amount || 0);
    if (!exact.isFinite() || !exact.isGreaterThan(0)) return;
    const number = exact.toNumber();

    if (BACKPACK_GOODS.has(kind)) {
      this.ItemData.AddAItem(this.itemIDOf(kind, id), number);
      if (CHIPS.has(kind)) report((statistics) => statistics.ExchangeHero(kind, number));
      return;
    }
    const events = EventDispacher.Instance;
    switch (kind) {
      case ItemGoodsType.Coin:
        this.Coin = this.Coin.plus(exact);
        events.Dispach(GEvent.CollectCoins, { receiveCoins: exact });
        events.Dispach(GEvent.UpdateItem);
        break;
      case ItemGoodsType.token:
        this.Token = this.Token.plus(exact);
        events.Dispach(GEvent.UpdateItem);
        break;
      case ItemGoodsType.yuanbao:
        this.Yuanbao += number;
        events.Dispach(GEvent.UpdateItem);
        break;
      case ItemGoodsType.Hero:
        this.HeroData.AddHero(String(id), number);
        events.Dispach(GEvent.AddHero, { ItemID: id, ItemNum: amount });
        break;
      case ItemGoodsType.ArenaPoint:
        this.GetDataByType(SaveDataType.Arena).AddArenaPoints(number);
        break;
      case ItemGoodsType.ChallengePoint:
        this.ChallengeData.ChallengePoint += number;
        break;
      case ItemGoodsType.VIPIntegral:
        this.ShopData.AddVIPScore(number);
        break;
      case ItemGoodsType.ItemGoods: {
        // The caller has already multiplied the amount by the pack's content.
        const pack = this.packOf(id);
        if (pack) this.AddItem(pack.ItemType, amount, pack.ItemID);
        break;
      }
    }
  }

  /** Takes goods from the player. More of a currency than he has is refused; of anything else, all that he has goes. */
  ReduceItem(kind: ItemGoodsType, amount: BigNumber.Value, id: string | number = 0): void {
    const exact = new BigNumber(amount || 0);
    if (!exact.isFinite() || !exact.isGreaterThan(0)) return;
    const number = exact.toNumber();

    if (BACKPACK_GOODS.has(kind)) {
      this.ItemData.ReduceItem(this.itemIDOf(kind, id), number);
      return;
    }
    switch (kind) {
      case ItemGoodsType.Coin:
        this.Coin = this.Coin.minus(exact);
        break;
      case ItemGoodsType.token:
        this.Token = this.Token.minus(exact);
        break;
      case ItemGoodsType.yuanbao:
        this.Yuanbao -= number;
        break;
      case ItemGoodsType.Hero:
        this.HeroData.ReduceHero(String(id), number);
        break;
      case ItemGoodsType.ItemGoods: {
        // Here the amount is a number of packs.
        const pack = this.packOf(id);
        if (pack) this.ReduceItem(pack.ItemType, exact.multipliedBy(pack.ItemNum), pack.ItemID);
        break;
      }
    }
  }

  /** Adds the currency, VIP score or pass experience that an item stands for; other items are ignored. */
  AddAssetItem(itemID: string, amount: BigNumber.Value): void {
    const kind: ItemGoodsType | undefined = ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID)?.Type;
    switch (kind) {
      case ItemGoodsType.Coin:
      case ItemGoodsType.token:
      case ItemGoodsType.yuanbao:
      case ItemGoodsType.VIPIntegral:
        this.AddItem(kind, amount);
        break;
      case ItemGoodsType.BattlePassExp:
        this.BattlePassData.AddExp(new BigNumber(amount || 0).toNumber());
        break;
    }
  }

  /** The item that stands for a currency, key or fragment; 0 for other kinds. */
  GetItemGoodsIDByType(kind: ItemGoodsType): number {
    return REWARD_ITEMS.find(([type]) => type === kind)?.[1] ?? 0;
  }

  GetItemGoodsTypeByRewardID(itemID: number): ItemGoodsType {
    return REWARD_ITEMS.find(([, id]) => id === itemID)?.[0] ?? ItemGoodsType.Item;
  }

  /** The kind and the whole amount of the goods in so many packs or items. */
  GetItemGoodsInfoByID(
    goodsID: string | number,
    amount: BigNumber.Value,
  ): { goodsType: ItemGoodsType; itemNum: BigNumber; itemID: string | number } {
    const itemNum = new BigNumber(amount || 0);
    if (!isPack(goodsID)) return { goodsType: this.GetItemTypeByID(goodsID), itemNum, itemID: goodsID };
    const pack = ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, goodsID);
    return {
      goodsType: pack?.ItemType ?? ItemGoodsType.None,
      itemNum: itemNum.multipliedBy(pack?.ItemNum ?? 0),
      itemID: pack?.ItemID ?? 0,
    };
  }

  GetItemTypeByID(goodsID: string | number): ItemGoodsType {
    const row = this.GetItemTypeCfgByID(goodsID);
    return (row && 'ItemType' in row ? row.ItemType : row?.Type) ?? ItemGoodsType.None;
  }

  GetItemTypeCfgByID(goodsID: string | number): ItemGoodsRow | ItemRow | null {
    const sheet = isPack(goodsID) ? ConfigType.ItemGoods : ConfigType.Item;
    return ConfigManager.Instance.GetConfigByType(sheet, goodsID);
  }

  /** The item itself, or the one in a pack. */
  GetItemCfgByID(goodsID: string | number): ItemRow | null {
    if (!isPack(goodsID)) return ConfigManager.Instance.GetConfigByType(ConfigType.Item, goodsID);
    const itemID = ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, goodsID)?.ItemID;
    if (String(itemID).startsWith('41')) return ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID!);
    console.error(`itemID is error:${goodsID}`);
    return null;
  }

  /** How many of an item the player holds. */
  GetItemNum(itemID: string | number): number {
    return this.ItemData.GetItemNum(itemID);
  }

  /** How many of an item the player has ever received. */
  GetItemTotalNum(itemID: string | number): number {
    return this.ItemData.GetItemTotalNum(itemID);
  }

  /** The steps of experience, in the order of their sheet. */
  get ExpList(): object[] {
    return Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.EXP) ?? {});
  }

  private get ItemData(): SaveData_Item {
    return this.GetDataByType(SaveDataType.Item);
  }

  /** Keys and fragments are known by their kind as well. */
  private itemIDOf(kind: ItemGoodsType, id: string | number): string {
    return String(id || this.GetItemGoodsIDByType(kind) || '');
  }

  /** A pack that holds something other than packs. */
  private packOf(id: string | number): ItemGoodsRow | null {
    const pack = Number(id) > 0 ? ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, id) : null;
    return pack?.ItemType === ItemGoodsType.ItemGoods ? null : pack;
  }
}

function isNewBalance(value: BigNumber, current: BigNumber.Value): boolean {
  return value.isFinite() && value.isGreaterThanOrEqualTo(0) && !value.isEqualTo(current);
}
