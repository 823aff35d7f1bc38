import { Box, Picture, picturePrefab } from '@engine';

/** A hero on his way to the others. */
export default picturePrefab(() => (
  <Box name="UIDropHeroItem">
    <Picture name="icon" width={88} height={88} />
  </Box>
));
