import { Box, Picture, picturePrefab } from '@engine';

/** The picture of a new hero that flies to the button of the hero page. */
export default picturePrefab(() => (
  <Box name="UIDropHeroItem">
    <Picture name="icon" width={88} height={88} />
  </Box>
));
