/*
 * Builds three displays of the kit: an icon with an amount, a progress bar with words and a tile
 * with goods. Each function makes its nodes, whose bindings fill the fields of a component,
 * attaches that component to the root node and last hands it to the caller through `bind`. From
 * then on the owner changes what is shown through the component; `Amount` also lays itself out
 * again when its text changes.
 */
import { INK, SNOW } from '@art/palette';
import {
  type Bind,
  Box,
  type BoxProps,
  Component,
  fill,
  type Label,
  type Node,
  Picture,
  ProgressBar,
  type Sprite,
  Text,
} from '@engine';
import { type Letters, onPaper, onPicture, TOO_DEAR } from './looks';
import { Part } from './Part';

/** An icon with an amount beside it; the pair stands centred on its node. */
export class Amount extends Component {
  icon!: Sprite;
  label!: Label;
  /**
   * Kept so that `payable` can bring back the ink the label was made with.
   */
  letters: Letters = onPaper;
  gap = 6;

  get text(): string {
    return this.label.text;
  }
  /**
   * A new text has another width and moves both parts, so they are laid out again; a new picture
   * doesn't need this, as the layout goes by the size of the icon's node.
   */
  set text(value: string) {
    this.label.text = value;
    this.arrange();
  }
  set picture(name: string) {
    this.icon.picture = name;
  }
  /** Red when the player can't pay it. */
  set payable(value: boolean) {
    this.label.color = value ? this.letters.ink : TOO_DEAR;
  }

  override onAttach(): void {
    this.arrange();
  }

  /**
   * Gives the node the size of the pair, then places both from its left edge. With an icon of 42,
   * a gap of 6 and an amount of 60 the node is 108 wide; if it is anchored in the middle, the edge
   * is at -54, the icon's centre at -33 and the amount begins at -6. The edge is read from
   * `bounds` after the resize, so other anchors work too.
   */
  arrange(): void {
    const iconSize = this.icon.node.width;
    const width = iconSize + this.gap + this.label.node.width;
    this.node.setSize(width, Math.max(iconSize, this.label.node.height));
    const { x } = this.node.bounds;
    this.icon.node.setPosition(x + iconSize / 2, 0);
    this.label.node.setPosition(x + iconSize + this.gap, 0);
  }
}

/**
 * Takes no width or height, since `arrange` sets them. The icon is 1.4 times the letter size, so
 * 42 at the default of 30.
 */
export function Price<Owner, Other>({
  icon = 'main:ico_pocke_coin',
  text = '',
  size = 30,
  letters = onPaper,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  icon?: string;
  text?: string;
  size?: number;
  letters?: Letters;
  bind?: Bind<Owner, Amount>;
  bindNode?: Bind<Other, Node>;
}): Node {
  const amount = new Amount();
  amount.letters = letters;
  const node = (
    <Box {...props} name={props.name ?? 'price'}>
      <Picture name="icon" width={size * 1.4} height={size * 1.4} frame={icon} bind={[amount, 'icon']} />
      <Text
        name="amount"
        anchor={[0, 0.5]}
        align="left"
        size={size}
        text={text}
        ink={letters.ink}
        outline={letters.outline}
        bind={[amount, 'label']}
      />
    </Box>
  );
  node.addComponent(amount);
  fill(bind, amount);
  return node;
}

/** A progress bar of the kit with words on it. It may show in gold how far the next step would lead. */
export function Meter<Owner, Other, Third, Fourth>({
  thick = true,
  tone = 'jade',
  width,
  progress = 0,
  text,
  bind,
  bindText,
  bindAhead,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & {
  thick?: boolean;
  tone?: 'jade' | 'gold' | 'cinnabar' | 'plum';
  width: number;
  progress?: number;
  text?: string;
  bind?: Bind<Owner, ProgressBar>;
  bindText?: Bind<Other, Label>;
  bindNode?: Bind<Third, Node>;
  bindAhead?: Bind<Fourth, ProgressBar>;
}): Node {
  const size = thick ? 'L' : 'S';
  const height = thick ? 40 : 26;
  const bar = new ProgressBar();
  // Made only if the caller binds it; otherwise there is no gold filling at all.
  const ahead = bindAhead && new ProgressBar();
  // Each filling binds itself as the `bar` of its own `ProgressBar`. It is anchored at its left
  // end, 5 inside the ground, so it grows to the right.
  const filling = (owner: ProgressBar, colour: string) => (
    <Picture
      name="fill"
      anchor={[0, 0.5]}
      x={-width / 2 + 5}
      width={height - 10}
      height={height - 10}
      frame={`common:fill_${size}_${colour}`}
      bindNode={[owner, 'bar']}
    />
  );
  // The gold filling comes before the real one, which covers it, so gold shows only beyond the
  // present progress. The words get a node if `text` is given, even an empty one, or if the caller
  // binds the label.
  const node = (
    <Part {...props} of={`bar_${size}`} name={props.name ?? 'meter'} width={width} height={height}>
      {ahead && filling(ahead, 'gold')}
      {filling(bar, tone)}
      {(text !== undefined || bindText) && (
        <Text
          name="text"
          width={width - 24}
          height={height}
          size={thick ? 26 : 20}
          text={text}
          ink={SNOW}
          outline={{ color: INK, width: 3 }}
          bind={bindText}
        />
      )}
    </Part>
  );
  // A full filling leaves 5 free at both ends, and the shortest is as wide as it is high: 190 and
  // 30 for a thick meter of 200.
  for (const each of ahead ? [bar, ahead] : [bar]) {
    each.totalLength = width - 10;
    each.leastLength = height - 10;
    node.addComponent(each);
    // Both bars start level, so no gold shows until the owner moves `ahead` further.
    each.progress = progress;
  }
  fill(bind, bar);
  if (ahead) fill(bindAhead, ahead);
  return node;
}

/** A tile with goods: its ground tells how rare they are, its corner how many there are. */
export class GoodsTile extends Component {
  ground!: Sprite;
  icon!: Sprite;
  countLabel!: Label;
  /**
   * Starts hidden, and `show` leaves it as it is, so the owner has to switch it when the tile gets
   * other goods.
   */
  tick!: Node;

  /** @param frame The ground by its picture's name, such as "common:fra_bag_03". */
  show(icon: string, count: string, frame?: string): void {
    this.icon.picture = icon;
    this.countLabel.text = count;
    // Without a frame the earlier ground stays, so a tile that is used again keeps its last
    // rarity.
    if (frame) this.ground.picture = frame;
  }
}

/**
 * The parts are measured from `size`, except the tick, which only takes its place from it: at the
 * default of 112 the icon is about 74 wide and the count has letters of about 25.
 */
export function Goods<Owner, Other>({
  size = 112,
  icon = '',
  count = '',
  countWidth = size * 0.86,
  frame = 'common:fra_bag_01',
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  size?: number;
  icon?: string;
  count?: string;
  /** Where there is room beside the tile, a long count may be wider than that. */
  countWidth?: number;
  frame?: string;
  bind?: Bind<Owner, GoodsTile>;
  bindNode?: Bind<Other, Node>;
}): Node {
  const tile = new GoodsTile();
  const node = (
    <Box {...props} name={props.name ?? 'goods'} width={size} height={size}>
      <Picture name="ground" width={size} height={size} frame={frame} bind={[tile, 'ground']} />
      <Picture
        name="icon"
        y={size * 0.06}
        width={size * 0.66}
        height={size * 0.66}
        frame={icon}
        bind={[tile, 'icon']}
      />
      <Text
        name="count"
        y={-size * 0.34}
        width={countWidth}
        height={size * 0.3}
        size={size * 0.22}
        text={count}
        ink={SNOW}
        outline={onPicture.outline}
        bind={[tile, 'countLabel']}
      />
      <Part of="tick_badge" x={size * 0.4} y={size * 0.4} active={false} bindNode={[tile, 'tick']} />
    </Box>
  );
  node.addComponent(tile);
  fill(bind, tile);
  return node;
}
