import { DeviceStore } from '@game/testing/newGame';
import { expect, it } from 'vitest';
import { storage } from './storage';

const BULK = 'x'.repeat(10_000);
const texts = (coins: string) =>
  new Map([
    ['Purse', `{"bulk":"${BULK}","coins":${coins}}`],
    ['Houses', `{"paid":${coins},"bulk":"${BULK}"}`],
  ]);

/** A full device with so many characters reserved for notes, on which the page dies after some writes of a step. */
function step(reserve: number, writes: number): [isStored: boolean, found: string] {
  const device = new DeviceStore();
  for (const [key, text] of texts('7')) device.setItem(key, text);
  device.setItem('UnfinishedStep', ' '.repeat(reserve));
  device.room = 0;
  storage.replace(device);
  device.writesLeft = writes;
  const isStored = storage.setAll(texts('12345'));
  device.writesLeft = Number.POSITIVE_INFINITY;
  storage.replace(device);
  return [isStored, ['Purse', 'Houses'].map((key) => storage.get(key)?.replace(BULK, '')).join()];
}

const OLD = '{"bulk":"","coins":7},{"paid":7,"bulk":""}';
const NEW = '{"bulk":"","coins":12345},{"paid":12345,"bulk":""}';

it.each([
  ['the whole step', 40_000],
  ['only what changes', 200],
])('a step with room for %s is stored whole or not at all, wherever the page dies', (_, reserve) => {
  const outcomes = Array.from({ length: 8 }, (_, writes) => step(reserve, writes)[1]);
  expect(new Set(outcomes)).toEqual(new Set([OLD, NEW]));
  expect(step(reserve, Number.POSITIVE_INFINITY)).toEqual([true, NEW]);
});

it('a step without any room is refused as a whole', () => {
  expect(step(20, Number.POSITIVE_INFINITY)).toEqual([false, OLD]);
});
