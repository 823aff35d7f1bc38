import { Picture, picturePrefab } from '@engine';

/** Something gained, on its way to where it is counted. */
export default picturePrefab(() => <Picture name="UIDropItem" width={54} height={54} />);
