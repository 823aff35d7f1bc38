import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { TreasurySlot } from '@game/GameData/Items/SaveData_Treasury';
import { presentOf } from './presents';
import { give, pay } from './purse';

/** How a draw is paid. */
export enum DrawKind {
  None,
  Free,
  Video,
  Yuanbao,
}

export interface Draw {
  kind: DrawKind;
  price: number;
  /** Seconds of play before the one after it. */
  rest: number;
}

const board = () => GameDataManager.Instance.TreasuryData;

/** The board's next draw; none once there are no more today. */
export function nextDraw(): Draw {
  const entry = (id: 'OnlineRewardTimes' | 'OnlineRewardPrice' | 'OnlineRewardTime') =>
    Number(
      StringUtils.GetStringArrayByIndex(ConfigManager.Instance.GetSettingConfigValueByID(id), board().GetDrawTime()),
    );
  const kind: DrawKind = entry('OnlineRewardTimes') || DrawKind.None;
  const hasCards = board()
    .GetTreasuryList()
    .some(({ isDraw }) => !isDraw);
  return {
    kind: hasCards ? kind : DrawKind.None,
    price: entry('OnlineRewardPrice') || 0,
    rest: 60 * (entry('OnlineRewardTime') || 0),
  };
}

/** Whether the next card costs nothing and can be drawn now. */
export const isFreeDrawReady = (): boolean => nextDraw().kind === DrawKind.Free && board().GetcdTime() <= 0;

/**
 * Draws a card, by the weights of those that are left, and gives what is on it. The board's last card, the great prize,
 * stays to the end. Null while
 * the draw rests, when the purse is too light, or when there are no more today. Whoever has watched a video for it neither
 * rests nor pays, however late that came.
 */
export function drawCard(hasWatched = false): TreasurySlot | null {
  const { kind, price, rest } = nextDraw();
  if (!hasWatched && (kind === DrawKind.None || board().GetcdTime() > 0)) return null;
  const left = board()
    .GetTreasuryList()
    .filter((card) => !card.isDraw && presentOf(card.rewardId, card.num));
  const isPaid = hasWatched || kind !== DrawKind.Yuanbao || pay({ kind: ItemGoodsType.yuanbao, amount: price });
  if (!left.length || !isPaid) return null;
  const card = drawnOf(left);
  give(presentOf(card.rewardId, card.num)!);
  board().SetTreasuryDraw(card.index);
  board().SetCdTime(rest);
  return card;
}

/** While there are others, the last card's luck goes to the first. */
function drawnOf(cards: TreasurySlot[]): TreasurySlot {
  const place = MathUtils.WeightRandom(cards.map(({ probability }) => probability));
  return cards[place % Math.max(cards.length - 1, 1)];
}
