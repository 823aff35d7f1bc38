/** What opens when. `promises.ts` tells players of it. */

/** Main tasks and towns that open something, used by the settings as well. */
export const openedByTask = {
  shop: 8100206,
  heroes: 8100208,
  bag: 8100303,
  jianghu: 8100305,
  checkin: 8100309,
  dailyTasks: 8100403,
  pass: 8100408,
} as const;

/** Never move one of these to a later town: players who have it already would lose it. */
export const openedByTown = {
  /** They are offered for six hours after the first start, so they have to open early. */
  welcomePacks: 2,
  escort: 3,
  treasury: 3,
  lantern: 4,
  gifts: 5,
  egg: 6,
  exchange: 7,
  chess: 8,
  arena: 9,
  ranking: 10,
  wulin: 11,
  explore: 12,
  challenge: 14,
} as const;
