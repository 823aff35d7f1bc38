/** A clearing in the bamboo. */
import { times, wash } from '../ground';
import {
  type Dice,
  darken,
  hue,
  lighten,
  look,
  mix,
  outlined,
  type Pen,
  polygon,
  rect,
  rng,
  screen,
  tenth,
} from '../kit';
import { bush } from '../nature';
import { rock } from '../props';
import { card, fade, HEIGHT, hill, patches, pool, WIDTH } from './scenery';

/** Bamboo grows on above the scene, as far as the tallest screen reaches. */
const CROWNS = -200;

/**
 * With nothing given, a stalk has knots but no outline.
 */
interface StalkStyle {
  /** Width of the outline; none for those in the distance. */
  line?: number;
  knots?: boolean;
}

function stalk(dice: Dice, x: number, width: number, colour: string, foot: number, style: StalkStyle = {}): string {
  const { line = 0, knots = true } = style;
  // The only throw a stalk without knots takes.
  const bend = dice.r(-9, 9);
  const middle = (foot + CROWNS) / 2;
  // Shifts the whole curve sideways, so that outline, stalk and light edge stay parallel. It ends
  // 10 above `CROWNS` to keep the cut end out of sight.
  const way = (aside: number, from: number) =>
    `M${tenth(x + aside)} ${from}Q${tenth(x + bend + aside)} ${middle} ${tenth(x + bend * 1.4 + aside)} ${CROWNS - 10}`;
  let drawing =
    (line ? screen.line(way(0, foot), darken(colour, 0.62), width + line * 2) : '') +
    screen.line(way(0, foot), colour, width) +
    screen.line(way(-width * 0.24, foot - 4), lighten(colour, 0.5), width * 0.2, 0.8);
  if (!knots) return drawing;
  // The first knot sits 30 to 70 above the foot, the rest at steps that grow with the width: 79
  // for a stalk of 15, 124 for one of 30.
  for (let y = foot - dice.r(30, 70); y > CROWNS; y -= width * 3 + 34) {
    const share = (foot - y) / (foot - CROWNS);
    // The curve drawn by `way`, solved for x at this height. Half way up with a bend of 8 it gives
    // 8 * (0.5 + 0.35) = 6.8. Change the curve and this must follow, or the knots slip off the
    // stalk.
    const place = x + bend * (2 * share * (1 - share) + 1.4 * share * share);
    const across = (half: number, lower: number) =>
      `M${tenth(place - half)} ${tenth(y + lower)}L${tenth(place + half)} ${tenth(y + lower)}`;
    drawing +=
      screen.line(across(width / 2, 0), darken(colour, 0.36), Math.max(2.5, width * 0.17)) +
      screen.line(across(width / 2 - 1, width * 0.2), lighten(colour, 0.4), Math.max(2, width * 0.12));
  }
  return drawing;
}

/** A bunch of six leaves that hang from (x, y). */
function leaves(dice: Dice, x: number, y: number, scale: number, colour: string, line = 0): string {
  // The angle is in radians. With y growing downwards, all six angles between 0 and pi point below
  // the foot, so the leaves hang. Each leaf throws the dice once for its length.
  const leaf = (angle: number) => {
    const length = dice.r(34, 50) * scale;
    const [cos, sin, width] = [Math.cos(angle), Math.sin(angle), length * 0.17];
    // A point half way along the leaf, moved at right angles by the width; the sign picks the
    // edge.
    const side = (sign: number) =>
      `${tenth(x + cos * length * 0.5 - sin * width * sign)} ${tenth(y + sin * length * 0.5 + cos * width * sign)}`;
    const foot = `${tenth(x)} ${tenth(y)}`;
    return `M${foot}Q${side(1)} ${tenth(x + cos * length)} ${tenth(y + sin * length)}Q${side(-1)} ${foot}Z`;
  };
  const path = [0.25, 0.8, 1.35, 1.9, 2.5, 2.95].map(leaf).join('');
  const edge = darken(colour, 0.6);
  // The outline goes under the fill, which then hides the lines where leaves cross.
  return (line ? screen.inked(path, edge, line * 2, edge) : '') + screen.flat(path, colour);
}

/** The bamboo behind the clearing: two rows of stalks, each with its leaves. */
function thicket(dice: Dice): string {
  // Decides the place, size and tint of the leaves above the scene. Their lengths still come from
  // the shared `dice`, so changing the number of high leaves alters everything drawn afterwards.
  const high = rng(8);
  let far = '';
  for (let x = 6; x < WIDTH; x += dice.r(17, 32))
    far += stalk(dice, x, dice.r(6, 10), mix('#b9cd92', '#a8c189', dice()), 330, { knots: false });
  /** Leaves strewn between two heights. */
  const strewn = (count: number, by: Dice, top: number, foot: number, least: number, most: number, colours: string[]) =>
    times(count, () =>
      leaves(dice, by.r(0, WIDTH), by.r(top, foot), by.r(least, most), mix(colours[0], colours[1], by())),
    );
  const [pale, full] = [
    ['#b4cb86', '#9dba74'],
    ['#8fb05a', '#7da04e'],
  ];
  // The haze lies between the far stalks and all the rest, which pushes them back. Pale leaves go
  // behind the near row and full ones in front of it.
  return (
    far +
    wash(370, 330, 460, 40, 0.9, '#e7edcf') +
    strewn(26, dice, -10, 150, 0.8, 1.3, pale) +
    strewn(24, high, CROWNS, 0, 0.9, 1.4, pale) +
    [70, 128, 190, 262, 330, 420, 486, 560, 622, 690]
      .map((x) => stalk(dice, x + dice.r(-14, 14), dice.r(13, 18), mix('#93b25e', '#84a757', dice()), 352))
      .join('') +
    strewn(20, dice, -14, 110, 1, 1.5, full) +
    strewn(26, high, CROWNS - 20, 0, 1.1, 1.7, full)
  );
}

/**
 * Slants to the left on its way down and widens by 0.6 of its width: a beam of 70 at the top is
 * 112 at the foot.
 */
function sunbeam([x, width]: number[]): string {
  const beam = polygon([
    [x + 68, CROWNS],
    [x + width + 68, CROWNS],
    [x + width - 210, 620],
    [x - width * 0.6 - 210, 620],
  ]);
  return screen.flat(beam, '#fff7d2', 0.2);
}

function fallenLeaf(dice: Dice): string {
  const y = dice.r(390, HEIGHT - 20);
  // About 0.56 at the far edge of 390 and 1 at 700, so nearer leaves are larger.
  const scale = 0.5 + (y - 350) / 700;
  const [half, length] = [tenth(10 * scale), tenth(22 * scale)];
  const path = `M${tenth(dice.r(10, 740))} ${tenth(y)}q${half} ${tenth(-6 * scale)} ${length} 0q${-half} ${tenth(5 * scale)} ${-length} 0Z`;
  return screen.flat(path, dice.pick(['#93a35a', '#c9b36b', '#a9b568']), 0.75);
}

/**
 * Built from the ground up, with each block reaching 1 into the one below so that no crack shows.
 */
function stoneLamp(pen: Pen): string {
  const stone = '#b9b3a0';
  return (
    pen.solid(rect(-20, -9, 40, 9, 2), stone, { ink: 3 }) +
    pen.solid(rect(-8, -42, 16, 34, 2), stone, { ink: 3 }) +
    pen.solid(rect(-18, -50, 36, 9, 2), stone, { ink: 3 }) +
    pen.solid(rect(-14, -74, 28, 25, 2), stone, { ink: 3 }) +
    pen.inked(rect(-7, -69, 14, 15, 2), hue.lamp, 2.4) +
    pen.solid('M-28 -74Q-10 -78 0 -92Q10 -78 28 -74Z', stone, { ink: 3 })
  );
}

/**
 * Uses no dice, so it can be changed without moving any of the strewn leaves.
 */
const inTheClearing = (): string =>
  rock(card(196, 374), 1.2, '#a8a48e', 3) +
  rock(card(236, 382), 0.7, '#a8a48e', 4) +
  stoneLamp(card(596, 378).at(0, 0, 1.15)) +
  bush(card(660, 372), 1.1, 2, '#86a352') +
  bush(card(120, 368), 1, 5, '#86a352');

/** Two thick stalks frame the picture. */
function nearStalks(dice: Dice): string {
  // A negative y puts a bunch above the scene, where only taller screens show it.
  const bunches = [
    [70, 60],
    [110, 10],
    [66, 190],
    [78, -110],
    [684, 40],
    [640, 4],
    [690, 170],
    [676, -130],
  ];
  // The bushes come last and hide the feet of the stalks, which end between 406 and 440.
  return (
    [64, 688].map((x) => stalk(dice, x, 30, '#6f9a48', 420 + dice.r(-14, 20), { line: 4 })).join('') +
    bunches.map(([x, y]) => leaves(dice, x, y, 1.7, '#6b9646', 3)).join('') +
    [66, 686].map((x) => bush(card(x, 440), 1.15, x, '#7f9d4c')).join('')
  );
}

export function grove(): string {
  // Shared in turn by thicket, patches, fallen leaves and near stalks. An extra throw in one
  // changes all that follow.
  const dice = rng(21);
  const beams = [
    [120, 70],
    [330, 110],
    [560, 60],
  ];
  return (
    fade('#e7ecc9', '#c4d49c', CROWNS, 400) +
    thicket(dice) +
    beams.map(sunbeam).join('') +
    hill(342, 9, 1.4, 3, '#a3b568') +
    hill(366, 8, 1.1, 5, '#b4c07a') +
    patches(dice, '#c3cb8b', '#a5b46e') +
    pool(375, 650, 330, 130, '#dcdcae', 0.75) +
    times(34, () => fallenLeaf(dice)) +
    look('back', outlined(inTheClearing())) +
    nearStalks(dice)
  );
}
