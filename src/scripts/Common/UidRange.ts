/** Hands out the ids of a range, one after the other, and begins again behind the last. They are unique for one run. */
export class UidRange {
  private last: number;

  /** The first id is the one after `start`; `end` itself is handed out. */
  constructor(
    private readonly start: number,
    private readonly end: number,
  ) {
    this.last = start;
  }

  next(): number {
    if (this.last >= this.end) this.last = this.start;
    this.last += 1;
    return this.last;
  }
}
