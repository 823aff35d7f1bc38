/** How people and animals move: key poses over each one's own stance. Loose parts trail behind every movement. */
import type { PuppetEase } from '@engine/puppet/PuppetData';
import type { Figure, Mood, Pose } from './figure';

/**
 * One pose at a time in seconds. Keys are listed by rising `at`.
 */
export interface Key {
  at: number;
  ease?: PuppetEase;
  pose: Pose;
  mood?: Mood;
}

/**
 * Times of keys and events are both counted in seconds from the start of the move, and the last
 * key stands at `seconds`.
 */
export interface Move {
  seconds: number;
  keys: readonly Key[];
  events?: readonly { at: number; name: string }[];
}

export type MoveName = 'idle' | 'walk' | 'attack' | 'hurt' | 'die' | 'dazed' | 'win';
export type Moves = Record<MoveName, Move>;

/** Adds turns to a stance; shifts replace those of the stance. */
function over(stance: Pose, change: Pose): Pose {
  // A copy, because the same stance goes into many keys and must stay as it is.
  const pose: Record<string, unknown> = { ...stance };
  for (const [name, value] of Object.entries(change)) {
    const own = pose[name];
    // Numbers add up: a torso of 5 changed by -12 becomes -7. A part that the stance doesn't name
    // takes the change as it is. Shifts are arrays and replace the old ones, and so does `breath`,
    // a scale near 1 that would roughly double if added.
    pose[name] = typeof value === 'number' && typeof own === 'number' && name !== 'breath' ? own + value : value;
  }
  return pose as Pose;
}

/**
 * Repeats the first key at the end so that the move joins up with its start. It needs at least one
 * key, and the given keys must all lie before `seconds`.
 */
const loop = (seconds: number, keys: readonly Key[]): Move => ({
  seconds,
  keys: [...keys, { ...keys[0]!, at: seconds }],
});

/** Both feet on the ground and the weight on them: every walk begins here, whatever the figure's own stance is. */
const upright: Pose = { hip: [0, 0], root: [0, 0, 0], torso: 2, legB: 0, shinB: 0, legF: 0, shinF: 0 };

function walk(stance: Pose, stride: number): Move {
  // Arms and things swing round the figure's own stance. These defaults are for stances that leave
  // a part out, as a sum with `undefined` would give NaN.
  const { armB = -24, foreB = -52, armF = 16, foreF = -8, weapon = 18, prop = 0 } = stance;
  // The two arms swing against each other, the B arm with about a third of the movement. At -14
  // the default `armB` goes from -24 to -28.9 and `armF` from 16 to 30.
  const arms = (swing: number): Pose => ({
    armB: armB + swing * 0.35,
    foreB: foreB + swing * 0.35,
    weapon: weapon + swing * 0.3,
    armF: armF - swing,
    foreF: foreF - swing,
    prop: prop - swing * 0.3,
  });
  // Later spreads win: the stance first, then level feet, then the step, and last the legs scaled
  // by `stride`. A stride of 0.5 turns a leg angle of 34 into 17. Arms and hips are not scaled.
  const step = (at: number, pose: Pose): Key => {
    const { legB = 0, shinB = 0, legF = 0, shinF = 0 } = pose;
    const legs = { legB: legB * stride, shinB: shinB * stride, legF: legF * stride, shinF: shinF * stride };
    return { at, pose: { ...stance, ...upright, ...pose, ...legs } };
  };
  // Four keys 0.2 seconds apart. The second half swaps the legs and turns the arm swing round. The
  // body is low at 5 when the legs are spread and high at -5 when they pass.
  return loop(0.8, [
    step(0, {
      ...arms(-14),
      paws: 24,
      legB: -34,
      shinB: -22,
      legF: 34,
      shinF: 54,
      hip: [0, 5],
      hairBack: 8,
      behind: 6,
      sash: 8,
      skirt: 2,
    }),
    step(0.2, { ...arms(0), legB: -2, shinB: 0, legF: -14, shinF: 62, hip: [0, -5], hairBack: 2, behind: 2, sash: 2 }),
    step(0.4, {
      ...arms(14),
      paws: -24,
      legF: -36,
      shinF: -24,
      legB: 34,
      shinB: 56,
      hip: [0, 5],
      hairBack: 8,
      behind: 6,
      sash: -6,
      skirt: -2,
    }),
    step(0.6, { ...arms(0), legF: -2, shinF: 0, legB: -18, shinB: 60, hip: [0, -5], hairBack: 0, behind: 2 }),
  ]);
}

/** A blow with what the far hand holds, from over the shoulder. */
const swing: readonly Pose[] = [
  {
    armB: -114,
    foreB: -136,
    weapon: 4,
    armF: -30,
    foreF: -84,
    legB: -34,
    shinB: 10,
    legF: 20,
    shinF: 38,
    hip: [-14, 8],
    torso: -14,
    head: 10,
    hairBack: -14,
    behind: -10,
    sash: -12,
    skirt: -4,
  },
  {
    armB: -92,
    foreB: -88,
    weapon: 84,
    armF: 78,
    foreF: 100,
    legB: -66,
    shinB: -4,
    legF: 62,
    shinF: 70,
    hip: [34, 24],
    torso: 14,
    head: -10,
    tassel: 34,
    hairBack: 34,
    behind: 14,
    sash: 26,
    skirt: 8,
  },
  {
    armB: -50,
    foreB: -44,
    weapon: 100,
    armF: 60,
    foreF: 36,
    legB: -56,
    shinB: 2,
    legF: 50,
    shinF: 64,
    hip: [28, 20],
    torso: 18,
    head: -8,
    hairBack: 8,
    behind: -6,
    sash: -8,
    skirt: 2,
  },
];

/** A push with the whole body, for figures whose things can't be swung. */
const push = (stance: Pose): readonly Pose[] => [
  over(stance, { torso: -12, head: 8, hip: [-12, 4], armB: 14, hairBack: -10, behind: -6, sash: -10 }),
  over(stance, {
    torso: 16,
    head: -12,
    hip: [34, 10],
    armB: -14,
    foreB: -12,
    legB: -24,
    legF: 30,
    shinF: 34,
    hairBack: 26,
    behind: 10,
    sash: 20,
    skirt: 6,
  }),
  over(stance, { torso: 10, head: -6, hip: [24, 6], legB: -14, legF: 18, shinF: 20, hairBack: 6, sash: -6 }),
];

/**
 * Expects exactly three poses: drawing back, the blow and the follow-through. They are used as
 * they are, so they must be whole poses, not changes to a stance. The move leaves from the stance
 * and returns to it.
 */
function strike(stance: Pose, [back, blow, after]: readonly Pose[]): Move {
  // The `hit` event shares its time, 0.32, with the blow. Move one and the other has to follow, or
  // the effect no longer matches the picture.
  return {
    seconds: 0.75,
    keys: [
      { at: 0, ease: 'out', pose: stance },
      { at: 0.2, ease: 'in', pose: back!, mood: 'attack' },
      { at: 0.32, ease: 'out', pose: blow!, mood: 'attack' },
      { at: 0.48, ease: 'inOut', pose: after!, mood: 'attack' },
      { at: 0.75, pose: stance },
    ],
    events: [{ at: 0.32, name: 'hit' }],
  };
}

/** The pose on the ground, for figures whose own stance is a leap. */
const landed = (pose: Pose): Pose =>
  (pose.root?.[1] ?? 0) < -20 ? { ...pose, root: [0, 0, 0], legB: -8, shinB: 6, legF: 8, shinF: 12 } : pose;

function idle(stance: Pose, drawn: Pose): Move {
  // Passes the mood on even when it is undefined; just the blink sets one.
  const rest = (at: number, mood?: Mood): Key => ({ at, ease: 'inOut', mood, pose: stance });
  // Small turns added to the stance, except `breath` and `neck`, which replace its values.
  const breath: Pose = { breath: 0.982, neck: [1, 3], armB: 3, armF: 3, foreF: 4, hairBack: -4, behind: 3, sash: -5 };
  const breathe = (at: number): Key => ({ at, ease: 'inOut', pose: over(stance, { ...breath, tail: 8 }) });
  // A figure whose stance was brought down to the ground shows its drawn pose once, at 2.4, in
  // place of the second breath. The test compares objects and works because `landed` returns the
  // very same pose when there is nothing to change. The blink lasts from 2.9 to 3.02.
  return loop(3.2, [
    rest(0),
    breathe(0.8),
    rest(1.6),
    stance === drawn ? breathe(2.4) : { at: 2.4, ease: 'in', pose: drawn },
    { ...rest(2.9, 'blink'), pose: over(stance, { neck: [0, 1] }) },
    { at: 3.02, pose: over(stance, { neck: [0, 0.5] }) },
  ]);
}

function hurt(stance: Pose): Move {
  // Kept apart from the blow to the body: these parts are flung the same way as the torso, but
  // further.
  const loose: Pose = { hairBack: -24, behind: -12, sash: -24, skirt: -8, tassel: -24 };
  const struck = over(stance, { torso: -18, head: -12, hip: [-18, 4], armB: -16, armF: 20, ...loose });
  return {
    seconds: 0.45,
    keys: [
      { at: 0, ease: 'out', pose: stance, mood: 'hurt' },
      { at: 0.1, ease: 'out', pose: struck, mood: 'hurt' },
      { at: 0.45, pose: stance },
    ],
  };
}

/** Figures that are broader than high roll on the back, all others fall flat. */
function die(stance: Pose, { width, height, isBuried }: Figure): Move {
  // These angles replace those of the stance instead of adding to them, so limbs fall alike
  // whatever the figure was doing.
  const limp: Pose = { armB: -20, foreB: -20, weapon: 6, armF: 50, foreF: 34, head: -8, hairBack: -12, sash: -20 };
  // At a width of 40 the limit is 112: a height of 100 rolls over, one of 150 falls flat.
  const isSquat = height < 2.8 * width;
  // `lift` raises the body, as up is negative, and `turn` tilts it. At height 100 and width 40 a
  // squat body lies at -94, turned by -180; at height 150 it lies at -40, turned by -86. A buried
  // figure keeps its root and bends at the torso, whatever its proportions.
  const lying = (lift: number, turn: number): Pose => ({
    ...stance,
    ...limp,
    ...(isBuried && { torso: turn - 84, hip: [0, -width - lift] }),
    root: isBuried ? [0, 0, 0] : isSquat ? [-10, -0.94 * height - lift, -180 - turn] : [-50, -width - lift, -86 + turn],
  });
  // The body lands at 0.6, bounces up by 16 and is down again at 0.9. The last key repeats that
  // pose, so the figure stays still; unlike a loop, nothing leads back to the stance.
  return {
    seconds: 1,
    keys: [
      { at: 0, ease: 'out', pose: stance, mood: 'hurt' },
      { at: 0.2, ease: 'in', pose: over(stance, { torso: -16, hip: [-14, 0], head: -12 }), mood: 'down' },
      { at: 0.6, ease: 'out', pose: lying(0, 2), mood: 'down' },
      { at: 0.75, ease: 'in', pose: lying(16, 8), mood: 'down' },
      { at: 0.9, pose: lying(0, 0), mood: 'down' },
      { at: 1, pose: lying(0, 0), mood: 'down' },
    ],
  };
}

const dazed = (stance: Pose): Move =>
  loop(2.6, [
    { at: 0, ease: 'inOut', pose: over(stance, { torso: 7, head: 14, armB: -8, armF: 10 }), mood: 'down' },
    { at: 1.3, ease: 'inOut', pose: over(stance, { torso: 11, head: 4, armB: -4, armF: 4 }), mood: 'down' },
  ]);

/**
 * A crouch, a leap of 46 and a deeper crouch on landing. Hip and breath are given outright because
 * they replace those of the stance, and `root` is set after the changes so that the height doesn't
 * depend on it.
 */
function win(stance: Pose): Move {
  const jump = over(stance, { hairBack: -10, behind: -6, sash: -14, armB: -24, armF: 24, legB: -16, legF: 16 });
  return loop(1, [
    { at: 0, ease: 'out', pose: over(stance, { hip: [0, 8], breath: 0.97 }), mood: 'win' },
    { at: 0.3, ease: 'in', pose: { ...jump, root: [0, -46, 0] }, mood: 'win' },
    { at: 0.6, ease: 'out', pose: over(stance, { hip: [0, 10], breath: 0.96, hairBack: 8, sash: 10 }), mood: 'win' },
  ]);
}

export function movesOf(figure: Figure): Moves {
  // Settled once for all moves. A root higher than 20 above the ground counts as a leap and is set
  // down; at exactly -20 the pose stays. Only `idle` gets the drawn pose as well.
  const stance = landed(figure.pose);
  return {
    idle: idle(stance, figure.pose),
    walk: walk(stance, figure.stride),
    attack: strike(stance, figure.swings ? swing : push(stance)),
    hurt: hurt(stance),
    die: die(stance, figure),
    dazed: dazed(stance),
    win: win(stance),
  };
}
