import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { UIGMItem } from './UIGMItem';

/** Leads on without work. */
export class UIGMItem_Level extends UIGMItem {
  m_nextLevelBtn!: ActionButton;
  m_nextChapterBtn!: ActionButton;
  m_showFinishBtn!: ActionButton;
  m_resetArenaBtn!: ActionButton;
  m_resetChallengesBtn!: ActionButton;

  override onLoad(): void {
    this.m_nextLevelBtn.onClick(this.OnClickNextLevelBtn, this);
    this.m_nextChapterBtn.onClick(this.OnClickNextChapterBtn, this);
    this.m_showFinishBtn.onClick(this.OnClickShowOneKeyFinshTaskBtn, this);
    this.m_resetArenaBtn.onClick(this.OnClickResetArenaTimesBtn, this);
    this.m_resetChallengesBtn.onClick(this.OnClickResetChallengeTimesBtn, this);
  }

  OnClickNextLevelBtn(): void {
    this.finishLevel();
    if (LevelManager.Instance.NextLevel()) UIManager.Instance.ShowTips(t('building.enterNextLevel'));
    const guide = NewGuideManager.Instance;
    if (!guide.IsCompleteByType(NewGuideType.Battle)) guide.TriggerGuide(NewGuideType.Battle);
  }

  OnClickNextChapterBtn(): void {
    this.finishLevel();
    if (LevelManager.Instance.NextChapter()) UIManager.Instance.ShowTips(t('building.enterNextChapter'));
  }

  OnClickShowOneKeyFinshTaskBtn(): void {
    EventDispacher.Instance.Dispach(GEvent.ShowOneKeyFinshTask);
  }

  OnClickResetArenaTimesBtn(): void {
    GameDataManager.Instance.GetDataByType(SaveDataType.Arena).ResetChallengeTimes();
  }

  OnClickResetChallengeTimesBtn(): void {
    GameDataManager.Instance.GetDataByType(SaveDataType.Challenge).ResetChallengeTimes();
  }

  private finishLevel(): void {
    GameDataManager.Instance.GuideData.FinishGuide(NewGuideType.OpenNextLevel);
    const chapter = LevelManager.Instance.GetCurrentChapter();
    for (const index of chapter.GetCurrentLevelTasks().keys()) chapter.FinishTask(index);
  }
}
