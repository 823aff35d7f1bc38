/**
 * The settings for publishing the game, each as `VITE_<name>` in the environment of the build or in `.env`. Only these
 * get into the scripts.
 */
export const SETTINGS = [
  'PAGE',
  'IN_APP',
  'RESOURCE_HOST',
  'SESSION_HOST',
  'LOGIN_HOST',
  'ACCOUNT_HOST',
  'CONFIG_SERVER',
  'ANALYTICS_SERVER',
  'ANALYTICS_PROJECT',
  'VIDEO_UNIT',
  'VIDEO_UNITS',
  'BANNER_UNIT',
  'INTERSTITIAL_UNIT',
  'NATIVE_UNIT',
  'WECHAT_SHARE_PICTURES',
  'QQ_SHARE_PICTURES',
  'SHARE_TEMPLATE',
  'QQ_GROUP',
  'FACEBOOK_PAGE',
  'DISCORD_INVITE',
  'STORE_PAGE',
  'LOGIN_PICTURE',
  'TESTER_CODE',
] as const;

/** A value that the build was given, or nothing. */
export const setting = (name: (typeof SETTINGS)[number]): string => import.meta.env?.[`VITE_${name}`] ?? '';
