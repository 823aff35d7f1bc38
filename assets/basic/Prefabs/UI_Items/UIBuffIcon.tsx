/*
 * Draws a buff as a single picture bound to `m_icon`.
 */
import { Picture, prefab } from '@engine';
import { UIBuffIcon } from '@game/ui/UIFight/UIBuffIcon';

export default prefab(UIBuffIcon, (icon) => (
  <Picture name="UIBuffIcon" width={30} height={30} bind={[icon, 'm_icon']} />
));
