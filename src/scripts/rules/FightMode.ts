/** The kinds of fights, by what is at stake. */
export enum FightMode {
  None = 0,
  Level = 1,
  Occupy = 2,
  Hubiao = 3,
  WulinDuplicate = 4,
  Arena = 5,
  Challenge = 6,
}

/** The present fight, for modules that can't import `BattleManager`. */
export const fightOfNow = {
  mode: FightMode.None,
  /** Whether the rules of the fight let a hero take part. */
  mayFight: (_heroID: string): boolean => true,
};
