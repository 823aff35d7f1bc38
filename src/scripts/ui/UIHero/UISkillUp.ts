import { GameDataManager } from '@game/GameData/GameDataManager';
import { type SkillLevelCard, SkillNews } from './SkillNews';

/** A skill has risen: what it did before, and what it does now. */
export class UISkillUp extends SkillNews {
  m_before!: SkillLevelCard;
  m_now!: SkillLevelCard;

  override Show(): void {
    const rise = GameDataManager.Instance.HeroData.SkillUpList.shift();
    if (rise) {
      const skillID = Number(rise.SkillID);
      this.showHero(rise.HeroID, skillID);
      this.m_before.Init(skillID, rise.SkillLevel, rise.HeroID);
      this.m_now.Init(skillID + 1, rise.SkillLevel + 1, rise.HeroID);
    }
    super.Show();
  }
}
