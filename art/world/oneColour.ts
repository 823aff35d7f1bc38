import { freshId } from './kit';

/** In shares of the brightest. */
type Shade = readonly [red: number, green: number, blue: number];

/** Draws something in shades of one colour, from that of its ink to that of its brightest spot. */
export function inOneColour(content: string, shades: readonly Shade[]): string {
  const name = freshId('oc');
  const grey = '0.3 0.59 0.11 0 0 '.repeat(3);
  const steps = [0, 1, 2].map((part) => {
    const values = shades.map((shade) => shade[part]).join(' ');
    return `<feFunc${'RGB'[part]} type="table" tableValues="${values}"/>`;
  });
  return (
    `<filter id="${name}" x="-20%" y="-30%" width="140%" height="160%" color-interpolation-filters="sRGB">` +
    `<feColorMatrix values="${grey}0 0 0 1 0"/><feComponentTransfer>${steps.join('')}</feComponentTransfer></filter>` +
    `<g filter="url(#${name})">${content}</g>`
  );
}
