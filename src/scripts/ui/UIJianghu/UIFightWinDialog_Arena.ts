/*
 * Fills the arena's result window after a won fight and lets the standing climb from the old rank
 * and points to the new ones. Both ends come with the data, while the win streak is read from the
 * saved arena data.
 */
import { EnumAudio } from '@content/kinds/sounds';
import type { Label, Puppet } from '@engine';
import { t } from '@game/Common/i18n';
import { winPrizes } from '@game/deeds/arena';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { ArenaResult } from './ArenaResult';

export interface ArenaVictory {
  oldArenaRank: number;
  oldArenaPoints: number;
  arenaRank: number;
  arenaPoints: number;
}

/** A rival is beaten: the points climb, and maybe the rank with them. */
export class UIFightWinDialog_Arena extends ArenaResult<ArenaVictory> {
  m_winEffect!: Puppet;
  m_winNumLabel!: Label;

  override Show(data: ArenaVictory): void {
    super.Show(data);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Level_Win);
    const { WinStreakTimes: winNum } = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    this.m_people.Show(
      EmbattleManager.Instance.GetHerosInFight().map(({ ItemID }) => ItemID),
      true,
    );
    this.m_ribbonLabel.text = t('fight.victory');
    this.m_winNumLabel.text = t('arena.winStreakNum', { winNum });
    // The prizes depend on the old rank and on the streak shown in the label above.
    this.showPrizes(winPrizes(data.oldArenaRank, winNum));
    this.m_standing.rise(
      { rank: data.oldArenaRank, points: data.oldArenaPoints },
      { rank: data.arenaRank, points: data.arenaPoints },
    );
    // Set before the first animation starts, so that its end can't be missed.
    this.m_winEffect.onFinished = () => {
      // The handler takes itself off first; otherwise the end of the second animation could start
      // it again.
      this.m_winEffect.onFinished = undefined;
      this.m_winEffect.play('Fnt_light', true);
    };
    this.m_winEffect.play('Fnt');
  }
}
