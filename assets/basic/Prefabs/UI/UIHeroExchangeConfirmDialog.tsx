/*
 * Lays out the confirmation for trading hero cards: a scrolling grid for the cards to be lost,
 * then an arrow with the card to be earned, then the exchange button. The grid starts empty, and
 * the dialog receives the copy prefab along with the bound grid, target and buttons.
 */
import { Box, Grid, Picture, prefab, Scroll } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroExchangeConfirmDialog } from '@game/ui/UIHero/UIHeroExchangeConfirmDialog';
import { Action, Dialog, ExchangeTarget, Heading, Person } from '../kit';
import copy from '../UI_Items/UIHeroExchangeItem';

const HEIGHT = 820;
const INNER = 600;
/**
 * Heights are counted down from the upper edge at 410, so TOP - 738 puts the button at -328, still
 * above the lower edge at -410.
 */
const TOP = HEIGHT / 2;

/** The matchmaker, who finds a hero for the copies. */
const matchmaker = <Person who="match" x={170} y={TOP - 16} scale={0.62} trick="win" rest={4} />;

export default prefab(UIHeroExchangeConfirmDialog, (ui) => {
  ui.m_copyPrefab = copy;
  return (
    <Dialog
      height={HEIGHT}
      title={t('Extra.exchangeCard')}
      guests={{ who: matchmaker, room: 200 }}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Heading y={TOP - 80} width={INNER} text={t('Extra.loseCard')} />
      <Scroll name="copies" y={TOP - 228} width={650} height={256}>
        <Grid anchor={[0.5, 1]} width={650} columns={5} gap={13} padding={12} bind={[ui, 'm_grid']} />
      </Scroll>
      <Heading y={TOP - 388} width={INNER} text={t('Extra.earn')} />
      <Box name="wish" y={TOP - 544}>
        <Picture x={-170} width={70} height={70} frame="main:arrow" />
        <ExchangeTarget bind={[ui, 'm_target']} />
      </Box>
      <Action size="L" y={TOP - 738} text={t('Extra.exchange')} bind={[ui, 'm_exchangeBtn']} />
    </Dialog>
  );
});
