import type { Stored } from '@game/Common/stored';
import { SaveDataType } from '../GameDataUtils';
import { saveWriter } from '../saveWriter';

/** Something that a record holds many of: a building, a chapter, a task. It is saved with its record. */
export abstract class BaseItemModel {
  /** What was stored, with whatever this version of the game doesn't know. */
  private stored: Stored = {};

  constructor(protected readonly m_savedataType: SaveDataType) {}

  /** Takes over what was stored. */
  UnSerialized(stored: Stored): void {
    this.stored = stored;
  }

  /** The fields to be stored, under their names. */
  protected abstract Pack(): Stored;

  toJSON(): Stored {
    return { ...this.stored, ...this.Pack() };
  }

  /** Has the record that holds this written. */
  SaveData(): void {
    saveWriter.request(SaveDataType[this.m_savedataType]);
  }
}
