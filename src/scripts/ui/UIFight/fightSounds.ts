import { EnumAudio } from '@content/kinds/sounds';
import { clock } from '@engine';
import { AudioManager } from '@game/Managers/AudioManager';

/** Two equal sounds so close to each other are only loud. */
const LEAST_GAP = 60;
/** More voices than these are noise. */
const MOST_AT_ONCE = 5;
const LENGTH = 500;

/** When each sound was played last, in milliseconds. */
const heard = new Map<string, number>();

/** Plays a sound of the tables by its name, unless the field is loud already. */
export function playFightSound(name: string, volume?: number): void {
  const effect = EnumAudio[name as keyof typeof EnumAudio];
  if (!effect) return;
  const now = clock.now();
  const recent = [...heard.values()].filter((time) => now - time < LENGTH).length;
  if (now - (heard.get(name) ?? 0) < LEAST_GAP || recent >= MOST_AT_ONCE) return;
  heard.set(name, now);
  AudioManager.Instance.PlaySoundEffect(effect, false, volume);
}
