/** People of the story who neither fight nor work for the player. */

import { heroes } from './heroes';
import type { Person } from './person';

export const bystanders: Record<string, Person> = {
  /** The old monk who has swept the road for ten years. He is the guide's voice, and tidies up what is done. */
  sweeper: {
    school: 'internal',
    build: 'elder',
    cut: 'monk',
    hair: 'none',
    hairColour: 'white',
    face: { eyes: 'smile', brows: 'long', beard: 'goatee', ear: 'long', marks: ['wrinkles'] },
    robe: {
      cloth: '#8f8672',
      cloth2: '#b9a98a',
      trim: '#5b4a3c',
      sash: '#5fa08d',
      over: 'beads',
      belt: 'rope',
    },
    holds: [['broom', 1]],
    pose: { armB: -58, foreB: -96, weapon: 6, armF: 26, foreF: -74, head: -4 },
  },
  /** The old angler with his long rod. What he dangles from it is the window's business. */
  angler: {
    ...heroes.carp!,
    holds: [['longrod', 1]],
    pose: { armB: -60, foreB: -84, weapon: 14, armF: 10, foreF: -126 },
  },
};
