/*
 * Lays out the question before a hero is reset: an explanation, a panel with the refund in tokens,
 * a short tip and the reset button. The refund has no amount here and is reached through m_refund,
 * as are the two buttons through their own fields.
 */
import { prefab, Rich, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroInfoResetDialog } from '@game/ui/UIHero/UIHeroInfoResetDialog';
import { Action, Dialog, PAPER, Part, Person, Price, QUIET } from '../kit';

/**
 * Half of this is 280, so the sage stands at 264, a little below the upper edge. A new height
 * moves him along, but the rows inside have fixed y values and would stay.
 */
const HEIGHT = 560;
const INNER = 520;

/** The sage, who has forgotten what he has learned, as the hero is about to. */
const sage = <Person who="sage" x={-150} y={HEIGHT / 2 - 16} scale={0.62} looks="right" trick="hurt" rest={5} />;

export default prefab(UIHeroInfoResetDialog, (ui) => (
  <Dialog
    width={620}
    height={HEIGHT}
    title={t('hero.resetTitleLabel')}
    guests={{ who: sage, room: 210 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Rich y={148} width={INNER} size={28} ground={PAPER} text={t('hero.reset_richText')} />
    <Part of="panel_good" y={26} width={INNER} height={110}>
      <Price icon="main:token" size={46} bind={[ui, 'm_refund']} />
    </Part>
    <Text y={-58} width={INNER} height={34} size={23} ink={QUIET} text={t('hero.tip')} />
    <Action size="L" y={-160} width={330} text={t('hero.resetBtnLabel')} bind={[ui, 'm_resetBtn']} />
  </Dialog>
));
