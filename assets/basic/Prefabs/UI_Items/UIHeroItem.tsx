/*
 * Wraps the kit's `HeroCard` as the prefab of a `UIHeroItem`.
 */
import { prefab } from '@engine';
import { UIHeroItem } from '@game/ui/UIHero/UIHeroItem';
import { HeroCard } from '../kit';

export default prefab(UIHeroItem, (card) => <HeroCard name="UIHeroItem" card={card} />);
