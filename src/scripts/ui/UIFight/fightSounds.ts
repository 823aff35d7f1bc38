import { SkillType } from '@content/kinds/fights';
import { MATERIALS } from '@content/kinds/materials';
import { EnumAudio } from '@content/kinds/sounds';
import type { SkillAttackRow } from '@content/rows';
import { clock, timers } from '@engine';
import { AudioManager } from '@game/Managers/AudioManager';

/** Two equal sounds so close to each other are only loud. */
const LEAST_GAP = 60;
/** More voices than these are noise. */
const MOST_AT_ONCE = 5;
const LENGTH = 500;

/** When each sound was played last, in milliseconds. */
const heard = new Map<string, number>();

/** Plays a sound of the tables by its name, unless the field is loud already. */
function play(name: string, speed: number | '' = 1): void {
  const effect = EnumAudio[name as keyof typeof EnumAudio];
  if (!effect) return;
  const now = clock.now();
  const recent = [...heard.values()].filter((time) => now - time < LENGTH).length;
  if (now - (heard.get(name) ?? 0) < LEAST_GAP || recent >= MOST_AT_ONCE) return;
  heard.set(name, now);
  AudioManager.Instance.PlaySoundEffect(effect, false, undefined, undefined, speed || 1);
}

/** What an art is made of can be heard, too. */
function playMaterial({ Material, HitSpeed }: SkillAttackRow): void {
  for (const [name, speed, after] of MATERIALS[Material] ?? []) {
    const begin = () => play(name, speed * (HitSpeed || 1));
    if (after) timers.after(after, begin);
    else begin();
  }
}

export function playRelease(row: SkillAttackRow): void {
  play(row.ReleaseSound, row.ReleaseSpeed);
  // A gift is there at once.
  if (row.SkillType === SkillType.Ability) playMaterial(row);
}

export function playHit(row: SkillAttackRow, isDodged: boolean): void {
  if (isDodged) {
    play('Battle_Dodge');
    return;
  }
  playMaterial(row);
  play(row.HitSound, row.HitSpeed);
}
