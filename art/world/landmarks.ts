/** The one thing that travellers remember of each town, in the order of the road. Drawn round the place of the view. */
import { teaHouse } from './buildings';
import { board, flag, lantern } from './fittings';
import { darken, FINE, hue, lighten, oval, PART, type Pen, polygon, rect, rng, type View } from './kit';
import { bush, flowers } from './nature';
import { box, platform, storey } from './parts';
import * as props from './props';
import { roof } from './roof';
import { kite, luggage, snowman, umbrella } from './sights';
import { trees } from './trees';
import { bronzeCrow, noodleBowl, towels } from './wares';
import { stairs } from './ways';

const STONE = '#c9bda8';
const SNOW = '#fbfaf2';
/**
 * Seven steps centred on zero; callers multiply them by their own spacing. At 28 the columns run
 * from -84 to 84, at 23 from -69 to 69, and adding a step widens the hooks, the cloaks and the
 * rain alike.
 */
const GRID = [-3, -2, -1, 0, 1, 2, 3];

const pole = (pen: Pen, x: number, y: number, height: number, colour = hue.wood) =>
  pen.cord(`M${x} ${y}L${x} ${y - height}`, colour, 6, 3);
/**
 * A soft shadow on the ground, to be painted before the thing that casts it. It sits 12% of its
 * half-width to the right: for a = 100 the middle is at x = 12 and the oval reaches 100 sideways
 * and 26 up and down.
 */
const shade = (pen: Pen, a: number, b = a * 0.26) => pen.flat(oval(a * 0.12, 2, a, b), '#2c1c38', 0.24);
/** Smoke on a day without wind: straight up, a little wider as it goes, and gone. */
const thread = (pen: Pen, x: number, y: number, colour: string) =>
  pen.flat(
    `M${x - 4} ${y}Q${x - 9} ${y - 50} ${x - 7} ${y - 88}Q${x - 19} ${y - 106} ${x - 8} ${y - 124}` +
      `Q${x} ${y - 152} ${x + 7} ${y - 126}Q${x + 18} ${y - 106} ${x + 8} ${y - 86}Q${x + 8} ${y - 48} ${x + 4} ${y}Z`,
    colour,
    0.8,
  ) +
  pen.flat(oval(x + 4, y - 156, 7, 10), colour, 0.6) +
  pen.flat(oval(x - 1, y - 182, 5, 8), colour, 0.4);

/** The Keeper's own thatched tea house, where everything begins and ends. */
function home(view: View, smoke: string): string {
  // Only the rank is replaced, so the house comes out humble whatever rank the caller asked for.
  // The other members are the same functions as before; a view got from `move` is built from the
  // original options and carries their rank again.
  const small = { ...view, rank: 1 as const };
  // The ridge is found through the camera, so that smoke and crow follow the house when the view
  // is mirrored. On the map at scale 1 the offset from the place is x = -14 * 0.9 = -12.6 and y =
  // -14 * 0.2 - 172 * 0.92, about -161; mirrored, x becomes 12.6.
  const top = view.point(-14, 0, 172);
  const [x, y] = view.point(0, 0);
  const pen = view.card(0, 0);
  return (
    teaHouse(small).body +
    thread(pen, top[0] - x + 34, top[1] - y + 8, smoke) +
    bronzeCrow(pen.at(top[0] - x, top[1] - y), 0.95)
  );
}

/** Writing on a stone, a board or a wall. */
const plaque = (pen: Pen, text: string, size: number, colour: string = hue.ink) => pen.text(text, 0, 0, size, colour);

/**
 * The depth is 72% of the width, so the usual 150 gives a platform 108 deep. What stands on it
 * must be placed at z equal to the height, as the cauldron is at 14.
 */
const dais = (view: View, width = 150, height = 14, colour = STONE) =>
  platform(view, { size: [width, width * 0.72, height], colour, stepWidth: 44 });

const tub = (pen: Pen, colour: string) => pen.solid('M-34 -10Q0 4 34 -10L28 10Q0 20 -28 10Z', colour);

/**
 * A town finds its drawing by position, so inserting or moving an entry shifts those behind it. An
 * entry returns a string, and the order of joining is the order of painting: what comes later
 * covers what came before. Where dice are used they are made inside the function, so that a new
 * call starts again from the same seed.
 */
export const landmarks: ((view: View) => string)[] = [
  // Out the Door
  (view) => {
    // A door without a house, across the road.
    const pen = view.card(0, -6);
    // The left leaf is shut and the right one swings towards us: its hinge at x = 50 runs from
    // -118 to -4, while its free edge at x = 84 runs from -104 to 14. The 12% of shade keeps the
    // two apart where they share one colour.
    const red = hue.cinnabar;
    const ring = (x: number, y: number) => pen.inked(oval(x, y, 5, 5), hue.gold, FINE);
    return (
      dais(view, 190, 12) +
      pen.inked('M-50 -6L-50 -118L50 -118L50 -6Z', '#fff6df', PART) +
      pen.flat('M-50 -6Q-20 -34 8 -22Q34 -10 50 -30L50 -6Z', '#f4dcb0') +
      pen.solid('M-50 -4L-50 -118L-4 -118L-4 -4Z', red) +
      ring(-14, -58) +
      pen.solid('M50 -4L50 -118L84 -104L84 14Z', darken(red, 0.12)) +
      ring(60, -52) +
      pole(pen, -56, 0, 128, hue.lacquer) +
      pole(pen, 56, 0, 128, hue.lacquer) +
      roof(view, { size: [176, 62, 40], z: 122, kind: 'gable', colour: hue.slate, overhang: 8, ornaments: false }) +
      bronzeCrow(pen.at(-6, -176), 1.05) +
      props.pot(view.card(-96, -40), 1.15, SNOW)
    );
  },
  (view) => {
    // Negative y lies nearer to us, and -62 is beyond the front edge of the dais, which is 54 from
    // the middle. The pole ends at -60 and the board reaches down to -54, so the board is painted
    // second and hides the pole's top.
    const sign = view.card(86, -62);
    return (
      dais(view) +
      props.cauldron(view.card(0, 0, 14), 1.7, '#e3c27a') +
      props.steam(view.card(-6, 0, 110), 1.2) +
      pole(sign, 0, 0, 60) +
      sign.solid(rect(-26, -92, 52, 38, 4), hue.woodLight) +
      [-12, 0, 12].map((x) => sign.inked(oval(x, -72, 4.5), SNOW, 2)).join('')
    );
  },
  (view) => {
    // Two halves of a bridge that miss each other by three feet, and the plank between.
    const half = (x: number, side: 1 | -1) => {
      // One path serves both halves; a side of -1 goes in as `scaleX` and flips it. The crescent
      // of shade does not flip, because `solid` shifts the path after it has been mapped to the
      // screen, so both halves keep their shade at the lower right.
      const pen = view.card(x, 0).at(0, 0, 1, side);
      return (
        pen.solid('M-96 22L-96 -10Q-50 -44 -8 -46L-8 -26Q-40 -22 -58 22Z', STONE, { depth: [4, 4] }) +
        pen.solid('M-96 -10Q-50 -44 -8 -46L12 -66Q-40 -62 -78 -30Z', lighten(STONE, 0.3)) +
        [-88, -62, -36, -12]
          .map((u, i) => pen.inked(rect(u, -36 - i * 10, 9, 26, 2), lighten(STONE, 0.15), FINE))
          .join('')
      );
    };
    // The plank hangs on the unshifted place and is painted after both halves, so that its ends,
    // at -30 and 34, rest on top of the stone.
    const plank = view.card(0, 0);
    return half(8, -1) + half(-8, 1) + plank.solid('M-30 -54L26 -40L34 -50L-20 -64Z', hue.woodLight);
  },
  (view) => {
    // The teapot stands at z = 12, the height given to the dais. The falling water is an inked
    // cord with a pale line of width 3 laid inside its 10, so the gleam has to come after the
    // cord.
    const pen = view.card(0, 0);
    return (
      dais(view, 160, 12) +
      pen.solid('M-84 -2Q-86 20 -52 24L-20 22Q0 10 -6 -4Z', STONE) +
      pen.inked(oval(-46, 0, 36, 11), '#8fcac6', PART) +
      props.teapot(view.card(26, 6, 12), 2.1, '#a8a193') +
      pen.cord('M-104 -112Q-112 -60 -58 -6', '#a9dad6', 10, 2.5) +
      pen.line('M-103 -100Q-108 -56 -64 -10', SNOW, 3)
    );
  },
  (view) => {
    // The wall is 92 high and the roof starts at 90, so the two overlap by 2 and no strip of
    // ground shows between them.
    const wall =
      box(view, -110, 110, -8, 8, 0, 92, '#cbb694') +
      roof(view, {
        size: [236, 40, 24],
        z: 90,
        kind: 'gable',
        colour: hue.slate,
        ridgeWidth: 7,
        overhang: 8,
        tileWidth: 20,
        ornaments: false,
      });
    // The wall runs from y = -8 to 8 and the near face is the negative one. On this pen a height
    // is a negative v: -66 means 66 above the ground.
    const front = view.front(0, -8, 0);
    // The list goes column by column, upper hook before lower, and the index decides what hangs
    // there. Index 5 is the lower hook of the third column, at u = -28, and stays empty. Even
    // indexes are upper hooks, so that row alternates between the first and third colour and the
    // lower row between the second and fourth. Another order would move both the gap and the
    // colours.
    const hooks = GRID.flatMap((i) => [-66, -32].map((v) => [i * 28, v]));
    return (
      wall +
      hooks
        .map(
          ([u, v], i) =>
            front.line(`M${u} ${v - 8}L${u} ${v}L${u + 5} ${v}`, hue.ink, 3) +
            (i === 5
              ? ''
              : front.solid(
                  `M${u - 9} ${v + 1}L${u + 9} ${v + 1}L${u} ${v + 27}Z`,
                  [hue.cinnabar, hue.jade, '#e0a63f', hue.indigo][i % 4],
                  { ink: FINE, depth: [3, 0] },
                )),
        )
        .join('')
    );
  },
  (view) => {
    // Numbers are taken in turn, x before y for each kite, so one more throw ahead of the loop
    // would move the whole swarm. The pine is painted first and the kites lie over it.
    const dice = rng(6);
    const pen = view.card(0, 0);
    return (
      trees.pine(pen.at(30, -20), 1.35, 2) +
      Array.from({ length: 15 }, (_, i) => kite(pen.at(dice.r(-104, 90), dice.r(-34, 44)), 0.85, i + 1)).join('')
    );
  },
  (view) => {
    // Sorted by y so that the tubs higher on the screen are painted first and nearer ones overlap
    // them: at scale 1.12 a tub is about 76 wide while neighbours stand about 72 apart. Colours go
    // by the index after sorting, so [74, -38] is number 0 and gets the plain wood.
    const boats = [
      [-72, 34],
      [0, 40],
      [72, 30],
      [-78, 2],
      [-4, 6],
      [70, -4],
      [-70, -32],
      [4, -30],
      [74, -38],
    ].sort((a, b) => a[1] - b[1]);
    // Ropes and lamp come after the tubs and run across them. The flag precedes its pole, so the
    // pole covers the edge where the cloth is fastened.
    const pen = view.card(0, 0);
    return (
      boats.map(([x, y], i) => tub(pen.at(x, y, 1.12), [hue.wood, '#8f5d35', '#a5714a'][i % 3])).join('') +
      pen.line('M-96 24L100 12M-92 -8L98 -20M-20 44L-10 -44M50 40L56 -46', '#e3c98c', 5) +
      props.lampPost(pen.at(-10, 10), 0.9) +
      flag(pen.at(52, -94), 30, 24, '九') +
      pole(pen, 50, 0, 96)
    );
  },
  (view) => {
    // Trunk and branches are one path with several M commands. `cord` lays the ink of the whole
    // path before its colour, so the forks flow into one another; separate cords would leave ink
    // lines across the joints.
    const pen = view.card(0, 0);
    // Points where the ribbons are tied. Each hangs 36 down and drifts 3 to the right: [-46, -92]
    // ends at (-43, -56). Even indexes are cinnabar, odd ones yellow.
    const ribbons = [
      [-46, -92],
      [-22, -118],
      [8, -124],
      [34, -108],
      [54, -84],
      [-8, -92],
    ];
    return (
      pen.cord(
        'M4 0Q-24 -38 4 -78Q16 -104 10 -130M4 -66Q-30 -78 -52 -112M12 -90Q40 -94 62 -124M-26 -84Q-44 -84 -62 -94M40 -104Q56 -100 72 -106',
        '#7a5044',
        10,
        3.5,
      ) +
      ribbons
        .map(([x, y], i) =>
          pen.cord(`M${x} ${y}Q${x - 6} ${y + 18} ${x + 3} ${y + 36}`, i % 2 ? '#f0b94a' : hue.cinnabar, 5.5, 2.25),
        )
        .join('') +
      [
        [-56, -118],
        [66, -130],
        [12, -138],
      ]
        .map(([x, y]) => pen.inked(oval(x, y, 7), '#f6b8c4', FINE))
        .join('')
    );
  },
  (view) => {
    // The boulder's upper edge passes close to (64, -128), where the little pine has its foot. The
    // tree is painted last so that it stands on the stone and not behind it.
    const pen = view.card(0, 0);
    return (
      shade(pen, 92) +
      pen.solid('M-88 4Q-104 -90 -50 -138Q0 -170 56 -136Q104 -96 84 2Q0 22 -88 4Z', '#b3a591', { depth: [12, 6] }) +
      pen.solid(
        'M-30 -8Q-52 -40 -44 -82Q-32 -126 10 -122Q50 -114 46 -72Q42 -44 18 -30Q8 -6 -10 -2Z',
        lighten('#b3a591', 0.34),
        { depth: [7, 5] },
      ) +
      pen.line('M-24 -40Q-34 -92 6 -104Q34 -100 28 -70Q20 -50 4 -46Q-8 -40 -4 -26M-8 -56Q-12 -82 8 -84', '#7c6c5e', 6) +
      trees.pine(pen.at(64, -128), 0.6, 3)
    );
  },
  (view) => {
    // The near face of the wall, which is 40 thick around the place. The doors are drawn on this
    // plane and so slant with it.
    const front = view.front(0, -20, 0);
    // An arched opening 48 wide and 66 high with its foot on the ground; u is the middle.
    const leaf = (u: number) =>
      `M${u - 24} 0L${u - 24} -44Q${u - 24} -66 ${u} -66Q${u + 24} -66 ${u + 24} -44L${u + 24} 0Z`;
    // The painted door has the same shape as the real one but no ink round the leaf, paler lines
    // and an opacity of 0.75 that lets the wall show through. Its knobs pass a width of 0, for
    // which the pen writes no stroke at all.
    const door = (u: number, painted: boolean) =>
      (painted ? front.flat(leaf(u), '#d8836a', 0.75) : front.inked(leaf(u), hue.cinnabar, PART)) +
      front.line(`M${u} 0L${u} -64`, painted ? '#a3594a' : hue.ink, 3) +
      front.inked(oval(u - 5, -28, 3), hue.gold, painted ? 0 : 2) +
      front.inked(oval(u + 5, -28, 3), hue.gold, painted ? 0 : 2);
    return (
      box(view, -96, 96, -20, 20, 0, 88, '#f6f0e0') +
      door(-42, false) +
      door(42, true) +
      roof(view, { size: [226, 78, 42], z: 86, colour: hue.slate }) +
      board(view.front(0, -44, 94), 46, 24, '白牆', { size: 20 })
    );
  },
  // The Long Way
  (view) => {
    const pen = view.card(0, 0);
    // The leaves or nuts on the tree use up two numbers each, x before y, within the crown between
    // -150 and -70.
    const dice = rng(11);
    // Two arcs over each point, the upper one wider. For [-74, -120] the lower arc goes from x =
    // -81 to -67 at y = -120 and the upper one from -86 to -62 at y = -129.
    const song = [
      [-74, -120],
      [78, -126],
      [-84, -80],
      [88, -84],
    ]
      .map(([x, y]) =>
        pen.line(
          `M${x - 7} ${y}Q${x} ${y - 11} ${x + 7} ${y}M${x - 12} ${y - 9}Q${x} ${y - 25} ${x + 12} ${y - 9}`,
          '#f8f2d8',
          3.4,
        ),
      )
      .join('');
    return (
      trees.camphor(pen, 1.35, 2) +
      Array.from({ length: 18 }, () =>
        pen.at(dice.r(-60, 64), dice.r(-150, -70)).solid('M-4 -7Q0 -11 4 -7L6 6L-6 6Z', '#b98a3c', { ink: 2 }),
      ).join('') +
      song
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // Even boards point left and odd ones right, each 12 higher than the last: number 0 sits at y
    // = -46 and number 8 at -142, below the top of the pole at -164. Numbers 0, 3 and 6 are paler.
    const arm = (i: number) => {
      const side = i % 2 ? 1 : -1;
      // Positive degrees turn clockwise on the screen. As the path is mirrored by `side` as well,
      // a turn of -40 * side lifts the tip on both sides. Inside this function the name hides the
      // imported `board`.
      const board = pen.at(0, -46 - i * 12).turned(-40 * side);
      // The tip is 52 out from the pole and the blunt end reaches 8 past its middle on the other
      // side, so the board looks nailed across it.
      const path = `M${-8 * side} -8L${40 * side} -8L${52 * side} 0L${40 * side} 8L${-8 * side} 8Z`;
      return board.solid(path, i % 3 ? hue.woodLight : lighten(hue.woodLight, 0.35), { ink: FINE, depth: [0, 3] });
    };
    return (
      shade(pen, 26) +
      pole(pen, 0, 0, 164) +
      Array.from({ length: 9 }, (_, i) => arm(i)).join('') +
      bush(pen.at(-30, 4), 1, 2) +
      props.rock(pen.at(34, 6), 0.9)
    );
  },
  (view) => {
    // The calls below go from y = 44 through 34 to -52, from far to near, so that the front raft
    // covers the others. Keep that order when a raft is moved.
    const raft = (x: number, y: number, goods: string, colour: string) => {
      // Deck, stall and ripples take this place as their origin, so a raft shifts as a whole. The
      // deck goes from z = -6 to 4, a little below the water line, and the stall stands on it.
      const place = view.move(x, y);
      const wave = 'M-70 8Q-44 30 -8 38M24 40Q66 30 84 6M-88 20Q-66 40 -38 48';
      return (
        place.card(0, 0).line(wave, '#f4faf2', 4.4, 0.8) +
        box(place, -48, 48, -30, 30, -6, 4, hue.woodLight) +
        props.stall(place, 0, 4, { goods, colour })
      );
    };
    return (
      raft(-52, 44, 'fruit', hue.jade) +
      raft(66, 34, 'pots', hue.cinnabar) +
      raft(4, -52, 'fruit', hue.indigo) +
      lantern(view.card(-4, 6, 70), 0.7)
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // y is the height of the two ends. The lower edge sags 20 in the middle and the upper edge 7,
    // since a quadratic curve goes half-way to its control point. With ends at -98, -66 and -34
    // the lowest point of one, such as -78, stays above the ends of the next. The hair comes after
    // the head to cover its upper part.
    const hammock = (y: number, colour: string) =>
      pen.solid(`M-62 ${y}Q0 ${y + 40} 62 ${y}Q0 ${y + 14} -62 ${y}Z`, colour) +
      pen.inked(oval(-26, y + 11, 9, 8), '#f3cfae', FINE) +
      pen.inked(`M-34 ${y + 9}Q-26 ${y - 3} -18 ${y + 9}`, '#3a3034', 2);
    return (
      shade(pen, 80) +
      pole(pen, -66, 4, 118) +
      pole(pen, 66, 4, 118) +
      hammock(-98, hue.jade) +
      hammock(-66, '#e9a54e') +
      hammock(-34, hue.indigo) +
      lantern(pen.at(0, -128), 0.5)
    );
  },
  (view) => {
    // `storey` hands back its walls, its posts and a pen for the front separately, so that things
    // can be put between them. The cloaks go after the walls and before the posts and the roof.
    const first = storey(view, {
      size: [190, 90, 78],
      z: 10,
      post: hue.plum,
      beam: hue.gold,
      bays: 1,
      colour: '#6a4a58',
    });
    const front = first.front;
    // The hems are 22 wide and stand 23 apart, which leaves a gap of 1. The row reaches from -80
    // to 80 and fits the front, which is 190 wide.
    const cloaks = GRID.map(
      (i) =>
        front.solid(
          `M${i * 23 - 9} -52Q${i * 23} -60 ${i * 23 + 9} -52L${i * 23 + 11} -10L${i * 23 - 11} -10Z`,
          '#3b3242',
          { ink: FINE, shade: '#241d2c' },
        ) + front.line(`M${i * 23} -62L${i * 23} -56`, hue.gold, 3),
    ).join('');
    return (
      platform(view, { size: [210, 114, 10] }) +
      first.walls +
      cloaks +
      first.posts() +
      roof(view, { size: [232, 140, 60], z: 84, colour: '#5b4a78', ridge: hue.gold }) +
      props.brazier(view.card(96, -66), 0.8) +
      noodleBowl(view.card(-94, -74), 0.5)
    );
  },
  (view) => {
    // The boat is given a view whose `card` ignores the place and returns this pen, enlarged by
    // 1.5. Hull and jumper thus share one set of coordinates, and the knitted band, whose numbers
    // are fitted to the hull, stays in place.
    const pen = view.card(0, 0).at(0, 0, 1.5);
    const jumper = 'M-44 -14Q0 -2 50 -16L46 6Q0 18 -38 6Z';
    return (
      props.boat({ ...view, card: () => pen } as View, 0, 0, { hood: false }) +
      pen.solid(jumper, '#d9694a', { ink: FINE }) +
      pen.line('M-40 -6Q0 6 48 -8', '#f6e3b4', 5) +
      pen.line('M-34 2L-28 8L-22 3L-16 10L-10 5L-4 12L2 6L8 12L14 6L20 11L26 5L32 9L38 3', '#f6e3b4', 3) +
      pen.inked('M8 -50L20 -50L20 -24L8 -24Z', '#5f9a8e', FINE) +
      pen.line('M9 -42L19 -42M9 -33L19 -33', '#f6e3b4', 3)
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    const dice = rng(17);
    // The pile is built from the ground up, so higher pieces cover lower ones, and it narrows as
    // it rises: the spread is 84 to either side for the first and about 27 for the last, which
    // lies near y = -60. Each piece takes its throws in the order x, y, colour.
    const heap = Array.from({ length: 34 }, (_, i) => {
      const t = i / 34;
      const [x, y] = [dice.r(-1, 1) * 84 * (1 - t * 0.7), -t * 62 + dice.r(-4, 4)];
      return pen
        .at(x, y)
        .solid('M-11 4Q-11 -13 0 -13Q11 -13 11 4Q0 9 -11 4Z', dice.pick(['#fbf3e4', '#f6d3c6', '#e9c2b4', '#dfe9e4']), {
          ink: 2.4,
          depth: [3, 2],
        });
    }).join('');
    return (
      shade(pen, 100) +
      pen.solid('M-92 4Q-40 -58 0 -68Q40 -58 92 4Q0 24 -92 4Z', '#f0dcc0', { ink: FINE }) +
      heap +
      box(view, 24, 92, -84, -60, 0, 26, hue.woodLight) +
      pole(view.card(10, -88), 0, 0, 78) +
      view.card(10, -88).solid(rect(-26, -98, 52, 28, 4), hue.cinnabar) +
      plaque(view.card(10, -88).at(0, -84), '錢', 22, hue.gold)
    );
  },
  (view) => {
    // The beam is painted before the tower, so its root at (14, -182) vanishes behind the lamp
    // room. The red bands are flat shapes that cover the tower's outline at the sides; that is why
    // the outline is drawn a second time after them.
    const pen = view.card(0, 0);
    return (
      pen.solid('M-92 10Q-86 -26 -44 -26Q0 -44 48 -24Q92 -18 96 12Q0 44 -92 10Z', '#9c9288', { depth: [10, 6] }) +
      pen.line('M-96 20Q0 52 100 20', '#eef8f4', 6, 0.9) +
      pen.flat('M14 -182L-180 -238L-180 -150Z', '#ffe9a0', 0.42) +
      pen.solid('M-26 -18L-17 -166L17 -166L26 -18Q0 -8 -26 -18Z', '#f6efe0', { depth: [12, 0] }) +
      pen.flat('M-24 -50L-22 -78L22 -78L24 -50ZM-20 -110L-18.5 -138L18.5 -138L20 -110Z', hue.cinnabar) +
      pen.line('M-26 -18L-17 -166L17 -166L26 -18', hue.ink, PART) +
      pen.inked(rect(-25, -174, 50, 9, 2), hue.slate, PART) +
      pen.inked(rect(-15, -198, 30, 25, 2), '#ffe08a', PART) +
      pen.line('M0 -198L0 -174', hue.ink, 3) +
      pen.solid('M-24 -197Q0 -232 24 -197Z', hue.cinnabar)
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // Middle and half-width of each puff; the height is 80% of the width. The ovals are laid in
    // three passes: ink that is 4 larger, then colour, then light. For [0, -168, 44] the ink is 48
    // by 39.2 and the colour 44 by 35.2. Because the passes are complete before the next begins,
    // ink remains only round the whole cloud.
    const puffs = [
      [-52, -150, 34],
      [0, -168, 44],
      [52, -150, 36],
      [-20, -138, 36],
      [26, -136, 34],
      [84, -140, 22],
      [-84, -138, 22],
    ];
    return (
      pen.flat(oval(0, 0, 104, 42), '#4a4460', 0.3) +
      GRID.flatMap((i) => [
        pen.line(`M${i * 25} -112L${i * 25 - 8} -84M${i * 25 + 8} -76L${i * 25} -48`, '#7fa6c0', 3.4),
      ]).join('') +
      puffs.map(([x, y, a]) => pen.flat(oval(x, y, a + 4, a * 0.8 + 4), hue.ink)).join('') +
      puffs.map(([x, y, a]) => pen.flat(oval(x, y, a, a * 0.8), '#6b6a82')).join('') +
      puffs.map(([x, y, a]) => pen.flat(oval(x - 6, y - 7, a * 0.74, a * 0.5), '#8f8fa8')).join('') +
      pen.inked('M8 -122L-10 -88L4 -90L-8 -58L24 -98L8 -96L20 -122Z', hue.lamp, FINE) +
      umbrella(pen.at(-52, 20), 0.9) +
      umbrella(pen.at(52, 24), 0.9, hue.jade) +
      umbrella(pen.at(2, 34), 0.9, '#e0a63f')
    );
  },
  (view) => {
    // `stairs` takes points on the screen and no pen, so the place comes from `view.point` and the
    // heights are multiplied by the scale by hand. At scale 1 the flight goes from 104 above the
    // place to 10 below it.
    const pen = view.card(0, 0);
    return (
      pen.flat(oval(12, 2, 106, 26), '#7d93a8', 0.3) +
      pen.solid('M-104 4Q-52 -48 -18 -112Q0 -130 20 -112Q56 -48 106 2Q0 30 -104 4Z', SNOW, {
        depth: [26, 4],
        shade: '#c7d8e0',
      }) +
      stairs(
        [view.point(0, 0)[0] - 4, view.point(0, 0)[1] - 104 * view.scale],
        [view.point(0, 0)[0] - 26, view.point(0, 0)[1] + 10 * view.scale],
        { step: [26 * view.scale, 3], count: 9 },
      ) +
      pen.inked(rect(-15, -142, 30, 28, 2), hue.cinnabar, PART) +
      pen.inked(rect(-6, -132, 12, 18), hue.lamp, FINE) +
      pen.solid('M-26 -140Q0 -172 26 -140Q0 -134 -26 -140Z', hue.slate)
    );
  },
  // What We Owe
  (view) => {
    // The rungs of the ladder are computed from its rails: the left rail runs 32 to the right and
    // 104 up, the right one 30 and 104. At t = 0.15 a rung joins (-57.2, -7.6) to (-39.5, -3.6).
    // Whoever moves a rail must change these numbers too.
    const pen = view.card(0, 0);
    const dice = rng(21);
    // The throws happen here, but the string is used after the tree, so the fallen leaves lie over
    // the foot of the trunk.
    const leaves = Array.from({ length: 16 }, () =>
      pen.flat(oval(dice.r(-80, 86), dice.r(-4, 26), 5, 3), dice.pick(['#d8663a', '#e9a23c', '#c9473a'])),
    ).join('');
    return (
      trees.maple(pen.at(0, 0), 1.85, 3) +
      leaves +
      pen.cord('M-62 8L-30 -96M-44 12L-14 -92', hue.woodLight, 5, 2.5) +
      [0.15, 0.35, 0.55, 0.75]
        .map((t) => pen.line(`M${-62 + 32 * t} ${8 - 104 * t}L${-44 + 30 * t} ${12 - 104 * t}`, hue.wood, 5))
        .join('') +
      props.basket(pen.at(66, 18), 1.1, '#d8663a')
    );
  },
  (view) => {
    // The near face of the wall. The heading has its middle at 110 and a size of 26, so its lower
    // edge comes to about 97, just at the top of the wall at 98.
    const front = view.front(0, -9, 0);
    // Four upright strokes 5 apart and 13 high, and a fifth slanting across them from 3 before the
    // first to 3 past the last.
    const tally = (u: number, v: number) =>
      front.line(
        `M${u} ${v}L${u} ${v - 13}M${u + 5} ${v}L${u + 5} ${v - 13}M${u + 10} ${v}L${u + 10} ${v - 13}M${u + 15} ${v}L${u + 15} ${v - 13}M${u - 3} ${v - 3}L${u + 18} ${v - 10}`,
        '#f4efe2',
        2.2,
      );
    // Tallies fill a grid of four rows and seven columns, except where u * 3 + v is a multiple of
    // 7. That leaves out three: at u = -96, v = -34 the sum is -322, and likewise at (-66, -54)
    // and (-36, -74). Changing a row or column can open or close gaps elsewhere.
    let marks = '';
    for (const v of [-14, -34, -54, -74])
      for (const u of [-96, -66, -36, -6, 24, 54, 80]) if ((u * 3 + v) % 7) marks += tally(u, v);
    return (
      box(view, -108, 108, -9, 9, 0, 98, '#4c5a57', { top: hue.wood }) +
      marks +
      front.text('賒帳', 0, -110, 26, hue.cinnabar) +
      props.table(view, -86, -52) +
      props.books(view.card(84, -48), 0.8)
    );
  },
  (view) => {
    // The head follows the body to cover the joint, and the cloth and its stripe follow both. The
    // three marks above grow from 15 to 26 as they drift up and to the left; each is a single
    // zigzag line round its own middle.
    const pen = view.card(0, 0);
    const coat = '#d5a566';
    return (
      shade(pen, 112) +
      pen.solid('M-62 4Q-76 -30 -48 -44Q-38 -84 -14 -52Q4 -44 18 -54Q44 -88 62 -48Q90 -30 84 2Q10 20 -62 4Z', coat, {
        depth: [8, 8],
      }) +
      pen.solid(
        'M-58 0Q-88 4 -96 -14L-118 -16Q-124 -32 -106 -38Q-88 -44 -76 -28Q-64 -24 -52 -24Z',
        lighten(coat, 0.1),
      ) +
      pen.line('M-106 -27Q-101 -23 -96 -27', hue.ink, 3) +
      pen.inked('M-84 -38L-82 -50L-74 -38Z', coat, FINE) +
      pen.solid('M-18 -52Q8 -34 28 -54L34 -18Q6 -8 -24 -18Z', hue.cinnabar) +
      pen.line('M-22 -26Q6 -16 33 -26', hue.gold, 5) +
      pen.cord('M-30 10Q-20 -2 0 6M40 10Q54 0 70 6', darken(coat, 0.15), 4, 2.5) +
      [
        [-124, -56, 15],
        [-140, -80, 20],
        [-154, -112, 26],
      ]
        .map(([x, y, size]) =>
          pen.line(
            `M${x - size / 3} ${y - size / 3}L${x + size / 3} ${y - size / 3}L${x - size / 3} ${y + size / 3}L${x + size / 3} ${y + size / 3}`,
            '#7a5a40',
            4.4,
          ),
        )
        .join('')
    );
  },
  (view) => {
    // The rind reaches down to y = 6, its middle at -66 plus 72, and the door frame ends at 5, so
    // the door stands on its lower edge. The dark ribs come before door and windows, which cut
    // across them.
    const pen = view.card(0, 0);
    const rind = '#7da24a';
    return (
      shade(pen, 100) +
      pen.solid(oval(0, -66, 98, 72), rind, { depth: [14, 8] }) +
      pen.line(
        'M-50 -128Q-84 -66 -46 -4M-16 -138Q-32 -66 -14 6M22 -137Q38 -66 20 6M56 -124Q86 -66 52 -8',
        darken(rind, 0.28),
        11,
      ) +
      pen.cord('M0 -138Q4 -160 30 -162', '#5d7f3a', 8, 3) +
      pen.inked('M-20 5L-20 -32Q-20 -54 0 -54Q20 -54 20 -32L20 5Z', '#f2b37c', PART) +
      pen.inked('M-12 5L-12 -30Q-12 -44 0 -44Q12 -44 12 -30L12 5Z', '#7a3f2c', FINE) +
      pen.flat(oval(8, -18, 2.4), hue.gold) +
      [-54, 54]
        .map(
          (x) =>
            pen.inked(oval(x, -62, 15, 14), '#f6dca0', PART) +
            pen.line(`M${x} -76L${x} -48M${x - 15} -62L${x + 15} -62`, hue.ink, 3),
        )
        .join('') +
      props.smoke(pen.at(50, -128), 0.5) +
      towels(pen.at(96, 18), 0.7)
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // Sorting downward and then reversing gives rising y, so bags lower on the screen are painted
    // later and overlap those above. Equal heights come out in reverse order: [2, -62] is number
    // 0, [24, -38] number 1 and [-20, -38] number 2. `luggage` receives this number.
    const bags = [
      [-62, 10],
      [-20, 18],
      [24, 12],
      [66, 16],
      [-42, -14],
      [2, -10],
      [46, -12],
      [-20, -38],
      [24, -38],
      [2, -62],
    ]
      .sort((a, b) => b[1] - a[1])
      .reverse();
    return (
      shade(pen, 90) +
      pole(pen, 0, -20, 136) +
      flag(pen.at(3, -152), 26, 78, '等風', { sway: 0 }) +
      bags.map(([x, y], i) => luggage(pen.at(x, y), 1.05, i)).join('')
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // The storey begins 12 below the ground and ends at 80; the roof sits at 76 to overlap it. The
    // drift of sand is painted after the building and buries its foot.
    const first = storey(view, {
      size: [112, 100, 92],
      z: -12,
      post: hue.lacquer,
      beam: hue.jade,
      bays: 2,
      colour: '#ecd9b0',
    });
    return (
      first.walls +
      first.posts() +
      first.front.at(-12, -26).inked(rect(-19, -48, 38, 48, 3), hue.cinnabar, PART) +
      first.front.at(-12, -26).line('M0 0L0 -48', hue.ink, 3) +
      roof(view, { size: [166, 150, 66], z: 76, kind: 'pyramid', colour: '#5b86a0' }) +
      pen.solid('M-118 36Q-76 -6 -34 10Q6 26 50 -2Q92 -26 124 20Q60 62 -20 56Q-80 56 -118 36Z', '#ecd3a0', {
        ink: 3,
        depth: [6, 6],
        shade: '#d3b27a',
        outline: '#b08a58',
      }) +
      pen.line('M-80 30Q-40 16 -10 32M20 30Q60 8 92 22', '#cfae78', 3.4) +
      board(pen.at(-62, 26), 34, 20, '九', { size: 17 })
    );
  },
  (view) => {
    // The puppets are flat shapes without ink on the lit screen, so they read as shadows. Posts
    // and roof frame the screen afterwards, and the tables at y = -74 come last because they stand
    // nearest to us.
    const front = view.front(0, -14, 0);
    return (
      box(view, -106, 106, -14, 14, 0, 8, hue.wood) +
      front.inked(rect(-96, -112, 192, 100, 4), '#ffe2a4', PART) +
      front.flat(oval(0, -62, 70, 44), '#fff3cf', 0.8) +
      front.flat(
        'M-62 -14L-50 -46Q-58 -62 -44 -68Q-30 -64 -36 -48L-20 -56L-14 -50L-32 -34L-28 -14ZM60 -14L56 -40L36 -54L40 -60L60 -50Q54 -70 68 -72Q82 -68 74 -50L82 -14Z',
        '#4a2a34',
      ) +
      front.line('M-14 -50L24 -74M36 -56L2 -70', '#4a2a34', 4) +
      pole(view.card(-100, -14), 0, 0, 122, hue.cinnabar) +
      pole(view.card(100, -14), 0, 0, 122, hue.cinnabar) +
      roof(view, {
        size: [232, 54, 30],
        z: 112,
        kind: 'gable',
        colour: '#8a4a5a',
        ridgeWidth: 7,
        overhang: 8,
        tileWidth: 20,
      }) +
      [-70, -25, 25, 70].map((u) => props.table(view, u, -74)).join('')
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // Sine and cosine of angles measured from the upright, from left to right, so that x is s *
    // radius and the height c * radius.
    const ribs = [-80, -60, -40, -20, 0, 20, 40, 60, 80].map((a) => [
      Math.sin((a * Math.PI) / 180),
      Math.cos((a * Math.PI) / 180),
    ]);
    // Points of an arc round (0, -70), flattened to 72%: for radius 118 the top is at about -155.
    // The inner arc is reversed before the two are joined, otherwise the outline would cross
    // itself. The lines of the ribs use 24.5 and 85, which are 34 and 118 times 0.72, rounded.
    const fan = (radius: number, lift = 0) => ribs.map(([s, c]) => [s * radius, -70 - c * radius * 0.72 - lift]);
    return (
      dais(view, 176, 18, '#c99d68') +
      pole(pen, -62, -8, 76, hue.cinnabar) +
      pole(pen, 62, -8, 76, hue.cinnabar) +
      pen.inked(rect(-56, -74, 112, 60), '#7a2f35', PART) +
      pen.inked(
        'M-56 -74Q-46 -40 -56 -14L-34 -14Q-22 -44 0 -74ZM56 -74Q46 -40 56 -14L34 -14Q22 -44 0 -74Z',
        hue.cinnabar,
        FINE,
      ) +
      pen.solid(polygon([...fan(118), ...fan(34).reverse()]), '#f3d391', { depth: [8, 0] }) +
      ribs
        .map(([s, c]) => pen.line(`M${s * 34} ${-70 - c * 24.5}L${s * 118} ${-70 - c * 85}`, hue.lacquer, 4.4))
        .join('') +
      pen.text('書', 0, -122, 34, hue.cinnabar) +
      props.table(view, 0, -20, hue.cinnabar)
    );
  },
  (view) => {
    // Each step is 17 high, 8 narrower at either end and 22 further back in front, while the back
    // stays at 70. Number 4 therefore spans x from -60 to 60, y from 30 to 70 and z from 68 to 85.
    // They are painted from the bottom up.
    const step = (i: number) =>
      box(view, -92 + i * 8, 92 - i * 8, -58 + i * 22, 70, i * 17, (i + 1) * 17, i === 4 ? '#dccfb6' : STONE);
    // The cushion stands on the last step, at z = 5 * 17 = 85, between its front at 30 and its
    // back at 70. Another count or height of steps has to change this too.
    const top = view.card(0, 44, 85);
    return (
      [0, 1, 2, 3, 4].map(step).join('') +
      top.inked('M-34 2Q0 16 34 0Q0 -8 -34 2Z', darken(STONE, 0.24), FINE) +
      top.solid('M-18 -2Q0 -16 18 -2Q0 8 -18 -2Z', hue.cinnabar, { ink: FINE }) +
      props.lion(view.card(-96, -40), 0.9) +
      props.lion(view.card(96, -40), 0.9, -1) +
      flag(top.at(44, -76), 22, 44, '千') +
      pole(top, 43, 0, 80)
    );
  },
  (view) => {
    // The ovals shrink while their middles move down, from 4 to 8 to 14. So 27 of the far bank can
    // be seen, from -40 to -13, but only 7 of the near one, from 41 to 48, and the ground looks
    // sunken.
    const pen = view.card(0, 0);
    return (
      pen.inked(oval(0, 4, 112, 44), '#8d8177', PART) +
      pen.flat(oval(0, 8, 96, 35), '#6f645d') +
      pen.flat(oval(4, 14, 84, 27), '#a1958a') +
      pen.line(oval(4, 14, 60, 18), '#7c7067', 4) +
      trees.bare(pen.at(-112, 6), 1.1, 1) +
      trees.bare(pen.at(114, -4), 1, 2) +
      pen.solid('M-128 -88L-112 -104L-96 -88Q-112 -82 -128 -88Z', '#dcb565', { ink: FINE }) +
      flowers(pen.at(16, 20), 0.9, 2, '#dfe7ee')
    );
  },
  // The Wind Home
  (view) => {
    // The snow on the table is the same oval as the top, only 8 higher, and the strip between them
    // becomes its thickness. Two stools are painted before the table and stand behind it; the one
    // at x = 80 comes last and stands in front.
    const pen = view.card(0, 0);
    const stool = (x: number, y: number) =>
      pen.at(x, y).solid('M-13 -18L13 -18L11 0Q0 5 -11 0Z', hue.cinnabar, { ink: FINE }) +
      pen.inked(oval(x, y - 20, 15, 7), SNOW, FINE);
    const bowl = (x: number, y: number) =>
      pen.at(x, y).solid('M-10 -7Q-8 2 -4 3L4 3Q8 2 10 -7Q0 -11 -10 -7Z', '#f0d9a4', { ink: FINE }) +
      pen.flat(oval(x, y - 8, 8, 3.4), SNOW);
    return (
      pen.flat(oval(8, 4, 96, 28), '#7d93a8', 0.34) +
      stool(-4, -40) +
      stool(-84, 4) +
      pen.solid('M-14 -34L14 -34L18 4L-18 4Z', hue.wood) +
      pen.inked(oval(0, -36, 70, 25), hue.wood, PART) +
      pen.inked(oval(0, -44, 70, 24), SNOW, PART) +
      bowl(-36, -42) +
      bowl(2, -52) +
      bowl(36, -38) +
      stool(80, 10)
    );
  },
  (view) => {
    // The sheet of ice has a pale blue outline in place of ink, and the dark hole lies on top of
    // it. The stalls follow, the one at y = 40 after the one at 20.
    const pen = view.card(0, 0);
    return (
      pen.inked(oval(0, 8, 108, 34), '#e6f4f6', 3, '#92bac6') +
      pen.inked(oval(44, 18, 22, 8), '#3f7f95', FINE) +
      props.stall(view, -40, 20) +
      props.stall(view, 44, 40, { colour: hue.jade, goods: 'pots' }) +
      pen.cord('M-96 12L-22 30M-90 22L-26 38', hue.cinnabar, 3.6, 2.2) +
      props.brazier(view.card(0, -62), 1) +
      flag(view.card(92, 0).at(2, -92), 26, 50, '冰') +
      pole(view.card(92, 0), 0, 0, 96)
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // The walls end at z = 68 and the roof begins at 64. Within the window the order is light,
    // water, heads and hair; the heads are 14 wide and 20 apart, so 6 of the background shows
    // between them.
    const first = storey(view, {
      size: [176, 100, 62],
      z: 6,
      post: hue.lacquer,
      beam: null,
      bays: 3,
      colour: '#e7c994',
    });
    return (
      first.walls +
      first.posts() +
      first.front.inked(rect(-70, -48, 140, 40, 4), hue.lamp, PART) +
      first.front.inked('M-70 -26Q-36 -40 0 -28Q36 -40 70 -26L70 -8L-70 -8Z', '#d9694a', FINE) +
      [-50, -30, -10, 10, 30, 50]
        .map(
          (u) =>
            first.front.inked(oval(u, -33, 7, 7), '#f3cfae', 2.2) +
            first.front.flat(`M${u - 7} -34Q${u} -45 ${u + 7} -34Z`, '#3a3034'),
        )
        .join('') +
      roof(view, { size: [226, 154, 70], z: 64, kind: 'hip', thatch: true, colour: '#eef2f2', lift: 4 }) +
      box(view.move(42, 8), -13, 13, -12, 12, 110, 152, '#b98a72', { top: SNOW }) +
      props.smoke(pen.at(50, -150), 0.8, '#e6e4e4')
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // One path of 24 strokes in three rows of eight, 13 and 19 apart. The first goes from -92 to
    // -80 at x = -46; the last, with i = 23, from -54 to -42 at x = 45, and the board ends at -38.
    // A fourth row would hang over its edge.
    let days = '';
    for (let i = 0; i < 24; i++)
      days += `M${-46 + (i % 8) * 13} ${-92 + Math.floor(i / 8) * 19}L${-46 + (i % 8) * 13} ${-80 + Math.floor(i / 8) * 19}`;
    return (
      pen.flat(oval(6, 2, 70, 14), '#7d93a8', 0.34) +
      pole(pen, -44, 0, 60) +
      pole(pen, 44, 0, 60) +
      pen.solid(rect(-66, -116, 132, 78, 5), hue.woodLight) +
      pen.line(days, hue.lacquer, 4) +
      pen.solid('M-72 -112Q-40 -130 0 -124Q40 -132 72 -112Q30 -106 0 -110Q-36 -104 -72 -112Z', SNOW, { ink: FINE }) +
      pole(pen, 88, 4, 92) +
      pen.solid('M76 -66Q78 -88 90 -88Q102 -88 104 -66L110 -58L70 -58Z', hue.gold) +
      pen.flat(oval(90, -55, 4.5), hue.ink)
    );
  },
  (view) => {
    // Seats along the table, shared by both rows of chairs and by the bowls, which stand at z = 28
    // on its top and swerve 6 to and fro.
    const bowls = [-96, -64, -32, 0, 32, 64, 96];
    // The far row at y = 34 is painted before the table and the near row at -44 after it. One
    // chair in each is gold: the fourth in the far row, and the fifth in the near one, which is
    // shifted 6 to the left.
    const chair = (u: number, v: number, empty: boolean) =>
      view.card(u, v).solid('M-9 -34L9 -34L9 0L-9 0Z', empty ? hue.gold : hue.cinnabar, { ink: FINE });
    return (
      bowls.map((u, i) => chair(u, 34, i === 3)).join('') +
      box(view, -116, 116, -20, 20, 0, 28, hue.woodLight, { top: hue.cinnabar }) +
      bowls
        .map((u, i) => view.card(u, i % 2 ? 6 : -6, 28).inked(oval(0, -3, 9, 5), i % 3 ? '#f7f0de' : '#e9b84a', FINE))
        .join('') +
      props.steam(view.card(0, 0, 34), 0.9) +
      bowls.map((u, i) => chair(u - 6, -44, i === 4)).join('') +
      lantern(view.card(-116, 30, 110), 0.8) +
      lantern(view.card(116, 30, 110), 0.8) +
      pole(view.card(-116, 30), 0, 0, 112) +
      pole(view.card(116, 30), 0, 0, 112)
    );
  },
  (view) => {
    // Rows go from far to near, so that the heads in front cover the feet behind: four rows of
    // five, 40 apart in depth and 42 along the front.
    let ranks = '';
    for (const v of [60, 20, -20, -60])
      for (const u of [-84, -42, 0, 42, 84]) ranks += snowman(view.card(u, v), 0.72, 1);
    return ranks + flag(view.card(112, -40).at(2, -106), 28, 60, '雪') + pole(view.card(112, -40), 0, 0, 110);
  },
  (view) => {
    // The dial lies at y = -29, one unit before the wall, and is drawn with the pen of the front,
    // so it slants with the tower. `turned` rotates within that plane, which lets one short stroke
    // at the top serve for all four marks.
    const pen = view.card(0, 0);
    return (
      pen.flat(oval(8, 2, 54, 14), '#7d93a8', 0.34) +
      box(view, -36, 36, -28, 28, 0, 96, '#b9c2c9') +
      roof(view, { size: [118, 100, 54], z: 94, kind: 'pyramid', colour: '#dfe7ec', ridge: '#7f93a3' }) +
      view.front(0, -29, 54).inked(oval(0, 0, 27, 27), '#fbf6ea', PART) +
      view.front(0, -29, 54).line('M0 0L0 -18M0 0L12 7', hue.ink, 4.4) +
      [0, 90, 180, 270].map((a) => view.front(0, -29, 54).turned(a).line('M0 -22L0 -18', hue.ink, 3)).join('') +
      pen.cord('M50 -66L74 -92', hue.wood, 5, 2.5) +
      pen.solid('M32 -66Q30 -84 50 -82Q70 -84 68 -64Q70 -48 50 -50Q30 -48 32 -66Z', '#d89aa8') +
      pen.inked(oval(50, -66, 3), hue.gold, 2)
    );
  },
  (view) => {
    const first = storey(view, {
      size: [168, 96, 118],
      z: 14,
      post: '#c7ccd4',
      beam: null,
      bays: 3,
      colour: '#f2f3f1',
    });
    // Moving by (0, 0) keeps origin and scale, so these numbers are those of the storey's front.
    // The pale doorway comes first, the chair upon it.
    const chair = first.front.at(0, 0);
    return (
      platform(view, { size: [206, 130, 14], colour: '#d6dade', stepWidth: 66, steps: 2 }) +
      first.walls +
      first.posts() +
      chair.inked(rect(-32, -88, 64, 88, 2), '#9aa4b2', PART) +
      chair.inked(rect(-11, -44, 22, 24, 2), hue.lacquer, FINE) +
      chair.line('M-11 -20L-11 0M11 -20L11 0M-11 -20L11 -20', hue.lacquer, 5) +
      roof(view, { size: [222, 152, 70], z: 128, kind: 'hip', colour: '#cfd8e0', ridge: '#8f9dab', lift: 20 })
    );
  },
  (view) => {
    const pen = view.card(0, 0);
    // The dark bands, the raised studs and the character are shades of this one colour, so they
    // follow when it changes. The link above is painted before the bell, whose crown at -148 hides
    // its lower end at -146.
    const bronze = '#8f9a72';
    return (
      shade(pen, 100) +
      pole(pen, -92, 4, 176, hue.lacquer) +
      pole(pen, 92, 4, 176, hue.lacquer) +
      pen.cord('M-108 -166L108 -166', hue.wood, 16, 4) +
      pen.line('M0 -160L0 -146', hue.ink, 14) +
      pen.solid('M-62 -8Q-52 -40 -50 -90Q-48 -146 0 -148Q48 -146 50 -90Q52 -40 62 -8Q0 14 -62 -8Z', bronze, {
        depth: [14, 4],
      }) +
      pen.line('M-50 -88Q0 -76 50 -88M-55 -38Q0 -22 55 -38', darken(bronze, 0.34), 5) +
      pen.line('M-34 -58L-34 -72M-17 -54L-17 -70M0 -52L0 -68M17 -54L17 -70M34 -58L34 -72', lighten(bronze, 0.34), 7) +
      pen.text('靜', 0, -110, 30, lighten(bronze, 0.5)) +
      pen.line('M-66 -4Q-90 -14 -112 -4M66 -4Q92 -16 114 -6', '#f6f8f4', 4.4, 0.9)
    );
  },
  (view) =>
    home(view, '#b3a9a2') +
    towels(view.card(118, -84), 0.95, ['#fbf6ea', hue.cinnabar, '#8fc3cf']) +
    kite(view.card(104, 0).at(0, -140), 0.9, 2),
];
