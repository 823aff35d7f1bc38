/** The younger trades. Like the older houses, each returns its ground and its body. */
import { type House, housed, outside } from './buildings';
import { board, door, lantern, lattice, roundWindow } from './fittings';
import { cast, pad } from './footing';
import { env, FINE, hue, oval, PART, type Pen, polygon, rect, STRAIGHT_ENDS, screen, type View } from './kit';
import { box, platform, rail, storey } from './parts';
import { roof, skirt } from './roof';
import * as wares from './wares';

/** Goods of the younger shops: a building site shows none. */
const goods = (content: string) => (env.bare ? '' : content);

/** A wide front without a wall, warm light inside. */
const openFront = (pen: Pen, width: number, height: number) =>
  pen.inked(rect(-width / 2, -height, width, height), '#53302a', PART) +
  pen.flat(rect(-width / 2 + 4, -height + 4, width - 8, height - 8), env.lit ? '#f3b25a' : '#6d5148', 0.75) +
  pen.flat(rect(-width / 2 + 4, -height + 4, width - 8, 14), '#2c1c38', 0.3);

/**
 * Whatever is added to `drawing` later covers what is already there, so the order of the lines is
 * the order of depth. In all these shops a smaller y lies nearer the street and z is the height
 * above the ground. The pad and the cast shadow are handed to housed apart from the drawing, as
 * the ground.
 */
function noodleHouse(view: View): House {
  const z0 = 8;
  const first = storey(view, {
    size: [178, 112, 82],
    z: z0,
    post: hue.lacquer,
    beam: hue.gold,
    bays: 1,
    colour: '#f3dfba',
  });
  let drawing = platform(view, { size: [208, 146, z0], colour: hue.stoneDark, layers: false }) + first.walls;
  // The storey gives its walls and posts separately, so that the open front can go between them:
  // it covers the wall, and the posts still stand before it.
  drawing +=
    openFront(first.front, 152, 64) + first.posts() + lattice(first.side.at(0, -16), 36, 30, { lit: '#e5b95f' });
  // The cloths hang from -64, the upper edge of the 64 high opening. Even places are indigo and
  // odd ones cream, so both ends and the middle match.
  for (const [i, u] of [-52, -26, 0, 26, 52].entries())
    drawing += outside.cloth(first.front.at(u, -64), 24, 22, i % 2 ? '#f4e4c2' : hue.indigo);
  drawing += box(view, -82, 82, -78, -60, z0, z0 + 26, hue.woodLight);
  // The bowls stand at z0 + 26, the top of the counter above, and at y -68, within its depth from
  // -78 to -60. Move the counter and these have to follow.
  for (const u of [-50, -16, 20, 52]) {
    drawing += goods(
      view.card(u, -68, z0 + 26).solid('M-10 -8Q-8 0 -4 1L4 1Q8 0 10 -8Q0 -12 -10 -8Z', '#f7f0de', { ink: FINE }),
    );
  }
  // The roof sits at z0 + 78 on a storey 82 high. The overlap of four keeps a gap from showing
  // between wall and eaves; the other shops overlap by four or five in the same way.
  drawing += roof(view, { size: [228, 166, 74], z: z0 + 78, kind: 'hipgable', colour: '#dd8b36', ridge: '#8a4a22' });
  drawing += board(view.front(0, -84, z0 + 84), 42, 34, '麵', { colour: hue.cinnabar, size: 31 });
  drawing += goods(wares.noodleRail(view.card(84, -96), 0.86) + wares.noodleBowl(view.card(-62, -122), 0.98));
  drawing += outside.steam(view.card(-72, -122).at(0, -62), 1.05);
  // The first two measures of the shadow repeat the platform's 208 by 146, so change them
  // together.
  return housed(pad(view, { size: [254, 218], y: -16, seed: 31 }) + cast(view, { size: [208, 146, 120] }), drawing);
}

function lanternShop(view: View): House {
  const z0 = 12;
  const colour = '#e3a83c';
  const first = storey(view, {
    size: [134, 108, 76],
    z: z0,
    post: hue.cinnabar,
    beam: hue.gold,
    bays: 2,
    colour: '#f7e3b8',
  });
  // The ring of roof closes round the upper storey: its inner edge of 108 by 84 is two more than
  // that storey's 106 by 82. It also returns the height at which it ends, from which everything
  // above is measured.
  const lower = skirt(view, { size: [186, 156, 66], z: z0 + 72, upper: [108, 84], colour, ridge: '#94591f' });
  // Sunk three units into the ring, so that no gap opens under the upper wall.
  const second = storey(view, {
    size: [106, 82, 62],
    z: lower.z - 3,
    post: hue.cinnabar,
    bays: 3,
    beam: null,
    eaveShade: 15,
    postWidth: 8,
    colour: '#f7e3b8',
  });
  let drawing =
    platform(view, { size: [172, 144, z0], stepWidth: 44, stepX: 24 }) +
    first.walls +
    lattice(first.side.at(0, -12), 34, 30) +
    first.posts();
  // The door at 26 goes with the steps, which the platform has at 24; the lattice fills the other
  // half of the front.
  drawing += door(first.front.at(26, 0), 36, 54, { open: true }) + lattice(first.front.at(-32, -10), 40, 38);
  // The lower tiles come after the ground floor, to cover the tops of its walls, and before the
  // upper storey, whose walls cover the inner edge of the tiles.
  drawing +=
    lower.tiles +
    second.walls +
    second.posts() +
    [-32, 0, 32].map((u) => lattice(second.front.at(u, -9), 24, 34, { columns: 2 })).join('');
  // The rail, 116 by 92, runs five units outside the upper walls on each side, so it is painted
  // after them.
  drawing +=
    rail(view, 116, 92, lower.z - 4, 13) +
    roof(view, { size: [150, 126, 64], z: lower.z + 55, colour, ridge: '#94591f' });
  const upper = view.front(0, -74, lower.z + 42);
  drawing += goods(
    wares.lanternRow(upper, -66, 66, 0, [hue.cinnabar, '#f2c14e', '#6fae98', hue.cinnabar], 0.62) +
      wares.fishLantern(view.card(-96, -82, z0 + 68), 0.95) +
      wares.lanternRow(view.front(-46, -86, z0 + 62), 0, 44, 0, ['#f2c14e', hue.plum], 0.6) +
      wares.moonLantern(view.card(46, -84, z0 + 62), 0.9) +
      lantern(view.card(90, -80, z0 + 64), 0.74, hue.cinnabar),
  );
  drawing += board(view.front(0, -88, lower.z - 8), 36, 30, '燈', { colour: '#7a2a20', size: 27 });
  drawing += goods(wares.unfinishedLantern(view.card(-62, -118), 0.92) + outside.lampPost(view.card(92, -104), 0.9));
  return housed(pad(view, { size: [230, 216], y: -16, seed: 33 }) + cast(view, { size: [172, 144, 160] }), drawing);
}

function pickleHouse(view: View): House {
  const z0 = 8;
  // The house is pushed back and a little to the right to leave room for the yard. Parts of the
  // house use `place`; walls, jars and whatever stands in the yard use `view`.
  const place = view.move(8, 44);
  const first = storey(place, { size: [138, 76, 78], z: z0, post: '#5a3a28', beam: null, bays: 2, colour: '#e8d3ad' });
  let drawing =
    platform(place, { size: [156, 94, z0], layers: false, colour: hue.stoneDark }) +
    first.walls +
    lattice(first.side.at(0, -14), 30, 28) +
    first.posts();
  drawing += door(first.front.at(-32, 0), 34, 52, { colour: '#6a4630' }) + lattice(first.front.at(34, -12), 40, 32);
  drawing += roof(place, { size: [192, 126, 66], z: z0 + 74, kind: 'hipgable', colour: '#6d4534', ridge: '#3f2a22' });
  drawing += board(place.front(0, -66, z0 + 66), 40, 30, '醬', { colour: '#3f2a22', size: 27 });
  // The yard: a low wall round the back and the right, open to the street.
  const wall = (x0: number, x1: number, y0: number, y1: number) =>
    box(view, x0, x1, y0, y1, 0, 26, '#d8c5a0', { top: '#7d5540' });
  // The left and back pieces go under the house and the right one over it. The back wall can stop
  // at -70 because the platform begins there: 8 - 156 / 2 = -70.
  drawing = wall(-112, -104, -40, 84) + wall(-112, -70, 80, 88) + drawing + wall(104, 112, -76, 88);
  // Position and scale of each jar. The back row comes first, so that the jars at y -72 and -76
  // overlap it.
  const rows: [number, number, number][] = [
    [-74, -26, 0.86],
    [-22, -30, 0.8],
    [28, -30, 0.86],
    [78, -34, 0.82],
    [-50, -72, 0.92],
    [12, -76, 0.88],
    [66, -76, 0.94],
  ];
  drawing += goods(
    rows.map(([x, y, k], i) => wares.crock(view.card(x, y), k, ['#7c4a30', '#8a5a38', '#6a4434'][i % 3])).join(''),
  );
  const big = view.card(-62, -124);
  // The cat lies at the place of the sixth jar, 12 and -76, raised by 74 onto its top, so the two
  // move together. The ladder leans 18 to the left over a rise of 88, and each rung is a share t
  // of that: at 0.2 it runs from -11.6 to 4.4 at height -13.6.
  drawing += goods(
    wares.crock(big, 1.5, '#84492c') +
      wares.sleepingCat(view.card(12, -76, 74), 0.9) +
      [-8, 8].map((u) => big.at(44, 0).cord(`M${u} 4L${u - 18} -84`, hue.woodLight, 4, 2)).join('') +
      [0.2, 0.4, 0.6, 0.8]
        .map((t) => big.at(44, 0).line(`M${-8 - 18 * t} ${4 - 88 * t}L${8 - 18 * t} ${4 - 88 * t}`, hue.wood, 4))
        .join(''),
  );
  // The pad belongs to the whole plot, but the shadow takes `place`, or it would lie where the
  // house no longer stands.
  return housed(
    pad(view, { size: [256, 226], y: -12, colour: '#d2bd92', seed: 35 }) + cast(place, { size: [156, 94, 100] }),
    drawing,
  );
}

function bathhouse(view: View): House {
  const z0 = 6;
  const stone = '#c2bfb4';
  const first = storey(view, {
    size: [196, 108, 70],
    z: z0,
    post: hue.stoneDark,
    beam: '#6f9fb0',
    bays: 4,
    colour: stone,
    dado: hue.stoneDark,
  });
  let drawing =
    platform(view, { size: [224, 142, z0], colour: hue.stoneDark, layers: false }) +
    first.walls +
    roundWindow(first.side.at(0, -16), 15) +
    first.posts();
  // The doorway is 48 wide and 58 high with a round head, and sits left of the middle. The cloth
  // follows it so as to hang across the opening, and the round windows are spaced to leave it
  // free.
  drawing +=
    first.front.at(-24, 0).inked('M-24 0L-24 -40Q-24 -58 0 -58Q24 -58 24 -40L24 0Z', '#6b5a50', PART) +
    outside.cloth(first.front.at(-24, -52), 42, 26, '#4d8fae');
  drawing +=
    roundWindow(first.front.at(-74, -16), 14) +
    roundWindow(first.front.at(26, -16), 14) +
    roundWindow(first.front.at(72, -16), 14);
  // The height of the eaves, 72; the roof, its vents, the steam and the sign are all measured from
  // it.
  const top = z0 + 66;
  drawing += roof(view, { size: [246, 160, 60], z: top, kind: 'hip', colour: '#93aebb', ridge: '#5c7685' });
  // Each vent is finished with its cap and steam before the next. The boxes start at top + 52,
  // below the roof's full height of 60, so they seem to grow out of the tiles. The middle one
  // steams more strongly, 1.1 against 0.85.
  for (const u of [-46, 0, 46]) {
    drawing += box(view.move(u, 0), -11, 11, -11, 11, top + 52, top + 74, hue.wood, { top: '#3a2c34' });
    drawing += roof(view.move(u, 0), {
      size: [40, 36, 15],
      z: top + 76,
      kind: 'gable',
      colour: '#7d9aa8',
      tileWidth: 14,
      ridgeWidth: 5,
      overhang: 3,
      ornaments: false,
    });
    drawing += outside.steam(view.card(u, 0, top + 94), 0.85 + (u === 0 ? 0.25 : 0));
  }
  drawing += board(view.front(0, -84, top + 10), 44, 34, '湯', { colour: '#35708c', size: 31 });
  drawing +=
    goods(wares.towels(view.card(88, -98), 0.92) + wares.bathTub(view.card(-44, -122), 0.98)) +
    outside.steam(view.card(-56, -118, 44), 0.8);
  return housed(
    pad(view, { size: [268, 218], y: -16, colour: '#d3c8b0', seed: 37, paved: true }) +
      cast(view, { size: [224, 142, 110] }),
    drawing,
  );
}

function waterMill(view: View): House {
  const z0 = 30;
  const place = view.move(26, 18);
  const moss = '#7c8f4e';
  // The mill stands on legs instead of a platform. They start four units below the ground so that
  // their feet show no gap, and only the street side gets them.
  const legs = [-56, 0, 56].map((u) => box(place, u - 11, u + 11, -48, -26, -4, z0, hue.stoneDark)).join('');
  const first = storey(place, {
    size: [138, 98, 80],
    z: z0,
    post: hue.lacquer,
    beam: null,
    bays: 2,
    planks: true,
    colour: '#b98a5a',
  });
  // The race runs along the left wall and under the wheel.
  const race = (width: number, colour: string) =>
    screen.line(polygon([view.point(-92, 118), view.point(-92, -128)], false), colour, width, 1, STRAIGHT_ENDS);
  let ground = pad(view, { size: [250, 214], y: -8, seed: 39 });
  // One line drawn four times, from wide to narrow, leaves a border each time: 3.5 of ink and 5.5
  // of stone on either side of the water. The shadow comes last so that it can fall across the
  // race as well.
  ground +=
    race(58, hue.ink) +
    race(51, hue.stone) +
    race(40, '#7fbdbb') +
    race(12, '#a9d6d2') +
    cast(place, { size: [150, 108, 130] });
  let drawing =
    legs +
    box(place, -76, 76, -58, 54, z0 - 8, z0, hue.woodLight) +
    first.walls +
    lattice(first.side.at(0, -16), 32, 28, { lit: '#e5b95f' }) +
    first.posts();
  drawing +=
    door(first.front.at(32, 0), 36, 54, { open: true, colour: hue.wood }) + lattice(first.front.at(-28, -14), 34, 30);
  drawing += roof(place, {
    size: [192, 148, 82],
    z: z0 + 76,
    kind: 'hipgable',
    colour: moss,
    ridge: '#4d5c33',
    gableWall: '#a97c50',
  });
  drawing += board(place.front(34, -78, z0 + 70), 36, 30, '磨', { colour: '#4d5c33', size: 27 });
  const hub = view.card(-78, -34, 62);
  // The axle reaches 60 to the right, towards the house. It is drawn before the wheel, which then
  // covers its outer end.
  drawing += hub.cord('M0 0L60 -10', hue.wood, 8, 3.5) + wares.millWheel(hub, 1.06, 8);
  // Pale water over the foot of the wheel; drawn any earlier, it would vanish behind the rim.
  drawing += hub.flat('M-34 78Q-18 66 0 80Q18 66 34 80Q48 88 26 94L-28 94Q-48 88 -34 78Z', '#f1f8ec', 0.95);
  drawing += box(view, 28, 92, -76, -58, 0, 14, hue.woodLight);
  // Sacks and donkey are goods and disappear on a bare site, while the wheel and the low bench
  // belong to the building and stay.
  drawing += goods(
    wares.flourSack(view.card(26, -96), 0.95) +
      wares.flourSack(view.card(50, -104), 1) +
      wares.donkey(view.card(108, -104), 0.95),
  );
  return housed(ground, drawing);
}

function rougeShop(view: View): House {
  const z0 = 12;
  const pink = '#ee9c8c';
  const first = storey(view, {
    size: [152, 106, 88],
    z: z0,
    post: '#b9605c',
    beam: '#f3d7b8',
    bays: 1,
    sideBays: 1,
    colour: '#fbeadb',
  });
  let drawing =
    platform(view, { size: [184, 138, z0], stepWidth: 50, colour: '#d9c8b4' }) +
    first.walls +
    roundWindow(first.side.at(0, -22), 19, { frame: '#b9605c' }) +
    first.posts();
  // The moon door, and a shelf of little bottles in the window.
  const moon = first.front.at(-26, 0);
  // Two rounds about the same centre leave a frame 7 wide, 34 less 27. The opening ends at -4,
  // just above the floor, and the small sill from -6 to 0 closes that strip.
  drawing +=
    moon.inked(oval(0, -31, 34), '#b9605c', PART) +
    moon.inked(oval(0, -31, 27), env.lit ? '#ffd9a0' : '#8c7f86', FINE) +
    moon.flat('M-10 -6L-10 0L10 0L10 -6Z', '#b9605c');
  const shelf = first.front.at(42, -22);
  // The pane leaves 5 of the frame at the top and sides but ends at -4 below, and that is the
  // height at which the bottles stand.
  drawing +=
    shelf.inked(rect(-24, -40, 48, 40, 8), '#b9605c', PART) +
    shelf.flat(rect(-19, -35, 38, 31, 5), env.lit ? hue.lamp : '#75808a');
  drawing += goods(
    [-11, 1, 13].map((u, i) => wares.bottle(shelf.at(u, -4), 0.72, ['#7fb3a5', '#c9657a', '#8f79b0'][i])).join(''),
  );
  drawing += roof(view, {
    size: [208, 158, 78],
    z: z0 + 83,
    kind: 'hip',
    hip: 0.8,
    colour: pink,
    ridge: '#a8524f',
    lift: 22,
  });
  drawing += board(view.front(0, -84, z0 + 78), 40, 32, '香', { colour: '#a8394a', size: 29 });
  drawing += goods(
    outside.pot(view.card(-96, -80), 1.15, '#f4a6b6') +
      wares.rougeTin(view.card(62, -112), 1.02) +
      wares.bottle(view.card(8, -120), 1.15, '#c9657a') +
      wares.bottle(view.card(-12, -116), 1, '#7fb3a5'),
  );
  return housed(
    pad(view, { size: [238, 212], y: -16, colour: '#e3cdb2', seed: 41, paved: true }) +
      cast(view, { size: [184, 138, 130] }),
    drawing,
  );
}

function escortOffice(view: View): House {
  const z0 = 10;
  const teal = '#355f63';
  const first = storey(view, {
    size: [196, 100, 92],
    z: z0,
    post: hue.lacquer,
    beam: hue.gold,
    bays: 3,
    colour: '#e6d2ab',
    dado: hue.stoneDark,
  });
  let drawing =
    platform(view, { size: [224, 136, z0], colour: hue.stoneDark }) +
    first.walls +
    lattice(first.side.at(0, -28), 34, 30) +
    first.posts();
  // The passage through the middle, high enough for a loaded cart.
  drawing +=
    first.front.inked(rect(-36, -76, 72, 76, 3), '#4a2a24', PART) +
    first.front.flat(
      polygon([
        [-28, 0],
        [28, 0],
        [20, -52],
        [-20, -52],
      ]),
      env.lit ? '#e9c586' : '#8b7b70',
    );
  // The two leaves of the gate mirror each other. The outer edge of each hangs five lower than the
  // inner one at the foot and starts six lower at the top, and this slant makes them look swung
  // open.
  drawing +=
    first.front.inked(
      polygon([
        [-34, 0],
        [-34, -74],
        [-50, -68],
        [-50, 5],
      ]),
      hue.cinnabar,
      FINE,
    ) +
    first.front.inked(
      polygon([
        [34, 0],
        [34, -74],
        [50, -68],
        [50, 5],
      ]),
      hue.cinnabar,
      FINE,
    );
  // At 76 with a width of 28 the windows begin at 62, clear of the open leaves, which end at 50.
  drawing +=
    lattice(first.front.at(-76, -28), 28, 32, { columns: 2 }) +
    lattice(first.front.at(76, -28), 28, 32, { columns: 2 });
  drawing += roof(view, {
    size: [246, 158, 78],
    z: z0 + 87,
    kind: 'hipgable',
    colour: teal,
    ridge: '#1f3b40',
    ridgeLength: 0.68,
  });
  drawing += board(view.front(0, -82, z0 + 90), 48, 38, '鏢', { colour: '#1f3b40', size: 35 });
  const lion = outside.lion(view.card(-92, -98), 1.02);
  const parcel = view.card(-96, -98).at(0, -44);
  // The parcel is placed 44 above the ground at almost the same spot as the lion, so it is painted
  // after it. It counts as goods, so on a bare site the lion stays without it.
  drawing +=
    lion + goods(parcel.inked(rect(-9, -7, 18, 13, 2), '#e3cfa4', FINE) + parcel.line('M0 -7L0 6', hue.cinnabar, 3));
  drawing += outside.lion(view.card(20, -104), 0.98, -1) + goods(wares.escortCart(view, 84, -116, '鏢'));
  return housed(
    pad(view, { size: [268, 222], y: -18, colour: '#d3c19a', seed: 43, paved: true }) +
      cast(view, { size: [224, 136, 140] }),
    drawing,
  );
}

/** Three red roofs with the town's bronze crow on top. */
function pagoda(view: View): House {
  const red = hue.cinnabar;
  // z and width carry over from floor to floor: z is where the next storey stands, first on the
  // platform, and width is how wide it is, 140, then 110, then 80.
  let z = 16;
  let width = 140;
  let drawing = platform(view, { size: [194, 176, z], stepWidth: 54, steps: 3 });
  for (const floor of [0, 1, 2]) {
    const h = floor ? 46 : 68;
    const first = storey(view, {
      size: [width, width * 0.88, h],
      z,
      bays: 3,
      beam: floor ? null : hue.jade,
      postWidth: 9,
      eaveShade: 14,
      colour: '#f5e2bd',
    });
    drawing += first.walls + roundWindow(first.side.at(0, -10), 12) + first.posts();
    // Floor 0 has the door. The floors above get a round window between two lattices, placed at
    // 0.3 of the width so that they move inwards as the tower narrows: 33 from the middle, then
    // 24.
    drawing += floor
      ? [-1, 1]
          .map((side) => lattice(first.front.at(side * width * 0.3, -8), 22, 26, { columns: 2, rows: 2 }))
          .join('') + roundWindow(first.front.at(0, -8), 12)
      : door(first.front, 40, 52, { open: true }) +
        lattice(first.front.at(-46, -10), 26, 32, { columns: 2 }) +
        lattice(first.front.at(46, -10), 26, 32, { columns: 2 });
    // The eaves reach 31 beyond the walls at the sides and 30 at front and back, whatever the
    // floor.
    const footprint = [width + 62, width * 0.88 + 60] as const;
    const eaves = { z: z + h - 4, colour: red, ridge: '#5a2a2c' };
    if (floor === 2) {
      drawing += roof(view, { ...eaves, size: [...footprint, 62], kind: 'pyramid', finial: 0.01 });
      // The crow needs an offset on the sheet, not a height. The top of the roof and the foot of
      // the tower are both projected, and their difference moves the card up to the peak, four
      // above the roof's 62.
      const top = view.point(0, 0, eaves.z + 66);
      drawing += wares.bronzeCrow(view.card(0, 0).at(top[0] - view.point(0, 0)[0], top[1] - view.point(0, 0)[1]), 1.25);
    } else {
      const next = width - 30;
      // The ring is fitted to the storey that will stand in it, two wider than its walls: 112 by
      // 98.8 for the second floor. So the next width has to be known before the ring is drawn.
      const ring = skirt(view, { ...eaves, size: [...footprint, 64], upper: [next + 2, next * 0.88 + 2] });
      drawing += ring.tiles;
      // Taken from the finished ring and lowered by three, so that the next walls start inside the
      // tiles.
      z = ring.z - 3;
      width = next;
    }
  }
  drawing += outside.lampPost(view.card(-92, -96), 1) + outside.censer(view.card(76, -116), 0.86);
  return housed(
    pad(view, { size: [234, 232], y: -12, colour: '#ddcfae', seed: 45, paved: true }) +
      cast(view, { size: [194, 176, 200] }),
    drawing,
  );
}

/**
 * The functions' own names become the keys, so renaming one also renames it for whoever looks it
 * up here.
 */
export const shops = { noodleHouse, lanternShop, pickleHouse, bathhouse, waterMill, rougeShop, escortOffice, pagoda };
