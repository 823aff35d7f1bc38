/*
 * Lays out a gift card: a box with a hero on the left, and on the right the description, up to
 * three rewards, a button and the remaining time. The hero has two versions, one standing in the
 * open box and one that keeps peeping out under the lid, each in a node of its own for the card to
 * switch. Rewards and plus signs are bound by place into arrays on the card.
 */
import { SNOW } from '@art/palette';
import { Box, Clip, Figure, forever, moveTo, type Node, Picture, prefab, Row, run, Text, wait } from '@engine';
import { t } from '@game/Common/i18n';
import { UILimitGiftItem } from '@game/ui/UIGift/UILimitGiftItem';
import { Action, Caption, Goods, HeroFace, onPicture, Part } from '../../kit';

export const PACK = { width: 616, height: 360 };

/** The box stands on the left; words and presents have the rest. */
const BOX = { x: -196, y: -118, scale: 0.46 };
/**
 * Runs from -86 to 286, which ends 22 short of the card's right edge at 308.
 */
const WORDS = { x: 100, width: 372 };
/**
 * Three tiles, two plus signs of 26 and four gaps of 8 come to 348, which fits the 372 of the row.
 * That holds while a place shows either its hero or its goods, not both.
 */
const TILE = 88;
/** Above the rim of the box there is room for a hero. */
const ROOM = { width: 216, height: 270 };

/** Lets a hero come up out of the box, look round and go down again. */
function peeps(somebody: Node): Node {
  // The resting place is read once, before the first move. Both moves go to fixed points, so the
  // figure can't drift over many rounds: here it goes from -323 up to -237 and back.
  const { x, y } = somebody;
  run(somebody, forever(wait(2.2), moveTo(0.25, x, y + 86), wait(1.1), moveTo(0.12, x, y)));
  return somebody;
}

/**
 * Place 0 has no plus sign in front, so the sign before place 1 is number 0 in the card's list.
 */
const places = [0, 1, 2];

/**
 * The room ends at -110, below the rim of the box at about -75, so the box picture drawn after it
 * hides the line where the hero is cut off. The two buttons share one spot, so one at a time
 * should be visible.
 */
export default prefab(UILimitGiftItem, (card) => (
  <Box name="UILimitGiftItem" {...PACK}>
    <Picture {...PACK} bind={[card, 'm_bg']} />
    <Part of="glow" x={BOX.x} y={20} scale={[2.4, 2.6]} color="#fff3c4" opacity={170} />
    <Box name="room" x={BOX.x} y={BOX.y + ROOM.height / 2 + 8} {...ROOM} has={[new Clip()]}>
      <Box name="open" bind={[card, 'm_open']}>
        <Figure y={-ROOM.height / 2 - 6} scale={0.6} playing="idle" bind={[card, 'm_hero']} />
      </Box>
      <Box name="shut" bind={[card, 'm_shut']}>
        {peeps(
          <Box name="peeping" y={-ROOM.height / 2 - 188}>
            <Figure scale={0.6} playing="idle" bind={[card, 'm_peeping']} />
            <Picture y={250} width={500 * BOX.scale} height={190 * BOX.scale} frame="firstRecharge:box_cover" />
          </Box>,
        )}
      </Box>
    </Box>
    <Picture {...BOX} width={470} height={186} frame="firstRecharge:open_box" />
    <Text
      x={WORDS.x}
      y={118}
      width={WORDS.width}
      height={104}
      size={25}
      lineHeight={28}
      align="left"
      ink={SNOW}
      outline={onPicture.outline}
      bind={[card, 'm_descLabel']}
    />
    <Row
      name="rewards"
      x={WORDS.x}
      y={14}
      width={WORDS.width}
      height={TILE}
      gap={8}
      justify="center"
      resizes={false}
      bind={[card, 'm_rewards']}
    >
      {places.map((place) => [
        place > 0 && (
          <Box name="plus" width={26} height={TILE} bind={[card.m_plus, place - 1]}>
            <Caption width={26} size={36} text="+" />
          </Box>
        ),
        <Box name="hero" width={TILE} height={TILE} bind={[card.m_heroPlaces, place]}>
          <HeroFace scale={TILE / 120} bind={[card.m_heroes, place]} />
        </Box>,
        <Goods size={TILE} blocks bind={[card.m_goods, place]} />,
      ])}
    </Row>
    <Action kind="video" x={WORDS.x} y={-84} width={290} text={t('limitGift.freeGet')} bind={[card, 'm_adBtn']} />
    <Action kind="claim" x={WORDS.x} y={-84} width={290} bind={[card, 'm_freeBtn']} />
    <Text
      x={WORDS.x}
      y={-151}
      width={WORDS.width}
      height={28}
      size={20}
      ink={SNOW}
      outline={onPicture.outline}
      bind={[card, 'm_timeLabel']}
    />
  </Box>
));
