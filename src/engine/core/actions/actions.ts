import type { Node } from '../Node';
import { type Point, pointOnCurve } from '../spaces';
import { type Easing, linear } from './easing';
import type { Action } from './runner';

/** The base of all motions: `begin` looks at the node when the motion sets in and gives the function that moves it. */
export function motion(seconds: number, begin: (node: Node) => (progress: number) => void, easing = linear): Action {
  return (node) => {
    let elapsed = 0;
    let apply: ((progress: number) => void) | undefined;
    return (step) => {
      apply ??= begin(node);
      elapsed += step;
      if (elapsed < seconds - 1e-9) {
        apply(easing(elapsed / seconds));
        return -1;
      }
      apply(easing(1));
      return Math.max(elapsed - seconds, 0);
    };
  };
}

export const wait = (seconds: number): Action => motion(seconds, () => () => {});

export const call =
  (callback: () => void): Action =>
  () =>
  (seconds) => {
    callback();
    return seconds;
  };

/** Changes anything else over time, for example a bar's progress. */
export const tween = (seconds: number, apply: (progress: number) => void, easing?: Easing): Action =>
  motion(seconds, () => apply, easing);

const between = (from: number, to: number, progress: number) => from + (to - from) * progress;

/** Motions of the place add up: each adds only its own movement, so that a node can drift and bob at once. */
function travel(seconds: number, way: (node: Node) => (progress: number) => Point, easing?: Easing): Action {
  return motion(
    seconds,
    (node) => {
      const offset = way(node);
      let done: Point = { x: 0, y: 0 };
      return (progress) => {
        const next = offset(progress);
        node.setPosition(node.x + next.x - done.x, node.y + next.y - done.y);
        done = next;
      };
    },
    easing,
  );
}

export const moveTo = (seconds: number, x: number, y: number, easing?: Easing): Action =>
  motion(
    seconds,
    (node) => {
      const from = node.position;
      return (progress) => node.setPosition(between(from.x, x, progress), between(from.y, y, progress));
    },
    easing,
  );

export const moveBy = (seconds: number, x: number, y: number, easing?: Easing): Action =>
  travel(seconds, () => (progress) => ({ x: x * progress, y: y * progress }), easing);

/** To a place in one or more hops of a height. */
export const jumpTo = (seconds: number, x: number, y: number, height: number, hops = 1, easing?: Easing): Action =>
  travel(
    seconds,
    (node) => {
      const goal = { x: x - node.x, y: y - node.y };
      return (progress) => hop(progress, goal, height, hops);
    },
    easing,
  );

export const jumpBy = (seconds: number, x: number, y: number, height: number, hops = 1, easing?: Easing): Action =>
  travel(seconds, () => (progress) => hop(progress, { x, y }, height, hops), easing);

function hop(progress: number, goal: Point, height: number, hops: number): Point {
  const part = (progress * hops) % 1;
  return { x: goal.x * progress, y: goal.y * progress + height * 4 * part * (1 - part) };
}

/** Along a curve that two control points bend; all points lie in the space of the node's parent. */
export const curveTo = (seconds: number, first: Point, second: Point, end: Point, easing?: Easing): Action =>
  motion(
    seconds,
    (node) => {
      const start = node.position;
      return (progress) => {
        node.position = pointOnCurve(start, first, second, end, progress);
      };
    },
    easing,
  );

/** To one scale, or to a pair of a horizontal and a vertical one. */
export const scaleTo = (seconds: number, scale: number | readonly [x: number, y: number], easing?: Easing): Action =>
  motion(
    seconds,
    (node) => {
      const [x, y] = typeof scale === 'number' ? [scale, scale] : scale;
      const { scaleX, scaleY } = node;
      return (progress) => node.setScale(between(scaleX, x, progress), between(scaleY, y, progress));
    },
    easing,
  );

export const fadeTo = (seconds: number, opacity: number, easing?: Easing): Action =>
  motion(
    seconds,
    (node) => {
      const from = node.opacity;
      return (progress) => {
        node.opacity = between(from, opacity, progress);
      };
    },
    easing,
  );
export const fadeIn = (seconds: number, easing?: Easing): Action => fadeTo(seconds, 255, easing);
export const fadeOut = (seconds: number, easing?: Easing): Action => fadeTo(seconds, 0, easing);

/** Counter-clockwise, in degrees. */
export const rotateTo = (seconds: number, angle: number, easing?: Easing): Action =>
  motion(
    seconds,
    (node) => {
      const from = node.angle;
      return (progress) => {
        node.angle = between(from, angle, progress);
      };
    },
    easing,
  );

export const rotateBy = (seconds: number, angle: number, easing?: Easing): Action =>
  motion(
    seconds,
    (node) => {
      let done = 0;
      return (progress) => {
        node.angle += angle * progress - done;
        done = angle * progress;
      };
    },
    easing,
  );

/** Sets something on the node at once, within a sequence. */
export const change =
  (apply: (node: Node) => void): Action =>
  (node) =>
  (seconds) => {
    apply(node);
    return seconds;
  };
export const place = (x: number, y: number): Action => change((node) => node.setPosition(x, y));
export const show = (): Action =>
  change((node) => {
    node.opacity = 255;
  });
export const hide = (): Action =>
  change((node) => {
    node.opacity = 0;
  });
/** The last step: nothing follows after a node's end. */
export const destroySelf = (): Action => change((node) => node.destroy());
