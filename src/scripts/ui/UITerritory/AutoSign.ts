import { ConfigType } from '@content/ConfigType';
import { type Button, Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';

const GREEN = '#4BFC81';
const RED = '#FC5F5F';

/** Tells whether a building begins its next load by itself. A tap tells which level its hero needs for that. */
export class AutoSign extends Component {
  m_button!: Button;
  m_icon!: Sprite;
  m_label!: Label;
  m_tips!: Label;

  get Tips(): Node {
    return this.m_tips.node;
  }

  set isAuto(value: boolean) {
    this.m_icon.picture = value ? 'building:ico_auto_02' : 'building:ico_auto_01';
    this.m_label.text = t(value ? 'building.auto_open' : 'building.auto_close');
    this.m_label.color = value ? GREEN : RED;
  }

  /** Writes down what the building asks of its hero: in red as long as the one at work can't do it. */
  explain(levelBuildingID: string, isAuto: boolean): void {
    const autoLevel = ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID)?.AutoLevel;
    if (autoLevel === undefined) return;
    this.m_tips.text = t('building.heroAutoLevel', { autoLevel });
    this.m_tips.color = isAuto ? '#000000' : '#C12323';
  }

  toggleTips(): void {
    this.Tips.active = !this.Tips.active;
  }
}
