/*
 * Checks how chained asynchronous steps run, halt at a failure and go on, for the queue, the task
 * runner and the retry helper. The named steps write what they received into one shared log, and
 * names in a shared set make their steps fail. Each test starts the work, lets the pending
 * promises finish, and then compares the log with the state flags. Both shared values are reset
 * before each test.
 */
import { director, system } from '@engine';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { PromiseQueue } from './PromiseQueue';
import { PromiseTaskRunner } from './PromiseTaskRunner';
import { PromiseUtils } from './PromiseUtils';

let log: string[];
const failing = new Set<string>();

/** A step that notes what it got and hands its name on. */
const step = (name: string) => async (previous?: unknown) => {
  log.push(`${name}(${previous ?? ''})`);
  if (failing.has(name)) throw new Error(name);
  return name;
};
/**
 * A timer fires only after the promise callbacks already waiting, so a whole chain of immediate
 * steps is through by then.
 */
const settled = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  log = [];
  failing.clear();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

describe('a queue', () => {
  it('halts at a failure and goes on from there', async () => {
    failing.add('b');
    const queue = new PromiseQueue();
    queue.FinishCb = (value) => log.push(`done(${value})`);
    queue.FailCb = (reason) => log.push(`failed(${(reason as Error).message})`);
    for (const name of ['a', 'b', 'c']) queue.Add(step(name));
    await settled();
    expect(log).toEqual(['a()', 'b(a)', 'failed(b)']);
    // Of three steps, `a` is done and `b` has failed, so only `c` still counts as waiting.
    expect([queue.IsFailed, queue.IsFinished, queue.TaskNum]).toEqual([true, false, 1]);
    failing.clear();
    queue.Retry();
    await settled();
    // The first three entries are skipped. On the second try `b` gets no value, although it got
    // `a` before.
    expect(log.slice(3)).toEqual(['b()', 'c(b)', 'done(c)']);
    expect([queue.IsFailed, queue.IsFinished]).toEqual([false, true]);
    queue.Retry();
    queue.Add(step('d'));
    await settled();
    expect(log.slice(6)).toEqual(['d()', 'done(d)']);
  });

  it('is done when the last of several steps at once is done', async () => {
    const finish = vi.fn();
    const queue = new PromiseQueue({ concurrency: 2 });
    queue.FinishCb = finish;
    // Replaced once the queue calls the first step; until then a call would do nothing.
    let release = () => {};
    queue.Add(() => new Promise<void>((done) => (release = done)));
    queue.Add(step('quick'));
    await settled();
    expect(finish).not.toHaveBeenCalled();
    release();
    await settled();
    expect(finish).toHaveBeenCalledOnce();
  });

  it('says so when there is nothing to try again', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    new PromiseQueue().Retry();
    expect(error).toHaveBeenCalledWith('PromiseQueue retry failed currentFn is null');
  });

  it('can be declared done', () => {
    const queue = new PromiseQueue();
    queue.FinishCb = vi.fn();
    queue.Finish();
    expect(queue.FinishCb).toHaveBeenCalledOnce();
    expect(queue.IsFinished).toBe(true);
  });
});

describe('a runner', () => {
  it('resumes at the step that failed, after the player has agreed', async () => {
    failing.add('c');
    const runner = new PromiseTaskRunner();
    for (const name of ['b', 'c', 'd', 'e']) runner.Push(step(name));
    runner.Unshift(step('a'));
    runner.FinishCb = (value) => log.push(`done(${value})`);
    await runner.Start();
    // `a` and `b` are done and `c` failed: 2 of 5.
    expect([runner.LoadCnts, runner.MaxCnts, runner.IsLoadFailed, runner.IsLoaded]).toEqual([2, 5, true, false]);
    let agree = () => {};
    system.services.ask = () => new Promise((done) => (agree = done));
    // Not awaited, because the answer it waits for is given only further down.
    void runner.RetryLoadingOnFailed();
    await settled();
    expect(log).toHaveLength(3);
    failing.clear();
    agree();
    await settled();
    expect(log.slice(3)).toEqual(['c()', 'd(c)', 'e(d)', 'done(e)']);
    expect([runner.IsLoadFailed, runner.IsLoaded]).toEqual([false, true]);
  });
});

it('tries again after a pause, up to the given number of attempts', async () => {
  const attempt = vi.fn(async () => {
    // The mock counts the current call too, so calls 1 and 2 throw and call 3 succeeds.
    if (attempt.mock.calls.length < 3) throw new Error(`attempt ${attempt.mock.calls.length}`);
    return 'package';
  });
  const result = PromiseUtils.Retry(attempt, 3, 100);
  await settled();
  // Half of the 100 ms pause: the second attempt must not have come yet.
  director.run(0.05);
  await settled();
  expect(attempt).toHaveBeenCalledTimes(1);
  for (let pause = 0; pause < 2; pause++) {
    director.run(0.1);
    await settled();
  }
  expect(await result).toBe('package');
  // Clears the count but keeps the behaviour, so the next call is `attempt 1` again and fails.
  attempt.mockClear();
  await expect(PromiseUtils.Retry(attempt, 1, 100)).rejects.toThrow('attempt 1');
});
