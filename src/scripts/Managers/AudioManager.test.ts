import { EnumAudio, EnumAudioBG } from '@content/kinds/sounds';
import { assets, clock, director, sound, storage } from '@engine';
import { StandInFiles } from '@engine/assets/sources';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import { AudioManager } from './AudioManager';

const clip = (name: string, seconds: number) => ({ kind: 'sound' as const, file: `${name}.mp3`, seconds });
const names = ['BGM_1', 'BGM_2', 'BGM_4', 'UI_Button_Common', 'UI_Building', 'UI_Firework'];
/**
 * The keys begin with the manager's `ResPath`. Music gets 60 seconds and effects 0.2, so a short
 * `director.run` is enough to end an effect.
 */
const manifest = Object.fromEntries(names.map((name) => [`Audio/${name}`, clip(name, name[0] === 'B' ? 60 : 0.2)]));

/** Lets everything that loads arrive. */
const arrive = () => new Promise((done) => setTimeout(done));

describe('music and sound effects', () => {
  let audio: AudioManager;
  let music: string[];
  beforeEach(async () => {
    // Must come first: the `bind` below has to take the real `playMusic`, not the spy of the test
    // before.
    vi.restoreAllMocks();
    vi.spyOn(console, 'log').mockImplementation(() => {});
    assets.useFiles(new StandInFiles({ loadOnPlay: manifest }));
    await assets.loadBundle('loadOnPlay');
    BaseManager.forgetAll();
    sound.stopAll();
    audio = AudioManager.Instance;
    audio.levelMusic = () => EnumAudioBG.BGM_1;
    music = [];
    const playMusic = sound.playMusic.bind(sound);
    vi.spyOn(sound, 'playMusic').mockImplementation((piece, loop) => {
      music.push(piece.name);
      return playMusic(piece, loop);
    });
  });

  it('plays the piece that was wished for last, however slowly another one loads', async () => {
    audio.PlayMusic(EnumAudioBG.BGM_1);
    await arrive();
    audio.PlayMusic(EnumAudioBG.BGM_4);
    audio.PlayMusic(EnumAudioBG.BGM_1);
    await arrive();
    // BGM_1 was cached, so the second wish for it played within the call; BGM_4 arrived afterwards
    // with an outdated `musicWish` and was dropped.
    expect(music).toEqual(['BGM_1', 'BGM_1']);
    expect(audio.CurBgMusicEnum).toBe(EnumAudioBG.BGM_1);
    audio.PlayMusic(EnumAudioBG.BGM_2);
    // Stopping counts as a newer wish, so BGM_2, still loading, does not begin.
    audio.StopAll();
    await arrive();
    expect(music).toHaveLength(2);
  });

  it('goes on with the paused music when it is switched on again, and still knows its name', async () => {
    const record = { SetActiveMusic: vi.fn(), SetActiveSoundEffect: vi.fn() };
    audio.record = record;
    audio.PlayMusic(EnumAudioBG.BGM_2);
    await arrive();
    const resume = vi.spyOn(sound, 'resumeMusic');
    audio.SetActiveMusic(false);
    // Ignored while music is off, before the current piece's name is changed; that is why BGM_2 is
    // still known below.
    audio.PlayMusic(EnumAudioBG.BGM_4);
    audio.SetActiveMusic(true);
    audio.SetActiveMusic(true);
    expect(resume).toHaveBeenCalledOnce();
    expect(audio.CurBgMusicEnum).toBe(EnumAudioBG.BGM_2);
    expect(record.SetActiveMusic.mock.calls).toEqual([[false], [true]]);
  });

  it('begins the music of the level when nothing was paused, also after everything was stopped', async () => {
    audio.SetActiveMusic(false);
    audio.PlayMusic(EnumAudioBG.BGM_2);
    audio.SetActiveMusic(true);
    await arrive();
    audio.PlayMusic(EnumAudioBG.BGM_4);
    await arrive();
    audio.SetActiveMusic(false);
    // Forgets the paused piece's id, so switching on begins BGM_1 instead of resuming BGM_4.
    audio.StopAll();
    audio.SetActiveMusic(true);
    await arrive();
    expect(music).toEqual(['BGM_1', 'BGM_4', 'BGM_1']);
  });

  it('plays an effect over itself and counts how often it sounds', async () => {
    audio.PlaySoundEffect(EnumAudio.UI_Button_Common);
    await arrive();
    const first = audio.GetLatestEffect('UI_Button_Common');
    audio.PlaySoundEffect(EnumAudio.UI_Button_Common);
    expect(audio.GetPlayingEffectCount('UI_Button_Common')).toBe(2);
    expect(audio.GetLatestEffect('UI_Button_Common')).toBe(first + 1);
    audio.SetActiveSoundEffect(false);
    audio.PlaySoundEffect(EnumAudio.UI_Button_Common);
    // The switch keeps new effects from starting but leaves the two that already sound alone.
    expect(audio.GetPlayingEffectCount('UI_Button_Common')).toBe(2);
    director.run(0.3);
    expect(audio.GetPlayingEffectCount('UI_Button_Common')).toBe(0);
  });

  it('keeps an effect that comes long after its deed for the next time', async () => {
    let time = 0;
    clock.replace(() => time);
    const play = vi.spyOn(sound, 'playEffect');
    audio.PlaySoundEffect(EnumAudio.UI_Firework);
    // 2000 ms after the call is past the limit of 500, yet the clip is cached on arrival, so the
    // second call plays it at once.
    time = 2000;
    await arrive();
    expect(play).not.toHaveBeenCalled();
    audio.PlaySoundEffect(EnumAudio.UI_Firework);
    expect(play).toHaveBeenCalledOnce();
  });

  it('gives all effects the volume of the latest', async () => {
    audio.PlaySoundEffect(EnumAudio.UI_Firework, false, 1);
    await arrive();
    expect(sound.effectVolume).toBe(1);
    audio.PlaySoundEffect(EnumAudio.UI_Building);
    await arrive();
    expect(sound.effectVolume).toBe(0.3);
    expect(storage.get('effectVolume')).toBe('0.3');
  });

  it('hammers five times, one stroke after the other', async () => {
    const play = vi.spyOn(sound, 'playEffect');
    audio.PlaySoundEffectTimes(EnumAudio.UI_Building, 5);
    await arrive();
    // At 0.2 seconds a stroke, they begin at about 0, 0.2 and 0.4, each started by the end of the
    // one before.
    director.run(0.5);
    expect(play).toHaveBeenCalledTimes(3);
    director.run(2);
    expect(play).toHaveBeenCalledTimes(5);
  });

  it('repeats an effect until it is told to stop', async () => {
    audio.PlaySoundEffect(EnumAudio.UI_Building, true);
    await arrive();
    director.run(3);
    expect(audio.IsPlayEffectLoop(EnumAudio.UI_Building)).toBe(true);
    audio.StopLoopSoundEffect(EnumAudio.UI_Building);
    expect(audio.IsPlayEffectLoop(EnumAudio.UI_Building)).toBe(false);
    expect(audio.GetPlayingEffectCount('UI_Building')).toBe(0);
  });

  it('tells of an effect that has no sound', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    // Not in the manifest, so loading yields no clip and the message carries the enum's number.
    // The call by name loads nothing and reports at once, hence the sorting.
    audio.PlaySoundEffect(EnumAudio.UI_Monster_Fall);
    audio.PlaySoundEffectByName('guide_001');
    await arrive();
    expect(error.mock.calls.flat().sort()).toEqual([
      'PlayMusicEffectFail,NotFindType:9',
      'PlayMusicEffectFail,NotFindType:guide_001',
    ]);
  });
});
