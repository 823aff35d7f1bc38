import { SNOW, tones } from '@art/palette';
import { cardSize } from '@art/people/cardSize';
import { Box, Figure, Grid, type Node, Particles, Picture, prefab, Row, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { CoversScreen, FitsScreen } from '@game/ui/common/FitsScreen';
import { DrawnHeroes } from '@game/ui/UIGetReward/DrawnHeroes';
import { GroupPhoto } from '@game/ui/UIGetReward/GroupPhoto';
import { UIGetRewardDialog } from '@game/ui/UIGetReward/UIGetRewardDialog';
import { Action, HeroCard, onPicture, Part, Plaque, Recorder, TITLE_FONT } from '../kit';
import heroItem from '../UI_Items/UIHeroItem';

/** What has to fit on the screen, from the row of cards to the hint. */
const STAGE = 1290;
/** The card in the air is the only thing at full size. */
const CARD = 2;
const DRAWN = 0.68;

const words = { ink: tones.gold.hi, outline: onPicture.outline };

const makeDust = () =>
  new Particles({
    picture: 'shop:twinkle',
    rate: 16,
    limit: 40,
    life: [1, 2.4],
    speed: [0, 24],
    direction: [60, 120],
    spin: [-20, 20],
    size: [0.3, 1.3],
    endScale: 0.2,
    spreadX: 700,
    spreadY: 1000,
  });

/** The cards that have been dealt, with a place for the next one. */
function drawn(cards: DrawnHeroes): Node {
  cards.m_itemPrefab = heroItem;
  cards.step = 136;
  cards.cardScale = DRAWN;
  return (
    <Box name="drawn" y={543} has={[cards]}>
      <Box name="row" bind={[cards, 'm_row']}>
        <Picture name="next" frame="shop:next_hero" width={128} height={168} bindNode={[cards, 'm_nextPlace']} />
      </Box>
    </Box>
  );
}

const PHOTO = { y: 325, width: 700, height: 640 };
const WRITING = -284;
const ROOM_HEIGHT = 1700;

export default prefab(UIGetRewardDialog, (ui) => {
  ui.m_itemPrefab = heroItem;
  ui.m_drawn = new DrawnHeroes();
  ui.m_photo = new GroupPhoto();
  const everywhere = { left: 0, right: 0, top: 0, bottom: 0 };
  return (
    <Box name="UIGetRewardDialog" width={750} height={1334}>
      <Box name="mask" edges={everywhere} blocks>
        <Picture
          name="room"
          width={750}
          height={ROOM_HEIGHT}
          frame="Textures/shop/chest_room"
          has={[new CoversScreen(ROOM_HEIGHT)]}
        />
      </Box>
      <Box name="fgContainer">
        <Box name="stage" has={[new FitsScreen(STAGE)]}>
          {drawn(ui.m_drawn)}
          <Box name="photo" active={false} has={[ui.m_photo]}>
            <Picture {...PHOTO} frame="Textures/shop/photo">
              <Text
                y={WRITING}
                width={620}
                height={44}
                size={27}
                font={TITLE_FONT}
                ink={tones.lacquer.dk}
                text={t('caption.groupPhoto')}
              />
            </Picture>
            <Box name="behind" bind={[ui.m_photo, 'm_behind']} />
          </Box>
          <Box name="chestPlace" bind={[ui, 'm_chestPlace']}>
            <Part of="glow" y={-159} scale={[6.4, 0.9]} color="#120c1c" />
            <Figure name="chest" scale={1.06} figure="Effects/Chest" bind={[ui, 'm_chest']}>
              <Text name="count" width={50} height={44} size={36} ink={SNOW} bind={[ui, 'm_countLabel']} />
            </Figure>
          </Box>
          <Box name="front" active={false} bind={[ui.m_photo, 'm_front']} />
          <Box name="dust" y={90} has={[makeDust()]} />
          <Box name="holder" active={false} bind={[ui, 'm_cardHolder']}>
            <Box angle={3} scale={CARD}>
              <Box name="turning" bind={[ui, 'm_turning']}>
                <Picture name="back" width={cardSize.width} height={cardSize.height} bind={[ui, 'm_back']} />
                <Box name="face" bind={[ui, 'm_face']}>
                  <HeroCard bind={[ui, 'm_card']} />
                  <Part
                    of="burst_cinnabar"
                    x={cardSize.width / 2 - 14}
                    y={cardSize.height / 2 - 14}
                    angle={-12}
                    scale={0.6}
                    bindNode={[ui, 'm_newBadge']}
                  >
                    <Text width={72} height={44} size={34} ink={SNOW} text={t('caption.newHero')} />
                  </Part>
                </Box>
              </Box>
            </Box>
          </Box>
          <Box name="heroInfo" y={-235} active={false} bind={[ui, 'm_heroInfo']}>
            <Part of="ribbon_cinnabar" width={290} height={62} bind={[ui, 'm_ribbon']}>
              <Text
                y={2}
                width={250}
                height={50}
                size={33}
                ink={SNOW}
                outline={onPicture.outline}
                bind={[ui, 'm_qualityLabel']}
              />
            </Part>
            <Text name="owned" y={-344} width={500} height={40} size={26} {...words} bind={[ui, 'm_numLabel']} />
          </Box>
          <Box name="result" active={false} bind={[ui, 'm_result']}>
            <Plaque y={-46} width={420} text={t('Extra.youEarn')} />
            <Grid name="cards" y={-282} columns={5} gap={12} bind={[ui, 'm_resultItems']} />
          </Box>
          <Text
            name="hint"
            y={-629}
            width={600}
            height={42}
            size={27}
            ink="#f0e3c8"
            outline={onPicture.outline}
            text={t('Extra.clickAnyWhere')}
            bind={[ui, 'm_areaLabel']}
          />
          <Part
            of="white"
            name="flash"
            width={2000}
            height={3000}
            color={SNOW}
            active={false}
            bindNode={[ui.m_photo, 'm_flash']}
          />
          <Tap name="leave" width={2000} height={3000} bind={[ui, 'm_areaBtn']} />
          <Recorder x={320} y={-60} bind={[ui, 'm_recorder']} />
          <Row name="buttons" y={-542} gap={30} bind={[ui, 'm_buttons']}>
            <Action name="again" kind="video" size="L" text={t('Extra.getAgain')} bind={[ui, 'm_adAgainBtn']} />
            <Action name="close" size="L" text={t('Extra.confirm')} bind={[ui, 'm_closeBtn']} />
          </Row>
        </Box>
      </Box>
    </Box>
  );
});
