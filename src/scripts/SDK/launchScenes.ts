/** The hosts' own codes for the places from which a game can be opened. */
export enum WxAppScene {
  DiscoverMain = 1001,
  MainDropMyProgram = 1089,
  // biome-ignore lint/suspicious/noDuplicateEnumValues: the host has one code for both lists.
  MainDropRecentUse = 1089,
  FloatWindow = 1131,
  OfficAccountCustomMenu = 1035,
  OfficAccountTemplate = 1043,
  OfficAccountArticle = 1058,
  OfficAccountSessionMessage = 1074,
  OfficAccountProfilePreview = 1102,
}

export enum QQAppScene {
  MainDropMyProgram = 3003,
  DesktopIcon = 1023,
}

export enum TTAppScene {
  TTProgramCenterRecent = '011004',
  TTProgramCenterFavorite = '011005',
  TTDesktopShortCut = '011020',
  DYProgramCenterRecent = '021001',
  DYProgramCenterFavorite = '021003',
  DYDesktopShortCut = '021020',
  TTFastProgramCenterRecent = '061004',
  TTFastDesktopShortCut = '061020',
}

/** The ways into the game that are rewarded. */
export type LaunchOrigin = 'myProgram' | 'floatWindow' | 'officialAccount' | 'desktop';

type Origins = ReadonlyMap<number | string, LaunchOrigin>;

export const wxOrigins: Origins = new Map<number | string, LaunchOrigin>([
  [WxAppScene.MainDropMyProgram, 'myProgram'],
  [WxAppScene.FloatWindow, 'floatWindow'],
  [WxAppScene.OfficAccountCustomMenu, 'officialAccount'],
  [WxAppScene.OfficAccountTemplate, 'officialAccount'],
  [WxAppScene.OfficAccountArticle, 'officialAccount'],
  [WxAppScene.OfficAccountSessionMessage, 'officialAccount'],
  [WxAppScene.OfficAccountProfilePreview, 'officialAccount'],
]);

export const qqOrigins: Origins = new Map<number | string, LaunchOrigin>([
  [QQAppScene.MainDropMyProgram, 'myProgram'],
  [QQAppScene.DesktopIcon, 'desktop'],
]);

export const ttOrigins: Origins = new Map<number | string, LaunchOrigin>([
  [TTAppScene.TTProgramCenterRecent, 'myProgram'],
  [TTAppScene.TTProgramCenterFavorite, 'myProgram'],
  [TTAppScene.DYProgramCenterRecent, 'myProgram'],
  [TTAppScene.DYProgramCenterFavorite, 'myProgram'],
  [TTAppScene.TTFastProgramCenterRecent, 'myProgram'],
  [TTAppScene.TTDesktopShortCut, 'desktop'],
  [TTAppScene.DYDesktopShortCut, 'desktop'],
  [TTAppScene.TTFastDesktopShortCut, 'desktop'],
]);
