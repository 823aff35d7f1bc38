/*
 * Builds the row of five page buttons along the lower edge of the screen, over a lacquer beam. The
 * pages table drives the row: an entry yields one BottomBtn component, which is filed in the
 * window's m_btnDic under its page and then receives its picture, labels, lock and red point
 * through the bind pairs. Beam and buttons sit in two sibling boxes with a MenuSafeArea each, so
 * the two must keep the same lower edge to stay aligned.
 */
import { INK, tones } from '@art/palette';
import { UIMainBtnType } from '@content/kinds/story';
import { Box, Figure, type Node, Picture, Plate, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { BottomBtn } from '@game/ui/UIMain/BottomBtn';
import { UIBottomBar } from '@game/ui/UIMain/UIBottomBar';
import { Part, RedPoint } from '../kit';

const HEIGHT = 126;
/**
 * Five steps of 150 fill the design width of 750 exactly, so a sixth page would need a narrower
 * step.
 */
const STEP = 150;
/** How far lacquer and plate go on below the bar, for phones with a line at the lower edge. */
const BELOW = 140;
/**
 * How far the open plate rises above the bar. The plate is 126 + 30 + 140 = 296 high and centred
 * at (30 - 140) / 2 = -55, so it runs from 93, which is 30 over the bar's top at 63, down to -203,
 * where the lacquer allowance ends.
 */
const OPEN_PLATE_TOP = 30;

/**
 * The order is left to right on the screen. Icon and caption are chosen apart from the page key:
 * Tavern, for one, shows a bag and the backpack caption.
 */
const pages = [
  { page: UIMainBtnType.Shop, icon: 'shop', caption: 'Extra.shop' },
  { page: UIMainBtnType.Hero, icon: 'hero', caption: 'Extra.hero' },
  { page: UIMainBtnType.Main, icon: 'home', caption: 'Extra.town' },
  { page: UIMainBtnType.Tavern, icon: 'bag', caption: 'Extra.backpack' },
  { page: UIMainBtnType.JiangHu, icon: 'jianghu', caption: 'Extra.jianghu' },
] as const;

/**
 * The plate's centre at -63 - 70 + 4 = -129 puts its top at -59, which is 4 inside the bar, so
 * that no gap shows at the joint.
 */
const ground = (): Node => (
  <Box name="ground" edges={{}} has={[new MenuSafeArea()]}>
    <Box name="beam" height={HEIGHT} edges={{ left: 0, right: 0, bottom: 0 }} blocks>
      <Plate y={-HEIGHT / 2 - BELOW / 2 + 4} width={750} height={BELOW} fill={tones.lacquer.dk} />
      <Part of="bottom_bar" width={750} height={HEIGHT} />
      <Part of="clouds" y={-18} />
    </Box>
  </Box>
);

export default prefab(UIBottomBar, (ui) => (
  <Box name="UIBottomBar" width={750} height={1334}>
    {ground()}
    <Box name="Btns" edges={{}} has={[new MenuSafeArea()]} bind={[ui, 'm_btnParent']}>
      {pages.map(({ page, icon, caption }, index) => {
        // The component has to exist before the nodes, because the bind pairs below write into it.
        const button = new BottomBtn(ui, page);
        // m_btnDic must already be there when the tree is built.
        ui.m_btnDic[page] = button;
        // Taking 2 from the index centres the row: index 0 lies at -300, index 2 at 0 and index 4
        // at 300. The plate, the larger caption and the red point start inactive, so a new button
        // has its closed look.
        return (
          <Tap
            name={`BottomBtn${index + 1}`}
            width={STEP}
            height={HEIGHT}
            edges={{ bottom: 0, middleX: (index - 2) * STEP }}
            has={[button]}
          >
            <Box name="Background" width={STEP} height={HEIGHT}>
              <Box name="plate" active={false} bind={[button, 'm_plate']}>
                <Part of="bottom_open" y={(OPEN_PLATE_TOP - BELOW) / 2} height={HEIGHT + OPEN_PLATE_TOP + BELOW} />
              </Box>
            </Box>
            <Box name="iconBg" bind={[button, 'm_iconBg']}>
              <Picture name="icon" width={74} height={74} frame={`main:${icon}`} bind={[button, 'm_iconSp']} />
              <Figure name="movingIcon" scale={0.74} figure="Effects/Pages" bind={[button, 'm_iconSkeNode']} />
              <Picture
                name="lock"
                x={20}
                y={-16}
                width={42}
                height={42}
                frame="main:lock"
                bindNode={[button, 'm_lockPoint']}
              />
            </Box>
            <Text
              name="caption"
              y={-38}
              width={132}
              height={34}
              size={24}
              ink={tones.kraft.lt}
              text={t(caption)}
              bind={[button, 'm_label']}
            />
            <Text
              name="openCaption"
              y={-37}
              width={116}
              height={38}
              size={28}
              ink={INK}
              text={t(caption)}
              active={false}
              bind={[button, 'm_openLabel']}
            />
            <RedPoint x={40} y={45} active={false} bind={[button, 'm_redPoint']} />
          </Tap>
        );
      })}
    </Box>
  </Box>
));
