import type { TreasureType } from '@content/kinds/goods';
import { ItemGoodsType } from '@content/kinds/goods';
import { clock, guard } from '@engine';
import { sendReportsTo } from '@game/Common/reports';
import { TimeUtils } from '@game/Common/TimeUtils';
import type { BackpackTagType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { FightReport } from '@game/rules/FightUtils';
import { BaseManager } from '../Common/BaseManager';
import { AdType } from './AdType';
import * as tables from './statisticsTables';

export enum VideoStage {
  Click,
  Failed,
  Shown,
  Rewarded,
}

export type Facts = Record<string, unknown>;

/** The channels by which the host receives reports. A missing one is not used. */
export interface ReportLines {
  /** WeChat and QQ. */
  kit?: {
    event(name: string, facts: Facts): void;
    stage(moment: 'onStart' | 'onRunning' | 'onEnd', facts: Facts): void;
    player(openId: string): void;
  };
  byteDance?(name: string, facts: Facts): void;
  /** The app adds the player's day and town to the events that ask for them. */
  app?(category: string, id: string, value: string, withDay: boolean, withStage: boolean): void;
}

const APP_STAGES = ['click', 'adfail', 'show', 'reward'] as const satisfies Record<VideoStage, string>;
const MAIN_ROAD = '主线关卡';

const sale = (count: number, price: number, level: number): Facts => ({
  数量: String(count),
  关卡: String(level),
  价格: String(price),
});

/** The facts that all reports of fights share. */
const fightFacts = ({ playerScore, monsterScore, result, playerHP, monsterHP, time }: FightReport): Facts => ({
  PlayerScore: playerScore,
  MonsterScore: monsterScore,
  Result: result,
  PlayerHP: playerHP,
  MonsterHP: monsterHP,
  Time: TimeUtils.SecTimeToStrCN(time / 1000),
});

/** Reports how the game is played: to each host by its own channel, under the names that its readers know. */
export class DataStatisticsManager extends BaseManager {
  lines: ReportLines = {};

  /** The platform's id of the player. */
  private m_sdkUserID: string | null = null;
  /** The last place that asked for a video, and the facts that it reported. */
  private m_lastADName = '';
  private m_lastADParam: unknown;

  static get Instance(): DataStatisticsManager {
    return BaseManager.single(DataStatisticsManager);
  }

  protected override OnStart(): void {
    sendReportsTo(this);
  }

  private toKit(name: string, facts: Facts = {}): void {
    guard('a report', () => this.lines.kit?.event(name, facts));
  }

  private toByteDance(name: string, facts: Facts = {}): void {
    guard('a report', () => this.lines.byteDance?.(name, facts));
  }

  private toBoth(name: string, facts: Facts = {}): void {
    this.toKit(name, facts);
    this.toByteDance(name);
  }

  /** Reports an event that the kit's tables know by a name and a number. */
  private known(entry: [name: string, id: string] | undefined): void {
    if (entry) this.toKit(entry[0], { EventID: entry[1] });
  }

  /** An event of the app. */
  AfEvent(category: string, id: string, value = '', withDay = false, withStage = false): void {
    guard('a report', () => this.lines.app?.(category, id, value, withDay, withStage));
  }

  // The way into the game

  InitAnalyticsUser(openId: string): void {
    this.m_sdkUserID = openId;
    if (openId) guard('a report', () => this.lines.kit?.player(openId));
    this.AfEvent('激活', 'af_activate');
  }

  StartLoading(): void {
    this.tellLoading('开始加载', 'Start');
    this.AfEvent('进入海报加载页面', 'act_login_loading');
  }

  EndLoading(): void {
    this.tellLoading('完成加载', 'Complete');
  }

  FailLoading(): void {
    this.tellLoading('失败加载', 'Fail');
  }

  private tellLoading(name: string, event: string): void {
    const time = clock.now();
    this.toKit(name, { time });
    this.toByteDance('Loading', { event, time });
  }

  EnterMain(): void {
    const time = clock.now();
    this.toKit('进入主界面', { time });
    this.toByteDance('EnterMain', { time });
  }

  // Towns

  UpStartLv(levelID: number, stageName = MAIN_ROAD): void {
    this.tellStage('onStart', 'Start', levelID, stageName);
  }

  UpFinishLevel(levelID: number, stageName = MAIN_ROAD): void {
    const end = { roleLevel: 0, event: 'complete', params: { desc: '关卡成功' } };
    this.tellStage('onEnd', 'Complete', levelID, stageName, end);
  }

  private tellStage(moment: 'onStart' | 'onEnd', event: string, levelID: number, stageName: string, more = {}): void {
    const stage = { stageId: String(levelID), stageName, gold: GameDataManager.Instance.Coin.toFixed() };
    guard('a report', () => this.lines.kit?.stage(moment, { ...stage, userId: this.m_sdkUserID, ...more }));
    this.toByteDance('Level', { ...stage, event, time: clock.now() });
  }

  FinishLevel(Chapter: string, Level: string, milliseconds: number): void {
    const Time = TimeUtils.SecToTimeFormat(milliseconds / 1000);
    this.toKit('用户通关时长', { EventID: '401', Chapter, Level, Time });
  }

  /** A town was tapped on the map of its chapter. */
  ClickMapPoint(Level: number): void {
    this.toKit('点击地图红点', { Level, EventID: '210' });
  }

  OccupyBuilding(way: number): void {
    this.known(tables.WAYS_INTO_HOUSES[way]);
  }

  // Videos

  /** A place of the game asks for a video. */
  ADClick(place: string, facts: unknown): void {
    this.m_lastADName = place;
    this.m_lastADParam = facts;
    this.tellVideo(`点击广告位_${place}广告位`, 'Sum_AD', place);
    this.toByteDance(place, { event: 'AD', time: clock.now(), ...(facts as Facts) });
    this.AfEvent('激活', 'af_activate');
  }

  AdSuccess(place = this.m_lastADName): void {
    if (!place) return;
    this.tellVideo(`观看广告成功_${place}广告位`, 'Sum_AD_Success', place);
    this.toByteDance(place, { event: 'AD_Success', time: clock.now(), ...(this.m_lastADParam as Facts) });
  }

  /** A video was closed early or, without a place, could not be shown. */
  AdError(place = ''): void {
    const last = this.m_lastADName;
    this.tellVideo(place || `观看广告失败${last && `_${last}`}`, 'Sum_AD_Fail', place);
    const name = place || last;
    if (name) this.toByteDance(name, { event: 'AD_Fail', time: clock.now(), ...(this.m_lastADParam as Facts) });
  }

  private tellVideo(name: string, sum: string, place: string): void {
    const EventID = tables.placeNumber(AdType[place as keyof typeof AdType]);
    this.toKit(name, { VIP: GameDataManager.Instance.ShopData.VipLevel, EventID });
    this.toKit(sum);
  }

  /** How far a video of the app has come. */
  NativeADDataStatistics(place: string, stage: VideoStage, facts: unknown): void {
    const known = tables.APP_PLACES[place];
    if (!known) return;
    const [category, id] = known;
    const isChallenge = place === 'ReviveHero' && facts === 1;
    this.AfEvent(category, `${isChallenge ? 'iaa_reviveMijingbuff' : id}_${APP_STAGES[stage]}`);
    this.AfEvent('总激励广告', `iaa_rwdall_${APP_STAGES[stage]}`);
  }

  // Shares

  ShareClick(name: string): void {
    this.toKit(`Share_Click_${name}`);
    this.toKit(`Sum_Share_${name}`);
    this.toByteDance(`Share_Click_${name}`, { event: 'Share_Click', scene: name, time: clock.now() });
  }

  ShareSuccess(share: string): void {
    const name = share || this.m_lastADName;
    if (name) this.tellShare('Share_Success', name);
  }

  ShareFail(name: string): void {
    this.tellShare('Share_Fail', name);
  }

  private tellShare(event: string, name: string): void {
    this.toKit(`${event}_${name}`);
    this.toKit(`Sum_${event}_${name}`);
    this.toByteDance(`${event}_${name}`, { event, time: clock.now() });
  }

  // Lessons

  StartNewGuide(name: string): void {
    this.toKit(`Init Guide_${name}`);
    this.toByteDance(`Init Guide_${name}`, { time: clock.now() });
  }

  /** A step of a lesson begins (0) or is done (1). */
  StartNewGuideStep(name: string, step: number, lesson: string, result: 0 | 1): void {
    const first = tables.LESSON_NUMBERS[lesson];
    const id = first === undefined ? undefined : first + step;
    this.toKit(`GuideStep,Guide_${name}`, { 关卡数: step, EventID: id, Result: result });
    this.toByteDance(`GuideStep,Guide_${name}`, { time: clock.now() });
    if (result === 1 && id !== undefined) this.AfEvent('新手引导', `act_guide_${id}`);
  }

  FinishNewGuide(name: string, startedAt: number): void {
    const time = clock.now() - startedAt;
    this.toKit(`FinishGuide_${name}`, { 耗时: time });
    this.toByteDance(`FinishGuide_${name}`, { time });
  }

  SkipNewGuide(name: string, lesson: string, step: string, startedAt: number): void {
    const time = clock.now() - startedAt;
    const { LevelIndex } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    this.toKit(`SkipGuide_${name}`, { 引导名: lesson, 编号: step, 关卡数: LevelIndex, 耗时: time });
    this.toByteDance(`SkipGuide_${name}`, { time });
  }

  // Windows

  Click(name: string, window: WindowID): void {
    this.toKit(name, { param1: tables.WINDOW_STEPS[window] ?? '' });
    this.toByteDance(name);
    const id = tables.APP_WINDOWS[window];
    if (id) this.AfEvent('界面相关打点', id);
  }

  OpenDialog(window: WindowID): void {
    this.known(tables.DIALOGS[window]);
  }

  OpenBackpack(page: BackpackTagType): void {
    this.known(tables.BACKPACK_PAGES[page]);
  }

  OpenHeroInfo(HeroID: string | number, HeroLv: number, HeroStar: number): void {
    this.toKit('打开英雄弹框', { HeroID, HeroLv, HeroStar, EventID: '202' });
  }

  OpenTaskInfo(ID: string): void {
    this.toKit('打开任务弹框', { ID, EventID: '211' });
  }

  /** The journey through the Wulin: 0 its chapters, 1 a fight. */
  OpenWulinDialog(param1: string): void {
    this.toKit('215', { param1 });
  }

  /** The eggs: 0 their window, 1 a golden one was paid for, 2 a silver one. */
  OpenSmashEgg(param1: string): void {
    this.toKit('216', { param1 });
  }

  EnterArenaFight(): void {
    this.toKit('219', { param1: '2' });
  }

  /** The challenges: 1 to 3 the chapters of a school, 4 the shop. */
  OpenChallengeDialog(param1: string): void {
    this.toKit('220', { param1 });
  }

  // The shop

  /** Something of the shop was bought or, with the goods `None`, taken for free. */
  BuyShopItemByType(place: AdType, goods: ItemGoodsType, isSingle = true): void {
    const kinds: Partial<Record<ItemGoodsType, string>> = {
      [ItemGoodsType.yuanbao]: '元宝',
      [ItemGoodsType.SilverKey]: '钥匙',
      [ItemGoodsType.GoldKey]: '钥匙',
    };
    const kind = kinds[goods];
    const name = kind ? kind + (isSingle ? '购买' : '十连抽') : '免费领取';
    this.toKit(name, { EventID: tables.placeNumber(place) });
  }

  OpenVIPChest(chest: TreasureType): void {
    this.known(tables.CHESTS[chest]);
  }

  EnterVIP(): void {
    this.known(['进入VIP界面', '201']);
  }

  /** The kind of goods `yuanbao`, or a hero. */
  GetVIPReward(what: string | number): void {
    if (what === ItemGoodsType.yuanbao) this.known(['领取元宝', '205']);
    else this.toKit('领取特权奖励', { VipReward: what, EventID: '205' });
  }

  VipLevel(VIP: number): void {
    this.toKit('玩家VIP等级', { EventID: '601', VIP });
  }

  ExchangeHero(kind: ItemGoodsType, count: number): void {
    const id = tables.CHIPS[kind];
    if (id) this.AfEvent('兑换英雄', id, String(count), true);
  }

  /** The player received something from outside the game. */
  ReceiveInContext(goods: string, reason: string, count: number, price = 1, level = 0): void {
    this.toBoth(`CostItem_${goods}_After_${reason}`, sale(count, price, level));
  }

  // Tasks

  /** A task of the town begins (0) or is done (1), so long after it began. */
  UpTask(name: string, Level: string, taskID: string, Result: number, milliseconds = 0): void {
    if (Result === 0) this.toKit(name, { EventID: taskID, Result, Level });
    else this.toKit(taskID, { Result, Level, Time: TimeUtils.SecTimeToStrCN(milliseconds / 1000) });
  }

  FinishDailyTask(taskID: string, seconds: number): void {
    const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    this.toKit(taskID, { Result: 1, Time: seconds, Level: LevelID });
  }

  // Fights

  RepoetFightOccupy(report: FightReport & { chapter: number; level: number; building: number }): void {
    const { chapter: Chapter, level: Level, building: ID } = report;
    this.toKit('占领建筑战斗', { EventID: '403', Chapter, Level, ID, ...fightFacts(report) });
  }

  /** A fight of the escort. */
  RepoetFightPK(report: FightReport & { level: number }): void {
    this.toKit('副本战斗', { EventID: '404', Level: report.level, ...fightFacts(report) });
  }

  ReportFightWulin(report: FightReport & { level: number }): void {
    this.toKit('406', { Level: report.level, ...fightFacts(report) });
  }

  ReportFightChallenge(report: FightReport & { level: number }): void {
    this.toKit('407', { Level: report.level, ...fightFacts(report) });
  }

  /** `level` is the rival's line-up. */
  ReportFightArena(report: FightReport & { level: string }): void {
    this.toKit('408', { Level: report.level, ...fightFacts(report) });
  }

  // Steps that no screen reports so far

  UpFailLevel(levelID: number, stageName = MAIN_ROAD): void {
    this.tellStage('onEnd', 'Fail', levelID, stageName, { roleLevel: 0, event: 'fail', params: { desc: '关卡失败' } });
  }

  LevelUse(itemName: string, levelID: number, itemCount = 1, price = 1, stageName = MAIN_ROAD): void {
    const stage = { stageId: String(levelID), stageName, userId: this.m_sdkUserID };
    const use = { event: 'tools', params: { itemName, itemCount, price } };
    guard('a report', () => this.lines.kit?.stage('onRunning', { ...stage, ...use }));
  }

  Use(item: string, count = 1, price = 1, level = 0): void {
    this.toBoth(`UseItem_${item}`, sale(count, price, level));
  }

  UseInContext(item: string, reason: string, count = 1, price = 1, level = 0): void {
    this.toBoth(`CostItem_${item}_In_${reason}`, sale(count, price, level));
  }

  ReceiveSign(day: number, byAd = false): void {
    this.toKit(`领取签到奖励_第${day}天_${byAd ? '广告' : '免费'}`);
    this.toByteDance('SignReward', { event: byAd ? 'AD_Receive' : 'Free', day });
  }

  FreeGet(name: string): void {
    this.toKit(name);
    this.toByteDance(name, { event: 'Free', time: clock.now() });
  }

  BuySkill(kind: string, skill: string, name: string, event: string): void {
    this.toKit(`购买技能_${kind}_${skill}`);
    this.toByteDance(name, { event });
  }

  ShopBuy(kind: string, goods: string, name: string, event: string): void {
    this.toKit(`商城购买_${kind}_${goods}`);
    this.toByteDance(name, { event });
  }

  ReportOnlineTime(online_time: number): void {
    this.toKit('TotalTime_Online', { online_time });
    this.toByteDance('TotalTime_Online', { online_time });
  }

  AddCard(name: string, count: number): void {
    this.toBoth('获得卡牌', { 道具名: name, 数量: count });
  }

  ReceiveFlyReward(kind: string): void {
    this.toBoth(`ReceiveFlyReward_${kind}`);
  }

  DiamondExchangeGold(): void {
    this.toKit('钻石兑换金币');
    this.toByteDance('ExchangeGold', { event: 'Diamond' });
  }

  // Steps that the game reports and no host receives

  UpdateOnlineTime(_seconds: number): void {}

  /** The player's town, with how many of its tasks are done and how many are not. */
  UpTaskCurChapter(_chapterID: string, _levelID: string, _finished: number, _unfinished: number): void {}

  IxaldCommon(_event: string): void {}

  IxaldSpecial(_event: string, _facts: Facts): void {}
}
