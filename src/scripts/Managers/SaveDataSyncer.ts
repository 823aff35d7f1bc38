import { clock, storage, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { saveWriter } from '@game/GameData/saveWriter';
import { BaseManager } from './BaseManager';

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

  /** The saved game as one text. */
  SerializeSaveData(): string {
    const { UserData } = GameDataManager.Instance;
    UserData.UpdateTotalPlayTime();
    return JSON.stringify({
      AppVersion: AppUtils.VersionName,
      SaveTime: clock.now(),
      TotalPlayTime: UserData.GetTotalPlayTime(),
      DataVersion: this.DataVersion,
      Platform: system.platform,
      openId: UserData.UserOpenId,
      localStorage: this.SerializeLocalStorage(),
    });
  }

  SerializeLocalStorage(): string {
    GameDataManager.Instance.flush();
    const keys = storage.keys().filter((key) => !saveWriter.isOwnKey(key));
    return JSON.stringify(Object.fromEntries(keys.map((key) => [key, storage.get(key)])));
  }
}
