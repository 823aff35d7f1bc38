import { ConfigType } from '@content/ConfigType';
import { UIMainBtnType } from '@content/kinds/story';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { LoaderManager } from '@game/Common/LoaderManager';
import { hasVideos } from '@game/Common/miniGame';
import { GameBundles } from '@game/Common/ResUtils';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import type { FightWindows } from '@game/Fight/FightWindows';
import { FIGHT_NEEDS } from '@game/Managers/fightNeeds';
import type { GameManager } from '@game/Managers/GameManager';
import { ShowLimitTimeWeekDialog } from '@game/Managers/giftOffers';
import { LevelManager } from '@game/Managers/LevelManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import type { JoinActorData } from '@game/rules/FightUtils';
import type { Battlefield } from '@game/ui/UIFight/battlefields';

/** The weekly pack that helps a team along. */
const FIRST_AID = 3;

/**
 * Fetches everything for a fight while the player still thinks about it, with its field and the guards as far as they
 * are known: then it begins without a curtain.
 */
export function prepareFight(field?: Battlefield, guards: readonly JoinActorData[] = []): void {
  PoolManager.Instance.PreloadFightAssetsOnIdle();
  UIManager.Instance.PreloadWindows(FIGHT_NEEDS);
  const fetch = (path: string) => LoaderManager.Instance.PreloadBundleAsset(path, GameBundles.loadOnPlay);
  if (field) for (const { picture } of [field, ...field.sights]) fetch(picture);
  const look = (sheet: ConfigType.Hero | ConfigType.Monster, { ItemID }: JoinActorData) => {
    const row = ConfigManager.Instance.GetConfigByType(sheet, ItemID);
    if (row) fetch(`Actors/${row.Model}`);
  };
  EmbattleManager.Instance.Init();
  for (const hero of EmbattleManager.Instance.GetHerosInFight()) look(ConfigType.Hero, hero);
  for (const guard of guards) look(ConfigType.Monster, guard);
}

/** The windows of the page, as a fight calls them. `game` leads home from it. */
export const fightWindows = (game: Pick<GameManager, 'EnterMain'>): FightWindows => ({
  open() {
    const ui = UIManager.Instance;
    const giveUp = () => goHome(game, 'loading.assetDownloadFailed');
    ui.ShowWindow(
      WindowID.UIFightScene,
      undefined,
      () => ui.ShowWindow(WindowID.UIFightHUD, undefined, undefined, giveUp),
      giveUp,
    );
  },
  refuse: () => goHome(game, 'fight.noEnemy'),
  show(id, data) {
    const ui = UIManager.Instance;
    const hud = ui.FindWindow(WindowID.UIFightHUD);
    const letFight = (isFree: boolean) => {
      if (hud) hud.IsCanStartFight = isFree;
    };
    if (id !== WindowID.UIFightSkillDialog) {
      // How a fight has ended is told, however late.
      ui.ShowWindow(id, data, () => {});
      return;
    }
    // The doctor's help costs a video.
    if (!hasVideos()) return;
    // The next fight waits until the doctor's window is closed, or can't be shown.
    letFight(false);
    ui.ShowWindow(id, data, undefined, () => letFight(true));
  },
  finishChapter({ mode: fightMode, type: challengeType }, prizes) {
    const ui = UIManager.Instance;
    const rewardData = prizes.map(({ id, amount }) => ({ itemID: id, num: amount }));
    const showPrizes = () => ui.ShowWindow(WindowID.UIRewardDialog, { rewardData });
    game.EnterMain(UIMainBtnType.JiangHu, () =>
      ui.ShowWindow(WindowID.UIWulinDuplicateDialog, { fightMode, challengeType }, showPrizes),
    );
  },
  offerHelp() {
    const shopTask = ConfigManager.Instance.GetSettingConfigValueByID('ShopUnlock');
    const road = LevelManager.Instance;
    if (road.BattleFailTimes > 0 || !TaskManger.Instance.IsTaskShownAndFinished(shopTask)) return;
    road.BattleFailTimes++;
    ShowLimitTimeWeekDialog(FIRST_AID);
  },
});

function goHome(game: Pick<GameManager, 'EnterMain'>, tip: string): void {
  UIManager.Instance.ShowTips(t(tip));
  game.EnterMain();
}
