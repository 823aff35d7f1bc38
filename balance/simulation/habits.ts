import { JobType } from '@content/kinds/heroes';
import type { Patronage } from './patrons';

/** How people play: when they come, how long they stay, and how quick their hands are. */
export interface Habits {
  /** Seconds of the first visit, and of every later one. */
  firstVisit: number;
  visit: number;
  /** Hours of the day at which they look in. */
  hours: number[];
  /** Reward videos that they watch on a day. */
  videos?: number;
  /** What they buy with money: nothing when absent. */
  patronage?: Patronage;
  /** The school whose heroes get most of his tokens. */
  favourite?: JobType;
  /** Buys at random what the purse allows. */
  isClumsy?: boolean;
  /** Takes no daily gifts and does nothing that no task asks for. */
  isStubborn?: boolean;
}

const sixTimes = [7.5, 10, 12.5, 15.5, 18.5, 21.5];

export const people = {
  keen: { firstVisit: 7200, visit: 300, hours: sixTimes },
  casual: { firstVisit: 180, visit: 180, hours: [8, 13, 20.5] },
  videos: { firstVisit: 7200, visit: 300, hours: sixTimes, videos: 8 },
  cards: { firstVisit: 7200, visit: 300, hours: sixTimes, videos: 8, patronage: 'cards' },
  patron: { firstVisit: 7200, visit: 300, hours: sixTimes, videos: 8, patronage: 'everything' },
  clumsy: { firstVisit: 900, visit: 240, hours: [9, 19], isClumsy: true },
  oneSided: { firstVisit: 7200, visit: 300, hours: sixTimes, favourite: JobType.Internal },
  stubborn: { firstVisit: 900, visit: 180, hours: [12, 20], isStubborn: true },
} satisfies Record<string, Habits>;

/** Seconds that eye and hand need for each deed. */
export const handTime = {
  collect: 1,
  upgrade: 2,
  buy: 5,
  claim: 4,
  town: 35,
  assign: 5,
  train: 4,
  draw: 7,
  fight: 10,
  arena: 10,
  wulin: 10,
  challenge: 10,
  points: 6,
  escort: 10,
  escortPay: 4,
  quickEscort: 8,
  star: 8,
  exchange: 8,
  swap: 8,
  gifts: 8,
  explore: 9,
  finds: 4,
  chess: 10,
  egg: 5,
  welcome: 5,
};
export type Deed = keyof typeof handTime;

export const VIDEO = 30;

/** Seconds that the guide's first words take, and the lesson that starts when a task is claimed, by its id. */
export const lessons: Record<string, number> = {
  8100101: 9,
  8100102: 12,
  8100103: 4,
  8100201: 8,
  8100202: 8,
  8100203: 3,
  8100206: 14,
  8100207: 3,
  8100208: 8,
  8100305: 6,
};
export const firstWords = 16;
