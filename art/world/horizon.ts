/** What closes a town at its upper edge: sky, distance and the mist between. */
import { cloud, soil } from './ground';
import { darken, freshId, hue, lighten, mix, oval, type Point, rect, rng, screen, smooth, tenth, viewAt } from './kit';
import { peak } from './nature';
import type { Horizon } from './plan/briefs';
import { PLAN_WIDTH, SKYLINE } from './plan/town';
import type { Weather } from './seasons';

/** A soft patch of mist. Cheaper than a blurred shape, and it melts as well. */
export function mist(x: number, y: number, a: number, b: number, colour: string, opacity = 0.8): string {
  const fade = freshId('mi');
  return (
    `<radialGradient id="${fade}"><stop offset="0" stop-color="${colour}" stop-opacity="${opacity}"/>` +
    `<stop offset=".5" stop-color="${colour}" stop-opacity="${tenth(opacity * 6) / 10}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/>` +
    `</radialGradient><ellipse cx="${x}" cy="${y}" rx="${a}" ry="${b}" fill="url(#${fade})"/>`
  );
}

/** A band of colour that fades out downwards, or upwards when its first opacity is 0. */
export function fade(y: number, height: number, stops: [offset: number, colour: string, opacity: number][]): string {
  const name = freshId('fa');
  const list = stops
    .map(([at, colour, opacity]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity}"/>`)
    .join('');
  return `<linearGradient id="${name}" x1="0" y1="0" x2="0" y2="1">${list}</linearGradient><rect x="-10" y="${y}" width="${PLAN_WIDTH + 20}" height="${height}" fill="url(#${name})"/>`;
}

const up = (x: number, y: number) => viewAt(x, y).card(0, 0);

/** A line of hills; `sharp` ones are dunes with a lit and a shaded side. */
function ridge(y: number, swing: number, seed: number, colour: string, sharp = false): string {
  const dice = rng(seed);
  const points: Point[] = [[-60, SKYLINE + 60]];
  for (let x = -60; x <= PLAN_WIDTH + 60; x += 90)
    points.push([x, y + Math.sin(x * 0.009 + seed) * swing + dice.r(-swing, swing) * 0.5]);
  points.push([PLAN_WIDTH + 60, SKYLINE + 60]);
  const path = `${smooth(points, false, 1)}Z`;
  const crest = smooth(points.slice(1, -1), false, 1);
  return (
    screen.flat(path, colour) +
    screen.line(crest, sharp ? lighten(colour, 0.5) : darken(colour, 0.16), sharp ? 5 : 3, 0.7)
  );
}

function treeLine(y: number, seed: number, colour: string): string {
  const dice = rng(seed);
  let drawing = '';
  for (let x = -10; x < PLAN_WIDTH + 20; x += dice.r(16, 34)) {
    const [a, height] = [dice.r(11, 19), dice.r(-6, 6)];
    drawing += screen.flat(oval(x, y + height, a, a * 0.86), dice() < 0.5 ? colour : darken(colour, 0.08));
  }
  return drawing;
}

const rows = (list: number[][], colour: string, snow = false, tree = !snow) =>
  list
    .map(([x, y, width, height, seed]) => {
      const mountain = peak(up(x, y), width, height, { colour, seed, line: 2, tree, opacity: 0.95 });
      const a = width * 0.14;
      const cap = `M${x - a * 1.3} ${y - height * 0.78}Q${x - a * 0.7} ${y - height} ${x - width * 0.03} ${y - height * 1.01}Q${x + a} ${y - height} ${x + a * 1.5} ${y - height * 0.74}L${x + a * 0.7} ${y - height * 0.8}L${x + a * 0.1} ${y - height * 0.7}L${x - a * 0.5} ${y - height * 0.8}Z`;
      return mountain + (snow ? screen.flat(cap, '#fbfaf2', 0.95) : '');
    })
    .join('');

const BACK_ROW = [
  [40, 270, 230, 190, 11],
  [205, 262, 190, 150, 12],
  [345, 268, 210, 215, 13],
  [640, 268, 220, 190, 14],
  [800, 264, 190, 230, 15],
  [965, 268, 230, 175, 17],
];
const FRONT_ROW = [
  [90, 372, 280, 210, 1],
  [285, 366, 210, 150, 2],
  [500, 368, 180, 110, 3],
  [715, 368, 220, 165, 5],
  [920, 378, 270, 230, 8],
];

function wall(colour: string): string {
  let drawing = screen.inked(rect(-10, 352, PLAN_WIDTH + 20, 74), colour, 3.4, darken(colour, 0.5));
  for (let x = -10; x < PLAN_WIDTH; x += 38)
    drawing += screen.inked(rect(x, 338, 22, 16), colour, 3, darken(colour, 0.5));
  for (let x = 20, i = 0; x < PLAN_WIDTH; x += 54, i++)
    drawing += screen.flat(rect(x, 372 + (i % 3) * 14, 24, 7, 2), darken(colour, 0.1));
  for (const x of [150, 850]) {
    drawing +=
      screen.inked(rect(x - 46, 300, 92, 128), lighten(colour, 0.1), 3.4, darken(colour, 0.5)) +
      screen.flat(rect(x - 12, 336, 24, 30, 10), darken(colour, 0.6));
    drawing += screen.inked(
      `M${x - 66} 304Q${x - 30} 284 ${x} 262Q${x + 30} 284 ${x + 66} 304Q${x} 296 ${x - 66} 304Z`,
      mix(hue.slate, colour, 0.3),
      3.4,
      darken(colour, 0.6),
    );
  }
  return drawing;
}

function sea(weather: Weather): string {
  const water = mix(soil.deep, weather.sky[1], 0.25);
  const dice = rng(31);
  let drawing =
    screen.flat(rect(-10, 236, PLAN_WIDTH + 20, 230), water) +
    fade(236, 60, [
      [0, weather.sky[1], 0.8],
      [1, weather.sky[1], 0],
    ]);
  for (let i = 0; i < 60; i++) {
    const y = dice.r(246, 420);
    const k = (y - 220) / 70;
    drawing += screen.line(
      `M${tenth(dice.r(0, PLAN_WIDTH))} ${tenth(y)}q${tenth(9 * k)} -3 ${tenth(18 * k)} 0`,
      dice() < 0.6 ? lighten(water, 0.55) : darken(water, 0.12),
      1.4 + k,
      0.7,
    );
  }
  drawing += rows(
    [
      [140, 262, 170, 76, 4],
      [780, 258, 220, 96, 6],
    ],
    weather.far,
    false,
    false,
  );
  for (const [x, y, k] of [
    [420, 300, 0.5],
    [610, 276, 0.34],
    [300, 344, 0.7],
  ]) {
    const pen = up(x, y).at(0, 0, k);
    drawing +=
      pen.flat('M-40 0Q0 16 42 -2L30 12L-28 12Z', darken(weather.far, 0.5)) +
      pen.flat('M2 -4L2 -80Q40 -50 40 -8ZM-4 -6L-4 -66Q-30 -40 -30 -8Z', '#fbf3df');
  }
  return drawing;
}

/** Where the distant water meets the land of the town. */
function beach(): string {
  const dice = rng(12);
  const line = Array.from({ length: 13 }, (_, i): Point => [i * 90 - 40, 440 + dice.r(-7, 7)]);
  const land = `${smooth([...line, [PLAN_WIDTH + 60, 500], [-60, 500]], false, 1)}Z`;
  return (
    screen.line(smooth(line, false, 1), soil.foam, 15, 0.9) +
    screen.flat(land, soil.shore) +
    fade(446, 56, [
      [0, soil.grass, 0],
      [1, soil.grass, 1],
    ])
  );
}

/** Table mountains in layers, with rubble at their feet. */
function mesas(colour: string): string {
  const dice = rng(27);
  const block = (x: number, y: number, width: number, height: number, paint: string) => {
    const top = width * 0.36;
    const wall = [
      [-width * 0.5, 0],
      [-width * 0.43, -height * 0.3],
      [-top - 8, -height * 0.42],
      [-top, -height],
      [top * 0.3, -height - 5],
      [top, -height + 3],
      [top + 8, -height * 0.44],
      [width * 0.42, -height * 0.28],
      [width * 0.5, 0],
    ];
    const outline = `${smooth(
      wall.map(([u, v]) => [x + u, y + v]),
      false,
      0.4,
    )}Z`;
    const band = (t: number) =>
      screen.line(
        `M${x - top * 1.02} ${y - height * t}Q${x} ${y - height * t + 7} ${x + top * 1.02} ${y - height * t - 2}`,
        lighten(paint, 0.35),
        5,
        0.6,
      );
    const cracks = Array.from({ length: 4 }, () => {
      const u = dice.r(-0.8, 0.8) * top;
      return screen.line(
        `M${tenth(x + u)} ${tenth(y - height * 0.92)}L${tenth(x + u - 3)} ${tenth(y - height * dice.r(0.5, 0.7))}`,
        darken(paint, 0.22),
        3,
        0.7,
      );
    });
    const shade = `M${x + top * 0.3} ${y - height - 5}L${x + top} ${y - height + 3}L${x + top + 8} ${y - height * 0.44}L${x + width * 0.42} ${y - height * 0.28}L${x + width * 0.5} ${y}L${x + top * 0.5} ${y}Q${x + top * 0.2} ${y - height * 0.5} ${x + top * 0.3} ${y - height - 5}Z`;
    return (
      screen.inked(outline, paint, 3, darken(paint, 0.3)) +
      screen.flat(shade, darken(paint, 0.18), 0.75) +
      band(0.84) +
      band(0.64) +
      cracks.join('')
    );
  };
  const far = mix(colour, '#fbe3c0', 0.4);
  return (
    [
      [90, 372, 210, 150],
      [420, 366, 170, 96],
      [770, 372, 250, 168],
    ]
      .map(([x, y, width, height]) => block(x, y, width, height, far))
      .join('') +
    [
      [-10, 446, 270, 196],
      [282, 440, 180, 112],
      [590, 444, 220, 128],
      [965, 446, 290, 226],
    ]
      .map(([x, y, width, height]) => block(x, y, width, height, colour))
      .join('')
  );
}

export function horizon(kind: Horizon, weather: Weather): string {
  const { sky, far, thick } = weather;
  const veil = weather.mist;
  let drawing = fade(-10, SKYLINE + 50, [
    [0, sky[0], 1],
    [0.72, sky[1], 1],
    [0.9, sky[1], 0.85],
    [1, sky[1], 0],
  ]);
  switch (kind) {
    case 'peaks':
      drawing += rows(BACK_ROW, mix(far, sky[1], 0.5), false, false) + rows(FRONT_ROW, far);
      break;
    case 'snow':
      drawing +=
        rows(BACK_ROW, mix(far, sky[1], 0.45), true) +
        rows(FRONT_ROW, far, true) +
        ridge(404, 8, 4, mix(soil.grass, far, 0.25));
      break;
    case 'wall':
      drawing +=
        rows(BACK_ROW, mix(far, sky[1], 0.5), false, false) +
        treeLine(352, 5, mix(far, soil.grassDark, 0.4)) +
        wall(mix('#fbf6ea', far, 0.12));
      break;
    case 'hills':
      drawing +=
        rows(BACK_ROW.slice(1, 5), mix(far, sky[1], 0.6), false, false) +
        ridge(300, 22, 2, mix(far, soil.grass, 0.3)) +
        treeLine(330, 3, mix(far, soil.grassDark, 0.35)) +
        ridge(352, 18, 7, mix(far, soil.grass, 0.6)) +
        treeLine(396, 9, mix(far, darken(soil.grassDark, 0.15), 0.65)) +
        ridge(414, 8, 5, mix(far, soil.grass, 0.85));
      break;
    case 'dunes':
      drawing +=
        screen.flat(oval(700, 120, 44), '#fffbe6', 0.9) +
        ridge(300, 26, 3, mix(far, sky[1], 0.4), true) +
        ridge(350, 24, 6, mix(far, soil.grass, 0.5), true) +
        ridge(402, 14, 9, mix(far, soil.grass, 0.8), true);
      break;
    case 'mesas':
      drawing += screen.flat(oval(330, 190, 52), '#fff0c2', 0.95) + mesas(far);
      break;
    case 'sea':
      drawing += sea(weather) + beach();
      break;
    case 'fog':
      drawing +=
        rows(FRONT_ROW.slice(0, 5), mix(far, sky[1], 0.6), false, false) +
        fade(170, 270, [
          [0, veil, 0],
          [0.4, veil, 0.9],
          [0.8, veil, 0.95],
          [1, veil, 0],
        ]);
  }
  drawing += fade(SKYLINE - 70, 130, [
    [0, veil, 0],
    [0.5, veil, 0.3 + thick * 0.5],
    [1, veil, 0],
  ]);
  const puffs = kind === 'fog' ? 0.9 : 0.6;
  return (
    drawing +
    cloud(120, 130, 0.8, { opacity: puffs }) +
    cloud(840, 90, 0.9, { opacity: puffs, mirrored: true }) +
    cloud(470, 60, 0.5, { opacity: puffs * 0.8 })
  );
}
