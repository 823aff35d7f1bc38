/*
 * Puts one figure high on a shared place card, where it plays its trick with short rests between.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIJumpingChess } from '@game/ui/UIJianghu/UIJumpingChess';
import { Person, PlaceCard } from '../../kit';

export default prefab(UIJumpingChess, (item) => (
  <PlaceCard item={item} picture="chess" title={t('Extra.jumpChess')}>
    <Person who="cracker" x={48} y={140} scale={0.4} trick="win" rest={3} />
  </PlaceCard>
));
