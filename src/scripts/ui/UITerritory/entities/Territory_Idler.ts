/*
 * Fades a figure in while its hero's idle pictures load, then loops them.
 */
import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { type ActorData, Territory_Actor } from './Territory_Actor';

/** A hero who stands about in the town. */
export class Territory_Idler extends Territory_Actor {
  override Init(data: ActorData): void {
    // Comes first: it sets the ItemID looked up below and the UID that a late atlas is checked
    // against.
    super.Init(data);
    this.ShowUpAnimated();
    const hero = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, this.ItemID);
    if (hero) this.InitSpFramesAnim(`${ResUtils.GetTerritoryActorSpPath(hero.Model)}_idle`, 'idle');
  }
}
