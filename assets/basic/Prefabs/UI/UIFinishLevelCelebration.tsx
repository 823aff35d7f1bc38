import { Box, Figure, prefab } from '@engine';
import { UIFinishLevelCelebration } from '@game/ui/UIMain/UIFinishLevelCelebration';

export default prefab(UIFinishLevelCelebration, (ui) => (
  <Box name="UIFinishLevelCelebration" width={750} height={1334}>
    <Figure name="fireworks" y={160} figure="Effects/Level" bind={[ui, 'm_celebrateSp']} />
  </Box>
));
