import { ConfigType } from '@content/ConfigType';
import { whim } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { TerritoryActorType, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { TerritoryEntityManager } from '../TerritoryEntityManager';
import type { UITerritoryMap } from '../UITerritoryMap';
import { MapRoadUtils } from './MapRoadUtils';

/** Sends heroes through a town, one after the other: who comes, and along which path, is a matter of chance. */
export class Passers {
  /** The ids of the heroes who may pass through this town. */
  private readonly heroes: readonly string[];
  /** Seconds between two of them. */
  private readonly pause: { least: number; greatest: number };
  private untilNext = 0;

  constructor(
    private readonly map: UITerritoryMap,
    levelID: string | number,
  ) {
    const config = ConfigManager.Instance;
    const listOf = StringUtils.StringToStringArray;
    this.heroes = listOf(config.GetConfigByType(ConfigType.Level, levelID)?.PasserByPool) ?? [];
    const pause = listOf(config.GetSettingConfigValueByID('SpawnPasserInterval')) ?? [];
    const [least = 5, greatest = least] = pause.map(Number);
    this.pause = { least, greatest };
  }

  /** Each frame. The first hero comes at once. */
  OnUpdate(seconds: number): void {
    this.untilNext -= seconds;
    if (this.untilNext > 0) return;
    this.untilNext = whim.whole(this.pause.least, this.pause.greatest);
    this.send();
  }

  /** Nobody walks here twice at once, and who stands about in the town only comes when all others are on their way. */
  private next(): string | undefined {
    const isMissingAmong = (type: TerritoryActorType) => {
      const there = TerritoryEntityManager.Instance.GetActorListByActorType(type) ?? [];
      return (id: string) => !there.some(({ ItemID }) => ItemID === id);
    };
    const free = this.heroes.filter(isMissingAmong(TerritoryActorType.Passer));
    const absent = free.filter(isMissingAmong(TerritoryActorType.Idler));
    return whim.oneOf(absent.length > 0 ? absent : free);
  }

  private send(): void {
    const { map } = this;
    const ItemID = this.next();
    const wayId = whim.whole(0, map.GetWayPointsCount() - 1);
    const [start] = map.GetWayPointsById(wayId);
    const passer = ItemID && start && TerritoryEntityManager.Instance.CreateActor(ItemID, TerritoryActorType.Passer);
    if (!passer) return;
    const UID = TerritoryUtils.PasserUIDCounter;
    map.SceneMap.entityLayer.node.addChild(passer.node);
    passer.node.name = `Passer${UID}`;
    passer.Init({ ItemID, ActorType: TerritoryActorType.Passer, UID, wayId });
    passer.node.setPosition(start.x, start.y);
    passer.node.zIndex = MapRoadUtils.instance.depthAt(start.x, start.y);
  }
}
