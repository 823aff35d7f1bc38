import { Box, Picture, picturePrefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { onPicture, Part, PlaceName } from '../../kit';

/** The card of a place that isn't open to players yet. */
export default picturePrefab(() => (
  <Box name="UITower" width={348} height={246}>
    <Picture x={2} y={-5} frame="Textures/jianghu/challenge" grey />
    <Part of="plate" y={18} width={240}>
      <Text width={210} height={44} size={25} ink={onPicture.ink} text={t('caption.notOpenYet')} />
    </Part>
    <PlaceName width={300} x={-152} y={-76} text={t('caption.trialTower')} />
  </Box>
));
