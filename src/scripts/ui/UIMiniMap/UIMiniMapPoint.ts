import { EnumAudio } from '@content/kinds/sounds';
import { type Button, Component, type Label, type Node } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { standingLevel } from './standingLevel';

/** Every fifth town is a great one. */
const GREAT_TOWN = 5;

/** A town on the map of its chapter. A tap tells what can be built there. */
export class UIMiniMapPoint extends Component {
  m_button!: Button;
  /** The player has come here. */
  m_redPoint!: Node;
  /** The player has left this town behind. */
  m_flag!: Node;
  // The player hasn't reached this town yet
  m_smallBuilding!: Node;
  m_bigBuilding!: Node;
  m_numberLabel!: Label;

  private m_chapterID: string | number = '';
  private m_levelID = 0;

  override onLoad(): void {
    this.m_button.onClick(this.OnClickPoint, this);
  }

  Init({ ChapterID, LevelID }: { ChapterID: string | number; LevelID: number }): void {
    this.m_chapterID = ChapterID;
    this.m_levelID = LevelID;
    this.UpdateUI();
  }

  UpdateUI(): void {
    const standing = standingLevel(this.m_chapterID);
    const isReached = standing >= this.m_levelID;
    const isGreat = this.m_levelID % GREAT_TOWN === 0;
    this.m_redPoint.active = isReached;
    this.m_flag.active = standing > this.m_levelID;
    this.m_smallBuilding.active = !isReached && !isGreat;
    this.m_bigBuilding.active = !isReached && isGreat;
    this.m_numberLabel.text = String(LevelManager.Instance.LevelIDToIndex(this.m_levelID));
  }

  OnClickPoint(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    UIManager.Instance.ShowWindow(WindowID.UIMiniMapBuildInfo, { LevelID: this.m_levelID });
    DataStatisticsManager.Instance.ClickMapPoint(this.m_levelID);
  }
}
