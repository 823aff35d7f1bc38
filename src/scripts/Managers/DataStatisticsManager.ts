import type { FightReport } from '@game/Fight/FightUtils';
import { BaseManager } from './BaseManager';

export enum VideoStage {
  Click,
  Failed,
  Shown,
  Rewarded,
}

/**
 * Hears how the game is played. The page tells nobody: these steps are for hosts that ask for such reports, and do
 * nothing without one.
 */
export class DataStatisticsManager extends BaseManager {
  static get Instance(): DataStatisticsManager {
    return BaseManager.single(DataStatisticsManager);
  }

  InitAnalyticsUser(_openId: string): void {}

  /** An event of the app with its id. */
  AfEvent(_eventName: string, _eventID: string, _value?: string, _withDays?: boolean, _withLevel?: boolean): void {}

  /** Something was opened. */
  Click(_name: string, _value: number): void {}

  /** A place of the game was asked for a video. */
  ADClick(_place: string, _facts: unknown): void {}

  AdSuccess(_place: string): void {}
  AdError(_place = ''): void {}
  /** How far a video of the app has come. */
  NativeADDataStatistics(_place: string, _stage: VideoStage, _facts: unknown): void {}

  OpenDialog(_window: number): void {}
  /** The journey through the Wulin: 0 its chapters, 1 a fight. */
  OpenWulinDialog(_step: string): void {}
  /** The challenges: 1 to 3 the chapters of a school, 4 the shop. */
  OpenChallengeDialog(_step: string): void {}

  ShareClick(_key: string): void {}
  ShareSuccess(_key: string): void {}
  ShareFail(_key: string): void {}

  /** A building was bought, or a fight for it begins. */
  OccupyBuilding(_way: number): void {}

  /** A fight for a building is over. */
  RepoetFightOccupy(_report: FightReport & { chapter: number; level: number; building: number }): void {}

  ReportFightWulin(_report: FightReport & { level: number }): void {}
  ReportFightChallenge(_report: FightReport & { level: number }): void {}

  /** `level` is the rival's line-up. */
  ReportFightArena(_report: FightReport & { level: string }): void {}

  OpenTaskInfo(_taskID: string): void {}

  /** A town was tapped on the map of its chapter. */
  ClickMapPoint(_levelID: number): void {}

  FinishDailyTask(_taskID: string, _seconds: number): void {}

  UpdateOnlineTime(_seconds: number): void {}

  UpTask(_taskName: string, _levelID: string, _eventID: string, _result: number, _milliseconds?: number): void {}

  UpStartLv(_levelID: number): void {}

  UpFinishLevel(_levelID: number): void {}

  FinishLevel(_chapterID: string, _levelID: string, _milliseconds: number): void {}

  ExchangeHero(_kind: number, _count: number): void {}

  // The shop

  /** Something of the shop was bought or, with the goods `None`, claimed for nothing. */
  BuyShopItemByType(_place: number, _goods: number, _isSingle = true): void {}

  OpenVIPChest(_chest: number): void {}

  EnterVIP(): void {}

  /** The kind of goods `yuanbao`, or a hero. */
  GetVIPReward(_what: string | number): void {}

  VipLevel(_level: number): void {}

  // The way into the game

  StartLoading(): void {}

  FailLoading(): void {}

  EndLoading(): void {}

  EnterMain(): void {}

  /** Where the player stands, with how many tasks of the town are done and how many are not. */
  UpTaskCurChapter(_chapterID: string, _levelID: string, _finished: number, _unfinished: number): void {}

  /** A step of a lesson begins (0) or is done (1). */
  StartNewGuideStep(_name: string, _step: number, _lesson: string, _result: 0 | 1): void {}

  // Mini-game hosts

  IxaldCommon(_event: string): void {}

  IxaldSpecial(_event: string, _facts: Record<string, unknown>): void {}

  /** The player was given something from outside the game. */
  ReceiveInContext(_goods: string, _reason: string, _amount: number): void {}
}
