import { Box, Picture, prefab } from '@engine';
import { SkillFlyEffect } from '@game/ui/UIFight/SkillFlyEffect';

export default prefab(SkillFlyEffect, (effect) => (
  <Box name="SkillFlyEffect">
    <Box name="render" bind={[effect, 'm_renderContainer']}>
      <Picture name="thing" anchor={[1, 0.5]} bind={[effect, 'm_sp']} />
    </Box>
  </Box>
));
