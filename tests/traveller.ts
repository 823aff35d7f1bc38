/** A simulated player: runs in the game's page and plays by touch alone, without knowing rules, tables or prices. */
import { ActionButton } from '@assets/basic/Prefabs/kit';
import type { TextKey } from '@content/texts';
import { Button, clock, director, type Node, type Point, TextBase, touchInput } from '@engine';
import { t } from '@game/Common/i18n';
import { letArrive } from '../tools/arrival-page';
import { leaveFor, wait } from './finger';
import { complain } from './manners';

/** Path of the player's own heroes on their page. */
const OWN_HERO = '/owned/';
/** The button to which a task's page leads. */
const ERRAND = '/dialog/fgContainer/sheet/button';
/** The button that starts a fight with the robbers on the escort road. */
const ROBBERS = '/fgContainer/sheet/button';
/** The button of the bottom bar that leads back to the town. */
const HOME = '/BottomBtn3';
/** The button that collects from all houses. */
const COINS = '/oneKeyGold';
/** The sign over a house that can be bought or won. */
const HOUSE = '/occupyBtn';
/** The buttons that help after a lost fight. */
const ADVICE = '/advice';
/** The shop of the app, where keys open chests. Mini-game hosts have another one. */
const CHEST = '/UIShop';
/** The escort road: its next fight counts for tasks. */
const ESCORT = '/UIHubiao/';
const CLOSE = '/dialog/fgContainer/sheet/close';
/** The button that starts a fight with a house's guards. */
const FIGHT = '/dialog/fgContainer/sheet/fightBtn';

/** The button for a hero in the panel of a house without one. */
const VACANCY = '/mainPanel/hero/button';

/** What the player touches as soon as it is there, the most important first: a part of its path, and of its text. */
const WISHES: readonly (readonly [place: string, words?: TextKey | RegExp])[] = [
  ['/UIPlot/'],
  [ADVICE, 'Extra.upgradeHero'],
  ['/result/fgContainer/whole/sheet/foot/button'],
  ['/UIFightHUD/safe/tray/sliding/button', 'fight.start'],
  [FIGHT],
  ['/UIHeroUnlock/'],
  ['/UIGuide/content/safe/stage/bubble/'],
  [ROBBERS, 'Extra.fight'],
  // The game asks whether a hero may move to a better house.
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
  // Closes whatever else has opened by itself.
  ['/close'],
];

/** Here the player only does what a task or advice has sent him for. */
const AWAY: readonly string[] = [OWN_HERO, CHEST, ESCORT];
const SENDERS: readonly string[] = [ERRAND, ADVICE];
/** With a touch of one of these an errand is done. */
const DEEDS: readonly string[] = [OWN_HERO, ESCORT, FIGHT];

/** Seconds from one touch to the next. */
const GLANCE = 0.8;
/** Seconds from the decision to touch something until the finger is there. */
const REACTION = 0.3;
/** Seconds in which the player reads a page that he hasn't seen before. */
const READING = 2;
/** Milliseconds in one town after which the player must be stuck. */
const LONG_STAY = 3_600_000;

/** Something that can be touched now. */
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

/** All texts that can be read now. */
export const wordsInSight = (): string => wordsOn(director.stage);

/** Whether a text holds these words, in the language that the game speaks. */
const says = (text: string, words: TextKey | RegExp): boolean =>
  words instanceof RegExp ? words.test(text) : text.includes(t(words).replace('\n', ' '));

function* visible(node: Node): Generator<Node> {
  if (!node.active) return;
  yield node;
  for (const child of node.children) yield* visible(child);
}

const shows = (node: Node, sign: string): boolean => [...visible(node)].some(({ name }) => name === sign);
/** Whether an arrow shows that the hero can be trained. */
const hasArrow = (node: Node): boolean => shows(node, 'up');

/** Everything that can be pressed, except what shows a red price, or asks for a video or for money. */
function offers(): Offer[] {
  return [...visible(director.stage)].flatMap((node) => {
    const action = node.getComponent(ActionButton);
    // A button without an `ActionButton` has to listen to clicks: others are held down.
    if (!action && !node.hasListener('click')) return [];
    if (node.getComponent(Button)?.interactable === false) return [];
    if (action?.poor || action?.kind === 'video' || action?.kind === 'buy') return [];
    const { x, y } = node.worldMiddle;
    const isOnScreen = x > 0 && y > 0 && x < director.visibleWidth && y < director.visibleHeight;
    if (!isOnScreen || !touchInput.nodeAt(x, y)?.isWithin(node)) return [];
    return { node, path: pathOf(node), text: wordsOn(node) };
  });
}

/** The player has lost a fight in this town; from now on he buys his houses. */
let isBeaten = false;
/** The player has looked at a house that he can't pay, and hasn't collected since. */
let isShort = false;
/** A task has sent the player somewhere, and he hasn't done anything there yet. */
let hasErrand = false;

interface Habits {
  /** Takes a picture of the page before something is touched for the first time. */
  photograph?: (what: string) => Promise<void>;
  /** The player looks at something else after every touch, and comes back. */
  isRestless?: boolean;
  /** The player taps everything twice. */
  isHasty?: boolean;
  /** The player skips every lesson. */
  isAlone?: boolean;
}

const touched = new Set<string>();

/** What a finger would press there. */
function buttonAt({ x, y }: Point): Node | null {
  let node = touchInput.nodeAt(x, y);
  while (node && !node.hasListener('click')) node = node.parent;
  return node;
}

/** What a button says, without numbers, which may change at any time. */
const letters = (node: Node | null): string => (node ? wordsOn(node).replace(/\S*\d\S*|\s/g, '') : '');

let isAnswered = false;
director.stage.on('touchend', (event) => {
  isAnswered = event.isAnswered;
});

async function touch(place: Point, habits: Habits): Promise<void> {
  const { x, y } = place;
  const name = pathOf(touchInput.nodeAt(x, y)).replace(/\d+/g, '');
  if (!touched.has(name)) {
    await habits.photograph?.(name.split('/').slice(-2).join(' '));
    if (!habits.isHasty) await pause(READING);
  }
  touched.add(name);
  const meant = buttonAt(place);
  const path = pathOf(meant);
  await pause(REACTION);
  const words = letters(meant);
  for (let tap = 0; tap < (habits.isHasty ? 2 : 1); tap++) {
    if (tap) await pause(0.15);
    const found = buttonAt(place);
    const isOther = found !== meant || letters(found) !== words;
    const other = `${pathOf(found)} "${letters(found)}"`;
    isAnswered = false;
    touchInput.start(0, x, y);
    wait(0.05);
    touchInput.end(0, x, y);
    if (isAnswered && isOther) complain(`${other} was pressed instead of ${path} "${words}"`);
  }
  if (habits.isRestless) leaveFor(0);
  await pause(GLANCE - REACTION);
}

async function pause(seconds: number, milliseconds = 0): Promise<void> {
  wait(seconds);
  await letArrive(milliseconds);
}

/** Does the next thing that the screen asks for. Returns whether there was more to do than to collect and to wait. */
async function goOn(habits: Habits): Promise<boolean> {
  const seen = offers();
  const lesson = [...visible(director.stage)].filter((node) => pathOf(node).includes('/UIGuide/content/'));
  const hand = lesson.find(({ name }) => name === (habits.isAlone ? 'skip' : 'finger'));
  if (hand) await touch(hand.worldMiddle, habits);
  // The guide will point at something that is still loading, which takes no time of the game.
  else if (lesson.length && !lesson.some(({ name }) => name === 'confirm')) await pause(0.1, 50);
  if (hand) return true;
  for (const [place, words] of WISHES) {
    if (place === FIGHT && isBeaten) continue;
    const found = seen.filter(({ path, text }) => path.includes(place) && (!words || says(text, words)));
    const wish = found.find(({ node }) => hasArrow(node)) ?? found[0];
    if (!wish || (place === HOME && townName() !== null) || (AWAY.includes(place) && !hasErrand)) continue;
    // Without a red point no hero is free.
    if (place === VACANCY && !shows(wish.node.parent!, 'redPoint')) continue;
    // Houses that the player can't pay wait, and so does advice while he follows it.
    if ((place === HOUSE && isShort) || (place === ADVICE && hasErrand)) continue;
    if (place === CLOSE || place === COINS) isShort = place === CLOSE;
    hasErrand = SENDERS.includes(place) || (hasErrand && !DEEDS.includes(place));
    // The game gives advice only after a defeat.
    isBeaten ||= seen.some(({ path }) => path.endsWith(ADVICE));
    await touch(wish.node.worldMiddle, habits);
    return place !== COINS;
  }
  const hint = [...visible(director.stage)].find(({ name }) => name === 'finger_sprite')?.toWorld();
  // The hint can't be seen when it lies behind the bars and buttons of the screen.
  if (hint && pathOf(touchInput.nodeAt(hint.x, hint.y)).includes('/UITerritory/')) {
    await touch(hint, habits);
    return true;
  }
  const card = seen.find(({ path }) => path.includes('/UIMain_taskItem/'));
  if (card) await touch(card.node.worldMiddle, habits);
  await pause(1);
  return false;
}

/** The town's name on the home screen; null in fights and on other pages. */
function townName(): string | null {
  const scroll = director.find('UIManager/RootNode_Normal/UIMain/safe/upper/mapInfo/map/name');
  return scroll?.activeInTree ? wordsOn(scroll) : null;
}

/** How a player's stay in a town went. */
export interface Stay {
  name: string;
  /** Both in seconds of the game. */
  length: number;
  longestPause: number;
}

/** Plays until the home screen shows the name of another town. */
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
