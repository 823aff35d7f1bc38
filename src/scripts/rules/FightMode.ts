/** What is fought for. */
export enum FightMode {
  None = 0,
  Level = 1,
  Occupy = 2,
  Hubiao = 3,
  WulinDuplicate = 4,
  Arena = 5,
  Challenge = 6,
}

/** The fight that is on, for whoever stands below `BattleManager` and has to know. */
export const fightOfNow = {
  mode: FightMode.None,
  /** Whether its rules let a hero take part. */
  mayFight: (_heroID: string): boolean => true,
};
