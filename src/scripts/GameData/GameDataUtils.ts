/** The parts of the saved game. A member's name is the key under which the device keeps that part. */
export enum SaveDataType {
  None,
  Player,
  Role,
  Audio,
  Level,
  Chapter,
  Item,
  Task,
  DailyTask,
  Shop,
  Sign,
  AD,
  Guide,
  Set,
  RecordScreen,
  FriendInteract,
  Stamina,
  AutoFight,
  Share,
  Plot,
  PVP,
  Hero,
  Hubiao,
  HangUp,
  LimitGift,
  Duplicate,
  Explore,
  Arena,
  Fight,
  JumpingChess,
  Challenge,
  SmashEgg,
  ExchangeGift,
  FirstCharge,
  Treasury,
  BattlePass,
  Max,
}

export enum ResGoodsId {
  None = 0,
  Gold = 410001,
  Stamina = 410002,
}

/** Beside the parts, the key that names the page which may write them, for the case that the game is open in two. */
export const OPEN_PAGE = 'OpenPage';
