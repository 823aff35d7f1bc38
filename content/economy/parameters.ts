/**
 * What sets the pace of the game. Change a value, run `npm run content:play`, look at the table, decide.
 * `content/economy/README.md` tells how they work together.
 */
export const parameters = {
  coins: {
    /** Coins per second of the first house at level 1. */
    base: 5,
    /** A town pays twice as much as the one before for the first five steps, then three times. */
    scale: { first: 2, steps: 5, later: 3 },
    /** Growth of the multiplier that the player reads over a town. The rest of the town's growth is in its houses. */
    label: 1.34,
    /** Seconds of its own income that the first level of a house costs. */
    wait: 4,
    /** Price growth of each house level. The output grows evenly and doubles every 50 levels. */
    steep: 1.06,
    /** How much more the last house of a town earns and costs than its first; the others lie evenly between. */
    spread: 7,
    /** Extra output of a slow trade, for each doubling of its cycle. */
    calm: 0.1,
    /**
     * What a level costs in town n, beside the scale of the town and the factor of its heroes: (1 + slope * (n - 1)) ^
     * power.
     */
    price: { slope: 1.8, power: 1.25 },
    /** House level that a player reaches in town n: base + slope * (n - 1) ^ power. */
    depth: { base: 6, slope: 20, power: 0.6 },
    /**
     * The price of a town's last house, in levels of the house before it, and at which part of the town's depth these
     * are counted; the others cost evenly less. In the first towns all houses open quickly; up to town 20 they spread
     * over the stay, so that each day opens another: there the houses in the middle cost less than evenly (`bend`), or
     * the second day would bring none. In the last towns every other house is won from its guards, so those between them
     * cost more, or all would open on the first day. A stronghold costs half as much again.
     */
    door: {
      levels: [2, 4],
      at: [0.6, 0.81],
      from: 8,
      to: 20,
      bend: { towns: [1, 8, 20, 26, 40], values: [1, 1, 1.15, 0.1, 0.1] },
      stronghold: 1.5,
    },
    /**
     * Coins on entering a town: what brings a house to 75 % of the town's depth, and the price of its first three houses.
     * The first costs a quarter of those levels, and each one after it at least a tenth more, so that prices mean something
     * from the first moment.
     */
    start: { depth: 0.75, houses: 3, share: 0.25, rise: 1.1 },
    /** The house level that the tasks of a town ask for, as a part of the town's depth. */
    goal: 0.76,
  },
  hero: {
    /** Tokens for a level: slope * level + curve * level ^ power. */
    cost: { slope: 8, curve: 3.1, power: 2.5 },
    /** Growth of a fighter's attack and health with each level. */
    strength: 1.025,
    /** A level adds this much to the income of a house, or this share where that is more. */
    income: { least: 0.1, share: 0.025 },
    /** Hero level that a player who keeps up has in town n: slope * n - late. */
    town: { slope: 4.75, late: 8 },
    /** A rare hero without another star stops at this level, and no house or task asks for more. */
    firstTop: 130,
  },
  /** A star brings a fifth more coins, and a little more strength. */
  star: { income: 1.2, strength: 0.4 },
  /** Hero levels at which the skill of a hero at work rises, and its factor from then on. */
  workSkill: {
    levels: [5, 25, 60, 100, 140, 180],
    moreCoins: [1.5, 2, 2.5, 3, 3.5, 4],
    fasterWork: [1.4, 1.8, 2.2, 2.6, 3, 3.4],
    cheaperLevels: [1.3, 1.6, 1.9, 2.2, 2.5, 2.8],
  },
  foe: {
    /** Foes equal heroes of their level and gain a star every 15 levels, each worth 15 %. */
    levelsPerStar: 15,
    star: 0.15,
    /**
     * Health of each foe in a group of one, two … five, beside that of a hero of his level: the more heroes fight
     * together, the more each of them is worth.
     */
    groupHealth: [0.5, 0.75, 0.95, 1.1, 1.19],
    /** The attack of foes, beside that of heroes. */
    blows: 0.82,
    /**
     * How many levels the guards of a house stand below `hero.town` in some towns; those between lie evenly. A player who
     * keeps up is then about as strong as they are, though his heroes don't grow as evenly.
     */
    below: { towns: [3, 4, 14, 18, 23, 33, 40], levels: [-5.3, -7, 5, 5, 11, 14, 8] },
    /** How many levels the guards of a town's last house stand above the others. Who loses to them can buy the house. */
    ahead: { towns: [5, 15, 16, 40], levels: [1, 1, 2, 3] },
  },
  escort: {
    /** Stage s adds slope * s ^ power tokens a minute; the last stages pay `end` golden keys. */
    reward: { slope: 5, power: 0.5, end: 5 },
    /** Levels that the foes gain with each stage. */
    foe: 0.8,
    /** Stage that a player who keeps up has reached in town n: base + slope * n. */
    town: { base: 8, slope: 5.2 },
  },
  chest: {
    /** Chances of rare, epic and legendary heroes in percent. */
    gold: [75, 22.5, 2.5],
    supreme: [20, 68, 12],
    /** Yuanbao for one draw. */
    price: { gold: 100, supreme: 300 },
  },
  shop: {
    /** Hours of income in the free bag of coins, and in the box of tokens that costs yuanbao. */
    coinHours: 0.5,
    tokenHours: 2,
    tokenPrice: 80,
    /** Yuanbao for a shard of a hero: nearly twice what a chest asks for the same. */
    shard: { Rare: 5, Epic: 10, Legend: 20 },
  },
};
