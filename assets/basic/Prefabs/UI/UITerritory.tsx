import { Box, prefab, Scroll, Slider, Text } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { EntityLayer } from '@game/ui/UITerritory/map/EntityLayer';
import { MapLayer } from '@game/ui/UITerritory/map/MapLayer';
import { SceneMap } from '@game/ui/UITerritory/map/SceneMap';
import { ShadowLayer } from '@game/ui/UITerritory/map/ShadowLayer';
import { TownLife } from '@game/ui/UITerritory/map/TownLife';
import { UITerritory } from '@game/ui/UITerritory/UITerritory';
import { UITerritoryMap } from '@game/ui/UITerritory/UITerritoryMap';
import { Finger, Part } from '../kit';
import TerritoryBuilding from '../UI_Items/TerritoryBuilding';
import TerritoryBuildingControl from '../UI_Items/TerritoryBuildingControl';
import TerritoryDecoBuilding from '../UI_Items/TerritoryDecoBuilding';

/** The size of the largest map, for what has to cover any of them. */
const MAP = { width: 1590, height: 2828 };

/** The bars of the home screen cover the rest, so that on tall phones the whole town finds room. */
const BETWEEN_BARS = { left: 0, right: 0, top: 60, bottom: 110 };

export default prefab(UITerritory, (ui) => {
  const map = new UITerritoryMap();
  const scene = new SceneMap();
  scene.mapLayer = new MapLayer();
  scene.shadowLayer = new ShadowLayer();
  scene.entityLayer = new EntityLayer();
  map.sceneMap = scene;
  const life = new TownLife();
  map.m_life = life;
  map.m_buildingPrefab = TerritoryBuilding;
  map.m_buildingControlPrefab = TerritoryBuildingControl;
  map.m_decoBuildingPrefab = TerritoryDecoBuilding;
  ui.m_territoryMap = map;
  const slider = new Slider();
  ui.m_scaleSlider = slider;
  return (
    <Box name="UITerritory" width={750} height={1334}>
      <Scroll name="scrollview" edges={BETWEEN_BARS} horizontal vertical clips={false} bind={[ui, 'm_territoryScroll']}>
        <Box name="content" anchor={0}>
          <Box name="container" anchor={0} bind={[ui, 'm_container']}>
            <Box name="territoryMap" anchor={0} has={[map]}>
              <Box name="sceneMap" anchor={0} active={false} has={[scene]}>
                <Box name="mapLayer" anchor={0} has={[scene.mapLayer]} />
                <Box name="ground" anchor={0} bind={[life, 'm_ground']} />
                <Box name="shadowLayer" anchor={0} has={[scene.shadowLayer]} />
                <Box name="entityLayer" anchor={0} has={[scene.entityLayer]} />
                <Box name="sky" anchor={0} has={[life]} bind={[life, 'm_sky']} />
              </Box>
              <Box name="controlLayer" anchor={0} bind={[map, 'm_controlLayer']} />
              <Box name="ndEffectPool" anchor={0} bind={[map, 'm_ndEffectPool']} />
              <Finger
                tips={[LeisureTipType.UpGradeBuild, LeisureTipType.DisPatchHero]}
                scale={2}
                bind={[ui, 'finger_spriteAnim']}
              />
              <Box name="curtain" anchor={0} {...MAP} blocks active={false} bind={[map, 'm_curtain']} />
            </Box>
          </Box>
        </Box>
      </Scroll>
      <Box name="zoomTools" edges={{ left: 150, bottom: 380 }} width={200} height={60} active={AppUtils.IsTest}>
        <Text name="scaleLabel" y={24} size={24} text="Scale:1" bind={[ui, 'm_scaleLabel']} />
        <Part of="bar_S" name="sacleSlider" y={-16} width={200} has={[slider]} active={false}>
          <Part of="knob" scale={0.6} bindNode={[slider, 'handle']} />
        </Part>
      </Box>
    </Box>
  );
});
