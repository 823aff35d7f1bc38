/*
 * Draws the map of one chapter from the first and last town ID in its config row. Show settles the
 * chapter first, because the drawing steps read it from the shared field; towns and pin come next,
 * then the lines. Towns and lines go through the same routine, which shows as many parts as the
 * chapter needs and hides the rest.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { ChapterRow } from '@content/rows';
import { type Button, forever, type Label, moveBy, type Node, run, type Sprite, sineInOut } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import { showPlayerFace } from '../UIPlayer/playerFace';
import { standingLevel } from './standingLevel';
import type { UIMiniMapLine } from './UIMiniMapLine';
import type { UIMiniMapPoint } from './UIMiniMapPoint';

/** How far the pin stands above its town. */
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

  private m_chapterID = '';

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_chapterLevelBtn.onClick(this.OnClickChapterLevel, this);
    this.OnClickMask(() => this.OnClickClose());
  }

  override Show(data?: { ChapterID: string | number }): void {
    super.Show(data);
    // Opened without data, the map shows the chapter the player is in.
    this.m_chapterID = String(data?.ChapterID ?? LevelManager.Instance.GetCurrentChapterID());
    this.InitMapPoints();
    this.InitMapLines();
  }

  /**
   * Null for a chapter that the config doesn't know; both drawing steps then leave the map as it
   * is.
   */
  private get chapter(): ChapterRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, this.m_chapterID);
  }

  /** The country with its towns, and the pin over the player's. */
  InitMapPoints(): void {
    const { chapter, m_chapterID: id } = this;
    if (!chapter) return;
    this.m_chapterLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Chapter, id, 'WorldLevel');
    this.m_mapPicture.picture = ResUtils.GetChapterWorldMapPath(`${chapter.ChapterWorldRes}_map`);
    this.showParts(this.m_points, chapter.StartID, chapter.EndID);
    // Turns a town ID into a place in m_points: 32013 in a chapter that starts at 32011 gives 2,
    // the third town. A chapter without a record stands at 0, which gives a negative index and so
    // no pin.
    this.placePin(standingLevel(id) - chapter.StartID);
  }

  InitMapLines(): void {
    const { chapter } = this;
    // Nothing leads on from the last town, so the lines stop one earlier: ten towns have nine
    // lines.
    if (chapter) this.showParts(this.m_lines, chapter.StartID, chapter.EndID - 1);
  }

  /** One part for each town from the first to the last. */
  private showParts(parts: readonly (UIMiniMapPoint | UIMiniMapLine)[], first: number, last: number): void {
    for (const [index, part] of parts.entries()) {
      const LevelID = first + index;
      // Parts beyond the last town are hidden and not initialised, as there is no town for them.
      part.node.active = LevelID <= last;
      if (part.node.active) part.Init({ ChapterID: this.m_chapterID, LevelID });
    }
  }

  private placePin(index: number): void {
    const point = this.m_points[index];
    this.m_avatarPin.active = point !== undefined;
    if (!point) return;
    const { x, y } = point.node;
    this.m_avatarPin.setPosition(x, y + PIN_HEIGHT);
    // The bobbing never ends by itself; without this stop, another Show would put a second one on
    // top of it.
    this.m_avatarPin.stopActions();
    // Up by 10 and down by 10 cancel out, so the pin keeps returning to its height above the town.
    run(this.m_avatarPin, forever(moveBy(0.7, 0, 10, sineInOut), moveBy(0.7, 0, -10, sineInOut)));
    showPlayerFace(this.m_avatar);
  }

  OnClickChapterLevel(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIChapterWorld);
  }
}
