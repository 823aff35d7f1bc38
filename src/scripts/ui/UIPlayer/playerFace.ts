import { ConfigType } from '@content/ConfigType';
import type { Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AtlasType } from '@game/Managers/AtlasManager';
import { UIUtils } from '../common/UIUtils';

/** The portrait of players who haven't chosen one. */
const FIRST_PORTRAIT = '1301';

/** The longest name that fits, in narrow letters: a Chinese one counts as two. */
const NAME_WIDTH = 8;

/** The player's name as it fits beside his face. */
export function shownName(): string {
  const { UserNickname } = GameDataManager.Instance.UserData;
  return UserNickname ? StringUtils.ShortenText(UserNickname, NAME_WIDTH, '..') : t('caption.nameless');
}

/** The portrait that the player has chosen, a row of `Headportrait`. */
export const chosenPortrait = (): string => GameDataManager.Instance.UserData.UserAvatar || FIRST_PORTRAIT;

/** Shows the player's face: a portrait of the game or, in a mini-game, the picture that he has there. */
export function showPlayerFace(sprite: Sprite): void {
  const source = AppUtils.isAppOrTestBuild()
    ? ConfigManager.Instance.GetConfigByType(ConfigType.Headportrait, chosenPortrait())?.Icon
    : GameDataManager.Instance.UserData.UserAvatar;
  if (source) UIUtils.SetAvatarIcon(sprite, source, AtlasType.heroIcon);
}
