import { ConfigType } from '@content/ConfigType';
import { missingCell } from '@content/columns';
import type { RowOf, Sheet } from '@content/rows';
import type { SettingValues } from '@content/rows/settings';
import { COLUMN_ENDINGS } from '@content/texts/language';
import { storage } from '@engine';
import { currentLanguage } from '@game/Common/i18n';
import { GameBundles } from '@game/Common/ResUtils';
import { BaseManager } from './BaseManager';
import { ConfigUpdater } from './ConfigUpdater';
import { LoaderManager } from './LoaderManager';

/** The tables of the game: each sheet by its name, each row by its id, each cell by its column. */
export type ConfigPackage = Record<string, Sheet<object>>;

/** Serves the tables that drive every rule. They are loaded once and never changed by the game. */
export class ConfigManager extends BaseManager {
  readonly LocalConfig = 'Configs/GameJsonCfg';
  readonly ConfigBundle = GameBundles.basic;
  private readonly CacheData: ConfigPackage = {};
  private m_isLoaded = false;

  static get Instance(): ConfigManager {
    return BaseManager.single(ConfigManager);
  }

  get IsLoaded(): boolean {
    return this.m_isLoaded;
  }

  /**
   * Loads the tables of the release, and lays newer ones over them when the host has any. `onProgress` hears of the
   * fraction that has arrived.
   */
  Preload(onDone: (isLoaded: boolean) => void, onProgress?: (fraction: number) => void): void {
    const update = ConfigUpdater.Instance.CheckConfigUpdate(onProgress).catch(() => {
      console.log('hot update config failed, loading it from res directory');
      return null;
    });
    const finish = async (config: ConfigPackage | null) => {
      if (config) {
        this.TakeIn(config);
        this.layOver(await update, config);
        console.log('ConfigManager onLoadConfig');
      } else console.error('the tables of the game did not load');
      onDone(config !== null);
    };
    LoaderManager.Instance.LoadBundleAsset(
      this.LocalConfig,
      this.ConfigBundle,
      (config) => void finish(config as ConfigPackage | null),
      'json',
      (finished, total) => onProgress?.(finished / total),
    );
  }

  /** Takes in newer tables, unless this release can't play with them. */
  private layOver(newer: ConfigPackage | null, release: ConfigPackage): void {
    if (!newer) return;
    const missing = missingCell(newer, release);
    if (!missing) {
      console.log('load config from hot update');
      this.TakeIn(newer);
      return;
    }
    console.error(`newer tables don't fit this release: ${missing}`);
    this.layOver(ConfigUpdater.Instance.RefuseTables(), release);
  }

  /** Adds sheets; one that was there before under the same name is replaced as a whole. */
  TakeIn(config: ConfigPackage): void {
    Object.assign(this.CacheData, config);
    this.m_isLoaded = true;
  }

  GetConfigSheetByType<Type extends ConfigType>(type: Type): Sheet<RowOf<Type>> | null {
    return this.sheet<RowOf<Type>>(ConfigType[type], type);
  }

  GetConfigByType<Type extends ConfigType>(type: Type, id: string | number): RowOf<Type> | null {
    return this.row<RowOf<Type>>(ConfigType[type], type, id);
  }

  /**
   * A name or description, in the player's language unless another one is asked for. Those in other languages than the
   * first stand in columns of their own, in a sheet beside.
   */
  GetConfigNameByType(type: ConfigType, id: string | number, column: string, language = currentLanguage()): string {
    const suffix = COLUMN_ENDINGS[language];
    const name = ConfigType[type];
    const row = this.row<Record<string, string>>(suffix ? `${name}lang` : name, type, id);
    return row ? row[column + suffix] : '';
  }

  /** A named value that tunes the rules. */
  GetSettingConfigValueByID<Name extends keyof SettingValues>(name: Name): SettingValues[Name] {
    return this.GetConfigByType(ConfigType.Setting, name)?.Value as SettingValues[Name];
  }

  GetBuffConfigByID(id: string | number | null | undefined): RowOf<ConfigType.Buff> | null {
    return id ? this.GetConfigByType(ConfigType.Buff, id) : null;
  }

  GetCheckinRewardData(): RowOf<ConfigType.CheckinReward>[] | null {
    const sheet = this.CacheData[ConfigType[ConfigType.CheckinReward]];
    if (sheet) return Object.values(sheet) as RowOf<ConfigType.CheckinReward>[];
    console.error('CheckinReward Config is null');
    return null;
  }

  /** Keeps a value on the device. */
  SetLocalStorage(key: string, value: unknown): void {
    storage.set(key, JSON.stringify(value));
  }

  GetLocalStorage(key: string): unknown {
    return JSON.parse(storage.get(key) ?? 'null');
  }

  private sheet<Row>(name: string, type: ConfigType): Sheet<Row> | null {
    const sheet = this.CacheData[name] as Sheet<Row> | undefined;
    if (!sheet) console.error(`Fail,GetConfigSheetByType:${ConfigType[type]}`);
    return sheet ?? null;
  }

  private row<Row>(name: string, type: ConfigType, id: string | number): Row | null {
    const sheet = this.sheet<Row>(name, type);
    if (!sheet) return null;
    const row = sheet[id];
    if (!row) console.error(`Fail,GetConfigByType:${ConfigType[type]},id:${id}`);
    return row ?? null;
  }
}
