import { Box, Picture, prefab } from '@engine';
import { SkillFeatureIcon } from '@game/ui/UIFight/SkillFeatureIcon';

export default prefab(SkillFeatureIcon, (sign) => (
  <Box name="SkillFeatureIcon">
    <Picture name="icon" width={84} height={84} bind={[sign, 'm_icon']} />
  </Box>
));
