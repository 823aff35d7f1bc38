/*
 * Lays out a row with a building's picture, its name and a second small picture, over a slip that
 * is bound too.
 */
import { Box, Picture, prefab, Text } from '@engine';
import { UIBuildingNameItem } from '@game/ui/UIMiniMap/UIBuildingNameItem';
import { Part } from '../kit';

/**
 * The pictures keep to the edges, at -235 + 70 = -165 and 235 - 46 = 189; the name has a fixed
 * place and doesn't follow a new width.
 */
const WIDTH = 470;
const HEIGHT = 92;

export default prefab(UIBuildingNameItem, (item) => (
  <Box name="UIBuildingNameItem" width={WIDTH} height={HEIGHT}>
    <Part of="slip_indigo" width={WIDTH} height={HEIGHT} bind={[item, 'm_slip']} />
    <Picture name="building" x={-WIDTH / 2 + 70} width={84} height={84} bind={[item, 'm_picture']} />
    <Text x={20} width={260} height={56} size={30} align="left" bind={[item, 'm_nameLabel']} />
    <Picture name="school" x={WIDTH / 2 - 46} width={52} height={52} bind={[item, 'm_jobTypeIcon']} />
  </Box>
));
