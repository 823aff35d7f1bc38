/*
 * Wraps the kit's `ExchangeTarget` as the prefab of a `UIExchangeTargetItem`, handing it the card.
 */
import { prefab } from '@engine';
import { UIExchangeTargetItem } from '@game/ui/UIHero/ExchangeTarget';
import { ExchangeTarget } from '../kit';

export default prefab(UIExchangeTargetItem, (card) => <ExchangeTarget name="UIExchangeTargetItem" card={card} />);
