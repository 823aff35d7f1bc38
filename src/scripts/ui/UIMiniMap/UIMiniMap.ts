import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { type Button, forever, type Label, moveBy, type Node, run, type Sprite, sineInOut } from '@engine';
import { ResUtils } from '@game/Common/ResUtils';
import { LevelManager } from '@game/Fight/LevelManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { UIType, WindowID } from '../common/UIEnums';
import { showPlayerFace } from '../UIPlayer/playerFace';
import { standingLevel } from './standingLevel';
import type { UIMiniMapLine } from './UIMiniMapLine';
import type { UIMiniMapPoint } from './UIMiniMapPoint';

/** The pin stands so far above its town. */
const PIN_HEIGHT = 30;

/** The map of a chapter: its towns along the road, and how far the player has come. */
export class UIMiniMap extends UIBase<{ ChapterID: string | number }> {
  override UIType = UIType.Dialog;

  /** One for each town, from the first. */
  m_points: UIMiniMapPoint[] = [];
  /** Each leads from its town to the next one. */
  m_lines: UIMiniMapLine[] = [];
  m_avatarPin!: Node;
  m_avatar!: Sprite;
  m_chapterLabel!: Label;
  m_mapPicture!: Sprite;
  m_chapterLevelBtn!: ActionButton;
  m_closeBtn!: Button;

  override onLoad(): void {
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_chapterLevelBtn.onClick(this.OnClickChapterLevel, this);
    this.OnClickMask(() => this.OnClickClose());
  }

  override Show(data?: { ChapterID: string | number }): void {
    super.Show(data);
    const ChapterID = String(data?.ChapterID ?? LevelManager.Instance.GetCurrentChapterID());
    const chapter = ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, ChapterID);
    if (!chapter) return;
    this.m_chapterLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Chapter, ChapterID, 'WorldLevel');
    this.m_mapPicture.picture = ResUtils.GetChapterWorldMapPath(`${chapter.ChapterWorldRes}_map`);
    const levels = chapter.EndID - chapter.StartID + 1;
    const show = (parts: readonly (UIMiniMapPoint | UIMiniMapLine)[], count: number) =>
      parts.forEach((part, index) => {
        part.node.active = index < count;
        if (index < count) part.Init({ ChapterID, LevelID: chapter.StartID + index });
      });
    show(this.m_points, levels);
    show(this.m_lines, levels - 1);
    this.placePin(standingLevel(ChapterID) - chapter.StartID);
  }

  private placePin(index: number): void {
    const point = this.m_points[index];
    this.m_avatarPin.active = point !== undefined;
    if (!point) return;
    const { x, y } = point.node;
    this.m_avatarPin.setPosition(x, y + PIN_HEIGHT);
    this.m_avatarPin.stopActions();
    run(this.m_avatarPin, forever(moveBy(0.7, 0, 10, sineInOut), moveBy(0.7, 0, -10, sineInOut)));
    showPlayerFace(this.m_avatar);
  }

  OnClickChapterLevel(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIChapterWorld);
  }
}
