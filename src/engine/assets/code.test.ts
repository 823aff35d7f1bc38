/*
 * Checks that code is asked for up to three times, and that a late arrival still clears the mark
 * of an old page.
 */
import { afterEach, expect, it } from 'vitest';
import { fetchCode } from './code';
import { patience } from './download';
import { isPageOld } from './line';

const { milliseconds } = patience;
afterEach(() => {
  patience.milliseconds = milliseconds;
});

it('tries again when code does not arrive', async () => {
  let tries = 0;
  const load = async () => {
    if (++tries < 3) throw new Error('the line broke');
    return 'code';
  };
  expect([await fetchCode(load), isPageOld()]).toEqual(['code', false]);
});

it('gives up when nothing comes at all, and knows when it comes after all', async () => {
  patience.milliseconds = 40;
  let arrive = (_code: string) => {};
  const coming = new Promise<string>((done) => {
    arrive = done;
  });
  await expect(fetchCode(() => coming)).rejects.toThrow('nothing comes');
  expect(isPageOld()).toBe(true);
  // All three attempts wait on `coming`, so each still notes its success after it has failed,
  // which clears the missing entry.
  arrive('code');
  await coming;
  expect(isPageOld()).toBe(false);
});
