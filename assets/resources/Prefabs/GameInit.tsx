import { Box, prefab, Use } from '@engine';
import { Init } from '@game/Start/Init';
import launchLoading from './UILaunchLoading';

const whole = { left: 0, right: 0, top: 0, bottom: 0 };

export default prefab(Init, (init) => (
  <Box name="GameInit" width={750} height={1334} edges={whole}>
    <Use prefab={launchLoading} edges={whole} bind={[init, 'm_launchLoading']} />
  </Box>
));
