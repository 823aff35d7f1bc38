import type { Container } from 'pixi.js';

export interface Point {
  x: number;
  y: number;
}

/** A rectangle by its lower-left corner. */
export interface Rect extends Point {
  width: number;
  height: number;
}

/** A point of a container's own space, where the container is placed. The y axis points up here, down in Pixi. */
export function pointOutside({ scale, rotation, position }: Container, { x, y }: Point): Point {
  const scaledX = x * scale.x;
  const scaledY = y * scale.y;
  if (!rotation) return { x: scaledX + position.x, y: scaledY - position.y };
  const cos = Math.cos(-rotation);
  const sin = Math.sin(-rotation);
  return { x: scaledX * cos - scaledY * sin + position.x, y: scaledX * sin + scaledY * cos - position.y };
}

/** The way back: a point of the space in which a container is placed, in the container's own. */
export function pointInside({ scale, rotation, position }: Container, point: Point): Point {
  const x = point.x - position.x;
  const y = point.y + position.y;
  if (!rotation) return { x: x / (scale.x || 1), y: y / (scale.y || 1) };
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  return { x: (x * cos - y * sin) / (scale.x || 1), y: (x * sin + y * cos) / (scale.y || 1) };
}

/** The point of a curve that two control points bend; `t` goes from 0 at its start to 1 at its end. */
export function pointOnCurve(start: Point, first: Point, second: Point, end: Point, t: number): Point {
  const rest = 1 - t;
  const along = (from: number, a: number, b: number, to: number) =>
    rest ** 3 * from + 3 * rest ** 2 * t * a + 3 * rest * t ** 2 * b + t ** 3 * to;
  return { x: along(start.x, first.x, second.x, end.x), y: along(start.y, first.y, second.y, end.y) };
}

/** The upright rectangle round another one that a space has turned or stretched. */
export function boxAround({ x, y, width, height }: Rect, convert: (point: Point) => Point): Rect {
  const corners = [convert({ x, y }), convert({ x: x + width, y }), convert({ x, y: y + height })];
  corners.push(convert({ x: x + width, y: y + height }));
  const left = Math.min(...corners.map((corner) => corner.x));
  const bottom = Math.min(...corners.map((corner) => corner.y));
  return {
    x: left,
    y: bottom,
    width: Math.max(...corners.map((corner) => corner.x)) - left,
    height: Math.max(...corners.map((corner) => corner.y)) - bottom,
  };
}
