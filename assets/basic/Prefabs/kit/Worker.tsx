import { type Bind, Box, type BoxProps, fill, type Node, Text } from '@engine';
import { Worker as WorkerSide } from '@game/ui/UITerritory/Worker';
import { Auto } from './Auto';
import { HeroFace } from './Hero';
import { GOOD } from './looks';
import { Skills } from './Skills';

const FACE = 136;

/** A hero with all that he brings to a building, beginning at the left edge; 166 high. */
export function Worker<Owner>({
  width = 480,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & { bind?: Bind<Owner, WorkerSide> }): Node {
  const worker = new WorkerSide();
  const left = FACE + 6;
  const room = width - left;
  const node = (
    <Box {...props} name={props.name ?? 'worker'} width={0} height={166}>
      <HeroFace x={FACE / 2} y={6} bind={[worker, 'm_face']} />
      <Text
        anchor={[0, 0.5]}
        x={left}
        y={58}
        width={room}
        height={38}
        align="left"
        size={28}
        bind={[worker, 'm_nameLabel']}
      />
      <Text
        anchor={[0, 0.5]}
        x={left}
        y={26}
        width={room}
        height={28}
        align="left"
        size={22}
        ink={GOOD}
        bind={[worker, 'm_incomeLabel']}
      />
      <Text
        anchor={[0, 0.5]}
        x={left}
        y={-2}
        width={room}
        height={28}
        align="left"
        size={22}
        ink={GOOD}
        bind={[worker, 'm_speedLabel']}
      />
      <Skills x={left + 114} y={-50} size={58} gap={8} bind={[worker, 'm_skills']} />
      <Auto anchor={[0, 0.5]} x={left} y={-50} width={room} bind={[worker, 'm_auto']} />
    </Box>
  );
  node.addComponent(worker);
  fill(bind, worker);
  return node;
}
