import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { BaseGuide } from './BaseGuide';
import { LeisureTipType, NewGuideType } from './NewGuideUtils';
import { features, LESSONS_ELSEWHERE } from './scripts/features';
import { firstTowns } from './scripts/firstTowns';

const FIRST_CHAPTER = 3101;

/** Runs the lessons for new players, and points at something to do when the player is idle. */
export class NewGuideManager extends BaseManager {
  /** The running lesson, during which most buttons don't react. */
  CurGuide: BaseGuide | null = null;
  /** The player is on his way to the next town, where the story goes on. */
  IsClickNextLevel = false;

  /** Seconds since the last hint. */
  TispTimer = 0;
  /** What the finger points at, and the building of this hint. */
  CurrTipType = LeisureTipType.None;
  CurrTipUpBuildID: string | null = null;
  IsTipsPlaying = false;

  /** Set when a lesson could not be shown: then there are none in this run. */
  private isSilent = false;

  static get Instance(): NewGuideManager {
    return BaseManager.single(NewGuideManager);
  }

  protected override OnStart(): void {
    UIManager.isInLesson = () => this.IsPlaying;
  }

  get IsPlaying(): boolean {
    return this.CurGuide !== null;
  }

  get IsLevel01Playing(): boolean {
    return this.IsPlayingByType(NewGuideType.Level01);
  }

  IsPlayingByType(type: NewGuideType): boolean {
    return this.CurGuide?.NewGuideType === type;
  }

  /** Without lessons in this game, or in this run, all count as completed. */
  IsCompleteByType(type: NewGuideType): boolean {
    return !AppUtils.EnaleGuide || this.isSilent || GameDataManager.Instance.GuideData.IsCompleteByType(type);
  }

  /** Starts a lesson, unless the player has had it or another one runs. Hints are replaced. */
  TriggerGuide(type: NewGuideType): BaseGuide | null {
    if (this.IsCompleteByType(type) || (this.CurGuide && !this.CurGuide.IsTips)) return null;
    const page = LESSONS_ELSEWHERE[type];
    const bar = UIManager.Instance.FindWindow(WindowID.UIBottomBar);
    if (page && bar?.GetBottomBtnByType(page)?.IsLock) return null;
    const guide = new BaseGuide(type, { ...firstTowns, ...features }[type] ?? [], this);
    if (guide.IsEmpty) return null;
    if (this.CurGuide) this.FinishGuide();
    this.CurGuide = guide;
    guide.Init();
    return guide;
  }

  /** Starts the very first lesson, in the first town and before its first building is taken over. */
  TriggerGuideByChapterAndLevelNum(chapterID: number, levelIndex: number): void {
    if (chapterID !== FIRST_CHAPTER || levelIndex !== 1) return;
    const [first] = StringUtils.StringToStringArray(LevelManager.Instance.GetLevelConfig()?.LevelBuilding) ?? [];
    const house = LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(first);
    if (house?.OccupyState !== TerritoryBuildOccupyState.Occupied) this.TriggerGuide(NewGuideType.Level01);
    else GameDataManager.Instance.GuideData.FinishGuide(NewGuideType.Level01);
  }

  /** Ends the lesson for good: it was followed to its end, or is no longer needed. */
  FinishGuide(isSkipped = false): void {
    const guide = this.CurGuide;
    if (!guide) return;
    guide.TellEnd(isSkipped);
    this.Clear();
    GameDataManager.Instance.GuideData.FinishGuide(guide.NewGuideType);
    EventDispacher.Instance.Dispach(GEvent.FinishGuide, guide.NewGuideType);
  }

  /** Ends the lesson, as the player wants to go on alone. */
  OnClickSkipBtn(): void {
    this.FinishGuide(true);
  }

  /** Stops all lessons of this run, as one could not be shown: the player would be stuck in front of it. */
  GiveUp(): void {
    this.isSilent = true;
    this.Clear();
  }

  /** Breaks the lesson off: it starts anew at its next occasion. */
  override Clear(): void {
    const guide = this.CurGuide;
    this.CurGuide = null;
    guide?.Clear();
  }
}
