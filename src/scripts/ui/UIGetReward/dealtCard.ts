import type { UIHeroItem } from '../UIHero/UIHeroItem';

/** Shows a hero as he comes out of the chest: without his level, since all heroes begin at the first. */
export function showDealtHero(card: UIHeroItem, ItemID: string | number): void {
  card.Init({ ItemID, IsNoGray: true, IsShowInitData: true, IsShowDescrible: false });
  card.m_levelLabel.node.parent!.active = false;
}
