import { type Stored, storedText } from '@game/Common/stored';
import { SaveDataType } from '../GameDataUtils';
import { SavedFields, saved } from '../saved';
import { saveWriter } from '../saveWriter';

/**
 * The base of things of which a record holds many: buildings, chapters, tasks. They are saved with their record, and
 * declare with `saved(…)` which of their fields are.
 */
export abstract class BaseItemModel {
  /** Its row in the sheet of its kind. */
  ItemID = saved('ItemID', storedText);

  /** What was stored, with fields that this version of the game doesn't know. */
  private stored: Stored = {};
  private fields!: SavedFields;

  protected constructor(protected readonly m_savedataType: SaveDataType) {}

  /** A new one for a row, to be saved with that record. */
  static of<Model extends BaseItemModel>(this: { prototype: Model }, record: SaveDataType, itemID: string): Model {
    const model = new (this as unknown as new (record: SaveDataType) => Model)(record);
    model.fields = new SavedFields(model);
    model.ItemID = itemID;
    return model;
  }

  /** Takes over what was stored. */
  UnSerialized(stored: Stored): void {
    const { ItemID } = this;
    this.stored = stored;
    this.fields.read(stored);
    this.ItemID ||= ItemID;
  }

  toJSON(): Stored {
    return { ...this.stored, ...this.fields.write() };
  }

  /** Asks for the record that holds this to be saved. */
  SaveData(): void {
    saveWriter.request(SaveDataType[this.m_savedataType]);
  }
}
