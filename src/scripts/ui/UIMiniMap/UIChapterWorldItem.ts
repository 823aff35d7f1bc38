/*
 * Draws one chapter of the list by comparing its ID with that of the chapter the player is in, and
 * remembers the ID for the tap. The tap closes both the list and the map beneath it, then opens a
 * map of the remembered chapter.
 */
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { type Button, Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';

/** A chapter in the list. A tap opens its map, also that of one that lies ahead. */
export class UIChapterWorldItem extends Component {
  m_nameLabel!: Label;
  m_mapSprite!: Sprite;
  m_mapBtn!: Button;
  m_lockGroup!: Node;
  /** The player is here. */
  m_cursorSprite!: Node;

  private m_chapterID = 0;

  override onLoad(): void {
    this.m_mapBtn.onClick(this.OnClickMap, this);
  }

  Init({ ChapterID }: { ChapterID: number }): void {
    this.m_chapterID = ChapterID;
    const config = ConfigManager.Instance;
    const current = LevelManager.Instance.ChapterID;
    // With the player in 3101, chapter 3102 gets the lock and a grey picture, and 3101 the cursor;
    // a chapter behind him gets neither.
    this.m_lockGroup.active = current < ChapterID;
    this.m_cursorSprite.active = current === ChapterID;
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Chapter, ChapterID, 'WorldLevel');
    this.m_mapSprite.grey = current < ChapterID;
    const { ChapterWorldRes } = config.GetConfigByType(ConfigType.Chapter, ChapterID) ?? {};
    // Without a picture in the config the sprite keeps the one it has.
    if (ChapterWorldRes) this.m_mapSprite.picture = ResUtils.GetChapterWorldMapPath(ChapterWorldRes);
  }

  OnClickMap(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const windows = UIManager.Instance;
    // The old map goes first, so that the tap ends in a new window for the chosen chapter.
    windows.DestroyWindow(WindowID.UIMiniMap);
    windows.DestroyWindow(WindowID.UIChapterWorld);
    windows.ShowWindow(WindowID.UIMiniMap, { ChapterID: this.m_chapterID });
  }
}
