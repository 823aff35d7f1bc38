/** The player's language; it is kept in the player's record. */
export enum LanguageType {
  None,
  Chinese,
  TraditionalChinese,
  English,
  Korean,
  Japanese,
}
