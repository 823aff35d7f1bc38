/** The panda on the chest of the day, asleep or awake, and the leaves that are still to be swept away. */
import { INK, type Tone, tones } from '../palette';
import { at, inked, line } from '../svg';
import { finished, outlined, oval, viewAt } from '../world/kit';
import { panda } from '../world/props';
import { centred, type Frames, iconFrame } from './frames';

/** From the town's size to the window's. */
const SIZE = 2.5;
const FOOT = 100;
const EYES = [-8, 8];

function guest(isAsleep: boolean) {
  const pen = viewAt(0, 0).card(0, 0);
  const shut = EYES.map(
    (x) => pen.flat(oval(x, -48, 5, 4.6), '#37302f') + pen.line(`M${x - 3} -48Q${x} -45 ${x + 3} -48`, '#f7f1e2', 1.6),
  );
  return () => centred(190, 220, at(0, FOOT, SIZE, finished(outlined(panda(pen) + (isAsleep ? shut.join('') : '')))));
}

const leaf = (tone: Tone) => () =>
  centred(
    60,
    70,
    at(
      0,
      -2,
      1,
      inked('M0 -20Q18 -8 12 10Q4 20 0 24Q-4 20 -12 10Q-18 -8 0 -20Z', tone.lt, 4) + line('M0 -10V30', INK, 3),
    ),
  );

export const dayGuests: Frames = {
  chest_day: iconFrame('chestGold', 196),
  panda_asleep: guest(true),
  panda_awake: guest(false),
  leaf_gold: leaf(tones.gold),
  leaf_red: leaf(tones.cinnabar),
  leaf_green: leaf(tones.moss),
};
