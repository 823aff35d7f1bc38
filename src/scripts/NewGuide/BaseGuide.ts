import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { pauseGame } from '@game/Common/gamePause';
import { WindowID } from '@game/Common/UIEnums';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import type { UIGuide } from '@game/ui/UIGuide/UIGuide';
import type { UITerritory } from '@game/ui/UITerritory/UITerritory';
import { type GuideAction, type GuideData, stepsOf, type Teacher } from './GuideData';
import { FeaturesType, GuideExcludeWinIDs, NewGuideType } from './NewGuideUtils';
import { houseOfTask } from './scripts/targets';

/** A running lesson. Each step waits for the one event that says that the player has done it. */
export class BaseGuide {
  private readonly m_guideConfig: readonly GuideData[];
  private m_GuideStep = 0;
  private m_UIGuide: UIGuide | null = null;
  /** A building that the map shows as soon as it stands. */
  private house = '';
  private isPausing = false;
  private readonly startedAt = clock.now();

  constructor(
    readonly NewGuideType: NewGuideType,
    private readonly actions: readonly GuideAction[],
    private readonly teacher: Teacher,
  ) {
    this.m_guideConfig = stepsOf(NewGuideType);
  }

  /** True for a lesson without steps. */
  get IsEmpty(): boolean {
    return this.m_guideConfig.length === 0;
  }
  get GuideStep(): number {
    return this.m_GuideStep;
  }
  get CurGuideData(): GuideData | undefined {
    return this.m_guideConfig[this.m_GuideStep];
  }
  get IsTips(): boolean {
    return this.CurGuideData?.FeaturesType === FeaturesType.Tips;
  }
  /** The step's name in reports. */
  private get name(): string {
    return this.CurGuideData?.Name ?? '';
  }
  private get action(): GuideAction {
    return this.actions[this.m_GuideStep] ?? {};
  }

  Init(): void {
    const begin = (window: UIGuide) => {
      DataStatisticsManager.Instance.StartNewGuide(this.name);
      for (const id of GuideExcludeWinIDs) UIManager.Instance.DestroyWindow(id);
      this.m_UIGuide = window;
      this.StartGuide();
    };
    UIManager.Instance.ShowWindow(WindowID.UIGuide, undefined, begin, () => this.teacher.GiveUp());
  }

  private StartGuide(): void {
    const step = this.CurGuideData;
    if (!step) return;
    this.tell(0);
    this.pause(step.IsPause);
    const { action } = this;
    this.house = action.house ?? '';
    this.letMapRoll(action.view === 'free');
    action.onBegin?.();
    EventDispacher.Instance.RegisterOnce(action.endsOn ?? GEvent.ConfirmGuide, () => this.EnterNextStep(), this);
    this.m_UIGuide?.SetUIForCfg(step, action);
  }

  private EnterNextStep(): void {
    const { onEnd, report, undo } = this.action;
    this.tell(1);
    undo?.();
    if (report) DataStatisticsManager.Instance.AfEvent('新手引导', report);
    const isLast = this.m_GuideStep >= this.m_guideConfig.length - 1;
    if (isLast) this.teacher.FinishGuide();
    onEnd?.(this.teacher);
    if (isLast) return;
    this.m_GuideStep += 1;
    this.StartGuide();
  }

  /** Called in each frame by the overlay of lessons. */
  OnUpdate(): void {
    if (this.m_UIGuide?.IsLost) {
      this.teacher.FinishGuide();
      return;
    }
    if (!this.house) return;
    const lvBuildingID = houseOfTask(this.house);
    const entity = this.town?.TerritoryMap.FindBuildingEntityByItemID(lvBuildingID);
    if (!entity?.IsModelInited) return;
    this.house = '';
    EventDispacher.Instance.Dispach(GEvent.FocusBuilding, { lvBuildingID });
  }

  /** Reports that the lesson has ended: followed to its end, or skipped by the player. */
  TellEnd(isSkipped: boolean): void {
    const { Instance: statistics } = DataStatisticsManager;
    const lesson = NewGuideType[this.NewGuideType];
    if (isSkipped) statistics.SkipNewGuide(this.name, lesson, String(this.m_GuideStep), this.startedAt);
    statistics.FinishNewGuide(this.name, this.startedAt);
  }

  /** Undoes everything that the lesson has changed, however it ends. */
  Clear(): void {
    EventDispacher.Instance.ClearTarget(this);
    this.action.undo?.();
    this.letMapRoll(true);
    this.pause(false);
    this.m_UIGuide = null;
    UIManager.Instance.DestroyWindow(WindowID.UIGuide);
  }

  private get town(): UITerritory | null {
    return UIManager.Instance.FindWindow(WindowID.UITerritory);
  }

  /** While the lesson points at something on the map, the map must not move. */
  private letMapRoll(isFree: boolean): void {
    this.town?.SetMapRoll(isFree);
  }

  /** Pauses once and resumes once, as a story may pause the game as well. */
  private pause(isPause: boolean): void {
    if (isPause === this.isPausing) return;
    this.isPausing = isPause;
    pauseGame(isPause);
  }

  /** @param result 0 at the beginning of the step, 1 at its end. */
  private tell(result: 0 | 1): void {
    const lesson = NewGuideType[this.NewGuideType];
    DataStatisticsManager.Instance.StartNewGuideStep(this.name, this.m_GuideStep, lesson, result);
  }
}
