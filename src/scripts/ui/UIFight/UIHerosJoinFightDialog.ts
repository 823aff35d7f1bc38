import { EnumAudio } from '@content/kinds/sounds';
import type { TextKey } from '@content/texts';
import { Component, type Label, type Prefab, type ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { type Course, chapterIdOf, mayJoin, powerAskedBy, WULIN } from '@game/deeds/gauntlet';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { ChallengeType } from '@game/rules/FightUtils';
import { UIHeroState } from '@game/rules/heroes';
import { ListView, ListViewDir } from '../common/ListView';
import type { JoinCandidate, UIHeroItem_JoinFight } from '../UIHero/UIHeroItem_JoinFight';
import { courseOfNow } from './courseOfNow';

/** The row of cards from which the player chooses who fights. The line-up itself is kept by `EmbattleManager`. */
export class UIHerosJoinFightDialog extends Component {
  m_HeroItemsScroll!: ScrollView;
  m_HeroItemPrefab!: Prefab<UIHeroItem_JoinFight>;
  /** Says why no hero may fight, when the list is empty. */
  m_emptyLabel!: Label;

  private readonly list = new ListView<JoinCandidate, UIHeroItem_JoinFight>();
  private candidates: JoinCandidate[] = [];

  /** The cards in view, in their order. */
  get HeroItems(): UIHeroItem_JoinFight[] {
    return this.list.renderedItems;
  }
  /** All heroes who can be chosen, the strongest first. */
  get Candidates(): readonly JoinCandidate[] {
    return this.candidates;
  }

  override onLoad(): void {
    const events = EventDispacher.Instance;
    events.Register(GEvent.HeroGoFight, (_, { ItemID }) => this.mark(ItemID, true), this);
    events.Register(GEvent.HeroExitFight, (_, { ItemID }) => this.mark(ItemID, false), this);
    // A hero was healed, or brought back.
    events.Register(GEvent.UpdateHeroFightItemUI, () => this.refresh(), this);
  }

  Init(): void {
    const record = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
    const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated);
    const course = courseOfNow();
    this.candidates = heroes
      .filter((heroID) => !course || mayJoin(course, heroID))
      .map((heroID) => record.GetEntry(heroID, -1))
      .map((entry) => ({
        ...entry,
        FightPower: ActorUtils.CalculateHeroFightPower(entry.ItemLevel, entry.ItemStar),
        IsSelected: false,
        course,
        choose: this.choose,
      }))
      .sort((one, other) => other.FightPower - one.FightPower || Number(one.ItemID) - Number(other.ItemID));
    for (const { ItemID } of EmbattleManager.Instance.GetHerosInFight()) {
      const chosen = this.candidates.find((one) => one.ItemID === ItemID);
      if (chosen) chosen.IsSelected = true;
    }
    this.list.InitData({
      scrollview: this.m_HeroItemsScroll,
      item_tpl: this.m_HeroItemPrefab,
      direction: ListViewDir.Horizontal,
      gap_x: 14,
      padding_left: 18,
      padding_right: 18,
    });
    this.list.set_data(this.candidates);
    this.m_emptyLabel.text = this.candidates.length || !course ? '' : whyNobody(course);
  }

  FindHeroItemByItemID(heroID: string): UIHeroItem_JoinFight | null {
    return this.list.find_item(({ ItemID }) => ItemID === heroID);
  }

  private readonly choose = ({ ItemID, IsSelected }: JoinCandidate): void => {
    const lineup = EmbattleManager.Instance;
    if (IsSelected) lineup.SetHeroExitFight(ItemID);
    else if (!lineup.IsFightingHerosFull()) {
      AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Hero_Replace);
      lineup.SetHeroGoFight(ItemID);
    }
  };

  private refresh(): void {
    for (const card of this.list.renderedItems) card.UpdateItemUI();
  }

  private mark(heroID: string, isSelected: boolean): void {
    const index = this.candidates.findIndex(({ ItemID }) => ItemID === heroID);
    if (index < 0) return;
    this.candidates[index].IsSelected = isSelected;
    this.list.reload_item(index);
  }
}

const whyNobody = (course: Course): string =>
  course.mode === WULIN.mode
    ? t('jianghu.nobodyStrong', { power: StringUtils.NumberFormatter(powerAskedBy(chapterIdOf(course))) })
    : t('jianghu.nobodyOfSchool', { school: t(`hero.JobType${ChallengeType[course.type]}` as TextKey) });
