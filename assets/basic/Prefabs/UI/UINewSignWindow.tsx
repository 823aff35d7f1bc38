/*
 * Lays out the sign-in window: a banner with a guest and the counts of days, an empty container
 * for the weeks, the sign button, and a bubble of explanations that starts hidden. Names, counts
 * and the label of the button are bound to the window, which supplies them at run time.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Clip, Figure, Plate, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UINewSignWindow } from '@game/ui/UISign/UINewSignWindow';
import { Action, Dialog, Disc, Part, TITLE_FONT } from '../kit';
import week from '../UI_Items/Sign/UINewSignWindowItem';

const SHEET = { width: 682, height: 966 };
/**
 * Rows are measured from the upper or lower edge through this, so a change of the sheet's height
 * moves them along with their edge.
 */
const TOP = SHEET.height / 2;
/**
 * With TOP at 483 the middle lies at 374, and the banner covers 463 down to 285.
 */
const BANNER = { width: 642, height: 178, y: TOP - 109 };
/**
 * Left edge of the banner's texts, 18 inside it: -321 + 18 = -303.
 */
const LEFT = -BANNER.width / 2 + 18;

/**
 * The anchor makes x the left edge of a text instead of its middle. It is spread before a text's
 * own props, so the guest's name can still replace the ink with gold.
 */
const line = { anchor: [0, 0.5], align: 'left', ink: SNOW, outline: { color: tones.plum.deep, width: 4 } } as const;

export default prefab(UINewSignWindow, (ui) => {
  // The weeks box below is built empty; this is the prefab the window has for filling it.
  ui.m_itemPrefab = week;
  return (
    <Dialog {...SHEET} silk="sheet_cinnabar" title={t('Extra.sign')} bindClose={[ui, 'm_CloseBtn']}>
      <Box name="banner" y={BANNER.y} width={BANNER.width} height={BANNER.height} has={[new Clip()]}>
        <Plate fill={tones.plum.lt} width={BANNER.width} height={BANNER.height} />
        <Part of="glow" x={200} y={10} scale={[3.4, 2.6]} color="#ffe9f6" />
        <Figure x={214} y={-112} scale={0.62} playing="idle" bind={[ui, 'm_guest']} />
        <Text {...line} x={LEFT} y={46} width={380} height={36} size={25} bind={[ui, 'm_guestQuality']} />
        <Text
          {...line}
          x={LEFT}
          y={7}
          width={380}
          height={56}
          size={44}
          font={TITLE_FONT}
          ink={tones.gold.hi}
          bind={[ui, 'm_guestName']}
        />
        <Text {...line} x={LEFT} y={-35} width={380} height={32} size={23} bind={[ui, 'm_allDayTimesLabel']} />
        <Text {...line} x={LEFT} y={-65} width={380} height={32} size={23} bind={[ui, 'm_waitSignTimesLabel']} />
      </Box>
      <Box name="weeks" y={TOP - 226 - 58} bind={[ui, 'm_itemContainer']} />
      <Action kind="claim" size="L" y={-TOP + 74} width={330} bind={[ui, 'm_SignInbtn']} />
      <Box name="explain" x={262} y={-TOP + 74} width={84} height={84} bind={[ui, 'm_explainBtn']} blocks>
        <Disc of="disc_info" />
      </Box>
      <Part
        of="bubble"
        name="tips"
        y={-TOP + 320}
        width={620}
        height={380}
        active={false}
        bindNode={[ui, 'm_tipsNode']}
      >
        <Text width={570} height={340} size={24} lineHeight={34} align="left" bind={[ui, 'm_tipsLabel']} />
      </Part>
    </Dialog>
  );
});
