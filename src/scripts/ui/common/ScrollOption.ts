import { Carousel, Component, type Node } from '@engine';

/** Which way the strip is moved from the middle of its place. */
export enum CellTranslationDirect {
  LEFT_OR_BOTTOM,
  RIGHT_OR_TOP,
}

export interface ScrollOptionSetup<Data> {
  /** The space between neighbours. */
  getSpacing(): number;
  getCellSize(): { width: number; height: number };
  getCellNumber(): number;
  /** A new cell with a `ScrollOptionCell` on it. */
  getCellView(): Node;
  getCellData(): Data[];
  getCellScale(): number;
  getTranslation(): { direct: CellTranslationDirect; offset: number };
  /** Which cell stands in the middle at first. */
  getDefaultLoaction(): number;
  /** Whose strip it is: `OnScrollFinished` is called on it. */
  script: unknown;
}

/** One choice of a strip. It is told what to show and whether it is the one that counts. */
export abstract class ScrollOptionCell<Data = unknown> extends Component {
  dataIndex = 0;
  /** Whether this is the current cell. */
  showed = false;

  abstract updateContent(list: Data[]): void;
  enableCell(): void {
    this.showed = true;
  }
  disableCell(): void {
    this.showed = false;
  }
}

/** A strip of choices to leaf through: the one in the middle is chosen. */
export class ScrollOption extends Carousel {
  /** The strip has come to rest on a cell. */
  OnScrollFinished: ((location: number) => void) | undefined;

  private options: ScrollOptionCell[] = [];
  private owner: unknown;

  init<Data>(setup: ScrollOptionSetup<Data>): void {
    const { direct, offset } = setup.getTranslation();
    const scale = setup.getCellScale();
    const list = setup.getCellData();
    this.owner = setup.script;
    this.spacing = setup.getCellSize().width * scale + setup.getSpacing();
    this.scaleAt = () => scale;
    this.restingX = direct === CellTranslationDirect.LEFT_OR_BOTTOM ? -offset : offset;
    const nodes = Array.from({ length: setup.getCellNumber() }, () => setup.getCellView());
    this.options = nodes.map((node, index) => {
      const cell = node.getComponent(ScrollOptionCell)!;
      cell.dataIndex = index;
      cell.updateContent(list);
      cell.disableCell();
      return cell;
    });
    this.setCells(nodes, setup.getDefaultLoaction());
  }

  getCurrentLocation(): number {
    return this.currentIndex;
  }

  override onAttach(): void {
    super.onAttach();
    this.events.on('changed', (index, former) => {
      this.options[former]?.disableCell();
      this.options[index]?.enableCell();
    });
    this.events.on('settled', (index) => this.OnScrollFinished?.call(this.owner, index));
  }
}
