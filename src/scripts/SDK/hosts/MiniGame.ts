import type { ReportLines } from '@game/Managers/DataStatisticsManager';
import type { LaunchOptions, MessagePort, MiniGameHost, ShareContent } from '../MiniGameHost';
import type { MiniGamePlatID } from '../MiniGamePlatID';
import type { VideoAD_Base } from '../Video/VideoAD_Base';

/**
 * A mini-game host: how the game knows it, what it can do, and how it wants to be asked. Everything else in the game
 * asks here, by `miniGame()`, and never which host it is. What a host can't do is `null`.
 */
export interface MiniGame {
  /** The number by which stored games and reports name it. */
  id: MiniGamePlatID;
  /** Its interface object, if the game runs there. */
  find(): MiniGameHost | undefined;

  /** Its advertisements. Without any the game offers nothing for a video. */
  ads: ((api: MiniGameHost) => VideoAD_Base) | null;
  /** Whether a reward may have a banner below it, on a screen with room for one. */
  hasBannersBelowRewards: boolean;
  /** Whether it tells by a message of its own that a gift's video came to nothing. */
  toastsLostVideos: boolean;

  sharing: Sharing | null;
  /** Whether it films the game, so that players can show it to others. */
  canFilm: boolean;
  login: Login | null;
  friends: Friends | null;
  /** The rewarded ways into the game, by the host's own codes. `null`: it doesn't tell when the player comes and goes. */
  origins: ReadonlyMap<NonNullable<LaunchOptions['scene']>, LaunchOrigin> | null;

  /** The channels by which it receives reports. */
  reports(api: MiniGameHost): ReportLines;
  /** Its name in the publisher's reports of players, videos and shares. */
  channel: string | null;

  /** Whether it lays the game out between a screen's notches itself. */
  clearsNotches: boolean;
  /** Whether players wait long for the game: they are told so, and what comes next is fetched at once. */
  isSlow: boolean;
}

/** What a host is like that can do nothing of all this. */
export const bareHost: Omit<MiniGame, 'id' | 'find'> = {
  ads: null,
  hasBannersBelowRewards: false,
  toastsLostVideos: false,

  sharing: null,
  canFilm: false,
  login: null,
  friends: null,
  origins: new Map(),

  reports: () => ({}),
  channel: null,

  clearsNotches: false,
  isSlow: false,
};

/** How the game is shared. `null`: a share counts as done, without anybody being asked. */
export interface Sharing {
  /** Whether the host tells if it was done. Otherwise it counts as done when the player stays away for a while. */
  tellsResult: boolean;
  content(): ShareContent;
}

export interface Login {
  /** Whether the player logs in before the game begins. */
  isFirst: boolean;
  /** Asks the player even if he has no account there yet. */
  isForced: boolean;
  /** The game's server that turns the host's codes into a player, and what it is asked. */
  server(code: string, anonymousCode: string): [address: string, codes: Record<string, string>];
}

/** Hosts that know the player's friends have a program of their own, which draws the ranks. */
export interface Friends {
  /** That program. */
  program(api: MiniGameHost): Partial<MessagePort> | undefined;
  /** How the player allows the host to tell his name: by the host's own button, or by a question. */
  nameBy: 'button' | 'question';
  /** Whether it shows an address book, from which friends can be invited. */
  hasContacts: boolean;
  /** Whether invitations pay. */
  paysInvitations: boolean;
  /** Whether the program wants to hear of the player's progress each time the ranks are closed. */
  hearsProgressAfterwards: boolean;
}

/** The ways into the game that are rewarded. */
export type LaunchOrigin = 'myProgram' | 'floatWindow' | 'officialAccount' | 'desktop';
