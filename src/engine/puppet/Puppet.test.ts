/*
 * Drives a Puppet on the real stage by stepping the director, with a tiny figure made in memory so
 * that nothing has to be loaded. The tests cover the figure's size and drawing order, the calls to
 * `onFinished` and `onEvent`, nodes that follow a joint, twins and fading. Several set the figure
 * before or after `play` on purpose, since a puppet has to keep time without one and take it up
 * later.
 */
import { director, Node } from '@engine';
import type { PuppetAsset } from '@engine/assets/Bundle';
import { Atlas } from '@engine/assets/SpriteFrame';
import { Texture } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import type { Collage } from '../render/Collage';
import { Puppet } from './Puppet';

/**
 * The layers are listed in the opposite order to their `z`, so drawing order and list order can be
 * told apart. In this data y points down: the cloth's -70 is 70 above the pole's joint.
 */
const flag: PuppetAsset = {
  name: 'flag',
  data: {
    width: 30,
    height: 80,
    layers: [
      { name: 'pole', x: 0, y: 0, picture: 'pole', pivot: [5, 80], z: 2 },
      { name: 'cloth', parent: 'pole', x: 0, y: -70, picture: 'cloth', z: 1 },
    ],
    animations: { wave: { seconds: 1, keys: [{ at: 0, pose: {} }], events: [{ at: 0.5, name: 'flap' }] } },
  },
  atlas: new Atlas('Actors/flag', Texture.WHITE.source, {
    kind: 'atlas',
    file: '',
    resolution: 1,
    frames: { pole: [0, 0, 1, 1, 0, 0, 1, 1], cloth: [0, 0, 1, 1, 0, 0, 1, 1] },
  }),
};

function stagePuppet() {
  const node = director.stage.addChild(new Node('flag'));
  const puppet = node.addComponent(Puppet);
  const ends: string[] = [];
  puppet.onFinished = (animation) => ends.push(animation);
  return { node, puppet, ends };
}

it('gives the node the size of its figure, with the feet on its point', () => {
  const { node, puppet } = stagePuppet();
  puppet.figure = flag;
  // The figure names no anchor, so the puppet uses [0.5, 0], and the left edge is at -30 * 0.5 =
  // -15.
  expect(node.bounds).toMatchObject({ x: -15, width: 30, height: 80 });
  expect(node.anchorY).toBe(0);
});

it('draws layers by their order, each with its joint on its pivot', () => {
  const { node, puppet } = stagePuppet();
  puppet.figure = flag;
  // The collage is fetched after the figure is set, because setting a figure destroys the old
  // collage and makes a new one.
  const collage = node.container.children[0]!.children[0] as Collage;
  // The cloth comes first with its lower `z`. The pole's joint is at 0, 0 and its pivot at 5, 80,
  // so its picture moves to -5, -80.
  expect(collage.pieces.map(({ place }) => [place.tx, place.ty])).toEqual([
    [0, -70],
    [-5, -80],
  ]);
});

it('says when an animation ends, also while there is no figure', () => {
  const { puppet, ends } = stagePuppet();
  puppet.play('wave');
  director.run(1.1);
  expect(ends).toEqual(['wave']);
});

it('may go as soon as its animation ends', () => {
  const { node, puppet } = stagePuppet();
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  puppet.figure = flag;
  // The listener runs inside the player's step, so `update` goes on with a destroyed node and has
  // to stop before it draws.
  puppet.onFinished = () => node.destroy();
  puppet.play('wave');
  director.run(1.1);
  expect(node.isValid).toBe(false);
  expect(complain).not.toHaveBeenCalled();
  complain.mockRestore();
});

it('does not play again for a figure that arrives after the end', () => {
  const { puppet, ends } = stagePuppet();
  puppet.play('wave');
  director.run(1.1);
  puppet.figure = flag;
  // A second run long enough for the whole animation would add another 'wave' if the figure had
  // started it again.
  director.run(1.1);
  expect(ends).toEqual(['wave']);
});

it('goes on with what was asked for when the figure arrives', () => {
  const { puppet, ends } = stagePuppet();
  const events: string[] = [];
  puppet.onEvent = (event) => events.push(event);
  puppet.play('wave');
  puppet.figure = flag;
  director.run(1.1);
  // 'flap' is known only from the figure's data, so it shows that the new player took over the
  // request.
  expect([events, ends]).toEqual([['flap'], ['wave']]);
});

it('carries a node at a joint', () => {
  const { node, puppet } = stagePuppet();
  puppet.figure = flag;
  const bird = new Node('bird');
  puppet.attach(bird, 'cloth');
  expect(bird.parent).toBe(node);
  // The joint lies at y -70 in the drawing, and following turns the sign round for the node.
  expect(bird.position).toEqual({ x: 0, y: 70 });
  expect([puppet.attachedTo('cloth'), puppet.attachedTo('pole')]).toEqual([[bird], []]);
  puppet.detach(bird);
  expect(bird.parent).toBeNull();
});

it('lets go of a node that was put elsewhere', () => {
  const { puppet } = stagePuppet();
  puppet.figure = flag;
  const bird = new Node('bird');
  puppet.attach(bird, 'cloth');
  director.stage.addChild(bird);
  bird.setPosition(1, 2);
  // The step makes the puppet notice the new parent and forget the bird instead of moving it back
  // to the joint.
  director.step(0.1);
  expect(bird.position).toEqual({ x: 1, y: 2 });
});

it('makes a twin that moves in step, while the other one may go', () => {
  const { node, puppet } = stagePuppet();
  puppet.figure = flag;
  puppet.play('wave', true);
  director.run(0.3);
  const twin = director.stage.addChild(puppet.makeTwin()).getComponent(Puppet)!;
  const events: string[] = [];
  twin.onEvent = (event) => events.push(event);
  node.destroy();
  // The twin starts at 0.3 seconds, so this brings it to 0.45, just short of the event at 0.5; the
  // next run passes it.
  director.run(0.15);
  expect(events).toEqual([]);
  director.run(0.1);
  expect(events).toEqual(['flap']);
  expect(twin.playing).toBe('wave');
});

it('takes a figure that arrives after it was faded where nothing is drawn, whichever puppet was faded since', () => {
  const [one, other] = [stagePuppet(), stagePuppet()];
  for (const [node, opacity] of [
    [one.node, 100],
    [one.node, 255],
    [other.node, 100],
  ] as const) {
    node.opacity = opacity;
    // Fading is applied in `update`, so each opacity needs a step of its own to switch the cached
    // picture on or off.
    director.step(0.1);
  }
  other.node.destroy();
  one.puppet.figure = flag;
  // The size is taken after the layers have been made anew, so 80 also shows that making them went
  // through.
  expect(one.node.height).toBe(80);
});
