import { INK, SNOW, tones } from '@art/palette';
import type { ButtonKind } from '@art/ui/kit-sizes';
import type { Outline } from '@engine';

/** The letters of a text on some ground: a colour and, on colours, an outline in that colour's deep step. */
export interface Letters {
  ink: string;
  outline?: Outline;
}

const snowOn = (deep: string, width = 3): Letters => ({ ink: SNOW, outline: { color: deep, width } });

export const onPaper: Letters = { ink: INK };
/** The ground of rich texts on paper, whose own colours must be dark enough for it. */
export const PAPER = tones.paper.lt;
export const onPicture: Letters = snowOn(INK, 3.5);

/** How the words on each kind of button look. */
export const onButton: Record<ButtonKind, Letters> = {
  main: snowOn(tones.cinnabar.deep),
  second: { ink: INK },
  claim: snowOn(tones.jade.deep),
  video: snowOn(tones.indigo.deep),
  buy: { ink: '#4a2413', outline: { color: tones.gold.hi, width: 2 } },
  off: snowOn(tones.ash.deep),
};

/** A price that the player can't pay. */
export const TOO_DEAR = '#b8281b';
/** Good news on paper, quiet notes on paper. */
export const GOOD = tones.jade.dk;
export const QUIET = '#70513b';

/** Titles on boards and plaques. */
export const TITLE_FONT = 'Quorvane Title';
