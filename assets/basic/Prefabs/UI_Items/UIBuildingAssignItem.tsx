/*
 * Lays out a list row with a worker on the left and, on the right, an assign button and a rich
 * label that share one centre, so only one of the two can be read at a time.
 */
import { Box, prefab, Rich } from '@engine';
import { t } from '@game/Common/i18n';
import { UIBuildingAssignItem } from '@game/ui/UITerritory/UIBuildingAssignItem';
import { Action, Part, QUIET, Worker } from '../kit';

const WIDTH = 702;
const HEIGHT = 178;

/**
 * The origin is the middle of the top edge, so the content hangs below it. The slip's centre is at
 * -89 + 3 = -86 and it is 172 high, which leaves 6 free at the bottom.
 */
export default prefab(UIBuildingAssignItem, (row) => (
  <Box name="UIBuildingAssignItem" anchor={[0.5, 1]} width={WIDTH} height={HEIGHT}>
    <Part of="slip_jade" y={-HEIGHT / 2 + 3} width={WIDTH} height={HEIGHT - 6} />
    <Box y={-HEIGHT / 2 + 2}>
      <Worker x={-WIDTH / 2 + 30} width={470} bind={[row, 'm_worker']} />
      <Action size="M" x={WIDTH / 2 - 98} width={160} text={t('Extra.zhipai')} bind={[row, 'm_assignBtn']} />
      <Rich
        x={WIDTH / 2 - 98}
        width={168}
        height={140}
        size={21}
        ink={QUIET}
        fit="shrink"
        bind={[row, 'm_unassignLabel']}
      />
    </Box>
  </Box>
));
