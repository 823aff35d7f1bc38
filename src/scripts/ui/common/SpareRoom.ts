import { Component, type Node } from '@engine';

/** The largest scale of the guest, where there is plenty of room. */
const LARGEST = 1.25;

/** The last row of a list. Its guest stands at the lower edge of the view when the list leaves him room there. */
export class SpareRoom extends Component {
  guest!: Node;

  private get content(): Node {
    return this.node.parent!;
  }

  override onEnable(): void {
    for (const node of [this.content, this.content.parent!]) node.on('resized', this.seat, this);
    this.seat();
  }

  override onDisable(): void {
    for (const node of [this.content, this.content.parent!]) node.off('resized', this.seat, this);
  }

  private seat(): void {
    const spare = this.content.parent!.height - this.content.height;
    const share = spare / this.guest.height;
    this.guest.active = share > 1;
    this.guest.scale = Math.min(Math.max(share / 1.5, 1), LARGEST);
    this.guest.y = this.node.bounds.y - spare;
  }
}
