/*
 * Drives `revealWhenTouched` with simulated touches and a clock moved by hand, so that a tap and a
 * long touch differ only by the milliseconds added to `now`.
 */
import { clock, director, Node, touchInput } from '@engine';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { revealWhenTouched } from './TouchTip';

let now = 1_000_000;
beforeEach(() => clock.replace(() => now));
afterEach(() => director.stage.destroyAllChildren());

function signAt(x: number): Node {
  const [sign, words] = [new Node(), new Node()];
  sign.setSize(80, 80);
  sign.setPosition(x, 100);
  words.active = false;
  director.stage.addChild(sign);
  director.stage.addChild(words);
  revealWhenTouched(sign, words);
  return words;
}

function touch(x: number, milliseconds: number): void {
  touchInput.start(1, x, 100);
  now += milliseconds;
  touchInput.end(1, x, 100);
}

it('tells as long as a finger rests there, and after a tap until the next one', () => {
  const [first, second] = [signAt(100), signAt(300)];
  const shown = () => [first.active, second.active];
  touchInput.start(1, 100, 100);
  expect(shown()).toEqual([true, false]);
  // 900 ms is over the tap limit of 300, so letting go hides the words; the 80 ms touches below
  // count as taps.
  now += 900;
  touchInput.end(1, 100, 100);
  expect(shown()).toEqual([false, false]);

  touch(100, 80);
  expect(shown()).toEqual([true, false]);
  touch(300, 80);
  expect(shown()).toEqual([false, true]);
  // No sign lies at x = 500. The words go because a tap leaves a `touchstart` listener on the
  // stage.
  touch(500, 80);
  expect(shown()).toEqual([false, false]);
});

it('goes by itself when it has been read, and with its window', () => {
  const words = signAt(100);
  touch(100, 80);
  // Six seconds outlast the five for which words stay after a tap.
  director.run(6);
  expect(words.active).toBe(false);
  touch(100, 80);
  // The first child is the sign, not the words: destroying it disables the tip, which hides them.
  director.stage.children[0].destroy();
  expect(words.active).toBe(false);
});
