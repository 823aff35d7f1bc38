import { director, Node, Sprite } from '@engine';
import { SpriteFrame } from '@engine/assets/SpriteFrame';
import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';

/** Frames that are timed together: the browser's clock is too coarse for a single one. */
const BATCH = 30;
const BATCHES = 8;

/** Milliseconds of script for a frame, in the quickest batch: the one that nothing else on the machine has disturbed. */
function scriptTime(frame: (index: number) => void): number {
  const times = Array.from({ length: BATCHES }, () => {
    const begin = performance.now();
    for (let index = 0; index < BATCH; index++) frame(index);
    return (performance.now() - begin) / BATCH;
  });
  return Math.min(...times);
}

const placeOf = (index: number, frame: number) => ({
  x: (index * 37 + frame * 3) % 750,
  y: (index * 53 + frame * 2) % 1300,
});

/** Milliseconds of script for a frame in which bare PixiJS draws so many moving sprites with these pictures. */
export function bareSprites(count: number, textures: Texture[] = [Texture.WHITE]): number {
  const { screen, stage } = director;
  const root = new Container();
  const sprites = Array.from({ length: count }, (_, index) =>
    root.addChild(new PixiSprite({ texture: textures[index % textures.length], anchor: 0.5 })),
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

/** The pictures of all that the running screen draws, texts included, in their order. */
export function drawnTextures(): Texture[] {
  const found: Texture[] = [];
  const collect = (container: Container): void => {
    if (!container.visible || !container.renderable || container.alpha === 0) return;
    if ('renderPipeId' in container && container.renderPipeId) {
      const { texture } = container as unknown as { texture?: Texture };
      found.push(texture?.source ? texture : Texture.WHITE);
    }
    for (const child of container.children) collect(child);
  };
  collect(director.stage.container);
  return found;
}

/** The middle of five, so that a busy moment of the machine spoils nothing. */
const middle = (measure: () => number) => Array.from({ length: 5 }, measure).sort((one, other) => one - other)[2];

export const spritesRatio = (): number => middle(() => engineSprites(1000) / bareSprites(1000));

export function townRatio(): number {
  const textures = drawnTextures();
  return middle(() => currentScreen() / bareSprites(textures.length, textures));
}
