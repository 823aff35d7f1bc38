import { Box, Button, Picture, prefab } from '@engine';
import { Territory_Building } from '@game/ui/UITerritory/entities/Territory_Building';

export default prefab(Territory_Building, (building) => {
  const button = new Button();
  // The whole house bounces instead.
  button.pressedScale = 1;
  const picture = <Picture name="sprite" anchor={[0.5, 0]} has={[button]} bind={[building, 'm_model']} />;
  // In the picture's corners is only air, but the ground with the arrow before the door belongs to the house.
  picture.hitTest = (x, y) => Math.abs(x) < picture.width * 0.4 && y > -60 && y < picture.height * 0.88;
  return (
    <Box name="building" anchor={0}>
      {picture}
    </Box>
  );
});
