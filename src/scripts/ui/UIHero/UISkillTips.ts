import { Component, director, type Label, type Layout, type Node, type RichText } from '@engine';
import { currentLanguage, t } from '@game/Common/i18n';
import type { SkillTips } from './skillTips';

/** To the edge of the screen. */
const MARGIN = 10;

/** One level of the skill. */
export interface SkillTipsRow {
  node: Node;
  level: Label;
  unlock: Label;
  text: RichText;
}

/** Says what a skill does now and at its next level; it stands above the icon under the player's finger. */
export class UISkillTips extends Component {
  m_nameLabel!: Label;
  m_bg!: Node;
  m_list!: Layout;
  readonly m_rows: SkillTipsRow[] = [];

  Init({ Name, skillDataList }: SkillTips): void {
    this.m_nameLabel.text = Name;
    this.m_rows.forEach((row, index) => {
      const level = skillDataList[index];
      row.node.active = level !== undefined;
      if (!level) return;
      row.level.text = `Lv.${level.SkillLevel}`;
      const unlockLevel = { jp: `Lv.${level.UnlockLevel}`, en: `Lv. ${level.UnlockLevel}` }[
        currentLanguage() as string
      ];
      row.unlock.text = `${unlockLevel ?? level.UnlockLevel}${t('Extra.unlockLabel')}`;
      row.text.text = level.Describle;
      row.node.setSize(row.node.width, row.text.node.height + 44);
    });
    this.m_list.layoutNow();
    this.m_bg.setSize(this.m_bg.width, this.m_list.node.height + 24);
    const farthest = (director.visibleWidth - this.m_bg.width) / 2 - MARGIN;
    this.node.x = Math.min(Math.max(this.node.x, -farthest), farthest);
    this.node.y = Math.min(this.node.y, director.visibleHeight / 2 - MARGIN - this.m_bg.height);
  }
}
