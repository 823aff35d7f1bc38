import { Component, clock, director, type Node, type TouchEvent } from '@engine';

/** Milliseconds: whoever lets go sooner has tapped. */
const TAP = 300;
/** Seconds for which words stay after a tap. */
const READING = 5;

/** Tells something as long as a finger rests on its node. After a mere tap the words stay until the next touch. */
export abstract class TouchTip extends Component {
  private static shown: TouchTip | null = null;

  /** A short tap is meant for the card on which the node lies. */
  isOnCard = false;
  private since = 0;

  /** Returns whether there was something to tell. */
  protected abstract show(): boolean;
  protected abstract hide(): void;

  override onLoad(): void {
    this.node.on('touchstart', this.begin, this);
    this.node.on('touchend', this.letGo, this);
    this.node.on('touchcancel', this.end, this);
  }

  override onDisable(): void {
    this.end();
  }

  private begin(): void {
    TouchTip.shown?.end();
    if (!this.show()) return;
    TouchTip.shown = this;
    this.since = clock.now();
  }

  /** A touch that was meant for the words doesn't press the button below. */
  private letGo(event: TouchEvent): void {
    if (TouchTip.shown !== this) return;
    const isTap = clock.now() - this.since <= TAP;
    event.isAnswered = !this.isOnCard || !isTap;
    if (!isTap || this.isOnCard) {
      this.end();
      return;
    }
    director.stage.on('touchstart', this.end, this);
    this.scheduleOnce(this.end, READING);
  }

  private end(): void {
    if (TouchTip.shown !== this) return;
    TouchTip.shown = null;
    director.stage.off('touchstart', this.end, this);
    this.unschedule(this.end);
    this.hide();
  }
}

class NodeTip extends TouchTip {
  constructor(
    protected override readonly show: () => boolean,
    protected override readonly hide: () => void,
  ) {
    super();
  }
}

export function tellWhenTouched(node: Node, show: () => void, hide: () => void): void {
  const tell = () => {
    show();
    return true;
  };
  node.addComponent(new NodeTip(tell, hide));
}

/** Shows a part of the window beside the button that explains it. */
export function revealWhenTouched(node: Node, part: Node): void {
  const reveal = (isShown: boolean) => () => {
    part.active = isShown;
  };
  tellWhenTouched(node, reveal(true), reveal(false));
}
