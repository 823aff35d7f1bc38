import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { MapRoadUtils } from '../map/MapRoadUtils';
import { PathFollower } from './PathFollower';
import { type ActorData, Territory_Actor } from './Territory_Actor';

export interface PasserData extends ActorData {
  /** The town's path that the hero takes. */
  wayId: number;
}

const USUAL_SPEED = 100;

/** A hero who walks through the town along one of its paths and leaves at its end. */
export class Territory_Passer extends Territory_Actor<PasserData> {
  private wayId = -1;
  private speed = USUAL_SPEED;
  private pathFollower: PathFollower | null = null;
  /** Seconds on the map. After the first one the hero's order among the buildings is kept up on every frame. */
  private countTime = 0;

  override Init(data: PasserData): void {
    super.Init(data);
    this.wayId = data.wayId;
    this.countTime = 0;
    const hero = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, this.ItemID);
    this.speed = Number(hero?.MoveSpeed) || USUAL_SPEED;
    this.InitPathFinder();
    this.ShowUpAnimated();
    this.StartMove();
    if (hero) this.InitSpFramesAnim(`${ResUtils.GetTerritoryActorSpPath(hero.Model)}_walk`, 'walk');
  }

  InitPathFinder(): void {
    if (!this.uiTerritory) {
      console.log('Territory_Passer uiTerritory is null');
      return;
    }
    this.pathFollower = new PathFollower();
    this.pathFollower.Init(this.node, this.speed, this.uiTerritory.GetWayPointsById(this.wayId));
    this.pathFollower.SetFinishCb(() => this.OnFollowPathDone());
  }

  StartMove(): void {
    if (!this.pathFollower) return;
    this.pathFollower.Start();
    this.UpdateRenderOrder();
  }

  OnFollowPathDone(): void {
    this.DisappearAnimated(() => this.RemoveSelf());
  }

  UpdateRenderOrder(): void {
    const place = this.placeOnMap;
    if (!place) return;
    this.node.zIndex = MapRoadUtils.instance.depthAt(place.x, place.y);
    this.setPlayerStateByNode(place);
  }

  override OnUpdate(seconds: number): void {
    super.OnUpdate(seconds);
    this.countTime += seconds;
    if (this.countTime <= 1) return;
    this.countTime = 1;
    this.UpdateRenderOrder();
  }

  override Clear(): void {
    super.Clear();
    this.pathFollower?.Clear();
    this.pathFollower = null;
  }
}
