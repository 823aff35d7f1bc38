import { tones } from '@art/palette';
import { Box, Figure, Grid, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { UIExploreRewardDialog } from '@game/ui/UIJianghu/UIExploreRewardDialog';
import { Action, Dialog, Goods, Heading, Part } from '../kit';

const HEIGHT = 600;
const INNER = 560;
const ROLLER = HEIGHT / 2;
const TILE = 124;
/** Between the tiles, so wide that what may be found can be read: "8.6T~17T". */
const GAP = 28;
const FEET = ROLLER - 4;

/** Coins, tokens, yuanbao, and shards of three heroes. */
const TILES = [0, 1, 2, 3, 4, 5];
/** The first of the team stands before the others. */
const TEAM = [
  [-150, 0.56],
  [156, 0.52],
  [-254, 0.48],
] as const;

export default prefab(UIExploreRewardDialog, (ui) => (
  <Dialog
    width={650}
    height={HEIGHT}
    bindTitle={[ui, 'm_titleLabel']}
    bindClose={[ui, 'm_closeBtn']}
    guests={{
      room: 196,
      who: [
        <Part of="glow" y={FEET + 90} scale={4.4} color="#fff2c0" opacity={190} />,
        <Box name="host" y={FEET} bind={[ui, 'm_hostNode']}>
          <Figure
            name="resident"
            x={196}
            scale={[0.56, 0.56]}
            playing="idle"
            has={[new Inhabitant('win', 6)]}
            bind={[ui, 'm_resident']}
          />
          <Part of="bubble" x={-92} y={134} width={394} height={112} scale={[-1, 1]} />
          <Text
            x={-92}
            y={134}
            width={356}
            height={88}
            size={27}
            lineHeight={34}
            fit="shrink"
            bind={[ui, 'm_lineLabel']}
          />
        </Box>,
        <Box name="home" bind={[ui, 'm_exploreFinishNode']}>
          {TEAM.map(([x, scale], place) => (
            <Figure
              name="hero"
              x={x}
              y={FEET}
              scale={[x < 0 ? -scale : scale, scale]}
              playing="idle"
              has={[new Inhabitant('win', 2.5)]}
              bind={[ui.m_team, place]}
            />
          ))}
          <Picture y={FEET + 86} width={196} height={196} frame="Textures/jianghu/tomb_chest" />
        </Box>,
      ],
    }}
  >
    <Heading y={ROLLER - 84} width={INNER} bind={[ui, 'm_heading']} />
    <Grid
      name="finds"
      anchor={[0.5, 1]}
      y={ROLLER - 114}
      width={INNER}
      columns={3}
      gap={GAP}
      rowGap={14}
      justify="center"
    >
      {TILES.map((place) => (
        <Goods size={TILE} countWidth={TILE} bind={[ui.m_tiles, place]} />
      ))}
    </Grid>
    <Box name="before" bind={[ui, 'm_noExploreNode']}>
      <Heading y={18} width={INNER} text={t('Extra.dropHeroChip')} />
      <Part of="panel_good" y={-74} width={INNER} height={126}>
        {[0, 1, 2].map((place) => (
          <Goods x={-206 + place * 116} size={102} bind={[ui.m_shards, place]} />
        ))}
        <Text x={186} width={150} height={50} size={38} bind={[ui, 'm_shardsLabel']} />
      </Part>
      <Box name="time" y={-202} bind={[ui, 'm_exploreTimeNode']}>
        <Text anchor={[1, 0.5]} x={-20} width={170} height={40} align="right" size={28} bind={[ui, 'm_exploring']} />
        <Part of="pill" x={96} width={206} height={50}>
          <Picture x={-78} width={42} height={42} frame="main:clock" />
          <Text x={20} width={150} height={42} size={30} ink={tones.gold.lt} bind={[ui, 'm_exploreTimeLabel']} />
        </Part>
      </Box>
      <Action
        kind="video"
        size="S"
        x={174}
        y={-202}
        width={216}
        text={t('Extra.finishAtOnce')}
        bind={[ui, 'm_adBtn']}
      />
    </Box>
    <Action kind="claim" size="L" y={-212} width={300} text={t('Extra.get')} bind={[ui, 'm_receiveBtn']} />
  </Dialog>
));
