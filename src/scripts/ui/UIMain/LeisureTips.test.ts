/*
 * Checks which hint an idle player gets and where the hand points. The real home screen runs frame
 * by frame against a made-up town, whose hands write their names into a shared list instead of
 * playing. Each test sets coins, owned houses or heroes, lets time pass with idle and compares the
 * kind of hint with that list. Hints are tried in a fixed order, so a test for a later one must
 * leave the earlier ones impossible.
 */
import { Node, system } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { pretendLesson } from '@game/testing/lesson';
import { hear } from '@game/testing/newGame';
import { closeGame, openGame, show } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UIMain } from './UIMain';

let home: UIMain;
/** Which hand points: that of the town, or the one over a building. */
let pointing: string[];
const buildings = () => ['33001', '33002', '33003'].map((id) => building(id));
const building = (id: string): ItemModel_Building =>
  LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(id)!;
/**
 * Sets the state directly, without a price or a fight.
 */
const own = (id: string) => building(id).SetOccupyState(TerritoryBuildOccupyState.Occupied);

/** A town with three houses, each with its signs. */
function standInTown(): void {
  const layer = new Node();
  // The hand needs a parent, because pointAt gives up before it plays when there is no space to
  // place it in.
  const finger = (name: string) => ({ node: layer.addChild(new Node(name)), play: () => void pointing.push(name) });
  // 33005 has signs too, for the test that moves there; without a control the next house gets no
  // hint.
  const controls = ['33001', '33002', '33003', '33005'].map((ItemID) => ({
    ItemID,
    finger_spriteAnim: finger(ItemID),
    OccupyBtn: layer.addChild(new Node()),
    // A getter, so that the bubble follows the coins that a test gives the building later.
    get OpBubbleBtn() {
      return { active: building(ItemID).OutputCoins.gt(0), placeIn: () => ({ x: 0, y: 0 }) };
    },
  }));
  const town = {
    node: layer,
    finger_spriteAnim: finger('town'),
    TerritoryMap: {
      BuildingControls: controls,
      ReceiveBuildingControlCoins: () => {},
      FindBuildingEntityByItemID: () => ({ node: layer, GetBuildingModelCenter: () => ({ x: 80, y: 60 }) }),
    },
  };
  const find = UIManager.Instance.FindWindow.bind(UIManager.Instance);
  vi.spyOn(UIManager.Instance, 'FindWindow').mockImplementation((id) =>
    id === WindowID.UITerritory ? (town as never) : find(id),
  );
}

/** Other houses stand in the town. */
function moveHere(LevelBuilding: string): void {
  // Only the list of houses changes; the town keeps its Index, on which it depends whether the
  // player counts as a beginner.
  const town = LevelManager.Instance.GetLevelConfig()!;
  vi.spyOn(LevelManager.Instance, 'GetLevelConfig').mockReturnValue({ ...town, LevelBuilding });
}

/** Lets the player idle until the next hint. */
function idle(seconds = 8): LeisureTipType {
  pointing = [];
  // The loop includes its last frame, so 8 seconds are 161 frames or 8.05 seconds, just past the
  // mark in spite of rounding.
  for (let frame = 0; frame <= seconds * 20; frame++) home.OnUpdate(0.05);
  // CurrTipType alone is not enough: Choose can leave an old value there when it finds nothing for
  // an experienced player.
  return NewGuideManager.Instance.IsTipsPlaying ? NewGuideManager.Instance.CurrTipType : LeisureTipType.None;
}

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  home = await show(WindowID.UIMain);
  standInTown();
  // Without coins no price can be met, so a test decides for itself when buying or raising becomes
  // possible.
  GameDataManager.Instance.Coin = 0;
});
afterEach(closeGame);

it('suggests the next house as soon as its price is there', () => {
  expect(idle()).toBe(LeisureTipType.None);
  GameDataManager.Instance.Coin = 50;
  expect([idle(), pointing]).toEqual([LeisureTipType.BattleBuild, ['33001']]);
});

it('suggests to win the next house from guards who are weaker than the line-up', () => {
  own('33001');
  own('33002');
  moveHere('33001;33002;33003');
  GameDataManager.Instance.HeroData.AddHero('10013');
  // The hero has no place in the line-up yet.
  expect(idle()).toBe(LeisureTipType.DisPatchHero);
  // With the hero in the line-up the guards can be beaten, and the fight ranks above sending a
  // hero to work.
  GameDataManager.Instance.GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(0);
  expect([idle(), pointing]).toEqual([LeisureTipType.BattleBuild, ['33003']]);
});

it('does not send a single hero to guards who take two', () => {
  own('33001');
  moveHere('33001;33005');
  const fighters = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  // The power is far more than enough from the start, so only the number of heroes can decide.
  vi.spyOn(EmbattleManager.Instance, 'TotalPower', 'get').mockReturnValue(1e6);
  for (const [place, hero] of ['10013', '10017'].entries()) {
    GameDataManager.Instance.HeroData.AddHero(hero);
    fighters.SetHeroFightPosUnlock(place);
    EmbattleManager.Instance.Init();
    expect(idle() === LeisureTipType.BattleBuild).toBe(place === 1);
  }
});

it('suggests to raise the house that the task is about, or else the newest, when more than the price is there', () => {
  for (const { ItemID } of buildings()) own(ItemID);
  const price = building('33003').GetBuildingUpgradeCost(1);
  // All three cost the same, so the price cannot decide which house is chosen.
  for (const id of ['33001', '33002']) vi.spyOn(building(id), 'GetBuildingUpgradeCost').mockReturnValue(price);
  // With no house left to buy, the limit of 20 seconds of income does not apply.
  moveHere('33001;33002;33003');
  // Exactly the price is too little, since the coins must exceed the cost; one more coin brings
  // the hint.
  GameDataManager.Instance.Coin = price;
  expect(idle()).toBe(LeisureTipType.None);
  GameDataManager.Instance.Coin = price.plus(1);
  expect([idle(), pointing]).toEqual([LeisureTipType.UpGradeBuild, ['town']]);
  expect(NewGuideManager.Instance.CurrTipUpBuildID).toBe('33001');
  // At twice the price the house of the task drops out, and the last in the town's order is taken.
  vi.spyOn(building('33001'), 'GetBuildingUpgradeCost').mockReturnValue(price.times(2));
  idle();
  expect(NewGuideManager.Instance.CurrTipUpBuildID).toBe('33003');
});

it('leaves the money for the next house alone when a level costs a lot of it', () => {
  own('33001');
  own('33002');
  GameDataManager.Instance.Coin = 300;
  const price = (seconds: number) => LevelManager.Instance.GetCurrentChapter().IncomePerSecond.times(seconds);
  const cost = vi.spyOn(building('33002'), 'GetBuildingUpgradeCost').mockReturnValue(price(10));
  // More than the 300 coins at hand, so 33001 can never be the one that is suggested.
  vi.spyOn(building('33001'), 'GetBuildingUpgradeCost').mockReturnValue(new BigNumber(1000));
  expect(idle()).toBe(LeisureTipType.UpGradeBuild);
  // 21 seconds of income is over the limit of 20 while another house is for sale, although the
  // coins would do, as the next line makes sure.
  cost.mockReturnValue(price(21));
  expect(GameDataManager.Instance.Coin.gt(price(21))).toBe(true);
  expect(idle()).toBe(LeisureTipType.None);
  // Now both houses of the town are owned, nothing is left to save for, and the same price is
  // accepted.
  moveHere('33001;33002');
  expect(idle()).toBe(LeisureTipType.UpGradeBuild);
});

it('leaves it to the open panel of a house to point at its button', async () => {
  own('33001');
  GameDataManager.Instance.Coin = building('33001').GetBuildingUpgradeCost(1).plus(1);
  await show(WindowID.UIBuildingLevelUp, { ItemID: '33001', ChapterID: '3101' });
  // The hint still counts as given, but the town's hand stays away while the panel of this very
  // building is open.
  expect([idle(), pointing]).toEqual([LeisureTipType.UpGradeBuild, []]);
  UIManager.Instance.HideWindow(WindowID.UIBuildingLevelUp);
  expect([idle(), pointing]).toEqual([LeisureTipType.UpGradeBuild, ['town']]);
});

it('points at once at what the player asks for', () => {
  own('33001');
  own('33002');
  GameDataManager.Instance.Coin = 1_000_000;
  // No idling here that would empty the list, so it is done by hand.
  pointing = [];
  const heard = hear(GEvent.FocusBuilding);
  home.PointAtUpgrade();
  // At the cheapest level, not at that of the newest house.
  expect([pointing, heard]).toEqual([['town'], [['FocusBuilding', { lvBuildingID: '33001' }]]]);
  home.PointAtCoins();
  expect(home.finger_spriteAnim.isPointing).toBe(true);
  home.OnClickOneKeyGold();
  expect(home.finger_spriteAnim.isPointing).toBe(false);
});

it('suggests the fullest bubble last of all', () => {
  own('33001');
  own('33002');
  building('33001').ProduceCoins();
  // Twice the coins of the first, so the choice goes by the amount and not by the order of the
  // houses.
  building('33002').OutputCoins = building('33001').OutputCoins.times(2);
  expect([idle(), pointing]).toEqual([LeisureTipType.ReceiveSilverCoin, ['33002']]);
});

it('tells of the open road before anything else, and is quiet while a lesson runs', () => {
  // Enough for the next house, so the open road has to win against a hint that is possible as
  // well.
  GameDataManager.Instance.Coin = 50;
  home.MapInfo.NextMapUI.active = true;
  expect([idle(), home.finger_spriteAnim.isPointing]).toEqual([LeisureTipType.GotoNextLevel, true]);
  pretendLesson(NewGuideType.Task);
  expect([idle(), home.finger_spriteAnim.isPointing]).toEqual([LeisureTipType.None, false]);
});

it('starts to wait anew after whatever the player does', () => {
  GameDataManager.Instance.Coin = 50;
  idle(6);
  EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
  // Counted on from before, the first 6 seconds would reach 12 and bring the hint; counted anew,
  // it takes the 3 seconds after them.
  expect([idle(6), idle(3)]).toEqual([LeisureTipType.None, LeisureTipType.BattleBuild]);
});
