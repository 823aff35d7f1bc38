import { Component, director, Emitter, moveTo, Node, onError, Pace, run, timers } from '@engine';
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

it('lets a pace speed up, slow down and stop all that hangs from its node', () => {
  class Wheel extends Component {
    turned = 0;
    override update(seconds: number): void {
      this.turned += seconds;
    }
  }
  const field = director.stage.addChild(new Node());
  const pace = new Pace();
  field.pace = pace;
  const wheel = field.addChild(new Node()).addComponent(Wheel);
  const called = vi.fn();
  run(wheel.node, moveTo(4, 400, 0));
  wheel.scheduleOnce(called, 3);
  pace.speed = 2;
  director.run(1);
  expect([wheel.node.x, wheel.turned].map(Math.round)).toEqual([200, 2]);
  pace.isPaused = true;
  director.run(10);
  expect(Math.round(wheel.node.x)).toBe(200);
  expect(called).not.toHaveBeenCalled();
  pace.isPaused = false;
  director.run(0.6);
  expect(called).toHaveBeenCalledOnce();
  wheel.scheduleOnce(called);
  wheel.node.destroy();
  director.run(1);
  expect(called).toHaveBeenCalledOnce();
});
