/** Hats and ornaments of the head, drawn last. In the units of the head. */
import { INK } from '../palette';
import { circle, ellipse, inked, rect } from '../svg';
import { fill, hue, lighten, line, mix, place, shade, solid } from './brush';
import type { Adornment } from './hair';

export interface Hat {
  draw: (o: Adornment) => string;
  /** The crown of the hair has no room under it. */
  hides?: 'top';
}

/** Hats and ornaments; drawn last. hides: which hair parts must not be drawn. */
export const hats = {
  none: { draw: () => '' },
  ribbon: {
    draw: (o) =>
      inked('M-72 -104Q0 -126 72 -110L73 -92Q0 -108 -74 -86Z', o.colour ?? hue.cinnabar, 5) +
      place(16, -109, 0, inked(rect(-10, -9, 20, 18, 5), o.gem ?? hue.gold, 4)),
  },
  crown: {
    draw: (o) => {
      const c = o.colour ?? hue.gold;
      return (
        place(
          0,
          -160,
          -8,
          inked(rect(-62, -4, 124, 8, 4), lighten(c, 0.25), 4) + inked(circle(64, 0, 8), o.gem ?? hue.jade, 4),
        ) +
        solid(
          'M-32 -144C-44 -160 -42 -178 -30 -186C-30 -198 -18 -204 -10 -198C-6 -210 6 -210 10 -198C18 -204 30 -198 30 -186C42 -178 44 -160 32 -144Q0 -156 -32 -144Z',
          c,
          {
            depth: 5,
            inner: line(
              'M-30 -186Q-20 -180 -20 -168M30 -186Q20 -180 20 -168M-10 -198V-188M10 -198V-188',
              3.4,
              shade(c, 0.45),
            ),
          },
        ) +
        inked(ellipse(0, -170, 8.5, 11), o.gem ?? hue.jade, 4) +
        fill(circle(-3, -174, 2.6), '#fff', 'opacity=".8"')
      );
    },
    hides: 'top',
  },
  horns: {
    draw: (o) =>
      [
        [-1, -46],
        [1, 50],
      ]
        .map(([m, x]) =>
          place(
            x,
            -132,
            0,
            solid('M-15 6C-34 -20 -36 -56 -6 -84C-12 -52 2 -34 17 -4Z', o.colour ?? '#443c56', {
              depth: 5,
              inner: line('M-24 -14Q-14 -22 -4 -18M-27 -32Q-18 -38 -8 -34', 3.6, lighten(o.colour ?? '#443c56', 0.35)),
            }),
            [-m * -1, 1],
          ),
        )
        .join('') +
      solid(
        'M-72 -112Q-30 -150 4 -156Q40 -152 76 -116L74 -98Q44 -126 18 -128L12 -108L2 -128Q-34 -124 -70 -94Z',
        hue.gold,
        { depth: 4 },
      ) +
      inked('M12 -146L21 -132L12 -116L3 -132Z', o.gem ?? hue.cinnabar, 4),
    hides: 'top',
  },
  feelers: {
    draw: (o) =>
      [
        [-26, -1],
        [36, 1],
      ]
        .map(([x, m]) =>
          place(
            x,
            -140,
            0,
            solid('M-6 6C-10 -34 14 -70 62 -78C66 -50 42 -18 8 6Z', o.colour ?? hue.gold, {
              depth: 5,
              inner: line(
                'M2 2C10 -30 28 -54 58 -72M8 -24L-4 -34M20 -42L10 -56M36 -56L32 -72M12 -22L28 -20M26 -42L44 -40',
                3.6,
                shade(o.colour ?? hue.gold, 0.45),
              ),
            }),
            [m, 1],
          ),
        )
        .join('') +
      inked('M-74 -106Q0 -150 78 -110L76 -97Q0 -134 -73 -92Z', o.colour ?? hue.gold, 4.5) +
      inked(ellipse(14, -130, 8, 10), o.gem ?? hue.plum, 4),
  },
  douli: {
    draw: (o) =>
      solid(
        'M-130 -78Q-70 -120 -8 -186Q4 -194 16 -186Q74 -122 138 -86Q60 -108 4 -106Q-64 -104 -130 -78Z',
        o.colour ?? hue.straw,
        {
          depth: 9,
          inner:
            line(
              'M4 -190L-78 -96M4 -190L-34 -102M4 -190L10 -104M4 -190L54 -102M4 -190L98 -92',
              3.2,
              shade(o.colour ?? hue.straw, 0.45),
            ) +
            line('M-96 -94Q0 -134 100 -98', 3.2, shade(o.colour ?? hue.straw, 0.45)) +
            line('M-58 -124Q0 -152 62 -126', 3.2, shade(o.colour ?? hue.straw, 0.45)),
        },
      ) + fill('M-130 -78Q-64 -104 4 -106Q60 -108 138 -86Q60 -86 4 -90Q-70 -92 -130 -78Z', INK),
    hides: 'top',
  },
  veil: {
    draw: (o) => {
      const v = o.colour ?? hue.snow,
        l = 'M-104 -96L-46 -98C-58 -50 -60 10 -50 66Q-70 54 -84 68Q-98 56 -112 66C-122 10 -118 -50 -104 -96Z',
        r = 'M62 -100L112 -98C126 -50 128 10 118 62Q104 52 92 64Q80 52 68 62C76 10 74 -50 62 -100Z';
      return (
        `<g opacity=".86">${fill(l, v)}${fill(r, v)}</g>` +
        line(l, 4.5) +
        line(r, 4.5) +
        line('M-84 -90C-94 -30 -92 20 -84 66M92 -92C102 -40 100 20 92 62', 3, shade(v, 0.4)) +
        solid(
          'M-122 -82Q-64 -118 -10 -176Q4 -186 16 -176Q70 -122 130 -88Q60 -110 4 -108Q-62 -106 -122 -82Z',
          o.hat ?? '#5b4a66',
          {
            depth: 8,
            inner: line(
              'M4 -180L-66 -100M4 -180L-16 -106M4 -180L30 -106M4 -180L84 -98',
              3.2,
              shade(o.hat ?? '#5b4a66', 0.5),
            ),
          },
        ) +
        inked(circle(4, -182, 7), o.gem ?? hue.gold, 4.5)
      );
    },
    hides: 'top',
  },
  official: {
    draw: (o) =>
      inked(
        'M-62 -128L-142 -140Q-154 -132 -142 -122L-60 -116ZM64 -132L148 -144Q160 -136 148 -126L64 -118Z',
        o.colour ?? '#36302f',
        5,
      ) +
      solid(
        'M-76 -100Q-70 -148 -40 -150Q-38 -196 4 -198Q46 -196 46 -152Q76 -146 78 -104Q0 -128 -76 -100Z',
        o.colour ?? '#36302f',
        {
          inner:
            line('M-44 -148Q0 -166 48 -150', 4, mix(o.colour ?? '#36302f', '#a89b93', 0.4)) +
            line('M-28 -176Q-20 -188 -4 -190', 6, '#8b8078', 'opacity=".8"'),
        },
      ) +
      inked('M-77 -106Q0 -134 79 -110L79 -96Q0 -118 -77 -90Z', o.band ?? hue.gold, 5) +
      inked(ellipse(15, -116, 9, 11), o.gem ?? hue.jade, 4),
    hides: 'top',
  },
  scholar: {
    draw: (o) =>
      solid('M-74 -100L-66 -176Q0 -200 72 -180L76 -104Q0 -128 -74 -100Z', o.colour ?? hue.indigo, {
        inner: line('M6 -190L4 -118', 4, shade(o.colour ?? hue.indigo, 0.5)),
      }) +
      inked('M-76 -104Q0 -130 78 -108L78 -92Q0 -114 -76 -88Z', lighten(o.colour ?? hue.indigo, 0.35), 5) +
      inked(rect(6, -126, 20, 18, 5), o.gem ?? hue.jade, 4),
    hides: 'top',
  },
  cap: {
    draw: (o) =>
      solid('M-78 -96Q-84 -164 2 -168Q86 -164 80 -102Q0 -124 -78 -96Z', o.colour ?? hue.moss, {
        inner: line('M2 -166Q-30 -140 -34 -108M2 -166Q40 -140 42 -112', 3.4, shade(o.colour ?? hue.moss, 0.45)),
      }) +
      inked('M-80 -104Q0 -132 82 -108L81 -92Q0 -114 -80 -86Z', o.band ?? hue.bone, 5) +
      inked(circle(2, -170, 8), o.gem ?? hue.cinnabar, 4.5),
    hides: 'top',
  },
  helmet: {
    draw: (o) =>
      line('M4 -196Q0 -232 -34 -236', 7) +
      solid(
        'M2 -194C-12 -250 -60 -262 -104 -230Q-82 -228 -78 -214Q-104 -212 -112 -186Q-70 -206 -44 -198Q-18 -194 2 -194Z',
        o.plume ?? hue.cinnabar,
        {
          inner: line(
            'M-10 -204Q-40 -232 -84 -222M-16 -202Q-60 -216 -94 -200',
            3.4,
            shade(o.plume ?? hue.cinnabar, 0.4),
          ),
        },
      ) +
      solid(
        'M-80 -70Q-92 -168 2 -176Q94 -168 84 -74L66 -80Q64 -104 50 -108L15 -92L-26 -108Q-48 -104 -50 -76L-52 -24Q-72 -16 -84 -28Z',
        o.colour ?? hue.steel,
        {
          inner:
            line('M-78 -100Q-40 -132 15 -128Q60 -130 84 -108', 4, shade(o.colour ?? hue.steel, 0.4)) +
            line('M-60 -122Q-52 -150 -24 -160', 8, '#fff', 'opacity=".65"'),
        },
      ) +
      inked('M-30 -112L15 -96L54 -112L46 -130L15 -118L-24 -130Z', o.band ?? hue.gold, 5) +
      inked('M-9 -172L-7 -200Q2 -212 11 -200L13 -172Q2 -180 -9 -172Z', o.band ?? hue.gold, 5) +
      inked(circle(15, -122, 8), o.gem ?? hue.cinnabar, 4),
    hides: 'top',
  },
  bandana: {
    draw: (o) =>
      inked(
        'M-70 -100Q-104 -108 -118 -84Q-100 -84 -94 -72Q-112 -64 -110 -42Q-88 -58 -66 -84Z',
        o.colour ?? hue.cinnabar,
        5,
      ) +
      solid('M-78 -84Q-88 -162 2 -164Q88 -162 82 -92Q0 -116 -78 -84Z', o.colour ?? hue.cinnabar, {
        inner: o.dots
          ? [
              [-44, -126],
              [-8, -142],
              [32, -134],
              [60, -116],
              [0, -116],
            ]
              .map(([x, y]) => fill(circle(x, y, 6), hue.snow))
              .join('')
          : line('M-70 -96Q-30 -126 30 -132M-60 -116Q-30 -140 10 -146', 3.5, shade(o.colour ?? hue.cinnabar, 0.4)),
      }) +
      inked(circle(-72, -92, 10), shade(o.colour ?? hue.cinnabar, 0.12), 4.5),
    hides: 'top',
  },
  hood: {
    draw: (o) =>
      solid(
        'M-52 60C-96 40 -112 -20 -100 -80C-92 -150 -40 -176 10 -172C70 -168 98 -124 88 -70Q90 -20 66 26Q74 -36 66 -74Q50 -112 12 -112Q-36 -110 -50 -74Q-58 -20 -20 30Z',
        o.colour ?? '#433a4e',
        {
          inner:
            line('M-72 -100Q-84 -40 -58 26M-52 -120Q-74 -80 -68 -30', 3.5, shade(o.colour ?? '#433a4e', 0.5)) +
            line('M-84 -96Q-76 -138 -44 -154', 8, lighten(o.colour ?? '#433a4e', 0.3), 'opacity=".7"'),
        },
      ),
    hides: 'top',
  },
  fur: {
    draw: (o) =>
      solid('M-76 -100Q-84 -176 2 -182Q90 -176 82 -104Z', o.colour ?? hue.lacquer, {
        inner: line('M2 -180V-110', 4, shade(o.colour ?? hue.lacquer, 0.5)),
      }) +
      solid(
        'M-90 -82L-84 -98L-94 -108L-78 -116L-76 -130L-58 -124L-46 -138L-32 -126L-16 -138L-2 -126L16 -138L28 -126L46 -136L56 -124L74 -128L78 -112L94 -106L86 -94L92 -80L72 -84L60 -94L42 -86L22 -96L2 -88L-18 -96L-36 -84L-54 -92L-70 -80Z',
        o.fur ?? hue.bone,
        { depth: 6 },
      ),
    hides: 'top',
  },
  lotus: {
    draw: (o) =>
      solid(
        'M-30 -146Q-52 -176 -40 -196Q-24 -190 -18 -180Q-16 -204 0 -214Q16 -204 18 -180Q24 -190 40 -196Q52 -176 30 -146Z',
        o.colour ?? hue.jade,
        {
          depth: 4,
          inner: line('M-18 -180Q-20 -160 -10 -148M18 -180Q20 -160 10 -148', 3.2, shade(o.colour ?? hue.jade, 0.45)),
        },
      ) + inked('M-34 -152Q0 -164 34 -152L32 -140Q0 -150 -32 -140Z', hue.gold, 4.5),
    hides: 'top',
  },
  phoenix: {
    draw: (o) =>
      [-56, -28, 0, 28, 56]
        .map((a, i) =>
          place(
            4,
            -134,
            a,
            inked('M-10 -14Q-16 -50 0 -72Q16 -50 10 -14Z', hue.gold, 4.5) +
              fill('M-4 -26Q-6 -46 0 -58Q6 -46 4 -26Z', i % 2 ? (o.gem ?? hue.jade) : hue.cinnabar),
          ),
        )
        .join('') +
      inked('M-74 -106Q0 -152 78 -110L76 -94Q0 -128 -74 -90Z', hue.gold, 5) +
      [-50, -20, 12, 42, 64]
        .map((x, i) =>
          inked(circle(x, -112 - 10 * Math.cos((x - 6) / 46), 5.5), i % 2 ? hue.snow : (o.gem ?? hue.cinnabar), 3.5),
        )
        .join('') +
      [-76, 80]
        .map(
          (x) =>
            line(`M${x} -94V-40`, 4.5, hue.gold) +
            [-76, -58, -40].map((y) => inked(circle(x, y, 5.5), y === -58 ? hue.cinnabar : hue.snow, 3.5)).join(''),
        )
        .join(''),
    hides: 'top',
  },
  monkcrown: {
    draw: (o) =>
      [-64, -34, 0, 34, 64]
        .map((a, i) => {
          const x = 4 + a * 1.04,
            y = -108 - 26 * Math.cos(a / 60);
          return place(
            x,
            y,
            a * 0.34,
            inked('M-17 16Q-22 -14 0 -38Q22 -14 17 16Z', o.colour ?? hue.gold, 4.5) +
              fill('M-7 8Q-9 -8 0 -20Q9 -8 7 8Z', i % 2 ? hue.cinnabar : hue.jade),
          );
        })
        .join('') + inked('M-74 -98Q0 -128 78 -102L76 -86Q0 -110 -74 -82Z', hue.cinnabar, 5),
    hides: 'top',
  },
  turban: {
    draw: (o) =>
      solid(
        'M-82 -84Q-104 -140 -48 -162Q0 -190 52 -164Q104 -144 84 -88Q40 -112 0 -106Q-50 -106 -82 -84Z',
        o.colour ?? hue.snow,
        {
          inner: line(
            'M-80 -112Q-20 -160 60 -160M-78 -92Q0 -150 86 -132M-40 -104Q30 -128 86 -104',
            3.6,
            shade(o.colour ?? hue.snow, 0.5),
          ),
        },
      ) + inked(ellipse(16, -118, 10, 12), o.gem ?? hue.cinnabar, 4.5),
    hides: 'top',
  },
  leaf: {
    draw: () =>
      solid('M-96 -92Q-70 -170 10 -170Q80 -168 104 -108Q60 -122 40 -104Q10 -122 -20 -102Q-60 -116 -96 -92Z', hue.moss, {
        inner: line(
          'M10 -168Q0 -130 -18 -106M10 -168Q30 -130 40 -106M10 -168Q-40 -140 -62 -106M10 -168Q66 -150 84 -118',
          3.4,
          shade(hue.moss, 0.5),
        ),
      }) + line('M10 -168Q16 -188 34 -190', 7),
    hides: 'top',
  },
  headband: {
    draw: (o) =>
      inked(
        'M-72 -92Q-108 -96 -124 -70Q-104 -70 -92 -62Q-104 -50 -104 -30Q-82 -48 -70 -78Z',
        o.colour ?? hue.cinnabar,
        5,
      ) + inked('M-76 -102Q0 -124 74 -106L74 -86Q0 -104 -75 -80Z', o.colour ?? hue.cinnabar, 5),
  },
} satisfies Record<string, Hat>;

export type HatName = keyof typeof hats;
