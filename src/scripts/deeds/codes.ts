import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { CommonCodeRow } from '@content/rows';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { minutesOf } from './presents';
import { type Goods, type GoodsCells, give } from './purse';

/** The result for a code, as the name of a text of `common`. */
export type CodeAnswer = 'errorInput' | 'exchangedCode' | 'exchangeTimeLimit' | 'noExchangeTime' | 'exchangeSuccess';

export interface Redeemed {
  answer: CodeAnswer;
  /** The goods as the gift's row names them: coins and tokens in minutes of income. */
  gifts: { id: string; count: number }[];
}

/** "2026;1;31" as a number that grows from day to day. */
function dayOf(date: string): number {
  const [year, month, day] = (StringUtils.StringToStringArray(date) ?? []).map(Number);
  return 10_000 * year + 100 * month + day;
}

function today(): number {
  const date = clock.date();
  return 10_000 * date.getFullYear() + 100 * (date.getMonth() + 1) + date.getDate();
}

/** The end is checked first: a code that is over says so. A row without days is never open. */
function answerTo(id: string, { StartTime, EndTime }: CommonCodeRow): CodeAnswer {
  const record = GameDataManager.Instance.GetDataByType(SaveDataType.ExchangeGift);
  if (record.CommonCodeList[id] > 0) return 'exchangedCode';
  if (!(today() <= dayOf(EndTime))) return 'exchangeTimeLimit';
  return today() >= dayOf(StartTime) ? 'exchangeSuccess' : 'noExchangeTime';
}

/** The goods of a gift, without those that the tables don't have. */
function goodsOf(giftID: number): { goods: Goods; id: string; count: number }[] {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.Gifts, giftID);
  const cells = row
    ? ([1, 2, 3, 4, 5] as const).map((place): GoodsCells => [row[`Item${place}ID`], row[`Item${place}Num`]])
    : [];
  return cells.flatMap(([id, cell]) => {
    const count = Number(cell);
    const kind: ItemGoodsType =
      (id && ConfigManager.Instance.GetConfigByType(ConfigType.Item, id)?.Type) || ItemGoodsType.None;
    if (!(count > 0) || kind === ItemGoodsType.None) return [];
    const isIncome = kind === ItemGoodsType.Coin || kind === ItemGoodsType.token;
    const goods = isIncome ? minutesOf(kind, count) : { kind, amount: count, id };
    return { goods, id: String(id), count };
  });
}

/** Redeems a code that the player has typed, once for each row. One whose gift is missing stays valid. */
export function redeem(typed: string): Redeemed[] {
  const rows = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.CommonCode) ?? {});
  const found = rows.filter(([, { code }]) => typed !== '' && String(code) === typed);
  const answers = found.map(([id, row]): Redeemed => {
    const answer = answerTo(id, row);
    if (answer !== 'exchangeSuccess') return { answer, gifts: [] };
    const gifts = goodsOf(row.giftID);
    if (!gifts.length) return { answer: 'errorInput', gifts: [] };
    GameDataManager.Instance.GetDataByType(SaveDataType.ExchangeGift).SetCodeReceive(id);
    give(...gifts.map(({ goods }) => goods));
    return { answer, gifts: gifts.map(({ id, count }) => ({ id, count })) };
  });
  return answers.length ? answers : [{ answer: 'errorInput', gifts: [] }];
}
