/*
 * Offers the portraits from the config and marks one as chosen. A tap on a portrait changes the
 * choice within the dialog alone; the user data is written when the change button is pressed. Each
 * Show starts again from the portrait in use, so a choice that was not confirmed is dropped.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Layout, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { chosenPortrait } from './playerFace';
import type { UIChangeAvatarItem } from './UIChangeAvatarItem';

/** Lets the player choose his portrait. */
export class UIChangeAvatarDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_faces!: Layout;
  m_itemPrefab!: Prefab<UIChangeAvatarItem>;
  m_changeBtn!: ActionButton;
  m_closeBtn!: Button;

  private m_headConfID = '';
  private m_items: UIChangeAvatarItem[] = [];

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_changeBtn.onClick(this.OnClickChange, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    // Items are made once and kept for later openings. They must exist before the selection below,
    // which marks just the items it finds and does nothing when the same portrait is chosen again.
    if (!this.m_items.length) this.m_items = this.makeItems();
    this.select(chosenPortrait());
  }

  private makeItems(): UIChangeAvatarItem[] {
    const portraits = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Headportrait) ?? {});
    const items = portraits
      .sort((one, other) => Number(one) - Number(other))
      .map((itemID) => {
        const item = this.m_itemPrefab.make();
        this.m_faces.node.addChild(item.node);
        item.Init({ itemID });
        // An item reports its tap here, so that the dialog can take the mark off the others.
        item.OnSelectedItem = ({ m_itemID }) => this.select(m_itemID);
        return item;
      });
    this.m_faces.layoutNow();
    return items;
  }

  private select(portrait: string): void {
    if (portrait === this.m_headConfID) return;
    this.m_headConfID = portrait;
    // Each item gets the chosen ID, the one that loses its mark as well as the new one.
    for (const item of this.m_items) item.Selected(portrait);
  }

  private OnClickChange(): void {
    this.PlayClickAudio();
    const { UserData } = GameDataManager.Instance;
    UserData.UserAvatar = this.m_headConfID;
    UserData.SaveData();
    UIManager.Instance.ShowTips(t('main.changeSuccess'));
    // Sent after the new portrait is stored, so that listeners who read the user data find it
    // there.
    EventDispacher.Instance.Dispach(GEvent.UpdateUserInfo);
    this.RemoveSelf();
  }
}
