/*
 * Lays out the arena screen: the player's standing above, three rivals on a sheet below, and the
 * day's actions at the foot. Building the tree also makes the item objects for the rivals and
 * stores them in the window, so the window's code reaches each row through m_challengeItems.
 * Values that change are bound to fields of the window, of its m_standing or of an item. Several
 * parts share one place and begin inactive, which leaves it to the bound code to show the right
 * one.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIArenaChallengeItem } from '@game/ui/UIJianghu/UIArenaChallengeItem';
import { UIArenaDialog } from '@game/ui/UIJianghu/UIArenaDialog';
import { Action, Hall, Heading, Meter, onButton, Part, Person, QUIET, RedPoint } from '../kit';

/**
 * The y is that of the sheet's middle: the upper edge lies at -167 + 364 = 197, which is 470 from
 * the top of the usual screen, and the lower edge at 1198, where the buttons sit across it.
 */
const SHEET = { width: 682, height: 728, y: -167 };
/**
 * 610, which leaves 36 free on each side of the sheet.
 */
const INNER = SHEET.width - 72;
/**
 * Height of a rival's row. With the gap of 16 the rows repeat every 148; the third ends at 1088,
 * and the line about daily tries begins at 1100, so a taller row needs that line moved.
 */
const ROW = 132;

/** Height on the usual screen, from its upper edge, as the middle sees it. */
const down = (y: number) => 667 - y;

/**
 * Builds one row and its item. The 470 in its place is the sheet's upper edge written out by hand,
 * so it does not follow a change of SHEET; row 0 has its middle at 726, which down turns into -59.
 * The result picture and the challenge button lie on nearly the same spot, the picture hidden at
 * first.
 */
function rival(ui: UIArenaDialog, index: number) {
  const item = new UIArenaChallengeItem();
  // The same object is stored here and attached to the row by has, so the window and the row work
  // on one item.
  ui.m_challengeItems[index] = item;
  return (
    <Part
      of="slip_cinnabar"
      name={`rival${index}`}
      y={down(470 + 190 + ROW / 2 + index * (ROW + 16))}
      width={INNER}
      height={ROW}
      has={[item]}
      bind={[item, 'm_row']}
    >
      <Picture x={-INNER / 2 + 82} width={110} height={110} frame="common:fra_bag_03" />
      <Picture x={-INNER / 2 + 82} width={92} height={92} bind={[item, 'm_avatarSprite']} />
      <Box name="stars" x={-INNER / 2 + 82} y={46} active={false} bind={[item, 'm_stars']}>
        {[-1, 0, 1].map((place) => (
          <Picture x={place * 28} y={place ? 0 : 9} width={32} height={32} frame="common:star_gold" />
        ))}
      </Box>
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2 + 154}
        y={22}
        width={INNER - 364}
        height={42}
        align="left"
        size={31}
        bind={[item, 'm_nameLabel']}
      />
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2 + 154}
        y={-24}
        width={INNER - 364}
        height={34}
        align="left"
        size={25}
        ink={QUIET}
        bind={[item, 'm_powerLabel']}
      />
      <Picture
        name="result"
        x={INNER / 2 - 104}
        active={false}
        frame="arena:ico_win_01"
        bind={[item, 'm_resultSprite']}
      />
      <Action
        kind="main"
        size="S"
        x={INNER / 2 - 106}
        width={176}
        text={t('Extra.challenge')}
        bind={[item, 'm_challengeBtn']}
      />
    </Part>
  );
}

/**
 * The refresh button, the video button and the pill with the clock all stand at 1198, and only the
 * first starts active; they are alternatives, so showing one means hiding the others. The five
 * stars hang in a shallow bow, the middle one at 334 and the outer ones 16 higher, each bound by
 * its index in m_steps.
 */
export default prefab(UIArenaDialog, (ui) => (
  <Hall
    name="UIArenaDialog"
    picture="Textures/jianghu/arena_hall"
    title={t('arena.title')}
    titleWidth={330}
    has={[ui.m_standing]}
    bindClose={[ui, 'm_closeBtn']}
    bindInfo={[ui, 'm_infoBtn']}
  >
    <Person who="rank" x={237} y={down(418)} scale={0.62} trick="attack" rest={7} />
    <Tap name="prizes" x={-239} y={down(346)} width={170} height={170} bind={[ui, 'm_rankRewardBtn']}>
      <Picture y={-38} frame="arena:prize_stand" />
      <Picture y={30} width={122} height={122} frame="main:chestGold" />
      <Text y={-48} width={136} height={34} size={25} {...onButton.main} text={t('Extra.rankTitle')} />
      <RedPoint x={56} y={76} active={false} bind={[ui, 'm_rewardPoint']} />
    </Tap>
    <Picture name="rank" y={down(226)} frame="arena:ico_badge_01" bind={[ui.m_standing, 'm_rankIcon']} />
    {[0, 1, 2, 3, 4].map((step) => (
      <Picture
        x={(step - 2) * 32}
        y={down(334 - Math.abs(step - 2) * 8)}
        width={38}
        height={38}
        frame="common:star_empty"
        bind={[ui.m_steps, step]}
      />
    ))}
    <Part of="ribbon_cinnabar" y={down(386)} width={250}>
      <Text
        width={230}
        height={50}
        size={36}
        ink={SNOW}
        outline={{ color: tones.cinnabar.deep, width: 4 }}
        bind={[ui.m_standing, 'm_rankLabel']}
      />
    </Part>
    <Part of="sheet_cinnabar" y={SHEET.y} width={SHEET.width} height={SHEET.height} />
    <Meter
      y={down(532)}
      width={INNER}
      tone="gold"
      text=""
      bind={[ui.m_standing, 'm_pointsProgBar']}
      bindText={[ui.m_standing, 'm_pointsLabel']}
    />
    <Text y={down(580)} width={INNER} height={34} size={25} ink={QUIET} bind={[ui, 'm_totalPointsLabel']} />
    <Heading y={down(628)} width={INNER} text={t('Extra.changeList')} />
    {[0, 1, 2].map((index) => rival(ui, index))}
    <Text y={down(1118)} width={INNER} height={36} size={27} bind={[ui, 'm_dailyChallengeTimes']} />
    <Action
      kind="second"
      size="M"
      y={down(1198)}
      width={310}
      text={t('Extra.refreshBtn')}
      bind={[ui, 'm_refreshOpBtn']}
    />
    <Action
      kind="video"
      size="M"
      y={down(1198)}
      width={310}
      text={t('arena.buyAdTimes', { num: 3 })}
      active={false}
      bind={[ui, 'm_buyTimesBtn']}
    />
    <Part of="pill" y={down(1198)} width={420} height={56} active={false} bindNode={[ui, 'm_tomorrow']}>
      <Picture x={-176} width={48} height={48} frame="main:clock" />
      <Text x={22} width={340} height={42} size={26} ink={tones.gold.lt} text={t('Extra.dailyReset')} />
    </Part>
  </Hall>
));
