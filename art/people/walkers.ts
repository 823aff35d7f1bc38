/**
 * The small figures on the town's map, picture by picture. Each hero's pages are tiny, and sixteen pages are drawn at
 * once, so a full town needs only a few rounds of drawing.
 */
import { INK } from '../palette';
import type { AtlasSource, Drawing } from '../pipeline/source';
import { freshId } from '../svg';
import { forMirror } from './brush';
import { draw, type Figure, type Pose, posesBetween } from './figure';
import { movesOf } from './moves';

/** Against the drawing; a grown-up stands some 80 high beside a house of 230. */
const SCALE = 0.22;
const WIDTH = 170;
const HEIGHT = 150;
/** Room below the feet. */
const GROUND = 8;

/** Ink round the whole silhouette: without it people look thinner than houses. */
function inkedAround(drawing: string): string {
  const id = freshId('s');
  return (
    `<filter id="${id}" filterUnits="userSpaceOnUse" x="${-WIDTH / 2}" y="${GROUND - HEIGHT}" width="${WIDTH}"` +
    ` height="${HEIGHT}" color-interpolation-filters="sRGB">` +
    '<feComponentTransfer in="SourceAlpha" result="hard"><feFuncA type="linear" slope="6" intercept="-5"/>' +
    '</feComponentTransfer><feMorphology in="hard" operator="dilate" radius="1" result="wide"/>' +
    `<feFlood flood-color="${INK}"/><feComposite in2="wide" operator="in" result="line"/>` +
    `<feMerge><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter><g filter="url(#${id})">` +
    `${drawing}</g>`
  );
}

function frame(make: () => Figure, poseOf: (figure: Figure) => Pose): Drawing {
  const { picture, width } = forMirror(() => {
    const figure = make();
    return { picture: draw(figure, poseOf(figure)), width: figure.width };
  });
  const radius = (width + 46) * SCALE;
  return {
    svg:
      `<g transform="translate(${WIDTH / 2} ${HEIGHT - GROUND})">` +
      `<ellipse rx="${radius}" ry="${radius * 0.2}" fill="#2c1c38" opacity=".26"/>` +
      `${inkedAround(`<g transform="scale(${-SCALE} ${SCALE})">${picture}</g>`)}</g>`,
    width: WIDTH,
    height: HEIGHT,
  };
}

/** Eight pictures are two steps, in 0.4 seconds. */
const steps = [0, 1, 2, 3, 4, 5, 6, 7].map((step) => step / 8);
/** Under a long robe the second step looks like the first one backwards, which saves pictures. */
const swayingSteps = steps.map((part) => Math.min(part, 1 - part));
/** A breath is three different pictures, each shown for a while. */
const breath = [0, 0.5, 1, 0.5].flatMap((part) => Array.from({ length: 6 }, () => part));

export function walkers(key: string, make: () => Figure): AtlasSource[] {
  const atlas = (clip: string, poses: readonly ((figure: Figure) => Pose)[]): AtlasSource => ({
    kind: 'atlas',
    bundle: 'loadOnPlay',
    path: `Textures/heroSprite/${key}_${clip}`,
    resolution: 1.15,
    frames: Object.fromEntries(poses.map((pose, index) => [`${clip}_${index}`, () => frame(make, pose)])),
  });
  const walking = (part: number) => (figure: Figure) => {
    const { keys } = movesOf(figure).walk;
    const index = Math.floor(part * 4);
    return posesBetween(keys[index]!.pose, keys[index + 1]!.pose, part * 4 - index);
  };
  const standing = (part: number) => (figure: Figure) => {
    const [rest, breathing] = movesOf(figure).idle.keys;
    return posesBetween(rest!.pose, breathing!.pose, part);
  };
  const paces = make().stride < 1 ? swayingSteps : steps;
  return [atlas('walk', paces.map(walking)), atlas('idle', breath.map(standing))];
}
