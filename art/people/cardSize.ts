/**
 * The measures of a hero's card. The portrait is as wide as the card and ends where the plate with the writing begins;
 * at the top it reaches `above` further, to make room for hats.
 */
export const cardSize = { width: 174, height: 226, plate: 58, edge: 9, above: 34 };

/** The size of a speaker's picture in a story, and how far the middle of his face is from its left edge. */
export const talkSize = { width: 740, height: 620, face: 270 };
