/*
 * Fills one row of the arena with a rival's name, power and portrait, and dresses it by how the
 * challenge went. Init keeps the rival's record, which the later drawing and the click both use.
 * The number of challenges left belongs to the shared arena data, so it is read again at the
 * click, which starts a fight or answers with a tip.
 */
import type { ActionButton, PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ArenaOpponentData, SaveData_Arena } from '@game/GameData/Items/SaveData_Arena';
import { rivalPower } from '@game/GameData/lineups';
import { AtlasType } from '@game/Managers/AtlasManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { FightResultType } from '@game/rules/FightUtils';
import { inOwnScript } from '../common/inOwnScript';
import { UIUtils } from '../common/UIUtils';

/** A rival: who he is, what he can do, and how it went. */
export class UIArenaChallengeItem extends Component {
  m_row!: PartPicture;
  m_nameLabel!: Label;
  m_powerLabel!: Label;
  m_avatarSprite!: Sprite;
  m_resultSprite!: Sprite;
  /** The stars that a beaten rival sees. */
  m_stars!: Node;
  m_challengeBtn!: ActionButton;

  private m_data!: ArenaOpponentData;

  private get arena(): SaveData_Arena {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
  }

  override onLoad(): void {
    this.m_challengeBtn.onClick(this.OnClickChallenge, this);
  }

  Init(opponent: ArenaOpponentData): void {
    this.m_data = opponent;
    this.m_nameLabel.text = opponent.playerName;
    // A rival without a lineup in the sheet is shown with a power of 0.
    const lineup = ConfigManager.Instance.GetConfigByType(ConfigType.PVPLunJian, opponent.opponentID);
    const power = StringUtils.NumberFormatter(lineup ? rivalPower(lineup) : 0);
    this.m_powerLabel.text = t('arena.fightPower', { power });
    UIUtils.SetAvatarIcon(this.m_avatarSprite, opponent.avatar, AtlasType.heroIcon);
    this.InitResultState();
  }

  private InitResultState(): void {
    const { result } = this.m_data;
    const isWon = result === FightResultType.Win;
    // A result that is neither a win nor a defeat means that the rival can still be challenged, so
    // the button stays.
    const isOver = isWon || result === FightResultType.Fail;
    this.m_challengeBtn.node.active = !isOver;
    // Without challenges left the button changes its kind but keeps its place; OnClickChallenge
    // makes its own check and says why nothing starts.
    this.m_challengeBtn.kind = this.arena.RemainChallengeTimes > 0 ? 'main' : 'off';
    this.m_resultSprite.node.active = isOver;
    if (isOver) this.m_resultSprite.picture = inOwnScript(isWon ? 'arena:ico_win_01' : 'arena:ico_lost_01');
    // Grey and stars are set both ways, not just switched on, because Init can give the same row
    // another rival. A win gets grey, stars and jade, a defeat indigo, and an open challenge
    // cinnabar.
    this.m_avatarSprite.grey = isWon;
    this.m_stars.active = isWon;
    this.m_row.setPart(isWon ? 'slip_jade' : isOver ? 'slip_indigo' : 'slip_cinnabar');
  }

  OnClickChallenge(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const { arena } = this;
    if (arena.RemainChallengeTimes <= 0) UIManager.Instance.ShowTips(t('arena.challengeTimesExceed'));
    else {
      // The fight gets the player's rank as it is at the click, together with the record that Init
      // kept.
      GameManager.Instance.EnterFight(FightMode.Arena, { arenaRank: arena.ArenaRank, opponentData: this.m_data });
      DataStatisticsManager.Instance.EnterArenaFight();
    }
  }
}
