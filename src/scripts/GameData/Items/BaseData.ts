import type { Stored } from '@game/Common/stored';
import { SaveDataType } from '../GameDataUtils';
import { SavedFields } from '../saved';
import { type SavedRecord, saveWriter } from '../saveWriter';

/**
 * One part of the saved game. It keeps its state in fields and is written, as one text, soon after it changed.
 *
 * A field that is saved says so where it is declared, with `saved(…)`. Whatever else the body holds stays there.
 */
export abstract class BaseData implements SavedRecord {
  SaveDataType = SaveDataType.None;
  /** The body as it was read or last written. */
  protected m_saveData: Stored = {};
  private fields: SavedFields | undefined;

  get SaveKey(): string {
    return SaveDataType[this.SaveDataType];
  }

  Init(type: SaveDataType): void {
    this.SaveDataType = type;
    this.fields = new SavedFields(this);
    saveWriter.adopt(this);
  }

  /** Reads all fields. Records that have more to do then, like the renewal of a day, do it after this. */
  ReadData(): void {
    this.m_saveData = saveWriter.read(this.SaveKey) ?? {};
    this.fields?.read(this.m_saveData);
  }

  /** Marks the record as changed. It is saved at the end of the frame, once for all its changes. */
  SaveData(): void {
    if (saveWriter.isAdopted(this)) saveWriter.request(this.SaveKey);
  }

  /** Adds to the body what is calculated only when it is written. */
  protected PackData(_body: Stored): void {}

  Serialize(): string {
    Object.assign(this.m_saveData, this.fields?.write());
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
