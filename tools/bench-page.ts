import { director, Node, Sprite } from '@engine';
import { SpriteFrame } from '@engine/assets/SpriteFrame';
import type { PageScreen } from '@engine/view/PageScreen';
import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';
import { Film } from './bench-film';

/** Frames that are timed together: the browser's clock is too coarse for a single one. */
const BATCH = 30;
const ROUNDS = 25;

/** A scene that can be drawn frame by frame. */
interface Subject {
  container: Container;
  frame(index: number): void;
}

/**
 * The time that the script of one scene's frames takes, as a multiple of that of another's. They take turns, and of
 * each only the quickest batch counts: the one that nothing else on the machine has disturbed.
 */
function compare(subject: Subject, measure: Subject): number {
  const quickest = [subject, measure].map(() => Number.POSITIVE_INFINITY);
  for (let round = 0; round < ROUNDS; round++) {
    for (const [index, { container, frame }] of [subject, measure].entries()) {
      subject.container.visible = container === subject.container;
      measure.container.visible = container === measure.container;
      // The first frame after a change sorts everything anew, and the graphics card may still be busy with older ones.
      frame(0);
      awaitDrawing();
      const begin = performance.now();
      for (let step = 1; step <= BATCH; step++) frame(step);
      quickest[index] = Math.min(quickest[index], performance.now() - begin);
    }
  }
  subject.container.visible = true;
  return quickest[0] / quickest[1];
}

/** Waits until the graphics card, or the software that replaces it, has drawn everything. */
export function awaitDrawing(): void {
  const gl = (director.screen as PageScreen).canvas.getContext('webgl2');
  gl?.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

const placeOf = (index: number, frame: number) => ({
  x: (index * 37 + frame * 3) % 750,
  y: (index * 53 + frame * 2) % 1300,
});

/** Moving sprites of bare PixiJS, beside the game's stage. */
function bareSprites(count: number): Subject {
  const container = new Container();
  const sprites = Array.from({ length: count }, () =>
    container.addChild(new PixiSprite({ texture: Texture.WHITE, anchor: 0.5 })),
  );
  director.stage.container.parent!.addChild(container);
  return {
    container,
    frame(step) {
      for (let index = 0; index < count; index++) {
        const { x, y } = placeOf(index, step);
        sprites[index].position.set(x, y);
      }
      director.screen!.draw();
    },
  };
}

/** The same with the engine's nodes. */
function engineSprites(count: number): Subject {
  const layer = director.stage.addChild(new Node('bench'));
  const frame = new SpriteFrame('white', Texture.WHITE, Texture.WHITE.width, Texture.WHITE.height);
  const nodes = Array.from({ length: count }, () => {
    const node = layer.addChild(new Node());
    node.addComponent(Sprite).frame = frame;
    return node;
  });
  return {
    container: director.stage.container,
    frame(step) {
      for (let index = 0; index < count; index++) {
        const { x, y } = placeOf(index, step);
        nodes[index].setPosition(x, y);
      }
      director.step(1 / 60);
    },
  };
}

/** A frame with 1,000 moving nodes against one of bare PixiJS with as many sprites. */
export const spritesRatio = (): number => compare(engineSprites(1000), bareSprites(1000));

let shown: Film | undefined;

/** Runs so many frames of the game and records them as a film, which then shows its first one. */
export function film(count: number, step = () => director.step(1 / 60)): void {
  shown = new Film(count, step);
  director.stage.container.visible = false;
  rewind();
}

/** Shows the first frame of the film. */
export function rewind(): void {
  shown?.show(0);
  director.screen!.draw();
  awaitDrawing();
}

/** Draws only the film, from its second frame. */
export function showFilm(): void {
  for (let index = 1; index < shown!.length; index++) {
    shown!.show(index);
    director.screen!.draw();
  }
  awaitDrawing();
}

/** Ends the film and shows the game again. */
export function endFilm(): void {
  shown?.destroy();
  shown = undefined;
  director.stage.container.visible = true;
  director.screen!.draw();
  awaitDrawing();
}

/** Runs so many frames of the game. */
export function frames(count: number, step = () => director.step(1 / 60)): void {
  for (let index = 0; index < count; index++) step();
  awaitDrawing();
}
