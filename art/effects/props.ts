/** Larger things that move on a window: the chest, broken eggs, the dice, the banner of a great art, the guide's hand. */
import { paint } from '../calligraphy';
import { splinter } from '../jianghu/eggs';
import { INK, SNOW, type Tone, tones } from '../palette';
import { at, ellipse, flat, inked, line, rect, within } from '../svg';
import { guide } from '../ui/atlases/home';
import { box, lid, openLid } from '../ui/chest';
import { type IconName, icon } from '../ui/icons';
import { centred } from './centred';

const { gold, plum, cinnabar, lacquer } = tones;

const chestPart = (content: () => string) => centred(340, 360, () => at(0, 150, 1, content()));

const chestOf = <Name extends string>(name: Name, wood: Tone) =>
  ({
    [`${name}Box`]: chestPart(() => box(wood)),
    [`${name}Lid`]: chestPart(() => lid(wood)),
    [`${name}Open`]: chestPart(() => openLid(wood)),
  }) as Record<`${Name}${'Box' | 'Lid' | 'Open'}`, ReturnType<typeof chestPart>>;

const chestCoins = chestPart(() =>
  [
    [-104, -156, 22],
    [-70, -168, 24],
    [74, -168, 24],
    [106, -156, 21],
    [-34, -160, 23],
    [38, -162, 23],
    [0, -172, 26],
  ]
    .map(
      ([x, y, radius]) =>
        inked(ellipse(x, y, radius, radius * 0.8), gold.lt, 4.5) +
        line(
          `M${x - radius * 0.5} ${y - 2}Q${x - radius * 0.3} ${y - radius * 0.5} ${x} ${y - radius * 0.52}`,
          '#fff6cf',
          4,
        ),
    )
    .join(''),
);

/** The light that leaves the open chest. */
const chestBeam = centred(560, 560, () => {
  const fade =
    '<linearGradient id="beam" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffe9a8" stop-opacity="0"/>' +
    '<stop offset="1" stop-color="#fff3c4" stop-opacity=".45"/></linearGradient>';
  return `${fade}<path d="M-110 270L-270 -270H270L110 270Z" fill="url(#beam)"/><path d="M-70 270L-140 -270H140L70 270Z" fill="url(#beam)"/>`;
});

// The dice

const pips = (places: readonly (readonly [x: number, y: number])[], radiusX: number, radiusY: number, turn: number) =>
  places.map(([x, y]) => at(x, y, 1, flat(ellipse(0, 0, radiusX, radiusY), INK), turn)).join('');

const dice = (top: string) => () =>
  inked('M-62 -36L0 -70L62 -36V36L0 72L-62 36Z', SNOW, 7) +
  flat('M-62 -36L0 -70L62 -36L0 0Z', '#fff') +
  flat('M62 -36V36L0 72V0Z', '#ddcaa6') +
  line('M-62 -36L0 0L62 -36M0 0V72', INK, 5) +
  top +
  pips(
    [
      [-46, -2],
      [-16, 46],
    ],
    8,
    10.5,
    -16,
  ) +
  pips(
    [
      [46, -2],
      [31, 22],
      [16, 46],
    ],
    8,
    10.5,
    16,
  );
const one = flat(ellipse(0, -36, 18, 10.5), cinnabar.lt);
const four = [
  [-26, -36],
  [26, -36],
  [0, -50],
  [0, -22],
]
  .map(([x, y]) => flat(ellipse(x, y, 9, 5.5), cinnabar.lt))
  .join('');

/** The banner of a great art: a hand scroll across the whole screen, with room for a figure and a name. */
const scroll = centred(850, 500, () => {
  const paper = 'M-425 -178L425 -226V178L-425 226Z';
  const { jade } = tones;
  const wind = Array.from({ length: 22 }, (_, index) => {
    const x = -420 + ((index * 197) % 760);
    const y = -190 + ((index * 61) % 380);
    const length = 90 + ((index * 53) % 190);
    const colour = index % 3 ? jade.dk : SNOW;
    return line(`M${x} ${y}l${length} ${-length * 0.057}`, colour, 3 + (index % 3) * 2, index % 3 ? 0.16 : 0.55);
  });
  const strokes =
    paint(
      [
        [
          [-480, 190, 60],
          [-260, 160, 150],
          [-50, 110, 170],
          [140, 90, 120],
          [440, -20, 40],
        ],
      ],
      {
        fill: jade.base,
        seed: 4,
        dry: 0.9,
        from: 0.35,
        steps: 120,
      },
    ) +
    paint(
      [
        [
          [-480, -90, 30],
          [-220, -110, 90],
          [40, -150, 80],
          [440, -210, 20],
        ],
      ],
      {
        fill: jade.lt,
        seed: 9,
        dry: 0.9,
        from: 0.35,
        steps: 120,
      },
    ) +
    paint(
      [
        [
          [-480, 220, 40],
          [-180, 205, 70],
          [80, 170, 60],
          [430, 110, 20],
        ],
      ],
      {
        fill: jade.deep,
        seed: 7,
        dry: 0.9,
        from: 0.35,
        steps: 120,
      },
    );
  const rod = (y: number, rim: number) =>
    at(
      0,
      y,
      1,
      inked(rect(-440, -15, 880, 30), lacquer.base, 5) +
        flat(rect(-440, -11, 880, 7), lacquer.hi, 0.75) +
        inked(rect(-440, rim, 880, 9), gold.base, 4),
      -3.25,
    );
  return within(paper, flat(paper, '#f3e7cb') + strokes + wind.join('')) + rod(-202, -24) + rod(202, 15);
});

const tab = (name: IconName) => centred(104, 104, () => icon(name, 0, 0, 100));

export const props = {
  ...chestOf('goldChest', cinnabar),
  ...chestOf('supremeChest', plum),
  chestCoins,
  chestBeam,
  splinter_gold: centred(40, 40, () => splinter('gold')),
  splinter_silver: centred(40, 40, () => splinter('silver')),
  dice_one: centred(150, 160, dice(one)),
  dice_four: centred(150, 160, dice(four)),
  scroll,
  tab_shop: tab('shop'),
  tab_hero: tab('hero'),
  tab_home: tab('home'),
  tab_bag: tab('bag'),
  tab_jianghu: tab('jianghu'),
  finger: guide.finger,
  tap: guide.ripple,
};
