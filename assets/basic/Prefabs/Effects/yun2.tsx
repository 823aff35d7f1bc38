/*
 * Wraps one still picture as a prefab that binds no fields.
 */
import { Picture, picturePrefab } from '@engine';

export default picturePrefab(() => <Picture name="yun2" frame="Effects/yun2" />);
