import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { type HeroQuality, JobType, UICamp } from '@content/kinds/heroes';
import { type Button, Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { HeroUtils } from './HeroUtils';

/** A hero's face with a count of his copies: how many are given, of how many. */
export class CopyTile extends Component {
  m_button!: Button;
  m_frame!: Sprite;
  m_face!: Sprite;
  m_sign!: Sprite;
  /** Light round a tile that is chosen. */
  m_halo!: Node;
  m_count!: PartPicture;
  m_countLabel!: Label;
  /** Takes one copy back. */
  m_reduceBtn!: Button;

  ItemID = '';

  showHero(heroID: string | number): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID);
    this.ItemID = String(heroID);
    if (!row) return;
    this.showFrame(row.Quality);
    this.m_face.picture = `heroIcon:${row.mapIcon}`;
    this.m_face.grey = false;
  }

  showFrame(quality: HeroQuality): void {
    const frame = HeroUtils.GetHeroIconBgNameByQuality(quality);
    if (frame) this.m_frame.picture = `hero:${frame}`;
  }

  /** Shows the school or the camp from which the hero has to be. */
  showSign({ job = JobType.None, camp = UICamp.None }: { job?: JobType; camp?: UICamp }): void {
    const sign = HeroUtils.GetHeroJobTypeSpriteNameByType(job) ?? HeroUtils.GetHeroCampSpriteNameByType(camp);
    this.m_sign.node.active = sign !== null;
    if (sign) this.m_sign.picture = `hero:${sign}`;
  }

  showCount(count: number, of: number, isEnough = count >= of): void {
    this.m_count.setPart(isEnough ? 'take' : 'pill');
    this.m_countLabel.text = `${count}/${of}`;
  }
}
