import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import { UIMainBtnType } from '@content/kinds/story';
import type { Button, Label, Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { openTask } from '@game/NewGuide/scripts/targets';
import { FightMode } from '@game/rules/FightMode';
import { UIBase } from '../common/UIBase';
import { goToChests } from '../mainTask/taskWays';
import { taskLockTip } from '../UIMain/taskLock';
import type { FightResultEnemyIcon } from './FightResultEnemyIcon';
import { type FightResultData, isNarrow } from './fightResult';
import { goToTown } from './leaveFight';
import type { ResultPeople } from './ResultPeople';

type Lock = 'HeroUnlock' | 'ShopUnlock';

/** The main task that opens a page. */
const opener = (lock: Lock) => ConfigManager.Instance.GetSettingConfigValueByID(lock);
const isPageOpen = (lock: Lock): boolean => TaskManger.Instance.IsTaskShownAndFinished(opener(lock));

const isGauntlet = (mode?: FightMode) => mode === FightMode.WulinDuplicate || mode === FightMode.Challenge;

/** A fight is lost: how little was missing, and three things that help. */
export class UIFightFailDialog extends UIBase<FightResultData> {
  override UIType = UIType.Dialog;

  m_people!: ResultPeople;
  m_ribbonLabel!: Label;
  readonly m_enemyIcons: FightResultEnemyIcon[] = [];
  m_upgradeBtn!: Button;
  m_usePowerfulHeroBtn!: Button;
  m_embatleBtn!: Button;
  /** What training and better heroes are good for, or what opens them. */
  m_practiceNote!: Label;
  m_mastersNote!: Label;
  m_confirmBtn!: ActionButton;

  get EmbatleBtn(): Node {
    return this.m_embatleBtn.node;
  }

  override onLoad(): void {
    this.m_confirmBtn.onClick(this.OnClickConfirm, this);
    this.m_upgradeBtn.onClick(this.OnClickUpgradeBtn, this);
    this.m_usePowerfulHeroBtn.onClick(this.OnClickUsePowerfulHeroBtn, this);
    this.m_embatleBtn.onClick(this.OnClickEmbatleBtn, this);
    this.OnClickMask(() => this.OnClickConfirm());
  }

  override Show(data: FightResultData): void {
    super.Show(data);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Level_Lose);
    this.m_ribbonLabel.text = t(isNarrow(data.frActorDataList) ? 'fight.defeat' : 'fight.clearDefeat');
    this.m_practiceNote.text = isPageOpen('HeroUnlock') ? t('fight.practice') : taskLockTip(opener('HeroUnlock'));
    this.m_mastersNote.text = isPageOpen('ShopUnlock') ? t('fight.masters') : taskLockTip(opener('ShopUnlock'));
    const hud = UIManager.Instance.FindWindow(WindowID.UIFightHUD);
    this.m_people.Show(hud?.m_lineup.heroIDs.slice(0, 2) ?? [], false);
    this.m_enemyIcons.forEach((icon, index) => {
      const enemy = data.frActorDataList[index];
      icon.node.active = enemy !== undefined;
      if (enemy) icon.Init(enemy);
    });
  }

  /** The lesson of the first fight ends with that fight, whether it was won or lost. */
  SetFightData(): void {
    if (!NewGuideManager.Instance.IsPlayingByType(NewGuideType.Battle)) return;
    NewGuideManager.Instance.FinishGuide();
    GameDataManager.Instance.GetDataByType(SaveDataType.Fight).ChooseSpeed(1);
  }

  OnClickConfirm(): void {
    this.PlayClickAudio();
    const { fightMode, ItemID, confirmCb, exitFightCb } = this.ShowData ?? {};
    if (isGauntlet(fightMode)) {
      this.RemoveSelf();
      exitFightCb?.();
      confirmCb?.();
      return;
    }
    this.SetFightData();
    if (fightMode === FightMode.Hubiao) GameManager.Instance.EnterMain(UIMainBtnType.JiangHu, exitFightCb);
    else goToTown(ItemID, exitFightCb);
  }

  OnClickUpgradeBtn(): void {
    this.follow('HeroUnlock', UIMainBtnType.Hero);
  }

  OnClickUsePowerfulHeroBtn(): void {
    this.follow('ShopUnlock', UIMainBtnType.Shop, () => goToChests());
  }

  /** Leads to a page that helps, or to the next of the tasks on the way to it. */
  private follow(lock: Lock, page: UIMainBtnType, onThere?: () => void): void {
    this.PlayClickAudio();
    this.SetFightData();
    const { exitFightCb } = this.ShowData ?? {};
    const isThere = isPageOpen(lock);
    GameManager.Instance.EnterMain(isThere ? page : UIMainBtnType.Main, () => {
      exitFightCb?.();
      if (isThere) {
        onThere?.();
        return;
      }
      const [next] = TaskManger.Instance.GetShowingTasks();
      if (next) openTask(next.ItemID);
    });
  }

  /** The same fight once more, beginning with the line-up. */
  OnClickEmbatleBtn(): void {
    this.PlayClickAudio();
    this.SetFightData();
    const { fightMode, ItemID, LevelID, ChapterID, exitFightCb } = this.ShowData ?? {};
    exitFightCb?.();
    if (isGauntlet(fightMode)) this.RemoveSelf();
    if (isGauntlet(fightMode) || fightMode === undefined) return;
    const battle = BattleManager.Instance;
    if (fightMode === FightMode.Occupy) {
      battle.RestartFightMode(fightMode, { levelBuildingID: ItemID, levelID: LevelID, chapterID: ChapterID });
    } else if (fightMode === FightMode.Hubiao) battle.RestartFightMode(fightMode, { levelID: LevelID });
    this.RemoveSelf();
  }
}
