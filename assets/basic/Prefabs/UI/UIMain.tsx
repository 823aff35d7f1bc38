/*
 * Lays out the main screen over the town: the map's scroll and the shortcuts at the top, the task
 * cards and buttons at the bottom, and a flying lantern between. The larger parts have components
 * of their own, made first and kept in the main class, and small functions build the nodes that
 * bind to them. The shortcuts' components are made on the spot and handed to their nodes. Many
 * parts start hidden, and their classes show them when they are due.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Figure, type Node, Picture, prefab, Rich, Row, Tap, Text } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UILimitGiftButton } from '@game/ui/UIGift/UILimitGiftButton';
import { FlyProp } from '@game/ui/UIMain/FlyProp';
import {
  UIBattlePassBtn,
  UIDailyTaskBtn,
  UIFirstRechargeButton,
  UIRankButton,
  UISignButton,
  UITreasuryBtn,
} from '@game/ui/UIMain/featureButtons';
import { UIMain } from '@game/ui/UIMain/UIMain';
import { UIMain_mapInfo } from '@game/ui/UIMain/UIMain_mapInfo';
import { UIMain_tasksGroup } from '@game/ui/UIMain/UIMain_tasksGroup';
import { UIUnlockTipButton } from '@game/ui/UIMain/UIUnlockTipButton';
import { Action, Caption, Finger, Meter, Part, Shortcut } from '../kit';
import taskItem from '../UI_Items/UIMain_taskItem';

/**
 * The town's name and progress get 460 - 104 = 356 of it; the rest is a margin of 24 and the
 * reward's button of 80.
 */
const SCROLL = 460;
/** From the middle of the screen to the shortcuts on either side, and from one to the next: names may need two lines. */
const EDGE = 320;
/**
 * The left side starts at -210 and the right at -138. In the app or a test build the ranks go two
 * steps down, to -430; otherwise one, to -320, which is also the place of the pass. The daily
 * tasks likewise go to -358 or to -275.5.
 */
const STEP = 110;

/** The town's scroll, with the way on below it. */
function mapInfo(info: UIMain_mapInfo): Node {
  const room = SCROLL - 104;
  // With the scroll at 460 this is -206. The progress bar is placed by its middle, so it adds half
  // the room: -206 + 178 = -28.
  const left = -SCROLL / 2 + 24;
  // The reward is a button beside the map's button, not inside it, so each has its own tap. The
  // tick has the same place as the reward and starts hidden, as does the button to the next town
  // below.
  return (
    <Box name="mapInfo" y={-176} has={[info]}>
      <Tap name="map" width={SCROLL + 24} height={80} bind={[info, 'm_mapBtn']}>
        <Part of="level_scroll" width={SCROLL} height={72} />
        <Rich
          name="name"
          anchor={[0, 0.5]}
          x={left + 2}
          y={15}
          width={room}
          height={32}
          align="left"
          size={25}
          bind={[info, 'm_mapNameLabel']}
        />
        <Box name="progress" x={left + room / 2} y={-14} bind={[info, 'm_mapProgressUI']}>
          <Meter thick={false} width={room} bind={[info, 'm_mapProgBar']} bindText={[info, 'm_mapProgLabel']} />
        </Box>
      </Tap>
      <Tap name="reward" x={SCROLL / 2 - 44} width={80} height={80} bind={[info, 'm_rewardBtn']}>
        <Picture width={60} height={60} bind={[info, 'm_rewardIcon']} />
      </Tap>
      <Part of="tick_badge" x={SCROLL / 2 - 44} active={false} bindNode={[info, 'm_endSign']} />
      <Box name="nextMap" y={-92} active={false} bind={[info, 'm_nextMapUI']}>
        <Action size="M" width={250} icon="main:map" bind={[info, 'm_nextLevelBtn']} />
      </Box>
    </Box>
  );
}

/** What opens next, over the cards of the tasks. */
function nextUnlock(button: UIUnlockTipButton): Node {
  // Mirrors the button that collects all the gold, at 311 on the other side and the same height.
  return (
    <Tap name="unlockTip" x={-306} y={330} width={100} height={110} has={[button]}>
      <Picture name="icon" y={14} width={84} height={84} bind={[button, 'm_iconSpr']} />
      <Caption y={-32} width={116} size={23} bind={[button, 'm_nameLabel']} />
      <Caption y={-58} width={128} size={23} ink={tones.gold.lt} bind={[button, 'm_descLabel']} />
    </Tap>
  );
}

/** The cards of the town's tasks, just above the doors of the game. */
function tasks(group: UIMain_tasksGroup): Node {
  // The row below has no cards yet; the group is given the prefab to make them from.
  group.m_taskItemPrefab = taskItem;
  return (
    <Box name="tasksGroup" y={197} has={[group]}>
      <Row
        name="cards"
        width={730}
        height={92}
        gap={10}
        justify="center"
        resizes={false}
        bind={[group, 'm_taskItemsLayout']}
      />
    </Box>
  );
}

/** The app's treasury and the welcome packs of hosts share a place, with a clock on it. */
function timed(button: UITreasuryBtn | UILimitGiftButton, icon: string, text: string): Node {
  // Called once for the treasury and once for the packs, with the same place at x 320 and y -138,
  // so only one of the two should be visible at a time.
  const shortcut = <Shortcut to={button} x={EDGE} y={-138} icon={icon} text={text} />;
  // The clock is added to the finished shortcut, so it moves and hides with it, and is bound to
  // the button's own label for the time.
  shortcut.addChild(<Caption y={-6} width={110} size={22} ink={tones.gold.lt} bind={[button, 'm_timeLabel']} />);
  return shortcut;
}

/**
 * The component sits on the outer box and only the button inside starts hidden, so the component's
 * own node stays active while no lantern is to be seen.
 */
function lantern(prop: FlyProp): Node {
  return (
    <Box name="flyProp" has={[prop]}>
      <Tap name="lantern" width={110} height={150} active={false} bind={[prop, 'm_FlyPropBtn']}>
        <Picture name="present" y={-50} width={42} height={42} frame="main:gift" />
        <Figure y={16} scale={0.8} figure="Effects/Level" playing="kongMingDeng" bind={[prop, 'm_mode']} />
      </Tap>
    </Box>
  );
}

export default prefab(UIMain, (ui) => {
  // These three must exist before the nodes are built, since the functions below take them from
  // the main class and bind to their fields.
  ui.m_tasksGroup = new UIMain_tasksGroup();
  ui.m_FlyProp = new FlyProp();
  ui.m_mapInfo = new UIMain_mapInfo();
  // The upper box hangs from the top of the safe area, so its places are negative; the lower one
  // stands on the bottom, with positive places. On a taller screen they move apart and keep their
  // distance from the edges. The finger is outside the safe area's box and comes last, after all
  // it may point at.
  return (
    <Box name="UIMain" width={750} height={1334}>
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="upper" edges={{ top: 0, middleX: 0 }}>
          {mapInfo(ui.m_mapInfo)}
          <Shortcut to={new UISignButton()} x={-EDGE} y={-210} icon="main:calendar" text={t('Extra.sign')} />
          <Shortcut to={new UIBattlePassBtn()} x={-EDGE} y={-210 - STEP} icon="main:pass" text={t('caption.pass')} />
          <Shortcut
            to={new UIRankButton()}
            x={-EDGE}
            y={-210 - (AppUtils.isAppOrTestBuild() ? 2 : 1) * STEP}
            icon="main:rank"
            text={t('caption.ranks')}
          />
          {timed(new UITreasuryBtn(), 'main:dice', t('treasury.titleLabel'))}
          {timed(new UILimitGiftButton(), 'main:chestGold', t('Extra.limitGift'))}
          <Shortcut
            to={new UIFirstRechargeButton()}
            x={EDGE}
            y={-138 - STEP}
            icon="main:gift"
            text={t('Extra.firstRecharge')}
          />
          <Shortcut
            to={new UIDailyTaskBtn()}
            x={EDGE}
            y={-138 - (AppUtils.isAppOrTestBuild() ? 2 : 1.25) * STEP}
            icon="main:task"
            text={t('Extra.dailyTask')}
          />
        </Box>
        {lantern(ui.m_FlyProp)}
        <Box name="lower" edges={{ bottom: 0, middleX: 0 }}>
          {tasks(ui.m_tasksGroup)}
          {nextUnlock(new UIUnlockTipButton())}
          <Tap name="oneKeyGold" x={311} y={330} width={112} height={120} bind={[ui, 'm_onekeyGoldBtn']}>
            <Picture width={112} height={120} frame="map:botton_getsoon_01" bind={[ui, 'm_onekeyGoldIcon']} />
            <Text
              name="amount"
              y={-22}
              width={106}
              height={34}
              size={25}
              ink={SNOW}
              outline={{ color: tones.jade.deep, width: 5.5 }}
              bind={[ui, 'm_onekeyGoldLabel']}
            />
            <Caption y={-58} width={116} size={23} text={t('caption.collectAll')} />
          </Tap>
          <Action
            name="finishTask"
            y={290}
            size="S"
            width={220}
            text="一键完成任务"
            active={false}
            bind={[ui, 'm_oneKeyFinshTaskBtn']}
          />
        </Box>
      </Box>
      <Finger tips={[LeisureTipType.GotoNextLevel, LeisureTipType.TaskReward]} bind={[ui, 'finger_spriteAnim']} />
    </Box>
  );
});
