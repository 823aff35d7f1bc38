import { HeroSearchAttribute } from '@content/kinds/heroes';
import { Component, type Label, type Node } from '@engine';
import { talentOf } from '@game/deeds/exploring';
import { PopDialog } from '../common/PopDialog';

/** One thing for which a hero can be good on an expedition. */
export class UIHeroAttributeItem extends Component {
  m_valueLabel!: Label;
  /** Lights up the one thing that the hero is good for. */
  m_light!: Node;

  Init({ heroID, type }: { heroID: string | number; type: HeroSearchAttribute }): void {
    const { kind, percent } = talentOf(String(heroID));
    const isHis = kind === type;
    this.m_valueLabel.text = `${type === HeroSearchAttribute.Time ? '-' : '+'}${isHis ? percent : 0}%`;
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
