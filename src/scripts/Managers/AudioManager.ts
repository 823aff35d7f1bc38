import { ConfigType } from '@content/ConfigType';
import { EnumAudio, EnumAudioBG } from '@content/kinds/sounds';
import { clock, type SoundClip, sound, storage } from '@engine';
import { GameBundles } from '@game/Common/ResUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { LoaderManager, type LoadProgress } from '../Common/LoaderManager';

/** The volume of nearly everything; the cut-in, the firework and the guide's voice are played at 1. */
const EFFECT_VOLUME = 0.3;
const MUSIC_VOLUME = 0.6;
const NO_MUSIC = -1;

/** Milliseconds after which an effect that is still being loaded is not played any more: it would come too late. */
const TOO_LATE = 500;

type OnEnd = (id: number) => void;

/** Stores the player's choices. His record implements it. */
export interface AudioSwitches {
  SetActiveMusic(isOn: boolean): void;
  SetActiveSoundEffect(isOn: boolean): void;
}

interface LoopingEffect {
  audioName: string;
  audioID: number;
  type: EnumAudio;
}

/** Plays the game's music and sound effects by name and obeys the player's two switches. */
export class AudioManager extends BaseManager {
  readonly ResPath = 'Audio';
  readonly ResBundle = GameBundles.loadOnPlay;
  /** Loaded sounds by name; they are never freed. */
  readonly CacheData = new Map<string, SoundClip>();

  EnablePlayMusic = true;
  EnablePlaySoundEffect = true;
  /** Stores the switches. */
  record: AudioSwitches | undefined;
  /** The music of the level that the player is in. */
  levelMusic = (): EnumAudioBG => {
    const chapter = GameDataManager.Instance.ChapterData?.GetCurrentChapter();
    const level = chapter && ConfigManager.Instance.GetConfigByType(ConfigType.Level, chapter.LevelID);
    return level?.BGM ?? EnumAudioBG.None;
  };

  private m_curBgMusicID = NO_MUSIC;
  private m_curBgMusicEnum = EnumAudioBG.None;
  /** Counts the calls for music or silence, so that a piece that loads slowly can't replace a newer one. */
  private musicWish = 0;
  private _loopSoundEffectList: LoopingEffect[] = [];
  private readonly _playingAudioEffects = new Map<string, Set<number>>();

  static get Instance(): AudioManager {
    return BaseManager.single(AudioManager);
  }

  protected override OnStart(): void {
    this.SetEffectVolume(1);
    this.SetMusicVolume(MUSIC_VOLUME);
  }

  /** Called when the records have been read: from now on the player's own switches count. */
  override Init(): void {
    const record = GameDataManager.Instance.GetDataByType(SaveDataType.Audio);
    this.EnablePlayMusic = record.IsMusicOn;
    this.EnablePlaySoundEffect = record.IsSoundEffectOn;
    this.record = record;
  }

  // Music

  /** The music that plays, is paused, or was stopped last. */
  get CurBgMusicEnum(): EnumAudioBG {
    return this.m_curBgMusicEnum;
  }

  PlayMusic(music: EnumAudioBG, loop = true): void {
    if (!this.EnablePlayMusic || music === EnumAudioBG.None) return;
    this.StopMusic();
    this.m_curBgMusicEnum = music;
    const wish = this.musicWish;
    const isWanted = () => wish === this.musicWish;
    const play = (clip: SoundClip | null) => {
      if (!clip || !isWanted()) return;
      this.m_curBgMusicID = sound.playMusic(clip, loop);
      console.log(`播放背景音效ID--------${this.m_curBgMusicID}`);
    };
    this.withClip(EnumAudioBG[music], play, isWanted);
  }

  PauseMusic(): void {
    this.musicWish++;
    if (this.m_curBgMusicID !== NO_MUSIC) sound.pauseMusic();
  }

  StopMusic(): void {
    this.musicWish++;
    this.m_curBgMusicID = NO_MUSIC;
    sound.stopMusic();
  }

  /** Resumes the paused piece; without one the level's music begins. */
  ResumeMusic(): void {
    if (this.m_curBgMusicID !== NO_MUSIC) sound.resumeMusic();
    else this.PlayMusic(this.levelMusic());
  }

  SetMusicVolume(volume: number): void {
    sound.musicVolume = volume;
    storage.set('musicVolume', String(volume));
  }

  GetMusicVolume(): number {
    return sound.musicVolume;
  }

  // Effects

  /** @param speed How many times as fast as it was recorded. */
  PlaySoundEffect(effect: EnumAudio, loop = false, volume = EFFECT_VOLUME, onEnd?: OnEnd, speed = 1): number {
    if (!this.EnablePlaySoundEffect || effect === EnumAudio.None) return 0;
    const name = EnumAudio[effect];
    const wanted = clock.now();
    const isWanted = () => loop || clock.now() - wanted < TOO_LATE;
    const play = (clip: SoundClip | null) => {
      if (!clip) console.error(`PlayMusicEffectFail,NotFindType:${effect}`);
      else if (isWanted()) this.PlaySoundClip(name, clip, loop, volume, onEnd, speed);
    };
    this.withClip(name, play, isWanted);
    return 0;
  }

  /** Loads an effect that will be needed soon. */
  PreloadSoundEffect(effect: EnumAudio): void {
    if (this.EnablePlaySoundEffect && effect !== EnumAudio.None) this.withClip(EnumAudio[effect], () => {});
  }

  /** Plays an effect if it is loaded. */
  PlaySoundEffectByName(name: string, loop = false, volume = EFFECT_VOLUME, onEnd?: OnEnd): number {
    if (!this.EnablePlaySoundEffect) return 0;
    const clip = this.CacheData.get(name);
    if (clip) return this.PlaySoundClip(name, clip, loop, volume, onEnd);
    console.error(`PlayMusicEffectFail,NotFindType:${name}`);
    return 0;
  }

  /** Plays an effect several times, one after the other. */
  PlaySoundEffectTimes(effect: EnumAudio, count: number): void {
    this.PlaySoundEffect(effect, false, EFFECT_VOLUME, () => {
      if (count > 1) this.PlaySoundEffectTimes(effect, count - 1);
    });
  }

  /** All effects share one volume: that of the latest. */
  PlaySoundClip(name: string, clip: SoundClip, loop = false, volume = EFFECT_VOLUME, onEnd?: OnEnd, speed = 1): number {
    this.SetEffectVolume(volume);
    const id = sound.playEffect(clip, loop, speed);
    if (loop) {
      const type = EnumAudio[name as keyof typeof EnumAudio];
      this._loopSoundEffectList.push({ audioName: name, audioID: id, type });
    }
    const playing = this._playingAudioEffects.get(name) ?? new Set();
    this._playingAudioEffects.set(name, playing);
    playing.add(id);
    sound.onFinish(id, () => {
      playing.delete(id);
      onEnd?.(id);
    });
    return id;
  }

  StopSoundEffect(id: number): void {
    sound.stop(id);
    this.forgetStopped();
  }

  PauseSoundEffect(id: number): void {
    sound.pause(id);
  }

  ResumeSoundEffect(id: number): void {
    sound.resume(id);
  }

  IsPlayEffect(id: number): boolean {
    return sound.stateOf(id) === 'playing';
  }

  GetPlayingEffectCount(name: string): number {
    return this._playingAudioEffects.get(name)?.size ?? 0;
  }

  /** The id of the latest among the effects of that name that sound now; 0 when there is none. */
  GetLatestEffect(name: string): number {
    return Math.max(0, ...(this._playingAudioEffects.get(name) ?? []));
  }

  StopLoopSoundEffect(effect: EnumAudio): void {
    for (const { type, audioID } of this._loopSoundEffectList) if (type === effect) sound.stop(audioID);
    this.forgetStopped();
  }

  StopAllLoopSoundEffect(): void {
    for (const { audioID } of this._loopSoundEffectList) sound.stop(audioID);
    this.forgetStopped();
  }

  IsPlayEffectLoop(effect: EnumAudio): boolean {
    return this._loopSoundEffectList.some(({ type }) => type === effect);
  }

  SetEffectVolume(volume: number): void {
    // This runs for every sound, and writing takes time.
    if (volume === sound.effectVolume) return;
    sound.effectVolume = volume;
    storage.set('effectVolume', String(volume));
  }

  // Everything at once

  PauseAll(): void {
    sound.pauseAll();
  }

  Resume(): void {
    sound.resumeAll();
  }

  /** Stops all sounds; music that is still loading does not begin either. */
  StopAll(): void {
    this.StopMusic();
    sound.stopAll();
    this.forgetStopped();
  }

  // The player's switches

  SetActiveMusic(isOn: boolean): void {
    if (isOn === this.EnablePlayMusic) return;
    this.EnablePlayMusic = isOn;
    if (isOn) this.ResumeMusic();
    else this.PauseMusic();
    this.record?.SetActiveMusic(isOn);
  }

  SetActiveSoundEffect(isOn: boolean): void {
    if (isOn === this.EnablePlaySoundEffect) return;
    this.EnablePlaySoundEffect = isOn;
    this.record?.SetActiveSoundEffect(isOn);
  }

  /** Loads every sound of the game. */
  Preload(onDone?: (clips: SoundClip[]) => void, onFail?: (error: Error) => void, onProgress?: LoadProgress): void {
    const take = (error: Error | null, clips: SoundClip[]) => {
      if (error) {
        console.error(error);
        onFail?.(error);
        return;
      }
      for (const clip of clips) this.CacheData.set(clip.name, clip);
      onDone?.(clips);
    };
    LoaderManager.Instance.LoadBundleResDir(this.ResPath, this.ResBundle, 'sound', take, onProgress);
  }

  /**
   * Hands over the clip of that name: within the call when it was played before. `isWanted` tells whether it is still
   * worth another attempt when the line has been away.
   */
  private withClip(name: string, callback: (clip: SoundClip | null) => void, isWanted = () => true): void {
    const present = this.CacheData.get(name);
    if (present) {
      callback(present);
      return;
    }
    const take = (clip: SoundClip | null) => {
      if (clip && !this.CacheData.has(name)) this.CacheData.set(name, clip);
      callback(clip);
    };
    LoaderManager.Instance.LoadBundleAsset(
      `${this.ResPath}/${name}`,
      this.ResBundle,
      take,
      'sound',
      undefined,
      isWanted,
    );
  }

  /** Removes stopped effects, as they never report their end. */
  private forgetStopped(): void {
    const isOver = (id: number) => sound.stateOf(id) === 'ended';
    this._loopSoundEffectList = this._loopSoundEffectList.filter(({ audioID }) => !isOver(audioID));
    for (const ids of this._playingAudioEffects.values()) for (const id of ids) if (isOver(id)) ids.delete(id);
  }
}
