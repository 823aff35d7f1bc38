import {
  assets,
  Box,
  Clip,
  type Component,
  director,
  FrameAnimation,
  HollowMask,
  Label,
  Node,
  Particles,
  Picture,
  ProgressBar,
  Puppet,
  type Rect,
  RichText,
  Ring,
  Shape,
  Slider,
  Sprite,
  touchInput,
} from '@engine';
import { SpriteFrame } from '@engine/assets/SpriteFrame';
import { StandInFiles } from '@engine/assets/sources';
import { Texture, TextureSource } from 'pixi.js';
import { afterEach, describe, expect, it, vi } from 'vitest';
import type { Collage } from './Collage';
import { darkParts } from './HollowMask';

afterEach(() => director.stage.destroyAllChildren());

const frames = ['a', 'b', 'c'].map((name, index) => new SpriteFrame(name, Texture.WHITE, 10 + index, 10));
const area: Rect = { x: -50, y: -50, width: 100, height: 100 };

describe('a dark sheet with holes', () => {
  it.each<[name: string, holes: Rect[], dark: number]>([
    ['none', [], 10_000],
    ['one', [{ x: -10, y: -10, width: 20, height: 20 }], 9600],
    [
      'two that overlap',
      [
        { x: 0, y: 0, width: 20, height: 20 },
        { x: 10, y: 10, width: 20, height: 20 },
      ],
      9300,
    ],
    [
      'one within another',
      [
        { x: 0, y: 0, width: 20, height: 20 },
        { x: 5, y: 5, width: 5, height: 5 },
      ],
      9600,
    ],
    ['one beyond the edge', [{ x: 40, y: -60, width: 30, height: 20 }], 9900],
    ['one as large as the sheet', [area], 0],
  ])('is dark everywhere but in them: %s', (_name, holes, dark) => {
    const parts = darkParts(area, holes);
    expect(parts.reduce((sum, { width, height }) => sum + width * height, 0)).toBe(dark);
    for (const part of parts) {
      const middle = { x: part.x + part.width / 2, y: part.y + part.height / 2 };
      const isInHole = ({ x, y, width, height }: Rect) =>
        middle.x > x && middle.x < x + width && middle.y > y && middle.y < y + height;
      expect(holes.some(isInHole)).toBe(false);
    }
  });

  it('lets touches through only where a hole allows it, also when the darkness is gone', () => {
    const below = vi.fn();
    const button = <Box x={200} y={200} width={400} height={400} />;
    button.on('touchstart', below);
    director.stage.addChild(button);
    const mask = new HollowMask();
    director.stage.addChild(<Box x={200} y={200} width={400} height={400} has={[mask]} />);
    mask.setRect({ x: 0, y: 0, width: 50, height: 50 }, true);
    mask.fillRects([{ x: -100, y: 0, width: 50, height: 50 }], false);
    mask.setRect({ x: 0, y: 0, width: 0, height: 9 }, true);
    expect(mask.isInInteractHollow({ x: 200, y: 200 })).toBe(false);
    mask.setRect({ x: 0, y: 0, width: 50, height: 50 }, true);
    mask.enabled = false;
    for (const x of [210, 110, 300]) {
      touchInput.start(1, x, 210);
      touchInput.end(1, x, 210);
    }
    expect(below).toHaveBeenCalledOnce();
    expect(mask.isInInteractHollow({ x: 210, y: 210 })).toBe(true);
    mask.clear();
    expect(mask.isInInteractHollow({ x: 210, y: 210 })).toBe(false);
  });
});

it.each<new () => Sprite | Ring>([Sprite, Ring])(
  'shows the picture asked for last, whichever arrives first: $name',
  async (type) => {
    const picture = { kind: 'texture', resolution: 1, width: 10, height: 10 } as const;
    const files = new StandInFiles({
      basic: { early: { ...picture, file: 'early' }, late: { ...picture, file: 'late' } },
    });
    const arrive = new Map<string, (page: TextureSource) => void>();
    files.page = (_bundle, file) => new Promise((done) => arrive.set(file, done));
    assets.useFiles(files);
    await assets.loadBundle('basic');
    const part = director.stage.addChild(new Node()).addComponent<Sprite | Ring>(type);
    part.picture = 'early';
    part.picture = 'late';
    for (const file of ['late', 'early']) {
      await vi.waitFor(() => arrive.get(file)!(new TextureSource()));
      await new Promise((done) => setTimeout(done));
      expect(part.frame?.name).toBe('late');
    }
  },
);

it('calls its picture by the name that was asked for, also once it is there', async () => {
  const picture = { kind: 'texture', file: '', resolution: 1, width: 10, height: 10 } as const;
  assets.useFiles(new StandInFiles({ basic: { 'Textures/face': picture } }));
  const bundle = await assets.loadBundle('basic');
  const sprite = director.stage.addChild(<Picture frame="Textures/face" />).getComponent(Sprite)!;
  await bundle.load('Textures/face', 'frame');
  await vi.waitFor(() => expect(sprite.frame).not.toBeNull());
  expect(sprite.picture).toBe('Textures/face');
  sprite.picture = '';
  expect(sprite.frame).toBeNull();
});

it('plays a clip at its rate, once or in a loop', () => {
  const node = director.stage.addChild(new Node());
  const animation = node.addComponent(FrameAnimation);
  const finished = vi.fn();
  animation.onFinished = finished;
  animation.addClip('walk', frames);
  animation.addClip('wave', frames, 10, false);
  const shown = () => node.getComponent(Sprite)!.frame!.name;
  animation.play('walk');
  director.step(0.05);
  expect(shown()).toBe('b');
  director.step(0.1);
  expect(shown()).toBe('a');
  animation.play('wave');
  expect(shown()).toBe('a');
  director.run(1);
  expect(shown()).toBe('c');
  expect(animation.playing).toBe('');
  expect(finished).toHaveBeenCalledExactlyOnceWith('wave');
});

it('lets particles live for a while, and never too many', () => {
  const particles = new Particles({ frames, rate: 10, life: [0.5, 0.5], limit: 8 });
  director.stage.addChild(<Box has={[particles]} />);
  director.run(2);
  expect(particles.count).toBe(5);
  particles.burst(20);
  expect(particles.count).toBe(8);
  particles.rate = 0;
  director.run(1);
  expect(particles.count).toBe(0);
});

it('leaves particles behind as a trail, and none in a pool', () => {
  const thrown = director.stage.addChild(new Node());
  const trail = thrown.addComponent(new Particles({ frames, life: [9, 9], speed: [0, 0], staysBehind: true }));
  thrown.setPosition(100, 0);
  trail.burst(1);
  thrown.setPosition(150, 20);
  thrown.angle = 90;
  director.step(0.1);
  const [spot] = (thrown.container.children[0] as Collage).pieces;
  const place = thrown.toWorld(spot!.place.tx, -spot!.place.ty);
  expect([place.x, place.y].map(Math.round)).toEqual([100, 0]);
  director.stage.addChild(new Node('layer')).addChild(thrown);
  director.step(0.1);
  expect(trail.count).toBe(1);
  thrown.removeFromParent();
  director.step(0.1);
  expect(trail.count).toBe(0);
});

it.each<[type: new () => Component, late: object]>([
  [Sprite, { frame: frames[0], grey: true, enabled: false }],
  [Label, { text: 'late', size: 9 }],
  [RichText, { text: '<color=#fff>late</c>', imageAtlas: null }],
  [Shape, { fill: '#ffffff', cornerRadius: 3, enabled: false }],
  [Ring, { frame: frames[0], progress: 0.5 }],
  [Puppet, { figure: null, skin: 'late' }],
  [HollowMask, { enabled: false }],
  [Particles, { enabled: false }],
  [ProgressBar, { progress: 0.5 }],
  [Slider, { progress: 0.5 }],
  [Clip, { enabled: false }],
])('$name takes no harm from what comes after its end', (type, late) => {
  const node = director.stage.addChild(<Box width={10} height={10} />);
  const component = node.addComponent(type);
  director.step(0.1);
  node.destroy();
  expect(() => Object.assign(component, late)).not.toThrow();
  expect(() => node.setSize(20, 20)).not.toThrow();
  expect(component.isValid).toBe(false);
});
