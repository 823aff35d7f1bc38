/*
 * Puts one still figure in the middle of a shared place card and gives it its picture and title.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIChallenge } from '@game/ui/UIJianghu/UIChallenge';
import { Person, PlaceCard } from '../../kit';

export default prefab(UIChallenge, (item) => (
  <PlaceCard item={item} picture="challenge" title={t('Extra.mijing')}>
    <Person who="abbot" x={0} y={52} scale={0.34} />
  </PlaceCard>
));
