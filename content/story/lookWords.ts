import { arts } from '../../art/effects/arts';
import { flights, hits } from '../../art/effects/battle';
import { thrownByOne } from '../../art/effects/belongings';
import { skills } from '../../art/effects/skills';
import { thrown } from '../../art/effects/thrown';
import { TrackType } from '../kinds/fights';
import { EnumAudio } from '../kinds/sounds';
import { namesOf } from './readTable';

const orNothing = (words: object): string[] => ['', ...Object.keys(words)];
const sounds = namesOf(EnumAudio);

/** What can be seen and heard of a strike or an art: everything that is drawn for it. */
export const lookWords = {
  TrackType: Object.values(TrackType).map(String),
  FlyEffectRes: orNothing({ ...thrown, ...thrownByOne }),
  FlyEffectKey: ['', 'Arts', 'BattleEft', 'Skill'],
  FlyEffectAnimation: orNothing({ ...arts, ...hits, ...flights, ...skills }),
  FlyEffectAdd: ['', 'Arts'],
  FlyEffectAddAnimation: orNothing(arts),
  HitEffectRes: orNothing(hits),
  ReleaseSound: sounds,
  HitSound: sounds,
  BuffAnimation: orNothing(arts),
} as const;
