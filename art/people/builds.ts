/** Bodies and what they wear. Only numbers differ between builds; every garment is drawn from them. */
import { tenth } from '../svg';
import type { PatternName } from './patterns';

export interface Build {
  /** Height of the hip. */
  leg: number;
  /** From the hip to the line of the shoulders. */
  torso: number;
  /** Half widths. */
  shoulder: number;
  waist: number;
  hip: number;
  /** Lengths of the upper and the lower arm. */
  arm: readonly [upper: number, lower: number];
  armWidth: number;
  /** Scale of the head. */
  head: number;
  /** How far the neck stands from the middle. */
  neckX: number;
  neckY: number;
  /** Degrees by which the back bends. */
  lean?: number;
}

export const builds = {
  slim: {
    leg: 84,
    torso: 100,
    shoulder: 45,
    waist: 33,
    hip: 40,
    arm: [36, 36],
    armWidth: 13,
    head: 1,
    neckX: 3,
    neckY: 0,
  },
  lady: {
    leg: 88,
    torso: 96,
    shoulder: 37,
    waist: 26,
    hip: 36,
    arm: [35, 35],
    armWidth: 11,
    head: 1,
    neckX: 3,
    neckY: -3,
  },
  broad: {
    leg: 76,
    torso: 112,
    shoulder: 66,
    waist: 52,
    hip: 54,
    arm: [42, 40],
    armWidth: 20,
    head: 0.97,
    neckX: 5,
    neckY: 3,
  },
  fat: {
    leg: 58,
    torso: 112,
    shoulder: 60,
    waist: 74,
    hip: 70,
    arm: [38, 36],
    armWidth: 18,
    head: 0.98,
    neckX: 5,
    neckY: 2,
  },
  small: {
    leg: 56,
    torso: 74,
    shoulder: 34,
    waist: 30,
    hip: 36,
    arm: [28, 28],
    armWidth: 11,
    head: 0.95,
    neckX: 3,
    neckY: 0,
  },
  elder: {
    leg: 62,
    torso: 84,
    shoulder: 42,
    waist: 38,
    hip: 44,
    arm: [33, 33],
    armWidth: 12,
    head: 0.96,
    neckX: 13,
    neckY: 7,
    lean: 6,
  },
  tall: {
    leg: 104,
    torso: 116,
    shoulder: 47,
    waist: 33,
    hip: 38,
    arm: [44, 42],
    armWidth: 12,
    head: 0.94,
    neckX: 3,
    neckY: -3,
  },
  giant: {
    leg: 80,
    torso: 138,
    shoulder: 88,
    waist: 70,
    hip: 64,
    arm: [54, 50],
    armWidth: 27,
    head: 0.92,
    neckX: 10,
    neckY: 14,
  },
} satisfies Record<string, Build>;

export type BuildName = keyof typeof builds;

/** A build with what garments are hung from. */
export interface Body extends Build {
  /** The line of the shoulders, seen from the hip: above it, so below 0. */
  top: number;
}

/** Draws a garment for a body, round its hip. */
export type Garment = (body: Body, wear: Outfit) => string;

/** Colours and parts of a costume. */
export interface Outfit {
  cloth: string;
  /** A second cloth: vests, sashes over the shoulder, inner coats. */
  cloth2?: string;
  trim: string;
  trimWidth?: number;
  sash: string;
  accent: string;
  gem: string;
  skin: string;
  /** Hands of another colour than the skin. */
  hands?: string;
  lining?: string;
  liningTrim?: string;
  pattern?: PatternName | null;
  patternColour?: string;
  /** A pattern on the chest too. */
  topPattern?: boolean;
  topCloth?: string;
  skirtCloth?: string;
  sleeveCloth?: string;
  stripes?: string;
  /** Length of the skirt as a part of the leg, and the height of its hem that follows from it. */
  hem?: number;
  hemY: number;
  hemWidth?: number;
  flare?: number;
  pants?: string;
  boot?: string;
  sole?: string;
  sandal?: boolean;
  bracer?: string;
  plate?: string;
  fur?: string;
  scarf?: string;
  wing?: string;
  beltColour?: string;
  badgeColour?: string;
  beadColour?: string;
  apronColour?: string;
  capeColour?: string;
  collarColour?: string;
  ribbonColour?: string;
  flagColour?: string;
  flags?: readonly (readonly [turn: number, side: number])[];
}

/** The upper body, from the neck down to below the belt. */
export function torsoPath({ top, shoulder, waist }: Body, wider = 0): string {
  const near = shoulder + wider;
  const far = tenth(shoulder * 0.92 + wider);
  const side = waist + wider;
  const chest = tenth(top * 0.5);
  return (
    `M${tenth(-shoulder * 0.42)} ${top - 8}Q${-near} ${top - 5} ${-near} ${top + 18}C${-near + 2} ${chest} ${-side} -52 ${-side} -18` +
    `Q0 -6 ${side} -18C${side} -52 ${far} ${chest} ${far} ${top + 18}Q${far} ${top - 5} ${tenth(shoulder * 0.5)} ${top - 8}Z`
  );
}
