/** Ready-made costumes, and the colours of the schools. */
import type { BackName } from './backs';
import type { BeltName, TailName } from './belts';
import { hue } from './brush';
import type { Build, Outfit } from './builds';
import type { CollarName } from './collars';
import type { LegName, SleeveName } from './limbs';
import type { OverName } from './overs';
import type { SkirtName } from './skirts';

/**
 * Each name here needs its own row in schools, because that table is a Record over this type: a
 * new school does not compile until it has both a colour and a robe.
 */
export type SchoolName = 'internal' | 'external' | 'poison';

/** The parts that a costume is put together from. */
interface Cut {
  skirt: SkirtName;
  collar?: CollarName;
  sleeve: SleeveName;
  /**
   * Null differs from leaving the key out: an absent key lets the cut's choice through, while null
   * in a person's own costume replaces it, so a monk with over set to null has no kasaya.
   */
  over?: OverName | null;
  belt: BeltName;
  tail: TailName;
  leg: LegName;
  /**
   * Takes one name or a list; the list is readonly so that a literal marked as const fits too.
   */
  behind?: BackName | readonly BackName[];
}

/** Colours and parts of a costume; what is left out comes from the cut and the school. */
export type Costume = Partial<Outfit> & Partial<Cut> & { over2?: OverName; sleeve2?: SleeveName };

/** A costume with everything that it needs. */
export type Clothes = Outfit & Cut & Costume;

/** The sash, the tassels and the gem always carry the school. */
const schools: Record<SchoolName, { colour: string; robe: string }> = {
  internal: { colour: hue.jade, robe: '#5fa08d' },
  external: { colour: hue.cinnabar, robe: '#b3392f' },
  poison: { colour: hue.plum, robe: '#6a4a7b' },
};

/**
 * The shape that each row of cuts is checked against. Besides the parts, a row may set three
 * measures of the Outfit; a colour in a row is a type error.
 */
type CutTable = Cut & Pick<Outfit, 'hem' | 'flare' | 'hemWidth'>;
/** Ready-made costumes; a hero may replace any part. */
const cuts = {
  scholar: {
    skirt: 'robe',
    hem: 0.86,
    collar: 'cross',
    sleeve: 'huge',
    belt: 'sash',
    tail: 'jade',
    leg: 'boots',
    flare: 10,
  },
  swordsman: {
    skirt: 'split',
    hem: 0.58,
    collar: 'cross',
    sleeve: 'tight',
    belt: 'buckle',
    tail: 'ribbon',
    leg: 'boots',
    flare: 14,
  },
  gown: {
    skirt: 'gown',
    hem: 1.0,
    collar: 'cross',
    sleeve: 'wide',
    belt: 'high',
    tail: 'none',
    leg: 'slipper',
    flare: 26,
  },
  dancer: {
    skirt: 'gown',
    hem: 0.98,
    collar: 'off',
    sleeve: 'water',
    belt: 'sash',
    tail: 'ribbon',
    leg: 'slipper',
    flare: 30,
  },
  monk: {
    skirt: 'robe',
    hem: 0.8,
    collar: 'cross',
    sleeve: 'wide',
    over: 'kasaya',
    belt: 'none',
    tail: 'none',
    leg: 'wraps',
    flare: 10,
  },
  general: {
    skirt: 'tassets',
    hem: 0.66,
    collar: 'round',
    sleeve: 'armor',
    over: 'armor',
    belt: 'buckle',
    tail: 'none',
    leg: 'boots',
    behind: 'cape',
    flare: 14,
  },
  beggar: {
    skirt: 'rags',
    hem: 0.48,
    collar: 'deep',
    sleeve: 'rags',
    belt: 'rope',
    tail: 'rope',
    leg: 'bare',
    flare: 10,
  },
  smith: {
    skirt: 'none',
    hem: 0.4,
    collar: 'bare',
    sleeve: 'bare',
    over: 'apron',
    belt: 'none',
    tail: 'none',
    leg: 'boots',
  },
  assassin: {
    skirt: 'split',
    hem: 0.36,
    collar: 'cross',
    sleeve: 'tight',
    over: 'scarf',
    belt: 'sash',
    tail: 'ribbon',
    leg: 'wraps',
    behind: 'scarf',
    flare: 6,
  },
  taoist: {
    skirt: 'robe',
    hem: 0.84,
    collar: 'open',
    sleeve: 'huge',
    belt: 'none',
    tail: 'none',
    leg: 'boots',
    flare: 16,
    hemWidth: 14,
  },
  official: {
    skirt: 'robe',
    hem: 0.88,
    collar: 'round',
    sleeve: 'huge',
    over: 'badge',
    belt: 'hoop',
    tail: 'none',
    leg: 'boots',
    flare: 14,
  },
  steppe: {
    skirt: 'fur',
    hem: 0.6,
    collar: 'slant',
    sleeve: 'plain',
    over: 'fur',
    belt: 'buckle',
    tail: 'bags',
    leg: 'boots',
    flare: 14,
  },
  raincoat: {
    skirt: 'split',
    hem: 0.5,
    collar: 'cross',
    sleeve: 'rolled',
    over: 'straw',
    belt: 'rope',
    tail: 'none',
    leg: 'bare',
    flare: 8,
  },
  healer: {
    skirt: 'robe',
    hem: 0.82,
    collar: 'cross',
    sleeve: 'wide',
    over: 'vest',
    belt: 'sash',
    tail: 'bags',
    leg: 'slipper',
    flare: 8,
  },
  child: {
    skirt: 'split',
    hem: 0.42,
    collar: 'cross',
    sleeve: 'rolled',
    belt: 'sash',
    tail: 'ribbon',
    leg: 'wraps',
    flare: 12,
  },
} satisfies Record<string, CutTable>;
/**
 * The names stay exact because cuts is checked with satisfies. Annotated as a Record with string
 * keys, the table would give plain string here, and dress would accept any text.
 */
export type CutName = keyof typeof cuts;

/** The costume of a person: the cut in the colours of the school, with everything that is his own. */
export function dress(cut: CutName, school: SchoolName, skin: string, own: Costume | undefined, build: Build): Clothes {
  const { colour, robe: cloth } = schools[school];
  // The lowest layer of the merge. The school's colour goes to both sash and gem, and hemY is only
  // a filler that completes the type until the real value is worked out below.
  const common = { cloth, sash: colour, trim: hue.bone, accent: hue.gold, gem: colour, skin, hemY: 0 };
  // Later spreads win: defaults, then the cut, then the person's own choices; an undefined own
  // adds nothing. The result is a new object, so setting hemY on it leaves the shared cuts table
  // alone.
  const wear: Clothes = { ...common, ...(cuts[cut] as CutTable), ...own };
  // This has to follow the merge, since own may bring another hem, and it overwrites any hemY
  // given there. A leg of 200 with the scholar's hem of 0.86 gives 172 + 24 = 196. The 0.8 steps
  // in when own sets hem to undefined.
  wear.hemY = Math.round(build.leg * (wear.hem ?? 0.8)) + 24;
  return wear;
}
