/*
 * Lays out a chapter's map whose whole face is one tap target. The lock group veils the map and
 * comes before the name plate and the pin, so these two stay readable on a locked chapter. Neither
 * the lock nor the pin starts hidden here, so the item's code has to switch both.
 */
import { INK, SNOW } from '@art/palette';
import { Box, Picture, Plate, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIChapterWorldItem } from '@game/ui/UIMiniMap/UIChapterWorldItem';
import { onPicture, Part } from '../kit';

const WIDTH = 568;
/**
 * Half the width, here 284, so a new width keeps the map's proportions. The plate and the pin are
 * placed from the edges: the plate's centre lies at 142 - 34 = 108.
 */
const HEIGHT = WIDTH / 2;

export default prefab(UIChapterWorldItem, (item) => (
  <Box name="UIChapterWorldItem" width={WIDTH} height={HEIGHT}>
    <Tap name="map" width={WIDTH} height={HEIGHT} bind={[item, 'm_mapBtn']}>
      <Picture name="country" width={WIDTH} height={HEIGHT} bind={[item, 'm_mapSprite']} />
      <Box name="lock" bind={[item, 'm_lockGroup']}>
        <Plate width={WIDTH - 10} height={HEIGHT - 10} radius={20} fill={INK} opacity={110} />
        <Picture y={16} width={92} height={92} frame="main:lock" />
        <Text
          y={-66}
          width={WIDTH - 60}
          height={64}
          size={25}
          ink={SNOW}
          outline={onPicture.outline}
          text={t('Extra.chapterWorldUnlockTips')}
        />
      </Box>
      <Part of="plate" x={-WIDTH / 2 + 128} y={HEIGHT / 2 - 34} width={220} height={56}>
        <Text width={196} height={42} size={28} ink={SNOW} bind={[item, 'm_nameLabel']} />
      </Part>
      <Picture
        name="here"
        x={WIDTH / 2 - 50}
        y={HEIGHT / 2 - 40}
        width={84}
        height={84}
        frame="main:pin"
        bindNode={[item, 'm_cursorSprite']}
      />
    </Tap>
  </Box>
));
