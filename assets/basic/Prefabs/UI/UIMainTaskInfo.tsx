/*
 * Lays out the dialog of one town task: its picture, words and progress, the reward, and a button
 * either to go to the task or to collect. The contents are bound to the dialog's class.
 */
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIMainTaskInfo } from '@game/ui/mainTask/UIMainTaskInfo';
import { Action, Dialog, Heading, Meter, Part, Price } from '../kit';

/**
 * The progress bar takes 520 - 48 = 472, a margin of 24 on each side.
 */
const INNER = 520;

/**
 * Both buttons are at -208 and neither is hidden here, so the class must show just one. The small
 * sign sits on the lower right corner of the icon and shares its box, so they move together.
 */
export default prefab(UIMainTaskInfo, (ui) => (
  <Dialog width={620} height={640} host="post" title={t('Extra.townTask')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="panel" y={142} width={INNER} height={220}>
      <Box x={-176} y={24}>
        <Picture name="icon" width={112} height={112} bind={[ui, 'm_taskIcon']} />
        <Picture name="sign" x={42} y={-36} width={48} height={48} bind={[ui, 'm_taskSubIcon']} />
      </Box>
      <Text
        x={72}
        y={24}
        width={340}
        height={140}
        size={28}
        lineHeight={40}
        align="left"
        bind={[ui, 'm_taskContentLabel']}
      />
      <Meter y={-76} width={INNER - 48} bind={[ui, 'm_taskProgBar']} bindText={[ui, 'm_taskProgLabel']} />
    </Part>
    <Heading y={-2} width={INNER} text={t('Extra.reward')} />
    <Part of="panel_good" y={-82} width={INNER} height={106}>
      <Price size={44} bind={[ui, 'm_reward']} />
    </Part>
    <Action size="L" y={-208} text={t('Extra.goFinish')} bind={[ui, 'm_gotoBtn']} />
    <Action kind="claim" size="L" y={-208} text={t('Extra.getReward')} bind={[ui, 'm_receiveBtn']} />
  </Dialog>
));
