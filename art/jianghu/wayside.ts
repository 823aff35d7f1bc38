/*
 * Draws two roadside pictures whose props stand on points made by one helper and are outlined
 * before the whole is finished.
 */
import type { Drawing } from '../pipeline/source';
import { finished, outlined, oval, screen, viewAt } from '../world/kit';
import { rock, sign } from '../world/props';
import { luggage } from '../world/sights';
import { donkey } from '../world/wares';

const up = (x: number, y: number) => viewAt(x, y).card(0, 0);

/** Where the road leaves the scroll: the luggage has been packed for ten years. */
export const wayside = (): Drawing => ({
  width: 440,
  height: 150,
  svg: finished(
    screen.flat(oval(220, 132, 212, 13), '#2c1c38', 0.14) +
      outlined(sign(up(70, 134), 2.1, '驛')) +
      outlined(luggage(up(158, 136), 1.7)) +
      outlined(rock(up(394, 134), 1.1)),
  ),
});

/**
 * The foot point at 148 leaves 12 free below; unlike the luggage, the donkey brings no shadow.
 */
export const donkeyAtRest = (): Drawing => ({
  width: 150,
  height: 160,
  svg: finished(outlined(donkey(up(88, 148), 1.4))),
});
