/** The small badges over a fighter's head that show his buffs. */
import { SNOW, type Tone, tones } from '../palette';
import { at, body, flat, inked, line, rect } from '../svg';
import { icon } from '../ui/icons';
import { centred } from './centred';

const SIZE = 48;

const up = inked('M0 -13L11 0H5V11H-5V0H-11Z', '#b9ec8f', 3.5);
const down = inked('M0 13L11 0H5V-11H-5V0H-11Z', '#ff9a86', 3.5);

const badge = (tone: Tone, content: () => string, mark = '') =>
  centred(
    SIZE,
    SIZE,
    () =>
      body(rect(-21, -21, 42, 42, 10), tone, { ink: 4, face: tone.base, depth: [-2, -3] }) +
      line('M-15 -12Q-15 -16 -11 -16H2', tone.hi, 3, 0.8) +
      content() +
      (mark && at(11, 9, 0.82, mark)),
  );

const sword = () => icon('sword', -1, 0, 34);
const burst = () =>
  inked('M0 -16L4 -6L15 -9L8 0L15 9L4 6L0 16L-4 6L-15 9L-8 0L-15 -9L-4 -6Z', tones.gold.lt, 3.5) +
  flat('M0 -7L2 -2L7 0L2 2L0 7L-2 2L-7 0L-2 -2Z', SNOW);

export const buffs = {
  buff_heal: badge(tones.moss, () => icon('heart', 0, 0, 32)),
  buff_attack_up: badge(tones.indigo, sword, up),
  buff_attack_down: badge(tones.ash, sword, down),
  buff_skill_up: badge(tones.cinnabar, burst, up),
  buff_skill_down: badge(tones.plum, burst, down),
  buff_lost_health: badge(tones.plum, () => icon('poison', 0, 0, 34)),
};
