/*
 * Draws one row of the pass list and claims single rewards from it. The list hands a level id to
 * onSetData, which stores it, and both UpdateUI and claim work from that stored id. What a cell
 * looks like and whether it can be claimed both come from passState, so the row keeps no state of
 * its own about rewards.
 */
import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { claimPass, passReward, passState } from '@game/deeds/pass';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { PASS_COLUMNS, type PassColumn } from '@game/GameData/Items/SaveData_BattlePass';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { ListViewItem } from '../common/ListViewItem';
import type { PassCell } from './PassCell';

/**
 * There is no entry for 'open', because claim looks here only after ruling that state out.
 */
const WHY_NOT = { early: 'battlePass.tips1', unbought: 'battlePass.tips2', taken: 'battlePass.Got' } as const;

/** A level of the pass with its rewards. */
export class UIBattlePassItem extends ListViewItem<number> {
  m_ground!: PartPicture;
  m_levelLabel!: Label;
  m_levelNode!: PartPicture;
  m_upperBar!: Sprite;
  m_lowerBar!: Sprite;
  m_king!: Node;
  /**
   * Starts empty and must hold a cell for each of PASS_COLUMNS before onInit, which reaches into
   * every one.
   */
  readonly m_cells = {} as Record<PassColumn, PassCell>;

  private id = 0;

  override onInit(): void {
    // The handler reads the id at the time of the tap, so it stays right when onSetData gives this
    // row another level.
    for (const column of PASS_COLUMNS) this.m_cells[column].m_button.onClick(() => this.claim(column));
  }

  override onSetData(id: number, index: number): void {
    super.onSetData(id, index);
    this.id = id;
    this.UpdateUI();
  }

  UpdateUI(): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.BattlePass, this.id);
    if (!row) return;
    const { Level, MaxLevel } = GameDataManager.Instance.BattlePassData;
    this.m_levelLabel.text = String(row.Level);
    this.m_levelNode.setPart(row.Level === Level ? 'level_cinnabar' : row.Level < Level ? 'level_jade' : 'level_ash');
    this.m_ground.setPart(row.Level === Level ? 'card_lit' : 'card');
    const bar = (isLit: boolean) => `battlePass:bg_dbhb_t_02${isLit ? '_login' : ''}`;
    // Neighbouring rows together draw one road: the first level has nothing above it and the last
    // has nothing below.
    this.m_upperBar.node.active = row.Level > 1;
    this.m_lowerBar.node.active = row.Level < MaxLevel;
    // The road is lit as far as the current level. At level 3, row 2 has both halves lit, row 3
    // only the upper one, and row 4 none.
    this.m_upperBar.picture = bar(row.Level <= Level);
    this.m_lowerBar.picture = bar(row.Level < Level);
    for (const column of PASS_COLUMNS) {
      this.m_cells[column].show(passReward(row, column), passState(this.id, column));
    }
    // A single great reward stands in the middle.
    this.m_cells.King1.node.x = passReward(row, 'King2') ? -76 : 0;
  }

  private claim(column: PassColumn): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    // The state is asked for again at the tap rather than remembered from the last drawing, and a
    // reward that is not open is answered with the reason.
    const state = passState(this.id, column);
    if (state !== 'open') {
      UIManager.Instance.ShowTips(t(WHY_NOT[state]));
      return;
    }
    const reward = claimPass(this.id, column);
    // The row is not redrawn here. UIBattlePass redraws its rows when GEvent.GetBattlePassReward
    // arrives.
    if (reward) UIManager.Instance.ShowWindow(WindowID.UIGetBattlePassRewardDialog, { rewards: [reward] });
  }
}
