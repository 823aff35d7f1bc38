import type { TextureSource } from 'pixi.js';
import { sound } from '../audio/SoundPlayer';
import type { PuppetData } from '../puppet/PuppetData';
import { fetchCode } from './code';
import { lineIsBack } from './line';
import type { Manifest, ManifestEntry, SoundEntry, TextureEntry } from './Manifest';
import type { Prefab } from './Prefab';
import { Atlas, SpriteFrame } from './SpriteFrame';
import type { FileSource } from './sources';

/** A sound that is ready to be played. */
export interface SoundClip extends Pick<SoundEntry, 'seconds' | 'loop' | 'gain' | 'takes' | 'unsteady'> {
  name: string;
  url: string;
}

/** A figure's description with the pictures of its layers. */
export interface PuppetAsset {
  name: string;
  data: PuppetData;
  atlas: Atlas;
}

/** The types of assets, by kind. */
export interface AssetKinds {
  prefab: Prefab;
  frame: SpriteFrame;
  atlas: Atlas;
  puppet: PuppetAsset;
  sound: SoundClip;
  json: unknown;
  font: string;
}
export type AssetKind = keyof AssetKinds;

/** The bundle's list has no such asset: trying again is useless. */
export class NoSuchAsset extends Error {}

export type PrefabLoader = () => Promise<{ default: Prefab }>;
export type Progress = (finished: number, total: number, path: string) => void;

const KIND_OF_ENTRY: Record<ManifestEntry['kind'], AssetKind | null> = {
  atlas: 'atlas',
  texture: 'frame',
  sound: 'sound',
  json: 'json',
  font: 'font',
  puppet: 'puppet',
  folder: null,
};

/** A named set of assets that are loaded by path. What was loaded stays until it is released. */
export class Bundle {
  private readonly loaded = new Map<string, AssetKinds[AssetKind]>();
  private readonly loading = new Map<string, Promise<AssetKinds[AssetKind]>>();
  private readonly references = new Map<string, number>();

  constructor(
    readonly name: string,
    private readonly manifest: Manifest,
    private readonly files: FileSource,
    private readonly prefabs: ReadonlyMap<string, PrefabLoader>,
  ) {}

  /** An asset that is in memory already, or null. */
  get<Kind extends AssetKind>(path: string, kind: Kind): AssetKinds[Kind] | null {
    return (this.loaded.get(`${kind}:${path}`) as AssetKinds[Kind] | undefined) ?? null;
  }

  /**
   * Loads an asset that the player waits for, and tries again whenever the server answers again. Fails only when the
   * bundle has no such asset; null once `isWanted` says no.
   */
  want<Kind extends AssetKind>(path: string, kind: Kind): Promise<AssetKinds[Kind]>;
  want<Kind extends AssetKind>(path: string, kind: Kind, isWanted: () => boolean): Promise<AssetKinds[Kind] | null>;
  async want<Kind extends AssetKind>(
    path: string,
    kind: Kind,
    isWanted = () => true,
  ): Promise<AssetKinds[Kind] | null> {
    while (isWanted()) {
      try {
        return await this.load(path, kind);
      } catch (error) {
        if (error instanceof NoSuchAsset) throw error;
        console.warn(`${kind} "${path}" did not load`, error);
        await lineIsBack();
      }
    }
    return null;
  }

  /** Fails when the bundle has no such asset or the line breaks; a later call tries again. */
  load<Kind extends AssetKind>(path: string, kind: Kind): Promise<AssetKinds[Kind]> {
    const key = `${kind}:${path}`;
    const present = this.loaded.get(key);
    if (present !== undefined) return Promise.resolve(present as AssetKinds[Kind]);
    let promise = this.loading.get(key);
    if (!promise) {
      promise = this.fetch(path, kind)
        .then((asset) => {
          this.loaded.set(key, asset);
          return asset;
        })
        .finally(() => this.loading.delete(key));
      this.loading.set(key, promise);
    }
    return promise as Promise<AssetKinds[Kind]>;
  }

  async loadAll<Kind extends AssetKind>(
    paths: readonly string[],
    kind: Kind,
    onProgress?: Progress,
  ): Promise<Map<string, AssetKinds[Kind]>> {
    let finished = 0;
    const assets = await Promise.all(
      paths.map(async (path) => {
        const asset = await this.load(path, kind);
        onProgress?.(++finished, paths.length, path);
        return [path, asset] as const;
      }),
    );
    return new Map(assets);
  }

  has(path: string, kind: AssetKind): boolean {
    if (kind === 'prefab') return this.prefabs.has(path);
    const entry = this.manifest[path];
    return entry !== undefined && KIND_OF_ENTRY[entry.kind] === kind;
  }

  /** The kind of the asset at a path, or null when the bundle's own list doesn't tell. */
  kindOf(path: string): AssetKind | null {
    if (this.prefabs.has(path)) return 'prefab';
    const entry = this.manifest[path];
    return entry ? KIND_OF_ENTRY[entry.kind] : null;
  }

  /** The size of a picture of its own or of an atlas's frame, in design units. */
  sizeOf(path: string, frame: string): { width: number; height: number } | null {
    const entry = this.manifest[path];
    if (entry?.kind === 'texture') return { width: entry.width, height: entry.height };
    const found = entry?.kind === 'atlas' ? entry.frames[frame] : undefined;
    if (!found || entry?.kind !== 'atlas') return null;
    return { width: found[6] / entry.resolution, height: found[7] / entry.resolution };
  }

  /** The paths of all assets of a kind in a folder, in the order of the list. */
  paths(folder: string, kind: AssetKind): string[] {
    const all = kind === 'prefab' ? [...this.prefabs.keys()] : Object.keys(this.manifest);
    return all.filter((path) => path.startsWith(`${folder}/`) && this.has(path, kind));
  }

  /** Counts a user of the asset; `drop` takes it back, and the last one frees the asset. */
  keep(path: string, kind: AssetKind): void {
    const key = `${kind}:${path}`;
    this.references.set(key, (this.references.get(key) ?? 0) + 1);
  }

  drop(path: string, kind: AssetKind): void {
    const key = `${kind}:${path}`;
    const left = (this.references.get(key) ?? 0) - 1;
    if (left > 0) {
      this.references.set(key, left);
      return;
    }
    this.references.delete(key);
    this.release(path, kind);
  }

  /** Forgets an asset at once; the next call that wants it loads it anew. */
  release(path: string, kind: AssetKind): void {
    const key = `${kind}:${path}`;
    const asset = this.loaded.get(key);
    this.loaded.delete(key);
    if (asset instanceof Atlas || asset instanceof SpriteFrame) asset.unload();
    else if (kind === 'puppet') (asset as PuppetAsset | undefined)?.atlas.unload();
  }

  private async fetch(path: string, kind: AssetKind): Promise<AssetKinds[AssetKind]> {
    const name = path.slice(path.lastIndexOf('/') + 1);
    if (kind === 'prefab') {
      const loader = this.prefabs.get(path);
      if (!loader) throw new NoSuchAsset(`bundle "${this.name}" has no prefab "${path}"`);
      const prefab = (await fetchCode(loader)).default;
      prefab.name = name;
      return prefab;
    }
    const entry = this.manifest[path] ?? (await this.entryInFolder(path));
    if (!entry || KIND_OF_ENTRY[entry.kind] !== kind) {
      throw new NoSuchAsset(`bundle "${this.name}" has no ${kind} "${path}"`);
    }
    switch (entry.kind) {
      case 'atlas':
        return new Atlas(path, await this.page(entry.file, entry.resolution), entry);
      case 'texture':
        return SpriteFrame.fromTexture(name, await this.page(entry.file, entry.resolution, entry.part), entry);
      case 'sound': {
        const { file, seconds, loop, gain, takes, unsteady } = entry;
        const clip = { name, url: this.files.url(this.name, file), seconds, loop, gain, takes, unsteady };
        await sound.speaker.load(clip, (read) => this.files.bytes(this.name, file, read));
        return clip;
      }
      case 'json':
        return this.files.json(this.name, entry.file);
      case 'font':
        await this.files.font(this.name, entry.file, entry.family, entry.weight ?? 400);
        return entry.family;
      case 'puppet': {
        const { atlas } = entry;
        const [data, page] = await Promise.all([
          this.files.json(this.name, entry.file) as Promise<PuppetData>,
          this.page(atlas.file, atlas.resolution),
        ]);
        return { name, data, atlas: new Atlas(path, page, atlas) };
      }
      case 'folder':
        throw new Error(`"${path}" is a folder`);
    }
  }

  /** Finds an asset in the list of the folder that it lies in; the bundle's own list learns it. */
  private async entryInFolder(path: string): Promise<ManifestEntry | undefined> {
    let folder = path;
    while (folder.includes('/')) {
      folder = folder.slice(0, folder.lastIndexOf('/'));
      const entry = this.manifest[folder];
      if (entry?.kind !== 'folder') continue;
      Object.assign(this.manifest, await this.files.json(this.name, entry.file));
      return this.manifest[path];
    }
    return undefined;
  }

  private page(file: string, resolution: number, part?: TextureEntry['part']): Promise<TextureSource> {
    return this.files.page(this.name, file, resolution, part);
  }
}
