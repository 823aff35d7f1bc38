/*
 * Gives Territory_Passer the shared Townsman as its body, bound to m_spriteAnim.
 */
import { prefab } from '@engine';
import { Territory_Passer } from '@game/ui/UITerritory/entities/Territory_Passer';
import { Townsman } from '../kit/Townsman';

export default prefab(Territory_Passer, (passer) => <Townsman bind={[passer, 'm_spriteAnim']} />);
