/**
 * Adds functions that the game uses and that browsers from Chrome 88 and iOS 14 on may lack. Loaded before everything
 * else. `tools/oldBrowsers.ts` lists the same ones, and lets nothing else that is newer get into the game unasked.
 */

/** Adds functions where they are missing; loops over the object don't see them. */
function lend(target: object | undefined, functions: Record<string, unknown>): void {
  if (!target) return;
  for (const [name, value] of Object.entries(functions)) {
    if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true });
  }
}

type Test = (item: unknown, index: number, list: unknown[]) => unknown;

const at = {
  at(this: ArrayLike<unknown>, index: number) {
    const whole = Math.trunc(index) || 0;
    return this[whole < 0 ? this.length + whole : whole];
  },
};
/** Lends the browser what it lacks. */
export function standIn(): void {
  lend(String.prototype, at);
  lend(Array.prototype, {
    ...at,
    findLastIndex(this: unknown[], test: Test) {
      let index = this.length - 1;
      while (index >= 0 && !test(this[index], index, this)) index--;
      return index;
    },
    findLast(this: unknown[], test: Test) {
      return this[this.findLastIndex(test)];
    },
    toReversed(this: unknown[]) {
      return [...this].reverse();
    },
    toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
      return [...this].sort(compare);
    },
    toSpliced(this: unknown[], ...change: [start: number, count: number, ...items: unknown[]]) {
      const copy = [...this];
      copy.splice(...change);
      return copy;
    },
    with(this: unknown[], index: number, value: unknown) {
      const copy = [...this];
      copy[index < 0 ? copy.length + index : index] = value;
      return copy;
    },
  });
  lend(Object, {
    hasOwn: (target: object, key: PropertyKey) => Object.getOwnPropertyDescriptor(target, key) !== undefined,
  });
  lend(URL, {
    // Old Safari refuses a base that is there and undefined.
    canParse(...address: [path: string, base?: string]) {
      try {
        return Boolean(new URL(...address));
      } catch {
        return false;
      }
    },
  });
  lend(globalThis.AbortSignal, {
    timeout(milliseconds: number) {
      const request = new AbortController();
      setTimeout(() => request.abort(), milliseconds);
      return request.signal;
    },
  });
  lend(globalThis.crypto, {
    // Also missing on plain http lines, such as one in the home network.
    randomUUID() {
      const bytes = crypto.getRandomValues(new Uint8Array(16));
      bytes[6] = (bytes[6] & 15) | 64;
      bytes[8] = (bytes[8] & 63) | 128;
      const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
      return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
    },
  });
  lend(globalThis.Blob?.prototype, {
    text(this: Blob) {
      return new Response(this).text();
    },
    arrayBuffer(this: Blob) {
      return new Response(this).arrayBuffer();
    },
  });
  if (typeof document !== 'undefined') {
    const { webkitAudioContext, webkitOfflineAudioContext } = globalThis as unknown as Record<string, unknown>;
    if (webkitAudioContext) {
      lend(globalThis, { AudioContext: webkitAudioContext, OfflineAudioContext: webkitOfflineAudioContext });
    }
    lend(globalThis, {
      async createImageBitmap(file: Blob) {
        const picture = new Image();
        picture.src = URL.createObjectURL(file);
        try {
          await picture.decode();
        } finally {
          URL.revokeObjectURL(picture.src);
        }
        return picture;
      },
    });
    lend(globalThis.CanvasRenderingContext2D?.prototype, {
      roundRect(this: CanvasRenderingContext2D, x: number, y: number, width: number, height: number, radius: number) {
        this.moveTo(x + radius, y);
        this.arcTo(x + width, y, x + width, y + height, radius);
        this.arcTo(x + width, y + height, x, y + height, radius);
        this.arcTo(x, y + height, x, y, radius);
        this.arcTo(x, y, x + width, y, radius);
      },
    });
  }
}

standIn();
