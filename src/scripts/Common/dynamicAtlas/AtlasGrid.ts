/** The cells of an atlas: finds free places and keeps them taken. */
export class AtlasGrid {
  private readonly taken: Uint8Array;
  private readonly freeInRow: Uint16Array;

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    this.taken = new Uint8Array(width * height);
    this.freeInRow = new Uint16Array(height).fill(width);
  }

  /** Takes the first free block of that many cells, from the top and from the left; null when there is none. */
  addRect(width: number, height: number): { x: number; y: number } | null {
    for (let y = 0; y + height <= this.height; y++) {
      if (this.freeInRow[y] < width) continue;
      for (let x = 0; x + width <= this.width; x++) {
        if (!this.isFree(x, y, width, height)) continue;
        this.take(x, y, width, height);
        return { x, y };
      }
    }
    return null;
  }

  private isFree(left: number, top: number, width: number, height: number): boolean {
    for (let y = top; y < top + height; y++) {
      const start = y * this.width + left;
      if (this.taken.subarray(start, start + width).includes(1)) return false;
    }
    return true;
  }

  private take(left: number, top: number, width: number, height: number): void {
    for (let y = top; y < top + height; y++) {
      const start = y * this.width + left;
      this.taken.fill(1, start, start + width);
      this.freeInRow[y] -= width;
    }
  }
}
