/** The named values that tune the rules. */
import { chancesWithPromise } from '../economy/chances';
import { eggSettings, modes } from '../economy/modes';
import { parameters } from '../economy/parameters';
import { BATTLE_PASS } from '../products';
import type { SettingValues } from '../rows';
import { towns } from '../story';
import type { Table } from '../written';
import { packs } from './packs';
import { openedByTask, openedByTown } from './unlocks';

const place = (town: number, index: number): number => towns[town - 1].places[index];
const list = (...values: (number | string)[]): string => values.join(';');

/** The host shows these over a shared picture of the game. */
const invitations = [
  '汤淡了，得有人去买盐。你来吗？',
  '十年没开的茶馆，今天开门了。',
  '我雇了一位站着睡觉的方丈。',
  '铜鸦转头了，快来看！',
];

const settings: SettingValues = {
  UserCoins: 120,
  UserGold: 20,
  UserMoney: 20,

  BagUnlock: openedByTask.bag,
  BattlePassUnlock: openedByTask.pass,
  CheckingUnlock: openedByTask.checkin,
  DailyTaskUnlock: openedByTask.dailyTasks,
  HeroUnlock: openedByTask.heroes,
  PVEUnlock: openedByTask.jianghu,
  ShopUnlock: openedByTask.shop,
  AirRewardUnlock: openedByTown.lantern,
  CoinOffLineUnlock: 2,
  FirstChargeUnlock: openedByTown.gifts,
  HeroExchangeUnlock: openedByTown.exchange,
  LimitTimeRewardUnlock: openedByTown.welcomePacks,
  LimitedGiftUnlock: openedByTown.gifts,
  OneKeyGetCoinsUnlock: 2,
  OnlineRewardOpen: openedByTown.treasury,
  PVE1Unlock: openedByTown.escort,
  PVE2Unlock: openedByTown.wulin,
  PVE3Unlock: openedByTown.chess,
  PVE4Unlock: openedByTown.explore,
  PVE5Unlock: openedByTown.challenge,
  PVE6Unlock: openedByTown.egg,
  PVPUnlock: openedByTown.arena,
  RankUnlock: openedByTown.ranking,
  SearchTeam1: openedByTown.explore,
  SearchTeam2: modes.explore.teams[0],
  SearchTeam3: modes.explore.teams[1],
  SearchTeam4: modes.explore.teams[2],
  SearchTeam5: modes.explore.teams[3],

  BasicProduce1: 5,
  BasicProduce2: 5,
  CoinOfflineLimit: 60,
  CoinsTriple: 0.04,
  HeroOffLineTime1: 30,
  HeroOffLineTime2: 60,

  SpawnPasserInterval: list(3, 8),
  LeisureTipsCD: 8,
  LeisureTipsLevel: list(1, 5),

  GuideCollectCoin: 8100101,
  GuideUpGradeBuild: 8100102,
  GuideDisPatchHero: 8100202,
  GuideDisPatchHeroTips: 8100203,
  GuideRecruitHero: 8100206,
  GuideRecruitHeroTips: 8100207,
  GuideUpGradeHero: 8100208,
  GuideWorldChallenge: 8100305,

  TreasureGet1: 10014,
  TreasureGet2: 10027,
  TreasureGet3: 10011,
  TreasureGet4: 10013,
  HeroReset: 30,
  RareHeroExchange: 20,
  EpicHeroExchange: 30,
  LegendHeroExchange: 60,
  DesignatedHeroExchange: 60,
  RareHeroValue: 3,
  EpicHeroValue: 10,
  LegendHeroValue: 40,

  LocationA: place(2, 0),
  LocationB: place(2, 1),
  LocationC: place(3, 1),
  LocationD: place(4, 1),
  LocationE: place(5, 1),
  BattleSpeed: list(1, 2, 3),
  FightNormalAtkInitDelay: list(1, 3),
  RecordLimTime: 15,
  JiangHuBuffLimit: 1,
  ResurrectionTimes: 3,
  ResurrectionPrice: list(10, 20, 50),

  QuickAutoFightTimes: 10,
  QuickFightCD: 60,
  QuickFightPrice: list(20, 40, 80),
  QuickFightReward: 2,
  QuickFightTime: 3,

  PVE2Revivelimit: 1,
  PVE5Revivelimit: 1,
  PVE5Clearancelimit: 3,
  PVPRefreshCD: 10,
  PVPRefreshCost: 10,
  WulinResetTime: 1440,
  ShopResetTime: 1440,
  ADIncreaseDiceNum: 3,
  GoldEggCD: 600,
  GoldEggRewardNum: 2,
  GoldEggTReward: list(
    packs.coins30,
    packs.tokens30,
    packs.epicShards,
    packs.legendShards,
    packs.yuanbao20,
    packs.yuanbao20,
  ),
  GoldEggTime: 2,
  SilverEggReward: list(packs.coins10, packs.tokens10, packs.epicShards, packs.yuanbao5),
  SilverEggRewardNum: 1,
  ...eggSettings,

  DailyTaskGoal: 5,
  DailyGoldTowns: modes.daily.goldTowns,
  OnlineRewardTimes: list(1, 2, 2, 3, 3, 3, 3, 3, 3, 3),
  OnlineRewardTime: list(10, 20, 30, 0, 0, 0, 0, 0, 0, 0),
  OnlineRewardPrice: list(0, 0, 0, 20, 30, 50, 80, 100, 120, 150),
  AirRewardInitTime: 60,
  AirRewardappear: 300,
  AirRewardFlightTime: 30,
  AirRewardNum: 600,
  AirRewardCost1: 20,
  CarRewardNum: 600,
  CarRewardCost1: 20,

  BattlePassCommodity: BATTLE_PASS,
  BattlePassID: 640001,
  BattlePassPrice: 9.99,
  BattlePassUPLevel: 1,
  GrowthFundIntegral: 750,
  GrowthFundPrice: 14.99,
  GrowthFundReward: 1000,
  // One town after the packs open: the scene of the town before leads to the first fight.
  LimitTimeRewardAppear: openedByTown.welcomePacks + 1,
  LimitedGiftAppear: openedByTown.gifts,

  ADFreeRewardLimit: 150,
  BannerADCD: 30,
  InterADObs: 0,
  EvaluateReward: 30,
  InviteFriedReward: 20,
  LevelRankReward1: 5,
  LevelRankReward2: 100,
  ScorelRankReward1: 5,
  RankInvitedMax: 3,
  ShareRewardLimit: 3,
  VDRewardlim: 3,
  VDShareReward: 10,
  WXShareDelayTime: 3,
  ShareText1: invitations[0],
  ShareText2: invitations[1],
  ShareText3: invitations[2],
  ShareText4: invitations[3],
  DouYinShareTitle1: invitations[0],
  DouYinShareTitle2: invitations[1],
  DouYinShareTitle3: invitations[2],
  DouYinShareTitle4: invitations[3],
  // The host hands these out when the game is entered there.
  DouYinShreID1: '',
  DouYinShreID2: '',
  DouYinShreID3: '',
  DouYinShreID4: '',
};

export const Setting: Table<'Setting'> = Object.fromEntries(
  Object.entries(settings).map(([name, value]) => [name, { Value: value }]),
);

const [EPIC, LEGEND] = [1, 2];

/** The chances that a chest shows are its real ones. */
export const chestOdds = {
  gold: list(...chancesWithPromise(parameters.chest.gold, EPIC)),
  supreme: list(...chancesWithPromise(parameters.chest.supreme, LEGEND)),
};
