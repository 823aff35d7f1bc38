import { fetchCode, type HostFiles, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { PromiseUtils } from '@game/Common/PromiseUtils';
import { BaseManager } from './BaseManager';
import type { ConfigPackage } from './ConfigManager';
import { isStored, type Stored, storedCount, storedEntries } from './stored';

const PACKAGE = 'GameJsonCfg';
const VERSION_FILE = `${PACKAGE}.manifest`;
const PACKAGE_FILE = `${PACKAGE}.json`;
/** The file that tells which new tables were tried, and how often. */
const TRIAL_FILE = `${PACKAGE}.trial`;
/** Bytes of an unpacked package; one that claims to be larger is refused. */
const LARGEST_PACKAGE = 64 * 1024 * 1024;
/** Seconds that the start waits for newer tables; after them it uses what it has. */
const TIME_LIMIT = 10;
/** Starts that new tables get to reach the town; the first may have been cut short by the player. */
const TRIALS = 2;

/** New tables that have not reached the town yet. */
interface Trial {
  version: string;
  starts: number;
  files: [name: string, content: Uint8Array][];
  /** The stored tables, should these not fit. */
  former: ConfigPackage | undefined;
}

interface Found {
  config: ConfigPackage;
  trial?: Trial;
}

interface Kept extends Found {
  version: string;
}

/**
 * Loads tables that are newer than the release, on hosts that give the game files of its own. They are stored there
 * once a start with them has reached the town, and used until something newer comes.
 */
export class ConfigUpdater extends BaseManager {
  private trial: Trial | undefined;

  static get Instance(): ConfigUpdater {
    return BaseManager.single(ConfigUpdater);
  }

  /** The tables to lay over those of the release; fails when there are none. */
  async CheckConfigUpdate(onProgress?: (fraction: number) => void): Promise<ConfigPackage> {
    const { files, platform } = system;
    // Those that an earlier try of this start came with have not led to the town.
    this.trial = undefined;
    if (platform !== 'wechat-game' || !files || !AppUtils.ConfigServer) throw new Error('platform not supported');
    const kept = await PromiseUtils.Within(TIME_LIMIT, this.usableTables(files));
    try {
      const { config, trial } = await PromiseUtils.Within(TIME_LIMIT, this.newerTables(files, kept, onProgress));
      if (trial) {
        const { version, starts } = trial;
        await PromiseUtils.Within(TIME_LIMIT, files.write(TRIAL_FILE, write({ version, starts })));
      }
      this.trial = trial;
      return config;
    } catch (reason) {
      // The saved game may hold what only the stored tables know.
      console.log('newer tables have not come:', reason);
      return orNothing(kept).config;
    }
  }

  /**
   * Stores the tables that have led to the town. The version comes last: it says that the other files are complete.
   */
  async KeepTables(): Promise<void> {
    const { trial } = this;
    this.trial = undefined;
    for (const [name, content] of trial?.files ?? []) await system.files?.write(name, content);
  }

  /** The game can't play with the new tables: they are not stored, and those that are stored take their place. */
  RefuseTables(): ConfigPackage | null {
    const { trial } = this;
    this.trial = undefined;
    return trial?.former ?? null;
  }

  /** The stored tables, unless a newer release has been installed after them. */
  private async usableTables(files: HostFiles): Promise<Kept | null> {
    const kept = await keptTables(files);
    return kept && this.isNewerThanRelease(kept.version) ? kept : null;
  }

  private async newerTables(
    files: HostFiles,
    kept: Kept | null,
    onProgress?: (fraction: number) => void,
  ): Promise<Found> {
    let offered: Uint8Array;
    let remoteVersion: string;
    try {
      offered = await files.download(addressOf(VERSION_FILE));
      remoteVersion = versionIn(offered);
    } catch (reason) {
      console.log('remote version not found:', reason);
      return orNothing(kept);
    }
    if (kept) {
      console.log('CheckUpdate localVersion:', kept.version);
      console.log('CheckUpdate remoteVersion:', remoteVersion);
      if (!this.IsVersionLessThan(kept.version, remoteVersion)) return kept;
    }
    if (!this.isNewerThanRelease(remoteVersion)) return orNothing(kept);
    const starts = await startsWith(remoteVersion, files);
    if (starts >= TRIALS) {
      console.log(`tables ${remoteVersion} never led into the town`);
      return orNothing(kept);
    }
    const content = await this.fetchPackage(files, onProgress);
    const config = tablesIn(content);
    const trial: Trial = {
      version: remoteVersion,
      starts: starts + 1,
      files: [
        [PACKAGE_FILE, content],
        [VERSION_FILE, offered],
      ],
      former: kept?.config,
    };
    return { config, trial };
  }

  /** 1 when the first version is the higher one, -1 when it is the lower one. Only four numbers count. */
  CompareVersion(first: string, second: string): number {
    const partsOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);
    const [one, other] = [partsOf(first), partsOf(second)];
    for (let index = 0; index < 4; index++) {
      const difference = (one[index] ?? 0) - (other[index] ?? 0);
      if (difference) return Math.sign(difference);
    }
    return 0;
  }

  IsVersionLessThan(version: string, other: string): boolean {
    return this.CompareVersion(version, other) < 0;
  }

  private isNewerThanRelease(version: string): boolean {
    return this.IsVersionLessThan(AppUtils.VersionName, version);
  }

  private async fetchPackage(files: HostFiles, onProgress?: (fraction: number) => void): Promise<Uint8Array> {
    const zip = await PromiseUtils.Retry(() => files.download(addressOf(`${PACKAGE}.zip`), onProgress), 3, 100);
    const { unzipSync } = await fetchCode(loadUnzip);
    const wanted = ({ name, originalSize }: { name: string; originalSize: number }) =>
      name === PACKAGE_FILE && originalSize <= LARGEST_PACKAGE;
    const content = unzipSync(zip, { filter: wanted })[PACKAGE_FILE];
    if (!content) throw new Error(`there is no ${PACKAGE_FILE} in the package`);
    return content;
  }
}

const loadUnzip = () => import('fflate');

const addressOf = (file: string): string => `${AppUtils.ConfigServer.replace(/\/$/, '')}/${file}`;

const write = (value: unknown): Uint8Array => new TextEncoder().encode(JSON.stringify(value));

function parse(content: Uint8Array): Stored {
  const value: unknown = JSON.parse(new TextDecoder().decode(content));
  if (!isStored(value)) throw new Error('this is no object');
  return value;
}

function versionIn(content: Uint8Array): string {
  const { version } = parse(content);
  if (!version) throw new Error('Version field not found in json');
  return String(version);
}

/** The sheets of a package that have rows; an empty one would only replace the release's. */
function tablesIn(content: Uint8Array): ConfigPackage {
  const sheets = storedEntries(parse(content)).filter(([, sheet]) => storedEntries(sheet).length > 0);
  if (!sheets.length) throw new Error('there are no tables in the package');
  return Object.fromEntries(sheets) as ConfigPackage;
}

/** The tables that an earlier start has stored, unless they are damaged. */
async function keptTables(files: HostFiles): Promise<Kept | null> {
  try {
    return { version: versionIn(await files.read(VERSION_FILE)), config: tablesIn(await files.read(PACKAGE_FILE)) };
  } catch (reason) {
    console.log('local version not found:', reason);
    return null;
  }
}

function orNothing(kept: Found | null): Found {
  if (!kept) throw new Error('no tables but those of the release');
  return kept;
}

/** How many starts with these tables did not reach the town. */
async function startsWith(version: string, files: HostFiles): Promise<number> {
  const trial = await files.read(TRIAL_FILE).then(parse, () => null);
  return trial?.version === version ? storedCount(trial.starts) : 0;
}
