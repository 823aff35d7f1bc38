import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the smith who breaks eggs, and tells how many are left today. */
export class UISmashEggItem extends UIPlaceItem {
  protected override readonly place = 'egg';
  protected override readonly window = WindowID.UISmashEgg;

  protected override get note(): string {
    const num = GameDataManager.Instance.GetDataByType(SaveDataType.SmashEgg).GetTotalRemainNum();
    return t('smashEgg.remainNum', { num });
  }

  override onLoad(): void {
    super.onLoad();
    EventDispacher.Instance.Register(GEvent.UpdateSmashGoldTimes, this.UpdateNote, this);
    EventDispacher.Instance.Register(GEvent.UpdateSmashSilverTimes, this.UpdateNote, this);
  }
}
