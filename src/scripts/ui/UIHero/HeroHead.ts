import { ConfigType } from '@content/ConfigType';
import { Component, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { HeroUtils } from './HeroUtils';

/** Where a hero's moving figure lies. */
export const figureOf = (heroID: string): string =>
  `Actors/${ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID)?.Model}`;

/** Only a hero's face, in the frame of his quality. */
export class HeroHead extends Component {
  m_frame!: Sprite;
  m_face!: Sprite;

  /** @param heroID Undefined leaves the place empty. */
  Show(heroID: string | undefined): void {
    const row = heroID && ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID);
    this.node.active = Boolean(row);
    if (!row) return;
    this.m_frame.picture = `hero:${HeroUtils.GetHeroIconBgNameByQuality(row.Quality) ?? 'head_hero_blue_01'}`;
    this.m_face.picture = `heroIcon:${row.mapIcon}`;
  }
}
