import type { Painting } from './painter';

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Page {
  pixels: Uint8Array;
  width: number;
  height: number;
  /** Where each painting lies, in the order in which they came. */
  places: { x: number; y: number }[];
}

/**
 * Widths of pages to try. Pages up to 2048 load on every phone; the last two are for pictures that fit nowhere else.
 */
const WIDTHS = [128, 192, 256, 384, 512, 640, 768, 1024, 1280, 1536, 1792, 2048, 3072, 4096];
const LARGEST = 2048;
const LAST_RESORT = 4096;
/** Free pixels round each picture, so that no neighbour shines in. */
const GAP = 2;

/** Lays paintings side by side on one page. */
export function pack(paintings: readonly Painting[]): Page {
  const sizes = paintings.map(({ width, height }) => ({ width: width + 2 * GAP, height: height + 2 * GAP }));
  const layout = smallestLayout(sizes, LARGEST) ?? smallestLayout(sizes, LAST_RESORT);
  if (!layout) throw new Error(`the pictures need more than one page of ${LAST_RESORT} x ${LAST_RESORT}`);
  const page: Page = {
    pixels: new Uint8Array(layout.width * layout.height * 4),
    width: layout.width,
    height: layout.height,
    places: layout.boxes.map(({ x, y }) => ({ x: x + GAP, y: y + GAP })),
  };
  for (const [index, painting] of paintings.entries()) lay(page, painting, page.places[index]!);
  return page;
}

type Size = Pick<Box, 'width' | 'height'>;
interface Layout extends Size {
  boxes: Box[];
}

function smallestLayout(sizes: readonly Size[], limit: number): Layout | null {
  let best: Layout | null = null;
  for (const width of WIDTHS.filter((width) => width <= limit)) {
    const layout = arrange(sizes, width, limit);
    if (layout && (!best || layout.width * layout.height < best.width * best.height)) best = layout;
  }
  return best;
}

/** Puts the highest boxes first, each as far up as it goes, and keeps count of the free rectangles that remain. */
function arrange(sizes: readonly Size[], width: number, limit: number): Layout | null {
  let free: Box[] = [{ x: 0, y: 0, width, height: limit }];
  const boxes: Box[] = [];
  const order = sizes.map((size, index) => ({ ...size, index }));
  order.sort((one, other) => other.height - one.height || other.width - one.width || one.index - other.index);
  for (const size of order) {
    const fitting = free.filter((room) => room.width >= size.width && room.height >= size.height);
    if (fitting.length === 0) return null;
    const room = fitting.reduce((one, other) =>
      other.y < one.y || (other.y === one.y && other.x < one.x) ? other : one,
    );
    const box = { x: room.x, y: room.y, width: size.width, height: size.height };
    boxes[size.index] = box;
    free = withoutEnclosed(free.flatMap((rectangle) => cutOut(rectangle, box)));
  }
  return {
    width: Math.max(1, ...boxes.map((box) => box.x + box.width)),
    height: Math.max(1, ...boxes.map((box) => box.y + box.height)),
    boxes,
  };
}

/** What remains of a free rectangle, as the largest rectangles that avoid the box. */
function cutOut(room: Box, box: Box): Box[] {
  const right = room.x + room.width;
  const bottom = room.y + room.height;
  const boxRight = box.x + box.width;
  const boxBottom = box.y + box.height;
  if (box.x >= right || boxRight <= room.x || box.y >= bottom || boxBottom <= room.y) return [room];
  return [
    { ...room, width: box.x - room.x },
    { ...room, x: boxRight, width: right - boxRight },
    { ...room, height: box.y - room.y },
    { ...room, y: boxBottom, height: bottom - boxBottom },
  ].filter((rest) => rest.width > 0 && rest.height > 0);
}

const encloses = (outer: Box, inner: Box): boolean =>
  inner.x >= outer.x &&
  inner.y >= outer.y &&
  inner.x + inner.width <= outer.x + outer.width &&
  inner.y + inner.height <= outer.y + outer.height;

function withoutEnclosed(boxes: readonly Box[]): Box[] {
  return boxes.filter(
    (box, index) =>
      !boxes.some((other, at) => at !== index && encloses(other, box) && (at < index || !encloses(box, other))),
  );
}

/** Copies a painting and repeats its outermost pixels once, so that a full edge stays full when it is scaled. */
function lay(page: Page, painting: Painting, place: { x: number; y: number }): void {
  const { width, height, pixels } = painting;
  for (let y = -1; y <= height; y++) {
    const from = Math.min(height - 1, Math.max(0, y)) * width * 4;
    const to = ((place.y + y) * page.width + place.x) * 4;
    const row = pixels.subarray(from, from + width * 4);
    page.pixels.set(row, to);
    page.pixels.set(row.subarray(0, 4), to - 4);
    page.pixels.set(row.subarray(-4), to + width * 4);
  }
}
