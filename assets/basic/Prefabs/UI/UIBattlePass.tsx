/*
 * Lays out the battle pass as a full screen with three bands: a painted head, a scroll of levels,
 * and a foot with the great prize and the main buttons. The head's picture is fixed to the whole
 * screen, while its texts, the levels and the foot sit in a box governed by MenuSafeArea. The
 * scroll starts empty and the window receives the prefab for a level; the other changing values
 * are bound to the window's fields. The great prize and the treasure share one place in the foot.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Clip, Figure, Picture, Plate, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UIBattlePass } from '@game/ui/UIBattlePass/UIBattlePass';
import { Action, Caption, Disc, Goods, Meter, Part, TITLE_FONT } from '../kit';
import level from '../UI_Items/BattlePass/UIBattlePassItem';

/**
 * Height of the painted head and also the distance at which the levels begin, so both move
 * together. The meter and the level badge are set 48 above its lower edge, at -338.
 */
const HEAD = 386;
/**
 * Height of the bar with the column titles. The scroll starts 8 below it, so the bar stays in view
 * while the levels move.
 */
const COLUMNS = 52;
/**
 * Height of the foot, kept free under the levels: in a safe box 1334 high they get 1334 - 386 -
 * 250 = 698, of which the scroll has 638. The plate behind the foot is 120 taller and set 60
 * lower, so its upper edge still meets the foot's while its lower edge reaches 120 further down,
 * under a margin at the bottom.
 */
const FOOT = 250;

/**
 * The boxes great and treasure both lie at y 62, and neither is hidden here, so the window has to
 * choose between them. The three tiles of the great prize are bound by index to m_greatTiles,
 * which must therefore exist before this runs.
 */
export default prefab(UIBattlePass, (ui) => {
  // The scroll below holds no rows of its own; this prefab is what the window has to make them
  // from.
  ui.m_itemPrefab = level;
  // One outline for the title and the season line, so that both stay readable on the plum head.
  const plum = { color: tones.plum.deep, width: 6 };
  return (
    <Box name="UIBattlePass" width={750} height={1334} blocks>
      <Plate fill="#e4d3b0" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} />
      <Box name="head" width={750} height={HEAD} edges={{ top: 0, middleX: 0 }} has={[new Clip()]}>
        <Plate fill={tones.plum.lt} width={750} height={HEAD} />
        <Part of="glow" x={110} y={30} scale={[6, 5]} color="#fff1fb" />
        <Figure x={220} y={-262} scale={1.12} figure="Actors/lord" playing="idle" />
        <Picture y={-HEAD / 2 + 60} width={750} height={120} frame="common:fade" color="#33213d" />
      </Box>
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="upper" edges={{ top: 0, middleX: 0 }}>
          <Text
            anchor={[0, 0.5]}
            x={-340}
            y={-104}
            width={345}
            height={86}
            size={62}
            align="left"
            font={TITLE_FONT}
            ink={tones.gold.hi}
            outline={plum}
            text={t('caption.pass')}
          />
          <Text
            anchor={[0, 0.5]}
            x={-338}
            y={-178}
            width={150}
            height={36}
            size={25}
            align="left"
            ink={SNOW}
            outline={plum}
            text={t('battlePass.seasonOver')}
          />
          <Part of="counter" x={-96} y={-178} width={180} height={48}>
            <Text width={160} height={32} size={24} ink={tones.gold.hi} bind={[ui, 'm_countdownLabel']} />
          </Part>
          <Meter
            x={-130}
            y={-HEAD + 48}
            width={262}
            tone="gold"
            bind={[ui, 'm_progress']}
            bindText={[ui, 'm_barLabel']}
          />
          <Part of="level_plum" x={-304} y={-HEAD + 48} scale={1.6}>
            <Text width={44} height={30} size={24} ink={SNOW} bind={[ui, 'm_levelLabel']} />
          </Part>
          <Action
            kind="second"
            size="S"
            x={86}
            y={-HEAD + 48}
            width={156}
            text={t('battlePass.Aquire')}
            bind={[ui, 'm_goToTaskBtn']}
          />
          <Disc of="disc_close" x={326} y={-52} bind={[ui, 'm_closeBtn']} />
        </Box>
        <Box name="levels" edges={{ top: HEAD, left: 0, right: 0, bottom: FOOT }}>
          <Plate fill={tones.lacquer.base} height={COLUMNS} edges={{ top: 0, left: 0, right: 0 }} />
          <Box name="columns" edges={{ top: COLUMNS / 2, middleX: 0 }}>
            <Caption x={-246} width={210} text={t('battlePass.freeReward')} />
            <Picture x={26} width={42} height={42} frame="battlePass:crown" />
            <Caption x={150} width={230} ink={tones.gold.hi} text={t('battlePass.highReward')} />
          </Box>
          <Scroll name="scroll" edges={{ top: COLUMNS + 8, left: 0, right: 0, bottom: 0 }} bind={[ui, 'm_scroll']} />
        </Box>
        <Box name="foot" width={750} height={FOOT} edges={{ bottom: 0, middleX: 0 }}>
          <Plate fill={tones.lacquer.base} width={750} height={FOOT + 120} y={-60} />
          <Part of="seam" y={FOOT / 2} width={750} />
          <Box name="great" y={62} bind={[ui, 'm_great']}>
            <Text
              anchor={[0, 0.5]}
              x={-344}
              width={200}
              height={72}
              size={25}
              lineHeight={34}
              align="left"
              ink={tones.gold.hi}
              bind={[ui, 'm_greatLevelLabel']}
            />
            {['common:fra_bag_01', 'common:fra_bag_04', 'common:fra_bag_03'].map((frame, place) => (
              <Goods x={-78 + place * 112} size={98} frame={frame} bind={[ui.m_greatTiles, place]} />
            ))}
          </Box>
          <Box name="treasure" y={62} bind={[ui, 'm_treasure']}>
            <Caption x={-50} y={32} width={560} ink={tones.gold.hi} text={t('battlePass.bossReward')} />
            <Text x={-50} y={-16} width={590} height={60} size={22} ink={SNOW} text={t('battlePass.bossRewardTips')} />
          </Box>
          <Disc of="disc_info" x={312} y={62} bind={[ui, 'm_ruleBtn']} />
          <Action kind="claim" size="L" x={-178} y={-56} width={336} bind={[ui, 'm_allGetBtn']} />
          <Action kind="buy" size="L" x={178} y={-56} width={344} bind={[ui, 'm_kingBtn']} />
        </Box>
      </Box>
    </Box>
  );
});
