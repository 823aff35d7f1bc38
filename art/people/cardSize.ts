/**
 * The measures of a hero's card, for those who draw it and those who put it together. The portrait is as wide as the
 * card and ends where the plate with the writing begins; at the top it reaches `above` further, because hats may.
 */
export const cardSize = { width: 174, height: 226, plate: 58, edge: 9, above: 34 };

/** The picture of somebody who speaks in a story, and how far from its left edge the middle of his face is. */
export const talkSize = { width: 740, height: 620, face: 270 };
