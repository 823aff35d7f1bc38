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

/** Shows the player how the game is played, and hints when he idles. */
export class NewGuideManager extends BaseManager {
  /** The lesson that runs: most buttons then wait. */
  CurGuide: BaseGuide | null = null;
  /** He is on his way to the next town, and its story will lead on. */
  IsClickNextLevel = false;

  /** Seconds since the last hint. */
  TispTimer = 0;
  /** What the finger suggests just now, and the building that it points at. */
  CurrTipType = LeisureTipType.None;
  CurrTipUpBuildID: string | null = null;
  IsTipsPlaying = false;

  /** Lessons can't be shown in this run. */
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

  /** Whoever plays without lessons has nothing to learn. */
  IsCompleteByType(type: NewGuideType): boolean {
    return !AppUtils.EnaleGuide || this.isSilent || GameDataManager.Instance.GuideData.IsCompleteByType(type);
  }

  /** Starts a lesson, unless the player has had it or another one runs. Hints give way. */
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

  /** In the first town of all, as long as its first house is closed. */
  TriggerGuideByChapterAndLevelNum(chapterID: number, levelIndex: number): void {
    if (chapterID !== FIRST_CHAPTER || levelIndex !== 1) return;
    const [first] = StringUtils.StringToStringArray(LevelManager.Instance.GetLevelConfig()?.LevelBuilding) ?? [];
    const house = LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(first);
    if (house?.OccupyState !== TerritoryBuildOccupyState.Occupied) this.TriggerGuide(NewGuideType.Level01);
    else GameDataManager.Instance.GuideData.FinishGuide(NewGuideType.Level01);
  }

  /** The lesson was followed to its end, or is no longer needed. It never comes again. */
  FinishGuide(isSkipped = false): void {
    const guide = this.CurGuide;
    if (!guide) return;
    guide.TellEnd(isSkipped);
    this.Clear();
    GameDataManager.Instance.GuideData.FinishGuide(guide.NewGuideType);
    EventDispacher.Instance.Dispach(GEvent.FinishGuide, guide.NewGuideType);
  }

  /** The player goes on alone. */
  OnClickSkipBtn(): void {
    this.FinishGuide(true);
  }

  /** Nobody is left in front of a lesson that can't be seen. */
  GiveUp(): void {
    this.isSilent = true;
    this.Clear();
  }

  /** Breaks the lesson off: it begins anew at its next occasion. */
  override Clear(): void {
    const guide = this.CurGuide;
    this.CurGuide = null;
    guide?.Clear();
  }
}
