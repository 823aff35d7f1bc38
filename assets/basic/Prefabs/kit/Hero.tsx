/*
 * Builds the ways in which a hero is shown: a row of stars, a face on a tile and a whole card.
 * Face and card bind their pictures and labels to a component, which fills them later. Both
 * contain `Stars`, whose `StarRow` becomes their `m_stars`, so the stars are changed through its
 * `count` or `show`. The signs for work and copies start hidden, and their nodes are bound so that
 * the component can switch them on.
 */
import { SNOW, tones } from '@art/palette';
import { cardSize } from '@art/people/cardSize';
import {
  type Bind,
  Box,
  type BoxProps,
  Button,
  Component,
  fill,
  type Layout,
  type Node,
  Picture,
  Row,
  type Sprite,
  Text,
} from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroFace } from '@game/ui/UIHero/UIHeroFace';
import { UIHeroItem } from '@game/ui/UIHero/UIHeroItem';
import { Price } from './Amounts';
import { onButton, TITLE_FONT } from './looks';
import { Part } from './Part';
import { RedPoint } from './RedPoint';

/**
 * The number of star pictures in a row, and the step at which the colour changes.
 */
const STARS_IN_A_ROW = 5;
/** After five golden stars a hero begins anew with plum ones, then with blue ones. */
const STAR_COLOURS = ['gold', 'plum', 'indigo'];

/** A hero's stars. */
export class StarRow extends Component {
  /**
   * Filled by index from left to right while the row is built; `show` relies on this order.
   */
  readonly stars: Sprite[] = [];
  line!: Layout;
  places = 0;
  private shown = 0;

  /**
   * The full number last set, not the stars that are lit: 7 stays 7 though two stars shine.
   */
  get count(): number {
    return this.shown;
  }
  /**
   * Sets `places` back to 0 too, so empty places disappear. Use `show` to keep them.
   */
  set count(value: number) {
    this.show(value);
  }

  /** So many stars, and empty places up to `places`. */
  show(count: number, places = 0): void {
    this.shown = count;
    this.places = places;
    // The block of five that `count` falls in: 5 gives ceil(1) - 1 = 0, gold; 6 gives ceil(1.2) -
    // 1 = 1, plum. Above 15 the list has no entry and gold is used again.
    const colour = STAR_COLOURS[Math.max(Math.ceil(count / STARS_IN_A_ROW) - 1, 0)] ?? STAR_COLOURS[0];
    // What is left over within the block: 7 lights two stars. A full block leaves 0, which `||`
    // turns into 5, so 10 shows five plum stars.
    const lit = count % STARS_IN_A_ROW || STARS_IN_A_ROW;
    this.stars.forEach((star, index) => {
      // Lit stars are never cut off by a smaller `places`. With 2 lit and 5 places all five are
      // seen, the last three empty; more than five places add nothing.
      star.node.active = index < Math.max(lit, places);
      star.picture = `common:star_${index < lit ? colour : 'empty'}`;
    });
    // The number of visible stars may have changed, so the row is arranged at once.
    this.line.layoutNow();
  }
}

/**
 * The row stays as wide as five stars without overlap, 150 at a size of 30, however many are
 * visible; `justify` decides where fewer of them stand. The negative gap lets neighbours overlap
 * by 0.16 of their size.
 */
export function Stars<Owner>({
  size = 30,
  justify = 'center',
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  size?: number;
  justify?: Layout['justify'];
  bind?: Bind<Owner, StarRow>;
}): Node {
  const row = new StarRow();
  const node = (
    <Row
      {...props}
      name={props.name ?? 'stars'}
      width={size * STARS_IN_A_ROW}
      height={size}
      gap={-size * 0.16}
      justify={justify}
      resizes={false}
      bind={[row, 'line']}
    >
      {Array.from({ length: STARS_IN_A_ROW }, (_, index) => (
        <Picture name="star" width={size} height={size} frame="common:star_gold" bind={[row.stars, index]} />
      ))}
    </Row>
  );
  node.addComponent(row);
  // One golden star until the owner sets another number. This needs the pictures and `line`, so it
  // can't come before the node is built.
  row.count = 1;
  fill(bind, row);
  return node;
}

/** Where a hero works, at the corner of his picture. */
function WorkSign({ face, x, y, size }: { face: UIHeroFace; x: number; y: number; size: number }): Node {
  // The scale enlarges the icon along with its ground: a size of 46 gives 46 / 30, and the icon of
  // 26 appears about 40 wide.
  return (
    <Part of="point" x={x} y={y} scale={size / 30} active={false} name="work" bindNode={[face, 'm_workNode']}>
      <Picture width={26} height={26} bind={[face, 'm_workIcon']} />
    </Part>
  );
}

/** Across the foot of a promised hero whom the player has already: what his copy is good for. */
const CopySign = ({ face, y, width }: { face: UIHeroFace; y: number; width: number }): Node => (
  <Part of="take" name="copy" y={y} width={width} height={36} active={false} bindNode={[face, 'm_copyNode']}>
    <Text width={width - 12} height={32} size={25} {...onButton.claim} bind={[face, 'm_copyLabel']} />
  </Part>
);

/** A hero's face on a tile of 120; `bind` hands over the component that shows one. */
export function HeroFace<Owner, Other>({
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  bind?: Bind<Owner, UIHeroFace>;
  bindNode?: Bind<Other, Node>;
}): Node {
  const face = new UIHeroFace();
  const node = (
    <Box {...props} name={props.name ?? 'heroFace'} width={120} height={120}>
      <Picture name="frame" frame="hero:head_hero_blue_01" bind={[face, 'm_bg']} />
      <Picture name="face" width={96} height={96} bind={[face, 'm_portrait']} />
      <Picture name="school" x={-46} y={46} width={44} height={44} bind={[face, 'm_jobIcon']} />
      <Part of="pill" x={42} y={46} width={50} height={34}>
        <Text width={44} height={30} size={21} ink={SNOW} bind={[face, 'm_levelLabel']} />
      </Part>
      <Stars y={-52} size={30} bind={[face, 'm_stars']} />
      <WorkSign face={face} x={52} y={-18} size={46} />
      <CopySign face={face} y={-48} width={136} />
    </Box>
  );
  // Makes the whole tile a button, but sets no handler; what a tap does is decided elsewhere.
  node.addComponent(Button);
  node.addComponent(face);
  fill(bind, face);
  return node;
}

/** A hero's card, as large as its picture. A prefab that is a card hands over its own component. */
export function HeroCard<Owner, Other>({
  card: own,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  card?: UIHeroItem;
  bind?: Bind<Owner, UIHeroItem>;
  bindNode?: Bind<Other, Node>;
}): Node {
  // `CopySign` takes the card where it asks for a `UIHeroFace`, so `UIHeroItem` has to keep the
  // fields `m_copyNode` and `m_copyLabel`.
  const card = own ?? new UIHeroItem();
  const { width, height, plate, edge, above } = cardSize;
  // The upper edge of the name plate, measured from the card's middle. Stars, name, power and the
  // signs are placed from here and move with it.
  const foot = -height / 2 + plate;
  // The portrait stands on the plate and rises `above` over the card's upper edge. With a height
  // of 200, a plate of 50 and 10 above, `foot` is -50 and the portrait 160 high, so it ends at
  // 110, 10 over the edge at 100.
  const portrait = height - plate + above;
  const node = (
    <Box {...props} name={props.name ?? 'heroCard'} width={width} height={height}>
      <Picture name="ground" frame="heroPanel:card_blue_01" bind={[card, 'm_bg']} />
      <Picture name="portrait" y={foot + portrait / 2} width={width} height={portrait} bind={[card, 'm_portrait']} />
      <Picture
        name="school"
        x={-width / 2 + 22}
        y={height / 2 - 24}
        width={42}
        height={42}
        bind={[card, 'm_jobIcon']}
      />
      <Picture name="camp" x={-width / 2 + 22} y={height / 2 - 64} width={36} height={36} bind={[card, 'm_campIcon']} />
      <Part of="pill" x={width / 2 - 43} y={height / 2 - 26} width={66} height={32}>
        <Text width={60} height={30} size={22} ink={SNOW} bind={[card, 'm_levelLabel']} />
      </Part>
      <Part
        of="take"
        name="work"
        x={-25}
        y={foot + 34}
        width={110}
        height={32}
        active={false}
        bindNode={[card, 'm_workNode']}
      >
        <Picture x={-49} y={4} width={40} height={40} bind={[card, 'm_workIcon']} />
        <Text x={12} width={78} height={30} size={21} {...onButton.claim} text={t('Extra.working')} />
      </Part>
      <Stars y={foot + 5} size={32} bind={[card, 'm_stars']} />
      <CopySign face={card} y={foot + 34} width={width - 12} />
      <Text
        y={foot - 18}
        width={width - edge * 2 - 10}
        height={28}
        size={23}
        font={TITLE_FONT}
        ink={tones.gold.hi}
        bind={[card, 'm_nameLabel']}
      />
      <Price icon="main:sword" y={foot - 39} size={20} letters={{ ink: SNOW }} bind={[card, 'm_power']} />
      <Picture
        name="up"
        x={width / 2 - 26}
        y={height / 2 - 66}
        width={42}
        height={42}
        frame="main:up"
        bindNode={[card, 'm_upArrow']}
      />
      <RedPoint x={width / 2 - 4} y={height / 2 - 4} active={false} bind={[card, 'm_redPoint']} />
    </Box>
  );
  node.addComponent(Button);
  // A card handed over gets its parts and the button here, but is not added to this node; that is
  // up to the prefab it comes from.
  if (!own) node.addComponent(card);
  fill(bind, card);
  return node;
}
