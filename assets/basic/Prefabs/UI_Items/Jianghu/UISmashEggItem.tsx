/*
 * Puts one figure on the left of a shared place card, turned to the right and striking again and
 * again.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UISmashEggItem } from '@game/ui/UIJianghu/UISmashEggItem';
import { Person, PlaceCard } from '../../kit';

export default prefab(UISmashEggItem, (item) => (
  <PlaceCard item={item} picture="egg" title={t('Extra.luckyEgg')}>
    <Person who="anvil" x={-62} y={-8} looks="right" trick="attack" rest={3} />
  </PlaceCard>
));
