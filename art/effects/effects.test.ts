import { looks } from '@content/story';
import { PuppetPlayer } from '@engine/puppet/PuppetPlayer';
import { EffectType } from '@game/effects/EffectType';
import { expect, it } from 'vitest';
import { arts } from './arts';
import { effects } from './assets';
import { victoryElsewhere, victoryInChinese } from './results';
import { type Effect, puppetOf } from './timeline';
import { LANDS } from './ways';
import { artBanner } from './windows';

const namesBetween = (first: EffectType, last: EffectType) =>
  Array.from({ length: last - first - 1 }, (_, index) => EffectType[first + 1 + index]);

it.each([
  ['Effects/Level', namesBetween(EffectType.Level_Start, EffectType.Level_End)],
  ['Effects/UnlockBall', namesBetween(EffectType.UnlockBallStart, EffectType.UnlockBallEnd)],
  ['Effects/BattleEft', [...namesBetween(EffectType.BattleEft_Start, EffectType.BattleEft_End), 'Accumulate']],
  ['Effects/Skill', namesBetween(EffectType.Skill_Start, EffectType.Skill_End)],
])('%s plays every effect that the game asks of it', (path, names) => {
  const source = effects.find((one) => one.path === path);
  const data = source?.kind === 'puppet' ? (source.data() as ReturnType<typeof puppetOf>) : undefined;
  expect(Object.keys(data?.animations ?? {})).toEqual(expect.arrayContaining(names));
});

it('draws everything that people throw', () => {
  const atlas = effects.find(({ path }) => path === 'atlas/weapon');
  const thrown = looks.map(({ cells }) => cells.FlyEffectRes).filter(Boolean);
  expect(Object.keys(atlas?.kind === 'atlas' ? atlas.frames : {})).toEqual(expect.arrayContaining(thrown));
});

it.each([
  [['2', '0', '3', '1', '4'], 5],
  [['3'], 1],
])('an art for five drops hats on the places %j', (places, hats) => {
  const player = new PuppetPlayer(puppetOf(arts));
  player.play('FortyHats', false, Object.fromEntries(places.map((place) => [place, { x: 10, y: 0 }])));
  player.step(LANDS.all);
  player.arrange();
  const seen = player.matrices.filter(
    (_, index) => player.pictureOf(player.layers[index]) && player.opacityOf(index) > 0,
  );
  expect(seen).toHaveLength(hats);
  for (const [, , , , x] of seen) expect(Math.abs(x - 10)).toBeLessThan(5);
});

it.each([
  ['victory', victoryInChinese],
  ['victory_letters', victoryElsewhere],
])('the word over a won battle (%s) stays when the light behind it begins to turn', (word, effects) => {
  const player = new PuppetPlayer(puppetOf(effects));
  player.play('Fnt');
  player.step(1);
  player.play('Fnt_light');
  player.step(0.02);
  expect(player.opacityOf(player.layers.findIndex((layer) => player.pictureOf(layer) === word))).toBe(1);
});

it('the scroll over arts that take turns is open, and covers the screen, even when its first frame takes a second', () => {
  const player = new PuppetPlayer(puppetOf(artBanner));
  player.play('open');
  player.step(1);
  player.arrange();
  const paper = player.layers.findIndex((layer) => player.pictureOf(layer) === 'scroll');
  const [width, , , height, x] = player.matrices[paper];
  expect([player.opacityOf(paper), width, height, x]).toEqual([1, 1, 1, 0]);
});

it('turns movements into key poses that the eye takes for the same', () => {
  const look = (life: number) => ({ x: 100 * life ** 2, turn: 90 * life, scale: 1 + life, opacity: 1 });
  const flight: Effect = {
    seconds: 1,
    pieces: [
      { show: 'dash', from: 0, to: 1, look },
      { show: 'blow', from: 0.5, to: 0.75, look: () => ({ y: 40 }) },
      { show: '@hand', from: 0, to: 1, look: (life) => ({ x: -10 * life }) },
    ],
  };
  const data = puppetOf({ flight });
  expect(data.animations.flight.keys.length).toBeLessThan(16);
  const player = new PuppetPlayer(data);
  player.play('flight');
  player.step(0.6);
  player.arrange();
  const [dash, blow] = player.layers;
  expect([player.pictureOf(dash), player.pictureOf(blow)]).toEqual(['dash', 'blow']);
  expect(Math.abs(player.matrices[0][4] - 36)).toBeLessThan(2);
  expect(player.matrices[1][5]).toBeCloseTo(40);
  expect(player.opacityOf(1)).toBe(1);
  expect(player.matrixOf('hand')?.[4]).toBeCloseTo(-6, 1);
  player.step(0.3);
  expect(player.opacityOf(1)).toBe(0);
});
