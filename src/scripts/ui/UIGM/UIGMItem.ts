import { Component, type EditBox } from '@engine';

/** A panel of the testers' tools. Every one in the folder `UIGM_items` is shown. */
export class UIGMItem extends Component {
  /** The panel stands in the window. */
  Init(): void {}
}

/** The whole number above 0 that stands in a field; 0 when there is anything else. */
export function numberIn(field: EditBox): number {
  const number = Number(field.text);
  return Number.isInteger(number) && number > 0 ? number : 0;
}
