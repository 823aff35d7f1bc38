import { INK, SNOW } from '@art/palette';
import { Box, Plate, prefab, Use } from '@engine';
import { UIWaiting } from '@game/ui/common/UIWaiting';
import tips from './UITips';

/** Three drops of ink over the finger, and later a line in the middle of the screen. */
export default prefab(UIWaiting, (ui) => (
  <Box name="waiting">
    <Box bindNode={[ui, 'm_sign']}>
      <Plate width={140} height={68} radius={34} fill={INK} />
      <Plate width={130} height={58} radius={29} fill={SNOW} />
      <Box bindNode={[ui, 'm_drops']}>
        {[-32, 0, 32].map((x) => (
          <Plate x={x} width={18} height={18} radius={9} fill={INK} />
        ))}
      </Box>
    </Box>
    <Use prefab={tips} bind={[ui, 'm_note']} />
  </Box>
));
