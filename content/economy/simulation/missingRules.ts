/**
 * What the game cannot do yet, played on paper: eggs, and the gifts of pass, calendar and treasury. Whoever builds one
 * of them for the game lets the simulated players use that, and takes the paper away.
 */
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { GOLD_KEY, SILVER_KEY } from '../../goods';
import { parameters } from '../parameters';
import { own, receive } from './hands';

const tell = EventDispacher.Instance;

/** A fight of the jianghu, or one of its games, was won. */
export function tellOfWin(): void {
  tell.Dispach(GEvent.FinishJianghuFuBen);
}

/** What check-in, daily tasks and the like come to. */
export function receiveDailyGifts(day: number): void {
  const { yuanbao, silverKeys, goldKeysPerWeek } = parameters.daily;
  own().AddItem(ItemGoodsType.yuanbao, yuanbao);
  receive(SILVER_KEY, silverKeys);
  if (day % 7 === 6) receive(GOLD_KEY, goldKeysPerWeek);
}
