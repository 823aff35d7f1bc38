import { type HostFiles, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { PromiseUtils } from '@game/Common/PromiseUtils';
import { BaseManager } from './BaseManager';
import type { ConfigPackage } from './ConfigManager';

const PACKAGE = 'GameJsonCfg';
const VERSION_FILE = `${PACKAGE}.manifest`;
const PACKAGE_FILE = `${PACKAGE}.json`;
/** No package is larger once it is unpacked; what claims to be is refused. */
const LARGEST_PACKAGE = 64 * 1024 * 1024;

/**
 * Brings newer tables between two releases of the game, on hosts that give it files of its own. What was fetched is kept
 * there and used until something newer comes.
 */
export class ConfigUpdater extends BaseManager {
  static get Instance(): ConfigUpdater {
    return BaseManager.single(ConfigUpdater);
  }

  /** The tables to use; fails when only those of the release itself are left. */
  async CheckConfigUpdate(onProgress?: (fraction: number) => void): Promise<ConfigPackage> {
    const { files, platform } = system;
    if (platform !== 'wechat-game' || !files || !AppUtils.ConfigServer) throw new Error('platform not supported');
    let offered: Uint8Array;
    let remoteVersion: string;
    try {
      offered = await files.download(addressOf(VERSION_FILE));
      remoteVersion = versionIn(offered);
    } catch (reason) {
      console.log('remote version not found:', reason);
      return readConfigFile(files);
    }
    let localVersion: string;
    try {
      localVersion = versionIn(await files.read(VERSION_FILE));
    } catch (reason) {
      console.log('local version not found:', reason);
      return this.UpdateConfig(files, offered, onProgress);
    }
    console.log('CheckUpdate localVersion:', localVersion);
    console.log('CheckUpdate remoteVersion:', remoteVersion);
    if (!this.IsVersionLessThan(localVersion, remoteVersion)) return readConfigFile(files);
    return this.UpdateConfig(files, offered, onProgress);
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

  /** The version is written down last: whatever breaks on the way, the next start tries again. */
  private async UpdateConfig(
    files: HostFiles,
    version: Uint8Array,
    onProgress?: (fraction: number) => void,
  ): Promise<ConfigPackage> {
    const zip = await PromiseUtils.Retry(() => files.download(addressOf(`${PACKAGE}.zip`), onProgress), 3, 100);
    const { unzipSync } = await import('fflate');
    const wanted = ({ name, originalSize }: { name: string; originalSize: number }) =>
      name === PACKAGE_FILE && originalSize <= LARGEST_PACKAGE;
    const content = unzipSync(zip, { filter: wanted })[PACKAGE_FILE];
    if (!content) throw new Error(`there is no ${PACKAGE_FILE} in the package`);
    const config = parse(content) as ConfigPackage;
    await files.write(PACKAGE_FILE, content);
    await files.write(VERSION_FILE, version);
    return config;
  }
}

const addressOf = (file: string): string => `${AppUtils.ConfigServer.replace(/\/$/, '')}/${file}`;

function parse(content: Uint8Array): object {
  const value: unknown = JSON.parse(new TextDecoder().decode(content));
  if (!value || typeof value !== 'object') throw new Error('this is no object');
  return value;
}

function versionIn(content: Uint8Array): string {
  const { version } = parse(content) as { version?: unknown };
  if (!version) throw new Error('Version field not found in json');
  return String(version);
}

async function readConfigFile(files: HostFiles): Promise<ConfigPackage> {
  return parse(await files.read(PACKAGE_FILE)) as ConfigPackage;
}
