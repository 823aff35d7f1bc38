import { director, Node } from '@engine';
import { PoolManager } from '@game/Managers/PoolManager';
import { beforeEach, expect, it } from 'vitest';
import { Extras } from './Extras';

const [NUMBER, STAR] = ['number', 'star'];
let layer: Node;
let extras: Extras;

beforeEach(() => {
  for (const pool of [NUMBER, STAR]) {
    PoolManager.Instance.GetOrNewPoolNode(pool).push(...Array.from({ length: 9 }, () => new Node(pool)));
  }
  layer = director.stage.addChild(new Node('layer'));
  extras = new Extras(layer);
});

it('who comes stands in front of all who are seen, and the same few come again and again', () => {
  const seen: Node[] = [];
  for (let turn = 0; turn < 50; turn++) {
    const pool = turn % 3 ? NUMBER : STAR;
    const node = extras.enter(pool)!;
    seen.push(node);
    expect(node.name).toBe(pool);
    expect(layer.children.filter(({ active }) => active)).toEqual(seen);
    if (seen.length > 3) extras.leave(seen.shift()!);
  }
  expect(layer.childCount).toBeLessThan(9);
});

it('a node that is no longer used is hidden, and goes back to its pool as it came', () => {
  const [over, seen] = [extras.enter(STAR)!, extras.enter(STAR)!];
  extras.leave(over);
  over.opacity = 51;
  expect([over.container.visible, over.container.alpha]).toEqual([true, 0]);
  extras.dismiss();
  expect([over.active, over.container.alpha]).toEqual([true, 0.2]);
  expect(layer.children).toEqual([seen]);
  expect(PoolManager.Instance.GetOrNewPoolNode(STAR)).toContain(over);
});
