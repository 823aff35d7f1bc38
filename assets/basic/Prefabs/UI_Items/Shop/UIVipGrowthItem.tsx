/*
 * Lays out one VIP growth task as a row with a goods tile, task text, progress and a claim button.
 */
import { prefab, Rich, Text } from '@engine';
import { UIVipGrowthItem } from '@game/ui/UIShop/UIVipGrowthItem';
import { Action, Goods, PAPER, Part } from '../../kit';

const WIDTH = 714;

/**
 * The task text runs from x -206 to 124 and the button starts at 162, so the text field can widen
 * by 38 before they meet.
 */
export default prefab(UIVipGrowthItem, (item) => (
  <Part of="slip_jade" name="UIVipGrowthItem" width={WIDTH} height={112}>
    <Goods x={-272} size={92} bind={[item, 'm_tile']} />
    <Text
      anchor={[0, 0.5]}
      x={-206}
      y={16}
      width={330}
      height={38}
      size={27}
      align="left"
      bind={[item, 'm_taskLabel']}
    />
    <Rich
      anchor={[0, 0.5]}
      x={-206}
      y={-22}
      width={200}
      height={32}
      size={23}
      align="left"
      ground={PAPER}
      bind={[item, 'm_progressLabel']}
    />
    <Action kind="claim" size="S" x={250} width={176} bind={[item, 'm_button']} />
  </Part>
));
