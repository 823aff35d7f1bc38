/*
 * Builds the side bar of the home screen: a button at the left edge that opens it, and a hidden
 * panel with a column of shortcuts. The entries come from one table, filtered by whether this is a
 * test build, and the panel's height follows from how many remain. The window gets the opening
 * button, the panel, the cloud at its foot and a screen-wide tap, and with these it can open and
 * close the bar. Locks and red points of the shortcuts belong to a component on each button.
 */
import { Box, type Node, Picture, prefab, Tap } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { SideBarType } from '@game/Common/UIEnums';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UISideBar } from '@game/ui/UIMain/UISideBar';
import { UISideBarButton } from '@game/ui/UIMain/UISideBarButton';
import { Caption, Part, RedPoint } from '../kit';

/**
 * Distance from one shortcut to the next; a button is 8 lower than this, which keeps the touch
 * areas apart.
 */
const STEP = 104;
const WIDTH = 128;
/** Below the shortcuts of the home screen. */
const TOP = 400;

/**
 * Listed from top to bottom. An entry without isForTesters is shown to everyone, so a new one for
 * tests needs the flag.
 */
const entries = [
  { type: SideBarType.GM, icon: 'question', caption: 'gm', isForTesters: true },
  { type: SideBarType.Setting, icon: 'settings', caption: 'Side.setting' },
  { type: SideBarType.Sign, icon: 'calendar', caption: 'Side.sign' },
  { type: SideBarType.ExchangeGift, icon: 'gift', caption: 'Side.exchange' },
  { type: SideBarType.LimitGift, icon: 'chestGold', caption: '限时礼包', isForTesters: true },
  { type: SideBarType.TestTalk, icon: 'talk', caption: '测试对话', isForTesters: true },
  { type: SideBarType.OnlineReward_light, icon: 'gift', caption: '孔明灯', isForTesters: true },
  { type: SideBarType.OnlineReward_car, icon: 'gift', caption: '马车', isForTesters: true },
];

function entry({ type, icon, caption }: (typeof entries)[number], y: number): Node {
  // Knows its shortcut by the type, and gets the lock and the red point bound to it below.
  const button = new UISideBarButton(type);
  // Indexing the enum with its number gives the member's name, so the node for Sign is called
  // "Sign". This works for numeric enums only.
  return (
    <Tap name={SideBarType[type]} y={y} width={WIDTH - 20} height={STEP - 8} has={[button]}>
      <Picture name="icon_sp" y={14} width={62} height={62} frame={`main:${icon}`} />
      <Picture name="lock" x={22} width={36} height={36} frame="main:lock" bindNode={[button, 'm_lockPoint']} />
      <Caption y={-32} width={WIDTH - 16} size={21} text={t(caption)} />
      <RedPoint x={34} y={38} active={false} bind={[button, 'm_redPoint']} />
    </Tap>
  );
}

export default prefab(UISideBar, (ui) => {
  // Read while the prefab is built, so a later change of IsTest does not alter the list.
  const listed = entries.filter(({ isForTesters }) => !isForTesters || AppUtils.IsTest);
  // The 70 beyond the steps leaves room for the cloud at the foot. Three entries give 3 * 104 + 70
  // = 382, and eight give 902.
  const height = listed.length * STEP + 70;
  // The screen-wide tap comes first, so it lies under the bar and catches touches beside it; like
  // the container it starts inactive. The container hangs by its upper left corner, so places
  // count down from 0: the first shortcut lies at -104 * 0.5 - 6 = -58, the third at -266. The
  // dark panel is 24 wider than the container and runs from -24 to 128, which hides its left rim
  // beyond the edge.
  return (
    <Box name="UISideBar" width={750} height={1334}>
      <Tap
        name="collider"
        edges={{ left: 0, right: 0, top: 0, bottom: 0 }}
        active={false}
        bind={[ui, 'm_colliderBtn']}
      />
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="edge" edges={{ top: TOP, left: 0 }}>
          <Tap name="show" x={30} y={-44} width={84} height={84} bind={[ui, 'm_showBtn']}>
            <Part of="disc_next" scale={0.8} />
            <RedPoint x={28} y={28} active={false} bind={[ui, 'm_redNode']} />
          </Tap>
          <Box
            name="container"
            anchor={[0, 1]}
            width={WIDTH}
            height={height}
            active={false}
            blocks
            bind={[ui, 'm_container']}
          >
            <Part of="panel_dark" x={WIDTH / 2 - 12} y={-height / 2} width={WIDTH + 24} height={height} />
            <Box x={WIDTH / 2}>{listed.map((item, index) => entry(item, -STEP * (index + 0.5) - 6))}</Box>
            <Tap name="cloud" x={WIDTH / 2} y={34 - height} width={90} height={44} bind={[ui, 'm_cloudNode']}>
              <Picture width={90} height={44} frame="Effects/yun1" />
            </Tap>
          </Box>
        </Box>
      </Box>
    </Box>
  );
});
