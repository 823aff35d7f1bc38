/*
 * Puts two fighters on a shared place card, facing each other; their different rests keep the
 * attacks from staying in step.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIArenaItem } from '@game/ui/UIJianghu/UIArenaItem';
import { Person, PlaceCard } from '../../kit';

export default prefab(UIArenaItem, (item) => (
  <PlaceCard item={item} picture="arena" title={t('arena.title')}>
    <Person who="lin" x={-70} y={66} scale={0.4} looks="right" trick="attack" rest={3} />
    <Person who="queen" x={76} y={66} scale={0.4} trick="attack" rest={4} />
  </PlaceCard>
));
