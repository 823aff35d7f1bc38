import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { SideBarType } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { BigNumber } from 'bignumber.js';
import { earningsIn } from './earnings';
import { type Goods, give } from './purse';

/** Whether the player has reached the town that opens the daily sign-in. */
export const isSignInOpen = (): boolean =>
  GameDataManager.Instance.GetDataByType(SaveDataType.Task).IsTaskShownAndFinished(
    ConfigManager.Instance.GetSettingConfigValueByID('CheckingUnlock'),
  );

/** Whether the player has claimed today's gift. The app uses a month, other hosts a row of seven days. */
export function hasSignedIn(): boolean {
  const { SignData } = GameDataManager.Instance;
  if (SignData.Issign) return true;
  return AppUtils.isAppOrTestBuild() && SignData.IsRecMonthSignByID(SignData.InitID + SignData.GetCurrDay());
}

const rowOf = (day: number) =>
  ConfigManager.Instance.GetConfigByType(ConfigType.CheckinReward, GameDataManager.Instance.SignData.InitID + day);

/** The gifts of a day of the calendar; tokens are minutes of the escorts' pay. */
function giftsOfDay(day: number): Goods[] {
  const row = rowOf(day);
  if (!row) return [];
  const basic = ConfigManager.Instance.GetSettingConfigValueByID('BasicProduce1');
  return ([1, 2, 3] as const).flatMap((place): Goods[] => {
    const id = row[`Reward${place}ID`];
    const count = Number(row[`Reward${place}Num`]);
    const kind: ItemGoodsType = Number(row[`Reward${place}Type`]);
    if (!id || !(count > 0)) return [];
    return [{ kind, id, amount: kind === ItemGoodsType.token ? earningsIn(60 * count, kind, basic) : count }];
  });
}

/** The next day of the row of seven, counted from 1. */
export const dayOfRow = (): number => GameDataManager.Instance.SignData.Subsign + 1;

/**
 * Signs in on the next day of the row of seven, once a day; a video triples the gifts. If the player has signed in
 * before the video ended, it adds the missing part for that `day`. A video that began before midnight uses up nothing of
 * the new `date`. Null when it isn't possible.
 */
export function signIn(times = 1, day = dayOfRow(), date?: number): Goods[] | null {
  const { SignData } = GameDataManager.Instance;
  const gifts = giftsOfDay(day);
  const isLate = times > 1 && day !== dayOfRow();
  if ((!isLate && !SignData.CheckIsSign(date)) || !gifts.length) return null;
  const share = isLate ? times - 1 : times;
  const given = gifts.map((gift) => ({ ...gift, amount: new BigNumber(gift.amount).multipliedBy(share) }));
  if (!isLate) SignData.SetSign(date);
  give(...given);
  if (isLate) return given;
  tellOfSignIn();
  return given;
}

/** Claims today's gifts in the month of 28 days. Null when they were taken. */
export const claimToday = (): Goods[] | null => claimDay(GameDataManager.Instance.SignData.GetCurrDay());

/** A day that went by unclaimed, and the month that it belongs to. */
export interface MissedDay {
  day: number;
  month: number;
}

/** The latest day of this month that was not claimed. */
export function missedDay(): MissedDay | null {
  const { SignData } = GameDataManager.Instance;
  const [latest] = SignData.GetNotMonthSignIDsData();
  return latest ? { day: latest - SignData.InitID, month: SignData.Month } : null;
}

/** Claims the gifts of a missed day, for a video. Null when there is none. */
export const makeUpDay = (missed = missedDay()): Goods[] | null => missed && claimDay(missed.day, missed.month);

function claimDay(day: number, month = GameDataManager.Instance.SignData.Month): Goods[] | null {
  const { SignData } = GameDataManager.Instance;
  const id = SignData.InitID + day;
  const gifts = giftsOfDay(day);
  if (SignData.IsRecMonthSignByID(id, month) || !gifts.length) return null;
  SignData.ReceiveMonthSign(id, month);
  give(...gifts);
  tellOfSignIn();
  return gifts;
}

const tellOfSignIn = () => EventDispacher.Instance.Dispach(GEvent.Sign, SideBarType.Sign);
