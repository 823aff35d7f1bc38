/** Runs in the page of the town: starts a fight and runs it by a clock of its own. */
import { ConfigType } from '@content/ConfigType';
import { clock, director, Particles, Puppet, random, spareTime, whim } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { type Course, challengeOf, chapterIdOf, chapterRow, chaptersOf, stagesWon, WULIN } from '@game/deeds/gauntlet';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { moveOnTo } from './look-page';

export interface FightWish {
  /** occupy, escort, arena, wulin, or the school of a challenge: internal, external, poison. */
  mode: string;
  /** Keys of heroes and foes, in the order of their places. */
  heroes: string[];
  foes: string[];
  level: number;
  /** Levels that the foes are ahead. */
  ahead: number;
  /** The number of the town, and the house that is fought for: the player's own town and its last house when absent. */
  town?: number;
  house?: string;
  /** The number of the gauntlet's chapter; the player's own when absent. */
  chapter?: number;
  /** The speed on the switch. */
  speed: number;
  seed: number;
}

const FRAME = 1 / 60;
const PLACES = [0, 1, 2, 3, 4];
/** The id of the star of a foe who has as much health as a hero. */
const AVERAGE = 1001;

export const step = director.step.bind(director);
const sleep = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/** Seconds of the fight, as a player's clock counts them; -1 before it has begun. */
let now = -1;
/** Seconds of all frames that this tool has run. */
let passed = 0;

function idOf(sheet: ConfigType.Hero | ConfigType.Monster, key: string): string {
  const rows = Object.entries(ConfigManager.Instance.GetConfigSheetByType(sheet) ?? {});
  const [id] = rows.find(([, { Model }]) => Model === key) ?? [];
  if (!id) throw new Error(`nobody is called ${key}`);
  return id;
}

function chooseHeroes({ heroes, level }: FightWish): void {
  const { HeroData } = GameDataManager.Instance;
  const record = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  record.FightHerosInited = true;
  record.FightingHeros = PLACES.map((place) => {
    record.SetHeroFightPosUnlock(place);
    if (!heroes[place]) return null;
    const id = idOf(ConfigType.Hero, heroes[place]);
    if (!HeroData.GetHeroNumByID(id)) HeroData.AddHero(id);
    HeroData.ResetHeroLevelByID(id);
    HeroData.UpgradeHeroLevel(id, level);
    return id;
  });
}

/** Makes the foes the guards of the last house in the town. */
function chooseFoes({ foes, level, ahead, house: trade }: FightWish): number {
  const house = Object.keys(LevelManager.Instance.GetCurrentChapter().GetBuildings()).at(-1)!;
  const guards = ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, house) as unknown as Record<
    string,
    string | number
  >;
  for (const place of PLACES) {
    const key = foes[place];
    guards[`Monster${place + 1}ID`] = key ? idOf(ConfigType.Monster, key) : '';
    guards[`Monster${place + 1}Star`] = key ? AVERAGE : '';
    guards[`Monstet${place + 1}Level`] = key ? level + ahead : '';
  }
  const trades = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Building) ?? {});
  guards.BuildingID = trades.find(([, { ResPath }]) => ResPath === trade)?.[0] ?? guards.BuildingID;
  return Number(house);
}

/** Opens the line-up for the next stage of a gauntlet. */
function enterGauntlet(course: Course, chapter?: number): void {
  const chapterID = chapter ? chaptersOf(course)[chapter - 1] : chapterIdOf(course);
  const levelID = (chapterRow(course, chapterID)?.StartID ?? 0) + stagesWon(course);
  GameManager.Instance.EnterFight(course.mode, { levelID, chapterID, challengeType: course.type });
}

/** Opens the line-up against the first of today's rivals, in the season of the town. */
function enterArena(town: number): void {
  moveOnTo(town);
  const record = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
  if (!record.Opponents.length) record.RefreshOpponents();
  const [opponentData] = record.Opponents;
  GameManager.Instance.EnterFight(FightMode.Arena, { arenaRank: record.ArenaRank, opponentData });
}

/** Opens the line-up. From then on time passes only in `pass`. */
export async function prepareFight(wish: FightWish): Promise<void> {
  director.step = step;
  now = -1;
  chooseHeroes(wish);
  const levelBuildingID = chooseFoes(wish);
  const school = ['internal', 'external', 'poison'].indexOf(wish.mode) + 1;
  const course = wish.mode === 'wulin' ? WULIN : school ? challengeOf(school) : undefined;
  const chapterID = LevelManager.Instance.GetCurrentChapterID();
  random.seed(wish.seed);
  whim.seed(wish.seed);
  const town = wish.town ?? LevelManager.Instance.LevelIndex;
  if (course) enterGauntlet(course, wish.chapter);
  else if (wish.mode === 'arena') enterArena(town);
  else if (wish.mode === 'escort')
    GameManager.Instance.EnterFight(FightMode.Hubiao, { levelID: HuBiaoUtils.InitLevelID + 10 * (town - 1) });
  else {
    const levelID = LevelManager.Instance.TransformLevelIndexToID(town);
    GameManager.Instance.EnterFight(FightMode.Occupy, { levelBuildingID, levelID, chapterID });
  }
  while (!UIManager.Instance.FindWindow(WindowID.UIFightHUD)) await sleep(50);
  // The figures need a moment for their pictures.
  await sleep(2500);
  // A slow machine draws fewer frames in that time, so work for spare time may still be left.
  while (spareTime.length) await sleep(50);
  director.step = () => {};
}

/**
 * Makes each moment of the fight the same to the pixel, however many frames the line-up has had: all movements begin
 * anew, and the clock goes by the frames.
 */
export function beginAnew({ seed }: FightWish): void {
  const begun = clock.now() - 1000 * passed;
  clock.replace(() => begun + 1000 * passed);
  // Both the fight and the town keep a rest of time for their next step, and use the same dice.
  Object.assign(BattleManager.Instance, { unspent: 0 });
  Object.assign(GameDataManager.Instance, { m_timer: 0 });
  const sparks = director.stage.getComponentsInChildren(Particles).filter(({ node }) => node.active);
  for (const { node } of sparks) node.active = false;
  step(0);
  for (const { node } of sparks) node.active = true;
  for (const puppet of director.stage.getComponentsInChildren(Puppet)) puppet.replay();
  random.seed(seed);
  whim.seed(seed);
}

/** Lets seconds pass without drawing the frames. */
async function pass(seconds: number): Promise<void> {
  const { screen } = director;
  director.screen = undefined;
  for (let left = seconds; left > 1e-9; left -= FRAME) {
    const frame = Math.min(FRAME, left);
    passed += frame;
    step(frame);
  }
  director.screen = screen;
  now += seconds;
  // Pictures that were asked for can load.
  await sleep(1);
}

const isOver = () =>
  [WindowID.UIFightWinDialog, WindowID.UIFightFailDialog].some((id) => UIManager.Instance.FindWindow(id));

/** Goes on to a moment and draws it. */
export async function showMoment(moment: string, speed: number): Promise<void> {
  await goOnTo(moment, speed);
  director.screen?.draw();
}

/** Lets one fighter show an art while all others stand still. */
async function showArt(key: string, slot: number): Promise<void> {
  const battle = BattleManager.Instance;
  battle.IsHeroAIEnabled = battle.IsEnemyAIEnabled = false;
  battle.ClearField();
  UIManager.Instance.FindWindow(WindowID.UIFightSkillFeature)?.Finish();
  // Arts that are still in the air end first.
  await pass(1);
  const actor = battle.actors.all.find(({ row }) => row.Model === key);
  const art = actor?.AI.Repertoire[slot];
  if (!art) throw new Error(`nobody on the field is called ${key} and has an art ${slot} at his level`);
  const { CutInTime } = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, art)!;
  actor.DoAttack(art, Number(CutInTime) > 0);
}

/** Goes on to so many seconds after the start, to the next banner ("cutin0.6": so long after it began), or to the end. */
async function goOnTo(moment: string, speed: number): Promise<void> {
  const battle = BattleManager.Instance;
  if (moment === 'lineup') {
    await pass(0.5);
    now = -1;
    return;
  }
  if (moment === 'next') {
    const ui = UIManager.Instance;
    const result = ui.FindWindow(WindowID.UIFightWinDialog);
    (result ?? ui.FindWindow(WindowID.UIFightFailDialog))?.OnClickConfirm();
    await sleep(300);
    await pass(1);
    ui.DestroyWindow(WindowID.UIFightSkillDialog);
    await pass(1);
    now = -1;
    return;
  }
  if (moment.startsWith('UI')) {
    UIManager.Instance.ShowWindow(WindowID[moment as keyof typeof WindowID]);
    await sleep(300);
    await pass(1);
    return;
  }
  if (now < 0) {
    const hud = UIManager.Instance.FindWindow(WindowID.UIFightHUD);
    if (!EmbattleManager.Instance.GetHerosInFight().length) hud?.m_oneKeyGoFightBtn.node.emit('click');
    await sleep(500);
    hud?.StartFightBtn.emit('click');
    battle.FightSpeed = 2 * speed;
    now = 0;
  }
  battle.IsHeroAIEnabled = battle.IsEnemyAIEnabled = true;
  const [, key, slot, seconds] = /^([a-z]+)(\d)\+([\d.]+)$/.exec(moment) ?? [];
  if (key) {
    await showArt(key, Number(slot));
    await pass(Number(seconds));
  } else if (moment.startsWith('cutin')) {
    while (battle.skills.CurSkillFeature) await pass(FRAME);
    while (!battle.skills.CurSkillFeature && battle.GetFightLogic()?.IsOn) await pass(FRAME);
    await pass(Number(moment.slice(5) || 1));
  } else if (moment.startsWith('last')) {
    for (let tries = 0; battle.GetFightLogic()?.IsOn && tries < 6000; tries++) await pass(FRAME);
    await pass(Number(moment.slice(4)) || 0);
  } else if (moment === 'end') {
    for (let tries = 0; !isOver() && tries < 4000; tries++) await pass(0.1);
    await sleep(800);
    await pass(2);
  } else while (now < Number(moment) - 1e-6) await pass(Math.min(FRAME, Number(moment) - now));
}
