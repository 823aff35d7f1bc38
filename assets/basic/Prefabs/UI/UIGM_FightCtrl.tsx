import { Box, Column, type Node, prefab } from '@engine';
import { UIGM_FightCtrl } from '@game/ui/UIGM/UIGM_FightCtrl';
import { Action, Part } from '../kit';
import actor from '../UI_Items/UIGMItem_CtrlIActor';

const WIDTH = 730;
const SIDE = 416;
const HEIGHT = 2 * SIDE + 110;

export default prefab(UIGM_FightCtrl, (ui) => {
  ui.m_actorPrefab = actor;
  const side = (name: 'm_heroes' | 'm_enemies', top: number): Node => (
    <Column name={name} anchor={[0.5, 1]} y={top} width={WIDTH} padding={6} bind={[ui, name]} />
  );
  return (
    <Box name="UIGM_FightCtrl">
      <Part of="panel" width={WIDTH} height={HEIGHT} blocks>
        <Action kind="main" size="M" x={-236} y={HEIGHT / 2 - 60} text="直接胜利" bind={[ui, 'm_winBtn']} />
        <Action kind="second" size="M" y={HEIGHT / 2 - 60} text="直接失败" bind={[ui, 'm_failBtn']} />
        <Action name="close" kind="second" size="M" x={236} y={HEIGHT / 2 - 60} text="关闭" bind={[ui, 'm_closeBtn']} />
        {side('m_heroes', HEIGHT / 2 - 108)}
        {side('m_enemies', HEIGHT / 2 - 108 - SIDE)}
      </Part>
    </Box>
  );
});
