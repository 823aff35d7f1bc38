/**
 * Brass windows into the places of the jianghu. The inhabitant of each place stands in its window as a moving figure.
 */
import { INK, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, flat, freshId, rect, rim, verticalFade, within } from '../svg';
import { finished } from '../world/kit';

/** The room that a window's picture takes beyond the window itself. */
const WINDOW_MARGIN = { left: 4, top: 4, right: 8, bottom: 14 };

/** The pane: everything inside the ink line. */
const paneOf = (width: number, height: number) => rect(5, 5, width - 10, height - 17, 17);

/**
 * A scene in a brass window, with a lip that shows that it can be touched. The scene is drawn from the window's upper
 * left.
 */
export function brassWindow(width: number, height: number, scene: string): Drawing {
  const { left, top, right, bottom } = WINDOW_MARGIN;
  const outline = rect(0, 0, width, height, 22);
  const pane = paneOf(width, height);
  return {
    width: width + left + right,
    height: height + top + bottom,
    bleed: 700,
    svg: at(
      left,
      top,
      1,
      flat(rect(3, 9, width, height, 22), INK, 0.24) +
        flat(outline, tones.gold.dk) +
        flat(rect(0, 0, width, height - 9, 22), tones.gold.lt) +
        within(pane, scene) +
        rim(pane, INK, 4) +
        rim(outline, INK, 5),
    ),
  };
}

/** The dark strip at the foot of a window, for its name. It lies over the moving figure. */
export function windowFoot(width: number, height: number): Drawing {
  const fade = freshId('f');
  return {
    width,
    height,
    svg:
      verticalFade(fade, [0, '#1d1420', 0], [0.75, '#1d1420', 0.72], [1, '#1d1420', 0.8]) +
      flat(rect(0, 0, width, height, [0, 0, 15, 15]), `url(#${fade})`),
  };
}

/** A part of a backdrop, which is drawn 750 wide. */
export const scenery = (backdrop: () => string, scale: number, x: number, y: number): string =>
  finished(at(x, y, scale, backdrop()));
