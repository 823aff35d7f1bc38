/*
 * Lays out the dialog in which a hero rises by a star: the stars now and next, four gains with old
 * and new values, five slots for the copies it costs, and the button. Above the window stand the
 * hero and an angler with the prize, which a StarPrize component ties together. A second panel for
 * choosing candidates is added after the window is built and starts hidden. The builder fills the
 * dialog's m_gains and m_slots as it goes, and the dialog later writes to the labels through them.
 */
import { tones } from '@art/palette';
import { Box, Figure, Grid, type Node, Picture, prefab, Row, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { StarPrize } from '@game/ui/UIHero/StarPrize';
import { type StarGain, UIHeroStarDialog } from '@game/ui/UIHero/UIHeroStarDialog';
import { Action, Copies, Dialog, Disc, GOOD, Heading, Part, Person, QUIET, Stars } from '../kit';
import candidate from '../UI_Items/UIHeroExchangeItem';

const HEIGHT = 740;
const INNER = 614;
const TOP = HEIGHT / 2;
/**
 * The hero and the angler have their feet at 354, which is 16 below the upper edge at 370.
 */
const ROLLER = TOP - 16;
/**
 * The selection panel is anchored at its foot, so its inner box is raised by half of this, 180,
 * and positions inside count from the middle again.
 */
const PANEL = 360;
/**
 * Each slot is bound by its index into ui.m_slots, so this number also decides how many entries
 * that array gets.
 */
const SLOTS = 5;

/** What a star makes better, from the top. */
const GAINS = [
  { kind: 'level', icon: 'main:up', text: 'hero.LvLimit' },
  { kind: 'income', icon: 'main:coin', text: 'hero.Income' },
  { kind: 'attack', icon: 'main:sword', text: 'hero.Attack' },
  { kind: 'health', icon: 'main:heart', text: 'hero.HP' },
] as const;

function Gain({ gain, y, icon, text }: { gain: StarGain; y: number; icon: string; text: string }): Node {
  // Columns are set from the half width of 307: the icon stands at -273 and the new value ends at
  // 285. The old value ends at 74 and the new one begins at 139, which leaves room for the arrow,
  // 34 wide at 112.
  const edge = INNER / 2;
  return (
    <Box name="gain" y={y}>
      <Picture x={-edge + 34} width={42} height={42} frame={icon} />
      <Text
        anchor={[0, 0.5]}
        x={-edge + 66}
        width={190}
        height={40}
        align="left"
        size={26}
        ink={tones.lacquer.lt}
        text={text}
      />
      <Text anchor={[1, 0.5]} x={74} width={130} height={40} align="right" size={28} bind={[gain, 'now']} />
      <Picture x={112} width={34} height={34} frame="main:arrow" />
      <Text
        anchor={[1, 0.5]}
        x={edge - 22}
        width={146}
        height={44}
        align="right"
        size={32}
        ink={GOOD}
        bind={[gain, 'next']}
      />
    </Box>
  );
}

export default prefab(UIHeroStarDialog, (ui) => {
  ui.m_candidatePrefab = candidate;
  // The component sits on the prize picture, but its angler and rod tip are bound from other
  // guests, so it has to exist before the list of guests is made.
  const prize = new StarPrize();
  ui.m_prize = prize;
  const guests = [
    <Part of="glow" x={20} y={TOP + 170} scale={4.4} color="#ffd98a" opacity={190} />,
    <Figure name="hero" x={-236} y={ROLLER} scale={[-0.8, 0.8]} playing="idle" bind={[ui, 'm_model']} />,
    <Person who="angler" x={246} y={ROLLER} scale={0.74} bind={[prize, 'm_angler']} />,
    <Box name="rod">
      <Box name="tip" x={25} y={360} bind={[prize, 'm_tip']} />
    </Box>,
    <Picture name="prize" anchor={[0.5, 1]} frame="hero:star_prize" has={[prize]} />,
  ];
  // From here on this name means the dialog's node and hides the browser's global window within
  // the builder.
  const window = (
    <Dialog
      height={HEIGHT}
      title={t('Extra.riseStar')}
      guests={{ who: guests, room: 300 }}
      bindClose={[ui, 'm_closeBtn']}
      bindPanel={[ui, 'm_sheet']}
    >
      <Stars size={46} x={-170} y={TOP - 86} bind={[ui, 'm_nowStars']} />
      <Picture y={TOP - 86} width={50} height={50} frame="main:arrow" />
      <Stars size={46} x={170} y={TOP - 86} bind={[ui, 'm_nextStars']} />
      <Part of="panel" y={TOP - 240} width={INNER} height={232} />
      {GAINS.map(({ kind, icon, text }, index) => {
        // Starts as an empty object under a cast; its now and next are filled by the bindings of
        // the two labels in Gain. Until those have run, reading either gives undefined.
        const gain = {} as StarGain;
        // Stored by kind and not by index, so the rows can change their order without mixing up
        // the values.
        ui.m_gains[kind] = gain;
        // Rows are 58 apart, from y 217 for the first to 43 for the fourth. Four of them make up
        // 232, the height of the panel behind, so a fifth gain would need a taller panel.
        return <Gain gain={gain} y={TOP - 153 - index * 58} icon={icon} text={t(text)} />;
      })}
      <Heading y={TOP - 388} width={INNER} text={t('Extra.riseCost')} />
      <Row name="slots" y={TOP - 480} width={INNER} gap={11} justify="center" resizes={false} bind={[ui, 'm_slotRow']}>
        {Array.from({ length: SLOTS }, (_, index) => (
          <Copies bind={[ui.m_slots, index]} />
        ))}
      </Row>
      <Text
        y={TOP - 570}
        width={INNER}
        height={30}
        size={23}
        ink={QUIET}
        text={t('hero.copiesFrom')}
        bind={[ui, 'm_hintLabel']}
      />
      <Action size="L" y={TOP - 650} width={404} text={t('Extra.rise')} bind={[ui, 'm_upStarBtn']} />
    </Dialog>
  );
  // Appended to the finished dialog, after its own children, so that it comes later in the order
  // than the window it covers. Its inner box blocks touches, which keeps taps on the panel from
  // reaching the slots and the button beneath.
  window.addChild(
    <Part
      of="sheet_open"
      name="select"
      anchor={[0.5, 0]}
      width={716}
      height={PANEL}
      active={false}
      bindNode={[ui, 'm_selectContainer']}
    >
      <Box name="inside" y={PANEL / 2} blocks width={716} height={PANEL}>
        <Heading y={PANEL / 2 - 64} width={600} bind={[ui, 'm_selectTitle']} />
        <Disc of="disc_close" x={310} y={PANEL / 2 - 10} bind={[ui, 'm_hideBtn']} />
        <Scroll name="candidates" y={-44} width={660} height={PANEL - 100} bind={[ui, 'm_selectScroll']}>
          <Grid
            anchor={[0.5, 1]}
            width={660}
            columns={5}
            gap={14}
            padding={12}
            align="start"
            bind={[ui, 'm_selectGrid']}
          />
        </Scroll>
      </Box>
    </Part>,
  );
  return window;
});
