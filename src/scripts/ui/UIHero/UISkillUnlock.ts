import { type SkillLevelCard, SkillNews } from './SkillNews';

export interface SkillUnlockData {
  SkillID: string | number;
  SkillLevel: number;
  HeroID: string | number;
}

/** A hero's level has opened a skill. */
export class UISkillUnlock extends SkillNews<SkillUnlockData> {
  m_skill!: SkillLevelCard;

  override Show(data?: SkillUnlockData): void {
    if (data) {
      this.showHero(data.HeroID, data.SkillID);
      this.m_skill.Init(Number(data.SkillID), data.SkillLevel, data.HeroID);
    }
    super.Show(data);
  }
}
