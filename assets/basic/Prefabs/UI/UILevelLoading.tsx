import { SNOW } from '@art/palette';
import { Box, Plate, prefab } from '@engine';
import { UILevelLoading } from '@game/ui/loading/UILevelLoading';
import { FootLine, Meter } from '../kit';

export default prefab(UILevelLoading, (ui) => (
  <Box name="UILevelLoading" width={750} height={1334} blocks>
    <Plate fill="#2b1613" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} />
    <Box y={60} name="walker" bindNode={[ui, 'm_animNode']} />
    <Meter y={0} width={560} bind={[ui, 'm_ProgressBar']} />
    <FootLine y={-60} size={30} ink={SNOW} bind={[ui, 'm_loadLabel']} />
  </Box>
));
