import { expect, it } from 'vitest';
import { standIn } from './standIns';

/** Calls of every stand-in; the platform's own functions have to give the same answers. */
const questions = {
  at: () => [[1, 2, 3].at(-1), [1, 2, 3].at(1), [1].at(4), 'abc'.at(-2)],
  findLast: () => [[1, 2, 3, 4].findLast((n) => n % 2), [1].findLast((n) => n > 1)],
  findLastIndex: () => [[1, 2, 3, 4].findLastIndex((n) => n % 2), [1].findLastIndex((n) => n > 1)],
  toReversed: () => [1, 2, 3].toReversed(),
  toSorted: () => [[3, 1, 2].toSorted(), [3, 1, 2].toSorted((one, other) => other - one)],
  toSpliced: () => [[1, 2, 3].toSpliced(1, 1), [1, 2, 3].toSpliced(1, 0, 7, 8), [1, 2, 3].toSpliced(-1, 1)],
  with: () => [[1, 2, 3].with(0, 9), [1, 2, 3].with(-1, 9)],
  hasOwn: () => [Object.hasOwn({ a: undefined }, 'a'), Object.hasOwn({}, 'toString')],
  canParse: () => ['https://a.b/c', '/c', ''].map((address) => URL.canParse(address)),
  text: () => new Blob(['汤', 'soup']).text(),
  arrayBuffer: async () => [...new Uint8Array(await new Blob(['soup']).arrayBuffer())],
  timeout: () => new Promise((done) => AbortSignal.timeout(1).addEventListener('abort', () => done('in time'))),
  randomUUID: () => /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/.test(crypto.randomUUID()),
};

it.each(Object.entries(questions))('answers "%s" in a browser that lacks it as others do', async (name, ask) => {
  const expected = await ask();
  const owners = [
    Array.prototype,
    String.prototype,
    Blob.prototype,
    Object,
    URL,
    AbortSignal,
    Object.getPrototypeOf(crypto),
  ];
  const own = owners.map((owner) => Object.getOwnPropertyDescriptor(owner, name));
  for (const owner of owners) delete owner[name];
  let answer: unknown;
  try {
    standIn();
    answer = await ask();
  } finally {
    owners.forEach((owner, index) => {
      delete owner[name];
      if (own[index]) Object.defineProperty(owner, name, own[index]);
    });
  }
  expect(answer).toEqual(expected);
});
