import type { Stored } from '@game/Common/stored';
import { SaveDataType } from '../GameDataUtils';
import { type SavedRecord, saveWriter } from '../saveWriter';

/**
 * One part of the saved game. It keeps its state in fields and is written, as one text, soon after it changed.
 *
 * A record reads its fields in `ReadData` (after the base has fetched the body) and copies them back in `PackData`.
 * Whatever else the body holds stays there.
 */
export abstract class BaseData implements SavedRecord {
  SaveDataType = SaveDataType.None;
  /** The body as it was read or last written. */
  protected m_saveData: Stored = {};

  get SaveKey(): string {
    return SaveDataType[this.SaveDataType];
  }

  Init(type: SaveDataType): void {
    this.SaveDataType = type;
    saveWriter.adopt(this);
  }

  ReadData(): void {
    this.m_saveData = saveWriter.read(this.SaveKey) ?? {};
  }

  /** Marks the record as changed. It is saved at the end of the frame, once for all its changes. */
  SaveData(): void {
    if (saveWriter.isAdopted(this)) saveWriter.request(this.SaveKey);
  }

  /** Copies the record's fields into the body. */
  protected PackData(_body: Stored): void {}

  Serialize(): string {
    this.PackData(this.m_saveData);
    return JSON.stringify(this.m_saveData);
  }

  Clear(): void {
    this.m_saveData = {};
  }

  /** Called when the date has changed since the record was read or last asked: renews what is due daily. */
  OnNewDay(): void {}

  OnUpdateSecond(): void {}

  /** Runs on every frame, so it has to be cheap. */
  OnUpdate(_seconds: number): void {}
}
