import { readFileSync } from 'node:fs';
import { hashOf } from '../pipeline/Cache';
import type { AtlasSource, FileSource, FolderSource, Source, TextureSource } from '../pipeline/source';
import { backdrop, stageNames } from './backdrops';
import { chapterMap, chapterNames, chapterPicture } from './chapters';
import { drawTown, type TownDrawing } from './drawTown';
import { caravan, field, housefront } from './fields';
import { trades } from './houses';
import { groundShadow, ornamentPicture, ornaments } from './ornaments';
import { tradeSign } from './signs';
import { housePicture, houseStates } from './states';
import { TownPainters } from './TownPainters';
import { mapData, planOf, townLayouts } from './towns';
import { drawVista, RESOLUTION, type VistaDrawing, vistaNames } from './vista';

const texture = (path: string, draw: TextureSource['draw'], more: Partial<TextureSource> = {}): TextureSource => ({
  kind: 'texture',
  bundle: 'loadOnPlay',
  path,
  draw,
  ...more,
});

const json = (path: string, content: () => unknown): FileSource => {
  const text = () => JSON.stringify(content());
  return {
    kind: 'file',
    bundle: 'loadOnPlay',
    path: `${path}.json`,
    key: text,
    make: () => new TextEncoder().encode(text()),
  };
};

// ---------------------------------------------------------------- towns

/** Names what is painted and how, so that towns are only painted anew when they look otherwise. */
function keyOf(drawing: TownDrawing | VistaDrawing, painter: 'paintTown.ts' | 'vista.ts'): string {
  return hashOf(readFileSync(new URL(painter, import.meta.url), 'utf8') + JSON.stringify(drawing));
}

const painters = new TownPainters(5);

const grounds = townLayouts.map(
  ({ folder }, index): FolderSource => ({
    kind: 'folder',
    bundle: 'loadOnPlay',
    path: `Map/map_bg/${folder}`,
    key: () => keyOf(drawTown(planOf(index + 1)), 'paintTown.ts'),
    make: () => painters.paint(index + 1),
    together: 'bg/map_bg/slices',
  }),
);

const maps = townLayouts.flatMap(({ folder, objects }, index) => [
  json(`Map/map_bg/${folder}/data/map`, () => mapData(index + 1)),
  json(`Map/${folder}/mapObjects`, () => objects),
]);

// ---------------------------------------------------------------- what stands on the map

const houses = trades.flatMap((trade) =>
  houseStates.map((state) =>
    texture(`Map/MapCommon/${trade}${state}`, () => housePicture(trade, state), { resolution: 1.25 }),
  ),
);

const things = [
  ...ornaments.map((name) => texture(`Map/MapCommon/${name}`, () => ornamentPicture(name), { resolution: 1.25 })),
  texture('Map/MapCommon/shadow_01', groundShadow, { resolution: 0.5 }),
];

const smallHouses: AtlasSource = {
  kind: 'atlas',
  bundle: 'loadOnPlay',
  path: 'atlas/smallBuildIcon',
  frames: Object.fromEntries(trades.map((trade) => [trade, () => tradeSign(trade)])),
};

// ---------------------------------------------------------------- the road and its battles

const journeys = chapterNames.flatMap((name) => [
  texture(`Textures/chapter/${name}`, () => chapterPicture(name)),
  texture(`Textures/chapter/${name}_map`, () => chapterMap(name)),
]);

const inFight = (name: string, draw: TextureSource['draw'], more: Partial<TextureSource> = {}) =>
  texture(`Textures/fight/${name}`, draw, { resolution: 1.2, ...more });
const battlefields = [
  ...stageNames.map((name) => inFight(name, () => backdrop(name), { opaque: true })),
  ...townLayouts.map(({ folder }, index) => inFight(folder, () => field(index + 1), { opaque: true })),
  ...trades.map((trade) => inFight(trade, () => housefront(trade))),
  inFight('caravan', caravan),
];

let vistaKey: string | undefined;
let view: Promise<Record<string, Uint8Array>> | undefined;
const openings = vistaNames.map(
  (name): FileSource => ({
    kind: 'file',
    // The ink drawing is the first picture of the game, so it lies in the bundle that loads first.
    bundle: name === 'ink' ? 'resources' : 'loadOnPlay',
    path: `Textures/login/${name}.webp`,
    key: () => {
      vistaKey ??= keyOf(drawVista(), 'vista.ts');
      return vistaKey;
    },
    make: async () => {
      view ??= painters.paint('vista');
      return (await view)[name];
    },
    info: () => ({ resolution: RESOLUTION }),
  }),
);

export const world: Source[] = [
  ...openings,
  ...grounds,
  ...maps,
  ...houses,
  ...things,
  smallHouses,
  ...journeys,
  ...battlefields,
];
