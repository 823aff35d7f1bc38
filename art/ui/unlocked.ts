/** The pictures of what opens soon, for the sign on the home screen. */
import { UnlockTips } from '@content/tables/promises';
import type { Drawing } from '../pipeline/source';
import { type Trade, trades } from '../world/houses';
import { finished, outlined, type Pen, screen } from '../world/kit';
import { snowman } from '../world/sights';
import { tradeSign } from '../world/signs';
import { trees } from '../world/trees';
import { flourSack } from '../world/wares';
import { iconFrame } from './frames';
import type { IconName } from './icons';

const SIZE = 140;

const features: Record<string, IconName> = {
  arena: 'rank',
  bag: 'bag',
  challenge: 'sword',
  chess: 'dice',
  egg: 'egg',
  escort: 'shield',
  exchange: 'refresh',
  explore: 'map',
  heroes: 'hero',
  shop: 'shop',
  team: 'hero',
  wulin: 'jianghu',
};

const sights: Record<string, (pen: Pen) => string> = {
  autumn: (pen) => trees.maple(pen, 0.9, 3),
  winter: (pen) => snowman(pen, 1.5),
  salt: (pen) => flourSack(pen, 2.6),
};

const isTrade = (name: string): name is Trade => (trades as string[]).includes(name);

function drawingOf(name: string): Drawing {
  if (name in features) return iconFrame(features[name], SIZE)();
  const frame = { width: SIZE, height: SIZE };
  if (name in sights) return { ...frame, svg: finished(outlined(sights[name](screen.at(SIZE / 2, 128)))) };
  if (!isTrade(name)) throw new Error(`Nobody has drawn "${name}" for the sign on the home screen`);
  const sign = tradeSign(name);
  return { ...frame, svg: `<g transform="scale(${SIZE / sign.width})">${sign.svg}</g>` };
}

/** By the name of their file. */
export const unlocked: [file: string, draw: () => Drawing][] = [
  ...new Set(Object.values(UnlockTips).map(({ Icon1Path }) => String(Icon1Path))),
].map((file) => [file, () => drawingOf(file.replace('unlock_', ''))]);
