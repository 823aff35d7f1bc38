/** What is asked of the game server; the last four tell of the line itself. */
export enum CMD {
  None,
  Login,
  HeartBeat,
  SocketOpened,
  SocketClose,
  SocketError,
  ReplaceAccount,
}

/** The one language that the game server speaks. */
export const PROTO_JSON = 1;
