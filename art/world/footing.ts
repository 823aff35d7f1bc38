/** The ground that a building stands on, and the shadow that it casts. */
import { darken, env, lighten, mix, oval, type Point, polygon, rect, rng, screen, smooth, type View } from './kit';

export interface PadOptions {
  size?: [width: number, depth: number];
  /** Colour of the trodden earth. */
  colour?: string;
  /** Colour of the grass round it. */
  rim?: string;
  seed?: number;
  paved?: boolean;
  x?: number;
  y?: number;
}

/** Points round a rectangle with very soft corners. */
const softRectangle = (count: number, width: number, depth: number): Point[] =>
  Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const radius = (Math.abs(cos) ** 3.2 + Math.abs(sin) ** 3.2) ** (-1 / 3.2);
    return [(radius * cos * width) / 2, (radius * sin * depth) / 2];
  });

/** An uneven patch of earth with small stones, or with slabs before the door. */
export function pad(view: View, options: PadOptions = {}): string {
  const { size = [250, 190], seed = 1, paved = false, x = 0, y = 0 } = options;
  const [width, depth] = size;
  const colour = mix(options.colour ?? '#d8c193', env.cover.colour, env.cover.share * 0.7);
  const rim = mix(options.rim ?? '#8fa35c', env.cover.colour, env.cover.share);
  const dice = rng(seed);
  const outline = softRectangle(22, width, depth);
  const wobble = outline.map(() => dice.r(0.97, 1.05));
  const patch = (scale: number, lower: number) =>
    smooth(
      outline.map(([u, v], i) => {
        const [left, top] = view.point(x + u * scale * wobble[i], y + v * scale * wobble[i]);
        return [left, top + lower];
      }),
      true,
    );
  const slab = () => {
    const pen = view.top(x + dice.r(-width * 0.42, width * 0.42), y + dice.r(-depth * 0.46, -depth * 0.28), 0);
    return pen.flat(rect(-13, -7, 26, 14, 4), lighten(colour, 0.3));
  };
  const pebble = () => {
    const pen = view.top(x + dice.r(-width * 0.44, width * 0.44), y + dice.r(-depth * 0.46, depth * 0.1), 0);
    return pen.flat(oval(0, 0, dice.r(3, 7), dice.r(2, 3.5)), darken(colour, 0.14));
  };
  return (
    screen.flat(patch(1.1, 3), rim) +
    screen.flat(patch(1.02, 1), darken(colour, 0.16)) +
    screen.flat(patch(1, 0), colour) +
    Array.from({ length: paved ? 9 : 12 }, paved ? slab : pebble).join('')
  );
}

/** The line round a crowd of points, as if a rubber band were put round them. */
function hull(points: Point[]): Point[] {
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const turn = (o: Point, a: Point, b: Point) => (a[0] - o[0]) * (b[1] - o[1]) - (a[1] - o[1]) * (b[0] - o[0]);
  const half = (way: Point[]) => {
    const kept: Point[] = [];
    for (const point of way) {
      while (kept.length >= 2 && turn(kept[kept.length - 2], kept[kept.length - 1], point) <= 0) kept.pop();
      kept.push(point);
    }
    return kept.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.reverse())];
}

export interface CastOptions {
  /** Of what casts the shadow. */
  size: [width: number, depth: number, height: number];
  x?: number;
  y?: number;
  opacity?: number;
}

/** The shadow of a building, which falls to the lower right. */
export function cast(view: View, { size, x = 0, y = 0, opacity = 0.24 }: CastOptions): string {
  const [width, depth, height] = size;
  const corners = [-1, 1].flatMap((u) => [-1, 1].map((v) => view.point(x + (u * width) / 2, y + (v * depth) / 2)));
  const reach = corners.map(([left, top]): Point => [left + height * 0.15 + 8, top + height * 0.03]);
  const shadow = polygon(hull([...corners, ...reach]));
  return `<g opacity="${opacity}">${screen.inked(shadow, '#2c1c38', 16, '#2c1c38')}</g>`;
}
