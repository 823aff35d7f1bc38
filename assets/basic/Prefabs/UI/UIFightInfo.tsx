import { Box, type Node, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Camp } from '@game/rules/FightUtils';
import { FitsAbove } from '@game/ui/common/FitsScreen';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { TRAY_HEIGHT } from '@game/ui/UIFight/UIFightHUD';
import { UIFightInfo } from '@game/ui/UIFight/UIFightInfo';
import { FightActorStatIcon, type UIPVPActorStatItem } from '@game/ui/UIFight/UIPVPActorStatItem';
import { Disc, FightSkills, Part, Plaque } from '../kit';

const HEIGHT = 672;
/** How far the close button stands out of the sheet. */
const BUTTON = 38;
/** The cards and what hangs over them. */
const TRAY = TRAY_HEIGHT + 48;
const ROW = { width: 334, height: 112 };
/** From the middle of a row to its face, which looks inwards from the outer edge. */
const FACE = 112;

function row(item: UIPVPActorStatItem): Node {
  const isHero = item.m_camp === Camp.Hero;
  const out = isHero ? -1 : 1;
  const stat = new FightActorStatIcon();
  item.m_statIcon = stat;
  return (
    <Tap
      name={isHero ? 'friend' : 'foe'}
      x={out * 170}
      y={218 - item.m_pid * (ROW.height + 6)}
      {...ROW}
      has={[item]}
      bind={[item, 'm_button']}
    >
      <Part of={isHero ? 'panel_good' : 'panel'} {...ROW} />
      <Part of="plus" active={false} bindNode={[item, 'm_addBtn']} />
      <Box name="taken" bind={[item, 'm_taken']}>
        <Box name="stat" has={[stat]}>
          <Picture x={out * FACE} frame={isHero ? 'fight:medal_friend' : 'fight:medal_foe'} />
          <Picture name="face" x={out * FACE} width={88} height={88} bind={[stat, 'm_icon']} />
          <Picture x={out * FACE} frame="fight:medal_ring" />
          <Picture x={out * -52 - 46} y={36} width={32} height={32} frame="main:sword" />
          <Text x={out * -52 + 14} y={36} width={86} height={34} size={26} bind={[stat, 'm_powerLabel']} />
        </Box>
        <FightSkills x={out * -52 - 64} y={-12} size={60} gap={4} bind={[item, 'm_actorSkillInfo']} />
        <Picture name="sweat" x={out * (FACE + 34)} y={30} frame="fight:sweat" bindNode={[item, 'm_sweat']} />
      </Box>
    </Tap>
  );
}

export default prefab(UIFightInfo, (ui) => (
  <Box name="UIFightInfo" width={750} height={1334}>
    <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
      <Box name="over" edges={{ bottom: TRAY, middleX: 0 }} has={[new FitsAbove(HEIGHT + BUTTON, TRAY)]}>
        <Box name="fgContainer" y={HEIGHT / 2} width={714} height={HEIGHT} blocks>
          <Part of="sheet" width={714} height={HEIGHT} />
          {[...ui.m_heroStateItems, ...ui.m_enemyStateItems].map(row)}
          <Plaque text={t('Extra.fightInfo')} y={HEIGHT / 2 - 4} />
          <Disc of="disc_close" x={330} y={HEIGHT / 2 - 4} bind={[ui, 'm_closeBtn']} />
        </Box>
      </Box>
    </Box>
  </Box>
));
