/*
 * Lays out a daily task row: icon, name, description and rewards on the left, and on the right one
 * place shared by three buttons and a seal. None of these four starts hidden, so the row's code
 * has to choose which one shows. The origin is at the top edge; the slip is lowered by half the
 * height, and its children count from its middle.
 */
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIDailyTaskItem } from '@game/ui/dailyTask/UIDailyTaskItem';
import { Action, Part, Price, QUIET } from '../kit';

const WIDTH = 630;
const HEIGHT = 118;
/**
 * Where the texts begin: -315 + 118 = -197, which is 8 beyond the right edge of the icon's inset
 * at -205.
 */
const LEFT = -WIDTH / 2 + 118;
/**
 * The buttons reach from 227 - 73 = 154 to 300; the name, 338 wide, ends before them at 141.
 */
const BUTTON = { x: WIDTH / 2 - 88, width: 146, size: 'S' } as const;
/**
 * Anchored at the left middle, so `x` is where the letters begin, whatever the width.
 */
const text = { anchor: [0, 0.5], x: LEFT, align: 'left' } as const;

export default prefab(UIDailyTaskItem, (row) => (
  <Box name="UIDailyTaskItem" anchor={[0.5, 1]} width={WIDTH} height={HEIGHT}>
    <Part of="slip_gold" y={-HEIGHT / 2} width={WIDTH} height={HEIGHT} bind={[row, 'm_ground']}>
      <Part of="panel_inset" x={-WIDTH / 2 + 68} width={84} height={84} />
      <Picture name="icon" x={-WIDTH / 2 + 68} width={74} height={74} bind={[row, 'm_taskIcon']} />
      <Text {...text} y={31} width={338} height={34} size={26} bind={[row, 'm_nameLabel']} />
      <Text {...text} y={1} width={338} height={28} size={21} ink={QUIET} bind={[row, 'm_descLabel']} />
      <Text {...text} y={-32} width={90} height={28} size={21} ink={QUIET} text={t('Extra.reward:')} />
      <Price x={LEFT + 140} y={-32} size={23} bind={[row, 'm_reward']} />
      <Price x={LEFT + 246} y={-32} size={23} bind={[row, 'm_rewardExp']} />
      <Action {...BUTTON} kind="claim" text={t('Extra.get')} bind={[row, 'm_receiveBtn']} />
      <Action {...BUTTON} kind="second" text={t('Extra.moveto')} bind={[row, 'm_goBtn']} />
      <Action {...BUTTON} kind="off" icon="main:lock" bind={[row, 'm_lockBtn']} />
      <Part of="seal" x={BUTTON.x} angle={9} scale={0.94} bindNode={[row, 'm_gotSprite']}>
        <Text width={72} height={56} size={30} ink="#fbf6ea" text={t('Extra.taskDone')} />
      </Part>
    </Part>
  </Box>
));
