/*
 * Builds the dialog for moving on to the next town: the reward and income to come, the things that
 * are kept, a note on what is lost, and the button to go. The reward tile has a component of its
 * own, which holds its picture and number, while the rest is bound to the window.
 */
import { INK, tones } from '@art/palette';
import { Box, Picture, prefab, Rich, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIRewardIcon } from '@game/ui/common/UIRewardIcon';
import { UINextLevelArea } from '@game/ui/UIMain/UINextLevelArea';
import { Action, Dialog, Heading, PAPER, Part } from '../kit';

const WIDTH = 640;
/**
 * Common width of the headings and panels, which leaves 50 free on each side of the dialog.
 */
const INNER = 540;

/** Heroes, their tokens, yuanbao and the backpack travel with the player. */
const kept = ['hero', 'token', 'ingot', 'bag'];

export default prefab(UINextLevelArea, (ui) => {
  // One instance serves in three places: the window keeps it, the tile's box carries it, and the
  // picture and number are bound to its fields. A second instance in any of these would leave the
  // window talking to a component without a picture.
  const reward = new UIRewardIcon();
  ui.m_rewardIcon = reward;
  // The kept icons stand at (index - 1.5) * 124, so at -186, -62, 62 and 186; the 1.5 centres
  // exactly four and must change with their number. The panel in m_unfinishTips covers -267 to
  // -137, where the button at -226 lies too, so it matters which of the two the window shows.
  return (
    <Dialog width={WIDTH} height={720} host="house" title={t('Extra.gotoNextTown')} bindClose={[ui, 'm_closeBtn']}>
      <Heading y={268} width={INNER} text={t('Extra.GetNextReward')} />
      <Part of="panel_good" y={172} width={INNER} height={136}>
        <Box x={-130} has={[reward]}>
          <Picture y={14} width={92} height={92} bind={[reward, 'm_rewardIcon']} />
          <Text y={-46} width={220} height={34} size={27} bind={[reward, 'm_rewardNumLabel']} />
        </Box>
        <Part of="seam" width={4} height={96} />
        <Box x={130}>
          <Picture y={14} width={84} height={84} frame="main:home" />
          <Text y={-46} width={236} height={34} size={27} ink={tones.jade.dk} bind={[ui, 'm_incomeLabel']} />
        </Box>
      </Part>
      <Heading y={66} width={INNER} text={t('Extra.KeepItem')} />
      {kept.map((icon, index) => (
        <Picture x={(index - 1.5) * 124} y={-6} width={80} height={80} frame={`main:${icon}`} />
      ))}
      <Box bind={[ui, 'm_rewardTips']}>
        <Picture x={-INNER / 2 + 40} y={-98} width={66} height={66} grey frame="main:coin" />
        <Rich
          x={46}
          y={-98}
          width={INNER - 96}
          height={80}
          size={26}
          ink={INK}
          ground={PAPER}
          text={t('Extra.LostItem')}
        />
      </Box>
      <Box bind={[ui, 'm_unfinishTips']}>
        <Part of="panel_inset" y={-202} width={INNER} height={130}>
          <Picture x={-214} width={76} height={76} frame="main:lock" />
          <Rich x={44} width={400} height={90} size={28} ink={INK} text={t('Extra.unfinish')} />
        </Part>
      </Box>
      <Action size="L" y={-226} text={t('Extra.moveto')} bind={[ui, 'm_gotoBtn']} />
    </Dialog>
  );
});
