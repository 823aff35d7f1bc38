/*
 * Builds the whole screen that closes a fight. `isWon` chooses everything that differs: veil,
 * falling pieces, sheet, ribbon and the number of heroes. The caller passes ring, content and
 * button as finished nodes, and gets the ribbon's label and the `ResultPeople` back through
 * bindings to fill them. `FoeRow` stands apart from this: it builds five enemy tiles that a caller
 * can place where it likes.
 */
import { SNOW, tones } from '@art/palette';
import { type Bind, Box, type Children, Figure, fill, type Label, type Node, Particles, Picture, Text } from '@engine';
import { BannerBelow } from '@game/ui/common/BannerBelow';
import { FitsScreen } from '@game/ui/common/FitsScreen';
import { inOwnScript } from '@game/ui/common/inOwnScript';
import { FightResultEnemyIcon } from '@game/ui/UIFight/FightResultEnemyIcon';
import { HidesControls } from '@game/ui/UIFight/HidesControls';
import { ResultPeople, STARS } from '@game/ui/UIFight/ResultPeople';
import { Meter } from './Amounts';
import { Mask } from './Dialog';
import { QUIET } from './looks';
import { Part } from './Part';

/** From the top of the brushed ring to the lower edge of the button. */
const WHOLE = 1260;
/**
 * Fixed for both outcomes; only the sheet's height is the caller's choice.
 */
const SHEET_WIDTH = 646;
/**
 * Tiles stand 114 apart, which leaves 10 between them. Five take 4 * 114 + 104 = 560 and so fit on
 * the sheet.
 */
const TILE = 104;

/**
 * A function, so that `inOwnScript` is asked at each call and not once when the module loads.
 */
export const victoryTitle = (): string => inOwnScript('Effects/Win');
export const defeatTitle = (): string => inOwnScript('Textures/fight/txt_pvp_fail');

const falling = (picture: string, settings: ConstructorParameters<typeof Particles>[0]): Particles => {
  // The given settings come last and win over these defaults. Neither rain nor confetti sets a
  // spread, so both fall over the same 900 by 500.
  const pieces = new Particles({ endScale: 1, spreadX: 900, spreadY: 500, ...settings });
  pieces.picture = picture;
  return pieces;
};

/** Soft rain after a defeat. */
const rain = () =>
  falling('fight:rain', {
    rate: 80,
    limit: 90,
    life: [0.7, 1.1],
    speed: [760, 980],
    direction: [255, 258],
    spin: [0, 0],
  });

/**
 * A victory runs three of these side by side, one for each colour, so rate and limit count per
 * colour: 20 pieces each, 60 together.
 */
const confetti = (colour: string) =>
  falling(`fight:confetti_${colour}`, {
    rate: 6,
    limit: 20,
    life: [3, 4],
    speed: [110, 190],
    direction: [250, 290],
    spin: [-240, 240],
    size: [1, 1.7],
  });

/** The heroes on the roller: at most five after a victory, and two after a defeat. */
function People<Owner>({ y, isWon, bind }: { y: number; isWon: boolean; bind: Bind<Owner, ResultPeople> }): Node {
  // Figures are made for the largest number, and `ResultPeople` gets them by index. After a defeat
  // it also gets 2 * STARS star pictures in one flat list; after a victory none are made. The
  // negative x scale mirrors the figures.
  const count = isWon ? 5 : 2;
  const people = new ResultPeople();
  fill(bind, people);
  return (
    <Box name="people" y={y} has={[people]}>
      {Array.from({ length: count }, (_, index) => (
        <Figure name="hero" anchor={[0.5, 0]} scale={[-0.56, 0.56]} bind={[people.m_models, index]} />
      ))}
      {!isWon &&
        Array.from({ length: count * STARS }, (_, index) => (
          <Picture name="star" frame="fight:star" bindNode={[people.m_stars, index]} />
        ))}
    </Box>
  );
}

/**
 * How a fight ended: above a hanging scroll stands the brushed ring, on its roller stand the player's heroes.
 * Children are placed on the sheet, measured from its upper edge.
 */
export function FightResult<A, B>({
  isWon,
  height,
  ring,
  children,
  button,
  bindPeople,
  bindRibbon,
}: {
  isWon: boolean;
  /**
   * The sheet's height alone; ring and heroes move up with its upper edge.
   */
  height: number;
  /** What hangs in the air; its place is 0, 0. */
  ring: Node;
  /**
   * Its 0, 0 is the middle of the sheet's lower edge.
   */
  button: Node;
  children?: Children;
  bindPeople: Bind<A, ResultPeople>;
  bindRibbon: Bind<B, Label>;
}): Node {
  // The sheet's upper edge. The sheet's middle is at `top - height / 2`, which is -190 for any
  // height, so a higher sheet grows both up and down. With a height of 600, `top` is 110, the
  // sheet reaches from 110 to -490, the ring hangs at 420 and the heroes stand at 122. Children
  // start at the upper edge, so their y is mostly negative.
  const top = height / 2 - 190;
  return (
    <Box name="result" width={750} height={1334} has={[new BannerBelow(), new HidesControls()]}>
      {isWon ? <Mask opacity={158} /> : <Mask opacity={166} fill="#161a27" />}
      {(isWon ? ['gold', 'jade', 'red'].map(confetti) : [rain()]).map((air) => (
        <Box name="air" y={420} has={[air]} />
      ))}
      <Box name="fgContainer">
        <Box name="whole" has={[new FitsScreen(WHOLE)]}>
          <Box name="ring" y={top + 310}>
            {ring}
          </Box>
          <People y={top + 12} isWon={isWon} bind={bindPeople} />
          <Box name="sheet" y={top - height / 2} blocks width={SHEET_WIDTH} height={height}>
            <Part of={isWon ? 'sheet_cinnabar' : 'sheet_ash'} width={SHEET_WIDTH} height={height} />
            <Part of={isWon ? 'ribbon_cinnabar' : 'ribbon_indigo'} y={height / 2} width={isWon ? 420 : 300} height={76}>
              <Text
                width={isWon ? 390 : 270}
                height={62}
                size={38}
                ink={SNOW}
                outline={{ color: isWon ? tones.cinnabar.deep : tones.indigo.deep, width: 4 }}
                bind={bindRibbon}
              />
            </Part>
            <Box name="content" y={height / 2}>
              {children}
            </Box>
            <Box name="foot" y={-height / 2}>
              {button}
            </Box>
          </Box>
        </Box>
      </Box>
    </Box>
  );
}

/** An enemy's tile, with his power below. */
function FoeTile<Owner>({ x, bind }: { x: number; bind: Bind<Owner, FightResultEnemyIcon> }): Node {
  // Each tile has its own component, handed out before its parts are bound; all of them are in
  // place when the tile is returned.
  const icon = new FightResultEnemyIcon();
  fill(bind, icon);
  return (
    <Box name="foe" x={x} has={[icon]}>
      <Part of="panel" width={TILE} height={TILE} color="#f0c9a8" />
      <Picture y={2} width={92} height={92} bind={[icon, 'm_icon']} />
      <Meter y={-44} width={96} thick={false} scale={0.9} tone="cinnabar" bind={[icon, 'm_hpBar']} />
      <Picture name="cross" x={36} y={34} width={44} height={44} frame="main:cross" bindNode={[icon, 'm_cross']} />
      <Text y={-72} width={TILE + 6} height={30} size={22} ink={QUIET} bind={[icon, 'm_powerLabel']} />
    </Box>
  );
}

/**
 * `icons` is filled, not read: entries 0 to 4 receive the new components from left to right, at x
 * = -228 to 228. The caller keeps the array to show its enemies.
 */
export function FoeRow({ y, icons }: { y: number; icons: FightResultEnemyIcon[] }): Node {
  return (
    <Box name="foes" y={y}>
      {[0, 1, 2, 3, 4].map((index) => (
        <FoeTile x={(index - 2) * 114} bind={[icons, index]} />
      ))}
    </Box>
  );
}
