import type { Stored } from '@game/Common/stored';
import { SaveDataType } from '../GameDataUtils';
import { saveWriter } from '../saveWriter';

/** The base of things of which a record holds many: buildings, chapters, tasks. They are saved with their record. */
export abstract class BaseItemModel {
  /** What was stored, with fields that this version of the game doesn't know. */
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

  /** Asks for the record that holds this to be saved. */
  SaveData(): void {
    saveWriter.request(SaveDataType[this.m_savedataType]);
  }
}
