/** The goods that everything is paid with, by their ids in the sheet `Item`. */
export const COIN = 410001;
export const TOKEN = 410002;
export const YUANBAO = 410003;
export const SILVER_KEY = 410004;
export const GOLD_KEY = 410005;
export const EPIC_FRAGMENT = 410006;
export const LEGEND_FRAGMENT = 410007;
export const ARENA_POINT = 410009;
export const CHALLENGE_POINT = 410010;
export const DICE = 410011;
export const VIP_POINT = 410055;
export const ANY_FRAGMENT = 410056;
export const PASS_EXPERIENCE = 410063;
