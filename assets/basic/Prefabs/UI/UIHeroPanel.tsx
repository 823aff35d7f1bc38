/*
 * Lays out the page of heroes: a header with the count and the exchange button, and below it a
 * sheet with one long scroll. The scroll's column stacks a note for an empty collection, the grid
 * of owned heroes, the heading and grid of those not yet met, and a small drawn figure at the end.
 * Both grids start empty and are bound to the panel, which also gets the card prefab. The test
 * buttons start hidden.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Column, Grid, Picture, prefab, Rich, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Scribbler } from '@game/ui/UIHero/Scribbler';
import { UIHeroPanel } from '@game/ui/UIHero/UIHeroPanel';
import { Action, Heading, Page, Part, Person, Plaque, QUIET } from '../kit';
import card from '../UI_Items/UIHeroItem';

/**
 * The same width that the sheet and the scroll get from their edges: 750 less 16 on either side is
 * 718. On a wider screen those two grow with their edges, while the column keeps this width.
 */
const WIDTH = 718;
/** Where the roller of the sheet lies below the top bar. */
const ROLLER = 128;
/**
 * Shared by both grids, so that owned and locked cards line up. Two gaps of 22 leave 616 of the
 * 660 for three columns, about 205 each. The const assertion keeps 'start' a literal type instead
 * of a plain string when the object is spread into Grid.
 */
const grid = { columns: 3, gap: 22, rowGap: 34, padding: 0, width: 660, align: 'start' } as const;
const onLight = { color: tones.gold.hi, width: 4 };

/**
 * In the column, the note, the grids and the heading follow one another, so what is shown above
 * decides where the next one begins. The note for an empty collection and the locked heading are
 * not hidden here; the panel holds both and has to switch them.
 */
export default prefab(UIHeroPanel, (ui) => {
  ui.m_cardPrefab = card;
  // Made ahead of the tree because three things need the same instance: the panel, the box that
  // carries it, and the binding of the figure. That figure starts hidden.
  const scribbler = new Scribbler();
  ui.m_scribbler = scribbler;
  return (
    <Page name="UIHeroPanel">
      <Picture
        name="shrine"
        width={750}
        height={700}
        frame="Textures/hero/bg_hero_yellow_01"
        edges={{ top: -274, middleX: 0 }}
      />
      <Part of="sheet_open" edges={{ left: 16, right: 16, top: ROLLER, bottom: -80 }} />
      <Scroll name="heroes" edges={{ left: 16, right: 16, top: ROLLER + 22, bottom: 0 }} bind={[ui, 'm_scrollView']}>
        <Column name="all" anchor={[0.5, 1]} width={WIDTH} gap={26}>
          <Box height={14} />
          <Box name="nobody" width={620} height={300} bind={[ui, 'm_nobody']}>
            <Rich y={60} width={600} size={30} ink={QUIET} text={t('Extra.emptyHeroAssign')} />
            <Action size="L" y={-70} text={t('Extra.goto')} bind={[ui, 'm_drawBtn']} />
          </Box>
          <Grid name="owned" {...grid} bind={[ui, 'm_ownedGrid']} />
          <Box name="lockedHeading" width={660} height={50} bind={[ui, 'm_lockedHeading']}>
            <Heading width={660} text={t('hero.notYetMet')} />
          </Box>
          <Grid name="locked" {...grid} bind={[ui, 'm_lockedGrid']} />
          <Box name="inky" height={30} has={[scribbler]}>
            <Person who="ink" scale={0.42} active={false} bind={[scribbler, 'm_figure']} />
          </Box>
        </Column>
      </Scroll>
      <Box name="header" width={750} height={100} edges={{ top: 10, middleX: 0 }}>
        <Picture x={-342} y={-20} width={54} height={54} frame="main:hero" />
        <Text
          anchor={[0, 0.5]}
          x={-313}
          y={-18}
          width={82}
          height={34}
          align="left"
          size={23}
          ink={tones.lacquer.dk}
          outline={onLight}
          text={t('Extra.had')}
        />
        <Text
          anchor={[0, 0.5]}
          x={-219}
          y={-18}
          width={84}
          height={44}
          align="left"
          size={28}
          ink={SNOW}
          outline={{ color: tones.lacquer.deep, width: 4.5 }}
          bind={[ui, 'm_countLabel']}
        />
        <Plaque width={250} text={t('Extra.hero')} />
        <Action
          kind="second"
          size="S"
          x={250}
          width={196}
          icon="main:refresh"
          text={t('Extra.exchange')}
          bind={[ui, 'm_exchangeBtn']}
        />
      </Box>
      <Box name="test" edges={{ bottom: 50, middleX: 0 }} active={false} bind={[ui, 'm_testButtons']}>
        <Action kind="second" size="S" x={-100} text="+1 hero" bind={[ui, 'm_testNewBtn']} />
        <Action kind="second" size="S" x={100} text="+1 each" bind={[ui, 'm_testCopiesBtn']} />
      </Box>
    </Page>
  );
});
