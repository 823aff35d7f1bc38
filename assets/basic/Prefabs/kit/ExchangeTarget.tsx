/*
 * Builds a card with a large question mark, a dark picture behind it, stars at the foot and two
 * icons in the upper corners. The parts are bound to a `UIExchangeTargetItem`, either the caller's
 * or a new one, and `bind` hands out whichever is used.
 */
import { INK, tones } from '@art/palette';
import { type Bind, type BoxProps, fill, type Node, Picture, Tap, Text } from '@engine';
import { UIExchangeTargetItem, WISH_CARD } from '@game/ui/UIHero/ExchangeTarget';
import { Stars } from './Hero';
import { Part } from './Part';

/**
 * Stars and icons are placed from the edges and follow a change of this size. The dark picture
 * (164 by 190) and the question mark have sizes of their own and would need changing too.
 */
const { width: WIDTH, height: HEIGHT } = WISH_CARD;

/** The card of a wish. A prefab that is such a card hands over its own component. */
export function ExchangeTarget<Owner>({
  card: own,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  card?: UIExchangeTargetItem;
  bind?: Bind<Owner, UIExchangeTargetItem>;
}): Node {
  const card = own ?? new UIExchangeTargetItem();
  const node = (
    <Tap {...props} name={props.name ?? 'target'} width={WIDTH} height={HEIGHT} bind={[card, 'm_button']}>
      <Part of="halo" width={WIDTH} height={HEIGHT} active={false} bindNode={[card, 'm_halo']} />
      <Picture width={WIDTH + 6} height={HEIGHT + 6} bind={[card, 'm_ground']} />
      <Picture y={14} width={164} height={190} color="#1d120c" bind={[card, 'm_outline']} />
      <Text y={16} width={100} height={120} size={92} ink={tones.gold.hi} outline={{ color: INK, width: 7 }} text="?" />
      <Stars y={-HEIGHT / 2 + 24} size={36} bind={[card, 'm_stars']} />
      <Picture x={-WIDTH / 2 + 22} y={HEIGHT / 2 - 24} width={52} height={52} bind={[card, 'm_jobIcon']} />
      <Picture x={WIDTH / 2 - 22} y={HEIGHT / 2 - 24} width={52} height={52} bind={[card, 'm_campIcon']} />
    </Tap>
  );
  // A component handed over is only bound to the parts here; putting it on a node is left to the
  // caller.
  if (!own) node.addComponent(card);
  fill(bind, card);
  return node;
}
