/*
 * Builds a square tile in which a tap area holds frame, face, count and a small button to take one
 * away. All of them are bound to one `CopyTile`, which decides later what they show. Halo, sign
 * and the small button start hidden.
 */
import { SNOW } from '@art/palette';
import { type Bind, Box, type BoxProps, fill, type Node, Picture, Tap, Text } from '@engine';
import { CopyTile } from '@game/ui/UIHero/CopyTile';
import { Disc } from './Dialog';
import { Part } from './Part';

/**
 * The square itself. The tap area is 20 higher and the square is raised by 8, so that the count
 * fits below: its middle is at 8 - 56 + 2 = -46 and its lower edge at -63, within the area's -66.
 */
const SIZE = 112;

/** A tile with a hero's face and the count of his copies. A prefab that is a tile hands over its own component. */
export function Copies<Owner, Other>({
  tile: own,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  tile?: CopyTile;
  bind?: Bind<Owner, CopyTile>;
  bindNode?: Bind<Other, Node>;
}): Node {
  // Either way the same fields are filled, so a component handed over must not be bound to another
  // tile's parts as well: the later ones would replace them.
  const tile = own ?? new CopyTile();
  const node = (
    <Tap {...props} name={props.name ?? 'copies'} width={SIZE} height={SIZE + 20} bind={[tile, 'm_button']}>
      <Box name="tile" y={8}>
        <Part of="halo" width={SIZE} height={SIZE} active={false} bindNode={[tile, 'm_halo']} />
        <Picture width={SIZE} height={SIZE} frame="hero:head_hero_blue_01" bind={[tile, 'm_frame']} />
        <Picture width={SIZE * 0.8} height={SIZE * 0.8} bind={[tile, 'm_face']} />
        <Picture
          name="sign"
          x={-SIZE * 0.4}
          y={SIZE * 0.4}
          width={44}
          height={44}
          active={false}
          bind={[tile, 'm_sign']}
        />
        <Part of="pill" name="count" y={-SIZE / 2 + 2} width={76} height={34} bind={[tile, 'm_count']}>
          <Text width={68} height={32} size={24} ink={SNOW} bind={[tile, 'm_countLabel']} />
        </Part>
        <Disc
          of="disc_minus"
          name="reduce"
          x={SIZE * 0.42}
          y={SIZE * 0.42}
          scale={0.55}
          active={false}
          bind={[tile, 'm_reduceBtn']}
        />
      </Box>
    </Tap>
  );
  node.addComponent(tile);
  fill(bind, tile);
  return node;
}
