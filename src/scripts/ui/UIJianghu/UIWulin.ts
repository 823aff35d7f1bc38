import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { isAtEnd, WULIN } from '@game/deeds/gauntlet';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { FightMode } from '@game/rules/FightMode';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the journey through the Wulin. */
export class UIWulin extends UIPlaceItem {
  protected override readonly place = 'wulin';
  protected override readonly window = WindowID.UIWulinDuplicateDialog;
  protected override readonly windowData = { fightMode: FightMode.WulinDuplicate };

  override onLoad(): void {
    super.onLoad();
    EventDispacher.Instance.Register(GEvent.UpdateWulinCD, this.UpdateNote, this);
  }

  protected override get note(): string {
    return isAtEnd(WULIN) ? '' : this.untilReset(GameDataManager.Instance.DuplicateData.WulinCD);
  }
}
