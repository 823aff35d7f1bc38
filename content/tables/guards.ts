import { parameters } from '../economy/parameters';
import type { Place } from '../rows';

export interface GuardSeat {
  level: number;
}

/** Every so many levels a foe gains a star. */
export const starOfFoe = (level: number): number => 1 + Math.floor(level / parameters.foe.levelsPerStar);

type GuardColumns<LevelColumn extends string> = {
  [column in `Monster${Place}ID` | `Monster${Place}Star` | `${LevelColumn}${Place}Level`]?: number;
};

/** Fills the places of a stage with foes, taken in turn from those who live there. */
export function guards<LevelColumn extends string = 'Monster'>(
  seats: readonly GuardSeat[],
  foes: readonly number[],
  turn: number,
  levelColumn = 'Monster' as LevelColumn,
): GuardColumns<LevelColumn> {
  const cells = seats.flatMap(({ level }, index) => [
    [`Monster${index + 1}ID`, foes[(turn + index) % foes.length]],
    [`Monster${index + 1}Star`, starOfFoe(level)],
    [`${levelColumn}${index + 1}Level`, level],
  ]);
  return Object.fromEntries(cells);
}

/** Shares `levels` among so many foes, as evenly as whole numbers allow. */
export const shareLevels = (levels: number, count: number): GuardSeat[] =>
  Array.from({ length: count }, (_, index) => ({
    level: Math.max(1, Math.floor((Math.round(levels) + index) / count)),
  }));
