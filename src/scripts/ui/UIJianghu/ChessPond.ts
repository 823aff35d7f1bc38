import { Component, type Node } from '@engine';

/** Keeps the stakes between the title and the dice: smaller on short screens, with the far bank right behind them. */
export class ChessPond extends Component {
  /** The stakes, measured from their middle. */
  m_board!: Node;
  /** The picture of the pond, which is never smaller than the screen. */
  m_picture!: Node;

  /**
   * @param height Of the stakes with the figure on them.
   * @param title What the title takes away above.
   * @param bank How far the far bank lies above the stakes' middle.
   */
  constructor(
    private readonly height: number,
    private readonly title: number,
    private readonly bank: number,
  ) {
    super();
  }

  override onEnable(): void {
    this.node.on('resized', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.off('resized', this.fit, this);
  }

  private fit(): void {
    const { y, height } = this.node.bounds;
    const room = height - this.title;
    const scale = Math.min(room / this.height, 1);
    const spare = room - this.height * scale;
    this.m_board.scale = scale;
    this.m_board.y = y + spare * 0.4 + (this.height * scale) / 2;
    this.m_picture.y = this.m_board.y - this.bank * (1 - scale);
  }
}
