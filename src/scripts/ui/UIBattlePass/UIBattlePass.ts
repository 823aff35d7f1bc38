/*
 * Draws the page of the season's pass from BattlePassData and the BattlePass config sheet, and
 * keeps no progress of its own. Show fills the list with level ids and then calls UpdateUI, which
 * redraws the header, the buttons and the rows that the list holds; the registered events and the
 * claim button come back to the same method. Scrolling redraws only the great reward or the
 * treasure below the list. Config rows are read by position, so the row of a level stands at index
 * level - 1.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { type Button, clock, type Label, type Node, type Prefab, type ProgressBar, type ScrollView } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIType, WindowID } from '@game/Common/UIEnums';
import {
  claimWholePass,
  hasPassReward,
  isPassTreasureReady,
  openPassTreasure,
  type PassReward,
  passReward,
  passTreasure,
} from '@game/deeds/pass';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { PASS_COLUMNS } from '@game/GameData/Items/SaveData_BattlePass';
import { UIManager } from '@game/Managers/UIManager';
import { ListView } from '../common/ListView';
import { UIBase } from '../common/UIBase';
import { passCount, passIcon } from './passGoods';
import type { UIBattlePassItem } from './UIBattlePassItem';

const HOUR = 3_600_000;
/** A great reward waits at every level that ends in 0. */
const GREAT = 10;

/** The season's pass: a hundred levels, each with a free reward and more for players who have bought the pass. */
export class UIBattlePass extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_ruleBtn!: Button;
  m_countdownLabel!: Label;
  m_levelLabel!: Label;
  m_progress!: ProgressBar;
  m_barLabel!: Label;
  m_goToTaskBtn!: ActionButton;
  m_scroll!: ScrollView;
  m_itemPrefab!: Prefab<UIBattlePassItem>;
  /** The next great reward stays in sight. */
  m_great!: Node;
  m_greatLevelLabel!: Label;
  /**
   * One tile for each entry of PASS_COLUMNS, in the same order, because showGreat pairs them by
   * index.
   */
  m_greatTiles: GoodsTile[] = [];
  /** Below the last level: what points are good for from there on. */
  m_treasure!: Node;
  /** Takes all that waits; at the end of the road it opens the treasure. */
  m_allGetBtn!: ActionButton;
  m_kingBtn!: ActionButton;

  private readonly levels = new ListView<number, UIBattlePassItem>();

  override onLoad(): void {
    this.m_closeBtn.onClick(this.OnClickClose, this);
    const rules = () => {
      this.PlayClickAudio();
      UIManager.Instance.ShowWindow(WindowID.UIBattlePassRuleDialog);
    };
    this.m_ruleBtn.onClick(rules);
    this.m_kingBtn.onClick(rules);
    this.m_allGetBtn.onClick(this.OnClickAllGetBtn, this);
    this.m_goToTaskBtn.onClick(() => {
      this.PlayClickAudio();
      UIManager.Instance.ShowWindow(WindowID.UIDailyTask);
    });
    // The list must have its scroll view and item template before Show gives it data.
    this.levels.InitData({ scrollview: this.m_scroll, item_tpl: this.m_itemPrefab, gap_y: 12 });
    this.m_scroll.events.on('scrolling', this.showNextGreat, this);
    const events = EventDispacher.Instance;
    // Experience, the purchase and claims can change while the page is open. UpdateUI reads
    // everything anew, so one handler serves all three events.
    for (const event of [
      GEvent.UpdateBattlePassExp,
      GEvent.UpdateBattlePassKingReward,
      GEvent.GetBattlePassReward,
    ] as const) {
      events.Register(event, this.UpdateUI, this);
    }
  }

  override Show(data?: unknown): void {
    super.Show(data);
    // Object.keys gives strings, with whole-number keys in ascending order, so the rows run from
    // the lowest id up. A missing sheet gives an empty list.
    const ids = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {}).map(Number);
    // The list gets its data before UpdateUI, which asks it for its items and for the last index
    // in sight.
    this.levels.set_data(ids);
    this.UpdateUI();
    const { Level } = GameDataManager.Instance.BattlePassData;
    // Index Level - 2 is the row before the current one, so the player also sees the level just
    // passed: at level 10 the list goes to index 8, which is level 9. Levels 1 and 2 stay at the
    // top.
    this.scheduleOnce(() => this.levels.scroll_to(Math.max(Level - 2, 0), 0.2), 0.05);
  }

  override UpdateUI(): void {
    const { Level, MaxLevel, NextSeasonTime } = GameDataManager.Instance.BattlePassData;
    // A begun hour counts as a whole one: 49.5 hours left become 50, shown as 2 days and 2 hours.
    // Once the season's end has passed, the count stays at 0.
    const hours = Math.max(Math.ceil((NextSeasonTime - clock.now()) / HOUR), 0);
    this.m_countdownLabel.text = t('caption.daysAndHours', { days: Math.floor(hours / 24), hours: hours % 24 });
    this.m_levelLabel.text = String(Level);
    this.showProgress();
    this.showNextGreat();
    // The treasure goes before waiting rewards, both in the look of the button here and in what
    // OnClickAllGetBtn does. The button is poor only when there is neither.
    const isTreasure = isPassTreasureReady();
    const isWaiting = hasPassReward();
    this.m_allGetBtn.kind = isTreasure ? 'buy' : 'claim';
    this.m_allGetBtn.text = t(`battlePass.${isTreasure ? 'getBossReward' : isWaiting ? 'allGet' : 'Got'}`);
    this.m_allGetBtn.poor = !isTreasure && !isWaiting;
    const { BattlePassData } = GameDataManager.Instance;
    this.m_kingBtn.text = t(BattlePassData.IsBuyKingReceive() ? 'battlePass.unLock' : 'battlePass.getHighReward');
    this.m_kingBtn.poor = BattlePassData.IsBuyKingReceive();
    // Not every index need have an item in the list, so those without one are skipped.
    for (let level = 0; level < MaxLevel; level++) this.levels.get_item(level)?.UpdateUI();
  }

  /**
   * UpgradeExp is a running total from the start of the season, so the bar subtracts what the
   * earlier levels took. With 60 experience at level 3 the row before ends at 50 and the current
   * one at 75, which gives 10/25. At the last level the bar shows the experience saved for the
   * treasure against its price.
   */
  private showProgress(): void {
    const { Exp, Level, MaxLevel, LevelRow } = GameDataManager.Instance.BattlePassData;
    const rows = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {});
    // At level 1 the index is -1, no row is found, and the count starts from 0.
    const start = rows[Level - 2]?.UpgradeExp ?? 0;
    const { experience, price } = passTreasure();
    const [done, goal] = Level < MaxLevel ? [Exp - start, (LevelRow?.UpgradeExp ?? 0) - start] : [experience, price];
    // A goal of 0 would divide by zero, so it counts as a full bar. The label may show more than
    // the goal, but the bar stops at 1.
    this.m_progress.progress = goal ? Math.min(done / goal, 1) : 1;
    this.m_barLabel.text = `${done}/${goal}`;
  }

  /** The first one below what the list shows. */
  private showNextGreat(): void {
    const { Level, MaxLevel } = GameDataManager.Instance.BattlePassData;
    // stopIndex counts from 0, so adding 1 gives the level of the last row in sight. While it is
    // negative, the player's own level stands in.
    const lowest = this.levels.stopIndex < 0 ? Level : this.levels.stopIndex + 1;
    this.m_great.active = lowest < MaxLevel;
    this.m_treasure.active = !this.m_great.active;
    // A level that ends in 0 and is already in sight gives way to the next: 9 leads to 10, but 10
    // leads to 20. The result never goes beyond MaxLevel.
    if (lowest < MaxLevel) this.showGreat(Math.min(Math.floor(lowest / GREAT + 1) * GREAT, MaxLevel));
  }

  private showGreat(level: number): void {
    const rows = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {});
    const row = rows[level - 1];
    const { Level } = GameDataManager.Instance.BattlePassData;
    this.m_greatLevelLabel.text = t('caption.greatReward', { level, rest: Math.max(level - Level, 0) });
    // A column without a reward at this level hides its tile, and a level without a row hides them
    // all.
    PASS_COLUMNS.forEach((column, place) => {
      const reward = row && passReward(row, column);
      this.m_greatTiles[place].node.active = Boolean(reward);
      if (reward) this.m_greatTiles[place].show(passIcon(reward.id), passCount(reward));
    });
  }

  OnClickAllGetBtn(): void {
    this.PlayClickAudio();
    // claimWholePass runs only when openPassTreasure gives null or undefined, so one tap never
    // does both.
    const rewards: PassReward[] = openPassTreasure() ?? claimWholePass();
    if (rewards.length) UIManager.Instance.ShowWindow(WindowID.UIGetBattlePassRewardDialog, { rewards });
    else UIManager.Instance.ShowTips(t('battlePass.allGotTips'));
    // The claim may have changed the button's text, kind and look, so the page is redrawn whether
    // or not anything was given.
    this.UpdateUI();
  }
}
