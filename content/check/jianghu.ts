/*
 * Compares the tables of the side modes with the ids, row counts and ranges that their rules
 * expect, from the escort road to the chess board. checkJianghu takes one mode after another and
 * leaves the board to checkChess at the end. Neither returns anything: each condition goes to
 * findings.expect together with the complaint for its failure, so one run can collect several
 * faults.
 */
import { ChessType, ItemGoodsType } from '../kinds/goods';
import type { ConfigPackage } from '../package';
import { numbers } from '../written';
import type { Findings } from './Findings';
import { entries } from './references';
import { expectRow } from './towns';

/** Kinds of goods that the chess board can pay: coins, tokens, yuanbao and the two kinds of shards. */
const paidByChess: ItemGoodsType[] = [
  ItemGoodsType.Coin,
  ItemGoodsType.token,
  ItemGoodsType.yuanbao,
  ItemGoodsType.HeroFragments_purple,
  ItemGoodsType.HeroFragments_Yellow,
];
/**
 * Two whole numbers with a semicolon between them, either of which may be negative: "5;10" and
 * "-3;-1" fit, while a bare "5" does not.
 */
const isRange = (cell: string) => /^-?\d+;-?\d+$/.test(cell);

/** Checks that the side modes have the stages, ranks and boards that their rules expect. */
export function checkJianghu(config: ConfigPackage, findings: Findings): void {
  expectRow(findings, 'PVE1HuBiao', config.PVE1HuBiao, 34001);
  findings.expect(Object.keys(config.PVE1HuBiao).length === 400, 'The escort road has 400 stages');
  expectRow(findings, 'Chapter2WuLin', config.Chapter2WuLin, 3601);
  expectRow(findings, 'PVE2WuLin', config.PVE2WuLin, 35001);
  expectRow(findings, 'PVPRank', config.PVPRank, 830001);
  findings.expect(Object.keys(config.PVPRank).length === 45, 'Nine tiers of five ranks each');
  expectRow(findings, 'Bonus', config.Bonus, 1);

  // Chapters have to follow each other without a break: after one with stages 1 to 10 the next
  // must start at 11, since 10 would overlap and 12 leave a gap. The first has no predecessor, so
  // only its own order counts.
  const stages = (name: string, chapters: { StartID: number; EndID: number }[]) => {
    chapters.forEach((chapter, index) => {
      const before = chapters[index - 1];
      const follows = !before || chapter.StartID === before.EndID + 1;
      findings.expect(chapter.EndID >= chapter.StartID && follows, `${name}: chapters overlap or leave a gap`);
    });
  };
  for (const name of ['Chapter2WuLin', 'Chapter3TiaoZhan'] as const) {
    for (const [id, { ChapterReward1Num, ChapterReward2Num }] of Object.entries(config[name])) {
      // An empty count becomes 0 and unreadable text NaN; neither is above 0, so both are reported
      // like a missing reward.
      const pays = Number(ChapterReward1Num) > 0 && Number(ChapterReward2Num) > 0;
      findings.expect(pays, `${name} ${id} lacks a reward: tables/journeys.ts tells what a chapter pays`);
    }
  }
  stages('Chapter2WuLin', Object.values(config.Chapter2WuLin));
  stages('Chapter3TiaoZhan', Object.values(config.Chapter3TiaoZhan));
  // EndID belongs to the range, hence the + 1: a school from 5 to 7 has three chapters. The list
  // keeps duplicates, which the comparison with a Set below relies on.
  const chapters = Object.values(config.PVE5TiaoZhanFuBen).flatMap(({ StartID, EndID }) =>
    numbers(EndID - StartID + 1, StartID),
  );
  for (const id of chapters) findings.expect(id in config.Chapter3TiaoZhan, `Chapter3TiaoZhan lacks ${id}`);
  findings.expect(new Set(chapters).size === chapters.length, 'PVE5TiaoZhanFuBen: two schools share a chapter');
  const kinds = Object.entries(config.PVE5TiaoZhanFuBen).map(([id, row]) => `${id} ${row.ChapterHeroType}`);
  findings.expect(kinds.join() === '3801 1,3802 2,3803 3', 'The three challenges are 3801 to 3803, by school');

  for (const [id, rank] of Object.entries(config.PVPRank)) {
    findings.expect(entries(rank.RankEnemy).length >= 3, `PVPRank ${id} has fewer than three opponents`);
    findings.expect(rank.RankUp > 0, `PVPRank ${id} cannot be left`);
  }
  // The name lists of all languages must be equally long, so the set of their lengths holds a
  // single number. That number may not be 0, or lists that are all empty would pass. Each column
  // of PvpNamelang 1000 is taken for such a list.
  const names = [config.PvpName[1000].NPCName, ...Object.values(config.PvpNamelang[1000])];
  const counts = new Set(names.map((list) => entries(list).length));
  findings.expect(counts.size === 1 && !counts.has(0), 'The arena has not as many names in every language');

  for (const [id, place] of Object.entries(config.PVE4GuMuTanSuo)) {
    const counts = [place.Reward1Num, place.Reward2Num, place.Reward3Num, place.HeroRewardNum];
    findings.expect(counts.every(isRange), `PVE4GuMuTanSuo ${id}: a count is not a range`);
    findings.expect(entries(place.HeroRewardType).length >= 3, `PVE4GuMuTanSuo ${id} shows three kinds of shards`);
  }
  for (const [id, shelf] of Object.entries(config.ShopTiaoZhan)) {
    findings.expect(shelf.IsDailyReset === 1, `ShopTiaoZhan ${id} would stay empty`);
  }
  checkChess(config, findings);
}

function checkChess({ PVE3TiaoQi, ItemGoods }: ConfigPackage, findings: Findings): void {
  expectRow(findings, 'PVE3TiaoQi', PVE3TiaoQi, 36001);
  findings.expect(Object.keys(PVE3TiaoQi).length === 22, 'The chess board has 22 cells');
  for (const [id, cell] of Object.entries(PVE3TiaoQi)) {
    const at = `PVE3TiaoQi ${id}`;
    findings.expect(cell.Location === Number(id) - 36000, `${at} lies elsewhere on the board`);
    // The pool of a Step cell holds a range instead of packs, and "0;0" would not move the player
    // at all.
    if (cell.Type === ChessType.Step) {
      const range = String(cell.RewardPool);
      findings.expect(isRange(range) && range !== '0;0', `${at} leads nowhere`);
    } else if (cell.Type !== ChessType.Dice) {
      const payable = cell.Type === ChessType.Normal ? [ItemGoodsType.Coin] : paidByChess;
      // A pack without a row has the kind undefined, which is in neither list, so it is reported
      // as well.
      const pays = entries(cell.RewardPool).every((pack) => payable.includes(ItemGoods[pack]?.Type));
      findings.expect(pays, `${at} promises goods that the board cannot pay`);
    }
  }
}
