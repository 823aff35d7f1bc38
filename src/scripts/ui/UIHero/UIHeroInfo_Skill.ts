import { Component } from '@engine';
import type { UISkillIcon } from './UISkillIcon';

const SLOTS = [1, 2, 3] as const;

interface SkillPanelData {
  ItemID: string | number;
  /** Greys the skills that do nothing for this building. */
  LvBuildID?: string;
  /** Another hero than before: nothing that differs has risen. */
  isSwitch?: boolean;
}

/** A hero's skills side by side. */
export class UIHeroInfo_Skill extends Component {
  readonly m_icons: UISkillIcon[] = [];

  private data: SkillPanelData | undefined;

  Init(data: SkillPanelData): void {
    this.data = data;
    this.UpdateUI(false, data.isSwitch);
  }

  /** @param levelup The hero has just learned a level. */
  UpdateUI(levelup = false, isSwitch = false): void {
    const { data } = this;
    if (!data) return;
    const { ItemID: HeroID, LvBuildID } = data;
    for (const Index of SLOTS) this.m_icons[Index - 1].Init({ HeroID, Index, LvBuildID, isSwitch, levelup });
  }
}
