/*
 * Lays out four figures, two by two, and connects them to one property component. The work type's
 * label and icon are bound to the component itself, while the three numbers go into its m_values
 * under their own keys. The component is attached and passed to the caller's bind only after the
 * figures have been built.
 */
import { tones } from '@art/palette';
import { type Bind, Box, type BoxProps, fill, type Label, type Node, Picture, type Sprite, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroInfo_Property } from '@game/ui/UIHero/HeroInfo/UIHeroInfo_Property';
import { Part } from './Part';

const GAP = 14;
const CELL = 56;
/**
 * From the middle of one row to the next: 56 + 12 = 68. The rows sit at 34 and -34, and the box's
 * height of 68 + 56 = 124 just encloses them.
 */
const STEP = CELL + 12;

/** A figure with its sign and name on a slip of paper. */
function Figure<A, B>({
  x,
  y,
  width,
  icon,
  name,
  bind,
  bindIcon,
}: {
  x: number;
  y: number;
  width: number;
  icon?: string;
  name: string;
  bind: Bind<A, Label>;
  bindIcon?: Bind<B, Sprite>;
}): Node {
  // Kept for the number at the right edge. The name gets the width less 82 and this, which leaves
  // 8 between the two; a figure must therefore be wider than 198.
  const value = 116;
  return (
    <Part of="panel" name="figure" x={x} y={y} width={width} height={CELL}>
      <Picture x={-width / 2 + 32} width={40} height={40} frame={icon} bind={bindIcon} />
      <Text
        anchor={[0, 0.5]}
        x={-width / 2 + 58}
        width={width - 82 - value}
        height={52}
        align="left"
        size={23}
        lineHeight={23}
        ink={tones.lacquer.lt}
        text={name}
      />
      <Text anchor={[1, 0.5]} x={width / 2 - 16} width={value} height={40} align="right" size={28} bind={bind} />
    </Part>
  );
}

/** What a hero is worth at work and in a fight: two rows, measured from their middle. */
export function HeroProperties<Owner>({
  width,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & { width: number; bind?: Bind<Owner, UIHeroInfo_Property> }): Node {
  const panel = new UIHeroInfo_Property();
  const half = (width - GAP) / 2;
  // Middle of the left column, measured from the middle of the box. A width of 614 gives halves of
  // 300 centred at -157 and 157, with the gap of 14 between them.
  const left = { x: -(half + GAP) / 2, width: half };
  const right = { x: (half + GAP) / 2, width: half };
  const node = (
    <Box {...props} name={props.name ?? 'properties'} width={width} height={STEP + CELL}>
      <Figure
        {...left}
        y={STEP / 2}
        name={t('Extra.workType')}
        bind={[panel, 'm_typeLabel']}
        bindIcon={[panel, 'm_typeSprite']}
      />
      <Figure {...right} y={STEP / 2} icon="main:coin" name={t('Extra.coinIncome')} bind={[panel.m_values, 'income']} />
      <Figure {...left} y={-STEP / 2} icon="main:sword" name={t('Extra.damage')} bind={[panel.m_values, 'attack']} />
      <Figure {...right} y={-STEP / 2} icon="main:heart" name={t('Extra.HP')} bind={[panel.m_values, 'health']} />
    </Box>
  );
  node.addComponent(panel);
  fill(bind, panel);
  return node;
}
