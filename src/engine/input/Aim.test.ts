/*
 * Checks which quick taps count as meant, by tapping stacked buttons through touchInput. A button
 * made later lies above the earlier one and uncovers it when destroyed. The memory of the last tap
 * outlives a test, so each starts with a second of waiting, longer than the glance of 0.6.
 */
import { expect, it, vi } from 'vitest';
import { Button } from '../controls/Button';
import { director } from '../core/Director';
import { Node } from '../core/Node';
import { Label } from '../text/Label';
import { touchInput } from './touch';

function button(words: string, onClick: () => void): Node {
  const node = new Node('button');
  node.setSize(200, 100);
  node.setPosition(375, 600);
  node.addComponent(Button).onClick(onClick);
  const label = new Node('label');
  label.addComponent(Label).text = words;
  node.addChild(label);
  director.persist(node);
  return node;
}

function tap(seconds: number, x = 375): void {
  director.run(seconds);
  touchInput.start(1, x, 600);
  touchInput.end(1, x, 600);
}

// Pauses are seconds before each further tap. In the last row the tap after 0.3 finds the new
// button and is ignored; the next comes 0.4 after that, still too early, then 0.7 and 0.8, which
// both press.
it.each<[what: string, pauses: number[], presses: number]>([
  ['the second half of a double tap', [0.2], 0],
  ['taps that go on without a look', [0.3, 0.25], 0],
  ['a tap after a glance', [0.7], 1],
  ['impatient taps on what has been there for a while', [0.3, 0.4, 0.3, 0.1], 2],
])('what has come up under the finger: %s', (_, pauses, presses) => {
  director.run(1);
  const below = vi.fn();
  const buy = button('Buy', below);
  const story = button('Go on', () => story.destroy());
  tap(0);
  for (const pause of pauses) tap(pause);
  expect(below).toHaveBeenCalledTimes(presses);
  buy.destroy();
});

it('taps go on without a look also while a new window refuses them', () => {
  director.run(1);
  const pressed = vi.fn();
  const buy = button('Buy', pressed);
  const story = button('Go on', () => story.destroy());
  tap(0);
  buy.refusesTouches = true;
  // A refused tap is noted too and starts the glance. Were it not, the next tap would come 0.7
  // after the first and press.
  tap(0.3);
  buy.refusesTouches = false;
  tap(0.4);
  expect(pressed).not.toHaveBeenCalled();
  tap(0.4);
  expect(pressed).toHaveBeenCalledOnce();
  buy.destroy();
});

it('a button may be pressed as fast as one likes, until it says something else', () => {
  director.run(1);
  const pressed = vi.fn();
  const node = button('Upgrade +3', pressed);
  const words = node.children[0].getComponent(Label)!;
  tap(0);
  // Words with digits are left out of the comparison, so this is still "Upgrade"; "Go" is
  // something else and its tap is ignored.
  words.text = 'Upgrade +2';
  tap(0.1);
  words.text = 'Go';
  tap(0.1);
  expect(pressed).toHaveBeenCalledTimes(2);
  node.destroy();
});

it('a tap somewhere else is meant at once', () => {
  director.run(1);
  const pressed = vi.fn();
  const far = button('Buy', pressed);
  far.x = 100;
  const near = button('Close', () => near.destroy());
  tap(0);
  // 275 away from the last tap, far beyond the 70 that count as the same place.
  tap(0.1, 100);
  expect(pressed).toHaveBeenCalledOnce();
  far.destroy();
});
