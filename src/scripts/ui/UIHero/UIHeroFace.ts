import type { StarRow } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { HeroQuality } from '@content/kinds/heroes';
import { EnumAudio } from '@content/kinds/sounds';
import type { HeroRow } from '@content/rows';
import { Button, Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import type { UIHeroState } from '@game/rules/heroes';
import { houseOn } from '@game/rules/houses';
import { UIUtils } from '../common/UIUtils';
import { HeroUtils } from './HeroUtils';
import { copyWords, introduce } from './promisedHeroes';

export interface HeroItemData {
  ItemID: string | number;
  /** Cards of heroes whom the player has can hint at what can be raised. */
  HeroState?: UIHeroState;
  /** Keeps its colours also when the player hasn't won the hero. */
  IsNoGray?: boolean;
  /** Tells in which building of the town the hero works. */
  IsShowWorking?: boolean;
  /** The hero whom the dispatch window shows at work. */
  isBuildingAssign?: boolean;
  /** A tap leads to the hero's page; so it does unless this is false. */
  IsShowDescrible?: boolean;
  /** The hero as he is when he joins, not as the player has trained him. */
  IsShowInitData?: boolean;
}

/** A hero's face on a tile, with his level and stars. A tap leads to his page. */
export class UIHeroFace extends Component {
  m_bg!: Sprite;
  m_portrait!: Sprite;
  m_jobIcon!: Sprite;
  m_levelLabel!: Label;
  m_stars!: StarRow;
  /** The small sign of the building where the hero works. */
  m_workIcon!: Sprite;
  m_workNode!: Node;
  /** What the copy of a promised hero is good for. */
  m_copyNode!: Node;
  m_copyLabel!: Label;

  Quality = HeroQuality.None;
  IsShowDescrible = true;
  Data: HeroItemData = { ItemID: '' };
  private isPromised = false;

  get ItemID(): string {
    return String(this.Data.ItemID);
  }

  /** The player hasn't won the hero. */
  get IsLock(): boolean {
    return GameDataManager.Instance.HeroData.GetHeroNumByID(this.ItemID) <= 0;
  }

  protected get row(): HeroRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Hero, this.ItemID);
  }

  /** Level and star that the tile shows. */
  protected get rank(): { level: number; star: number } {
    const { HeroData } = GameDataManager.Instance;
    if (this.Data.IsShowInitData) return { level: 1, star: this.row?.BeginStar ?? 0 };
    return { level: HeroData.GetHeroLevelByID(this.ItemID), star: HeroData.GetHeroStarByID(this.ItemID) };
  }

  override onLoad(): void {
    this.getComponent(Button)?.onClick(this.OnClickSelf, this);
  }

  Init(data: HeroItemData): void {
    this.Data = data;
    this.IsShowDescrible = data.IsShowDescrible ?? true;
    const { row } = this;
    if (!row) return;
    this.Quality = row.Quality;
    this.showPictures(row);
    const job = HeroUtils.GetHeroJobTypeSpriteNameByType(row.JobType);
    if (job) this.m_jobIcon.picture = `hero:${job}`;
    this.showRank();
    if (!data.IsNoGray) UIUtils.SetSpriteStates(this.node, this.IsLock, true);
    this.InitWorkState();
  }

  /** The hero can still be had here. If the player has him already, the tile says what his copy is good for. */
  promise(isOpen = true): void {
    this.isPromised = isOpen;
    const words = isOpen ? copyWords(this.ItemID) : '';
    this.m_copyNode.active = words !== '';
    this.m_copyLabel.text = words;
  }

  /** The hero has been trained. */
  UpdateUI(): void {
    if (this.row) {
      this.showRank();
      UIUtils.SetSpriteStates(this.node, this.IsLock, true);
    }
    this.InitWorkState();
  }

  InitWorkState(): void {
    const chapter = LevelManager.Instance.GetCurrentChapter();
    const workplace = this.Data.IsShowWorking && chapter?.GetHeroAssignedLvBuildingID(this.ItemID);
    this.m_workNode.active = Boolean(workplace);
    const house = workplace && houseOn(workplace);
    if (house) this.m_workIcon.picture = `smallBuildIcon:${house.SmallResPath}`;
  }

  OnClickSelf(): void {
    if (!this.IsShowDescrible || !this.row) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (this.isPromised) introduce({ ItemID: this.ItemID });
    else UIManager.Instance.ShowWindow(WindowID.UIHeroInfoDialog, { ItemID: this.ItemID });
    EventDispacher.Instance.Dispach(GEvent.Guide_ClickHeroInfo);
    if (this.Data.isBuildingAssign) EventDispacher.Instance.Dispach(GEvent.HideBuildingAssignFingerTips);
  }

  protected showPictures(row: HeroRow): void {
    const frame = HeroUtils.GetHeroIconBgNameByQuality(row.Quality);
    if (frame) this.m_bg.picture = `hero:${frame}`;
    this.m_portrait.picture = `heroIcon:${row.mapIcon}`;
  }

  protected showRank(): void {
    const { level, star } = this.rank;
    this.m_levelLabel.text = String(level);
    this.m_stars.count = ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, star)?.StarNum ?? 1;
  }
}
