/*
 * Lays out a line with a star, a description, a value and an added amount, over a stripe the
 * component can reach.
 */
import { Box, Picture, prefab, Text } from '@engine';
import { UIVIPDescItem } from '@game/ui/UIVIP/UIVIPDescItem';
import { GOOD, Part } from '../../kit';

/**
 * The columns don't follow this: the description runs from -258 to 122, the value from 124 to 212
 * and the addition from 218 to 296, just inside the edge at 307.
 */
const WIDTH = 614;
const HEIGHT = 50;

export default prefab(UIVIPDescItem, (line) => (
  <Box name="UIVIPDescItem" width={WIDTH} height={HEIGHT}>
    <Part of="white" width={WIDTH} height={HEIGHT - 4} color="#d9c6a2" opacity={120} bindNode={[line, 'm_bg']} />
    <Picture x={-282} width={26} height={26} frame="common:star_gold" />
    <Text anchor={[0, 0.5]} x={-258} width={380} height={44} size={24} align="left" bind={[line, 'm_descLabel']} />
    <Text anchor={[1, 0.5]} x={212} width={88} height={36} size={26} align="right" bind={[line, 'm_valueLabel']} />
    <Text
      anchor={[1, 0.5]}
      x={296}
      width={78}
      height={34}
      size={23}
      align="right"
      ink={GOOD}
      bind={[line, 'm_addLabel']}
    />
  </Box>
));
