import { ConfigType } from '@content/ConfigType';
import type { LevelRow } from '@content/rows';
import { Component, guard, type Node, type Point, type Prefab, whim } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type CellValue, StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { collectAll } from '@game/deeds/town';
import { EffectType } from '@game/effects/EffectType';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryActorType, TerritoryUtils } from '@game/rules/TerritoryUtils';
import type { Territory_Building } from './entities/Territory_Building';
import type { Territory_DecoBuilding } from './entities/Territory_DecoBuilding';
import type { Territory_Idler } from './entities/Territory_Idler';
import { HomeButtons } from './HomeButtons';
import { fetchMap } from './map/fetchMap';
import { MapElementsData, type TiledMap_Building, type TiledMap_WayPoint } from './map/MapElements';
import { MapLoadModel } from './map/MapParams';
import { MapRoadUtils } from './map/MapRoadUtils';
import type { SceneMap } from './map/SceneMap';
import type { TownLife } from './map/TownLife';
import { RoomForSigns } from './roomForSigns';
import type { Territory_BuildingControl } from './Territory_BuildingControl';
import { TerritoryEntityManager } from './TerritoryEntityManager';

export interface TownData {
  chapterID: string;
  levelID: string | number;
  loadDoneCb?: (map: UITerritoryMap) => void;
  loadFailCb?: (map: UITerritoryMap) => void;
  setFocusCb?: (place: Point, building: Territory_Building) => void;
}

/** The least scale of a town: from so far away signs have their designed size. */
export const FARTHEST = 0.505;
/** How much signs shrink against the town that comes nearer: 0 not at all, 1 so that they stay as they are. */
const SIGN_STEADINESS = 0.65;
/** Seconds between two looks at what lies over the signs. */
const LOOK_PAUSE = 0.1;

/** Puts a town together: its ground, its buildings with their signs, its decorations and its idle heroes. */
export class UITerritoryMap extends Component {
  sceneMap!: SceneMap;
  m_life!: TownLife;
  /** The signs over the buildings. */
  m_controlLayer!: Node;
  /** Where coins burst. */
  m_ndEffectPool!: Node;
  /** Keeps fingers off the old town while the next one is on its way. */
  m_curtain!: Node;
  m_buildingPrefab!: Prefab<Territory_Building>;
  m_buildingControlPrefab!: Prefab<Territory_BuildingControl>;
  m_decoBuildingPrefab!: Prefab<Territory_DecoBuilding>;

  TileWidth = 60;
  TileHeight = 30;
  TileHalfWidth = 30;
  TileHalfHeight = 15;
  Idlers: Territory_Idler[] = [];

  private elements = new MapElementsData();
  private buildings: Territory_Building[] = [];
  private controls: Territory_BuildingControl[] = [];
  private decorations: Territory_DecoBuilding[] = [];
  private town: TownData | null = null;
  private signScale = 1 / FARTHEST;
  private readonly homeButtons = new HomeButtons();
  private readonly roomForSigns = new RoomForSigns();
  /** Seconds since it was last looked what lies over the signs. */
  private sinceLook = 0;

  /** The next town is on its way; until it comes the old one can be seen. */
  get IsLoading(): boolean {
    return this.m_curtain.active;
  }
  get SceneMap(): SceneMap {
    return this.sceneMap;
  }
  get BuildingEntitys(): readonly Territory_Building[] {
    return this.buildings;
  }
  get BuildingControls(): readonly Territory_BuildingControl[] {
    return this.controls;
  }
  get DecoBuildingEntitys(): readonly Territory_DecoBuilding[] {
    return this.decorations;
  }
  get WayPointsList(): readonly TiledMap_WayPoint[][] {
    return this.elements.WayPointsList;
  }

  GetWayPointsById(wayId: number): readonly TiledMap_WayPoint[] {
    return this.WayPointsList[wayId] ?? [];
  }

  GetWayPointsCount(): number {
    return this.WayPointsList.length;
  }

  override onLoad(): void {
    const events = EventDispacher.Instance;
    events.Register(GEvent.ShowReceiveCoinsEft, (_name, { worldPos }) => this.ShowReceiveCoinsEft(worldPos), this);
    events.Register(GEvent.FocusBuilding, (_name, { lvBuildingID }) => this.OnSelectBuildingById(lvBuildingID), this);
    events.Register(
      GEvent.SelectBuilding,
      (_name, { lvBuildingID, chapterID, IsAssgin }) => {
        const data = { ItemID: lvBuildingID, ChapterID: chapterID, IsAssgin };
        UIManager.Instance.ShowWindow(WindowID.UIBuildingLevelUp, data);
        this.OnSelectBuildingById(lvBuildingID);
      },
      this,
    );
  }

  /** Windows skip long frames, but on a slow phone, too, no sign may stay under a button. */
  override update(seconds: number): void {
    this.homeButtons.OnUpdate(seconds);
    this.sinceLook += seconds;
    if (this.sinceLook >= LOOK_PAUSE) {
      this.sinceLook = 0;
      this.roomForSigns.look(this.controls, this.homeButtons.within(this.m_controlLayer));
    }
    for (const control of this.controls) control.stepAside(seconds);
  }

  /** Each frame, from the window. */
  OnUpdate(): void {
    for (const control of this.controls) control.OnUpdate();
  }

  Clear(): void {
    this.elements.Clear();
    this.TileWidth = this.TileHeight = this.TileHalfWidth = this.TileHalfHeight = 0;
  }

  /** @param zoom Screen pixels for each pixel of the map. */
  SetZoom(zoom: number): void {
    const signScale = (1 / FARTHEST) * (FARTHEST / zoom) ** SIGN_STEADINESS;
    if (signScale === this.signScale) return;
    this.signScale = signScale;
    for (const control of this.controls) control.SetSignScale(this.signScale);
  }

  // Loading

  /** Loads a town. The old one stays until everything has arrived, but can't be touched. */
  Init(town: TownData): void {
    this.town = town;
    this.m_curtain.active = true;
    void this.load(town);
  }

  private async load(town: TownData): Promise<void> {
    const level = this.levelRow;
    const map = level && (await fetchMap(level));
    // Another town may have been wanted before this one arrived.
    if (!this.isValid || this.town !== town) return;
    if (!level || !map) {
      town.loadFailCb?.(this);
      return;
    }
    guard('the new town', () => {
      this.sceneMap.node.active = true;
      this.sceneMap.init(map.data, level.MapBgRes, map.picture, MapLoadModel.slices);
      this.elements = map.elements;
      this.settle(level);
      town.loadDoneCb?.(this);
    });
  }

  /** Everything has arrived: the new town takes the place of the old one. */
  private settle(level: LevelRow): void {
    const { ceilWidth, ceilHeight, mapWidth, mapHeight } = this.sceneMap.MapParams!;
    this.TileWidth = ceilWidth;
    this.TileHeight = ceilHeight;
    this.TileHalfWidth = ceilWidth / 2;
    this.TileHalfHeight = ceilHeight / 2;
    this.node.setSize(mapWidth, mapHeight);
    this.LoadMapBuildings(level);
    this.LoadDecoMapBuildings(level);
    this.LoadIdlers(level);
    this.m_life.Init(this.elements, mapWidth, mapHeight);
    this.m_curtain.active = false;
    EventDispacher.Instance.Dispach(GEvent.UpdateTerritoryMap);
  }

  private get levelRow(): LevelRow | null {
    return this.town && ConfigManager.Instance.GetConfigByType(ConfigType.Level, this.town.levelID);
  }

  // Buildings

  private LoadMapBuildings({ LevelBuilding }: LevelRow): void {
    for (const { node } of [...this.buildings, ...this.controls]) node.destroy();
    this.buildings = [];
    this.controls = [];
    this.sceneMap.shadowLayer.ClearBuildShadowSprites();
    forEachPlace(LevelBuilding, this.elements.BuildingsMap, (ItemID, tmBuilding) => {
      const building = this.m_buildingPrefab.make();
      // The place is set at once: other code may ask for it before the picture has loaded.
      building.node.setPosition(tmBuilding.x, tmBuilding.y);
      this.buildings.push(building);
      building.Init({
        ItemID,
        chapterID: this.town!.chapterID,
        UID: TerritoryUtils.BuildingUIDCounter,
        selectCb: () => this.OnSelectBuilding(building),
        initModelCb: () => this.OnInitBuildingEntityModel(building),
        tmBuilding,
      });
      this.sceneMap.entityLayer.node.addChild(building.node);
    });
  }

  /** The building's size is known now, and with it the place of everything round it. */
  private OnInitBuildingEntityModel(building: Territory_Building): void {
    this.UpdateBuildingPosition(building);
    EventDispacher.Instance.Dispach(GEvent.UpdateTerritoryBuildPos, { lvBuildingID: building.ItemID });
    const control = this.controls.find(({ UID }) => UID === building.UID);
    if (control) {
      control.SetModelSize(building.node);
      this.placeControl(control, building);
    } else this.CreateBuildingControl(building);
    this.scheduleOnce(() => {
      if (building.isValid) this.sceneMap.shadowLayer.CreateBuildingShadowAtPos(building);
    });
  }

  /** The place on the map is the middle of the picture's lower edge. */
  private UpdateBuildingPosition(entity: Territory_Building | Territory_DecoBuilding): void {
    const { node, tmBuilding: place } = entity;
    place.width = node.width;
    place.height = node.height;
    node.setPosition(place.x - place.width / 2, place.y);
    if (place.isFlip) entity.SetModelDirection(false);
    node.zIndex = MapRoadUtils.instance.depthAt(place.x, place.y + entity.groundDepth);
  }

  private placeControl({ node }: Territory_BuildingControl, { BuildID, tmBuilding: place }: Territory_Building): void {
    const offset = ConfigManager.Instance.GetConfigByType(ConfigType.Building, BuildID)?.ControlOffset;
    const { x, y } = StringUtils.StringToVec2(offset) ?? { x: 0, y: 0 };
    node.setPosition(place.x - place.width / 2 + (x || 0), place.y + (y || 0));
    node.angle = -place.rotation;
  }

  private CreateBuildingControl(building: Territory_Building): void {
    const { ItemID, UID, ChapterID, tmBuilding: place } = building;
    const control = this.m_buildingControlPrefab.make();
    this.placeControl(control, building);
    control.Init({
      ItemID,
      UID,
      chapterID: ChapterID,
      selectCb: () => this.OnSelectBuildingById(ItemID),
      modelSize: { width: place.width, height: place.height },
    });
    control.SetSignScale(this.signScale);
    control.SetDepth(-Math.round(place.y));
    this.controls.push(control);
    this.m_controlLayer.addChild(control.node);
  }

  FindBuildingEntityByItemID(levelBuildingID: string | number): Territory_Building | null {
    return this.buildings.find(({ ItemID }) => ItemID === String(levelBuildingID)) ?? null;
  }

  GetBuildingEntityByLvBuildingID(levelBuildingID: string | number): Territory_Building | null {
    return this.FindBuildingEntityByItemID(levelBuildingID);
  }

  FindBuildingEntityByUID(uid: number): Territory_Building | null {
    return this.buildings.find(({ UID }) => UID === uid) ?? null;
  }

  // Decorations and people

  private LoadDecoMapBuildings({ LevelDecoration }: LevelRow): void {
    for (const { node } of this.decorations) node.destroy();
    this.decorations = [];
    forEachPlace(LevelDecoration, this.elements.DecoBuildingsMap, (ItemID, tmBuilding) => {
      const decoration = this.m_decoBuildingPrefab.make();
      this.decorations.push(decoration);
      decoration.Init({
        ItemID,
        chapterID: this.town!.chapterID,
        UID: TerritoryUtils.DecoBuildingUIDCounter,
        initModelCb: () => this.UpdateBuildingPosition(decoration),
        tmBuilding,
      });
      this.sceneMap.entityLayer.node.addChild(decoration.node);
    });
  }

  private LoadIdlers(level: LevelRow): void {
    this.Idlers = [];
    for (const { IDPool, x, y } of this.elements.IdlerPointsList) {
      // No hero stands in two places as long as there are others.
      const pool = StringUtils.StringToStringArray(level[IDPool]) ?? [];
      const absent = pool.filter((id) => !this.Idlers.some((idler) => idler.ItemID === id));
      const ItemID = whim.oneOf(absent.length > 0 ? absent : pool);
      const idler = ItemID && TerritoryEntityManager.Instance.CreateActor(ItemID, TerritoryActorType.Idler);
      if (!idler) continue;
      const UID = TerritoryUtils.IdlerUIDCounter;
      this.sceneMap.entityLayer.node.addChild(idler.node);
      idler.node.name = `Idler${UID}`;
      idler.node.setPosition(x, y);
      idler.node.zIndex = MapRoadUtils.instance.depthAt(x, y);
      idler.Init({ ItemID, ActorType: TerritoryActorType.Idler, UID });
      this.Idlers.push(idler);
    }
  }

  // Bringing a building near

  OnSelectBuilding(building: Territory_Building): void {
    const middle = building.GetBuildingModelCenter();
    this.town?.setFocusCb?.(building.node.toWorld(middle.x, middle.y), building);
  }

  OnSelectBuildingById(levelBuildingID: string | number): void {
    const building = this.FindBuildingEntityByItemID(levelBuildingID);
    if (building) this.OnSelectBuilding(building);
  }

  // Coins

  /** Collects from every building of the town. */
  ReceiveBuildingControlCoins(): void {
    this.showHarvest(collectAll());
  }

  ReceiveBuildingControl3Coins(): void {
    this.showHarvest(collectAll(3));
  }

  ReceiveBuildingControlCoinsByID(levelBuildingID: string | number): void {
    this.controlOf(levelBuildingID)?.ReceiveCoins();
  }

  ReceiveBuildingControl3CoinsByID(levelBuildingID: string | number): void {
    this.controlOf(levelBuildingID)?.Receive3Coins();
  }

  private showHarvest(houses: readonly ItemModel_Building[]): void {
    for (const { ItemID } of houses) this.controlOf(ItemID)?.ShowHarvest();
  }

  private controlOf(levelBuildingID: string | number): Territory_BuildingControl | undefined {
    return this.controls.find(({ ItemID }) => ItemID === String(levelBuildingID));
  }

  private ShowReceiveCoinsEft({ x, y }: Point): void {
    const place = this.m_ndEffectPool.fromWorld(x, y);
    const burst = EffectManager.Instance.CreateEffectAndDestroy(EffectType.CoinBoom, this.m_ndEffectPool, place);
    burst?.setScale(this.signScale);
  }
}

/** Pairs the ids of a cell with the map's places, as far as both reach; an empty id leaves its place empty. */
function forEachPlace(
  ids: CellValue,
  places: ReadonlyMap<number, TiledMap_Building>,
  build: (id: string, place: TiledMap_Building) => void,
): void {
  StringUtils.StringToStringArray(ids)?.forEach((id, index) => {
    const place = places.get(index);
    if (id && place) build(id, place);
  });
}
