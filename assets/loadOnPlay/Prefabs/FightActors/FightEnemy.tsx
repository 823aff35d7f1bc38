import { Fighter } from '@assets/basic/Prefabs/kit';
import { prefab } from '@engine';
import { FightFigure } from '@game/ui/UIFight/FightFigure';

export default prefab(FightFigure, (figure) => <Fighter figure={figure} />);
