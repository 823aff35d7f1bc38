import { ConfigType } from '@content/ConfigType';
import type { LevelBuildingRow } from '@content/rows';
import type { Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { isForSale, isOpenToFight, planUpgrade } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { guardPower } from '@game/GameData/lineups';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { houseOfTask } from '@game/NewGuide/scripts/targets';
import { PlotManager } from '@game/Plot/PlotManager';
import { UIHeroState } from '@game/rules/heroes';
import { houseOn } from '@game/rules/houses';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { type FingerTip, turnAt } from '../common/FingerTip';
import type { UITerritory } from '../UITerritory/UITerritory';

/** What the hints need of the home screen. */
interface Home {
  finger_spriteAnim: FingerTip;
  MapInfo: { NextLevelBtn: Node; NextMapUI: Node };
  TaskGroup: { FinishedCard: Node | null; TaskItems: readonly { TaskConfigID: string }[] };
}

type Place = readonly [x: number, y: number];

/** No building is worth a hint. */
const NO_BUILDING = '0';

/** While the next house waits, a level is worth a hint when the town earns its price in so many seconds. */
const SPARE_SECONDS = 20;

/** Lets a hand point at something, from wherever the hand lives; `away` moves it from there. */
export function pointAt(finger: FingerTip | undefined, target: Node, away: Place = [0, 0]): void {
  const space = finger?.node.parent;
  if (!finger || !space) return;
  const { x, y } = target.placeIn(space);
  finger.node.setPosition(x + away[0], y + away[1]);
  finger.node.angle = turnAt(finger.node.toWorld());
  finger.play();
}

const isOpen = (id: WindowID): boolean => UIManager.Instance.FindWindow(id) !== null;

/** Finds out what a player who idles could do next, and lets one hand point at it. */
export class LeisureTips {
  /** The most useful thing comes first. */
  private readonly hints: readonly [LeisureTipType, (isAsked: boolean) => boolean][] = [
    [LeisureTipType.GotoNextLevel, () => this.showNextLevel()],
    [LeisureTipType.TaskReward, () => this.showTaskReward()],
    [LeisureTipType.BattleBuild, () => this.showNextBuilding()],
    [LeisureTipType.UpGradeBuild, (isAsked) => this.showUpgrade(isAsked)],
    [LeisureTipType.DisPatchHero, () => this.showWork()],
    [LeisureTipType.ReceiveSilverCoin, () => this.showCoins()],
  ];

  constructor(private readonly home: Home) {}

  /** Takes the last hint back and gives the one that fits now: what the player has asked for, if it can be done. */
  Choose(wish = LeisureTipType.None): void {
    const guide = NewGuideManager.Instance;
    EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
    const isBeginner = this.isBeginner();
    const isBusy = guide.IsPlaying || PlotManager.Instance.IsPlaying;
    // An experienced player is only told that the road is open.
    const hints = isBeginner ? this.hints : this.hints.slice(0, 1);
    const wished = this.hints.filter(([type]) => type === wish);
    const found = isBusy ? undefined : [...wished, ...hints].find(([type, show]) => show(type === wish));
    guide.IsTipsPlaying = found !== undefined;
    if (found || isBeginner) guide.CurrTipType = found?.[0] ?? LeisureTipType.None;
    const isAboutBuilding = [LeisureTipType.UpGradeBuild, LeisureTipType.DisPatchHero].includes(guide.CurrTipType);
    if (found && isAboutBuilding) EventDispacher.Instance.Dispach(GEvent.ShowFingerTips);
  }

  private isBeginner(): boolean {
    const level = LevelManager.Instance.GetLevelConfig();
    if (!level) return true;
    const range = ConfigManager.Instance.GetSettingConfigValueByID('LeisureTipsLevel');
    const [lowest, highest] = (StringUtils.StringToStringArray(range) ?? []).map(Number);
    return level.Index >= lowest && level.Index <= highest;
  }

  // On the home screen

  private showNextLevel(): boolean {
    const { NextMapUI, NextLevelBtn } = this.home.MapInfo;
    if (!NextMapUI.active) return false;
    if (!isOpen(WindowID.UINextLevelArea)) pointAt(this.home.finger_spriteAnim, NextLevelBtn, [0, -10]);
    return true;
  }

  private showTaskReward(): boolean {
    const card = this.home.TaskGroup.FinishedCard;
    if (!card) return false;
    if (!isOpen(WindowID.UIMainTaskInfo)) pointAt(this.home.finger_spriteAnim, card);
    return true;
  }

  // In the town

  private showNextBuilding(): boolean {
    const next = this.buildings.find(({ OccupyState }) => OccupyState !== TerritoryBuildOccupyState.Occupied);
    const control = next && this.controlOf(next);
    const place = next && ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, next.ItemID);
    if (!control || !place || !(this.canBuy(place) || this.canWin(place))) return false;
    if (!isOpen(WindowID.UIBuildingOccupy)) pointAt(control.finger_spriteAnim, control.OccupyBtn, [0, -20]);
    return true;
  }

  private canBuy(place: LevelBuildingRow): boolean {
    return isForSale(place) && GameDataManager.Instance.Coin.gte(place.UnlockCoin || 0);
  }

  /** The player has learned to fight, and the guards are weaker than his line-up. */
  private canWin(place: LevelBuildingRow): boolean {
    const isFighter = NewGuideManager.Instance.IsCompleteByType(NewGuideType.Battle);
    const { TotalPower } = EmbattleManager.Instance;
    return isFighter && isOpenToFight(place) && TotalPower > guardPower(place);
  }

  /** @param isAsked The player has asked: he is shown the cheapest next level, otherwise the newest building. */
  private showUpgrade(isAsked: boolean): boolean {
    const { Coin, ChapterData } = GameDataManager.Instance;
    const canRise = (building: ItemModel_Building) => {
      const { levels, cost } = planUpgrade(building, Coin, ChapterData.IsUpLevelMax);
      return levels > 0 && Coin.gt(cost);
    };
    if (!isAsked) {
      const spare = this.isSaving()
        ? LevelManager.Instance.GetCurrentChapter().IncomePerSecond.times(SPARE_SECONDS)
        : Coin;
      const isCheap = (building: ItemModel_Building) => building.GetBuildingUpgradeCost(building.Level).lte(spare);
      return this.showBuilding(
        (building) => canRise(building) && (isCheap(building) || building.ItemID === this.askedFor),
      );
    }
    const price = (building: ItemModel_Building) => building.GetBuildingUpgradeCost(building.Level);
    const [cheapest] = this.occupied.filter(canRise).sort((one, other) => price(one).comparedTo(price(other)) ?? 0);
    return this.showBuilding((building) => building === cheapest);
  }

  /** The town has another house that can be bought. */
  private isSaving(): boolean {
    const next = this.buildings.find(({ OccupyState }) => OccupyState !== TerritoryBuildOccupyState.Occupied);
    const place = next && ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, next.ItemID);
    return !!place && isForSale(place);
  }

  /** The building that the player's task is about, or "". */
  private get askedFor(): string {
    const [task] = this.home.TaskGroup.TaskItems;
    return task ? houseOfTask(task.TaskConfigID) : '';
  }

  private showWork(): boolean {
    if (!NewGuideManager.Instance.IsCompleteByType(NewGuideType.DisPatch)) return false;
    const config = ConfigManager.Instance;
    const { HeroData } = GameDataManager.Instance;
    const schools = HeroData.GetHeroIDListByState(UIHeroState.Activated).map(
      (id) => config.GetConfigByType(ConfigType.Hero, id)?.JobType,
    );
    return this.showBuilding((building) => {
      const house = houseOn(building.ItemID);
      return !building.AssignHero && house !== null && schools.includes(house.JobType);
    });
  }

  /** Points at the building that the player's task is about, or else at the newest that something can be done for. */
  private showBuilding(isWorthIt: (building: ItemModel_Building) => boolean): boolean {
    const { town, askedFor } = this;
    const candidates = this.occupied.filter(isWorthIt);
    const building = town && (candidates.find(({ ItemID }) => ItemID === askedFor) ?? candidates.at(-1));
    const entity = building && town.TerritoryMap?.FindBuildingEntityByItemID(building.ItemID);
    NewGuideManager.Instance.CurrTipUpBuildID = entity ? building.ItemID : NO_BUILDING;
    if (!entity) return false;
    // The building's own panel points at its buttons.
    const panel = UIManager.Instance.FindWindow(WindowID.UIBuildingLevelUp);
    if (!panel?.node.active || panel.ItemID !== building.ItemID) {
      const { x, y } = entity.GetBuildingModelCenter();
      pointAt(town.finger_spriteAnim, entity.node, [x, y]);
    }
    return true;
  }

  private showCoins(): boolean {
    let richest: ItemModel_Building | null = null;
    for (const building of this.occupied) {
      const isReady = this.controlOf(building)?.OpBubbleBtn.active;
      if (isReady && building.OutputCoins.gt(richest?.OutputCoins ?? new BigNumber(0))) richest = building;
    }
    const control = richest && this.controlOf(richest);
    NewGuideManager.Instance.CurrTipUpBuildID = richest?.ItemID ?? NO_BUILDING;
    if (control) pointAt(control.finger_spriteAnim, control.OpBubbleBtn, [20, 40]);
    return control !== null;
  }

  private get town(): UITerritory | null {
    return UIManager.Instance.FindWindow(WindowID.UITerritory);
  }

  private controlOf({ ItemID }: ItemModel_Building) {
    return this.town?.TerritoryMap?.BuildingControls.find((control) => control.ItemID === ItemID) ?? null;
  }

  /** The town's buildings in the order in which they open. */
  private get buildings(): ItemModel_Building[] {
    const chapter = LevelManager.Instance.GetCurrentChapter();
    const ids = StringUtils.StringToStringArray(LevelManager.Instance.GetLevelConfig()?.LevelBuilding) ?? [];
    return ids.flatMap((id) => chapter.GetBuildingItemModelByID(id) ?? []);
  }

  private get occupied(): ItemModel_Building[] {
    return this.buildings.filter(({ OccupyState }) => OccupyState === TerritoryBuildOccupyState.Occupied);
  }
}
