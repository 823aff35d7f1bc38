/** Faces and half figures, cut from the same drawings as the moving figures. */
import type { Drawing } from '../pipeline/source';
import { at, circle, within } from '../svg';
import { forMirror } from './brush';
import { cardSize, talkSize } from './cardSize';
import { draw, type Figure, type Layer, type Mood, spotOf } from './figure';

export interface Bust {
  make: () => Figure;
  /** Foes look to the left, towards the heroes. */
  looksLeft?: boolean;
}

/** A figure without its ground, placed by the middle of its face; every head gets the same size. */
function bust(
  { make, looksLeft }: Bust,
  x: number,
  y: number,
  scale: number,
  only?: (layer: Layer) => boolean,
  mood: Mood = 'calm',
): string {
  const paint = () => {
    const whole = make();
    const figure = only
      ? { ...whole, layers: whole.layers.map((layer) => (only(layer) ? layer : { ...layer, drawing: '' })) }
      : whole;
    const { face } = figure;
    const pose = { root: [0, 0, 0] as const };
    const [faceX, faceY] = spotOf(figure, pose, 'head', face.x, face.y);
    return { picture: draw(figure, pose, mood), faceX, faceY, size: scale / face.size };
  };
  const { picture, faceX, faceY, size } = looksLeft ? forMirror(paint) : paint();
  const side = looksLeft ? -1 : 1;
  return `<g transform="translate(${x} ${y}) scale(${size * side} ${size})">` + `${at(-faceX, -faceY, 1, picture)}</g>`;
}

/** Layers that are left out of a face: hands and what they hold would only show as crumbs beside it. */
const isFar = /^(arm|fore|leg|shin|weapon|prop|tassel|finger|tray)/;

/** A face for round frames. */
export const faceIcon = (who: Bust) => (): Drawing => ({
  svg: within(
    circle(48, 48, 47),
    bust(who, 48, 53, 0.5, ({ name }) => !isFar.test(name)),
  ),
  width: 96,
  height: 96,
});

const onHead = new Set(['head', 'face', 'mask', 'hair', 'hairTop', 'hat']);

/** The portrait for a hero's card: it fills the card's window, and only what is on the head breaks out of it. */
export const cardPicture = (who: Bust) => (): Drawing => {
  const { width, height, plate, edge, above } = cardSize;
  const bottom = above + height - plate;
  const inside = `M${edge} ${above + edge}H${width - edge}V${bottom}H${edge}Z`;
  const over = `M${edge} 0H${width - edge}V${above + edge + 20}H${edge}Z`;
  const place = [width / 2 + 2, above + 96, 0.68] as const;
  return {
    svg:
      within(inside, bust(who, ...place)) +
      within(
        over,
        bust(who, ...place, ({ name }) => onHead.has(name)),
      ),
    width,
    height: bottom,
  };
};

/**
 * The half figure of a speaker in a story; its lower edge stands on the sheet with the text. All look to the right, and
 * the game mirrors those who stand there. The left edge lies beyond that of the screen.
 */
export const talkPicture = (make: () => Figure, mood?: Mood) => (): Drawing => {
  const figure = make();
  const { face } = figure;
  const { width, height } = talkSize;
  const scale = 1.5 * Math.min(face.size, 1.25);
  // Small animals stand on the sheet, all others behind it.
  const stature = -spotOf(figure, { root: [0, 0, 0] }, 'head', face.x, face.y)[1] * (scale / face.size);
  return {
    svg: bust({ make }, talkSize.face, Math.max(height - 215, height - stature), scale, undefined, mood),
    width,
    height,
  };
};
