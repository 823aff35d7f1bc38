import { backOut, Component, moveTo, type Node, type Prefab, run, scaleTo } from '@engine';
import type { UIHeroItem } from '../UIHero/UIHeroItem';
import { showDealtHero } from './dealtCard';

/** The number of places in view, the last of them for the card that is in the air. */
const PLACES = 5;

/** The row of cards that have come out of a chest before the one in the air, which has its place there already. */
export class DrawnHeroes extends Component {
  m_row!: Node;
  m_nextPlace!: Node;
  m_itemPrefab!: Prefab<UIHeroItem>;
  /** From one card to the next. */
  step = 0;
  cardScale = 1;

  private count = 0;

  /** Empties the row. */
  Init(isShown: boolean): void {
    this.count = 0;
    this.node.active = isShown;
    for (const child of this.m_row.children) if (child !== this.m_nextPlace) child.destroy();
    this.m_row.stopActions();
    this.m_row.x = 0;
    this.m_nextPlace.x = this.placeOf(0);
  }

  Add(ItemID: string | number): void {
    if (!this.node.active) return;
    const card = this.m_itemPrefab.make();
    this.m_row.addChild(card.node);
    showDealtHero(card, ItemID);
    card.node.x = this.placeOf(this.count);
    card.node.scale = 0;
    run(card.node, scaleTo(0.25, this.cardScale, backOut));
    this.count += 1;
    this.m_nextPlace.x = this.placeOf(this.count);
    const hidden = this.count + 1 - PLACES;
    if (hidden > 0) run(this.m_row, moveTo(0.25, -hidden * this.step, this.m_row.y));
  }

  private placeOf(index: number): number {
    return (index - (PLACES - 1) / 2) * this.step;
  }
}
