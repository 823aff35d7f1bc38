/*
 * Wraps a single picture as a prefab, without a component class.
 */
import { Picture, picturePrefab } from '@engine';

export default picturePrefab(() => <Picture name="yun1" frame="Effects/yun1" />);
