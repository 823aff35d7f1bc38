/*
 * Lays out a yes or no question about a jump in level: the old and the new number with an arrow
 * between them, a line of text and two buttons. The numbers and the line are bound labels without
 * a text of their own. Refusing has its own button besides the close button, so the dialog has to
 * handle both.
 */
import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroInfoTipsDialog } from '@game/ui/UIHero/UIHeroInfoTipsDialog';
import { Action, Dialog, GOOD, Part, Person, QUIET } from '../kit';

const HEIGHT = 470;
/**
 * The two numbers are 200 wide at x -150 and 150, so they reach 250 to either side, just inside
 * the panel's half width of 260.
 */
const INNER = 520;

/** A master in a hurry, for the jump over many levels. */
const master = <Person who="hurry" x={150} y={HEIGHT / 2 - 16} scale={0.6} trick="walk" rest={2} />;

export default prefab(UIHeroInfoTipsDialog, (ui) => (
  <Dialog
    width={620}
    height={HEIGHT}
    title={t('hero.TipsTitle')}
    guests={{ who: master, room: 200 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Part of="panel" y={92} width={INNER} height={110}>
      <Text x={-150} width={200} height={60} size={42} ink={QUIET} bind={[ui, 'm_fromLabel']} />
      <Picture width={64} height={64} frame="main:arrow" />
      <Text x={150} width={200} height={70} size={52} ink={GOOD} bind={[ui, 'm_toLabel']} />
    </Part>
    <Text y={-8} width={INNER} height={74} size={27} bind={[ui, 'm_tipLabel']} />
    <Action kind="second" x={-134} y={-126} text={t('hero.TipsNo')} bind={[ui, 'm_noBtn']} />
    <Action x={134} y={-126} text={t('hero.TipsYes')} bind={[ui, 'm_yesBtn']} />
  </Dialog>
));
