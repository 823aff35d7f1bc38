import { Component } from '@engine';

/** Anything that has a place in the town. */
export class Territory_Entity<Data = unknown> extends Component {
  Init(_data: Data): void {}
  OnUpdate(_seconds: number): void {}
  Clear(): void {}
  Destroy(): void {}
}
