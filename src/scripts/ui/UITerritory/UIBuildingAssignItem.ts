/*
 * Fills one row of a list of heroes for a building and carries out the tap on its button. Each
 * time the row gets data, the hero's job is compared with the building's, and either the button or
 * a line of refusal is shown. A tap sends a hero without a workplace at once; one who has a
 * workplace goes through a confirming window first. Both ways end in the same private step, which
 * moves him, shows the result and closes the window for assigning.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { JobType } from '@content/kinds/heroes';
import { EnumAudio } from '@content/kinds/sounds';
import type { Node, RichText } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { sendHero } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { houseOn } from '@game/rules/houses';
import { ListViewItem } from '../common/ListViewItem';
import type { Worker } from './Worker';

export interface BuildingAssignItemData {
  heroID: string;
  /** The building that looks for a hero. */
  buildingID: string;
  chapterID: string;
}

/** A hero who might work in the building, with the button that sends him there. */
export class UIBuildingAssignItem extends ListViewItem<BuildingAssignItemData> {
  m_worker!: Worker;
  m_assignBtn!: ActionButton;
  /** Says why the hero can't work here. */
  m_unassignLabel!: RichText;

  /** Where the guide points. */
  get AssignBtn(): Node {
    return this.m_assignBtn.node;
  }

  /**
   * Looked up at each use and never kept, so it follows the row when that gets other data.
   */
  private get building(): ItemModel_Building | null {
    const { data } = this;
    return data ? GameDataManager.Instance.ChapterData.GetBuildingData(data.chapterID, data.buildingID) : null;
  }

  override onLoad(): void {
    this.m_assignBtn.onClick(this.OnClickAssign, this);
    this.m_worker.m_auto.m_button.onClick(() => {
      this.m_worker.explainAuto(this.data?.buildingID ?? '', Boolean(this.building?.IsAutoProduceCoins()));
    });
    // The event may carry the hero's ID as a number, hence the String() before comparing. Rows of
    // other heroes ignore it.
    const refresh = (_name: string, heroID: string | number) => {
      if (this.data && String(heroID) === this.data.heroID) this.onSetData(this.data, this.index);
    };
    EventDispacher.Instance.Register(GEvent.UpgradeHeroLevel, refresh, this);
    EventDispacher.Instance.Register(GEvent.UpgradeHeroStar, refresh, this);
  }

  override onSetData(data: BuildingAssignItemData, index: number): void {
    super.onSetData(data, index);
    this.m_worker.Show(data.heroID, data.buildingID, { IsShowWorking: true });
    const job = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, data.heroID)?.JobType ?? JobType.None;
    // A building without a house entry yields undefined here, which equals no job, so the hero is
    // refused.
    const isFit = houseOn(data.buildingID)?.JobType === job;
    this.m_assignBtn.node.active = isFit;
    this.m_unassignLabel.node.active = !isFit;
    const jobType = t(`hero.JobType${JobType[job]}`);
    this.m_unassignLabel.text = isFit ? '' : t('building.onlyAssignToJobTypeBuilding', { jobType });
  }

  OnClickAssign(): void {
    const { data, building } = this;
    if (!data || !building) return;
    const workplace = LevelManager.Instance.GetCurrentChapter().GetHeroAssignedLvBuildingID(data.heroID);
    if (!workplace) {
      this.assign(building, data.heroID);
      return;
    }
    UIManager.Instance.ShowWindow(WindowID.UIBuildingHeroReassign, {
      fromLvBuildingID: workplace,
      toLvBuildingID: data.buildingID,
      heroID: data.heroID,
      // Building and hero are those of the tap, so the answer still concerns them if the row has
      // been given other data meanwhile.
      confirmCb: () => this.assign(building, data.heroID),
    });
  }

  /**
   * The tips window gets the outputs and automatic states from sendHero's result. Equal outputs
   * count as a gain: 100 before and 100 after give isAssign true, while 100 and 90 give false.
   */
  private assign(building: ItemModel_Building, heroID: string): void {
    const change = sendHero(building, heroID);
    const ui = UIManager.Instance;
    ui.ShowWindow(WindowID.UIBuildingAssignTips, { isAssign: change.LastOutput.lte(change.NowOutput), ...change });
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Hero_Replace);
    ui.DestroyWindow(WindowID.UIBuildingAssign);
    EventDispacher.Instance.Dispach(GEvent.Guide_DisPatch);
    EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
  }
}
