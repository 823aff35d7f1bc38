import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { EditBox } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { numberIn, UIGMItem } from './UIGMItem';

const MINUTE = 60;

/** Lets time pass for what the player owns, or stops it. */
export class UIGMItem_Time extends UIGMItem {
  m_minutesField!: EditBox;
  m_addTimeBtn!: ActionButton;
  m_buildingMinutesField!: EditBox;
  m_addBuildTimeBtn!: ActionButton;
  m_pauseBtn!: ActionButton;

  override onLoad(): void {
    this.m_addTimeBtn.onClick(this.OnClickAddTimeBtn, this);
    this.m_addBuildTimeBtn.onClick(this.OnClickAddBuildTimeBtn, this);
    this.m_pauseBtn.onClick(this.OnClickPauseTimeBtn, this);
  }

  override Init(): void {
    this.m_pauseBtn.text = GameDataManager.Instance.IsUpdateLogic() ? '时间暂停' : '时间恢复';
  }

  /** Second by second, for everything that counts them. */
  OnClickAddTimeBtn(): void {
    const minutes = numberIn(this.m_minutesField);
    if (minutes) GameDataManager.Instance.ElapseUpdateSeconds(minutes * MINUTE);
  }

  /** In one step, which is enough for the work in the buildings. */
  OnClickAddBuildTimeBtn(): void {
    const minutes = numberIn(this.m_buildingMinutesField);
    if (minutes) GameDataManager.Instance.ElapseFrameUpdateTotalSeconds(minutes * MINUTE);
  }

  OnClickPauseTimeBtn(): void {
    const game = GameDataManager.Instance;
    game.SetUpdateLogic(!game.IsUpdateLogic());
    this.Init();
  }
}
