/*
 * Lets the player pick a wish on a scrolling strip and lay spare copies against its cost. The
 * strip's position decides the wish, while the chosen copies live in one record that tiles, scales
 * and the confirm window read. Taps on tiles, the automatic choice and a finished scroll change
 * that record and then redraw through UpdateUI. The exchange itself is left to the confirm window,
 * which opens once the weight suffices.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { HeroExchangeRow } from '@content/rows';
import type { Label, Layout, Node, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { spareCopies } from '@game/deeds/heroes';
import { type Copies, copiesFor, heroesToSpare, weightOfAll } from '@game/deeds/recruits';
import { UIManager } from '@game/Managers/UIManager';
import { PopDialog } from '../common/PopDialog';
import { CellTranslationDirect, type ScrollOption } from '../common/ScrollOption';
import type { CopyTile } from './CopyTile';
import { ExchangeTargetCell, type UIExchangeTargetItem, WISH_CARD, type Wish } from './ExchangeTarget';
import type { Steelyard } from './Steelyard';

/** Neighbours of the wish in the middle are drawn smaller. */
const ASIDE = 0.84;

/** Spare copies are weighed here against a hero whom the player wishes for. */
export class UIHeroExchangeDialog extends PopDialog {
  m_ScrollOption!: ScrollOption;
  m_targetPrefab!: Prefab<UIExchangeTargetItem>;
  m_titleLabel!: Label;
  m_scales!: Steelyard;
  m_grid!: Layout;
  m_copyPrefab!: Prefab<CopyTile>;
  /** Tells a player without spare copies where they come from. */
  m_nobody!: Node;
  m_autoBtn!: ActionButton;
  m_exchangeBtn!: ActionButton;

  private wishes: Wish[] = [];
  /**
   * Chosen copies by hero ID. A hero with none has no entry, because the keys also tell the scales
   * whom to show.
   */
  private copies: Record<string, number> = {};
  private tiles: CopyTile[] = [];

  get CurData(): Wish | undefined {
    return this.wishes[this.m_ScrollOption.getCurrentLocation()];
  }

  get IsOverLimitExchange(): boolean {
    // Reaching the cost is enough: with a cost of 10, a weight of 10 already counts, and 9
    // doesn't.
    return this.wish !== null && weightOfAll(this.copies) >= this.wish.CostNum;
  }

  private get wish(): HeroExchangeRow | null {
    const wish = this.CurData;
    return wish ? ConfigManager.Instance.GetConfigByType(ConfigType.HeroExchange, wish.ID) : null;
  }

  override onLoad(): void {
    super.onLoad();
    this.m_autoBtn.onClick(this.OnClickAutoChoose, this);
    this.m_exchangeBtn.onClick(this.OnClickExchange, this);
    // After an exchange the spare copies differ, so the tiles are built anew and the choice is
    // emptied.
    EventDispacher.Instance.Register(GEvent.ExchangeSuccess, () => this.initHeroIcons(), this);
  }

  override Show(): void {
    const rows = ConfigManager.Instance.GetConfigSheetByType(ConfigType.HeroExchange) ?? {};
    // Filled before the strip is set up, since its callbacks read this list.
    this.wishes = Object.keys(rows).map((ID) => ({ ID }));
    const strip = this.m_ScrollOption;
    strip.init({
      getSpacing: () => 2,
      getCellSize: () => WISH_CARD,
      getCellNumber: () => this.wishes.length,
      getCellView: () => this.makeCell(),
      getCellData: () => this.wishes,
      getCellScale: () => 1,
      getTranslation: () => ({ direct: CellTranslationDirect.LEFT_OR_BOTTOM, offset: 0 }),
      getDefaultLoaction: () => 0,
      script: this,
    });
    // Distance 0 gives 1, 0.5 gives 0.92, and from 1 onwards it stays at 0.84.
    strip.scaleAt = (distance) => 1 - (1 - ASIDE) * Math.min(distance, 1);
    // Another wish may have another cost, so the choice starts again from nothing.
    strip.OnScrollFinished = () => this.choose({});
    // Comes after the strip's init, because the redraw at its end asks the strip which wish is
    // current.
    this.initHeroIcons();
    super.Show();
  }

  private makeCell(): Node {
    const card = this.m_targetPrefab.make();
    const cell = card.node.addComponent(ExchangeTargetCell);
    // The index is read at the tap, not when the cell is made, so it follows the data the cell
    // holds by then.
    card.m_button.onClick(() => this.m_ScrollOption.scrollTo(cell.dataIndex));
    return card.node;
  }

  /** A tile for each hero of whom there are copies to spare. */
  private initHeroIcons(): void {
    this.m_grid.node.destroyAllChildren();
    this.tiles = heroesToSpare().map((heroID) => {
      const tile = this.m_copyPrefab.make();
      this.m_grid.node.addChild(tile.node);
      tile.showHero(heroID);
      tile.m_button.onClick(() => this.change(heroID, 1));
      tile.m_reduceBtn.onClick(() => this.change(heroID, -1));
      return tile;
    });
    this.m_grid.layoutNow();
    this.m_nobody.active = this.tiles.length === 0;
    this.choose({});
  }

  private choose(copies: Copies): void {
    // A copy of its own, since change() edits the record in place.
    this.copies = { ...copies };
    this.UpdateUI();
  }

  /** One copy more or less. More than the wish costs is not taken. */
  private change(heroID: string, by: 1 | -1): void {
    // Checked before adding, so the last copy may carry the weight past the cost: at 9 of 10, one
    // weighing 3 would make 12.
    if (by > 0 && this.IsOverLimitExchange) return;
    // Kept between 0 and the spare copies: with 2 to spare, a third tap stays at 2.
    const count = Math.min(Math.max((this.copies[heroID] ?? 0) + by, 0), spareCopies(heroID));
    if (count) this.copies[heroID] = count;
    else delete this.copies[heroID];
    EventDispacher.Instance.Dispach(GEvent.UpdateExchangeNum, { ItemID: heroID, ItemNum: count });
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { wish, copies } = this;
    if (!wish) return;
    this.m_titleLabel.text = ConfigManager.Instance.GetConfigNameByType(
      ConfigType.HeroExchange,
      this.CurData!.ID,
      'Desc',
    );
    this.m_scales.show(weightOfAll(copies), wish.CostNum, Object.keys(copies));
    for (const tile of this.tiles) {
      const count = copies[tile.ItemID] ?? 0;
      tile.showCount(count, spareCopies(tile.ItemID), count > 0);
      tile.m_halo.active = tile.m_reduceBtn.node.active = count > 0;
    }
  }

  OnClickAutoChoose(): void {
    // Replaces whatever was picked by hand instead of adding to it.
    if (this.wish) this.choose(copiesFor(this.wish.CostNum));
  }

  OnClickExchange(): void {
    if (!this.IsOverLimitExchange) UIManager.Instance.ShowTips(t('hero.notEnoughFragments'));
    else {
      UIManager.Instance.ShowWindow(WindowID.UIHeroExchangeConfirmDialog, {
        Heroes: this.copies,
        ID: this.CurData!.ID,
      });
    }
  }
}
