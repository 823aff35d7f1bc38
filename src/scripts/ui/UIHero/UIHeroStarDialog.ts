/*
 * Shows what a hero's next star costs and improves, lets the player change which copies pay for
 * it, and buys it. The slots from GetStarUpCosts are the shared state: showSlots draws them,
 * OnClickCandidate edits them in place, and arePaid and addStar judge them. UpdateUI fetches them
 * anew and drops the player's picks, while refreshSlots only redraws them. A chosen slot means
 * that the panel of candidates is in use.
 */
import type { ActionButton, StarRow } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality, HeroStarCostType } from '@content/kinds/heroes';
import { EnumAudio } from '@content/kinds/sounds';
import type { HeroRow } from '@content/rows';
import {
  type Button,
  cubicOut,
  director,
  hide,
  type Label,
  type Layout,
  moveTo,
  type Node,
  type Prefab,
  type Puppet,
  run,
  type ScrollView,
  sequence,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { addStar, arePaid, isAtLastStar, Raised, spareCopies } from '@game/deeds/heroes';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { StarCostSlot } from '@game/GameData/Items/SaveData_Hero';
import { ADManager } from '@game/Managers/ADManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { PopDialog } from '../common/PopDialog';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import type { CopyTile } from './CopyTile';
import { figuresOf, inWords } from './heroFigures';
import type { StarPrize } from './StarPrize';

/** What an empty place shows: the frame of the quality that is asked for, and the badge of the camp or school. */
const PLACES: Partial<Record<HeroStarCostType, [quality: HeroQuality, of: 'camp' | 'job']>> = {
  [HeroStarCostType.RareAndCamp]: [HeroQuality.Rare, 'camp'],
  [HeroStarCostType.RareAndType]: [HeroQuality.Rare, 'job'],
  [HeroStarCostType.EpicAndCamp]: [HeroQuality.Epic, 'camp'],
  [HeroStarCostType.EpicAndType]: [HeroQuality.Epic, 'job'],
  [HeroStarCostType.LegendAndCamp]: [HeroQuality.Legend, 'camp'],
  [HeroStarCostType.LegendAndType]: [HeroQuality.Legend, 'job'],
};

/**
 * Star places drawn for heroes up to quality Rare; those above get STARS.
 */
const STARS_OF_THE_HUMBLE = 2;
const STARS = 5;
/** How far the sheet moves up while the player chooses a hero below it. */
const STEP_ASIDE = 100;
/**
 * Shared by the panel and the sheet, so that both arrive together.
 */
const SLIDE = 0.2;
const CELEBRATION = 1;

/** One thing that a star makes better: as it is, and as it will be. */
export interface StarGain {
  now: Label;
  next: Label;
}

/** Gives a hero his next star for copies of heroes. They are chosen by themselves, or by the player one by one. */
export class UIHeroStarDialog extends PopDialog<{ ItemID: string | number }> {
  m_sheet!: Node;
  m_model!: Puppet;
  m_prize!: StarPrize;
  m_nowStars!: StarRow;
  m_nextStars!: StarRow;
  readonly m_gains: Partial<Record<'level' | 'income' | 'attack' | 'health', StarGain>> = {};
  readonly m_slots: CopyTile[] = [];
  m_slotRow!: Layout;
  /** Tells where copies come from when they are too few. */
  m_hintLabel!: Label;
  m_upStarBtn!: ActionButton;

  /** The heroes whose copies fit the place that was tapped, at the foot of the screen. */
  m_selectContainer!: Node;
  m_selectTitle!: Label;
  m_selectGrid!: Layout;
  m_selectScroll!: ScrollView;
  m_hideBtn!: Button;
  m_candidatePrefab!: Prefab<CopyTile>;

  private m_ItemID: string | number = '';
  /**
   * The sheet's height at load. Slides aim at this value and not at the current one, so repeated
   * slides do not add up.
   */
  private restingY = 0;
  private slots: StarCostSlot[] = [];
  /**
   * One of the objects in slots, not a copy: showSlot finds it by identity, and OnClickCandidate
   * writes the pick straight into it.
   */
  private chosen: StarCostSlot | undefined;
  private candidates: CopyTile[] = [];

  get IsOverStarLimit(): boolean {
    return isAtLastStar(this.m_ItemID);
  }

  get IsEnableUpStar(): boolean {
    return arePaid(this.m_ItemID, this.slots);
  }

  override onLoad(): void {
    super.onLoad();
    // The page below may have a banner.
    ADManager.Instance.CloseBanner();
    this.restingY = this.m_sheet.y;
    this.m_upStarBtn.onClick(this.OnClickUpStarLv, this);
    this.m_hideBtn.onClick(this.OnClickHide, this);
    // The phone was turned.
    this.node.on('resized', this.stayAtFoot, this);
    // Binds the place and not the slot, because UpdateUI replaces the whole slots array.
    for (const [place, tile] of this.m_slots.entries()) tile.m_button.onClick(() => this.OnClickSlot(place));
  }

  override Show(data?: { ItemID: string | number }): void {
    if (data) {
      this.m_ItemID = data.ItemID;
      // Filled before super.Show, so the dialog does not open with old content.
      this.UpdateUI();
    }
    super.Show(data);
  }

  /** Everything anew: places that the player had filled himself are filled by themselves again. */
  override UpdateUI(): void {
    const { HeroData } = GameDataManager.Instance;
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, this.m_ItemID);
    if (!row) return;
    this.m_model.path = `Actors/${row.Model}`;
    this.slots = HeroData.GetStarUpCosts(this.m_ItemID);
    // Has to come before showSlots. A choice kept from the old array would let taps edit a slot
    // that no longer counts.
    this.dropCandidates();
    this.showGains(row);
    this.showSlots(row);
    this.showPrice();
  }

  private showGains(row: HeroRow): void {
    const config = ConfigManager.Instance;
    const { HeroData } = GameDataManager.Instance;
    const level = HeroData.GetHeroLevelByID(this.m_ItemID);
    const star = HeroData.GetHeroStarByID(this.m_ItemID);
    // At his last star a hero is compared with himself, so both columns read the same. Otherwise
    // star 3 is compared with 4, capped at the highest star there is.
    const next = this.IsOverStarLimit ? star : Math.min(star + 1, HeroData.MaxHeroStarID);
    const places = row.Quality <= HeroQuality.Rare ? STARS_OF_THE_HUMBLE : STARS;
    const rowOf = (id: number) => config.GetConfigByType(ConfigType.HeroStar, id);
    this.m_nowStars.show(rowOf(star)?.StarNum ?? 1, places);
    this.m_nextStars.show(rowOf(next)?.StarNum ?? 1, places);

    const write = (gain: StarGain | undefined, now: string, then: string) => {
      if (!gain) return;
      gain.now.text = now;
      gain.next.text = then;
    };
    write(this.m_gains.level, String(rowOf(star)?.MaxLevel ?? ''), String(rowOf(next)?.MaxLevel ?? ''));
    // The level is the same in both, so the difference comes from the star alone.
    const [now, then] = [figuresOf(level, star), figuresOf(level, next)];
    for (const kind of ['income', 'attack', 'health'] as const) {
      write(this.m_gains[kind], inWords[kind](now[kind]), inWords[kind](then[kind]));
    }
  }

  private showSlots(row: HeroRow): void {
    for (const [place, tile] of this.m_slots.entries()) {
      // There may be fewer slots than tiles: with two slots the third tile finds undefined and is
      // hidden.
      const slot = this.slots[place];
      tile.node.active = slot !== undefined;
      if (slot) this.showSlot(tile, slot, row);
    }
    this.m_slotRow.layoutNow();
    const isEnough = this.IsEnableUpStar;
    this.m_hintLabel.node.active = !isEnough && !this.IsOverStarLimit;
    // Only missing copies block the button. Too few ingots just mark it as poor, so a tap can
    // still reach the TooDear case in OnClickUpStarLv.
    this.m_upStarBtn.interactable = isEnough;
  }

  private showSlot(tile: CopyTile, slot: StarCostSlot, row: HeroRow): void {
    // Cost types that are not in PLACES leave both values undefined; an empty slot of that kind
    // shows the hero himself in grey.
    const [quality, of] = PLACES[slot.CostType] ?? [];
    tile.showSign({ job: of === 'job' ? row.JobType : undefined, camp: of === 'camp' ? row.Camp : undefined });
    if (slot.ItemID) tile.showHero(slot.ItemID);
    else if (quality) {
      tile.showFrame(quality);
      tile.m_face.picture = 'main:plus';
      // Tiles are reused, and this one may have been greyed for an earlier slot.
      tile.m_face.grey = false;
    } else {
      tile.showHero(this.m_ItemID);
      tile.m_face.grey = true;
    }
    tile.showCount(slot.ItemNum, slot.CostNum);
    tile.m_halo.active = slot === this.chosen;
  }

  private showPrice(): void {
    const star = GameDataManager.Instance.HeroData.GetHeroStarByID(this.m_ItemID);
    // A missing row or a price that is no number becomes 0, which leaves the price text empty and
    // the button not poor.
    const price = Number(ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, star)?.CostNum) || 0;
    this.m_upStarBtn.setPrice(price ? StringUtils.NumberFormatter(price) : '', 'main:ingot');
    this.m_upStarBtn.poor = GameDataManager.Instance.Yuanbao < price;
  }

  // Choosing whose copies are given

  /** Copies of a hero that stand in the places already. */
  private placed(heroID: string): number {
    // Adds up all slots, since one hero may fill several: 2 copies in one and 1 in another make 3.
    // Empty slots hold ID 0 and 0 copies.
    return this.slots.reduce((sum, slot) => sum + (String(slot.ItemID) === heroID ? slot.ItemNum : 0), 0);
  }

  OnClickSlot(place: number): void {
    this.PlayClickAudio();
    this.chosen = this.slots[place];
    this.refreshSlots();
    const { HeroData } = GameDataManager.Instance;
    this.m_selectGrid.node.destroyAllChildren();
    // Copies that are already placed are not subtracted here, so a hero whose spare copies are all
    // in use stays in the list with his halo.
    this.candidates = HeroData.GetStarPayers(this.m_ItemID, this.chosen.CostType)
      .filter((heroID) => spareCopies(heroID) > 0)
      .map((heroID) => this.makeCandidate(heroID));
    this.m_selectTitle.text = this.candidates.length
      ? t('hero.SelectContainerTitle', { num: this.slots.length })
      : t('hero.nobodyToSpare');
    this.m_selectGrid.layoutNow();
    this.m_selectScroll.scrollToTop();
    this.showCandidates();
    this.m_hideBtn.interactable = true;
    // Going from one slot to another only changes the list, without a new slide.
    if (!this.m_selectContainer.active) this.slide(true);
  }

  private makeCandidate(heroID: string): CopyTile {
    const tile = this.m_candidatePrefab.make();
    this.m_selectGrid.node.addChild(tile.node);
    tile.showHero(heroID);
    tile.m_button.onClick(() => this.OnClickCandidate(heroID));
    return tile;
  }

  private showCandidates(): void {
    for (const tile of this.candidates) {
      const placed = this.placed(tile.ItemID);
      tile.m_halo.active = placed > 0;
      tile.showCount(placed, spareCopies(tile.ItemID), placed > 0);
    }
  }

  /** A tap on a candidate empties a filled place; the next tap fills it with his copies. */
  OnClickCandidate(heroID: string): void {
    const { chosen } = this;
    if (!chosen) return;
    // What is placed in other slots is no longer free. With 5 spare copies and 3 placed elsewhere,
    // 2 are left, so a slot that asks for 4 gets 2 and stays short.
    const free = spareCopies(heroID) - this.placed(heroID);
    if (chosen.ItemID) {
      // Zero marks the slot as empty; showSlot and the check above test it for truth.
      chosen.ItemID = 0;
      chosen.ItemNum = 0;
    } else if (free > 0) {
      chosen.ItemID = heroID;
      chosen.ItemNum = Math.min(free, chosen.CostNum);
    }
    this.refreshSlots();
    this.showCandidates();
  }

  private refreshSlots(): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, this.m_ItemID);
    if (row) this.showSlots(row);
  }

  OnClickHide(): void {
    this.PlayClickAudio();
    // Stays off until a slot is tapped again, so the panel is not sent away twice.
    this.m_hideBtn.interactable = false;
    this.chosen = undefined;
    this.refreshSlots();
    this.slide(false);
  }

  private stayAtFoot(): void {
    // Without a chosen slot the panel is hidden or on its way out and needs no new position.
    if (!this.chosen) return;
    // A slide still running would end at the foot of the old screen height.
    this.m_selectContainer.stopActions();
    this.m_selectContainer.setPosition(0, -director.visibleHeight / 2);
  }

  private slide(isComing: boolean): void {
    const panel = this.m_selectContainer;
    // With a visible height of 1280 and a panel of 400 this is -640 - 400 = -1040; the panel then
    // rises to -640, the same foot that stayAtFoot uses.
    const below = -director.visibleHeight / 2 - panel.height;
    // A slide out that is still running ends with hide(), which would take away a panel that has
    // just come back.
    panel.stopActions();
    if (isComing) panel.setPosition(0, below);
    panel.active = true;
    if (isComing) run(panel, moveTo(SLIDE, 0, below + panel.height, cubicOut));
    else run(panel, sequence(moveTo(SLIDE, 0, below, cubicOut), hide()));
    run(this.m_sheet, moveTo(SLIDE, 0, this.restingY + (isComing ? STEP_ASIDE : 0), cubicOut));
  }

  /**
   * Closes the panel at once, without a slide, and puts the sheet back in its resting position.
   */
  private dropCandidates(): void {
    this.chosen = undefined;
    this.m_selectContainer.active = false;
    this.m_sheet.y = this.restingY;
    this.m_selectGrid.node.destroyAllChildren();
    this.candidates = [];
  }

  // The star

  OnClickUpStarLv(): void {
    const outcome = addStar(this.m_ItemID, this.slots);
    if (outcome === Raised.TooDear) {
      ShowWindowItemNotEnough(ItemGoodsType.yuanbao, () => {
        // The callback may come after this dialog has gone or begun to close, so it checks both
        // before it redraws.
        if (this.isValid && !this.IsClosing) this.UpdateUI();
      });
    } else if (outcome === Raised.AtTop) UIManager.Instance.ShowTips(t('hero.heroStarMax'));
    else if (outcome !== Raised.Done) UIManager.Instance.ShowTips(t('hero.notEnoughFragments'));
    else this.celebrate();
  }

  /** The star is the hero's already: the window only shows it, and closes. */
  private celebrate(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Hero_StarUp);
    // The star is paid for, but the dialog stays open for a while; taps in that time must not buy
    // another or open the candidates.
    for (const button of [this.m_upStarBtn, ...this.m_slots.map((tile) => tile.m_button)]) button.interactable = false;
    this.dropCandidates();
    // Copies the row of the next star as it is drawn. UpdateUI would already move on to the star
    // after it.
    this.m_nowStars.show(this.m_nextStars.count, this.m_nextStars.places);
    this.m_prize.fallTo(this.m_model.node);
    this.m_model.play('win', true);
    this.scheduleOnce(() => this.RemoveSelf(), CELEBRATION);
  }
}
