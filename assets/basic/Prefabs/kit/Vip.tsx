import { type Bind, Box, Carousel, type Children, Figure, fill, type Node, Picture, Text } from '@engine';
import type { VipWindow } from '@game/ui/UIVIP/VipWindow';
import { Dialog, Disc } from './Dialog';
import { QUIET } from './looks';
import { Part } from './Part';

const HEIGHT = 930;
const TOP = HEIGHT / 2;
/** From one medal to the next. */
const STEP = 226;

/** A row of medals of which the middle one is larger. */
function Levels<Owner>({ y, bind }: { y: number; bind: Bind<Owner, Carousel> }): Node {
  const levels = new Carousel();
  levels.spacing = STEP;
  levels.scaleAt = (distance) => 1.02 - 0.28 * Math.min(distance, 1);
  fill(bind, levels);
  return <Box name="levels" y={y} width={570} height={160} has={[levels]} />;
}

/**
 * A window about the VIP levels: on its roller the hero of the level in view and the magistrate who bows to him, below
 * them the medals to leaf through. Children stand below the line that says how far the next level is.
 */
export function VipDialog({ ui, children }: { ui: VipWindow; children: Children }): Node {
  const guests = (
    <Box name="guests" y={TOP}>
      <Part of="glow" x={-60} y={130} scale={[6, 4.4]} color="#ffd98a" opacity={170} />
      <Picture x={180} y={150} width={340} height={310} bind={[ui, 'm_magistrate']} />
    </Box>
  );
  return (
    <Dialog height={HEIGHT} guests={{ who: guests, room: 250 }} bindClose={[ui, 'm_closeBtn']}>
      <Picture
        name="carpet"
        x={-64}
        y={TOP + 6}
        width={260}
        height={64}
        frame="vip:carpet"
        bindNode={[ui, 'm_carpet']}
      />
      <Figure name="hero" x={-64} y={TOP + 12} scale={0.68} bind={[ui, 'm_hero']} />
      <Levels y={TOP - 100} bind={[ui, 'm_levels']} />
      <Disc of="disc_back" name="left" x={-300} y={TOP - 96} scale={0.84} bind={[ui, 'm_leftBtn']} />
      <Disc of="disc_next" name="right" x={300} y={TOP - 96} scale={0.84} bind={[ui, 'm_rightBtn']} />
      <Text y={TOP - 188} width={400} height={32} size={23} ink={QUIET} bind={[ui, 'm_nextLabel']} />
      <Box name="below" y={TOP - 206}>
        {children}
      </Box>
    </Dialog>
  );
}
