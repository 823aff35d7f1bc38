import ArenaRankLevel from './ArenaRankLevel';
import ad from './ad';
import addItme from './addItme';
import arena from './arena';
import battlePass from './battlePass';
import beyond from './beyond';
import building from './building';
import Chat from './Chat';
import caption from './caption';
import chapter from './chapter';
import common from './common';
import Dialog from './Dialog';
import Extra from './Extra';
import exchangeGold from './exchangeGold';
import fight from './fight';
import guide from './guide';
import healthTip from './healthTip';
import hero from './hero';
import hotupdate from './hotupdate';
import inviteGift from './inviteGift';
import jianghu from './jianghu';
import { LANGUAGE_CODES, type LanguageCode, type Text } from './language';
import level from './level';
import levelBox from './levelBox';
import limitGift from './limitGift';
import loading from './loading';
import login from './login';
import main from './main';
import network from './network';
import rank from './rank';
import redBag from './redBag';
import reward from './reward';
import Side from './Side';
import saving from './saving';
import setting from './setting';
import shop from './shop';
import sign from './sign';
import smashEgg from './smashEgg';
import task from './task';
import tavern from './tavern';
import treasureBoxGet from './treasureBoxGet';
import treasury from './treasury';
import UI from './UI';
import weekCard from './weekCard';

export { LANGUAGE_CODES, type LanguageCode };

/**
 * Every text that the code puts on screen, and many for which there is no window yet. Texts of things (heroes, buildings,
 * tasks) stand with the things.
 */
export const allTexts = {
  common,
  level,
  network,
  healthTip,
  loading,
  guide,
  main,
  building,
  fight,
  login,
  beyond,
  shop,
  treasury,
  Dialog,
  task,
  reward,
  limitGift,
  rank,
  hotupdate,
  ad,
  UI,
  setting,
  saving,
  battlePass,
  inviteGift,
  chapter,
  levelBox,
  treasureBoxGet,
  weekCard,
  exchangeGold,
  hero,
  jianghu,
  arena,
  ArenaRankLevel,
  tavern,
  smashEgg,
  redBag,
  sign,
  addItme,
  Chat,
  Side,
  caption,
  Extra,
};

type Texts = typeof allTexts;

/** The full name of a text: its namespace, a point and its key. */
export type TextKey = { [Name in keyof Texts]: `${Name}.${Extract<keyof Texts[Name], string>}` }[keyof Texts];

/** The texts of one language, by namespace and key: what a player downloads. */
export type TextTable = Readonly<Record<string, Readonly<Record<string, string>>>>;

export function textTable(code: LanguageCode): TextTable {
  const inLanguage = (rows: Readonly<Record<string, Text>>) =>
    Object.fromEntries(Object.entries(rows).map(([key, text]) => [key, text[code]]));
  return Object.fromEntries(Object.entries(allTexts).map(([name, rows]) => [name, inLanguage(rows)]));
}
