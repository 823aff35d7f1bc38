/*
 * Lays out a tappable hero card: a portrait on a coloured ground, two signs in the upper corners
 * and a dark band at the foot with the power and the skills. The halo, the health bar, the wake
 * panel and the tick start hidden, and the card's code activates them through its fields.
 */
import { SNOW } from '@art/palette';
import { Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHeroItem_JoinFight } from '@game/ui/UIHero/UIHeroItem_JoinFight';
import { FightSkills, Meter, Part } from '../kit';

const WIDTH = 160;
const HEIGHT = 216;
/**
 * Height of the band at the foot. The portrait, the dark panel and the health bar are placed from
 * it, but the power and the skills have fixed places and must be moved by hand if it changes.
 */
const PLATE = 90;

/**
 * The portrait is anchored at its foot, at 90 - 108 - 20 = -38, while the panel reaches up to -16,
 * so the panel covers the portrait's lowest 22 and no cut edge shows.
 */
export default prefab(UIHeroItem_JoinFight, (card) => (
  <Tap name="UIHeroItem_JoinFight" width={WIDTH} height={HEIGHT} bind={[card, 'm_button']}>
    <Part of="halo" width={WIDTH} height={HEIGHT} active={false} bindNode={[card, 'm_halo']} />
    <Picture name="ground" width={WIDTH} height={HEIGHT} frame="heroPanel:card_blue_01" bind={[card, 'm_bgSprite']} />
    <Picture
      name="portrait"
      anchor={[0.5, 0]}
      y={PLATE - HEIGHT / 2 - 20}
      width={WIDTH - 2}
      height={(WIDTH - 2) * (202 / 174)}
      bind={[card, 'm_icon']}
    />
    <Part of="panel_dark" y={PLATE / 2 - HEIGHT / 2 + 6} width={WIDTH - 14} height={PLATE - 8} />
    <Picture name="sword" x={-44} y={-40} width={28} height={28} frame="main:sword" />
    <Text x={14} y={-40} width={92} height={30} size={23} ink={SNOW} bind={[card, 'm_powerLabel']} />
    <FightSkills x={-48} y={-76} size={42} gap={6} isOnCard bind={[card, 'm_heroSkillContainer']} />
    <Picture
      name="school"
      x={-WIDTH / 2 + 25}
      y={HEIGHT / 2 - 25}
      width={42}
      height={42}
      bind={[card, 'm_typeSprite']}
    />
    <Picture
      name="camp"
      x={WIDTH / 2 - 25}
      y={HEIGHT / 2 - 25}
      width={38}
      height={38}
      bind={[card, 'm_jobTypeSprite']}
    />
    <Meter
      y={PLATE - HEIGHT / 2 + 6}
      width={WIDTH - 24}
      thick={false}
      scale={[1, 0.7]}
      active={false}
      bind={[card, 'm_hpProgressBar']}
    />
    <Part of="panel_dark" y={8} width={WIDTH - 14} height={44} active={false} bindNode={[card, 'm_adBtn']}>
      <Picture name="sign" y={62} bind={[card, 'm_adIcon']} />
      <Text width={WIDTH - 30} height={36} size={26} ink={SNOW} text={t('fight.wake')} />
    </Part>
    <Part of="tick_badge" y={6} scale={1.25} active={false} bindNode={[card, 'm_selectedNode']} />
  </Tap>
));
