import { fourDigits } from '../economy/growth';
import { parameters } from '../economy/parameters';
import type { Place } from '../rows';
import { type FoeRank, foes } from '../story';
import { numbers, type Table } from '../written';

export interface GuardSeat {
  level: number;
}

const rankOf = (id: number): FoeRank => foes.find((foe) => foe.id === id)?.rank ?? 'small';

/** What somebody of each rank can bear, beside the others of his group. */
const burden: Record<FoeRank, number> = { small: 0.5, strong: 0.9, boss: 2.7 };
/** Without a boss there is still somebody who goes first. */
const LEADER = 2;

/** A group of foes has this many times the health of as many heroes, whoever belongs to it. */
const { groupHealth, levelsPerStar, star } = parameters.foe;

/** Foes in turn from those who live there. A boss comes alone, and stands in the middle of his men. */
function muster(count: number, neighbours: readonly number[], turn: number): number[] {
  const bosses = neighbours.filter((id) => rankOf(id) === 'boss');
  const men = neighbours.filter((id) => !bosses.includes(id));
  const inTurn = (from: readonly number[], index: number) => from[(turn + index) % from.length];
  const group = numbers(count, 0).map((index) => inTurn(men.length ? men : bosses, index));
  if (bosses.length && count > 2) group[count >> 1] = inTurn(bosses, 0);
  return group;
}

const TOP_SHARE = 40;
/** Who can bear twice as much strikes so much harder: 2 to this power. */
const FORCE = 0.35;

/**
 * The rows of `MonsterStar` that a foe can have: 1205 has 12 tenths of the health of a hero and the fifth star, which
 * comes with every so many levels.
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
        const AttackMultiple = fourDigits(strength * (tenths / 10) ** FORCE);
        return [100 * tenths + rank, { HPMultiple, AttackMultiple, DefenceMultiple: fourDigits(strength) }];
      }),
    ),
  );

type GuardColumns<LevelColumn extends string> = {
  [column in `Monster${Place}ID` | `Monster${Place}Star` | `${LevelColumn}${Place}Level`]?: number;
};

/** Fills the places of a stage with foes of those who live there. */
export function guards<LevelColumn extends string = 'Monster'>(
  seats: readonly GuardSeat[],
  neighbours: readonly number[],
  turn: number,
  levelColumn = 'Monster' as LevelColumn,
): GuardColumns<LevelColumn> {
  const group = muster(seats.length, neighbours, turn);
  const burdens = group.map((id, index) =>
    index === group.length >> 1 ? Math.max(LEADER, burden[rankOf(id)]) : burden[rankOf(id)],
  );
  const whole = burdens.reduce((sum, one) => sum + one, 0);
  const shares = burdens.map((one) => (one / whole) * groupHealth * seats.length);
  const cells = seats.flatMap(({ level }, index) => [
    [`Monster${index + 1}ID`, group[index]],
    [`Monster${index + 1}Star`, starOf(level, shares[index])],
    [`${levelColumn}${index + 1}Level`, level],
  ]);
  return Object.fromEntries(cells);
}

/** Shares `levels` among so many foes, as evenly as whole numbers allow. */
export const shareLevels = (levels: number, count: number): GuardSeat[] =>
  Array.from({ length: count }, (_, index) => ({
    level: Math.max(1, Math.floor((Math.round(levels) + index) / count)),
  }));
