import { fourDigits } from '../economy/growth';
import { parameters } from '../economy/parameters';
import type { Place } from '../rows';
import { type FoeRank, foes } from '../story';
import { numbers, type Table } from '../written';

/** A foe in a line-up. */
export interface Guard {
  id: number;
  level: number;
}

const rankOf = (id: number): FoeRank => foes.find((foe) => foe.id === id)?.rank ?? 'small';

/** How much of the group's health a foe of each rank gets, beside the others. */
const burden: Record<FoeRank, number> = { small: 0.36, strong: 1, boss: 2.4 };
/** A group without a boss has a leader in the middle, with so many times the health of his neighbour. */
const LEADER = 2.2;

const { groupHealth, blows, levelsPerStar, star } = parameters.foe;

/**
 * Makes a group with one foe for each level, by turns from those who live there. The weaker stand in front, so that it
 * matters which hero faces whom. There is at most one boss, in the middle.
 */
export function muster(levels: readonly number[], neighbours: readonly number[], turn: number): Guard[] {
  const count = levels.length;
  const bosses = neighbours.filter((id) => rankOf(id) === 'boss');
  const men = neighbours.filter((id) => !bosses.includes(id));
  const inTurn = (from: readonly number[], index: number) => from[(turn + index) % from.length];
  const group = numbers(count, 0).map((index) => inTurn(men.length ? men : bosses, index));
  group.sort((one, other) => burden[rankOf(one)] - burden[rankOf(other)]);
  if (bosses.length && count > 2) group[count >> 1] = inTurn(bosses, 0);
  return group.map((id, index) => ({ id, level: levels[index] }));
}

const TOP_SHARE = 45;

/**
 * Id of a row of `MonsterStar`: 1205 stands for 12 tenths of a hero's health and the fifth star. Foes gain a star every
 * so many levels.
 */
const starOf = (level: number, share: number): number =>
  100 * Math.round(10 * share) + 1 + Math.floor(level / levelsPerStar);

/** Stars up to the given level of a foe, for each share of health. */
export const foeStars = (topLevel: number): Table<'MonsterStar'> =>
  Object.fromEntries(
    numbers(TOP_SHARE).flatMap((tenths) =>
      numbers(1 + Math.floor(topLevel / levelsPerStar)).map((rank) => {
        const strength = 1 + star * (rank - 1);
        const HPMultiple = fourDigits((strength * tenths) / 10);
        const AttackMultiple = fourDigits(strength * blows);
        return [100 * tenths + rank, { HPMultiple, AttackMultiple, DefenceMultiple: fourDigits(strength) }];
      }),
    ),
  );

type GuardColumns<LevelColumn extends string> = {
  [column in `Monster${Place}ID` | `Monster${Place}Star` | `${LevelColumn}${Place}Level`]?: number;
};

/** Fills the places of a stage. The group's health is shared by the ranks of its foes. */
export function guards<LevelColumn extends string = 'Monster'>(
  group: readonly Guard[],
  levelColumn = 'Monster' as LevelColumn,
): GuardColumns<LevelColumn> {
  const burdens = group.map(({ id }) => burden[rankOf(id)]);
  const middle = group.length >> 1;
  if (burdens.length > 2 && Math.max(...burdens) < burden.boss) burdens[middle] = LEADER * burdens[middle - 1];
  const share = (groupHealth[group.length - 1] * group.length) / burdens.reduce((sum, one) => sum + one, 0);
  const cells = group.flatMap(({ id, level }, index) => [
    [`Monster${index + 1}ID`, id],
    [`Monster${index + 1}Star`, starOf(level, burdens[index] * share)],
    [`${levelColumn}${index + 1}Level`, level],
  ]);
  return Object.fromEntries(cells);
}

/** Shares `levels` among so many foes, as evenly as whole numbers allow. */
export const shareLevels = (levels: number, count: number): number[] =>
  Array.from({ length: count }, (_, index) => Math.max(1, Math.floor((Math.round(levels) + index) / count)));
