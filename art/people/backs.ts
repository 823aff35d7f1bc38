/** What people carry on their backs, drawn round the point between the shoulders. */
import { INK } from '../palette';
import { circle, each, ellipse, inked, rect } from '../svg';
import { cord, edged, flat, hue, ink, lighten, line, outline, place, pointed, shade, solid } from './brush';
import type { Build, Outfit } from './builds';
import { burdens } from './burdens';

/** Things behind the body, drawn around the point between the shoulders. */
export const backs = {
  ...burdens,
  none: () => '',
  cape: (build, wear) => {
    const y = build.torso + build.leg - 22;
    return solid(
      `M${-build.shoulder * 0.7} -4Q${-build.shoulder - 34} ${y * 0.4} ${-build.shoulder - 52} ${y - 6}Q${-build.shoulder - 30} ${y + 10} ${-build.shoulder * 0.7} ${y - 4}Q0 ${y + 14} ${build.shoulder * 0.8} ${y - 2}Q${build.shoulder + 12} ${y + 4} ${build.shoulder + 22} ${y - 14}Q${build.shoulder + 18} ${y * 0.4} ${build.shoulder * 0.7} -4Z`,
      wear.capeColour ?? wear.sash,
      {
        depth: 9,
        inner: line(
          `M${-build.shoulder * 0.9} 10Q${-build.shoulder - 16} ${y * 0.5} ${-build.shoulder - 22} ${y}M${build.shoulder} 20Q${build.shoulder + 8} ${y * 0.5} ${build.shoulder + 6} ${y}`,
          shade(wear.capeColour ?? wear.sash, 0.42),
          3.6,
        ),
      },
    );
  },
  scarf: (_build, wear) =>
    solid(
      'M-10 -6Q-60 -30 -104 4Q-124 20 -150 6Q-140 36 -112 38Q-128 50 -148 46Q-124 72 -92 46Q-50 12 0 18Z',
      wear.scarf ?? wear.sash,
      { depth: 6, inner: line('M-20 4Q-66 -4 -112 38', shade(wear.scarf ?? wear.sash, 0.42), 3.4) },
    ),
  flags: (_build, wear) =>
    each(
      wear.flags ?? [
        [-54, 1],
        [-27, 1],
        [50, -1],
      ],
      ([turn, side]) =>
        place(
          turn * 0.3,
          10,
          turn,
          cord('M0 0V-206', hue.wood, 3, 2.5) +
            solid(`M0 -202L${-side * 62} -166L0 -130Z`, wear.flagColour ?? wear.sash, {
              depth: 4,
              inner:
                line(`M0 -201L${-side * 61} -166L0 -131`, wear.accent, 13) +
                flat(circle(-side * 18, -166, 8), hue.snow),
            }) +
            inked('M-6 -204L0 -224L6 -204Z', hue.gold, 4),
        ),
    ),
  basket: (build) =>
    place(
      -build.shoulder - 4,
      2,
      -8,
      each(
        [
          [-26, -26, hue.moss],
          [-8, -4, lighten(hue.moss, 0.25)],
          [12, 16, hue.moss],
          [26, 34, lighten(hue.moss, 0.12)],
        ],
        ([x, turn, colour]) =>
          place(
            x,
            -40,
            turn,
            edged('M0 8Q-20 -24 0 -56Q20 -24 0 8Z', colour, 5) + line('M0 4V-38', shade(colour, 0.4), 3),
          ),
      ) +
        inked(circle(-14, -52, 9), hue.cinnabar, 4.5) +
        inked(circle(6, -58, 7), hue.gold, 4.5) +
        solid('M-38 -42Q0 -54 38 -42L30 58Q0 70 -30 58Z', hue.bamboo, {
          depth: 7,
          inner: line(
            'M-50 -20Q0 -10 50 -20M-50 6Q0 16 50 6M-50 32Q0 42 50 32M-18 -50L-14 70M0 -50V70M18 -50L14 70',
            shade(hue.bamboo, 0.5),
            3.4,
          ),
        }) +
        cord('M-39 -40Q0 -28 39 -40', hue.wood, 4, 2.5),
    ),
  gourd: (build, wear) =>
    place(
      -build.shoulder - 20,
      -8,
      -24,
      solid(
        'M0 -92Q26 -90 26 -62Q24 -48 34 -38Q58 -16 50 16Q38 48 0 48Q-38 48 -50 16Q-58 -16 -34 -38Q-24 -48 -26 -62Q-26 -90 0 -92Z',
        '#c98a3f',
        {
          depth: 9,
          inner: cord('M-36 -38Q0 -22 36 -38', wear.sash, 9, 3.5) + line('M-34 4Q-38 -14 -24 -26', '#fff', 8, 0.45),
        },
      ) + inked(rect(-9, -108, 18, 20, 5), hue.cinnabar, 5),
      1.2,
    ),
  zither: () =>
    place(
      4,
      -6,
      54,
      solid('M-18 -132Q0 -142 18 -132L20 104Q0 114 -20 104Z', '#6b3a2a', {
        depth: 5,
        inner: line('M-9 -140V120M-3 -140V120M3 -140V120M9 -140V120', '#e8d9b8', 2),
      }) +
        inked(rect(-22, -116, 44, 9, 4), hue.gold, 4) +
        inked(rect(-22, 82, 44, 9, 4), hue.gold, 4),
      1.3,
    ),
  quiver: (build, wear) =>
    place(
      -build.shoulder - 12,
      0,
      -26,
      each(
        [-10, 0, 10],
        (x, index) =>
          ink(`M${x} -40V-74`, 5) +
          pointed(
            `M${x} -82L${x - 7} -70V-54L${x} -62L${x + 7} -54V-70Z`,
            [hue.snow, hue.cinnabar, hue.snow][index],
            4,
          ),
      ) +
        solid('M-18 -44H18L14 50Q0 56 -14 50Z', hue.leather, {
          depth: 5,
          inner: line('M-30 -26H30M-30 26H30', wear.accent, 6),
        }),
    ),
  sword: (_build, wear) =>
    place(
      -4,
      10,
      -38,
      inked(rect(-6, -96, 12, 44, 5), hue.lacquer, 4.5) +
        inked(rect(-20, -56, 40, 10, 5), wear.accent, 4.5) +
        solid('M-9 -46H9L8 100Q0 108 -8 100Z', wear.sash, {
          depth: 4,
          inner: line('M-20 -28H20M-20 84H20', wear.accent, 6),
        }) +
        line('M0 -96Q-16 -108 -14 -84', wear.sash, 5),
    ),
  collar: (build, wear) =>
    solid(
      `M-20 10C-${build.shoulder + 20} 20 -${build.shoulder + 62} -30 -${build.shoulder + 66} -96Q-${build.shoulder + 34} -84 -${build.shoulder + 20} -60Q-${build.shoulder + 14} -92 -${build.shoulder + 24} -124Q-30 -90 0 -70Q40 -90 ${build.shoulder + 34} -124Q${build.shoulder + 24} -92 ${build.shoulder + 30} -60Q${build.shoulder + 44} -84 ${build.shoulder + 76} -96C${build.shoulder + 72} -30 ${build.shoulder + 30} 20 20 10Z`,
      wear.collarColour ?? wear.trim,
      {
        depth: 7,
        inner: line(
          `M-${build.shoulder + 56} -84Q-${build.shoulder + 40} -20 -20 0M${build.shoulder + 66} -84Q${build.shoulder + 50} -20 20 0M-${build.shoulder + 18} -110Q-${build.shoulder} -40 -10 -6M${build.shoulder + 28} -110Q${build.shoulder + 10} -40 10 -6`,
          wear.accent,
          5,
        ),
      },
    ),
  halo: (_build, wear) =>
    `<path d="${circle(6, -74, 118)}" fill="${wear.accent}" fill-opacity=".22" stroke="${wear.accent}" stroke-width="7"/>`,
  moth: (_build, wear) =>
    each([-1, 1], (side) =>
      place(
        side * 10,
        16,
        0,
        solid(
          'M0 0C-30 -96 -120 -150 -172 -122C-186 -84 -160 -20 -96 8C-130 26 -138 76 -104 104C-60 116 -14 76 0 20Z',
          wear.wing ?? hue.plum,
          {
            depth: 8,
            inner:
              flat(
                'M-172 -122C-186 -84 -160 -20 -96 8L-108 -8C-150 -40 -164 -84 -156 -120Z',
                shade(wear.wing ?? hue.plum, 0.3),
              ) +
              inked(ellipse(-104, -60, 22, 26), wear.accent, 4) +
              flat(circle(-104, -60, 11), INK) +
              flat(circle(-108, -65, 4), '#fff') +
              inked(ellipse(-78, 62, 15, 18), wear.accent, 4) +
              flat(circle(-78, 62, 7), INK) +
              line('M-6 4Q-60 -60 -128 -104M-8 12Q-50 40 -88 94', shade(wear.wing ?? hue.plum, 0.4), 3.6),
          },
        ),
        [-side * -1, 1],
      ),
    ),
  ribbon: (build, wear) => {
    const colour = wear.ribbonColour ?? wear.sash,
      path = `M${-build.shoulder - 36} 96C${-build.shoulder - 96} 40 ${-build.shoulder - 80} -70 -60 -130C-20 -196 60 -190 92 -124C124 -56 ${build.shoulder + 92} 20 ${build.shoulder + 44} 92C${build.shoulder + 30} 120 ${build.shoulder + 60} 140 ${build.shoulder + 84} 132`;
    return (
      cord(path, colour, 13, 5) +
      `<path d="${path}" fill="none" ${outline(4, lighten(colour, 0.5))} transform="translate(-2 -2)" opacity=".8"/>`
    );
  },
} satisfies Record<string, (build: Build, wear: Outfit) => string>;

export type BackName = keyof typeof backs;

/** Where those lie that are not right behind the body, at 7. The far arm lies at 12. */
export const depthOfBack: Partial<Record<BackName, number>> = {
  cape: 8,
  collar: 9,
  flags: 5,
  ribbon: 2,
  halo: 1,
  moth: 5,
};
