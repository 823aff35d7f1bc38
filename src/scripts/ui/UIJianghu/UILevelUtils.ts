/** Which kind of place a card of the jianghu's page leads to. */
export enum UILevelType {
  None = 0,
  Jianghu = 1,
  Arena = 2,
}
