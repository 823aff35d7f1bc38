/*
 * Puts one figure low on the right of a shared place card, with a long rest between its tricks.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIWulin } from '@game/ui/UIJianghu/UIWulin';
import { Person, PlaceCard } from '../../kit';

export default prefab(UIWulin, (item) => (
  <PlaceCard item={item} picture="travel" title={t('Extra.youlijianghu')}>
    <Person who="umbra" x={74} y={-52} scale={0.56} trick="win" rest={9} />
  </PlaceCard>
));
