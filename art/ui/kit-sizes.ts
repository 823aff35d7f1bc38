/**
 * The parts from which every screen is built, with their measures in design units (the screen is 750 wide). All of them
 * are frames of the atlas `common`. This file is all that one needs to lay out a screen.
 */

/** Lengths at the left, top, right and bottom. */
export type Edges = readonly [left: number, top: number, right: number, bottom: number];

export interface KitSize {
  /** The part itself, without its outline, lip and shadow: the natural size, or the smallest one if it stretches. */
  width: number;
  height: number;
  /** The room that the picture takes beyond the part. */
  margin: Edges;
  /** Edges of the part that keep their size when it is stretched. A part without them has one size. */
  slice?: Edges;
  /** Where the contents begin. */
  inner?: Edges;
}

const around = (all: number): Edges => [all, all, all, all];

const part = (width: number, height: number, margin: number | Edges): KitSize => ({
  width,
  height,
  margin: typeof margin === 'number' ? around(margin) : margin,
});

const stretching = (
  width: number,
  height: number,
  margin: number | Edges,
  slice: Edges,
  inner: Edges = slice,
): KitSize => ({ ...part(width, height, margin), slice, inner });

// ---------------------------------------------------------------- buttons

/**
 * What a button is for decides its colour: `main` is the one great step of a screen, `second` any other, `claim` is free
 * or ready to take, `video` plays an advertisement, `buy` costs real money, `off` is not possible now.
 */
export const buttonKinds = ['main', 'second', 'claim', 'video', 'buy', 'off'] as const;
export type ButtonKind = (typeof buttonKinds)[number];

/** Height, corner radius and the size of text and icon of each size of button. */
export const buttonSizes = {
  L: { height: 112, radius: 26, text: 38, icon: 52 },
  M: { height: 92, radius: 22, text: 32, icon: 44 },
  S: { height: 80, radius: 20, text: 27, icon: 36 },
} as const;
export type ButtonSize = keyof typeof buttonSizes;

/** The lip below a button's face; a pressed face sinks by all but 3 of it. */
export const buttonLip = (size: ButtonSize): number => Math.round(buttonSizes[size].height * 0.1);

export type ButtonFrame = `button_${ButtonKind}_${ButtonSize}${'' | '_down'}`;

const buttons = Object.fromEntries(
  buttonKinds.flatMap((kind) =>
    (['L', 'M', 'S'] as const).flatMap((size) => {
      const { height } = buttonSizes[size];
      const measures = stretching(
        84,
        height,
        [4, 4, 5, 11],
        [40, height / 2, 40, height / 2 - 1],
        [20, 8, 20, 8 + buttonLip(size)],
      );
      return [
        [`button_${kind}_${size}`, measures],
        [`button_${kind}_${size}_down`, measures],
      ];
    }),
  ),
) as Record<ButtonFrame, KitSize>;

// ---------------------------------------------------------------- everything else

const others = {
  /** Hanging scroll, the ground of every dialog: silk border, paper, rollers above and below. */
  sheet: stretching(110, 110, 34, [48, 50, 48, 44], [34, 56, 34, 40]),
  sheet_cinnabar: stretching(110, 110, 34, [48, 50, 48, 44], [34, 56, 34, 40]),
  sheet_ash: stretching(110, 110, 34, [48, 50, 48, 44], [34, 56, 34, 40]),
  /** The same without the lower roller, for pages that run out of the screen. */
  sheet_open: stretching(110, 110, 34, [48, 50, 48, 44], [34, 56, 34, 20]),
  /** Name board that hangs on a sheet's upper roller. */
  plaque: stretching(96, 80, [4, 4, 6, 13], [44, 38, 44, 38], [42, 12, 42, 12]),

  /** Quiet containers inside a sheet. */
  panel: stretching(52, 52, 3, around(24), around(12)),
  panel_good: stretching(52, 52, 3, around(24), around(12)),
  panel_inset: stretching(52, 52, 3, around(24), around(12)),
  panel_dark: stretching(52, 52, 3, around(24), around(12)),

  /** Rows of a list: a slip of paper with a silk edge. Those with a lip can be touched. */
  row_jade: stretching(66, 60, [3, 3, 5, 9], [34, 24, 24, 30], [30, 10, 18, 18]),
  row_gold: stretching(66, 60, [3, 3, 5, 9], [34, 24, 24, 30], [30, 10, 18, 18]),
  row_indigo: stretching(66, 60, [3, 3, 5, 9], [34, 24, 24, 30], [30, 10, 18, 18]),
  row_cinnabar: stretching(66, 60, [3, 3, 5, 9], [34, 24, 24, 30], [30, 10, 18, 18]),
  row_plum: stretching(66, 60, [3, 3, 5, 9], [34, 24, 24, 30], [30, 10, 18, 18]),
  row_lit: stretching(66, 60, [3, 3, 5, 9], [34, 24, 24, 30], [30, 10, 18, 18]),
  slip_jade: stretching(66, 56, [3, 3, 5, 9], [34, 24, 24, 24], [30, 10, 18, 10]),
  slip_gold: stretching(66, 56, [3, 3, 5, 9], [34, 24, 24, 24], [30, 10, 18, 10]),
  slip_indigo: stretching(66, 56, [3, 3, 5, 9], [34, 24, 24, 24], [30, 10, 18, 10]),
  slip_cinnabar: stretching(66, 56, [3, 3, 5, 9], [34, 24, 24, 24], [30, 10, 18, 10]),
  slip_plum: stretching(66, 56, [3, 3, 5, 9], [34, 24, 24, 24], [30, 10, 18, 10]),

  /** Paper card for goods and offers; `card_lit` asks to be touched. */
  card: stretching(56, 56, [3, 3, 6, 11], around(26), around(14)),
  card_lit: stretching(56, 60, [3, 3, 6, 11], [26, 26, 26, 32], around(14)),
  /** A band of light behind something that is chosen. Give it the size of the thing itself. */
  halo: stretching(56, 56, 11, around(26), around(0)),

  /** Bar of tabs and the tablet that is open. */
  tabs: stretching(60, 88, [4, 4, 6, 11], [28, 42, 28, 42], around(8)),
  tab_open: stretching(48, 72, 3, [22, 34, 22, 34], around(10)),
  /** Two-way switch between texts and its lit half. */
  choice: stretching(60, 84, 4, [28, 40, 28, 40], around(6)),
  choice_on: stretching(48, 72, 3, [22, 34, 22, 34], [10, 8, 10, 14]),
  toggle_on: part(116, 60, [5, 5, 5, 10]),
  toggle_off: part(116, 60, [5, 5, 5, 10]),
  /** The coin that is pushed along a slider. */
  knob: part(62, 62, [4, 4, 4, 8]),
  check_off: part(52, 52, 4),
  check_on: part(52, 52, 4),

  /** Tracks of progress bars and what fills them. A fill keeps 5 from the track's edge on every side. */
  bar_L: stretching(52, 40, 3, [24, 19, 24, 19], around(5)),
  bar_S: stretching(36, 26, 3, [16, 12, 16, 12], around(5)),
  fill_L_jade: stretching(36, 30, 0, [16, 14, 16, 14]),
  fill_L_gold: stretching(36, 30, 0, [16, 14, 16, 14]),
  fill_L_cinnabar: stretching(36, 30, 0, [16, 14, 16, 14]),
  fill_L_plum: stretching(36, 30, 0, [16, 14, 16, 14]),
  fill_S_jade: stretching(20, 16, 0, [9, 7, 9, 7]),
  fill_S_gold: stretching(20, 16, 0, [9, 7, 9, 7]),
  fill_S_cinnabar: stretching(20, 16, 0, [9, 7, 9, 7]),
  fill_S_plum: stretching(20, 16, 0, [9, 7, 9, 7]),
  /** Stage mark on a large bar. */
  bar_mark: part(4, 28, 0),
  /** The groove of round progress, with its paper middle. */
  ring: part(96, 96, 4),

  /** Sunken paper to write on. */
  field: stretching(44, 60, 3, [20, 26, 20, 26], [26, 8, 26, 8]),
  /** Sum of a currency; its icon stands over the left end. */
  counter: stretching(60, 54, 3, [28, 26, 28, 26], [46, 4, 18, 4]),
  plus: part(44, 44, 3),

  /** Round lacquer buttons, 84 across. */
  disc_close: part(84, 84, [0, 0, 0, 8]),
  disc_back: part(84, 84, [0, 0, 0, 8]),
  disc_next: part(84, 84, [0, 0, 0, 8]),
  disc_info: part(84, 84, [0, 0, 0, 8]),
  disc_plus: part(84, 84, [0, 0, 0, 8]),
  disc_minus: part(84, 84, [0, 0, 0, 8]),
  disc: part(84, 84, [0, 0, 0, 8]),

  /** Something can be fetched or done here. */
  point: part(30, 30, 3),
  /** Lacquer plate for a condition, a name, a price. */
  plate: stretching(38, 56, 3, [18, 26, 18, 26], around(10)),
  /** Rounded plate for the time left and for levels. */
  pill: stretching(46, 44, 3, [22, 21, 22, 21], [14, 4, 14, 4]),
  /** Plate with the level and the name of a house. */
  tag: stretching(24, 34, 3, [11, 15, 11, 15], [26, 2, 12, 2]),
  level: part(52, 56, 3),
  level_jade: part(52, 56, 3),
  level_cinnabar: part(52, 56, 3),
  level_plum: part(52, 56, 3),
  level_ash: part(52, 56, 3),
  burst_cinnabar: part(100, 100, 4),
  burst_plum: part(100, 100, 4),
  seal: part(100, 100, 4),
  ribbon_cinnabar: stretching(66, 62, [42, 3, 42, 18], [30, 30, 30, 30], [20, 8, 20, 8]),
  ribbon_indigo: stretching(66, 62, [42, 3, 42, 18], [30, 30, 30, 30], [20, 8, 20, 8]),
  ribbon_jade: stretching(66, 62, [42, 3, 42, 18], [30, 30, 30, 30], [20, 8, 20, 8]),
  ribbon_plum: stretching(66, 62, [42, 3, 42, 18], [30, 30, 30, 30], [20, 8, 20, 8]),
  ribbon_gold: stretching(66, 62, [42, 3, 42, 18], [30, 30, 30, 30], [20, 8, 20, 8]),
  /** One stroke of a broad brush under a short notice. */
  toast: stretching(230, 84, [3, 3, 26, 3], [70, 40, 150, 40], [70, 10, 110, 10]),
  /** Speech bubble; its tail points down, 44 from the left edge. Mirror it for the other side. */
  bubble: stretching(112, 66, [4, 4, 6, 34], [72, 32, 34, 32], around(16)),
  /** The same without a tail, for advice from a speaker who can't be seen. */
  bubble_plain: stretching(112, 66, [4, 4, 6, 34], [72, 32, 34, 32], around(16)),
  /** Small bubble with its tail in the middle, for coins that wait over a house. */
  bubble_small: part(86, 76, [4, 4, 6, 34]),

  star_gold: part(48, 48, 2),
  star_plum: part(48, 48, 2),
  star_indigo: part(48, 48, 2),
  star_empty: part(48, 48, 2),
  tick_badge: part(42, 42, 2),
  /** The mark before a heading on paper. */
  heading_mark: part(9, 28, 0),
  /** The sign at the end of a spoken line: there is more. */
  more: part(32, 22, 4),
  /** A quiet line between two things. */
  seam: stretching(12, 4, 0, [4, 1, 4, 1], around(0)),

  /** Lacquer beam across the top of the screen; its lower edge casts a shadow. */
  top_bar: stretching(20, 84, [0, 0, 0, 8], [4, 40, 4, 40], [14, 8, 14, 16]),
  /** The bar with the icons of the game's pages; it reaches below the screen. */
  bottom_bar: stretching(20, 126, [0, 16, 0, 0], [4, 20, 4, 24], around(0)),
  /** Drifting clouds, barely lighter than the lacquer that they lie on. */
  clouds: part(750, 70, 0),
  /** The ground of the open page's icon, which rises above the bar. */
  bottom_open: stretching(148, 162, [4, 4, 8, 0], [34, 40, 34, 20], around(10)),
  /** Name and income hang under the top bar. */
  name_slip: stretching(44, 38, [3, 0, 3, 3], [20, 16, 20, 20], [46, 2, 16, 2]),
  income_plate: stretching(44, 38, [3, 0, 3, 3], [20, 16, 20, 20], [12, 2, 14, 2]),
  /** Hand scroll with the town's name and progress. */
  level_scroll: stretching(60, 66, [14, 14, 14, 14], [24, 30, 24, 30], [24, 10, 20, 10]),
  /** A task on the home screen; the finished one is lit. */
  task: stretching(44, 92, [8, 8, 8, 10], [20, 40, 20, 50], [10, 8, 10, 14]),
  task_done: stretching(44, 92, [8, 8, 8, 10], [20, 40, 20, 50], [10, 8, 10, 14]),
  /** Says "take it" inside a lit card. */
  take: stretching(32, 34, 2, [14, 16, 14, 16], around(6)),

  /** Plain white, to be tinted and stretched: veils and colour fields. */
  white: stretching(8, 8, 0, around(3), around(0)),
  /** Soft white light, to be tinted. */
  glow: part(128, 128, 0),
  /** White that fades out upwards. */
  fade: stretching(8, 64, 0, [3, 0, 3, 0], around(0)),
} as const satisfies Record<string, KitSize>;

export const kitSizes = { ...others, ...buttons };
export type KitFrame = keyof typeof kitSizes;

/** How large a part's picture has to be, and how far its middle lies from the part's own (y grows upward). */
export function pictureOf(
  frame: KitFrame,
  width: number = kitSizes[frame].width,
  height: number = kitSizes[frame].height,
): { width: number; height: number; x: number; y: number } {
  const [left, top, right, bottom] = kitSizes[frame].margin;
  return { width: width + left + right, height: height + top + bottom, x: (right - left) / 2, y: (top - bottom) / 2 };
}
