/** What the toad of the secret realm sells lies on cards in the colour of its quality. */
import { INK, qualityTones, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, flat, line, rays, rect, rim, within } from '../svg';

const WARE = { width: 198, height: 308 };
const { width: WIDTH, height: HEIGHT } = WARE;
const HEAD = 46;
/** The lower edge of the window in which the goods lie. */
const WINDOW = 184;

export const ware = (quality: number) => (): Drawing => {
  const tone = qualityTones[quality]!;
  const outline = rect(0, 0, WIDTH, HEIGHT, 20);
  return {
    width: WIDTH + 8,
    height: HEIGHT + 14,
    svg: at(
      3,
      3,
      1,
      flat(rect(2, 8, WIDTH, HEIGHT, 20), INK, 0.2) +
        within(
          outline,
          flat(outline, tones.paper.deep) +
            flat(rect(0, 0, WIDTH, HEIGHT - 8, 20), tones.paper.hi) +
            flat(rect(0, 0, WIDTH, HEAD), tone.base) +
            flat(rect(0, HEAD, WIDTH, WINDOW - HEAD), tone.hi) +
            within(rect(0, HEAD, WIDTH, WINDOW - HEAD), rays(WIDTH / 2, 116, 160, 14, '#fff', 0.5)),
        ) +
        line(`M0 ${HEAD}H${WIDTH}M0 ${WINDOW}H${WIDTH}`, INK, 3.5) +
        rim(outline, INK, 4.5),
    ),
  };
};
