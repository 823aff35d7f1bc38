import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, Sprite } from '@engine';
import { Component } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hasNews, isOpen, type Place, townThatOpens } from '@game/deeds/jianghu';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { pulse } from '../common/pulse';
import { UILevelType } from './UILevelUtils';

/** A window of the page into one of the jianghu's places: closed until the player has come far enough. */
export abstract class UIJianghuItem extends Component {
  UILevelType = UILevelType.None;

  /** Lies over the card while it is locked, and takes its touches. */
  m_lockContainer!: Button;
  m_lockLabel!: Label;
  m_redPoint!: Node;
  m_picture!: Sprite;
  /** The inhabitants, who are only there when the place is open. */
  m_inhabitants!: Node;

  protected abstract readonly place: Place;

  get IsLock(): boolean {
    return !isOpen(this.place);
  }

  override onLoad(): void {
    this.m_lockContainer.onClick(this.OnClickLock, this);
    EventDispacher.Instance.Register(GEvent.UpdateRedPoints, this.UpdateRedPoints, this);
  }

  override onEnable(): void {
    this.Init();
  }

  /** Brings the card up to date. */
  Init(): void {
    const { IsLock } = this;
    this.m_lockContainer.node.active = IsLock;
    this.m_lockLabel.text = t('jianghu.unlockLevel', { value: townThatOpens(this.place) });
    this.m_picture.grey = IsLock;
    this.m_inhabitants.active = !IsLock;
    this.UpdateRedPoints();
  }

  UpdateRedPoints(): void {
    this.m_redPoint.active = hasNews(this.place);
    pulse(this.m_redPoint);
  }

  OnClickLock(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (this.IsLock) this.tellLock();
  }

  protected tellLock(): void {
    UIManager.Instance.ShowTips(t('jianghu.unlockFuben', { value: townThatOpens(this.place) }));
  }
}
