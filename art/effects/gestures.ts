/**
 * What happens while a hero gives something, one joke for each: it plays on the free ground, and says whose gift it is
 * before the things over the heads do.
 */
import { easeIn, easeOut, fadeAfter, outwards, overshoot, piece, spread, swell, wave } from './motion';
import type { Effect, Piece } from './timeline';
import { art, between, betweenSides, dust, FEET, fall, jelly, onStage, pop } from './ways';

const SECONDS = 1.1;
/** The ground on which things stand. */
const GROUND = 78;

/** All gestures on the stage last as long. */
const gesture = (...pieces: Piece[]): Effect => art(SECONDS, ...onStage(...pieces));

/** Comes with a bounce, and goes softly. */
const bounced = (life: number, size = 1, leaves = 0.85) => ({
  scale: size * Math.max(0.05, overshoot(Math.min(1, 0.2 + life * 5))),
  opacity: fadeAfter(life, leaves),
});

/** Hops so many times in its life, never below the ground. */
const hops = (life: number, times: number, shift = 0) => Math.abs(wave(life, times / 2, shift));

/** Is there at once, and goes softly. */
const faded = (life: number) => ({ opacity: Math.min(1, life * 8) * fadeAfter(life, 0.85) });

const all = [0, SECONDS] as const;

export const gestures: Record<string, Effect> = {
  /** Light and sparks on the hero who gives something. */
  Gives: art(
    0.7,
    spread('ring', [0, 0.6], { y: FEET, size: 0.9 }),
    ...[-1, 1].flatMap((side) =>
      outwards('sparkle_gold', 2, [0.05, 0.7], {
        x: 44 * side,
        y: 40,
        reach: 60,
        arc: side < 0 ? [190, 260] : [280, 350],
      }),
    ),
  ),
  /** A tree of lamps rises in a light. */
  EveryWindowLit: art(
    1.1,
    ...betweenSides(
      spread('softRays', [0, 1.1], { y: -70, size: 2.2 }),
      piece('lampTree', [0, 1.1], (life) => ({
        y: -30 + 150 * (1 - overshoot(Math.min(1, life * 3))),
        scale: 1.1,
        high: Math.min(1, 0.3 + life * 3),
        opacity: Math.min(1, life * 8) * fadeAfter(life, 0.8),
      })),
    ),
  ),
  /** One man marches past as a whole army: the same flag again and again, in step, from us to the far end. */
  MarchPast: art(
    1.1,
    ...betweenSides(
      ...[0, 1, 2, 3].flatMap((index) => [
        piece('puff', [0.14 * index, 0.68 + 0.14 * index], (life) => ({
          y: 292 - 400 * life,
          scale: 0.5 - 0.2 * life,
          opacity: 0.8 * Math.abs(wave(life, 2)) * fadeAfter(life, 0.8),
        })),
        piece('stageFlag', [0.14 * index, 0.68 + 0.14 * index], (life) => ({
          y: 230 - 400 * life - 30 * Math.abs(wave(life, 2)),
          turn: 9 * wave(life, 2),
          scale: 1.6 - 0.7 * life,
          opacity: Math.min(1, life * 8) * fadeAfter(life, 0.85),
        })),
      ]),
    ),
  ),
  /** Five notes stand in a row and jump one after the other, and once more. */
  Encore: gesture(
    ...[0, 0.5].map((late) => spread('ring', [late, late + 0.5], { y: 60, size: 2.4 })),
    ...[-2, -1, 0, 1, 2].map((place) =>
      piece('note', [0, 1.1], (life) => {
        const jump = Math.max(0, wave(life, 2, -0.09 * (place + 2)));
        return {
          x: 48 * place,
          y: 60 + 12 * Math.abs(place) - 120 * jump,
          turn: 12 * place * jump,
          scale: Math.min(1, life * 8) * (1.1 + 0.4 * jump),
          opacity: fadeAfter(life, 0.85),
        };
      }),
    ),
  ),
  /** The end of the sentence falls over and lies in the dust; what gets up again is three dots. */
  HalfSentence: gesture(
    piece('talk', [0, 0.55], (life) => {
      const tipped = easeIn(between(life, 0.35, 0.75));
      return {
        x: 40 * tipped,
        y: 20 + 50 * tipped,
        turn: 6 * wave(life, 3) * (1 - tipped) + 96 * tipped,
        scale: 1.7 * overshoot(Math.min(1, 0.3 + life * 4)),
        opacity: fadeAfter(life, 0.85),
      };
    }),
    ...dust(0.4, { x: 30, y: 110 }),
    piece('talk_dots', [0.5, 1.1], (life) => ({
      x: 10,
      y: 80 - 70 * easeOut(Math.min(1, life * 2)),
      turn: 7 * jelly(life * 0.6),
      scale: 1.5 * overshoot(Math.min(1, 0.3 + life * 3)),
      opacity: Math.min(1, life * 8) * fadeAfter(life, 0.8),
    })),
  ),
  /** A ladle, and five bowls that pile up. */
  Dinner: gesture(
    pop('ladle', [0, 1.05], { x: 34, y: -50, size: 0.8, turn: 24 }),
    ...[0, 1, 2, 3, 4].map((index) =>
      fall('bowl', {
        x: -16 + 5 * (index % 2),
        y: 66 - 25 * index,
        size: 1.15,
        at: 0.14 + 0.09 * index,
        stays: 0.85 - 0.09 * index,
        from: [0, -150],
      }),
    ),
  ),

  /** Two red sleeves dance. The moon stops to watch, and has to hurry afterwards. */
  MoonStops: gesture(
    piece('moon', all, (life) => {
      const way = life + 0.14 * wave(life);
      return { x: -170 + 340 * way, y: 20 - 110 * swell(way), turn: 14 * wave(life, 2), opacity: swell(life) ** 0.4 };
    }),
    ...[-1, 1].map((side) =>
      piece('silk', all, (life) => ({
        x: side * (52 + 12 * wave(life, 2)),
        y: 34 - 16 * wave(life, 2, 0.2),
        turn: side * (-52 + 26 * wave(life, 2, 0.1)),
        wide: side * 0.8,
        high: 0.8 + 0.3 * wave(life, 3),
        ...faded(life),
      })),
    ),
  ),
  /** A bell comes down over a song. The note that was late stands still at once, and falls over without a sound. */
  LateNote: gesture(
    ...[-26, 26].map((x) =>
      piece('note', [0, 0.42], (life) => ({ x, y: 40 - 34 * hops(life, 3, x / 300), ...bounced(life, 1, 1) })),
    ),
    piece('bell', [0.2, SECONDS], (life) => {
      const down = easeIn(Math.min(1, life * 4.5));
      return { y: 10 - 190 * (1 - down), scale: 0.8, high: 1 - 0.12 * jelly(life - 0.22), ...faded(life) };
    }),
    piece('note', [0.1, SECONDS], (life) => {
      const comes = Math.min(1, life * 2.4);
      const tips = easeIn(between(life, 0.62, 0.74));
      return {
        x: 170 - 64 * comes + 16 * tips,
        y: 46 - 40 * hops(comes, 3) * (1 - comes) + 22 * tips,
        turn: 88 * tips,
        ...bounced(life),
      };
    }),
  ),
  /** Two hands are about to clap, remember, and withdraw on tiptoe. */
  HandsStop: gesture(
    ...[-1, 1].map((side) =>
      piece('palm', all, (life) => {
        const near = easeIn(between(life, 0, 0.32)) - 0.45 * easeOut(between(life, 0.55, 1));
        return {
          x: side * (150 - 98 * near + 5 * jelly(life - 0.32)),
          y: 10,
          turn: side * (24 - 22 * near),
          wide: side * 0.62,
          high: 0.62,
          ...faded(life),
        };
      }),
    ),
    pop('note', [0.45, SECONDS], { y: -20, size: 0.7 }),
  ),
  /** A moth dances round the last lamp until it goes out. She stays with it, and it glows again. */
  LastLamp: gesture(
    spread('softRays', [0.62, SECONDS], { y: 14, size: 2 }),
    piece('lamp', all, (life) => ({
      y: 20,
      ...bounced(life, 1.5),
      opacity: fadeAfter(life, 0.88) * (1 - 0.65 * (between(life, 0.36, 0.42) - between(life, 0.58, 0.66))),
    })),
    piece('puff', [0.42, 0.75], (life) => ({ y: -40 - 50 * life, scale: 0.8 * life, opacity: 1 - life })),
    piece('moth', all, (life) => {
      const flies = 1 - easeOut(between(life, 0.3, 0.5));
      return {
        x: 46 + 80 * flies * wave(life, 3),
        y: 12 - 60 * flies * swell(life * 3),
        turn: 20 * flies * wave(life, 4),
        scale: 0.85,
        wide: 0.55 + 0.45 * Math.abs(wave(life, 6 * flies)),
        ...faded(life),
      };
    }),
  ),
  /** The house sits down, bangs its shutters to, and lets the wind blow. */
  ShuttersBang: gesture(
    piece('cottage', all, (life) => ({
      y: 14 - 110 * (1 - easeIn(Math.min(1, life * 5))),
      scale: 0.72,
      wide: 1 + 0.12 * jelly(life - 0.2),
      high: 1 - 0.16 * jelly(life - 0.2) - 0.1 * jelly(life - 0.42),
      ...faded(life),
    })),
    ...[-1, 1].map((side) =>
      piece('plank', [0.4, SECONDS], (life) => {
        const shut = easeIn(Math.min(1, life * 8));
        return { x: -33 + side * (22 - 14 * shut), y: 69, turn: 90, scale: 0.17, high: 0.3 + 3 * shut, ...faded(life) };
      }),
    ),
    ...[0, 1, 2].map((index) =>
      piece('ribbon_jade', [0.48 + 0.1 * index, 0.86 + 0.1 * index], (life) => ({
        x: 190 - 380 * life,
        y: -50 + 46 * index - 30 * swell(life),
        scale: 1.8,
        opacity: swell(life),
      })),
    ),
  ),
  /** Signed before it was written: the page hurries in under its own stamp. */
  SignedBefore: gesture(
    piece('page', [0.26, SECONDS], (life) => {
      const way = easeOut(Math.min(1, life * 4));
      return { x: -190 * (1 - way), turn: -24 * (1 - way) + 10 * jelly(life - 0.25), scale: 1.15, ...faded(life) };
    }),
    piece('puff', [0.28, 0.6], (life) => ({
      x: -90 - 40 * life,
      y: 62,
      scale: 0.5 + 0.4 * life,
      opacity: swell(life),
    })),
    piece('mark', [0, SECONDS], (life) => ({
      x: 6,
      y: 14,
      turn: -12,
      scale: 0.85 + 0.9 * (1 - easeOut(Math.min(1, life * 8))),
      ...faded(life),
    })),
  ),

  /** The first drop of rain, at last; it never reaches the ground. */
  FirstDrop: gesture(
    piece('rain', [0, 0.56], (life) => ({ y: -170 + 190 * easeIn(life), scale: 2.2, opacity: Math.min(1, life * 6) })),
    ...[-1, 1].map((side) =>
      piece('rain', [0.56, SECONDS], (life) => ({
        x: side * (10 + 70 * life),
        y: 20 - 60 * swell(life * 0.8) + 70 * life,
        turn: side * 70 * life,
        scale: 1.3,
        opacity: fadeAfter(life, 0.5),
      })),
    ),
    piece('sickle', [0.48, 0.9], (life) => ({
      x: -90 + 170 * easeOut(life),
      y: 16,
      turn: -20,
      high: 0.5 + 0.4 * life,
      opacity: Math.min(1, life * 8) * fadeAfter(life, 0.4),
    })),
  ),
  /** A blot on the page; the page is thrown away, and there is a new one. */
  NewPage: gesture(
    piece('page', [0.42, SECONDS], (life) => ({ y: 10, ...bounced(life, 1.25) })),
    ...(['page', 'inkBlot'] as const).map((show) =>
      piece(show, [0, 0.75], (life) => {
        const away = easeIn(between(life, 0.55, 1));
        return {
          x: 170 * away,
          y: 10 - 90 * away,
          turn: 200 * away,
          scale: show === 'page' ? 1.25 : 0.52 * overshoot(between(life, 0.15, 0.35)),
          opacity: Math.min(1, life * 8) * (1 - away),
        };
      }),
    ),
  ),
  /** It was a boot. Free again, it hops back into the water. */
  BootGoesHome: gesture(
    piece('boot', [0, 0.8], (life) => ({
      x: -110 + 190 * life,
      y: 30 - 70 * hops(life, 3) + 50 * easeIn(between(life, 0.85, 1)),
      turn: 16 * wave(life, 3),
      ...bounced(life, 1, 0.93),
    })),
    ...[0, 0.12].map((late) => spread('ring', [0.68 + late, 0.98 + late], { x: 80, y: GROUND, size: 1.2 })),
    ...outwards('foam', 3, [0.72, SECONDS], { x: 80, y: 60, reach: 70, arc: [220, 320], fall: 60 }),
  ),
  /** A laugh that bounces, and grows each time. */
  BellyLaugh: gesture(
    piece('talk_laughter', all, (life) => ({
      x: -70 + 110 * life,
      y: 20 - 70 * hops(life, 4),
      turn: 14 * wave(life, 2),
      scale: 0.7 + 0.8 * life,
      high: 0.8 + 0.25 * hops(life, 4),
      ...faded(life),
    })),
  ),
  /** A stick falls to the left, and just as hard to the right. */
  BothSides: gesture(
    piece('plank', all, (life) => {
      const angle = 64 * wave(life, 2) * (1 - 0.2 * life);
      const tilt = (angle * Math.PI) / 180;
      return {
        x: 92 * Math.sin(tilt),
        y: GROUND - 92 * Math.cos(tilt),
        turn: angle - 90,
        ...faded(life),
      };
    }),
    ...[0, 1, 2, 3].map((blow) =>
      spread('puff', [0.12 + 0.275 * blow, 0.36 + 0.275 * blow], { x: blow % 2 ? -160 : 160, y: 20, size: 0.8 }),
    ),
  ),
  /** A dumpling leaves the pan, turns over and comes back, and once more. */
  PanToss: gesture(
    piece('dumpling', all, (life) => ({
      x: 10,
      y: 34 - 130 * hops(life, 2),
      turn: 720 * life,
      scale: 0.8,
      ...faded(life),
    })),
    piece('pan', all, (life) => ({
      y: 66 + 14 * jelly((life % 0.5) * 1.1),
      turn: -12 * hops(life, 2),
      ...bounced(life),
    })),
  ),
  /** An egg falls into the bowl and is a fried one. */
  AddAnEgg: gesture(
    piece('bowl', all, (life) => ({
      y: 44,
      high: 1 - 0.2 * jelly(life - 0.36),
      wide: 1.1,
      ...bounced(life, 1.5),
    })),
    piece('egg', [0, 0.4], (life) => ({
      y: -150 + 170 * easeIn(life),
      turn: 200 * life,
      opacity: Math.min(1, life * 6),
    })),
    piece('friedEgg', [0.4, SECONDS], (life) => ({
      y: 20 - 26 * swell(life * 2) * (life < 0.5 ? 1 : 0),
      ...bounced(life),
    })),
  ),
  /** The staff nods off, and its dreams rise. */
  StaffNods: gesture(
    piece('staff', all, (life) => {
      const angle = 16 * easeOut(between(life, 0, 0.3)) + 9 * wave(life, 2);
      return {
        x: -50 + 115 * Math.sin((angle * Math.PI) / 180),
        y: GROUND - 115,
        turn: angle,
        ...faded(life),
      };
    }),
    ...[0, 1, 2].map((index) =>
      piece('zed', [0.2 + 0.15 * index, 0.8 + 0.15 * index], (life) => ({
        x: 22 + 10 * index + 10 * wave(life, 1),
        y: 10 - 110 * life,
        scale: 0.7 + 0.9 * life,
        opacity: swell(life),
      })),
    ),
  ),
  /** Two hearts run into each other, and are one. */
  TwoHearts: gesture(
    ...[-1, 1].map((side) =>
      piece('heart', [0, 0.42], (life) => ({
        x: side * (150 - 126 * easeIn(life)),
        y: 20 - 24 * hops(life, 3),
        turn: side * 14,
        ...bounced(life, 1, 1),
      })),
    ),
    piece('heart', [0.42, SECONDS], (life) => ({
      y: 10 - 24 * life,
      scale: 1.9 + 0.5 * jelly(life * 0.68),
      opacity: fadeAfter(life, 0.75),
    })),
  ),
  /** Eight beats, and the drum dances to them. */
  EightBeats: gesture(
    ...[0, 0.27, 0.54].map((late) => spread('ring', [late, late + 0.5], { y: GROUND, size: 2 })),
    piece('drum', all, (life) => {
      const beat = hops(life, 8);
      return {
        x: 26 * wave(life, 2),
        y: 30 - 26 * beat,
        turn: 10 * wave(life, 2),
        wide: 1.1 - 0.16 * beat,
        ...bounced(life),
      };
    }),
  ),
  /** An umbrella opens: it rains everywhere but here. */
  RainElsewhere: gesture(
    ...[-96, -64, 66, 98].map((x, index) =>
      piece('rain', [0.06 * index, SECONDS], (life) => {
        const way = (life * 3 + 0.3 * index) % 1;
        return { x: x - 14 * way, y: -110 + 190 * way, scale: 1.2, opacity: swell(way) * fadeAfter(life, 0.85) };
      }),
    ),
    piece('umbrella', all, (life) => ({
      y: 6 + 6 * wave(life, 2),
      wide: 0.3 + 0.7 * overshoot(Math.min(1, life * 4)),
      ...faded(life),
    })),
  ),
  /** The future rises, golden and with a crust. */
  PieRises: gesture(
    piece('softRays', all, (life) => ({
      y: 30 - 60 * life,
      turn: 40 * life,
      scale: 0.8 + 1.2 * life,
      opacity: swell(life),
    })),
    piece('pie', all, (life) => ({
      y: 90 - 110 * easeOut(life),
      scale: 0.3 + 0.4 * easeOut(life),
      ...faded(life),
    })),
  ),
  /** Half a lion dances with an empty half: whichever he isn't in has to wait. */
  BothHalves: gesture(
    piece('lionCloth', all, (life) => ({
      x: -48,
      y: 44 - 44 * Math.max(0, -wave(life, 2)),
      turn: 14 * Math.min(0, wave(life, 2)),
      ...bounced(life, 0.8),
    })),
    piece('lion', all, (life) => ({
      x: 48,
      y: 40 - 44 * Math.max(0, wave(life, 2)),
      turn: 14 * Math.max(0, wave(life, 2)),
      ...bounced(life, 0.58),
    })),
  ),
  /** An old letter clears its throat and speaks. */
  LetterSpeaks: gesture(
    piece('letter', all, (life) => ({
      x: -20,
      y: 40 - 8 * hops(life, 6),
      turn: 7 * wave(life, 3),
      ...bounced(life, 1.6),
    })),
    ...(['talk_dots', 'talk'] as const).map((show, index) =>
      pop(show, [0.12 + 0.4 * index, 0.52 + 0.58 * index], { x: 44, y: -54, size: 0.9 + 0.2 * index }),
    ),
  ),
  /** Honey takes its time, as far as it goes, and then all at once. */
  HoneyFalls: gesture(
    piece('honey', all, (life) => ({ y: -54, turn: 100 * easeOut(between(life, 0, 0.2)), ...bounced(life) })),
    piece('honeyDrop', [0.2, SECONDS], (life) => {
      const stretch = between(life, 0, 0.6);
      const drops = easeIn(between(life, 0.6, 0.75));
      return {
        x: 44,
        y: -34 + 34 * stretch + 60 * drops,
        high: 0.3 + 2.4 * stretch * (1 - drops) + 0.5 * drops,
        wide: 0.8 + 0.7 * drops,
        ...faded(life),
      };
    }),
  ),
  /** The goat and the stone lion go there, and back again. */
  ThereAndBack: gesture(
    piece('carryingPole', all, (life) => {
      const way = wave(life, 1, -0.25);
      return {
        x: 30 * way,
        y: 30 - 22 * hops(life, 8),
        turn: 6 * wave(life, 4),
        wide: life < 0.5 ? 1 : -1,
        ...faded(life),
      };
    }),
  ),
  /** A board is three feet too short. A hand helps. */
  HandUnderBoard: gesture(
    piece('palm', [0.25, SECONDS], (life) => ({
      x: 50,
      y: 130 - 80 * easeOut(Math.min(1, life * 3)),
      scale: 0.5,
      ...faded(life),
    })),
    piece('plank', all, (life) => {
      const held = easeOut(between(life, 0.4, 0.55));
      return { x: 0, y: 8 - 12 * held, turn: 24 * easeIn(between(life, 0, 0.3)) * (1 - held), ...bounced(life) };
    }),
  ),
  /** The wrong flask smokes; the other pocket has the right one. */
  OtherPocket: gesture(
    piece('flask', [0, 0.5], (life) => ({ x: -50, y: 30, turn: 18 * wave(life, 3), ...bounced(life, 1, 0.7) })),
    piece('puff_poison', [0.15, 0.65], (life) => ({
      x: -50,
      y: -10 - 50 * life,
      scale: 0.4 + 0.8 * life,
      opacity: swell(life),
    })),
    spread('softRays', [0.45, SECONDS], { x: 50, y: 20, size: 1.2 }),
    pop('medicine', [0.45, SECONDS], { x: 50, y: 30, size: 1.3 }),
  ),
  /** It thunders. The hammer is n-not scared. */
  HammerTrembles: gesture(
    piece('bolt_small', [0.3, 0.55], (life) => ({ x: 20, y: -34 + 20 * life, scale: 1.2, opacity: swell(life) })),
    piece('rainCloud', all, (life) => ({ x: 8 * wave(life), y: -76, ...bounced(life, 0.8) })),
    piece('anvilHammer', all, (life) => {
      const fear = between(life, 0.25, 0.35);
      return {
        x: 6 * fear * wave(life, 9),
        y: 44 - 50 * swell(between(life, 0.27, 0.42)),
        turn: 10 * fear * wave(life, 7),
        ...bounced(life),
      };
    }),
  ),
  /** A bee flies over the open flask. It had better not. */
  BeeFaints: gesture(
    piece('flask', all, (life) => ({ y: 40, turn: 5 * wave(life, 3), ...bounced(life, 1.3) })),
    piece('puff_poison', [0.25, 0.85], (life) => ({
      y: -10 - 60 * life,
      scale: 0.3 + 0.6 * life,
      opacity: swell(life),
    })),
    piece('bee', all, (life) => {
      const falls = easeIn(between(life, 0.5, 0.7));
      return {
        x: -130 + 200 * Math.min(1, life * 1.7),
        y: -60 + 8 * wave(life, 5) * (1 - falls) + 124 * falls,
        turn: 180 * falls,
        ...faded(life),
      };
    }),
  ),
  /** Nobody is at home, says the door. */
  DoorAnswers: gesture(
    piece('frontDoor', all, (life) => ({
      x: -20,
      y: 10,
      turn: -8 + 4 * jelly((life * 3) % 1) * (life < 0.5 ? 1 : 0),
      ...bounced(life),
    })),
    pop('talk_dots', [0.5, SECONDS], { x: 50, y: -54 }),
  ),
  /** The bath runs over: a tower of foam, which shakes. */
  FoamTower: gesture(
    ...[
      [-44, 0],
      [44, 0],
      [0, 0],
      [-22, 1],
      [22, 1],
      [0, 2],
    ].map(([x, storey], index) =>
      piece('foam', [0.07 * index, SECONDS], (life) => ({
        x: x + 5 * storey * wave(life, 2),
        y: 58 - 46 * storey,
        ...bounced(life, 1.9),
      })),
    ),
  ),
  /** The bubble at a sleeper's nose grows with each breath, and never bursts. */
  NoseBubble: gesture(
    piece('foam', all, (life) => ({
      y: 30,
      scale: 1.2 + 2.6 * life * hops(life, 3),
      ...faded(life),
    })),
    ...[0, 1].map((index) =>
      piece('zed', [0.15 + 0.4 * index, 0.65 + 0.4 * index], (life) => ({
        x: 50 + 20 * life,
        y: -10 - 70 * life,
        scale: 0.8 + 0.6 * life,
        opacity: swell(life),
      })),
    ),
  ),
  /** Two paws and a piece of dough. */
  PawsKnead: gesture(
    piece('bun', all, (life) => ({ y: 54, ...bounced(life, 1.7), wide: 1 + 0.1 * wave(life, 4), high: 0.85 })),
    ...[-1, 1].map((side) =>
      piece('paw', all, (life) => ({
        x: 34 * side,
        y: 2 + 22 * side * wave(life, 2),
        turn: 180 + 8 * side,
        ...bounced(life, 0.7),
      })),
    ),
  ),
  /** The shell sets out to cross the field. It does not get far. */
  ShellSetsOut: gesture(
    piece('snailShell', all, (life) => ({ x: -30 + 40 * swell(life), y: 20, turn: 30 * swell(life), ...faded(life) })),
  ),
  /** He shakes the sticks and is sure of rain. */
  SunAfterAll: gesture(
    piece('softRays', [0.5, SECONDS], (life) => ({
      x: 20,
      y: -60,
      turn: 30 * life,
      scale: 0.6 + 0.8 * life,
      opacity: swell(life),
    })),
    piece('rainCloud', all, (life) => {
      const passes = easeIn(between(life, 0.4, 0.8));
      return {
        x: 20 + 40 * passes,
        y: -50 - 70 * passes,
        ...bounced(life, 0.8),
        opacity: 1 - passes,
      };
    }),
    piece('fortune', all, (life) => ({
      x: -20,
      y: 44 - 14 * hops(life, 6),
      turn: 14 * wave(life, 3),
      ...bounced(life),
    })),
  ),
  /** One says so, then two do, then three. It gets larger each time. */
  PassedOn: gesture(
    ...[0, 1, 2].map((index) =>
      pop('talk_question', [0.28 * index, SECONDS], {
        x: -80 + 62 * index,
        y: 50 - 34 * index,
        size: 0.55 + 0.24 * index,
      }),
    ),
  ),
  /** He goes, and comes back for his applause, and once more. */
  CurtainCall: gesture(
    piece('talk_laughter', all, (life) => ({ x: 30 + 60 * wave(life, 2), y: -44, ...faded(life) })),
    piece('stageFlag', all, (life) => ({
      x: 60 * wave(life, 2),
      y: 30 - 10 * hops(life, 8),
      turn: 16 * wave(life, 2, 0.25),
      wide: Math.cos(4 * Math.PI * life) < 0 ? -1 : 1,
      ...faded(life),
    })),
  ),
};
