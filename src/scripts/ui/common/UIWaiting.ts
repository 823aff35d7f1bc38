import { Component, call, director, forever, moveBy, type Node, type Point, run, sineInOut, wait } from '@engine';
import { t } from '@game/Common/i18n';
import type { UITips } from './UITips';

/** Seconds before the sign appears: most windows are there sooner. */
const AT_ONCE = 0.25;
/** Seconds after which the sign also says what it waits for. */
const LONG = 4;
/** How high over the finger the sign stands, and how near it comes to the edges of the screen. */
const OVER_FINGER = 130;
const MARGIN = 80;

/** Shows that a tap was heard while its window is still on its way, and after a while what it waits for. */
export class UIWaiting extends Component {
  m_sign!: Node;
  m_drops!: Node;
  m_note!: UITips;

  Init(finger: Point): void {
    const { visibleWidth: width, visibleHeight: height } = director;
    const within = (value: number, size: number) => Math.min(Math.max(value, MARGIN), size - MARGIN) - size / 2;
    this.m_sign.setPosition(within(finger.x, width), within(finger.y + OVER_FINGER, height));
    for (const part of [this.node, ...this.m_drops.children]) part.stopActions();
    this.m_sign.active = false;
    this.m_note.node.active = false;
    run(
      this.node,
      wait(AT_ONCE),
      call(() => this.showSign()),
      wait(LONG - AT_ONCE),
      call(() => this.explain()),
    );
  }

  private showSign(): void {
    this.m_sign.active = true;
    for (const [index, drop] of this.m_drops.children.entries()) {
      drop.y = 0;
      run(drop, wait(index * 0.12), forever(moveBy(0.2, 0, 12, sineInOut), moveBy(0.2, 0, -12, sineInOut), wait(0.4)));
    }
  }

  private explain(): void {
    this.m_note.node.active = true;
    this.m_note.Init(t('loading.slowLine'));
  }
}
