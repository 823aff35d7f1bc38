/*
 * Fills the arena's result window after a lost fight: people, ribbon, prizes and standing. The
 * prizes go by the rank handed in with the data, whereas the standing is read from the saved arena
 * data.
 */
import { EnumAudio } from '@content/kinds/sounds';
import { t } from '@game/Common/i18n';
import { consolation } from '@game/deeds/arena';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { type FightResultData, isNarrow } from '../UIFight/fightResult';
import { ArenaResult } from './ArenaResult';

export interface ArenaDefeat extends Pick<FightResultData, 'frActorDataList'> {
  /** The player's rank before the fight. */
  arenaRank: number;
}

/** A rival was better. Even that is worth some points. */
export class UIFightFailDialog_Arena extends ArenaResult<ArenaDefeat> {
  override Show(data: ArenaDefeat): void {
    super.Show(data);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Level_Lose);
    const { ArenaRank, ArenaPoints } = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    // At most two heroes of the line-up are shown; a single hero is shown alone.
    const heroes = EmbattleManager.Instance.GetHerosInFight().slice(0, 2);
    this.m_people.Show(
      heroes.map(({ ItemID }) => ItemID),
      false,
    );
    // A narrow defeat, judged by the fighters' data, gets a milder ribbon than a clear one.
    this.m_ribbonLabel.text = t(isNarrow(data.frActorDataList) ? 'fight.defeat' : 'fight.clearDefeat');
    // Uses the rank from before the fight, so a rank that has changed since doesn't alter the
    // consolation.
    this.showPrizes(consolation(data.arenaRank));
    this.m_standing.show(ArenaRank, ArenaPoints);
  }
}
