/*
 * Draws a hero's stars, his spare copies and the progress towards the next star. Init sets the
 * hero and draws him; after that each UpgradeHeroStar event draws the same hero afresh from the
 * game data. Both ways lead through UpdateUI, which keeps no results of its own.
 */
import type { StarRow } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type ProgressBar, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { spareCopies } from '@game/deeds/heroes';
import { GameDataManager } from '@game/GameData/GameDataManager';

const IN_A_ROW = 5;

/** A hero's stars, his spare copies, and how far what the player has goes towards the next star. */
export class UIHeroInfo_Star extends Component {
  m_stars!: StarRow;
  m_icon!: Sprite;
  m_HeroNumLabel!: Label;
  m_progress!: ProgressBar;
  m_progressLabel!: Label;

  private m_ItemID: string | number = '';

  override onLoad(): void {
    // The event's arguments are ignored: whatever hero is set at that moment is read again.
    EventDispacher.Instance.Register(GEvent.UpgradeHeroStar, () => this.UpdateUI(), this);
  }

  Init({ ItemID }: { ItemID: string | number }): void {
    this.m_ItemID = ItemID;
    this.UpdateUI();
  }

  UpdateUI(): void {
    const { HeroData } = GameDataManager.Instance;
    const config = ConfigManager.Instance;
    const star = config.GetConfigByType(ConfigType.HeroStar, HeroData.GetHeroStarByID(this.m_ItemID));
    const row = config.GetConfigByType(ConfigType.Hero, this.m_ItemID);
    if (!star || !row) return;
    this.m_stars.show(star.StarNum, placesFor(star));
    this.m_icon.picture = `heroIcon:${row.mapIcon}`;
    this.m_HeroNumLabel.text = `x${spareCopies(this.m_ItemID)}`;

    const slots = HeroData.GetStarUpCosts(this.m_ItemID);
    // The costs of all slots are added up into one bar: slots with 1 of 2 and 2 of 3 give 3/5.
    const needed = slots.reduce((sum, { CostNum }) => sum + CostNum, 0);
    const there = slots.reduce((sum, { ItemNum }) => sum + ItemNum, 0);
    // With no costs the sum is 0; the bar is then full and its label empty, which also avoids
    // dividing by zero.
    this.m_progress.progress = needed ? there / needed : 1;
    this.m_progressLabel.text = needed ? `${there}/${needed}` : '';
  }
}

/** Stars come in rows of five; the last row is as long as the hero's quality allows. */
function placesFor({ StarNum, MaxStar }: { StarNum: number; MaxStar: number }): number {
  // Counts the places in the full rows before the current one. With 7 stars of at most 8 that is
  // 5, leaving 3 places; with exactly 5 stars it is still 0, so the full row stays. The lower
  // bound covers a hero with 0 stars.
  const before = IN_A_ROW * Math.max(Math.ceil(StarNum / IN_A_ROW) - 1, 0);
  return Math.min(IN_A_ROW, MaxStar - before);
}
