import type { ActionButton, TabBar } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { JobType } from '@content/kinds/heroes';
import type { LevelBuildingRow } from '@content/rows';
import {
  type Button,
  forever,
  type Label,
  type Node,
  type Prefab,
  run,
  type ScrollView,
  type Sprite,
  scaleTo,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { recallHero } from '@game/deeds/town';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { BuildSkillUtils } from '@game/GameData/BuildSkillUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { UIManager } from '@game/Managers/UIManager';
import { houseOn, houseText } from '@game/rules/houses';
import { BigNumber } from 'bignumber.js';
import type { FingerTip } from '../common/FingerTip';
import { ListView } from '../common/ListView';
import { UIBase } from '../common/UIBase';
import { goToChests } from '../mainTask/taskWays';
import { HeroUtils } from '../UIHero/HeroUtils';
import type { BuildingAssignItemData, UIBuildingAssignItem } from './UIBuildingAssignItem';
import { UIBuildingAssignTab } from './UIBuildingConstants';
import type { BuildingData } from './UIBuildingLevelUp';
import type { Worker } from './Worker';

/** The window needs a moment to stand before its list is filled. */
const LIST_DELAY = 0.1;

/** Sends a hero to work in a building, or calls the one who works there back. */
export class UIBuildingAssign extends UIBase<BuildingData> {
  m_buildingNameLabel!: Label;
  m_jobTypeIcon!: Sprite;
  m_closeBtn!: Button;

  /** The hero at work, or the empty place. */
  m_worker!: Worker;
  m_workerGroup!: Node;
  m_emptyGroup!: Node;
  m_recallBtn!: ActionButton;
  finger_spriteAnim!: FingerTip;

  m_tabs!: TabBar;
  m_scroll!: ScrollView;
  m_itemPrefab!: Prefab<UIBuildingAssignItem>;
  m_emptyList!: Node;
  m_gotoBtn!: ActionButton;

  /** The finger asks for the hero's next level; his own page goes on with that. */
  IsPlayFinger = false;

  private m_lvBuildingID = '';
  private m_chapterID = '';
  private m_buildingData: ItemModel_Building | null = null;
  private m_tabIndex = UIBuildingAssignTab.None;
  private m_lastOutPut = new BigNumber(0);
  private m_listView: ListView<BuildingAssignItemData, UIBuildingAssignItem> | null = null;

  private get place(): LevelBuildingRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, this.m_lvBuildingID);
  }

  private get heroID(): string | null {
    const building = this.m_buildingData;
    return building?.IsAssignedHero() ? String(building.AssignHero) : null;
  }

  /** The hero at work can't rise before he has another star. */
  private get IsOverLevelLimit(): boolean {
    const hero = GameDataManager.Instance.HeroData.GetHeroDataByID(this.heroID);
    if (!hero) return false;
    const config = ConfigManager.Instance;
    const highest = config.GetConfigByType(ConfigType.HeroStar, hero.HeroStarID)?.MaxLevel ?? 0;
    return hero.HeroLevel >= highest || !config.GetConfigByType(ConfigType.HeroLevelUp, hero.HeroLevel);
  }

  override onLoad(): void {
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_recallBtn.onClick(this.OnClickRecall, this);
    this.m_gotoBtn.onClick(this.OnClickGoto, this);
    this.m_worker.m_auto.m_button.onClick(() => {
      this.m_worker.explainAuto(this.m_lvBuildingID, Boolean(this.m_buildingData?.IsAutoProduceCoins()));
    });
    this.m_tabs.onChoose = (index) => {
      this.PlayClickAudio();
      this.selectTab(index + 1);
    };

    const events = EventDispacher.Instance;
    for (const event of [GEvent.BuildingAssignHero, GEvent.BuildingRecallHero] as const) {
      events.Register(event, (_name, { buildingID }) => buildingID === this.m_lvBuildingID && this.showWorker(), this);
    }
    const isHere = (heroID: string | number) => String(heroID) === this.heroID;
    events.Register(GEvent.UpgradeHeroLevel, (_name, heroID) => isHere(heroID) && this.showWorker(true), this);
    events.Register(GEvent.UpgradeHeroStar, (_name, heroID) => isHere(heroID) && this.showWorker(), this);
    events.Register(GEvent.HideBuildingAssignFingerTips, () => this.finger_spriteAnim.stop(), this);
  }

  override onDestroy(): void {
    UIManager.Instance.HideUISkillTips();
  }

  override Show(data?: BuildingData): void {
    super.Show(data);
    if (!data) return;
    this.m_lvBuildingID = String(data.ItemID);
    this.m_chapterID = data.ChapterID;
    this.m_buildingData = GameDataManager.Instance.ChapterData.GetBuildingData(data.ChapterID, data.ItemID);
    this.showTitle();
    this.showWorker();
    this.scheduleOnce(() => this.buildList(), LIST_DELAY);
    // The windows that taps open here are loaded ahead.
    UIManager.Instance.PreloadWindows([WindowID.UIBuildingAssignTips, WindowID.UIBuildingHeroReassign]);
  }

  /** A row of the list as far as it is in view. */
  GetItem(index: number): UIBuildingAssignItem | null {
    return this.m_listView?.get_item(index) ?? null;
  }

  private showTitle(): void {
    const house = houseOn(this.m_lvBuildingID);
    if (!house) return;
    this.m_buildingNameLabel.text = houseText(this.m_lvBuildingID, 'Name');
    this.m_jobTypeIcon.picture = `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(house.JobType)}`;
  }

  // The hero at work

  private showWorker(hasRisen = false): void {
    const { heroID, m_buildingData: building, place } = this;
    this.m_workerGroup.active = heroID !== null;
    this.m_emptyGroup.active = heroID === null;
    if (!heroID || !building) {
      this.finger_spriteAnim.stop();
      return;
    }
    this.m_worker.Show(heroID, this.m_lvBuildingID, { isBuildingAssign: true });
    if (!place) return;
    this.askForLevels(heroID);
    const output = building.GetBuildingOutput();
    if (hasRisen && GameDataManager.Instance.HeroData.GetHeroLevelByID(heroID) === place.AutoLevel) {
      UIManager.Instance.ShowWindow(WindowID.UIBuildingAssignTips, {
        isAssign: this.m_lastOutPut.lte(output),
        LastOutput: this.m_lastOutPut,
        NowOutput: output,
        wasAuto: false,
        isAuto: building.IsAutoProduceCoins(),
        noShowOuput: true,
      });
    }
    this.m_lastOutPut = output;
  }

  /** As long as the hero can't run the building by himself, its sign pulses, and the finger shows what he can have. */
  private askForLevels(heroID: string): void {
    const { node: sign } = this.m_worker.m_auto.m_button;
    sign.stopActions();
    sign.scale = 1;
    if (this.m_worker.isAble) {
      this.finger_spriteAnim.stop();
      return;
    }
    run(sign, forever(scaleTo(0.5, 1), scaleTo(0.5, 1.1)));
    const { HeroData, Token } = GameDataManager.Instance;
    const level = HeroData.GetHeroLevelByID(heroID);
    const price = ConfigManager.Instance.GetConfigByType(ConfigType.HeroLevelUp, level)?.CostNum;
    const canRise = !this.IsOverLevelLimit || HeroData.CheckIsCanStarUpByID(heroID);
    if (price === undefined || Token.lt(price || 0) || !canRise) return;
    this.IsPlayFinger = true;
    this.finger_spriteAnim.play();
  }

  OnClickRecall(): void {
    this.PlayClickAudio();
    this.finger_spriteAnim.stop();
    const change = this.m_buildingData && recallHero(this.m_buildingData);
    if (!change) {
      UIManager.Instance.ShowTips(t('building.noAssignHeroRecall'));
      return;
    }
    UIManager.Instance.ShowWindow(WindowID.UIBuildingAssignTips, { isAssign: false, ...change });
    this.RemoveSelf();
  }

  // The heroes to choose from

  private buildList(): void {
    this.m_listView ??= new ListView();
    this.m_listView.InitData({ scrollview: this.m_scroll, item_tpl: this.m_itemPrefab, gap_y: 5, padding_top: 6 });
    this.m_tabIndex = UIBuildingAssignTab.None;
    this.selectTab(UIBuildingAssignTab.Available);
  }

  private selectTab(tab: UIBuildingAssignTab): void {
    if (tab === this.m_tabIndex || !this.m_listView) return;
    this.m_tabIndex = tab;
    this.m_tabs.index = tab - 1;
    this.m_scroll.stop();
    this.RefreshListData(this.m_listView);
  }

  private RefreshListData(list: ListView<BuildingAssignItemData, UIBuildingAssignItem>): void {
    const { place, m_lvBuildingID: buildingID, m_chapterID: chapterID } = this;
    if (!place) {
      console.error(`RefreshListData get lvBuildConf failed id:${buildingID}`);
      return;
    }
    const kind = ConfigManager.Instance.GetConfigByType(ConfigType.Building, place.BuildingID);
    if (!kind) {
      console.error(`RefreshListData get buildingConfig failed id:${place.BuildingID}`);
      return;
    }
    const { HeroData, ChapterData } = GameDataManager.Instance;
    const chapter = ChapterData.GetChapter(chapterID);
    const isAvailable = this.m_tabIndex === UIBuildingAssignTab.Available;
    const ofSchool = HeroData.GetHeroIDListByJobType(kind.JobType);
    const others = [JobType.Internal, JobType.External, JobType.Posion].filter((job) => job !== kind.JobType);
    const heroes = isAvailable
      ? ofSchool.filter((id) => id !== this.heroID)
      : others
          .flatMap((job) => HeroData.GetHeroIDListByJobType(job))
          .filter((id) => !chapter?.IsHeroAssignedBuilding(id));
    this.m_emptyList.active = isAvailable && ofSchool.length === 0;
    const isFree = (heroID: string) => !chapter?.IsHeroAssignedBuilding(heroID);
    const ranked = byWorth(heroes, buildingID);
    // Free heroes first: none has to leave another building for this one.
    const listed = [...ranked.filter(isFree), ...ranked.filter((heroID) => !isFree(heroID))];
    list.set_data(listed.map((heroID) => ({ heroID, buildingID, chapterID })));
  }

  OnClickGoto(): void {
    this.PlayClickAudio();
    goToChests();
  }
}

/** Sorts heroes by what they bring the building, then by how fast they work. */
function byWorth(heroes: readonly string[], levelBuildingID: string): string[] {
  const { HeroData } = GameDataManager.Instance;
  const worth = new Map(
    heroes.map((id) => {
      const [level, star] = [HeroData.GetHeroLevelByID(id), HeroData.GetHeroStarByID(id)];
      const income = ActorUtils.CalculateIncomeAddValue(id, level, star, levelBuildingID);
      const isFaster = BuildSkillUtils.GetHeroSkillProduceSpeedUp(levelBuildingID, id) > 1;
      return [id, { income, isFaster }];
    }),
  );
  return [...heroes].sort((one, other) => {
    const [first, second] = [worth.get(one)!, worth.get(other)!];
    return (
      second.income - first.income || Number(second.isFaster) - Number(first.isFaster) || Number(one) - Number(other)
    );
  });
}
