/** The mini-game hosts. `None` is the app, or a plain browser. */
export enum MiniGamePlatID {
  None,
  WeiChat,
  TT,
  QQ,
  Oppo,
  Vivo,
  BL,
  BD,
}
