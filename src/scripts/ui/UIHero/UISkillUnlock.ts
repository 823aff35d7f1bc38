/*
 * Tells of opened skills one at a time in a single window. Show tells the first and keeps the
 * others, and closing works through them before the window really goes.
 */
import { type SkillLevelCard, SkillNews } from './SkillNews';

export interface SkillUnlockData {
  HeroID: string | number;
  /** At least one. */
  skills: readonly { SkillID: string | number; SkillLevel: number }[];
}

/** A hero's levels have opened skills, which are told one after the other. */
export class UISkillUnlock extends SkillNews<SkillUnlockData> {
  m_skill!: SkillLevelCard;

  private rest: SkillUnlockData | null = null;

  override Show(data?: SkillUnlockData): void {
    if (data) this.tell(data);
    super.Show(data);
  }

  private tell({ HeroID, skills: [{ SkillID, SkillLevel }, ...skills] }: SkillUnlockData): void {
    this.showHero(HeroID, SkillID);
    this.m_skill.Init(Number(SkillID), SkillLevel, HeroID);
    // Three skills leave two here, then one, then null, so the third close ends it.
    this.rest = skills.length > 0 ? { HeroID, skills } : null;
  }

  override OnClickClose(): void {
    if (!this.rest) {
      super.OnClickClose();
      return;
    }
    this.PlayClickAudio();
    this.tell(this.rest);
  }
}
