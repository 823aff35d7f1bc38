import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { foePower } from '@game/GameData/lineups';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { BigNumber } from 'bignumber.js';
import { EmbattleManager } from './EmbattleManager';
import { whyNotNow } from './offers';
import { type Prize, stagePrizes } from './prizes';
import { type Goods, give, pay } from './purse';

const setting = (name: 'QuickFightReward' | 'QuickAutoFightTimes' | 'QuickFightTime'): number =>
  ConfigManager.Instance.GetSettingConfigValueByID(name);
const escorts = () => GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao);

/** Hero tokens that the escorts earn in a minute when they have come to that stage; 0 before the first is won. */
export function escortRate(stageID = escorts().LevelID): number {
  if (stageID <= HuBiaoUtils.InitLevelID) return 0;
  return HuBiaoUtils.CalculateTotalHangUpReward(stageID) + HuBiaoUtils.CalculateBasicProduce();
}

/** Hero tokens that the player can take. */
export const escortPay = (): BigNumber =>
  new BigNumber(escorts().HangUpDuration).multipliedBy(escortRate()).dividedBy(60).integerValue(BigNumber.ROUND_FLOOR);

/** The factor for this pay by the player's VIP level. */
export const escortPayTimes = (): number =>
  Math.max(GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.EscortTokens), 1);

/** Gives the player the escorts' pay, so many times. Null when there is none. */
export function takeEscortPay(times = escortPayTimes()): BigNumber | null {
  const token = escortPay().multipliedBy(times).integerValue(BigNumber.ROUND_FLOOR);
  if (!token.isGreaterThan(0)) return null;
  give({ kind: ItemGoodsType.token, amount: token });
  escorts().ReceiveHangupRewards();
  EventDispacher.Instance.Dispach(GEvent.CollectJiangHuHeroToken, { token });
  return token;
}

/** For a video that ended after the player had taken his pay: gives the extra part that it promised. */
export function earnEscortPayAgain(taken: BigNumber): void {
  give({ kind: ItemGoodsType.token, amount: taken });
  EventDispacher.Instance.Dispach(GEvent.CollectJiangHuHeroToken, { token: taken });
}

/** Wins the player's next stage and gives its prizes. */
export function winEscortStage(): Prize[] {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.PVE1HuBiao, escorts().LevelID);
  const prizes = row ? stagePrizes(row) : [];
  escorts().FinishLevel();
  give(...prizes);
  return prizes;
}

/** The result of a quick fight. */
export interface QuickFight {
  /** The stages that were won, in their order. */
  WinLevelList: number[];
  /** The stage that was too strong; 0 when none was. */
  FailLevelID: number;
  /** By item, in the order of their ids. */
  RewardMap: Record<number, QuickFightReward>;
}

export interface QuickFightReward {
  ItemID: number;
  ItemType: ItemGoodsType;
  ItemNum: BigNumber;
  /** Whether most of this reward is the escorts' pay instead of prizes of stages. */
  IsIncome: boolean;
}

/** The tokens of a quick fight besides its victories: some hours of the escorts' income. */
export const quickFightIncome = (): BigNumber =>
  new BigNumber(setting('QuickFightReward')).multipliedBy(60).multipliedBy(escortRate());

/** Wins stage after stage for a line-up of that power, until the guards are stronger. */
export function hurryEscorts(power: number): QuickFight {
  const income = quickFightIncome();
  const outcome: QuickFight = { WinLevelList: [], FailLevelID: 0, RewardMap: {} };
  const first = escorts().LevelID;
  for (let stage = first; stage < first + setting('QuickAutoFightTimes'); stage++) {
    const row = ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVE1HuBiao)?.[stage];
    if (!row) break;
    if (power < foePower(row)) {
      outcome.FailLevelID = stage;
      break;
    }
    outcome.WinLevelList.push(stage);
    for (const prize of winEscortStage()) count(outcome, prize, false);
  }
  if (income.isGreaterThan(0)) {
    const token = { kind: ItemGoodsType.token, amount: income };
    give(token);
    count(outcome, { ...token, id: GameDataManager.Instance.GetItemGoodsIDByType(ItemGoodsType.token) }, true);
  }
  return outcome;
}

/** Uses the day's free quick fight. Null when there is none left, or the player has to wait. */
export function takeQuickFight(): QuickFight | null {
  if (whyNotNow(Offer.QuickFight)) return null;
  GameDataManager.Instance.ShopData.RecieveByItem(Offer.QuickFight);
  return quickFight(true);
}

/** The price of the next quick fight that the player buys today. */
export function quickFightPrice(): Goods {
  const prices = String(ConfigManager.Instance.GetSettingConfigValueByID('QuickFightPrice')).split(';');
  const amount = Number(prices[Math.min(escorts().QuickFight_BuyTimes, prices.length - 1)]);
  return { kind: ItemGoodsType.yuanbao, amount };
}

export const canBuyQuickFight = (): boolean => escorts().QuickFight_BuyTimes < setting('QuickFightTime');

/** Null when no more can be bought today, or the player can't pay. */
export function buyQuickFight(): QuickFight | null {
  return canBuyQuickFight() && pay(quickFightPrice()) ? quickFight(false) : null;
}

/** The fight power of the line-up, and that of the next stage's guards. */
export function strengthsAhead(): { own: number; guards: number } {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.PVE1HuBiao, escorts().LevelID);
  return { own: EmbattleManager.Instance.TotalPower, guards: row ? foePower(row) : 0 };
}

function quickFight(isFree: boolean): QuickFight {
  const outcome = hurryEscorts(EmbattleManager.Instance.TotalPower);
  escorts().FinishQuickFight(isFree);
  return outcome;
}

function count({ RewardMap }: QuickFight, { id, kind, amount }: Prize, IsIncome: boolean): void {
  const before = RewardMap[id];
  if (before) Object.assign(before, { ItemNum: before.ItemNum.plus(amount), IsIncome: before.IsIncome || IsIncome });
  else RewardMap[id] = { ItemID: id, ItemType: kind, ItemNum: new BigNumber(amount), IsIncome };
}
