import { clock, storage, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { isStored, type Stored } from '@game/Common/stored';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { saveWriter } from '@game/GameData/saveWriter';
import { BaseManager } from '../Common/BaseManager';
import { AppPlatformManager } from './AppPlatformManager';

/**
 * Exports and imports the saved game as a whole. No host has a place to send the copy to, so upload and download end at
 * once, and the device's own storage is what counts.
 */
export class SaveDataSyncer extends BaseManager {
  readonly DataVersion = '1.0.0';
  EnableUpload = false;

  static get Instance(): SaveDataSyncer {
    return BaseManager.single(SaveDataSyncer);
  }

  /** Would load a newer game from another device. */
  UpdateSaveData(onDone?: () => void): void {
    onDone?.();
  }

  UploadSaveData(onDone?: () => void): void {
    onDone?.();
  }

  /** The saved game as one text that may leave the device, so without the player's account. */
  SerializeSaveData(): string {
    const { UserData } = GameDataManager.Instance;
    UserData.UpdateTotalPlayTime();
    const texts = JSON.parse(this.SerializeLocalStorage());
    const { UserAccount: _, ...player } = JSON.parse(texts[UserData.SaveKey]);
    return JSON.stringify({
      AppVersion: AppUtils.VersionName,
      SaveTime: clock.now(),
      TotalPlayTime: UserData.GetTotalPlayTime(),
      DataVersion: this.DataVersion,
      Platform: system.platform,
      MiniPlatform: AppPlatformManager.Instance.AppPlatform,
      openId: UserData.UserOpenId,
      localStorage: JSON.stringify({ ...texts, [UserData.SaveKey]: JSON.stringify(player) }),
    });
  }

  /** Replaces the saved game by one from a text. False when the text is none. */
  UnSerializeSaveData(snapshot: string): boolean {
    const saved = parse(snapshot, '存档数据 JSON解析失败 err:');
    if (!saved) return false;
    if (typeof saved.localStorage === 'string') return this.UnserializeLocalStorage(saved.localStorage);
    console.error('存档数据为空');
    return false;
  }

  SerializeLocalStorage(): string {
    GameDataManager.Instance.flush();
    const keys = storage.keys().filter((key) => !saveWriter.isOwnKey(key));
    return JSON.stringify(Object.fromEntries(keys.map((key) => [key, storage.get(key)])));
  }

  /** Writes the texts to the device's storage. Those under other keys stay. */
  UnserializeLocalStorage(text: string): boolean {
    const texts = parse(text, '存档里的本地存储数据字段值 JSON解析失败 err:');
    if (!texts) return false;
    const game = GameDataManager.Instance;
    // Saves the records and then reads them anew, so that pending changes can't overwrite the new texts.
    game.flush();
    const isWritten = storage.setAll(new Map(Object.entries(texts).map(([key, value]) => [key, String(value)])));
    game.ReadAll();
    return isWritten;
  }
}

function parse(text: string, complaint: string): Stored | undefined {
  try {
    const value: unknown = JSON.parse(text);
    if (isStored(value)) return value;
    console.error(complaint, 'this is no saved game');
  } catch (error) {
    console.error(complaint, error);
  }
  return undefined;
}
