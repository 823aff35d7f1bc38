import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Sprite } from '@engine';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { HeroUtils, JobType } from '../UIHero/HeroUtils';

/** A slip has the colour of the school that works best in its building. */
const SLIPS = {
  [JobType.Internal]: 'slip_indigo',
  [JobType.External]: 'slip_gold',
  [JobType.Posion]: 'slip_jade',
} as const;

/** A building in the list of a town. */
export class UIBuildingNameItem extends Component {
  m_slip!: PartPicture;
  m_picture!: Sprite;
  m_nameLabel!: Label;
  m_jobTypeIcon!: Sprite;

  Init({ lvBuildingID }: { lvBuildingID: string | number }): void {
    const config = ConfigManager.Instance;
    const place = config.GetConfigByType(ConfigType.LevelBuilding, lvBuildingID);
    const building = place && config.GetConfigByType(ConfigType.Building, place.BuildingID);
    if (!building) return;
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Building, place.BuildingID, 'Name');
    this.m_picture.picture = `smallBuildIcon:${building.SmallResPath}`;
    const job = building.JobType as keyof typeof SLIPS;
    if (SLIPS[job]) this.m_slip.setPart(SLIPS[job]);
    const sign = HeroUtils.GetHeroJobTypeSpriteNameByType(job);
    if (sign) this.m_jobTypeIcon.picture = `hero:${sign}`;
  }
}
