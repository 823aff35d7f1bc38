/*
 * Builds the configuration package from the tables and checks it as the game will meet it: its
 * size, the time to take it in, the assets it names, and how texts and empty cells are written.
 * The asset check also reads the manifests of the art bundles, so it depends on what has been made
 * there.
 */
import { gzipSync } from 'node:zlib';
import { bundles, readManifest } from '@art/build';
import { ConfigManager } from '@game/Common/ConfigManager';
import { describe, expect, it } from 'vitest';
import { buildPackage } from './package';
import { picturesNamedByData } from './pictures';

describe('the configuration package', () => {
  const config = buildPackage();

  it('is small and ready at once', () => {
    const file = JSON.stringify(config);
    expect(gzipSync(file).length).toBeLessThan(400_000);
    // The processor's time, at its quickest: the machine may be slow, and busy with something else.
    const costOf = (deed: () => void) => {
      // Other work can only add to a measurement, so the least of ten comes closest to the true
      // cost.
      const costs = Array.from({ length: 10 }, () => {
        const start = process.cpuUsage();
        deed();
        return process.cpuUsage(start).user;
      });
      return Math.min(...costs);
    };
    const reading = costOf(() => JSON.parse(file));
    // The measured deed parses the file too, so TakeIn itself may cost about as much as one parse.
    expect(costOf(() => new ConfigManager().TakeIn(JSON.parse(file)))).toBeLessThan(2 * reading);
  });

  it('names only pictures and sounds that have been made', async () => {
    const made = new Set<string>();
    for (const bundle of bundles) {
      for (const [path, asset] of Object.entries(await readManifest(bundle))) {
        made.add(path);
        // Pictures inside an atlas are named by its path, a colon and the frame.
        if (asset.kind === 'atlas') for (const frame of Object.keys(asset.frames)) made.add(`${path}:${frame}`);
      }
    }
    // Comparing with an empty list makes a failure show the missing names.
    expect(picturesNamedByData(buildPackage()).filter((name) => !made.has(name))).toEqual([]);
  });

  it('keeps Chinese in the sheet and the other languages beside it', () => {
    expect(config.Building[20001].Name).toBe('茶馆');
    expect(config.Buildinglang[20001]).toMatchObject({
      Name_FT: '茶館',
      Name_EN: 'Tea House',
      Name_JP: '茶館',
      Name_Kr: '찻집',
      BuildingDescribe_EN: 'One pot of tea, half a street of gossip',
    });
  });

  it('writes what a row leaves out as an empty cell', () => {
    expect(config.Monster[21001].SkillID1).toBeGreaterThan(0);
    expect(config.LevelBuilding[33001].Monster1ID).toBe('');
  });
});
