import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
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
