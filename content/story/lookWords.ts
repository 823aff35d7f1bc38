import { arts } from '../../art/effects/arts';
import { flights, hits } from '../../art/effects/battle';
import { thrownByOne } from '../../art/effects/belongings';
import { skills } from '../../art/effects/skills';
import { thrown } from '../../art/effects/thrown';
import { FixPointPosType, MultiFlyEffectType, TrackType } from '../kinds/fights';
import { MATERIALS } from '../kinds/materials';
import { namesIn, numbersIn } from '../kinds/members';
import { EnumAudio } from '../kinds/sounds';

const orNothing = (words: object): string[] => ['', ...Object.keys(words)];
const sounds = ['', ...namesIn(EnumAudio)];
/** How many times as fast sounds may be played: their notes still fit the music then. */
const speeds = ['', '0.5', '0.67', '0.75', '1.33', '1.5', '2', '2.67'];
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
  ReleaseSpeed: speeds,
  HitSound: sounds,
  HitSpeed: speeds,
  Material: orNothing(MATERIALS),
  BuffAnimation: orNothing(arts),
  BuffAnimationLoop: ['', '0', '1'],
} as const;
