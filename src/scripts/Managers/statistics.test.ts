import { ItemGoodsType, TreasureType } from '@content/kinds/goods';
import { clock } from '@engine';
import { BackpackTagType, WindowID } from '@game/Common/UIEnums';
import type { FightReport } from '@game/rules/FightUtils';
import { newGame } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import { DataStatisticsManager, type Facts, VideoStage } from './DataStatisticsManager';

const NOW = new Date(2026, 4, 5, 12).getTime();
const fight: FightReport = {
  playerScore: 9,
  monsterScore: 8,
  result: 'Victory',
  playerHP: 7,
  monsterHP: 0,
  time: 75_400,
};
const fought = { PlayerScore: 9, MonsterScore: 8, Result: 'Victory', PlayerHP: 7, MonsterHP: 0, Time: '1分15秒' };

beforeEach(() => {
  newGame();
  vi.spyOn(clock, 'now').mockReturnValue(NOW);
});
afterEach(() => {
  BaseManager.forgetAll();
  vi.restoreAllMocks();
});

type Host = 'kit' | 'byteDance' | 'app';
type Told = [name: string, facts?: Facts];

/** The reports that one host receives. */
function heardBy(host: Host, tell: (statistics: DataStatisticsManager) => void): Told[] {
  const told: Told[] = [];
  const event = (name: string, facts: Facts) => void told.push([name, facts]);
  const kit = { event, stage: event, player: (id: string) => void told.push([id]) };
  const app = (category: string, id: string, value: string) => void told.push([`${category} ${id} ${value}`.trim()]);
  const statistics = DataStatisticsManager.Instance;
  statistics.lines = { [host]: { kit, byteDance: event, app }[host] };
  tell(statistics);
  return told;
}

type Case = [what: string, host: Host, tell: (statistics: DataStatisticsManager) => void, told: Told[]];

const cases: Case[] = [
  ['a player', 'kit', (it) => it.InitAnalyticsUser('me'), [['me']]],
  ['a player without a name', 'kit', (it) => it.InitAnalyticsUser(''), []],
  ['a player', 'app', (it) => it.InitAnalyticsUser(''), [['激活 af_activate']]],
  ['the way in', 'byteDance', (it) => it.FailLoading(), [['Loading', { event: 'Fail', time: NOW }]]],
  [
    'a town that is finished',
    'kit',
    (it) => it.FinishLevel('3101', '32001', 3_725_500),
    [['用户通关时长', { EventID: '401', Chapter: '3101', Level: '32001', Time: '02:05.5' }]],
  ],
  [
    'a town that is entered',
    'byteDance',
    (it) => it.UpStartLv(32001),
    [['Level', { stageId: '32001', stageName: '主线关卡', gold: '100', event: 'Start', time: NOW }]],
  ],
  ['a video that nobody asked for', 'kit', (it) => it.AdSuccess(), []],
  [
    'a video that fails',
    'kit',
    (it) => it.AdError(),
    [
      ['观看广告失败', { VIP: 0 }],
      ['Sum_AD_Fail', {}],
    ],
  ],
  [
    'a video of a place',
    'kit',
    (it) => {
      it.ADClick('Sign', { day: 3 });
      it.AdError();
    },
    [
      ['点击广告位_Sign广告位', { VIP: 0, EventID: 319 }],
      ['Sum_AD', {}],
      ['观看广告失败_Sign', { VIP: 0 }],
      ['Sum_AD_Fail', {}],
    ],
  ],
  [
    'a video of a place',
    'byteDance',
    (it) => {
      it.ADClick('Sign', { day: 3 });
      it.AdSuccess('Sign');
    },
    [
      ['Sign', { event: 'AD', time: NOW, day: 3 }],
      ['Sign', { event: 'AD_Success', time: NOW, day: 3 }],
    ],
  ],
  [
    'a place without a number',
    'kit',
    (it) => it.AdSuccess('ReviveHero'),
    [
      ['观看广告成功_ReviveHero广告位', { VIP: 0 }],
      ['Sum_AD_Success', {}],
    ],
  ],
  [
    'a place that came late',
    'kit',
    (it) => it.AdError('SmashSilverEgg'),
    [
      ['SmashSilverEgg', { VIP: 0, EventID: 323 }],
      ['Sum_AD_Fail', {}],
    ],
  ],
  [
    'a revival in a challenge',
    'app',
    (it) => it.NativeADDataStatistics('ReviveHero', VideoStage.Rewarded, 1),
    [['随机复活英雄 iaa_reviveMijingbuff_reward'], ['总激励广告 iaa_rwdall_reward']],
  ],
  ['a video that the app does not count', 'app', (it) => it.NativeADDataStatistics('Normal', VideoStage.Click, 0), []],
  [
    'a share without a name',
    'kit',
    (it) => {
      it.ShareClick('');
      it.ShareSuccess('');
    },
    [
      ['Share_Click_', {}],
      ['Sum_Share_', {}],
    ],
  ],
  [
    'the step of a lesson',
    'app',
    (it) => {
      it.StartNewGuideStep('a', 0, 'Task', 0);
      it.StartNewGuideStep('a', 1, 'Task', 1);
      it.StartNewGuideStep('a', 1, 'DisPatchTips', 1);
    },
    [['新手引导 act_guide_112']],
  ],
  ['a window', 'kit', (it) => it.Click('ShowUI_x', WindowID.UIArenaRankDialog), [['ShowUI_x', { param1: '1' }]]],
  ['a window', 'app', (it) => it.Click('ShowUI_x', WindowID.UIDailyTask), [['界面相关打点 act_dailytask_open']]],
  ['a window without a number', 'kit', (it) => it.OpenDialog(WindowID.UIMain), []],
  [
    'a page of the backpack',
    'kit',
    (it) => it.OpenBackpack(BackpackTagType.HeroFragments),
    [['打开英雄页签', { EventID: '203' }]],
  ],
  ['a chest', 'kit', (it) => it.OpenVIPChest(TreasureType.Supreme), [['打开至尊宝箱界面', { EventID: '201' }]]],
  [
    'ten draws',
    'kit',
    (it) => it.BuyShopItemByType(5, ItemGoodsType.GoldKey, false),
    [['钥匙十连抽', { EventID: 304 }]],
  ],
  ['something free', 'kit', (it) => it.BuyShopItemByType(0, ItemGoodsType.None), [['免费领取', { EventID: 0 }]]],
  [
    'a gift of the VIP level',
    'kit',
    (it) => it.GetVIPReward(ItemGoodsType.yuanbao),
    [['领取元宝', { EventID: '205' }]],
  ],
  ['its hero', 'kit', (it) => it.GetVIPReward(4001), [['领取特权奖励', { VipReward: 4001, EventID: '205' }]]],
  ['hero chips', 'app', (it) => it.ExchangeHero(ItemGoodsType.RareChip, 3), [['兑换英雄 act_exchange_random_rare 3']]],
  [
    'a task that is done',
    'kit',
    (it) => it.UpTask('name', '32001', '81001', 1, 61_000),
    [['81001', { Result: 1, Level: '32001', Time: '1分1秒' }]],
  ],
  [
    'a fight of the escort',
    'kit',
    (it) => it.RepoetFightPK({ ...fight, level: 34001 }),
    [['副本战斗', { EventID: '404', Level: 34001, ...fought }]],
  ],
  [
    'something that was used',
    'kit',
    (it) => it.UseInContext('x', 'y', 2),
    [['CostItem_x_In_y', { 数量: '2', 关卡: '0', 价格: '1' }]],
  ],
];

it.each(cases)('tells of %s (%s)', (_what, host, tell, told) => {
  expect(heardBy(host, tell)).toEqual(told);
});

it('lets a host that breaks not stop the game', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const event = () => {
    throw new Error('the kit is broken');
  };
  DataStatisticsManager.Instance.lines = { byteDance: event };
  expect(() => DataStatisticsManager.Instance.EnterMain()).not.toThrow();
});
