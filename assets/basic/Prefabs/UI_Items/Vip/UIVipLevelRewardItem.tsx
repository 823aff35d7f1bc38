/*
 * Lays out a reward slot: a hero's face, the level beneath it, a tilted pill across the face and a
 * red point at the upper right. The pill isn't hidden here, so the slot's code has to hide it
 * while the reward is not yet received.
 */
import { prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIVipLevelRewardItem } from '@game/ui/UIVIP/UIVipLevelRewardItem';
import { HeroFace, onPicture, Part, RedPoint } from '../../kit';

export default prefab(UIVipLevelRewardItem, (slot) => (
  <Tap name="UIVipLevelRewardItem" width={130} height={160}>
    <HeroFace y={20} bind={[slot, 'm_face']} />
    <Text y={-62} width={120} height={32} size={25} bind={[slot, 'm_levelLabel']} />
    <Part of="pill" y={16} width={112} height={40} angle={-8} bindNode={[slot, 'm_receivedTip']}>
      <Text
        width={100}
        height={34}
        size={23}
        ink="#fbf6ea"
        outline={onPicture.outline}
        text={t('limitGift.received')}
      />
    </Part>
    <RedPoint x={54} y={72} bind={[slot, 'm_redPoint']} />
  </Tap>
));
