/*
 * Drives a player by hand through a tiny two-layer puppet, with no renderer or clock: time passes
 * only through `step`. Most cases play an animation, step it and compare rounded joint positions,
 * or a diary of events and endings in the order they were called. The puppet's data is shared by
 * the cases, while each builds its own players.
 */
import { describe, expect, it } from 'vitest';
import type { PuppetData } from './PuppetData';
import { PuppetPlayer } from './PuppetPlayer';

/** An arm with a hand 10 below its elbow, that swings to the right in a second. */
const arm: PuppetData = {
  width: 40,
  height: 100,
  layers: [
    { name: 'arm', x: 0, y: -50, picture: 'arm' },
    { name: 'hand', parent: 'arm', x: 0, y: 10, picture: 'fist' },
  ],
  skins: { iron: { hand: 'glove' } },
  animations: {
    swing: {
      seconds: 1,
      keys: [
        { at: 0, pose: {} },
        { at: 0.5, pose: { arm: { turn: -45 } }, pictures: { hand: 'palm' } },
        { at: 1, pose: { arm: { turn: -90, opacity: 0 } } },
      ],
      events: [
        { at: 0, name: 'start' },
        { at: 0.5, name: 'hit' },
      ],
    },
    rest: { seconds: 2, keys: [{ at: 0, pose: {} }] },
  },
};

/**
 * Both listeners write into one list, so a case can check the order of events and endings against
 * each other. A case may replace a listener afterwards, and the diary then misses those calls.
 */
function playerWithDiary(data?: PuppetData) {
  const player = new PuppetPlayer(data);
  const diary: string[] = [];
  player.onEvent = (event) => diary.push(event);
  player.onFinished = (animation) => diary.push(`end of ${animation}`);
  return { player, diary };
}

/**
 * `arrange` has to come first, because `step` and `play` change only the pose and leave the
 * matrices as they were. Rounding hides the fractions that sines and cosines bring.
 */
const placeOf = (player: PuppetPlayer, name: string) => {
  player.arrange();
  const [, , , , x, y] = player.matrixOf(name)!;
  return [Math.round(x!), Math.round(y!)];
};

describe('PuppetPlayer', () => {
  it('moves a layer with the one it hangs from', () => {
    const { player } = playerWithDiary(arm);
    expect(placeOf(player, 'hand')).toEqual([0, -40]);
    player.play('swing');
    player.step(0.5);
    // Halfway the arm is turned by -45 degrees, so the hand, 10 below the joint at (0, -50), lies
    // at (7.07, -42.93).
    expect(placeOf(player, 'hand')).toEqual([7, -43]);
    player.step(0.5);
    expect(placeOf(player, 'hand')).toEqual([10, -50]);
    expect(player.opacityOf(0)).toBe(0);
    expect(placeOf(new PuppetPlayer({ ...arm, mirrored: true }), 'hand')).toEqual([0, -40]);
  });

  it('looks the other way when mirrored', () => {
    const player = new PuppetPlayer({ ...arm, mirrored: true });
    player.play('swing');
    player.step(1);
    expect(placeOf(player, 'hand')).toEqual([-10, -50]);
  });

  it('tells events and the end in order, once, whatever the length of a frame', () => {
    // The last length covers the whole animation in a single step, so both events and the end must
    // come out of one call.
    for (const frame of [0.1, 0.5, 3]) {
      const { player, diary } = playerWithDiary(arm);
      player.play('swing');
      for (let time = 0; time < 3; time += frame) player.step(frame);
      expect(diary, `frames of ${frame} s`).toEqual(['start', 'hit', 'end of swing']);
    }
  });

  it('starts again at the end of each round, and says so', () => {
    const { player, diary } = playerWithDiary(arm);
    player.play('swing', true);
    // Two full rounds use up 2 seconds, and the remaining 0.25 reaches the event at 0 of the third
    // round but not the one at 0.5.
    player.step(2.25);
    expect(diary).toEqual(['start', 'hit', 'end of swing', 'start', 'hit', 'end of swing', 'start']);
  });

  it.each([
    ['an animation that is missing', arm],
    ['a puppet that is missing', undefined],
  ])('comes to an end with %s', (_, data) => {
    const { player, diary } = playerWithDiary(data);
    player.play('dance');
    for (let frame = 0; frame < 60; frame++) player.step(1 / 60);
    expect(diary).toEqual(['end of dance']);
  });

  it('lets a listener start another animation', () => {
    const { player, diary } = playerWithDiary(arm);
    // Starting `rest` from the event at 0 drops what is left of the 1.5 seconds, so neither "hit"
    // nor the end of `swing` follows and `rest` begins at 0.
    player.onEvent = () => player.play('rest');
    player.play('swing');
    player.step(1.5);
    expect(player.playing).toBe('rest');
    expect(diary).toEqual([]);
    player.step(2);
    expect(diary).toEqual(['end of rest']);
  });

  it('stands still while paused and follows the time scale', () => {
    const { player, diary } = playerWithDiary(arm);
    player.play('swing');
    player.paused = true;
    player.step(5);
    expect(diary).toEqual([]);
    player.paused = false;
    player.timeScale = 2;
    player.step(0.5);
    expect(diary).toContain('end of swing');
  });

  it('passes smoothly from one animation into the next, but starts the first at once', () => {
    const { player } = playerWithDiary(arm);
    player.play('swing');
    player.step(1);
    player.play('rest', true);
    // Half the blend lies midway between the -90 degrees where `swing` stopped and the 0 of
    // `rest`, which gives -45.
    player.step(player.blendSeconds / 2);
    expect(placeOf(player, 'hand')).toEqual([7, -43]);
    player.step(player.blendSeconds);
    expect(placeOf(player, 'hand')).toEqual([0, -40]);
  });

  it('puts what belongs to a seat where the seat is, and leaves out what nobody sits for', () => {
    const { player } = playerWithDiary({
      ...arm,
      animations: {
        wave: { seconds: 1, keys: [{ at: 0, pose: {} }], seats: { guest: { x: 3, y: 5, layers: ['arm'] } } },
      },
    });
    player.play('wave');
    expect(placeOf(player, 'arm')).toEqual([0, -50]);
    // The seat was drawn for (3, 5), so a guest at (13, 4) shifts the arm by (10, -1). The step
    // after it outlasts the blend from the former pose.
    player.play('wave', false, { guest: { x: 13, y: 4 } });
    player.step(1);
    expect([placeOf(player, 'arm'), player.opacityOf(0)]).toEqual([[10, -51], 1]);
    // An empty object differs from leaving the seats out: the guest is not named, so the layer's
    // opacity becomes 0.
    player.play('wave', false, {});
    player.step(1);
    expect(player.opacityOf(0)).toBe(0);
  });

  it('changes pictures by skin and by key, and forgets them when it is reset', () => {
    const { player } = playerWithDiary(arm);
    const hand = arm.layers[1]!;
    expect(player.pictureOf(hand)).toBe('fist');
    player.skin = 'iron';
    expect(player.pictureOf(hand)).toBe('glove');
    player.play('swing');
    // At 0.6 the key at 0.5 holds, and its picture goes before the skin's. Resetting drops that
    // picture but keeps the skin.
    player.step(0.6);
    expect(player.pictureOf(hand)).toBe('palm');
    player.reset();
    expect(player.pictureOf(hand)).toBe('glove');
    expect(placeOf(player, 'hand')).toEqual([0, -40]);
  });
});
