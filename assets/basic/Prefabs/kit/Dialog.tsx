import { SNOW, tones } from '@art/palette';
import {
  type Bind,
  Box,
  type Button,
  type Children,
  type Edges,
  type Label,
  type Node,
  Plate,
  Tap,
  Text,
} from '@engine';
import { ClearsMenu, FitsScreen } from '@game/ui/common/FitsScreen';
import { onPicture, TITLE_FONT } from './looks';
import { Part } from './Part';
import { Person } from './Place';

/** The dark veil behind a window; taps on it are the window's to use. */
export function Mask({ opacity = 200, fill = '#1e1014' }: { opacity?: number; fill?: string }): Node {
  return <Plate name="mask" fill={fill} opacity={opacity} edges={{ left: 0, right: 0, top: 0, bottom: 0 }} blocks />;
}

export interface PlaqueProps {
  text?: string;
  x?: number;
  y?: number;
  width?: number;
}

/** A title on a lacquer board. */
export function Plaque<Owner>({
  text = '',
  x = 0,
  y = 0,
  width = 440,
  bind,
}: PlaqueProps & { bind?: Bind<Owner, Label> }): Node {
  return (
    <Part of="plaque" x={x} y={y} width={width} height={80} name="plaque">
      <Text
        name="title"
        y={2}
        width={width - 76}
        height={60}
        size={40}
        text={text}
        font={TITLE_FONT}
        ink={tones.gold.hi}
        outline={{ color: tones.lacquer.deep, width: 4 }}
        bind={bind}
      />
    </Part>
  );
}

/** How far title board and lower roller stand out of a sheet. */
const ROLLERS = 80;
/** How far a figure behind the upper roller stands out. */
const HOST = 180;

export interface DialogProps {
  title?: string;
  width?: number;
  height: number;
  /** The sheet's middle above the screen's. */
  y?: number;
  silk?: 'sheet' | 'sheet_cinnabar' | 'sheet_ash' | 'sheet_open';
  /** Leaves the round close button away. */
  unclosable?: boolean;
  maskOpacity?: number;
  /** The figure behind the upper roller, by the name of its pictures. */
  host?: string;
  /** Other figures who look over the roller, measured like the children; `room` is how far they stand out. */
  guests?: { who: Children; room: number };
  children?: Children;
}

/**
 * A whole window: the veil "mask" and, as "fgContainer", a hanging scroll with a title board on its roller and a round
 * button to close it. Children stand on the sheet, measured from its middle.
 *
 * A window may give "fgContainer" another size: the sheet follows, and what keeps to its edges.
 */
export function Dialog<Owner, Other, Third>({
  title,
  width = 682,
  height,
  y = 0,
  silk = 'sheet',
  unclosable,
  maskOpacity,
  host,
  guests,
  children,
  bindTitle,
  bindClose,
  bindPanel,
}: DialogProps & {
  bindTitle?: Bind<Owner, Label>;
  bindClose?: Bind<Other, Button>;
  bindPanel?: Bind<Third, Node>;
}): Node {
  const room = guests?.room ?? (host ? HOST : 0);
  const size = { width, height };
  const sheet = (
    <Box name="sheet" {...size} has={[new FitsScreen(ROLLERS + room), new ClearsMenu(ROLLERS / 2)]}>
      {guests?.who}
      {host && (
        <Box name="host" edges={{ top: -4, middleX: 150 }}>
          <Person who={host} scale={0.54} trick="win" rest={5} />
        </Box>
      )}
      <Part of={silk} {...size} edges={{ left: 0, right: 0, top: 0, bottom: 0 }} />
      {children}
      {(title !== undefined || bindTitle) && (
        <Box name="title" edges={{ top: 2, middleX: 0 }}>
          <Plaque text={title} bind={bindTitle} />
        </Box>
      )}
      {!unclosable && <Disc of="disc_close" edges={{ right: -20, top: -40 }} bind={bindClose} />}
    </Box>
  ) as Node;
  const panel = (
    <Box name="fgContainer" y={y - room / 2} {...size} bind={bindPanel} blocks>
      {sheet}
    </Box>
  ) as Node;
  panel.on('resized', () => sheet.setSize(panel.width, panel.height));
  return (
    <Box name="dialog" width={750} height={1334}>
      <Mask opacity={maskOpacity} />
      {panel}
    </Box>
  );
}

/** A round lacquer button. */
export function Disc<Owner>({
  of,
  name = of === 'disc_close' ? 'close' : of,
  scale,
  bind,
  ...props
}: {
  of: 'disc_close' | 'disc_back' | 'disc_next' | 'disc_info' | 'disc_plus' | 'disc_minus' | 'disc';
  name?: string;
  x?: number;
  y?: number;
  edges?: Edges;
  scale?: number;
  active?: boolean;
  onClick?: () => void;
  bind?: Bind<Owner, Button>;
}): Node {
  return (
    <Tap {...props} name={name} width={84} height={84} bind={bind}>
      <Part of={of} scale={scale} />
    </Tap>
  );
}

/** A heading on paper, with the house's mark before it. */
export function Heading<Owner>({
  text = '',
  width,
  x = 0,
  y = 0,
  bind,
}: {
  text?: string;
  width: number;
  x?: number;
  y?: number;
  bind?: Bind<Owner, Label>;
}): Node {
  return (
    <Box name="heading" x={x} y={y} width={width} height={40}>
      <Part of="heading_mark" x={-width / 2 + 5} />
      <Text
        x={-width / 2 + 22}
        anchor={[0, 0.5]}
        width={width - 40}
        height={36}
        align="left"
        size={30}
        text={text}
        bind={bind}
      />
    </Box>
  );
}

/** Words on a picture, readable on any ground. */
export function Caption<Owner>(props: {
  text?: string;
  x?: number;
  y?: number;
  width?: number;
  size?: number;
  ink?: string;
  bind?: Bind<Owner, Label>;
}): Node {
  const { width = 140, size = 24, ink = SNOW, ...rest } = props;
  return (
    <Text
      name="caption"
      {...rest}
      width={width}
      height={size * 1.5}
      size={size}
      ink={ink}
      outline={onPicture.outline}
    />
  );
}
