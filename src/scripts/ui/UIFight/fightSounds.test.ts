import { SkillType } from '@content/kinds/fights';
import { EnumAudio } from '@content/kinds/sounds';
import type { SkillAttackRow } from '@content/rows';
import { clock, director } from '@engine';
import { AudioManager } from '@game/Managers/AudioManager';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { playHit, playRelease } from './fightSounds';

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
