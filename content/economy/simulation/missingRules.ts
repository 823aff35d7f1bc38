/**
 * What the game cannot do yet, played on paper: exchanges and daily gifts. Whoever
 * builds one of them for the game lets the simulated players use that, and takes the paper away.
 */
import { ConfigType } from '@content/ConfigType';
import { random } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { GOLD_KEY, SILVER_KEY } from '../../goods';
import { parameters } from '../parameters';
import { heroes, heroRow, own, receive, setting, sheet } from './hands';

const tell = EventDispacher.Instance;

/** A fight of the jianghu, or one of its games, was won. */
export function tellOfWin(): void {
  tell.Dispach(GEvent.FinishJianghuFuBen);
}

// Exchanges

const pick = <Item>(list: Item[]): Item => list[Math.floor(random.next() * list.length)];

const RARE = 3;

/** Cards of rare heroes that could be given away. */
export const spareCards = (): number =>
  heroes().reduce((sum, hero) => sum + (heroRow(hero).Quality === RARE ? hero.HeroNum - 1 : 0), 0);

/** Gives spare cards for a hero that is wished for. Returns false when they are too few. */
export function exchange(wish = 1): boolean {
  const { CostNum, Quality, JobType, Camp } = sheet(ConfigType.HeroExchange)[wish];
  let missing = Math.ceil(CostNum / setting('RareHeroValue'));
  if (spareCards() < missing) return false;
  for (const hero of heroes().filter((one) => heroRow(one).Quality === RARE)) {
    const given = Math.min(missing, hero.HeroNum - 1);
    own().ReduceItem(ItemGoodsType.Hero, given, hero.HeroID);
    missing -= given;
  }
  const fitting = own().HeroData.GetHeroIDListByQualiyJobCamp(Quality, Number(JobType), Number(Camp));
  const heroID = pick(fitting);
  own().AddItem(ItemGoodsType.Hero, 1, heroID);
  tell.Dispach(GEvent.ExchangeSuccess, heroID);
  return true;
}

// Gifts

/** What check-in, daily tasks and the like come to. */
export function receiveDailyGifts(day: number): void {
  const { yuanbao, silverKeys, goldKeysPerWeek } = parameters.daily;
  own().AddItem(ItemGoodsType.yuanbao, yuanbao);
  receive(SILVER_KEY, silverKeys);
  if (day % 7 === 6) receive(GOLD_KEY, goldKeysPerWeek);
}
