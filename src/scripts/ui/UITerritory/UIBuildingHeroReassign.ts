/*
 * Shows a hero between the building he would leave and the one he would join, and passes the
 * player's answer on. The buttons and the mask all lead to one closing step, which runs the
 * matching callback if there is one; the close button and the mask run none, not even cancelCb.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, Sprite } from '@engine';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { TerritoryUtils } from '@game/rules/TerritoryUtils';
import { UIBase } from '../common/UIBase';
import type { UIHeroFace } from '../UIHero/UIHeroFace';

export interface BuildingHeroReassignData {
  fromLvBuildingID: string;
  toLvBuildingID: string;
  heroID: string;
  confirmCb?: () => void;
  cancelCb?: () => void;
}

/** Asks before a hero leaves one building for another. */
export class UIBuildingHeroReassign extends UIBase<BuildingHeroReassignData> {
  override UIType = UIType.Dialog;

  m_heroItem!: UIHeroFace;
  m_fromBuilding!: Sprite;
  m_toBuilding!: Sprite;
  m_closeBtn!: Button;
  m_cancelBtn!: ActionButton;
  m_confirmBtn!: ActionButton;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    // The callback is looked up at the tap, so it belongs to the data shown then.
    this.m_confirmBtn.onClick(() => this.answer(this.ShowData?.confirmCb));
    this.m_cancelBtn.onClick(() => this.answer(this.ShowData?.cancelCb));
    this.m_closeBtn.onClick(() => this.answer());
    this.OnClickMask(() => this.answer());
  }

  override Show(data?: BuildingHeroReassignData): void {
    super.Show(data);
    if (!data) return;
    this.m_heroItem.Init({ ItemID: data.heroID, IsShowDescrible: false });
    showHouse(this.m_fromBuilding, data.fromLvBuildingID);
    showHouse(this.m_toBuilding, data.toLvBuildingID);
  }

  private answer(callback?: () => void): void {
    // Without this check a second tap during the closing animation would run the callback again.
    if (this.IsClosing) return;
    this.PlayClickAudio();
    callback?.();
    this.RemoveSelf();
  }
}

function showHouse(sprite: Sprite, levelBuildingID: string): void {
  const path = TerritoryUtils.GetBuildingResPath(levelBuildingID);
  // Without a path the sprite keeps the picture it had.
  if (path) sprite.picture = path;
}
