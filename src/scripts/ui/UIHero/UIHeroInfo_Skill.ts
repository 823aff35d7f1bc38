import { Component } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import type { UISkillIcon } from './UISkillIcon';

const SLOTS = [1, 2, 3] as const;

interface SkillPanelData {
  ItemID: string | number;
  /** Greys the skills that do nothing for this building. */
  LvBuildID?: string;
}

/** A hero's skills side by side. */
export class UIHeroInfo_Skill extends Component {
  readonly m_icons: UISkillIcon[] = [];

  private data: SkillPanelData | undefined;

  /** Shows a hero from the beginning. The panel may have shown another one, so nothing that differs has risen. */
  Init(data: SkillPanelData): void {
    this.data = data;
    this.UpdateUI(false, true);
  }

  /** @param levelup The hero has just learned some levels. */
  UpdateUI(levelup = false, isSwitch = false): void {
    const { data } = this;
    if (!data) return;
    const { ItemID: HeroID, LvBuildID } = data;
    for (const Index of SLOTS) this.m_icons[Index - 1].Init({ HeroID, Index, LvBuildID, isSwitch, levelup });
    const opened = SLOTS.filter((slot) => this.m_icons[slot - 1].hasJustOpened);
    const skills = opened.flatMap((slot) => GameDataManager.Instance.HeroData.GetHeroSkillData(HeroID, slot) ?? []);
    if (skills.length > 0) UIManager.Instance.ShowWindow(WindowID.UISkillUnlock, { HeroID, skills });
  }
}
