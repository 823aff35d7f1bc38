/*
 * Fills the card of one hero who can be picked for a fight, and answers taps on it. onSetData
 * writes everything once and calls UpdateItemUI, which can also run alone when only wounds have
 * changed. UpdateItemUI and OnClickCard both ask hasFallen, so a card that looks fallen leads to
 * askToRevive and the others to the choose callback. Without a course no hero counts as wounded or
 * fallen.
 */
import { ConfigType } from '@content/ConfigType';
import { assets, type Button, type Label, type Node, type ProgressBar, type Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { hasVideos } from '@game/Common/miniGame';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { type Course, fightersOf, hasFallen, whyNoRevive } from '@game/deeds/gauntlet';
import type { JoinActorData } from '@game/rules/FightUtils';
import { ListViewItem } from '../common/ListViewItem';
import { UIUtils } from '../common/UIUtils';
import { askToRevive } from '../UIFight/askToRevive';
import type { UIFightInfo_Skill } from '../UIFight/UIFightInfo_Skill';
import { HeroUtils } from './HeroUtils';

/** A hero who can be sent onto the field. */
export interface JoinCandidate extends JoinActorData {
  FightPower: number;
  IsSelected: boolean;
  /** The gauntlet through which the heroes carry their wounds. */
  course?: Course;
  /** Called when his card is tapped. */
  choose: (hero: JoinCandidate) => void;
}

/** The card of a hero in the row below the battlefield. */
export class UIHeroItem_JoinFight extends ListViewItem<JoinCandidate> {
  m_button!: Button;
  m_icon!: Sprite;
  m_bgSprite!: Sprite;
  m_typeSprite!: Sprite;
  m_jobTypeSprite!: Sprite;
  m_powerLabel!: Label;
  /** A tick in front of the card, and the light behind it. */
  m_selectedNode!: Node;
  m_halo!: Node;
  m_heroSkillContainer!: UIFightInfo_Skill;
  m_hpProgressBar!: ProgressBar;
  /** Lies over the card of a fallen hero, and shows what would bring him back. */
  m_adBtn!: Node;
  m_adIcon!: Sprite;

  get ItemID(): string {
    return this.data?.ItemID ?? '';
  }
  get FightPower(): number {
    return this.data?.FightPower ?? 0;
  }
  get IsSelected(): boolean {
    return this.data?.IsSelected ?? false;
  }

  override onLoad(): void {
    this.m_button.onClick(this.OnClickCard, this);
  }

  override onSetData(data: JoinCandidate, index: number): void {
    super.onSetData(data, index);
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, data.ItemID);
    this.m_powerLabel.text = StringUtils.NumberFormatter(data.FightPower);
    this.m_selectedNode.active = this.m_halo.active = data.IsSelected;
    this.m_heroSkillContainer.Init(data);
    // Comes before the return below, so wounds are shown even when the hero has no config row;
    // only the pictures are left as they were.
    this.UpdateItemUI();
    if (!row) return;
    const portrait = ResUtils.GetHeroPicPath(row.Icon);
    this.m_bgSprite.picture = `heroPanel:${HeroUtils.GetHeroBgNameByQuality(row.Quality)}`;
    this.m_icon.picture = portrait;
    this.m_typeSprite.picture = `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(row.JobType)}`;
    this.m_jobTypeSprite.picture = `hero:${HeroUtils.GetHeroCampSpriteNameByType(row.Camp)}`;
    void assets.loadFrame(portrait).then((frame) => DynamicAtlasManager.insertFrame('Hero', frame));
  }

  /** Wounds and falls, in the gauntlets. */
  UpdateItemUI(): void {
    // Needs data to be set, unlike the getters above, which fall back to empty values.
    const { course, ItemID } = this.data!;
    const isDown = course !== undefined && hasFallen(course, ItemID);
    this.m_adBtn.active = isDown;
    UIUtils.SetSpriteGray(this.m_icon, isDown);
    UIUtils.SetSpriteGray(this.m_bgSprite, isDown);
    // In a course a standing hero has the health bar and a fallen one the overlay, never both;
    // outside a course neither is shown.
    this.m_hpProgressBar.node.active = course !== undefined && !isDown;
    if (!course) return;
    this.m_hpProgressBar.progress = fightersOf(course).healthShare(ItemID);
    const price = AppUtils.isAppOrTestBuild() || !hasVideos() ? 'fight:dazed' : 'main:video';
    // When whyNoRevive returns a reason, the overlay stays but its icon is blank. The tap still
    // goes to askToRevive.
    this.m_adIcon.picture = whyNoRevive(course, ItemID) ? '' : price;
  }

  OnClickCard(): void {
    if (!this.data) return;
    const { course, ItemID } = this.data;
    if (course && hasFallen(course, ItemID)) askToRevive(course, ItemID);
    else this.data.choose(this.data);
  }
}
