import { SkillType } from '@content/kinds/fights';
import { MATERIALS } from '@content/kinds/materials';
import { EnumAudio } from '@content/kinds/sounds';
import type { SkillAttackRow } from '@content/rows';
import { clock, timers } from '@engine';
import { AudioManager } from '@game/Managers/AudioManager';

/** Milliseconds. Two equal sounds so close to each other are only loud. */
const LEAST_GAP = 60;
/** How long a sound lasts that is still being loaded. */
const USUAL_LENGTH = 500;

/** Who speaks, the least important first. */
enum Part {
  Strike,
  Art,
  /** The scroll with the name of an art. */
  Name,
}
/** More voices than these are noise. */
const MOST_AT_ONCE = 5;
const MOST_OF: Record<Part, number> = { [Part.Strike]: 2, [Part.Art]: MOST_AT_ONCE, [Part.Name]: 1 };
/** After so many milliseconds a sound has said what it had to say, and may make room for another. */
const HEARD: Record<Part, number> = { [Part.Strike]: 140, [Part.Art]: 450, [Part.Name]: 0 };

interface Voice {
  name: string;
  id: number;
  part: Part;
  from: number;
  until: number;
}
/** What sounds now, in the order in which it began. */
let voices: Voice[] = [];

/** Whether another sound may begin. If need be it ends an older one: its like, or a less important one. */
function makeRoom(part: Part, now: number): boolean {
  const equals = voices.filter((voice) => voice.part === part);
  const isOneTooMany = equals.length >= MOST_OF[part];
  if (!isOneTooMany && voices.length < MOST_AT_ONCE) return true;
  const lesser = voices.filter((voice) => voice.part < part).sort((one, other) => one.part - other.part);
  const last = [...(isOneTooMany ? [] : lesser), ...equals].find(({ part, from }) => now - from >= HEARD[part]);
  if (!last) return false;
  voices.splice(voices.indexOf(last), 1);
  AudioManager.Instance.StopSoundEffect(last.id);
  return true;
}

function lengthOf(name: string): number {
  const clip = AudioManager.Instance.CacheData.get(name);
  return clip?.seconds ? (1000 * clip.seconds) / (clip.takes ?? 1) : USUAL_LENGTH;
}

/** Plays a sound of the tables by its name, unless the field is loud already. */
function play(name: string, speed: number | '' = 1, part = Part.Art): void {
  const effect = EnumAudio[name as keyof typeof EnumAudio];
  if (!effect) return;
  const now = clock.now();
  voices = voices.filter(({ from, until }) => from <= now && now < until);
  if (voices.some((voice) => voice.name === name && now - voice.from < LEAST_GAP)) return;
  if (!makeRoom(part, now)) return;
  const audio = AudioManager.Instance;
  audio.PlaySoundEffect(effect, false, part === Part.Name ? 1 : undefined, undefined, speed || 1);
  const until = now + Math.max(lengthOf(name) / (speed || 1), LEAST_GAP);
  voices.push({ name, id: audio.GetLatestEffect(name), part, from: now, until });
}

/** The scroll with the name of an art shoots in. */
export const playName = (): void => play('Battle_Skill_Tip', 1, Part.Name);

const partOf = ({ IsNormalAttack }: SkillAttackRow): Part => (IsNormalAttack ? Part.Strike : Part.Art);

/** What an art is made of can be heard, too. */
function playMaterial({ Material, HitSpeed }: SkillAttackRow): void {
  for (const [name, speed, after] of MATERIALS[Material] ?? []) {
    const begin = () => play(name, speed * (HitSpeed || 1));
    if (after) timers.after(after, begin);
    else begin();
  }
}

export function playRelease(row: SkillAttackRow): void {
  play(row.ReleaseSound, row.ReleaseSpeed, partOf(row));
  // A gift is there at once.
  if (row.SkillType === SkillType.Ability) playMaterial(row);
}

export function playHit(row: SkillAttackRow, isDodged: boolean): void {
  if (isDodged) {
    play('Battle_Dodge', 1, partOf(row));
    return;
  }
  playMaterial(row);
  play(row.HitSound, row.HitSpeed, partOf(row));
}
