import { ConfigType } from '@content/ConfigType';
import { AttackTargetType, SkillType } from '@content/kinds/fights';
import { EnumAudio } from '@content/kinds/sounds';
import { UIMainBtnType } from '@content/kinds/story';
import type { SkillAttackRow } from '@content/rows';
import { clock, director, Puppet, random, spareTime, system, touchInput } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { chapterIdOf, chapterRow, fightersOf, WULIN } from '@game/deeds/gauntlet';
import { ActorManager } from '@game/Fight/Actor/ActorManager';
import { BattleManager } from '@game/Fight/BattleManager';
import { DamageData, DamageSourceType } from '@game/Fight/DamageData';
import type { FightWindows } from '@game/Fight/FightWindows';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { fightWindows } from '@game/Managers/fightWindows';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { Visit, WaitingRoom } from '@game/Managers/WaitingRoom';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { GoFightBuilding, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { FightMode } from '@game/rules/FightMode';
import { Camp, DamageTipsType } from '@game/rules/FightUtils';
import { closeGame, hearTips, openGame, whenOpen } from '@game/testing/windows';
import { TextureSource } from 'pixi.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIUtils } from '../common/UIUtils';
import { UIGMItem_ActorCtrl } from '../UIGM/UIGMItem_ActorCtrl';
import { FightFigure } from './FightFigure';
import { unpack } from './rehearse';
import { SkillFlyEffect } from './SkillFlyEffect';
import { DAMAGE_TIPS, UIDamageTipsItem } from './UIDamageTipsItem';
import type { UIFightHUD } from './UIFightHUD';

const game = () => GameDataManager.Instance;
const battle = () => BattleManager.Instance;
const lineup = () => EmbattleManager.Instance;
/** A building that a single bandit guards. */
const HOUSE = { levelBuildingID: 33003, levelID: 32002, chapterID: 3101 };
const HEROES = ['10001', '10002', '10004', '10005'];
/** An art that throws ten yards of silk, and the length of its picture. */
const [SILK, SILK_LENGTH] = [701511, 200];
let tips: string[];
let windows: FightWindows;

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  tips = hearTips();
  for (const hero of HEROES) game().HeroData.AddHero(hero);
  game().HeroData.UpgradeHeroLevel('10002', 20);
  const record = game().GetDataByType(SaveDataType.Fight);
  for (const place of [0, 1, 2]) record.SetHeroFightPosUnlock(place);
  record.FightingHeros = [null, null, null, null, null];
  record.FightHerosInited = true;
  battle().windows = windows = fightWindows(GameManager.Instance);
  PoolManager.Instance.PreloadFightAssetsOnIdle();
  const isAtHand = () => {
    director.step(0);
    expect(PoolManager.Instance.IsFightAtHand).toBe(true);
  };
  await vi.waitFor(isAtHand, 20_000);
});
afterEach(async () => {
  battle().Clear();
  await closeGame();
  system.platform = 'browser';
});

async function enter(house = HOUSE): Promise<UIFightHUD> {
  battle().EnterFightMode(FightMode.Occupy, house);
  return whenOpen(WindowID.UIFightHUD);
}
const scene = () => UIManager.Instance.FindWindow(WindowID.UIFightScene)!;
const figures = () =>
  scene()
    .ndActorPool.children.map(({ name }) => name)
    .sort();
const places = () =>
  lineup()
    .GetHerosInFight()
    .map(({ PID, ItemID }) => `${PID}:${ItemID}`);

function findArt(isWanted: (row: SkillAttackRow) => boolean): number {
  const arts = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.SkillAttack) ?? {});
  return Number(arts.find(([, row]) => isWanted(row))![0]);
}
const greatArt = () => findArt(({ CutInTime }) => Number(CutInTime) > 1);

/** Lets the fight and the page run for so many seconds. */
function watch(seconds: number): void {
  for (let left = seconds; left > 0; left -= 0.05) {
    battle().OnUpdate(0.05);
    director.step(0.05);
  }
}

/** Lets the fight and the page run frame by frame until it is so, for a minute at most. */
function watchUntil(isSo: () => boolean): void {
  for (let frame = 0; frame < 3600 && !isSo(); frame++) {
    battle().OnUpdate(1 / 60);
    director.step(1 / 60);
  }
  expect(isSo()).toBe(true);
}

/** Fells the hero in this place. */
function fell(place: number): void {
  const hero = battle().actors.FindHeroByPID(place)!;
  Object.assign(hero, { MissRate: 0 });
  hero.Hurt(new DamageData({ Damage: 1e9 }));
  expect(hero.IsDie).toBe(true);
}

it('starts with whom the player has chosen, by hand or the best at once', async () => {
  // The arts of the two legends are worth more than the power of a rare hero.
  game().HeroData.UpgradeHeroLevel('10004', 30);
  const hud = await enter();
  hud.m_oneKeyGoFightBtn.node.emit('click');
  expect(places()).toEqual(['0:10001', '1:10005', '2:10002']);
  expect(tips).toEqual(['战力低一点，绝技强一截']);
  expect(figures().filter((name) => name.startsWith('FightHero'))).toEqual(['FightHero0', 'FightHero1', 'FightHero2']);
  watch(0.5);
  const card = hud.HerosJoinFightDialog.FindHeroItemByItemID('10001')!;
  const { x, y } = card.node.toWorld();
  // Fingers are never quite still.
  touchInput.start(0, x, y);
  touchInput.move(0, x + 6, y + 4);
  touchInput.end(0, x + 6, y + 4);
  expect(places()).toEqual(['1:10005', '2:10002']);
  hud.StartFightBtn.emit('click');
  expect(battle().GetFightLogic()?.IsOn).toBe(true);
});

it.each([
  [1, false],
  [2, true],
])('with %i places open the lesson of the second hero is given: %s', async (places, isGiven) => {
  const lesson = vi.spyOn(NewGuideManager.Instance, 'TriggerGuide').mockReturnValue(null);
  vi.spyOn(NewGuideManager.Instance, 'IsCompleteByType').mockReturnValue(false);
  vi.spyOn(game().GetDataByType(SaveDataType.Fight), 'GetUnlockFightPosCount').mockReturnValue(places);
  await enter({ ...HOUSE, levelBuildingID: GoFightBuilding });
  expect(lesson.mock.calls.flat().includes(NewGuideType.HeroGoFight)).toBe(isGiven);
});

it('stands lower where a host draws its own button above it', async () => {
  await enter();
  // Halfway between the feet in front and the plates behind.
  const middle = () => scene().m_field.toWorld(0, 645).y;
  const before = middle();
  const area = UIUtils.GetSafeAreaRectWithMenu();
  vi.spyOn(UIUtils, 'GetSafeAreaRectWithMenu').mockReturnValue({ ...area, height: area.height - 100 });
  director.events.emit('resized');
  expect(middle()).toBeCloseTo(before - 50);
});

it('is drawn smaller where little room is left to choose in, and large in a fight of few', async () => {
  const area = UIUtils.GetSafeAreaRectWithMenu();
  vi.spyOn(UIUtils, 'GetSafeAreaRectWithMenu').mockReturnValue({ ...area, height: area.height - 300 });
  const hud = await enter();
  expect(scene().m_field.scale).toBeLessThan(0.9);
  hud.m_oneKeyGoFightBtn.node.emit('click');
  hud.StartFightBtn.emit('click');
  watch(0.5);
  expect(scene().m_field.scale).toBeGreaterThan(1.2);
});

it('is seen from nearer when who stood at the edge has fallen', async () => {
  const hud = await enter();
  for (const hero of HEROES) lineup().SetHeroGoFight(hero);
  hud.StartFightBtn.emit('click');
  watch(0.5);
  const before = scene().m_field.scale;
  fell(2);
  watch(3);
  expect(scene().m_field.scale).toBeGreaterThan(1.1 * before);
});

it.each([
  ['trembles under a great art and comes nearer step by step', false],
  ['neither trembles nor glides for a player who wants less motion', true],
])('%s', async (_, wantsLess) => {
  vi.spyOn(system, 'wantsLessMotion').mockReturnValue(wantsLess);
  const hud = await enter();
  lineup().SetHeroGoFight('10005');
  hud.StartFightBtn.emit('click');
  const { m_field: field, m_scenery: scenery } = scene();
  const seen = { places: new Set<number>(), views: new Set<number>() };
  const art = findArt((row) => Number(row.CutInTime) > 0 && row.AttackTargetType === AttackTargetType.AllEneneis);
  scene().castHits({ row: ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, art)! } as BaseSkill);
  for (let frame = 0; frame < 20; frame++) {
    director.step(1 / 60);
    seen.places.add(scenery.x);
    seen.views.add(field.scale);
  }
  expect([seen.places.size > 1, seen.views.size > 1]).toEqual([!wantsLess, !wantsLess]);
});

it('the first announced fighter keeps his place while the field is still moving', async () => {
  const hud = await enter();
  lineup().SetHeroGoFight('10005');
  hud.StartFightBtn.emit('click');
  const hero = battle().actors.FindHeroByPID(0)!;
  battle().skills.PushSkillFeatData(hero, greatArt());
  const { m_field: field, ndActorPool: home } = scene();
  const { y: start } = field;
  const away: number[] = [];
  for (let frame = 0; frame < 40; frame++) {
    watch(1 / 60);
    const figure = director.stage.getComponentsInChildren(FightFigure).find(({ actor }) => actor === hero)!;
    if (figure.node.parent === home) continue;
    away.push(Math.abs(figure.node.toWorld().y - field.toWorld(hero.StandPos.x, hero.StandPos.y).y));
  }
  expect(Math.abs(field.y - start)).toBeGreaterThan(30);
  expect(away.length).toBeGreaterThan(10);
  expect(Math.max(...away)).toBeLessThan(1);
});

it('a great art that falls due while the scroll is tried out of sight has its banner all the same', async () => {
  const hud = await enter();
  lineup().SetHeroGoFight('10005');
  hud.StartFightBtn.emit('click');
  const { m_SkillFeatureNode: banner, m_scrollWindow: window } = await whenOpen(WindowID.UIFightSkillFeature);
  watchUntil(() => banner.x !== 0);
  battle().skills.PushSkillFeatData(battle().actors.FindHeroByPID(0)!, greatArt());
  watch(0.6);
  expect([window.active, banner.x]).toEqual([true, 0]);
});

/** How far the heroes stand from their places in the rules, from the hindmost to the foremost. */
const inwards = () =>
  director.stage
    .getComponentsInChildren(FightFigure)
    .filter(({ actor }) => actor.Camp === Camp.Hero)
    .map(({ node, actor }) => Math.round(node.x - actor.StandPos.x));

it('who carries something long comes in from the edge, and in a fight of few the whole back row does', async () => {
  vi.spyOn(Puppet.prototype, 'reach', 'get').mockReturnValue(220);
  const hud = await enter();
  for (const hero of HEROES) lineup().SetHeroGoFight(hero);
  expect(inwards()).toEqual([11, 0, 0]);
  hud.StartFightBtn.emit('click');
  watch(0.4);
  expect(inwards()).toEqual([60, 0, 0]);
  scene().ChooseLineup();
  expect(inwards()).toEqual([11, 0, 0]);
});

it('of two great arts at once each has its turn in the light, with whom it reaches, and then all is as before', async () => {
  const hud = await enter();
  for (const hero of HEROES.slice(2)) lineup().SetHeroGoFight(hero);
  hud.StartFightBtn.emit('click');
  for (const place of [0, 1]) battle().skills.PushSkillFeatData(battle().actors.FindHeroByPID(place)!, greatArt());
  const { m_light: light, m_veil: veil, ndBulletPool: arts } = scene();
  const { m_SkillFeatureNode: scroll, m_scrollWindow: window } = UIManager.Instance.FindWindow(
    WindowID.UIFightSkillFeature,
  )!;
  const seen = new Set<string>();
  for (let frame = 0; frame < 180; frame++) {
    battle().OnUpdate(1 / 60);
    director.step(1 / 60);
    const isPlaying = arts.children.some(({ active }) => active);
    const names = light.children.map(({ name }) => name).join(' and ');
    if (names) seen.add(isPlaying ? `${names}: his art` : names);
  }
  expect([...seen]).toEqual([
    'FightHero0',
    'FightHero0: his art',
    'FightHero0 and FightEnemy0: his art',
    'FightHero0 and FightEnemy0',
    // The art of the last one plays when the fight goes on.
    'FightHero1',
  ]);
  expect(figures()).toEqual(expect.arrayContaining(['FightHero0', 'FightHero1']));
  expect([veil.opacity, window.active, scroll.scale]).toEqual([0, false, 1]);
});

it('what flies stands still while an art has its turn, and who wins with it goes back to his place in daylight', async () => {
  const hud = await enter();
  for (const hero of HEROES.slice(2)) lineup().SetHeroGoFight(hero);
  hud.StartFightBtn.emit('click');
  const { skills } = battle();
  const [one, other] = [0, 1].map((place) => battle().actors.FindHeroByPID(place)!);
  watchUntil(() => !!battle().GetFightLogic()?.IsPlaying);
  other.UpdateAttackTarget();
  skills.PlaySkill(other.row.AttackID, other);
  const art = findArt((row) => Number(row.CutInTime) > 1 && row.SkillType === SkillType.Attack);
  for (const hero of [one, other]) skills.PushSkillFeatData(hero, art);
  Object.assign(battle().actors.FindEnemyByPID(0)!, { Hp: 1, MissRate: 0 });
  const [{ node: missile }] = scene().ndBulletPool.getComponentsInChildren(SkillFlyEffect);
  watchUntil(() => skills.TurnPace > 0);
  const places = new Set<number>();
  watchUntil(() => {
    places.add(missile.x);
    return !battle().GetFightLogic()?.IsOn;
  });
  expect(places.size).toBe(1);
  watch(1);
  const steps = director.stage.getComponentsInChildren(FightFigure).map(({ m_step }) => Math.round(m_step.x));
  expect(steps).toEqual([0, 0]);
  const { m_light: light, m_veil: veil } = scene();
  expect([light.childCount, veil.opacity]).toEqual([0, 0]);
});

it('the back row comes in when one of four has fallen', async () => {
  game().GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(3);
  const hud = await enter();
  for (const hero of HEROES) lineup().SetHeroGoFight(hero);
  hud.StartFightBtn.emit('click');
  watch(0.5);
  expect(inwards()).toEqual([0, 0, 0, 0]);
  // The fight goes on until all have come in.
  Object.assign(battle().actors.FindEnemyByPID(0)!, { Hp: 1e9, MaxHp: 1e9 });
  fell(0);
  watch(3);
  expect(inwards()).toEqual([60, 60, 0]);
});

it('keeps its pictures ready as long as the player chooses, and no longer', async () => {
  const page = new TextureSource();
  const ready = new Set<TextureSource>();
  director.screen = { draw: () => {}, unpack: (one) => ready.add(one), letGo: (one) => ready.delete(one) };
  await enter();
  unpack(page);
  watch(55);
  while (spareTime.length) director.step(0);
  expect(ready.has(page)).toBe(true);
  scene().node.destroy();
  expect(ready.size).toBe(0);
  director.screen = undefined;
});

it('waits from the call for the travelling doctor until he has gone', async () => {
  const hud = await enter();
  const waits = [hud.IsCanStartFight];
  windows.show(WindowID.UIFightSkillDialog, undefined);
  waits.push(hud.IsCanStartFight);
  (await whenOpen(WindowID.UIFightSkillDialog)).RemoveSelf();
  expect([...waits, hud.IsCanStartFight]).toEqual([true, false, true]);
});

it('the travelling doctor says why his ointment is not needed', async () => {
  const ids = { levelID: chapterRow(WULIN, chapterIdOf(WULIN))!.StartID, chapterID: chapterIdOf(WULIN) };
  battle().EnterFightMode(WULIN.mode, ids);
  windows.show(WindowID.UIFightSkillDialog, undefined);
  const doctor = await whenOpen(WindowID.UIFightSkillDialog);
  doctor.OnClickAD1Btn();
  const { heroes } = fightersOf(WULIN);
  heroes[10001] = { ItemID: '10001', Hp: 0, Chapter: ids.chapterID, ReviveTimes: 0, PID: -1, IsDie: true };
  doctor.OnClickAD1Btn();
  expect(tips).toEqual(['英雄们都精神着呢', '断续膏救不了倒下的英雄']);
});

it('a beam reaches from its caster to whom it is meant for', async () => {
  await enter();
  lineup().SetHeroGoFight('10001');
  const hero = battle().actors.FindHeroByPID(0)!;
  hero.UpdateAttackTarget();
  const [track] = battle().skills.PlaySkill(SILK, hero)!.tracks;
  const [silk] = scene().ndBulletPool.getComponentsInChildren(SkillFlyEffect);
  expect(silk.m_renderContainer.children.at(-1)!.scaleX * SILK_LENGTH).toBeCloseTo(track.reach);
  expect(track.reach).toBeGreaterThan(100);
});

it('an art for everybody is shown for those who are left', async () => {
  await enter();
  lineup().SetHeroGoFight('10001');
  const hero = battle().actors.FindHeroByPID(0)!;
  hero.UpdateAttackTarget();
  const play = vi.spyOn(Puppet.prototype, 'play');
  battle().skills.PlaySkill(
    findArt(({ FlyEffectAnimation }) => FlyEffectAnimation === 'FortyHats'),
    hero,
  );
  const [, , seats] = play.mock.calls.find(([animation]) => animation === 'FortyHats')!;
  // The only guard of the house, the middle of his side, the free ground between both, and the cat's.
  expect(Object.keys(seats!)).toEqual(['0', 'field', 'between', 'cat']);
  expect(Math.abs(seats![0].x)).toBeLessThan(1);
});

it('what a gift looks like ends while the next art is announced', async () => {
  const hud = await enter();
  for (const hero of HEROES.slice(2)) lineup().SetHeroGoFight(hero);
  hud.StartFightBtn.emit('click');
  const [giver, next] = [0, 1].map((place) => battle().actors.FindHeroByPID(place)!);
  const play = vi.spyOn(Puppet.prototype, 'play');
  battle().skills.PlaySkill(
    findArt(({ FlyEffectAnimation }) => FlyEffectAnimation === 'NewPage'),
    giver,
  );
  const gift = play.mock.contexts[play.mock.calls.findIndex(([animation]) => animation === 'NewPage')] as Puppet;
  const ends = vi.fn();
  gift.onFinished = ends;
  battle().skills.PushSkillFeatData(next, greatArt());
  watch(0.1);
  expect(ends).not.toHaveBeenCalled();
  watch(0.6);
  expect([ends.mock.calls.length, !!battle().skills.CurSkillFeature]).toEqual([1, true]);
});

it.each([
  ['everybody dodges sounds of air', [true, true], 'Battle_Dodge'],
  ['hits one of two sounds like a hit', [true, false], 'Battle_Palm_Attack'],
  ['finds nobody left is heard all the same', [], 'Battle_Palm_Attack'],
])('a blow that %s', async (_, misses, sound) => {
  await enter();
  lineup().SetHeroGoFight('10001');
  const hero = battle().actors.FindHeroByPID(0)!;
  hero.UpdateAttackTarget();
  const cast = battle().skills.PlaySkill(
    findArt((row) => row.HitSound === 'Battle_Palm_Attack'),
    hero,
  )!;
  watch(1);
  const play = vi.spyOn(AudioManager.Instance, 'PlaySoundEffect');
  // The field has been silent for a while.
  const later = clock.now() + 1000;
  clock.replace(() => later);
  scene().castHits(cast);
  for (const IsMiss of misses) {
    scene().isHurt(hero, new DamageData({ IsMiss, Damage: 1, DamageSourceType: DamageSourceType.Skill }));
  }
  watch(0.05);
  expect(play.mock.calls.map(([effect]) => EnumAudio[effect])).toEqual([sound]);
});

it('a locked speed says for a moment what it takes', async () => {
  const { StartFightBtn, FightControlBar: bar } = await enter();
  lineup().SetHeroGoFight('10001');
  StartFightBtn.emit('click');
  const tap = () => bar.m_speedToggleItems[2].m_button.node.emit('click');
  tap();
  watch(2);
  const seen = [bar.IsShowingSpeedUnlockTips];
  tap();
  tap();
  // The second bubble stays as long as the first would have.
  watch(2);
  seen.push(bar.IsShowingSpeedUnlockTips);
  watch(1);
  expect([...seen, bar.IsShowingSpeedUnlockTips]).toEqual([true, true, false]);
});

it('testers hurt whom they like, and win at once', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  random.seed(1);
  AppUtils.IsTest = true;
  const hud = await enter();
  AppUtils.IsTest = false;
  hud.m_oneKeyGoFightBtn.node.emit('click');
  hud.m_enableGMBtn.node.emit('click');
  const strings = await whenOpen(WindowID.UIGM_FightCtrl);
  const [first, , , nobody] = strings.m_heroes.node.getComponentsInChildren(UIGMItem_ActorCtrl);
  // Before the fight there is nothing to win.
  strings.m_winBtn.node.emit('click');
  hud.StartFightBtn.emit('click');
  watch(0.5);
  // No fighter is hurt while an art is announced.
  watchUntil(() => !battle().skills.CurSkillFeature);
  const hero = battle().actors.FindHeroByPID(0)!;
  const { Hp } = hero;
  const losses = ['', 'many', '500'].map((number) => {
    first.m_numberField.text = nobody.m_numberField.text = number;
    first.m_hurtBtn.node.emit('click');
    nobody.m_hurtBtn.node.emit('click');
    return hero.Hp < Hp;
  });
  expect(losses).toEqual([false, false, true]);
  first.m_aiBtn.node.emit('click');
  expect([hero.AI.AIEnabled, first.m_aiBtn.text]).toEqual([false, 'ai开启']);
  Object.assign(battle().actors.FindEnemyByPID(0)!, { MissRate: 0 });
  strings.m_winBtn.node.emit('click');
  expect(battle().GetFightLogic()?.GetFSMState()).toBe('Win');
  hud.m_enableGMBtn.node.emit('click');
  expect(UIManager.Instance.FindWindow(WindowID.UIGM_FightCtrl)).toBeNull();
});

it('compares both line-ups as long as they change', async () => {
  const hud = await enter();
  hud.FightControlBar.ResearchBtn.node.emit('click');
  const info = await whenOpen(WindowID.UIFightInfo);
  const seated = () => info.m_heroStateItems.map(({ m_taken }) => (m_taken.active ? 'x' : '-')).join('');
  expect(seated()).toBe('-----');
  expect(info.m_enemyStateItems.map(({ m_taken, m_addBtn }) => m_taken.active || m_addBtn.active)[1]).toBe(false);
  lineup().SetHeroGoFight('10001');
  lineup().SwapFightHeroPos(0, 2);
  expect(seated()).toBe('--x--');
  director.run(0.5);
  const { x, y } = info.m_heroStateItems[2].m_actorSkillInfo.m_icons[0].node.toWorld();
  const tell = vi.spyOn(UIManager.Instance, 'ShowSkillTips');
  touchInput.start(0, x, y);
  touchInput.end(0, x, y);
  // A tap that reads what a hero can do doesn't send him away.
  expect([tell.mock.calls.length, seated()]).toEqual([1, '--x--']);
  info.m_heroStateItems[2].m_button.node.emit('click');
  expect(seated()).toBe('-----');
  hud.StartFightBtn.emit('click');
  expect([places(), tips]).toEqual([[], ['先请一位英雄上场']]);
});

it('shows a fight to its end and leads home with the house', async () => {
  game().HeroData.UpgradeHeroLevel('10001', 20);
  const hud = await enter();
  lineup().SetHeroGoFight('10001');
  hud.StartFightBtn.emit('click');
  const [hero] = ActorManager.Instance.all;
  watch(30);
  expect(battle().GetFightLogic()?.GetFSMState()).toBe('Win');
  const home = vi.spyOn(GameManager.Instance, 'EnterMain').mockImplementation(() => {});
  const result = await whenOpen(WindowID.UIFightWinDialog);
  expect(hero.IsDie).toBe(false);
  expect(figures()).toEqual(['FightHero0']);
  result.ConfirmBtn.emit('click');
  expect(home).toHaveBeenCalledOnce();
});

it('the card of a hero names his great art from its announcement until it is out', async () => {
  const hud = await enter();
  lineup().SetHeroGoFight('10002');
  hud.StartFightBtn.emit('click');
  const [hero] = ActorManager.Instance.all;
  const [{ m_artTag: tag }] = hud.m_lineup.slots;
  const { skills } = battle();
  // The hero's first arts may come at once.
  watch(2);
  watchUntil(() => !tag.active);
  skills.PushSkillFeatData(hero, greatArt());
  watch(0.05);
  expect(tag.active).toBe(true);
  watchUntil(() => !skills.CurSkillFeature);
  expect(tag.active).toBe(true);
  watch(2);
  expect(tag.active).toBe(false);
});

it('only a critical blow says what it was', async () => {
  await enter();
  const node = PoolManager.Instance.CreateItemByKey(DAMAGE_TIPS)!;
  const number = node.getComponent(UIDamageTipsItem)!;
  const wordFor = (kind: DamageTipsType) => {
    number.Init(kind, 1200, () => {});
    return number.m_burst.active && number.m_critLabel.text;
  };
  expect(wordFor(DamageTipsType.Crit)).toBe('暴击');
  expect(wordFor(DamageTipsType.SkillDamage)).toBe(false);
});

it('an art that strikes all its targets critically says so once', async () => {
  await enter();
  const { m_numbers: numbers } = scene();
  const art = findArt(
    (row) => row.AttackTargetType === AttackTargetType.AllEneneis && row.SkillType === SkillType.Attack,
  );
  const stars = () =>
    numbers
      .getComponentsInChildren(UIDamageTipsItem)
      .map(({ m_burst }) => (m_burst.active ? '*' : '-'))
      .join('');
  lineup().SetHeroGoFight('10001');
  lineup().SetHeroGoFight('10002');
  for (const hero of battle().actors.all.slice(-2)) {
    scene().isHurt(hero, new DamageData({ SkillID: art, IsCrit: true, Damage: 9 }));
  }
  expect(stars()).toBe('*-');
});

it('a lost fight leads to a new try with another line-up', async () => {
  const hud = await enter();
  lineup().SetHeroGoFight('10001');
  const [hero] = ActorManager.Instance.all;
  hero.Hp = 1;
  hud.StartFightBtn.emit('click');
  watch(30);
  expect(battle().GetFightLogic()?.GetFSMState()).toBe('Fail');
  const result = await whenOpen(WindowID.UIFightFailDialog);
  // The player fights in his first minutes and hurts no enemy: it wasn't close, and he can't train or open chests yet.
  expect([result.m_practiceNote.text, result.m_mastersNote.text]).toEqual([
    expect.stringContaining('第8个任务'),
    expect.stringContaining('第6个任务'),
  ]);
  expect(result.m_ribbonLabel.text).toBe('来日再战');
  // So the advice leads to the next task.
  const home = vi.spyOn(GameManager.Instance, 'EnterMain').mockImplementation((_, onThere) => onThere?.());
  const show = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  result.m_upgradeBtn.node.emit('click');
  expect(home.mock.calls[0][0]).toBe(UIMainBtnType.Main);
  expect(show).toHaveBeenCalledWith(WindowID.UIMainTaskInfo, expect.objectContaining({ taskConfigID: '8100101' }));
  show.mockRestore();
  result.OnClickEmbatleBtn();
  await whenOpen(WindowID.UIFightHUD);
  await vi.waitFor(() => expect(figures()).toEqual(['FightEnemy0', 'FightHero0']));
  expect(battle().GetFightLogic()?.CanStart).toBe(true);
});

it('help for the first lost fight waits until its result is put away', () => {
  const waiting = vi.spyOn(WaitingRoom.Instance, 'Wait').mockReturnValue();
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  LevelManager.Instance.BattleFailTimes = 0;
  windows.offerHelp();
  windows.offerHelp();
  expect(waiting.mock.calls).toEqual([[WindowID.UISpecialGiftDialog, Visit.Offer, expect.any(Function)]]);
});
