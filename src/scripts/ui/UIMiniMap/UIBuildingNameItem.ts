import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { JobType } from '@content/kinds/heroes';
import { Component, type Label, type Sprite } from '@engine';
import { houseOn, houseText } from '@game/rules/houses';
import { HeroUtils } from '../UIHero/HeroUtils';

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
    const house = houseOn(lvBuildingID);
    if (!house) return;
    this.m_nameLabel.text = houseText(lvBuildingID, 'Name');
    this.m_picture.picture = `smallBuildIcon:${house.SmallResPath}`;
    const job = house.JobType as keyof typeof SLIPS;
    if (SLIPS[job]) this.m_slip.setPart(SLIPS[job]);
    const sign = HeroUtils.GetHeroJobTypeSpriteNameByType(job);
    if (sign) this.m_jobTypeIcon.picture = `hero:${sign}`;
  }
}
