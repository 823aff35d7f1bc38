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
