import type { Stored } from '../Common/stored';

/**
 * How a field stands in the saved game. It lies in the field itself until `SavedFields` finds it there and puts the
 * value in its place.
 */
class Declaration<Value> {
  constructor(
    readonly names: readonly string[],
    readonly read: (...found: unknown[]) => Value,
    readonly write: (value: Value) => readonly unknown[],
  ) {}
}

/**
 * Declares a field that is saved:
 *
 *     private m_level = saved('Level', storedCount);
 *
 * `read` makes its value out of what stands under its name: `undefined` in a new game, and anything at all in a damaged
 * one. What `write` returns is stored, or the value as it is.
 */
export function saved<Value>(
  name: string,
  read: (found: unknown) => Value,
  write: (value: Value) => unknown = (value) => value,
): Value {
  return savedTogether([name], read, (value) => [write(value)]);
}

/** The same for a field that stands under several names, each with a part of it. */
export function savedTogether<Value>(
  names: readonly string[],
  read: (...found: unknown[]) => Value,
  write: (value: Value) => readonly unknown[],
): Value {
  return new Declaration(names, read, write) as Value;
}

/** All fields of an object that are saved, each with the value of a new game until something is read. */
export class SavedFields {
  private readonly holder: Record<string, unknown>;
  private readonly fields: [property: string, declaration: Declaration<unknown>][];

  constructor(holder: object) {
    this.holder = holder as Record<string, unknown>;
    this.fields = Object.entries(holder).filter((field): field is [string, Declaration<unknown>] => {
      return field[1] instanceof Declaration;
    });
    const names = this.fields.flatMap(([, declaration]) => declaration.names);
    const twice = names.find((name, place) => names.indexOf(name) !== place);
    if (twice) throw new Error(`two fields are saved as "${twice}"`);
    this.read({});
  }

  read(body: Stored): void {
    for (const [property, { names, read }] of this.fields) {
      this.holder[property] = read(...names.map((name) => body[name]));
    }
  }

  write(): Stored {
    const values = this.fields.flatMap(([property, { names, write }]) => {
      const parts = write(this.holder[property]);
      return names.map((name, place) => [name, parts[place]]);
    });
    return Object.fromEntries(values);
  }
}
