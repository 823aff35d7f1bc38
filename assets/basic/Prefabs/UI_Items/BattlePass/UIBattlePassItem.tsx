/*
 * Lays out one level of the battle pass as a row: the free cell on the left, the rail with the
 * level badge, and two paid cells on a tinted plate to the right. The three cells come from one
 * helper, which creates a component for the cell, files it on the row under its column and binds
 * the cell's parts to it.
 */
import { SNOW, tones } from '@art/palette';
import { Box, type Node, Picture, Plate, prefab, Tap, Text } from '@engine';
import type { PassColumn } from '@game/GameData/Items/SaveData_BattlePass';
import { PassCell } from '@game/ui/UIBattlePass/PassCell';
import { UIBattlePassItem } from '@game/ui/UIBattlePass/UIBattlePassItem';
import { Goods, Part, RedPoint } from '../../kit';

/**
 * The rail's two bars reach 76 from the middle, 13 past the row's edge at 63, so they can meet
 * those of the neighbouring rows. They overlap by 8 behind the badge.
 */
const ROW = { width: 706, height: 126 };
/** The rail with the levels, between what is free and what is not. */
const RAIL = -114;

function cell(item: UIBattlePassItem, column: PassColumn, x: number, frame: string): Node {
  // A fresh one for every column, since the binds below fill its fields and a shared one would
  // keep just the last cell's parts.
  const it = new PassCell();
  item.m_cells[column] = it;
  return (
    <Tap name={column} x={x} width={120} height={116} has={[it]} bind={[it, 'm_button']}>
      <Part of="glow" scale={1.5} color="#ffe07a" active={false} bindNode={[it, 'm_glow']} />
      <Goods size={100} frame={frame} bind={[it, 'm_tile']} />
      <Picture x={38} y={36} width={42} height={42} frame="main:lock" active={false} bindNode={[it, 'm_lock']} />
      <RedPoint x={44} y={42} active={false} bind={[it, 'm_redPoint']} />
    </Tap>
  );
}

export default prefab(UIBattlePassItem, (item) => (
  <Box name="level" {...ROW}>
    <Part of="card" {...ROW} bind={[item, 'm_ground']}>
      <Plate x={121} width={436} height={ROW.height - 12} fill="#d9bfe6" opacity={110} />
    </Part>
    <Picture name="upper" x={RAIL} y={36} width={36} height={80} bind={[item, 'm_upperBar']} />
    <Picture name="lower" x={RAIL} y={-36} width={36} height={80} bind={[item, 'm_lowerBar']} />
    <Part of="level_ash" x={RAIL} scale={1.15} bind={[item, 'm_levelNode']}>
      <Text
        width={50}
        height={32}
        size={24}
        ink={SNOW}
        outline={{ color: tones.lacquer.deep, width: 3 }}
        bind={[item, 'm_levelLabel']}
      />
    </Part>
    {cell(item, 'Normal', -246, 'common:fra_bag_01')}
    <Box name="king" x={121} bind={[item, 'm_king']}>
      {cell(item, 'King1', -76, 'common:fra_bag_04')}
      {cell(item, 'King2', 76, 'common:fra_bag_03')}
    </Box>
  </Box>
));
