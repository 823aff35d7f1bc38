/*
 * Wraps the kit's `Copies` as the prefab of a `CopyTile`.
 */
import { prefab } from '@engine';
import { CopyTile } from '@game/ui/UIHero/CopyTile';
import { Copies } from '../kit';

export default prefab(CopyTile, (tile) => <Copies name="UIHeroExchangeItem" tile={tile} />);
