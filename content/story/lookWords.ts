import { arts } from '../../art/effects/arts';
import { flights, hits } from '../../art/effects/battle';
import { thrownByOne } from '../../art/effects/belongings';
import { skills } from '../../art/effects/skills';
import { thrown } from '../../art/effects/thrown';
import { FixPointPosType, MultiFlyEffectType, TrackType } from '../kinds/fights';
import { namesIn, numbersIn } from '../kinds/members';
import { EnumAudio } from '../kinds/sounds';

const orNothing = (words: object): string[] => ['', ...Object.keys(words)];
const sounds = ['', ...namesIn(EnumAudio)];
const numbered = (kinds: object): string[] => numbersIn(kinds).map(String);

/** Everything that moves through a fight, by the file that it is in. */
export const animations: Readonly<Record<string, object>> = {
  Arts: arts,
  BattleEft: { ...hits, ...flights },
  Skill: skills,
};

/** The words that the table of looks may use: each stands for something that is drawn or played. */
export const lookWords = {
  TrackType: ['0', ...numbered(TrackType)],
  FixPointPosType: ['', ...numbered(FixPointPosType)],
  MultiFlyEffectType: ['', ...numbered(MultiFlyEffectType)],
  MoveSpeed: 'number?',
  RotateSpeed: 'number?',
  HitTime: 'number?',
  LiveTime: 'number?',
  FlyEffectRes: orNothing({ ...thrown, ...thrownByOne }),
  FlyEffectKey: ['', ...Object.keys(animations)],
  FlyEffectAnimation: orNothing(Object.assign({}, ...Object.values(animations))),
  FlyEffectAnimationLoop: ['0', '1'],
  FlyEffectScale: 'number',
  FlyEffectSize: { each: 'number?' },
  FlyEffectAdd: ['', 'Arts'],
  FlyEffectAddAnimation: orNothing(arts),
  HitEffectRes: orNothing(hits),
  HitEffectScale: 'number?',
  ReleaseSound: sounds,
  HitSound: sounds,
  BuffAnimation: orNothing(arts),
  BuffAnimationLoop: ['', '0', '1'],
} as const;
