/** What makes each of the forty towns a place of its own: how it lies, its season, light, woods, fields and things. */
import type { GroundName } from './grounds';

/**
 * Steers more than colours: in town.ts it picks the undergrowth and how thick it is, the guest
 * among the ornaments, and the fields of a town whose brief names none. A new season does not
 * compile until `undergrowth` there has a list for it. `usualFields` is partial, so a season
 * without an entry simply has no fields of its own.
 */
export type Season = 'spring' | 'summer' | 'coast' | 'autumn' | 'desert' | 'canyon' | 'snow';
/**
 * The planning in town.ts hands this on within the brief without reading it, so another light
 * leaves houses, ways and scenery where they are.
 */
export type Light =
  | 'dawn'
  | 'noon'
  | 'rain'
  | 'blueHour'
  | 'haze'
  | 'rose'
  | 'clear'
  | 'green'
  | 'night'
  | 'lamplit'
  | 'sea'
  | 'glare'
  | 'copper'
  | 'dust'
  | 'red'
  | 'frost'
  | 'grey'
  | 'blizzard'
  | 'pink'
  | 'fog'
  | 'silver';
/** What closes the picture at its upper edge. */
export type Horizon = 'peaks' | 'hills' | 'sea' | 'dunes' | 'snow' | 'fog' | 'wall' | 'mesas';
/**
 * The list `tall` in town.ts holds plain strings, so the compiler does not tell when a new tree is
 * absent there. The groves in `grow` check every tree for what it would hide, listed or not;
 * `isTall` matters there for the things of a brief.
 */
export type Tree =
  | 'willow'
  | 'broad'
  | 'camphor'
  | 'fir'
  | 'pine'
  | 'plum'
  | 'peach'
  | 'bamboo'
  | 'maple'
  | 'ginkgo'
  | 'bare'
  | 'palm'
  | 'cactus'
  | 'snowFir'
  | 'snowPine'
  | 'berry';
/**
 * Each kind needs its size in `PLOT_SIZE` in town.ts, because the plot is fitted into the free
 * ground by that size before anything is drawn.
 */
export type Field = 'crops' | 'blossoms' | 'paddies' | 'tea' | 'pans' | 'melons' | 'plaza' | 'rows';
/** Things that stand about; those of the water look for water. */
export type Thing =
  | 'haystack'
  | 'buffalo'
  | 'panda'
  | 'cart'
  | 'barrel'
  | 'crates'
  | 'stall'
  | 'potStall'
  | 'well'
  | 'lamp'
  | 'stone'
  | 'pot'
  | 'jar'
  | 'basket'
  | 'books'
  | 'brazier'
  | 'drum'
  | 'dummy'
  | 'umbrella'
  | 'kite'
  | 'beehive'
  | 'fishRack'
  | 'tent'
  | 'camel'
  | 'melon'
  | 'luggage'
  | 'ladder'
  | 'snowman'
  | 'sheep'
  | 'sledge'
  | 'saltCone'
  | 'windmill'
  | 'shells'
  | 'milestone'
  | 'table'
  | 'bed'
  | 'screen'
  | 'hatTree'
  | 'flag'
  | 'lanternLine'
  | 'towels'
  | 'crock'
  | 'snowHeap'
  | 'boat'
  | 'sailBoat'
  | 'duck'
  | 'lotus'
  | 'reeds'
  | 'iceHole';

/**
 * Plain data that `planTown` reads and passes on as the same object in its result, not as a copy.
 * Whoever changes a brief at run time changes it for every later plan of that town too.
 */
export interface Brief {
  /**
   * Also limits the town's size: the ground has a fixed list of slots for houses, and `planTown`
   * throws when a town has more trades than its ground has slots.
   */
  ground: GroundName;
  /**
   * Turns the ground left to right, x becoming 1000 - x, so that two towns on one ground look
   * different. A `landmark` given in the brief is not turned: it is already meant for the finished
   * town.
   */
  mirrored?: boolean;
  season: Season;
  light: Light;
  /**
   * Like the light, it has no influence on where things are placed.
   */
  horizon: Horizon;
  /**
   * Every grove draws two kinds from this list, so naming a tree twice makes it more frequent: in
   * willow, broad, plum, willow each draw gives a willow two times in four. The list must not be
   * empty, or the draw gives no kind at all.
   */
  woods: Tree[];
  /** Where the landmark stands, if not where the ground has room for it. */
  landmark?: [x: number, y: number];
  /** How many trees; 1 is usual. */
  density?: number;
  /**
   * Each entry is one plot, and repeated names make several. They are placed in this order, so the
   * later ones are the first to go without room. When absent, the usual fields of the season are
   * taken; an empty list means none. Having the list at all also makes `decorate` choose from its
   * village ornaments instead of the market ones.
   */
  fields?: Field[];
  /**
   * The numbers are upper limits: a thing that finds no room after its tries is left out without
   * an error. Names are worked through in the order written here, so what matters most to the town
   * should come first. A haystack count above 0 also turns the choice of ornaments to the village
   * ones. Since `grow` runs last, changing other counts shifts only the scenery and leaves houses,
   * corners, ornaments and plots in place.
   */
  things: Partial<Record<Thing, number>>;
}

/**
 * The position is the town's number: `planTown` reads entry `number - 1`, so town 1 is the valley
 * at dawn and town 11 the first under The Long Way. Each chapter has ten entries. Inserting or
 * moving one gives other looks to every town after it, and as the dice are seeded with the number,
 * a moved brief is also laid out differently. Add new towns at the end, or exchange entries within
 * their places.
 */
export const briefs: Brief[] = [
  // Out the Door
  {
    ground: 'valley',
    landmark: [778, 612],
    season: 'spring',
    light: 'dawn',
    horizon: 'fog',
    woods: ['willow', 'broad', 'plum', 'willow'],
    fields: ['crops', 'crops'],
    things: { duck: 2, haystack: 1, reeds: 3, lotus: 1, jar: 1, lamp: 1 },
  },
  {
    ground: 'fields',
    season: 'spring',
    light: 'noon',
    horizon: 'hills',
    woods: ['broad', 'willow'],
    density: 0.7,
    fields: ['paddies', 'paddies', 'crops'],
    things: { haystack: 5, buffalo: 1, cart: 2, basket: 2 },
  },
  {
    ground: 'banks',
    landmark: [740, 902],
    season: 'spring',
    light: 'clear',
    horizon: 'peaks',
    woods: ['willow', 'broad', 'fir'],
    things: { boat: 2, sailBoat: 1, reeds: 5, duck: 2, crates: 3, lamp: 3, barrel: 2 },
  },
  {
    ground: 'steps',
    season: 'spring',
    light: 'blueHour',
    horizon: 'peaks',
    woods: ['pine', 'broad'],
    density: 0.8,
    fields: ['tea', 'tea', 'tea'],
    things: { lamp: 5, basket: 4, stone: 3 },
  },
  {
    ground: 'lane',
    season: 'spring',
    light: 'rain',
    horizon: 'peaks',
    woods: ['bamboo', 'willow', 'broad'],
    things: { umbrella: 9, lamp: 5, boat: 1, pot: 3 },
  },
  {
    ground: 'crossroads',
    mirrored: true,
    season: 'spring',
    light: 'clear',
    horizon: 'hills',
    woods: ['broad', 'pine'],
    density: 0.45,
    things: { kite: 16, sheep: 2, stone: 6 },
  },
  {
    ground: 'shore',
    season: 'spring',
    light: 'haze',
    horizon: 'hills',
    woods: ['willow', 'willow', 'broad'],
    things: { boat: 7, sailBoat: 2, reeds: 6, fishRack: 3, duck: 3, lamp: 2 },
  },
  {
    ground: 'lake',
    season: 'spring',
    light: 'rose',
    horizon: 'hills',
    woods: ['peach', 'bare', 'peach', 'plum'],
    density: 1.2,
    fields: ['blossoms', 'blossoms'],
    things: { beehive: 5, lotus: 3, duck: 2, basket: 2 },
  },
  {
    ground: 'gorge',
    season: 'spring',
    light: 'clear',
    horizon: 'peaks',
    woods: ['pine', 'pine', 'fir'],
    things: { stone: 6, lamp: 2, flag: 2 },
  },
  {
    ground: 'crossroads',
    season: 'spring',
    light: 'glare',
    horizon: 'wall',
    woods: ['broad', 'fir'],
    density: 0.6,
    fields: ['plaza'],
    things: { dummy: 5, flag: 4, drum: 1, brazier: 2, milestone: 2 },
  },
  // The Long Way
  {
    ground: 'lake',
    mirrored: true,
    season: 'summer',
    light: 'green',
    horizon: 'hills',
    woods: ['camphor', 'camphor', 'broad'],
    density: 1.3,
    things: { lotus: 2, duck: 2, bed: 2, table: 2, barrel: 2 },
  },
  {
    ground: 'valley',
    mirrored: true,
    season: 'summer',
    light: 'green',
    horizon: 'hills',
    woods: ['bamboo'],
    density: 1.7,
    things: { panda: 1, stone: 6, milestone: 3, reeds: 3 },
  },
  {
    ground: 'shore',
    mirrored: true,
    season: 'summer',
    light: 'rose',
    horizon: 'hills',
    woods: ['willow', 'broad'],
    things: { lotus: 14, boat: 4, reeds: 6, duck: 3, potStall: 1 },
  },
  {
    ground: 'lane',
    mirrored: true,
    season: 'summer',
    light: 'night',
    horizon: 'hills',
    woods: ['broad', 'willow'],
    density: 0.8,
    things: { bed: 6, melon: 4, lamp: 6, well: 1, table: 2 },
  },
  {
    ground: 'steps',
    season: 'summer',
    light: 'lamplit',
    horizon: 'peaks',
    woods: ['broad', 'fir'],
    density: 0.5,
    things: { stall: 4, potStall: 3, lamp: 7, table: 4, lanternLine: 3, barrel: 3 },
  },
  {
    ground: 'shore',
    season: 'coast',
    light: 'sea',
    horizon: 'sea',
    woods: ['palm', 'pine'],
    density: 0.7,
    things: { sailBoat: 5, boat: 2, fishRack: 3, crates: 4, barrel: 3 },
  },
  {
    ground: 'beach',
    mirrored: true,
    season: 'coast',
    light: 'sea',
    horizon: 'dunes',
    woods: ['palm'],
    density: 0.7,
    things: { boat: 4, sailBoat: 3, shells: 14, stall: 4, potStall: 3, barrel: 4, crates: 2 },
  },
  {
    ground: 'shore',
    mirrored: true,
    season: 'coast',
    light: 'blueHour',
    horizon: 'sea',
    woods: ['pine', 'pine', 'fir'],
    density: 0.8,
    things: { stone: 12, boat: 3, lamp: 4, shells: 4 },
  },
  {
    ground: 'square',
    season: 'summer',
    light: 'noon',
    horizon: 'hills',
    woods: ['broad'],
    density: 0.6,
    fields: ['crops', 'blossoms', 'crops'],
    things: { windmill: 4, umbrella: 6, haystack: 2 },
  },
  {
    ground: 'fields',
    season: 'coast',
    light: 'glare',
    horizon: 'sea',
    woods: ['bare', 'palm'],
    density: 0.3,
    fields: ['pans', 'pans', 'pans', 'pans'],
    things: { saltCone: 12, cart: 2, basket: 3 },
  },
  // What We Owe
  {
    ground: 'crossroads',
    season: 'autumn',
    light: 'copper',
    horizon: 'hills',
    woods: ['maple', 'maple', 'ginkgo'],
    density: 1.3,
    things: { ladder: 5, basket: 5, milestone: 3, cart: 1 },
  },
  {
    ground: 'square',
    mirrored: true,
    season: 'autumn',
    light: 'noon',
    horizon: 'peaks',
    woods: ['ginkgo', 'broad'],
    density: 0.7,
    things: { stall: 4, potStall: 3, books: 3, table: 3, crates: 3 },
  },
  {
    ground: 'gorge',
    mirrored: true,
    season: 'desert',
    light: 'dust',
    horizon: 'dunes',
    woods: ['palm', 'cactus'],
    density: 0.6,
    things: { tent: 5, camel: 4, jar: 4, well: 1, crates: 3 },
  },
  {
    ground: 'steps',
    mirrored: true,
    season: 'autumn',
    light: 'copper',
    horizon: 'hills',
    woods: ['ginkgo', 'broad'],
    density: 0.7,
    fields: ['melons', 'melons', 'melons'],
    things: { melon: 8, haystack: 3, cart: 2 },
  },
  {
    ground: 'crossroads',
    mirrored: true,
    season: 'autumn',
    light: 'lamplit',
    horizon: 'hills',
    woods: ['maple', 'bare'],
    density: 0.6,
    things: { luggage: 10, tent: 4, lamp: 6, flag: 4, pot: 3 },
  },
  {
    ground: 'square',
    season: 'desert',
    light: 'glare',
    horizon: 'dunes',
    woods: ['cactus', 'palm'],
    density: 0.4,
    things: { jar: 5, ladder: 4, camel: 1, crates: 3, stone: 4 },
  },
  {
    ground: 'gorge',
    season: 'canyon',
    light: 'red',
    horizon: 'mesas',
    woods: ['cactus', 'bare'],
    density: 0.5,
    things: { screen: 5, ladder: 4, lamp: 4, stone: 6 },
  },
  {
    ground: 'square',
    mirrored: true,
    season: 'desert',
    light: 'lamplit',
    horizon: 'mesas',
    woods: ['palm', 'ginkgo'],
    density: 0.5,
    things: { books: 5, table: 5, lanternLine: 4, lamp: 5, stall: 2 },
  },
  {
    ground: 'steps',
    season: 'autumn',
    light: 'frost',
    horizon: 'peaks',
    woods: ['berry', 'pine', 'maple'],
    things: { lanternLine: 4, stone: 6, lamp: 3 },
  },
  {
    ground: 'gorge',
    mirrored: true,
    season: 'autumn',
    light: 'frost',
    horizon: 'peaks',
    woods: ['bare'],
    density: 0.7,
    things: { hatTree: 7, stone: 10, flag: 2 },
  },
  // The Wind Home
  {
    ground: 'fields',
    season: 'snow',
    light: 'grey',
    horizon: 'snow',
    woods: ['snowFir', 'bare'],
    density: 0.7,
    things: { sledge: 4, snowHeap: 6, milestone: 3, lamp: 4, cart: 1 },
  },
  {
    ground: 'banks',
    mirrored: true,
    season: 'snow',
    light: 'clear',
    horizon: 'snow',
    woods: ['snowFir', 'snowPine'],
    density: 0.7,
    things: { iceHole: 7, sledge: 4, brazier: 5, stall: 3, potStall: 2 },
  },
  {
    ground: 'lake',
    season: 'snow',
    light: 'blizzard',
    horizon: 'snow',
    woods: ['snowFir', 'snowPine'],
    density: 1.1,
    things: { snowHeap: 14, lamp: 5, sledge: 1 },
  },
  {
    ground: 'fields',
    mirrored: true,
    season: 'snow',
    light: 'pink',
    horizon: 'snow',
    woods: ['snowFir'],
    density: 1,
    things: { sheep: 12, snowHeap: 4, haystack: 2, milestone: 1 },
  },
  {
    ground: 'steps',
    mirrored: true,
    season: 'snow',
    light: 'lamplit',
    horizon: 'snow',
    woods: ['snowFir', 'berry'],
    density: 0.5,
    things: { lanternLine: 6, stall: 4, potStall: 3, lamp: 6, brazier: 3 },
  },
  {
    ground: 'gorge',
    season: 'snow',
    light: 'clear',
    horizon: 'wall',
    woods: ['snowFir', 'snowPine'],
    density: 0.8,
    things: { snowman: 14, flag: 4, brazier: 2 },
  },
  {
    ground: 'lane',
    season: 'snow',
    light: 'fog',
    horizon: 'fog',
    woods: ['snowPine', 'bare'],
    density: 0.8,
    things: { snowHeap: 8, lamp: 6, sledge: 2 },
  },
  {
    ground: 'square',
    season: 'snow',
    light: 'silver',
    horizon: 'fog',
    woods: ['bare', 'snowPine'],
    density: 0.6,
    fields: ['rows', 'rows', 'rows'],
    things: { lamp: 6, stone: 5 },
  },
  {
    ground: 'gorge',
    mirrored: true,
    season: 'snow',
    light: 'fog',
    horizon: 'fog',
    woods: ['snowPine', 'bare'],
    density: 0.7,
    things: { stone: 8, flag: 4, lamp: 3, luggage: 3 },
  },
  {
    ground: 'valley',
    mirrored: true,
    season: 'spring',
    light: 'dawn',
    horizon: 'hills',
    woods: ['willow', 'plum', 'broad'],
    fields: ['crops', 'blossoms'],
    things: { duck: 6, towels: 4, kite: 3, reeds: 3, haystack: 2 },
  },
];
