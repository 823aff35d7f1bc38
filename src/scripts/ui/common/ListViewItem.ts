import { Component, type Point } from '@engine';

/**
 * The base of a list's rows. The list makes only as many as can be seen and hands them from entry to entry: a row
 * shows whatever `onSetData` gave it last.
 */
export class ListViewItem<Data = unknown> extends Component {
  index = -1;
  data: Data | undefined;

  /** Once for each row, before its first entry. */
  onInit(_index: number): void {}

  onSetData(data: Data, index: number): void {
    this.data = data;
    this.index = index;
  }

  onSetSelect(_isSelected: boolean, _index: number): void {}
  onSelected(_data: Data, _index: number): void {}
  /** The row's entry has left the view. */
  onRecycle(_data: Data): void {}
  /** The row was tapped, at a point in its own space. */
  onTouchEnd(_point: Point, _data: Data, _index: number): void {}
  /** The list is gone. */
  onUnInit(): void {}
}
