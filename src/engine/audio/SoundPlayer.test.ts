/*
 * Checks timing, pauses and volumes of the player without real sound. A fake speaker writes what
 * is started, and what is then done to its voices, into one list, while `director.run` moves the
 * engine's clock by hand. The tests compare that list, or the state of an id, with what they
 * expect.
 */
import { director } from '@engine';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { SoundPlayer } from './SoundPlayer';
import type { Speaker } from './Speaker';

const hammer = { name: 'hammer', url: 'hammer.mp3', seconds: 0.5 };
const tune = { name: 'tune', url: 'tune.mp3', seconds: 60, loop: [0.1, 59.9] as [number, number] };

/** Records the sounds that would be played. */
class Witness implements Speaker {
  readonly heard: string[] = [];
  async load() {}
  play({ name }: { name: string }, volume: number, loop: boolean) {
    this.heard.push(`${name} ${volume}${loop ? ' again and again' : ''}`);
    // Returns a function, so that nothing is written until the player uses the voice.
    const tell = (what: string) => () => void this.heard.push(`${name} ${what}`);
    return {
      setVolume: (to: number) => tell(`at ${to}`)(),
      pause: tell('pauses'),
      resume: tell('goes on'),
      stop: tell('stops'),
    };
  }
}

describe('the player of sounds', () => {
  let player: SoundPlayer;
  let heard: string[];
  beforeEach(() => {
    player = new SoundPlayer();
    const witness = new Witness();
    player.speaker = witness;
    heard = witness.heard;
  });

  it('tells when an effect is over, not counting its pauses, and never after it was stopped', () => {
    const [first, second] = [player.playEffect(hammer), player.playEffect(hammer)];
    const finished = vi.fn();
    player.onFinish(first, () => finished('first'));
    player.onFinish(second, () => finished('second'));
    director.run(0.3);
    // Here 0.2 of the 0.5 seconds are left, and the 5 seconds that follow must not use them up.
    // Once resumed, 0.15 leaves 0.05, and the last 0.1 goes past the end.
    player.pause(first);
    player.stop(second);
    director.run(5);
    expect([player.stateOf(first), player.stateOf(second)]).toEqual(['paused', 'ended']);
    player.resume(first);
    director.run(0.15);
    expect(finished).not.toHaveBeenCalled();
    director.run(0.1);
    expect(finished.mock.calls).toEqual([['first']]);
    expect(player.stateOf(first)).toBe('ended');
  });

  it('is sooner over with an effect that is played faster', () => {
    // At double speed the 0.5 seconds last 0.25, between the checks at 0.2 and 0.3.
    const id = player.playEffect(hammer, false, 2);
    director.run(0.2);
    expect(player.stateOf(id)).toBe('playing');
    director.run(0.1);
    expect(player.stateOf(id)).toBe('ended');
  });

  it('has one piece of music, and one volume for all effects', () => {
    player.musicVolume = 0.6;
    player.playMusic(tune);
    player.playEffect(hammer);
    // No time has passed, so the hammer still sounds and gets the new volume; the tune must not.
    player.effectVolume = 0.3;
    player.playMusic({ ...tune, name: 'battle' });
    expect(heard).toEqual([
      'tune 0.6 again and again',
      'hammer 1',
      'hammer at 0.3',
      'tune stops',
      'battle 0.6 again and again',
    ]);
  });

  it('goes on after a common pause only with what sounded before it', () => {
    player.playMusic(tune);
    player.pauseMusic();
    const id = player.playEffect(hammer, true);
    player.pauseAll();
    player.resumeAll();
    expect(player.stateOf(id)).toBe('playing');
    expect(heard.slice(2)).toEqual(['hammer 1 again and again', 'hammer pauses', 'hammer goes on']);
    player.stopAll();
    // The paused tune was stopped too, so its id no longer finds anything to resume.
    player.resumeMusic();
    expect(heard).not.toContain('tune goes on');
  });
});
