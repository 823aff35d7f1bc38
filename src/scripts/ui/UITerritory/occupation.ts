import type { LevelBuildingRow } from '@content/rows';
import { BattleManager } from '@game/Fight/BattleManager';
import { TerritoryBuildUnlockType } from './TerritoryUtils';

/** Whether a building can be bought; as long as there are no fights, each one can. */
export const isForSale = ({ UnlockStyle }: LevelBuildingRow): boolean =>
  !BattleManager.IsOpen || UnlockStyle !== TerritoryBuildUnlockType.Fight;

/** Whether a building can be won from its guards. */
export const isGuarded = ({ UnlockStyle }: LevelBuildingRow): boolean =>
  BattleManager.IsOpen && UnlockStyle !== TerritoryBuildUnlockType.Coin;
