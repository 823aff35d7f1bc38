import { Component, Node, onError } from '@engine';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EventDispacher } from './EventDispacher';
import { GEvent } from './GEvent';

const hub = EventDispacher.Instance;
const EVENT = GEvent.UpdateBackpack;
let heard: unknown[][];
const hear = (...values: unknown[]) => void heard.push(values);

beforeEach(() => {
  heard = [];
});
afterEach(() => hub.Clear());

it('numbers the events as they always were', () => {
  expect([GEvent.Socket_Reconnected, GEvent.UpdateHangUpCardDrop, GEvent.ShowOneKeyFinshTask]).toEqual([0, 30, 237]);
});

it('tells listeners the name and the payload, oldest first, on behalf of their targets', () => {
  const window = { title: 'bag' };
  hub.Register(
    EVENT,
    function (this: typeof window, ...values) {
      heard.push([this.title, ...values]);
    },
    window,
  );
  hub.Register(EVENT, hear);
  hub.Dispach(EVENT, 'gold', 5);
  expect(heard).toEqual([
    ['bag', 'UpdateBackpack', 'gold', 5],
    ['UpdateBackpack', 'gold', 5],
  ]);
});

it('removes every registration of the same callback and target, and no other', () => {
  const target = {};
  for (const owner of [target, target, undefined]) hub.Register(EVENT, hear, owner);
  hub.UnRegister(EVENT, hear, {});
  hub.Dispach(EVENT);
  expect(heard).toHaveLength(3);
  hub.UnRegister(EVENT, hear, target);
  hub.Dispach(EVENT);
  expect(heard).toHaveLength(4);
  hub.Register(GEvent.UpdateTreasury, hear, target);
  hub.ClearTarget(target);
  hub.Dispach(GEvent.UpdateTreasury);
  expect(heard).toHaveLength(4);
});

it('hears an event once, also when the listener raises it again', () => {
  hub.RegisterOnce(EVENT, (...values) => {
    hear(...values);
    hub.Dispach(EVENT, 'again');
  });
  hub.Dispach(EVENT, 'first');
  expect(heard).toEqual([['UpdateBackpack', 'first']]);
});

it('calls neither a listener removed meanwhile nor one added meanwhile, and skips no other', () => {
  const order: string[] = [];
  const third = () => void order.push('third');
  const first = () => {
    order.push('first');
    hub.UnRegister(EVENT, first);
    hub.UnRegister(EVENT, third);
    hub.Register(EVENT, () => void order.push('late'));
  };
  hub.Register(EVENT, first);
  hub.Register(EVENT, () => void order.push('second'));
  hub.Register(EVENT, third);
  hub.Dispach(EVENT);
  expect(order).toEqual(['first', 'second']);
  hub.Dispach(EVENT);
  expect(order).toEqual(['first', 'second', 'second', 'late']);
});

it('goes on behind a listener that fails', () => {
  const errors = vi.fn();
  onError(errors);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  hub.Register(EVENT, () => {
    throw new Error('broken');
  });
  hub.Register(EVENT, hear);
  hub.Dispach(EVENT);
  expect(heard).toHaveLength(1);
  expect(errors).toHaveBeenCalledOnce();
  onError(undefined);
  vi.restoreAllMocks();
});

it('lets a component hear until it is destroyed', () => {
  const listener = new Node('listener').addComponent(Component);
  hub.Register(EVENT, hear, listener);
  hub.Dispach(EVENT, 1);
  listener.node.destroy();
  hub.Dispach(EVENT, 2);
  expect(heard).toEqual([['UpdateBackpack', 1]]);
});
