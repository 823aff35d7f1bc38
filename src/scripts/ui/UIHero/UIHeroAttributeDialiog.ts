import { ConfigType } from '@content/ConfigType';
import type { SearchBonus } from '@content/rows';
import { Component, type Label, type Node } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { PopDialog } from '../common/PopDialog';
import { HeroSearchAttribute } from './HeroUtils';

const COLUMNS: Record<number, keyof SearchBonus> = {
  [HeroSearchAttribute.Time]: 'SearchTime',
  [HeroSearchAttribute.SilverCoin]: 'SearchMoney',
  [HeroSearchAttribute.Token]: 'SearchToken',
  [HeroSearchAttribute.Yuanbao]: 'SearchGold',
  [HeroSearchAttribute.HeroFragmentObb]: 'SearchHeroObb',
};

/** One thing for which a hero can be good on an expedition. */
export class UIHeroAttributeItem extends Component {
  m_valueLabel!: Label;
  /** Lights up the one thing that he is good for. */
  m_light!: Node;

  Init({ heroID, type }: { heroID: string | number; type: HeroSearchAttribute }): void {
    const config = ConfigManager.Instance;
    const isHis = config.GetConfigByType(ConfigType.Hero, heroID)?.SearchAttribute === type;
    const { HeroData } = GameDataManager.Instance;
    const level = config.GetConfigByType(ConfigType.HeroLevelUp, HeroData.GetHeroLevelByID(heroID));
    const star = config.GetConfigByType(ConfigType.HeroStar, HeroData.GetHeroStarByID(heroID));
    const column = COLUMNS[type];
    const share = isHis && level && star ? level[column] * star[column] : 0;
    this.m_valueLabel.text = `${type === HeroSearchAttribute.Time ? '-' : '+'}${Math.floor(100 * share)}%`;
    this.m_light.active = isHis;
  }
}

/** What a hero brings to an expedition. */
export class UIHeroAttributeDialiog extends PopDialog<{ heroID: string | number }> {
  /** In the order of `HeroSearchAttribute`. */
  readonly m_items: UIHeroAttributeItem[] = [];

  override Show(data?: { heroID: string | number }): void {
    if (data) for (const [index, item] of this.m_items.entries()) item.Init({ heroID: data.heroID, type: index + 1 });
    super.Show(data);
  }
}
