/*
 * Lays out a line with a level, a description and a value, over a stripe and a halo. Neither of
 * these two starts hidden, so the component decides for its line whether they show.
 */
import { Box, prefab, Text } from '@engine';
import { UIVIPInfoItem } from '@game/ui/UIVIP/UIVIPInfoItem';
import { GOOD, Part, QUIET } from '../../kit';

/**
 * The columns don't follow this: the level runs from -262 to -172, the description from -160 to
 * 160 and the value from 166 to 262.
 */
const WIDTH = 560;
const HEIGHT = 62;

export default prefab(UIVIPInfoItem, (line) => (
  <Box name="UIVIPInfoItem" width={WIDTH} height={HEIGHT}>
    <Part of="white" width={WIDTH} height={HEIGHT - 4} color="#d9c6a2" opacity={120} bindNode={[line, 'm_stripe']} />
    <Part of="halo" width={WIDTH - 10} height={HEIGHT - 14} opacity={150} bindNode={[line, 'm_ownSign']} />
    <Text anchor={[0, 0.5]} x={-262} width={90} height={40} size={27} align="left" bind={[line, 'm_levelLabel']} />
    <Text
      anchor={[0, 0.5]}
      x={-160}
      width={320}
      height={54}
      size={23}
      align="left"
      ink={QUIET}
      bind={[line, 'm_descLabel']}
    />
    <Text
      anchor={[1, 0.5]}
      x={262}
      width={96}
      height={40}
      size={28}
      align="right"
      ink={GOOD}
      bind={[line, 'm_valueLabel']}
    />
  </Box>
));
