import type { Node } from '../core/Node';
import { TextBase } from '../text/TextBase';

/** Seconds that a player needs to see that something else lies under his finger now. */
const GLANCE = 0.6;
/** Taps that are no further apart, in units of the usual screen, are meant for the same thing. */
const SAME_PLACE = 70;
/** A frame that took longer has shown nothing meanwhile. */
const LONGEST_FRAME = 0.1;

/** What a tap would press. */
interface Target {
  node: Node;
  /** What is written on a button, but for its numbers: those may change from tap to tap. */
  words: string;
}

function targetOf(touched: Node): Target {
  let node: Node | null = touched;
  while (node && !node.hasListener('click')) node = node.parent;
  return node ? { node, words: wordsOn(node) } : { node: touched, words: '' };
}

function wordsOn(node: Node): string {
  if (!node.active) return '';
  const own = node.components.map((one) => (one instanceof TextBase ? one.text.replace(/\S*\d\S*/g, '').trim() : ''));
  return [...own, ...node.children.map(wordsOn)].join('');
}

/**
 * Knows what taps in quick succession are meant for. Whoever taps on where he has just tapped means what lay there then:
 * when the first tap has closed a window, or moved a list, the second one was never meant for what has come up.
 */
export class Aim {
  private x = 0;
  private y = 0;
  private target: Target | undefined;
  /** Since the last tap. */
  private seconds = Number.POSITIVE_INFINITY;
  /** Since something else was found under the finger. */
  private seen = Number.POSITIVE_INFINITY;

  step(seconds: number): void {
    const passed = Math.min(seconds, LONGEST_FRAME);
    this.seconds += passed;
    this.seen += passed;
  }

  /** The finger has pushed something: where it comes down next has nothing to do with where it did before. */
  forget(): void {
    this.seconds = Number.POSITIVE_INFINITY;
  }

  /** A finger goes down. Tells whether it means what it touches. */
  take(x: number, y: number, touched: Node): boolean {
    const isNext = this.seconds < GLANCE && Math.hypot(x - this.x, y - this.y) < SAME_PLACE;
    const target = targetOf(touched);
    const isOther = target.node !== this.target?.node || target.words !== this.target.words;
    this.x = x;
    this.y = y;
    this.seconds = 0;
    this.target = target;
    if (!isNext) this.seen = Number.POSITIVE_INFINITY;
    else if (isOther) this.seen = 0;
    return this.seen >= GLANCE;
  }
}
