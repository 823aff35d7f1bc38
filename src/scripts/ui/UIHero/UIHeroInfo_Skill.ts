import { Component } from '@engine';
import type { UISkillIcon } from './UISkillIcon';

const SLOTS = [1, 2, 3] as const;

/** A hero's skills side by side. */
export class UIHeroInfo_Skill extends Component {
  readonly m_icons: UISkillIcon[] = [];

  Init({ ItemID, LvBuildID }: { ItemID: string | number; LvBuildID?: string }): void {
    for (const Index of SLOTS) this.m_icons[Index - 1].Init({ HeroID: ItemID, Index, LvBuildID });
  }
}
