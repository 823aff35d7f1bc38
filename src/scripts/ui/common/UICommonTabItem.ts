import { Component, type Sprite } from '@engine';
import type { AtlasSpriteRes } from '@game/Managers/AtlasManager';

/** How a tab looks while it is open, or while it is not. */
export interface UITabItemStyle {
  BgSpriteRes?: AtlasSpriteRes;
  FgSpriteRes?: AtlasSpriteRes;
}

/** A tab button with a picture for each state. Its owner decides which tab is open and tells the tabs. */
export class UICommonTabItem extends Component {
  m_bgIcon: Sprite | undefined;
  m_fgIcon: Sprite | undefined;
  SelectedTabStyle: UITabItemStyle = {};
  DeselectTabStyle: UITabItemStyle = {};

  private m_index = 0;
  private m_currentTabStyle: UITabItemStyle = {};
  private m_selectFunc: ((index: number) => void) | undefined;

  get TabIndex(): number {
    return this.m_index;
  }

  override onLoad(): void {
    this.node.on('click', this.OnSelected, this);
  }

  Init(index: number | string): void {
    this.m_index = Number.parseInt(String(index), 10);
    this.m_currentTabStyle = this.DeselectTabStyle;
  }

  SetSelected(isSelected: boolean): void {
    this.m_currentTabStyle = isSelected ? this.SelectedTabStyle : this.DeselectTabStyle;
    this.UpdateTabItemUI();
  }

  SetSelectFunc(callback: (index: number) => void): void {
    this.m_selectFunc = callback;
  }

  OnSelected(): void {
    this.m_selectFunc?.(this.m_index);
  }

  UpdateTabItemUI(): void {
    const style = this.m_currentTabStyle;
    const show = (sprite: Sprite | undefined, picture: AtlasSpriteRes | undefined) => {
      picture?.LoadSpriteFrame((frame) => {
        // By the time it arrives another tab may be open.
        if (frame && sprite?.isValid && style === this.m_currentTabStyle) sprite.frame = frame;
      });
    };
    show(this.m_bgIcon, style.BgSpriteRes);
    show(this.m_fgIcon, style.FgSpriteRes);
  }
}
