import { ConfigType } from '@content/ConfigType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the arena, and tells how far the player has climbed there. */
export class UIArenaItem extends UIPlaceItem {
  protected override readonly place = 'arena';
  protected override readonly window = WindowID.UIArenaDialog;

  protected override get note(): string {
    const { ArenaRank } = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    return ConfigManager.Instance.GetConfigNameByType(ConfigType.PVPRank, ArenaRank, 'Name');
  }
}
