import { SNOW, tones } from '@art/palette';
import { Box, type Node, Picture, Plate, prefab, Rich, Scroll, Sprite, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { FightLineup, type LineupSlot } from '@game/ui/UIFight/FightLineup';
import { UIFightControlBar } from '@game/ui/UIFight/UIFightControlBar';
import { BAR_HEIGHT, STRIP_HEIGHT, TRAY_HEIGHT, UIFightHUD } from '@game/ui/UIFight/UIFightHUD';
import { type FightSide, UIFightTopBar } from '@game/ui/UIFight/UIFightTopBar';
import { UIHerosJoinFightDialog } from '@game/ui/UIFight/UIHerosJoinFightDialog';
import { UISpeedToggleItem } from '@game/ui/UIFight/UISpeedToggleItem';
import { UIWulinLevelContainer } from '@game/ui/UIFight/UIWulinLevelContainer';
import { Action, Disc, Meter, onPicture, PAPER, Part, Plaque, Recorder } from '../kit';
import card from '../UI_Items/UIHeroItem_JoinFight';

const TOP = 100;
/** How far the lacquer goes on beyond the safe area. */
const BEYOND = 200;

/** From the middle of the bubble about a locked speed to its tail. */
const TAIL = 121;

/** One half of the top bar; the enemies' half mirrors it. */
function half(side: FightSide, isFoe: boolean): Node {
  const out = isFoe ? 1 : -1;
  const align = isFoe ? 'right' : 'left';
  return (
    <Box name={isFoe ? 'enemies' : 'heroes'}>
      <Text
        anchor={[isFoe ? 1 : 0, 0.5]}
        x={out * 262}
        y={22}
        width={94}
        height={32}
        size={25}
        align={align}
        ink={tones.kraft.lt}
        bind={[side, 'm_nameLabel']}
      />
      <Picture x={out * 150} y={22} width={34} height={34} frame="main:sword" />
      <Text
        anchor={[isFoe ? 1 : 0, 0.5]}
        x={out * 130}
        y={22}
        width={76}
        height={34}
        size={27}
        align={align}
        ink={tones.gold.lt}
        bind={[side, 'm_powerLabel']}
      />
      <Meter
        x={out * 165}
        y={-17}
        width={206}
        thick={false}
        scale={[isFoe ? -1 : 1, 1.15]}
        tone={isFoe ? 'cinnabar' : 'jade'}
        bind={[side, 'm_hpBar']}
      />
      <Text
        x={out * 165}
        y={-17}
        width={190}
        height={30}
        size={21}
        ink={SNOW}
        outline={onPicture.outline}
        bind={[side, 'm_hpLabel']}
      />
      <Picture x={out * 317} y={-6} frame={isFoe ? 'fight:medal_foe' : 'fight:medal_friend'} />
      <Picture x={out * 317} y={-6} width={88} height={88} bind={[side, 'm_avatar']} />
      <Picture x={out * 317} y={-6} frame="fight:medal_ring" />
    </Box>
  );
}

/** A speed: a golden key when it is chosen. */
function speed(item: UISpeedToggleItem, x: number): Node {
  const text = { width: 80, height: 44 };
  return (
    <Tap name="speed" x={x} width={90} height={84} has={[item]} bind={[item, 'm_button']}>
      <Part of="tab_open" width={80} height={66} color={tones.gold.lt} bindNode={[item, 'm_speedOnBtn']}>
        <Text {...text} size={32} ink="#4a2413" bind={[item, 'm_speedOnLabel']} />
      </Part>
      <Box name="off" bind={[item, 'm_speedOffBtn']}>
        <Text {...text} size={28} ink={tones.kraft.lt} bind={[item, 'm_speedOffLabel']} />
      </Box>
      <Picture name="lock" x={28} y={22} width={34} height={34} frame="main:lock" bindNode={[item, 'm_lockBg']} />
    </Tap>
  );
}

const CARD = 134;

const wordOfTag = (x = 0) => (
  <Text
    x={x}
    width={82}
    height={34}
    size={26}
    ink={tones.gold.hi}
    outline={{ color: tones.cinnabar.deep, width: 3 }}
    text={t('fight.art')}
  />
);

/** A hero who fights, on his card below the field. */
function fighter(slot: LineupSlot, x: number): Node {
  const bar = { width: CARD - 24, thick: false } as const;
  return (
    <Box name="fighter" x={x} width={CARD} height={CARD} bind={[slot, 'm_card']}>
      <Picture name="ground" width={CARD} height={CARD} bind={[slot, 'm_ground']} />
      <Picture name="face" y={21} width={94} height={94} bind={[slot, 'm_face']} />
      <Part of="panel_dark" y={-45} width={CARD - 10} height={42} />
      <Meter y={-37} {...bar} scale={[1, 0.7]} bind={[slot, 'm_hpBar']} />
      <Meter y={-53} {...bar} scale={[1, 0.5]} tone="gold" bind={[slot, 'm_artBar']} />
      <Picture name="sweat" x={42} y={44} scale={1.5} frame="fight:sweat" bindNode={[slot, 'm_sweat']} />
      <Picture name="school" x={-46} y={46} width={40} height={40} bind={[slot, 'm_school']} />
      <Picture name="art" y={80} width={96} height={42} frame="fight:art_tag" bindNode={[slot, 'm_artTag']}>
        {wordOfTag()}
      </Picture>
    </Box>
  );
}

/** The number of stages in the longest chapter. */
const MOST_STAGES = 10;

/** The stages of a gauntlet, on a beam below the top bar. */
const stages = (strip: UIWulinLevelContainer): Node => (
  <Box name="stages" y={-TOP / 2 - STRIP_HEIGHT / 2 - 4} active={false} has={[strip]}>
    <Part of="panel_dark" width={600} height={STRIP_HEIGHT - 4} />
    <Part of="disc" x={-262} scale={0.72}>
      <Text width={64} height={48} size={38} ink={tones.gold.hi} bind={[strip, 'm_chapterLabel']} />
    </Part>
    <Box name="cups" x={30}>
      <Plate width={10} height={5} fill={tones.lacquer.lt} bindNode={[strip, 'm_lineNode']} />
      {Array.from({ length: MOST_STAGES }, (_, index) => {
        const cup = <Picture name="cup" frame="fight:cup" />;
        strip.m_jiangbeiSprNodes[index] = cup.getComponent(Sprite)!;
        return cup;
      })}
      <Picture name="now" frame="fight:cup_now" bindNode={[strip, 'm_fightNode']} />
    </Box>
  </Box>
);

const lacquer = (height: number): Node => (
  <Box name="lacquer">
    <Plate y={-height / 2 - BEYOND / 2 + 4} width={750} height={BEYOND} fill={tones.lacquer.dk} />
    <Part of="bottom_bar" width={750} height={height} />
  </Box>
);

export default prefab(UIFightHUD, (ui) => {
  const top = new UIFightTopBar();
  const control = new UIFightControlBar();
  const heroes = new UIHerosJoinFightDialog();
  ui.m_lineup = new FightLineup();
  ui.m_topBar = top;
  ui.m_wulinLevelContainer = new UIWulinLevelContainer();
  ui.m_controlBar = control;
  ui.m_herosJoinFightDialog = heroes;
  heroes.m_HeroItemPrefab = card;
  control.m_speedToggleItems = [1, 2, 3].map(() => new UISpeedToggleItem());
  return (
    <Box name="UIFightHUD" width={750} height={1334}>
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="topBar" width={750} height={TOP} edges={{ top: 0, middleX: 0 }} has={[top]} blocks>
          <Plate y={TOP / 2 + BEYOND / 2 - 4} width={750} height={BEYOND} fill={tones.lacquer.dk} />
          <Part of="top_bar" width={750} height={TOP} />
          {half(top.heroes, false)}
          {half(top.enemies, true)}
          {stages(ui.m_wulinLevelContainer)}
          <Part of="pill" y={-TOP / 2 - 36} width={190} active={false} bindNode={[ui, 'm_wulinLevelSign']}>
            <Text width={164} height={36} size={25} ink={SNOW} bind={[ui, 'm_wulinLevel']} />
          </Part>
          <Box name="versus" y={-8} bind={[top, 'm_versus']}>
            <Picture frame="fight:versus" />
            <Text size={36} ink={tones.gold.hi} outline={{ color: tones.cinnabar.deep, width: 4 }} text="VS" />
          </Box>
        </Box>
        <Box name="testers" width={220} height={60} edges={{ top: TOP + 12, right: 8 }}>
          <Action kind="second" size="S" width={220} text="战斗GM 开关" bind={[ui, 'm_enableGMBtn']} />
        </Box>
        <Box name="lineup" edges={{ bottom: BAR_HEIGHT + 84, middleX: 0 }} has={[ui.m_lineup]}>
          {ui.m_lineup.slots.map((slot, index) => fighter(slot, (index - 2) * 144))}
        </Box>
        <Box name="controlBar" width={750} height={BAR_HEIGHT} edges={{ bottom: 0, middleX: 0 }} has={[control]} blocks>
          {lacquer(BAR_HEIGHT)}
          <Part of="panel_dark" x={30} width={290} height={80} bindNode={[control, 'm_speedGroup']}>
            {control.m_speedToggleItems.map((item, index) => speed(item, (index - 1) * 92))}
            <Box name="unlock" y={104} bindNode={[control, 'm_speedUnlockTips']}>
              <Part of="bubble" x={-TAIL} width={330} height={76} scale={[-1, 1]} />
              <Rich x={-TAIL} width={300} height={64} size={24} ground={PAPER} bind={[control, 'm_vipRichText']} />
            </Box>
          </Part>
        </Box>
        <Box name="tray" edges={{ bottom: 0, middleX: 0 }}>
          <Box name="sliding" anchor={[0.5, 0]} width={750} height={TRAY_HEIGHT} bind={[ui, 'm_tray']} blocks>
            <Box y={TRAY_HEIGHT / 2}>{lacquer(TRAY_HEIGHT)}</Box>
            <Plate y={274} width={750} height={246} fill={tones.lacquer.deep} opacity={190} />
            <Box name="cards" y={274} has={[heroes]}>
              <Scroll name="row" width={750} height={240} horizontal bind={[heroes, 'm_HeroItemsScroll']} />
              <Text width={640} size={30} ink={tones.kraft.lt} bind={[heroes, 'm_emptyLabel']} />
            </Box>
            <Plaque y={TRAY_HEIGHT - 4} width={330} text={t('Extra.selectHero')} bind={[control, 'm_titleLabel']} />
            <Action
              kind="second"
              size="L"
              x={-180}
              y={78}
              width={318}
              text={t('fight.oneKey')}
              bind={[ui, 'm_oneKeyGoFightBtn']}
            />
            <Action
              kind="main"
              size="L"
              x={172}
              y={78}
              width={346}
              text={t('fight.start')}
              bind={[ui, 'm_startFightBtn']}
            />
          </Box>
        </Box>
        <Box name="discs" edges={{ bottom: 0, middleX: 0 }}>
          <Box name="riding" bind={[ui, 'm_discs']}>
            <Disc of="disc_back" name="home" x={-317} bind={[control, 'm_homeBtn']} />
            <Disc of="disc_info" name="info" x={317} bind={[control, 'm_researchBtn']} />
            <Recorder x={224} y={14} bind={[ui, 'm_recorder']} />
          </Box>
        </Box>
      </Box>
      <Box name="dragged" bind={[ui, 'DragUIContainer']} />
      {/* Out of sight, so that the word has been drawn when the first great art is due: that takes a while. */}
      {wordOfTag(3000)}
    </Box>
  );
});
