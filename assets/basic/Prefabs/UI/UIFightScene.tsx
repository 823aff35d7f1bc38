import { SNOW, tones } from '@art/palette';
import { Box, Button, type Node, Particles, Picture, Plate, prefab, Text } from '@engine';
import { FIELD } from '@game/Fight/field';
import { Camp } from '@game/rules/FightUtils';
import { UIFightPosCell } from '@game/ui/UIFight/UIFightPosCell';
import { UIFightPosMap } from '@game/ui/UIFight/UIFightPosMap';
import { UIFightScene } from '@game/ui/UIFight/UIFightScene';

const PLACES = [0, 1, 2, 3, 4];
/** What darkens the whole field now and then. */
const SHADE = { x: FIELD.width / 2, y: FIELD.height / 2, width: 750, height: 1800, opacity: 0 };

/** The mark on the ground of one place, with the area that answers touches. */
const ground = (cell: UIFightPosCell): Node => (
  <Box name={`p${cell.PID}`} has={[cell]}>
    <Picture name="mark" frame="fight:place_free" bind={[cell, 'm_mark']} />
    <Box name="ground" width={150} height={60} has={[new Button()]} bind={[cell, 'm_shadowCollider']} />
    <Box
      name="actor"
      anchor={[0.5, 0]}
      width={110}
      height={160}
      has={[new Button()]}
      bind={[cell, 'm_actorCollider']}
    />
  </Box>
);

const power = (cell: UIFightPosCell): Node => (
  <Box name="power" bind={[cell, 'm_ndFightPower']}>
    <Picture width={112} height={36} frame={cell.m_camp === Camp.Hero ? 'fight:power_friend' : 'fight:power_foe'} />
    <Picture x={-38} width={28} height={28} frame="main:sword" />
    <Text x={12} width={74} height={30} size={22} ink={SNOW} bind={[cell, 'm_fightPowerLabel']} />
  </Box>
);

export default prefab(UIFightScene, (ui) => {
  const map = new UIFightPosMap();
  ui.FightPosMap = map;
  map.HeroPosCells.push(...PLACES.map((pid) => new UIFightPosCell(Camp.Hero, pid)));
  map.EnemyPosCells.push(...PLACES.map((pid) => new UIFightPosCell(Camp.Monster, pid)));
  const cells = [...map.HeroPosCells, ...map.EnemyPosCells];
  ui.m_air = new Particles();
  return (
    <Box name="UIFightScene" width={750} height={1334} blocks>
      <Plate name="plain" width={750} height={1800} bind={[ui, 'm_ground']} />
      <Box name="field" anchor={0} bind={[ui, 'm_field']}>
        <Box name="land" bind={[ui, 'm_land']}>
          <Box name="scenery" bind={[ui, 'm_scenery']}>
            <Picture name="sceneMap" width={750} height={1624} bind={[ui, 'm_sceneMap']} />
            <Box name="sights" bind={[ui, 'm_sights']} />
          </Box>
        </Box>
        <Box name="air" x={FIELD.width / 2} y={FIELD.height / 2 + 300} has={[ui.m_air]} />
        <Plate name="dusk" {...SHADE} fill={tones.lacquer.deep} bindNode={[ui, 'm_dusk']} />
        <Picture name="bowl" frame="fight:bowl" opacity={0} bindNode={[ui, 'm_bowl']} />
        <Picture name="cat" anchor={[0.5, 0]} frame="fight:cat" opacity={0} bindNode={[ui, 'm_cat']} />
        <Box name="places" has={[map]} bind={[map, 'm_ground']}>
          <Picture name="chosen" frame="fight:place_chosen" bindNode={[map, 'm_selectCircle']} />
          {cells.map(ground)}
        </Box>
        <Box name="actors" bind={[ui, 'ndActorPool']} />
        <Plate name="veil" {...SHADE} fill="#1e1422" bindNode={[ui, 'm_veil']} />
        <Box name="light" anchor={0} bind={[ui, 'm_light']} />
        <Box name="bullets" bind={[ui, 'ndBulletPool']} />
        <Box name="plates" bind={[map, 'm_plates']}>
          {cells.map(power)}
        </Box>
        <Box name="effects" bind={[ui, 'ndEffectPool']} />
        <Box name="numbers" bind={[ui, 'm_numbers']} />
      </Box>
    </Box>
  );
});
