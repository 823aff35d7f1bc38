import { SkillType } from '@content/kinds/fights';
import { EnumAudio } from '@content/kinds/sounds';
import type { SkillAttackRow } from '@content/rows';
import { clock, director, sound } from '@engine';
import { AudioManager } from '@game/Managers/AudioManager';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { playHit, playName, playRelease } from './fightSounds';
import { playMusicAt } from './playMusicAt';

const art = (cells: Partial<SkillAttackRow>) =>
  ({
    SkillType: SkillType.Attack,
    ReleaseSound: '',
    ReleaseSpeed: '',
    HitSound: '',
    HitSpeed: '',
    Material: '',
    ...cells,
  }) as SkillAttackRow;
const verdict = art({
  ReleaseSound: 'Battle_Skill_Attack',
  ReleaseSpeed: 2,
  HitSound: 'Battle_Injured',
  HitSpeed: 0.5,
  Material: 'paper',
});

let heard: [sound: string, speed: number | undefined][];
let now = 1e6;
const pass = (seconds: number) => {
  now += 1000 * seconds;
  director.run(seconds);
};

beforeEach(() => {
  heard = [];
  clock.replace(() => now);
  pass(1);
  vi.spyOn(AudioManager.Instance, 'PlaySoundEffect').mockImplementation((sound, _loop, _volume, _onEnd, speed) =>
    heard.push([EnumAudio[sound], speed]),
  );
});
afterEach(() => vi.restoreAllMocks());

it('mixes the sound of a blow with that of what lands, each at its speed and time', () => {
  playRelease(verdict);
  expect(heard.splice(0)).toEqual([['Battle_Skill_Attack', 2]]);
  pass(0.3);
  playHit(verdict, false);
  expect(heard.splice(0)).toEqual([
    ['Battle_Dodge', 1],
    ['Battle_Injured', 0.5],
  ]);
  pass(0.2);
  expect(heard).toEqual([['Battle_Dodge', 1.2]]);
});

it('lets a gift be heard as soon as it is given', () => {
  playRelease(art({ SkillType: SkillType.Ability, ReleaseSound: 'Battle_Restore_HP', Material: 'bronze' }));
  expect(heard).toEqual([
    ['Battle_Restore_HP', 1],
    ['UI_Collect_YuanBao', 0.75],
  ]);
});

it('plays no sound twice at once and no more than five together, however they are mixed', () => {
  for (const Material of ['iron', 'iron', 'bronze', 'coin', 'string', 'swarm', 'claw'])
    playHit(art({ Material }), false);
  pass(0.05);
  expect(heard.map(([sound]) => sound)).toEqual([
    'Battle_Sword_Attack',
    'UI_Building',
    'UI_Collect_YuanBao',
    'UI_Collect_Coin',
    'UI_Hero_LevelUp',
  ]);
});

it('lets older sounds make room, strikes before arts, so that five sound at once and two of them are strikes', () => {
  const audio = AudioManager.Instance;
  vi.spyOn(audio, 'GetLatestEffect').mockImplementation((name) => EnumAudio[name as keyof typeof EnumAudio]);
  const stop = vi.spyOn(audio, 'StopSoundEffect');
  const news = () => [heard.splice(0).length, ...stop.mock.calls.splice(0).map(([id]) => EnumAudio[id])];
  const release = (ReleaseSound: string, IsNormalAttack = 0) => playRelease(art({ ReleaseSound, IsNormalAttack }));
  for (const strike of ['Battle_Throw_Attack', 'Battle_Palm_Attack', 'Battle_Sword_Attack']) release(strike, 1);
  expect(news()).toEqual([2]);
  pass(0.15);
  release('Battle_Sword_Attack', 1);
  expect(news()).toEqual([1, 'Battle_Throw_Attack']);
  playName();
  for (const sound of ['Battle_Skill_Buff', 'Battle_Skill_Attack', 'Battle_Restore_HP']) release(sound);
  expect(news()).toEqual([4, 'Battle_Palm_Attack']);
  // What has just begun is heard first.
  release('Battle_Skill_Debuff');
  expect(news()).toEqual([0]);
  // The name of the next art ends that of the last one.
  pass(0.1);
  playName();
  expect(news()).toEqual([1, 'Battle_Skill_Tip']);
});

it('plays the music at half under the names of arts, and still more softly as long as the fight has just ended', () => {
  const before = sound.musicVolume;
  const volumes = (
    [
      [1, 'name'],
      [0.5, 'name'],
      [0.25, 'end'],
      [1, 'name'],
      [1, 'end'],
    ] as const
  ).map(([share, under]) => {
    playMusicAt(share, under);
    return sound.musicVolume / before;
  });
  expect(volumes).toEqual([1, 0.5, 0.25, 0.25, 1]);
});
