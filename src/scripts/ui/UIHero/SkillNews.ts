/*
 * Holds what windows about improved skills share: looking up a skill's name, a card for one level
 * of a skill, and a dialog base that shows the hero and leads on to the next news. Subclasses call
 * showHero to fill in the hero and the skill's name. Closing the dialog checks SkillUpList and
 * opens the skill window again while entries are left.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Puppet, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import { describePlainly } from './skillTips';

export function nameOfSkill(skillID: string | number): string {
  const config = ConfigManager.Instance;
  // Names belong to the base skill, so the ID of a single level is first traced to its BaseID. An
  // unknown skill gives an empty name.
  const baseID = config.GetConfigByType(ConfigType.Skill, skillID)?.BaseID;
  return baseID ? config.GetConfigNameByType(ConfigType.SkillDescrib, baseID, 'Name') : '';
}

/** One level of a skill: its sign and what it does. */
export class SkillLevelCard extends Component {
  m_icon!: Sprite;
  m_levelLabel!: Label;
  m_textLabel!: Label;

  Init(skillID: number, level: number, heroID: string | number): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Skill, skillID);
    // For an unknown skill the icon keeps its earlier picture, while the text below is emptied.
    if (row) this.m_icon.picture = `skill:${row.Icon}`;
    this.m_levelLabel.text = `Lv.${level}`;
    this.m_textLabel.text = row ? describePlainly(skillID, heroID) : '';
  }
}

/** Tells what training has done for a hero's skills; he shows it himself. News that wait are told one after another. */
export abstract class SkillNews<Data = unknown> extends PopDialog<Data> {
  m_nameLabel!: Label;
  m_hero!: Puppet;
  m_confirmBtn!: ActionButton;

  /**
   * A subclass with its own onLoad has to call this one, or the confirm button does nothing.
   */
  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_confirmBtn.onClick(this.OnClickClose, this);
  }

  protected showHero(heroID: string | number, skillID: string | number): void {
    this.m_nameLabel.text = nameOfSkill(skillID);
    const hero = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID);
    if (hero) this.m_hero.path = `Actors/${hero.Model}`;
  }

  override OnClickClose(): void {
    super.OnClickClose();
    // The list is only read here, not shortened; as long as it holds an entry, each closing opens
    // the window again.
    if (GameDataManager.Instance.HeroData.SkillUpList.length > 0) UIManager.Instance.ShowWindow(WindowID.UISkillUp);
  }
}
