export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Rows have few heights, so that the gap of one text fits the next. */
const HEIGHTS = [16, 24, 32, 40, 48, 64, 80, 96, 128, 192, 256];

/** Finds room for words on a square page, in rows of a few heights. */
export class PageRows {
  private rows: { y: number; height: number; gaps: { x: number; width: number }[] }[] = [];
  private taken = 0;

  constructor(private readonly size: number) {}

  get isEmpty(): boolean {
    return this.taken === 0;
  }

  /** Null when it does not fit. */
  take(width: number, wantedHeight: number): Place | null {
    const height = HEIGHTS.find((one) => one >= wantedHeight);
    if (!height || width > this.size) return null;
    for (const row of this.rows) {
      if (row.height !== height) continue;
      const gap = row.gaps.find((one) => one.width >= width);
      if (gap) return this.cut(gap, row.y, width, height);
    }
    const last = this.rows.at(-1);
    const y = last ? last.y + last.height : 0;
    if (y + height > this.size) return null;
    const gap = { x: 0, width: this.size };
    this.rows.push({ y, height, gaps: [gap] });
    return this.cut(gap, y, width, height);
  }

  giveBack({ x, y, width }: Place): void {
    this.taken--;
    const row = this.rows.find((one) => one.y === y)!;
    const before = row.gaps.find((gap) => gap.x + gap.width === x);
    const after = row.gaps.find((gap) => gap.x === x + width);
    const joined = { x: before?.x ?? x, width: (before?.width ?? 0) + width + (after?.width ?? 0) };
    row.gaps = [...row.gaps.filter((gap) => gap !== before && gap !== after && gap.width), joined];
    // Empty rows at the end can be divided anew.
    while (this.rows.at(-1)?.gaps.some((gap) => gap.width === this.size)) this.rows.pop();
  }

  private cut(gap: { x: number; width: number }, y: number, width: number, height: number): Place {
    const { x } = gap;
    gap.x += width;
    gap.width -= width;
    this.taken++;
    return { x, y, width, height };
  }
}
