/*
 * Shows a decoration as one picture anchored at its foot and bound to m_model, through which
 * Territory_DecoBuilding can set the image.
 */
import { Box, Picture, prefab } from '@engine';
import { Territory_DecoBuilding } from '@game/ui/UITerritory/entities/Territory_DecoBuilding';

export default prefab(Territory_DecoBuilding, (decoration) => (
  <Box name="decoration" anchor={0}>
    <Picture name="model" anchor={[0.5, 0]} bind={[decoration, 'm_model']} />
  </Box>
));
