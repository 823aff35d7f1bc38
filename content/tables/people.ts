/** The numbers that the game has for qualities, schools and camps. */
import type { Camp, Quality, School } from '../story';

export const schoolNumber: Record<School, number> = { internal: 1, external: 2, poison: 3 };
export const campNumber: Record<Camp, number> = { decent: 1, villain: 2, neutral: 3 };
export const qualityNumber: Record<Quality, number> = { Rare: 3, Epic: 4, Legend: 5 };
