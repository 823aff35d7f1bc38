import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Rich, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { FitsScreen } from '@game/ui/common/FitsScreen';
import { UITreasury } from '@game/ui/UITreasury/UITreasury';
import { Caption, Disc, Mask, onPicture, Part, Person, Plaque } from '../kit';
import card from '../UI_Items/Treasury/UITreasuryItem';

const BOARD = { width: 650, height: 800 };
const STEP = { x: 193, y: 180 };
/** Column and row of each card, clockwise from the upper left. */
const RING = [
  [0, 0],
  [1, 0],
  [2, 0],
  [2, 1],
  [2, 2],
  [2, 3],
  [1, 3],
  [0, 3],
  [0, 2],
  [0, 1],
];

/** Bulbs along the frame, every second of them. */
function bulbs(parity: number) {
  const { width, height } = BOARD;
  const across = Array.from({ length: 13 }, (_, index) => -width / 2 + 26 + index * ((width - 52) / 12));
  const up = Array.from({ length: 14 }, (_, index) => -height / 2 + 22 + (index + 1) * ((height - 44) / 15));
  const places = [
    ...across.flatMap((x) => [
      [x, height / 2 - 22],
      [x, -height / 2 + 22],
    ]),
    ...up.flatMap((y) => [
      [-width / 2 + 24, y],
      [width / 2 - 24, y],
    ]),
  ];
  return places
    .filter((_, index) => Math.floor(index / 2) % 2 === parity)
    .map(([x, y]) => <Picture x={x} y={y} width={48} height={48} frame="treasury:bulb_on" />);
}

const clock = { width: 150, height: 34, size: 25, ink: tones.gold.hi } as const;

export default prefab(UITreasury, (ui) => {
  ui.m_itemPrefab = card;
  ui.m_points = RING.map(([column, row]) => ({ x: (column - 1) * STEP.x, y: (1.5 - row) * STEP.y }));
  const lights = {
    even: <Box name="even">{bulbs(0)}</Box>,
    odd: (
      <Box name="odd" opacity={0}>
        {bulbs(1)}
      </Box>
    ),
  };
  ui.m_bulbs = lights;
  return (
    <Box name="UITreasury" width={750} height={1334}>
      <Mask />
      <Box name="fgContainer" width={BOARD.width} height={BOARD.height} blocks>
        <Box name="room" y={-40} has={[new FitsScreen(BOARD.height + 360)]}>
          <Person who="abacus" y={BOARD.height / 2 - 6} scale={0.62} trick="win" rest={3} />
          <Picture width={BOARD.width} height={BOARD.height} frame="treasury:frame" />
          {[lights.even, lights.odd]}
          <Box name="cards" bind={[ui, 'm_content']} />
          <Tap name="draw" y={32} width={180} height={190} bind={[ui, 'm_drawBtn']}>
            <Picture width={184} height={196} frame="treasury:start" />
            <Text
              y={14}
              width={130}
              height={54}
              size={44}
              ink={SNOW}
              outline={{ color: tones.cinnabar.deep, width: 5 }}
              bind={[ui, 'm_startLabel']}
            />
            <Picture name="video" y={-34} width={46} height={46} frame="main:video" bindNode={[ui, 'm_videoSign']} />
            <Picture
              name="ingot"
              x={-26}
              y={-32}
              width={40}
              height={40}
              frame="main:ico_ingot_01"
              bindNode={[ui, 'm_ingot']}
            />
            <Text
              y={-32}
              width={110}
              height={32}
              size={24}
              ink={tones.gold.hi}
              outline={{ color: tones.cinnabar.deep, width: 3.5 }}
              bind={[ui, 'm_priceLabel']}
            />
          </Tap>
          <Part of="counter" name="rest" y={32} width={170} height={52} active={false} bindNode={[ui, 'm_btnCdNode']}>
            <Text {...clock} bind={[ui, 'm_cdLabel']} />
          </Part>
          <Caption y={-92} width={180} ink={tones.kraft.lt} text={t('caption.drawsLeft')} />
          <Text
            y={-132}
            width={170}
            height={44}
            size={33}
            ink={tones.gold.hi}
            outline={onPicture.outline}
            bind={[ui, 'm_getTimeLabel']}
          />
          <Plaque y={BOARD.height / 2 - 2} width={330} text={t('treasury.titleLabel')} />
          <Disc of="disc_close" x={BOARD.width / 2 - 4} y={BOARD.height / 2} bind={[ui, 'm_closeBtn']} />
          <Caption x={-110} y={-BOARD.height / 2 - 50} width={240} text={t('treasury.tipLabel')} />
          <Part of="counter" x={104} y={-BOARD.height / 2 - 50} width={180} height={50}>
            <Text {...clock} bind={[ui, 'm_refreshTimeLabel']} />
          </Part>
          <Rich y={-BOARD.height / 2 - 102} width={700} height={40} size={22} bind={[ui, 'm_RichText']} />
        </Box>
      </Box>
    </Box>
  );
});
