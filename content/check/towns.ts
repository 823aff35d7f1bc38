/*
 * Tests from the tables alone whether a player can move on from town to town without getting
 * stuck. `checkTowns` first asks for ids without gaps, because later steps reach a neighbour by
 * adding or subtracting one. It then walks the chapters, then the towns, and hands each town with
 * its houses to `checkTasks`. After that come the scenes that open something, the lessons and the
 * coins of the first tasks. Broken rules are reported to the shared `findings`, and nothing is
 * returned.
 */
import { SILVER_KEY } from '../goods';
import { MainTaskType } from '../kinds/tasks';
import type { ConfigPackage } from '../package';
import type { LevelBuildingRow, LevelRow, SettingName, Sheet, TaskRow } from '../rows';
import type { Findings } from './Findings';
import { entries } from './references';

/**
 * Turns the entries into numbers because ids are compared here with `===` and looked up with
 * `indexOf`, where "33001" and 33001 would differ.
 */
const numbersIn = (cell: string | number) => entries(cell).map(Number);

/** Ids follow each other without a gap, beginning with `first`. */
export function expectRow(findings: Findings, name: string, sheet: Sheet<unknown>, first: number): void {
  // Objects list keys that are whole numbers in rising order, wherever the rows stand in the
  // sheet. So position 0 has to hold `first`, position 1 `first` + 1, and so on. A sheet without
  // rows passes.
  const ids = Object.keys(sheet).map(Number);
  const isWhole = ids.every((id, index) => id === first + index);
  findings.expect(isWhole, `${name}: ids do not run from ${first} without a gap`);
}

/** Tasks that the guide explains, by their ids. */
const guided: Record<number, { kind: MainTaskType; building?: number }> = {
  8100101: { kind: MainTaskType.OccupyBuilding, building: 33001 },
  8100102: { kind: MainTaskType.CollectBuildingCoins },
  8100103: { kind: MainTaskType.BuildingLevelUp, building: 33001 },
  8100201: { kind: MainTaskType.OccupyBuilding, building: 33003 },
  8100203: { kind: MainTaskType.AssignHeroAuto, building: 33003 },
  8100207: { kind: MainTaskType.DrawHeros },
  8100209: { kind: MainTaskType.UpgradeHero },
};

/**
 * The task that each lesson explains. The lesson begins when the reward of the task before is claimed; its page has to
 * be open by then.
 */
const lessons: { lesson: SettingName; explains: number; opensBefore?: SettingName }[] = [
  { lesson: 'GuideCollectCoin', explains: 8100102 },
  { lesson: 'GuideUpGradeBuild', explains: 8100103 },
  { lesson: 'GuideDisPatchHero', explains: 8100203 },
  { lesson: 'GuideDisPatchHeroTips', explains: 8100204 },
  { lesson: 'GuideRecruitHero', explains: 8100207, opensBefore: 'ShopUnlock' },
  { lesson: 'GuideRecruitHeroTips', explains: 8100208 },
  { lesson: 'GuideUpGradeHero', explains: 8100209, opensBefore: 'HeroUnlock' },
  { lesson: 'GuideWorldChallenge', explains: 8100306, opensBefore: 'PVEUnlock' },
];

function checkLessons({ Setting, Level }: ConfigPackage, findings: Findings): void {
  for (const { lesson, explains, opensBefore } of lessons) {
    const start = Number(Setting[lesson].Value);
    // Task ids rise by one within a town, so the task before is the id minus one: the lesson for
    // 8100203 has to be set to 8100202.
    findings.expect(start === explains - 1, `${lesson} does not begin right before task ${explains}`);
    // Both settings are compared as task ids. An equal value is early enough, because the page
    // then opens with the same claim that starts the lesson.
    const isOpen = !opensBefore || Number(Setting[opensBefore].Value) <= start;
    findings.expect(isOpen, `${lesson} leads to a page that ${opensBefore} keeps shut`);
  }
  // All buildings in the order in which the towns come, so a smaller index means that the player
  // gets there earlier.
  const road = Object.values(Level).flatMap((town) => numbersIn(town.LevelBuilding));
  const firstPlace = road.indexOf(Number(Setting.LocationA.Value));
  // `indexOf` gives -1 for a building that stands in no town. Without the test for 0 or more, a
  // missing `LocationA` would pass as being early enough.
  findings.expect(firstPlace >= 0 && firstPlace <= road.indexOf(33003), 'Nobody can be sent to the first fight');
  findings.expect(new Set(road).size === road.length, 'Two towns share a building');
}

/** Checks that a player can always go on: roads, purses and tasks have to fit together. */
export function checkTowns(config: ConfigPackage, findings: Findings): void {
  const { Chapter, Level, LevelBuilding, BuildingValue, Task, PlotGroup } = config;
  expectRow(findings, 'Chapter', Chapter, 3101);
  expectRow(findings, 'Level', Level, 32001);
  expectRow(findings, 'BuildingValue', BuildingValue, 1);

  let next = 32001;
  for (const [id, chapter] of Object.entries(Chapter)) {
    // `next` is the town after the last chapter's end: if a chapter ends at 32010, the following
    // one has to start at 32011. After a mismatch the count goes on from this chapter's own
    // `EndID`, so one wrong start doesn't make all later chapters fail.
    findings.expect(chapter.StartID === next, `Chapter ${id} does not begin where the one before ends`);
    // Both ends belong to the chapter, so a difference of 9 is ten towns, such as 32001 to 32010.
    findings.expect(chapter.EndID - chapter.StartID <= 9, `Chapter ${id} has more than ten towns`);
    next = chapter.EndID + 1;
  }
  // `next` is now one past the last chapter. A town with that id belongs to no chapter; if the id
  // before it is missing, the last chapter reaches beyond the towns.
  const homeless = Level[next] ? `Town ${Level[next].Index} has no chapter` : 'The last chapter has no town';
  findings.expect(!Level[next] && !!Level[next - 1], `${homeless}: each in story/chapters.tsv has up to ten towns`);

  const firstTowns = Object.values(Chapter).map((chapter) => chapter.StartID);
  for (const [id, town] of Object.entries(Level)) {
    const at = `Town ${town.Index}`;
    const houses = numbersIn(town.LevelBuilding).map((house) => LevelBuilding[house]);
    // `checkTasks` finds a house by its `BuildingID`, which names one house only while no kind
    // stands twice in the town.
    const kinds = new Set(houses.map((house) => house.BuildingID));
    findings.expect(town.Index === Number(id) % 32000, `${at}: Index and id differ`);
    findings.expect(kinds.size === houses.length, `${at}: a building stands there twice`);
    // One decimal at most: 10 coins times 1.5 are 15, but 10 times 1.25 would be 12.5.
    const isEven = houses.every((house) => /^\d+(\.\d)?$/.test(String(house.ProduceRatio)));
    findings.expect(isEven, `${at}: a house that makes tens of coins pays broken ones`);
    findings.expect(numbersIn(town.TaskID).length === town.TaskNum, `${at}: TaskNum is not the number of its tasks`);

    const isFirst = firstTowns.includes(Number(id));
    // The first town of a chapter is measured by its own `StartCoin`, any other by that of the
    // town before it. Town 32001 is left out here, since `checkFirstSteps` reckons its purse from
    // `UserCoins`.
    const purse = Number((isFirst ? town : Level[Number(id) - 1]).StartCoin);
    const canBegin = id === '32001' || purse >= Number(houses[0].UnlockCoin);
    findings.expect(canBegin, `${at}: nobody can pay for its first house`);

    const scenes = numbersIn(town.PlotIDs).map((scene) => PlotGroup[scene]);
    // Type and value together make the moment, so scenes may share one of them but not both.
    const triggers = new Set(scenes.map((scene) => `${scene.TriggerType} ${scene.TriggerValue}`));
    findings.expect(triggers.size === scenes.length, `${at}: two scenes begin at the same moment`);
    const startsWithScene = scenes.some((scene) => scene.TriggerType === 1);
    findings.expect(!(isFirst && startsWithScene) || id === '32001', `${at}: a chapter is entered without a scene`);
    checkTasks(config, findings, town, houses);
  }

  // The end of these scenes opens something, so the scenes have to be there.
  for (const town of [2, 3, 4, 6, Number(config.Setting.LimitTimeRewardAppear.Value)]) {
    // Scene ids carry the town's number in their hundreds: town 6 needs scene 820600.
    const scene = 820000 + 100 * town;
    const isThere = numbersIn(Level[32000 + town].PlotIDs).includes(scene);
    findings.expect(isThere && PlotGroup[scene]?.TriggerType === 1, `PlotGroup ${scene} has to begin with its town`);
  }
  checkLessons(config, findings);
  // `checkFirstSteps` reckons with house 33001 in town 32001, so its sums hold only while this
  // house comes first.
  findings.expect(numbersIn(Level[32001].LevelBuilding)[0] === 33001, 'The first house of the game is 33001');
  checkFirstSteps(config, findings);
  const second = numbersIn(Level[32002].LevelBuilding);
  findings.expect(second.includes(33003) && second.includes(33005), 'The first fights wait in 33003 and 33005');
  for (const [id, { kind, building }] of Object.entries(guided)) {
    const task = Task[id];
    findings.expect(task?.TaskType === kind, `Task ${id} is not of the kind that the guide explains`);
    // `building` is a place on the road, while `param1` names the kind of building. The row in
    // `LevelBuilding` leads from one to the other; tasks without a building skip the comparison.
    const of = building && LevelBuilding[building].BuildingID;
    findings.expect(!of || task?.param1 === of, `Task ${id} is not about the building that the guide shows`);
  }
}

/**
 * The player must not wait for coins during the first lessons: two loads finish the second task, and the purse pays for
 * the third.
 */
function checkFirstSteps({ Setting, Level, LevelBuilding, BuildingValue, Task }: ConfigPackage, findings: Findings) {
  const house = LevelBuilding[33001];
  // Coins of one load at level 1, before any upgrade.
  const load = Number(BuildingValue[1].BaseOutput) * house.ProduceRatio * Level[32001].Coinproduce;
  // The order follows the player: the house is paid from the starting coins alone, before any
  // reward comes in.
  let purse = Number(Setting.UserCoins.Value) - Number(house.UnlockCoin);
  findings.expect(purse >= 0, 'A new player cannot pay for the first house');
  findings.expect(2 * load >= Number(Task[8100102].Schedule), 'Two loads of coins do not finish task 8100102');
  // Counts both rewards as coins and adds the two loads that the second task takes.
  purse += Number(Task[8100101].RewardNum) + Number(Task[8100102].RewardNum) + 2 * load;
  // The house starts at level 1 and each row holds the price of leaving that level. A target of 3
  // therefore pays rows 1 and 2. Each price is rounded up on its own, so the sum can exceed one
  // rounding at the end.
  for (let level = 1; level < Number(Task[8100103].Schedule); level++) {
    purse -= Math.ceil(Number(BuildingValue[level].UpgradeGold) * house.UpgradeRatio);
  }
  findings.expect(purse >= 0, 'A new player cannot pay for the levels of task 8100103');
}

function checkTasks(config: ConfigPackage, findings: Findings, town: LevelRow, houses: LevelBuildingRow[]): void {
  const { Task, BuildingValue, Hero, HeroStar, GoldHeroPool, HeroExchange, Setting } = config;
  // Ids without a row drop out here and the later ones move up, so the test of ids by position
  // below reports them.
  const ids = numbersIn(town.TaskID).filter((id) => Task[id]);
  const rows: TaskRow[] = ids.map((id) => Task[id]);
  // The number of rows is also the highest level, because `checkTowns` asks for ids that run from
  // 1 without a gap.
  const topLevel = Object.keys(BuildingValue).length;
  const rareTop = HeroStar[1101].MaxLevel;
  // The town's companion comes with copies that no chest gives: stars and exchanges that a task asks for need them.
  const companion = Number(town.EnterLevelRewardType);
  const copies = GoldHeroPool[companion] ? 0 : Number(town.EnterLevelRewardNum);
  const firstStar = HeroStar[Hero[companion]?.BeginStar ?? 1101];
  // Copies left after one has become the hero and the first star is paid: 12 copies at a cost of
  // 10 leave 1. A star with a second cost gives -1, which fails the star task below.
  const afterStar = firstStar.Cost2Type ? -1 : copies - 1 - Number(firstStar.Cost1Num);

  for (const { BuildingID, AutoLevel } of houses) {
    findings.expect(AutoLevel <= rareTop, `Town ${town.Index}: a rare hero can never run building ${BuildingID}`);
  }
  rows.forEach((task, index) => {
    const say = (fault: string) => `Task ${ids[index]}: ${fault}`;
    // In town 2 the third task has index 2, so its id has to be 8100001 + 200 + 2 = 8100203.
    findings.expect(ids[index] === 8100001 + 100 * town.Index + index, say('its id names another town or place'));
    const target = Number(task.Schedule);
    const house = houses.find((one) => one.BuildingID === task.param1);
    const happensOnce = [
      MainTaskType.BuildingLevelUp,
      MainTaskType.LevelTotalBuildingLevel,
      MainTaskType.OccupyBuilding,
    ].includes(task.TaskType);
    findings.expect(!!task.RewardId && Number(task.RewardNum) > 0, say('without a reward it cannot be claimed'));
    // A house that is already taken or raised can't be so again. Counted only from the task's own
    // beginning, the deed could already lie behind the player.
    findings.expect(!happensOnce || task.TaskUnlock === 2, say('what happens once has to count from the start'));

    if (
      [MainTaskType.BuildingLevelUp, MainTaskType.OccupyBuilding, MainTaskType.AssignHeroAuto].includes(task.TaskType)
    ) {
      findings.expect(!!house, say('the town has no such building'));
    }
    if (task.TaskType === MainTaskType.BuildingLevelUp)
      findings.expect(target <= topLevel, say('no building rises so high'));
    if (task.TaskType === MainTaskType.LevelTotalBuildingLevel)
      findings.expect(target <= houses.length * topLevel, say('too many levels'));
    if (task.TaskType === MainTaskType.OwnLevelHeros) {
      findings.expect(Number(task.param1) <= rareTop, say('a rare hero stops below this level'));
    }
    if (task.TaskType === MainTaskType.DrawHeros) {
      // Only silver keys from earlier tasks of this same town count. Rewards of 1 and 2 keys
      // before it allow a target of 3.
      const keys = rows.slice(0, index).filter((before) => before.RewardId === SILVER_KEY);
      const enough = keys.reduce((sum, before) => sum + Number(before.RewardNum), 0) >= target;
      findings.expect(enough, say('the tasks before it do not give enough keys'));
    }
    if (task.TaskType === MainTaskType.UpgradeHeroStar)
      findings.expect(afterStar >= 0, say('nobody brings the copies for a star'));
    if (task.TaskType === MainTaskType.ExchangeHeroCard) {
      // Only copies left over after the first star are exchanged: 4 of them at a value of 10 make
      // 40 points.
      const points = afterStar * Number(Setting.RareHeroValue.Value);
      findings.expect(points >= HeroExchange[1].CostNum, say('nobody brings the copies to exchange'));
    }
  });
}
