import { director, Node, Sprite } from '@engine';
import { SpriteFrame } from '@engine/assets/SpriteFrame';
import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';

/** Frames that are measured, after as many to warm up. */
const FRAMES = 60;

function scriptTime(frame: (index: number) => void): number {
  for (let index = 0; index < FRAMES; index++) frame(index);
  const times: number[] = [];
  for (let index = 0; index < FRAMES; index++) {
    const begin = performance.now();
    frame(index);
    times.push(performance.now() - begin);
  }
  // The quickest frames are those that nothing else on the machine has disturbed.
  times.sort((one, other) => one - other);
  return times.slice(0, FRAMES / 2).reduce((sum, time) => sum + time, 0) / (FRAMES / 2);
}

const placeOf = (index: number, frame: number) => ({
  x: (index * 37 + frame * 3) % 750,
  y: (index * 53 + frame * 2) % 1300,
});

/** Milliseconds of script for a frame in which bare PixiJS draws so many moving sprites. */
export function bareSprites(count: number): number {
  const { screen, stage } = director;
  const root = new Container();
  const sprites = Array.from({ length: count }, () =>
    root.addChild(new PixiSprite({ texture: Texture.WHITE, anchor: 0.5 })),
  );
  const hidden = stage.container.parent!;
  const shown = [...hidden.children];
  for (const child of shown) hidden.removeChild(child);
  hidden.addChild(root);
  const time = scriptTime((frame) => {
    for (let index = 0; index < count; index++) {
      const { x, y } = placeOf(index, frame);
      sprites[index].position.set(x, y);
    }
    screen!.draw();
  });
  root.destroy({ children: true });
  for (const child of shown) hidden.addChild(child);
  return time;
}

/** The same with the engine's nodes. */
export function engineSprites(count: number): number {
  const layer = director.stage.addChild(new Node('bench'));
  const frame = new SpriteFrame('white', Texture.WHITE, 16, 16);
  const nodes = Array.from({ length: count }, () => {
    const node = layer.addChild(new Node());
    node.addComponent(Sprite).frame = frame;
    return node;
  });
  const time = scriptTime((step) => {
    for (let index = 0; index < count; index++) {
      const { x, y } = placeOf(index, step);
      nodes[index].setPosition(x, y);
    }
    director.step(1 / 60);
  });
  layer.destroy();
  return time;
}

/** Milliseconds of script for a frame of whatever the game shows just now. */
export function currentScreen(): number {
  return scriptTime(() => director.step(1 / 60));
}

/** How many pictures and texts the running screen draws. */
export function drawnThings(): number {
  const count = (container: Container): number => {
    if (!container.visible || !container.renderable || container.alpha === 0) return 0;
    const own = 'renderPipeId' in container && container.renderPipeId ? 1 : 0;
    return container.children.reduce((sum, child) => sum + count(child), own);
  };
  return count(director.stage.container);
}

/** Both ratios against bare PixiJS, taken by turns; the middle of five, so that a busy moment spoils nothing. */
export function ratios(): { townRatio: number; spritesRatio: number } {
  const middle = (measure: () => number) => Array.from({ length: 5 }, measure).sort((one, other) => one - other)[2];
  const things = drawnThings();
  return {
    townRatio: middle(() => currentScreen() / bareSprites(things)),
    spritesRatio: middle(() => engineSprites(1000) / bareSprites(1000)),
  };
}
