/** Turns a figure into a puppet of the engine: its layers as pictures on one page, and its moves as key poses. */
import type { LayerBend, PuppetAnimation, PuppetData } from '@engine/puppet/PuppetData';
import { INK } from '../palette';
import type { Drawing, PuppetSource } from '../pipeline/source';
import { restartIds, tenth } from '../svg';
import { type Bend, bend, type Figure, type Layer, type Mood } from './figure';
import { type Move, movesOf } from './moves';

/**
 * Half the width of the sheet on which each layer is painted, with its joint in the middle. Empty edges are cut off.
 */
const REACH = 440;
/** Fighters stand on the screen at about half their size: their ink has to be bolder to hold its own. */
const BOLDER = 1.3;
const faces: readonly Exclude<Mood, 'calm' | 'quiet'>[] = ['blink', 'attack', 'hurt', 'down', 'win'];

/** Widens the outlines of a drawing, and leaves its finer lines alone. */
export const embolden = (drawing: string, factor = BOLDER): string =>
  drawing.replaceAll(new RegExp(`stroke="${INK}" stroke-width="([\\d.]+)"`, 'g'), (line, width) =>
    width >= 4 && width <= 5.5 ? `stroke="${INK}" stroke-width="${tenth(width * factor)}"` : line,
  );

const sheetOf = (drawing: string): Drawing => ({
  svg: `<g transform="translate(${REACH} ${REACH})">${embolden(drawing)}</g>`,
  width: 2 * REACH,
  height: 2 * REACH,
});

/** The pictures of all layers. Equal ones, such as the two legs, share one. */
function picturesOf(figure: Figure) {
  const frames: Record<string, () => Drawing> = {};
  const nameOf = new Map<string, string>();
  for (const { name, drawing } of figure.layers) {
    if (!drawing || nameOf.has(drawing)) continue;
    nameOf.set(drawing, name);
    frames[name] = () => sheetOf(drawing);
  }
  if (figure.moods) {
    for (const mood of faces) frames[`face_${mood}`] = () => sheetOf(figure.moods!(mood));
  }
  return { frames, nameOf };
}

function parentsFirst(layers: readonly Layer[]): Layer[] {
  const sorted = new Set<Layer>();
  const add = (layer: Layer | undefined) => {
    if (!layer || sorted.has(layer)) return;
    add(layers.find(({ name }) => name === layer.parent));
    sorted.add(layer);
  };
  for (const layer of layers) add(layer);
  return [...sorted];
}

function dataOf(figure: Figure): PuppetData {
  const { nameOf } = picturesOf(figure);
  const rest = bend(figure);
  const atRest = (name: string) => rest[name] ?? { turn: 0, x: 0, y: 0, stretch: 1 };
  const layers = parentsFirst(figure.layers).map(({ name, parent, at, z, drawing }) => {
    const { turn, x, y } = atRest(name);
    const place = { name, parent, x: tenth(at[0] + x), y: tenth(at[1] + y), turn: tenth(turn) };
    return drawing ? { ...place, z, picture: nameOf.get(drawing), pivot: [REACH, REACH] as const } : place;
  });
  const { turn, x, y } = atRest('root');
  const animate = ({ seconds, keys, events }: Move): PuppetAnimation => ({
    seconds,
    keys: keys.map(({ at, ease, pose, mood }) => ({
      at,
      ease,
      pose: changes(rest, bend(figure, pose)),
      pictures: mood && mood !== 'calm' && figure.moods ? { face: `face_${mood}` } : undefined,
    })),
    events,
  });
  return {
    width: Math.round(2 * figure.width + 30),
    height: Math.round(figure.height),
    mirrored: true,
    layers: [{ name: 'root', x, y, turn }, ...layers],
    animations: Object.fromEntries(Object.entries(movesOf(figure)).map(([name, move]) => [name, animate(move)])),
  };
}

/** The values in which a pose differs from the stance. */
function changes(rest: Record<string, Bend>, pose: Record<string, Bend>): Record<string, LayerBend> {
  const changed: Record<string, LayerBend> = {};
  for (const [name, now] of Object.entries(pose)) {
    const then = rest[name]!;
    const difference: LayerBend = {};
    if (tenth(now.turn - then.turn)) difference.turn = tenth(now.turn - then.turn);
    if (tenth(now.x - then.x)) difference.x = tenth(now.x - then.x);
    if (tenth(now.y - then.y)) difference.y = tenth(now.y - then.y);
    if (now.stretch !== 1) difference.scaleY = now.stretch;
    if (Object.keys(difference).length > 0) changed[name] = difference;
  }
  return changed;
}

/** A puppet as the build takes it. The figure is drawn when it is first needed. */
export function puppet(key: string, make: () => Figure): PuppetSource {
  let figure: Figure | undefined;
  const get = () => {
    if (!figure) restartIds();
    figure ??= make();
    return figure;
  };
  return {
    kind: 'puppet',
    bundle: 'loadOnPlay',
    path: `Actors/${key}`,
    resolution: 1.15,
    get frames() {
      return picturesOf(get()).frames;
    },
    data: () => dataOf(get()),
  };
}
