/*
 * Builds the panel for upgrading a building, which stands low on the screen so that the house
 * above stays in view. Three helpers draw its bands from top to bottom: the worth of a load now
 * and after the upgrade, the progress to the next stage, and the hero at work. They return nodes
 * for the tree and bind their parts to the same window object, which fills them in later. Outputs
 * and stage belong to m_upperPart, while the hero slip and the buttons hang directly on the main
 * panel, so the upper part can be handled apart from them.
 */
import { SNOW, tones } from '@art/palette';
import { Box, type Node, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { FitsScreen } from '@game/ui/common/FitsScreen';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { OUTPUT_PLACE, UIBuildingLevelUp } from '@game/ui/UITerritory/UIBuildingLevelUp';
import { Action, Auto, Choice, Disc, Finger, GOOD, HeroFace, Meter, Part, Plaque, QUIET, RedPoint } from '../kit';

const WIDTH = 690;
/**
 * Content is 42 in from either side of the sheet, from -303 to 303.
 */
const INNER = 606;
const HEIGHT = 540;
/**
 * The panel's origin is its centre, so rows are measured down from TOP = 270 or up from -TOP. With
 * a new HEIGHT the upper rows move with the upper edge and the lower ones with the lower edge, and
 * the space between them changes.
 */
const TOP = HEIGHT / 2;
/** The lower edge stands just above the doors of the game. */
const ABOVE_DOORS = 162;
/** A lower screen gets a smaller panel, so that the house can be seen above it. */
const FULL_SIZE_FROM = 1290;

/** What a load of coins is worth: now, and after the next tap. */
function outputs(ui: UIBuildingLevelUp): Node {
  // Both panels are centred OUTPUT_PLACE away from the middle, and this width keeps their outer
  // edges at -303 and 303 whatever that value is. If it were 160, the width would be 286, the left
  // panel would end at -17 and the right one would begin at 17. The constant comes from the
  // window's module, so the window and this layout share one value.
  const width = INNER - OUTPUT_PLACE * 2;
  // Arrow and right panel are grouped as m_nextOutput, so that they can be shown or hidden
  // together, leaving just the present output.
  return (
    <Box name="outputs" y={TOP - 134}>
      <Part of="panel" x={-OUTPUT_PLACE} width={width} height={92} bindNode={[ui, 'm_output']}>
        <Text y={22} width={width - 24} height={32} size={22} ink={QUIET} text={t('caption.outputNow')} />
        <Picture x={-width / 2 + 34} y={-16} width={42} height={42} frame="main:ico_pocke_coin" />
        <Text
          anchor={[0, 0.5]}
          x={-width / 2 + 62}
          y={-16}
          width={118}
          height={42}
          align="left"
          size={34}
          bind={[ui, 'm_addCoinLabel']}
        />
        <Text x={width / 2 - 46} y={-18} width={76} height={30} size={22} ink={QUIET} bind={[ui, 'm_workTimeLabel']} />
        <Box x={0} y={30} bind={[ui, 'm_riseNode']} />
      </Part>
      <Box name="next" bind={[ui, 'm_nextOutput']}>
        <Picture width={48} height={48} frame="main:arrow" />
        <Part of="panel_good" x={OUTPUT_PLACE} width={width} height={92}>
          <Text y={22} width={width - 24} height={32} size={22} ink={GOOD} text={t('caption.afterUpgrade')} />
          <Picture x={-width / 2 + 34} y={-16} width={42} height={42} frame="main:ico_pocke_coin" />
          <Text
            anchor={[0, 0.5]}
            x={-width / 2 + 62}
            y={-16}
            width={190}
            height={42}
            align="left"
            size={34}
            ink={GOOD}
            bind={[ui, 'm_nextCoinLabel']}
          />
        </Part>
      </Box>
    </Box>
  );
}

/** How far the building is on its way to the next stage, where it earns twice as much. */
function stage(ui: UIBuildingLevelUp): Node {
  // The four marks cut the meter into fifths. Their span is 10 shorter than the meter, 5 at either
  // end, which puts them at -178.8, -59.6, 59.6 and 178.8. The meter takes two bindings, one for
  // the progress reached and one for the bar that runs ahead of it. The prize is a group of its
  // own, so its caption and the x2 burst go together.
  return (
    <Box name="stage" y={TOP - 212}>
      <Meter width={INNER} bind={[ui, 'm_upgradeProgBar']} bindAhead={[ui, 'm_upLevelBar']} />
      {[0.2, 0.4, 0.6, 0.8].map((share) => (
        <Part of="bar_mark" x={(share - 0.5) * (INNER - 10)} />
      ))}
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2 + 20}
        width={200}
        height={38}
        align="left"
        size={26}
        ink={SNOW}
        outline={{ color: tones.jade.deep, width: 3.5 }}
        bind={[ui, 'm_lvLabel']}
      />
      <Box x={INNER / 2 - 24} bind={[ui, 'm_stagePrize']}>
        <Text
          anchor={[1, 0.5]}
          x={-42}
          width={130}
          height={34}
          align="right"
          size={22}
          ink={SNOW}
          outline={{ color: tones.lacquer.deep, width: 3.5 }}
          bind={[ui, 'm_stageLabel']}
        />
        <Part of="burst_plum" scale={0.78}>
          <Text
            width={80}
            height={50}
            size={34}
            ink={SNOW}
            outline={{ color: tones.plum.deep, width: 3.5 }}
            text="x2"
          />
        </Part>
      </Box>
    </Box>
  );
}

/** The hero who works here, and the way to send one. */
function hero(ui: UIBuildingLevelUp): Node {
  // Face and empty place share the centre at left + 78 = -225, so they are meant to be shown in
  // turn. The hint text is a child of the empty place and goes with it, but the name and income
  // labels lie in the same area and are bound separately.
  const left = -INNER / 2;
  // The slip's centre is at -270 + 234 = -36, so it covers 22 to -94 and leaves 20 above the level
  // choice, whose top is at -114.
  return (
    <Part of="slip_gold" name="hero" y={-TOP + 234} width={INNER} height={116} bindNode={[ui, 'm_heroSlip']}>
      <HeroFace x={left + 78} y={4} scale={0.82} bind={[ui, 'm_heroItem']} />
      <Tap name="empty" x={left + 78} width={96} height={100} bindNode={[ui, 'm_addHeroSprite']}>
        <Picture width={96} height={100} frame="hero:bg_hero_add_01" />
        <Text anchor={[0, 0.5]} x={62} y={22} width={270} height={60} align="left" size={24} text={t('Extra.empty')} />
      </Tap>
      <Text
        anchor={[0, 0.5]}
        x={left + 140}
        y={36}
        width={262}
        height={36}
        align="left"
        size={27}
        bind={[ui, 'm_heroNameLabel']}
      />
      <Text
        anchor={[0, 0.5]}
        x={left + 140}
        y={8}
        width={262}
        height={28}
        align="left"
        size={22}
        ink={GOOD}
        bind={[ui, 'm_incomeLabel']}
      />
      <Auto anchor={[0, 0.5]} x={left + 140} y={-29} width={274} bind={[ui, 'm_auto']} />
      <Action kind="second" size="S" x={INNER / 2 - 98} width={164} bind={[ui, 'm_addHeroBtn']} />
      <RedPoint x={INNER / 2 - 22} y={34} active={false} bind={[ui, 'm_redPoint']} />
    </Part>
  );
}

/**
 * Raising mainPanel by half its height puts its lower edge on the origin of the box named lower,
 * so the panel keeps standing ABOVE_DOORS when that box is scaled. titleRow draws nothing: it
 * blocks touches in a strip that reaches 46 above the sheet, where the plaque and the round
 * buttons stick out. The choice ends at -103 and the upgrade button begins at -91, so together
 * they fill the inner width with a gap of 12. The buttons for the previous and next building start
 * inactive.
 */
export default prefab(UIBuildingLevelUp, (ui) => (
  <Box name="UIBuildingLevelUp" width={750} height={1334}>
    <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
      <Box name="lower" edges={{ bottom: ABOVE_DOORS, middleX: 0 }} has={[new FitsScreen(FULL_SIZE_FROM)]}>
        <Box name="mainPanel" y={TOP} width={WIDTH} height={HEIGHT} bind={[ui, 'm_mainPanel']}>
          <Part of="sheet" width={WIDTH} height={HEIGHT} blocks bindNode={[ui, 'm_sheet']} />
          <Box name="upper" bind={[ui, 'm_upperPart']}>
            <Box name="titleRow" y={TOP - 2} width={WIDTH} height={96} blocks />
            <Text y={TOP - 66} width={INNER} height={34} size={23} ink={QUIET} bind={[ui, 'm_funcLabel']} />
            {outputs(ui)}
            {stage(ui)}
            <Plaque y={TOP - 2} width={400} bind={[ui, 'm_buildingNameLabel']} />
            <Picture x={-WIDTH / 2 + 92} y={TOP - 2} width={64} height={64} bind={[ui, 'm_jobTypeIcon']} />
            <Disc of="disc_info" x={WIDTH / 2 - 112} y={TOP - 2} scale={0.8} bind={[ui, 'm_infoBtn']} />
            <Disc of="disc_close" x={WIDTH / 2 - 22} y={TOP - 2} bind={[ui, 'm_closeBtn']} />
            <Disc of="disc_back" x={-WIDTH / 2 + 8} y={TOP - 134} active={false} bind={[ui, 'm_prevBtn']} />
            <Disc of="disc_next" x={WIDTH / 2 - 8} y={TOP - 134} active={false} bind={[ui, 'm_nextBtn']} />
          </Box>
          {hero(ui)}
          <Choice
            x={-INNER / 2 + 100}
            y={-TOP + 106}
            width={200}
            height={100}
            texts={['x1', t('Extra.max')]}
            bind={[ui, 'm_lvPowerBtn']}
          />
          <Action size="L" x={106} y={-TOP + 106} width={394} bind={[ui, 'm_upgradeBtn']} />
          <Finger tips={[LeisureTipType.UpGradeBuild, LeisureTipType.DisPatchHero]} bind={[ui, 'finger_spriteAnim']} />
        </Box>
      </Box>
    </Box>
  </Box>
));
