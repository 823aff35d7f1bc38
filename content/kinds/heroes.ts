export enum UICamp {
  None = 0,
  Decent = 1,
  Villain = 2,
  Neutral = 3,
}

export enum HeroQuality {
  None = 0,
  Normal = 1,
  Good = 2,
  Rare = 3,
  Epic = 4,
  Legend = 5,
  Myth = 6,
}

/**
 * How much the arts of each quality add to a hero's fight power, which counts only his level and star: five epic heroes
 * beat five rare ones who are shown 1.6 times as strong, and five legends beat five epic ones with twice their power.
 * `npm run content:fights` measures it.
 */
export const worthOfArts: Readonly<Record<number, number>> = {
  [HeroQuality.Rare]: 1,
  [HeroQuality.Epic]: 1.65,
  [HeroQuality.Legend]: 3.3,
};

/** The schools: inner arts, outer arts, poison. Buildings have them as well. */
export enum JobType {
  None = 0,
  Internal = 1,
  External = 2,
  Posion = 3,
}

/** Which copies have to be paid for a star. */
export enum HeroStarCostType {
  None = 0,
  /** The hero himself. */
  Self = 1,
  RareAndCamp = 2,
  RareAndType = 3,
  EpicAndCamp = 4,
  EpicAndType = 5,
  LegendAndCamp = 6,
  LegendAndType = 7,
}

/** What a hero is good for on an expedition. */
export enum HeroSearchAttribute {
  None = 0,
  Time = 1,
  SilverCoin = 2,
  Token = 3,
  Yuanbao = 4,
  HeroFragmentObb = 5,
}
