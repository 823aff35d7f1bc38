import { Component, director, Emitter, Node, onError, timers } from '@engine';
import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => {
  director.stage.destroyAllChildren();
  onError(undefined);
});

it('calls back in time, in the order of making, and on after an error', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const errors = vi.fn();
  onError(errors);
  const log: string[] = [];
  const say = (word: string) => () => void log.push(word);
  timers.every(0.02, say('tick'));
  timers.after(0.1, () => {
    throw new Error('broken');
  });
  timers.after(0.1, say('late'));
  timers.after(0, () => {
    log.push('next');
    timers.after(0, say('after next'));
  });
  timers.after(0.05, say('never')).cancel();
  director.run(1, 1 / 60);
  expect(log.filter((word) => word === 'tick')).toHaveLength(50);
  expect(log.filter((word) => word !== 'tick')).toEqual(['next', 'after next', 'late']);
  expect(errors).toHaveBeenCalledOnce();
});

it("ends a component's calls with the component, also those that come too late", () => {
  const component = director.stage.addChild(new Node()).addComponent(Component);
  const called = vi.fn();
  const cancelled = vi.fn();
  component.schedule(called, 0.5);
  component.schedule(cancelled, 0.5);
  component.unschedule(cancelled);
  director.run(1);
  component.node.destroy();
  component.scheduleOnce(called);
  director.run(1);
  expect(called).toHaveBeenCalledTimes(2);
  expect(cancelled).not.toHaveBeenCalled();
});

it('tells listeners in their order, also when they come and go meanwhile', () => {
  const emitter = new Emitter<{ said: [word: string] }>();
  const heard: string[] = [];
  const second = () => void heard.push('second');
  emitter.on('said', () => {
    heard.push('first');
    emitter.off('said', second);
    emitter.on('said', () => void heard.push('new'));
  });
  emitter.on('said', second);
  const once = () => void heard.push('once');
  emitter.once('said', once);
  emitter.once('said', once);
  emitter.emit('said', 'a');
  expect(heard).toEqual(['first', 'once', 'once']);
  emitter.emit('said', 'b');
  expect(heard.slice(3)).toEqual(['first', 'new']);
});
