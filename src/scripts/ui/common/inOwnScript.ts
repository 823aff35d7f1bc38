import { tongueOf } from '@game/Common/languages';
import { GameDataManager } from '@game/GameData/GameDataManager';

/** The picture of a fight's outcome in the player's language. */
export const inOwnScript = (picture: string): string =>
  picture + tongueOf(GameDataManager.Instance.UserData.Language).outcome;
