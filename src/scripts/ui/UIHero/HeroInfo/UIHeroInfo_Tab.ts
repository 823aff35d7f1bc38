import type { TabBar } from '@assets/basic/Prefabs/kit';
import { Component } from '@engine';
import { t } from '@game/Common/i18n';
import { UIManager } from '@game/Managers/UIManager';
import { HeroInfoTabType } from '../HeroUtils';

/** The tabs in their order, and whether the game has what is behind them. */
const TABS = [
  { type: HeroInfoTabType.Hero, isLocked: false },
  { type: HeroInfoTabType.Equip, isLocked: true },
  { type: HeroInfoTabType.Skin, isLocked: true },
];

/** What there is to see of a hero. His equipment and clothes are still to come. */
export class UIHeroInfo_Tab extends Component {
  m_Tabs!: TabBar;

  private m_curSelectedType = HeroInfoTabType.Hero;

  override onLoad(): void {
    this.m_Tabs.onChoose = (index) => this.OnClickTab(index);
  }

  OnClickTab(index: number): void {
    const { type, isLocked } = TABS[index];
    if (isLocked) UIManager.Instance.ShowTips(t('common.functionIsNotUnlocked'));
    else this.m_curSelectedType = type;
    this.m_Tabs.index = TABS.findIndex((tab) => tab.type === this.m_curSelectedType);
  }
}
