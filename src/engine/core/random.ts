/** A die that falls the same way for the same seed: each roll is a fraction from 0 up to, but not including, 1. */
export function diceFrom(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** A source of random numbers. Use one instead of `Math.random`, so that a test can decide them. */
class Random {
  private source: () => number = Math.random;

  /** A fraction from 0 up to, but not including, 1. */
  next(): number {
    return this.source();
  }

  /** Any number between the two. */
  between(least: number, greatest: number): number {
    return least + this.next() * (greatest - least);
  }

  /** A whole number from the one to the other, both included. */
  whole(least: number, greatest: number): number {
    return least + Math.floor(this.next() * (greatest - least + 1));
  }

  /** One of the list; undefined when it is empty. */
  oneOf<Item>(list: readonly Item[]): Item | undefined {
    return list[Math.floor(this.next() * list.length)];
  }

  /** Puts another source in place; without one true chance comes back. */
  replace(source?: () => number): void {
    this.source = source ?? Math.random;
  }

  /** Makes the random numbers repeatable: the same seed gives the same ones. */
  seed(seed: number): void {
    this.source = diceFrom(seed);
  }
}

/** Random numbers for the rules: draws, hits, rewards. Only what changes the course of the game uses them. */
export const random = new Random();
/**
 * Random numbers for what is only seen or heard: sparks, strollers, flights. They don't disturb those of the rules.
 */
export const whim = new Random();
