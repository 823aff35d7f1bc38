import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { TreasurySlot } from '@game/GameData/Items/SaveData_Treasury';
import { presentOf } from './presents';
import { give, pay } from './purse';

/** The price of a draw. */
export enum DrawKind {
  None,
  Free,
  Video,
  Yuanbao,
}

export interface Draw {
  kind: DrawKind;
  price: number;
  /** Seconds of play until the draw after this one. */
  rest: number;
}

const board = () => GameDataManager.Instance.TreasuryData;

/** The next draw of the board; `None` when there are no more today. */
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

/** Whether the next draw is free and can be made now. */
export const isFreeDrawReady = (): boolean => nextDraw().kind === DrawKind.Free && board().GetcdTime() <= 0;

/**
 * Draws one of the remaining cards by their weights, and gives its prize. The board's last card, the great prize,
 * always comes last. Null when the player has to wait, can't pay, or has no more draws today. After a video he neither
 * waits nor pays, however late the video ended.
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

/** When the last card is drawn while others are left, the first one is taken instead. */
function drawnOf(cards: TreasurySlot[]): TreasurySlot {
  const place = MathUtils.WeightRandom(cards.map(({ probability }) => probability));
  return cards[place % Math.max(cards.length - 1, 1)];
}
