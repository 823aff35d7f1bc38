/*
 * Follows the shared director through scene changes that succeed, fail and overtake each other.
 * The steps build on one another: the counts at the end hold because no frame ran before and just
 * one scene was replaced.
 */
import { Component, director, Node } from '@engine';
import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => director.stage.destroyAllChildren());

it('changes scenes, keeps what was made to last, and keeps the old scene when the new one fails', async () => {
  const ended = vi.fn();
  director.registerScene('first', async () => ({
    default: () => {
      const canvas = new Node('Canvas');
      canvas.addComponent(Object.assign(new Component(), { onDestroy: ended }));
      return [canvas];
    },
  }));
  director.registerScene('broken', async () => ({
    default: () => {
      throw new Error('broken');
    },
  }));
  const manager = new Node('manager');
  const updated = vi.fn();
  manager.addComponent(Object.assign(new Component(), { update: updated }));
  director.persist(manager);
  const scene = await director.loadScene('first');
  director.resize(750, 1600);
  expect(director.find('Canvas')).toMatchObject({ width: 750, height: 1600, x: 375, y: 800 });
  await expect(director.loadScene('broken')).rejects.toThrow('broken');
  expect(scene.isValid).toBe(true);
  // Not awaited, so the next request comes in first and this one is dropped before its nodes are
  // built.
  const overtaken = director.loadScene('first');
  const next = await director.loadScene('first').catch(() => null);
  await expect(overtaken).rejects.toThrow('overtaken');
  expect(next?.isValid).toBe(true);
  // Only the first scene has been destroyed; the second is still running.
  expect(ended).toHaveBeenCalledOnce();
  director.step(0.1);
  expect(updated).toHaveBeenCalledOnce();
  expect(director.find('manager')).toBe(manager);
});
