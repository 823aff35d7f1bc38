/*
 * Lays out a board game round a pond, with the board above and a panel with the dial below. The
 * cells are built from a table of screen places, and each gets an item that the dialog's class
 * keeps in the same order. The pond's own component holds the picture and the board, while the
 * dial, buttons and labels are bound to the dialog's class. Depth on the board comes from the
 * height on the screen: what is lower is larger and in front.
 */
import { INK, SNOW, tones } from '@art/palette';
import { Box, Figure, Picture, Plate, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { videoSign } from '@game/Common/videoSign';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { ChessPond } from '@game/ui/UIJianghu/ChessPond';
import { PondDuck } from '@game/ui/UIJianghu/PondDuck';
import { UIJumpingChessDialog } from '@game/ui/UIJianghu/UIJumpingChessDialog';
import { UIJumpingChessItem } from '@game/ui/UIJianghu/UIJumpingChessItem';
import { Action, Disc, onPicture, Part, Person, Plaque } from '../kit';

/**
 * The pond's room starts this far below the upper edge of the safe area.
 */
const TOP_BAR = 84;
/**
 * Also the lower edge of the pond's room, so that room and panel meet without a gap.
 */
const PANEL = 214;
/** How far lacquer goes on below the panel, for phones with a line at the lower edge. */
const BELOW = 140;

/** Places of the cells on the usual screen, from its upper left: up the left side, and round the pond. */
const CELLS = [
  [80, 908],
  [66, 800],
  [84, 700],
  [70, 604],
  [92, 512],
  [118, 416],
  [222, 398],
  [324, 408],
  [426, 398],
  [528, 408],
  [632, 416],
  [660, 512],
  [682, 604],
  [666, 700],
  [684, 800],
  [670, 908],
  [648, 1020],
  [538, 1032],
  [430, 1022],
  [320, 1032],
  [212, 1022],
  [102, 1020],
] as const;
/** The cells with the figures on them, from 262 down to 1112. */
const BOARD = { height: 850, middle: 687 };
/**
 * Turns a place counted from the screen's upper left, y downwards, into one on the board, counted
 * from its middle, y upwards. The middle is (262 + 1112) / 2 = 687, so the first cell, [80, 908],
 * goes to x -295 and y -221.
 */
const place = (x: number, y: number) => ({ x: x - 375, y: BOARD.middle - y });
/** What is nearer is larger, and stands in front. */
const nearness = (y: number) => (36 + (y - 398) / 60) / 44;

/**
 * Builds one cell and gives its item to the dialog. A cell at y 398 is drawn at 36 / 44, about
 * 0.82, and one at y 878 at exactly 1. The same y serves as zIndex; the largest is 1032, so the
 * coins at 1900 and the dice at 2000 stay above all cells.
 */
function stake(ui: UIJumpingChessDialog, index: number) {
  const [x, y] = CELLS[index];
  const item = new UIJumpingChessItem();
  // Kept at the index of the place in CELLS, so the order of that table is the order of the cells
  // for the dialog; the node's name counts from 1 instead.
  ui.m_cells[index] = item;
  return (
    <Box name={`cell${index + 1}`} {...place(x, y)} scale={nearness(y)} zIndex={y} has={[item]}>
      <Picture y={-56} opacity={190} frame="JumpingChess:ripple" bindNode={[item, 'm_ripple']} />
      <Picture frame="JumpingChess:stake" bind={[item, 'm_stake']}>
        <Box name="load" bind={[item, 'm_load']}>
          <Picture y={18} width={62} height={62} bind={[item, 'm_icon']} />
          <Text size={35} outline={{ color: SNOW, width: 4 }} bind={[item, 'm_label']} />
        </Box>
      </Picture>
    </Box>
  );
}

/**
 * Puts a label on a circle of radius 112, with the angle in degrees from the top, positive to the
 * left. So 74 gives about x -108 and y 31, 0 gives the top, and -74 mirrors the first.
 */
const range = (angle: number, text: string) => {
  const turn = (angle * Math.PI) / 180;
  return (
    <Text
      x={-112 * Math.sin(turn)}
      y={112 * Math.cos(turn)}
      size={25}
      ink={SNOW}
      outline={onPicture.outline}
      text={text}
    />
  );
};

/**
 * The die and the video sign both lie in the middle of the button and both start visible; which
 * one is seen is up to the class that holds their nodes. The labels of the ranges are fixed and do
 * not turn with the pointer.
 */
const dial = (ui: UIJumpingChessDialog) => (
  <Box name="dial" y={-35}>
    <Picture frame="JumpingChess:dial" />
    {[range(74, '1-2'), range(0, '3-4'), range(-74, '5-6')]}
    <Picture name="pointer" frame="JumpingChess:pointer" bindNode={[ui, 'm_pointer']} />
    <Tap name="throw" width={150} height={150} bind={[ui, 'm_diceBtn']}>
      <Picture frame="JumpingChess:throw" />
      <Picture name="dice" y={6} width={92} height={92} frame="JumpingChess:ico_dice_01" bindNode={[ui, 'm_dice']} />
      <Picture name="video" width={76} height={76} frame={videoSign('main:plus')} bindNode={[ui, 'm_video']} />
      <Text
        name="left"
        x={36}
        y={-38}
        size={32}
        ink={tones.gold.hi}
        outline={{ color: INK, width: 4.5 }}
        bind={[ui, 'm_diceLabel']}
      />
    </Tap>
  </Box>
);

/**
 * Spread before a label's own settings, so those win: the hint sets its size to 23 and the waiting
 * time its ink to gold.
 */
const quiet = { size: 21, ink: tones.kraft.lt } as const;

export default prefab(UIJumpingChessDialog, (ui) => {
  // Made before the nodes, because the room carries it as a component while the picture and the
  // board inside are bound to its fields. All three must be the same object.
  const pond = new ChessPond(BOARD.height, 100, 330);
  // The lacquer plate is centred at -107 - 70 + 4 = -173, so its top is at -103 and tucks 4 under
  // the panel, which hides the seam. On the right the hint covers the same corner as the video
  // button and its two labels, so the dialog has to choose between them.
  return (
    <Box name="UIJumpingChessDialog" width={750} height={1334} blocks>
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="room" edges={{ left: 0, right: 0, top: TOP_BAR, bottom: PANEL }} has={[pond]}>
          <Picture name="pond" width={750} height={1700} frame="Textures/jianghu/pond" bindNode={[pond, 'm_picture']} />
          <Box name="board" bind={[pond, 'm_board']}>
            {[
              [496, 560, 9],
              [476, 596, 11],
            ].map(([x, y, rest]) => (
              <Picture {...place(x, y)} frame="JumpingChess:duck" has={[new PondDuck(rest)]} />
            ))}
            <Picture {...place(384, 740)} frame="JumpingChess:islet" />
            <Person who="carp" {...place(372, 736)} scale={0.62} bind={[ui, 'm_angler']} />
            {CELLS.map((_, index) => stake(ui, index))}
            <Box name="piece" bind={[ui, 'm_piece']}>
              <Person who="cracker" scale={0.42} trick="win" rest={5} />
            </Box>
            <Box name="coins" scale={1.5} zIndex={1900} bind={[ui, 'm_coins']} />
            <Box name="roll" {...place(375, 890)} zIndex={2000}>
              <Figure figure="Effects/Dice" active={false} bind={[ui, 'm_rolling']} />
              <Picture width={150} height={156} active={false} bind={[ui, 'm_face']} />
            </Box>
          </Box>
          <Box name="title" edges={{ top: 44, middleX: 0 }}>
            <Plaque width={300} text={t('Extra.jumpChess')} />
            <Disc of="disc_close" x={321} bind={[ui, 'm_closeBtn']} />
          </Box>
        </Box>
        <Box name="panel" height={PANEL} edges={{ left: 0, right: 0, bottom: 0 }} blocks>
          <Plate y={-PANEL / 2 - BELOW / 2 + 4} width={750} height={BELOW} fill={tones.lacquer.dk} />
          <Part of="bottom_bar" width={750} height={PANEL} />
          <Part of="clouds" y={-20} />
          {dial(ui)}
          <Box name="rules" x={-258} y={40}>
            <Disc of="disc_info" x={-50} bind={[ui, 'm_infoBtn']} />
            <Text x={52} width={110} height={40} size={27} ink={tones.kraft.lt} text={t('Extra.rule')} />
          </Box>
          <Text
            name="hint"
            x={258}
            y={6}
            width={200}
            height={120}
            {...quiet}
            size={23}
            lineHeight={32}
            text={t('caption.pointer')}
            bind={[ui, 'm_hintLabel']}
          />
          <Action kind="video" size="S" x={258} y={34} width={206} bind={[ui, 'm_videoBtn']} />
          <Text x={258} y={-32} width={206} height={32} {...quiet} bind={[ui, 'm_videosLabel']} />
          <Text x={258} y={-66} width={206} height={32} {...quiet} ink={tones.gold.hi} bind={[ui, 'm_waitLabel']} />
        </Box>
      </Box>
    </Box>
  );
});
