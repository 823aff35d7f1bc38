import { INK, SNOW, tones } from '@art/palette';
import {
  type Bind,
  Box,
  type Button,
  type Label,
  type Node,
  Picture,
  Plate,
  prefab,
  type Sprite,
  Tap,
  Text,
} from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UITopBar } from '@game/ui/UIMain/UITopBar';
import { Part } from '../kit';

const BEAM = 84;
/** How far lacquer goes on above the beam, for phones with a notch. */
const ABOVE = 200;

/** A currency: its icon stands over the left end of the groove, the way to more at the right end. */
function Counter<A, B, C>(props: {
  x: number;
  icon: string;
  /** There is no button for more of this currency: the amount takes its room. */
  isAlone?: boolean;
  bindIcon: Bind<A, Sprite>;
  bindText: Bind<B, Label>;
  bindPlus: Bind<C, Button>;
}): Node {
  return (
    <Part of="counter" name="counter" x={props.x} width={186} height={54}>
      <Picture name="icon" x={-70} width={60} height={60} frame={props.icon} bind={props.bindIcon} />
      <Text
        name="amount"
        x={props.isAlone ? 22 : 4}
        width={props.isAlone ? 122 : 88}
        height={44}
        size={28}
        ink={SNOW}
        bind={props.bindText}
      />
      <Tap name="plus" x={76} width={80} height={84} bind={props.bindPlus}>
        <Part of="plus" x={-4} />
      </Tap>
    </Part>
  );
}

/** The player's face in a golden frame. */
function Portrait<A>({ y, size, bind }: { y: number; size: number; bind: Bind<A, Sprite> }): Node {
  return (
    <Picture name="portrait" y={y} width={size} height={size} frame="common:fra_bag_03">
      <Picture
        name="face"
        y={size * 0.03}
        width={size * 0.88}
        height={size * 0.88}
        frame="heroIcon:head_ink"
        bind={bind}
      />
    </Picture>
  );
}

/** What the town earns in a second, on a plate that hangs from the beam. */
function Income<A>({ x, width, bind }: { x: number; width: number; bind: Bind<A, Label> }): Node {
  return (
    <Part of="income_plate" x={x} y={-49} width={width} height={38}>
      <Picture x={22 - width / 2} width={28} height={28} frame="main:coin" />
      <Text x={14} width={width - 48} height={32} size={23} ink={tones.gold.lt} bind={bind} />
    </Part>
  );
}

export default prefab(UITopBar, (ui) => (
  <Box name="UITopBar" width={750} height={1334}>
    <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
      <Box name="header" width={750} height={BEAM} edges={{ top: 0, middleX: 0 }} blocks>
        <Plate y={BEAM / 2 + ABOVE / 2 - 4} width={750} height={ABOVE} fill={tones.lacquer.dk} />
        <Part of="top_bar" width={750} height={BEAM} bind={[ui, 'm_bgTop']} />
        <Box name="itemContainer" y={3}>
          <Counter
            x={-142}
            icon="main:coin"
            isAlone={AppUtils.isAppBuild()}
            bindIcon={[ui, 'm_coinIcon']}
            bindText={[ui, 'm_coinLabel']}
            bindPlus={[ui, 'm_addCoinBtn']}
          />
          <Counter
            x={64}
            icon="main:token"
            isAlone={AppUtils.isAppBuild()}
            bindIcon={[ui, 'm_tokenIcon']}
            bindText={[ui, 'm_tokenLabel']}
            bindPlus={[ui, 'm_addYuanbaoBtn']}
          />
          <Counter
            x={270}
            icon="main:ingot"
            bindIcon={[ui, 'm_diamondIcon']}
            bindText={[ui, 'm_diamondLabel']}
            bindPlus={[ui, 'm_addDiamondBtn']}
          />
        </Box>
        <Tap name="role" x={-305} y={-12} width={124} height={150} bind={[ui, 'm_roleBtn']}>
          <Box name="whole" bind={[ui, 'm_roleContainer1']}>
            <Part of="name_slip" x={119} y={-49} width={190} height={38}>
              <Text x={16} width={144} height={32} size={24} ink={INK} bind={[ui, 'm_userNameLabel']} />
            </Part>
            <Income x={314} width={180} bind={[ui, 'm_incomeLabel1']} />
            <Portrait y={-14} size={112} bind={[ui, 'm_userIcon1']} />
            <Part of="level" y={-74} width={52} height={56}>
              <Text width={40} height={32} size={24} ink={SNOW} bind={[ui, 'm_levelLabel']} />
            </Part>
          </Box>
          <Box name="small" bind={[ui, 'm_roleContainer2']} active={false}>
            <Income x={6} width={144} bind={[ui, 'm_incomeLabel2']} />
            <Portrait y={10} size={78} bind={[ui, 'm_userIcon2']} />
          </Box>
        </Tap>
      </Box>
    </Box>
  </Box>
));
