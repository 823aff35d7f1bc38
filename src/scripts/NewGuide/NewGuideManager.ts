import { AppUtils } from '@game/Common/AppUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { BaseManager } from '@game/Managers/BaseManager';
import { LeisureTipType, NewGuideType } from './NewGuideUtils';

/** Shows the player how the game is played, and hints when he idles. */
export class NewGuideManager extends BaseManager {
  /** Seconds since the last hint. */
  TispTimer = 0;
  /** Whether a lesson runs just now: most buttons then wait. */
  IsPlaying = false;
  /** The lesson that runs. */
  CurrGuideType = NewGuideType.None;
  /** What the finger suggests just now, and the building that it points at. */
  CurrTipType = LeisureTipType.None;
  CurrTipUpBuildID: string | null = null;
  IsTipsPlaying = false;
  IsClickNextLevel = false;

  static get Instance(): NewGuideManager {
    return BaseManager.single(NewGuideManager);
  }

  get IsLevel01Playing(): boolean {
    return this.IsPlayingByType(NewGuideType.Level01);
  }

  IsPlayingByType(type: NewGuideType): boolean {
    return this.IsPlaying && this.CurrGuideType === type;
  }

  /** Whoever plays without lessons has nothing to learn. */
  IsCompleteByType(type: NewGuideType): boolean {
    return !AppUtils.EnaleGuide || GameDataManager.Instance.GetDataByType(SaveDataType.Guide).IsCompleteByType(type);
  }

  /** Starts a lesson, unless the player has had it or another one runs. */
  TriggerGuide(_type: NewGuideType): void {}

  /** Starts the lesson that belongs to the town where the player stands, if there is one. */
  TriggerGuideByChapterAndLevelNum(_chapterID: number, _levelIndex: number): void {}
}
