/*
 * Lays out the exchange dialog from top to bottom: a shelf to choose a wish from, a ribbon with a
 * bound title, the scales, the grid of copies and the two buttons. The wishes and copies are not
 * placed here; the dialog is given a prefab for both, the ScrollOption of the shelf and the bound
 * grid. A hidden note lies over the copies' area for the case that there is nothing to weigh.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Grid, Plate, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { ScrollOption } from '@game/ui/common/ScrollOption';
import { UIHeroExchangeDialog } from '@game/ui/UIHero/UIHeroExchangeDialog';
import { Action, Dialog, Part, Person, QUIET, Scales } from '../kit';
import target from '../UI_Items/UIExchangeTargetItem';
import copy from '../UI_Items/UIHeroExchangeItem';

const HEIGHT = 976;
const INNER = 614;
/**
 * With TOP at 488 the shelf is centred at 292 and, being 340 high, reaches from 462 down to 122.
 * The ribbon at TOP - 352, which is 136, therefore overlaps its lower edge.
 */
const TOP = HEIGHT / 2;
/** The shelf with the wishes. */
const SHELF = { y: TOP - 196, height: 340 };

/** The clerk, who knows what a hero weighs. */
const clerk = <Person who="abacus" x={-178} y={TOP - 16} scale={0.66} looks="right" trick="win" />;

export default prefab(UIHeroExchangeDialog, (ui) => {
  // One instance serves two places: the wishes box carries it as a component and the dialog holds
  // it as m_ScrollOption. Making a second one for either place would leave the dialog steering a
  // strip that is not on the shelf.
  const strip = new ScrollOption();
  Object.assign(ui, { m_targetPrefab: target, m_copyPrefab: copy, m_ScrollOption: strip });
  return (
    <Dialog
      height={HEIGHT}
      title={t('Extra.exchange')}
      guests={{ who: clerk, room: 170 }}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Plate y={SHELF.y} width={640} height={SHELF.height} fill="#ead7ae" />
      <Part of="glow" y={SHELF.y} scale={[4.6, 2.4]} />
      <Text y={TOP - 64} width={INNER} height={32} size={24} ink={tones.lacquer.lt} text={t('hero.chooseWish')} />
      <Box name="wishes" y={SHELF.y - 14} width={640} height={268} has={[strip]} />
      <Part of="ribbon_plum" y={TOP - 352} width={360} height={56}>
        <Text
          width={340}
          height={44}
          size={28}
          ink={SNOW}
          outline={{ color: tones.plum.deep, width: 3 }}
          bind={[ui, 'm_titleLabel']}
        />
      </Part>
      <Scales x={-200} y={TOP - 458} bind={[ui, 'm_scales']} />
      <Text
        y={TOP - 549}
        width={INNER}
        height={50}
        size={22}
        lineHeight={24}
        ink={QUIET}
        text={t('Extra.exchangeDes')}
      />
      <Scroll name="copies" y={TOP - 712} width={650} height={300}>
        <Grid anchor={[0.5, 1]} width={650} columns={5} gap={13} padding={12} align="start" bind={[ui, 'm_grid']} />
      </Scroll>
      <Box name="nobody" y={TOP - 710} active={false} bind={[ui, 'm_nobody']}>
        <Text width={520} height={110} size={27} ink={QUIET} text={t('hero.nothingToWeigh')} />
      </Box>
      <Action kind="second" x={-174} y={TOP - 908} width={264} text={t('Extra.autoSelect')} bind={[ui, 'm_autoBtn']} />
      <Action x={142} y={TOP - 908} width={330} text={t('Extra.exchange')} bind={[ui, 'm_exchangeBtn']} />
    </Dialog>
  );
});
