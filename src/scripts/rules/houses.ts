import { ConfigType } from '@content/ConfigType';
import type { BuildingRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';

/** What stands on a place: a town's places have ids of their own, and several towns may have the same kind of house. */
export function houseOn(levelBuildingID: string | number): BuildingRow | null {
  const config = ConfigManager.Instance;
  const place = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
  return place && config.GetConfigByType(ConfigType.Building, place.BuildingID);
}

/** What that house is called, or what is told of it, in the player's language. */
export function houseText(levelBuildingID: string | number, column: 'Name' | 'BuildingDescribe'): string {
  const config = ConfigManager.Instance;
  const place = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
  return (place && config.GetConfigNameByType(ConfigType.Building, place.BuildingID, column)) || '';
}
