/** Main tasks: what counts for them, and what they pay. */
import type { TaskRow } from '../../rows';
import { type Game, grant, type House, idsIn, townOf } from './game';
import { openHouses, runsAlone } from './towns';

/** Kinds of tasks, as the table numbers them. */
export const Ask = {
  coins: 1,
  houseLevel: 2,
  train: 3,
  win: 4,
  spendTokens: 6,
  heroesOfLevel: 7,
  draw: 8,
  quickEscort: 9,
  townLevels: 10,
  open: 11,
  staff: 12,
  exchange: 13,
  jianghu: 14,
  escortPay: 15,
  star: 16,
};

/** Something that tasks may be waiting for. */
export type Deed =
  | { what: 'coins' | 'spentTokens' | 'draw'; amount: number }
  | { what: 'open' | 'houseLevel' | 'staff'; house: House }
  | { what: 'heroLevel' | 'win' | 'quickEscort' | 'exchange' | 'jianghu' | 'escortPay' | 'star' | 'cardsShown' };

export const taskIds = (game: Game): number[] => idsIn(townOf(game).TaskID);

/**
 * Only towns entered so far have states, because enterTown creates them. An id without one is an
 * error here, while isClaimed simply calls it unclaimed.
 */
const stateOf = (game: Game, id: number) => {
  const state = game.tasks.get(id);
  if (!state) throw new Error(`Task ${id} belongs to a town that lies ahead`);
  return state;
};

export const isClaimed = (game: Game, id: number): boolean => game.tasks.get(id)?.isClaimed ?? false;
export const isFinished = (game: Game, id: number): boolean =>
  stateOf(game, id).progress >= Number(game.config.Task[id].Schedule);

/** Three cards lie on the table, in the first towns only one. */
export const shownTasks = (game: Game): number[] =>
  taskIds(game)
    .filter((id) => !isClaimed(game, id))
    .slice(0, townOf(game).Index <= 3 ? 1 : 3);

/**
 * Returns the new total, not an increase. Kinds that count or sum add to the old progress;
 * houseLevel, heroesOfLevel and townLevels read the present state of the game and replace it. A
 * deed that does not concern the task leaves progress as it was.
 */
function progressAfter(game: Game, task: TaskRow, progress: number, deed: Deed): number {
  const isThere = 'house' in deed && game.config.LevelBuilding[deed.house.id].BuildingID === task.param1;
  const counted = (...deeds: Deed['what'][]) => (deeds.includes(deed.what) ? progress + 1 : progress);
  switch (task.TaskType) {
    case Ask.coins:
      return deed.what === 'coins' ? progress + deed.amount : progress;
    case Ask.houseLevel:
      // Opening a house reports its level as well. A jump from level 4 to 9 gives 9, not one step
      // more.
      return isThere && deed.what !== 'staff' ? deed.house.level : progress;
    case Ask.train:
      return counted('heroLevel');
    case Ask.win:
      return counted('win');
    case Ask.spendTokens:
      return deed.what === 'spentTokens' ? progress + deed.amount : progress;
    case Ask.heroesOfLevel:
      // The cardsShown deed lets a card that has just come up count heroes who were raised before.
      if (deed.what !== 'heroLevel' && deed.what !== 'cardsShown') return progress;
      return [...game.heroes.values()].filter((hero) => hero.level >= Number(task.param1)).length;
    case Ask.draw:
      return deed.what === 'draw' ? progress + deed.amount : progress;
    case Ask.quickEscort:
      return counted('quickEscort');
    case Ask.townLevels:
      if (deed.what !== 'houseLevel' && deed.what !== 'open') return progress;
      // Open houses of levels 5, 3 and 1 make 9.
      return openHouses(game).reduce((sum, house) => sum + house.level, 0);
    case Ask.open:
      return isThere && deed.what === 'open' ? progress + 1 : progress;
    case Ask.staff:
      // Putting a hero to work counts only if his level is high enough for the house to run alone.
      return isThere && deed.what === 'staff' && runsAlone(game, deed.house) ? progress + 1 : progress;
    case Ask.exchange:
      return counted('exchange');
    case Ask.jianghu:
      return counted('jianghu');
    case Ask.escortPay:
      return counted('escortPay');
    case Ask.star:
      return counted('star');
    default:
      return progress;
  }
}

/** Tells the tasks what happened. Some count from the first step into town, others once their card lies there. */
export function announce(game: Game, deed: Deed): void {
  // A finished task keeps its place on the table until it is claimed, so the card behind it does
  // not start to count before that.
  const shown = shownTasks(game);
  for (const id of taskIds(game)) {
    const state = stateOf(game, id);
    const task = game.config.Task[id];
    // A finished task is left alone, so one that is measured anew cannot fall back below its goal.
    if (state.isClaimed || isFinished(game, id)) continue;
    if (task.TaskUnlock !== 2 && !shown.includes(id)) continue;
    // Progress stops at the goal: with 8 of 10 done, a deed of 5 gives 10.
    state.progress = Math.min(Number(task.Schedule), progressAfter(game, task, state.progress, deed));
  }
}

/**
 * The claim must be marked before cardsShown is announced, since only then does the next card move
 * up and get measured. The raised claimedInTown is what isTownDone compares with the number of
 * tasks needed.
 */
export function claim(game: Game, id: number): void {
  const { RewardId, RewardNum } = game.config.Task[id];
  stateOf(game, id).isClaimed = true;
  game.claimedInTown++;
  grant(game, RewardId, RewardNum);
  announce(game, { what: 'cardsShown' });
}
