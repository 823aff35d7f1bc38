/*
 * Lays out a title: a broad ground, a large name and a line beneath it, raised 170 above the
 * middle. The tap area comes last and fills the root, so it lies over the rest and a touch
 * anywhere goes to `m_button`.
 */
import { SNOW, tones } from '@art/palette';
import { Box, type Edges, Picture, prefab, Tap, Text } from '@engine';
import { UITitle } from '@game/ui/common/UITitle';
import { onPicture, TITLE_FONT } from '../kit';

/**
 * No distance to any side stretches a node over its parent. The root needs this too, or the tap
 * area would stretch over too small a parent.
 */
const everywhere: Edges = { left: 0, right: 0, top: 0, bottom: 0 };

export default prefab(UITitle, (ui) => (
  <Box name="title" edges={everywhere}>
    <Box y={170}>
      <Picture width={750} height={420} frame="Textures/story/ground" bindNode={[ui, 'm_ground']} />
      <Box bind={[ui, 'm_words']}>
        <Text
          y={26}
          width={620}
          height={130}
          size={92}
          font={TITLE_FONT}
          ink={tones.gold.hi}
          outline={{ color: tones.lacquer.deep, width: 8 }}
          bind={[ui, 'm_nameLabel']}
        />
        <Text
          y={-58}
          width={690}
          height={44}
          size={30}
          ink={SNOW}
          outline={onPicture.outline}
          bind={[ui, 'm_lineLabel']}
        />
      </Box>
    </Box>
    <Tap name="goOn" edges={everywhere} bind={[ui, 'm_button']} />
  </Box>
));
