/*
 * Places a badge to the left of a name and a points meter, all bound to one ArenaStanding
 * component that the caller receives before they are built.
 */
import { type Bind, Box, fill, type Node, Picture, Text } from '@engine';
import { ArenaStanding } from '@game/ui/UIJianghu/ArenaStanding';
import { Meter } from './Amounts';

/** A rank of the arena: its sign, its name and the points inside it. */
export function Standing<Owner>({
  y,
  width,
  bind,
}: {
  y: number;
  width: number;
  bind: Bind<Owner, ArenaStanding>;
}): Node {
  const standing = new ArenaStanding();
  fill(bind, standing);
  // Leaves space for the badge. At a width of 600 the meter is 420 wide and runs from -128 to 292,
  // while the badge ends at -137.
  const room = width - 180;
  return (
    <Box name="standing" y={y} has={[standing]}>
      <Picture
        x={-width / 2 + 82}
        width={162}
        height={140}
        frame="arena:ico_badge_01"
        bind={[standing, 'm_rankIcon']}
      />
      <Text x={82} y={30} width={room} height={46} size={34} bind={[standing, 'm_rankLabel']} />
      <Meter
        x={82}
        y={-22}
        width={room}
        tone="gold"
        bind={[standing, 'm_pointsProgBar']}
        bindText={[standing, 'm_pointsLabel']}
      />
    </Box>
  );
}
