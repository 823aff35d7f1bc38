import { director } from '@engine';
import { Collage, type Piece } from '@engine/render/Collage';
import { type Bounds, Container, type Matrix, Sprite, Text, Texture, type ViewContainer } from 'pixi.js';

/** An object by which the game draws one picture or text. */
type Actor = ViewContainer | Piece;

/** What one picture looks like in a frame. */
interface Moment {
  /** Position, scales, rotation, slant. */
  place: readonly number[];
  alpha: number;
  texture: Texture | undefined;
  text: string;
}

const isSame = (one: Moment | undefined, other: Moment) =>
  one !== undefined &&
  one.texture === other.texture &&
  one.text === other.text &&
  one.alpha === other.alpha &&
  one.place.every((value, index) => value === other.place[index]);

/**
 * Records frames of the game and shows them again by sprites of bare PixiJS: the same pictures with the same movement.
 * Only what changes is touched, and all sprites are made beforehand, so a film is the least that such frames can cost.
 */
export class Film {
  readonly container = new Container();
  /** Everything that is drawn in any frame, from the back to the front, and the sprite that stands in for each. */
  private readonly cast: Actor[] = [];
  private readonly copies: (Sprite | Text)[];
  /** For each frame what changes in it, by the number in `cast`; undefined for what is no longer drawn. */
  private readonly frames: [number, Moment | undefined][][] = [];

  constructor(
    readonly length: number,
    step: () => void,
  ) {
    const takes: Map<Actor, Moment>[] = [];
    for (let index = 0; index < length; index++) {
      step();
      const take = new Map<Actor, Moment>();
      this.take(director.stage.container, take);
      this.findPlaces([...take.keys()]);
      takes.push(take);
    }
    this.copies = this.cast.map((actor) => {
      if (actor instanceof Text) return new Text({ text: actor.text, style: actor.style.clone(), anchor: 0 });
      return new Sprite(takes.find((take) => take.has(actor))!.get(actor)!.texture);
    });
    for (const copy of this.copies) this.container.addChild(copy).visible = false;
    takes.forEach((take, index) => {
      const before = takes[index - 1];
      const changes: [number, Moment | undefined][] = [];
      this.cast.forEach((actor, number) => {
        const moment = take.get(actor);
        if (moment ? !isSame(before?.get(actor), moment) : before?.has(actor)) changes.push([number, moment]);
      });
      this.frames.push(changes);
    });
    director.stage.container.parent!.addChild(this.container);
  }

  show(index: number): void {
    // The film starts again: nothing is seen before the first frame shows it.
    if (index === 0) for (const copy of this.copies) copy.visible = false;
    for (const [number, moment] of this.frames[index]!) {
      const copy = this.copies[number]!;
      copy.visible = moment !== undefined;
      if (!moment) continue;
      const [x, y, scaleX, scaleY, turn, slant] = moment.place as [number, number, number, number, number, number];
      copy.position.set(x, y);
      copy.scale.set(scaleX, scaleY);
      copy.rotation = turn;
      copy.skew.x = slant;
      copy.alpha = moment.alpha;
      if (copy instanceof Text) copy.text = moment.text;
      else copy.texture = moment.texture!;
    }
  }

  destroy(): void {
    this.container.destroy({ children: true });
  }

  /** Notes everything that is drawn, in the order of drawing. */
  private take(container: Container, found: Map<Actor, Moment>): void {
    if (!container.visible || !container.renderable || container.alpha === 0) return;
    if (container instanceof Collage) {
      for (const piece of container.pieces) {
        const { picture, bounds, opacity } = piece;
        if (picture)
          found.set(piece, momentOf(container, picture, bounds, container.worldTransform, piece.place, opacity));
      }
    } else if ('renderPipeId' in container && container.renderPipeId) {
      const view = container as ViewContainer & { texture?: Texture };
      const texture = view.texture?.source ? view.texture : Texture.WHITE;
      found.set(view, momentOf(view, texture, view.bounds, view.worldTransform));
    }
    for (const child of container.children) this.take(child, found);
  }

  /** Adds what is new to `cast`, in front of what is drawn just before it. */
  private findPlaces(actors: Actor[]): void {
    let place = 0;
    for (const actor of actors) {
      const known = this.cast.indexOf(actor);
      if (known < 0) this.cast.splice(place, 0, actor);
      place = (known < 0 ? place : known) + 1;
    }
  }
}

/** How a sprite has to lie to cover what the game covers with this picture. */
function momentOf(
  view: Container,
  texture: Texture,
  { minX, minY, maxX, maxY }: Bounds | Piece['bounds'],
  world: Matrix,
  place?: Matrix,
  opacity = 1,
): Moment {
  const matrix = world.clone();
  if (place) matrix.append(place);
  const { a, b, c, d } = matrix;
  const isText = view instanceof Text;
  const across = isText ? 1 : (maxX - minX) / texture.width;
  const down = isText ? 1 : (maxY - minY) / texture.height;
  const turn = Math.atan2(b, a);
  const slant = turn - Math.atan2(-c, d);
  const corner = matrix.apply({ x: minX, y: minY });
  const scales = [Math.hypot(a, b) * across, Math.hypot(c, d) * down];
  return {
    place: [corner.x, corner.y, ...scales, turn, Math.abs(slant) < 1e-9 ? 0 : slant],
    alpha: view.getGlobalAlpha(false) * opacity,
    texture: isText ? undefined : texture,
    text: isText ? view.text : '',
  };
}
