import { INK, SNOW, tones } from '@art/palette';
import {
  type Bind,
  Box,
  type BoxProps,
  type Children,
  Clip,
  Figure,
  type Node,
  Picture,
  type Puppet,
  Tap,
  Text,
} from '@engine';
import { Inhabitant, type Trick } from '@game/ui/UIJianghu/Inhabitant';
import type { UIJianghuItem } from '@game/ui/UIJianghu/UIJianghuItem';
import type { UIPlaceItem } from '@game/ui/UIJianghu/UIPlaceItem';
import { onPicture, TITLE_FONT } from './looks';
import { Part } from './Part';
import { RedPoint } from './RedPoint';

/** A figure that stands in a picture, its feet at (x, y). A scale of 1 is as large as on a hero's own page. */
export function Person<Owner>({
  who,
  looks = 'left',
  scale = 0.5,
  trick,
  rest,
  ...props
}: Omit<BoxProps, 'scale' | 'children'> & {
  /** The name of the figure's pictures. */
  who: string;
  looks?: 'left' | 'right';
  scale?: number;
  trick?: Trick;
  rest?: number;
  bind?: Bind<Owner, Puppet>;
}): Node {
  return (
    <Figure
      {...props}
      name={who}
      scale={[looks === 'left' ? scale : -scale, scale]}
      figure={`Actors/${who}`}
      playing="idle"
      has={[new Inhabitant(trick, rest)]}
    />
  );
}

export function PlaceName({ text, size = 36, width, ...props }: BoxProps & { text: string; size?: number }): Node {
  return (
    <Text
      name="name"
      anchor={[0, 0.5]}
      align="left"
      {...props}
      width={width}
      height={width && size * 1.3}
      size={size}
      text={text}
      font={TITLE_FONT}
      ink="#fff1c4"
      outline={{ color: INK, width: size / 8 }}
    />
  );
}

/** Says when a place opens, over the whole of its picture. */
export function PlaceLock({
  item,
  width,
  height,
  y = 0,
}: {
  item: UIJianghuItem;
  width: number;
  height: number;
  y?: number;
}): Node {
  return (
    <Tap name="lock" width={width} height={height} bind={[item, 'm_lockContainer']}>
      <Part of="plate" y={y} width={Math.min(width - 60, 300)}>
        <Picture x={-Math.min(width - 60, 300) / 2 + 34} width={50} height={50} frame="main:lock" />
        <Text
          x={24}
          width={Math.min(width - 60, 300) - 86}
          height={44}
          size={25}
          ink={tones.gold.hi}
          bind={[item, 'm_lockLabel']}
        />
      </Part>
    </Tap>
  );
}

const WIDTH = 348;
const HEIGHT = 246;
/** Heads and hats may rise above the frame. */
const ABOVE = 56;

/** A card of the jianghu's page. Its children are the inhabitants, measured from the middle of its lower edge. */
export function PlaceCard({
  item,
  picture,
  title,
  children,
}: {
  item: UIPlaceItem;
  /** In `Textures/jianghu`. */
  picture: string;
  title: string;
  children?: Children;
}): Node {
  return (
    <Tap name={picture} width={WIDTH} height={HEIGHT} bind={[item, 'm_button']}>
      <Picture x={2} y={-5} frame={`Textures/jianghu/${picture}`} bind={[item, 'm_picture']} />
      <Box name="inhabitants" y={-HEIGHT / 2 + 14} bind={[item, 'm_inhabitants']}>
        <Box name="pane" anchor={[0.5, 0]} width={WIDTH - 14} height={HEIGHT + ABOVE - 14} has={[new Clip()]}>
          {children}
        </Box>
      </Box>
      <Picture name="foot" y={-HEIGHT / 2 + 62} width={338} height={100} frame="Textures/jianghu/foot" />
      <PlaceName width={WIDTH - 44} x={-WIDTH / 2 + 22} y={-HEIGHT / 2 + 66} text={title} />
      <Text
        name="note"
        anchor={[0, 0.5]}
        x={-WIDTH / 2 + 24}
        y={-HEIGHT / 2 + 33}
        width={WIDTH - 44}
        height={30}
        align="left"
        size={22}
        ink={SNOW}
        outline={onPicture.outline}
        bind={[item, 'm_noteLabel']}
      />
      <PlaceLock item={item} width={WIDTH} height={HEIGHT} y={18} />
      <RedPoint x={WIDTH / 2 - 8} y={HEIGHT / 2 - 8} active={false} bind={[item, 'm_redPoint']} />
    </Tap>
  );
}
