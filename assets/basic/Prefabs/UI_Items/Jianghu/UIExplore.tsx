/*
 * Puts one figure on a shared place card, to the right of the middle, with a long rest between its
 * tricks.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIExplore } from '@game/ui/UIJianghu/UIExplore';
import { Person, PlaceCard } from '../../kit';

export default prefab(UIExplore, (item) => (
  <PlaceCard item={item} picture="explore" title={t('Extra.exploreTomb')}>
    <Person who="moth" x={66} y={-22} scale={0.56} trick="win" rest={8} />
  </PlaceCard>
));
