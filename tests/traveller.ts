/** Runs in the game's page and plays there by touch alone. It knows no rules, no tables and no prices. */
import { ActionButton } from '@assets/basic/Prefabs/kit';
import type { TextKey } from '@content/texts';
import { Button, clock, director, type Node, type Point, TextBase, touchInput } from '@engine';
import { t } from '@game/Common/i18n';
import { letArrive } from '../tools/arrival-page';
import { leaveFor, wait } from './finger';

/** The player's own heroes on their page. */
const OWN_HERO = '/owned/';
/** Where the page of a task leads. */
const ERRAND = '/dialog/fgContainer/sheet/button';
/** Goes to those who wait on the escort road. */
const ROBBERS = '/fgContainer/sheet/button';
/** Leads back to the town from any other page. */
const HOME = '/BottomBtn3';
/** Collects from all houses. */
const COINS = '/oneKeyGold';
/** Leads to a house that can be taken. */
const HOUSE = '/occupyBtn';
/** How to win a fight that was lost. */
const ADVICE = '/advice';
/** The shop, where chests open for keys; mini-game hosts have one of their own. */
const CHEST = '/UIShop';
/** The escort road, whose next fight counts for tasks. */
const ESCORT = '/UIHubiao/';
const CLOSE = '/dialog/fgContainer/sheet/close';
/** Goes to a house's guards. */
const FIGHT = '/dialog/fgContainer/sheet/fightBtn';

/** In the panel of a house that nobody works in. */
const VACANCY = '/mainPanel/hero/button';

/** What a player presses as soon as he sees it, by where it is and what it says; what matters more comes first. */
const WISHES: readonly (readonly [place: string, words?: TextKey | RegExp])[] = [
  ['/UIPlot/'],
  [ADVICE, 'Extra.upgradeHero'],
  ['/result/fgContainer/whole/sheet/foot/button'],
  ['/UIFightHUD/safe/tray/sliding/button', 'fight.start'],
  [FIGHT],
  ['/UIHeroUnlock/'],
  ['/UIGuide/content/safe/stage/bubble/'],
  [ROBBERS, 'Extra.fight'],
  // A hero may move to a better house.
  [ERRAND, 'Extra.confirm'],
  [ERRAND],
  [CLOSE],
  ['/nextMap/'],
  [VACANCY, 'Extra.zhipai'],
  ['/UIBuildingLevelUp/safe/lower/mainPanel/button'],
  ['/UIBuildingLevelUp/safe/lower/mainPanel/upper/close'],
  ['/UIMain_taskItem/', 'Extra.receiveReward'],
  ['/UIBuildingAssign/', 'Extra.zhipai'],
  ['/UIBuildingAssign/safe/room/corners/button'],
  ['/UIHeroInfoDialog/', 'hero.upGrade'],
  ['/UIHeroInfoDialog/page/safe/room/stage/corner/'],
  [OWN_HERO],
  ['/UIGetRewardDialog/fgContainer/stage/buttons/close'],
  [CHEST, /^\d+\/1$/],
  [ESCORT, 'Extra.nextLevel'],
  [HOME],
  [HOUSE],
  [COINS, /\d/],
  // Whatever else has come up by itself.
  ['/close'],
];

/** Here he only does what he was sent for. */
const AWAY: readonly string[] = [OWN_HERO, CHEST, ESCORT];
const SENDERS: readonly string[] = [ERRAND, ADVICE];
/** With these an errand is done. */
const DEEDS: readonly string[] = [OWN_HERO, ESCORT, FIGHT];

/** Seconds from one touch to the next. */
const GLANCE = 0.8;
/** In milliseconds. Whoever is not done by then will never be. */
const LONG_STAY = 3_600_000;

/** Something that a finger would reach now. */
interface Offer {
  node: Node;
  path: string;
  text: string;
}

const pathOf = (node: Node | null): string => (node?.parent ? `${pathOf(node.parent)}/${node.name}` : '');

function wordsOn(node: Node): string {
  if (!node.active) return '';
  const own = node.components.flatMap((one) => (one instanceof TextBase ? one.text : []));
  return [...own, ...node.children.map(wordsOn)].filter(Boolean).join(' ');
}

/** All that can be read now. */
export const wordsInSight = (): string => wordsOn(director.stage);

/** In whatever language the game speaks. */
const says = (text: string, words: TextKey | RegExp): boolean =>
  words instanceof RegExp ? words.test(text) : text.includes(t(words).replace('\n', ' '));

function* visible(node: Node): Generator<Node> {
  if (!node.active) return;
  yield node;
  for (const child of node.children) yield* visible(child);
}

const shows = (node: Node, sign: string): boolean => [...visible(node)].some(({ name }) => name === sign);
/** An arrow says that a hero can be trained. */
const hasArrow = (node: Node): boolean => shows(node, 'up');

/** Everything that can be pressed, but for what shows a red price, or asks for a video or for money. */
function offers(): Offer[] {
  return [...visible(director.stage)].flatMap((node) => {
    const action = node.getComponent(ActionButton);
    // Some buttons are held down.
    if (!action && !node.hasListener('click')) return [];
    if (node.getComponent(Button)?.interactable === false) return [];
    if (action?.poor || action?.kind === 'video' || action?.kind === 'buy') return [];
    const { x, y } = node.worldMiddle;
    const isOnScreen = x > 0 && y > 0 && x < director.visibleWidth && y < director.visibleHeight;
    if (!isOnScreen || !touchInput.nodeAt(x, y)?.isWithin(node)) return [];
    return { node, path: pathOf(node), text: wordsOn(node) };
  });
}

/** He has lost a fight in this town; from now on he pays. */
let isBeaten = false;
/** He has looked at a house that he can't have yet, and hasn't collected since. */
let isShort = false;
/** A task has sent him somewhere, and he hasn't done anything there. */
let hasErrand = false;

interface Habits {
  /** Takes a picture of the page, before something is touched for the first time. */
  photograph?: (what: string) => Promise<void>;
  /** He looks at another page after every touch, and comes back. */
  isRestless?: boolean;
  /** He taps everything twice. */
  isHasty?: boolean;
  /** He skips every lesson. */
  isAlone?: boolean;
}

const touched = new Set<string>();

async function touch({ x, y }: Point, habits: Habits): Promise<void> {
  const place = pathOf(touchInput.nodeAt(x, y)).replace(/\d+/g, '');
  if (!touched.has(place)) await habits.photograph?.(place.split('/').slice(-2).join(' '));
  touched.add(place);
  for (let tap = 0; tap < (habits.isHasty ? 2 : 1); tap++) {
    if (tap) await pause(0.15);
    touchInput.start(0, x, y);
    wait(0.05);
    touchInput.end(0, x, y);
  }
  if (habits.isRestless) leaveFor(0);
  await pause(GLANCE);
}

async function pause(seconds: number, milliseconds = 0): Promise<void> {
  wait(seconds);
  await letArrive(milliseconds);
}

/** Does the next thing that the screen asks for; tells whether there was more to do than to collect and to wait. */
async function goOn(habits: Habits): Promise<boolean> {
  const seen = offers();
  const lesson = [...visible(director.stage)].filter((node) => pathOf(node).includes('/UIGuide/content/'));
  const hand = lesson.find(({ name }) => name === (habits.isAlone ? 'skip' : 'finger'));
  if (hand) await touch(hand.worldMiddle, habits);
  // What it will point at is still being loaded, which takes no time of the game.
  else if (lesson.length && !lesson.some(({ name }) => name === 'confirm')) await pause(0.1, 50);
  if (hand) return true;
  for (const [place, words] of WISHES) {
    if (place === FIGHT && isBeaten) continue;
    const found = seen.filter(({ path, text }) => path.includes(place) && (!words || says(text, words)));
    const wish = found.find(({ node }) => hasArrow(node)) ?? found[0];
    if (!wish || (place === HOME && townName() !== null) || (AWAY.includes(place) && !hasErrand)) continue;
    // The red point says that somebody is free.
    if (place === VACANCY && !shows(wish.node.parent!, 'redPoint')) continue;
    // Advice that he has followed, and that is still there, is for later.
    if ((place === HOUSE && isShort) || (place === ADVICE && hasErrand)) continue;
    if (place === CLOSE || place === COINS) isShort = place === CLOSE;
    hasErrand = SENDERS.includes(place) || (hasErrand && !DEEDS.includes(place));
    // Only whoever has lost is given advice.
    isBeaten ||= seen.some(({ path }) => path.endsWith(ADVICE));
    await touch(wish.node.worldMiddle, habits);
    return place !== COINS;
  }
  const hint = [...visible(director.stage)].find(({ name }) => name === 'finger_sprite')?.toWorld();
  // Behind the bars and buttons of the screen it can't be seen.
  if (hint && pathOf(touchInput.nodeAt(hint.x, hint.y)).includes('/UITerritory/')) {
    await touch(hint, habits);
    return true;
  }
  const card = seen.find(({ path }) => path.includes('/UIMain_taskItem/'));
  if (card) await touch(card.node.worldMiddle, habits);
  await pause(1);
  return false;
}

/** What the scroll says; in fights and on other pages there is none. */
function townName(): string | null {
  const scroll = director.find('UIManager/RootNode_Normal/UIMain/safe/upper/mapInfo/map/name');
  return scroll?.activeInTree ? wordsOn(scroll) : null;
}

/** How a town was. */
export interface Stay {
  name: string;
  /** All in seconds of the game. */
  length: number;
  longestPause: number;
}

/** Plays until the scroll shows another town. */
export async function leaveTown(habits: Habits = {}): Promise<Stay> {
  const start = clock.now();
  const name = townName() ?? '';
  isBeaten = isShort = false;
  let [lastDeed, longestPause] = [start, 0];
  while ((townName() ?? name) === name && clock.now() - start < LONG_STAY) {
    if (await goOn(habits)) lastDeed = clock.now();
    longestPause = Math.max(longestPause, clock.now() - lastDeed);
  }
  return { name, length: (clock.now() - start) / 1000, longestPause: longestPause / 1000 };
}
