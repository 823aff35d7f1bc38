/** The commands to the game server; the last four are events of the connection itself. */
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
