/** The wide world: journeys, arena, chess on stakes, and how fights end. */
import { brushedRing } from '../../calligraphy';
import { glyph } from '../../characters';
import { prizeStand, rankSigns, verdicts } from '../../jianghu/arena';
import { dial, duck, islet, stakes } from '../../jianghu/pond';
import { INK, SNOW, type Tone, tones } from '../../palette';
import { at, circle, each, ellipse, flat, inked, line, rect } from '../../svg';
import { centred, type Frames, iconFrame, named } from '../frames';
import { icon } from '../icons';
import { drawPart } from '../kit';

/** A stage on the escort road: a coin in the colour of how it stands, with its sign. */
const routePoint = (tone: Tone, radius: number, sign: () => string) => () =>
  centred(
    2 * radius + 14,
    2 * radius + 14,
    flat(ellipse(2, radius * 0.8, radius, radius * 0.3), '#2c1c38', 0.28) +
      inked(circle(0, 0, radius), tones.gold.base, 4.5) +
      line(
        `M${-radius * 0.82} ${-radius * 0.34}A${radius * 0.9} ${radius * 0.9} 0 0 1 ${-radius * 0.1} ${-radius * 0.88}`,
        tones.gold.hi,
        3,
      ) +
      flat(circle(0, 0, radius - 7), tone.dk) +
      flat(circle(-1, -1.5, radius - 8.5), tone.lt) +
      sign(),
  );

/**
 * The canvas follows the radius, 2 * radius + 14: 56 for the won stage, 82 for the next and 54 for
 * the locked one, so the stage to come stands out by size as well as by colour. The signs are
 * handed over as functions and run only when the frame is drawn.
 */
export const jianghu: Frames = {
  route_won: routePoint(tones.jade, 21, () => line('M-8 0L-2 6L9 -7', SNOW)),
  route_next: routePoint(tones.cinnabar, 34, () => icon('skull', 0, 0, 46)),
  route_locked: routePoint(tones.ash, 20, () => icon('lock', 0, -1, 28)),
  escort: iconFrame('shield'),
  explore: iconFrame('map'),
  arena: iconFrame('rank'),
  challenge: iconFrame('sword'),
  chess: iconFrame('dice'),
  egg: iconFrame('egg'),
};

/**
 * The keys and the kit parts have different names, so a key does not tell what is drawn. Each part
 * is wrapped in a function, which puts off drawPart until the frame is asked for.
 */
export const explore: Frames = {
  bg_pulldown_01: () => drawPart('panel_inset'),
  bg_pulldown_02: () => drawPart('panel'),
  ico_dust_01: () => drawPart('tag', 110),
  botton_dust_01: () => drawPart('button_main_S', 164),
  botton_dust_02: () => drawPart('button_second_S', 164),
};

// ---------------------------------------------------------------- arena

export const arena: Frames = {
  ...Object.fromEntries(rankSigns.map((sign, index) => [`ico_badge_0${index + 1}`, sign])),
  ...verdicts,
  prize_stand: prizeStand,
};

// ---------------------------------------------------------------- chess on stakes

const pips: Record<number, [number, number][]> = {
  1: [[0, 0]],
  2: [
    [-17, -17],
    [17, 17],
  ],
  3: [
    [-19, -19],
    [0, 0],
    [19, 19],
  ],
  4: [
    [-17, -17],
    [17, -17],
    [-17, 17],
    [17, 17],
  ],
  5: [
    [-19, -19],
    [19, -19],
    [0, 0],
    [-19, 19],
    [19, 19],
  ],
  6: [
    [-17, -21],
    [17, -21],
    [-17, 0],
    [17, 0],
    [-17, 21],
    [17, 21],
  ],
};
/**
 * The white face runs from -39 over a height of 72, so its middle lies at -3; that is why the
 * pips, laid out round zero, are moved up by 3. A one gets a single red pip of radius 14, the
 * other values ink pips of radius 8. The value must be a key of pips, 1 to 6: the lookup is
 * asserted, so another number would fail only when the die is drawn.
 */
const die = (value: number) => () =>
  centred(
    100,
    104,
    flat(rect(-40, -34, 84, 84, 20), INK, 0.24) +
      inked(rect(-42, -42, 84, 84, 20), tones.paper.dk) +
      flat(rect(-39, -39, 75, 72, 17), '#fff') +
      pips[value]!.map(([x, y]) =>
        flat(circle(x, y - 3, value === 1 ? 14 : 8), value === 1 ? tones.cinnabar.lt : INK),
      ).join(''),
  );

/**
 * The sides of the die become s1 to s6. The spreads of stakes and dial come later, so a key of the
 * same name in them would replace an earlier entry.
 */
export const JumpingChess: Frames = {
  ico_dice_01: iconFrame('dice'),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((value) => [`s${value}`, die(value)])),
  ...stakes,
  ...dial,
  islet,
  duck,
};

// ---------------------------------------------------------------- how it ended

const result = (won: boolean) => () => {
  // This colour serves the ring alone; the disc and the character choose theirs by the same flag.
  // A defeat also gets a thinner ring with a shorter sweep and a drier stroke, 0.75 against 0.4.
  const colour = won ? tones.cinnabar.base : '#45566a';
  // The order of the string is the order of painting: ring, pale disc, then the character on top.
  // Both outcomes share one canvas size, so one can take the place of the other without a shift.
  return centred(
    420,
    400,
    brushedRing(0, 0, 160, {
      width: won ? 46 : 40,
      start: -2.1,
      sweep: won ? 6 : 5.4,
      fill: colour,
      edge: '#2a1512',
      edgeWidth: 8,
    }) +
      flat(circle(0, 0, 132), won ? '#f9e4ae' : '#cfd8d8') +
      glyph(won ? '胜' : '败', -110, -114, 220, { dry: won ? 0.4 : 0.75, edge: '#fff6dc', edgeWidth: 12 }),
  );
};

export const fightResult: Frames = {
  victory: result(true),
  defeat: result(false),
  ribbon_victory: () => drawPart('ribbon_cinnabar', 330, 76),
  ribbon_defeat: () => drawPart('ribbon_indigo', 240, 72),
  // The same cross is drawn twice, 16 wide in ink and then 8 wide in red, which leaves an edge of
  // 4 on either side. The two paths must stay alike, or the edge becomes uneven.
  fallen: () =>
    centred(44, 44, line('M-12 -12L12 12M12 -12L-12 12', INK, 16) + line('M-12 -12L12 12M12 -12L-12 12', '#e5432f', 8)),
};

/**
 * Calling named with a single name gives a record of one entry, so on and off join the others as
 * plain keys.
 */
export const setting: Frames = {
  sound: iconFrame('sound'),
  music: iconFrame('music'),
  language: iconFrame('language'),
  avatar: iconFrame('avatar'),
  share: iconFrame('share'),
  ...named(['on'], () => drawPart('toggle_on')),
  ...named(['off'], () => drawPart('toggle_off')),
};

// ---------------------------------------------------------------- faces for the chat

const face =
  (eyes: string, mouth: string, tone = tones.gold) =>
  () =>
    centred(96, 96, at(0, 0, 1, inked(circle(0, 0, 43), tone.base) + flat(circle(-3, -3, 37), tone.lt) + eyes + mouth));
/**
 * The eyes and mouths are finished strings, put together once when the module loads and shared by
 * several faces; they are not frame functions.
 */
const dots = flat(ellipse(-15, -8, 5, 8), INK) + flat(ellipse(15, -8, 5, 8), INK);
/**
 * Each lid spans 16 and has its middle at -15 or 15, where the open eyes sit, so a face can change
 * eyes without moving them.
 */
const closed = line('M-23 -6Q-15 -15 -7 -6M7 -6Q15 -15 23 -6', INK, 5);
const grin = inked('M-20 9H20Q17 29 0 29Q-17 29 -20 9Z', SNOW, 4);

/**
 * A face is gold unless a third argument gives another tone. The hearts of love are about 82 wide,
 * and at 0.34 that makes 28; placed at -16 and 16, they stop about 2 short of the middle and do
 * not overlap.
 */
export const emoji: Frames = {
  smile: face(dots, line('M-17 11Q0 27 17 11', INK, 5)),
  laugh: face(closed, grin),
  amazed: iconFrame('starryFace'),
  surprised: face(dots, flat(ellipse(0, 18, 8, 10), INK)),
  sad: face(dots, line('M-15 22Q0 9 15 22', INK, 5), tones.indigo),
  angry: face(dots + line('M-26 -22L-8 -15M26 -22L8 -15', INK, 5), line('M-14 18H14', INK, 5), tones.cinnabar),
  love: face(
    each([-16, 16], (x) =>
      at(
        x,
        -8,
        0.34,
        flat(
          'M0 40C-38 16 -45 -4 -41 -18C-35 -39 -10 -40 0 -20C10 -40 35 -39 41 -18C45 -4 38 16 0 40Z',
          tones.cinnabar.lt,
        ),
      ),
    ),
    grin,
  ),
  sleepy: face(closed, flat(circle(6, 17, 6), INK), tones.plum),
};
