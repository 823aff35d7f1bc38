import { Component, type Sprite } from '@engine';
import { standingLevel } from './standingLevel';

/** The way from one town to the next on the map of a chapter. */
export class UIMiniMapLine extends Component {
  readonly m_dashes: Sprite[] = [];

  /** @param LevelID The town where the way begins. */
  Init({ ChapterID, LevelID }: { ChapterID: string | number; LevelID: number }): void {
    const colour = standingLevel(ChapterID) > LevelID ? 'red' : 'gary';
    for (const dash of this.m_dashes) dash.picture = `building:chapter-line_map_${colour}_01`;
  }
}
