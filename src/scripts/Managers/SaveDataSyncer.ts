import { clock, storage, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { isStored, type Stored } from '@game/Common/stored';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { saveWriter } from '@game/GameData/saveWriter';
import { BaseManager } from '../Common/BaseManager';
import { AppPlatformManager } from './AppPlatformManager';

/**
 * Copies the saved game as a whole. No host offers a place to send the copy to, so both exchanges are over as soon as
 * they are asked for, and the device's own storage is what counts.
 */
export class SaveDataSyncer extends BaseManager {
  readonly DataVersion = '1.0.0';
  EnableUpload = false;

  static get Instance(): SaveDataSyncer {
    return BaseManager.single(SaveDataSyncer);
  }

  /** Brings the newer game of another device. */
  UpdateSaveData(onDone?: () => void): void {
    onDone?.();
  }

  UploadSaveData(onDone?: () => void): void {
    onDone?.();
  }

  /** The saved game as one text that may leave the device: the player's password stays here. */
  SerializeSaveData(): string {
    const { UserData } = GameDataManager.Instance;
    UserData.UpdateTotalPlayTime();
    return JSON.stringify({
      AppVersion: AppUtils.VersionName,
      SaveTime: clock.now(),
      TotalPlayTime: UserData.GetTotalPlayTime(),
      DataVersion: this.DataVersion,
      Platform: system.platform,
      MiniPlatform: AppPlatformManager.Instance.AppPlatform,
      openId: UserData.UserOpenId,
      localStorage: this.SerializeLocalStorage().replaceAll(UserData.GuestPassword, ''),
    });
  }

  /** Goes on with a saved game that came as one text. False when it is none. */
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

  /** What the device keeps under other keys stays. */
  UnserializeLocalStorage(text: string): boolean {
    const texts = parse(text, '存档里的本地存储数据字段值 JSON解析失败 err:');
    if (!texts) return false;
    const game = GameDataManager.Instance;
    // What the records had is written before and forgotten after, so that it never lands on what came.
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
