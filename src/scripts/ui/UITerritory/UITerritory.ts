import {
  call,
  clock,
  type Label,
  moveTo,
  type Node,
  type Point,
  quintOut,
  run,
  type ScrollView,
  type Slider,
  scaleTo,
  sequence,
  system,
  type TouchEvent,
  touchInput,
  type WheelEvent,
} from '@engine';
import { askToRetry } from '@game/Common/askToRetry';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { WaitingRoom } from '@game/Managers/WaitingRoom';
import { leadToFirstReward } from '@game/NewGuide/fightLessons';
import { PlotManager } from '@game/Plot/PlotManager';
import { TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';
import type { FingerTip } from '@game/ui/common/FingerTip';
import { UIBase } from '@game/ui/common/UIBase';
import type { Territory_Building } from './entities/Territory_Building';
import type { TiledMap_WayPoint } from './map/MapElements';
import { Passers } from './map/Passers';
import { TerritoryEntityManager } from './TerritoryEntityManager';
import { FARTHEST, type UITerritoryMap } from './UITerritoryMap';

interface LoadCallbacks {
  /** The first town can be seen. */
  loadMapDoneCb?: () => void;
  loadMapFailCb?: () => void;
}

const NEAREST = 1;
const FOCUS_TIME = 0.8;
/** Two taps within this time collect all coins, in milliseconds. */
const DOUBLE_TAP = 500;
/** For so many milliseconds after coins were collected a double tap may have meant only those. */
const COLLECT_PAUSE = 3000;
/** How quickly the map follows the wheel. */
const WHEEL_PACE = 14;

/** How far the town can be drawn past its upper and lower end, out from under the buttons of the home screen. */
const ABOVE = 90;
const BELOW = 170;
/** The room that a near house needs for itself and its coins, below the scroll with the town's name. */
const HEADROOM = 575;
/** The height of the tasks' cards, with the sign at the foot of a house that is for sale above them. */
const OFFER = 120;
/** Seconds in which the player looks at what he has just got; then he sees what he can have next. */
const ADMIRATION = 1.5;
/** Seconds of rest before a house that was fought for. */
const CLOSE_LOOK = 3;
/** How far the buttons at the sides of the home screen reach down. */
const SHORTCUTS = 420;

const clamp = (value: number, least: number, greatest: number) => Math.min(Math.max(value, least), greatest);

/** The town's map on the screen: scrolls, comes nearer, and lets heroes walk through. */
export class UITerritory extends UIBase {
  override UIType = UIType.Map;
  m_territoryScroll!: ScrollView;
  /** Carries the whole map and is scaled with it. */
  m_container!: Node;
  m_territoryMap!: UITerritoryMap;
  m_scaleLabel!: Label;
  m_scaleSlider!: Slider;
  finger_spriteAnim!: FingerTip;

  /** Whether heroes come by. */
  spawningEntity = false;

  private zoomScale = 1;
  /** The view's left and lower edge in its own space, and its size. */
  private left = 0;
  private bottom = 0;
  private size = { width: 0, height: 0 };
  private isInitView = false;
  private isMapLoaded = false;
  private isContentMoved = false;
  private hasPinched = false;
  /** Where the wheel wants the map, and the place of the world that stays. */
  private wheelWish: { scale: number; around: Point } | null = null;
  private endFocus: (() => void) | null = null;

  private passers: Passers | null = null;

  private lastClickTime = 0;
  private wasDoubleClick = false;
  private lastReceiveCoinsTime = 0;

  private chapterID = '';
  private levelID: string | number = '';
  private callbacks: LoadCallbacks = {};

  get TerritoryMap(): UITerritoryMap {
    return this.m_territoryMap;
  }
  get leftBoundary(): number {
    return this.left;
  }
  get bottomBoundary(): number {
    return this.bottom;
  }
  get viewSize(): { width: number; height: number } {
    return this.size;
  }

  GetWayPointsById(wayId: number): readonly TiledMap_WayPoint[] {
    return this.m_territoryMap.GetWayPointsById(wayId);
  }

  GetWayPointsCount(): number {
    return this.m_territoryMap.GetWayPointsCount();
  }

  private get content(): Node {
    return this.m_territoryScroll.content;
  }

  override onLoad(): void {
    const scroll = this.m_territoryScroll;
    const { node } = scroll;
    scroll.wheel = false;
    node.multiTouch = true;
    node.on('touchstart', this.OnTouchStartScroll, this);
    node.on('touchmove', this.HandlePinchZoom, this);
    node.on('touchend', this.OnTouchEndScroll, this);
    node.on('wheel', this.OnWheel, this);
    node.on('resized', this.OnViewResized, this);
    scroll.events.on('touchUp', () => EventDispacher.Instance.Dispach(GEvent.TouchMapScrollEnd));
    this.content.on('moved', () => {
      this.isContentMoved = true;
    });
    this.m_scaleSlider.events.on('slid', (progress) => this.zoom(0.5 + 1.5 * progress));
    this.m_scaleLabel.node.on('touchend', () => {
      this.m_scaleSlider.node.active = !this.m_scaleSlider.node.active;
    });
    this.listen();
  }

  private listen(): void {
    const events = EventDispacher.Instance;
    events.Register(
      GEvent.ActorLeaveTerritory,
      (_name, { ActorUID, ActorType }) => TerritoryEntityManager.Instance.RemoveActor(ActorUID, ActorType),
      this,
    );
    events.Register(
      GEvent.UpdateBuilding,
      () => {
        this.unschedule(this.showOffer);
        this.scheduleOnce(this.showOffer, ADMIRATION);
      },
      this,
    );
    events.Register(GEvent.PassLevel, this.InitLevelMap, this);
    events.Register(GEvent.PassChapter, this.InitLevelMap, this);
    events.Register(
      GEvent.MapZoomOut,
      (_name, { ItemID }) => {
        const building = this.m_territoryMap.FindBuildingEntityByItemID(ItemID);
        if (building) this.ZoomOut(building);
      },
      this,
    );
    events.Register(
      GEvent.ShowReceiveCoinsEft,
      () => {
        this.lastReceiveCoinsTime = clock.now();
      },
      this,
    );
  }

  override onDestroy(): void {
    this.isInitView = false;
    this.isMapLoaded = false;
  }

  override Show(data?: unknown): void {
    super.Show(data);
    // The page may have been turned while another page of the game was open.
    if (this.isMapLoaded) this.scheduleOnce(this.measureAgain);
  }

  // Loading

  Init(callbacks: LoadCallbacks): void {
    this.isMapLoaded = false;
    this.isInitView = false;
    this.callbacks = callbacks;
    this.InitLevelMap();
  }

  private InitLevelMap(): void {
    // The figures of the old town are removed, and no new ones set out on its paths.
    TerritoryEntityManager.Instance.RemoveAllActors();
    this.spawningEntity = false;
    const { SaveDataChapters: chapters } = LevelManager.Instance;
    this.chapterID = chapters.GetChapterID();
    this.levelID = chapters.GetCurrentChapter().LevelID;
    this.m_territoryMap.Init({
      chapterID: this.chapterID,
      levelID: this.levelID,
      loadDoneCb: () => this.OnLoadMapDone(),
      loadFailCb: () => this.OnLoadMapFail(),
      setFocusCb: (place, building) => this.OnSetMapFocus(place, building),
    });
  }

  private OnLoadMapDone(): void {
    this.stopFocus();
    const { loadMapDoneCb } = this.callbacks;
    this.callbacks = {};
    loadMapDoneCb?.();
    // What has become of the guards is told before the old sweeper speaks of them.
    PlotManager.Instance.WhenOver(leadToFirstReward);
    this.passers = new Passers(this.m_territoryMap, this.levelID);
    this.passers.OnUpdate(0);
    this.spawningEntity = true;
    this.InitScrollMetrics();
    const { node: map, TileWidth, TileHeight } = this.m_territoryMap;
    this.m_container.setSize(map.width - TileWidth, map.height - TileHeight);
    this.sizeContent(1);
    // The player sees the middle of a new town first.
    this.content.setPosition(
      this.left - (this.content.width - this.size.width) / 2,
      this.bottom - (this.content.height - this.size.height) / 2,
    );
    this.zoom(FARTHEST);
    this.uncoverOffer();
    this.isMapLoaded = true;
  }

  /**
   * On short screens not the whole town is free of buttons and cards: the house that can be had next is. Tells how far the
   * content has to go for that, when it would go so far without it.
   */
  private wayToOffer(way = 0): number {
    const town = LevelManager.Instance.GetCurrentChapter();
    const house = this.m_territoryMap.BuildingEntitys.find(
      ({ ItemID }) => town.GetBuildingItemModelByID(ItemID)?.OpenState === TerritoryBuildOpenState.Locked,
    );
    if (!house) return way;
    const view = this.m_territoryScroll.node;
    const { x, y: ground } = house.tmBuilding;
    const foot = house.node.parent!.toWorld(x, ground).y - view.toWorld(this.left, this.bottom).y;
    return clamp(foot + way, BELOW + OFFER, this.size.height - SHORTCUTS) - foot;
  }

  private uncoverOffer(): void {
    const { content } = this;
    const place = this.within({ x: content.x, y: content.y + this.wayToOffer() }, content.width, content.height);
    content.setPosition(place.x, place.y);
  }

  /** Another house can be had: the map goes there by itself, unless the player is busy with it. */
  private readonly showOffer = (): void => {
    const { content, m_territoryScroll: scroll } = this;
    const isBusy = this.endFocus || !scroll.vertical || touchInput.stillSeconds < ADMIRATION / 2;
    if (isBusy || this.m_container.scale > this.farthest + 0.01) return;
    const { x, y } = this.within({ x: content.x, y: content.y + this.wayToOffer() }, content.width, content.height);
    scroll.stop();
    this.endFocus = () => {
      this.endFocus = null;
    };
    run(
      content,
      sequence(
        moveTo(system.glide(FOCUS_TIME), x, y, quintOut),
        call(() => this.endFocus?.()),
      ),
    );
  };

  private OnLoadMapFail(): void {
    const { loadMapFailCb } = this.callbacks;
    this.callbacks = {};
    // The caller asks the player whether to try again; on the way to the next town there is none, and the map asks.
    if (loadMapFailCb) loadMapFailCb();
    else void askToRetry().then(() => this.isValid && this.InitLevelMap());
  }

  // The view

  private InitScrollMetrics(): void {
    const { x, y, width, height } = this.m_territoryScroll.node.bounds;
    this.left = x;
    this.bottom = y;
    this.size = { width, height };
    this.isInitView = true;
  }

  private OnViewResized(): void {
    if (!this.isInitView || !this.isMapLoaded) return;
    this.unschedule(this.measureAgain);
    this.scheduleOnce(this.measureAgain);
  }

  private readonly measureAgain = (): void => {
    const { width, height } = this.size;
    this.InitScrollMetrics();
    if (width !== this.size.width || height !== this.size.height) this.zoom(this.zoomScale);
  };

  /** From how far the town can be seen; on tall screens it has to come nearer to fill them. */
  private get farthest(): number {
    const { width, height } = this.m_container;
    return Math.min(Math.max(FARTHEST, this.size.width / width, this.size.height / height), NEAREST);
  }

  /** How far the content is scrolled, from 0 at its left and lower end to 1. */
  private get scrolled(): Point {
    const { x, y, width, height } = this.content;
    const rangeX = width - this.size.width;
    const rangeY = height - this.size.height;
    return { x: rangeX ? (this.left - x) / rangeX : 0, y: rangeY ? (this.bottom - y) / rangeY : 0 };
  }

  /** Gives the content the size of the town at that scale, with the room past its ends. */
  private sizeContent(scale: number): { width: number; height: number } {
    const { m_container: container } = this;
    const size = { width: container.width * scale, height: BELOW + container.height * scale + ABOVE };
    this.content.setSize(size.width, size.height);
    return size;
  }

  /** The nearest place at which the content still fills the view. */
  private within({ x, y }: Point, width: number, height: number): Point {
    return {
      x: clamp(x, Math.min(this.left - width + this.size.width, this.left), this.left),
      y: clamp(y, Math.min(this.bottom - height + this.size.height, this.bottom), this.bottom),
    };
  }

  /** Brings the town nearer or takes it away. A place of the world can be named that stays where it is. */
  zoom(requested: number, around?: Point): void {
    this.stopFocus();
    const { content, m_container: container } = this;
    this.zoomScale = requested;
    const scale = clamp(requested, this.farthest, NEAREST);
    const scrolled = this.scrolled;
    const held = around && container.fromWorld(around.x, around.y);
    container.scale = scale;
    container.x = -this.m_territoryMap.TileHalfWidth * scale;
    container.y = BELOW;
    const { width, height } = this.sizeContent(scale);
    this.m_territoryScroll.stop();
    let place = {
      x: this.left - scrolled.x * (width - this.size.width),
      y: this.bottom - scrolled.y * (height - this.size.height),
    };
    if (around && held) {
      const now = container.toWorld(held.x, held.y);
      place = { x: content.x + around.x - now.x, y: content.y + around.y - now.y };
    }
    place = this.within(place, width, height);
    content.setPosition(place.x, place.y);
    this.m_scaleLabel.text = `Scale:${scale.toFixed(4)}`;
    this.showFrom(scale);
  }

  /** Tells the map how much of it can be seen. */
  private showFrom(scale: number): void {
    const { width, height } = this.size;
    this.m_territoryMap.SceneMap.ViewSize = { width: width / scale, height: height / scale };
    this.UpdateSceneMapViewPoint();
  }

  private UpdateSceneMapViewPoint(): void {
    const { content, m_container: container, left, bottom, size } = this;
    this.m_territoryMap.SceneMap.setViewToPoint(
      (left + size.width / 2 - content.x - container.x) / container.scale,
      (bottom + size.height / 2 - content.y - container.y) / container.scale,
    );
  }

  /** Whether fingers can move the map. */
  SetMapRoll(isFree: boolean): void {
    this.m_territoryScroll.horizontal = isFree;
    this.m_territoryScroll.vertical = isFree;
  }

  // Bringing a building near

  OnSetMapFocus(_place: Point, building: Territory_Building, onDone?: () => void): void {
    this.ZoomIn(building, onDone);
  }

  ZoomIn(building: Territory_Building, onDone?: () => void): void {
    this.PlayZoomAnimation(building, NEAREST, onDone);
  }

  ZoomOut(building: Territory_Building): void {
    this.PlayZoomAnimation(building, this.farthest);
  }

  /** Looks closely at a house that was fought for. A player who rests there sees the whole town again after a while. */
  Visit(levelBuildingID: string | number): void {
    const building = this.m_territoryMap.FindBuildingEntityByItemID(levelBuildingID);
    if (building) this.ZoomIn(building, () => this.lookUpFrom(building));
  }

  private lookUpFrom(building: Territory_Building): void {
    const { content, m_container: container } = this;
    const { x, y } = content;
    const { scale } = container;
    let rest = 0;
    const look = () => {
      const isThere = building.isValid && content.x === x && content.y === y && container.scale === scale;
      rest = WaitingRoom.Instance.IsQuiet ? rest + 1 : 0;
      if (isThere && rest < CLOSE_LOOK) return;
      this.unschedule(look);
      if (isThere) this.ZoomOut(building);
    };
    this.schedule(look, 1);
  }

  private PlayZoomAnimation(building: Territory_Building, scale: number, onDone?: () => void): void {
    const { content, m_container: container } = this;
    this.stopFocus();
    this.wheelWish = null;
    this.m_territoryScroll.stop();
    const { x, y } = content;
    const from = container.scale;
    const sizeThen = this.sizeContent(scale);
    content.setPosition(x, y);
    container.scale = scale;
    const foot = building.node.toWorld(building.GetBuildingModelCenter().x, 0);
    const view = this.m_territoryScroll.node;
    const height = Math.min(this.size.height / 2, this.size.height - HEADROOM);
    const middle = view.toWorld(this.left + this.size.width / 2, this.bottom + height);
    const rise = middle.y - foot.y;
    // From afar the building that is for sale can be seen, too.
    const wish = { x: x + middle.x - foot.x, y: y + (scale < NEAREST ? this.wayToOffer(rise) : rise) };
    container.scale = from;
    const target = this.within(wish, sizeThen.width, sizeThen.height);
    // The ground has to be sharp wherever the way leads.
    this.showFrom(Math.min(from, scale));
    this.endFocus = () => {
      this.endFocus = null;
      this.zoomScale = container.scale;
      onDone?.();
    };
    run(container, scaleTo(system.glide(FOCUS_TIME), scale, quintOut));
    run(
      content,
      sequence(
        moveTo(system.glide(FOCUS_TIME), target.x, target.y, quintOut),
        call(() => this.endFocus?.()),
      ),
    );
  }

  /** A finger on the map stops its way to a building where it is. */
  private stopFocus(): void {
    const { endFocus, content, m_container: container } = this;
    if (!endFocus) return;
    content.stopActions();
    container.stopActions();
    this.sizeContent(container.scale);
    endFocus();
  }

  // Fingers

  private OnTouchStartScroll(event: TouchEvent): void {
    this.wheelWish = null;
    if (event.fingers.length > 1) return;
    this.hasPinched = false;
    EventDispacher.Instance.Dispach(GEvent.TouchMapScrollStart);
  }

  private HandlePinchZoom({ fingers, isDrag }: TouchEvent): void {
    if (!this.m_territoryScroll.vertical) return;
    if (isDrag) this.stopFocus();
    if (fingers.length < 2) return;
    const [one, other] = fingers;
    const now = Math.hypot(one.x - other.x, one.y - other.y);
    const before = Math.hypot(one.x - one.deltaX - other.x + other.deltaX, one.y - one.deltaY - other.y + other.deltaY);
    if (!now || !before) return;
    this.hasPinched = true;
    const middle = { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 };
    this.zoom(Math.max((now / before) * this.m_container.scale, 0.1), middle);
  }

  private OnWheel(event: WheelEvent): void {
    event.stop();
    if (!this.m_territoryScroll.vertical) return;
    const from = this.wheelWish?.scale ?? this.m_container.scale;
    const scale = clamp(from * Math.exp(-event.amount / 500), this.farthest, NEAREST);
    this.wheelWish = { scale, around: { x: event.x, y: event.y } };
  }

  private followWheel(seconds: number): void {
    if (!this.wheelWish) return;
    const { scale, around } = this.wheelWish;
    const now = this.m_container.scale;
    const isNear = Math.abs(scale - now) < 0.001;
    if (isNear) this.wheelWish = null;
    this.zoom(isNear ? scale : now + (scale - now) * (1 - Math.exp(-seconds * WHEEL_PACE)), around);
  }

  private OnTouchEndScroll(event: TouchEvent): void {
    if (event.fingers.length > 1) return;
    // Taps on buildings and their signs are answered there.
    if (event.target !== this.m_territoryScroll.node && !event.isDrag) return;
    const windows = UIManager.Instance;
    const panel = windows.FindWindow(WindowID.UIBuildingLevelUp);
    if (panel?.node.active && !this.hasPinched) {
      EventDispacher.Instance.Dispach(GEvent.MapZoomOut, { ItemID: panel.ItemID });
    }
    windows.HideWindow(WindowID.UIBuildingLevelUp);
    this.CheckDoubleClickReceive();
  }

  private CheckDoubleClickReceive(): void {
    const now = clock.now();
    this.wasDoubleClick = !this.wasDoubleClick && now - this.lastClickTime <= DOUBLE_TAP;
    this.lastClickTime = now;
    if (!this.wasDoubleClick) return;
    const level = LevelManager.Instance.GetLevelConfig();
    const from = ConfigManager.Instance.GetSettingConfigValueByID('OneKeyGetCoinsUnlock');
    // The clock may have been set back meanwhile.
    const pause = Math.abs(now - this.lastReceiveCoinsTime);
    if (!level || level.Index < from || pause <= COLLECT_PAUSE) return;
    this.m_territoryMap.ReceiveBuildingControlCoins();
    this.lastReceiveCoinsTime = now;
  }

  override OnUpdate(seconds: number): void {
    super.OnUpdate(seconds);
    this.m_territoryMap.OnUpdate();
    this.followWheel(seconds);
    this.m_territoryMap.SetZoom(this.m_container.scale);
    if (this.isContentMoved) {
      this.isContentMoved = false;
      this.UpdateSceneMapViewPoint();
    }
    if (this.spawningEntity) this.passers?.OnUpdate(seconds);
  }
}
