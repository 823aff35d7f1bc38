import { ConfigType } from '@content/ConfigType';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the arena, and tells how far the player has climbed there and how often he can still fight today. */
export class UIArenaItem extends UIPlaceItem {
  protected override readonly place = 'arena';
  protected override readonly window = WindowID.UIArenaDialog;

  protected override get note(): string {
    const { ArenaRank, RemainChallengeTimes: num } = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    return t('arena.standing', {
      rank: ConfigManager.Instance.GetConfigNameByType(ConfigType.PVPRank, ArenaRank, 'Name'),
      num,
    });
  }
}
