import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIChallenge } from '@game/ui/UIJianghu/UIChallenge';
import { PlaceCard, Somebody } from '../../kit';

export default prefab(UIChallenge, (item) => (
  <PlaceCard item={item} picture="challenge" title={t('Extra.mijing')}>
    <Somebody who="abbot" x={0} y={52} scale={0.34} />
  </PlaceCard>
));
