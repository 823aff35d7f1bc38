import type { Node } from '../core/Node';
import { TextBase } from '../text/TextBase';

/** Seconds that a player needs to notice that something else lies under the finger now. */
const GLANCE = 0.6;
/** Taps that are no further apart, in units of the usual screen, are meant for the same thing. */
const SAME_PLACE = 70;
/** Seconds: a longer frame counts only as this much, as the player has seen nothing new in it. */
const LONGEST_FRAME = 0.1;

/** What a tap would press. */
interface Target {
  node: Node;
  /** The text of a button without its numbers, which may change from tap to tap. */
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
 * Recognises taps that hit something else than the player meant. A quick second tap on the same place is meant for
 * what lay there at the first one: when that closed a window or moved a list, the second tap is ignored.
 */
export class Aim {
  private x = 0;
  private y = 0;
  private target: Target | undefined;
  /** Seconds since the last tap. */
  private seconds = Number.POSITIVE_INFINITY;
  /** Seconds since a quick tap last found something else under the finger. */
  private seen = Number.POSITIVE_INFINITY;

  step(seconds: number): void {
    const passed = Math.min(seconds, LONGEST_FRAME);
    this.seconds += passed;
    this.seen += passed;
  }

  /** To be called when the finger has dragged something: the next tap has nothing to do with the last one. */
  forget(): void {
    this.seconds = Number.POSITIVE_INFINITY;
  }

  /** Notes a tap, and tells whether the player meant the node that it touches. */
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
