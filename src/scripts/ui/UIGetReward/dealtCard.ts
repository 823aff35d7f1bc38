import type { UIHeroItem } from '../UIHero/UIHeroItem';

/** Shows a hero as he comes out of the chest. Everybody begins at the first level, so nothing is said of it. */
export function showDealtHero(card: UIHeroItem, ItemID: string | number): void {
  card.Init({ ItemID, IsNoGray: true, IsShowInitData: true, IsShowDescrible: false });
  card.m_levelLabel.node.parent!.active = false;
}
