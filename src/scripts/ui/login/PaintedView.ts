import { Component, DESIGN_HEIGHT, director, type PictureMask, type Puppet } from '@engine';

/** The picture of the valley is longer than the screen that it was made for, by as much above as below. */
export const VIEW_HEIGHT = 1624;
const SPARE = (VIEW_HEIGHT - DESIGN_HEIGHT) / 2;

/** The middle of the strokes' picture lies so far left of where they run dry. */
const STROKES_TO_TIP = 360;
/** How far the painter walks, from one end of the bar to the other. */
const ROAD = 682;

/** The view over the valley: an ink drawing into which a painter brings the colours as he walks along. */
export class PaintedView extends Component {
  m_colours!: PictureMask;
  m_painter!: Puppet;

  private share = 0;

  /** From 0, all ink, to 1, all colour. */
  get progress(): number {
    return this.share;
  }
  set progress(value: number) {
    this.share = value;
    this.m_painter.node.x = (value - 0.5) * ROAD;
    // The strokes begin and end beyond the screen.
    this.m_colours.moveTo((value - 0.5) * (ROAD + 260) - STROKES_TO_TIP, VIEW_HEIGHT / 2);
    this.m_colours.enabled = value < 1;
  }

  /** Shows the painter, whose pictures are only loaded now. */
  showPainter(): void {
    this.m_painter.path = 'Actors/ink';
    this.m_painter.defaultAnimation = 'walk';
  }

  override onLoad(): void {
    director.events.on('resized', this.fit, this);
    this.fit();
    this.progress = this.share;
  }

  override onDestroy(): void {
    director.events.off('resized', this.fit, this);
  }

  /** Long screens see more sky and more rock, short ones less sky; the longest see everything larger. */
  private fit(): void {
    const { visibleHeight } = director;
    const below = SPARE - Math.min(Math.max((visibleHeight - DESIGN_HEIGHT) / 2, 0), SPARE);
    this.node.scale = Math.max(visibleHeight / VIEW_HEIGHT, 1);
    this.node.setPosition(0, -visibleHeight / 2 - below);
  }
}
