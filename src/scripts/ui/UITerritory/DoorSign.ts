import { Component, fadeIn, forever, type Label, moveBy, moveTo, type Node, run, sineInOut } from '@engine';

/** Room on the board between level and name, and beside both. */
const WORD_GAP = 9;
const BOARD_MARGIN = 15;
/** Between the board and the arrow beside it. */
const ARROW_GAP = 12;
/** Seconds in which the board appears. */
const BOARD_TIME = 0.4;
/** How far the arrow rises and sinks. */
const ARROW_WAY = 15;

/**
 * What stands at the door of a house: an arrow as long as its next level can be paid, and a board with its name while a
 * finger is on the map. The arrow makes room for the board.
 */
export class DoorSign extends Component {
  m_board!: Node;
  m_nameLabel!: Label;
  m_levelLabel!: Label;
  m_arrowPlace!: Node;
  m_arrow!: Node;

  /** The board is as long as its words. */
  write(name: string, level: number): void {
    this.m_nameLabel.text = name;
    this.m_levelLabel.text = `lv.${level}`;
    const { textWidth: nameWidth } = this.m_nameLabel;
    const { textWidth: levelWidth } = this.m_levelLabel;
    this.m_levelLabel.node.x = -(nameWidth + WORD_GAP) / 2;
    this.m_nameLabel.node.x = (levelWidth + WORD_GAP) / 2;
    this.m_board.width = levelWidth + WORD_GAP + nameWidth + 2 * BOARD_MARGIN;
  }

  showBoard(): void {
    const { m_board: board } = this;
    board.active = true;
    board.opacity = 0;
    board.stopActions();
    run(board, fadeIn(BOARD_TIME));
    this.moveArrow(board.width / 2 + ARROW_GAP);
  }

  hideBoard(): void {
    this.m_board.stopActions();
    this.m_board.active = false;
    this.moveArrow(0);
  }

  pointUp(isPointing: boolean): void {
    const { m_arrow: arrow } = this;
    if (isPointing === arrow.active) return;
    arrow.active = isPointing;
    arrow.stopActions();
    arrow.y = 0;
    if (isPointing) run(arrow, forever(moveBy(1, 0, ARROW_WAY), moveBy(1, 0, -ARROW_WAY)));
  }

  private moveArrow(x: number): void {
    this.m_arrowPlace.stopActions();
    run(this.m_arrowPlace, moveTo(BOARD_TIME, x, 0, sineInOut));
  }
}
