import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';

/** Seconds after which the host ends a film by itself. */
const LONGEST = 300;

export const filmRecord = () => GameDataManager.Instance.GetDataByType(SaveDataType.RecordScreen);

/** A host may take so long to begin that there is nothing left to film. */
let isWanted = false;

/** Films the game until the film is ended, or long enough. */
export function startFilm(isAuto = false): void {
  const film = filmRecord();
  if (film.isStart) return;
  const platform = AppPlatformManager.Instance;
  const events = EventDispacher.Instance;
  isWanted = true;
  const begin = () => {
    if (!isWanted) {
      platform.stopGameRecorder(() => {});
      return;
    }
    film.timeTick = 0;
    film.videoPath = '';
    film.isStart = true;
    film.isAutoRecord = isAuto;
    film.isClickRecord = !isAuto;
    film.OnRecorder(ConfigManager.Instance.GetSettingConfigValueByID('RecordLimTime'));
    // The listener belongs to this function: it is still there when the window that wanted the film is gone.
    events.ClearTarget(startFilm);
    events.RegisterOnce(GEvent.Record_Stop, () => endFilm('keep'), startFilm);
    events.Dispach(GEvent.Record_Start);
  };
  const fail = () => {
    // The player doesn't miss a film that he has neither asked for nor seen begin.
    if (!isAuto || film.isStart) UIManager.Instance.ShowTips(t('rank.recordFailed'));
    isWanted = film.isStart = film.isAutoRecord = film.isClickRecord = false;
    film.videoPath = '';
    film.StopInterval();
    events.Dispach(GEvent.Record_Update, 0);
  };
  platform.startGameRecorder(LONGEST, begin, fail);
}

/** Ends the film. It is offered for sharing, kept until there is a better moment for that, or thrown away. */
export function endFilm(fate: 'offer' | 'keep' | 'drop'): void {
  const film = filmRecord();
  isWanted = false;
  if (!film.isStart) return;
  film.isStart = film.isAutoRecord = false;
  film.StopInterval();
  AppPlatformManager.Instance.stopGameRecorder((path) => {
    film.videoPath = fate === 'drop' ? '' : (path ?? '');
    if (fate === 'offer') offerFilm();
  });
}

/** Asks the player whether he wants to share what was filmed, if there is anything. */
export function offerFilm(): void {
  const { videoPath } = filmRecord();
  if (videoPath) UIManager.Instance.ShowWindow(WindowID.UIShareAd, { videoPath });
}
