/*
 * Lays out the dialog for quick fights: the reward on top, then the number of fights and the
 * strength, the daily count, and a button that is either free or has a price. Words that change
 * are bound to the dialog's class, which also has to switch between the parts that share a place.
 */
import { SNOW } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHubiaoQuickDialog } from '@game/ui/UIJianghu/UIHubiaoQuickDialog';
import { Action, Dialog, Part, Person, QUIET } from '../kit';

/**
 * The figure on top is placed from this, at 690 / 2 + 20 = 365.
 */
const HEIGHT = 690;
/**
 * The three lines beside the sword start at -270 + 104 = -166 and are 540 - 126 = 414 wide, so
 * they end at 248, 22 short of the panel's edge.
 */
const INNER = 540;

/** The master in a hurry, who would fight ten times before breakfast. */
const hurry = <Person who="hurry" y={HEIGHT / 2 + 20} scale={0.56} trick="attack" rest={2} />;

/**
 * Two pairs share a place. The countdown and the line about tomorrow are both at -164 and both
 * start hidden; the free button and the one with a price are both at -250, and only the free one
 * starts visible. Whoever shows one of a pair must hide the other, or they overlap.
 */
export default prefab(UIHubiaoQuickDialog, (ui) => (
  <Dialog
    width={630}
    height={HEIGHT}
    title={t('Extra.quickFight')}
    guests={{ who: hurry, room: 190 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Part of="panel_good" y={150} width={INNER} height={236}>
      <Part of="glow" y={16} scale={2.6} />
      <Text y={84} width={INNER - 40} height={36} size={26} ink={QUIET} bind={[ui, 'm_rewardLabel']} />
      <Picture y={12} width={110} height={110} frame="main:token" />
      <Text y={-78} width={INNER - 60} height={62} size={50} bind={[ui, 'm_incomeLabel']} />
    </Part>
    <Part of="panel" y={-30} width={INNER} height={124}>
      <Picture x={-INNER / 2 + 56} width={70} height={70} frame="main:sword" />
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2 + 104}
        y={34}
        width={INNER - 126}
        height={38}
        align="left"
        size={29}
        bind={[ui, 'm_fightsLabel']}
      />
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2 + 104}
        y={2}
        width={INNER - 126}
        height={30}
        align="left"
        size={22}
        ink={QUIET}
        text={t('Extra.quickFightDes3')}
      />
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2 + 104}
        y={-34}
        width={INNER - 126}
        height={34}
        align="left"
        size={26}
        bind={[ui, 'm_strengthLabel']}
      />
    </Part>
    <Part of="pill" x={-INNER / 2 + 48} y={-118} width={96}>
      <Text width={80} height={36} size={24} ink={SNOW} bind={[ui, 'm_vipLabel']} />
    </Part>
    <Text x={54} y={-118} width={INNER - 120} height={36} size={25} bind={[ui, 'm_dailyLabel']} />
    <Box name="countdown" y={-164} active={false} bind={[ui, 'm_countdown']}>
      <Picture x={-200} width={40} height={40} frame="main:clock" />
      <Text x={-40} width={270} height={34} size={23} ink={QUIET} text={t('Extra.freeTimeCount')} />
      <Text x={170} width={140} height={36} size={27} bind={[ui, 'm_countdownLabel']} />
    </Box>
    <Text
      name="tomorrow"
      y={-164}
      width={INNER}
      height={34}
      size={23}
      ink={QUIET}
      text={t('Extra.freeReset')}
      active={false}
      bindNode={[ui, 'm_tomorrow']}
    />
    <Action kind="claim" size="L" y={-250} text={t('Extra.free')} bind={[ui, 'm_freeGetBtn']} />
    <Action
      kind="second"
      size="L"
      y={-250}
      text={t('Extra.quickFight')}
      price="0"
      active={false}
      bind={[ui, 'm_getBtn']}
    />
  </Dialog>
));
