/** What creatures are made of: layers of the same kind as people's, so that they move and are baked in the same way. */
import { INK } from '../../palette';
import { at, circle, each, ellipse, inked, tenth, within } from '../../svg';
import { flat, hue, ink, type Spot, shade, solid } from '../brush';
import type { Figure, Layer, Pose } from '../figure';

/**
 * Collects the layers of a creature that stands on no human legs. Equal drawings share one picture: a limb that is there
 * twice is drawn once and added twice.
 */
export function creature(hip: Spot = [0, 0]) {
  const layers: Layer[] = [{ name: 'hip', parent: 'root', at: hip, z: 0, drawing: '' }];
  return {
    add: (name: string, parent: string, at: Spot, z: number, drawing = '') => {
      layers.push({ name, parent, at, z, drawing });
    },
    /** `width` is half of what stands on the ground. */
    figure: (width: number, height: number, pose: Pose = {}, face = { x: 10, y: -6, size: 1.3 }): Figure => ({
      layers,
      width,
      height,
      face,
      stride: 0.5,
      lean: 0,
      pose,
    }),
  };
}

interface Beast {
  colour: string;
  body: string;
  /** Painted on the body. */
  marks?: string;
  /** Drawn behind the body, before it. */
  under?: string;
  head: string;
  headAt: Spot;
  tail: string;
  tailAt: Spot;
  /** x of the hind and the fore leg, y of their joints, and their length. */
  legs: readonly [hind: number, fore: number, y: number, length: number];
  legWidth?: number;
  legColour?: string;
  legMark?: string;
  hoof?: string;
  /** Lies over the back: saddles, luggage. */
  load?: string;
  /** Half the width of what stands on the ground. */
  width: number;
  height: number;
}

/** An animal on four legs, drawn round the ground under its middle. */
export function beast(animal: Beast): Figure {
  const { add, figure } = creature();
  const [hind, fore, y, length] = animal.legs;
  const colour = animal.legColour ?? animal.colour;
  const leg = (tone: string) => paw(animal.legWidth ?? 20, length, tone, animal.hoof, animal.legMark);
  const body = (animal.under ?? '') + solid(animal.body, animal.colour, { depth: 11, inner: animal.marks });
  add('legBB', 'hip', [hind + 34, y], 10, leg(shade(colour, 0.22)));
  add('legFB', 'hip', [fore + 36, y], 11, leg(shade(colour, 0.22)));
  add('torso', 'hip', [0, y], 20, at(0, -y, 1, body));
  add('tail', 'torso', [animal.tailAt[0], animal.tailAt[1] - y], 5, animal.tail);
  // An empty picture would count for how far the animal reaches.
  if (animal.load) add('load', 'torso', [0, 0], 25, at(0, -y, 1, animal.load));
  add('legBF', 'hip', [hind, y + 2], 30, leg(colour));
  add('legFF', 'hip', [fore, y + 2], 31, leg(colour));
  add('head', 'torso', [animal.headAt[0], animal.headAt[1] - y], 40, animal.head);
  return figure(animal.width, animal.height);
}

interface EyeStyle {
  /** The far eye is drawn mirrored, its light is not. */
  far?: boolean;
  scale?: number;
  iris?: string;
}

/** An eye under a stern lid. */
export function eye(x: number, y: number, { far, scale = 1, iris = '#8a5a3a' }: EyeStyle = {}): string {
  const white = 'M-16 -11L15 0Q11 14 -2 14Q-15 11 -16 -11Z';
  const pupil = flat(ellipse(1, 2, 7.5, 11), INK) + flat(ellipse(1, 8, 5, 5), iris);
  const light = flat(circle(far ? 4 : -2, -1, 2.8), '#fff');
  const drawing = flat(white, '#fff') + within(white, pupil + light) + ink('M-18 -13L16 1', 6.5);
  return at(x, y, [far ? -scale : scale, scale], drawing);
}

/** A leg with claws, or with a hoof of that colour. */
function paw(width: number, height: number, colour: string, hoof?: string, marks?: string): string {
  const claw = (part: number) => {
    const x = width * part;
    return inked(`M${tenth(x)} ${height - 7}L${tenth(x + 9)} ${height + 1}H${tenth(x - 1)}Z`, hue.bone, 3);
  };
  const leg =
    `M${-width} -8Q0 -16 ${width} -8L${width * 0.92} ${height - 16}Q${width + 12} ${height - 12} ${width + 10} ${height}` +
    `H${-width * 0.9}Q${-width - 2} ${height - 14} ${-width} -8Z`;
  return (
    solid(leg, colour, { depth: 5, inner: marks }) +
    (hoof
      ? inked(`M${-width * 0.9} ${height - 9}H${width + 8}L${width + 10} ${height}H${-width * 0.9}Z`, hoof, 4.5)
      : each([0.1, 0.55, 1], claw))
  );
}

/** A round friendly eye with its light. */
export const bead = (x: number, y: number, size = 1): string =>
  at(
    x,
    y,
    size,
    flat(ellipse(0, 0, 9, 12), INK) + flat(circle(-3, -4.5, 3.6), '#fff') + flat(circle(3, 4, 1.8), '#fff'),
  );
