import { ItemGoodsType } from '@content/kinds/goods';
import { clock, random } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { costsVideo } from '@game/GameData/Items/SaveData_SmashEgg';
import { winningsOf } from './presents';
import { type Goods, give, pay } from './purse';

export type Egg = 'gold' | 'silver';

const record = () => GameDataManager.Instance.GetDataByType(SaveDataType.SmashEgg);
const setting = <Name extends Parameters<ConfigManager['GetSettingConfigValueByID']>[0]>(name: Name) =>
  ConfigManager.Instance.GetSettingConfigValueByID(name);

/** Eggs of that kind that the player can still have today. */
export const eggsLeft = (egg: Egg): number => (egg === 'gold' ? record().GoldTimesLeft : record().SilverTimesLeft);

/** Seconds until the next egg can be smashed. */
export const eggRest = (egg: Egg): number => (egg === 'gold' ? record().SmashGoldCd : record().SmashSilverCd);

/** Whether the next silver egg costs a video. */
export const isVideoEgg = (): boolean => costsVideo(record().SmashSilverTimes);

/** Whether a silver egg lies there now that costs nothing, not even a video. */
export const isFreeEggReady = (): boolean => eggsLeft('silver') > 0 && eggRest('silver') <= 0 && !isVideoEgg();

/** The price of a golden egg. */
export const eggPrice = (): Goods => ({ kind: ItemGoodsType.yuanbao, amount: setting('GoldEggCost') });

/** All prizes that an egg may hold, each once, by what the player earns now. */
export function prizesInside(egg: Egg): Goods[] {
  const times = setting(egg === 'gold' ? 'GoldEggRewardNum' : 'SilverEggRewardNum');
  return poolOf(egg).flatMap((id, index, ids) => (ids.indexOf(id) === index ? (winningsOf(id, times) ?? []) : []));
}

const poolOf = (egg: Egg): string[] =>
  StringUtils.StringToStringArray(setting(egg === 'gold' ? 'GoldEggTReward' : 'SilverEggReward')) ?? [];

/**
 * Smashes an egg and gives its prize. Null when there is none to smash, or when the player can't pay for a golden one.
 * After a video the egg is always there, however late the video ended.
 */
export function smashEgg(egg: Egg, hasWatched = false): Goods | null {
  if (!hasWatched && (eggsLeft(egg) <= 0 || eggRest(egg) > 0)) return null;
  const times = setting(egg === 'gold' ? 'GoldEggRewardNum' : 'SilverEggRewardNum');
  const prize = random.oneOf(poolOf(egg).flatMap((id) => winningsOf(id, times) ?? []));
  if (!prize || (egg === 'gold' && !pay(eggPrice()))) return null;
  give(prize);
  const eggs = record();
  if (egg === 'gold') {
    eggs.SmashGoldTimes += 1;
    eggs.SmashGoldLastTime = clock.now();
  } else {
    eggs.SmashSilverTimes += 1;
    eggs.SmashSilverLastTime = clock.now();
  }
  eggs.SaveData();
  const events = EventDispacher.Instance;
  events.Dispach(egg === 'gold' ? GEvent.UpdateSmashGoldTimes : GEvent.UpdateSmashSilverTimes);
  for (const event of [GEvent.SmashEggTask, GEvent.FinishJianghuFuBen, GEvent.UpdateRedPoints] as const)
    events.Dispach(event);
  return prize;
}
