import { ConfigType } from '@content/ConfigType';
import type { BuildingRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';

/** The building on a place: places have ids of their own, and several towns may have the same kind of building. */
export function houseOn(levelBuildingID: string | number): BuildingRow | null {
  const config = ConfigManager.Instance;
  const place = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
  return place && config.GetConfigByType(ConfigType.Building, place.BuildingID);
}

/** The name or description of that building, in the player's language. */
export function houseText(levelBuildingID: string | number, column: 'Name' | 'BuildingDescribe'): string {
  const config = ConfigManager.Instance;
  const place = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
  return (place && config.GetConfigNameByType(ConfigType.Building, place.BuildingID, column)) || '';
}
