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
    /** Growth of the multiplier that the player reads over a town. The houses carry the rest. */
    label: 1.34,
    /** Seconds of its own income that the first level of a house costs. */
    wait: 4,
    /** Price growth of each house level. The output grows evenly and doubles every 50 levels. */
    steep: 1.06,
    /** The last house of a town against its first; the others lie evenly between. */
    spread: 7,
    /** Extra output of a slow trade, for each doubling of its cycle. */
    calm: 0.1,
    /** What a level costs in town n beside the scale and what the level of its heroes adds, (1 + a * (n - 1)) ^ b. */
    price: { slope: 1.7, power: 1.23 },
    /** House level that town n is about, a + b * (n - 1) ^ c. */
    depth: { base: 6, slope: 20, power: 0.6 },
    /**
     * The last house costs so many levels of the house before it, taken at that part of the town's depth, and the others
     * evenly less. In the first towns all open in a rush; up to town 20 they spread over the stay, so that every day of a
     * long one opens another. A stronghold costs half as much again.
     */
    door: { levels: [2, 4], at: [0.6, 0.81], from: 8, to: 20, stronghold: 1.5 },
    /**
     * Coins on entering a town: what brings a house to 75 % of the town's depth, and the price of its first three houses.
     * The first costs a quarter of those levels, and each one after it at least a tenth more, so that prices mean something
     * from the first moment.
     */
    start: { depth: 0.75, houses: 3, share: 0.25, rise: 1.1 },
    /** The part of its depth to which a town wants its houses raised. */
    goal: 0.76,
  },
  hero: {
    /** Tokens for a level: a * L + b * L ^ c. */
    cost: { slope: 8, curve: 3.1, power: 2.5 },
    /** Blows and health of a level against the one before. */
    strength: 1.025,
    /** A level adds this much to the income of a house, or this share where that is more. */
    income: { least: 0.1, share: 0.025 },
    /** Level that a player who keeps up has in town n: a * n - b. */
    town: { slope: 4.75, late: 8 },
    /** A rare hero without another star stops here, and no house or task asks for more. */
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
    /** Health of one, two … five foes together, beside that of as many heroes of their level: a team is more than its heroes. */
    groupHealth: [0.5, 0.75, 0.95, 1.1, 1.19],
    /** Their blows, beside those of heroes. */
    blows: 0.83,
    /**
     * How many levels the guards of a house stand below the player in town n: a + n, up to the most. In the first towns
     * he has more heroes than he needs, and they stand above him. Those of a stronghold are a little weaker.
     */
    below: { first: -8, most: 6, stronghold: 1 },
  },
  escort: {
    /** Stage s adds a * s ^ b tokens a minute; so many golden keys wait at the end. */
    reward: { slope: 5, power: 0.5, end: 5 },
    /** Level of its foes for each stage. */
    foe: 0.8,
    /** Stage that a player who keeps up has reached in town n: a + b * n. */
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
