/*
 * Builds a manifest and the matching JSON contents in memory for the first towns of the layout
 * list. Two local helpers fill both objects town by town, and the result goes to `StandInFiles` in
 * one piece.
 */
import type { Trade } from '@art/world/houses';
import { houseSize, houseStates } from '@art/world/states';
import { mapData, townLayouts } from '@art/world/towns';
import type { Manifest } from '@engine/assets/Manifest';
import { StandInFiles } from '@engine/assets/sources';

/** The files of the first towns: houses and places of their true size, with nothing painted on them. */
export function townFiles(towns = townLayouts.length): StandInFiles {
  const manifest: Manifest = {};
  const tables: Record<string, unknown> = {};
  const texture = (path: string, size: { width: number; height: number }) => {
    manifest[path] = { kind: 'texture', file: path, resolution: 1, ...size };
  };
  // The content is stored under the same path that the manifest gives as its file.
  const json = (path: string, content: unknown) => {
    manifest[path] = { kind: 'json', file: path };
    tables[path] = content;
  };
  for (const [index, { folder, objects }] of townLayouts.slice(0, towns).entries()) {
    // Towns count from 1 here, while the loop's index starts at 0.
    json(`Map/map_bg/${folder}/data/map`, mapData(index + 1));
    json(`Map/${folder}/mapObjects`, objects);
    texture(`Map/map_bg/${folder}/bg/map_bg/miniMap`, { width: 398, height: 708 });
    for (const { name } of objects.buildings) {
      // Towns that share a house name write the same key again, so one entry remains for each name
      // and state.
      for (const state of houseStates) texture(`Map/MapCommon/${name}${state}`, houseSize(name as Trade, state));
    }
  }
  return new StandInFiles({ loadOnPlay: manifest }, tables);
}
