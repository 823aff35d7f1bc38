/*
 * Builds a fixed tree of nodes that puts the kit's parts next to each other in a 750 by 1334 box
 * centred at 375, 667. Inside the dialog, rows of buttons come first, one row per kind, and the
 * other parts follow at places set by hand. `showKit` in `look-page.ts` adds the tree to the
 * stage, and `look.ts` then takes the picture.
 */
import {
  Action,
  Caption,
  Dialog,
  Disc,
  Goods,
  Heading,
  Meter,
  Part,
  Price,
  RedPoint,
  Tabs,
} from '@assets/basic/Prefabs/kit';
import { Box, type Node } from '@engine';

/** What windows are made of, on one sheet: `npm run look -- kit`. */
export function kitSheet(): Node {
  // Rows are 105 apart, from 420 to -105; a seventh would land at -210, on the heading.
  const kinds = ['main', 'second', 'claim', 'video', 'buy', 'off'] as const;
  return (
    <Box x={375} y={667} width={750} height={1334}>
      <Part of="top_bar" width={750} y={625} />
      <Dialog title="听雨茶楼" height={1080} width={690}>
        {kinds.map((kind, index) => (
          <Box y={420 - index * 105}>
            <Action kind={kind} size="M" x={-200} text={kind === 'video' ? '免费' : '领取奖励'} />
            <Action kind={kind} size="M" x={52} text="升级" price="84.2K" />
            <Action kind={kind} size="S" x={248} width={120} text="Claim all" />
          </Box>
        ))}
        <Heading text="每日资源" width={600} y={-200} />
        <Tabs y={-270} width={600} items={[{ text: '全部' }, { text: '内功' }, { text: '外功' }, { text: '毒功' }]} />
        <Meter width={300} x={-150} y={-340} progress={0.5} text="25/50" />
        <Meter width={120} x={90} y={-340} thick={false} tone="gold" progress={0.3} />
        <Goods x={-240} y={-420} count="x5" icon="common:burst_cinnabar" />
        <Price x={-60} y={-420} text="12.46M" icon="common:plus" />
        <Disc of="disc_info" x={120} y={-420} />
        <Caption text="Rainsong Teahouse" x={235} y={-350} width={160} />
        <RedPoint x={300} y={-420} />
      </Dialog>
    </Box>
  );
}
