/*
 * Checks the easing curves by their values, then lets actions run on real nodes and looks at what
 * became of the nodes. Time moves only when a test calls `director.step` or `director.run`, so the
 * expected numbers follow from the seconds handed over. The stage is shared by all tests, and
 * nodes must hang from it for their actions to advance.
 */
import {
  type Action,
  backIn,
  backOut,
  Component,
  call,
  change,
  cubicOut,
  curveTo,
  director,
  type Easing,
  easeIn,
  easeInOut,
  easeOut,
  fadeIn,
  fadeOut,
  fadeTo,
  forever,
  jumpTo,
  linear,
  moveBy,
  moveTo,
  Node,
  place,
  quintOut,
  repeat,
  rotateBy,
  rotateTo,
  run,
  scaleTo,
  sequence,
  sineIn,
  sineOut,
  together,
  tween,
  wait,
} from '@engine';
import { afterEach, expect, it, vi } from 'vitest';

const onStage = () => director.stage.addChild(new Node());
// Destroying a node also stops its actions, so none of them runs on into the next test.
afterEach(() => director.stage.destroyAllChildren());

it.each<[name: string, easing: Easing, quarter: number, half: number]>([
  ['linear', linear, 250, 500],
  ['sineIn', sineIn, 76, 293],
  ['sineOut', sineOut, 383, 707],
  ['cubicOut', cubicOut, 578, 875],
  ['quintOut', quintOut, 763, 969],
  ['backIn', backIn, -64, -88],
  ['backOut', backOut, 817, 1088],
  ['easeIn 2', easeIn(2), 63, 250],
  ['easeIn 1', easeIn(1), 250, 500],
  ['easeOut 2', easeOut(2), 500, 707],
  ['easeOut 0.5', easeOut(0.5), 63, 250],
  ['easeInOut 2', easeInOut(2), 125, 500],
])('spreads a motion by %s (thousandths)', (_name, easing, quarter, half) => {
  // `Math.round` can give -0, which `toEqual` tells apart from 0; adding 0 removes the sign.
  expect([0, 0.25, 0.5, 1].map((at) => Math.round(easing(at) * 1000) + 0)).toEqual([0, quarter, half, 1000]);
});

// All rows start at 10, 20 with opacity 255. For `jumpTo`, half way is x = 10 + 10 * 0.5 = 15 and
// y = 20 + 40 * 4 * 0.5 * 0.5 = 60.
it.each<[name: string, action: Action, half: Partial<Node>, end: Partial<Node>]>([
  ['moveTo', moveTo(1, 30, 60), { x: 20, y: 40 }, { x: 30, y: 60 }],
  ['moveBy', moveBy(1, 30, 60), { x: 25, y: 50 }, { x: 40, y: 80 }],
  ['jumpTo', jumpTo(1, 20, 20, 40), { x: 15, y: 60 }, { x: 20, y: 20 }],
  ['curveTo', curveTo(1, { x: 10, y: 100 }, { x: 50, y: 100 }, { x: 50, y: 20 }), { x: 30, y: 80 }, { x: 50, y: 20 }],
  ['scaleTo', scaleTo(1, [-1, 3]), { scaleX: 0, scaleY: 2 }, { scaleX: -1, scaleY: 3 }],
  ['fadeTo', fadeTo(1, 55), { opacity: 155 }, { opacity: 55 }],
  ['fadeOut', fadeOut(1), { opacity: 127.5 }, { opacity: 0 }],
  ['rotateTo', rotateTo(1, 90), { angle: 45 }, { angle: 90 }],
  ['rotateBy twice', together(rotateBy(1, 90), rotateBy(1, -30)), { angle: 30 }, { angle: 60 }],
  ['place', sequence(wait(0.5), place(1, 2), wait(0.5)), { x: 1, y: 2 }, { x: 1, y: 2 }],
  ['repeat', repeat(2, sequence(fadeOut(0.25), fadeIn(0.25))), { opacity: 255 }, { opacity: 255 }],
  ['forever', forever(moveBy(0.5, 10, 0), moveBy(0.5, -10, 0)), { x: 20 }, { x: 10 }],
])('%s goes half its way in half its time and ends exactly', (_name, action, half, end) => {
  const node = onStage();
  node.setPosition(10, 20);
  // Reads only the properties a row names, rounded because angles pass through radians and pick up
  // tiny errors.
  const now = (wanted: Partial<Node>) =>
    Object.fromEntries(Object.keys(wanted).map((key) => [key, Number((node[key as keyof Node] as number).toFixed(6))]));
  run(node, action);
  director.step(0.5);
  expect(now(half)).toEqual(half);
  director.step(0.5);
  expect(now(end)).toEqual(end);
});

it('takes no further step once one of its own steps has stopped it', () => {
  const node = onStage();
  const never = vi.fn();
  run(
    node,
    sequence(
      scaleTo(0.5, 2),
      change(() => node.stopActions()),
      call(never),
    ),
  );
  // `destroy` stops the node's actions while `together` is still going through its parts, so the
  // second part must not be called.
  run(
    node,
    together(
      change(() => node.destroy()),
      call(never),
    ),
  );
  director.run(2);
  expect(never).not.toHaveBeenCalled();
});

it('waits until its node is on the screen and goes on when the node comes back', () => {
  const card = new Node();
  run(card, moveTo(1, 100, 0));
  director.run(1);
  expect(card.x).toBe(0);
  director.stage.addChild(card);
  director.step(0.5);
  // The motion keeps its 0.5 elapsed seconds while the node is away; 0.25 more make 0.75 of the
  // way to 100.
  card.removeFromParent();
  director.step(0.5);
  director.stage.addChild(card);
  director.step(0.25);
  expect(card.x).toBe(75);
});

it('leaves alone what is gone', () => {
  const node = onStage();
  node.destroy();
  const step = vi.fn();
  run(node, tween(1, step));
  node.addChild(new Node());
  const late = node.addComponent(Component);
  late.schedule(step, 0.1);
  director.run(1);
  expect(step).not.toHaveBeenCalled();
  // A destroyed node turns the child away and hands the component back already invalid.
  expect([node.childCount, late.isValid]).toEqual([0, false]);
});
