import { Box, type Edges, Figure, Plate, prefab } from '@engine';
import { UIFinishLevelCelebration } from '@game/ui/UIMain/UIFinishLevelCelebration';

const everywhere: Edges = { left: 0, right: 0, top: 0, bottom: 0 };

export default prefab(UIFinishLevelCelebration, (ui) => (
  <Box name="UIFinishLevelCelebration" width={750} height={1334}>
    <Box name="night" edges={everywhere} bind={[ui, 'm_night']}>
      <Plate fill="#1d1420" opacity={170} edges={everywhere} />
    </Box>
    <Figure name="fireworks" y={160} figure="Effects/Level" bind={[ui, 'm_celebrateSp']} />
  </Box>
));
