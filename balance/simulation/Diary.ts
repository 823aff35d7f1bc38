import { ItemGoodsType } from '@content/kinds/goods';
import { escortRate } from '@game/deeds/escort';
import { held } from '@game/deeds/purse';
import type { Deed } from './habits';
import { own, town } from './hands';

export const TOWNS_OF_CHAPTER = 10;

const countOf = (kind: ItemGoodsType): number => {
  const id = own().GetItemGoodsIDByType(kind);
  return held({ kind, id }).toNumber();
};

/** What can pile up in a purse. Tokens count in hours of escorting. */
const PURSE = {
  yuanbao: () => own().Yuanbao,
  keys: () => [ItemGoodsType.SilverKey, ItemGoodsType.GoldKey].reduce((sum, kind) => sum + countOf(kind), 0),
  hours: () => own().Token.toNumber() / Math.max(60 * escortRate(), 1),
  points: () => own().ChallengeData.ChallengePoint,
};
type Good = keyof typeof PURSE;
export const GOODS = Object.keys(PURSE) as Good[];
type Purse = Record<Good, number>;

const nothing = (): Purse => ({ yuanbao: 0, keys: 0, hours: 0, points: 0 });
const look = (): Purse => Object.fromEntries(GOODS.map((good) => [good, PURSE[good]()])) as Purse;

/** What a kind of deed took and brought. */
interface Page {
  seconds: number;
  times: number;
  gains: Purse;
}

/** What a player did in one chapter of the road. The first visit is left out. */
class ChapterOfDiary {
  readonly deeds = new Map<Deed | 'wait', Page>();
  visits = 0;
  /** What was in the purse at the end of a visit, on average. */
  readonly left = nothing();

  page(deed: Deed | 'wait'): Page {
    const page = this.deeds.get(deed) ?? { seconds: 0, times: 0, gains: nothing() };
    this.deeds.set(deed, page);
    return page;
  }
}

/** Where a player's minutes went, and what they brought him. */
export class Diary {
  /** By the chapter's number, from 1. */
  readonly chapters = new Map<number, ChapterOfDiary>();
  private purse = look();
  private written = 0;

  private get chapter(): ChapterOfDiary {
    const number = Math.ceil(town().Index / TOWNS_OF_CHAPTER);
    const chapter = this.chapters.get(number) ?? new ChapterOfDiary();
    this.chapters.set(number, chapter);
    return chapter;
  }

  /** Notes a deed that ended `played` seconds after the first touch. */
  note(deed: Deed | 'wait', played: number): void {
    const page = this.chapter.page(deed);
    const purse = look();
    page.seconds += played - this.written;
    page.times += 1;
    for (const good of GOODS) page.gains[good] += Math.max(purse[good] - this.purse[good], 0);
    this.purse = purse;
    this.written = played;
  }

  endVisit(): void {
    const { chapter } = this;
    chapter.visits += 1;
    for (const good of GOODS) chapter.left[good] += (PURSE[good]() - chapter.left[good]) / chapter.visits;
  }

  /** Forgets everything until now: the first visit is not counted. */
  turnPage(played: number): void {
    this.chapters.clear();
    this.purse = look();
    this.written = played;
  }
}
