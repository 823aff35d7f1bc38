/**
 * Dresses people: a hero is only data (see `heroes.ts`), and from it come his pictures, his portrait and his moving
 * figure. A grown-up is about 370 high.
 */
import { at, within } from '../svg';
import { type BackName, backs, depthOfBack } from './backs';
import { belts, tails } from './belts';
import { flat, isForMirror, lighten, type Spot, solid } from './brush';
import { type Body, type Build, type BuildName, builds, type Garment, torsoPath } from './builds';
import { collars } from './collars';
import { type Clothes, type Costume, type CutName, dress, type SchoolName } from './costumes';
import { type Figure, type Layer, type Mood, type Pose, stand } from './figure';
import {
  type Adornment,
  type CrownName,
  crowns,
  type FringeName,
  fringe,
  fringePath,
  type HairBackName,
  type HairstyleName,
  hairBacks,
  hairOf,
  hairstyles,
  shareAboveGround,
} from './hair';
import { type HatName, hats, hidesCrown, withBrim } from './hats';
import { type Face, features, head, skinOf } from './heads';
import { type HandName, leg, type SleeveName, sleeve } from './limbs';
import { type MaskName, masks } from './masks';
import { overs } from './overs';
import { patterns } from './patterns';
import { drawTassel, isSwung, type PropName, props, tassels } from './props';
import { skirts } from './skirts';

/** A layer that only one hero or foe has. */
export type OwnLayer = Omit<Layer, 'drawing'> & { drawing: string | Garment };

type Held = readonly [name: PropName, scale: number] | null;

/**
 * Only the cut is required. What is left out gets its default where it is used, such as the slim
 * build, the internal school, the topknot and two fists.
 */
export interface Person {
  school?: SchoolName;
  build?: BuildName;
  dims?: Partial<Build>;
  cut: CutName;
  /**
   * One name picks a ready-made set of fringe, back and crown; the triple mixes them freely.
   */
  hair?: HairstyleName | 'none' | readonly [FringeName, HairBackName, CrownName];
  hairColour?: string;
  hat?: HatName;
  hatColour?: string;
  hatStyle?: Adornment;
  tie?: string;
  gem?: string;
  mask?: MaskName;
  maskColour?: string;
  face?: Face;
  robe?: Costume;
  /** What the far and the near hand hold. */
  holds?: readonly [far: Held, near?: Held];
  /** Whether the thing is drawn over the hand instead of under it. */
  overHand?: readonly [far: boolean, near?: boolean];
  hands?: readonly [far: HandName, near: HandName];
  /** -1 lets a wide sleeve fall to the other side. */
  flip?: readonly [far: number, near: number];
  /** The near arm lies behind the back. */
  armBehind?: boolean;
  pose?: Pose;
  /** What lies below the hips never moves. */
  isBuried?: boolean;
  /** The middle of the face, when the head is an uncommon one. */
  middle?: Spot;
  /** Layers that replace the usual ones, by their names. */
  own?: Partial<Record<string, string | Garment>>;
  extra?: readonly OwnLayer[];
}

/** Builds the layers of a hero. */
export function person(who: Person): Figure {
  const build: Build = { ...builds[who.build ?? 'slim'], ...who.dims };
  // Heights grow downwards from the hips, so a torso of 150 has its top at -150.
  const body: Body = { ...build, top: -build.torso };
  const wear = dress(who.cut, who.school ?? 'internal', skinOf(who.face ?? {}), who.robe, build);
  const layers: Layer[] = [];
  const add = (name: string, parent: string, at: Spot, z: number, drawing = '') =>
    layers.push({ name, parent, at, z, drawing });
  // The order matters: the torso hangs from the hip, and arms and head hang from the torso, so
  // each parent is in the list before its children.
  addLegs(add, body, wear);
  addBody(add, body, wear);
  addArms(add, who, body, wear);
  addHead(add, who, body, wear);
  const drawn = (part: string | Garment) => (typeof part === 'string' ? part : part(body, wear));
  // Swaps only the drawing; place, parent and depth stay. Extra layers come later and are not
  // touched.
  for (const layer of layers) {
    const own = who.own?.[layer.name];
    if (own !== undefined) layer.drawing = drawn(own);
  }
  for (const { name, parent, at, z, drawing } of who.extra ?? []) add(name, parent, at, z, drawn(drawing));
  // The height follows the chain of layers: the head sits leg + torso + 8 - neckY above the
  // ground, and 136 units of its own scale come on top. A hem lower than the legs are long cuts
  // the stride to 0.35. With a face of its own a figure has no moods, since they redraw the usual
  // features.
  return {
    layers,
    width: build.hip,
    height: build.leg + build.torso + 8 - build.neckY + 136 * build.head,
    face: { x: who.middle?.[0] ?? 2, y: who.middle?.[1] ?? -66 * build.head, size: build.head },
    lean: build.lean ?? 0,
    pose: { ...stand, ...who.pose },
    stride: wear.hemY > build.leg ? 0.35 : 1,
    isBuried: who.isBuried,
    swings: isSwung(who.holds?.[0]?.[0] ?? 'none'),
    moods:
      who.own?.face === undefined
        ? (mood) => at(0, 0, build.head, features({ ...who.face, ...moods[mood] }, hairOf(who.hairColour)))
        : undefined,
  };
}

type Add = (name: string, parent: string, at: Spot, z: number, drawing?: string) => void;

/**
 * Both legs share one drawing and differ in place and depth. The far one ends in B and lies to the
 * right, under the near one.
 */
function addLegs(add: Add, body: Body, wear: Clothes): void {
  const { upper, lower } = leg(wear.leg, body, wear);
  const knee: Spot = [0, body.leg * 0.46];
  add('hip', 'root', [0, -body.leg], 0);
  add('legB', 'hip', [body.hip * 0.42, 4], 20, upper);
  add('legF', 'hip', [-body.hip * 0.42, 4], 22, upper);
  add('shinB', 'legB', knee, 21, lower);
  add('shinF', 'legF', knee, 23, lower);
}

/** The upper half of the robe with what is worn over it, and the shadow of the head. */
function coatOf(body: Body, wear: Clothes): string {
  const { top, shoulder, neckX } = body;
  const collar = wear.collar ? collars[wear.collar](body, wear) : '';
  const pattern = wear.topPattern && wear.pattern ? patterns[wear.pattern] : null;
  const chest = pattern?.(wear.patternColour ?? lighten(wear.cloth, 0.45));
  // Wider than the chest, as within cuts it to the outline of the torso below.
  const shadowOfHead = `M-120 ${top - 40}H120V${top + 6}Q${neckX + 8} ${top + 34} -120 ${top + 4}Z`;
  return (
    solid(torsoPath(body), wear.topCloth ?? wear.cloth, {
      depth: 9,
      inner:
        (chest ? at(-shoulder * 0.5, top * 0.46, 1, chest) : '') +
        (isForMirror() ? at(24, 0, [-1, 1], collar) : collar),
    }) +
    belts[wear.belt](body, wear) +
    (wear.over ? overs[wear.over](body, wear) : '') +
    (wear.over2 ? overs[wear.over2](body, wear) : '') +
    within(torsoPath(body, 1), flat(shadowOfHead, '#431c36', 0.2))
  );
}

function addBody(add: Add, body: Body, wear: Clothes): void {
  const { top, waist, leg } = body;
  add('torso', 'hip', [0, 0], 40, coatOf(body, wear));
  // Works on a copy of wear with the cloth exchanged, so the torso keeps its own colour. The skirt
  // hangs from the torso yet lies under it, at 30 against 40.
  add('skirt', 'torso', [0, -24], 30, skirts[wear.skirt](body, { ...wear, cloth: wear.skirtCloth ?? wear.cloth }));
  const knot: Spot = wear.belt === 'high' ? [8, top + 60] : [waist * 0.22, -20];
  // With a leg of 80 the tails get 64; from 87.5 on they stay at 70.
  add('sash', 'torso', knot, 42, tails[wear.tail](wear, Math.min(70, leg * 0.8)));
  // Takes nothing, one name or a list; flat turns them all into a list, and nothing becomes
  // 'none'.
  const carried = [wear.behind ?? 'none'].flat() as BackName[];
  for (const [index, back] of carried.entries()) {
    add(index ? 'behind2' : 'behind', 'torso', [0, top + 6], depthOfBack[back] ?? 7, backs[back](body, wear));
  }
}

function addArms(add: Add, who: Person, body: Body, wear: Clothes): void {
  const { top, shoulder, arm } = body;
  const { hands = ['fist', 'fist'], flip = [1, 1], holds = [null], overHand = [false] } = who;
  const farSleeve = wear.sleeve2 ?? wear.sleeve;
  const far = sleeve(farSleeve, body, wear, hands[0], flip[0]);
  const near = sleeve(wear.sleeve, body, wear, hands[1], flip[1]);
  // An arm behind the back goes under the torso at 40 and even under the far arm at 12.
  const nearZ = who.armBehind ? 10 : 50;
  add('armB', 'torso', [shoulder * 0.8, top + 15], 12, far.upper);
  add('foreB', 'armB', [0, arm[0]], 15, far.lower);
  add('armF', 'torso', [-shoulder * 0.86, top + 16], nearZ, near.upper);
  add('foreF', 'armF', [0, arm[0]], nearZ + 3, near.lower);
  // Wider cuffs push the grip down: with a forearm of 60 it lies at 73 for huge, 69 for wide and
  // 66 for the others.
  const grip = (kind: SleeveName): Spot => [0, arm[1] + (kind === 'huge' ? 13 : kind === 'wide' ? 9 : 6)];
  const draw = (held: Held | undefined) => (held ? at(0, 0, held[1], props[held[0]](wear.accent, wear.sash)) : '');
  // The far forearm with its hand is at 15, so 14 slips the thing under the fingers and 16 lays it
  // over them.
  const weaponZ = overHand[0] ? 16 : 14;
  add('weapon', 'foreB', grip(farSleeve), weaponZ, draw(holds[0]));
  add('prop', 'foreF', grip(wear.sleeve), nearZ + (overHand[1] ? 4 : 2), draw(holds[1]));
  const tassel = holds[0] && tassels[holds[0][0]];
  if (tassel) {
    const scale = holds[0]![1];
    // The offset grows with the thing: at scale 1.5 the tassel of the jian hangs at 48 instead of
    // 32.
    add('tassel', 'weapon', [tassel[0] * scale, tassel[1] * scale], weaponZ - 0.1, drawTassel(wear.sash));
  }
}

function addHead(add: Add, who: Person, body: Body, wear: Clothes): void {
  const hairColour = hairOf(who.hairColour);
  const style = who.hair ?? 'topknot';
  // 'none' leaves all three parts undefined, and the checks below then draw nothing for them.
  const [front, back, crown] = typeof style === 'string' ? (style === 'none' ? [] : hairstyles[style]) : style;
  const { hat = 'none' } = who;
  // hatStyle is spread last, so it overrides colour, tie and gem.
  const adornment = { colour: who.hatColour, tie: who.tie ?? wear.sash, gem: who.gem ?? wear.gem, ...who.hatStyle };
  const scale = body.head;
  /** Places a drawing in the units of the head, round a point that is not the neck. */
  const round = (x: number, y: number, drawing: string, stretch = 1) =>
    drawing && at(0, 0, scale, at(0, 0, [1, stretch], at(-x, -y, 1, drawing)));
  const skull = head(who.face, { fringe: front && fringePath(front), brim: withBrim.has(hat) });
  add('head', 'torso', [body.neckX, body.top - 8 + body.neckY], 60, round(0, 0, skull));
  add('face', 'head', [0, 0], 61, round(0, 0, features(who.face, hairColour)));
  const [x, y] = back === 'pony' ? [-30, -126] : [-10, -90];
  const backHair = back ? hairBacks[back](hairColour, adornment) : '';
  const stretch = back ? shareAboveGround(back, body.leg + body.torso) : 1;
  // The layer sits at the scaled point and round shifts the drawing back by the same point, so the
  // hair appears where it was drawn but turns there: for pony at scale 1.2 the origin is -36,
  // -151.2.
  add('hairBack', 'head', [x * scale, y * scale], 6, round(x, y, backHair, stretch));
  add('hair', 'head', [0, -100 * scale], 62, round(0, -100, front ? fringe(front, hairColour) : ''));
  const crownHair = crown && !hidesCrown(hat) ? crowns[crown](hairColour, adornment) : '';
  add('hairTop', 'head', [0, -140 * scale], 63, round(0, -140, crownHair));
  add('hat', 'head', [0, -110 * scale], 64, round(0, -110, hats[hat](adornment)));
  // Unlike the other parts, a mask gets its layer only when worn, so a layer added below this line
  // would be lost for the bare-faced.
  if (!who.mask) return;
  const mask = masks[who.mask](who.maskColour ?? wear.cloth);
  // Lies between the face at 61 and the hair at 62, so the fringe falls over it.
  add('mask', 'head', [0, -40 * scale], 61.5, round(0, -40, mask));
}

/**
 * Laid over the hero's own face, so what a mood leaves out stays as it was: calm changes nothing
 * and blink only shuts the eyes.
 */
const moods: Record<Mood, Partial<Face>> = {
  calm: {},
  quiet: { eyes: 'calm', mouth: 'small', brows: 'worry' },
  blink: { eyes: 'shut' },
  attack: { mouth: 'shout', brows: 'angry', eyes: 'sharp' },
  hurt: { eyes: 'squeeze', mouth: 'open', brows: 'worry' },
  down: { eyes: 'cross', mouth: 'frown', brows: 'worry' },
  win: { eyes: 'smile', mouth: 'grin' },
};
