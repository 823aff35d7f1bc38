/*
 * Fills a still picture from its row in the decoration table; the base class then loads and sizes
 * it.
 */
import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { type PictureData, Territory_Picture } from './Territory_Picture';

/** Something that stands in the town for its looks. */
export class Territory_DecoBuilding extends Territory_Picture<Territory_DecoBuilding> {
  override Init(data: PictureData<Territory_DecoBuilding>): void {
    super.Init(data);
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.decoration, this.ItemID);
    if (!row) return;
    this.ItemName = row.Name;
    // Set before InitSprite, which scales the picture by it on arrival.
    this.modelScale = row.Scale;
    this.InitSprite(row.ResPath);
  }
}
