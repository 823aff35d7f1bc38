/*
 * Lays out the dialog that sums up a run of fights: a line each for wins and losses, four prizes
 * with notes, and a button to collect. Only the fixed words and places are set here; the numbers
 * and prizes are bound to fields of the dialog's class, which fills them.
 */
import { type Bind, Box, type Label, type Node, Picture, prefab, Row, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHubiaoMopUpDialog } from '@game/ui/UIJianghu/UIHubiaoMopUpDialog';
import { Action, Dialog, GOOD, Goods, Part, Person, QUIET, TOO_DEAR } from '../kit';

/**
 * The clerk is placed from this too, at 640 / 2 - 6 = 314, so he moves with the dialog's height.
 */
const HEIGHT = 640;
/**
 * Four prizes of 118 with three gaps of 14 take 514, which just fits.
 */
const INNER = 540;
/** Tokens, yuanbao and both keys: more can't be won at once. */
const KINDS = [0, 1, 2, 3];

/** The clerk, who has kept the books of the fights. */
const clerk = <Person who="rat" x={170} y={HEIGHT / 2 - 6} scale={0.56} trick="win" rest={3} />;

/** A line for the fights that were won, or for the one that was lost. */
function count(y: number, icon: string, text: string, ink: string, bind: Bind<UIHubiaoMopUpDialog, Label>): Node {
  // Picture and words are measured from the left edge, at -226 and -192, the number from the right
  // edge, at 242.
  return (
    <Box y={y}>
      <Picture x={-INNER / 2 + 44} width={44} height={44} frame={`main:${icon}`} />
      <Text anchor={[0, 0.5]} x={-INNER / 2 + 78} width={200} height={36} align="left" size={27} text={text} />
      <Text
        anchor={[1, 0.5]}
        x={INNER / 2 - 28}
        width={240}
        height={40}
        align="right"
        size={31}
        ink={ink}
        bind={bind}
      />
    </Box>
  );
}

/**
 * The lost fight has a box around it so that the whole line can be reached as m_failRow. Each kind
 * is the index in both m_prizes and m_prizeNotes, so a prize and its note stay together.
 */
export default prefab(UIHubiaoMopUpDialog, (ui) => (
  <Dialog
    width={630}
    height={HEIGHT}
    title={t('Extra.reward')}
    guests={{ who: clerk, room: 130 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Part of="panel" y={178} width={INNER} height={130}>
      {count(30, 'tick', t('Extra.winFight'), GOOD, [ui, 'm_winLabel'])}
      <Box bind={[ui, 'm_failRow']}>{count(-30, 'cross', t('Extra.failFight'), TOO_DEAR, [ui, 'm_failLabel'])}</Box>
    </Part>
    <Part of="panel_good" y={-22} width={INNER} height={220}>
      <Row name="prizes" width={INNER} height={180} gap={14} justify="center" resizes={false}>
        {KINDS.map((kind) => (
          <Box name="prize" width={118} height={170}>
            <Goods y={24} bind={[ui.m_prizes, kind]} />
            <Text y={-62} width={124} height={44} size={19} ink={QUIET} bind={[ui.m_prizeNotes, kind]} />
          </Box>
        ))}
      </Row>
    </Part>
    <Action kind="claim" size="L" y={-226} text={t('Extra.collect')} bind={[ui, 'm_getBtn']} />
  </Dialog>
));
