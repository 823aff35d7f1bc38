/*
 * Gives Territory_Idler the shared Townsman as its body, bound to m_spriteAnim.
 */
import { prefab } from '@engine';
import { Territory_Idler } from '@game/ui/UITerritory/entities/Territory_Idler';
import { Townsman } from '../kit/Townsman';

export default prefab(Territory_Idler, (idler) => <Townsman bind={[idler, 'm_spriteAnim']} />);
