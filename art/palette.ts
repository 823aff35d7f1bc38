/**
 * The colours of the house. Every picture of the game is drawn with these tones, so that people, town and interface
 * look as if one hand had painted them.
 */

/** The outline of everything that matters: touchable things, goods, people. */
export const INK = '#2b211c';

/** A colour in five steps. */
export interface Tone {
  /** A glint of light. */
  hi: string;
  /** The lit face. */
  lt: string;
  base: string;
  /** The side that turns away from the light. */
  dk: string;
  /** A recess, or the outline of a text on this colour. */
  deep: string;
}

export const tones = {
  cinnabar: { hi: '#f5a184', lt: '#cf4b39', base: '#b3392f', dk: '#86261f', deep: '#5c1815' },
  jade: { hi: '#c4e6d4', lt: '#74b39e', base: '#5fa08d', dk: '#3d7565', deep: '#27504a' },
  indigo: { hi: '#a9cde6', lt: '#4580b0', base: '#2f5d8a', dk: '#1f4267', deep: '#152d49' },
  gold: { hi: '#ffeeb4', lt: '#f0c55f', base: '#d9a441', dk: '#a87227', deep: '#70471a' },
  moss: { hi: '#b6cf8e', lt: '#708f4f', base: '#4e6b3a', dk: '#374e29', deep: '#24351b' },
  plum: { hi: '#d3b5e0', lt: '#8d66a2', base: '#6a4a7b', dk: '#4a3159', deep: '#33213d' },
  lacquer: { hi: '#b5745a', lt: '#7d4433', base: '#5b2e22', dk: '#41201a', deep: '#2e1611' },
  paper: { hi: '#fbf6ea', lt: '#f6ecd8', base: '#efe4cf', dk: '#d9c6a2', deep: '#b39a70' },
  kraft: { hi: '#fbeecb', lt: '#ecd6a8', base: '#dfc38d', dk: '#b5925a', deep: '#86673a' },
  silver: { hi: '#ffffff', lt: '#e6edee', base: '#c8d3d6', dk: '#8c9ca4', deep: '#5a6971' },
  ash: { hi: '#d8d0c2', lt: '#b9ae9f', base: '#a2978a', dk: '#7b7167', deep: '#5a5149' },
  wood: { hi: '#e0b179', lt: '#b37a47', base: '#8f5d35', dk: '#684022', deep: '#472a16' },
  skin: { hi: '#ffe9d2', lt: '#f8d9b9', base: '#f3cfae', dk: '#d9a07c', deep: '#b57d5c' },
} satisfies Record<string, Tone>;

/** White of texts and cloth; pure white is kept for sparks. */
export const SNOW = tones.paper.hi;

/** The small point that says "something can be fetched here", and nothing else. */
export const ALERT = '#e5432f';

/** Light falls from the upper left: the lit face is pushed this far over the shade (y grows downward). */
export const LIGHT: readonly [x: number, y: number] = [-5, -5];

/** Ranks of goods and heroes from plain to rarest. */
export const qualityTones: readonly Tone[] = [
  tones.silver,
  tones.moss,
  tones.indigo,
  tones.plum,
  tones.gold,
  tones.cinnabar,
];

/** Red, green and blue, each from 0 to 255. */
export const channels = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/** Mixes the second colour into the first, by a share from 0 to 1. */
export function mix(colour: string, other: string, share: number): string {
  const target = channels(other);
  return `#${channels(colour)
    .map((value, index) => Math.max(0, Math.min(255, Math.round(value + (target[index]! - value) * share))))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
}
