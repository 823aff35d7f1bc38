/*
 * Lays out the full-screen page of one hero: a stage above with the figure, name and arrows, and a
 * sheet below with tabs, properties, star progress, skills and level buttons. Three helper
 * components divide the work with the dialog: role and star sit together on the room box, and tab
 * sits on the tabs box. Their fields are bound from several places in the tree, so the instances
 * are made first and then passed down, also into Who. Controls for different states of the hero
 * share the same spot at the foot of the sheet, and the components reach them through the
 * bindings.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Button, Clip, Figure, type Node, Picture, Plate, prefab, Row, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UIHeroInfo_Role } from '@game/ui/UIHero/HeroInfo/UIHeroInfo_Role';
import { UIHeroInfo_Star } from '@game/ui/UIHero/HeroInfo/UIHeroInfo_Star';
import { UIHeroInfo_Tab } from '@game/ui/UIHero/HeroInfo/UIHeroInfo_Tab';
import { UIHeroInfoDialog } from '@game/ui/UIHero/UIHeroInfoDialog';
import {
  Action,
  Caption,
  Choice,
  Disc,
  Finger,
  HeroProperties,
  Meter,
  makePetals,
  Part,
  Plaque,
  QUIET,
  Skills,
  Stars,
  Tabs,
  TITLE_FONT,
} from '../kit';

/** The player's purse above the page stays in sight. */
const TOP_BAR = 84;
/**
 * The tabs are drawn at scale 0.8, so their width is given as INNER / 0.8, which is 767.5 and
 * comes out at 614 on the page, in line with the rest of the sheet.
 */
const INNER = 614;
/**
 * Rows on the sheet measure from this edge at -307. The level choice, 190 wide, stands at LEFT +
 * 95, half its width further in, so it begins right at the edge and ends at -117, clear of the
 * level button that begins at -98.
 */
const LEFT = -INNER / 2;
/** How far the scroll goes on below the screen's safe part. */
const BELOW = 200;
/** Where the hero's feet are above the scroll. */
const FEET = 60;

/** The hero's name, school and stars, in the upper left corner of the stage. */
function Who({ role, star }: { role: UIHeroInfo_Role; star: UIHeroInfo_Star }): Node {
  // The title has dark ink with a light rim, the reverse of the hero's name above it, which has
  // light ink with a dark rim. The name has its plate behind it, while the title stands beside its
  // tag without one and depends on the rim to be readable.
  const onGold = { color: tones.gold.hi, width: 3.5 };
  return (
    <Box name="who" edges={{ top: 0, left: 0 }} anchor={[0, 1]}>
      <Plate
        anchor={[0, 0.5]}
        x={-40}
        y={-50}
        width={400}
        height={66}
        radius={33}
        fill={tones.lacquer.deep}
        opacity={205}
        bindNode={[role, 'm_namePlate']}
      />
      <Picture x={46} y={-50} width={58} height={58} bind={[role, 'm_typeSprite']} />
      <Text
        anchor={[0, 0.5]}
        x={86}
        y={-49}
        width={400}
        height={60}
        align="left"
        size={42}
        font={TITLE_FONT}
        ink={tones.gold.hi}
        outline={{ color: tones.lacquer.deep, width: 4 }}
        bind={[role, 'm_nameLabel']}
      />
      <Part of="tag" x={70} y={-114} width={100} height={40}>
        <Text width={90} height={34} size={24} ink={SNOW} bind={[role, 'm_typeLabel']} />
      </Part>
      <Text
        anchor={[0, 0.5]}
        x={130}
        y={-114}
        width={385}
        height={40}
        align="left"
        size={24}
        ink={tones.lacquer.dk}
        outline={onGold}
        bind={[role, 'm_titleLabel']}
      />
      <Stars size={46} x={134} y={-164} justify="start" bind={[star, 'm_stars']} />
    </Box>
  );
}

/**
 * At the design height of 1334, taking off the 84 of TOP_BAR leaves 1250, which is exactly the
 * stage of 600 plus the sheet of 650. A change to one of these numbers has to be made up in
 * another, or the two halves overlap or part. The sheet is pinned to the bottom, while the stage
 * has no edges or y of its own here. Both backgrounds run on by BELOW past the lower edge, so that
 * no gap shows under the safe part of the screen.
 */
export default prefab(UIHeroInfoDialog, (ui) => {
  // Gets its parts from three areas: the name, type and title in Who, the figure, bubble and work
  // sign on the stage, and the level plaque on the sheet. The bubble starts hidden.
  const role = new UIHeroInfo_Role();
  // Shared between Who, which binds the row of stars, and the gold slip on the sheet, which binds
  // the icon, the count and the progress meter. On that slip the note for the highest star starts
  // hidden and lies at almost the same x as the button for rising, 224 against 222, so the two are
  // meant to be shown in turn.
  const star = new UIHeroInfo_Star();
  // Unlike role and star, this one is attached to the tabs box and not to the room. The order of
  // the tab items, with the hero first and then equipment and clothes, is the order of their
  // indexes.
  const tab = new UIHeroInfo_Tab();
  // The dialog gets the same instances that the tree below carries. At y 90 the level button, the
  // claim button and the stranger row take up the same space, and none of them is hidden here, so
  // whoever changes the states must switch off the ones that do not apply.
  Object.assign(ui, { m_role: role, m_star: star, m_tab: tab });
  return (
    <Box name="UIHeroInfoDialog" width={750} height={1334}>
      <Box name="page" edges={{ left: 0, right: 0, top: 0, bottom: 0 }}>
        <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
          <Box
            name="room"
            edges={{ left: 0, right: 0, top: TOP_BAR, bottom: 0 }}
            blocks
            has={[role, star]}
            bind={[ui, 'm_room']}
          >
            <Plate fill={tones.kraft.lt} edges={{ left: 0, right: 0, top: 0, bottom: -BELOW }} />
            <Box name="stage" anchor={[0.5, 0]} width={750} height={600} bind={[ui, 'm_stage']}>
              <Box name="view" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} has={[new Clip()]}>
                <Picture
                  anchor={[0.5, 0]}
                  width={750}
                  height={700}
                  edges={{ bottom: 0, middleX: 0 }}
                  bind={[ui, 'm_bgSprite']}
                />
                <Box name="petals" edges={{ top: 0, middleX: 0 }} has={[makePetals(0.7)]} />
              </Box>
              <Box name="hero" edges={{ bottom: FEET, middleX: 0 }}>
                <Picture y={4} frame="hero:footing" />
                <Figure name="model" has={[new Button()]} bind={[role, 'm_model']} />
                <Figure name="effect" figure="Effects/Level" bind={[ui, 'm_effectSkeleton']} />
              </Box>
              <Who role={role} star={star} />
              <Box name="corner" edges={{ top: 48, right: 50 }}>
                <Disc of="disc_close" bind={[ui, 'm_closeBtn']} />
              </Box>
              <Box
                name="work"
                edges={{ top: 6, right: 118 }}
                width={84}
                height={84}
                bind={[role, 'm_DispatchContainer']}
              >
                <Part of="ring" scale={0.9} />
                <Picture width={60} height={60} bind={[role, 'm_buildingModel']} />
                <Caption y={-46} size={22} text={t('Extra.working')} />
              </Box>
              <Box name="arrows" edges={{ middleY: -20, middleX: 0 }}>
                <Disc of="disc_back" x={-330} bind={[ui, 'm_leftBtn']} />
                <Disc of="disc_next" x={330} bind={[ui, 'm_rightBtn']} />
              </Box>
              <Box name="greeting" edges={{ bottom: 92, middleX: 232 }} active={false} bind={[role, 'm_bubble']}>
                <Part of="bubble" width={264} height={112} scale={[1, -1]} />
                <Text width={236} height={92} size={24} bind={[role, 'm_greetingLabel']} />
              </Box>
              <Tap name="reset" edges={{ bottom: 40, left: 10 }} width={90} height={90} bind={[ui, 'm_resetBtn']}>
                <Part of="disc" scale={0.8} />
                <Picture y={4} width={40} height={40} frame="main:refresh" />
                <Caption y={-38} size={20} text={t('hero.resetBtnLabel')} />
              </Tap>
            </Box>
            <Box
              name="sheet"
              anchor={[0.5, 0]}
              width={682}
              height={650}
              edges={{ bottom: 0, middleX: 0 }}
              bind={[ui, 'm_sheet']}
            >
              <Part of="sheet_open" edges={{ left: 0, right: 0, top: 0, bottom: -BELOW }} />
              <Box name="level" edges={{ top: 0, middleX: 0 }}>
                <Plaque width={250} bind={[role, 'm_lvLabel']} />
              </Box>
              <Box name="tabs" edges={{ top: 90, middleX: 0 }} has={[tab]}>
                <Tabs
                  scale={0.8}
                  width={INNER / 0.8}
                  items={[
                    { text: t('Extra.hero') },
                    { text: t('hero.equipment'), icon: 'main:lock' },
                    { text: t('hero.clothes'), icon: 'main:lock' },
                  ]}
                  bind={[tab, 'm_Tabs']}
                />
              </Box>
              <Box name="numbers" edges={{ bottom: 0, middleX: 0 }}>
                <HeroProperties y={448} width={INNER} bind={[ui, 'm_property']} />
                <Part of="slip_gold" y={324} width={INNER} height={90}>
                  <Picture x={LEFT + 64} y={2} width={74} height={74} bind={[star, 'm_icon']} />
                  <Caption x={LEFT + 92} y={-24} width={50} size={22} bind={[star, 'm_HeroNumLabel']} />
                  <Meter
                    x={LEFT + 200}
                    width={160}
                    tone="gold"
                    bind={[star, 'm_progress']}
                    bindText={[star, 'm_progressLabel']}
                  />
                  <Disc of="disc_info" x={112} scale={0.72} bind={[ui, 'm_searchBtn']} />
                  <Action
                    kind="second"
                    size="S"
                    x={222}
                    scale={0.9}
                    width={164}
                    text={t('Extra.rise')}
                    bind={[ui, 'm_upStarBtn']}
                  />
                  <Box name="allStars" x={224} active={false} bind={[ui, 'm_starMaxNode']}>
                    <Text width={150} height={60} size={24} ink={QUIET} text={t('Extra.maxStar')} />
                  </Box>
                </Part>
                <Skills x={LEFT} y={214} size={86} nameWidth={106} gap={18} bind={[ui, 'm_skill']} />
                <Choice
                  x={LEFT + 95}
                  y={90}
                  width={190}
                  height={100}
                  texts={['x1', t('Extra.max')]}
                  bind={[ui, 'm_changeLevelModelBtn']}
                />
                <Action size="L" x={104} y={90} width={404} bind={[ui, 'm_upLvBtn']} />
                <Finger x={104} y={90} bind={[ui, 'finger_spriteAnim']} />
                <Action kind="claim" size="L" y={90} width={404} text={t('Extra.get')} bind={[ui, 'm_exchangeBtn']} />
                <Row name="stranger" y={90} gap={21} bindNode={[ui, 'm_stranger']}>
                  <Text width={380} height={90} size={26} ink={QUIET} bind={[ui, 'm_whereLabel']} />
                  <Action width={206} text={t('Extra.goto')} bind={[ui, 'm_drawBtn']} />
                </Row>
              </Box>
            </Box>
          </Box>
        </Box>
      </Box>
    </Box>
  );
});
