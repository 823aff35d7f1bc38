/*
 * Lays out a medal with the fixed word VIP above a large number. The medal's picture, the number
 * and the red point are bound for the component to fill; the word isn't, so it stays as it is.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { UIVipTitleItem } from '@game/ui/UIVIP/UIVipTitleItem';
import { onPicture, RedPoint } from '../../kit';

export default prefab(UIVipTitleItem, (medal) => (
  <Box name="UIVipTitleItem" width={170} height={150}>
    <Picture width={170} height={150} bind={[medal, 'm_medal']} />
    <Text y={20} width={70} height={28} size={23} ink={tones.gold.hi} outline={onPicture.outline} text="VIP" />
    <Text
      y={-12}
      width={70}
      height={58}
      size={48}
      ink={SNOW}
      outline={onPicture.outline}
      bind={[medal, 'm_indexLabel']}
    />
    <RedPoint x={44} y={46} bind={[medal, 'm_redPoint']} />
  </Box>
));
