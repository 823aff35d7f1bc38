import { type Bind, Box, FrameAnimation, fill, type Node, Picture } from '@engine';

/** Figures are drawn for the screen; the map is seen at half its size. */
const SCALE = 1.5;
/** Where the feet are in the picture of a figure, from below. */
const FEET = 8 / 150;

/** A small figure on the town's map. Its place is where its feet are. */
export function Townsman<Owner>({ bind }: { bind: Bind<Owner, FrameAnimation> }): Node {
  const animation = new FrameAnimation();
  fill(bind, animation);
  return (
    <Box name="townsman">
      <Picture name="sprite" anchor={[0.5, FEET]} scale={SCALE} has={[animation]} />
    </Box>
  );
}
