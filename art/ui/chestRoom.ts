/** The dark room in which a chest is opened: all its light comes from the card in the air. */
import type { Drawing } from '../pipeline/source';
import { flat, freshId, glow, rays, rect, verticalFade } from '../svg';

const WIDTH = 750;
/** As tall as the longest phones. */
const HEIGHT = 1700;
/** The card hangs a little above the middle. */
const LIGHT = HEIGHT / 2 - 70;

export function chestRoom(): Drawing {
  const [dark, beams] = [freshId('r'), freshId('b')];
  return {
    width: WIDTH,
    height: HEIGHT,
    svg:
      verticalFade(dark, [0, '#1f1730'], [0.45, '#4a2f5e'], [0.75, '#38244a'], [1, '#1a1226']) +
      flat(rect(0, 0, WIDTH, HEIGHT), `url(#${dark})`) +
      `<radialGradient id="${beams}" gradientUnits="userSpaceOnUse" cx="${WIDTH / 2}" cy="${LIGHT}" r="820">` +
      '<stop offset="0" stop-color="#ffcf6a" stop-opacity=".62"/><stop offset="1" stop-color="#ffcf6a" stop-opacity=".06"/>' +
      '</radialGradient>' +
      rays(WIDTH / 2, LIGHT, 980, 17, `url(#${beams})`) +
      glow(WIDTH / 2, LIGHT, 480, 480, '#ffd98a', 0.85),
  };
}
